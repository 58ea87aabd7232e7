namespace Tarnwel;

/// <summary>
/// An arm of the plinth: a claw on its left that takes a hero's energy, or a tap on its right that gives him the tree's.
/// It comes out while there is something to do. The plinth keeps count of the energy.
/// </summary>
[NotSaved("рука постамента: пишется вместе с деревом (TreeCore.Capture)")]
public sealed partial class PlinthArm : Entity
{
    /// <summary>
    /// Number of frames at the start of the arm's sheet (its "tape") that show it coming out, as in HeartArms of tools/art. The
    /// other frames repeat while it works.
    /// </summary>
    const int TAPE_OUT = 16;

    /// <summary>Seconds in which the arm comes out.</summary>
    const float TAPE_TIME = 1.4f;

    /// <summary>Frames per second while the arm works.</summary>
    const float TAPE_FPS = 12;

    /// <summary>
    /// Places, relative to the plinth's foot. AT: the arm's picture. LOW and UP: the foot of the mast that the energy beam
    /// connects to, while the arm is in and while it is out.
    /// </summary>
    static readonly Vector2
        CLAW_AT  = new(-112, 12), CLAW_LOW  = new(-106, 25), CLAW_UP  = new(-124, 41),
        GIVER_AT = new(116, 12),  GIVER_LOW = new(109, 27),  GIVER_UP = new(132, 48);

    /// <summary>The broken claw: its picture, its mast's foot, and its open hand.</summary>
    static readonly Vector2 WRECK_AT = new(-98, 12), WRECK_FOOT = new(-98, 17), WRECK_HAND = new(-98, 21);

    /// <summary>True to bring the arm out for a hint's hologram over it, and to keep it out until the hologram has faded.</summary>
    public bool HoldOut;

    Plinth host;

    /// <summary>Whether this is the tap, and not the claw.</summary>
    bool giving;
    Sprite[] frames;

    /// <summary>The broken claw, which is shown until the plinth has been repaired; null for the tap.</summary>
    Sprite wreck;

    /// <summary>How far the arm is out, 0 to 1.</summary>
    float out01;

    /// <summary>Frames that the arm has shown since it was fully out.</summary>
    float tapeT;

    /// <summary>This arm's own LOW, UP and AT from above.</summary>
    Vector2 footLow, footUp, sheetAt;

    public void Init(Plinth owner, bool gives)
    {
        host = owner;
        giving = gives;
        X = owner.X;
        SetBand(owner.Band);
        (sheetAt, footLow, footUp) = gives ? (GIVER_AT, GIVER_LOW, GIVER_UP) : (CLAW_AT, CLAW_LOW, CLAW_UP);
        frames = Tex.Frames(gives ? "plinth_giver" : "plinth_claw");
        MakeSprite(frames, Band - 1).Enabled = false;
        if (!gives)
        {
            wreck = Tex.One("plinth_claw_wreck");
            MakeWires();
        }
        SetupAntenna();
    }

    public bool FullyOut => out01 >= 1;

    /// <summary>Place of the tap's cup or the claw's hand while the arm is out. Hints hang a hologram over the cup.</summary>
    public Vector2 CupAt => Pos + footUp;

    public override Vector2 AntennaFoot() =>
        giving || !host.Lives() || host.Ready ? Maths.Lerp(footLow, footUp, out01) : WRECK_FOOT;
    public override float AntennaLen() => GameConfig.I.beam.plinthArmMast;
    public override Vector2? LaterTip => footUp + new Vector2(0, AntennaLen());
    public override int AntennaOrder => Band - 2;

    public override bool CanAccept() => !giving && host.Lives() && host.WantsEnergy;
    public override bool CanSupply() => giving && host.Lives() && host.HasEnergy;
    public override float Charge(float amount) => host.Lives() ? host.Charge(amount) : 0;
    public override float Owed => host.Lives() ? host.Owed : 0;
    public override float Drain(float amount) => host.Lives() ? host.Drain(amount) : 0;

    protected override void OnFrame()
    {
        if (!host.Lives()) return;
        X = host.X;
        MoveArm(Time.Delta);
        UpdateAntennaLight();
        DrawAntenna();
    }

    /// <summary>
    /// Moves the arm out or in, also where nobody looks: beams choose what to go to by the place of its mast, which moves along.
    /// </summary>
    void MoveArm(float dt)
    {
        if (!Spr.Lives()) return;
        if (!host.Ready)
        {
            ShowWreck();
            return;
        }
        if (frames.Length <= TAPE_OUT) return;
        Spr.Object.LocalPosition = sheetAt;
        bool wanted = ForceMast || HoldOut || CanAccept() || CanSupply() || WiresOut;
        out01 = Maths.Toward(out01, wanted ? 1 : 0, dt / TAPE_TIME);
        Spr.Enabled = out01 > 0;
        if (out01 <= 0)
        {
            HideWires();
            return;
        }
        tapeT = FullyOut ? tapeT + TAPE_FPS * dt : 0;
        int working = TAPE_OUT + (int)tapeT % (frames.Length - TAPE_OUT);
        Spr.Sprite = frames[FullyOut ? working : Plinth.FrameOf(out01, TAPE_OUT)];
        TickWires(dt);
    }

    void ShowWreck()
    {
        out01 = 0;
        HideWires();
        Spr.Enabled = wreck.Lives();
        if (!wreck.Lives()) return;
        Spr.Sprite = wreck;
        Spr.Object.LocalPosition = WRECK_AT;
        if (CanAccept()) DrawHunger();
    }

    /// <summary>Draws the blue pulse with which the broken claw calls for energy.</summary>
    void DrawHunger()
    {
        float beat = 0.5f + 0.5f * Maths.Sin(3.2f * WorldTime.Now);
        P.GlowLight(Pos + WRECK_HAND, 12 + 8 * beat, ENERGY.WithAlpha(0.5f + 0.4f * beat), Band + L_LIGHT);
        EnergyCall.Draw(this, Pos + WRECK_HAND + new Vector2(0, 11), Band + L_LIGHT);
    }
}
