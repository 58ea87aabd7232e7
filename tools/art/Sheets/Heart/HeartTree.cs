using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>
/// The tree at every height. Trunk and crown are sheets of their own, for the crown yellows and thins by itself. The plinth's
/// deck hides what lies below the ground line. How high that line is in the sheet of a standing tree, TreeCore.RootDepth tells.
/// </summary>
static class HeartTree
{
    /// <summary>Frames in which the tree grows from one level to the next.</summary>
    const int Frames = 16;

    /// <summary>Frames in which the tree is pulled out of the ground.</summary>
    const int TiltFrames = 14;

    /// <summary>Height in pixels below which the tree is a seedling: a green stem without boughs.</summary>
    const int Seedling = 26;

    public static readonly Sheet[] Sheets = [.. Enumerable.Range(0, 6).SelectMany(Level)];

    /// <summary>The seedling, which the game still shows for a moment at the foot of a tree that grows.</summary>
    public static readonly Sheet Sprout = new("tree_sprout", 24, 30, frames: 1, foot: (12, 0), (c, _) =>
    {
        Trunk(c, TreeCore.TREE_H[0], TreeCore.RootDepth(0));
        Crown(c, TreeCore.TREE_H[0], TreeCore.RootDepth(0));
    });

    /// <summary>Trunk and crown as they stand at a level.</summary>
    public static Sheet[] Of(int level) => [.. Sheets.Where(s => s.Name == $"tree_{level}" || s.Name == $"tree_{level}_leaves")];

    static IEnumerable<Sheet> Level(int level)
    {
        int high = TreeCore.TREE_H[level], next = TreeCore.TREE_H[level + 1];
        int root = TreeCore.RootDepth(level), nextRoot = TreeCore.RootDepth(level + 1);
        float HeightAt(int frame) => float.Lerp(high, next, frame / (Frames - 1f));
        yield return Stand($"tree_{level}", high, root, frames: 1, (c, _) => Trunk(c, high, root));
        yield return Stand($"tree_{level}_grow", next, nextRoot, Frames, (c, frame) => Trunk(c, HeightAt(frame), nextRoot));
        yield return Lean($"tree_{level}_tilt", high, (c, turn, up) => Trunk(c, high, TreeCore.TILT_ROOT, turn, up));
        foreach (string dry in (string[])["", "_dry"])
        {
            void Leaves(Canvas c, float high, int root, float? pulled = null, float up = 0)
            {
                Crown(c, high, root, pulled, up);
                if (dry != "") c.Repaint((_, _, _) => HeartRamps.Straw);
            }
            yield return Stand($"tree_{level}_leaves{dry}", high, root, frames: 1, (c, _) => Leaves(c, high, root));
            yield return Stand($"tree_{level}_grow_leaves{dry}", next, nextRoot, Frames,
                (c, frame) => Leaves(c, HeightAt(frame), nextRoot));
            // The game shows no leaves on a seedling that is pulled out.
            if (level == 0) continue;
            yield return Lean($"tree_{level}_tilt_leaves{dry}", high,
                (c, turn, up) => Leaves(c, high, TreeCore.TILT_ROOT, turn, up));
        }
    }

    /// <summary>A sheet for a standing tree of this height, with its ground line "root" pixels above the lower edge.</summary>
    static Sheet Stand(string name, int high, int root, int frames, Action<Canvas, int> paint)
    {
        int half = (int)(high * .5f) + 8;
        return new(name, half * 2, high + root + 6, frames, foot: (half, 0), paint);
    }

    /// <summary>
    /// A tree that is pulled out to the left, roots and all. It turns around the trunk's foot at two thirds of the width; the
    /// sheet's own foot point is its middle, for which TreeCore.ShowTilt makes up.
    /// </summary>
    /// <param name="paint">Gets the radians by which the tree leans, and the pixels by which it is pulled up.</param>
    static Sheet Lean(string name, int high, Action<Canvas, float, float> paint)
    {
        int third = (high + 40) / 2, wide = third * 3;
        return new(name, wide, high + 30, TiltFrames, foot: (wide / 2, 0), (c, frame) =>
        {
            float k = frame / (TiltFrames - 1f);
            var shifted = new Canvas(wide, high + 30, footX: third * 2, footY: 0);
            paint(shifted, k * 1.3f, k * k * 8);
            c.Take(shifted, (_, _) => true);
        });
    }

    /// <summary>The ground line lies at y = root.</summary>
    /// <param name="pulled">Radians by which it leans to the left, with bare roots; null for a tree that stands in earth.</param>
    /// <param name="up">Pixels by which it has been pulled out of the ground.</param>
    static void Trunk(Canvas c, float high, int root, float? pulled = null, float up = 0)
    {
        var foot = V(0, root + up);
        float turn = pulled ?? 0;
        // A point of the tree: x and y are shares of its height, counted from its foot.
        Vector2 Place(float x, float y) => Turn(foot, V(x, y) * high + foot, turn);
        float thick = 1 + high * .03f;
        bool bare = pulled != null;
        if (bare)
            foreach (var (x, y) in ((float, float)[])[(-.11f, -.02f), (.1f, -.04f), (-.05f, -.08f), (.05f, -.07f)])
                c.Paint(Capsule(foot, Place(x, y), thick * .7f, .6f), Ramp.Bark.Darker(1));
        if (high < Seedling) c.Paint(Capsule(V(0, 0), Place(0, .5f), 1.1f, .8f), Ramp.Leaf);
        else
        {
            var bend = Place(-.018f, .22f);
            var fork = Place(.015f, .42f);
            c.Paint(Capsule(bare ? foot : foot - V(0, Math.Min(root, 14)), bend, thick * 1.25f, thick * .85f), Ramp.Bark);
            c.Paint(Capsule(bend, fork, thick * .85f, thick * .7f), Ramp.Bark);
            foreach (var cloud in Clouds(high))
                c.Paint(Capsule(fork, Place(cloud.At.X, cloud.At.Y), thick * .5f, .7f), Ramp.Bark);
            // Cracks in the bark.
            for (int i = 0; i < high / 9; i++)
            {
                var p = Place((Noise.Roll(i, 2, seed: 91) - .5f) * .02f, .04f + Noise.Roll(i, 3, seed: 91) * .34f);
                c.Brighten((int)p.X, (int)p.Y, by: -1);
                c.Brighten((int)p.X, (int)p.Y + 1, by: -1);
            }
        }
    }

    /// <summary>The leaves, and the grass around the foot of a standing tree, which dries with them.</summary>
    /// <param name="pulled">Radians by which the tree leans to the left as it is pulled out; null while it stands.</param>
    static void Crown(Canvas c, float high, int root, float? pulled = null, float up = 0)
    {
        var foot = V(0, root + up);
        float turn = pulled ?? 0;
        if (pulled == null) Grass(c, high, root);
        if (high < Seedling)
        {
            float size = 1.6f + high * .12f;
            var bud = foot + V(0, high * .5f);
            foreach (int side in (int[])[-1, 1])
                c.Paint(Capsule(bud, foot + V(side * size * 1.5f, high * .5f + size), size * .5f, .6f),
                    Ramp.Leaf.Brighter(side < 0 ? 1 : 0));
            c.Paint(Capsule(bud, foot + V(.5f, high - 1), size * .55f, .6f), Ramp.Leaf.Brighter(1));
            return;
        }
        foreach (var cloud in Clouds(high)) Leaves(c, Turn(foot, cloud.At * high + foot, turn), cloud.R * high, cloud.Seed);
    }

    static Vector2 Turn(Vector2 foot, Vector2 p, float angle)
    {
        var (sin, cos) = MathF.SinCos(angle);
        var d = p - foot;
        return foot + V(d.X * cos - d.Y * sin, d.X * sin + d.Y * cos);
    }

    /// <summary>
    /// Clouds of leaves in shares of the tree's height, the hindmost first. New ones swell up among the old as it grows: each from
    /// the tree's height in pixels that "From" gives.
    /// </summary>
    static IEnumerable<(Vector2 At, float R, int Seed)> Clouds(float high)
    {
        (float X, float Y, float R, int From)[] all =
        [
            (.03f, .90f, .09f, 100),  (-.17f, .87f, .09f, 112), (.2f, .85f, .095f, 120), (-.29f, .73f, .09f, 130),
            (.3f, .71f, .09f, 138),   (-.32f, .6f, .08f, 155),  (.32f, .58f, .08f, 165), (-.1f, .81f, .15f, 0),
            (.11f, .83f, .145f, 30),  (.27f, .66f, .105f, 96),  (-.25f, .61f, .15f, 0),  (.25f, .62f, .145f, 0),
            (-.27f, .56f, .09f, 120), (.28f, .55f, .085f, 126), (-.13f, .55f, .1f, 104), (.13f, .54f, .1f, 110),
            (-.08f, .72f, .11f, 90),  (.1f, .71f, .105f, 100),  (0, .64f, .165f, 26),
        ];
        for (int i = 0; i < all.Length; i++)
        {
            // 0 until a cloud appears, 1 when it has its full size.
            float grown = Math.Clamp((high - all[i].From) / 24, 0, 1);
            // The large clouds shrink a little as the tree gets taller than 80 pixels.
            float slim = 1 - .28f * Math.Clamp((high - 80) / 50, 0, 1) * (all[i].R > .12f ? 1 : 0);
            if (grown > 0) yield return (V(all[i].X, all[i].Y), all[i].R * slim * (.4f + .6f * grown), i);
        }
    }

    /// <summary>
    /// A ragged ball whose surface is stirred, so that the tones break into small clusters. They go along when it moves.
    /// </summary>
    static void Leaves(Canvas c, Vector2 at, float r, int seed)
    {
        at = V(MathF.Round(at.X), MathF.Round(at.Y));
        Vector2 size = V(r * 1.14f, r * .88f);
        c.Paint(Ball(at, size.X * 1.3f, size.Y * 1.3f) with
        {
            NormalAt = p =>
            {
                var d = (p - at) / size;
                float stir = Noise.At((p.X - at.X) * .5f + 40, (p.Y - at.Y) * .62f + 40, 62 + seed) - .5f;
                return d.Length() + stir * .5f > 1 ? null : Vector3.Normalize(new(d.X + stir * 1.7f, d.Y - stir * .9f, .55f));
            },
        }, Ramp.Leaf);
    }

    /// <summary>Grass that comes up around the foot and spreads as the tree grows.</summary>
    static void Grass(Canvas c, float high, int root)
    {
        float half = Math.Min(high * .42f, 48);
        for (int i = 0; i < half * 1.6f; i++)
        {
            float x = (Noise.Roll(i, 0, seed: 61) - .5f) * 2 * half, crest = 4 - x * x / 700;
            float tall = (1.5f + Noise.Roll(i, 2, seed: 61) * 5) * Math.Clamp(high / 60, .35f, 1);
            c.Line(V(x, root + crest - 2), V(x + Noise.Roll(i, 1, seed: 61) * 2, root + crest + tall), Ramp.Leaf, 1 + i % 3);
        }
    }
}
