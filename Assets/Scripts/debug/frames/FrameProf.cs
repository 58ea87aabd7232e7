namespace Tarnwel;

/// <summary>
/// Measures how long the parts of a frame take. Take Start before the work and Add after it; for smaller steps pass Mark
/// through a chain of Sub. While the freeze trap is off, all of it costs nothing.
/// </summary>
public static partial class FrameProf
{
    public const int WORLD = 0, WORLD_LATE = 1, ROBOTS = 2, ENEMIES = 3, HERO = 4, WALLS = 5, TREE = 6, ASTRO = 7, FLIGHT = 8,
        JET = 9, SMOKE = 10, GPU = 11;

    [Unbuilt] public static long Start() => 0;
    [Unbuilt] public static void Add(int slot, long from) { }
    [Unbuilt] public static void AddMs(int slot, double ms) { }

    [Unbuilt] public static long Mark() => 0;
    [Unbuilt] public static long Sub(string name, long from) => 0;

    /// <summary>What was allocated since the last such mark belongs to this step.</summary>
    [Unbuilt] public static void Mem(string name) { }
}
