/*
 * Builds the decoration of the wastes: mounds that half bury something, swaying grass and
 * thistles, pebbles and scrap. Still and Swaying turn each painting callback into a sheet with x 0
 * at the middle of its foot. Where a Mound occurs it is the last stroke, because its dust has to
 * cover the foot of whatever sticks out of it.
 */
using static Tarnwel.Art.DecorKit;
using static Tarnwel.Art.Form;
using static Tarnwel.Art.WoodRamps;

namespace Tarnwel.Art;

/// <summary>Small things that lie and grow all over the wastes: straw, thistles and scrap.</summary>
static class DecorWastes
{
    public static readonly Sheet[] All =
    [
        Still("mound_a", 40, 12, c =>
        {
            // Half a tyre.
            c.Paint(Ring(V(5, 3), 7, 3.6f), Ramp.Rubber.Brighter(1), Relief.Strong);
            // Mound puts its crest at 62 percent of its width, here near x 4, so the dust is
            // deepest right in front of the tyre at x 5.
            Mound(c, half: 17, high: 5, seed: 1, Ramp.Dust);
        }),
        Still("mound_b", 34, 10, c =>
        {
            // Each stone's seed is this seed plus its whole x, so moving a stone by a pixel can
            // change its shape too.
            Stones(c, Ramp.Rock, seed: 2, (8, 3.4f), (-9, 2.2f));
            // The shift to -2 makes the mound cover columns -15 to 10, with its crest near x 1
            // between the two stones.
            Mound(c, half: 13, high: 3.5f, seed: 2, Ramp.Dust, x: -2);
        }),
        Still("mound_c", 50, 18, c =>
        {
            // An animal's ribs.
            for (int i = 0; i < 4; i++)
                c.Paint(Horn(V(-12 + i * 7, 0), V(-14 + i * 7, 15 - i * 2), V(-5 + i * 7, 13 - i * 2), 1.5f, .7f),
                    DesertRamps.Bone.Darker(1), Relief.Strong);
            Mound(c, half: 21, high: 5, seed: 3, Ramp.Dust);
        }),
        Swaying("grass_a", 36, 18, seed: 11, pen =>
        {
            pen.Fan(first: 0, count: 8, middle: 0, half: 6, high: 15, spread: .8f, Sprig);
            pen.Fan(first: 20, count: 9, middle: 1, half: 5, high: 12, spread: 1, Hay, broad: .4f);
        }),
        Swaying("grass_b", 28, 13, seed: 12, pen =>
        {
            pen.Fan(first: 0, count: 7, middle: -1, half: 5, high: 9, spread: 1.2f, Sprig, broad: .3f);
            pen.Fan(first: 20, count: 7, middle: 1, half: 4, high: 8, spread: 1.1f, MeadowRamps.Sage, broad: .5f);
        }),
        Swaying("grass_c", 36, 22, seed: 13, pen =>
        {
            pen.Fan(first: 0, count: 9, middle: 0, half: 7, high: 14, spread: .9f, Hay, broad: .3f);
            pen.Fan(first: 20, count: 6, middle: 2, half: 4, high: 10, spread: .9f, Ramp.Leaf, broad: .5f);
            pen.Stalk(number: 40, x: -3, high: 17, lean: -.3f, Ramp.Leaf, MeadowRamps.Gold, ".4.", "3o4", ".3.");
            pen.Stalk(number: 41, x: 4, high: 13, lean: .4f, Ramp.Leaf, MeadowRamps.Gold, ".4.", "3o4", ".3.");
        }),
        Swaying("reed_a", 34, 34, seed: 15, pen =>
        {
            // Three thistles.
            pen.Fan(first: 0, count: 7, middle: 0, half: 5, high: 10, spread: 1, Sprig, broad: .3f);
            // The three thistles share one head pattern and differ in height, lean and number, so
            // they do not sway in step. The head is placed at the stalk's last point and moves
            // along with it.
            pen.Stalk(number: 20, x: -4, high: 21, lean: -.5f, Sprig, Hay, ".4.4.", "43434", ".333.", "..2..");
            pen.Stalk(number: 21, x: 0, high: 28, lean: .2f, Sprig, Hay, ".4.4.", "43434", ".333.", "..2..");
            pen.Stalk(number: 22, x: 4, high: 17, lean: .7f, Sprig, Hay, ".4.4.", "43434", ".333.", "..2..");
        }),
        Swaying("reed_b", 26, 27, seed: 16, pen =>
        {
            pen.Fan(first: 0, count: 5, middle: 0, half: 4, high: 9, spread: .9f, Hay, broad: .3f);
            // The ear leaves the very tip bare: a length of 8 colours seven points of a stalk that
            // is long enough.
            pen.GrassEar(number: 20, x: -2, high: 22, lean: -.4f, Sprig, Hay, length: 8);
            pen.GrassEar(number: 21, x: 2, high: 18, lean: .5f, Sprig, Hay, length: 7);
        }),
        Still("pebbles_a", 30, 8, c => Stones(c, Ramp.Rock, seed: 17, (-9, 3), (1, 4.4f), (8, 2.2f))),
        Still("pebbles_b", 26, 12, c => Stones(c, Ramp.Rock, seed: 18, (3, 7), (-7, 4))),
        Still("chip_a", 28, 14, c =>
        {
            // A riveted plate with a band of rust.
            c.Paint(Slab(V(-9, 0), V(-6, 9), V(6, 11), V(9, 0)), RelicRamps.Blue, Relief.Strong);
            c.Paint(Slab(V(-7, 5), V(-6, 8), V(6, 10), V(7, 7)), RelicRamps.Rusty, Relief.None);
            c.Rivets(V(-5, 3), V(5, 4));
            Mound(c, half: 11, high: 3, seed: 4, Ramp.Dust);
        }),
        Still("chip_b", 28, 16, c =>
        {
            // A rusty cog lies flat in the sand.
            c.ToneRows(V(-9, 0), RelicRamps.Rusty.Stained(Ramp.Dust),
                "......44...44......",
                "..44..33...33..44..",
                "..3344444444444332.",
                "33322222222222223321",
                "22111111111111111221");
            // Covers columns 0 to 11 only, so the cog sinks into the sand on its right side while
            // the left stays free.
            Mound(c, half: 6, high: 3, seed: 5, Ramp.Dust, x: 6);
        }),
    ];
}
