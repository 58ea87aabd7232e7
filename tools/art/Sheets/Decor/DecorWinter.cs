/*
 * Builds the winter decoration: snow hummocks, straw and berries that sway, snowy stones, ice, and
 * things left behind on a trail. Still and Swaying wrap the painting callbacks into sheets with x
 * 0 at the middle of the foot and y upwards. Shards paints ice from a list of slabs, and Cap lays
 * snow on what it finds painted, so it must follow Stones. In the second hummock the mound comes
 * after the shards in order to bury their feet.
 */
using static Tarnwel.Art.DecorKit;
using static Tarnwel.Art.Form;
using static Tarnwel.Art.WinterRamps;

namespace Tarnwel.Art;

/// <summary>What looks out of the snow, which lies some twenty pixels deep in front of it.</summary>
static class DecorWinter
{
    public static readonly Sheet[] All =
    [
        Still("winter_hummock_a", 72, 30, c => Mound(c, half: 33, high: 27, seed: 51, Snow)),
        Still("winter_hummock_b", 60, 42,
            c => { Shards(c, (6, 38, .2f), (-5, 30, -.2f)); Mound(c, half: 26, high: 24, seed: 52, Snow); }),
        Still("winter_sapling", 44, 60, c => WinterFirs.Paint(c, V(0, 2), height: 54, seed: 6)),
        Swaying("winter_straw_a", 44, 46, seed: 53, pen =>
        {
            pen.Fan(first: 0, count: 10, middle: 0, half: 8, high: 36, spread: .5f, WoodRamps.Hay, broad: .2f);
            // The snowy ears stand at x -4, 0 and 4 with heights 42, 39 and 36, leaning apart from
            // left to right.
            foreach (int i in (int[])[0, 1, 2])
                pen.GrassEar(number: 20 + i, x: i * 4 - 4, high: 42 - i * 3, lean: i * .4f - .4f, WoodRamps.Hay, Snow, length: 8);
        }),
        Swaying("winter_straw_b", 38, 38, seed: 54, pen =>
        {
            pen.Fan(first: 0, count: 9, middle: 0, half: 7, high: 33, spread: .5f, WoodRamps.Sprig, broad: .2f);
            pen.Fan(first: 20, count: 6, middle: 0, half: 6, high: 29, spread: .6f, WoodRamps.Hay);
        }),
        Swaying("winter_berries", 84, 54, seed: 55, pen =>
        {
            for (int i = 0; i < 5; i++)
            {
                // Spreads the five twigs evenly from -1 to 1 in steps of .5; the same value sets
                // root, lean and curl, so the bush opens like a fan.
                float side = i / 2f - 1;
                var way = pen.Blade(i, V(side * 2, 0), length: 48 - 13 * pen.Chance(i, 1),
                    lean: side * .7f, curl: side * .5f, WoodRamps.Sprig, broad: .4f, sway: .4f);
                // Berries begin at point 26 or a little higher, as the lower stalk would vanish
                // behind the snow. The step of 5 switches between even and odd, which puts them in
                // turn two pixels left and right: 26 left, 31 right, 36 left. A twig with fewer
                // points than the start gets none.
                for (int k = 26 + i % 3; k < way.Length; k += 5)
                    pen.Head(way[k] + V(k % 2 * 4 - 2, 0), SignalOrange, SignalOrange, "43", "32");
                if (i % 2 == 0) pen.Head(way[^1], Snow, Snow, "44", "3.");
            }
        }),
        Still("winter_stone_a", 70, 36, c => { Stones(c, Concrete, seed: 56, (6, 20), (-13, 15)); Cap(c, seed: 56); }),
        Still("winter_stone_b", 84, 42, c => { Stones(c, Concrete, seed: 57, (-7, 24), (16, 17)); Cap(c, seed: 57); }),
        Still("winter_ice_a", 64, 50, c => Shards(c, (-10, 32, -.3f), (9, 36, .3f), (0, 46, .05f))),
        Still("winter_ice_b", 52, 38, c => Shards(c, (7, 29, .3f), (-3, 34, -.1f))),
        Still("winter_ski", 36, 56, Skis),
        Still("winter_lantern", 20, 48, Lantern),
    ];

    /// <summary>Skis and a stick that were left in the snow, marked with a scarf.</summary>
    static void Skis(Canvas c)
    {
        foreach (var (foot, tip) in ((Vector2, Vector2)[])[(V(5, 0), V(9, 45)), (V(-3, 0), V(-6, 50))])
        {
            c.Paint(Capsule(foot, tip, 1.7f, 1.4f), Timber.Brighter(1), Relief.Strong);
            c.Paint(Capsule(tip, tip + V(3, 3), 1.3f, .8f), Timber.Brighter(1), Relief.None);
            // Taking both ends from the ski's own line keeps the stripe on it whatever its lean.
            c.Line(Vector2.Lerp(foot, tip, .74f), Vector2.Lerp(foot, tip, .9f), SignalOrange, Tone.Lit);
            // The binding sits at y 24, about halfway up both skis, hence half of the sideways
            // lean. For the first ski the box starts at x 5 and is 5 wide, around the ski at about
            // 7.
            c.Paint(Box(foot.X - 2 + (tip.X - foot.X) * .5f, 24, 5, 3), Ramp.SteelDark, Relief.Strong);
        }
        c.Line(V(13, 0), V(-1, 40), Ramp.Steel, Tone.Lit);
        // A shadow line one pixel beside the lit one makes the stick look round.
        c.Line(V(14, 0), V(0, 40), Ramp.Steel, Tone.Shadow);
        c.Paint(Capsule(V(-7, 36), V(8, 35), 2.1f), Ramp.RedCloth, Relief.Strong);
        c.Paint(Slab(V(-7, 36), V(-12, 33), V(-15, 23), V(-11, 22), V(-7, 31)), Ramp.RedCloth, Relief.Strong);
        foreach (int y in (int[])[25, 29]) c.Line(V(-14, y), V(-10, y), Ramp.Ivory, Tone.Lit);
        c.ToneRows(V(-9, 49), Snow, ".44.", "3443");
        c.ToneRows(V(-9, 37), Snow, "4434");
    }

    /// <summary>A lantern on a bent iron hook marks the way.</summary>
    static void Lantern(Canvas c)
    {
        c.Paint(Capsule(V(-5, 0), V(-4, 38), 1.4f, 1), Timber, Relief.Strong);
        Vector2[] hook = [V(-4, 38), V(-3, 43), V(1, 45), V(4, 43), V(4, 39)];
        // Starts at 1 because each stroke joins a point to the one before it; five points give
        // four strokes, from the top of the post into the lantern's roof.
        for (int i = 1; i < hook.Length; i++) c.Line(hook[i - 1], hook[i], Ramp.SteelDark, Tone.Lit);
        c.Paint(Slab(V(0, 35), V(3, 39), V(6, 39), V(9, 35)), Ramp.Red, Relief.Strong);
        c.Paint(Box(1, 27, 7, 8), Ramp.Amber, Relief.Strong);
        c.Paint(Box(3, 28, 3, 5), Ramp.Amber.Brighter(1), Relief.None);
        c.Paint(Box(0, 25, 9, 2), Ramp.Red, Relief.Strong);
        c.ToneRows(V(1, 38), Snow, ".4444.", "443444");
        c.ToneRows(V(-7, 37), Snow, "444", "434");
    }

    /// <summary>
    /// Slabs of pack ice by root, height and lean, pale and blunt: blue splinters would look like energy crystals.
    /// </summary>
    static void Shards(Canvas c, params (float X, float High, float Lean)[] shards)
    {
        foreach (var (x, high, lean) in shards)
        {
            // Taller slabs are also wider: a height of 46 gives a half width of about 11.4. With a
            // lean of .05 its tip shifts 2.3 to the right.
            float half = 4 + high * .16f, tip = x + lean * high;
            // The right shoulder lies seven pixels below the peak, so a slab has to be clearly
            // taller than that to keep its shape.
            c.Paint(Slab(V(x - half, 0), V(tip - half, high - 2), V(tip + half * .4f, high), V(tip + half, high - 7),
                V(x + half, 0)), Glacier, Relief.Strong);
            // A brighter face on the left, inset by one pixel so that the darker edge stays
            // visible.
            c.Paint(Slab(V(x - half + 1, 0), V(tip - half + 1, high - 3), V(tip - half * .2f, high - 2), V(x - half * .2f, 0)),
                Glacier.Brighter(1), Relief.None);
            c.Paint(Slab(V(tip - half, high - 4), V(tip - half, high - 2), V(tip + half * .4f, high),
                V(tip + half, high - 6), V(tip, high - 4)), Snow.Brighter(1), Relief.None);
        }
    }

    /// <summary>Lays three to nine pixels of snow on the top of every column that is painted.</summary>
    static void Cap(Canvas c, int seed)
    {
        // The limits come from the canvas, so sheets of different sizes work. Columns with nothing
        // painted above y 1 stay bare.
        for (int x = -c.Width / 2; x < c.Width / 2; x++)
            for (int y = c.Height; y > 1; y--)
                if (c.Has(V(x, y)))
                {
                    // A noise value of .5 gives six pixels, the upper two in the high tone and
                    // four lit ones below.
                    for (int deep = 0; deep < 3 + 6 * Noise.At(x * .2f, 0, seed); deep++)
                        c.Dot(x, y - deep, Snow, deep < 2 ? Tone.High : Tone.Lit);
                    break;
                }
    }
}
