namespace Tarnwel;

/// <summary>A small lightning in the portal's colours, with one branch. Only its seed and its age decide its shape.</summary>
public static class PortalBolt
{
    struct Hash(int seed)
    {
        uint state = (uint)seed * 2654435761 + 1013904223;

        public float Next01()
        {
            state ^= state << 13;
            state ^= state >> 17;
            state ^= state << 5;
            return (state & 0xFFFFFF) / 16777216f;
        }
    }

    /// <summary>Points of the bolt and of its branch. Each must be a power of two plus one.</summary>
    const int POINTS = 33, BRANCH_POINTS = 9;

    /// <summary>How far the middle of a stretch may lie aside, as a share of the stretch.</summary>
    const float ROUGH = 0.18f;

    /// <summary>Length of the branch as a share of the bolt.</summary>
    const float BRANCH_LONG = 0.22f;

    /// <summary>Share of its life for which a bolt is at full strength.</summary>
    const float FULL_SHARE = 0.35f;

    /// <summary>Flickers per second, and the brightness of every other one.</summary>
    const float FLICKER_FPS = 20, DIM = 0.55f;

    /// <summary>Brightness of a bolt's edge and of its branch; 1 is the bolt itself.</summary>
    const float HALO = 0.45f, BRANCH_DIM = 0.7f;

    /// <summary>Draws the bolt from a to b, "age" seconds after it began. It lasts "life" seconds.</summary>
    public static void Draw(Painter p, Vector2 a, Vector2 b, float age, float life, int seed, int order)
    {
        if (age < 0 || age > life) return;
        int flicker = (int)(age * FLICKER_FPS), shape = seed * 31 + flicker / 2;
        float strength = Math.Min(1, (1 - age / life) / (1 - FULL_SHARE)) * (flicker % 2 == 1 ? DIM : 1);
        Span<Vector2> points = stackalloc Vector2[POINTS], branch = stackalloc Vector2[BRANCH_POINTS];
        Path(a, b, shape, points);
        Line(p, points, Outpost.HOT, Outpost.CR[6], strength, order);

        // The branch leaves the bolt between 30 and 60 % of its way, by 0.5 to 0.9 radians to either side.
        var hash = new Hash(shape + 7);
        var fork = points[(int)((0.3f * hash.Next01() + 0.3f) * POINTS)];
        float aside = (hash.Next01() < 0.5f ? -1 : 1) * (hash.Next01() * 0.4f + 0.5f);
        var way = Maths.Direction(Maths.Atan2(b.Y - a.Y, b.X - a.X) + aside);
        Path(fork, fork + way * BRANCH_LONG * Vector2.Distance(a, b), shape + 3, branch);
        Line(p, branch, Outpost.CR[7], Outpost.CR[5], BRANCH_DIM * strength, order);
    }

    /// <summary>Fills in the points of a jagged line: the middle of each stretch is pushed aside, again and again.</summary>
    static void Path(Vector2 a, Vector2 b, int seed, Span<Vector2> into)
    {
        var hash = new Hash(seed);
        (into[0], into[^1]) = (a, b);
        for (int stretch = into.Length - 1; stretch > 1; stretch /= 2)
            for (int i = 0; i + stretch < into.Length; i += stretch)
            {
                Vector2 from = into[i], way = into[i + stretch] - from;
                into[i + stretch / 2] = from + way / 2 + (2 * hash.Next01() - 1) * ROUGH * new Vector2(-way.Y, way.X);
            }
    }

    static void Line(Painter p, ReadOnlySpan<Vector2> points, Color core, Color glow, float strength, int order)
    {
        ReadOnlySpan<Vector2> around = [Vector2.UnitX, -Vector2.UnitX, Vector2.UnitY, -Vector2.UnitY];
        for (int i = 1; i < points.Length; i++)
        {
            foreach (var shift in around)
                p.PixelLine(points[i - 1] + shift, points[i] + shift, glow.WithAlpha(HALO * strength), order, unlit: true);
            p.PixelLine(points[i - 1], points[i], core.WithAlpha(strength), order + 1, unlit: true);
        }
    }
}
