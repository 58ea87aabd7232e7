namespace Tarnwel;

/// <summary>
/// The small sign in a corner that shows how playing over the network stands: an open invitation, a friend who came,
/// left, didn't come or pauses the game, a broken or weak connection, another version of the game.
/// </summary>
public sealed partial class NetSign : Component
{
    /// <summary>
    /// What the sign tells. Off: nothing, unless the connection is weak or has just recovered. Gone: nobody has accepted the
    /// invitation, a guest couldn't reach his host, or the friend has left. Broken: the connection broke, or none could be made.
    /// Mismatch: the other side has another version of the game.
    /// </summary>
    public enum Mode { Off, Waiting, Joined, Gone, Broken, Mismatch }

    /// <summary>What the sign shows in a frame.</summary>
    /// <param name="T">Seconds since the mode began.</param>
    /// <param name="Level">The signal, 0 to 3.</param>
    /// <param name="Back">Seconds since the signal came back to full; −1 if it didn't lately.</param>
    /// <param name="Paused">Whether the world stands still because the friend has his menu open.</param>
    readonly record struct Moment(Mode Mode, float T, int Level = FULL, float Back = -1, bool Paused = false);

    /// <summary>Level of a full signal.</summary>
    const int FULL = 3;

    /// <summary>Seconds for which a worse and a better signal must last before they are shown.</summary>
    const float WORSE_AFTER = 0.3f, BETTER_AFTER = 1.5f;

    [Lasting(Because.LINK)] static Mode mode;

    /// <summary>Time at which the sign's present mode began.</summary>
    [Lasting(Because.LINK)] static double since;

    /// <summary>Side of the partner's walker when he came: −1 left of ours, 1 right, 0 not looked at yet.</summary>
    [Lasting(Because.LINK)] static int side;

    /// <summary>
    /// The sound of what the sign showed last; empty if that has none. It outlasts the world, so that a new one doesn't play it
    /// again.
    /// </summary>
    [Lasting(Because.LINK)] static string heard = "";

    static NetSign I;

    /// <summary>The signal's level that is shown.</summary>
    int shown = FULL;

    /// <summary>Seconds for which the real level has been worse, and better, than the one that is shown.</summary>
    float worseT, betterT;

    /// <summary>Time at which the shown level last changed.</summary>
    double levelSince;

    /// <summary>Time at which the level came back to full; −1 if it didn't lately.</summary>
    double recoverSince = -1;

    /// <summary>Time at which the sign was last painted.</summary>
    double paintedAt;

    /// <summary>Number of the open invitation's wave that was last heard, from 0; −1 while no guest is awaited.</summary>
    int heardWave = -1;

    /// <summary>True if a launch key has the sign show everything that it can.</summary>
    bool demo;

    public static Mode Showing => mode;
    public static bool Waiting => mode == Mode.Waiting;

    /// <summary>Seconds for which the sign has told that a guest is awaited; 0 while it tells anything else.</summary>
    public static float WaitedFor => Waiting ? (float)(Now - since) : 0;

    static double Now => Lockstep.Now;

    /// <summary>These six set what the sign tells from now on. See <see cref="Mode"/>.</summary>
    public static void Wait() => Set(Mode.Waiting);
    public static void Joined() => Set(Mode.Joined);
    public static void Gone() => Set(Mode.Gone);
    public static void Broken() => Set(Mode.Broken);
    public static void Mismatch() => Set(Mode.Mismatch);
    public static void Off() => Set(Mode.Off);

    static void Set(Mode next) => (mode, since, side) = (next, Now, 0);

    public static void Create(SceneObject parent) => I = new UiObject("NetSign", parent).Add<NetSign>();

    /// <summary>Updates the sign while the world stands still for the other player: no component is updated then.</summary>
    public static void Refresh() => I.Alive()?.OnLate();

    protected override void OnWake()
    {
        demo = LaunchKeys.Has("--netsign");
        paintedAt = Now;
        Build();
    }

    protected override void OnLate()
    {
        float dt = (float)(Now - paintedAt);
        paintedAt = Now;
        var moment = demo ? DemoMoment() : RealMoment(dt);
        Sound(moment);
        Paint(moment, dt);
    }

    Moment RealMoment(float dt)
    {
        TrackSignal(dt);
        // What went wrong at the start, or sent a guest home, is told once the loading screen has gone.
        if (mode != Mode.Waiting && World.I is { LoadVisible: true }) since = Now;
        if (Now - since > LifeOf(mode)) mode = Mode.Off;
        if (Now - recoverSince > MARK_LIFE) recoverSince = -1;
        bool paused = Lockstep.Running && GameInput.PausedBy(1 - World.OwnSeat) && !ReleaseMenu.IsOpen;
        return new(mode, (float)(Now - since), shown, recoverSince < 0 ? -1 : (float)(Now - recoverSince), paused);
    }

    static float LifeOf(Mode m) => m switch
    {
        Mode.Joined or Mode.Gone => MARK_LIFE,
        Mode.Broken => BROKEN_LIFE,
        Mode.Mismatch => MISMATCH_LIFE,
        _ => float.PositiveInfinity,
    };

    void TrackSignal(float dt)
    {
        if (!Lockstep.Running) (shown, recoverSince) = (FULL, -1);
        int level = Lockstep.Signal;
        worseT = level < shown ? worseT + dt : 0;
        betterT = level > shown ? betterT + dt : 0;
        if (worseT < WORSE_AFTER && betterT < BETTER_AFTER) return;
        (shown, levelSince, worseT, betterT) = (level, Now, 0, 0);
        recoverSince = level == FULL ? Now : -1;
    }

    void Sound(Moment m)
    {
        int wave = m.Mode == Mode.Waiting ? (int)(m.T / CYCLE) : -1;
        if (wave >= 0 && wave != heardWave) Sfx.Ui("coop_net_wait");
        heardWave = wave;

        string clip = m switch
        {
            { Mode: Mode.Waiting } => "",
            { Mode: Mode.Joined } => "coop_net_joined",
            { Mode: Mode.Gone } => "coop_net_noshow",
            { Mode: Mode.Broken or Mode.Mismatch } => "coop_net_broken",
            { Level: 2 } => "coop_net_signal_mid",
            { Level: < 2 } => "coop_net_signal_bad",
            { Back: >= 0 } => "coop_net_signal_back",
            _ => "",
        };
        if (clip != heard && clip != "") Sfx.Ui(clip);
        heard = clip;
    }
}
