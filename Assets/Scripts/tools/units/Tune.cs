namespace Tarnwel;

/// <summary>A small window that moves the points of one thing by hand.</summary>
public sealed partial class Tune : Component;
