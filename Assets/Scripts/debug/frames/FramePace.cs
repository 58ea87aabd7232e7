namespace Tarnwel;

/// <summary>Keeps frames evenly spaced.</summary>
public static partial class FramePace;
