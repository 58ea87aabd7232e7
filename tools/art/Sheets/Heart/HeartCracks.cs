using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>
/// Cracks in a dome, as glass has them: straight splinters from the point that was hit, cracks across between them, and dark gaps
/// where shards have fallen out. Every frame keeps those of the one before and adds as many pixels as any other; the later the
/// frame, the brighter they are.
/// </summary>
static class HeartCracks
{
    public const int Frames = 24;

    /// <summary>Pixels that each frame adds.</summary>
    const int PerFrame = 54;

    /// <summary>Splinters around a hit.</summary>
    const int Rays = 7;

    /// <summary>
    /// The points that are hit, beside the tree and above it: X from the middle, and height as a share of the dome's. Reach is
    /// the length in pixels of a usual splinter there, in a high dome.
    /// </summary>
    static readonly (float X, float Up, float Reach)[] hits =
        [(-40, .76f, 32), (62, .5f, 25), (30, .84f, 25), (-66, .4f, 24), (66, .2f, 22), (-60, .14f, 20)];

    /// <summary>The cracks of each level of the dome, in the order in which they appear.</summary>
    static readonly Dictionary<int, List<(int X, int Y, bool Gap)>> known = [];

    /// <param name="level">The dome's level; each has cracks of its own.</param>
    /// <param name="high">Height of the dome in pixels.</param>
    public static void Paint(Canvas c, int level, int high, int frame)
    {
        List<(int X, int Y, bool Gap)> cracks;
        lock (known) if (!known.TryGetValue(level, out cracks!)) known[level] = cracks = new Web(level, high).Grow();
        int shown = Math.Min(cracks.Count, PerFrame * frame);
        var gaps = cracks[..shown].Where(static crack => crack.Gap).Select(static crack => (crack.X, crack.Y)).ToHashSet();
        // Splinters between two gaps have fallen out with them. Their crossings go the second time.
        for (int time = 0; time < 2; time++)
            gaps.UnionWith([.. cracks[..shown].Select(static crack => (crack.X, crack.Y)).Where(Between)]);
        for (int i = 0; i < shown; i++)
        {
            var (x, y, _) = cracks[i];
            bool fresh = i >= shown - PerFrame;
            if (gaps.Contains((x, y))) c.Dot(x, y, HeartRamps.Gap, Tone.Base);
            else c.Dot(x, y, HeartRamps.Crack, Math.Min(5, 3 + frame / 12 + (fresh ? 1 : 0)));
        }

        bool Between((int X, int Y) at)
        {
            int around = 0;
            for (int i = 0; i < 9; i++)
                if (gaps.Contains((at.X + i % 3 - 1, at.Y + i / 3 - 1))) around++;
            return around >= 5;
        }
    }

    /// <summary>
    /// Works out the cracks of one dome. The web around a hit grows by rounds: its splinters get longer, cracks join them
    /// across, and a shard falls out. While the older webs grow, new hits are added.
    /// </summary>
    sealed class Web(int level, int high)
    {
        readonly List<(int X, int Y, bool Gap)> cracks = [];
        readonly HashSet<(int, int)> taken = [];

        public List<(int X, int Y, bool Gap)> Grow()
        {
            const int wanted = PerFrame * (Frames - 1);
            for (int turn = 0; cracks.Count < wanted && turn < 20; turn++)
                for (int hit = Math.Min(turn, hits.Length - 1); hit >= 0; hit--) Grow(hit, turn - hit);
            return cracks[..Math.Min(cracks.Count, wanted)];
        }

        void Grow(int hit, int round)
        {
            var at = V(hits[hit].X, hits[hit].Up * high);
            float reach = hits[hit].Reach * Math.Clamp(high / 180f, .62f, 1);
            int gap = (int)(Rays * Noise.Roll(hit, level, seed: 96));
            if (round == 0)
            {
                Splinter(.5f * reach);
                Drop(gap);
            }
            Splinter(reach * (round + 2));
            for (int i = 0; i < Rays; i++)
                if (Roll(i, 99 + round) > .35f) Across(i);
            // The gap grows: the next shards fall out beside the first.
            for (int shard = round == 0 ? 1 : 0; shard < 2; shard++) Drop(gap + shard);

            float Roll(int i, int seed) => Noise.Roll(i % Rays, hit, seed + 20 * level);
            Vector2 Way(int i) => Toward(MathF.Tau * (i % Rays + .6f * Roll(i, 97)) / Rays);

            // Where cracks of a round meet a splinter.
            Vector2 Joint(int i, int number) =>
                at + (number == 0 ? 0 : reach * (.36f * number + .06f) * (.75f + .5f * Roll(i, 120 + number))) * Way(i);

            // All splinters run out at once; each has a length of its own.
            void Splinter(float until)
            {
                for (float step = 0; step < until; step++)
                    for (int i = 0; i < Rays; i++)
                    {
                        var tip = at + step * Way(i);
                        if (step < reach * (.4f * round + .6f + .9f * Roll(i, 98)) && Reaches(tip)) Add(tip);
                    }
            }

            bool Reaches(Vector2 to)
            {
                for (float t = 0; t <= 1; t += .04f)
                    if (!Free(Vector2.Lerp(at, to, t))) return false;
                return true;
            }

            bool Across(int i)
            {
                Vector2 a = Joint(i, round + 1), b = Joint(i + 1, round + 1);
                if (!Reaches(a) || !Reaches(b)) return false;
                for (float t = 0; t <= 1; t += 1 / (b - a).Length()) Add(Vector2.Lerp(a, b, t));
                return true;
            }

            void Drop(int i)
            {
                if (!Across(i)) return;
                var shard = Slab(Joint(i, round), Joint(i, round + 1), Joint(i + 1, round + 1), Joint(i + 1, round));
                for (int y = (int)shard.Min.Y - 1; y <= shard.Max.Y + 1; y++)
                    for (int x = (int)shard.Min.X - 1; x <= shard.Max.X + 1; x++)
                        if (shard.NormalAt(V(x + .5f, y + .5f)) != null && taken.Add((x, y))) cracks.Add((x, y, true));
            }
        }

        void Add(Vector2 at)
        {
            var (x, y) = ((int)MathF.Floor(at.X), (int)MathF.Floor(at.Y));
            if (taken.Add((x, y))) cracks.Add((x, y, false));
        }

        /// <summary>Whether there is glass at a point, and no leaves behind it.</summary>
        bool Free(Vector2 at)
        {
            float tree = TreeCore.TREE_H[level - 1];
            bool leaves = (V(at.X, at.Y - .7f * tree) / V(.4f * tree, .3f * tree)).Length() < 1;
            return !leaves && at.Y >= HeartDome.Sunk && HeartDome.FromMiddle(at.X, at.Y, high) < .96f;
        }
    }
}
