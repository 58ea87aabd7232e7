namespace Tarnwel;

/// <summary>Short bright lights: bursts, hits, muzzles, beams.</summary>
public static partial class Flash;
