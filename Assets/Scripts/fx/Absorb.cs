namespace Tarnwel;

/// <summary>A mote of energy that spirals from a mast into the ground.</summary>
public sealed partial class Absorb : Component;
