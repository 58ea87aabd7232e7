namespace Tarnwel;

// What walks on the stand, and at what speeds.
public sealed partial class GaitStand
{
    const string WORKER_LEGS = "chassis_biped", BOOGIE_LEGS = "chassis_boogie_legs";

    /// <summary>
    /// Frames per second of walks that play by the clock. The stand compares them with walks that follow the distance walked.
    /// WORKER_FPS: a worker's. CRAWL_FPS: an animal's when it hardly moves. FLEE_FPS is added when it runs away at full speed.
    /// </summary>
    const float WORKER_FPS = 9, CRAWL_FPS = 5, FLEE_FPS = 8;

    /// <summary>Made anew each time, as robots may have got another look since the stand was last open.</summary>
    static Gait[] Table => [.. Worker(), .. Boogie(), Animal()];

    static IEnumerable<Gait> Worker()
    {
        var head = RobotParts.WorkerHead;
        var body = RobotParts.BodyFor(Robot.Role.Miner);
        if (head.Chassis.Find(static part => part.Sheet == WORKER_LEGS) is not { } legs) yield break;
        Vector2 Fit(string slot, Vector2 usual) => UnitFit.Fit(head.Sheet, slot, legs.Sheet, body.Sheet, usual);
        var bodyAt = Fit("body", new(legs.Side, legs.Mount));
        float stride = RobotLook.Stride(legs.Sheet, legs.Stride);
        yield return new("Рабочий, двуногое", stride, RobotLook.WalkFrames(legs.Sheet), static _ => WORKER_FPS)
        {
            Head = head.Sheet, Body = body.Sheet, Chassis = legs.Sheet, Capped = true,
            BodyMount = bodyAt, HeadMount = bodyAt + Fit("head", new(body.Side, body.Mount)),
        };
    }

    static IEnumerable<Gait> Boogie()
    {
        var kind = AlienParts.Boogie;
        if (kind.Chassis.FirstOrDefault(static part => part.Sheet == BOOGIE_LEGS) is not { } legs) yield break;
        yield return new("Бабайка, лапы", legs.Stride, RobotLook.WalkFrames(legs.Sheet), _ => kind.Fps)
        {
            Head = kind.Head, Body = kind.Bodies[0].Sheet, Chassis = legs.Sheet, Capped = true,
            BodyMount = kind.BodyMount, HeadMount = kind.HeadMount,
        };
    }

    static Gait Animal()
    {
        var kind = FaunaKinds.All[0];
        return new(kind.Title, kind.Stride, Math.Max(1, Tex.Frames(kind.Walk).Length), AnimalByTime) { Sheet = kind.Walk };
    }

    static float AnimalByTime(float speed)
    {
        var herd = Fauna.Herd;
        return CRAWL_FPS + FLEE_FPS * Maths.Clamp01(speed / Math.Max(1, herd.speed * herd.fleeK));
    }

    /// <summary>Marks on the speed slider: things of the game, with their present speeds in pixels per second.</summary>
    public static List<(string Name, float Speed)> Marks() =>
    [
        ("пасущийся", Fauna.Herd.speed),
        ("робот",     GameConfig.I.robots.speed),
        ("бабайка",   GameConfig.I.enemies.speedBoogieLegs),
        ("крейсер",   WalkerKind.Legs.Move.Cruise),
        ("буст",      GameConfig.I.protagonist.maxSpeed),
    ];
}
