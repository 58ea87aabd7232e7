namespace Tarnwel;

/// <summary>The part that a turret's printer lacks.</summary>
public sealed partial class TurretPart : Entity;
