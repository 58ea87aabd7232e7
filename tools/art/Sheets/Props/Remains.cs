/*
 * Paints old dead things as props, on canvases where x = 0 is the middle, y = 0 the ground and y
 * grows upwards. The list of sheets ties a name and a size to the code that paints it; the larger
 * props have methods of their own. Depth comes from order alone: what is painted later covers what
 * is there, so far parts come first and drifts of sand mostly last. Shapes go straight to the
 * canvas, or are gathered in a Piece that is then put on it. The parachute takes two sheets, the
 * still silk and a crate that swings.
 */
using static Tarnwel.Art.Form;
using static Tarnwel.Art.Mass;
using static Tarnwel.Art.Relic;
using static Tarnwel.Art.RelicRamps;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>Bones and fossils, dead trees, giant mushrooms, and a parachute that hangs in a tree.</summary>
static class Remains
{
    static readonly Skin Bone = ((Skin)DesertRamps.Bone).Lightened(.12f);

    /// <summary>
    /// A width counts to both sides of the foot: "bones", 190 wide, has room from x = −95 to 95.
    /// Keep the points of a prop inside that when you move them.
    /// </summary>
    public static readonly Sheet[] All =
    [
        Still("bones", 190, 96, Ribcage),
        Still("spine", 300, 84, Spine),
        Still("antlion", 168, 64, Antlion),
        Still("coral", 140, 92, Coral),
        Still("stonetree", 84, 110, c =>
        {
            var tree = new TreeBrush(c, WoodRamps.Ash, seed: 3);
            // Two limbs, and the trunk; then crystals that have grown on it.
            tree.BareLimb(tree.Bark(), seamless: 0, (2, 48, 7), (20, 64, 6), (28, 84, 5));
            tree.BareLimb(tree.Bark(), seamless: 0, (-2, 40, 6), (-20, 52, 5), (-29, 68, 4.4f));
            // The limbs end where crystals stand: (28, 84), (−29, 68) and the trunk's top (−4, 88)
            // come back in the list of spikes below. Move an end and its crystals must move with
            // it.
            tree.BareLimb(tree.Bark(), seamless: 0, (0, -6, 16), (-1, 20, 11), (2, 56, 10), (-4, 88, 8));
            tree.Roots(11);
            var p = Blank(c, seed: 1);
            (int x, int y, int high, float lean)[] spikes =
            [
                (-8, 88, 14, .5f), (1, 88, 16, -.4f), (-4, 88, 21, 0), (28, 84, 13, -.3f), (-29, 68, 12, .4f), (9, 26, 12, -.9f),
            ];
            foreach (var (x, y, high, lean) in spikes)
            {
                // A pointed bar six pixels wide, whose shoulders lie four below the tip. The one
                // at (−4, 88) with high = 21 has its shoulders at 105 and its tip at 109, just
                // under the picture's height of 110. It is built upright and then turned about its
                // foot, so the foot stays on the bark.
                var upright = Poly(x - 3, y, x - 3, y + high - 4, x, y + high, x + 3, y + high - 4, x + 3, y).AsDrum(x, 3);
                p.Add(upright.Turned(V(x, y), lean), Yellow.Brighter(.5f));
            }
            p.Put(c);
        }),
        Still("log", 110, 34, c =>
        {
            var tree = new TreeBrush(c, WoodRamps.Rind, seed: 6);
            // A limb, the log, and its end with the hollow.
            tree.BareLimb(tree.Bark(bare: 18), seamless: 0, (-8, 14, 5), (-14, 24, 3.4f), (-22, 31, 1.6f));
            // The log's left end at x = −42 is covered by the two eggs below. They share a centre,
            // and the smaller leaves a ring of heartwood three pixels wide at the sides.
            tree.BareLimb(tree.Bark(bare: 92), seamless: 0, (-42, 11, 12), (-4, 10, 11), (32, 9, 9.4f));
            tree.Splinters(34, 9, r: 9, V(15, 2));
            c.Grow(Egg(-45, 11, 7, 11), WoodRamps.Heartwood);
            c.Grow(Egg(-45, 11, 4, 7.5f), WoodRamps.Hollow.Dim, relief: Relief.None);
            tree.ShelfFungi((2, 12, 5), (9, 9, 4), (-22, 8, 4));
            TuftsAt(c, seed: 2, -30, 20);
        }),
        Still("mushroom", 62, 66, c =>
        {
            // The stem, the ring on it, the gills and the cap.
            foreach (var (x, y, r) in ((int, int, int)[])[(-4, 44, 25), (19, 17, 10), (-20, 10, 7)])
            {
                // Here x and y are the middle of the cap's lower edge and r is its half width; the
                // other sizes follow from r. The big mushroom comes first, so that the small ones
                // stand before it.
                c.Grow(Limb((X: x + 2, Y: 0, Radius: r * .3f), (x + 3, y * .5f, r * .19f), (x, y, r * .2f)).Above(0),
                    WoodRamps.MushroomGills);
                c.Grow(Egg(x + 2, y * .66f, r * .32f, r * .12f), WoodRamps.MushroomGills);
                // The cap keeps only what lies above y and hides the upper half of the gills,
                // which leaves the underside in view. With y = 44 and r = 25 the gills reach down
                // to 39 and the cap up to 63.5.
                c.Grow(Egg(x, y, r * .92f, r * .2f), ((Skin)WoodRamps.MushroomGills).Rings(step: 3));
                c.Grow(Egg(x, y, r, r * .78f).Above(y),
                    ((Skin)Red).Lightened(.15f).Spots(r * .36f + 2, r * .1f + .6f, WoodRamps.MushroomGills));
            }
            TuftsAt(c, seed: 3, -10, 10);
        }),
        Still("parachute", 120, 120, Parachute),
        Live("parachute", left: -14, low: -20, wide: 28, high: 34, (c, f) =>
        {
            // A crate that swings on its cord. Its points count from where PropKitData puts this sheet.
            var (p, x) = (new Piece(-10, -14, 20, 20), Stir.Sway(f) * 2);
            // The cord's upper end stays fixed while its lower end takes the same x as the crate,
            // whose top is also at y = 4. Both must use one x, or the crate comes off its cord.
            c.Line(V(0, 12), V(x, 4), Wire, Tone.Lit);
            p.Planks(p.Add(Box(-8, -12, 16, 16), Khaki.Brighter(.5f)), new(TileWide: 30, TileHigh: 5));
            p.Coat(Box(-1, -9, 3, 9).Or(Box(-4, -6, 9, 3)), White.Brighter(.5f));
            p.Put(c, V(x, 0));
        }),
    ];

    static void Ribcage(Canvas c)
    {
        // Ribs of the far side, then of the near one, where the fourth is missing.
        foreach (int far in (int[])[1, 0])
            for (int i = 0; i < 6; i++)
            {
                // The tops follow a parabola that is highest between the second and the third rib:
                // about 85 there, 80 at the first and 54 at the last. Ribs of the far side stand 7
                // to the right and 7 lower.
                float x = -26 + i * 19 + far * 7, high = 86 - (i - 1.5f) * (i - 1.5f) * 2.6f - far * 7;
                // The term with "far" turns the bow round: a near rib bulges to the left of its
                // top, by 15 at most, a far one to the right, by 9. Together they enclose a chest.
                var rib = Limb((x, high, 3), (x - 13 + far * 22, high * .72f, 3.6f), (x - 15 + far * 24, high * .36f, 2.8f),
                    (x - 6 + far * 10, 2, 1.4f));
                if (far == 1 || i != 3) c.Grow(rib, far == 1 ? Bone.Far() : Bone);
            }
        // Backbone, lower jaw and skull, with a horn.
        c.Grow(Limb((-58, 36, 5), (-40, 72, 5), (0, 86, 5.4f), (44, 74, 4.6f), (76, 40, 3.4f), (90, 4, 2)),
            Bone.Plates(step: 8, lift: 3));
        c.Grow(Limb((-56, 8, 4), (-74, 4, 3.4f), (-90, 6, 2)), Bone);
        c.Grow(Shape((-46, 20), (-62, 12), (-90, 13), (-92, 22), (-74, 32), (-62, 44), (-48, 40)), Bone);
        c.Grow(Limb((-54, 40, 4), (-58, 56, 3), (-72, 66, .8f)), Ramp.Rock, seamless: 4);
        c.Grow(Egg(-64, 29, 5.4f, 4.4f, turn: .4f), DesertRamps.Umber.Dim, relief: Relief.Soft);
        // The teeth start at x = −88 and follow in steps of four along the skull's lower edge,
        // which lies at 12 to 13.
        c.Teeth(-88, 12, step: 4, slope: 0, -4, -3, -5, -3, -3, -2);
        Piece.Bury(c, DesertRamps.Sand, (Left: -70, Crest: -20, Right: 40, High: 11), (20, 70, 95, 13));
    }

    static void Spine(Canvas c)
    {
        // The centres follow half a sine wave, from y = 4.8 at i = 0 over 48 at i = 8 down to 0 at
        // i = 16. One more would lie at −9, under the ground. Steps shrink from 18.8 to 12.8
        // pixels and radii from 11 to 6.5 towards the tail.
        static (float X, float Y, float Radius) Vertebra(int i) =>
            (-132 + i * (19 - i * .2f), 48 * MathF.Sin(.1f + i * .19f), 11 - i * .28f);
        c.Grow(Limb([.. Enumerable.Range(0, 17).Select(Vertebra).Select(v => (v.X, v.Y, v.Radius * .6f))]), Bone.Far());
        // From the tail forwards, so that each vertebra overlaps the smaller one behind it.
        for (int i = 16; i >= 0; i--)
        {
            var (x, y, r) = Vertebra(i);
            // The cosine belongs to the sine of the height, so the lean follows the slope of the
            // arch: .5 at the start, almost 0 at the top, −.5 at the end.
            float lean = MathF.Cos(.1f + i * .19f) * .5f;
            // A rib, then the vertebra with the spike on its back.
            if (i is > 2 and < 10)
                c.Grow(Limb((x, y, 3), (x + 6, y - 18, 2.6f), (x + 2, Math.Max(0, y - 26 - i * 5 % 17), .8f)), Bone.Far());
            // The remainder is taken after the product, so i * 7 % 6 shortens the spikes by 0 to 5
            // pixels in turn and their tips look uneven.
            var fin = Limb((x, y, r * .6f), (x + 3, y + r * 1.8f, r * .36f), (x + 9, y + r * 3.3f - i * 7 % 6, .8f));
            c.Grow(Egg(x, y, r * .86f, r).Melt(fin, over: 3).Turned(x, y, lean), Bone);
            c.Grow(Egg(x + 1, y - 1, r * .5f, r * .26f).Turned(x, y, lean - .5f), Bone.Lightened());
        }
        Piece.Bury(c, DesertRamps.Sand, (Left: -150, Crest: -126, Right: -40, High: 16), (40, 116, 150, 18));
    }

    /// <summary>An antlion, whose jaws stand open in the middle of its funnel.</summary>
    static void Antlion(Canvas c)
    {
        // The inner funnel, the body, and the jaws with their teeth; then the funnel's near rim.
        Piece.Bury(c, DesertRamps.Clay, (Left: -60, Crest: 0, Right: 60, High: 20));
        c.Grow(Egg(0, 10, 19, 14), ((Skin)Ramp.Bark).Plates(step: 7));
        foreach (int side in (int[])[-1, 1])
        {
            // Teeth point inwards: a tip lies 11 pixels nearer to the middle than its root. The
            // jaw is painted after them and covers the roots.
            foreach (var (x, y) in ((int, int)[])[(22, 28), (26, 39), (22, 50)])
                c.Grow(Limb((side * x, y, 2.6f), (side * (x - 11), y + 3, .5f)), Bone);
            c.Grow(Limb((side * 9, 14, 5), (side * 25, 30, 4.6f), (side * 24, 50, 3), (side * 8, 62, .6f)),
                ((Skin)Ramp.Bark).Wet().Tip(Bone, 36, ragged: 3));
            c.Grow(Egg(side * 8, 16, 2.6f), ((Skin)Ramp.Rubber).Wet());
        }
        // The two drifts are low where they meet, between x = −6 and 6, so the rim dips there and
        // leaves the body in view.
        Piece.Bury(c, DesertRamps.Sand, (Left: -84, Crest: -46, Right: 6, High: 22), (-6, 46, 84, 20));
    }

    /// <summary>Corals like antlers, tubes and a brain: a reef from the time when this was a sea.</summary>
    static void Coral(Canvas c)
    {
        // Paints one twig and then, from its end, two thinner ones. An angle of 0 points straight
        // up, a positive one to the right.
        void Antler(Skin skin, Vector2 from, float angle, float far, float r)
        {
            var to = from + V(MathF.Sin(angle), MathF.Cos(angle)) * far;
            c.Grow(Limb((from.X, from.Y, r), (to.X, to.Y, r * .76f)), skin, seamless: r * 1.5f);
            // This ends the recursion, after the twig itself is painted. A start of r = 5 goes 5,
            // 3.7, 2.74, 2.03: four generations, 15 twigs. As r shrinks by .74 each time, a
            // smaller limit quickly multiplies them.
            if (r < 2.6f) return;
            foreach (int side in (int[])[-1, 1])
                Antler(skin, to, angle * .6f + side * .5f, far * (.62f + .2f * Noise.Hash((int)to.X, side)), r * .74f);
        }
        // Two corals like antlers, three tubes, and a round one.
        Antler(((Skin)Sandstone).Far(), V(24, 0), .35f, 26, 5);
        Antler(((Skin)DesertRamps.Bone.Stained(Red)).Spots(step: 6, radius: 1), V(-6, 0), -.1f, 32, 6.2f);
        foreach (var (x, y) in ((int, int)[])[(-50, 42), (-59, 26), (-40, 28)])
        {
            c.Grow(Limb((-44, 0, 3.4f), (x + 1, y * .6f, 4.4f), (x, y, 5.4f)), ((Skin)Patina).Rings(step: 6));
            c.Grow(Egg(x, y + 2, 3.6f, 1.8f), DesertRamps.Umber, relief: Relief.None);
        }
        c.Grow(Egg(38, 8, 22, 19).Above(0), Bone.Veins(step: 6));
        Helmet(c, V(-24, 19));
        // The first drift has its crest at x = −24, right under the helmet, whose collar begins at
        // y = 9. Move them together.
        Piece.Bury(c, DesertRamps.Sand, (Left: -70, Crest: -24, Right: 30, High: 11), (20, 56, 70, 6));
    }

    /// <summary>A diver's helmet, left from the time when this was a sea.</summary>
    static void Helmet(Canvas c, Vector2 at)
    {
        c.Paint(Chamfer(at.X - 10, at.Y - 10, 20, 7, cut: 3), Ramp.Copper, Relief.Strong);
        c.Paint(Ball(at, 9), Ramp.Copper, Relief.Strong);
        c.Paint(Ball(at + V(2, 0), 5.4f), Ramp.Copper.Brighter(1), Relief.Strong);
        c.Paint(Ball(at + V(2, 0), 3.6f).Flat(), Ramp.Deep, Relief.None);
    }

    static void Parachute(Canvas c)
    {
        var tree = new TreeBrush(c, WoodRamps.Rind, seed: 8) { TwigLength = 12 };
        // A limb, and the tree.
        tree.Bough(tree.Bark(bare: 40), seamless: 0, (-12, 52, 5), (14, 72, 3.8f), (34, 76, 2.6f), (48, 82, 1.2f));
        tree.Bough(tree.Bark(bare: 90), seamless: 0, (-8, -6, 12), (-14, 24, 8), (-14, 60, 6.4f), (-6, 92, 4), (-8, 110, 1.6f));
        tree.Roots(9, -10);
        var p = Blank(c, seed: 3);
        var silk = Poly(-12, 108, 10, 100, 34, 84, 24, 78, 14, 83, 4, 74, -8, 80, -20, 66, -30, 72, -42, 48, -52, 62, -48, 84,
            -32, 101);
        // Number of the stripe at a point, counted by the angle around (−12, 114), just above the
        // silk's top. A stripe is 1 / 3.6 radians wide, about 16 degrees. At (24, 78) the angle is
        // 45 degrees, which gives 2.83: stripe 2, an orange one.
        float Stripe(Vector2 at) => MathF.Atan2(at.X + 12, 114 - at.Y) * 3.6f;
        // The height is 0 on the borders of the stripes and largest in their middle, so folds and
        // colours meet. It grows with the distance from the top: at y = 66 a fold is 3 high.
        p.Add(silk.Carved(q => MathF.Abs(MathF.Sin(Stripe(q) * MathF.PI)) * (114 - q.Y) / 16), White.Brighter(.5f), relief: 3);
        foreach (var (x, y) in Piece.Cells(silk))
            if (((int)MathF.Floor(Stripe(V(x, y))) & 1) == 0) p.Coat(Box(x, y, 1, 1), WinterRamps.SignalOrange.Darker(.5f));
        // The tear comes after the colouring, so it goes through white and orange alike.
        p.Break(Bite(V(-34, 84), 6, 7, seed: 2));
        // Cords to the crate, which hangs where the moving part begins.
        foreach (var from in (Vector2[])[V(4, 74), V(24, 78), V(34, 84)]) p.Wire(from, V(38, 44), White, tone: 1.5f, sag: 2);
        p.Put(c, relief: 4);
    }
}
