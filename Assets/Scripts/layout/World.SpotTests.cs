namespace Tarnwel;

// What searches for free places ask of a place.
public sealed partial class World
{
    public const float ARENA = 400;

    /// <summary>Least distances to the middle of small things.</summary>
    public static readonly float[] PILE_GAPS = [150], ACID_GAPS = [150];

    public static bool Overlaps(List<(float lo, float hi)> spans, float lo, float hi)
    {
        foreach (var (a, b) in spans)
            if (lo < b && hi > a) return true;
        return false;
    }
}
