/*
 * Builds the sheets of the desert's small decorations, each from a name, a width, a height and a
 * painter. Still things are painted straight onto a canvas, while swaying plants are drawn through
 * a pen that starts from a seed. Order matters inside a painter, as later shapes lie over earlier
 * ones: a mound comes last so that it buries the foot of what stands in it. The three thorn bushes
 * share one method and differ in count, height, seed and frame size.
 */
using static Tarnwel.Art.DecorKit;
using static Tarnwel.Art.DesertRamps;
using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>Mounds of sand, thorns, dry sedge, stones, and what sticks out of the sand: a jar, ribs and a shell.</summary>
static class DecorDesert
{
    public static readonly Sheet[] All =
    [
        Still("desert_mound_a", 42, 9, c => Mound(c, half: 19, high: 7, seed: 21, Sand)),
        Still("desert_mound_b", 34, 12, c =>
        {
            // A jar up to its belly in the sand.
            c.Paint(Pod(V(4, 3), 6, 6.5f, boxy: 2.4f), Clay, Relief.Strong);
            // The neck spans x 1 to 7, so it is centred on the belly's x of 4.
            c.Paint(Box(1, 8, 6, 2), Clay.Brighter(1), Relief.Strong);
            Mound(c, half: 14, high: 4, seed: 22, Sand);
        }),
        Still("desert_mound_c", 56, 14, c =>
        {
            Stones(c, Clay, seed: 23, (12, 6), (-14, 4));
            Mound(c, half: 24, high: 6, seed: 23, Sand);
        }),
        Swaying("desert_thorn_a", 36, 18, seed: 31, pen => Thorns(pen, count: 6, high: 12)),
        Swaying("desert_thorn_b", 28, 13, seed: 32, pen => Thorns(pen, count: 5, high: 9)),
        Swaying("desert_thorn_c", 42, 23, seed: 33, pen => Thorns(pen, count: 8, high: 17)),
        Swaying("desert_reed_a", 34, 31, seed: 34, pen =>
        {
            pen.Fan(first: 0, count: 8, middle: 0, half: 5, high: 13, spread: 1, CamelWool, broad: .3f);
            // Ears are numbered from 20, clear of the fan's 0 to 7. They stand at x −4, 0 and 4,
            // with heights 25, 21 and 17.
            foreach (int i in (int[])[0, 1, 2])
                pen.GrassEar(number: 20 + i, x: i * 4 - 4, high: 25 - i * 4, lean: i * .5f - .5f, CamelWool, Bone, length: 9);
        }),
        Swaying("desert_reed_b", 26, 24, seed: 35, pen =>
        {
            pen.Fan(first: 0, count: 6, middle: 0, half: 4, high: 10, spread: 1, CamelWool, broad: .3f);
            foreach (int i in (int[])[0, 1])
                pen.GrassEar(number: 20 + i, x: i * 4 - 2, high: 19 - i * 4, lean: i * .8f - .4f, CamelWool, Bone, length: 8);
        }),
        Still("desert_pebbles_a", 30, 8, c => Stones(c, Clay, seed: 36, (-8, 2.6f), (0, 4), (9, 2.6f))),
        Still("desert_pebbles_b", 30, 12, c => Stones(c, Clay, seed: 37, (4, 6.6f), (-6, 4))),
        Still("desert_bone", 34, 16, c =>
        {
            // The ribs shrink to the right: their tips are at heights 12, 9, 6 and 3, so even the
            // last ends above the mound's 2.6.
            for (int i = 0; i < 4; i++)
                c.Paint(Horn(V(-11 + i * 6, 0), V(-13 + i * 6, 13 - i * 2), V(-4 + i * 6, 12 - i * 3), 1.5f, .7f), Bone,
                    Relief.Strong);
            Mound(c, half: 13, high: 2.6f, seed: 24, Sand);
        }),
        Still("desert_shell", 24, 14, c =>
        {
            IslandsGround.Shell(c, V(0, 5), 6.4f, Bone);
            Mound(c, half: 10, high: 3, seed: 25, Sand, x: 2);
        }),
    ];

    /// <summary>Crooked twigs with thorns on both sides. Those on the left are longer, with a pale tip.</summary>
    static void Thorns(MeadowPen pen, int count, float high)
    {
        for (int i = 0; i < count; i++)
        {
            // Spreads the twigs evenly from −1 to 1: six give −1, −.6, −.2, .2, .6 and 1. A count
            // of 1 would divide zero by zero.
            float side = i / (count - 1f) * 2 - 1;
            var way = pen.Blade(i, V(side * 2, 0), length: high * (.7f + .3f * pen.Chance(i, 1)), lean: side * 1.1f,
                curl: side * -.5f, WoodRamps.Sprig, broad: .3f, sway: .4f);
            for (int k = 3; k < way.Length; k += 3)
            {
                // Steps 3, 9 and 15 are odd and go left, 6 and 12 go right. So the test for a pale
                // tip below only meets left thorns.
                int off = k % 2 == 0 ? 1 : -1;
                pen.Dot(way[k] + V(off, 1), WoodRamps.Sprig, Tone.Lit);
                if (k % 6 == 3) pen.Dot(way[k] + V(2 * off, 2), WoodRamps.Hay, Tone.High);
            }
        }
    }
}
