namespace Tarnwel;

/// <summary>
/// The builders' beam: a see-through yellow cone with two bright edges. Pulses run through it to its end, where a hot spot welds
/// a seam and throws sparks.
/// </summary>
public static class BuildBeam
{
    /// <summary>Half the angle of the open beam, in radians: 24 degrees.</summary>
    const float HALF = 0.41887903f;

    /// <summary>
    /// Where the beam needn't reach its target: the share of the way that it covers, and its greatest length in pixels.
    /// </summary>
    const float REACH = 0.9f, REACH_MAX = 135;

    /// <summary>Opacity of the edges at the beam's far end.</summary>
    const float FAR_EDGE = 0.75f;

    /// <summary>Pixels over which the filling fades at the far end.</summary>
    const float FAR_BLUR = 10;

    /// <summary>A target that is nearer than this, in pixels, gets no beam.</summary>
    const float NEAREST = 6;

    /// <summary>Steps of brightness in the beam's filling.</summary>
    const int FILL_LEVELS = 6;

    /// <summary>Pulses in the beam, and sparks that wind around it, at a time.</summary>
    const int PULSES = 3, SPARKS = 16;

    /// <summary>Share of the way between two pulses that a pulse fills.</summary>
    const float PULSE_LONG = 0.3f;

    /// <summary>Opacity of a pulse at the source.</summary>
    const float FILL_ALPHA = 0.62f;

    /// <summary>Height of a row of the filling, in pixels.</summary>
    const int ROW = 2;

    /// <summary>Pixels per second at which pulses run in a beam of REACH_MAX. In a shorter one they are slower.</summary>
    const float PULSE_SPEED = 70;

    /// <summary>Seconds in which the hot spot crosses the beam's end.</summary>
    const float WELD_TIME = 1.4f;

    /// <summary>Spots of the fresh seam behind the hot one, and seconds from one to the next.</summary>
    const int SEAM_SPOTS = 26;
    const float SEAM_STEP = 0.028f;

    /// <summary>Sparks that fly off the hot spot at a time, the seconds for which one flies, and its fall in pixels/s².</summary>
    const int CHIPS = 14;
    const float CHIP_TIME = 0.55f, CHIP_FALL = 190;

    /// <summary>Seconds that a spark lives, and its turns around the beam in that time.</summary>
    const float SPARK_TIME = 1.6f, SPARK_TURNS = 2.5f;

    /// <summary>How often per second the hot spot changes its size.</summary>
    const float FLICKER = 14;

    static readonly Color CORE = new(1, 0.8f, 0.28f), HOT = new(1, 0.95f, 0.72f), EDGE = new(1, 0.6f, 0.05f),
        EMBER = new(1, 0.5f, 0.08f);

    /// <summary>The beam's cone in this frame. Half: half its angle in radians. Fade: its opacity.</summary>
    readonly record struct Cone(Painter P, Vector2 At, Vector2 Dir, float Length, float Half, float Fade, int Order)
    {
        public Vector2 Side => new(-Dir.Y, Dir.X);
        public Vector2 Edge(int side) => At + Maths.Rotate(Dir, Half * side) * Length;
        public void Dot(float x, float y, Color color) => P.Rect(new(x, y), Vector2.One, color, Order, unlit: true);
    }

    /// <param name="open">How far the beam is open, 0 to 1.</param>
    /// <param name="t">Seconds, on any clock that runs on.</param>
    /// <param name="seed">Shifts the waves and sparks, so that those of neighbouring beams differ.</param>
    /// <param name="layer">Sorting order of the beam.</param>
    /// <param name="toTarget">True if the beam goes all the way to the target, however far that is.</param>
    public static void Draw(Vector2 from, Vector2 to, float open, float t, float seed, int layer, bool toTarget)
    {
        float dist = Vector2.Distance(from, to);
        if (open <= 0.01f || dist < NEAREST || Painter.I is not { } p) return;
        var at = new Vector2(MathF.Floor(from.X) + 0.5f, MathF.Floor(from.Y) + 0.5f);
        float length = (toTarget ? dist : Math.Min(REACH * dist, REACH_MAX)) * open;
        float half = (0.25f + 0.75f * Math.Min(open, 1)) * HALF;
        var cone = new Cone(p, at, (to - from) / dist, length, half, Maths.Clamp01(1.5f * open), layer);
        Fill(cone, t + seed);
        Vector2 left = cone.Edge(side: 1), right = cone.Edge(side: -1);
        Line(cone, at, left, 1, FAR_EDGE);
        Line(cone, at, right, 1, FAR_EDGE);
        Line(cone, left, right, FAR_EDGE, FAR_EDGE);
        Sparks(cone, t + seed);
        Weld(cone, t + seed);
        p.Glow(at, 6, CORE.WithAlpha(0.55f * cone.Fade), layer);
    }

    /// <summary>Fills the cone, row by row.</summary>
    static void Fill(in Cone cone, float t)
    {
        Vector2 source = cone.At, leftEnd = cone.Edge(side: 1), rightEnd = cone.Edge(side: -1);
        // Pixels from the source to the straight line between the cone's two far corners, at which the filling ends.
        float far = Vector2.Dot(leftEnd - source, cone.Dir);
        int from = Maths.FloorInt(Math.Min(source.Y, Math.Min(leftEnd.Y, rightEnd.Y)));
        int to = Maths.CeilInt(Math.Max(source.Y, Math.Max(leftEnd.Y, rightEnd.Y)));
        float phase = PULSES * PULSE_SPEED / REACH_MAX * t;
        for (int y = from; y <= to; y += ROW)
        {
            float middle = y + ROW / 2f, lo = float.MaxValue, hi = float.MinValue;
            Cross(source, leftEnd, middle, ref lo, ref hi);
            Cross(rightEnd, source, middle, ref lo, ref hi);
            Cross(leftEnd, rightEnd, middle, ref lo, ref hi);
            if (hi < lo) continue;
            Row(cone, far, phase, y, Maths.RoundInt(lo) + 1, Maths.RoundInt(hi));
        }
    }

    /// <summary>Draws a row of the beam; neighbouring pixels of equal brightness become one bar.</summary>
    /// <param name="to">The x behind the last pixel: the row ends just before it.</param>
    static void Row(in Cone cone, float far, float phase, int y, int from, int to)
    {
        int start = from, level = -1;
        for (int x = from; x <= to; x++)
        {
            int now = x == to ? -1 : Level(Brightness(cone, far, phase, x, y + ROW / 2f));
            if (now == level) continue;
            var color = CORE.WithAlpha(level * FILL_ALPHA / FILL_LEVELS);
            if (level > 0) cone.P.Rect(new(start, y), new(x - start, ROW), color, cone.Order, unlit: true);
            (start, level) = (x, now);
        }
    }

    /// <summary>Draws a crisp line, 2 pixels thick. Its pixels in one column or row become one bar.</summary>
    static void Line(in Cone cone, Vector2 from, Vector2 to, float alpha, float endAlpha)
    {
        var way = to - from;
        bool upright = Math.Abs(way.Y) > Math.Abs(way.X);
        int steps = Math.Max(1, Maths.CeilInt(Math.Max(Math.Abs(way.X), Math.Abs(way.Y))));
        Vector2 start = Maths.Floor(from), last = start;
        for (int i = 1; i <= steps + 1; i++)
        {
            var at = Maths.Floor(from + way * i / steps);
            if (i <= steps && (upright ? at.X == start.X : at.Y == start.Y))
            {
                last = at;
                continue;
            }
            var size = Vector2.Abs(last - start) + (upright ? new Vector2(2, 1) : new(1, 2));
            float shown = Maths.Lerp(alpha, endAlpha, (float)i / steps) * cone.Fade;
            cone.P.Rect(Vector2.Min(start, last), size, EDGE.WithAlpha(shown), cone.Order, unlit: true);
            start = last = at;
        }
    }

    /// <summary>Widens lo and hi to cover the x at which the line from p to q passes a height, if it does.</summary>
    static void Cross(Vector2 p, Vector2 q, float y, ref float lo, ref float hi)
    {
        if (p.Y > y && q.Y > y || p.Y < y && q.Y < y) return;
        if (Math.Abs(q.Y - p.Y) < 0.0001f)
        {
            lo = Math.Min(lo, Math.Min(p.X, q.X));
            hi = Math.Max(hi, Math.Max(p.X, q.X));
            return;
        }
        float x = p.X + (q.X - p.X) * (y - p.Y) / (q.Y - p.Y);
        lo = Math.Min(lo, x);
        hi = Math.Max(hi, x);
    }

    /// <summary>Returns the brightness of a pixel, 0 to 1. It fades along the beam, and is more in a pulse.</summary>
    /// <param name="phase">How many pulses have left the source.</param>
    static float Brightness(in Cone cone, float far, float phase, int x, float yc)
    {
        var from = new Vector2(x + 0.5f, yc) - cone.At;
        float way = from.Length() / Math.Max(cone.Length, 1);
        float glow = Maths.Repeat(phase - PULSES * way, 1) < PULSE_LONG ? 1 : 0.45f;
        return glow * Maths.Clamp01(1 - 0.6f * way) * cone.Fade * Ease.Smooth((far - Vector2.Dot(cone.Dir, from)) / FAR_BLUR);
    }

    static int Level(float k) => k <= 0.01f ? 0 : Math.Clamp(Maths.RoundInt(k * FILL_LEVELS), 1, FILL_LEVELS);

    /// <summary>Draws the seam at the beam's end: a hot spot runs to and fro, its trail cools, and sparks fall.</summary>
    static void Weld(in Cone cone, float t)
    {
        for (int i = SEAM_SPOTS - 1; i >= 0; i--)
        {
            float cool = (float)i / SEAM_SPOTS;
            var color = cool < 0.25f ? HOT : cool < 0.6f ? CORE : EMBER;
            cone.P.Rect(Welded(cone, t - SEAM_STEP * i), new(2, 2), color.WithAlpha((1 - cool * cool) * cone.Fade), cone.Order,
                unlit: true);
        }
        for (int i = 0; i < CHIPS; i++)
        {
            float age = Maths.Repeat(t / CHIP_TIME + (float)i / CHIPS, 1), flown = age * CHIP_TIME;
            float aside = Maths.Sin(i * Maths.GOLDEN_ANGLE), up = 0.5f + 0.5f * Maths.Cos(2 * i * Maths.GOLDEN_ANGLE);
            var way = new Vector2(45 * aside, 20 + 40 * up) * flown - new Vector2(0, CHIP_FALL / 2 * flown * flown);
            var color = age < 0.35f ? HOT : age < 0.7f ? CORE : EMBER;
            cone.P.Rect(Maths.Floor(Welded(cone, t - flown) + way), new(2, age < 0.5f ? 3 : 2), color.WithAlpha(cone.Fade),
                cone.Order, unlit: true);
        }
        var spot = Welded(cone, t);
        cone.P.Glow(spot + Vector2.One, 26, CORE.WithAlpha(cone.Fade), cone.Order);
        int flare = Maths.FloorInt(t * FLICKER) % 2 == 0 ? 5 : 4;
        cone.P.PixelSoft(spot + Vector2.One, 2 * flare, EMBER.WithAlpha(0.7f * cone.Fade), cone.Order, unlit: true);
        cone.P.PixelSoft(spot + Vector2.One, flare, HOT.WithAlpha(cone.Fade), cone.Order, unlit: true);
        cone.P.Rect(spot - Vector2.One, new(4, 4), Color.White.WithAlpha(cone.Fade), cone.Order, unlit: true);
    }

    /// <summary>Returns where the hot spot is at a time.</summary>
    static Vector2 Welded(in Cone cone, float t)
    {
        float way = 0.1f + 0.8f * Ease.Smooth(Maths.PingPong(t / WELD_TIME, 1));
        return Maths.Floor(Maths.Lerp(cone.Edge(side: 1), cone.Edge(side: -1), way));
    }

    static void Sparks(in Cone cone, float t)
    {
        float wide = Maths.Tan(cone.Half) * 0.85f;
        for (int i = 0; i < SPARKS; i++)
        {
            float age = Maths.Repeat(t / SPARK_TIME + (float)i / SPARKS, 1);
            float alpha = (1 - age) * Ease.Smooth(age / 0.08f) * cone.Fade;
            if (alpha <= 0.02f) continue;
            float turn = i * Maths.GOLDEN_ANGLE + age * SPARK_TURNS * 2 * Maths.PI;
            float flown = age * cone.Length * (0.4f * age + 0.6f);
            var at = cone.At + cone.Dir * flown + cone.Side * (flown * Maths.Sin(turn) * wide);
            var pixel = Maths.Floor(at);
            if (Maths.Cos(turn) > 0)
            {
                cone.P.Glow(pixel + Vector2.One, 4, CORE.WithAlpha(0.35f * alpha), cone.Order);
                cone.P.Rect(pixel, new(2, 2), HOT.WithAlpha(alpha), cone.Order, unlit: true);
            }
            else cone.Dot(pixel.X, pixel.Y, CORE.WithAlpha(0.7f * alpha));
        }
    }
}
