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
        parchDemo, lostDemo, beamDemo, squashDemo, droneDemo;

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

    /// <summary>1 shows acid plants, 2 tests them too.</summary>
    public int acidFruitDemo;

    /// <summary>The night scenario: the garden stand opens at night, the aurora shows all its breeds.</summary>
    public bool NightDemo;

    /// <summary>The day's clock stands still in the middle of a clear night.</summary>
    public bool StarsDemo;
}
