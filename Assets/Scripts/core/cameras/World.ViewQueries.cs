namespace Tarnwel;

// What either player sees: where weather and effects appear, and for whom.
public partial class World
{
    /// <summary>Calls "draw" for each view on this machine, with its player's seat. What is painted then shows only in that view.</summary>
    public static void EachView(Action<int, Camera> draw)
    {
        if (LocalViews)
        {
            using (new ViewScope(ViewOnly(ViewOnlyLayer(seat: 0)))) draw(0, I.views[0].Cam);
            using (new ViewScope(ViewOnly(ViewOnlyLayer(seat: 1)))) draw(1, I.views[1].Cam);
        }
        else if (Camera.Main is { } main) draw(OwnSeat, main);
    }

    /// <summary>Pixels from x to the middle of the nearest view; 0 without a camera.</summary>
    public static float ViewDistance(float x)
    {
        if (LocalViews && I.Second2 is { } second)
            return Math.Min(Math.Abs(x - I.views[0].Cam.Object.Position.X), Math.Abs(x - second.Object.Position.X));
        return Camera.Main is { } main ? Math.Abs(x - main.Object.Position.X) : 0;
    }

    /// <summary>Factor by which two views together show more than one view of this half width.</summary>
    public float ViewSpread(float half) =>
        half > 0 && SecondSpan(half, out float lo, out float hi) ? 1 + (hi - lo) / (2 * half) : 1;

    /// <summary>Whether a player sees x.</summary>
    /// <param name="cx">The middle of the first view.</param>
    /// <param name="half">Half the first view's width, and whatever counts beyond its edges.</param>
    public bool InViews(float x, float cx, float half) =>
        Math.Abs(x - cx) < half || SecondSpan(half, out float lo, out float hi) && x > lo && x < hi;

    /// <summary>A random x that a player sees, each place equally likely. See InViews for the parameters.</summary>
    public float RandomViewX(float cx, float half)
    {
        float more = SecondSpan(half, out float lo, out float hi) ? hi - lo : 0;
        float along = SharedRandom.Range(0, 2 * half + more);
        return along < 2 * half || more == 0 ? cx - half + along : lo + along - 2 * half;
    }

    /// <summary>
    /// Fills a list with what each view shows; returns the number of views. While one player is in space, only the other one's
    /// view counts.
    /// </summary>
    public int ViewFrames(ViewFrame[] into)
    {
        int n = 0;
        var second = Second2;
        bool firstUp = SpaceOf(seat: 0) >= OrbitView.ALL_SPACE, secondUp = SpaceOf(seat: 1) >= OrbitView.ALL_SPACE;
        if (ViewCam.Lives() && (second == null || !firstUp || secondUp)) into[n++] = FrameOfEye(ViewCam);
        if (second != null && (!secondUp || firstUp)) into[n++] = FrameOfEye(second);
        return n;
    }

    static ViewFrame FrameOfEye(Camera camera)
    {
        var at = camera.Object.Position;
        return new(at.X, at.Y, camera.HalfWidth, camera.HalfHeight);
    }
}
