using static Tarnwel.Art.DecorKit;
using static Tarnwel.Art.Form;
using static Tarnwel.Art.WoodRamps;

namespace Tarnwel.Art;

/// <summary>Straw, thistles and scrap: what is left when everybody has gone, and what comes back first.</summary>
static class DecorWastes
{
    public static readonly Sheet[] All =
    [
        Still("mound_a", 40, 12, c =>
        {
            c.Paint(Ring(V(5, 3), 7, 3.6f), Ramp.Hose, 1, Join.Deep);
            Mound(c, 17, 5, 1, Ramp.Dust);
        }),
        Still("mound_b", 34, 10, c =>
        {
            Stones(c, Ramp.Rock, 2, (8, 3.4f), (-9, 2.2f));
            Mound(c, 13, 3.5f, 2, Ramp.Dust, -2);
        }),
        Still("mound_c", 50, 18, c =>
        {
            for (int i = 0; i < 4; i++)
                c.Paint(Horn(V(-12 + i * 7, 0), V(-14 + i * 7, 15 - i * 2), V(-5 + i * 7, 13 - i * 2), 1.5f,
                    .7f), DesertRamps.Bone, -1, Join.Deep);
            Mound(c, 21, 5, 3, Ramp.Dust);
        }),
        Swaying("grass_a", 36, 18, 11, pen =>
        {
            pen.Fan(0, 8, 0, 6, 15, .8f, Sprig);
            pen.Fan(20, 9, 1, 5, 12, 1, Hay, .4f);
        }),
        Swaying("grass_b", 28, 13, 12, pen =>
        {
            pen.Fan(0, 7, -1, 5, 9, 1.2f, Sprig, .3f);
            pen.Fan(20, 7, 1, 4, 8, 1.1f, MeadowRamps.Sage, .5f);
        }),
        Swaying("grass_c", 36, 22, 13, pen =>
        {
            pen.Fan(0, 9, 0, 7, 14, .9f, Hay, .3f);
            pen.Fan(20, 6, 2, 4, 10, .9f, Ramp.Leaf, .5f);
            pen.Stalk(40, -3, 17, -.3f, Ramp.Leaf, MeadowRamps.Gold, ".4.", "3o4", ".3.");
            pen.Stalk(41, 4, 13, .4f, Ramp.Leaf, MeadowRamps.Gold, ".4.", "3o4", ".3.");
        }),
        Swaying("reed_a", 34, 34, 15, pen =>
        {
            pen.Fan(0, 7, 0, 5, 10, 1, Sprig, .3f);
            pen.Stalk(20, -4, 21, -.5f, Sprig, Hay, ".4.4.", "43434", ".333.", "..2..");
            pen.Stalk(21, 0, 28, .2f, Sprig, Hay, ".4.4.", "43434", ".333.", "..2..");
            pen.Stalk(22, 4, 17, .7f, Sprig, Hay, ".4.4.", "43434", ".333.", "..2..");
        }),
        Swaying("reed_b", 26, 27, 16, pen =>
        {
            pen.Fan(0, 5, 0, 4, 9, .9f, Hay, .3f);
            pen.Ear(20, -2, 22, -.4f, Sprig, Hay, 8);
            pen.Ear(21, 2, 18, .5f, Sprig, Hay, 7);
        }),
        Still("pebbles_a", 30, 8, c => Stones(c, Ramp.Rock, 17, (-9, 3), (1, 4.4f), (8, 2.2f))),
        Still("pebbles_b", 26, 12, c => Stones(c, Ramp.Rock, 18, (3, 7), (-7, 4))),
        Still("chip_a", 28, 14, c =>
        {
            c.Paint(Slab(V(-9, 0), V(-6, 9), V(6, 11), V(9, 0)), RelicRamps.Blue, 0, Join.Deep);
            c.Paint(Slab(V(-7, 5), V(-6, 8), V(6, 10), V(7, 7)), RelicRamps.Rusty, 0, Join.None);
            c.Rivets(V(-5, 3), V(5, 4));
            Mound(c, 11, 3, 4, Ramp.Dust);
        }),
        Still("chip_b", 28, 16, c =>
        {
            // A cog lies flat in the sand, which has got into all of it but the rim.
            c.Stamp(V(-9, 0), RelicRamps.Rusty.Stained(Ramp.Dust),
                "......44...44......",
                "..44..33...33..44..",
                "..3344444444444332.",
                "33322222222222223321",
                "22111111111111111221");
            Mound(c, 6, 3, 5, Ramp.Dust, 6);
        }),
    ];

}
