namespace Tarnwel;

/// <summary>Lights up one end of the piece that is to be kept of a recording: the end that the pointer would move.</summary>
public sealed class TrimHover : Component
{
    /// <summary>Widths in pixels of an end's line.</summary>
    const float THIN = 2, THICK = 3;
    const int NONE = -1;

    UiObject area;
    Image left, right;

    /// <summary>Returns both ends of the piece as shares of the area's width.</summary>
    Func<(float a, float b)> bounds;
    Color leftDim, leftHot, rightDim, rightHot;

    /// <summary>The end that has been held since the button went down: 0 is the left one, 1 the right one.</summary>
    int held = NONE;

    /// <param name="a">The line at the left end, b that at the right one.</param>
    /// <param name="shares">Returns both ends as shares of the area's width.</param>
    public void Init(UiObject host, Image a, Image b, Func<(float a, float b)> shares, Color aDim, Color aHot, Color bDim,
        Color bHot)
    {
        (area, left, right, bounds, leftDim, leftHot, rightDim, rightHot) = (host, a, b, shares, aDim, aHot, bDim, bHot);
        Paint(NONE);
    }

    protected override void OnFrame()
    {
        if (Mouse.Current is not { } mouse || !area.Lives()) return;
        bool inside = area.Contains(mouse.Position);
        if (!mouse.Left.Held) held = NONE;
        if (!inside && held == NONE || !area.TryLocal(mouse.Position, out var at))
        {
            Paint(NONE);
            return;
        }
        float x = Maths.Clamp01((at.X - area.Rect.X) / Math.Max(1, area.Rect.W));
        var (a, b) = bounds();
        int nearer = Math.Abs(x - a) <= Math.Abs(x - b) ? 0 : 1;
        if (inside && mouse.Left.Down) held = nearer;
        Paint(held == NONE ? nearer : held);
    }

    protected override void OnHide()
    {
        held = NONE;
        Paint(NONE);
    }

    void Paint(int lit)
    {
        Paint(left, lit == 0, leftDim, leftHot);
        Paint(right, lit == 1, rightDim, rightHot);
    }

    static void Paint(Image edge, bool lit, Color dim, Color hot)
    {
        if (!edge.Lives()) return;
        edge.Color = lit ? hot : dim;
        edge.Box.Size = edge.Box.Size with { X = lit ? THICK : THIN };
    }
}
