namespace Tarnwel;

/// <summary>
/// The snow of a wintry biome. The ground is white when a party begins or is loaded; the weather adds the rest.
/// </summary>
[NotSaved("снег: покров наметается заново по погоде")]
public sealed partial class SnowCore : GroundCover
{
    /// <summary>Sorting orders of the lying snow, and of clods and steam.</summary>
    const int ORDER_PILE = 7207, ORDER_MOTE = 7208;

    /// <summary>Maximum pixels of snow that can lie.</summary>
    const int STRIP_H = 256;

    /// <summary>Seconds without any snow after which the simulation rests.</summary>
    const float QUIET_T = 3;

    /// <summary>Seconds between two updates of the snow under distant machines and creatures.</summary>
    const float FAR_STEP = 0.5f;

    /// <summary>Things that take on rime and a cap of snow. Their subclasses don't.</summary>
    static readonly Type[] WINTRY =
    [
        typeof(Wall), typeof(Annex), typeof(ChargeStation), typeof(Factory), typeof(Hq), typeof(Turret), typeof(TurretLab),
        typeof(TurretPart), typeof(Outpost), typeof(OutpostDepot), typeof(OutpostReceiver), typeof(Reactor),
        typeof(ReactorPort), typeof(Smelter), typeof(Hive), typeof(Centrifuge), typeof(Conveyor), typeof(LaunchTower),
        typeof(PackWorkshop), typeof(PetLab), typeof(Plinth), typeof(TitanInstitute), typeof(TitanWreckPart), typeof(Wreck),
        typeof(Rock), typeof(OreNode), typeof(IronPile), typeof(Satellite), typeof(DayBoard), typeof(CaveSign),
        typeof(SandOracle), typeof(GlassMirror), typeof(LostPlanks),
    ];

    public static SnowCore I;

    /// <summary>True once the world's first snow has been laid, also if that was none.</summary>
    bool covered;

    /// <summary>True in frames that also update the snow under distant machines and creatures.</summary>
    bool farTick;

    /// <summary>Seconds without any snow.</summary>
    float quietFor;

    /// <summary>Seconds since the last update far away.</summary>
    float sinceFar;

    static SnowCfg Cfg => GameConfig.I.snow;

    /// <summary>The share of flakes that fall far behind everything.</summary>
    static float FarShare => Math.Clamp(Cfg.far, 0, 0.9f);

    /// <summary>Maximum pixels of snow that pollen may have to lie on; 0 where it never snows.</summary>
    public static int Lift => I.Lives() && GameConfig.I.weather.Snowy ? STRIP_H : 0;

    public static void Ensure(World world, SceneObject stage)
    {
        if (I.Lives()) return;
        Shaders.Switch(WINTER, on: true);
        I = new SceneObject("SnowCore", stage).Add<SnowCore>();
        I.Init(world, FLAKES, SPARKS);
        I.piles = new("SnowPiles", Assets.Load<Material>("Materials/SnowPile"), ORDER_PILE, PixelKind.FloatOne, Margin: 4,
            Below: 0);
        // Room for a blizzard, which would otherwise hold up the frames in which its flakes get more.
        I.near = new(I.Object, "SnowNear", ORDER_NEAR, "Materials/SnowFlake", inOrbit: false, room: FLAKES + STREAM_CAP + SPARKS);
        I.far = new(I.Object, "SnowFar", ORDER_FAR, "Materials/SnowFlake", inOrbit: false, room: FLAKES);
        I.near.Reserve();
        I.far.Reserve();
    }

    /// <summary>Whether a thing takes on rime and a cap of snow, where it snows.</summary>
    public static bool Wintry(Entity e) => e != null && Array.IndexOf(WINTRY, e.GetType()) >= 0;

    /// <summary>Returns the pixels of snow at x; 0 where it never snows, and on test stands, which show none.</summary>
    public static float Depth(float x) => I.IsOn() ? I.Top(x) : 0;

    /// <summary>
    /// Returns the height at which snow carries a thing that sinks into it by some pixels. Snow is drawn in front of most things,
    /// and may be deeper than they are tall.
    /// </summary>
    public static float Carry(float x, float sunk) => Math.Max(0, Depth(x) - sunk);

    /// <summary>
    /// Returns a place near the ground, raised to the top of the snow and pollen there if it lies lower: for what is drawn in
    /// front of them.
    /// </summary>
    public static Vector2 OnTop(Vector2 ground) =>
        CoverTop(ground.X) is > 0 and var top ? ground with { Y = Math.Max(ground.Y, top) } : ground;

    /// <summary>Returns the height of the snow or pollen at x.</summary>
    static float CoverTop(float x) => MonsterPollen.I.IsOn() ? Math.Max(MonsterPollen.I.Top(x), Depth(x)) : Depth(x);

    /// <summary>Whether snow lies behind what is drawn with this sorting order outside all rooms.</summary>
    public static bool Behind(int order) => order is > ORDER_PILE and < Secrets.ORDER_INTERIOR;

    /// <summary>
    /// Returns the height at which a falling thing lands at x. It is drawn in front of snow and pollen, so it lands on top of
    /// them, or it would be seen to fall through. Only a thing that was below their top already falls on to the floor.
    /// </summary>
    /// <param name="from">Where the thing was a frame ago.</param>
    /// <param name="floor">Height at which the thing would land without snow and pollen.</param>
    public static float Landing(Vector2 from, float x, float floor)
    {
        // Pixels that may have fallen in this frame on what already lies there.
        const float FRESH = 0.5f;
        return from.Y + FRESH < CoverTop(from.X) ? floor : Math.Max(floor, CoverTop(x));
    }

    /// <summary>Flakes per second over VIEW_WIDTH pixels.</summary>
    static float Rate(float snow, float blizzard) =>
        Math.Max(0, Cfg.rate) * Rain.Rise(Maths.Clamp01(snow)) * Maths.Lerp(1, Math.Max(1, Cfg.blizzardRate), blizzard);

    protected override CoverSettings ReadSettings()
    {
        var cfg = Cfg;
        float big = Maths.Clamp01(cfg.big), landing = CoverSettings.MeanArea(big) * Math.Max(1, cfg.rate) * (1 - FarShare);
        return new(
            Max: Math.Clamp(cfg.max, 2, STRIP_H), UsualDepth: Math.Max(1, cfg.layer), Repose: Math.Max(0.05f, cfg.repose),
            Smooth: Math.Clamp(cfg.smooth, 0, 0.2f), Crest: cfg.crest, Slide: Math.Max(1, cfg.slide),
            FallSpeed: Math.Max(4, cfg.fall), BigShare: big, HeightPerPixel: Math.Max(0, cfg.grow) * VIEW_WIDTH / landing);
    }

    protected override float Dune(float x) =>
        Maths.Clamp01(0.5f + 0.3f * Maths.Sin(0.017f * x + 2.1f) + 0.2f * Maths.Sin(0.049f * x + 0.7f));

    // A single view that shows both players counts as away only while both are.
    protected override bool FrameAway(int view, int total) =>
        World.NetSolo ? OutpostTrip.Below(World.OwnSeat)
            : OutpostTrip.Below(view) && (total > 1 || !Seat.Two || OutpostTrip.Below(seat: 1));

    protected override void OnGone()
    {
        if (I == this) I = null;
    }

    protected override void OnFrame()
    {
        if (!world.Lives()) return;
        ThawGlobals();
        if (!FetchViews()) return;
        if (!covered) Cover();
        var sky = Weather.I.Alive();
        float blizzard = Maths.Clamp01(sky?.Blizzard ?? 0), diamond = Maths.Clamp01(sky?.Diamond ?? 0);
        float rate = World.MostAir <= 0.5f || world.ScreenStopsWorld ? 0 : Rate(sky?.Snow ?? 0, blizzard);
        bool busy = rate > 0 || Lying || Flying > 0 || blizzard > 0 || diamond > 0 || Streaks.Length > 0;
        quietFor = busy ? 0 : quietFor + Time.Delta;
        if (quietFor <= QUIET_T) Step(Time.Delta, rate, sky?.WindNow ?? 0, blizzard, diamond);
    }

    /// <param name="rate">Flakes per second over VIEW_WIDTH pixels; 0 while no snow falls.</param>
    void Step(float dt, float rate, float wind, float blizzard, float diamond)
    {
        // Pixels per second by which the wind drives flakes aside.
        float carry = wind * Maths.Lerp(Math.Max(0, Cfg.carry), Math.Max(0, Cfg.blizzardCarry), blizzard);
        long at = FrameProf.Mark();
        Snowfall(dt, rate, carry);
        at = FrameProf.Sub("снег: хлопья в кадр", at);
        FindRanges(dt, rate > 0);
        at = FrameProf.Sub("снег: на вещах", at);
        Fly(dt, carry, SWAY_RATE);
        at = FrameProf.Sub("снег: полёт", at);
        Deposit(dt, (1 - FarShare) * rate, carry);
        at = FrameProf.Sub("снег: оседание", at);
        Ground(dt, wind, blizzard, rate > 0);
        at = FrameProf.Sub("снег: осыпание, позёмка, оттаивание", at);
        if (Lying) Tread(Maths.Clamp01(Cfg.tread));
        at = FrameProf.Sub("снег: следы", at);
        if (Lying) Melt(dt);
        at = FrameProf.Sub("снег: таяние у тварей", at);
        UpdateGlints(dt, GLINT_RATE, depth: 2, shortest: 0.12f, longest: 0.3f);
        Veil(dt, blizzard, wind);
        Diamond(dt, diamond, wind);
        at = FrameProf.Sub("снег: искры, пелена, пыль", at);
        ShowFlakes(carry);
        at = FrameProf.Sub("снег: сетки хлопьев", at);
        ShowPiles();
        FrameProf.Sub("снег: высоты сугробов", at);
    }

    protected override void ShowPiles() => Paint(Lying, 1 - Cfg.seeThrough / 100, headroom: 1);

    /// <summary>Lays the world's first snow.</summary>
    void Cover()
    {
        covered = true;
        float depth = Bench.Snow ? Math.Max(Cfg.start, Cfg.layer) : Cfg.start;
        if (!GameConfig.I.weather.Snowy || depth <= 0) return;
        for (int c = 1; c <= Last; c++)
            depths[c] = Math.Min(settings.Max, depth * KeptShare(Dune(c - origin))) * (1 - world.ThawAt(c - origin));
        Lying = true;
    }

    /// <summary>Settles the snow, lets it thaw, and drives streaks over it.</summary>
    void Ground(float dt, float wind, float blizzard, bool falling)
    {
        clock += dt;
        farTick = (sinceFar += dt) >= FAR_STEP;
        if (farTick) sinceFar = 0;
        FollowThaw(dt);
        SleepAndWakeBlocks(Maths.Side(wind));
        if (Lying) SettleAll(dt, active);
        KeepHollowsFree(dt);
        EndThaw(falling);
        UpdateStreaks(dt, wind, StreakSettingsFor(blizzard));
    }
}
