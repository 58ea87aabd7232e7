namespace Tarnwel;

/// <summary>
/// Glowing pollen that sifts down around a cave of creatures that was destroyed, lies on the ground or on the snow, and fades
/// when the fall is over. On blood nights a little of it falls everywhere, and melts in the air.
/// </summary>
[NotSaved("пыльца твари: сроки пишет мир, покров наметается заново")]
public sealed partial class MonsterPollen : GroundCover
{
    /// <summary>Maximum number of grains in the air, glints on the ground, and grains that a blast throws up.</summary>
    const int GRAINS = 2000, SPARKS = 48, BLOW_MAX = 160;

    /// <summary>Sorting orders of the lying pollen, of glints and streaks, and of falling grains.</summary>
    const int ORDER_PILE = 7206, ORDER_WISP = 7207, ORDER_GRAIN = 7510;

    /// <summary>Pixels below the ground line and above the pollen that its glow reaches.</summary>
    const float BELOW = 8, GLOW_ABOVE = 8;

    /// <summary>Pixels per second that a full wind carries a grain.</summary>
    const float CARRY = 28;

    /// <summary>Radians per second of a grain's sway.</summary>
    const float SWAY_RATE = 1.7f;

    /// <summary>New glints per second in a view.</summary>
    const float SPARK_RATE = 48;

    /// <summary>New streaks of blown pollen per second in a view, in full wind.</summary>
    const float STREAMS = 800;

    /// <summary>Rate per second at which stirred pollen calms down.</summary>
    const float STIR_FADE = 0.7f;

    /// <summary>Weight of a robot's steps, as a share of a walker's.</summary>
    const float TREAD_ROBOT = 0.8f;

    /// <summary>Half the width of a robot in pixels.</summary>
    const float ROBOT_HALF = 8;

    /// <summary>Share of grains that are two pixels wide.</summary>
    const float BIG_SHARE = 0.15f;

    /// <summary>Seconds until the first gust.</summary>
    const float FIRST_PUFF = 3;

    static readonly int TimeId = Shaders.Id("_PollenT"), GlowId = Shaders.Id("_PollenGlow");

    public static MonsterPollen I;

    /// <summary>How freshly each column was disturbed, 0 to 1.</summary>
    float[] stir;

    /// <summary>Maximum pixels of snow that can lie under the pollen.</summary>
    int lift;

    /// <summary>Pixels of height per second by which the pollen fades at present.</summary>
    float fadeRate;

    /// <summary>Pixels of height by which lying pollen had faded in all when a fall last ended.</summary>
    float fadeMark;

    /// <summary>True while there is no pollen and nothing has to be drawn.</summary>
    bool hidden;

    static GameConfig.RiftsCfg Cfg => GameConfig.I.rifts;

    /// <param name="settled">True if the fall has its full strength from the start.</param>
    public static void Ensure(World world, bool settled)
    {
        if (!I.Lives()) (I = new SceneObject("MonsterPollen", world.MainStage).Add<MonsterPollen>()).Build(world);
        if (settled) (I.onset, I.spawned) = (OnsetTime, FIRST);
    }

    /// <summary>Digs a crater into lying pollen, and throws up what lay there.</summary>
    /// <param name="power">1 for a rocket that the titan fires. A stronger one digs no deeper, but throws higher.</param>
    public static void Blow(Vector2 at, float radius, float power)
    {
        if (I.Lives()) I.DoBlow(at, radius, power * Math.Max(0, Cfg.pollenBlow), BLOW_MAX);
    }

    void Build(World owner)
    {
        Init(owner, GRAINS, SPARKS);
        (stir, puffWait) = (new float[depths.Length], FIRST_PUFF);
        piles = new("PollenPiles", Assets.Load<Material>("Materials/PollenPile"), ORDER_PILE, PixelKind.Float, Margin: 3, BELOW);
        if (!piles.Material.Lives()) Log.Error("Пыльца твари: нет материала Materials/PollenPile");
        grainDots = new(Object, "PollenGrains", ORDER_GRAIN, inOrbit: false);
        wispDots = new(Object, "PollenWisps", ORDER_WISP, inOrbit: false);
    }

    protected override void OnGone()
    {
        if (I == this) I = null;
    }

    protected override CoverSettings ReadSettings() => new(
        Max: Math.Max(2, Cfg.pollenMax), UsualDepth: Math.Max(1, Cfg.pollenLayer),
        Repose: Math.Max(0.05f, Cfg.pollenRepose), Smooth: Math.Clamp(Cfg.pollenSmooth, 0, 0.2f), Crest: 0,
        Slide: Math.Max(1, Cfg.pollenSlide), FallSpeed: Math.Max(4, Cfg.pollenFall), BigShare: BIG_SHARE,
        HeightPerPixel: Math.Max(0, Cfg.pollenGrow) * VIEW_WIDTH
            / (Math.Max(1, Cfg.pollenRate) * CoverSettings.MeanArea(BIG_SHARE)));

    protected override float Dune(float x) =>
        Maths.Clamp01(0.5f + 0.3f * Maths.Sin(0.021f * x + 1.3f) + 0.2f * Maths.Sin(0.057f * x + 0.4f));

    /// <summary>1 in the middle of the fall, down to 0 as far away as the next cave.</summary>
    protected override float FallShareAt(float x) => 1 - Ease.Smooth(Math.Abs(x - world.PollenX) / Math.Max(1, World.CAVE_STEP));

    protected override float HeightUnder(int column) => lift < 1 ? 0 : Math.Min(lift, SnowCore.Depth(column - origin));

    protected override void OnFrame()
    {
        if (!world.Lives()) return;

        // The weather waits for the fall to end, so its time passes whatever is seen.
        float dt = Time.Delta, wind = Weather.I.Alive()?.WindNow ?? 0;
        world.PollenTick(dt);
        if (!FetchViews()) return;
        // Read in each frame, since a loaded party has its pollen before its snow.
        lift = SnowCore.Lift;
        float rate = AddGrains(dt, CARRY * wind);
        bool idle = !Falling && !Lying && Flying == 0 && Streaks.Length == 0;
        if (idle && hidden) return;
        hidden = idle;
        Step(dt, rate, wind);
        Shaders.Values.Set(TimeId, WorldTime.Now);
        Shaders.Values.Set(GlowId, new Vector4(Math.Max(0, Cfg.pollenGlowCrest), Math.Max(0, Cfg.pollenGlowGround), 0, 0));
        ShowGrains();
        ShowWisps();
        ShowPiles();
    }

    protected override void ShowPiles() => Paint(Lying || Falling, 1 - Cfg.pollenSeeThrough, GLOW_ABOVE);

    void Step(float dt, float rate, float wind)
    {
        FindRanges(dt, Falling);
        Fly(dt, CARRY * wind, SWAY_RATE);
        Deposit(dt, rate, CARRY * wind);
        Ground(dt, wind);
        UpdateStreaks(dt, wind, new(Cfg.pollenDrift, Cfg.pollenDriftFrom, Cfg.pollenDriftPuff, STREAMS,
            TopSpeed: 52, LongestLife: 1.5f, Faintest: 0.3f, Boldest: 0.5f));
        Tread(Maths.Clamp01(Cfg.pollenTread));
        UpdateGlints(dt, SPARK_RATE, depth: 1, shortest: 0.15f, longest: 0.35f);
        if (hidden) Array.Clear(glints);
    }

    /// <summary>Settles the pollen, lets it fade, and clears it away in the end.</summary>
    void Ground(float dt, float wind)
    {
        clock += dt;
        fadeRate = Falling ? 0 : Math.Max(0, Cfg.pollenFade);
        if (Falling) fadeMark = totals.Waned;
        if (Lying) totals.Waned += fadeRate * dt;
        SleepAndWakeBlocks(Maths.Side(wind));
        if (!Lying) return;
        SettleAll(dt, awakeNow);
        KeepHollowsFree(dt);
        if (totals.Waned - fadeMark <= settings.Max + 1) return;
        ClearAll();
        Array.Clear(stir);
        fadeMark = totals.Waned;
    }

    protected override void Wane(int lo, int hi, float seconds)
    {
        for (int c = lo; c <= hi; c++) depths[c] = Math.Max(0, depths[c] - fadeRate * seconds);
    }

    protected override void Stir(int column, float by) => stir[column] = Math.Max(stir[column], by);

    protected override void Calm(int lo, int hi, float dt)
    {
        for (int c = lo; c <= hi; c++) stir[c] = Math.Max(0, stir[c] - STIR_FADE * dt);
    }

    protected override void Walk(Robot robot, float tread)
    {
        if (IsAwake(robot.X)) Push(robot, ROBOT_HALF, TREAD_ROBOT * tread);
    }
}
