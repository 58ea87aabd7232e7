namespace Tarnwel;

/// <summary>
/// The whole party as its file holds it. The names of the fields are the keys of the file, in this order. The lists of a full
/// base hold 630 things together, the longest of them 31. In all records, x is a place on the map in pixels from its middle, side
/// is −1 for left and 1 for right, a variant is the number of a thing's look, and a name that ends in T holds seconds.
/// </summary>
[Serializable]
[MostItems(each: LONGEST, together: 10_000)]
public sealed class SaveData
{
    public const int VERSION = 5;

    /// <summary>Maximum number of entries that a list may have: a file with a longer one can't be read again.</summary>
    public const int LONGEST = 2000;

    public int version;

    /// <summary>Launch keys with which a developer first saved this party; empty if none has.</summary>
    public string debugLaunch;

    /// <summary>When the file was written, by the player's own clock.</summary>
    public string stamp;

    /// <summary>
    /// The biome that the party is in, by its <see cref="BiomeCard.Key"/>, and which one of its journey that is, from 1.
    /// </summary>
    public string biome;
    public int biomeVisit;

    /// <summary>The biomes that the party has left.</summary>
    public List<BiomeStoreSave> atlas = [];

    public WorldSave world = new();
    public HeroSave hero = new();
    public SecondSave secondSeat = new();

    /// <summary>Number of memory planks (collected finds) that are stored at the base.</summary>
    public int plankBank;

    /// <summary>One bit for each step of the story that the party has done, so that no hint leads to it any more.</summary>
    [AnySize] public int hintsDone;

    public PetHallSave pets = new();

    /// <summary>Grams that are paid at each annex of the base.</summary>
    public List<float> annex = [];

    /// <summary>How ruined each of <see cref="World.Decays"/> is, from 0 (whole) to 1.</summary>
    public List<float> ruin = [];

    /// <summary>Whether a chunk of iron is in the factory, or on its way in.</summary>
    public bool factoryLoaded;

    /// <summary>Which plates of the ore belt carry a chunk.</summary>
    public List<bool> belt = [];

    /// <summary>Grams in the charge station.</summary>
    public float station;

    /// <summary>True once the station has begun to give its energy, which it does to the last gram.</summary>
    public bool stationEmptying;

    public ReactorSave reactor = new();
    public CaravanSave caravan = new();
    public GlassworksSave glassworks = new();
    public DroneSave drone = new();
    public RocketSave rocket = new();
    public List<WallSave> walls = [];
    public FenceSave fence;

    /// <summary>The deposits of iron.</summary>
    public List<DepositSave> ore = [];

    /// <summary>The rocks, each over a vein of crystal.</summary>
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

    /// <summary>Null if the file has none: props are then placed at random, as in a new world.</summary>
    public List<PropSave> props;

    /// <summary>World x of each loose chunk of ore.</summary>
    public List<float> shards = [];

    /// <summary>For each of the <see cref="shards"/>: index of its heap in <see cref="piles"/>, −1 for none.</summary>
    public List<int> shardPile = [];

    public List<RobotSave> robots = [];
    public List<EnemySave> enemies = [];
    public TreeSave tree = new();
    public HerdSave herd = new();
    public WeatherSave weather = new();
}
