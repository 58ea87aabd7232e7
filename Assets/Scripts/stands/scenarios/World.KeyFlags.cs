namespace Tarnwel;

// What the launch keys asked for. The key reader writes these; the scenarios are set up once the world is built. KeyTable has
// the key of each, and tells what one sees by it.
public partial class World
{
    // Scenes that KeyShows sets up. It and KeyShowsLate run in every boot, not only in that of a new party.
    public bool demo, wallsDemo, ruinsDemo, scalesDemo, yardDemo, labDemo, starshipDemo, flameDemo, saltDemo, titanDemo,
        colossusDemo, inColossusDemo, walkersDemo, blockadeDemo, blockadeTutorial, noCavesDemo, clearedDemo, inTitanDemo, haulDemo;

    // Scenes that KeyShowsLate sets up, at the end of the boot; but TickHunters plays droneDemo and smashDemo.
    public bool bloodNightDemo, pollenDemo, coopDemo, visitedKey, turretDemo, nodeDemo, ironPileDemo, windPileDemo, starterDemo,
        solarFullDemo, reactorDemo, bankDemo, caravanDemo, glassDemo, oracleDemo, wreckDemo, emptyStart, stuckDemo, oreDemo,
        woodsDemo, dunesDemo, crewDemo, gatherDemo, cocoonDemo, satDemo, satNear, thawTest, crawlersDemo, domeDemo, weedDemo,
        parchDemo, lostDemo, beamDemo, squashDemo, droneDemo, smashDemo, domeFightDemo;

    /// <summary>Whether the air is healed, and the whole sky blue, from the start.</summary>
    public bool oxygenDemo;

    // Where the hero begins: at a landmark, which BeginAt describes, or at world x atX if that isn't NaN.
    public bool atForest, atBoard, atInstitute, atCave, atShaft, atEdge, atYard;
    public float atX = float.NaN;

    // Details of the scenes above.
    public bool blockadeFall, titanDieDemo, titanBossDemo, shaftReady, shaftCode, oracleAwake, oracleReady, squashFleas,
        caravanTrip, glassNearly, glassSolve, glassSecret, nukeDemo;

    // Tests that the test ground runs first, and the stand on which it begins.
    public bool boxTest, peckTest, orbFixTest, orbWreck, aimTest, rocketFrogs, orbKillTest, orbDie;
    public Sandbox.Preset startPreset;

    /// <summary>
    /// Scenes with the warlord and with an outpost; null for none. They end with "left" for that side of the base, and "" is the
    /// plain scene: the warlord lands, the outpost stands there asleep.
    /// </summary>
    public string warlordDemo, outpostDemo;

    /// <summary>The pet that is shown, and the pet that is stuck in a dune; null for none.</summary>
    public string petDemo, petTrapDemo;

    /// <summary>The props that are shown in rows, and the one that bites the hero; null for none.</summary>
    public string propShow, propBite;

    /// <summary>
    /// What the backpack workshop shows, such as <see cref="WorkshopShow.READY"/>; 0 for nothing. workshopCell: which of its
    /// cells prints, 1 to 3.
    /// </summary>
    public int workshopDemo, workshopCell = 1;

    /// <summary>
    /// 0 unless the hero begins at a den: then the number of the look that all dens get, from 1, or −1 to leave that to chance.
    /// </summary>
    public int denDemo;

    /// <summary>Level of the tree that is shown under its dome.</summary>
    public int domeDemoLevel = 4;

    /// <summary>
    /// stealLevel: level of the tree that is being stolen, −1 for no theft.
    /// stealSide: side of the map on which it stands, −1 left, 1 right, 0 either.
    /// </summary>
    public int stealLevel = -1, stealSide;

    /// <summary>Spare bodies that the party, new or loaded, has after the boot; −1 to leave their number as it is.</summary>
    public int bodiesKey = -1;

    /// <summary>Ribbons of pollen that are left in orbit; −1 for as many as the party has.</summary>
    int ribbonsKey = -1;

    /// <summary>Whether the party's approved rocket waits in orbit.</summary>
    bool rocketHomeDemo;

    /// <summary>
    /// saltLeft: the salt den was asked for on the left. Without effect: <see cref="ForcedBossSide"/>, which puts the den there,
    /// comes from the key itself. secondBeside: the second player begins beside the first.
    /// </summary>
    internal bool saltLeft, secondBeside;

    // Tests for two players: they stay near each other, call for help, or ride in a titan that dies. The times are seconds at
    // which the second player comes, leaves, opens the factory and boards the titan, 0 for never; coopDie tells whose hero falls
    // when.
    internal bool coopNear, coopSos, coopTitanDie;
    internal float coopJoinAt, coopLeaveAt, coopShopAt, coopTitanAt;
    internal readonly List<(int Seat, float At)> coopDie = [];

    /// <summary>Game seconds after which a run with "--sim" ends.</summary>
    internal float simLength = 240;

    /// <summary>
    /// A long run that counts what piles up: soakMinutes is its length, soakEvery the time between two counts, in game minutes.
    /// </summary>
    bool soakOn;
    float soakMinutes = 60, soakEvery = 5;

    /// <summary>File for the full text behind this run's fingerprints, to be compared with that of its twin.</summary>
    string twinDumpPath;

    /// <summary>What of the acid plants is shown, such as <see cref="AcidShow.SHOW"/>; 0 for nothing.</summary>
    public int acidFruitDemo;

    /// <summary>Whether creatures and robots keep dying around the hero.</summary>
    internal bool boomDemo;

    /// <summary>Whether samples of the machines' lamps blink in a row, and whether they signal SOS.</summary>
    internal bool blinkDemo, blinkSos;

    /// <summary>Seconds between two blows to the hero, 0 for none.</summary>
    internal float hurtLoop;

    /// <summary>
    /// Whether night falls two seconds after the start. The garden stand then opens dark, and "--aurora" brings creatures.
    /// </summary>
    public bool NightDemo;

    /// <summary>Whether the base is whole from the start instead of in ruins.</summary>
    public bool Pristine;

    /// <summary>Whether the ground is transparent.</summary>
    internal bool xray;

    /// <summary>
    /// NoseView: marks creatures' noses and frames whom they can hit. PartTrace, OrbTrace: log what turrets' parts and orbs do,
    /// and let the turret yard open with them.
    /// </summary>
    [Lasting(Because.LAUNCH_KEY)] public static bool NoseView, PartTrace, OrbTrace;

    /// <summary>Whether the day's clock stands still in the middle of a clear night.</summary>
    public bool StarsDemo;
}
