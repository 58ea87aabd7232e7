namespace Tarnwel.Engine;

/// <summary>How high a picture of land reaches in each of its columns, in texels from its lower edge.</summary>
sealed class Silhouette
{
    /// <summary>For each column: above "ink" all is clear, and below "solid" nothing shows through.</summary>
    readonly int[] ink, solid;

    public Silhouette(Texture texture, RectInt part)
    {
        (ink, solid) = (new int[part.W], new int[part.W]);
        var row = new Color32[part.W];
        for (int y = 0; y < part.H; y++)
        {
            texture.CopyRow(part.X, part.Y + y, row);
            for (int x = 0; x < row.Length; x++)
            {
                if (row[x].A > 0) ink[x] = y + 1;
                if (row[x].A >= PackedPixels.OPAQUE && solid[x] == y) solid[x] = y + 1;
            }
        }
    }

    /// <summary>
    /// The height of the highest ink and of the lowest gap among the columns from "from" to the one before "to". Columns go on
    /// beyond the picture, as it repeats.
    /// </summary>
    public (int Ink, int Solid) Among(int from, int to)
    {
        int highest = 0, lowest = int.MaxValue, x = (from % ink.Length + ink.Length) % ink.Length;
        for (int left = Math.Min(to - from, ink.Length); left > 0; left--)
        {
            highest = Math.Max(highest, ink[x]);
            lowest = Math.Min(lowest, solid[x]);
            if (++x == ink.Length) x = 0;
        }
        return (highest, lowest);
    }
}
