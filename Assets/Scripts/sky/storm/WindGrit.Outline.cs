namespace Tarnwel;

// The outline of the body that the sand meets, row by row, from the ink of its pictures.
public partial class WindGrit
{
    /// <summary>Alpha, of 255, up to which a pixel doesn't count.</summary>
    const int INK = 8;

    /// <summary>
    /// Lo, Hi: first and last column with ink in each row from below, −1 for none. BottomRow, TopRow: the lowest and the highest
    /// row with ink, −1 for none.
    /// </summary>
    sealed record Outline(short[] Lo, short[] Hi, int BottomRow, int TopRow);

    [Lasting(Because.CACHE)] static readonly Dictionary<Sprite, Outline> outlines = [];

    /// <summary>Finds the body's lowest and highest row. Returns false if it has none.</summary>
    bool FindHeight()
    {
        (yMin, yMax) = (float.MaxValue, float.MinValue);
        foreach (var layer in layers)
        {
            if (OutlineOf(layer.Sprite) is not { TopRow: >= 0 } ink) continue;
            float foot = layer.Pos.Y - layer.Sprite.PivotPixels.Y;
            (yMin, yMax) = (Math.Min(yMin, foot + ink.BottomRow), Math.Max(yMax, foot + ink.TopRow + 1));
        }
        return yMin < yMax;
    }

    /// <summary>Finds the body's left and right edge at a height. Returns false if there is nothing of it.</summary>
    bool Edges(float y, out float lo, out float hi)
    {
        (lo, hi) = (float.MaxValue, float.MinValue);
        foreach (var (sprite, at, flip) in layers)
        {
            var pivot = sprite.PivotPixels;
            int row = Maths.FloorInt(y - (at.Y - pivot.Y));
            if (OutlineOf(sprite) is not { } ink || row < 0 || row >= ink.Lo.Length || ink.Lo[row] < 0) continue;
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

    static Outline Trace(Sprite sprite)
    {
        if (Tex.ReadAlpha(sprite, out int wide, out int high) is not { } alpha) return null;
        int low = -1, top = -1;
        short[] left = new short[high], right = new short[high];
        for (int row = 0; row < high; row++)
        {
            var line = alpha.AsSpan(row * wide, wide);
            left[row] = (short)line.IndexOfAnyInRange((byte)(INK + 1), byte.MaxValue);
            right[row] = (short)line.LastIndexOfAnyInRange((byte)(INK + 1), byte.MaxValue);
            if (left[row] < 0) continue;
            if (low < 0) low = row;
            top = row;
        }
        return new(left, right, low, top);
    }
}
