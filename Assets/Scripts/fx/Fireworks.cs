namespace Tarnwel;

/// <summary>
/// All the world's fireworks. A salute is part of play, since the warlord waits for it to burn out. A show may differ between two
/// players' computers, so it doesn't use Dice and isn't counted. It can also make this object earlier on one of them, so the object
/// has a run order to itself.
/// </summary>
[RunOrder(57)]
public sealed partial class Fireworks : Component
{
    /// <summary>
    /// Seconds of the climb: RISE_BASE, and RISE_PER_PX more for each pixel of the burst's height before InSight lowers it.
    /// </summary>
    const float RISE_BASE = 0.85f, RISE_PER_PX = 0.003125f;

    /// <summary>Minimum pixels that a shell climbs.</summary>
    const float LEAST_CLIMB = 20;

    /// <summary>Maximum pixels that a shell drifts aside.</summary>
    const float DRIFT = 12;

    /// <summary>Longest step of the simulation in seconds, unless a frame would then need more than MOST_STEPS.</summary>
    const float LONGEST_STEP = 0.02f;
    const int MOST_STEPS = 20;

    /// <summary>Number of shells that are made beforehand. More are made when a salute needs them.</summary>
    const int READY = 16;

    public static Fireworks I;

    readonly List<Shot> shots = [];
    readonly Stack<Shot> spent = [];

    static WarlordCfg Cfg => GameConfig.I.warlord;
    // Shells burst between these two heights. The settings may have them the wrong way round.
    static float Low => Math.Min(Cfg.saluteLow, Cfg.saluteHigh);
    static float High => Math.Max(Cfg.saluteLow, Cfg.saluteHigh);

    /// <summary>Number of shells that are in the air or still burn, without those that are only shown.</summary>
    public int Live { get; private set; }

    /// <summary>Launches one shell of a salute.</summary>
    /// <param name="last">Whether it is the salute's last shell, which has a sound of its own.</param>
    public static void Launch(Vector2 from, bool last)
    {
        if (World.I.Lives()) Made().Add(from, Dice.Range(Low, High), show: false, last);
    }

    /// <summary>Launches one shell that is only shown: it belongs to no salute.</summary>
    public static void LaunchShow(Vector2 from)
    {
        if (World.I.Lives()) Made().Add(from, Vary(Low, High), show: true, last: false);
    }

    /// <summary>
    /// Makes shells, lights and memory for dots beforehand, so that the first fireworks don't hold up a frame.
    /// </summary>
    public static void Warm() => Made().MakeReady();

    /// <summary>
    /// Returns the fireworks, which are made when they are first needed. They don't hang on the stage: that rests while a test
    /// stand is open, and salutes on the stand need them too.
    /// </summary>
    static Fireworks Made() => I = I.Alive() ?? new SceneObject("Fireworks", World.I.Object).Add<Fireworks>();

    void MakeReady()
    {
        MakeBatches();
        while (lights.Count < MAX_LIGHTS) MakeLight().Enabled = false;
        while (spent.Count < READY) spent.Push(new());
    }

    void Add(Vector2 from, float apex, bool show, bool last)
    {
        var shot = spent.Count > 0 ? spent.Pop() : new();
        float lowest = from.Y + LEAST_CLIMB;
        (shot.From, shot.P, shot.H) = (from, from, Math.Max(InSight(from.X, apex), lowest));
        (shot.Rise, shot.Drift) = (RISE_BASE + RISE_PER_PX * Math.Max(apex, lowest), Vary(-DRIFT, DRIFT));
        (shot.Col, shot.Show, shot.Last, shot.Born) = (SharedRandom.Pick(COLORS), show, last, Dice.Tick);
        (shot.T, shot.EmberAcc, shot.Glow, shot.Burst, shot.Crackled) = (0, 0, 0, false, false);
        shots.Add(shot);
        if (!show) Live++;
        Sfx.At("salute_launch", from.X, from.Y);
        Sfx.At("salute_whistle", from.X, from.Y);
    }

    /// <summary>
    /// Lowers the height of a burst into the picture of whoever is there: most would lie above a view of half the screen. It is
    /// only looks, so the climb takes as long as it would to the full height.
    /// </summary>
    static float InSight(float x, float apex)
    {
        var w = World.I;
        float top = High;
        for (int seat = 0; seat < 2; seat++)
        {
            if (w.SeatPart(seat, out _, out _) == World.PART_NONE || w.ViewCamera(seat) is not { } eye) continue;
            var (middle, half) = w.SeenHeights(seat);
            if (Math.Abs(x - eye.Object.Position.X) < eye.HalfWidth) top = Math.Min(top, middle + half);
        }
        return top < High ? Maths.Lerp(Low, Math.Max(top, Low), Maths.Share(Low, High, apex)) : apex;
    }

    protected override void OnFrame()
    {
        float dt = Time.Delta;
        int steps = Math.Clamp(Maths.CeilInt(dt / LONGEST_STEP), 1, MOST_STEPS);
        for (int i = 0; i < steps && dt > 0; i++) Step(dt / steps);
        Draw();
    }

    /// <summary>A shell starts in the tick after its launch, whether or not this object was already running.</summary>
    void Step(float dt)
    {
        for (int i = shots.Count - 1; i >= 0; i--)
        {
            var shot = shots[i];
            if (shot.Born == Dice.Tick) continue;
            Fly(shot, dt);
            if (!shot.Burst || shot.Sparks.Count + shot.Embers.Count > 0) continue;
            if (shot.Light.Lives()) shot.Light.Enabled = false;
            if (!shot.Show) Live--;
            shot.Light = null;
            shots.RemoveAt(i);
            spent.Push(shot);
        }
    }

    protected override void OnGone()
    {
        if (I == this) I = null;
    }
}
