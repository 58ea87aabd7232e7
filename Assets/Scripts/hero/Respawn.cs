namespace Tarnwel;

/// <summary>A lost hero wakes in a spare body and comes back down.</summary>
public partial class Respawn : Component;
