namespace Tarnwel;

/// <summary>
/// A picture in memory on which machinery is painted pixel by pixel while it moves. Its owner copies <see cref="Px"/> into a
/// texture of the same size afterwards. Row 0 is the bottom one. Painting methods take the machine's own x, which is
/// <see cref="X0"/> in the first column, and leave out what lies beyond the picture.
/// </summary>
public sealed partial class PixCanvas
{
    public readonly int W, H;

    /// <summary>The x that the first column stands for.</summary>
    public readonly int X0;

    /// <summary>The pixels, row by row from the bottom.</summary>
    public readonly Color32[] Px;

    public PixCanvas(int w, int h, int x0)
    {
        (W, H, X0) = (w, h, x0);
        Px = new Color32[w * h];
        mask = new bool[w * h];
    }

    /// <summary>Returns the column of an x; it may lie beyond the picture.</summary>
    public int Col(float x) => Maths.RoundInt(x) - X0;
    public static int Row(float y) => Maths.RoundInt(y);

    public void Clear() => Array.Clear(Px);

    public void Dot(float x, float y, Color32 c) => Set(Col(x), Row(y), c);

    void Set(int column, int row, Color32 c)
    {
        if (column >= 0 && column < W && row >= 0 && row < H) Px[column + row * W] = c;
    }

    /// <summary>
    /// Draws a level line from x0 to x1; nothing if x1 is smaller. Both are rounded down, unlike the x of a Dot, which goes to
    /// the nearest column.
    /// </summary>
    public void HLine(float x0, float x1, float y, Color32 c)
    {
        int row = Row(y), from = Math.Max(Maths.FloorInt(x0) - X0, 0), to = Math.Min(Maths.FloorInt(x1) - X0, W - 1);
        if (x1 >= x0 && row >= 0 && row < H && to >= from) Px.AsSpan(from + row * W, to - from + 1).Fill(c);
    }

    /// <summary>Draws an upright line from y0 to y1; nothing if y1 is smaller. Its x is rounded down, as in HLine.</summary>
    public void VLine(float x, float y0, float y1, Color32 c)
    {
        int column = Maths.FloorInt(x) - X0;
        if (y1 < y0 || column < 0 || column >= W) return;
        for (int row = Math.Max(Row(y0), 0), last = Math.Min(Row(y1), H - 1); row <= last; row++) Px[column + row * W] = c;
    }

    /// <summary>Fills a box. Its last column, x1, and its last row, y1, belong to it. All four are rounded down.</summary>
    public void Rect(float x0, float y0, float x1, float y1, Color32 c)
    {
        for (int row = Math.Max((int)y0, 0), last = Math.Min((int)y1, H - 1); row <= last; row++) HLine(x0, x1, row, c);
    }

    public void Line(Vector2 a, Vector2 b, Color32 c)
    {
        for (int i = 0, n = Steps(a, b); i <= n; i++)
        {
            var at = Along(a, b, i, n);
            Dot(at.X, at.Y, c);
        }
    }

    /// <summary>Number of steps from a to b that leaves no gap between pixels.</summary>
    static int Steps(Vector2 a, Vector2 b) => (int)Math.Max(Math.Abs(b.X - a.X), Math.Abs(b.Y - a.Y)) + 1;

    static Vector2 Along(Vector2 a, Vector2 b, int step, int steps) => a + (b - a) * ((float)step / steps);
}
