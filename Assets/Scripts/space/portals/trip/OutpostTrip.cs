namespace Tarnwel;

/// <summary>
/// A player's journey through a portal: the walker seeps into the ground, is steered there as a clot, bursts out, and flickers
/// through two creatures. It isn't saved: a party that leaves before the burst comes back to the portal, still open.
/// </summary>
public sealed partial class OutpostTrip : Component, World.ICamTarget
{
    /// <summary>
    /// The walker steps in and melts into a clot (Walk, Merge, Hang), which dives (Dive); the player steers it (Under), or his
    /// time is up (Lost); it dips and rushes up (Swing, Rush); the hero flickers above the ground (Rise).
    /// </summary>
    public enum Step { Walk, Merge, Hang, Dive, Under, Lost, Swing, Rush, Rise }

    /// <summary>
    /// Seconds after the start at which the steps Walk, Merge, Hang and Dive end. The hint of the setting seepTime has the time
    /// from T_WALK to T_DIVE1 written into it.
    /// </summary>
    const float T_WALK = 0.8f, T_MERGE = 1.55f, T_DIVE0 = 1.8f, T_DIVE1 = 2;

    /// <summary>Pixels from the ground down to the clot.</summary>
    const float DEPTH = 34;

    /// <summary>Share of the seep that passes before the clot begins to form.</summary>
    const float SEEP_ALONE = 0.45f;

    /// <summary>The reason for which the hero's beam is off, and the trip's name in the trace.</summary>
    const string OFFLINE = "переход через портал", TRACE = "аванпост";

    [Party] static readonly OutpostTrip[] bySeat = new OutpostTrip[2];

    /// <summary>The outpost whose portal the hero has entered.</summary>
    Outpost op;
    Protagonist hero;
    int seat;
    Step step;

    /// <summary>Seconds since the trip began.</summary>
    float t;

    /// <summary>Seconds of the trip at which the clot began to form, and at which it surfaced; −1 before.</summary>
    float diveSplashT = -1, hitT = -1;

    /// <summary>The clot's place, with y counted from the ground, and its speed sideways.</summary>
    float x, y, vx;

    public Step Doing => step;

    /// <summary>Whether the player counts as out of the world. No creature sees or hits him until he is a walker for good.</summary>
    public bool Away => step < Step.Rise || t - hitT < formAt[LAST_FORM] + GLITCH_LEN;

    /// <summary>
    /// Whether the trip is over, once the hero has surfaced. Its last shivers don't follow him into a secret room, where his
    /// pictures get other materials.
    /// </summary>
    bool Over => t - hitT >= formAt[LAST_FORM] + END_AFTER || released && Secrets.SeatEnter(seat) > 0;

    public float CamX => x;
    public float CamVx => vx;

    /// <summary>Speed at which the view is widest, in pixels per second.</summary>
    public float CamTop => Math.Max(Cfg.aimSpeed, 1);
    public int CamFace => 0;

    static GameConfig.OutpostCfg Cfg => GameConfig.I.outpost;
    static bool Seeps => Cfg.seepTime > 0.01f;

    /// <summary>Second of the trip at which the clot begins to form.</summary>
    static float FormFrom => T_WALK + (Seeps ? SEEP_ALONE * Cfg.seepTime : 0);

    /// <summary>Seconds in which the clot forms.</summary>
    static float FormLen => Seeps ? (1 - SEEP_ALONE) * Cfg.seepTime : T_MERGE - T_WALK;

    /// <summary>How far the walker has melted, 0 to 1.</summary>
    float Merged => Maths.Share(T_WALK, T_MERGE, t);

    /// <summary>Direction in which the player steers: −1, 0 or 1.</summary>
    int Dir => (hero.Ctl.Held(GameInput.Command.Right) ? 1 : 0) - (hero.Ctl.Held(GameInput.Command.Left) ? 1 : 0);

    public static OutpostTrip Of(int seat) => seat >= 0 && seat < bySeat.Length ? bySeat[seat].Alive() : null;

    /// <summary>
    /// Whether a seat's player counts as out of the world, from the portal until he has surfaced and is a walker for good.
    /// </summary>
    public static bool SeatAway(int seat) => Of(seat) is { Away: true };

    /// <summary>Whether a seat's player is on his way down a portal, under the ground, or on his way up.</summary>
    public static bool Below(int seat) => Of(seat) is { step: < Step.Rise };

    /// <summary>Starts the trip of a hero who has stepped into the open portal.</summary>
    public static void Begin(Outpost op, Protagonist hero)
    {
        int place = Math.Clamp(hero.SeatNo, 0, 1);
        if (Of(place) != null || op.Busy) return;
        new SceneObject("OutpostTrip", op.Object.Parent).Add<OutpostTrip>().Init(op, hero, place);
    }

    void Init(Outpost outpost, Protagonist walker, int place)
    {
        (op, hero, seat, bySeat[place]) = (outpost, walker, place, this);
        (op.Busy, x, y) = (true, op.X + Outpost.CLOT_AT.X, -DEPTH);
        hero.Hold(on: true);
        hero.AutoTo = op.X;
        hero.Unplug(OFFLINE);
        MakeLooks();
        MakeClot();
        Log.Info(op.Line($"место {seat} вошло в портал"));
        GameTrace.Ev(TRACE, $"вход {seat}");
    }

    protected override void OnFrame()
    {
        if (!World.I.Lives() || !op.Lives() || !hero.Lives() || hero.SeatNo != seat)
        {
            Object.Discard();
            return;
        }
        t += Time.Delta;
        if (step == Step.Rise && Over)
        {
            Finish();
            return;
        }
        RunStep(Time.Delta);
        if (step is >= Step.Merge and <= Step.Rush) World.I.KeepApart(seat);
        LookDown(Time.Delta);
        if (step is Step.Under or Step.Swing or Step.Rush) Sfx.Hold(this, "outpost_trip_clot", x);
        if (step == Step.Under && warn > 0) Sfx.Hold(this, "outpost_trip_warn", x, warn);
        if (Time.Delta > 0) Remember();
        ScreenFx();
        Draw();
    }

    /// <summary>Gives the hero back his body, his controls and his beam, however the trip ends.</summary>
    protected override void OnGone()
    {
        if (bySeat[seat] == this) bySeat[seat] = null;
        cover.Release();
        World.I.Alive()?.ClearViewTarget(this);
        if (lookDown > 0) World.I.Alive()?.SetLift(seat, 0);
        if (hitT < 0 && op.Lives()) (op.Busy, op.Collapse) = (false, 0);
        if (!hero.Lives()) return;
        hero.WalkOnly = false;
        hero.Plug(OFFLINE);
        if (!released) hero.Hold(on: false);
        ShowHero(on: true);
    }

    void RunStep(float dt)
    {
        switch (step)
        {
            case Step.Walk: Walk(); break;
            case Step.Merge: Merge(); break;
            case Step.Hang: Hang(); break;
            case Step.Dive: Dive(); break;
            case Step.Under: Under(dt); break;
            case Step.Lost: Lost(); break;
            case Step.Swing: Swing(dt); break;
            case Step.Rush: Rush(); break;
            case Step.Rise: Rise(dt); break;
        }
    }
}
