namespace Tarnwel;

// The ground between the caves, and what doors and landmarks keep of it. Distances run from the base, alike on both sides.
public sealed partial class World
{
    /// <summary>The widest prop beside a cave, the cave's own ground and a lab with its margins.</summary>
    const float CAVE_GROUND = 460, LAB_MARGIN = 24;

    const float DOOR_MARGIN = 10, ORACLE_GROUND_HALF = 150;

    /// <summary>Pixels from the base to the first band, and from the last one to the map's end.</summary>
    const float BAND_FROM = 160, BAND_EDGE = 120;

    /// <summary>NaN until the catalogue of props is measured.</summary>
    [Lasting(Because.ASSET)] static float cavePropReach = float.NaN;

    /// <summary>The safe ground on both sides of every large thing.</summary>
    public static float BIG_GAP => Math.Max(GameConfig.I.layout.readSide, 0);

    /// <summary>How far a cave's props reach at most.</summary>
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

    /// <summary>Ground around a cave where its cocoons hang.</summary>
    public static float CaveRing => Layout.Rift;

    /// <summary>Ground near a cave that belongs to it.</summary>
    public static float CaveFree => Math.Max(CaveRing, CavePropReach + CAVE_GROUND);

    /// <summary>The turret laboratory behind the first cave.</summary>
    public static float LabAt => CaveAt(1) + CAVE_GROUND + CavePropReach + LAB_MARGIN + BIG_GAP + TurretLab.HALF;

    /// <summary>Where free ground starts behind the first cave.</summary>
    public static float FirstBandLo => CaveAt(1) + Math.Max(CaveRing, CLEARANCE + LabAt - CaveAt(1) + TurretLab.HALF);

    /// <summary>Ground that belongs to doors, and to the oracle.</summary>
    public static (float lo, float hi) CabinDoor(float x) => Door(x + SecretKit.OffsetX, SecretKit.DoorL, SecretKit.DoorR);
    public static (float lo, float hi) ForestDoor(float x) => Door(x, SecretForestKit.DoorL, SecretForestKit.DoorR);
    static (float lo, float hi) Door(float x, float left, float right) => (x + left - DOOR_MARGIN, x + right + DOOR_MARGIN);
    public static (float lo, float hi) OracleSpan(float x) => SpanAround(x, BIG_GAP + ORACLE_GROUND_HALF);

    static (float lo, float hi) SpanAround(float x, float half) => (x - half, x + half);

    /// <summary>From a place to the nearest cave.</summary>
    public static float ToCave(float x)
    {
        float nearest = float.MaxValue;
        for (int k = 1; k <= CaveCount; k++) nearest = Math.Min(nearest, Math.Abs(Math.Abs(x) - CaveAt(k)));
        return nearest;
    }

    /// <summary>Between which caves a place lies, 0 before the first.</summary>
    public static int SpanIndex(float x) => Math.Clamp(Maths.FloorInt(Math.Abs(x) / CAVE_STEP), 0, CaveCount);

    /// <summary>The ground of a side behind cave k, for small things.</summary>
    public (float lo, float hi) ConstBand(int side, int k) =>
        (k == 0 ? BAND_FROM : CaveAt(k), k < CaveCount ? CaveAt(k + 1) : LayoutEdgeOf(side) - BAND_EDGE);

    /// <summary>The whole silhouette lies between two distances.</summary>
    public static bool Within(float at, Layout.Bulk shape, float lo, float hi)
    {
        float a = Math.Abs(at + shape.LocalLo), b = Math.Abs(at + shape.LocalHi);
        return hi >= Math.Max(a, b) && lo <= Math.Min(a, b);
    }
}
