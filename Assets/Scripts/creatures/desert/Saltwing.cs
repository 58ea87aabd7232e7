namespace Tarnwel;

/// <summary>
/// A stingray that swims through the desert's air. It hangs still for a moment when it has found a target, flies in, and stings
/// with its tail. Saltwings turn slowly, so a target that dashes away makes them overshoot.
/// </summary>
public sealed partial class Saltwing : SandFlyer
{
    /// <summary>What the saltwing does. Perch: it hangs in the air for a moment, when it has a new target and after each sting.</summary>
    enum Act { Fly, Perch, Sting }

    const float FLY_FPS = 14, HOVER_FPS = 22;

    /// <summary>Pixels from its place up to its body.</summary>
    internal const float BODY = 52;

    /// <summary>Height in pixels of its place while it travels; the body flies BODY higher.</summary>
    const float CRUISE = 60;

    /// <summary>Pixels per second below which the saltwing hovers, and above which it looks where it flies.</summary>
    const float HOVER_V = 18, FACE_V = 6;

    /// <summary>
    /// Wanted speed, in pixels per second, for each pixel that is left to go: along the ground, and up or down.
    /// </summary>
    const float GLIDE_K = 2.5f, CLIMB_K = 3;

    /// <summary>Greatest speed up and down, in pixels per second.</summary>
    const float CLIMB = 80;

    Sprite[] flySheet, hoverSheet, perchSheet, downSheet, forwardSheet;
    Act act;

    /// <summary>Seconds since the act began.</summary>
    float T;

    /// <summary>Seconds until the saltwing may sting again. They don't pass while it patrols or flees.</summary>
    float cool;

    public override float AimHeight => BODY;
    public override float HpFor() => BeastParts.Saltwing.BodyHp;
    public override float WalkSpeed => BeastParts.Saltwing.Speed(gear: null);
    public override float HitDamage => Cfg.saltwingDamage;
    public override float Theft => Cfg.saltwingTheft;
    protected override float Front => 24;
    protected override float MeasureWidth() => 40;

    protected override float Accel => Math.Max(1, Cfg.saltwingAccel);

    protected override void Build()
    {
        TakeBand(BAND_ENEMY, ENEMY_SLOTS);
        (flySheet, hoverSheet) = (Tex.Frames("saltwing_fly"), Tex.Frames("saltwing_hover"));
        perchSheet = Tex.Frames("saltwing_perch");
        (downSheet, forwardSheet) = (Tex.Frames("saltwing_sting_down"), Tex.Frames("saltwing_sting_fwd"));
        facing = -Side;
        MakeSprite(flySheet, Band + L_MAIN).FlipX = facing < 0;
        Y = y = CRUISE;
    }

    protected override void Think(float dt, World w)
    {
        cool -= dt;
        if (act != Act.Sting) aim = Target(w);
        aimed = Alive(aim);
        if (aimed) Refresh();
        bool fresh = Track(dt);
        if (Sting(dt, w)) return;

        if (fresh && act == Act.Fly) (act, T) = (Act.Perch, 0);
        if (act == Act.Perch) Perch(dt);
        else if (aimed) CloseIn(dt);
        else Steer(X - Side * ONWARD, CRUISE, carry: 0, dt);
    }

    void Perch(float dt)
    {
        Hang(dt);
        if (aimed && aimAt.X != X) facing = Maths.Side(aimAt.X - X);
        if (T >= Cfg.saltwingPerch) (act, T) = (Act.Fly, 0);
    }

    protected override void Patrol(float dt, World w)
    {
        if (Sting(dt, w)) return;
        act = Act.Fly;
        Steer(X + PatrolDir(w) * ONWARD, CRUISE, carry: 0, dt);
    }

    protected override void FleeStep(float dt, World w)
    {
        if (Sting(dt, w)) return;
        act = Act.Fly;
        FlyOff(w, CRUISE, CLIMB, dt);
    }

    /// <param name="carry">Speed of the place that the saltwing steers for, in pixels per second.</param>
    void Steer(float tx, float ty, float carry, float dt) =>
        Drift(Math.Clamp((tx - X) * GLIDE_K + carry, -speed, speed), Math.Clamp((ty - y) * CLIMB_K, -CLIMB, CLIMB), Accel, dt);

    void Hang(float dt) => Drift(wantVx: 0, wantVy: 0, 3 * Accel, dt);

    protected override void FaceMove(float dx)
    {
        if (act == Act.Fly && Math.Abs(vx) > FACE_V) facing = Maths.Side(vx);
    }

    protected override void Animate(float dt)
    {
        T += dt;
        Spr.FlipX = facing < 0;
        if (act == Act.Sting)
        {
            SetSheet(StingSheet);
            Frame = (int)(StingK * Frames);
            return;
        }
        SetSheet(act == Act.Perch ? perchSheet : Math.Abs(vx) < HOVER_V ? hoverSheet : flySheet);
        Frame = (int)(T * (Pictures == flySheet ? FLY_FPS : HOVER_FPS)) % Math.Max(1, Frames);
        Sfx.Hold(this, "saltwing_fly", X);
    }
}
