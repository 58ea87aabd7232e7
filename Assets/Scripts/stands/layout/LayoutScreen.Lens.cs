namespace Tarnwel;

// The lens shows a part of the picture close up.
public sealed partial class LayoutScreen
{
    /// <summary>Zoom with which a left click opens the lens.</summary>
    const float ZOOM_OPEN = 2;

    /// <summary>
    /// ZOOM_NEAR: difference below which the wanted zoom counts as reached. LEAST_ZOOM_TIME: minimum seconds for smoothing the way.
    /// </summary>
    const float ZOOM_NEAR = 0.0005f, LEAST_ZOOM_TIME = 0.02f;
    static readonly float[] ZOOMS = [1, 2, 3, 4, 6, 8];

    bool lensOpen;

    /// <summary>Place in the world at the lens's middle.</summary>
    float lensX;

    /// <summary>
    /// Screen pixels for each pixel of the world: now, and where the zoom is going. zoomVel: change of zoom per second.
    /// </summary>
    float zoom = ZOOM_OPEN, zoomTo = ZOOM_OPEN, zoomVel;

    /// <summary>While the zoom changes, holdX (a place in the world) stays at holdShare of the lens's width from its left.</summary>
    float holdX, holdShare = 0.5f;

    /// <summary>Size of the lens in screen pixels.</summary>
    Vector2 LensPixels => area.Rect.Size * (area.Canvas?.ScaleFactor ?? 1);

    /// <summary>Zoom at which the lens just shows the whole height of the picture.</summary>
    float FitZoom => LensPixels.Y / HEIGHT;

    /// <summary>Zoom at which things are as large as in the game.</summary>
    static float GameZoom => World.BaseZoom * Display.Height / World.SCREEN_H;

    /// <summary>Width of the part of the world that the lens shows at zoom z, in pixels of the world.</summary>
    float ViewWidth(float z) => Math.Min(SeenHi - SeenLo, LensPixels.X / z);

    /// <summary>Returns the part of the world that the lens shows. Also keeps the lens within the world.</summary>
    Rect LensWorld()
    {
        float width = ViewWidth(zoom), left = Math.Clamp(lensX - width / 2, SeenLo, Math.Max(SeenLo, SeenHi - width));
        lensX = left + width / 2;
        if (Maths.Near(zoom, Maths.Round(zoom))) left = Maths.Round(left);
        return new(left, Frame.Y, width, Math.Min(HEIGHT, LensPixels.Y / zoom));
    }

    void ShowLens(bool open)
    {
        (lensOpen, dragging, glide, panGoal) = (open, false, 0, float.NaN);
        (holdX, holdShare) = (lensX, 0.5f);
        Arrange();
    }

    /// <summary>Opens the lens on a place, with a zoom.</summary>
    void LookAt(float x, float z)
    {
        (lensX, zoom, zoomTo, zoomVel) = (x, z, z, 0);
        ShowLens(true);
    }

    /// <summary>Lets the zoom go to z, around the point of the lens that was clicked or scrolled at.</summary>
    void ZoomAt(float z, Vector2 local)
    {
        var seen = LensWorld();
        holdShare = Across(LENS, local);
        holdX = seen.X + seen.W * holdShare;
        zoomTo = Math.Max(z, FitZoom);
    }

    /// <summary>
    /// Returns the next step of the zoom, in or out. The last steps are the closest view, and the whole height.
    /// </summary>
    internal static float NextZoom(float from, bool closer, float fit)
    {
        if (closer) return Array.Find(ZOOMS, z => z > from + 0.001f) is > 0 and var next ? next : ZOOMS[^1];
        return Array.FindLast(ZOOMS, z => z < from - 0.001f && z >= fit) is > 0 and var less ? less : fit;
    }

    void EaseZoom(float dt)
    {
        if (!lensOpen || zoom == zoomTo) return;
        if (Math.Abs(zoom - zoomTo) <= ZOOM_NEAR) (zoom, zoomVel) = (zoomTo, 0);
        else zoom = Maths.Damp(zoom, zoomTo, ref zoomVel, Math.Max(GameConfig.I.camera.zoomTime, LEAST_ZOOM_TIME), dt);
        lensX = holdX - (holdShare - 0.5f) * ViewWidth(zoom);
        Arrange();
    }
}
