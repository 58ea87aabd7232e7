namespace Tarnwel.Engine;

/// <summary>
/// Stacks and fitted objects whose content changed wait here until someone reads a rectangle or a canvas is drawn. So a
/// hundred new rows are arranged once, and yet nobody ever sees an old place.
/// </summary>
static class UiLayout
{
    /// <summary>Maximum number of steps of one layout. Objects that contradict each other would otherwise never rest.</summary>
    const int MOST_STEPS = 10_000;

    static readonly List<UiObject> waiting = [];

    /// <summary>True while Settle runs: a layout reads rectangles itself, and must not start another one.</summary>
    static bool settling;

    /// <summary>
    /// Marks what must be arranged again because an object changed: itself, and the stacks and fitted objects around it.
    /// </summary>
    public static void MarkChanged(UiObject changed)
    {
        if (changed.fit != null || changed.stack != null) Add(changed);
        var above = changed.Parent as UiObject;
        for (; above != null && (above.stack != null || above.fit != null); above = above.Parent as UiObject) Add(above);
    }

    public static void Add(UiObject o)
    {
        if (o.unarranged) return;
        o.unarranged = true;
        waiting.Add(o);
        o.MarkStale();
    }

    /// <summary>Arranges all that waits.</summary>
    public static void Settle()
    {
        if (settling || waiting.Count == 0) return;
        settling = true;
        try
        {
            for (int i = 0; i < waiting.Count && i < MOST_STEPS; i++) Arrange(waiting[i]);
        }
        finally
        {
            foreach (UiObject o in waiting) o.unarranged = false;
            waiting.Clear();
            settling = false;
        }
    }

    static void Arrange(UiObject o)
    {
        if (o.Lives())
        {
            o.fit?.Apply(o);
            o.stack?.Apply(o);
        }
        o.unarranged = false;
    }

    /// <summary>The width that an object's content asks for.</summary>
    public static float WidthOf(UiObject o)
    {
        float own = 0;
        foreach (Component c in o.components)
            if (c is Graphic { Enabled: true } g) own = Math.Max(own, g.PreferredWidth);
        if (o.stack is { Enabled: true } stack) own = Math.Max(own, stack.ContentWidth(o));
        return own;
    }

    /// <summary>The height that an object's content asks for at a given width.</summary>
    public static float HeightOf(UiObject o, float width)
    {
        if (o.item is { Enabled: true, PreferredHeight: >= 0 } wish) return wish.PreferredHeight;
        float own = 0;
        foreach (Component c in o.components)
            if (c is Graphic { Enabled: true } g) own = Math.Max(own, g.HeightAt(width));
        if (o.stack is { Enabled: true } stack) own = Math.Max(own, stack.ContentHeight(o, width));
        return own;
    }
}
