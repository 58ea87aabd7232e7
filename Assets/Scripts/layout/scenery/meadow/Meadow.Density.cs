namespace Tarnwel;

// How dense the grass is at a place: densest near the tree, then thinner towards the rim, with bald patches.
public sealed partial class Meadow
{
    /// <summary>The density that the grass is growing to at a place, from 0 to 1.</summary>
    public float At(float x) => Profile(x, Width);

    /// <summary>The density of the grass that has fully risen there.</summary>
    public float Was(float x) => Profile(x, was);

    /// <summary>
    /// How far a plant has come out of the ground, from 0 to 1. Each has a random number, its roll, and stands where the density
    /// m is above that; "risen" is the density of the grass that has fully risen.
    /// </summary>
    public static float Rise(float m, float risen, float roll)
    {
        const float SETTLED = 0.00001f;
        if (m <= roll) return 0;
        float change = Math.Abs(m - risen);
        return change < SETTLED ? 1 : Maths.Clamp01((m - roll) / change);
    }

    /// <summary>The density at x of a meadow that reaches so many pixels on each side of the tree.</summary>
    float Profile(float x, float width)
    {
        if (!on || InHole(x)) return 0;
        float room = x >= fromX ? stopR - fromX : fromX - stopL;
        float left = Math.Min(width, room) - Math.Abs(x - fromX);
        return left > 0 ? Density(x, left) : 0;
    }

    static bool InHole(float x)
    {
        foreach (var (lo, hi) in holes)
            if (lo <= x && x <= hi) return true;
        return false;
    }

    /// <param name="left">Pixels from here to the rim.</param>
    static float Density(float x, float left)
    {
        const float SMALLEST_PATCH = 5;
        float rim = Maths.Clamp01(1 - left / Math.Max(Cfg.lawnEdge, 1)), most = Maths.Clamp01(Cfg.lawnCenter);
        if (rim <= 0) return most;
        float bald = Ease.Smooth((Noise(x / Math.Max(Cfg.lawnBaldStep, SMALLEST_PATCH)) - BALD_FROM) / BALD_SPAN);
        return Maths.Pow(1 - rim, EDGE_CURVE) * (1 - MathF.Sqrt(rim) * bald * Maths.Clamp01(Cfg.lawnBald)) * most;
    }

    /// <summary>Smooth noise from 0 to 1, with a random value at each whole number. Each party has its own.</summary>
    static float Noise(float u)
    {
        int i = Maths.FloorInt(u), key = unchecked(World.Seed * 7331 + GroundDecor.StandSalt * 131 + i);
        return Maths.Lerp(Hash(key), Hash(unchecked(key + 1)), Ease.Smooth(u - i));
    }

    static float Hash(int i) => Maths.HashBits(unchecked((uint)(i * 73856093) ^ 2654435769));
}
