namespace Tarnwel;

/// <summary>What belongs to the world as a whole.</summary>
[Serializable]
public sealed class WorldSave
{
    /// <summary>Number of days after which nobody has played on: more than 1,300 hours.</summary>
    const int LAST_DAY = 10_000;

    [Within(1, LAST_DAY)] public int day = 1;

    /// <summary>The day by which raids are measured. In a new biome it begins again at 1.</summary>
    public int difficultyIndex;

    /// <summary>Seconds since sunrise, or at night since sunset.</summary>
    public float cycleT;

    /// <summary>blood: the sky is red tonight, and more creatures come.</summary>
    public bool night, blood;

    /// <summary>
    /// Numbers of shots and of hits, of creatures that left a vapour when they died, and of the big ones among these.
    /// </summary>
    [AnySize] public int shots, hits, vapors, vaporSparks;

    /// <summary>The party's name, after which its files are called.</summary>
    public string statsId;

    /// <summary>Seconds of play in the statistics' record of the party.</summary>
    [AnySize] public float statsTime;

    /// <summary>Seconds after nightfall at which a satellite falls tonight.</summary>
    public float satFallAt;

    /// <summary>Place where it falls; NaN if none falls.</summary>
    public float satFallX = float.NaN;

    /// <summary>Whether a player has seen a boss of this biome.</summary>
    public bool bossSeen;
    public HintClockSave hintClocks = new();
    public PackWorkshopSave workshop = new();
    public SandOracleSave oracle;
    public List<DuneTrapSave> petTraps = [];

    /// <summary>Older files hold the miner's trap here.</summary>
    public DuneTrapSave minerTrap;

    /// <summary>Memory chests that are empty.</summary>
    public List<string> chestsTaken = [];

    /// <summary>For each seat, the secret room that its player is in; empty outside.</summary>
    public List<string> inRoom = [];

    /// <summary>The host's hand-set walls of the secret rooms; only in a party that is played over the network.</summary>
    public List<SecretStops.Row> roomStops = [];

    /// <summary>The host's edits of the fit book; only in a party that is played over the network.</summary>
    public List<UnitFit.Row> unitFits = [];

    /// <summary>Where memory planks (collected finds) lie.</summary>
    public List<float> loosePlanks = [];

    public List<LostPlanksSave> lostPlanks = [];

    /// <summary>Seconds until the gunners on each side next go for a stroll.</summary>
    public float strollLeft, strollRight;

    /// <summary>Seconds of play as the day line of the HUD shows them.</summary>
    [AnySize] public float played;

    /// <summary>True during the tutorial's day, which doesn't count yet.</summary>
    public bool zeroSol;

    /// <summary>The sol (day of the planet) from which on the wind may bring another heap of iron.</summary>
    public int windPileDue;

    public RaidSave raid = new();
    public AirSave air = new();
    public LawnSave lawn = new();
    public TitanSave titan = new();
    public ColossusSave colossus;
    public AstroSave astro = new();
    public PlacesSave places = new();
    public WarlordSave warlords = new();
    public CavesSave caves = new();
    public TrainingSave training = new();
}
