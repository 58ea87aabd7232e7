namespace Tarnwel;

/// <summary>A handful of sparks, each a single pixel with a trail.</summary>
public sealed partial class PixelSparks;
