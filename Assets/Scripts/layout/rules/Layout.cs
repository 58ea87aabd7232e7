namespace Tarnwel;

/// <summary>
/// The rules by which large things stand in front of each other. What matters must stay readable: nothing may hide its
/// window, which is the area around it, and things that could be confused keep apart.
/// </summary>
public static partial class Layout
{
    static GameConfig.LayoutCfg Cfg => GameConfig.I.layout;

    /// <summary>The area that must stay in clear view around a thing between lo and hi.</summary>
    /// <param name="loose">True for a thing that others may hide.</param>
    /// <param name="building">True for a building, behind and beside which no prop may stand.</param>
    public static Window WindowOf(
        string title, float lo, float hi, float height, bool loose = false, bool building = false) => new()
    {
        Title = title, SpanLo = lo, SpanHi = hi, Lo = lo - Cfg.readSide, Hi = hi + Cfg.readSide,
        Top = height + Cfg.readTop, Loose = loose, Building = building,
    };

    /// <summary>Pixels of ground that props leave free around them.</summary>
    public static float PropGap => Math.Max(Cfg.propGap, 0);

    /// <summary>Whether two spans overlap, or lie less than this gap apart.</summary>
    public static bool Near(float aLo, float aHi, float bLo, float bHi, float gap) => bLo < aHi + gap && aLo < bHi + gap;

    /// <summary>The gap between two spans; below 0 it is how much they share.</summary>
    public static float Apart(float aLo, float aHi, float bLo, float bHi) => Math.Max(aLo, bLo) - Math.Min(aHi, bHi);

    /// <summary>Whether a rectangle covers nothing that must be seen.</summary>
    public static bool Clear(Rect rect, List<Window> windows)
    {
        if (rect.Top <= 0) return true;
        foreach (var window in windows)
            if (!window.Loose && rect.Right > window.Lo && rect.X < window.Hi && Math.Max(rect.Y, 0) < window.Top) return false;
        return true;
    }

    public static bool ClearOfProps(Rect rect, List<Bulk> bulks)
    {
        if (rect.Top <= 0) return true;
        foreach (var bulk in bulks)
            if (bulk.Prop && bulk.Width > 0 && Near(rect.X, rect.Right, bulk.Lo, bulk.Hi, PropGap)) return false;
        return true;
    }

    /// <summary>Whether a prop stands behind a building, or nearer to its side than props may.</summary>
    public static bool BehindBuilding(Bulk bulk, Window window) =>
        bulk.Prop && bulk.Width > 0 && window.Building && Near(bulk.Lo, bulk.Hi, window.SpanLo, window.SpanHi, PropGap);

    /// <summary>Whether two props, or a prop and a building, stand too near to each other.</summary>
    public static bool Crowds(Bulk a, Bulk b)
    {
        if (a == b || a.Width == 0 || b.Width == 0) return false;
        bool apart = a.Prop && (b.Prop || b.Building) || b.Prop && a.Building;
        return apart && Near(a.Lo, a.Hi, b.Lo, b.Hi, PropGap);
    }

    /// <summary>Whether a silhouette may stand where it is.</summary>
    public static bool Fits(Bulk shape, List<Window> windows, List<Bulk> taken)
    {
        foreach (var window in windows)
            if (Covers(shape, window) || BehindBuilding(shape, window)) return false;
        foreach (var other in taken)
            if (shape.Overlap(other) > Cfg.forestLap || Crowds(shape, other)) return false;
        return true;
    }

    /// <summary>Names the first thing that a silhouette would hide, as "title@place"; null if it hides nothing.</summary>
    public static string Blocker(Bulk shape, List<Window> windows)
    {
        foreach (var window in windows)
            if (Covers(shape, window)) return $"{window.Title}@{Maths.RoundInt(window.X)}";
        return null;
    }

    static bool Covers(Bulk shape, Window window) =>
        !window.Loose && !shape.Allows(window) && shape.Meets(window) && shape.Hides(window);
}
