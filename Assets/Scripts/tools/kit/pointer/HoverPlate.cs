namespace Tarnwel;

/// <summary>Darkens a plate under the pointer.</summary>
public sealed partial class HoverPlate : Component;
