namespace Tarnwel;

// Larger shapes: first the mask says which pixels they cover, then those are filled or shaded.
public sealed partial class PixCanvas
{
    /// <summary>
    /// The pixels that the last shape covers. Valid only within its box (from mx0, my0 to mx1, my1); what lies outside is left
    /// from older shapes.
    /// </summary>
    readonly bool[] mask;
    int mx0, my0, mx1 = -1, my1 = -1;

    /// <summary>The x at which a row crosses the outline, from left to right.</summary>
    float[] cross = new float[16];

    /// <summary>Sets the mask to a closed polygon. Its outline always shows, however thin the shape is.</summary>
    public void Poly(params ReadOnlySpan<Vector2> pts)
    {
        if (pts.IsEmpty)
        {
            MaskBegin(0, 0, -1, -1);
            return;
        }
        Vector2 low = pts[0], high = low;
        foreach (var p in pts) (low, high) = (Vector2.Min(low, p), Vector2.Max(high, p));
        int left = Maths.FloorInt(low.X) - X0 - 1, right = Maths.CeilInt(high.X) - X0 + 1;
        MaskBegin(left, Maths.FloorInt(low.Y) - 1, right, Maths.CeilInt(high.Y) + 1);
        for (int row = my0; row <= my1; row++) Scan(pts, row);
        for (int i = 0; i < pts.Length; i++) Trace(pts[i], pts[(i + 1) % pts.Length]);
    }

    void Scan(ReadOnlySpan<Vector2> pts, int row)
    {
        int n = 0;
        for (int i = 0; i < pts.Length; i++)
        {
            Vector2 a = pts[i], b = pts[(i + 1) % pts.Length];
            if (a.Y <= row == b.Y <= row) continue;
            if (n == cross.Length) Array.Resize(ref cross, n * 2);
            float x = a.X + (b.X - a.X) * (row - a.Y) / (b.Y - a.Y);
            int at = n++;
            for (; at > 0 && cross[at - 1] > x; at--) cross[at] = cross[at - 1];
            cross[at] = x;
        }
        for (int i = 0; i + 1 < n; i += 2)
        {
            int from = Math.Max(Maths.CeilInt(cross[i] - 0.5f) - X0, mx0);
            int to = Math.Min(Maths.FloorInt(cross[i + 1] + 0.5f) - X0, mx1);
            if (to >= from) mask.AsSpan(from + row * W, to - from + 1).Fill(true);
        }
    }

    void Trace(Vector2 a, Vector2 b)
    {
        for (int i = 0, n = Steps(a, b); i <= n; i++)
        {
            var at = Along(a, b, i, n);
            int column = Col(at.X), row = Row(at.Y);
            if (InBox(column, row)) mask[column + row * W] = true;
        }
    }

    /// <summary>Sets the mask to a box whose corners are cut off by this many pixels.</summary>
    public void Box(float x0, float y0, float x1, float y1, float cut) => Poly(
        new(x0 + cut, y0), new(x1 - cut, y0), new(x1, y0 + cut), new(x1, y1 - cut),
        new(x1 - cut, y1), new(x0 + cut, y1), new(x0, y1 - cut), new(x0, y0 + cut));

    /// <summary>Sets the mask to an ellipse, and paints nothing yet.</summary>
    public void Ellipse(float cx, float cy, float rx, float ry)
    {
        MaskBegin(Col(cx - rx) - 1, Row(cy - ry) - 1, Col(cx + rx) + 1, Row(cy + ry) + 1);
        (rx, ry) = (Math.Max(rx, 0.5f), Math.Max(ry, 0.5f));
        for (int row = my0; row <= my1; row++)
            for (int column = mx0; column <= mx1; column++)
            {
                float x = (X0 + column - cx) / rx, y = (row - cy) / ry;
                mask[column + row * W] = x * x + y * y <= 1.05f;
            }
    }

    /// <summary>Paints the shape in the mask, not the whole picture, in one colour.</summary>
    public void Fill(Color32 c)
    {
        for (int row = my0; row <= my1; row++)
            for (int column = mx0; column <= mx1; column++)
                if (mask[column + row * W]) Px[column + row * W] = c;
    }

    /// <summary>
    /// Fills the shape with a ramp and gives it bright and dark edges, as if lit from the upper left. Between them a round shape
    /// looks like a cylinder, another one flat.
    /// </summary>
    /// <param name="ramp">Four colours, from dark to bright.</param>
    public void Shade(Color32[] ramp, bool round)
    {
        Fill(ramp[1]);
        if (round)
            for (int row = my0; row <= my1; row++) Bend(row, ramp);
        for (int row = my0; row <= my1; row++)
            for (int column = mx0; column <= mx1; column++)
                if (mask[column + row * W] && Rim(column, row, ramp) is { } c) Px[column + row * W] = c;
    }

    /// <summary>Shades one row like a cylinder's: lit with a bright streak at the left, dark at the right.</summary>
    void Bend(int row, Color32[] ramp)
    {
        if (mx1 < mx0) return;
        var cells = mask.AsSpan(row * W + mx0, mx1 - mx0 + 1);
        if (cells.Count(true) <= 3) return;
        int first = cells.IndexOf(true), last = cells.LastIndexOf(true);
        for (int i = first; i <= last; i++)
        {
            if (!cells[i]) continue;
            float across = (float)(i - first) / (last - first);
            if (across < 0.3f) Px[row * W + mx0 + i] = ramp[across is > 0.18f and < 0.24f ? 3 : 2];
            else if (across > 0.78f) Px[row * W + mx0 + i] = ramp[0];
        }
    }

    /// <summary>
    /// Colour of an edge pixel; null inside the shape. The upper edge counts before the dark ones to the right and below, and
    /// those before the left one.
    /// </summary>
    Color32? Rim(int x, int y, Color32[] ramp)
    {
        if (!Covered(x, y + 1)) return ramp[3];
        if (!Covered(x + 1, y) || !Covered(x + 2, y) || !Covered(x, y - 1)) return ramp[0];
        return Covered(x - 1, y) ? null : ramp[2];
    }

    bool Covered(int x, int y) => InBox(x, y) && mask[x + y * W];
    bool InBox(int x, int y) => x >= mx0 && x <= mx1 && y >= my0 && y <= my1;

    /// <summary>Begins an empty mask within a box.</summary>
    void MaskBegin(int x0, int y0, int x1, int y1)
    {
        (mx0, my0, mx1, my1) = (Math.Max(0, x0), Math.Max(0, y0), Math.Min(W - 1, x1), Math.Min(H - 1, y1));
        if (mx1 < mx0) return;
        for (int row = my0; row <= my1; row++) mask.AsSpan(mx0 + row * W, mx1 - mx0 + 1).Clear();
    }
}
