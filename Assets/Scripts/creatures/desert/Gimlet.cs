namespace Tarnwel;

/// <summary>
/// A creature with a drill. It swims under the sand, where nothing can hit it, and comes up in front of its prey or a wall. It
/// hops after prey that walks off, and ducks from rockets.
/// </summary>
public sealed partial class Gimlet : Enemy
{
    /// <summary>
    /// What the gimlet does now; <see cref="SHEETS"/> has the same order. Retreat: it backs off under the sand from a rocket.
    /// Form: it puts out its drill. Hold: it waits above the sand. Alert: it has seen a rocket. Peek: it looks whether
    /// the danger is over.
    /// </summary>
    public enum Act { Swim, Retreat, Rise, Form, Hold, Hop, Strike, Dive, Alert, Peek }

    /// <summary>Pixels that the body has moved forward in the pictures by the end of a rise, hop, dive and alert (backwards).</summary>
    const float RISE_DX = 3, HOP = 28, DIVE_DX = 8, ALERT_DX = -2.5f;

    /// <summary>Seconds that acts take, and the least for those whose time is a setting.</summary>
    const float DIVE_TIME = 0.8f, ALERT_TIME = 0.25f, PEEK_TIME = 1.1f, LEAST_TIME = 0.1f;

    /// <summary>Share of its usual time that a dive takes after an alert.</summary>
    const float QUICK = 0.55f;

    readonly bool Trace = App.Args.Contains("--gimletlog");

    Act act;

    /// <summary>T: seconds since the act began. time: seconds that the act takes, 0 for a loop.</summary>
    float T, time;

    /// <summary>Direction in which the drill points, −1 or 1. The gimlet is drawn by it, and not by "facing".</summary>
    int dir = -1;

    /// <summary>Whether the gimlet dives to escape a rocket.</summary>
    bool quick;

    /// <summary>Pixels that the gimlet still backs off under the sand, after a dive from a rocket.</summary>
    float retreatLeft;

    /// <summary>Pixels by which the pictures of this act have moved the body forward so far.</summary>
    float advanced;

    public Act Doing => act;

    public override float HpFor() => BeastParts.Gimlet.BodyHp;
    public override float WalkSpeed => BeastParts.Gimlet.Speed(gear: null);
    public override float HitDamage => Cfg.gimletDamage;
    public override float Theft => Cfg.gimletTheft;
    public override float AimHeight => 12;
    protected override float Front => 14;
    protected override bool FacesRight => true;
    protected override bool LeapsToStrike => false;
    protected override bool BitesTitan => false;
    protected override bool BrushesTree => false;

    protected override float MeasureWidth() => 30;

    /// <summary>Whether enough of the gimlet is above the sand to be shot at.</summary>
    public override bool Targetable => act switch
    {
        Act.Swim or Act.Retreat => false,
        Act.Rise => Progress > 0.25f,
        Act.Dive => Progress < 0.55f,
        Act.Peek => Progress is > 0.25f and < 0.75f,
        _ => true,
    };

    /// <summary>Share of the act that is over, 0 to 1; always 0 for one that loops.</summary>
    float Progress => time <= 0 ? 0 : Maths.Clamp01(T / time);
    bool Done => Progress >= 1;
    bool UnderSand => act is Act.Swim or Act.Retreat;

    /// <summary>
    /// Whether a gimlet above the sand can begin another act. One that a dome keeps busy doesn't think, so its last hop or strike
    /// may be over and still wait to end.
    /// </summary>
    bool CanAct => act is Act.Form or Act.Hold || act is (Act.Strike or Act.Hop) && Done;

    /// <summary>Pixels by which the pictures of the act move the body forward in all.</summary>
    float EndDx => act switch { Act.Rise => RISE_DX, Act.Hop => HOP, Act.Dive => DIVE_DX, Act.Alert => ALERT_DX, _ => 0 };

    float TimeOf(Act what) => what switch
    {
        Act.Rise => Math.Max(LEAST_TIME, Cfg.gimletRiseTime),
        Act.Form => Math.Max(LEAST_TIME, Cfg.gimletFormTime),
        Act.Hop => Math.Max(LEAST_TIME, Cfg.gimletHopTime),
        Act.Strike => Math.Max(LEAST_TIME, Cfg.gimletStrikeTime),
        Act.Dive => quick ? DIVE_TIME * QUICK : DIVE_TIME,
        Act.Alert => ALERT_TIME,
        Act.Peek => PEEK_TIME,
        _ => 0,
    };

    /// <summary>Moves X along with the body in the act's pictures, as shots are aimed by it.</summary>
    void Advance()
    {
        float was = advanced;
        advanced = EndDx * Progress;
        X += (advanced - was) * dir;
    }

    void Begin(Act next)
    {
        if (Trace) Log.Info($"буравчик: {act} → {next} x={X:F0} hp={Hp:F1} t={WorldTime.Now:F1}");
        (act, T, time, struck, advanced) = (next, 0, TimeOf(next), false, 0);
        if (next == Act.Rise) hopsUsed = 0;
        Announce();
        Draw();
    }

    /// <summary>Goes on from an act that is over. <see cref="Think"/> does so for a hop and a strike.</summary>
    void Tend()
    {
        if (!Done) return;
        switch (act)
        {
            case Act.Rise: Begin(Act.Form); break;
            case Act.Form: Begin(Act.Hold); break;
            case Act.Alert:
                quick = true;
                Begin(Act.Dive);
                break;
            case Act.Dive when quick:
                quick = false;
                retreatLeft = Dice.Range(Cfg.gimletRetreatMin, Math.Max(Cfg.gimletRetreatMin, Cfg.gimletRetreatMax));
                Begin(Act.Retreat);
                break;
            case Act.Dive or Act.Peek: Begin(Act.Swim); break;
        }
    }

    /// <summary>Swims. A gimlet above the sand stays where it is, and dives as soon as it can.</summary>
    public override void MoveX(float dx)
    {
        if (UnderSand) base.MoveX(dx);
        else if (CanAct) Begin(Act.Dive);
    }

    protected override void FaceMove(float dx)
    {
        if (act == Act.Swim && Math.Abs(dx) >= 0.001f) dir = facing = Maths.Side(dx);
    }

    /// <summary>Shows a strike, or from under the sand only begins to come up. Whoever calls this does the harm.</summary>
    protected override void Swing(float targetX)
    {
        dir = targetX >= X ? 1 : -1;
        if (UnderSand) Begin(Act.Rise);
        else if (CanAct) Begin(Act.Strike);
    }

    /// <summary>Lets a swimming gimlet stroll under the northern lights; above the sand it stays where it is.</summary>
    protected override void Awed(float dt, World w, float was)
    {
        if (UnderSand) base.Awed(dt, w, was);
        else if (act is (Act.Strike or Act.Hop) && Done) Begin(Act.Hold);
    }

    protected override void Patrol(float dt, World w)
    {
        if (act == Act.Swim) SwimOn(PatrolDir(w), speed * dt);
        else if (act is Act.Form or Act.Hold) Begin(Act.Dive);
    }

    protected override void FleeStep(float dt, World w)
    {
        if (act == Act.Retreat) Begin(Act.Swim);
        if (act == Act.Swim) SwimOn(FleeDir(w), speed * Cfg.fleeMultiplier * dt);
        else if (act is not (Act.Rise or Act.Dive or Act.Alert))
        {
            wallTarget = null;
            Begin(Act.Dive);
        }
    }

    void SwimOn(float way, float step)
    {
        dir = way > 0 ? 1 : -1;
        MoveX(dir * step);
    }
}
