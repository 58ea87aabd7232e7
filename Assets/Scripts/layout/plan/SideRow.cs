namespace Tarnwel;

/// <summary>One side's large things from the base outwards, laid into the bands of ground behind its caves.</summary>
/// <param name="row">The kinds of the things. f is the number of a workshop; 0 for others.</param>
/// <param name="width">Returns the ground that a thing takes.</param>
sealed class SideRow(int side, List<(World.Big kind, int f)> row, Func<World.Big, int, float> width)
{
    /// <summary>Maximum pixels by which the map may be stretched for things that don't fit.</summary>
    const float MOST_OVERHANG = World.SAFE_MAX;

    static float Gap => World.BIG_GAP;

    bool Boss => side == World.BossSide;

    /// <summary>
    /// The things that have been laid, and how far from the world's middle their ground begins and ends. Among them is an iron
    /// heap for every band, at its start or right behind the derelict there; its f is the number of the cave in front of it.
    /// </summary>
    public readonly List<(World.Big kind, int f, float lo, float hi)> Laid = [];

    /// <summary>Pixels by which the row, with the free ground behind it, reaches beyond the last band.</summary>
    public float Overhang { get; private set; }

    /// <summary>Distance at which the boss's open ground begins, behind a workshop that ends the row; NaN if none does.</summary>
    public float ArenaLo { get; private set; } = float.NaN;

    /// <summary>Lays out the row. Returns false if there is no way to fit it in.</summary>
    public bool Lay()
    {
        var bands = Bands();
        if (Split(bands) is not { } cuts) return false;
        int[] ends = new int[bands.Length];
        // Distance at which another thing behind those laid so far would begin.
        float next = 0;
        for (int j = 0; j < bands.Length; j++)
        {
            next = Pack(j, bands[j].lo, cuts[j], cuts[j + 1]);
            ends[j] = Laid.Count;
        }
        float arena = Boss && Laid[^1].kind == World.Big.Factory ? World.ARENA : 0;
        Overhang = Math.Max(0, next + arena - bands[^1].hi);
        if (Overhang > MOST_OVERHANG) return false;

        for (int j = 0; j < bands.Length; j++)
        {
            int from = j > 0 ? ends[j - 1] : 0;
            bool last = j == bands.Length - 1;
            // The quiet side's last band isn't spread out: the map ends behind its last thing (ShrinkSafeEnd).
            if (!last || Boss && Overhang == 0) Spread(bands[j], from, ends[j], last ? arena : 0);
            if (World.StraitRoom > 0) LeaveStrait(bands[j], from, ends[j]);
        }
        if (arena > 0) ArenaLo = Gap + Laid[^1].hi;
        return true;
    }

    static (float lo, float hi)[] Bands()
    {
        var bands = new (float lo, float hi)[World.CaveCount];
        for (int j = 1; j <= bands.Length; j++)
            bands[j - 1] = (
                j == 1 ? World.FirstBandLo + Gap : World.CaveAt(j) + World.CaveFree + Gap,
                j < bands.Length ? World.CaveAt(j + 1) - World.CaveFree - Gap : World.WORLD_HALF - World.EDGE_PAD);
        return bands;
    }

    /// <summary>
    /// Shares the row out among the bands. Returns the index in it of each band's first thing, and its length at the end; null if
    /// there is no way to fit it in.
    /// </summary>
    int[] Split((float lo, float hi)[] bands)
    {
        float arena = Boss && row.Count > 0 && row[^1].kind == World.Big.Factory ? World.ARENA : 0;
        return new BandSplit(
            [.. row.Select(item => width(item.kind, item.f) + Gap)],
            Array.ConvertAll(bands, static band => band.hi - band.lo),
            start: 2 * IronPile.HALF + Gap + World.StraitRoom,
            arena,
            firstStays: StartsWithDerelict,
            outer: Boss ? row.FindIndex(static item => item.kind == World.Big.Shaft) : -1).Best();
    }

    bool StartsWithDerelict => row.Count > 0 && row[0].kind == World.Big.Derelict;

    /// <summary>Puts a band's things side by side; returns where the next one would begin.</summary>
    float Pack(int band, float at, int from, int end)
    {
        var things = row.GetRange(from, end - from);
        things.Insert(band == 0 && things.Count > 0 && StartsWithDerelict ? 1 : 0, (World.Big.Pile, band + 1));
        foreach (var (kind, f) in things)
        {
            float wide = width(kind, f);
            Laid.Add((kind, f, at, at + wide));
            at += wide + Gap;
        }
        return at + World.StraitRoom;
    }

    /// <summary>Shares out the ground that is left. A derelict stays right behind the first cave's laboratory.</summary>
    void Spread((float lo, float hi) band, int from, int end, float arena)
    {
        float spare = band.hi - band.lo - (Gap + Laid[end - 1].hi - Laid[from].lo + arena + World.StraitRoom);
        if (spare <= 0) return;
        float[] shares = new float[end - from + 1];
        for (int i = 0; i < shares.Length; i++) shares[i] = SharedRandom.Value;
        if (Laid[from].kind == World.Big.Derelict) shares[0] = 0;
        float sum = Math.Max(shares.Sum(), 0.0001f), moved = 0;
        for (int i = from; i < end; i++) Move(i, moved += spare * shares[i - from] / sum);
    }

    /// <summary>Makes room for a strait, in the gap between things that is nearest to the band's middle.</summary>
    void LeaveStrait((float lo, float hi) band, int from, int end)
    {
        float middle = (band.lo + band.hi) / 2, least = float.MaxValue;
        int place = end;
        for (int i = Laid[from].kind == World.Big.Derelict ? from + 1 : from; i <= end; i++)
        {
            float at = i == from ? Laid[i].lo : i == end ? Laid[i - 1].hi : (Laid[i - 1].hi + Laid[i].lo) / 2;
            if (Math.Abs(at - middle) >= least) continue;
            (least, place) = (Math.Abs(at - middle), i);
        }
        for (int i = place; i < end; i++) Move(i, World.StraitRoom);
    }

    void Move(int i, float by)
    {
        var (kind, f, lo, hi) = Laid[i];
        Laid[i] = (kind, f, lo + by, hi + by);
    }
}
