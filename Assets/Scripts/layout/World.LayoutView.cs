namespace Tarnwel;

// The planner's screen, which shows the whole map at once.
public sealed partial class World
{
    /// <summary>The places of important things by the names of their icons.</summary>
    [Unbuilt] public List<(float x, string key)> LayoutIcons() => [];

    /// <summary>The cameras that photograph the map piece by piece.</summary>
    [Unbuilt] public void HoldLayoutEyes() { }
    [Unbuilt] public void RunLayoutCamera(bool on) { }
    [Unbuilt] public void ReleaseLayoutCamera() { }

    /// <summary>Morning, noon, dusk or night.</summary>
    [Unbuilt] public void ShowDayPhase(int phase) { }
    [Unbuilt] public void LayoutWalls(bool show) { }

    /// <summary>Where turrets could stand, and the walls that found no place.</summary>
    [Unbuilt] public void ShowTurretGhosts(bool on) { }
}
