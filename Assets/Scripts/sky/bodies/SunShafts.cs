namespace Tarnwel;

/// <summary>The sun's rays, cut by what stands before the sun.</summary>
public sealed partial class SunShafts : Component;
