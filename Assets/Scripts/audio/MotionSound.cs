namespace Tarnwel;

/// <summary>The sounds of one moving part.</summary>
public sealed partial class MotionSound;
