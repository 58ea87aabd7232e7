namespace Tarnwel;

/// <summary>Tells a tip's text while the pointer is over a control.</summary>
public sealed class HoverTip : Component;
