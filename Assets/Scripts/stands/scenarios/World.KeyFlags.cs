namespace Tarnwel;

/// <summary>
/// What the launch keys asked for. The key reader writes these; the scenarios are set up once the world is built.
/// </summary>
public partial class World
{
    // Set up before the party begins.
    public bool demo, wallsDemo, ruinsDemo, scalesDemo, yardDemo, labDemo, starshipDemo, flameDemo, saltDemo, titanDemo,
        colossusDemo, inColossusDemo, walkersDemo, blockadeDemo, blockadeWalls, noCavesDemo, clearedDemo, inTitanDemo, haulDemo;

    // Set up at the end of the boot.
    public bool bloodNightDemo, pollenDemo, coopDemo, visitedKey, turretDemo, nodeDemo, ironPileDemo, windPileDemo, starterDemo,
        solarFullDemo, reactorDemo, bankDemo, caravanDemo, glassDemo, oracleDemo, wreckDemo, emptyStart, stuckDemo, oreDemo,
        woodsDemo, dunesDemo, crewDemo, gatherDemo, cocoonDemo, satDemo, satNear, thawTest, crawlersDemo, domeDemo, weedDemo,
        parchDemo, lostDemo, beamDemo, squashDemo, droneDemo, smashDemo, oxygenDemo, domeFightDemo;

    // Where the hero begins.
    public bool atForest, atBoard, atInstitute, atCave, atShaft, atEdge, atYard;
    public float atX = float.NaN;

    // How a scenario goes.
    public bool blockadeFall, titanDieDemo, titanBossDemo, shaftReady, shaftCode, oracleAwake, oracleReady, squashFleas,
        caravanTrip, glassNearly, glassSolve, glassSecret, nukeDemo;

    // What the test ground runs first, and on which stand.
    public bool boxTest, peckTest, orbFixTest, orbWreck, aimTest, rocketFrogs, orbKillTest, orbDie;
    public Sandbox.Preset startPreset;

    public string warlordDemo, outpostDemo, petDemo, petTrapDemo, propShow, propBite;

    /// <summary>The backpack workshop: 1 plain, 2 ready, 3 handing over, 4 printing at a cell, 5 guests at its dome.</summary>
    public int workshopDemo, workshopCell = 1;

    /// <summary>A den of this biome, −1 for any, 0 for none.</summary>
    public int denDemo;
    public int domeDemoLevel = 4;

    /// <summary>How far the tree's theft has come, −1 for none, and to which side.</summary>
    public int stealLevel = -1, stealSide;
    public int bodiesKey = -1;

    /// <summary>The salt den's boss is on the left; the second player begins beside him.</summary>
    bool saltLeft, secondBeside;

    // Two players: near each other, calling for help, in a titan that dies. When the second one comes and leaves, who
    // opens the factory and who climbs into the titan when, and whose hero falls at which second.
    bool coopNear, coopSos, coopTitanDie;
    float coopJoinAt, coopLeaveAt, coopShopAt, coopTitanAt;
    internal readonly List<(int Seat, float At)> coopDie = [];

    /// <summary>How many seconds a simulated run lasts.</summary>
    float simLength = 240;

    /// <summary>A long run that counts what piles up: for how many minutes, and the seconds between two counts.</summary>
    bool soakOn;
    float soakMinutes = 60, soakEvery = 5;

    /// <summary>Where a twin of this run writes its fingerprints.</summary>
    string twinDumpPath;

    /// <summary>1 shows acid plants, 2 tests them too.</summary>
    public int acidFruitDemo;

    /// <summary>Whether creatures and robots keep dying around the hero.</summary>
    internal bool boomDemo;

    /// <summary>Whether the machines' lamps are shown, and whether they call for help.</summary>
    internal bool blinkDemo, blinkSos;

    /// <summary>Seconds between two blows to the hero, 0 for none.</summary>
    internal float hurtLoop;

    /// <summary>The night scenario: the garden stand opens at night, the aurora shows all its breeds.</summary>
    public bool NightDemo;

    /// <summary>The base is whole from the start instead of in ruins.</summary>
    public bool Pristine;

    /// <summary>The ground can be seen through.</summary>
    internal bool xray;

    /// <summary>Shows where creatures feel the ground ahead; reports on robots' parts, and on turrets' orbs.</summary>
    [Lasting(Because.LAUNCH_KEY)] public static bool NoseView, PartTrace, OrbTrace;

    /// <summary>The day's clock stands still in the middle of a clear night.</summary>
    public bool StarsDemo;
}
