namespace Tarnwel;

// The outline of the body that the sand meets, row by row, from the ink (the opaque pixels) of its pictures.
public partial class WindGrit
{
    /// <summary>Alpha, 0 to 255, above which a pixel counts as ink.</summary>
    const int INK = 8;

    /// <summary>The ink of a picture that isn't mirrored. Rows count from its lower edge, columns from its left one.</summary>
    /// <param name="Lo">For each row, the first column with ink; −1 if the row has none.</param>
    /// <param name="Hi">For each row, the last column with ink; −1 if the row has none.</param>
    /// <param name="BottomRow">Lowest row with ink; −1 for a picture without ink.</param>
    /// <param name="TopRow">Highest row with ink; −1 for a picture without ink.</param>
    sealed record Outline(short[] Lo, short[] Hi, int BottomRow, int TopRow);

    /// <summary>Outlines found so far; null for a picture whose pixels can't be read.</summary>
    [Lasting(Because.CACHE)] static readonly Dictionary<Sprite, Outline> outlines = [];

    /// <summary>Sets yMin and yMax to world y of the body's lower and upper edge. Returns false if it has no ink.</summary>
    bool FindHeight()
    {
        (yMin, yMax) = (float.MaxValue, float.MinValue);
        foreach (var layer in layers)
        {
            if (OutlineOf(layer.Sprite) is not { TopRow: >= 0 } ink) continue;
            float lowerEdge = layer.Pos.Y - layer.Sprite.PivotPixels.Y;
            (yMin, yMax) = (Math.Min(yMin, lowerEdge + ink.BottomRow), Math.Max(yMax, lowerEdge + ink.TopRow + 1));
        }
        return yMin < yMax;
    }

    /// <summary>Finds world x of the body's left and right edge at world y. Returns false if it has no ink there.</summary>
    bool Edges(float y, out float lo, out float hi)
    {
        (lo, hi) = (float.MaxValue, float.MinValue);
        foreach (var (sprite, at, flip) in layers)
        {
            var pivot = sprite.PivotPixels;
            int row = Maths.FloorInt(y - (at.Y - pivot.Y));
            if (OutlineOf(sprite) is not { } ink || row < 0 || row >= ink.Lo.Length || ink.Lo[row] < 0) continue;

            // In a mirrored picture the columns run from its pivot the other way, so Hi is on the left.
            lo = Math.Min(lo, flip ? at.X + pivot.X - ink.Hi[row] - 1 : at.X - pivot.X + ink.Lo[row]);
            hi = Math.Max(hi, flip ? at.X + pivot.X - ink.Lo[row] : at.X - pivot.X + ink.Hi[row] + 1);
        }
        return lo < hi;
    }

    static Outline OutlineOf(Sprite sprite)
    {
        if (!outlines.TryGetValue(sprite, out var known)) outlines[sprite] = known = Trace(sprite);
        return known;
    }

    /// <summary>Reads a picture's outline from its pixels; null if they can't be read.</summary>
    static Outline Trace(Sprite sprite)
    {
        if (Tex.ReadAlpha(sprite, out int wide, out int high) is not { } alpha) return null;
        int bottom = -1, top = -1;
        short[] left = new short[high], right = new short[high];
        for (int row = 0; row < high; row++)
        {
            var line = alpha.AsSpan(row * wide, wide);
            left[row] = (short)line.IndexOfAnyInRange((byte)(INK + 1), byte.MaxValue);
            right[row] = (short)line.LastIndexOfAnyInRange((byte)(INK + 1), byte.MaxValue);
            if (left[row] < 0) continue;
            if (bottom < 0) bottom = row;
            top = row;
        }
        return new(left, right, bottom, top);
    }
}
