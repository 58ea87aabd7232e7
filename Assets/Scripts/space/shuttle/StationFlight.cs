namespace Tarnwel;

/// <summary>The platform flies to another place above the planet.</summary>
public sealed partial class StationFlight
{
    /// <summary>How far the view has drawn back to show it.</summary>
    [Party] public static float ViewK;

    /// <summary>Between two places among the biomes.</summary>
    [Unbuilt] public StationFlight(int from, int to) { }

    /// <summary>It has passed the middle of its way.</summary>
    [Unbuilt] public bool Peak => false;
    [Unbuilt] public bool Done => true;

    [Unbuilt] public void Tick(float dt, OrbitalPlatform platform, object owner) { }
    [Unbuilt] public void End() { }
}
