namespace Tarnwel;

/// <summary>Lets a button sink a little while it is pressed.</summary>
public sealed partial class PressDip : Component;
