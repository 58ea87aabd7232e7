namespace Tarnwel;

// Which pixels of a frame are glass.
public static partial class GlassPaint
{
    /// <summary>Minimum number of pixels of a pane; a smaller region may be a lamp or a trim.</summary>
    const int PANE = 20;

    /// <summary>Hues of glass, from cyan to sky blue, on a circle from 0 to 1.</summary>
    const double HUE_FROM = 0.5, HUE_TO = 0.58889;

    /// <summary>Minimum saturation of glass.</summary>
    const double COLORFUL = 0.24;

    [Lasting(Because.SCRATCH)]
    static readonly Stack<int> pending = [];

    /// <summary>Whether a pixel has the colour of glass.</summary>
    public static bool Glass(Color32 c)
    {
        // Most pixels have other hues, and are told apart faster by this.
        if (c.A == 0 || c.B < c.G || c.G <= c.R) return false;
        var (h, _, s) = Hls(c);
        return h is >= HUE_FROM and <= HUE_TO && s >= COLORFUL;
    }

    /// <summary>
    /// The glass of a cabin in one frame, as indices of the picture: all regions that reach up to the bottom of the lowest
    /// pane. What lies below is lamps and trims.
    /// </summary>
    public static List<int> Cabin(ReadOnlySpan<Color32> px, int width, RectInt part)
    {
        var seen = new bool[part.W * part.H];
        var regions = new List<(List<int> Pixels, int Top)>();
        int bottom = int.MaxValue;
        int i = -1;
        for (int y = 0; y < part.H; y++)
            foreach (var pixel in px.Slice((part.Y + y) * width + part.X, part.W))
            {
                i++;
                if (seen[i] || !Glass(pixel)) continue;
                var region = Fill(i, px, width, part, seen, out int top);
                regions.Add((region, top));
                // The first pixel found is of the region's lowest row.
                if (region.Count >= PANE) bottom = Math.Min(bottom, y);
            }
        var glass = new List<int>();
        foreach (var (region, top) in regions)
            if (top >= bottom) glass.AddRange(region);
        return glass;
    }

    /// <summary>Returns the index in the whole picture of the part's pixel number i.</summary>
    static int At(int i, RectInt part, int width) => (part.Y + i / part.W) * width + part.X + i % part.W;

    /// <summary>Finds all glass that touches the pixel, at corners too.</summary>
    static List<int> Fill(int from, ReadOnlySpan<Color32> px, int width, RectInt part, bool[] seen, out int top)
    {
        var region = new List<int>();
        top = 0;
        seen[from] = true;
        pending.Push(from);
        while (pending.TryPop(out int i))
        {
            int x = i % part.W, y = i / part.W;
            region.Add(At(i, part, width));
            top = Math.Max(top, y);
            for (int ny = Math.Max(y - 1, 0); ny <= Math.Min(y + 1, part.H - 1); ny++)
                for (int nx = Math.Max(x - 1, 0); nx <= Math.Min(x + 1, part.W - 1); nx++)
                {
                    int next = ny * part.W + nx;
                    if (seen[next] || !Glass(px[At(next, part, width)])) continue;
                    seen[next] = true;
                    pending.Push(next);
                }
        }
        return region;
    }

    /// <summary>Gives a helmet's glass in one frame the target colour, all but its highlights.</summary>
    static void Visor(Span<Color32> px, int width, RectInt part, Color32 target)
    {
        for (int y = part.Y; y < part.Top; y++)
            foreach (ref var pixel in px.Slice(y * width + part.X, part.W))
                if (Glass(pixel) && Hls(pixel).L < LIGHT) pixel = Repaint(pixel, target, helmet: true);
    }
}
