namespace Tarnwel;

/// <summary>The test stand where a turret's parts are fitted.</summary>
public sealed partial class TurretFit : Component;
