namespace Tarnwel;

/// <summary>
/// Soft noise that tiles without a seam: a square grid of random heights, with smooth slopes between them.
/// </summary>
sealed class NoiseGrid
{
    readonly float[] heights;
    readonly int size;

    /// <param name="size">Random heights along each side.</param>
    public NoiseGrid(Random random, int size)
    {
        (heights, this.size) = (new float[size * size], size);
        for (int i = 0; i < heights.Length; i++) heights[i] = (float)random.NextDouble();
    }

    /// <summary>The height for a pixel of a square texture, from 0 to 1.</summary>
    /// <param name="side">Pixels along each side of the texture, over which the grid is spread.</param>
    public float At(int x, int y, int side)
    {
        float u = x * size / (float)side, v = y * size / (float)side;
        int left = (int)u, low = (int)v;
        return Maths.Lerp(Row(low), Row(low + 1), Ease.Smooth(v - low));

        float Row(int row) => Maths.Lerp(Knot(left, row), Knot(left + 1, row), Ease.Smooth(u - left));
        float Knot(int column, int row) => heights[row % size * size + column % size];
    }
}
