namespace Tarnwel;

// How long the map is and where its caves lie. Distances run from the base, which stands at 0.
public sealed partial class World
{
    public const int MAX_CAVES = 3;
    public const float SAFE_MAX = 3000;

    /// <summary>From one cave to the next.</summary>
    public static float CAVE_STEP = 3500;

    const float STRAIT_WIDTH = 240, STRAIT_BEACH = 40;

    /// <summary>On each side.</summary>
    [Party] public static int CaveCount = 3;

    /// <summary>The end of the map where the boss lies.</summary>
    [Party] public static int BossSide = 1;

    /// <summary>How much longer the map is on the quiet side, and on the boss's.</summary>
    public static float SAFE_EXTRA = SAFE_MAX, RUBBER_R;

    /// <summary>The first cave's distance.</summary>
    public static float CAVE_X => CAVE_STEP;
    public static float CaveAt(int k) => k * CAVE_STEP;

    /// <summary>What lies behind the last cave.</summary>
    public static float EDGE_TAIL => CAVE_STEP + 450;

    /// <summary>From the base to the end of the map, without what either side has on top.</summary>
    public static float WORLD_HALF => CAVE_STEP * CaveCount + EDGE_TAIL;

    /// <summary>Where a walker stops on either side.</summary>
    public static float WorldLo => I.Lives() ? -I.HalfOf(-1) : 0;
    public static float WorldHi => I.Lives() ? I.HalfOf(1) : 0;
    public float ClampMap(float x) => Math.Clamp(x, -HalfOf(-1), HalfOf(1));

    /// <summary>Holds a new hero near the base until the first mounds are gone.</summary>
    public float IntroClamp(float x)
    {
        if (!IntroWall || !Hq.Lives()) return x;
        float wall = Math.Max(0, GameConfig.I.game.introWall);
        return Math.Clamp(x, Hq.X - wall, Hq.X + wall);
    }

    /// <summary>The width of what covers the whole ground.</summary>
    public static float GROUND_SPAN => 2 * (SpanHalf + GROUND_PAD) + Math.Max(0, 3000 - SpanHalf - GROUND_PAD);

    /// <summary>How much farther apart caves lie where there is water between them.</summary>
    public static float StraitRoom => Biomes.Current.Water ? BIG_GAP + STRAIT_WIDTH + 2 * STRAIT_BEACH : 0;

    /// <summary>Ground around a cave where its cocoons hang, and how far its props reach.</summary>
    [Unbuilt] public static float CaveRing => 0;
    [Unbuilt] public static float CavePropReach => 0;

    /// <summary>The nearest cave of a side that lives, or whatever creatures come from when there is none.</summary>
    [Unbuilt] public float FrontCave(int side) => float.NaN;
    [Unbuilt] public static float ToCave(float x) => float.MaxValue;

    /// <summary>Between which caves a place lies.</summary>
    [Unbuilt] public static int SpanIndex(float x) => 0;

    /// <summary>How far out things may stand on a side.</summary>
    [Unbuilt] public float LayoutEdgeOf(int side) => 0;

    /// <summary>The end of the meadow.</summary>
    [Unbuilt] public float LawnStop(int side) => 0;
}
