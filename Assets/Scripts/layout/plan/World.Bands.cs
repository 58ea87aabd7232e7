namespace Tarnwel;

// Bands of ground between the caves, and what doors and landmarks keep of them. Bands are given as distances from the base, alike
// on both sides; the ground of a single thing as world x of its ends.
public sealed partial class World
{
    /// <summary>Pixels that large things leave free beyond the props around a cave.</summary>
    const float CAVE_GROUND = 460;

    /// <summary>Pixels that a turret laboratory leaves free on each side.</summary>
    const float LAB_MARGIN = 24;

    /// <summary>Pixels that a door leaves free on each side.</summary>
    const float DOOR_MARGIN = 10;

    /// <summary>Half the width of the oracle's ground.</summary>
    const float ORACLE_GROUND_HALF = 150;

    /// <summary>Pixels from the base to Const 0, and from a side's last Const to LayoutEdgeOf.</summary>
    const float BAND_FROM = 160, BAND_EDGE = 120;

    /// <summary>Pixels that a cave's props reach at most; NaN until the catalogue of props is measured.</summary>
    [Lasting(Because.ASSET)] static float cavePropReach = float.NaN;

    /// <summary>Pixels of free ground on both sides of every large thing.</summary>
    public static float BIG_GAP => Math.Max(GameConfig.I.layout.readSide, 0);

    /// <summary>Pixels from a cave that its props reach at most.</summary>
    public static float CavePropReach
    {
        get
        {
            if (!float.IsNaN(cavePropReach)) return cavePropReach;
            float reach = 0;
            foreach (var kind in PropKit.Kinds)
            {
                if (kind.Zone != CAVE_ZONE) continue;
                var shape = Prop.Silhouette(kind.Name);
                reach = Math.Max(reach, shape.Width > 0 ? Math.Max(shape.LocalHi, -shape.LocalLo) : kind.Width / 2);
            }
            return cavePropReach = reach;
        }
    }

    /// <summary>Pixels around a cave that labs, depots, wrecks and unplanned landmarks leave to its cocoons.</summary>
    public static float CaveRing => Layout.Rift;

    /// <summary>Pixels around a cave that the planned large things leave free.</summary>
    public static float CaveFree => Math.Max(CaveRing, CavePropReach + CAVE_GROUND);

    /// <summary>Distance from the base to the turret laboratory behind the first cave.</summary>
    public static float LabAt => CaveAt(1) + CAVE_GROUND + CavePropReach + LAB_MARGIN + BIG_GAP + TurretLab.HALF;

    /// <summary>Distance from the base at which free ground starts behind the first cave.</summary>
    public static float FirstBandLo => CaveAt(1) + Math.Max(CaveRing, CLEARANCE + LabAt - CaveAt(1) + TurretLab.HALF);

    /// <summary>Ground that belongs to the door of a derelict at x.</summary>
    public static (float lo, float hi) CabinDoor(float x) => Door(x + SecretKit.OffsetX, SecretKit.DoorL, SecretKit.DoorR);

    /// <summary>Ground that belongs to the door of a forest at x.</summary>
    public static (float lo, float hi) ForestDoor(float x) => Door(x, SecretForestKit.DoorL, SecretForestKit.DoorR);
    static (float lo, float hi) Door(float x, float left, float right) => (x + left - DOOR_MARGIN, x + right + DOOR_MARGIN);

    /// <summary>Ground that belongs to an oracle at x.</summary>
    public static (float lo, float hi) OracleSpan(float x) => SpanAround(x, BIG_GAP + ORACLE_GROUND_HALF);

    internal static (float lo, float hi) SpanAround(float x, float half) => (x - half, x + half);

    /// <summary>The span that reaches over both.</summary>
    internal static (float lo, float hi) Joined((float lo, float hi) a, (float lo, float hi) b) =>
        (Math.Min(a.lo, b.lo), Math.Max(a.hi, b.hi));

    /// <summary>Pixels from x to the middle of the nearest cave.</summary>
    public static float ToCave(float x)
    {
        float nearest = float.MaxValue;
        for (int k = 1; k <= CaveCount; k++) nearest = Math.Min(nearest, Math.Abs(Math.Abs(x) - CaveAt(k)));
        return nearest;
    }

    /// <summary>Number of caves between the base and x.</summary>
    public static int SpanIndex(float x) => Math.Clamp(Maths.FloorInt(Math.Abs(x) / CAVE_STEP), 0, CaveCount);

    /// <summary>
    /// Both ends of a side's Const k, the ground from cave k (0: the base) to the next one or the map's end, as distances from the
    /// base. Ore and crystal are counted by it.
    /// </summary>
    public (float lo, float hi) ConstBand(int side, int k) =>
        (k == 0 ? BAND_FROM : CaveAt(k), k < CaveCount ? CaveAt(k + 1) : LayoutEdgeOf(side) - BAND_EDGE);

    /// <summary>Whether a whole silhouette lies between two distances from the base.</summary>
    public static bool Within(float at, Layout.Bulk shape, float lo, float hi)
    {
        float a = Math.Abs(at + shape.LocalLo), b = Math.Abs(at + shape.LocalHi);
        return hi >= Math.Max(a, b) && lo <= Math.Min(a, b);
    }
}
