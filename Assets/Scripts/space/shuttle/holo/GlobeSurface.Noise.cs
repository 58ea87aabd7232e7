namespace Tarnwel;

// Tables of random numbers with a fixed seed. They are made when a globe is first seen.
static partial class GlobeSurface
{
    /// <summary>Size of the tables: numbers to a side of the noise, and numbers in the list of cells.</summary>
    const int NT = 512, CELLS = 4096;

    [Lasting(Because.CACHE)] static float[] noise, grain, cell;

    /// <summary>Returns smooth noise from 0 to 1, which repeats.</summary>
    public static float Noise(float u, float v)
    {
        if (noise == null) Seed();
        return noise[Place(u, v)];
    }

    static float Grain(float u, float v)
    {
        if (grain == null) Seed();
        return grain[Place(u, v)];
    }

    static float Cell(int i)
    {
        if (cell == null) Seed();
        return cell[i & (CELLS - 1)];
    }

    static int Place(float u, float v) => (Maths.FloorInt(v) & (NT - 1)) * NT + (Maths.FloorInt(u) & (NT - 1));

    static void Seed()
    {
        var chance = new Random(5);
        noise = new float[NT * NT];
        Octave(chance, step: 32, weight: 0.55f);
        Octave(chance, step: 16, weight: 0.3f);
        Octave(chance, step: 8, weight: 0.15f);
        (grain, cell) = (Draw(chance, NT * NT), Draw(chance, CELLS));
    }

    static void Octave(Random chance, int step, float weight)
    {
        int side = NT / step;
        float[] knots = Draw(chance, side * side);
        for (int row = 0; row < NT; row++)
        {
            int low = row / step * side, high = (row / step + 1) % side * side;
            float up = Ease.Smooth(row % step / (float)step);
            for (int column = 0; column < NT; column++)
            {
                int left = column / step, right = (left + 1) % side;
                float across = Ease.Smooth(column % step / (float)step);
                noise[row * NT + column] += weight * Maths.LerpUnclamped(Maths.LerpUnclamped(knots[low + left], knots[low + right], across),
                    Maths.LerpUnclamped(knots[high + left], knots[high + right], across), up);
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
