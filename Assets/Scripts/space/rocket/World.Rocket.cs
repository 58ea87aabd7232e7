namespace Tarnwel;

// The rocket: three workshops make its parts, a heavy drone takes them to the tower.
public sealed partial class World
{
    public static readonly (float lo, float hi) HIVE_FOOT = (-172, 178), CAROUSEL_FOOT = (-190, 190), SMELTER_FOOT = (-250, 323);

    /// <summary>Planned places, not a number where there is no such workshop.</summary>
    [Party] public static float HiveX = float.NaN, CarouselX = float.NaN, SmelterX = float.NaN;

    /// <summary>The ground that they take.</summary>
    [Party] public static readonly List<(float lo, float hi)> factorySpans = [];

    public Hive RocketHive;
    public Centrifuge RocketCarousel;
    public Smelter RocketSmelter;
    public HeavyDrone RocketDrone;

    public bool PlatformVisited;

    /// <summary>The mounds that hold a new hero near the base.</summary>
    public bool IntroWall;

    /// <summary>The station has found it clean, so it flies again and again.</summary>
    public bool RocketApproved;

    /// <summary>The biome where it stands.</summary>
    public string RocketAt = "";

    /// <summary>Pollen ribbons in orbit that still have to burn.</summary>
    public int RibbonsLeft = 4;

    /// <summary>The platform's warlord has jumped after the shuttle, and comes down with it.</summary>
    public bool WarlordLeftPlatform, WarlordFollows;
    public float WarlordDeckResume = float.NaN;

    /// <summary>Ground that walls leave free beside them.</summary>
    public static float FACTORY_GAP => BIG_GAP;

    /// <summary>The ends of a workshop, seen from its place: 0 the hive, 1 the carousel, 2 the smelter.</summary>
    public static (float lo, float hi) Foot(int f) => f switch { 0 => HIVE_FOOT, 1 => CAROUSEL_FOOT, _ => SMELTER_FOOT };

    public static (float lo, float hi) FactoryFoot(Entity e) => e switch
    {
        Hive => HIVE_FOOT,
        Centrifuge => CAROUSEL_FOOT,
        Smelter => SMELTER_FOOT,
        _ => (-8, 8),
    };

    [Unbuilt] public void BuildRocketDrone() { }

    /// <summary>An approved rocket stands in another biome and should come home.</summary>
    [Unbuilt] public bool RocketHomeDue => false;
    [Unbuilt] public RocketSave CaptureRocket(List<RobotSave> robots) => new();

    /// <summary>Told whether the party starts with its pilot on foot.</summary>
    [Unbuilt] public void ResumeRocket(RocketSave s, bool astro) { }

    /// <summary>What is kept of a robot that a workshop uses up.</summary>
    [Unbuilt] public static RobotSave SpentRobot(Robot r, float x) => new();

    [Unbuilt] public void RushRocketParts() { }
    [Unbuilt] public void HeavyFlyby() { }
}
