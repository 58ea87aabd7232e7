namespace Tarnwel;

// Where walls will stand on both sides of the base. Their places (slots) are distances from the map's middle, above 0 on the left
// too. Each has a stop for a turret in front of it.
public sealed partial class World
{
    /// <summary>Pixels from the map's middle to the first wall, at least and at most.</summary>
    const float WALL_FIRST_MIN = 1050, WALL_FIRST_MAX = 1150;

    /// <summary>Pixels by which the first wall stands farther out on the left.</summary>
    const float WALL_FIRST_LEFT = 250;

    /// <summary>Pixels from one wall to the next: at least, and at most where there is room.</summary>
    const float WALL_GAP_MIN = 600, WALL_GAP_MAX = 1000;

    /// <summary>Minimum pixels from the last wall to the end of the map.</summary>
    const float WALL_EDGE_GAP = 600;

    /// <summary>Half the width in pixels of a turret, and of its stop: the place in front of a wall where it stands.</summary>
    internal const float TURRET_HALF = 30;

    /// <summary>Half the width in pixels of the ground kept for a wall. The wall itself is narrower: Wall.HALF_W.</summary>
    internal const float WALL_HALF = 19;

    /// <summary>Half the width in pixels of the ground that a cave takes.</summary>
    internal const float CAVE_HALF = 128;

    /// <summary>Pixels between a cave and a wall or a turret.</summary>
    const float CAVE_MARGIN = 8;

    /// <summary>Half the width of an outpost, which is wider than the fallen cave on whose place it is built.</summary>
    const float OUTPOST_HALF = 240;

    /// <summary>Pixels between two places that are tried.</summary>
    const float WALL_STEP = 4;

    /// <summary>Pixels from a wall to its turret, which stands farther out.</summary>
    public static float TURRET_AHEAD => GameConfig.I.turret.wallAhead;

    /// <summary>The places of walls on both sides, as distances, the nearest first.</summary>
    public static float[] WALL_SLOTS => [.. WallSlots(side: -1).Union(WallSlots(side: 1)).Order()];

    /// <summary>Wall places by side; null until they are planned.</summary>
    [Party] public static float[] slotsLeft, slotsRight;

    /// <summary>Places that were dropped because a cave lay right in front of them; none in a loaded party.</summary>
    [Party] public static readonly List<float> skippedLeft = [], skippedRight = [];

    /// <summary>Takes the saved places, or chooses new ones at random.</summary>
    public static void PlanWalls(List<float> left, List<float> right)
    {
        skippedLeft.Clear();
        skippedRight.Clear();
        slotsLeft = left is { Count: > 0 } ? InLine(left, side: -1) : RollWalls(WALL_FIRST_LEFT, side: -1);
        slotsRight = right is { Count: > 0 } ? InLine(right, side: 1) : RollWalls(extra: 0, side: 1);
    }

    /// <summary>
    /// Returns a side's saved places. One that a damaged file has beyond the map, or out of the row, moves in behind
    /// the one before it.
    /// </summary>
    static float[] InLine(List<float> saved, int side)
    {
        float[] slots = [.. saved];
        for (int i = 0; i < slots.Length; i++)
        {
            float last = i > 0 ? slots[i - 1] : 0, next = i + 1 < slots.Length ? slots[i + 1] : float.PositiveInfinity;
            bool passesNext = slots[i] >= next && next > last;
            if (slots[i] <= last || passesNext || slots[i] > HalfOf(side))
                slots[i] = i > 0 ? last + WALL_GAP_MIN : WALL_FIRST_MIN;
        }
        return slots;
    }

    /// <summary>Chooses the places of one side's walls at random.</summary>
    /// <param name="extra">Pixels by which the first wall stands farther out than usual.</param>
    public static float[] RollWalls(float extra, int side)
    {
        var (slots, skipped) = (new List<float>(), SkippedWalls(side));
        skipped.Clear();
        // Distance of the first water, behind which nobody could build.
        float shore = float.PositiveInfinity;
        foreach (var (lo, hi) in StraitPlan)
            if (SideOf(lo) == side) shore = Math.Min(shore, Math.Min(Math.Abs(lo), Math.Abs(hi)));
        float limit = Math.Min(HalfOf(side) - YardRoomOf(side) - WALL_EDGE_GAP, shore);
        float from = extra + WALL_FIRST_MIN, to = extra + WALL_FIRST_MAX;
        float at = Maths.Round(SharedRandom.Range(WALL_FIRST_MIN, WALL_FIRST_MAX) + extra);
        while (at <= limit)
        {
            if (!Free(at) && !Mend(ref at) || at > shore) break;
            (NearCave(at) ? skipped : slots).Add(at);
            (from, to) = (at + WALL_GAP_MIN, at + WALL_GAP_MAX);
            at = Maths.Round(at + SharedRandom.Range(WALL_GAP_MIN, WALL_GAP_MAX));
        }
        return [.. slots];

        bool Free(float slot) => WallClear(slot) && WallClearOfFactories(slot, side);

        // Finds another place within reach, or the first one beyond it.
        bool Mend(ref float slot)
        {
            var places = new List<float>();
            for (float t = from; t <= to; t += WALL_STEP)
                if (Free(t)) places.Add(t);
            if (places.Count > 0)
            {
                slot = places[SharedRandom.Range(0, places.Count)];
                return true;
            }
            for (slot = to; slot <= limit; slot += WALL_STEP)
                if (Free(slot)) return true;
            return false;
        }
    }

    /// <summary>Returns a side's walls that were left out because a cave is near, as distances from the map's middle.</summary>
    public static List<float> SkippedWalls(int side) => side < 0 ? skippedLeft : skippedRight;

    /// <summary>Whether a wall at this place would have a cave right in front of it.</summary>
    public static bool NearCave(float slot)
    {
        float gap = Math.Max(0, GameConfig.I.layout.wallCaveGap);
        for (int k = 1; k <= CaveCount; k++)
            if (CaveAt(k) >= slot && CaveAt(k) - slot < gap) return true;
        return false;
    }

    /// <summary>Whether a wall at this place and its turret would keep clear of caves.</summary>
    public static bool WallClear(float slot)
    {
        float stop = slot + TURRET_AHEAD;
        for (int k = 1; k <= CaveCount; k++)
            if (Touches(slot - WALL_HALF - CAVE_MARGIN, slot + WALL_HALF + CAVE_MARGIN, CaveAt(k), OUTPOST_HALF) ||
                Touches(stop - TURRET_HALF - CAVE_MARGIN, stop + TURRET_HALF + CAVE_MARGIN, CaveAt(k), OUTPOST_HALF))
                return false;
        return true;
    }

    /// <summary>Whether a wall at this place and its turret keep clear of the rocket's workshops and of <see cref="doorSpans"/>.</summary>
    public static bool WallClearOfFactories(float slot, int side)
    {
        float wall = slot * side, stop = (slot + TURRET_AHEAD) * side;
        float lo = Math.Min(wall - WALL_HALF, stop - TURRET_HALF), hi = Math.Max(wall + WALL_HALF, stop + TURRET_HALF);
        return !Overlaps(factorySpans, lo - FACTORY_GAP, hi + FACTORY_GAP) &&
            !Overlaps(doorSpans, wall - WALL_HALF - CLEARANCE, wall + WALL_HALF + CLEARANCE) &&
            !Overlaps(doorSpans, stop - TURRET_HALF - CLEARANCE, stop + TURRET_HALF + CLEARANCE);
    }

    /// <summary>Number of wall places between the base and the first cave.</summary>
    public static int InnerWallsOf(int side) => WallSlots(side).Count(static slot => slot < CAVE_X);

    /// <summary>World x of every place where a turret can stand.</summary>
    public List<float> TurretStops()
    {
        var stops = new List<float>();
        for (int side = -1; side <= 1; side += 2)
            foreach (float slot in WallSlots(side)) stops.Add(TurretStop(slot, side));
        return stops;
    }

    /// <summary>World x of the turret at a wall's slot, which is given as a distance from the map's middle.</summary>
    internal static float TurretStop(float slot, int side) => WallSpot(slot * side) + TURRET_AHEAD * side;

    /// <summary>The turret nearest to x; of equally near ones the older.</summary>
    public Turret NearTurret(float x)
    {
        Turret nearest = null;
        foreach (var turret in Turrets)
            if (turret.Lives() && (nearest == null || Math.Abs(turret.X - x) < Math.Abs(nearest.X - x))) nearest = turret;
        return nearest;
    }

    /// <summary>Whether a wall is planned farther out than the thing's outer end. It may not stand yet.</summary>
    public static bool Sheltered(float x, float half)
    {
        float end = Math.Abs(x) + half + CLEARANCE;
        return Array.Exists(WallSlots(SideOf(x)), slot => slot > end);
    }
}
