namespace Tarnwel;

/// <summary>Bolts and rockets of the titan.</summary>
public sealed partial class TitanFx : Component;
