namespace Tarnwel;

/// <summary>The tower the rocket is built on.</summary>
public sealed partial class LaunchTower : Entity;
