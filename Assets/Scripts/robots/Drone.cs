namespace Tarnwel;

/// <summary>Carries ore and turret parts to where they are needed.</summary>
public partial class Drone : Entity;
