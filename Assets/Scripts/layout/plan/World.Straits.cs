namespace Tarnwel;

// A strait cuts the outermost island off on the side without a boss. No walker gets across, so it lies behind all that a party
// needs there: the caves that gunners march to, the rocket's workshops and the institute.
public sealed partial class World
{
    /// <summary>Pixels between two places that are tried for a strait.</summary>
    const float STRAIT_STEP = 10;

    /// <summary>Half the ground that is kept for the institute, in pixels.</summary>
    internal const float INSTITUTE_HALF = TitanInstitute.HALF_W;

    /// <summary>
    /// Plans the straits of a new party, or restores those that a party was saved with. Older files have none: their map is one
    /// island.
    /// </summary>
    public void PlanStraits()
    {
        StraitPlan.Clear();
        if (Fresh && Biomes.Current.Water) PlanStrait(-BossSide);
        // A damaged file may name a place that would flood the base.
        foreach (float x in SavedPlaces.straits) if (Biomes.Current.Water && Math.Abs(x) > CaveAt(1)) LayStrait(x);
        if (StraitPlan.Count > 0)
            Log.Info("Разметчик: проливы " + string.Join(' ', StraitPlan.Select(static s => $"{Whole(s.lo)}…{Whole(s.hi)}")));
        Water.Sync(BiomeRoot, groundLayer);
    }

    void PlanStrait(int side)
    {
        const float HALF = STRAIT_WIDTH / 2;
        // lo, hi, middle, at: distances of the strait's middle from the map's middle, above 0 on both sides.
        float lo = HALF + Math.Max(CaveAt(CaveCount) + CaveRing, FarthestBig(side)), hi = HalfOf(side) - EDGE_PAD - HALF;
        float middle = Math.Clamp((CaveAt(CaveCount) + CaveAt(CaveCount + 1)) / 2, lo, Math.Max(lo, hi));
        for (float away = 0; away <= hi - lo; away += STRAIT_STEP)
            for (int way = 1; way >= -1; way -= 2)
            {
                float at = middle + away * way;
                if (at < lo || at > hi || !StraitFree(at * side, BIG_GAP + STRAIT_BEACH + HALF)) continue;
                LayStrait(Maths.Round(at) * side);
                return;
            }
        Log.Warn($"Разметчик: проливу на Константе {CaveCount} {SideWord(side)} нет места — острова сливаются");
    }

    /// <summary>Adds a strait at x, and keeps walls, turrets and other straits off it and its beaches.</summary>
    static void LayStrait(float x)
    {
        StraitPlan.Add(SpanAround(x, STRAIT_WIDTH / 2));
        doorSpans.Add(SpanAround(x, STRAIT_WIDTH / 2 + BIG_GAP + STRAIT_BEACH));
    }

    /// <summary>Whether there is room for a strait with its middle at x.</summary>
    /// <param name="half">Half the ground that it needs, with its beaches and the gap beside them.</param>
    public static bool StraitFree(float x, float half)
    {
        float lo = x - half, hi = x + half;
        foreach (var (a, b) in bigSpans) if (Hit(a, b)) return false;
        foreach (var (a, b) in factorySpans) if (Hit(a, b)) return false;
        foreach (var (a, b) in doorSpans) if (Hit(a, b)) return false;
        if (Hit(shaftZone.lo, shaftZone.hi)) return false;

        bool bossLeft = BossSide < 0;
        if ((x < 0) == bossLeft && (bossLeft ? Hit(-ArenaLo - ARENA, -ArenaLo) : Hit(ArenaLo, ArenaLo + ARENA))) return false;
        return !Hit(InstituteX - INSTITUTE_HALF, InstituteX + INSTITUTE_HALF);

        bool Hit(float a, float b) => hi > a && lo < b;
    }
}
