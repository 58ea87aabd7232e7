namespace Tarnwel;

// Looks for free ground near a wanted place, and makes some where there is none.
public sealed partial class World
{
    /// <summary>Pixels between two places that are tried.</summary>
    internal const float SEARCH_STEP = 10;

    /// <summary>
    /// For FreeGroundXOnSide: minimum pixels from the end of the map, and from its middle for a place nearer to that than the
    /// wanted one.
    /// </summary>
    const float OFF_EDGE = 60, OFF_BASE = 80;

    /// <summary>
    /// The place nearest to the wanted one where a thing of this half width has room, with at least gap pixels to the middle of
    /// others; NaN if there is none.
    /// </summary>
    public float FreeGroundX(float want, float gap, float half)
    {
        float start = Maths.Round(want), left = LayoutEdgeOf(side: -1) - half, right = LayoutEdgeOf(side: 1) - half;
        if (GroundFree(start, gap, half)) return start;
        for (float away = SEARCH_STEP; away < 2 * WORLD_HALF; away += SEARCH_STEP)
        {
            if (Free(start - away)) return start - away;
            if (Free(start + away)) return start + away;
        }
        return float.NaN;

        bool Free(float x) => Math.Abs(x) < (x < 0 ? left : right) && GroundFree(x, gap, half);
    }

    /// <summary>Like FreeGroundX, but looks only on the side of the base on which the wanted place lies.</summary>
    /// <param name="sign">That side: −1 left, 1 right.</param>
    public float FreeGroundXOnSide(float want, int sign, float gap, float half)
    {
        float start = Maths.Round(want);
        if (GroundFree(start, gap, half)) return start;
        for (float away = SEARCH_STEP; away < 2 * WORLD_HALF; away += SEARCH_STEP)
        {
            float outer = start + away * sign, inner = start - away * sign;
            if (Free(outer)) return outer;
            if (Math.Abs(inner) > OFF_BASE && Free(inner)) return inner;
        }
        return float.NaN;

        bool Free(float x) => SideOf(x) == sign && Math.Abs(x) < WORLD_HALF - OFF_EDGE && GroundFree(x, gap, half);
    }

    /// <summary>Shoves deposits and wrecks out of the way of a thing that a test scene puts at x.</summary>
    public void PushAside(float x, float half)
    {
        float lo = x - half - CLEARANCE, hi = x + half + CLEARANCE;
        foreach (var rock in Rocks)
            if (rock.Lives() && Touches(lo, hi, rock.X, Rock.HALF)) Shove(rock, Rock.HALF, lo, hi);
        foreach (var ore in OreNodes)
            if (ore.Lives() && Touches(lo, hi, ore.X, OreNode.HALF)) Shove(ore, OreNode.HALF, lo, hi);
        foreach (var wreck in Wrecks)
            if (wreck.Lives() && Touches(lo, hi, wreck.X, Wreck.HalfFor(wreck.Job))) Shove(wreck, WRECK_SHOVED, lo, hi);
    }

    /// <summary>Half width with which a shoved wreck looks for another place.</summary>
    const float WRECK_SHOVED = 22;

    /// <summary>Moves a thing to free ground nearby or, if there is none, just beyond the nearer end of the stretch.</summary>
    void Shove(Entity thing, float half, float lo, float hi)
    {
        float from = thing.X, to = FreeGroundX(from, CLEARANCE + half, half);
        if (float.IsNaN(to)) to = from < (lo + hi) / 2 ? lo - half : hi + half;
        float limit = Math.Min(WORLD_HALF, LayoutEdge()) - half;
        // On the side without the boss, the map is longer by SAFE_EXTRA.
        thing.X = Math.Clamp(to, -limit - (BossSide > 0 ? SAFE_EXTRA : 0), limit + (BossSide < 0 ? SAFE_EXTRA : 0));
        Log.Warn($"Разметчик: толчок — {thing.GetType().Name} {Whole(from)} → {Whole(thing.X)}");
    }
}
