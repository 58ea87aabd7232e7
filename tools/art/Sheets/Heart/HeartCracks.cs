using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>
/// Cracks in a dome. Every frame keeps those of the one before and adds as many pixels as any other; the later the frame, the
/// brighter they are.
/// </summary>
static class HeartCracks
{
    public const int Frames = 24;

    /// <summary>Pixels that each frame adds.</summary>
    const int PerFrame = 54;

    /// <summary>The cracks of each level of the dome, in the order in which they appear.</summary>
    static readonly Dictionary<int, List<(int X, int Y)>> known = [];

    /// <param name="level">The dome's level; each has cracks of its own.</param>
    /// <param name="high">Height of the dome in pixels.</param>
    public static void Paint(Canvas c, int level, int high, int frame)
    {
        List<(int X, int Y)> cracks;
        lock (known) if (!known.TryGetValue(level, out cracks!)) known[level] = cracks = Grow(level, high);
        int shown = Math.Min(cracks.Count, cracks.Count * frame / (Frames - 1));
        for (int i = 0; i < shown; i++)
        {
            bool fresh = i >= shown - PerFrame;
            c.Dot(cracks[i].X, cracks[i].Y, HeartRamps.Crack, Math.Min(5, 3 + frame / 12 + (fresh ? 1 : 0)));
        }
    }

    /// <summary>Stars of cracks around a few hits; their rays wander outwards and fork.</summary>
    static List<(int X, int Y)> Grow(int level, int high)
    {
        var cracks = new List<(int, int)>();
        var taken = new HashSet<(int, int)>();
        // The growing ends, each with its direction, the pixels that it may still grow, and a seed of its own.
        var tips = new Queue<(Vector2 At, float Way, int Left, int Seed)>();
        int wanted = PerFrame * (Frames - 1), seed = level * 1000;
        for (int hit = 0; cracks.Count < wanted && hit < 60; hit++)
        {
            // Hits lie by turns in the left half of the dome and in the right one.
            float side = hit % 2 * 2 - 1;
            var at = V(side * (18 + Noise.Hash(hit, level, seed: 97) * 52),
                high * (.25f + .6f * Noise.Hash(hit, level, seed: 98)));
            // Too near the dome's edge.
            if (HeartDome.FromMiddle(at.X, at.Y, high) > .85f) continue;
            int rays = 5 + hit % 3;
            for (int i = 0; i < rays; i++)
            {
                float way = MathF.Tau * (i + Noise.Hash(i, hit, seed: 99) * .7f) / rays;
                tips.Enqueue((at, way, 26 + (int)(Noise.Hash(i, hit, seed: 100) * 26), ++seed));
            }
            // The ends take turns: each grows by five pixels, bends, and perhaps forks.
            while (tips.Count > 0 && cracks.Count < wanted)
            {
                var (p, way, left, own) = tips.Dequeue();
                for (int step = 0; step < 5 && left > 0; step++, left--)
                {
                    p += Toward(way);
                    var pixel = ((int)MathF.Floor(p.X), (int)MathF.Floor(p.Y));
                    if (HeartDome.FromMiddle(p.X, p.Y, high) > .96f || p.Y < HeartDome.Sunk) left = 0;
                    else if (taken.Add(pixel)) cracks.Add(pixel);
                }
                if (left <= 0) continue;
                float turn = (Noise.Hash(own, left, seed: 101) - .5f) * 1.1f;
                tips.Enqueue((p, way + turn, left, own));
                if (Noise.Hash(own, left, seed: 102) > .8f) tips.Enqueue((p, way - turn * 2 - .5f, left / 2, ++seed));
            }
        }
        return cracks;
    }
}
