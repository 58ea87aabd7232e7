namespace Tarnwel;

// The map is cut into districts by their distance from the base, alike on both sides.
public static partial class Layout
{
    /// <summary>A stretch of the map.</summary>
    /// <param name="Block">Most houses that may stand together.</param>
    /// <param name="Cover">Share of the free ground that houses may take.</param>
    public readonly record struct District(int Id, int Block, float Cover);

    /// <summary>The districts: between the walls, around a cave, before the first cave, and behind it.</summary>
    const int INNER = 0, RIFT = 1, WASTE = 2, FAR = 3;

    /// <summary>Pixels that a district reaches beyond its last place for a wall, built or not, or its last cocoon.</summary>
    const float BORDER = 60;

    /// <summary>Distance from the base at which the ground between the walls ends.</summary>
    public static float InnerEnd
    {
        get
        {
            float last = 0;
            foreach (float slot in World.WALL_SLOTS)
                if (slot < World.CAVE_X) last = Math.Max(last, slot);
            return last + BORDER;
        }
    }

    /// <summary>Pixels from a cave that its own district reaches.</summary>
    public static float Rift => Math.Max(GameConfig.I.worldMap.cocoonNear, 0) + BORDER;

    /// <summary>Returns the district at a distance from the base.</summary>
    public static District At(float distance)
    {
        if (distance < InnerEnd) return new(INNER, Maths.RoundInt(Cfg.innerBlock), Cfg.innerCover);
        if (World.ToCave(distance) < Rift) return new(RIFT, Maths.RoundInt(Cfg.riftBlock), Cfg.riftCover);
        return distance < World.CAVE_X
            ? new(WASTE, Maths.RoundInt(Cfg.wasteBlock), Cfg.wasteCover)
            : new(FAR, Maths.RoundInt(Cfg.farBlock), Cfg.farCover);
    }

    /// <summary>
    /// The ground of a side where a large thing would hide nothing that must be seen, as distances from the base. The ground of
    /// loose things counts as free, since they may be hidden. No span lies in two districts.
    /// </summary>
    /// <param name="taken">Large things that stand there already.</param>
    /// <param name="from">Distance from the base at which the ground begins.</param>
    /// <param name="edge">Distance from the base at which it ends.</param>
    public static List<(float lo, float hi)> FreeSpans(int side, List<Window> windows, List<Bulk> taken, float from, float edge)
    {
        var blocked = new List<(float lo, float hi)>();
        foreach (var window in windows)
            if (!window.Loose) Block(window.Lo, window.Hi);
        // Large things of all kinds, not only forests, may overlap by forestLap pixels, which stay free at each end.
        foreach (var bulk in taken)
            if (bulk.Width > 2 * Cfg.forestLap) Block(bulk.Lo + Cfg.forestLap, bulk.Hi - Cfg.forestLap);

        var spans = new List<(float lo, float hi)>();
        float[] borders = Borders();
        float at = from;
        foreach (var (lo, hi) in blocked.OrderBy(static span => span.lo))
        {
            if (at < lo) Cut(spans, borders, at, Math.Min(lo, edge));
            at = Math.Max(at, hi);
        }
        if (at < edge) Cut(spans, borders, at, edge);
        return spans;

        void Block(float lo, float hi)
        {
            var (near, far) = side < 0 ? (-hi, -lo) : (lo, hi);
            if (far > from && near < edge) blocked.Add((near, far));
        }
    }

    static float[] Borders()
    {
        float[] borders = new float[1 + 2 * World.CaveCount];
        borders[0] = InnerEnd;
        for (int k = 1; k <= World.CaveCount; k++)
            (borders[2 * k - 1], borders[2 * k]) = (World.CaveAt(k) - Rift, World.CaveAt(k) + Rift);
        return borders;
    }

    static void Cut(List<(float lo, float hi)> spans, float[] borders, float lo, float hi)
    {
        foreach (float border in borders)
        {
            if (border <= lo || border >= hi) continue;
            spans.Add((lo, border));
            lo = border;
        }
        spans.Add((lo, hi));
    }
}
