namespace Tarnwel;

// The parts that pictures of machines are made of. Parameters called t are thicknesses in pixels.
public sealed partial class PixCanvas
{
    /// <summary>Copies a picture, row 0 at the bottom, its middle at x.</summary>
    public void Blit(ReadOnlySpan<Color32> src, int w, int h, float x, float bottom, bool flip)
    {
        int left = Col(x) - w / 2, low = Row(bottom);
        for (int row = Math.Max(0, -low); row < h && low + row < H; row++)
            for (int i = Math.Max(0, -left); i < w && left + i < W; i++)
            {
                var from = src[(flip ? w - 1 - i : i) + row * w];
                ref var to = ref Px[left + i + (low + row) * W];
                to = from.A switch { 0 => to, 255 => from, _ => Over(to, from) };
            }
    }

    static Color32 Over(Color32 to, Color32 from)
    {
        int a = from.A, rest = 255 - a;
        return new((byte)((to.R * rest + from.R * a) / 255), (byte)((to.G * rest + from.G * a) / 255),
            (byte)((to.B * rest + from.B * a) / 255), Math.Max(to.A, from.A));
    }

    /// <summary>Draws a bar from (x0, y0) to (x1, y1), lit from above if it lies rather flat, otherwise from the left.</summary>
    public void Seg(float x0, float y0, float x1, float y1, Color32[] ramp, int t)
    {
        Vector2 a = new(x0, y0), b = new(x1, y1);
        bool lies = Math.Abs(x1 - x0) >= Math.Abs(y1 - y0);
        for (int i = 0, n = Steps(a, b); i <= n; i++)
        {
            var at = Along(a, b, i, n);
            for (int j = 0; j < t; j++)
                if (lies) Dot(at.X, at.Y + t / 2 - j, Across(ramp, j, t));
                else Dot(at.X - t / 2 + j, at.Y, Across(ramp, j, t));
        }
    }

    /// <summary>Colour of one layer of a bar: bright at first, dark at last.</summary>
    static Color32 Across(Color32[] ramp, int layer, int layers) =>
        ramp[layer == 0 ? 3 : layer == layers - 1 ? 0 : layer == 1 ? 2 : 1];

    /// <summary>Draws a level pipe, t pixels thick. PipeV draws an upright one.</summary>
    public void PipeH(float x0, float x1, float y, int t, Color32[] ramp)
    {
        for (int i = 0; i < t; i++) HLine(Math.Min(x0, x1), Math.Max(x0, x1), y + t / 2 - i, Across(ramp, i, t));
    }

    public void PipeV(float x, float y0, float y1, int t, Color32[] ramp)
    {
        for (int i = 0; i < t; i++)
            VLine(x - t / 2 + i, Math.Min(y0, y1), Math.Max(y0, y1), ramp[i == 0 ? 2 : i == t - 1 ? 0 : 1]);
    }

    public void Joint(float x, float y, float r)
    {
        Ellipse(x, y, r + 0.5f, r + 0.5f);
        Shade(STEEL, round: false);
        Dot(x, y, ARM[0]);
    }

    public void Bolt(float x, float y)
    {
        Dot(x, y, STEEL[3]);
        Dot(x + 1, y - 1, STEEL_D[0]);
    }

    /// <summary>Draws a jagged spark from a to b. Its shape depends on the seed.</summary>
    public void Arc(Vector2 a, Vector2 b, int seed)
    {
        var random = new Random(seed);
        for (int i = 0, n = Steps(a, b); i <= n; i++)
        {
            var at = Along(a, b, i, n);
            if (i > 0 && i < n) at += new Vector2(random.Next(-2, 3), random.Next(-1, 2));
            Dot(at.X, at.Y, i % 3 == 0 ? CYAN : WHITE);
        }
    }

    /// <summary>Draws a cable that sags by this many pixels in its middle. However steep it is, it has no gaps.</summary>
    public void Wire(Vector2 a, Vector2 b, float sag, Color32 col)
    {
        if (a.X > b.X) (a, b) = (b, a);
        int first = Maths.RoundInt(a.X), last = Maths.RoundInt(b.X);
        if (first == last) VLine(first, Math.Min(a.Y, b.Y), Math.Max(a.Y, b.Y), col);
        for (int x = first, before = 0; x <= last && first != last; x++)
        {
            float d = (x - a.X) / Math.Max(b.X - a.X, 1);
            int row = Row(a.Y + (b.Y - a.Y) * d - 4 * sag * d * (1 - d));
            if (x == first) before = row;
            VLine(x, Math.Min(before, row), Math.Max(before, row), col);
            before = row;
        }
    }

    /// <summary>Draws upright hazard stripes, yellow and dark, two pixels wide and h high, from y up.</summary>
    public void Hazard(float x0, float x1, float y, float h)
    {
        int lo = (int)Math.Min(x0, x1), hi = (int)Math.Max(x0, x1);
        for (int c = lo; c < hi; c += 4)
        {
            Rect(c, y, Math.Min(hi, c + 1), y + h - 1, HAZ);
            if (hi >= c + 2) Rect(c + 2, y, Math.Min(hi, c + 3), y + h - 1, HAZ_D);
        }
    }

    /// <summary>Returns n + 1 points along a Bézier curve, both ends included.</summary>
    public static Vector2[] Bez(Vector2 p0, Vector2 p1, Vector2 p2, Vector2 p3, int n)
    {
        var points = new Vector2[n + 1];
        for (int i = 0; i <= n; i++)
        {
            float t = (float)i / n, s = 1 - t;
            points[i] = s * s * s * p0 + 3 * s * s * t * p1 + 3 * s * t * t * p2 + t * t * t * p3;
        }
        return points;
    }
}
