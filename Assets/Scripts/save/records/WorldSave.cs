namespace Tarnwel;

/// <summary>What belongs to the world as a whole.</summary>
[Serializable]
public sealed class WorldSave
{
    /// <summary>A later day than this is taken for damage.</summary>
    const int LAST_DAY = 10_000;

    /// <summary>Number of the party's day, from 1, in whatever biome.</summary>
    [Within(1, LAST_DAY)] public int day = 1;

    /// <summary>Number of the day in this biome, from 1; raids get harder with it. 0 in files that lack it.</summary>
    public int difficultyIndex;

    /// <summary>Seconds since sunrise, or at night since sunset.</summary>
    public float cycleT;

    /// <summary>blood: it is a night with a red sky. More creatures come then, except with raid.bloodDecor.</summary>
    public bool night, blood;

    /// <summary>
    /// shots, hits: numbers of shots at creatures, and of those that hit one. vapors: number of creatures that left a vapour when
    /// they died. vaporSparks: number of the big ones among them, whose vapour has sparks.
    /// </summary>
    [AnySize] public int shots, hits, vapors, vaporSparks;

    /// <summary>The party's id, from which the names of its files are made.</summary>
    public string statsId;

    /// <summary>Seconds of play in the statistics' record of the party.</summary>
    [AnySize] public float statsTime;

    /// <summary>Seconds after nightfall at which a satellite falls tonight.</summary>
    public float satFallAt;

    /// <summary>World x at which the satellite falls; NaN if none falls tonight.</summary>
    public float satFallX = float.NaN;

    /// <summary>Whether a player has seen a boss of this biome.</summary>
    public bool bossSeen;
    public HintClockSave hintClocks = new();
    public PackWorkshopSave workshop = new();

    /// <summary>The oracle, an idol in the dunes that makes a backpack; null in a biome without it.</summary>
    public SandOracleSave oracle;

    /// <summary>The traps from which pets can be freed.</summary>
    public List<DuneTrapSave> petTraps = [];

    /// <summary>Older files hold the trap of the pet "miner" here.</summary>
    public DuneTrapSave minerTrap;

    /// <summary>Keys of the memory chests that are empty.</summary>
    public List<string> chestsTaken = [];

    /// <summary>For each seat, the key of the secret room that its player is in; empty outside.</summary>
    public List<string> inRoom = [];

    /// <summary>The host's hand-set walls of the secret rooms; only in a party that is played over the network.</summary>
    public List<SecretStops.Row> roomStops = [];

    /// <summary>Where the host has moved the parts of units; only in a party that is played over the network.</summary>
    public List<UnitFit.Row> unitFits = [];

    /// <summary>The host's launch keys that change play; only in a party that is played over the network.</summary>
    public List<string> launchKeys = [];

    /// <summary>World x of each single memory plank (a find to collect) that lies on the ground.</summary>
    public List<float> loosePlanks = [];

    /// <summary>Rows of memory planks that lie on the ground.</summary>
    public List<LostPlanksSave> lostPlanks = [];

    /// <summary>Seconds until a gunner may next go for a stroll on the base's left side, and on its right.</summary>
    public float strollLeft, strollRight;

    /// <summary>Seconds of play as the day line of the HUD shows them.</summary>
    [AnySize] public float played;

    /// <summary>True during the tutorial's day, which doesn't count yet.</summary>
    public bool zeroSol;

    /// <summary>First of the party's days on which the wind may bring another heap of iron; 0 while one lies there.</summary>
    public int windPileDue;

    public RaidSave raid = new();
    public AirSave air = new();
    public LawnSave lawn = new();
    public TitanSave titan = new();

    /// <summary>The colossus, a war machine that players board; null in a biome without it.</summary>
    public ColossusSave colossus;
    public AstroSave astro = new();
    public PlacesSave places = new();
    public WarlordSave warlords = new();
    public CavesSave caves = new();
    public TrainingSave training = new();
}
