namespace Tarnwel;

// Scars are carried by their places: into a new grid when a cave falls, and into a saved party and out of it.
public sealed partial class Meadow
{
    /// <summary>A scar outside the grid: on its way into a saved party or into a new grid.</summary>
    /// <param name="X">World x of its bin's middle.</param>
    /// <param name="BurnAt">When it burnt, in seconds of the meadow's clock; in pending, its age with a minus.</param>
    /// <param name="Alive">Share of the grass that stood when it caught fire; below 1 where it was still growing back.</param>
    /// <param name="Grow">Pixels from the tree to the edge of the new grass there; NaN until regrowth begins.</param>
    /// <param name="GrowWas">That same edge, but it follows Grow with a lag.</param>
    readonly record struct Mark(float X, float BurnAt, float Alive, float Grow, float GrowWas);

    /// <summary>Stands for NaN in a record, where no regrowth has begun.</summary>
    const float NOT_GROWING = -1;

    /// <summary>Seconds after which nothing is left of a fire, not even ash.</summary>
    const float LONG_AGO = 1000;

    /// <summary>The scars of a saved party, until there is a grid for them.</summary>
    readonly List<Mark> pending = [];

    public LawnSave Capture()
    {
        var marks = Marks();
        return new()
        {
            width = Width,
            scarX = [.. marks.Select(m => m.X)],
            scarAge = [.. marks.Select(m => clock - m.BurnAt)],
            scarAlive = [.. marks.Select(m => m.Alive)],
            scarGrow = [.. marks.Select(m => Pack(m.Grow))],
            scarGrowWas = [.. marks.Select(m => Pack(m.GrowWas))],
        };
    }

    public void Restore(LawnSave s)
    {
        Width = was = Math.Max(s.width, 0);
        RestoreScars(s);
    }

    void RestoreScars(LawnSave s)
    {
        ForgetScars();
        int count = Math.Min(s.scarX?.Length ?? 0, Math.Min(s.scarAge?.Length ?? 0, s.scarAlive?.Length ?? 0));
        for (int i = 0; i < count; i++)
        {
            float edge = Unpack(s.scarGrow, i), laggingEdge = Unpack(s.scarGrowWas, i);
            pending.Add(new(s.scarX[i], -s.scarAge[i], s.scarAlive[i], edge, float.IsNaN(laggingEdge) ? edge : laggingEdge));
        }
    }

    static float Pack(float reach) => float.IsNaN(reach) ? NOT_GROWING : reach;
    static float Unpack(float[] reaches, int i) => i < reaches?.Length && reaches[i] >= 0 ? reaches[i] : float.NaN;

    void ForgetScars()
    {
        burnAt = alive = grow = growWas = [];
        pending.Clear();
    }

    /// <summary>All scars, those that still wait for a grid too.</summary>
    List<Mark> Marks()
    {
        var marks = pending.ConvertAll(m => m with { BurnAt = clock + m.BurnAt });
        for (int i = 0; i < burnAt.Length; i++)
            if (!Whole(i)) marks.Add(new(Middle(i), burnAt[i], alive[i], grow[i], growWas[i]));
        return marks;
    }

    /// <summary>Makes the grid reach from stop to stop.</summary>
    void Ensure()
    {
        float from = MathF.Floor(stopL / SCAR_BIN) * SCAR_BIN;
        int length = Math.Max(1, Maths.CeilInt((stopR - from) / SCAR_BIN) + 1);
        if (origin != from || burnAt.Length != length) LayOut(from, length);
    }

    void LayOut(float from, int length)
    {
        var marks = Marks();
        bool first = burnAt.Length == 0;
        // The ends of the last grid, if there was one. The tree stands at fromX.
        float endL = origin, endR = origin + burnAt.Length * SCAR_BIN;
        pending.Clear();
        (origin, scarred) = (from, marks.Count > 0);
        (burnAt, alive, grow, growWas) = (Filled(float.NegativeInfinity), Filled(1), Filled(float.NaN), Filled(float.NaN));
        foreach (var m in marks)
        {
            int i = Bin(m.X);
            if (InGrid(i)) (burnAt[i], alive[i], grow[i], growWas[i]) = (m.BurnAt, m.Alive, m.Grow, m.GrowWas);
        }
        if (first) return;
        SpreadFrom(fromX - endL, stopL, way: -1);
        SpreadFrom(endR - fromX, stopR, way: 1);

        float[] Filled(float value) => [.. Enumerable.Repeat(value, length)];
    }

    /// <summary>
    /// Lets grass spread on over the ground behind a fallen cave, which it had to keep off. Otherwise all of that ground would be
    /// green at once, since the meadow may already be wider on the tree's other side.
    /// </summary>
    /// <param name="reach">Pixels from the tree to where the grass ended until now.</param>
    /// <param name="stop">World x at which it ends from now on.</param>
    void SpreadFrom(float reach, float stop, int way)
    {
        if (Math.Min(Width, Math.Abs(stop - fromX)) <= reach) return;
        // From where the grass thins out, the ground counts as burnt so long ago that it may grow there again.
        float burnt = clock - LONG_AGO, dense = Math.Max(reach - Cfg.lawnEdge, 0);
        for (int i = Bin(fromX + way * dense); InGrid(i); i += way)
            if (Whole(i)) (burnAt[i], alive[i], grow[i], growWas[i]) = (burnt, 0, reach, reach);
            else (grow[i], growWas[i]) = (Math.Min(grow[i], reach), Math.Min(growWas[i], reach));
        scarred = true;
    }
}
