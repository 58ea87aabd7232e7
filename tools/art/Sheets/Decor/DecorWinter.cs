using static Tarnwel.Art.DecorKit;
using static Tarnwel.Art.Form;
using static Tarnwel.Art.WinterRamps;

namespace Tarnwel.Art;

/// <summary>What looks out of the snow, which lies some twenty pixels deep before it.</summary>
static class DecorWinter
{
    public static readonly Sheet[] All =
    [
        Still("winter_hummock_a", 72, 30, c => Mound(c, 33, 27, 51, Snow)),
        Still("winter_hummock_b", 60, 42, c => { Shards(c, (6, 38, .2f), (-5, 30, -.2f)); Mound(c, 26, 24, 52, Snow); }),
        Still("winter_sapling", 34, 60, c =>
        {
            c.Paint(Capsule(V(0, 0), V(0, 50), 1.6f, .6f), Timber, 0, Join.Deep);
            for (int tier = 0; tier < 6; tier++)
            {
                float y = 16 + tier * 7, half = 14 - tier * 2.1f;
                c.Paint(Slab(V(-half, y - 3), V(0, y + 9), V(half, y - 3), V(half * .4f, y), V(0, y - 2), V(-half * .4f, y)),
                    Needle, 0, Join.Deep);
                c.Paint(Slab(V(-half + 1, y - 2), V(-1, y + 9), V(2, y + 6), V(-half * .4f, y + 2)), Snow, 0, Join.None);
            }
        }),
        Swaying("winter_straw_a", 44, 46, 53, pen =>
        {
            pen.Fan(0, 10, 0, 8, 36, .5f, WoodRamps.Hay, .2f);
            foreach (int i in (int[])[0, 1, 2]) pen.Ear(20 + i, i * 4 - 4, 42 - i * 3, i * .4f - .4f, WoodRamps.Hay, Snow, 8);
        }),
        Swaying("winter_straw_b", 38, 38, 54, pen =>
        {
            pen.Fan(0, 9, 0, 7, 33, .5f, WoodRamps.Sprig, .2f);
            pen.Fan(20, 6, 0, 6, 29, .6f, WoodRamps.Hay);
        }),
        Swaying("winter_berries", 46, 54, 55, pen =>
        {
            for (int i = 0; i < 5; i++)
            {
                float side = i / 2f - 1;
                var way = pen.Blade(i, V(side * 2, 0), 48 - 13 * pen.Chance(i, 1), side * .7f, side * .5f, WoodRamps.Sprig,
                    .4f, .4f);
                for (int k = 26 + i % 3; k < way.Length; k += 5) pen.Head(way[k] + V(k % 2 * 4 - 2, 0), Signal, Signal, "43",
                    "32");
                if (i % 2 == 0) pen.Head(way[^1], Snow, Snow, "44", "3.");
            }
        }),
        Still("winter_stone_a", 60, 36, c => { Stones(c, Concrete, 56, (6, 20), (-13, 15)); Cap(c, 56); }),
        Still("winter_stone_b", 70, 42, c => { Stones(c, Concrete, 57, (-7, 24), (16, 17)); Cap(c, 57); }),
        Still("winter_ice_a", 54, 50, c => Shards(c, (-10, 32, -.3f), (9, 36, .3f), (0, 46, .05f))),
        Still("winter_ice_b", 44, 38, c => Shards(c, (7, 29, .3f), (-3, 34, -.1f))),
        Still("winter_ski", 36, 56, c =>
        {
            c.Paint(Capsule(V(-4, 0), V(-10, 52), 1.6f), Signal, 0, Join.Deep);
            c.Paint(Capsule(V(3, 0), V(9, 47), 1.6f), Signal, 0, Join.Deep);
            c.Line(V(10, 0), V(0, 42), Ramp.SteelDark, 3);
                    }),
        Still("winter_lantern", 20, 48, c =>
        {
            c.Paint(Box(-2, 0, 3, 44), Timber, 0, Join.Deep);
            c.Paint(Box(-2, 42, 10, 3), Timber, 1, Join.Deep);
            c.Paint(Box(2, 29, 7, 9), Ice, 1, Join.Deep);
            c.Paint(Box(1, 37, 9, 3), RelicRamps.Red, 0, Join.Deep);
            c.Paint(Box(1, 27, 9, 3), RelicRamps.Red, 0, Join.Deep);
            c.Paint(Box(-3, 45, 12, 2), Snow, 1, Join.None);
        }),
    ];

    /// <summary>Slabs of pack ice by root, height and lean, pale and blunt: blue splinters would promise energy.</summary>
    static void Shards(Canvas c, params (float X, float High, float Lean)[] shards)
    {
        foreach (var (x, high, lean) in shards)
        {
            float half = 4 + high * .16f, tip = x + lean * high;
            c.Paint(Slab(V(x - half, 0), V(tip - half, high - 2), V(tip + half * .4f, high), V(tip + half, high - 7),
                V(x + half, 0)), Glacier, 0, Join.Deep);
            c.Paint(Slab(V(x - half + 1, 0), V(tip - half + 1, high - 3), V(tip - half * .2f, high - 2),
                V(x - half * .2f, 0)), Glacier, 1, Join.None);
            c.Paint(Slab(V(tip - half, high - 4), V(tip - half, high - 2), V(tip + half * .4f, high),
                V(tip + half, high - 6), V(tip, high - 4)), Snow, 1, Join.None);
        }
    }

    /// <summary>Snow lies on whatever faces the sky.</summary>
    static void Cap(Canvas c, int seed)
    {
        for (int x = -34; x < 34; x++)
            for (int y = 44; y > 1; y--)
                if (c.Has(V(x, y)))
                {
                    for (int deep = 0; deep < 3 + 6 * Noise.At(x * .2f, 0, seed); deep++) c.Dot(x, y - deep, Snow,
                        deep < 2 ? 4 : 3);
                    break;
                }
    }
}
