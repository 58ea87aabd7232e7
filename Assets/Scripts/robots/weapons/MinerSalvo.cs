namespace Tarnwel;

/// <summary>The darts with which a miner blasts an iron pile: they fly in volleys, stick, smoulder and explode.</summary>
public sealed partial class MinerSalvo : Component
{
    /// <summary>A thing that darts can blast.</summary>
    public interface ITarget
    {
        /// <summary>Chooses a place for the next dart to stick.</summary>
        Vector2 SalvoHit();

        /// <summary>Colours of the dust and of the clods that a dart throws up.</summary>
        Color SalvoDust { get; }
        Color[] SalvoClods { get; }

        /// <summary>Whether the thing has burst. Darts that stick in it then go off at once, the others as they arrive.</summary>
        bool SalvoDone { get; }

        /// <summary>
        /// Called when a dart has gone off. Returns true if that was the last one needed: the others then go off as well.
        /// </summary>
        bool SalvoBlast(Vector2 at);
    }

    /// <summary>Maximum number of darts in a volley.</summary>
    const int MAX_VOLLEY = 12;
    const string LAUNCH_SOUND = "salvo_launch", STICK_SOUND = "salvo_stick", POP_SOUND = "salvo_pop";

    /// <summary>Seconds of aiming before the first volley, also after each break.</summary>
    const float WARMUP = 0.35f;

    /// <summary>Seconds of a dart's shortest and longest flight.</summary>
    const float FLIGHT_MIN = 0.28f, FLIGHT_MAX = 1.4f;

    /// <summary>Shares by which the heights of the arcs, and the gaps between launches, vary at random.</summary>
    const float ARC_JITTER = 0.4f, STAGGER_JITTER = 0.5f;

    /// <summary>Number of volleys that all miners have fired.</summary>
    [Party] public static int Volleys { get; private set; }

    /// <summary>Number of all miners' darts that went off.</summary>
    [Party] public static int Blasts { get; private set; }

    Robot owner;
    ITarget target;

    /// <summary>Place on the miner's head from which the darts leave, and where that is in its picture.</summary>
    Vector2 pod, shownPod;

    /// <summary>Tick in which the miner last aimed at the target.</summary>
    int firedFrame = int.MinValue;

    /// <summary>
    /// For each dart of the volley: where it will stick, how high it arcs in pixels, and the second of the volley at which it leaves.
    /// </summary>
    readonly (Vector2 To, float Arc, float At)[] plan = new (Vector2, float, float)[MAX_VOLLEY];

    /// <summary>Darts of the volley, and how many of them have left.</summary>
    int planned, launched;

    /// <summary>volleyT: seconds since the volley began. untilNext: seconds of aiming until the next one may begin.</summary>
    float volleyT, untilNext = WARMUP;

    /// <summary>Whether some dart still has to leave or to go off.</summary>
    public bool Busy => launched < planned || Array.Exists(darts, static d => d.State != State.Free);

    static GameConfig.ResourceCfg Cfg => GameConfig.I.resources;

    public static MinerSalvo Make(Robot by)
    {
        var salvo = new SceneObject("MinerSalvo", World.I.Alive()?.Stage).Add<MinerSalvo>();
        salvo.owner = by;
        return salvo;
    }

    /// <summary>Aims the darts at a target. A miner calls this in every frame in which it fires.</summary>
    public void Fire(Vector2 from, Vector2 shownFrom, ITarget at) =>
        (pod, shownPod, target, firedFrame) = (from, shownFrom, at, Dice.Tick);

    protected override void OnFrame()
    {
        float dt = Time.Delta;
        bool firing = (long)Dice.Tick - firedFrame <= 1 && !Done(target);
        if (firing) Shoot(dt);
        // A break: the darts that haven't left yet are dropped from the volley, and the miner has to aim again.
        else (planned, untilNext) = (launched, Math.Max(untilNext, WARMUP));
        Fly(dt);
        if (!firing && !owner.Lives() && !Busy) Object.Discard();
    }

    void Shoot(float dt)
    {
        untilNext -= dt;
        if (launched >= planned && untilNext <= 0) Plan();
        volleyT += dt;
        while (launched < planned && volleyT >= plan[launched].At) Launch(launched++);
    }

    void Plan()
    {
        (planned, launched, volleyT) = (Math.Clamp(Maths.RoundInt(Cfg.salvoRockets), 1, MAX_VOLLEY), 0, 0);
        float at = 0, lastSticks = 0;
        for (int i = 0; i < planned; i++)
        {
            plan[i] = (target.SalvoHit(), Math.Max(Cfg.salvoArc, 4) * About(ARC_JITTER), at);
            lastSticks = Math.Max(lastSticks, at + Flight((pod - plan[i].To).Length() + plan[i].Arc));
            at += Math.Max(Cfg.salvoStagger, 0) * About(STAGGER_JITTER);
        }
        untilNext = lastSticks + Math.Max(Cfg.salvoPause, 0.05f);
        Sfx.At(LAUNCH_SOUND, pod.X);
        Volleys++;
    }

    /// <summary>A random factor around 1, at most spread away from it.</summary>
    static float About(float spread) => Dice.Range(1 - spread, 1 + spread);

    /// <summary>Returns the seconds of a flight over this many pixels.</summary>
    static float Flight(float way) => Math.Clamp(way / Math.Max(Cfg.salvoSpeed, 10), FLIGHT_MIN, FLIGHT_MAX);
}
