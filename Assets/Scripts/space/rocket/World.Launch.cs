namespace Tarnwel;

// The rocket's place on the ground.
public partial class World
{
    /// <summary>The tower from which the rocket starts; null in a world without one.</summary>
    public LaunchTower Launch;

    /// <summary>The rocket's assembly on the tower, there before, during and after a flight; null without a tower.</summary>
    public RocketAssembly RocketBuild;
}
