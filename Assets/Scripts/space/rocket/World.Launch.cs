namespace Tarnwel;

// The rocket's place on the ground.
public partial class World
{
    /// <summary>The tower and the rocket being built on it; null until they stand.</summary>
    public LaunchTower Launch;
    public RocketAssembly RocketBuild;
}
