namespace Tarnwel;

/// <summary>
/// A beetle that stands on its head and rolls a ball of sand towards the base. The ball grows, takes every hit and rams what is
/// in the way. When it breaks, the beetle runs off and begins a new one.
/// </summary>
public sealed partial class Roller : Enemy
{
    /// <summary>
    /// What the beetle does now. Tumble: it falls over as its ball breaks. Run: it runs off without a ball. Mount: it climbs onto a
    /// new one.
    /// </summary>
    public enum Act { Roll, Ram, Tumble, Run, Mount }

    /// <summary>Seconds for which the beetle rams something, tumbles when its ball breaks, and climbs onto a new one.</summary>
    const float RAM_TIME = 0.8f, TUMBLE_TIME = 0.8f, MOUNT_TIME = 0.45f;

    /// <summary>Pixels per second above which the rolling is heard.</summary>
    const float ROLL_SOUND_V = 3;

    /// <summary>Seconds between two lines of the trace.</summary>
    const float TRACE_EVERY = 5;

    readonly bool Trace = LaunchKeys.Has("--rollerlog");

    Act act;

    /// <summary>Seconds since the act began.</summary>
    float T;

    /// <summary>Side on which the ball lies, or lay, −1 or 1. The beetle's head points the other way.</summary>
    int face { get => facing; set => facing = value; }

    /// <summary>Progress through a stride with the ball, and through one without it, 0 to 1.</summary>
    float rollPhase, runPhase;

    /// <summary>
    /// World x in the last frame. NaN before the first one, as whoever makes a roller may still move it, which isn't rolling.
    /// </summary>
    float lastX = float.NaN;

    /// <summary>Factor on the usual speed of the legs, so that a stride ends just at the target.</summary>
    float gaitScale = 1;

    public Act Doing => act;

    public override float HpFor() => BeastParts.Roller.BodyHp;
    public override float WalkSpeed => BeastParts.Roller.Speed(gear: null);
    public override float HitDamage => Cfg.rollerDamage;
    public override float Theft => Cfg.rollerTheft;

    protected override bool BitesDome => false;
    protected override bool BitesTitan => false;
    protected override bool BrushesTree => false;
    protected override bool LeapsToStrike => false;
    protected override bool FacesRight => true;
    protected override float MeasureWidth() => 30;
    protected override void Swing(float targetX) { }
    protected override void FaceMove(float dx) { }

    protected override void Build()
    {
        TakeBand(BAND_ENEMY, ENEMY_SLOTS);
        Dress();
        (face, ballHp, act) = (-Side, PELLET_HP, Act.Roll);
        if (Trace) Log.Info($"навозник: вышел x={X:F0}");
    }

    float Progress(float time) => Maths.Clamp01(T / time);

    void Begin(Act next)
    {
        if (Trace) Log.Info($"навозник: {act} → {next} x={X:F0} шар={ballHp:F1} hp={Hp:F1} t={WorldTime.Now:F1}");
        (act, T, struck) = (next, 0, false);
        if (next == Act.Run) (runPhase, fled) = (0, 0);
        else if (next == Act.Roll) (rollPhase, gaitScale) = (0, 1);
        else if (next == Act.Mount)
        {
            Sfx.At("roller_mount", X);
            Burst(X + 8 * face, n: 6, spread: 20, up: 40, r: R0);
        }
    }

    protected override void Animate(float dt)
    {
        T += dt;
        float moved = float.IsNaN(lastX) ? 0 : Math.Abs(X - lastX);
        lastX = X;
        if (act == Act.Run) runPhase = Maths.Repeat(runPhase + moved / RUN_STRIDE, 1);
        else if (act == Act.Roll)
        {
            rollPhase = Maths.Repeat(rollPhase + moved / ROLL_STRIDE * gaitScale, 1);
            if (HasBall) Gather(moved);
            if (moved > ROLL_SOUND_V * dt) Sfx.Hold(this, "roller_roll", X);
        }
        ballFlash = Math.Max(0, ballFlash - BALL_FLASH_FADE * dt);
        if (Trace && Math.Floor((WorldTime.Now - dt) / TRACE_EVERY) != Math.Floor(WorldTime.Now / TRACE_EVERY))
            Log.Info($"навозник: {act} x={X:F0} шар={ballHp:F1} hp={Hp:F1} режим={State} t={WorldTime.Now:F1}");
        Tend();
        Draw();
    }

    /// <summary>Ends an act whose time is over.</summary>
    void Tend()
    {
        if (act == Act.Tumble && T >= TUMBLE_TIME) Begin(Act.Run);
        else if (act == Act.Mount && T >= MOUNT_TIME)
        {
            ballHp = PELLET_HP;
            Begin(Act.Roll);
        }
        else if (act == Act.Ram && T >= RAM_TIME)
        {
            cool = Cfg.rollerCooldown;
            Begin(Act.Roll);
        }
    }
}
