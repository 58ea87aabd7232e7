using static Tarnwel.Art.BuriedKit;
using static Tarnwel.Art.DesertRamps;
using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>What the dunes have buried: a sea and all that swam in it, a temple, a caravan, and the ways of lightning.</summary>
static class BuriedDesert
{
    /// <summary>Bone that has taken the colour of the clay.</summary>
    static readonly Ramp Old = Bone.Stained(Clay);

    public static readonly Sheet Finds = Finds("desert",
        new(Opacity: .8f, Crumbled: .25f, c => Spine(c, V(-62, -62), bones: 14)),
        new(Opacity: .75f, Crumbled: .1f, c =>
        {
            IslandsGround.Shell(c, V(-8, -44), 12, Old);
            IslandsGround.Shell(c, V(18, -57), 7, Old);
        }),
        new(Opacity: .75f, Crumbled: 0, Jars),
        new(Opacity: .85f, Crumbled: 0, c => Strike(c, V(4, -10), length: 62, seed: 4, glass: false)),
        new(Opacity: .85f, Crumbled: 0, c => Strike(c, V(-6, -10), length: 34, seed: 7, glass: true)),
        new(Opacity: .92f, Crumbled: 0, c =>
        {
            BuriedLayer(c, deep: 40, half: 84, thick: 9, sag: 5, seed: 21, Old.Stained(Clay), Tone.Shadow);
            BuriedLayer(c, deep: 57, half: 46, thick: 5, sag: 3, seed: 22, Old.Stained(Umber), Tone.Shadow);
        }),
        new(Opacity: .6f, Crumbled: .25f, Temple),
        new(Opacity: .7f, Crumbled: 0, c => FishBones(c, V(4, -50), length: 62, Old)),
        new(Opacity: .75f, Crumbled: 0, c =>
        {
            // Two roots.
            ForkingLine(c, V(-3, -9), way: -1.7f, length: 66, thick: 4, seed: 25, Umber, Tone.Shadow, forks: 5);
            ForkingLine(c, V(2, -9), way: -1, length: 44, thick: 3, seed: 31, Umber, Tone.Shadow, forks: 2);
        }),
        new(Opacity: .6f, Crumbled: .3f, Wheel),
        new(Opacity: .85f, Crumbled: 0, Idol),
        new(Opacity: .9f, Crumbled: 0, Nest),
        new(Opacity: .75f, Crumbled: 0, c => Pool(c, V(0, -70), half: 54, deep: 7, Umber, GreenGlass.Stained(Umber))));

    /// <summary>The backbone of something that swam here.</summary>
    static void Spine(Canvas c, Vector2 from, int bones)
    {
        for (int i = 0; i < bones; i++)
        {
            var at = from + V(i * 9, 6 * MathF.Sin(i * .34f));
            float size = 1 - i / (bones + 5f);
            c.Paint(Capsule(at, at + V(5, 8) * size, 1.2f), Old);
            if (i is > 1 and < 9) c.Paint(Horn(at, at + V(-5, -9) * size, at + V(2, -19) * size, 1.4f, .7f), Old);
            c.Paint(Pod(at, 4 * size, 3.2f * size, boxy: 3), Old);
        }
    }

    /// <summary>Two clay jars, and the shards of a third.</summary>
    static void Jars(Canvas c)
    {
        DesertGround.Jar(c, V(-15, -46), .4f);
        DesertGround.Jar(c, V(9, -49), 1.3f);
        foreach (var (x, y) in ((int, int)[])[(24, -58), (29, -55), (33, -60), (-2, -59)])
            c.Paint(Slab(V(x - 3, y), V(x - 1, y + 4), V(x + 4, y + 1)), Clay);
    }

    /// <summary>Where lightning struck, its way through the sand has baked to stone.</summary>
    /// <param name="at">Where the lightning went into the ground.</param>
    /// <param name="glass">Whether it was hot enough for a ball of glass at its end.</param>
    static void Strike(Canvas c, Vector2 at, float length, int seed, bool glass)
    {
        float end = at.Y - length;
        for (int i = 0; at.Y > end; i++)
        {
            float rest = (at.Y - end) / length, side = i % 2 == 0 ? -1 : 1;
            var to = at + V(side * (2 + 4 * Noise.Hash(seed, i, seed: 145)), -5 - 4 * Noise.Hash(seed, i, seed: 147));
            if (i > 0 && Noise.Hash(seed, i, seed: 148) > .45f)
            {
                var twig = to + V(side * (4 + 8 * rest), -4 - i % 3 * 2);
                c.Line(to, twig, Old, Tone.Base);
                c.Line(twig, twig + V(side * 2, -5), Old, Tone.Shadow);
            }
            c.Paint(Capsule(at, to, .7f + 1.5f * rest), Old);
            at = to;
        }
        if (glass) c.Paint(Ball(at, 2), GreenGlass);
    }

    /// <summary>A temple: steps, and broken columns on them.</summary>
    static void Temple(Canvas c)
    {
        for (int i = 0; i < 3; i++) c.Paint(Box(-66 + i * 4, -88 + i * 4, 132 - i * 8, 4), Old.Darker(1));
        foreach (var (x, high) in ((int, int)[])[(-52, 32), (-26, 22), (0, 34), (26, 13), (50, 27)])
        {
            c.Paint(Drum(x - 4, -76, 9, high), Old.Darker(1));
            for (int y = 6; y < high; y += 7) c.Seam(V(x - 4, -76 + y), V(x + 4, -76 + y));
            if (high > 30) c.Paint(Box(x - 7, -76 + high, 15, 4), Old);
        }
    }

    /// <summary>The wheel of a wagon with its axle, lost before a storm.</summary>
    static void Wheel(Canvas c)
    {
        var at = V(0, -52);
        // Eight spokes, an eighth of a turn apart.
        for (int i = 0; i < 8; i++) c.Paint(Capsule(at, OnCircle(at, 20, i * .785f + .3f), 1.3f), CamelWool.Darker(1));
        c.Paint(Ring(at, 22, 18.4f), CamelWool.Darker(1));
        c.Paint(Ball(at, 4.4f), CamelWool);
        c.Paint(Capsule(at, at + V(46, -12), 2), CamelWool.Darker(1));
    }

    /// <summary>A stone head that has tipped over.</summary>
    static void Idol(Canvas c)
    {
        c.Paint(Pod(V(0, -54), 17, 21, boxy: 2.6f).Turned(V(0, -54), .5f), Old, Relief.Strong);
        // The eyes, the nose, the mouth, and the soil that hides the chin.
        c.Paint(Capsule(V(-13, -51), V(-5, -51), 1.2f), Umber.Brighter(1), Relief.None);
        c.Paint(Capsule(V(5, -46), V(12, -41), 1.2f), Umber.Brighter(1), Relief.None);
        c.Paint(Horn(V(1, -45), V(3, -52), V(7, -55), 2, 3), Old.Brighter(1));
        c.Paint(Capsule(V(2, -64), V(10, -60), 1), Umber.Brighter(1), Relief.None);
        BuriedLayer(c, deep: 66, half: 34, thick: 12, sag: 4, seed: 27, Umber, Tone.Base);
    }

    /// <summary>A burrow that winds down from the surface to three sleeping animals.</summary>
    static void Nest(Canvas c)
    {
        for (float t = 0; t < 1; t += .01f)
            c.Paint(Ball(V(-34 + 40 * t + 9 * MathF.Sin(t * 5), -11 - t * 44), 3.4f).Flat(), Umber.Darker(2), Relief.None);
        c.Paint(Pod(V(12, -59), 21, 10, boxy: 2.4f).Flat(), Umber.Darker(2), Relief.None);
        foreach (var (x, y) in ((int, int)[])[(3, -64), (13, -65), (22, -63)])
            c.Paint(Pod(V(x, y), 4.4f, 3.6f, boxy: 2.2f), Old.Brighter(1), Relief.None);
    }
}
