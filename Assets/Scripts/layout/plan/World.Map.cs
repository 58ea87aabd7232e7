namespace Tarnwel;

// How long the map is and where its caves lie. Distances run from the base, which stands at 0.
public sealed partial class World
{
    /// <summary>Maximum number of caves on each side of the base.</summary>
    public const int MAX_CAVES = 3;

    /// <summary>Maximum pixels by which the map may be longer on one side.</summary>
    public const float SAFE_MAX = 3000;

    /// <summary>Pixels from one cave to the next; set for each world from the settings and its biome.</summary>
    public static float CAVE_STEP = 3500;

    /// <summary>Pixels of ground at each end of the map that large things, straits and satellites keep off.</summary>
    public const float EDGE_PAD = 450;

    /// <summary>Width in pixels of a strait, and of each of its beaches.</summary>
    const float STRAIT_WIDTH = 240, STRAIT_BEACH = 40;

    /// <summary>Caves on each side of the base.</summary>
    [Party] public static int CaveCount = 3;

    /// <summary>The side of the base at whose end the boss lies: −1 left, 1 right.</summary>
    [Party] public static int BossSide = 1;

    /// <summary>
    /// Pixels by which this party's map is longer: SAFE_EXTRA on the quiet side, RUBBER_R on the boss's side, whichever that is.
    /// </summary>
    public static float SAFE_EXTRA = SAFE_MAX, RUBBER_R;

    /// <summary>Pixels from the base to the first cave.</summary>
    public static float CAVE_X => CAVE_STEP;

    /// <summary>Pixels from the base to the caves with number k, which is 1 for the first.</summary>
    public static float CaveAt(int k) => k * CAVE_STEP;

    /// <summary>Pixels of ground behind the last cave.</summary>
    public static float EDGE_TAIL => CAVE_STEP + EDGE_PAD;

    /// <summary>Pixels from the base to the end of the map, without what either side has in addition.</summary>
    public static float WORLD_HALF => CAVE_STEP * CaveCount + EDGE_TAIL;

    /// <summary>Distance from the middle of the map to its end on a side, with all that the side has in addition.</summary>
    public static float HalfOf(int side) => WORLD_HALF + (side == BossSide ? RUBBER_R : SAFE_EXTRA) + YardRoomOf(side);

    /// <summary>World x at which a walker stops on the left; 0 while there is no world.</summary>
    public static float WorldLo => I.Lives() ? -HalfOf(side: -1) : 0;

    /// <summary>World x at which a walker stops on the right; 0 while there is no world.</summary>
    public static float WorldHi => I.Lives() ? HalfOf(side: 1) : 0;
    public float ClampMap(float x) => Math.Clamp(x, -HalfOf(side: -1), HalfOf(side: 1));

    /// <summary>Holds a new hero near the base until he sits in his walker.</summary>
    public float IntroClamp(float x)
    {
        if (!IntroWall || !Hq.Lives()) return x;
        float wall = Math.Max(0, GameConfig.I.game.introWall);
        return Math.Clamp(x, Hq.X - wall, Hq.X + wall);
    }

    /// <summary>Pixels that the ground reaches beyond the stretch that effects cover, on each side.</summary>
    const float GROUND_PAD = 1350;

    /// <summary>The x at which the ground begins.</summary>
    public static float GroundLeft => -GROUND_PAD - SpanHalf;

    /// <summary>Minimum x at which the ground ends on the right, also on a short map.</summary>
    const float GROUND_RIGHT = 3000;

    /// <summary>The width of what covers the whole ground.</summary>
    public static float GROUND_SPAN => Math.Max(SpanHalf + GROUND_PAD, GROUND_RIGHT) - GroundLeft;

    /// <summary>Pixels by which caves lie farther apart in a biome with water, as room for a strait; 0 elsewhere.</summary>
    public static float StraitRoom => Biomes.Current.Water ? BIG_GAP + STRAIT_WIDTH + 2 * STRAIT_BEACH : 0;

    /// <summary>
    /// Distance from the middle to the nearest living cave on a side, or to whatever creatures come from when there is none: the
    /// boss's den or the boss's end of the map. NaN for a side at peace.
    /// </summary>
    public float FrontCave(int side)
    {
        float front = float.PositiveInfinity;
        foreach (var cave in Caves)
            if (cave.Lives() && cave.Alive && SideOf(cave.X) == side) front = Math.Min(front, Math.Abs(cave.X));
        if (float.IsFinite(front)) return front;
        // No cave has been built yet: the world is just being made.
        if (Caves.Count == 0) return CAVE_X;
        if (side != BossSide) return float.NaN;
        if (BossDen is not { } den) return WORLD_HALF + RUBBER_R;
        return den.Alive ? Math.Abs(den.MouthX) : float.NaN;
    }

    /// <summary>World x at which the meadow ends on a side.</summary>
    public float LawnStop(int side)
    {
        float front = FrontCave(side);
        if (!float.IsNaN(front)) return front * side;
        return side < 0 ? WorldLo : WorldHi;
    }
}
