namespace Tarnwel;

/// <summary>Distances along the ground.</summary>
public sealed partial class Ruler : Component;
