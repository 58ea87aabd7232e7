namespace Tarnwel;

/// <summary>The big explosion on the ground.</summary>
public sealed partial class Blast : Component;
