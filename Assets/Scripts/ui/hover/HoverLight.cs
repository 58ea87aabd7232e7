namespace Tarnwel;

/// <summary>Brightens a control while the pointer is over it.</summary>
public sealed class HoverLight : Component;
