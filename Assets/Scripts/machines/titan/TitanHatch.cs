namespace Tarnwel;

/// <summary>The lids over the titan's shaft and the deck that lifts it.</summary>
public sealed partial class TitanHatch : Component;
