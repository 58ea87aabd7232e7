namespace Tarnwel;

/// <summary>
/// The builders' beam: a yellow cone of flickering lines, with waves that run outwards and sparks that wind around it.
/// </summary>
public static class BuildBeam
{
    /// <summary>Half the angle of the open beam, in radians: 24 degrees.</summary>
    const float HALF = 0.41887903f;

    /// <summary>
    /// Where the beam needn't reach its target: the share of the way that it covers, and its greatest length in pixels.
    /// </summary>
    const float REACH = 0.9f, REACH_MAX = 135;

    /// <summary>Pixels over which the beam's far end fades.</summary>
    const float FAR_BLUR = 10;

    /// <summary>Pixels from the source at which the waves begin. A target that is nearer gets no beam.</summary>
    const float NEAREST = 6;

    /// <summary>Steps of brightness in the beam's filling.</summary>
    const int FILL_LEVELS = 4;

    /// <summary>Waves and sparks at a time.</summary>
    const int WAVES = 3, SPARKS = 16;

    /// <summary>Opacity of the filling at the source.</summary>
    const float FILL_ALPHA = 0.75f;

    /// <summary>Pixels from one spot of a line to the next.</summary>
    const float SPOT = 2;

    /// <summary>How often per second lit and dark rows change places.</summary>
    const float FILL_FPS = 6;

    /// <summary>Pixels per second at which the waves run outwards in a beam of REACH_MAX. In a shorter one they are slower.</summary>
    const float WAVE_SPEED = 70;

    /// <summary>Seconds that a spark lives, and its turns around the beam in that time.</summary>
    const float SPARK_TIME = 1.6f, SPARK_TURNS = 2.5f;

    static readonly Color CORE = new(1, 0.8f, 0.28f), HOT = new(1, 0.95f, 0.72f);

    /// <summary>The beam's cone in this frame. Half: half its angle in radians. Fade: its opacity.</summary>
    /// <param name="Line">The picture of a spot of its lines.</param>
    readonly record struct Cone(
        Painter P, Sprite Line, Vector2 At, Vector2 Dir, float Length, float Half, float Fade, int Order)
    {
        public Vector2 Side => new(-Dir.Y, Dir.X);
        public Vector2 Edge(int side) => At + Maths.Rotate(Dir, Half * side) * Length;
        public void Dot(float x, float y, Color color) => P.Rect(new(x, y), Vector2.One, color, Order, unlit: true);
        public void Spot(Vector2 at, float alpha) =>
            P.Stretch(Line, Maths.Floor(at), Vector2.One, Color.White.WithAlpha(alpha), Order, unlit: true);
    }

    /// <param name="open">How far the beam is open, 0 to 1.</param>
    /// <param name="t">Seconds, on any clock that runs on.</param>
    /// <param name="seed">Shifts the waves and sparks, so that those of neighbouring beams differ.</param>
    /// <param name="layer">Sorting order of the beam.</param>
    /// <param name="toTarget">True if the beam goes all the way to the target, however far that is.</param>
    public static void Draw(Vector2 from, Vector2 to, float open, float t, float seed, int layer, bool toTarget)
    {
        float dist = Vector2.Distance(from, to);
        if (open <= 0.01f || dist < NEAREST || Painter.I is not { } p || Tex.One("build_beam_spot") is not { } line) return;
        var at = new Vector2(MathF.Floor(from.X) + 0.5f, MathF.Floor(from.Y) + 0.5f);
        float length = (toTarget ? dist : Math.Min(REACH * dist, REACH_MAX)) * open;
        float half = (0.25f + 0.75f * Math.Min(open, 1)) * HALF;
        var cone = new Cone(p, line, at, (to - from) / dist, length, half, Maths.Clamp01(1.5f * open), layer);
        Fill(cone, t);
        Rim(cone, side: -1);
        Rim(cone, side: 1);
        Waves(cone, t + seed);
        Sparks(cone, t + seed);
        p.Glow(at, 6, CORE.WithAlpha(0.55f * cone.Fade), layer);
    }

    /// <summary>Lights every other pixel row of the cone; lit and dark rows change places several times per second.</summary>
    static void Fill(in Cone cone, float t)
    {
        Vector2 source = cone.At, leftEnd = cone.Edge(side: 1), rightEnd = cone.Edge(side: -1);
        // Pixels from the source to the straight line between the cone's two far corners, at which the filling ends.
        float far = Vector2.Dot(leftEnd - source, cone.Dir);
        int from = Maths.FloorInt(Math.Min(source.Y, Math.Min(leftEnd.Y, rightEnd.Y)));
        int to = Maths.CeilInt(Math.Max(source.Y, Math.Max(leftEnd.Y, rightEnd.Y)));
        int phase = Maths.FloorInt(FILL_FPS * t);
        for (int y = from; y <= to; y++)
        {
            if ((y + phase) % 2 != 0) continue;
            float middle = y + 0.5f, lo = float.MaxValue, hi = float.MinValue;
            Cross(source, leftEnd, middle, ref lo, ref hi);
            Cross(rightEnd, source, middle, ref lo, ref hi);
            Cross(leftEnd, rightEnd, middle, ref lo, ref hi);
            if (hi < lo) continue;
            Row(cone, far, y, Maths.RoundInt(lo) + 1, Maths.RoundInt(hi));
        }
    }

    /// <summary>Draws a row of the beam; neighbouring pixels of equal brightness become one bar.</summary>
    /// <param name="to">The x behind the last pixel: the row ends just before it.</param>
    static void Row(in Cone cone, float far, int y, int from, int to)
    {
        int start = from, level = -1;
        for (int x = from; x <= to; x++)
        {
            int now = x == to ? -1 : Level(Brightness(cone, far, x, y + 0.5f));
            if (now == level) continue;
            var color = CORE.WithAlpha(level * FILL_ALPHA / FILL_LEVELS);
            if (level > 0) cone.P.Rect(new(start, y), new(x - start, 1), color, cone.Order, unlit: true);
            (start, level) = (x, now);
        }
    }

    /// <summary>Draws the cone's bright edge on one side, which is bold up to its middle.</summary>
    static void Rim(in Cone cone, int side)
    {
        var way = Maths.Rotate(cone.Dir, cone.Half * side);
        for (float r = SPOT; r < cone.Length; r += SPOT)
            cone.Spot(cone.At + way * r, Math.Min(1, 2 * (1 - r / cone.Length)) * cone.Fade);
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

    /// <summary>Returns the brightness of a pixel, 0 to 1: most at the source, none at the far end.</summary>
    static float Brightness(in Cone cone, float far, int x, float yc)
    {
        float along = Vector2.Dot(cone.Dir, new Vector2(x + 0.5f, yc) - cone.At);
        float k = Maths.Clamp01(1 - along / Math.Max(cone.Length, 1));
        return k * cone.Fade * Ease.Smooth((far - along) / FAR_BLUR);
    }

    static int Level(float k) => k <= 0.01f ? 0 : Math.Clamp(Maths.RoundInt(k * FILL_LEVELS), 1, FILL_LEVELS);

    static void Waves(in Cone cone, float t)
    {
        float middle = Maths.Atan2(cone.Dir.Y, cone.Dir.X);
        for (int i = 0; i < WAVES; i++)
        {
            float way = Maths.Repeat(WAVE_SPEED / REACH_MAX * t + (float)i / WAVES, 1), r = way * cone.Length;
            if (r < NEAREST) continue;
            float alpha = Math.Min(1, 1.6f * (1 - way)) * Maths.Clamp01(6 * way) * cone.Fade;
            if (alpha <= 0.01f) continue;
            for (float angle = middle - cone.Half; angle <= middle + cone.Half; angle += SPOT / r)
                cone.Spot(cone.At + r * Maths.Direction(angle), alpha);
        }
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
