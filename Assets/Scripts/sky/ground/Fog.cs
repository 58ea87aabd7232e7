namespace Tarnwel;

/// <summary>Fog over the ground.</summary>
public sealed partial class Fog : Component;
