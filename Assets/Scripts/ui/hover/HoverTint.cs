namespace Tarnwel;

/// <summary>Colours a control while the pointer is over it.</summary>
public sealed class HoverTint : Component;
