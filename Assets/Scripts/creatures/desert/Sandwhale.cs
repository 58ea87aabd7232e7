namespace Tarnwel;

/// <summary>
/// A large flyer of the desert nights. It hangs at a distance from its prey and hurls lumps of sand with its tail.
/// </summary>
public sealed partial class Sandwhale : SandFlyer
{
    enum Act { Fly, Throw }

    const float FLY_FPS = 14;

    /// <summary>
    /// Height in pixels of the sandwhale's place while it travels, and pixels per second at which it rises and sinks. In flight
    /// its picture begins 44 pixels above that place.
    /// </summary>
    const float CRUISE = 44, CLIMB = 50;

    /// <summary>
    /// Wanted speed, in pixels per second, for each pixel that is left to go: along the ground, and up or down.
    /// </summary>
    const float GLIDE_K = 1.5f, CLIMB_K = 2;

    /// <summary>
    /// Pixels from its place beside the target within which the sandwhale throws. It trails farther behind a target that walks
    /// faster than STAND * GLIDE_K pixels per second, and throws once that slows down.
    /// </summary>
    const float STAND = 14;

    /// <summary>Beyond this many times its throwing range from the target, the sandwhale chooses its side again.</summary>
    const float CHANGE_SIDE = 1.5f;

    /// <summary>Speed in pixels per second below which the sandwhale doesn't turn the way it drifts.</summary>
    const float TURN_SPEED = 6;

    /// <summary>Pixels from the whale's place up to its chest, at which others aim.</summary>
    const float CHEST = 80;

    Sprite[] flySheet, throwSheet;
    Act act;

    /// <summary>Seconds since the act began, and until the next throw.</summary>
    float T, cool;

    /// <summary>Side of the target on which the sandwhale stands, −1 or 1; 0 until it has had a target.</summary>
    int approach;

    public override float AimHeight => CHEST;
    public override float HpFor() => BeastParts.Sandwhale.BodyHp;
    public override float WalkSpeed => BeastParts.Sandwhale.Speed(gear: null);
    public override float HitDamage => Cfg.sandwhaleDamage;
    public override float Theft => Cfg.sandwhaleTheft;
    protected override float Front => 50;
    protected override float MeasureWidth() => 80;

    protected override float Accel => Math.Max(1, Cfg.sandwhaleAccel);

    protected override void Build()
    {
        TakeBand(BAND_ENEMY, ENEMY_SLOTS);
        (flySheet, throwSheet) = (Tex.Frames("sandwhale_fly"), Tex.Frames("sandwhale_throw"));
        facing = -Side;
        MakeSprite(flySheet, Band + L_MAIN).FlipX = facing < 0;
        Y = y = CRUISE;
    }

    protected override void Think(float dt, World w)
    {
        cool -= dt;
        if (Throw(dt, w)) return;
        Pick(w);
        if (!HasTarget)
        {
            Steer(X - Side * ONWARD, dt);
            return;
        }
        if (approach == 0 || Math.Abs(X - TargetX) > CHANGE_SIDE * Cfg.sandwhaleRange) approach = TargetX <= X ? 1 : -1;
        float station = TargetX + Cfg.sandwhaleRange * approach;
        Steer(station, dt);
        if (cool <= 0 && Math.Abs(station - X) < STAND) BeginThrow();
    }

    protected override void Patrol(float dt, World w)
    {
        if (Throw(dt, w)) return;
        (prey, titan) = (null, null);
        Steer(X + PatrolDir(w) * ONWARD, dt);
    }

    protected override void FleeStep(float dt, World w)
    {
        if (Throw(dt, w)) return;
        (prey, titan) = (null, null);
        FlyOff(w, CRUISE, CLIMB, dt);
    }

    void Steer(float tx, float dt) =>
        Drift(Math.Clamp(GLIDE_K * (tx - X), -speed, speed), Math.Clamp(CLIMB_K * (CRUISE - y), -CLIMB, CLIMB), Accel, dt);

    protected override void FaceMove(float dx)
    {
        if (act == Act.Throw) return;
        if (HasTarget) facing = TargetX > X ? 1 : -1;
        else if (Math.Abs(vx) > TURN_SPEED) facing = Maths.Side(vx);
    }

    protected override void Animate(float dt)
    {
        T += dt;
        SetSheet(act == Act.Throw ? throwSheet : flySheet);
        Frame = act == Act.Throw ? ThrowFrame : (int)(T * FLY_FPS) % Math.Max(1, Frames);
        Spr.FlipX = facing < 0;
        Sfx.Hold(this, "sandwhale_fly", X);
    }
}
