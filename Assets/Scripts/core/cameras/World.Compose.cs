namespace Tarnwel;

// Places the cameras of two players who share one screen.
public partial class World
{
    /// <summary>
    /// Height in pixels of the strip of ground that each half of the screen shows at least once the cut lies level, however close
    /// the view is. The button that finishes an order in the factory is drawn over that strip.
    /// </summary>
    const float GROUND_SEEN = 36;

    /// <summary>
    /// Pixels above a walker's feet that half a screen shows, however high a lift has carried it: the height of a walker.
    /// </summary>
    const float HEADROOM = 76;

    /// <summary>What a seat sees of the screen: all of it, one side of the cut, or nothing if another machine shows it.</summary>
    public const int PART_WHOLE = 0, PART_HALF = 1, PART_NONE = 2;

    readonly ScreenCut cut = new();
    SosGlow SosGlow => field ??= new(Object, views, cut);

    public void BuildCut() => cut.BuildCut(Object);

    /// <summary>A black rectangle over the second player's picture, clear unless SecondVeil darkens it.</summary>
    public Image cutVeil => cut.cutVeil;

    /// <summary>
    /// Returns PART_WHOLE, PART_HALF or PART_NONE. The normal points into the seat's half; the shift is the pixels from the
    /// screen's middle to the cut, along the normal. Both are 0 unless the screen is cut.
    /// </summary>
    public int SeatPart(int seat, out Vector2 normal, out float shift)
    {
        if (!NetSolo) return cut.SeatPart(seat, out normal, out shift);
        (normal, shift) = (default, 0);
        return seat == OwnSeat ? PART_WHOLE : PART_NONE;
    }

    /// <summary>
    /// Lays a rectangle of the interface over the part of the screen that a seat sees. Only for seats that this machine shows:
    /// for another, it would cover the whole screen.
    /// </summary>
    public void CoverPart(int seat, UiObject box)
    {
        if (SeatPart(seat, out var normal, out float shift) != PART_HALF) (normal, shift) = (Vector2.UnitX, -Display.Width / 2f);
        box.AnchorMin = box.AnchorMax = new(0.5f);
        ScreenCut.CoverHalf(box, normal, shift);
    }

    /// <summary>The seat that sees this point of the screen.</summary>
    public int ViewAt(float sx, float sy) => !NetSolo ? cut.ViewAt(new(sx, sy)) : views[1].Cam.Lives() ? OwnSeat : 0;

    /// <summary>The camera whose picture lies at this point of the screen.</summary>
    public Camera CameraAt(Vector2 screen) => ViewCamera(ViewAt(screen.X, screen.Y));

    void ComposeViews()
    {
        var (a, b) = (views[0], views[1]);
        if (NetViewKept || !a.Cam.Lives() || !b.Cam.Lives()) return;
        if (NetSolo)
        {
            NetSoloViews(a, b);
            return;
        }
        if (netViews && NetViewsDone(a, b)) return;

        var share = new ScreenSplit(a, b, a.Cam.Aspect);
        // Each player has the half on his side of the world. When only one is aloft, that says nothing, and the first has the
        // left one. While views that had to stay apart come together, nobody changes sides, except in the frame after the cut lay
        // level: a long frame turns it a good way at once.
        bool level = share.Turn >= 0.999f;
        if (b.forced == 0 || level || b.wasLevel || b.rise < 1)
            b.firstLeft = FirstAloft != SecondAloft || share.X0 <= share.X1 || Cheats.Inspect;
        b.wasLevel = level;

        // A common picture keeps to the lower of both lifts. As the cut turns, each view rises to its own.
        float lift = Maths.LerpUnclamped(CamLift, b.lift, Ease.Smooth(b.fold)), low = Math.Min(CamLift, lift);
        float liftA = Maths.LerpUnclamped(low, CamLift, share.OwnLift), liftB = Maths.LerpUnclamped(low, lift, share.OwnLift);
        PlaceShared(a, share, share.X0, share.Spot0, liftA, LightCore.SpaceK, free: b.apart);
        PlaceShared(b, share, share.X1, share.Spot1(b.firstLeft), liftB, b.spaceK, free: false);
        SplitLayers(a, b);

        bool shown = share.Cut && !App.NoGraphics;
        if (shown)
        {
            var normal = share.Normal(b.firstLeft);
            cut.SetCut(normal, (1 - share.Rise) * share.Reach(normal) * Display.Height / 2);
            cut.FitView2Rt(b.Cam);
        }
        b.Cam.Enabled = cut.Shown = shown;
        cut.DrawOnlySides(a.Cam, b.Cam, shown);
        SosGlow.SignalGlow(shown);
        SosGlow.SignalFill(shown);
        ShowSecondEye(shown ? b.Cam : null);
        PlaceSky();
    }

    /// <summary>Places the camera of one of two views that share the screen.</summary>
    /// <param name="x">World x that the view looks at.</param>
    /// <param name="spot">Where on the screen x is shown, in half heights from the middle.</param>
    /// <param name="lift">Pixels by which the camera has risen to what is high above the ground.</param>
    /// <param name="space">How far the view has come into space, from 0 on the ground to 1.</param>
    /// <param name="free">Whether the view may come as near to the end of the map as it does alone, although it shows more now.</param>
    void PlaceShared(CamView v, in ScreenSplit share, float x, Vector2 spot, float lift, float space, bool free)
    {
        float zoom = share.ZoomOf(v), plain = HalfHeightAt(zoom), half = plain * share.Growth, off = 0;
        (v.partDy, v.partUp) = (EyeRise(zoom) - EyeRise(v.camZoom), 0);
        if (share.Cut)
        {
            // Half a screen looks down far enough to show the ground, and up to a walker that a lift has carried high above that. In
            // space its bottom edge is where a whole screen has it. overGround, 0 or less, lowers the camera, and up raises it.
            float eye = CAMERA_Y - v.camDrop + v.partDy, overGround = Math.Min(half / 2 - GROUND_SEEN - eye, 0), up = 0;
            if (ViewTargetOf(v.Index) == null && Seat.All[v.Index].Hero.Alive() is { } walker)
            {
                float feet = Math.Max(walker.Pos.Y, RocketDock.HeightOf(v.Index));
                up = Math.Max(feet + HEADROOM - half / 2 - eye - overGround, 0);
            }
            float level = share.Level * share.Rise;
            v.partDy += level * Maths.Lerp(overGround + up, half / 2 - plain, space);
            v.partUp = level * Maths.Lerp(up, 0, space);
            off = -half * spot.Y;
            x -= half * spot.X;
        }
        else x = share.Middle;
        x = ClampViewX(x, (free ? HalfHeightAt(v.camZoom) : half) * views[0].Cam.Aspect);
        SetView(v, x, v.partDy + off, half, lift, off);
    }

    /// <param name="offY">Pixels by which the split screen raises the camera in all.</param>
    /// <param name="skyOff">The part of offY that brings what the view follows into the middle of its half.</param>
    static void SetView(CamView v, float x, float offY, float halfHeight, float lift, float skyOff)
    {
        (v.camX, v.offY, v.skyOffY, v.camLiftShown) = (x, offY, skyOff, lift);
        v.Cam.HalfHeight = halfHeight;
        PutCamera(v.Cam, x + v.shakeX, v.camBaseY + lift + offY);
    }

    /// <summary>Pixels by which a view's middle rises when the view widens to a zoom.</summary>
    static float EyeRise(float zoom) => Math.Max(0, BaseZoom / Math.Max(zoom, 0.01f) - 1) * CAMERA_Y;

    /// <summary>
    /// Lets each camera show what only its own player may see, and hides what only the other may. In space the second camera
    /// shows nothing of the ground.
    /// </summary>
    static void SplitLayers(CamView a, CamView b)
    {
        const int FIRST = 1 << FIRST_ONLY, SECOND = 1 << SECOND_ONLY;
        b.Cam.Mask = (b.spaceK >= OrbitView.ALL_SPACE ? OrbitView.OrbitMask : OrbitView.GroundMask(a.Cam) & ~FIRST) | SECOND;
        a.Cam.Mask = a.Cam.Mask & ~SECOND | FIRST;
        b.Cam.ClearColor = a.Cam.ClearColor;
    }

    /// <summary>Tells the sun's rays and the painter which second camera is shown; null for none.</summary>
    void ShowSecondEye(Camera eye)
    {
        SunShafts.I.Alive()?.Second(eye);
        if (Painter.I == null) return;
        Painter.I.Eye2 = eye;
        Painter.I.Refocus();
    }
}
