namespace Tarnwel;

/// <summary>
/// A pod with one or both players falls from orbit, burns through the air and crashes beside the base; they walk out, and the
/// wreck falls apart behind them. The first landing, a return to life and a flight by rocket all end in this way.
/// </summary>
[NotSaved("кинематограф спуска на челноке: живёт минуту, после него герой — космонавт у базы")]
public sealed partial class ShuttleDrop : Component, World.ICamTarget
{
    /// <summary>
    /// Fall: the pod falls. Impact: it lies on the ground, still shut. Crawl: those on board walk out. Done: all are out, and
    /// only the wreck is left.
    /// </summary>
    public enum Stage { Fall, Impact, Crawl, Done }

    const int SEED = 71;

    /// <summary>Each seat's pod, from which the player isn't free yet; null for none.</summary>
    [Party] static readonly ShuttleDrop[] seats = new ShuttleDrop[2];

    /// <summary>Whether this is a new party's first landing, which developers can skip.</summary>
    public bool IntroFall;

    /// <summary>Random numbers for what is only shown.</summary>
    readonly Random rnd = new(SEED);

    World w;
    int seat;
    Stage stage;

    /// <summary>Whether the second player fell along in this pod. It stays true when he has got out.</summary>
    bool second;

    /// <summary>The flight's view; null after the crash.</summary>
    FlightCore view;

    SpriteRenderer pod, door;

    /// <summary>Sorting order of the pod.</summary>
    int order;

    /// <summary>
    /// The dust of the crash, in front of the pod, and the wreck's plume, which rises behind it so as not to hide it.
    /// </summary>
    WarlordSmoke smoke, plume;

    /// <summary>World x where the pod is, where its fall began and where it lands.</summary>
    float x, x0, crashX;

    /// <summary>Seconds since the fall began, and since the current stage did.</summary>
    float t, stageT;

    /// <summary>The first player's pod.</summary>
    public static ShuttleDrop I => Of(seat: 0);

    /// <summary>Returns a player's pod, until the player is free; the wreck lies longer.</summary>
    public static ShuttleDrop Of(int seat) => seat is 0 or 1 ? seats[seat].Alive() : null;

    /// <summary>Whether a player is still falling or getting out of a pod. A mere wreck doesn't count.</summary>
    public static bool Active => Of(seat: 0) != null || Of(seat: 1) != null;

    static SpaceCfg Cfg => GameConfig.I.space;

    public bool CanTakeSecond => seat == 0 && !second && stage == Stage.Fall;

    /// <summary>Whether the pod takes the second player along and still falls.</summary>
    public bool Carries => second && stage == Stage.Fall;

    /// <summary>Whether the second player is still inside.</summary>
    public bool HasSecond => second && !secondRider.Out;

    public Astronaut Pilot => Astronaut.Of(seat).Alive();
    public Protagonist Walker => WalkerOf(seat);

    public bool Falling => stage == Stage.Fall && view != null;

    /// <summary>Altitude in pixels; 0 after the crash.</summary>
    public float Alt => view?.Alt ?? 0;

    public Vector2 PodAt => new(x, Falling ? PodY : 0);

    public float CamX => x;
    public float CamVx => 0;
    public int CamFace => 0;

    /// <summary>Has no effect, since the view widens with CamVx, which is 0.</summary>
    public float CamTop => 1;

    /// <summary>
    /// Whether the first fall still waits for the loading screen to go. A slow machine would otherwise miss the view from space.
    /// A developer's run doesn't wait: it may be taped, and replayed without that screen. Nor do two machines, which each have one.
    /// </summary>
    bool Unwatched => IntroFall && t == 0 && w.LoadVisible && !World.KeyLaunch && !GameInput.Feeding;

    /// <summary>Lets the second player fall along in the first one's pod.</summary>
    public void TakeSecond()
    {
        second = true;
        Respawn.Away(seat: 1);
        // His view may still be on the ground or elsewhere on the platform, and would drag the shared picture there.
        w.RideAlong();
        w.SnapSecondView(x);
    }

    /// <summary>Lets the pod go on without the second player, who has left the party.</summary>
    public void SecondLeft()
    {
        second = false;
        if (secondRider.Picture is { } picture) picture.Enabled = false;
    }

    protected override void OnFrame()
    {
        if (!w.Lives() || w != World.I)
        {
            Object.Discard();
            return;
        }
        KeepRiders();
        using (World.Orbit(view == null ? float.NaN : PodY)) OrbitUpdate(Time.Delta);
    }

    protected override void OnGone()
    {
        view?.End();
        plasma?.Destroy();
        smoke.Alive()?.Object.Discard();
        plume.Alive()?.Object.Discard();
        EndArrival();
    }

    void OrbitUpdate(float dt)
    {
        if (Unwatched) return;
        if (dt > 0) Move(dt);
        else if (Falling)
        {
            view.ShowStreaks();
            plasma.Tick(dt, heat, x, PodY);
        }
        DrawGlow();
    }

    /// <summary>Moves the whole drop on, also after the crash.</summary>
    void Move(float dt)
    {
        t += dt;
        stageT += dt;
        if (IntroFall && stage == Stage.Fall && !ReleaseMode.On && GameInput.IntroSkipPressed())
        {
            SkipIntro();
            return;
        }
        if (stage == Stage.Fall) Fall(dt);
        else Smolder(dt);

        if (stage == Stage.Crawl) Exit();
        else if (stage == Stage.Impact && stageT >= EXIT_AT) StartExit();
        Bits(dt);
        if (stage == Stage.Fall) return;
        Decay(dt);
        BrakeOut(dt);
        if (followed && sinceCrash >= Cfg.followDelay) w.WarlordFollowLand(crashX);
    }

    void SkipIntro()
    {
        Intro.Drop(w);
        SeatAtBase(who: 0, aside: 0);
        if (second) SeatAtBase(who: 1, World.SECOND_WALKER);
        GameInput.Eat(GameInput.Command.Action);
        Log.Info("Интро пропущено: герой в шагоходе у главной базы");
        GameTrace.Ev("интро", "пропущено пробелом");
        Object.Discard();
    }

    /// <summary>Puts a player from the pod into his walker at the base at once. aside: pixels to the right of the gate.</summary>
    void SeatAtBase(int who, float aside)
    {
        Respawn.Landed(who);
        ParkedWalker.Hide(who);
        if (w.hero.Lives()) Astronaut.Of(who).Alive()?.Board((w.Hq.Lives() ? w.Hq.X : w.hero.X) + aside, face: 1);
    }

    void Go(Stage next) => (stage, stageT) = (next, 0);

    /// <summary>Ends the player's arrival: nothing more comes out of the base's gate for this pod.</summary>
    void EndArrival()
    {
        if (seats[seat] != this) return;
        seats[seat] = null;
        if (stage >= Stage.Crawl && hangar == null) OpenGate(open: false);
    }

    Protagonist WalkerOf(int who) => !w.Lives() ? null : (who == 0 ? w.hero : Seat.All[who].Hero).Alive();

    /// <summary>Returns a random number from this thing's own sequence, which only decides looks.</summary>
    float Vary(float from, float to) => rnd.Vary(from, to);
}
