namespace Tarnwel;

/// <summary>How burrowing creatures look under the ground.</summary>
public static partial class UnderLook;
