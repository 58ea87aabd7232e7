using static Tarnwel.World;

namespace Tarnwel;

/// <summary>
/// Finds the place of the tree and its plinth: between two walls, nearer to the base than the first cave.
/// </summary>
sealed class TreeSpot(World w)
{
    /// <summary>Pixels from the base at which places for the plinth begin.</summary>
    const float PLINTH_FROM = 1000;

    /// <summary>
    /// Pixels. PLINTH_HALF: half the width of the plinth with what stands beside it. PLINTH_DRAWN: half that of the plinth
    /// alone. PLINTH_GAP: from the plinth's middle to that of any small thing, at least.
    /// </summary>
    const float PLINTH_HALF = 160, PLINTH_DRAWN = 130, PLINTH_GAP = 300;

    /// <summary>Pixels by which the plinth stands farther out than halfway between a wall's turret and the next wall.</summary>
    const float PLINTH_SHIFT = 5;

    /// <summary>
    /// Where "--gather" has the tree in view of the base, though there is no room for its weed and its gardeners' dome.
    /// </summary>
    public const float GATHER_DEMO_X = 330;

    /// <summary>Chooses the x for the tree; a new party's is drawn at random.</summary>
    public float TreeSpawnX()
    {
        if (w.gatherDemo) return GATHER_DEMO_X;
        // For "--steal", which shows the tree's theft, a saved place doesn't count.
        if (w.stealLevel >= 0) return w.stealSide != 0 ? PlinthSpotOnSide(w.stealSide) : PlinthSpot();
        // A damaged party may have lost the tree's place, or have it in the headquarters.
        return w.resume?.tree is { } saved && Math.Abs(saved.x) > Hq.HALF_W ? saved.x : PlinthSpot();
    }

    /// <summary>Finds a place for the tree; on a newly planned map, across the base from the first workshop's side.</summary>
    float PlinthSpot()
    {
        if (Const0FactorySide != 0) return PlinthSpotOnSide(-Const0FactorySide);
        List<float> places = [.. PlinthSlots(side: -1).Select(static d => -d), .. PlinthSlots(side: 1)];
        return PlinthAmong(places, x => w.FreeGroundX(x, PLINTH_GAP, PLINTH_HALF), SharedRandom.Side);
    }

    float PlinthSpotOnSide(int side)
    {
        int sign = Maths.Side(side);
        return PlinthAmong(PlinthSlots(sign).ConvertAll(d => d * sign),
            x => w.FreeGroundXOnSide(x, sign, PLINTH_GAP, PLINTH_HALF), sign);
    }

    /// <summary>Places between two walls, as distances from the base.</summary>
    static List<float> PlinthSlots(int side)
    {
        var places = new List<float>();
        float[] walls = WallSlots(side);
        for (int i = 1; i < walls.Length && walls[i] < CAVE_X; i++)
        {
            float middle = Maths.Round((walls[i - 1] + TURRET_AHEAD + walls[i]) / 2 + PLINTH_SHIFT);
            if (middle >= PLINTH_FROM) places.Add(middle);
        }
        return places;
    }

    /// <param name="nearby">the free ground nearest to a place</param>
    /// <param name="side">where to look when no two walls leave a place between them</param>
    float PlinthAmong(List<float> places, Func<float, float> nearby, int side)
    {
        SharedRandom.Shuffle(places);
        foreach (float x in places)
            if (Sheltered(x, PLINTH_HALF) && w.GroundFree(x, PLINTH_GAP, PLINTH_HALF)) return x;
        foreach (float x in places)
        {
            float free = nearby(x);
            if (Math.Abs(free) >= PLINTH_FROM && Sheltered(free, PLINTH_HALF)) return free;
        }
        // Between walls that stand as near as they may there is room for the plinth itself, though for nothing beside it.
        foreach (float x in places)
            if (w.GroundFree(x, gap: 0, PLINTH_DRAWN)) return x;
        if (places.Count > 0) return places[0];
        // Never nearer to the base, where the weed and the first crystal would get into each other's way.
        for (float away = PLINTH_FROM; away < CAVE_X; away += SEARCH_STEP)
            if (w.GroundFree(away * side, PLINTH_GAP, PLINTH_HALF)) return away * side;
        return PLINTH_FROM * side;
    }
}
