namespace Tarnwel;

/// <summary>The stars.</summary>
public static partial class StarSky;
