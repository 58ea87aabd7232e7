namespace Tarnwel;

/// <summary>Measures how long the parts of a frame take.</summary>
public static partial class FrameProf;
