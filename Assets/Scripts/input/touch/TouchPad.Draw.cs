namespace Tarnwel;

// Draws the player's touches: a glow at the foot of a pressed zone, or the stick's dot and chevrons.
public static partial class TouchPad
{
    /// <summary>Depth in the overlay: in front of all else.</summary>
    const int DEPTH = -1000;

    /// <summary>Numbers of the zones in which a touch counts.</summary>
    const int LEFT_ZONE = 0, MIDDLE_ZONE = 1, RIGHT_ZONE = 2;

    /// <summary>
    /// Numbers of the signs around the stick. ACT_MARK has no picture of its own: it shows both chevrons faintly while the finger
    /// lies still.
    /// </summary>
    const int ACT_MARK = 0, LEFT_MARK = 1, RIGHT_MARK = 2, BOOST_MARK = 3, DOT_MARK = 4;

    /// <summary>Seconds in which a glow or a mark comes, and in which it goes.</summary>
    const float GLOW_IN = 0.08f, GLOW_OUT = 0.35f;

    /// <summary>Height of a chevron and size of the dot, as shares of the screen's height.</summary>
    const float CHEV_SIZE = 0.045f, DOT = 0.012f;

    /// <summary>Factor by which the boost's chevron is larger than the others.</summary>
    const float CHEV_BIG = 1.5f;

    /// <summary>Shares of their size from which a chevron and the boost's chevron grow.</summary>
    const float CHEV_FROM = 0.75f, BIG_FROM = 0.6f;

    /// <summary>Opacity of a faint and of a lit chevron, and opacity up to which nothing is drawn.</summary>
    const float CHEV_FAINT = 0.28f, CHEV_LIT = 0.85f, UNSEEN = 0.002f;

    static readonly Color TEST_PAUSE = new(1, 0.3f, 0.35f, 0.3f), TEST_WALK = new(0.25f, 0.6f, 1, 0.28f),
        TEST_STICK = new(0.25f, 0.6f, 1, 0.2f), TEST_ACT = new(1, 0.75f, 0.2f, 0.18f), TEST_LINE = new(1, 1, 1, 0.6f);

    /// <summary>Whether a finger presses each zone in this frame.</summary>
    [Lasting(Because.INPUT)] static readonly bool[] lit = new bool[3];

    /// <summary>How far each zone's glow and each of the stick's marks has come, 0 to 1.</summary>
    [Lasting(Because.INPUT)] static readonly float[] glow = new float[3], chev = new float[5];

    /// <summary>Where the marks stand and which way the boost points, also while they fade.</summary>
    [Lasting(Because.INPUT)] static Vector2 chevAt;
    [Lasting(Because.INPUT)] static int chevDir = 1;

    static void Fade()
    {
        for (int zone = 0; zone < glow.Length; zone++) Fade(ref glow[zone], lit[zone]);
        if (joyOn) chevAt = joyFrom;
        if (joyDir != 0) chevDir = joyDir;
        Fade(ref chev[ACT_MARK], joyAct);
        Fade(ref chev[LEFT_MARK], joyDir < 0);
        Fade(ref chev[RIGHT_MARK], joyDir > 0);
        Fade(ref chev[BOOST_MARK], joyBoost);
        Fade(ref chev[DOT_MARK], joyOn);
    }

    static void Fade(ref float k, bool on) => k = Maths.Toward(k, on ? 1 : 0, Time.RealDelta / (on ? GLOW_IN : GLOW_OUT));

    public static void Draw()
    {
        int depth = Overlay.Depth;
        Overlay.Depth = DEPTH;
        float side = Joystick ? Display.Width / 2f : Zone * Display.Width;
        Glow(LEFT_ZONE, 0, side);
        if (!Joystick) Glow(MIDDLE_ZONE, side, Display.Width - 2 * side);
        Glow(RIGHT_ZONE, Display.Width - side, side);
        if (Joystick) DrawStick();
        if (Cfg.touchZoneTest > 0.5f) DrawZones(side);
        Overlay.Depth = depth;
    }

    static void Glow(int zone, float x, float width)
    {
        float height = Math.Clamp(Cfg.touchGlowHeight, 0, 50) * PERCENT * Display.Height;
        if (height <= 0 || glow[zone] <= 0) return;
        float alpha = Ease.Smooth(glow[zone]) * Maths.Clamp01(Cfg.touchGlowAlpha * PERCENT);
        Overlay.Picture(new(x, Display.Height - height, width, height), FadePicture, Color.White.WithAlpha(alpha));
    }

    static void DrawStick()
    {
        float h = Display.Height, step = Math.Max(Cfg.touchChevStep, 1) * PERCENT * h;
        if (chev[DOT_MARK] > 0) Mark(DotPicture, aside: 0, new(DOT * h), Ease.Smooth(chev[DOT_MARK]) * CHEV_LIT);
        for (int side = -1; side <= 1; side += 2)
        {
            float k = chev[side < 0 ? LEFT_MARK : RIGHT_MARK];
            float alpha = Math.Max(Ease.Smooth(chev[ACT_MARK]) * CHEV_FAINT, Ease.Smooth(k) * CHEV_LIT);
            Chevron(side * step, CHEV_SIZE * h * (k > 0 ? Pop(CHEV_FROM, k) : 1), alpha);
        }
        float boosting = chev[BOOST_MARK];
        Chevron(2 * step * chevDir, CHEV_SIZE * CHEV_BIG * h * Pop(BIG_FROM, boosting), Ease.Smooth(boosting) * CHEV_LIT);
    }

    static float Pop(float from, float k) => Maths.Lerp(from, 1, Ease.OutBack(k));

    /// <summary>Draws an arrow that points away from the stick's middle, "aside" pixels to the right of it.</summary>
    static void Chevron(float aside, float height, float alpha)
    {
        if (alpha > UNSEEN) Mark(ChevronPicture, aside, new(height * CHEV_W / CHEV_H, height), alpha);
    }

    static void Mark(Texture picture, float aside, Vector2 size, float alpha)
    {
        var corner = new Vector2(chevAt.X + aside, Display.Height - chevAt.Y) - size / 2;
        Overlay.Picture(new(corner.X, corner.Y, size.X, size.Y), picture, Color.White.WithAlpha(alpha), mirrored: aside < 0);
    }

    /// <summary>Paints the zones themselves, for a developer who tries them out.</summary>
    /// <param name="side">Pixels: width of the zones at the left and right edge.</param>
    static void DrawZones(float side)
    {
        float w = Display.Width, h = Display.Height;
        if (PauseSide > 0) Overlay.Fill(new(w - PauseSide, 0, PauseSide, PauseSide), TEST_PAUSE);
        Overlay.Fill(new(0, 0, side, h), Joystick ? TEST_STICK : TEST_WALK);
        Overlay.Fill(new(w - side, 0, side, h), Joystick ? TEST_ACT : TEST_WALK);
        if (!Joystick) Overlay.Fill(new(side, 0, w - 2 * side, h), TEST_ACT);
        Overlay.Fill(new(side - 1, 0, 2, h), TEST_LINE);
        if (!Joystick) Overlay.Fill(new(w - side - 1, 0, 2, h), TEST_LINE);
    }
}
