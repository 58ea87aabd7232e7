namespace Tarnwel;

/// <summary>The growth that a rocket catches in the pollen ribbons.</summary>
public sealed partial class RocketBlight;
