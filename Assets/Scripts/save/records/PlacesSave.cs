namespace Tarnwel;

/// <summary>
/// Where the planner put the large things, so that a party finds them there again. Each has its x in the world; NaN for what the
/// party doesn't have, or what its file is too old to name.
/// </summary>
[Serializable]
public sealed class PlacesSave
{
    /// <summary>
    /// The outer limit for places: pixels from the middle of the map that no end of it reaches. (The attribute's "Beyond" is the
    /// inner limit.)
    /// </summary>
    internal const double OUTERMOST = 50_000;

    /// <summary>Pixels from the middle of the headquarters between which the buildings of its row stand.</summary>
    internal const double ROW = 2000, BESIDE = 100;

    /// <summary>Pixels from the middle of the headquarters within which no large thing of the land stands.</summary>
    internal const double BASE = 1000;

    [Within(-OUTERMOST, OUTERMOST, Beyond = BASE)] public float forestX = float.NaN;
    [AnySize] public int forestSeed;

    [Within(-OUTERMOST, OUTERMOST, Beyond = BASE)]
    public float derelictX = float.NaN, glassworksX = float.NaN, oracleDunesX = float.NaN;

    /// <summary>Side of the headquarters on which the day board stands: −1 left, 1 right; 0 if the file doesn't tell.</summary>
    public int boardSide;

    [Within(-ROW, ROW, Beyond = BESIDE)] public float boardX = float.NaN;

    /// <summary>
    /// instituteX: the ruin that shows the code of the titan's shaft. hiveX, and below carouselX and smelterX: the three
    /// workshops that make the rocket's parts.
    /// </summary>
    [Within(-OUTERMOST, OUTERMOST, Beyond = BASE)] public float instituteX = float.NaN, hiveX = float.NaN;

    /// <summary>
    /// Unlike others of its size, the shaft may lie at the base: --haul has it there, to show how the titan's parts are hauled.
    /// </summary>
    [Within(-OUTERMOST, OUTERMOST, Beyond = BESIDE)] public float titanShaftX = float.NaN;

    [Within(-ROW, ROW, Beyond = BESIDE)] public float launchX = float.NaN;
    [Within(-OUTERMOST, OUTERMOST, Beyond = BASE)] public float carouselX = float.NaN, smelterX = float.NaN;

    /// <summary>Pixels that the map is longer on the quiet side (safeExtra), and on the boss's side, left or right (rubberRight).</summary>
    [Within(0, 50_000)] public float safeExtra = float.NaN, rubberRight = float.NaN;

    /// <summary>Caves on each side, and pixels from one to the next; 0 in older files, whose map follows the settings.</summary>
    [Within(0, World.MAX_CAVES)] public int caves;
    [Within(0, 10_000)] public float caveStep;

    /// <summary>Side of the headquarters on which the boss's den lies, −1 or 1.</summary>
    public int bossSide;

    /// <summary>The base's robot factory and its charge station.</summary>
    [Within(-ROW, ROW, Beyond = BESIDE)] public float factoryX = float.NaN, stationX = float.NaN;

    /// <summary>Side on which the launch tower stands, −1 or 1; 0 in older files.</summary>
    public int launchSide;

    /// <summary>Dens of peaceful animals behind the first caves. Those of the forest and the dunes follow.</summary>
    public List<DenSave> dens = [];
    [Within(-OUTERMOST, OUTERMOST, Beyond = BASE)] public float woodsDenX = float.NaN;
    public int woodsDenVariant;
    [Within(-OUTERMOST, OUTERMOST, Beyond = BASE)] public float dunesDenX = float.NaN;

    /// <summary>Places for walls on each side, as distances from the middle of the map, the nearest first.</summary>
    public List<float> wallsLeft = [];
    public List<float> wallsRight = [];

    /// <summary>World x of the straits' middles.</summary>
    public List<float> straits = [];

    /// <summary>Kind of each piece of scenery; sceneryXs has its x at the same index.</summary>
    public List<string> sceneryKinds = [];
    public List<float> sceneryXs = [];

    /// <summary>The party's <see cref="World.Seed"/>; 0 in files that lack it.</summary>
    [AnySize] public int seed;
}
