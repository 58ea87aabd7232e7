namespace Tarnwel;

// What no camera sees isn't painted.
public partial class Painter
{
    /// <summary>Pixels around a view in which things are painted too.</summary>
    internal const float VIEW_MARGIN = 64;

    /// <summary>Maximum number of watch windows that are considered; with more, everything is painted.</summary>
    const int WATCH_MAX = 4;

    /// <summary>Cameras of the two players, and of the watch windows: small pictures of the base's ends, a cheat.</summary>
    public Camera Eye, Eye2;
    public readonly List<Camera> Watch = new(2);

    /// <summary>What the cameras in Watch see.</summary>
    readonly Rect[] watchFrames = new Rect[WATCH_MAX];
    int watchN;

    /// <summary>How often in this frame a shape, or a whole thing at once, was left out because no camera sees it.</summary>
    int culled;

    /// <summary>Frame in which the view was last looked up; −1 if that must be done again.</summary>
    int viewFrame = -1;

    /// <summary>True while some camera may look anywhere, so that everything is painted.</summary>
    bool viewFree;

    /// <summary>What the players see, with VIEW_MARGIN around it and the way that it may still move in this frame.</summary>
    Rect view;

    /// <summary>The view when it was first needed in this frame, and how far it had moved since the frame before.</summary>
    Rect firstView;
    Vector2 viewStep;
    int firstFrame = -1;

    /// <summary>Called when a camera has moved within the frame, so that the view is looked up again.</summary>
    public void Refocus() => viewFrame = -1;

    /// <summary>Whether a costly picture there is worth painting. Without a window nobody sees it.</summary>
    public static bool Worth(Rect box) => !App.Batch && I != null && I.Seen(box.X, box.Y, box.Right, box.Top);

    public bool Seen(float x0, float y0, float x1, float y1) => !Unseen(x0, y0, x1, y1);
    public bool Unseen(Vector2 c, float rx, float ry) => Unseen(c.X - rx, c.Y - ry, c.X + rx, c.Y + ry);

    /// <summary>Whether no camera sees this box of the world. If none does, it counts as culled.</summary>
    public bool Unseen(float x0, float y0, float x1, float y1)
    {
        if (viewFrame != Time.Frame) Look();
        if (viewFree || Touches(view, x0, y0, x1, y1)) return false;
        for (int i = 0; i < watchN; i++)
            if (Touches(watchFrames[i], x0, y0, x1, y1)) return false;
        culled++;
        return true;
    }

    /// <summary>Finds out what the cameras show in this frame.</summary>
    void Look()
    {
        viewFrame = Time.Frame;
        bool two = Eye2.IsOn();
        watchN = 0;
        foreach (var camera in Watch)
            if (watchN < WATCH_MAX && camera.IsOn()) watchFrames[watchN++] = ViewOf(camera);

        // A camera that isn't known here may look anywhere.
        viewFree = !Eye.IsOn() || Camera.ActiveCount != watchN + (two ? 2 : 1);
        if (viewFree) return;
        view = ViewOf(Eye);
        if (two) view = Both(view, ViewOf(Eye2));
        LookAhead();
    }

    /// <summary>
    /// Extends the view by its last movement, since things are painted before the cameras move. In a slow frame of a fast fall,
    /// the place where the view arrives would otherwise stay empty.
    /// </summary>
    void LookAhead()
    {
        if (firstFrame != Time.Frame)
            (viewStep, firstView, firstFrame) = (new(view.X - firstView.X, view.Y - firstView.Y), view, Time.Frame);
        view = Both(view, new(view.X + viewStep.X, view.Y + viewStep.Y, view.W, view.H));
    }

    static Rect Both(Rect a, Rect b) => Tarnwel.Engine.Rect.Between(
        Math.Min(a.X, b.X), Math.Min(a.Y, b.Y), Math.Max(a.Right, b.Right), Math.Max(a.Top, b.Top));

    static Rect ViewOf(Camera camera)
    {
        var at = camera.Object.Position;
        float w = camera.HalfWidth, h = camera.HalfHeight;
        return new Rect(at.X - w, at.Y - h, 2 * w, 2 * h).Grown(VIEW_MARGIN);
    }

    static bool Touches(Rect box, float x0, float y0, float x1, float y1) =>
        x1 >= box.X && x0 <= box.Right && y1 >= box.Y && y0 <= box.Top;
}
