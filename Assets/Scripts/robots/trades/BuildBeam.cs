namespace Tarnwel;

/// <summary>
/// The builders' beam: a yellow cone of flickering lines, with waves that run outwards and sparks that wind around it.
/// </summary>
public static class BuildBeam
{
    /// <summary>Half its opening, in radians, when it is fully open.</summary>
    const float HALF = 0.41887903f;

    /// <summary>REACH: share of the way to the target that the beam covers. REACH_MAX: its longest length in pixels.</summary>
    const float REACH = 0.9f, REACH_MAX = 135, FAR_BLUR = 10, NEAREST = 6;

    const int FILL_LEVELS = 20, WAVES = 3, SPARKS = 16;
    const float FILL_ALPHA = 0.14f, FILL_FPS = 6;
    const float WAVE_SPEED = 70, SPARK_TIME = 1.6f, SPARK_TURNS = 2.5f, GOLDEN = 2.39996f;

    static readonly Color CORE = new(1, 0.8f, 0.28f), HOT = new(1, 0.95f, 0.72f);

    /// <summary>The cone of a frame, from its source along its direction.</summary>
    readonly record struct Cone(Painter P, Vector2 At, Vector2 Dir, float Length, float Half, float Fade, int Order)
    {
        public Vector2 Side => new(-Dir.Y, Dir.X);
        public Vector2 Edge(int side) => At + Maths.Rotate(Dir, Half * side) * Length;
        public void Dot(float x, float y, Color color) => P.Rect(new(x, y), Vector2.One, color, Order, unlit: true);
    }

    /// <param name="open">0 is shut, 1 is open</param>
    /// <param name="seed">beams side by side flicker in their own time</param>
    /// <param name="reach">goes all the way</param>
    public static void Draw(Vector2 from, Vector2 to, float open, float t, float seed, int layer, bool reach)
    {
        float dist = Vector2.Distance(from, to);
        if (open <= 0.01f || dist < NEAREST || Painter.I is not { } p) return;
        var at = new Vector2(MathF.Floor(from.X) + 0.5f, MathF.Floor(from.Y) + 0.5f);
        float length = (reach ? dist : Math.Min(REACH * dist, REACH_MAX)) * open;
        float half = (0.25f + 0.75f * Math.Min(open, 1)) * HALF;
        var cone = new Cone(p, at, (to - from) / dist, length, half, Maths.Clamp01(1.5f * open), layer);
        Fill(cone, t);
        Waves(cone, t + seed);
        Sparks(cone, t + seed);
        p.Glow(at, 6, CORE.WithAlpha(0.55f * cone.Fade), layer);
    }

    /// <summary>Every other row is lit, and they change places.</summary>
    static void Fill(in Cone cone, float t)
    {
        Vector2 a = cone.At, b = cone.Edge(1), c = cone.Edge(-1);
        float far = Vector2.Dot(b - a, cone.Dir);
        int from = Maths.FloorInt(Math.Min(a.Y, Math.Min(b.Y, c.Y))), to = Maths.CeilInt(Math.Max(a.Y, Math.Max(b.Y, c.Y)));
        int phase = Maths.FloorInt(FILL_FPS * t);
        for (int y = from; y <= to; y++)
        {
            if ((y + phase) % 2 != 0) continue;
            float yc = y + 0.5f, lo = float.MaxValue, hi = float.MinValue;
            var s1 = Cross(a, b, yc, ref lo, ref hi);
            var s2 = Cross(c, a, yc, ref lo, ref hi);
            Cross(b, c, yc, ref lo, ref hi);
            if (hi < lo) continue;
            Row(cone, far, y, Maths.RoundInt(lo) + 1, Maths.RoundInt(hi));
            Rim(cone, far, y, s1);
            if (s1 is not { } x1 || s2 is not { } x2 || Maths.RoundInt(x1) != Maths.RoundInt(x2)) Rim(cone, far, y, s2);
        }
    }

    /// <summary>Draws a row of the beam; neighbouring pixels of equal brightness become one bar.</summary>
    static void Row(in Cone cone, float far, int y, int from, int to)
    {
        int start = from, level = -1;
        for (int x = from; x <= to; x++)
        {
            int now = x == to ? -1 : Level(Thick(cone, far, x, y + 0.5f));
            if (now == level) continue;
            var color = CORE.WithAlpha(level * FILL_ALPHA / FILL_LEVELS);
            if (level > 0) cone.P.Rect(new(start, y), new(x - start, 1), color, cone.Order, unlit: true);
            (start, level) = (x, now);
        }
    }

    static void Rim(in Cone cone, float far, int y, float? at)
    {
        if (at is not { } edge) return;
        int x = Maths.RoundInt(edge);
        float v = Thick(cone, far, x, y + 0.5f);
        if (v > 0.01f) cone.Dot(x, y, HOT.WithAlpha(0.6f * v));
    }

    /// <summary>Where a row crosses an edge of the cone; widens what the row covers.</summary>
    static float? Cross(Vector2 p, Vector2 q, float yc, ref float lo, ref float hi)
    {
        if (p.Y > yc && q.Y > yc || p.Y < yc && q.Y < yc) return null;
        if (Math.Abs(q.Y - p.Y) < 0.0001f)
        {
            lo = Math.Min(lo, Math.Min(p.X, q.X));
            hi = Math.Max(hi, Math.Max(p.X, q.X));
            return null;
        }
        float x = p.X + (q.X - p.X) * (yc - p.Y) / (q.Y - p.Y);
        lo = Math.Min(lo, x);
        hi = Math.Max(hi, x);
        return x;
    }

    /// <summary>How bright a pixel is: most at the source, soft at the far end.</summary>
    static float Thick(in Cone cone, float far, int x, float yc)
    {
        float along = Vector2.Dot(cone.Dir, new Vector2(x + 0.5f, yc) - cone.At);
        float k = Maths.Clamp01(1 - along / Math.Max(cone.Length, 1));
        return k * k * cone.Fade * Ease.Smooth((far - along) / FAR_BLUR);
    }

    static int Level(float k) => k <= 0.01f ? 0 : Math.Clamp(Maths.RoundInt(k * FILL_LEVELS), 1, FILL_LEVELS);

    static void Waves(in Cone cone, float t)
    {
        float middle = Maths.Atan2(cone.Dir.Y, cone.Dir.X);
        for (int i = 0; i < WAVES; i++)
        {
            float r = Maths.Repeat(WAVE_SPEED * t + cone.Length / WAVES * i, cone.Length);
            if (r < NEAREST) continue;
            float q = r / cone.Length, alpha = (1 - q) * (1 - q) * Maths.Clamp01(6 * q) * cone.Fade * 0.8f;
            if (alpha <= 0.01f) continue;
            float lastX = float.NaN, lastY = float.NaN;
            for (float angle = middle - cone.Half; angle <= middle + cone.Half; angle += 2 / r)
            {
                float x = MathF.Floor(cone.At.X + r * Maths.Cos(angle)), y = MathF.Floor(cone.At.Y + r * Maths.Sin(angle));
                if (x == lastX && y == lastY) continue;
                cone.Dot(x, y, HOT.WithAlpha(alpha));
                (lastX, lastY) = (x, y);
            }
        }
    }

    static void Sparks(in Cone cone, float t)
    {
        float wide = Maths.Tan(cone.Half) * 0.85f;
        for (int i = 0; i < SPARKS; i++)
        {
            float c = Maths.Repeat(t / SPARK_TIME + (float)i / SPARKS, 1);
            float alpha = (1 - c) * Ease.Smooth(c / 0.08f) * cone.Fade;
            if (alpha <= 0.02f) continue;
            float turn = i * GOLDEN + c * SPARK_TURNS * 2 * Maths.PI, s = c * cone.Length * (0.4f * c + 0.6f);
            var at = cone.At + cone.Dir * s + cone.Side * (s * Maths.Sin(turn) * wide);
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
