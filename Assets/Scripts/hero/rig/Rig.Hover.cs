namespace Tarnwel;

// A hovering chassis floats up and down, shimmers with heat below, and blows dust to both sides.
public sealed partial class Rig
{
    /// <summary>Seconds from one rise of a hovering machine to the next.</summary>
    const float BOB_PERIOD = 2.2f;

    /// <summary>Radians by which the body's floating lags behind that of the chassis.</summary>
    const float BODY_LAG = 0.9f;

    /// <summary>Seconds in which the floating begins or ends.</summary>
    const float BOB_EASE = 0.6f;

    /// <summary>Width of the hot air below, as a share of the chassis' width.</summary>
    const float HAZE_WIDTH = 1.15f;

    /// <summary>Distance between the two clouds of dust, as a share of the chassis' width.</summary>
    const float DUST_WIDTH = 0.65f;
    const float DUST_FPS = 12;

    /// <summary>Opacity above which the chassis counts as being there.</summary>
    const float SOLID = 0.5f;

    /// <summary>Share of the floating that is shown, 0 to 1.</summary>
    float hoverK;

    /// <summary>Time of the last frame in which the machine hovered; below 0 for never.</summary>
    float hoverClock = -1;

    /// <summary>Pixels by which floating lifts the chassis, and body and head.</summary>
    float hoverBob, hoverBody;
    HeatHaze hoverHaze;

    /// <summary>Whether the machine is inside a building, where hovering blows no dust off the ground.</summary>
    public bool Indoors;
    SpriteRenderer dustL, dustR;
    string dustSheet;
    Sprite[] dustFrames;

    /// <summary>Returns how many pixels to either side of the middle the dust begins, by the chassis' width.</summary>
    public static float DustEdge(float chassisWidth) => Maths.Round(chassisWidth * DUST_WIDTH / 2);

    /// <summary>Returns half the usual width of the hot air in pixels.</summary>
    public static float HazeHalfDefault(float chassisWidth) => Maths.Round(chassisWidth * HAZE_WIDTH / 2);

    bool ChassisSolid => chassis.Enabled && chassis.Color.A > SOLID;
    float DustMiddle => chassisTurnX + (VisFacing < 0 ? -DustShift : DustShift);

    void HoverAlong(float now)
    {
        if (!Levitates || StillChassis)
        {
            hoverK = hoverBob = hoverBody = 0;
            return;
        }
        float dt = hoverClock < 0 ? 0 : Math.Max(now - hoverClock, 0);
        hoverClock = now;
        hoverK = Maths.Toward(hoverK, braced ? 0 : 1, dt / BOB_EASE);
        float a = 2 * Maths.PI * (now + idlePhase) / BOB_PERIOD, k = Ease.Smooth(hoverK);
        hoverBob = Maths.Sin(a) * k;
        hoverBody = hoverBob + HoverLift * k * (0.5f + 0.5f * Maths.Sin(a - BODY_LAG));
    }

    void SetupHaze()
    {
        if (!Levitates || hoverHaze != null || owner == null || !chassisFrame.Lives()) return;
        hoverHaze = HeatHaze.Attach(owner, Maths.Round(chassisFrame.Rect.W * HAZE_WIDTH), HazeOn,
            static () => GameConfig.I.light.hoverHaze, () => owner.Position.Y);
        if (hoverHaze == null) return;
        hoverHaze.Rise = Math.Max(HazeRise, 1);
        hoverHaze.CutOut(chassis, () => chassis.Enabled);
    }

    /// <summary>Whether the machine is on the ground, not lifted by a creature. One that only a tool shows always is.</summary>
    bool Grounded => HazeLayer >= 0 || Math.Abs(owner.Position.Y) <= 0.5f;

    /// <summary>Whether the air shimmers: only low over the ground, unless the haze has a layer of its own.</summary>
    bool HazeOn() => Levitates && HazeRise > 0.5f && ChassisSolid && Grounded &&
        (HazeLayer >= 0 || Math.Abs(Raise.Y - GroundRaise) <= 0.5f);

    void TickHaze()
    {
        if (!hoverHaze.Lives()) return;
        hoverHaze.Layer = HazeLayer;
        hoverHaze.Rise = Math.Max(1, Maths.Round(HazeRise));
        hoverHaze.OffsetX = DustMiddle;
        if (!chassisFrame.Lives()) return;
        float half = HazeHalf >= 0 ? Maths.Round(HazeHalf) : HazeHalfDefault(chassisFrame.Rect.W);
        hoverHaze.Width = 2 * Math.Max(half, 1);
    }

    /// <summary>Shows the dust that hovering blows off the ground, as long as the machine isn't lifted off it.</summary>
    public void TickDust()
    {
        bool show = Levitates && !Indoors && Grounded && chassisFrame.Lives() && ChassisSolid;
        if (show) LoadDust();
        show &= dustFrames != null;
        ShowDust(show);
        if (!show) return;

        var frame = dustFrames[(int)((idlePhase + Clock) * DUST_FPS) % dustFrames.Length];
        float edge = (DustAt >= 0 ? DustAt : DustEdge(chassisFrame.Rect.W)) + frame.Rect.W / 2;
        var middle = new Vector2(DustMiddle + Raise.X, Raise.Y - GroundRaise - 1);
        dustL.Sprite = dustR.Sprite = frame;
        dustL.Object.LocalPosition = middle - new Vector2(edge, 0);
        dustR.Object.LocalPosition = middle + new Vector2(edge, 0);
    }

    void LoadDust()
    {
        if (dustL == null)
        {
            dustL = MakeLayer("dust", owner, chassis.Order);
            dustR = MakeLayer("dust", owner, chassis.Order);
            dustL.FlipX = true;
        }
        string sheet = Biomes.Current.HoverDust;
        if (sheet == dustSheet) return;
        dustSheet = sheet;
        dustFrames = sheet == null ? null : Tex.Maybe(sheet);
    }

    void ShowDust(bool on)
    {
        if (dustL != null) dustL.Enabled = dustR.Enabled = on;
    }
}
