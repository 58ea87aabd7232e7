namespace Tarnwel;

// Noise that comes out alike on every machine, and a little geometry.
public static partial class RiftArt
{
    const uint MIX = 1274126177;

    /// <summary>Returns a random number from −1 to 1 that depends only on the arguments.</summary>
    public static float Hash(int i, int j, int seed)
    {
        uint a = (uint)(i * 374761393 + j * 668265263 + seed * 1442695041);
        a = (a ^ a >> 13) * MIX;
        return ((a ^ a >> 16) & 0xFFFF) / 32767.5f - 1;
    }

    /// <summary>Returns smooth noise from −1 to 1, with one hill or hollow to a unit.</summary>
    public static float Noise(float x, float y, int seed)
    {
        int i = Maths.FloorInt(x), j = Maths.FloorInt(y);
        float fx = Ease.Smooth(x - i), fy = Ease.Smooth(y - j);
        float a = Maths.LerpUnclamped(Hash(i, j, seed), Hash(i + 1, j, seed), fx);
        float b = Maths.LerpUnclamped(Hash(i, j + 1, seed), Hash(i + 1, j + 1, seed), fx);
        return a + fy * (b - a);
    }

    /// <summary>Returns a random number from 0 to 1 that depends only on the arguments.</summary>
    public static float Grain(int x, int y, int seed) => Maths.HashBits((uint)(seed ^ x * 73856093 ^ y * 19349663));

    /// <summary>Returns the distance from the point p to the segment between a and b.</summary>
    public static float SegmentDistance(Vector2 a, Vector2 b, Vector2 p) => (p - NearestOfSegment(a, b, p)).Length();

    /// <summary>Returns the point of the segment between a and b that is nearest to the point p.</summary>
    public static Vector2 NearestOfSegment(Vector2 a, Vector2 b, Vector2 p)
    {
        var along = b - a;
        return a + along * Maths.Clamp01(Vector2.Dot(p - a, along) / Math.Max(along.LengthSquared(), 0.0001f));
    }

    /// <summary>Returns the direction of v, or the fallback if v isn't longer than the least length.</summary>
    public static Vector2 Unit(Vector2 v, Vector2 fallback, float least = 0)
    {
        float length = v.Length();
        return length > least ? v / length : fallback;
    }
}
