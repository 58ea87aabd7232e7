/*
 * Builds the street decoration of the megapolis: swaying weeds and a sheet of paper, and still
 * pictures of rubble and lost objects. Short pictures are painted by lambdas inside the table,
 * while the signal, the vending machine and the bicycle have methods of their own that Still
 * receives as callbacks. All of them paint from back to front on a canvas with x 0 at the middle
 * of the foot and y upwards, so moving a stroke in the order changes what hides what.
 */
using static Tarnwel.Art.DecorKit;
using static Tarnwel.Art.Form;
using static Tarnwel.Art.MeadowRamps;
using static Tarnwel.Art.MegapolisRamps;

namespace Tarnwel.Art;

/// <summary>What grows from the cracks of a street, and what was dropped there on the last day.</summary>
static class DecorMegapolis
{
    public static readonly Sheet[] All =
    [
        Swaying("megapolis_weed_a", 34, 20, seed: 71, pen =>
        {
            pen.Fan(first: 0, count: 8, middle: 0, half: 4, high: 13, spread: 1.1f, DarkGreen, broad: .4f);
            pen.Fan(first: 20, count: 6, middle: 0, half: 3, high: 10, spread: 1, FreshGreen, broad: .4f);
            // The numbers start at 40 because the fans above use those from 0 and from 20; a
            // shared number would make stalk and blade sway alike.
            foreach (int i in (int[])[0, 1])
                pen.Stalk(number: 40 + i, x: i * 5 - 2, high: 16 - i * 4, lean: i - .5f, DarkGreen, Gold, ".4.", "4o4", ".3.");
        }),
        Swaying("megapolis_weed_b", 28, 12, seed: 72, pen =>
        {
            pen.Fan(first: 0, count: 9, middle: 0, half: 5, high: 9, spread: 1.3f, DarkGreen, broad: .4f);
            pen.Fan(first: 20, count: 5, middle: 0, half: 3, high: 7, spread: 1, Sage, broad: .4f);
        }),
        Swaying("megapolis_weed_c", 30, 30, seed: 73, pen =>
        {
            pen.Fan(first: 0, count: 6, middle: 0, half: 3, high: 11, spread: 1.1f, DarkGreen, broad: .5f);
            // The ears step down to the right, with heights 26, 21 and 16 at x -3, 0 and 3.
            foreach (int i in (int[])[0, 1, 2])
                pen.GrassEar(number: 20 + i, x: i * 3 - 3, high: 26 - i * 5, lean: i * .5f - .4f, DarkGreen, MeadowRamps.RipeGrass,
                    length: 9);
        }),
        Swaying("megapolis_paper", 26, 12, seed: 74, pen =>
        {
            // The paper lifts only in the first half of the gust, where the sine is positive: flap
            // climbs from 1.5 to 4 at frame 4 and is back at 1.5 from frame 8 on. The strip
            // therefore loops without a jump.
            float flap = 1.5f + 2.5f * MathF.Max(0, MathF.Sin(pen.GustAngle));
            // Only the two right corners contain flap, so the left end stays on the ground while
            // the right one rises.
            pen.Canvas.Paint(Slab(V(-9, 0), V(-8, 3), V(1, 4), V(9, 3 + flap), V(10, 2 + flap), V(2, 0)), RelicRamps.White,
                Relief.Strong);
            pen.Canvas.Line(V(-6, 2), V(0, 2), Ramp.SteelDark, Tone.Lit);
        }),
        Still("megapolis_rubble_a", 40, 14, c =>
        {
            Stones(c, Concrete, seed: 75, (-11, 4), (0, 8), (12, 5));
            c.Line(V(2, 6), V(9, 12), RelicRamps.Rusty, Tone.Base);
        }),
        Still("megapolis_rubble_b", 34, 12, c =>
        {
            // The first two bricks lie on the ground with a gap between them; the third starts at
            // y 5, their height, and bridges it. lean pushes the top edge to the right and lowers
            // its right corner by the same amount: the third brick's top runs from (-3, 10) to (7,
            // 8).
            foreach (var (x, y, lean) in ((int, int, int)[])[(-11, 0, 1), (2, 0, 0), (-5, 5, 2)])
                c.Paint(Slab(V(x, y), V(x + lean, y + 5), V(x + 10 + lean, y + 5 - lean), V(x + 10, y)), Brick, Relief.Strong);
        }),
        Still("megapolis_cone", 24, 22, c =>
        {
            c.Paint(Slab(V(-6, 2), V(-1.5f, 19), V(1.5f, 19), V(6, 2)), RelicRamps.Red.Brighter(1), Relief.Strong);
            // The corners follow the cone's slanting sides, which are about 4.4 from the middle at
            // y 8 and 3 at y 13. If the cone's shape changes, they have to be worked out again.
            c.Paint(Slab(V(-4.4f, 8), V(-3, 13), V(3, 13), V(4.4f, 8)), RelicRamps.White, Relief.None);
            c.Paint(Box(-9, 0, 18, 3), RelicRamps.Red, Relief.Strong);
        }),
        Still("megapolis_can", 22, 9, c =>
        {
            c.Paint(Capsule(V(-5, 3), V(2, 3), 3), RelicRamps.Blue.Brighter(1), Relief.Strong);
            c.Paint(Ball(V(3, 3), 2, 3), Ramp.SteelLight.Brighter(1), Relief.Strong);
            c.Dot(8, 0, Ramp.SteelLight, Tone.Lit);
        }),
        Still("megapolis_case", 30, 16, c =>
        {
            // The handle is a whole ring painted first; the case then covers everything below y 12
            // and leaves an arch.
            c.Paint(Ring(V(0, 11), 4, 2.4f), Ramp.Bark, Relief.Strong);
            c.Paint(Box(-11, 0, 22, 12), Ramp.Bark.Brighter(1), Relief.Strong);
            foreach (int x in (int[])[-7, 5]) c.Paint(Box(x, 0, 2, 12), RelicRamps.Yellow, Relief.None);
        }),
        Still("megapolis_tyre", 28, 12, c =>
        {
            c.Paint(Pod(V(0, 4), 12, 5, boxy: 2.6f), Ramp.Rubber.Brighter(1), Relief.Strong);
            c.Paint(Ball(V(0, 7), 6, 1.8f), Ramp.Rubber.Darker(1), Relief.None);
        }),
        Still("megapolis_plate", 36, 12, c =>
        {
            c.Paint(Slab(V(-15, 0), V(-12, 5), V(13, 9), V(14, 4), V(0, 0)), Facade.Brighter(1), Relief.Strong);
            c.Paint(Slab(V(-9, 3), V(-8, 4.6f), V(9, 7.4f), V(9, 5.6f)), RelicRamps.Yellow, Relief.None);
        }),
        Still("megapolis_glass", 34, 9, c =>
        {
            c.Paint(Slab(V(-13, 0), V(-10, 6), V(-5, 2), V(-2, 0)), Water.Brighter(1), Relief.Strong);
            c.Paint(Slab(V(2, 0), V(5, 3), V(11, 4), V(14, 0)), Water.Brighter(1), Relief.Strong);
            // x 16 is the last column of a sheet 34 wide, whose columns run from -17 to 16.
            foreach (int x in (int[])[-16, -1, 0, 7, 16]) c.Dot(x, 0, Water, Tone.High);
        }),
        Still("megapolis_signal", 34, 66, Signal),
        Still("megapolis_vending", 34, 52, Vending),
        Still("megapolis_bicycle", 48, 32, Bicycle),
        Still("megapolis_hydrant", 20, 20, c =>
        {
            c.Paint(Drum(-4, 2, 8, 11), Ramp.Red, Relief.Strong);
            c.Paint(Ball(V(0, 13), 4, 3.4f), Ramp.Red, Relief.Strong);
            // Box takes its left edge, so -7 and 4 with a width of 3 are mirror images that touch
            // the drum's sides at -4 and 4.
            foreach (int x in (int[])[-7, 4]) c.Paint(Box(x, 7, 3, 4), Ramp.SteelLight, Relief.Strong);
            c.Paint(Box(-6, 0, 12, 3), Ramp.SteelDark.Brighter(1), Relief.Strong);
            c.Dot(0, 17, Ramp.SteelLight, Tone.High);
        }),
    ];

    /// <summary>A traffic light that leans. Its yellow lamp hangs from a wire; on its pole is a box with a button.</summary>
    static void Signal(Canvas c)
    {
        c.Paint(Box(-9, 0, 11, 3), Concrete, Relief.Strong);
        c.Paint(Capsule(V(-4, 2), V(3, 58), 1.5f), Ramp.Steel, Relief.Strong);
        c.Paint(Slab(V(-2, 34), V(1, 60), V(12, 59), V(9, 33)), Ramp.Hazard.Darker(1), Relief.Strong);
        // The three lamp centres move one pixel left for every eight down, which keeps them in
        // line with the leaning case.
        c.Paint(Ball(V(6.5f, 55), 3), Ramp.Red, Relief.Strong);
        // The middle place gets a dark hole instead of a lamp, as the yellow one dangles from the
        // wire that starts here.
        c.Paint(Ball(V(5.5f, 47), 3), Ramp.Rubber.Darker(1), Relief.Strong);
        c.Paint(Ball(V(4.5f, 39), 3), Ramp.Leaf, Relief.Strong);
        c.Line(V(6, 46), V(12, 31), Ramp.Rubber, Tone.Base, sag: 2);
        // Painted after the wire, the lamp covers its lower end at (12, 31).
        c.Paint(Ball(V(12, 29), 2.6f), Ramp.Hazard.Brighter(1), Relief.Strong);
        c.Paint(Box(-6, 17, 6, 8), Ramp.Teal, Relief.Strong);
        c.Dot(-3, 21, Ramp.Ivory, Tone.High);
        Ground.Tuft(c, V(4, 0), 8, seed: 3, Ramp.Leaf, Tone.Base);
    }

    /// <summary>A vending machine with a broken window.</summary>
    static void Vending(Canvas c)
    {
        c.Paint(Box(-13, 2, 26, 46), Ramp.Red.Darker(1), Relief.Strong);
        c.Paint(Box(-13, 0, 26, 3), Ramp.SteelDark, Relief.Strong);
        c.Paint(Box(-12, 40, 24, 7), Ramp.Ivory, Relief.Strong);
        // On the sign three arrowheads point to a cup.
        c.ToneRows(V(-9, 41), Ramp.Red, "..2...2...2.......", "...2...2...2.22222", "..2...2...2..222.2", ".............2222.");
        c.Paint(Box(-10, 14, 14, 24), Ramp.Rubber, Relief.Strong);
        for (int row = 0; row < 3; row++)
        {
            for (int i = 0; i < 3; i++)
            {
                // Leaves out the middle item of the bottom and the top row, so seven of the nine
                // remain. In the middle row the sum gives 2, 3 and 0, and nothing is missing.
                if ((i + row * 2) % 4 == 1) continue;
                c.ToneRows(V(-8 + i * 4, 16 + row * 8), (i + row) % 2 == 0 ? Ramp.Teal : Ramp.Hazard, "34", "23", "23", "12");
            }
            c.Line(V(-10, 15 + row * 8), V(3, 15 + row * 8), Ramp.Steel, Tone.Base);
        }
        // The cracks run from one point of impact and come after goods and shelves, so that the
        // glass appears in front of them. Their ends stay inside the window, which spans x -10 to
        // 4 and y 14 to 38.
        foreach (var (x, y) in ((int, int)[])[(2, 36), (3, 25), (-9, 33), (-5, 15)])
            c.Line(V(-2, 28), V(x, y), Ramp.Glass, Tone.Lit);
        c.Paint(Box(6, 26, 5, 9), Ramp.SteelDark, Relief.Strong);
        c.Dot(8, 32, Ramp.Cyan, Tone.Lit);
        c.Paint(Box(-9, 6, 13, 5), Ramp.Rubber.Darker(1), Relief.Strong);
        Ground.Tuft(c, V(-11, 0), 9, seed: 5, Ramp.Leaf, Tone.Base);
    }

    /// <summary>A bicycle that leans against the kerb, with flowers in its basket.</summary>
    static void Bicycle(Canvas c)
    {
        foreach (int x in (int[])[-13, 13])
        {
            c.Paint(Ring(V(x, 8), 8.4f, 6.6f), Ramp.Rubber.Brighter(1), Relief.None);
            // Each pair is one half of a line mirrored through the hub, so four lines make eight
            // spokes. None reaches further than 6 from the hub, inside the tyre's inner radius of
            // 6.6.
            foreach (var (dx, dy) in ((int, int)[])[(6, 0), (0, 6), (4, 4), (4, -4)])
                c.Line(V(x - dx, 8 - dy), V(x + dx, 8 + dy), Ramp.Steel, Tone.Base);
        }
        // Joints that several tubes share are named once, so moving one keeps the frame closed.
        // rear has to match the hub of the left wheel.
        Vector2 rear = V(-13, 8), pedals = V(-1, 8), seat = V(-6, 18), neck = V(8, 19);
        foreach (var (a, b) in ((Vector2, Vector2)[])
            [(rear, pedals), (rear, seat), (pedals, V(-7, 21)), (seat, neck), (pedals, neck), (V(13, 8), V(8, 23))])
            c.Paint(Capsule(a, b, .9f), Ramp.Teal.Brighter(1), Relief.None);
        c.Paint(Capsule(V(-10, 22), V(-4, 22), 1.3f), Ramp.Bark, Relief.Strong);
        c.Line(V(8, 23), V(4, 25), Ramp.Steel, Tone.Lit);
        c.Paint(Slab(V(10, 17), V(9, 24), V(19, 24), V(17, 17)), Ramp.Dust, Relief.Strong);
        for (int x = 10; x < 18; x += 3) c.Line(V(x, 17), V(x, 23), Ramp.Dust, Tone.Shadow);
        // Leaves at y 24 alternate with red blossoms one pixel higher, from x 10 to 18, standing
        // on the basket's upper edge.
        for (int i = 0; i < 5; i++) c.ToneRows(V(10 + i * 2, 24 + i % 2), i % 2 == 0 ? Ramp.Leaf : Ramp.RedCloth, "3", "2");
    }
}
