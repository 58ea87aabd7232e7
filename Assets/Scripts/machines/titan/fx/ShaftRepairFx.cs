namespace Tarnwel;

/// <summary>Welding in the titan's shaft.</summary>
public sealed partial class ShaftRepairFx;
