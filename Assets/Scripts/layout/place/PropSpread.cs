namespace Tarnwel;

/// <summary>Keeps the props of the open land apart, and limits their number on each stretch of land between caves.</summary>
sealed class PropSpread
{
    /// <summary>World x of the left and the right end of each prop.</summary>
    readonly List<(float lo, float hi)> spans = [];

    /// <summary>Maximum number of props from one cave of a side to the next; also up to the first, and beyond the last.</summary>
    readonly int perConst = Math.Max(0, Maths.RoundInt(GameConfig.I.layout.propsPerConst));

    /// <summary>Minimum pixels between two props.</summary>
    readonly float apart = Math.Max(GameConfig.I.layout.propApart, 0);

    /// <param name="standing">Props that are there already. Only those of the open land count.</param>
    public PropSpread(List<Prop> standing)
    {
        foreach (var prop in standing)
        {
            if (!prop.Lives() || PropKit.Find(prop.Kind).Zone != World.OPEN_ZONE) continue;
            var shape = Prop.Silhouette(prop.Kind);
            spans.Add((prop.X + shape.LocalLo, prop.X + shape.LocalHi));
        }
    }

    public bool Full => spans.Count >= 2 * perConst * (World.CaveCount + 1);

    public void Add(Layout.Bulk shape) => spans.Add((shape.Lo, shape.Hi));

    /// <summary>Whether there is room for one more prop at x, whose ground reaches from lo to hi.</summary>
    public bool Allows(float x, float lo, float hi)
    {
        int near = 0;
        foreach (var span in spans)
        {
            if (lo < span.hi + apart && hi > span.lo - apart) return false;
            float middle = (span.lo + span.hi) / 2;
            if ((middle < 0) == (x < 0) && World.SpanIndex(middle) == World.SpanIndex(x)) near++;
        }
        return near < perConst;
    }
}
