namespace Tarnwel;

// Puts the camera of the current view (V) where it belongs, and lets others take it elsewhere.
public partial class World
{
    /// <summary>Pixels by which the view sinks at the closest of the cheats' zooms, so that the ground stays in it.</summary>
    const float ZOOM_DROP = 40;

    /// <summary>Pixels that the view may go beyond the end of the parade, a test stand.</summary>
    const float PARADE_ROOM = 180;

    /// <summary>The player's view scale when the pause began (NaN outside a pause), and whether he has changed it since.</summary>
    float pausedScale = float.NaN;
    bool scaleTouched;

    /// <summary>
    /// Whether the cameras stand still, because the world is paused. Once the player changes his view scale in the pause, they
    /// move until its end.
    /// </summary>
    bool CamPaused()
    {
        if (!Halt.WorldPaused || Cheats.Inspect || ToolWorld)
        {
            (scaleTouched, pausedScale) = (false, float.NaN);
            return false;
        }
        if (float.IsNaN(pausedScale)) pausedScale = ZoomCore.Player;
        scaleTouched |= pausedScale != ZoomCore.Player;
        return !scaleTouched;
    }

    void ApplyCamera()
    {
        SinkWithZoom();
        var shake = AgeShake();
        V.shakeX = shake.X;
        V.camBaseY = CAMERA_Y - V.camDrop + shake.Y;
        V.camLiftShown = ViewLift;
        // Where two players share the screen, PlaceShared sets these afterwards.
        (V.offY, V.skyOffY) = (0, 0);
        PutCamera(V.Cam, V.camX + shake.X, V.camBaseY + V.camLiftShown);
        Painter.I?.Refocus();
        if (vi != 0) return;
        OrbitView.Apply(V.Cam);
        PlaceSky();
    }

    void SinkWithZoom()
    {
        float drop = Maths.Near(ViewZoom, Cheats.ZOOMS[0]) ? ZOOM_DROP : 0;
        V.camDrop = Maths.Damp(V.camDrop, drop, ref V.camDropV, CenterSmooth, Time.RealDelta);

        // Zoomed out, the eye rises so that the ground keeps its place on the screen.
        float height = 2 * V.Cam.HalfHeight, usual = SCREEN_H / BaseZoom;
        if (height <= usual + 0.5f) return;
        float eye = ScaleStand.Live ? ScaleStand.EyeY(height) : height * CAMERA_Y / usual;
        (V.camDrop, V.camDropV) = (CAMERA_Y - eye, 0);
    }

    internal static void PutCamera(Camera c, float x, float y)
    {
        c.Object.Position = new(x, y);
        c.Object.Z = CAMERA_Z;
    }

    /// <summary>Puts the view at x without a glide. With "zoom", the zoom that is wanted there is taken at once too.</summary>
    public void SnapCamera(float x, bool zoom)
    {
        V.camX = V.soloX = x;
        (V.camAway, V.camAwayV) = (0, 0);
        V.camChase = false;
        V.lastTarget = Target;
        V.targetSeen = true;
        V.lastFollowX = float.NaN;
        V.zoomSnap |= zoom;
        ResetLead();
    }

    /// <summary>
    /// Holds the view at x, which two players share, and moves its zoom a step towards the wanted one. Test stands call this
    /// every frame.
    /// </summary>
    public void PlaceCamera(float x, float zoom)
    {
        for (vi = Views - 1; vi >= 0; vi--)
        {
            SnapCamera(x, zoom: false);
            V.camZoom = Maths.Damp(V.camZoom, zoom, ref V.camZoomV, ZoomSmooth, Time.RealDelta);
            V.Cam.HalfHeight = HALF_SCREEN / V.camZoom;
            ApplyCamera();
        }
        vi = 0;
        // The screen isn't cut, even if it was until now.
        (views[1].forced, views[1].rise) = (0, 1);
    }

    /// <summary>Puts the view back on the hero after a test stand.</summary>
    public void ReturnCamera()
    {
        V.screenX = 0;
        SnapCamera(hero.X, zoom: false);
        ApplyCamera();
    }

    /// <param name="delta">Game seconds of this frame, slowed by slow motion; zoom and glides take real ones themselves.</param>
    public void FollowHero(float delta)
    {
        if (Me.Lives()) UpdateCamera(delta);
    }

    /// <summary>The planner's screen looks at the world through a frame of its own.</summary>
    public void HoldLayoutCamera()
    {
        var frame = LayoutScreen.Frame;
        var camera = V.Cam;
        camera.Target = LayoutScreen.Idle;
        camera.Aspect = frame.W / Math.Max(frame.H, 1);
        camera.HalfHeight = frame.H / 2;
        V.camZoom = SCREEN_H / Math.Max(frame.H, 1);
        V.camX = frame.X + frame.W / 2;
        V.camChase = false;
        ApplyCamera();
        PutCamera(camera, V.camX, frame.Y + frame.H / 2);
        Painter.I?.Refocus();
        HoldLayoutEyes();
    }

    /// <summary>Distance from the middle of the map to which a view of this half width may go on a side.</summary>
    public float ViewSpan(int side, float halfW)
    {
        float end = ParadeOpen ? Parade.Half + PARADE_ROOM : HalfOf(side) + MapEdge.ViewPast(side);
        return Math.Max(0, end - halfW);
    }

    /// <summary>The place nearest to x from which a view of this half width doesn't look too far past the map's end.</summary>
    public float ClampViewX(float x, float halfW) => Math.Clamp(x, -ViewSpan(side: -1, halfW), ViewSpan(side: 1, halfW));
}
