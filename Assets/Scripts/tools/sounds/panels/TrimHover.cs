namespace Tarnwel;

/// <summary>Lights up the end of a cut that the pointer would move.</summary>
public sealed class TrimHover : Component
{
    /// <summary>Widths in pixels of an end's line.</summary>
    const float THIN = 2, THICK = 3;
    const int NONE = -1;

    UiObject area;
    Image left, right;
    Func<(float a, float b)> bounds;
    Color leftDim, leftHot, rightDim, rightHot;

    /// <summary>The end that has been held since the button went down: 0 is the left one, 1 the right one.</summary>
    int held = NONE;

    /// <param name="ends">Both ends as shares of the area's width.</param>
    public void Init(UiObject host, Image a, Image b, Func<(float a, float b)> ends, Color aDim, Color aHot, Color bDim,
        Color bHot)
    {
        (area, left, right, bounds, leftDim, leftHot, rightDim, rightHot) = (host, a, b, ends, aDim, aHot, bDim, bHot);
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
