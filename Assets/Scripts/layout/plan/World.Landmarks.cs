namespace Tarnwel;

// The large things between the caves. They are planned in one go, each side as a row, and built later.
public sealed partial class World
{
    /// <summary>
    /// The kinds of large things. A Factory is one of the rocket's three workshops, a Pile an iron heap. The Dunes are the sand
    /// oracle's.
    /// </summary>
    public enum Big { Derelict, Forest, Shaft, Institute, Factory, Pile, Glassworks, Dunes }

    /// <summary>World x of the robotics institute and of the titan's shaft; NaN where there is none.</summary>
    [Party] public static float InstituteX = float.NaN, TitanShaftX = float.NaN;

    /// <summary>Width in pixels of the open ground where the boss is fought.</summary>
    public const float ARENA = 400;

    /// <summary>Distance from x = 0 at which the boss's open ground begins; NaN where there is none.</summary>
    [Party] public static float ArenaLo = float.NaN;

    /// <summary>Side on which a workshop may stand before the first caves: −1 or 1; 0 unless the map is newly planned.</summary>
    [Party] public static int Const0FactorySide;

    /// <summary>
    /// Ground that straits keep off. bigSpans is under large things. doorSpans is in front of doors, and around labs, piles,
    /// the backpack workshop, the shaft and other straits; walls and turrets keep off it too.
    /// </summary>
    [Party] public static readonly List<(float lo, float hi)> bigSpans = [], doorSpans = [];

    /// <summary>Ground of the forest, doors and the backpack workshop; the titan's scattered pieces keep off it, with a gap.</summary>
    [Party] public static readonly List<(float lo, float hi)> keyBlocks = [];

    /// <summary>Ground of the titan's shaft and of the pieces of wreck beside it; NaN without a shaft.</summary>
    [Party] public static (float lo, float hi) shaftZone = (float.NaN, float.NaN);

    // Planned places, NaN for none.
    public float plannedShaftX = float.NaN, plannedDerelictX = float.NaN, plannedForestX = float.NaN,
        plannedGlassworksX = float.NaN, plannedDunesX = float.NaN;
    public int plannedForestSeed;

    /// <summary>Both ends (world x) of the water of each strait between the islands, without its beaches.</summary>
    [Party] public static readonly List<(float lo, float hi)> StraitPlan = [];

    // Null where this world has none.
    public Forest forest;
    public Derelict derelict;
    public Glassworks glassworks;
    public OracleDunes oracleDunes;
    public SandOracle sandOracle;
}
