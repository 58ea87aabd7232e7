namespace Tarnwel;

/// <summary>The planet as seen from orbit.</summary>
public static partial class PlanetGlobe;
