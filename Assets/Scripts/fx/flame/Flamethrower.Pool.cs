namespace Tarnwel;

// Fire that lands burns on in a strip of ground, one pixel to a cell. It harms nobody. Nodes are the pieces of the jet, drips are
// drops of fire that fall off it.
public sealed partial class Flamethrower
{
    /// <summary>Number of cells, as in Flamethrower.glsl.</summary>
    const int POOL_N = 96;

    /// <summary>A cell's heat above which it is alight, and above which it throws embers and smoke.</summary>
    const float ALIGHT = 0.02f, HOT = 0.15f;

    /// <summary>Heat that a fresh node and a drip bring to a cell.</summary>
    const float NODE_HEAT = 0.22f, DRIP_HEAT = 0.12f;

    /// <summary>Pixels by which the ground may be higher or lower than a pool that is alight, and still take fire.</summary>
    const float LEVEL = 2;

    /// <summary>Pixels of snow in which fire goes out where it lands.</summary>
    const float QUENCHES = 2;

    /// <summary>Number of hot cells from which on a pool throws embers and smoke at the full rate.</summary>
    const int FULL_POOL = 8;

    /// <summary>Heat of each cell, 0 to 1.</summary>
    readonly float[] pool = new float[POOL_N];

    /// <summary>World x of the first cell, and height of the ground there. The owner may have turned to other ground since.</summary>
    int poolX0;
    float poolY;

    /// <summary>Whether any cell is alight.</summary>
    bool poolLive;

    /// <summary>Lets a node land: it heats the ground, and may throw a spark.</summary>
    void Land(in Node node)
    {
        const float SPARKS = 0.35f;
        if (SnowCore.Depth(node.At.X) >= QUENCHES) return;
        Splash(node.At.X, (1 - node.Age / Prof.Life / 2) * NODE_HEAT, Prof.PoolSpread);
        if (!SharedRandom.Chance(SPARKS)) return;
        AddBit(Kind.Spark, new(node.At.X, ground + 1), new(node.Speed.X / 4 + Gauss(30), Vary(40, 110)), life: Vary(0.25f, 0.5f));
    }

    /// <summary>
    /// Adds heat to the burning ground. A pool that is alight stays where it is, and heat beyond its ends or on other ground is lost.
    /// </summary>
    /// <param name="add">Heat for the cell at x; less for those beside it.</param>
    /// <param name="spread">Number of cells to each side that get some.</param>
    void Splash(float x, float add, int spread)
    {
        if (SnowCore.Depth(x) >= QUENCHES || poolLive && Math.Abs(ground - poolY) > LEVEL) return;
        int middle = Maths.FloorInt(x);
        if (!poolLive) (poolX0, poolY) = (middle - POOL_N / 2, ground);
        for (int i = -spread; i <= spread; i++)
            if (middle + i - poolX0 is var cell and >= 0 and < POOL_N)
                pool[cell] = Math.Min(pool[cell] + (1 - Math.Abs(i) / (spread + 1f)) * add, 1);
        poolLive = true;
    }

    void BurnPool()
    {
        if (!poolLive) return;
        poolLive = false;
        var (left, heat, hot) = (Maths.Exp(-Prof.PoolFade * STEP), 0f, 0);
        foreach (ref float cell in pool.AsSpan())
        {
            cell *= left;
            poolLive |= cell > ALIGHT;
            if (cell > HOT) (heat, hot) = (heat + cell, hot + 1);
        }
        if (!poolLive) Array.Clear(pool);

        float odds = heat / Math.Max(hot, FULL_POOL) * STEP;
        if (SharedRandom.Chance(odds * Prof.EmberPool))
            AddBit(Kind.Ember, new(PoolX(), poolY + Vary(1, 6)), new(Gauss(10), Vary(20, 45)), life: Vary(0.4f, 1));
        if (SharedRandom.Chance(odds * Prof.SmokePool))
            AddPuff(new(PoolX(), poolY + Vary(4, 9)), new(Gauss(4), Vary(9, 16)),
                life: Vary(1.2f, 2), from: 1.5f, to: Vary(0.8f, 1.3f) * Prof.SmokeSize);
    }

    /// <summary>World x of a random hot cell; the middle when a few tries find none.</summary>
    float PoolX()
    {
        const int TRIES = 8;
        for (int i = 0; i < TRIES; i++)
        {
            int cell = SharedRandom.Range(0, POOL_N);
            if (pool[cell] > HOT) return poolX0 + cell + SharedRandom.Value;
        }
        return poolX0 + POOL_N / 2;
    }
}
