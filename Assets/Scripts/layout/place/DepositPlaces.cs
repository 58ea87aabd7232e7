using static Tarnwel.World;

namespace Tarnwel;

/// <summary>
/// Places ore and crystal: a fixed number on each Const, or Constant. That is the ground between the base and the first cave, between
/// two caves, or behind the last one. <see cref="NoviceDeposits"/> places a new base's first ones beside it.
/// </summary>
sealed class DepositPlaces(World w)
{
    /// <summary>
    /// Distance from other deposits at which a place may be picked at random, as a share of the loneliest place's distance.
    /// </summary>
    const float LONELY = 0.6f;

    /// <summary>Places iron ore until there are "per" on each Const. The ore beside the factory doesn't count.</summary>
    public void PlaceOrePerConst(int per) => FillConsts(per, "залежей железа", OreNode.HALF, ORE_HEAP_HALF,
        (side, lo, hi) => CountIn(w.OreNodes, side, lo, hi) - (w.FactoryOre.Lives() ? CountIn([w.FactoryOre], side, lo, hi) : 0),
        x => !NearFactory(x) && !w.InForest(x) && ToCave(x) >= CocoonRing,
        x => w.MakeOreNode(x, w.OreVariant(x)),
        why: (_, _, _) => "");

    /// <summary>Like PlaceOrePerConst, but for veins of crystal. The starter vein doesn't count.</summary>
    public void PlaceRocksPerConst(int per) => FillConsts(per, "жил кристалла", Rock.HALF, ROCK_HEAP_HALF,
        (side, lo, hi) => CountIn(w.Rocks.FindAll(static rock => rock.Lives() && !rock.Starter), side, lo, hi),
        static x => ToCave(x) >= CocoonRing,
        x => w.MakeRock(x),
        (side, lo, hi) => "; мешает: " + w.WhyNoCrystal(side, lo, hi, CocoonRing));

    /// <summary>Places things of a kind until there are "per" of them on each Const, on both sides.</summary>
    /// <param name="what">Name of the things in the log, in the genitive plural.</param>
    /// <param name="heapHalf">Half the width of one that lies in a heap.</param>
    /// <param name="count">Counts those that are there, on a side and between two distances from the base.</param>
    /// <param name="ok">Whether one may lie at x.</param>
    /// <param name="why">Text for the log: what keeps another one from a side, between two distances.</param>
    void FillConsts(int per, string what, float half, float heapHalf, Func<int, float, float, int> count,
        Func<float, bool> ok, Action<float> make, Func<int, float, float, string> why)
    {
        for (int side = -1; side <= 1; side += 2)
            for (int k = 0; k <= CaveCount; k++)
            {
                var (lo, hi) = w.ConstBand(side, k);
                for (int have = count(side, lo, hi); have < per; have++)
                {
                    float x = SpotInConst(side, lo, hi, half, ok);
                    while (float.IsNaN(x) && MakeRoom(side, lo, hi)) x = SpotInConst(side, lo, hi, half, ok);
                    if (float.IsNaN(x)) x = SpotInConst(side, lo, hi, half, ok, heapHalf);
                    if (float.IsNaN(x))
                    {
                        Log.Warn($"Разметчик: {what} на Константе {k} {SideWord(side)} — {have} из {per}, " +
                            $"чистой земли нет{why(side, lo, hi)}");
                        break;
                    }
                    make(x);
                }
            }
        // The acid plants and heaps of a loaded party come back later, from its file.
        if (w.Fresh) PutLooseBack();
    }

    /// <summary>
    /// Removes an acid plant, or a heap that the wind has blown together, between two distances on a side. Both may as well stand
    /// elsewhere. Returns false if there is none.
    /// </summary>
    static bool MakeRoom(int side, float lo, float hi)
    {
        var loose = AcidPlant.All.Find(Within) ?? (Entity)IronPile.All.Find(pile => !pile.Renews && Within(pile));
        if (loose == null) return false;
        Log.Info($"Разметчик: {Layout.Find(loose.GetType()).Title}@{Whole(loose.X)} уступает место руде");
        loose.Object.DiscardNow();
        return true;

        bool Within(Entity thing) => thing.Lives() && thing.X * side >= lo && thing.X * side < hi;
    }

    /// <summary>Finds other places for what <see cref="MakeRoom"/> has removed.</summary>
    void PutLooseBack()
    {
        w.GrowAcidPlants(atStart: true);
        if (!w.WindPileStands()) w.PlaceWindPile(unseen: false);
    }

    /// <summary>
    /// Finds a place for ore or crystal on a side, between two distances; NaN if there is none. It may even take the ground of an
    /// oasis.
    /// </summary>
    /// <param name="heapHalf">0 or more when it may lie in a heap with other ore and crystal: its half width there</param>
    float SpotInConst(int side, float lo, float hi, float half, Func<float, bool> ok, float heapHalf = -1)
    {
        w.oreSpot = true;
        try
        {
            return OreSpot(side, lo, hi, half, ok, heapHalf);
        }
        finally
        {
            w.oreSpot = false;
        }
    }

    /// <summary>Picks one of the free places at random, among those that are far enough from other ore and crystal.</summary>
    float OreSpot(int side, float lo, float hi, float half, Func<float, bool> ok, float heapHalf)
    {
        var places = new List<(float x, float gap)>();
        float loneliest = 0;
        for (float d = lo + half; d <= hi - half; d += heapHalf < 0 ? DEPOSIT_STEP : 1)
        {
            float x = Maths.Round(d * side);
            if (!w.GroundFree(x, gap: 0, half, heapHalf) || !ok(x)) continue;
            places.Add((x, OreGap(x)));
            loneliest = Math.Max(loneliest, places[^1].gap);
        }
        return OneOf([.. places.Where(place => place.gap >= LONELY * loneliest).Select(static place => place.x)]);
    }

    /// <summary>Pixels from x to the nearest ore or crystal on its side of the map.</summary>
    float OreGap(float x)
    {
        float gap = float.PositiveInfinity;
        foreach (var ore in w.OreNodes) Measure(ore);
        foreach (var rock in w.Rocks) Measure(rock);
        return gap;

        void Measure(Entity e)
        {
            if (e.Lives() && SideOf(e.X) == SideOf(x)) gap = Math.Min(gap, Math.Abs(e.X - x));
        }
    }
}
