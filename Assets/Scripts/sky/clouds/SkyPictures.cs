namespace Tarnwel;

/// <summary>What one view's sky is painted into. Each view has its own, since two views may differ in size.</summary>
sealed class SkyPictures
{
    /// <summary>Maximum number of cloud banks: the outline of each is a row of the picture Banks.</summary>
    const int MOST_BANKS = 32;

    public RenderTexture Air, Clouds, Banks;

    /// <summary>Holds the clouds between the two passes of a blur.</summary>
    public RenderTexture Temp;

    /// <summary>
    /// Values of the sky that can change suddenly: in a flash, at nightfall, or when a developer sets the hour. For a colour,
    /// its red counts.
    /// </summary>
    static readonly int[] SUDDEN =
    [
        Shaders.Id("_Flash"), Shaders.Id("_Daylight"), Shaders.Id("_SunX"), Shaders.Id("_BlueBot"), Shaders.Id("_RedK"),
        Shaders.Id("_Oxygen"), Shaders.Id("_Eclipse"), Shaders.Id("_Cloud"), Shaders.Id("_Dust"),
    ];

    /// <summary>The values of SUDDEN when the pictures were last painted.</summary>
    readonly float[] light = new float[SUDDEN.Length];

    /// <summary>
    /// The view when its pictures were last painted: the frame's number, the heights of the sky that it showed, the horizon's
    /// height, the camera's x, the place from which the air heals, and the part of the view that was on the screen.
    /// </summary>
    (int Frame, Vector4 Heights, float Horizon, float CamX, float OxyX, Rect Window) seen;

    /// <summary>Number of the strip that was painted last, counted from below; −1 if the whole picture was painted.</summary>
    int strip;

    /// <summary>
    /// Returns the part of the pictures to paint in this frame, and whether the clouds' outlines are due as well. The sky of a
    /// view that moves no faster than a walker changes so slowly that a strip of it is enough.
    /// </summary>
    /// <param name="heights">World.SkyFrame: lower and upper end of the sky in the view, now and while it isn't raised.</param>
    /// <param name="horizon">The horizon's height, which changes while the view zooms, and takes the clouds along.</param>
    /// <param name="window">The part of the view that the screen shows, 0..1.</param>
    public (Rect Part, bool Outlines) NextPart(MaterialValues sky, Vector4 heights, float horizon, float camX, Rect window)
    {
        const int STRIPS = 4;
        float oxyX = sky.Float(OxyXId);
        // A shaken view moves against the edge of the healed air, too.
        bool slow = FrontShows(sky) ? Math.Abs(seen.OxyX - oxyX) * sky.Vector(SightId).Z < HARDLY
            : Math.Abs(seen.CamX - camX) < WALK;
        bool sameView = slow && seen.Heights == heights && seen.Window == window && Math.Abs(seen.Horizon - horizon) < SINKS;
        bool still = LightHolds(sky) && seen.Frame == Time.Frame - 1 && sameView;
        (seen, strip) = ((Time.Frame, heights, horizon, camX, oxyX, window), still ? (strip + 1) % STRIPS : -1);

        // The sky is a little larger than the view.
        const float MARGIN = 0.01f;
        var all = Rect.Between(
            Math.Max(window.X - MARGIN, 0), Math.Max(window.Y - MARGIN, 0),
            Math.Min(window.Right + MARGIN, 1), Math.Min(window.Top + MARGIN, 1));
        if (!still) return (all, true);
        float high = all.H / STRIPS;
        return (new(all.X, all.Y + strip * high, all.W, high), strip == 0);
    }

    /// <summary>
    /// Pixels that a view may move in a frame while a strip of its sky is enough. HARDLY: with the edge of the healed air in it,
    /// which moves with the ground. WALK: without, since clouds move far more slowly.
    /// </summary>
    const float HARDLY = 0.5f, WALK = 3;

    /// <summary>Pixels that the horizon may sink or rise in a frame.</summary>
    const float SINKS = 0.02f;

    static readonly int OxyXId = Shaders.Id("_OxyX"), OxyRId = Shaders.Id("_OxyR"), OxyEdgeId = Shaders.Id("_OxyEdge"),
        SightId = Shaders.Id("_Sight");

    /// <summary>Whether the view shows the edge of the healed air, in which oxygen makes the sky blue.</summary>
    static bool FrontShows(MaterialValues sky)
    {
        // All three values are in widths of the view. x: the middle of the healed air, from the view's left edge. reach: its
        // radius.
        float x = sky.Float(OxyXId), reach = sky.Float(OxyRId);
        // Distances from that middle to the nearest and to the farthest side of the view.
        float near = Math.Max(Math.Max(-x, x - 1), 0), far = Math.Max(Math.Abs(x), Math.Abs(1 - x));
        return reach > near && reach - sky.Float(OxyEdgeId) < far;
    }

    /// <summary>
    /// Whether the light has changed so little since the last call that a strip of the sky may be painted a few frames later.
    /// </summary>
    bool LightHolds(MaterialValues sky)
    {
        const float UNSEEN = 0.02f;
        bool holds = true;
        for (int i = 0; i < SUDDEN.Length; i++)
        {
            float now = sky.Float(SUDDEN[i]);
            holds &= Math.Abs(now - light[i]) < UNSEEN;
            light[i] = now;
        }
        return holds;
    }

    /// <summary>Makes the pictures again if their size has changed, and returns whether it had.</summary>
    public bool Fit(int width, int height)
    {
        if (Air.Lives() && Air.Width == width && Air.Height == height) return false;
        seen = default;
        MakeTarget(ref Air, width, height);
        MakeTarget(ref Clouds, width, height);
        MakeTarget(ref Temp, width, height);
        MakeTarget(ref Banks, width, MOST_BANKS);
        return true;
    }

    static void MakeTarget(ref RenderTexture target, int width, int height)
    {
        target.Alive()?.DiscardNow();
        target = new(width, height, PixelKind.Half) { Name = "SkyReal", Filter = Filtering.Point };
    }
}
