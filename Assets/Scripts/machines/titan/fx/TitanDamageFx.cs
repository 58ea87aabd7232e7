namespace Tarnwel;

/// <summary>Smoke, sparks and fire of a damaged titan.</summary>
public sealed partial class TitanDamageFx;
