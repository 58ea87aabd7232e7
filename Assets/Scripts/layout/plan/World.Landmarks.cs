namespace Tarnwel;

// The large things between the caves. They are planned in one go, each side as a row, and built later.
public sealed partial class World
{
    public enum Big { Derelict, Forest, Shaft, Institute, Factory, Pile, Glassworks, Dunes }

    /// <summary>NaN where there is none.</summary>
    [Party] public static float InstituteX = float.NaN, TitanShaftX = float.NaN;

    public const float ARENA = 400;

    /// <summary>Where the boss's open ground begins.</summary>
    [Party] public static float ArenaLo = float.NaN;

    /// <summary>The side of the workshop before the first cave.</summary>
    [Party] public static int Const0FactorySide;

    /// <summary>Ground that large things and doors keep.</summary>
    [Party] public static readonly List<(float lo, float hi)> bigSpans = [], doorSpans = [];

    /// <summary>Ground that small things keep off with a gap.</summary>
    [Party] public static readonly List<(float lo, float hi)> keyBlocks = [];

    /// <summary>The titan's shaft with room for its near wreck; NaN without one.</summary>
    [Party] public static (float lo, float hi) shaftZone = (float.NaN, float.NaN);

    // Planned places, NaN for none.
    public float plannedShaftX = float.NaN, plannedDerelictX = float.NaN, plannedForestX = float.NaN,
        plannedGlassworksX = float.NaN, plannedDunesX = float.NaN;
    public int plannedForestSeed;

    /// <summary>Straits between the islands.</summary>
    [Party] public static readonly List<(float lo, float hi)> StraitPlan = [];

    // Null where this world has none.
    public Forest forest;
    public Derelict derelict;
    public Glassworks glassworks;
    public OracleDunes oracleDunes;
    public SandOracle sandOracle;
}
