namespace Tarnwel;

// The rocket's place on the ground.
public partial class World
{
    /// <summary>The tower from which the rocket starts; null in a world without one.</summary>
    public LaunchTower Launch;

    /// <summary>The rocket's assembly on the tower, also during a flight; null without a tower or a headquarters.</summary>
    public RocketAssembly RocketBuild;
}
