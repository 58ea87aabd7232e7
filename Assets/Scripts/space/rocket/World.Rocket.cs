namespace Tarnwel;

// The rocket: three workshops make its parts, a heavy drone takes them to the tower.
public sealed partial class World
{
    /// <summary>Left and right end of each workshop, in pixels from its place.</summary>
    public static readonly (float lo, float hi) HIVE_FOOT = (-172, 178), CAROUSEL_FOOT = (-190, 190), SMELTER_FOOT = (-250, 323);

    /// <summary>
    /// Sorting orders of what the heavy drone carries, of its flames, of the drone, and of the clamps that hold it on its pad.
    /// </summary>
    const int ORDER_CARGO = 3135, ORDER_HEAVY_JET = 3136, ORDER_HEAVY = 3146, ORDER_PAD_CLAMP = 3149;

    /// <summary>World x planned for each of the three workshops; NaN where there is none.</summary>
    [Party] public static float HiveX = float.NaN, CarouselX = float.NaN, SmelterX = float.NaN;

    /// <summary>World x of both ends of the ground that each workshop takes.</summary>
    [Party] public static readonly List<(float lo, float hi)> factorySpans = [];

    // The three workshops, of which the carousel is a Centrifuge, and the drone that takes their parts to the tower; null without one.
    public Hive RocketHive;
    public Centrifuge RocketCarousel;
    public Smelter RocketSmelter;
    public HeavyDrone RocketDrone;

    /// <summary>Whether the party has flown to the platform. Until then whoever wakes there goes straight down.</summary>
    public bool PlatformVisited;

    /// <summary>Whether mounds hold a new hero near the base. They do until he sits in his walker.</summary>
    public bool IntroWall;

    /// <summary>Whether the station has found the rocket clean, so that it can fly again and again.</summary>
    public bool RocketApproved;

    /// <summary>Key of the biome on whose tower the approved rocket stands; empty while it stands on none.</summary>
    public string RocketAt = "";

    /// <summary>Pollen ribbons in orbit that still have to burn.</summary>
    public int RibbonsLeft = PollenRibbons.COUNT;

    /// <summary>Whether the platform's warlord has followed a shuttle down, seen or unseen. He does so once in a party.</summary>
    public bool WarlordLeftPlatform;

    /// <summary>Whether the platform's warlord is still on his way down.</summary>
    public bool WarlordFollows;

    /// <summary>World x at which the platform's warlord stood when the party was saved; NaN without one.</summary>
    public float WarlordDeckResume = float.NaN;

    /// <summary>Pixels of ground that walls leave free beside the workshops.</summary>
    public static float FACTORY_GAP => BIG_GAP;

    /// <summary>
    /// Returns the ends of a workshop, in pixels from its place. The plan and the saves count the workshops so: 0 the hive, 1 the
    /// carousel, 2 the smelter. Their parts count the other way, from the rocket's bottom up.
    /// </summary>
    public static (float lo, float hi) Foot(int f) => f switch { 0 => HIVE_FOOT, 1 => CAROUSEL_FOOT, _ => SMELTER_FOOT };

    /// <summary>Returns the ends of a workshop, in pixels from its place. Any other thing counts as 16 pixels wide.</summary>
    public static (float lo, float hi) FactoryFoot(Entity e) => e switch
    {
        Hive => HIVE_FOOT,
        Centrifuge => CAROUSEL_FOOT,
        Smelter => SMELTER_FOOT,
        _ => (-8, 8),
    };

    /// <summary>
    /// Makes the heavy drone on the headquarters, and RocketBuild, which puts the rocket together on the tower. Both are null
    /// without a headquarters, and RocketBuild also without a tower.
    /// </summary>
    public void BuildRocketDrone()
    {
        (RocketDrone, RocketBuild) = (null, null);
        if (!Hq.Lives()) return;
        Hq.HideDrone();
        RocketDrone = MakeHeavyDrone();
        if (!Launch.Lives())
        {
            Log.Error("Сборка ракеты: нет пусковой вышки");
            return;
        }
        Launch.HandClamps();   // hides them: RocketBuild has clamps that move
        int band = Launch.Band;
        var sources = RocketAssembly.Sources(() => RocketSmelter, () => RocketCarousel, () => RocketHive,
            cargoOrder: ORDER_CARGO, groundOrder: band + 6, clampOrder: ORDER_PAD_CLAMP);
        RocketBuild = new(Stage, rocketOrder: band + 6, clampOrder: band + 9, armsOrder: band + 10, armsBackOrder: band + 3,
            RocketDrone, sources, towerX: Launch.X, baseX: Hq.X, cargoOrder: ORDER_CARGO);
        RocketDock.Create(this, RocketBuild);
        if (!Launch.Object.Get<TowerMarks>().Lives()) TowerMarks.Attach(Launch);
    }

    internal HeavyDrone MakeHeavyDrone() => HeavyDrone.Create(Stage, Hq.X, Hq.Pos.Y, ORDER_HEAVY, ORDER_HEAVY_JET);

    /// <summary>Whether an approved rocket should come to this tower from elsewhere.</summary>
    public bool RocketHomeDue => RocketElsewhere && Launch.Lives() && RocketBuild.Lives();

    /// <summary>Whether an approved rocket is in orbit or on another biome's tower.</summary>
    internal bool RocketElsewhere => RocketApproved && RocketAt != Biomes.Current.Key;

    /// <summary>Finishes the part of every workshop. This is a cheat.</summary>
    public void RushRocketParts()
    {
        if (RocketHive.Lives()) RocketHive.Rush();
        if (RocketCarousel.Lives()) RocketCarousel.Rush();
        if (RocketSmelter.Lives()) RocketSmelter.Rush();
        Log.Info("Чит: части ракеты — в готовность");
    }

    RocketRecord RocketRecord => field ??= new(this);

    /// <param name="robots">Receives the robots that the workshops hold, so that they are there again after a load.</param>
    public RocketSave CaptureRocket(List<RobotSave> robots) => RocketRecord.CaptureRocket(robots);

    /// <summary>Notes in the statistics of a loaded party which parts of the rocket are finished.</summary>
    void NoteRocket() => RocketRecord.NoteFinished();

    /// <param name="astro">Whether the party starts with its pilot on foot.</param>
    public void ResumeRocket(RocketSave s, bool astro) => RocketRecord.ResumeRocket(s, astro);

    /// <summary>Returns the record of a robot that a workshop uses up.</summary>
    /// <param name="x">World x at which the robot stands again if the party is loaded before the part is finished.</param>
    public static RobotSave SpentRobot(Robot r, float x) => RocketRecord.SpentRobot(r, x);
}
