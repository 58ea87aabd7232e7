namespace Tarnwel;

// What searches for free places ask of a place.
public sealed partial class World
{
    public const float ARENA = 400;
    public const float ACID_APART = 900;

    /// <summary>Least distances to the middle of small things.</summary>
    public static readonly float[] PILE_GAPS = [150], ACID_GAPS = [150];

    /// <summary>Where free ground starts behind the first cave.</summary>
    [Unbuilt] public static float FirstBandLo => 0;

    /// <summary>Ground near a cave that belongs to it.</summary>
    [Unbuilt] public static float CaveFree => 0;

    /// <summary>Ground that belongs to doors, and to the oracle.</summary>
    [Unbuilt] public static (float lo, float hi) CabinDoor(float x) => (x, x);
    [Unbuilt] public static (float lo, float hi) ForestDoor(float x) => (x, x);
    [Unbuilt] public static (float lo, float hi) OracleSpan(float x) => (x, x);

    public static bool Overlaps(List<(float lo, float hi)> spans, float lo, float hi)
    {
        foreach (var (a, b) in spans)
            if (lo < b && hi > a) return true;
        return false;
    }

    /// <summary>The whole silhouette lies between two distances.</summary>
    [Unbuilt] public static bool Within(float at, Layout.Bulk shape, float lo, float hi) => false;
    [Unbuilt] public bool InForest(float x) => false;

    /// <summary>Belongs to this biome.</summary>
    [Unbuilt] public static bool InDeck(PropKit.Kind kind) => false;

    /// <summary>No acid plant is so near.</summary>
    [Unbuilt] public static bool AcidApart(float x, float apart) => true;
    [Unbuilt] public bool BeyondWalls(float x, float half) => true;
}
