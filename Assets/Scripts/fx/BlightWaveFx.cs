namespace Tarnwel;

/// <summary>Smoke, glow and aurora of the pollen ribbons.</summary>
public sealed partial class BlightWaveFx;
