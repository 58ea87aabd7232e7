namespace Tarnwel;

// Tables of random numbers with a fixed seed. They are made when a globe first opens.
static partial class GlobeSurface
{
    /// <summary>Width and height of the two square tables, and number of random numbers for blocks.</summary>
    const int TABLE_SIDE = 512, BLOCKS = 4096;

    /// <summary>Smooth noise, a random number for each pixel, and one for each block of a city or a skyline.</summary>
    [Lasting(Because.CACHE)] static float[] noise, perPixel, perBlock;

    /// <summary>Returns smooth noise, 0 to 1. u and v are pixels, not shares; it repeats after TABLE_SIDE of them.</summary>
    public static float Noise(float u, float v)
    {
        if (noise == null) Seed();
        return noise[Place(u, v)];
    }

    /// <summary>Returns the random number of a pixel.</summary>
    static float PixelNoise(float u, float v)
    {
        if (perPixel == null) Seed();
        return perPixel[Place(u, v)];
    }

    /// <summary>
    /// Returns the random number of a block. To get a second one for the same block, callers add a number of their own to i.
    /// </summary>
    static float BlockNoise(int i)
    {
        if (perBlock == null) Seed();
        return perBlock[i & (BLOCKS - 1)];
    }

    /// <summary>Returns the index of a point in a square table, which repeats in both directions.</summary>
    static int Place(float u, float v) =>
        (Maths.FloorInt(v) & (TABLE_SIDE - 1)) * TABLE_SIDE + (Maths.FloorInt(u) & (TABLE_SIDE - 1));

    /// <summary>Makes the tables in the background. If they are needed before that is done, they are made once more.</summary>
    public static void SeedAhead()
    {
        if (perBlock == null) Task.Run(Seed);
    }

    /// <summary>Makes the noise from which all planets are painted, always the same.</summary>
    static void Seed()
    {
        var chance = new Random(5);
        var smooth = new float[TABLE_SIDE * TABLE_SIDE];
        Octave(smooth, chance, step: 32, weight: 0.55f);
        Octave(smooth, chance, step: 16, weight: 0.3f);
        Octave(smooth, chance, step: 8, weight: 0.15f);
        (noise, perPixel, perBlock) = (smooth, Draw(chance, TABLE_SIDE * TABLE_SIDE), Draw(chance, BLOCKS));
    }

    /// <summary>Adds noise whose random values lie "step" pixels apart, smoothly joined.</summary>
    static void Octave(float[] smooth, Random chance, int step, float weight)
    {
        int side = TABLE_SIDE / step;
        float[] knots = Draw(chance, side * side);
        for (int row = 0; row < TABLE_SIDE; row++)
        {
            int low = row / step * side, high = (row / step + 1) % side * side;
            float up = Ease.Smooth(row % step / (float)step);
            for (int column = 0; column < TABLE_SIDE; column++)
            {
                int left = column / step, right = (left + 1) % side;
                float across = Ease.Smooth(column % step / (float)step);
                float below = Maths.LerpUnclamped(knots[low + left], knots[low + right], across);
                float above = Maths.LerpUnclamped(knots[high + left], knots[high + right], across);
                smooth[row * TABLE_SIDE + column] += weight * Maths.LerpUnclamped(below, above, up);
            }
        }
    }

    static float[] Draw(Random chance, int count)
    {
        var values = new float[count];
        for (int i = 0; i < count; i++) values[i] = chance.NextSingle();
        return values;
    }
}
