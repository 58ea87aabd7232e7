using static Tarnwel.World;

namespace Tarnwel;

/// <summary>
/// Finds places for iron deposits in the forest: most towards its middle, and now and then one right beside another deposit.
/// </summary>
sealed class ForestOre(World w)
{
    /// <summary>Chance that a deposit lies right beside another one.</summary>
    const float HEAP_CHANCE = 0.1f;

    /// <summary>Minimum pixels to the middle of other things.</summary>
    const float GAP = 110;

    /// <summary>Share of the forest, around its middle, in which most deposits lie.</summary>
    const float CENTRED = 0.8f;

    /// <summary>
    /// How many random places are tried: in the forest, how many of these near its middle, and beside other deposits.
    /// </summary>
    const int TRIES = 120, CENTRED_TRIES = 80, HEAP_TRIES = 12;

    /// <summary>Returns the x of a free place for a deposit; NaN if there is none.</summary>
    public float ForestOreX()
    {
        if (!w.forest.Lives()) return float.NaN;
        if (SharedRandom.Value < HEAP_CHANCE)
        {
            float beside = PairHeapX(ORE_HEAP_HALF, OreNode.HALF, GAP, w.InForest);
            if (!float.IsNaN(beside)) return beside;
        }
        w.forestBulk ??= w.ForestBulk();
        float lo = w.forestBulk.Lo + OreNode.HALF, hi = w.forestBulk.Hi - OreNode.HALF;
        if (lo >= hi) return float.NaN;
        for (int t = 0; t < TRIES; t++)
        {
            // From −1 to 1, and mostly near 0.
            float spread = (SharedRandom.Value + SharedRandom.Value + SharedRandom.Value) / 1.5f - 1;
            float x = t < CENTRED_TRIES ? (lo + hi) / 2 + (hi - lo) / 2 * CENTRED * spread : SharedRandom.Range(lo, hi);
            x = Maths.Round(x);
            if (w.GroundFree(x, GAP, OreNode.HALF)) return x;
        }
        return float.NaN;
    }

    /// <summary>Returns the x of a place right beside a deposit that lies alone; NaN if there is none.</summary>
    /// <param name="heapHalf">Half the new one's width beside its partner.</param>
    /// <param name="half">Half its width towards everything else.</param>
    /// <param name="gap">Minimum pixels to the middle of everything else.</param>
    /// <param name="inside">Whether an x may be used.</param>
    float PairHeapX(float heapHalf, float half, float gap, Func<float, bool> inside)
    {
        List<(float x, float half)> all =
        [
            .. w.OreNodes.Where(static ore => ore.Lives()).Select(static ore => (ore.X, ORE_HEAP_HALF)),
            .. w.Rocks.Where(static rock => rock.Lives()).Select(static rock => (rock.X, ROCK_HEAP_HALF)),
        ];
        var partners = all.FindAll(one => inside(one.x) && !NearFactory(one.x) && Alone(one.x, one.x));
        for (int t = 0; t < HEAP_TRIES && partners.Count > 0; t++)
        {
            var (partner, partnerHalf) = partners[SharedRandom.Range(0, partners.Count)];
            float offset = SharedRandom.Range(2f, 10f) + partnerHalf + heapHalf;
            float x = Maths.Round(partner + SharedRandom.Side * offset);
            if (inside(x) && !NearFactory(x) && w.GroundFree(x, gap, half, heapHalf) && Alone(x, partner)) return x;
        }
        return float.NaN;

        // Whether no deposit but the partner is near x.
        bool Alone(float x, float partner) => all.TrueForAll(other => other.x == partner || Math.Abs(other.x - x) >= gap);
    }
}
