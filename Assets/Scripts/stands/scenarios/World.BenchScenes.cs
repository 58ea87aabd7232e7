namespace Tarnwel;

/// <summary>The scenes of the speed run.</summary>
public partial class World
{
    /// <summary>The hero stands at the base, by day when it is wanted.</summary>
    [Unbuilt] public void BenchHome(bool day) { }

    /// <summary>Night falls in a second.</summary>
    [Unbuilt] public void BenchNight() { }

    /// <summary>The meadow grows at once as wide as the tree allows.</summary>
    [Unbuilt] public bool BenchLawn() => false;

    /// <summary>Drives the hero by itself until BenchFree.</summary>
    [Unbuilt] public void BenchDrive(float axis, bool boost) { }
    [Unbuilt] public void BenchFree() { }

    /// <summary>Robots against creatures at the outer wall.</summary>
    [Unbuilt] public void BenchBrawl(int foes, int robots) { }

    /// <summary>All machines against the salt den's boss, who rises in so many seconds; false without one.</summary>
    [Unbuilt] public bool BenchBoss(float riseIn) => false;
    [Unbuilt] public void BenchBossDrive() { }
}
