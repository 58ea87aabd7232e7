using static Tarnwel.World;

namespace Tarnwel;

/// <summary>
/// Large heaps of iron: behind each cave one that grows again when it is dug, and in front of the first cave one that the wind
/// blows together.
/// </summary>
sealed class PilePlaces(World w)
{
    /// <summary>Minimum pixels from a heap's middle to the end of the map.</summary>
    const float PILE_EDGE = 300;

    /// <summary>
    /// How good a place behind a cave has to be, from the first try to the last. Houses and woods often fill all the ground there,
    /// and a heap in front of them is better than none.
    /// </summary>
    static readonly int[] RENEW_PASSES = [SPOT_CLEAN, SPOT_ON_LOT, SPOT_HIDDEN];

    /// <summary>True once this class has laid the heaps that grow again; false while they come from a save.</summary>
    public bool renewPlaced;

    public void PlaceIronPiles()
    {
        if (!renewPlaced) PlaceRenewPiles();
        PlaceWindPile(unseen: false);
    }

    /// <summary>Lays the heaps of iron that grow again: one behind each cave that has room.</summary>
    public void PlaceRenewPiles()
    {
        renewPlaced = true;
        string laid = "";
        int count = 0;
        for (int side = -1; side <= 1; side += 2)
            for (int k = 1; k <= CaveCount; k++)
            {
                // The plan of the large things may hold its place already.
                if (!seqPileX.TryGetValue((side, k), out float x)) x = RenewPileSpot(side, k);
                if (float.IsNaN(x)) continue;
                laid += $" {Whole(w.MakeIronPile(x, IronPile.Kind.Renew).X)}";
                count++;
            }
        Log.Info($"Разметчик: большие кучи железа за пещерами — {count} из {2 * CaveCount}{(count > 0 ? " @" : "")}{laid}");
    }

    /// <summary>The ground behind a cave where its heap may lie, as distances from the map's middle.</summary>
    /// <param name="k">Number of the cave on its side, from 1 for the nearest.</param>
    static (float lo, float hi) RenewBand(int k)
    {
        float from = CaveAt(k) + CocoonNear;
        if (k == 1) from = Math.Max(FirstBandLo, from);
        return (from + IronPile.HALF, k < CaveCount ? CaveAt(k + 1) - CocoonNear - IronPile.HALF : WORLD_HALF - PILE_EDGE);
    }

    /// <summary>Finds a place behind cave k for a heap that grows again; NaN if there is none.</summary>
    public float RenewPileSpot(int side, int k, Func<float, bool> ok = null)
    {
        var (lo, hi) = RenewBand(k);
        return PileSpot(side, lo, hi, ok, RENEW_PASSES);
    }

    float PileSpot(int side, float lo, float hi, Func<float, bool> ok, int[] passes)
    {
        float x = w.SpotAmong([side], lo, hi, IronPile.HALF, nameof(IronPile), ok, PILE_GAPS, passes);
        if (!float.IsNaN(x)) return x;
        return w.SpotAmong([side], lo, hi, IronPile.HALF, nameof(IronPile), ok, PILE_TIGHT_GAPS, passes);
    }

    /// <summary>Whether a heap that grows again lies behind cave k of a side, counted from 1 at the base.</summary>
    public bool HasRenewPile(int side, int k)
    {
        var (lo, hi) = RenewBand(k);
        return IronPile.All.Exists(pile => pile.Lives() && pile.Renews &&
            pile.X * side > lo - IronPile.HALF && pile.X * side < hi + IronPile.HALF);
    }

    /// <summary>Lets the wind bring a heap, with "unseen" only where nobody looks. Returns false if there is no room.</summary>
    public bool PlaceWindPile(bool unseen)
    {
        int side = SharedRandom.Side;
        Func<float, bool> ok = unseen ? x => !w.OnScreen(x, IronPile.HALF) : null;
        float x = float.NaN;
        // Only where no other place is left, the heap lies in front of a house or a wood.
        foreach (int[] passes in (int[][])[STRICT_PASSES, [SPOT_HIDDEN]])
            foreach (int way in (int[])[side, -side])
                if (float.IsNaN(x)) x = WindPileSpot(way, ok, passes);
        if (float.IsNaN(x))
        {
            w.WindPileDue = w.Day + 1;
            Log.Info("Разметчик: ветровой куче нет места — ждёт утра");
            return false;
        }
        w.MakeIronPile(x, IronPile.Kind.Wind);
        w.WindPileDue = 0;
        Log.Info($"Разметчик: ветровая куча @{Whole(x)}");
        return true;
    }

    /// <summary>Finds a place for the wind's heap, between the walls and the first cave; NaN if there is none.</summary>
    /// <param name="passes">How good the place has to be, from the first try to the last: SPOT_CLEAN and the like.</param>
    float WindPileSpot(int side, Func<float, bool> ok, int[] passes)
    {
        float far = CAVE_X - CocoonNear - IronPile.HALF, near = Math.Max(GameConfig.I.resources.pileNear, 0);
        float wall = w.OuterWallX(side);
        if (wall > 0) near = Math.Max(near, wall + WALL_HALF + IronPile.HALF + CLEARANCE);
        if (near >= far) return float.NaN;
        return PileSpot(side, near, far, x => !NearFactory(x) && (ok == null || ok(x)), passes);
    }

    /// <summary>Chooses the sol from which the wind may pile up the next heap.</summary>
    public void OnWindPileDug(float x)
    {
        var cfg = GameConfig.I.resources;
        int from = Math.Max(0, Maths.RoundInt(Math.Min(cfg.windAgainMin, cfg.windAgainMax)));
        int to = Math.Max(from, Maths.RoundInt(Math.Max(cfg.windAgainMin, cfg.windAgainMax)));
        w.WindPileDue = w.Day + SharedRandom.Range(from, to + 1);
        Log.Info($"Разметчик: ветровая куча @{Whole(x)} раскопана — новая не раньше сола {w.WindPileDue}");
    }
}
