namespace Tarnwel;

/// <summary>
/// The whole party as its file holds it. The names of the fields are the keys of the file, in this order. The lists of a full
/// base hold 630 things together, the longest of them 31.
/// </summary>
[Serializable]
[MostItems(each: 2000, together: 10_000)]
public sealed class SaveData
{
    public const int VERSION = 5;

    public int version;

    /// <summary>The developer keys that the party began with, empty for a player's own.</summary>
    public string debugLaunch;

    /// <summary>When it was written, by the clock on the wall.</summary>
    public string stamp;

    public string biome;
    public int biomeVisit;

    /// <summary>The other biomes.</summary>
    public List<BiomeStoreSave> atlas = [];

    public WorldSave world = new();
    public HeroSave hero = new();
    public SecondSave secondSeat = new();

    /// <summary>Memory planks at the base.</summary>
    public int plankBank;

    /// <summary>A bit for each hint.</summary>
    [AnySize] public int hintsDone;

    public PetHallSave pets = new();

    /// <summary>The energy in each.</summary>
    public List<float> annex = [];

    /// <summary>How ruined each building is that can decay.</summary>
    public List<float> ruin = [];

    public bool factoryLoaded;

    /// <summary>Which plates of the ore belt carry a chunk.</summary>
    public List<bool> belt = [];

    public float station;

    /// <summary>The station has begun to give, and goes on to the last gram.</summary>
    public bool stationEmptying;

    /// <summary>Seconds until the base can rebuild another walker.</summary>
    public float hqCooldown;

    public ReactorSave reactor = new();
    public CaravanSave caravan = new();
    public GlassworksSave glassworks = new();
    public DroneSave drone = new();
    public RocketSave rocket = new();
    public List<WallSave> walls = [];
    public FenceSave fence;
    public List<DepositSave> ore = [];
    public List<DepositSave> rocks = [];
    public List<TurretSave> turrets = [];
    public List<TurretLabSave> labs = [];
    public List<TurretOrbSave> orbs = [];
    public List<WreckSave> wrecks = [];
    public List<CrawlerSave> crawlers = [];
    public List<SatelliteSave> satellites = [];
    public List<CocoonSave> cocoons = [];
    public List<IronPileSave> piles = [];
    public List<AcidPlantSave> acidPlants = [];
    public List<OutpostSave> outposts = [];
    public List<OutpostDepotSave> outpostDepots = [];
    public List<BackdropSave> backdrops = [];
    public List<PropSave> props;

    /// <summary>Where loose chunks of ore lie.</summary>
    public List<float> shards = [];

    /// <summary>Which of the <see cref="piles"/> each chunk came from, −1 for none.</summary>
    public List<int> shardPile = [];

    public List<RobotSave> robots = [];
    public List<EnemySave> enemies = [];
    public TreeSave tree = new();
    public HerdSave herd = new();
    public WeatherSave weather = new();
}
