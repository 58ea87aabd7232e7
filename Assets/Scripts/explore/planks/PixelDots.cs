namespace Tarnwel;

/// <summary>A pool of single-pixel sprites.</summary>
public sealed partial class PixelDots;
