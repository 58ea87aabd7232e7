using static Tarnwel.GlassworksKit;

namespace Tarnwel;

/// <summary>
/// A cabinet at the glassworks with a mirror on a post. Every whole gram of energy that is beamed into it is a click: the first
/// at any cabinet wakes all mirrors, and each later one turns the mirror of its cabinet.
/// </summary>
[NotSaved("зеркало стекольни: пишется вместе с ней (Glassworks.Capture)")]
public sealed partial class GlassMirror : Entity
{
    enum State { Dead, Waking, Live }

    /// <summary>Grams of a click.</summary>
    public const float Cost = 1;

    /// <summary>Seconds of a turn.</summary>
    public const float CLICK_TIME = 0.55f;

    /// <summary>Share of a turn at which the arm has swung farthest, and how far that is; 1 is its goal.</summary>
    const float SWUNG_AT = 0.7f, SWING = 1.1f;

    /// <summary>Frames per second of the waking.</summary>
    const float WAKE_FPS = 12;

    /// <summary>Number of the props' sorting bands, from the rear, that the cabinets take in turn. Other props use more.</summary>
    const int PROP_SLOTS = 8;

    /// <summary>Sorting order of the antenna: in front of the heroes and of its box, behind enemies.</summary>
    const int ORDER_ANTENNA = BAND_SPOT + 11;

    /// <summary>Grams paid towards the next click.</summary>
    public float Wallet;

    Glassworks owner;

    /// <summary>Number of the cabinet in the lists of <see cref="GlassworksKit"/>, 0 to 2 from the left.</summary>
    int index;
    State state;
    Sprite[] dead, wake, turn;

    /// <summary>Frames of the waking that have been played.</summary>
    float wakeT;

    /// <summary>Share of a turn that is done; −1 at rest.</summary>
    float clickT = -1;

    /// <summary>The arm's angle in radians, clockwise from straight up: now, and at both ends of a turn.</summary>
    float ang, angFrom, angTo;

    /// <summary>The ray's direction in degrees, counterclockwise from the right: now, and at both ends of a turn.</summary>
    float deg, degFrom, degTo;

    /// <summary>Whether the mirror is awake, and whether it is waking or turning now (Busy).</summary>
    public bool Live => state == State.Live;
    public bool Busy => state == State.Waking || clickT >= 0;

    /// <summary>The ray's direction in degrees, counterclockwise from the right, and the place where it begins (BeamFrom).</summary>
    public float BeamDeg => deg;
    public Vector2 BeamFrom => Hinge[index] + new Vector2(owner.X + Arm * Maths.Sin(ang), Arm * Maths.Cos(ang));

    public override int AntennaOrder => ORDER_ANTENNA;
    public override Vector2 AntennaFoot() => new(BoxDx[index], BoxTop);
    public override float AntennaLen() => GameConfig.I.beam.glassMast;
    public override bool CanAccept() => owner.Lives() && !owner.Open && !owner.Busy && !Grams.Enough(Wallet, Cost);

    public void Init(Glassworks g, int i, float x)
    {
        (owner, index, X) = (g, i, x);
        TakeBand(BAND_PROP, PROP_SLOTS);
        (dead, wake, turn) = (Tex.Frames("glass_mirror_dead"), Tex.Frames("glass_mirror_wake"), Tex.Frames("glass_mirror_turn"));
        // A pixel higher, so that the hinge of the pictures lies on Hinge.
        MakeSprite(dead, Band + L_MAIN).Object.LocalPosition = new(0, MirrorLift[i] + 1);
        SetDead();
        SetupAntenna();
        MakeBox();
    }

    public override float Charge(float amount)
    {
        if (!CanAccept()) return 0;
        float taken = Grams.Pour(ref Wallet, Cost, amount);
        if (!Grams.Enough(Wallet, Cost)) return taken;
        Wallet = 0;
        owner.Click(index);
        return taken;
    }

    public void SetDead() => (state, clickT, Spr.Sprite) = (State.Dead, -1, Tex.Pick(dead, index));

    /// <summary>Plays the waking of a dead mirror, which then stands like this.</summary>
    /// <param name="armAngle">Radians, as in <see cref="ang"/>.</param>
    /// <param name="rayDeg">Degrees, as in <see cref="deg"/>.</param>
    public void Wake(float armAngle, float rayDeg)
    {
        (state, wakeT, ang, deg) = (State.Waking, 0, armAngle, rayDeg);
        Sfx.At("glass_mirror_turn", X);
    }

    /// <summary>Like Wake, but without the waking.</summary>
    public void SetLive(float armAngle, float rayDeg)
    {
        (state, clickT, ang, deg) = (State.Live, -1, armAngle, rayDeg);
        ShowArm();
    }

    /// <summary>Turns the arm until it stands at this angle and its ray has this direction; both are meant as in Wake.</summary>
    public void Turn(float armAngle, float rayDeg)
    {
        (angFrom, angTo, degFrom, degTo, clickT) = (ang, armAngle, deg, rayDeg, 0);
        Sfx.At("glass_mirror_turn", X);
    }

    /// <summary>Returns how far a turn has come, from 0 to 1, swinging a tenth too far on the way.</summary>
    public static float ClickTurn(float t) =>
        t < SWUNG_AT ? SWING * Ease.Smooth(t / SWUNG_AT) : Maths.Smooth(SWING, 1, (t - SWUNG_AT) / (1 - SWUNG_AT));

    protected override void OnFrame()
    {
        if (owner == null) return;
        float dt = Time.Delta;
        if (state == State.Waking) StepWake(dt);
        if (clickT >= 0) StepTurn(dt);
        if (Live) ShowArm();
        if (boxSr != null) StepBox(dt);
        UpdateAntennaLight();
        DrawAntenna();
    }

    void StepWake(float dt)
    {
        wakeT += WAKE_FPS * dt;
        if (wakeT >= WakeN) state = State.Live;
        else Spr.Sprite = Tex.Pick(wake, WakeN * index + (int)wakeT);
    }

    void StepTurn(float dt)
    {
        clickT += dt / CLICK_TIME;
        float way = ClickTurn(clickT);
        (ang, deg) = (Maths.LerpUnclamped(angFrom, angTo, way), Maths.LerpUnclamped(degFrom, degTo, way));
        if (clickT >= 1) (ang, deg, clickT) = (angTo, degTo, -1);
    }

    void ShowArm() => Spr.Sprite = Tex.Pick(turn, Maths.RoundInt((ang - TurnA0) / TurnStep));
}
