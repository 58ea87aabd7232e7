using static Tarnwel.Art.Mass;
using static Tarnwel.Art.WoodRamps;

namespace Tarnwel.Art;

/// <summary>A brush for dead trees. Limbs are placed by hand; only the twigs are left to chance.</summary>
/// <param name="way">-1 lets the tree grow the other way round, under the same light.</param>
/// <param name="size">Factor for the length and thickness of all limbs.</param>
sealed class TreeBrush(Canvas c, Ramp rind, int seed, int way = 1, float size = 1)
{
    /// <summary>Length in pixels of a twig that sprouts from a limb.</summary>
    public float TwigLength { get; set; } = 28;

    /// <summary>How strongly twigs grow upwards; below 0 they hang.</summary>
    public float TwigRise { get; set; } = .25f;

    /// <summary>Whether this is the larger of the two trees of its kind.</summary>
    public bool IsLarge => size >= 1;

    /// <summary>Furrows that wind around a limb, lit on one side. A birch has white bark instead, which stays on.</summary>
    /// <param name="bare">
    /// Where along the limb the bare wood begins, in pixels of a tree of size 1. The usual value lies beyond every limb's end.
    /// </param>
    /// <param name="twist">Pixels by which the furrows wind around it for each one along it.</param>
    public Skin Bark(float bare = 999, float twist = .16f) => rind == Birch ? Papery : new((s, light) =>
    {
        float along = s.Place.X, around = s.Place.Y + along * twist, wide = Math.Clamp(s.Girth * .45f, 3.4f, 7.5f);
        float ridge = around / wide + Noise.At(along / 17, around / 8, seed) * 1.5f, across = ridge - MathF.Floor(ridge);
        int strip = (int)MathF.Floor(ridge), slab = (int)MathF.Floor(along / 24 + Noise.Roll(strip, 1, seed) + across * .15f);
        float peel = along - bare * size + Noise.Hash(strip, seed) * 22 + MathF.Abs(across - .5f) * 6;
        if (peel > 0) return new(Heartwood, peel < 2 ? .1f : light + .1f, 0, s.Girth > 4 ? (int)MathF.Floor(ridge * .7f) : 0);
        if (s.Girth < 3.2f) return new(rind, light);
        if (across * wide < Noise.At(along / 13, strip * 3, seed + 2) * 3.4f - 1.1f)
            return new(light > .8f ? rind : rind.Dim, .1f);
        float lip = across > .68f ? .24f : 0, worn = (Noise.Hash(slab, strip) - .5f) * .22f;
        return new(rind, light * .95f + lip + worn - .04f, worn * 5 + .3f, strip * 64 + slab);
    });

    /// <summary>White with black scars across it, which crowd at the foot.</summary>
    Skin Papery => new((s, light) => Noise.At(s.Place.X / 2.2f, s.Place.Y / 7 + 9, seed) > (s.Girth > 9 ? .5f : .76f)
        ? new(Ash, light - .4f) : new(Birch, light + .08f));

    /// <summary>Bark for the limbs on the far side.</summary>
    public Skin Shaded => Bark().With((_, d) => d with { Light = Math.Min(d.Light - .25f, .6f) });

    (float X, float Y, float Radius)[] Placed((float X, float Y, float Radius)[] knots) =>
        [.. knots.Select(k => (k.X * way * size, k.Y * size, k.Radius * size))];

    /// <summary>A limb without twigs.</summary>
    /// <param name="seamless">
    /// Pixels along the limb for which it grows out of what is there without a line or a shadow. The tree's size doesn't change it.
    /// </param>
    public void BareLimb(Skin skin, float seamless, params (float X, float Y, float Radius)[] knots) =>
        c.Grow(Limb(Placed(knots)).Above(-1), skin, seamless: seamless);

    /// <summary>A limb with twigs. Its "seamless" means the same as in <see cref="BareLimb"/>.</summary>
    public void Bough(Skin skin, float seamless, params (float X, float Y, float Radius)[] knots)
    {
        var placed = Placed(knots);
        for (int i = 2; i < placed.Length; i++)
        {
            // No twig grows where the limb is thick.
            if (placed[i].Radius > 6) continue;
            float angle = MathF.Atan2(placed[i].Y - placed[i - 1].Y, placed[i].X - placed[i - 1].X);
            float along = placed[..i].Zip(placed[1..], (a, b) => float.Hypot(b.X - a.X, b.Y - a.Y)).Sum();
            bool last = i == placed.Length - 1;
            Skin wood = new((_, light) => skin.DabAt(new(Gap: 0, Facing: default, Girth: 1, new(along, 0), Side: 0), light));
            Twig(wood, new(placed[i].X, placed[i].Y), angle + (last ? 0 : i % 2 == 0 ? .9f : -.9f),
                last ? TwigLength * .6f : TwigLength, Math.Min(placed[i].Radius, 2.4f));
        }
        BareLimb(skin, seamless, knots);
    }

    /// <summary>A twig that kinks, and forks at the kink and at the end.</summary>
    public void Twig(Skin skin, Vector2 from, float angle, float length, float r)
    {
        float Chance(int k) => Noise.Hash((int)from.X, (int)from.Y, k + seed) - .5f;
        Vector2 Way(float a) => Vector2.Normalize(new(MathF.Cos(a), MathF.Sin(a) + TwigRise));
        float kink = MathF.CopySign(.4f, Chance(1));
        Vector2 mid = from + Way(angle + kink) * length * .5f, end = mid + Way(angle - kink) * length * (.5f + Chance(2) * .3f);
        if (length > 8)
        {
            Twig(skin, mid, angle + kink * 2.2f, length * (.5f + Chance(3) * .3f), r * .5f);
            Twig(skin, end, angle + Chance(4), length * .6f, r * .55f);
        }
        if (r < 1.2f)
        {
            c.Line(from, mid, Sprig, Tone.Shadow);
            c.Line(mid, end, Sprig, Tone.Base);
            return;
        }
        var first = Limb((X: from.X, Y: from.Y, Radius: r), (mid.X, mid.Y, r * .7f));
        c.Grow(first.Melt(Limb((mid.X, mid.Y, r * .7f), (end.X, end.Y, Math.Max(.75f, r * .45f))), over: .3f), skin,
            relief: Relief.None);
    }

    /// <summary>Mossy roots and grass around a trunk.</summary>
    /// <param name="r">The trunk's radius, in pixels of a tree of size 1.</param>
    /// <param name="x">The trunk's middle, in such pixels from the tree's foot.</param>
    public void Roots(float r, float x = 0)
    {
        // The knots below are those of a trunk with a radius of 22 pixels.
        var mossy = Bark(twist: .05f).With((s, d) =>
            s.Place.X > r && s.Facing.Y + Noise.At(s.Place.X / 9, s.Place.Y / 3, seed) > 1.15f ? new(Lichen, d.Light - .1f, .8f)
                : d);
        void Root(params (float X, float Y, float Radius)[] knots) =>
            BareLimb(mossy, r, [.. knots.Select(k => (x + k.X * r / 22, k.Y * r / 22, k.Radius * r / 22))]);
        Root((-6, 44, 10), (-19, 20, 9.5f), (-40, 9, 6.4f), (-60, 9, 4.2f), (-80, 0, 1.4f));
        Root((12, 42, 9), (23, 21, 8.4f), (42, 13, 5.4f), (58, 7, 3.6f), (76, 0, 1.4f));
        Root((8, 36, 8), (13, 14, 7.4f), (24, 3, 5), (38, -2, 2.6f));
        Root((-3, 38, 8), (-7, 16, 7.4f), (-17, 4, 5.4f), (-32, -2, 3));
        foreach (float at in (float[])[-2.4f, .2f, 3]) Tuft(c, new((x + at * r) * way * size, 0));
    }

    /// <summary>Pale splinters where a limb has snapped off, pointing along it.</summary>
    /// <param name="along">The limb's direction; its length is about that of a splinter, in pixels.</param>
    public void Splinters(float x, float y, float r, Vector2 along)
    {
        var across = Vector2.Normalize(new(along.Y, -along.X));
        for (int i = 0, n = 2 + (int)r / 3; i <= n; i++)
        {
            Vector2 root = new Vector2(x, y) + across * r * (1.5f * i / n - .75f),
                tip = root + along * (.35f + Noise.Hash(i, seed));
            c.Grow(Limb(Placed([(root.X, root.Y, 1.4f + r * .16f), (tip.X, tip.Y, .5f)])), Heartwood, seamless: 5, Relief.Soft);
        }
    }

    /// <summary>A hole with a thick lip. It is equally large in small trees; only its place follows their size.</summary>
    /// <param name="eyes">Whether two eyes look out of it.</param>
    public void Hole(int x, int y, bool eyes)
    {
        (x, y) = ((int)(x * way * size), (int)(y * size));
        var lip = Limb((-7, 30, 1), (-8, 14, 2.6f), (-11, 0, 3.8f), (-6, -11, 4.4f), (4, -14, 3.6f), (11, -6, 3.2f), (7, 9, 2.8f),
            (-3, 21, 1));
        c.Grow(Egg(x, y + 2, 9, 16), new((s, _) => s.Facing.X - s.Facing.Y * .6f > .6f ? new(rind, .1f) : new(Hollow, 0)));
        c.Grow(lip.Moved(x, y), ((Skin)rind).Lightened(.3f).Rings(step: 13, twist: 1.5f), seamless: 7);
        if (eyes) c.ToneRows(new(x - 4, y - 3), Ramp.Amber, ".33..33.", "3.3..3.3", "333..333");
    }

    public void ShelfFungi(params (float X, float Y, float Radius)[] caps)
    {
        foreach (var (x, y, r) in Placed(caps))
        {
            c.Grow(Egg(x, y, r * .9f, r * .3f), MushroomGills);
            c.Grow(Egg(x, y, r, r * .5f).Above(y), MushroomCap, relief: Relief.Soft);
        }
    }

    /// <summary>Lichen that hangs from a limb. The third number of each is its length, not a radius.</summary>
    public void HangingLichen(params (float X, float Y, float Radius)[] beards)
    {
        foreach (var (x, y, length) in Placed(beards))
            foreach (var (dx, share) in ((int, float)[])[(-4, .5f), (4, .7f), (0, 1)])
            {
                var strand = Limb(
                    (x + dx, y + 3, 2.2f), (x + dx - 1, y - length * share * .4f, 1.7f), (x + dx + 1, y - length * share, .5f));
                c.Grow(strand, ((Skin)Lichen).Fur(length: 6, shag: 1.6f), relief: Relief.Soft);
            }
    }

    /// <summary>A tuft of dry grass, at a place of the sheet.</summary>
    public static void Tuft(Canvas c, Vector2 at)
    {
        for (int i = -2; i < 3; i++)
            c.Line(at + new Vector2(i, 0), at + new Vector2(i * 2.4f + 1, 4 + Noise.Hash((int)at.X, i) * 6), Hay, 2 + i % 2);
    }
}
