namespace Tarnwel;

/// <summary>
/// A broken gunner that drags itself to the base with one arm, and then away from it and back. Energy raises the same robot
/// again; without it the wreck crumbles when its time has run out.
/// </summary>
public partial class Crawler : Entity
{
    /// <summary>
    /// Fall: drops and bounces. Crawl: can be rescued. Crumble: nobody has rescued it, and it sinks into the ground. Raised: its
    /// robot stands again, and the rest of the wreck fades.
    /// </summary>
    public enum Phase { Fall, Crawl, Crumble, Raised }

    /// <summary>Grams that a loaded wreck lacks at least, so that it is never paid already.</summary>
    const float LEAST_OWED = 0.01f;

    [Party] public static readonly List<Crawler> All = [];

    /// <summary>Lord: the warlord in whose squad the robot was, or null. LordRank: its rank there, −1 for none.</summary>
    public Warlord Lord;
    public int LordRank = -1;

    Phase phase;
    Kind kind;

    /// <summary>paid: grams of energy paid so far. left: seconds left to pay the rest.</summary>
    float paid, left;

    /// <summary>True once the time is over.</summary>
    bool expired;

    /// <summary>The robot that broke, as it is saved.</summary>
    public RobotSave Who { get; private set; }
    public int Facing { get; private set; } = 1;

    static GameConfig.RobotCfg Cfg => GameConfig.I.robots;
    static int Cost => Math.Max(1, Maths.RoundInt(Cfg.crawlerCost));
    static float RescueTime => Math.Max(Cfg.crawlerRescue, 1);

    /// <summary>Share of the time for a rescue that is left.</summary>
    float Life => Maths.Clamp01(left / RescueTime);

    /// <summary>Whether the wreck can still be rescued.</summary>
    bool CanBeRescued => phase == Phase.Crawl && !expired;

    /// <summary>Whether the wreck belongs into a saved party: its robot hasn't been raised yet.</summary>
    public bool Saveable => phase != Phase.Raised;

    /// <summary>Seconds until the wreck is lost.</summary>
    public float InspectLeft => Math.Max(left, 0);

    /// <summary>The kind's weapon. Nothing asks for it so far: the inspector tells only price and time.</summary>
    public string InspectWeapon => kind?.Weapon.ToString() ?? "";

    /// <summary>What the wreck is doing, in words. Nothing asks for it so far.</summary>
    public string InspectWhere => phase switch
    {
        Phase.Fall => "падает на грунт",
        Phase.Raised => "встаёт",
        Phase.Crumble => "рассыпается",
        _ => expired ? "время вышло" : away ? "отползает от базы" : "ползёт к базе",
    };

    /// <param name="bodySheet">Sheet of the robot's body, which is shown if the wreck's own is missing.</param>
    public void Init(float x, RobotSave robot, RobotParts.Weapon weapon, string bodySheet)
    {
        (Who, kind, X, left) = (robot, KindOf(weapon), Maths.Round(x), Spread(RescueTime, Cfg.crawlerRescueSpread, least: 1));
        TakeBand(BAND_FRONT, FRONT_SLOTS);
        Dress(bodySheet);
        Face(robot.facing);
        SetupAntenna();
        All.Add(this);
    }

    protected override void OnGone() => All.Remove(this);

    static float Spread(float mean, float spread, float least)
    {
        spread = Math.Max(spread, 0);
        return Math.Max(mean + Dice.Range(-spread, spread), least);
    }

    /// <summary>Starts the time for a rescue again. Called when a lost hero comes back to a biome that stood still without him.</summary>
    public void FreshDay()
    {
        if (phase is Phase.Fall or Phase.Crawl) (expired, left) = (false, Spread(RescueTime, Cfg.crawlerRescueSpread, least: 1));
    }

    public override bool Roams => true;
    public override bool HasAntenna() => CanAccept();
    public override Vector2 AntennaFoot() => new((kind.Mast.X + shift) * Facing, kind.Mast.Y + bodyY - sink);
    public override float AntennaLen() => GameConfig.I.beam.crawlerMast;
    public override bool CanAccept() => CanBeRescued;
    public override float Owed => CanBeRescued ? Math.Max(0, Cost - paid) : 0;

    public override float Charge(float amount)
    {
        if (!CanAccept()) return 0;
        float poured = Grams.Pour(ref paid, Cost, amount);
        if (Grams.Enough(paid, Cost)) World.I.RaiseCrawler(this);
        return poured;
    }

    protected override void OnFrame()
    {
        if (!World.I.Lives() || World.I.GameOver || kind == null) return;
        float dt = Time.Delta;
        switch (phase)
        {
            case Phase.Fall: Fall(dt); break;
            case Phase.Crawl: Crawl(dt); break;
            case Phase.Crumble: Crumbling(dt); break;
            case Phase.Raised: Raised(dt); break;
        }
        if (CanBeRescued) Shimmer(dt);
        Place();
        Paint();
        UpdateAntennaLight();
        DrawAntenna();
        DrawNeed();
    }

    public CrawlerSave Capture() => new()
    {
        robot = Who, x = X, facing = Facing, paid = paid, left = InspectLeft, crumble = phase == Phase.Crumble ? CrumbledShare : -1,
    };

    /// <summary>Restores a saved wreck. One that was still falling comes back on the ground.</summary>
    public void Resume(CrawlerSave s)
    {
        Face(s.facing);
        (paid, left, expired) = (Math.Clamp(s.paid, 0, Cost - LEAST_OWED), s.left, s.left <= 0);
        if (s.crumble >= 0) ResumeCrumbling(s.crumble);
        else
        {
            (armIn, pipsA) = (1, expired ? 0 : 1);
            WakeUp();
        }
        Place();
        Paint();
    }
}
