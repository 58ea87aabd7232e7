namespace Tarnwel.Engine;

/// <summary>How large a canvas unit is: one pixel, a fixed number of pixels, or a fixed part of the screen.</summary>
public enum CanvasScaling { None, Factor, WithScreen }

/// <summary>The root of a piece of interface above the cameras' picture, or a part of one with an order of its own.</summary>
public sealed class Canvas : Component
{
    static readonly List<Canvas> all = [];
    static readonly Comparison<Canvas> backToFront =
        (a, b) => a.Order != b.Order ? a.Order.CompareTo(b.Order) : a.id.CompareTo(b.id);
    static bool unsorted;
    static Vector2 knownScreen;

    static Canvas() => Font.Rebuilt += RedrawAll;

    readonly UiPlan plan = new();

    /// <summary>Whether the plan is up to date.</summary>
    bool planned;

    /// <summary>Canvases with higher numbers are drawn in front.</summary>
    public int Order
    {
        get;
        set
        {
            unsorted |= field != value;
            field = value;
        }
    }

    /// <summary>
    /// True for a canvas inside another one that takes its own <see cref="Order"/> instead of being drawn with that one. Without
    /// it, <see cref="PixelPerfect"/> and <see cref="CatchesPointer"/> of the inner canvas don't count either.
    /// </summary>
    public bool OwnOrder { get; set { if (field != value) { field = value; ReplanAll(); } } }

    /// <summary>Moves everything that isn't askew onto whole screen pixels.</summary>
    public bool PixelPerfect { get; set { field = value; Replan(); } }

    /// <summary>Whether the pointer can hit what is on this canvas.</summary>
    public bool CatchesPointer { get; set; } = true;

    public CanvasScaling Scaling { get; set { field = value; Rescale(); } }

    /// <summary>Screen pixels per canvas unit with <see cref="CanvasScaling.Factor"/>.</summary>
    public float Factor { get; set { field = value; Rescale(); } } = 1;

    /// <summary>
    /// Size of the screen in canvas units with <see cref="CanvasScaling.WithScreen"/>. On a screen of another shape it is only true
    /// for the side that <see cref="Match"/> follows.
    /// </summary>
    public Vector2 ReferenceSize { get; set { field = value; Rescale(); } } = new(1280, 720);

    /// <summary>
    /// What the scale follows with <see cref="CanvasScaling.WithScreen"/>: 0 for the screen's width, 1 for its height, and 0.5
    /// for both alike.
    /// </summary>
    public float Match { get; set { field = value; Rescale(); } } = 1;

    /// <summary>Screen pixels per canvas unit.</summary>
    public float ScaleFactor
    {
        get
        {
            if (Above is { } above) return above.ScaleFactor;
            float factor = Scaling switch
            {
                CanvasScaling.Factor => Factor,
                CanvasScaling.WithScreen =>
                    MathF.Pow(Display.Width / ReferenceSize.X, 1 - Match) * MathF.Pow(Display.Height / ReferenceSize.Y, Match),
                _ => 1,
            };
            return factor > 0 && float.IsFinite(factor) ? factor : 1;
        }
    }

    /// <summary>True if this canvas lies in no other one.</summary>
    public bool Root => Above == null;

    UiObject Box => (UiObject)Object;

    /// <summary>The canvas that this one lies in; null for a root.</summary>
    Canvas? Above => (Object?.Parent as UiObject)?.Canvas;

    /// <summary>Size of the whole screen in this canvas's units.</summary>
    internal Vector2 ScreenSize => new Vector2(Display.Width, Display.Height) / ScaleFactor;

    /// <summary>True if the canvas is drawn by itself, not as a part of the one above it.</summary>
    internal bool DrawnApart => Root || OwnOrder;

    /// <summary>Whether to draw this canvas by itself now; false also for one that is drawn with the canvas above it.</summary>
    internal bool Visible => Enabled && Object.ActiveInTree && DrawnApart && NoneAboveHidden;

    bool NoneAboveHidden => Above is not { } above || above.Enabled && above.NoneAboveHidden;

    /// <summary>Makes an object with a canvas.</summary>
    public static Canvas Make(string name, int order, SceneObject? parent = null)
    {
        var canvas = new UiObject(name, parent).Add<Canvas>();
        canvas.Order = order;
        return canvas;
    }

    /// <summary>All canvases, back to front: by order, and of two with equal orders the newer one in front.</summary>
    internal static List<Canvas> Sorted
    {
        get
        {
            if (unsorted) all.Sort(backToFront);
            unsorted = false;
            return all;
        }
    }

    /// <summary>Adapts all canvases if the window's size has changed.</summary>
    internal static void FollowScreen()
    {
        var screen = new Vector2(Display.Width, Display.Height);
        if (screen == knownScreen) return;
        knownScreen = screen;
        foreach (Canvas canvas in all) canvas.Rescale();
    }

    /// <summary>What this canvas draws and what the pointer can hit, up to date.</summary>
    internal UiPlan Plan
    {
        get
        {
            UiLayout.Settle();
            if (!planned) plan.Make(Box);
            planned = true;
            return plan;
        }
    }

    /// <summary>Makes this canvas plan again, since something on it moved, came or went.</summary>
    internal void Replan()
    {
        if (DrawnApart) planned = false;
        else Above!.Replan();
    }

    /// <summary>Makes this canvas draw again, since something on it looks different.</summary>
    internal void Redraw()
    {
        if (DrawnApart) plan.Changed = true;
        else Above!.Redraw();
    }

    /// <summary>Makes all canvases plan again, for changes that reach beyond one canvas.</summary>
    internal static void ReplanAll()
    {
        foreach (Canvas canvas in all) canvas.planned = false;
    }

    /// <summary>Makes the canvas that draws an object plan again, and the canvases below that object.</summary>
    internal static void ReplanAt(SceneObject o)
    {
        (o as UiObject)?.Replan();
        foreach (Canvas canvas in all)
            for (SceneObject? above = canvas.Object; above != null; above = above.Parent)
                if (above == o) canvas.planned = false;
    }

    /// <summary>Draws all canvases again after a font has moved its letters within their texture.</summary>
    internal static void RedrawAll(Font font)
    {
        foreach (Canvas canvas in all) canvas.plan.Changed = true;
    }

    void Rescale()
    {
        if (Object is UiObject box) box.Rescaled();
    }

    protected internal override void OnWake()
    {
        if (Object is not UiObject box)
            throw new InvalidOperationException($"A canvas needs a UiObject; '{Object.Name}' is none.");
        box.canvas = this;
        all.Add(this);
        unsorted = true;
        Rescale();
        ReplanAll();
    }

    protected internal override void OnShow() => ReplanAll();
    protected internal override void OnHide() => ReplanAll();

    protected internal override void OnGone()
    {
        plan.Free();
        all.Remove(this);
        Box.canvas = null;
        Rescale();
        ReplanAll();
    }
}
