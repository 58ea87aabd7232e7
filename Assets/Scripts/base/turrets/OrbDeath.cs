namespace Tarnwel;

/// <summary>The end of a turret's eye.</summary>
public sealed partial class OrbDeath : Component;
