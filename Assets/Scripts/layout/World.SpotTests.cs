namespace Tarnwel;

// What searches for free places ask of a place.
public sealed partial class World
{
    public const float ARENA = 400;
    public const float ACID_APART = 900;

    /// <summary>Least distances to the middle of small things.</summary>
    public static readonly float[] PILE_GAPS = [150], ACID_GAPS = [150];

    public static bool Overlaps(List<(float lo, float hi)> spans, float lo, float hi)
    {
        foreach (var (a, b) in spans)
            if (lo < b && hi > a) return true;
        return false;
    }

    /// <summary>No acid plant is so near.</summary>
    [Unbuilt] public static bool AcidApart(float x, float apart) => true;
    [Unbuilt] public bool BeyondWalls(float x, float half) => true;
}
