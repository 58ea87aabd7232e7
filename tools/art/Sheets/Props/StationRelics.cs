/*
 * Paints the station's equipment straight onto the canvas, as pairs of a Still and a Live sheet
 * under one name. The painters are lambdas inside the array, and their shapes overlap, so the
 * order of the Paint calls decides what covers what. Rust comes last in the still sheets that have
 * it, after the shapes it is to mark. The live lambdas work out positions from the frame number
 * alone and repeat coordinates of their still sheet by hand, so both must be changed together.
 */
using static Tarnwel.Art.Form;
using static Tarnwel.Art.Relic;

namespace Tarnwel.Art;

/// <summary>The robots' assembly station: everything here still works a little.</summary>
static class StationRelics
{
    /// <summary>
    /// A property reads the ramp at each use, so it does not depend on the order in which the
    /// static fields are set up.
    /// </summary>
    static Ramp Dark => Ramp.SteelDark;

    public static readonly Sheet[] All =
    [
        Still("rs_charger", 84, 88, c =>
        {
            c.Paint(Box(-38, 0, 76, 6), Dark, 1, Join.Deep);
            c.Stripes(-38, 0, 76, 4);
            c.Paint(Box(-34, 6, 26, 74), Ramp.Ivory, 0, Join.Deep);
            // Reaches from x -30 to -12. The live bars begin at -28 and step by 4, so the fourth
            // ends at -13, still inside.
            c.Paint(Box(-30, 54, 18, 16), Ramp.Hose, 0, Join.Deep);
            c.Paint(Box(-30, 14, 18, 26), Ramp.Teal, 0, Join.Deep);
            c.Line(V(-8, 66), V(18, 34), Ramp.Hose, 3, 8);
            c.Paint(Drum(8, 6, 24, 10), Ramp.Steel, 0, Join.Deep);
            Rust(c, 1501, .24f);
        }),
        Live("rs_charger", -32, 6, 66, 66, (c, f) => { for (int i = 0; i <= f / 2; i++) c.Paint(Box(-28 + i * 4, 57, 3, 9), Ramp.Energy, 0, Join.None); c.Light(V(20, 18), 1.6f + Stir.Sway(f) * .5f, Ramp.Cyan, .6f); }),

        Still("rs_conveyor", 158, 64, c =>
        {
            // The foot is 12 wide under a leg of 6, so it starts 3 further left to stick out
            // equally on both sides.
            foreach (int x in (int[])[-62, -4, 54]) { c.Paint(Box(x, 0, 6, 20), Dark, 0, Join.Deep); c.Paint(Box(x - 3, 0, 12, 3), Dark, 1, Join.Deep); }
            // Spans y 16 to 30: it hides the tops of the legs at 20, and the goods painted below
            // stand on its upper edge.
            c.Paint(Pod(V(0, 23), 76, 7, 6), Ramp.Hose, 1, Join.Deep);
            c.Paint(Box(-70, 18, 140, 5), Ramp.Hazard, -1, Join.Soft);
            c.Paint(Box(-54, 30, 24, 20), Ramp.Ivory, 0, Join.Deep);
            c.Paint(Ball(V(-42, 41), 6), Ramp.Glass, -1, Join.Deep);
            c.Paint(Box(30, 30, 22, 12), Ramp.Teal, 0, Join.Deep);
            Rust(c, 1511, .26f);
        }),
        Live("rs_conveyor", -80, -2, 140, 24, (c, f) => { for (int i = 0; i < 9; i++) c.Paint(Ball(V(-76 + i * 15 + f * 15 / 8f, 12), 2.4f, 1.6f), Ramp.Steel, f % 2, Join.None); }),

        Still("rs_dummy", 70, 82, c =>
        {
            c.Paint(Box(-20, 0, 40, 5), Dark, 1, Join.Deep);
            // Runs up to y 34, behind the body, which begins at 25 and is painted next, so no gap
            // shows between them.
            c.Paint(Capsule(V(0, 4), V(0, 34), 2.4f), Ramp.Steel, 0, Join.Deep);
            c.Paint(Pod(V(0, 42), 15, 17, 3), Ramp.Hazard, 0, Join.Deep);
            c.Paint(Ball(V(0, 42), 8), Ramp.Ivory, 0, Join.Soft);
            c.Paint(Ball(V(0, 42), 4), Ramp.Valve, 0, Join.None);
            // The sign s mirrors the arm, which starts at 14, just inside the body's half width of
            // 15, and thins from 4 to 3 towards the hand.
            foreach (int s in (int[])[-1, 1]) c.Paint(Capsule(V(s * 14, 48), V(s * 27, 42), 4, 3), Ramp.Hazard, 0, Join.Deep);
            c.Paint(Pod(V(0, 68), 12, 10, 3), Ramp.Ivory, 0, Join.Deep);
            Rust(c, 1521, .28f);
        }),
        Live("rs_dummy", -10, 62, 22, 12, (c, f) => { if (f != 4) { c.Light(V(-4, 68), 1.6f, Ramp.Amber, .4f); c.Light(V(4, 68), 1.6f, Ramp.Amber, .4f); } }),

        Still("rs_heads", 120, 76, c =>
        {
            foreach (int x in (int[])[-57, 53]) c.Paint(Box(x, 0, 4, 74), Dark, 0, Join.Deep);
            foreach (int y in (int[])[8, 42]) c.Paint(Box(-57, y, 114, 4), Dark, 1, Join.Deep);
            for (int i = 0; i < 8; i++)
            {
                // Four columns and two rows: i = 5 gives column 1, row 1 and so (-13, 56). With a
                // radius of 10 the heads stand exactly on the shelves, whose tops are at 12 and
                // 46.
                var at = V(-40 + i % 4 * 27, 22 + i / 4 * 34);
                // Three colours over rows of four, so heads above each other differ: 0 is ivory
                // and 4, over it, is hazard.
                Ramp paint = (i % 3) switch { 0 => Ramp.Ivory, 1 => Ramp.Hazard, _ => Ramp.Teal };
                c.Paint(Pod(at, 10, 10, 3), paint, 0, Join.Deep);
                // Shifted 1 to the right, as are the live eyes, which count from x -39 instead of
                // -40.
                c.Paint(Pod(at + V(1, 0), 7, 4, 4), Ramp.Hose, 0, Join.Soft);
            }
            Rust(c, 1531, .2f);
        }),
        Live("rs_heads", -50, 16, 104, 46, (c, f) => { for (int i = 0; i < 8; i++) if ((i * 3 + f) % 8 < 3) c.Light(V(-39 + i % 4 * 27, 22 + i / 4 * 34), 1.4f, Ramp.Cyan, .3f); }),

        Still("rs_hoist", 130, 120, c =>
        {
            // Here x is the left edge of a leg and x + 3 its middle, which puts the legs at -55
            // and 55. They reach 2 into the girder, which is painted over them.
            foreach (int x in (int[])[-58, 52]) { Beam(c, V(x + 3, 0), V(x + 3, 108), 7, Ramp.Hazard); c.Paint(Box(x - 4, 0, 14, 4), Dark, 0, Join.Deep); }
            c.Paint(Box(-63, 106, 126, 9), Ramp.Hazard, 0, Join.Deep);
            c.Stripes(-60, 108, 30, 5);
            Rust(c, 1541, .28f);
        }),
        Live("rs_hoist", -40, 24, 80, 86, (c, f) =>
        {
            // One offset for the trunk, its panel, its eye and the lower cable ends, so they swing
            // as one. The trolley and the upper ends leave it out and stay still.
            float x = Stir.Sway(f) * 3;
            c.Paint(Box(-10, 100, 20, 8), Dark, 1, Join.Deep);
            foreach (int s in (int[])[-8, 8]) c.Line(V(s * .5f, 100), V(s + x, 66), Wire, 3);
            c.Paint(Pod(V(x, 48), 22, 18, 4), Ramp.Ivory, 0, Join.Deep);
            c.Paint(Box(x - 12, 40, 24, 14), Ramp.Teal, 0, Join.Deep);
            c.Paint(Ball(V(x, 47), 4), Ramp.Hose, 0, Join.Soft);
        }),

        Still("rs_hopper", 104, 96, c =>
        {
            // The legs end at y 52, behind the sloping sides of the funnel, which is painted over
            // their tops.
            foreach (int s in (int[])[-1, 1]) c.Paint(Box(s * 34 - 3, 0, 6, 52), Dark, 0, Join.Deep);
            c.Paint(Slab(V(-48, 88), V(-48, 60), V(-11, 26), V(11, 26), V(48, 60), V(48, 88)), Ramp.Olive, 0, Join.Deep);
            // Nine lumps from x -38 to 37.2, heaped on the rim at y 88. The band painted next
            // covers their lower parts, so they seem to lie inside.
            for (int i = 0; i < 9; i++) c.Paint(Ball(V(-38 + i * 9.4f, 88), 6, 5), i % 3 == 0 ? Ramp.Copper : Ramp.Steel, i % 2, Join.Deep);
            c.Paint(Box(-50, 82, 100, 5), Ramp.Hazard, 0, Join.Deep);
            // The live drops appear at y 16, just below this outlet. They fall 2 per frame, and
            // the remainder by 16 sends each back to the top; the first is at 2 in frame 7 and at
            // 16 again in frame 8.
            c.Paint(Box(-12, 18, 24, 9), Ramp.Steel, 0, Join.Deep);
            Rust(c, 1551, .3f);
        }),
        Live("rs_hopper", -14, 0, 28, 20, (c, f) => { for (int i = 0; i < 3; i++) c.Paint(Ball(V(-5 + i * 5, 16 - (f * 2 + i * 5) % 16), 2), Ramp.Copper, 0, Join.None); }),

        Still("rs_loader", 126, 78, c =>
        {
            c.Paint(Slab(V(-50, 10), V(-50, 38), V(-16, 42), V(22, 32), V(22, 10)), Ramp.Hazard, 0, Join.Deep);
            c.Paint(Box(-30, 40, 26, 22), Ramp.Hose, 0, Join.Deep);
            c.Paint(Box(-34, 61, 36, 4), Ramp.Hazard, 0, Join.Deep);
            // The live fork starts at x 32, on the second of these rails, so it seems to slide
            // along it.
            foreach (int x in (int[])[24, 31]) c.Paint(Box(x, 4, 4, 68), Dark, 1, Join.Deep);
            c.Stripes(-48, 13, 16, 8);
            Wheel(c, -34, 10, 11);
            Wheel(c, 10, 10, 11);
            Rust(c, 1561, .2f);
        }),
        Live("rs_loader", 26, 4, 36, 50, (c, f) => { float y = 14 + 8 * (1 + Stir.Sway(f)); c.Paint(Box(32, y, 26, 3), Ramp.Steel, 0, Join.Deep); c.Paint(Box(36, y + 3, 18, 15), Ramp.Teal, 0, Join.Deep); }),

        Still("rs_rack", 150, 92, c =>
        {
            foreach (int x in (int[])[-72, -2, 68]) c.Paint(Box(x, 0, 4, 88), Dark, 0, Join.Deep);
            foreach (int y in (int[])[6, 34, 62]) c.Paint(Box(-72, y, 144, 4), Ramp.Hazard, -1, Join.Deep);
            for (int i = 0; i < 6; i++)
            {
                // Two columns and three rows: i = 3 gives (34, 48). The row step of 28 is also
                // that of the shelves, which keeps the tracks equally high above them.
                var at = V(-36 + i % 2 * 70, 20 + i / 2 * 28);
                // Only 0 and 3 are ivory, one at the lower left and one in the middle row on the
                // right.
                c.Paint(Pod(at, 26, 8, 4), i % 3 == 0 ? Ramp.Ivory : Dark, i % 3 == 0 ? 0 : 1, Join.Deep);
                foreach (int s in (int[])[-16, 0, 16]) Wheel(c, at.X + s, at.Y - 3, 6);
            }
            Rust(c, 1571, .22f);
        }),
        Live("rs_rack", -72, 60, 144, 30, (c, f) => Stir.Blink(c, f, V(0, 86), 1.8f, Ramp.Green, "11101110")),

        Still("rs_spools", 110, 60, c =>
        {
            // The radius also serves as the height of the centre, so spools of any size touch the
            // ground at y 0.
            foreach (var (x, r, paint) in ((int, int, Ramp)[])[(-32, 21, Ramp.Copper), (12, 26, Ramp.Cloth), (43, 11, Ramp.Teal)])
            {
                c.Paint(Ball(V(x, r), r), Ramp.Bark, 0, Join.Deep);
                c.Paint(Ring(V(x, r), r * .8f, r * .34f), paint, 0, Join.Soft);
                // Thin rings, 3 apart, show the windings. Their number grows with the spool: two
                // for radius 11, three for 21, four for 26.
                for (float q = r * .42f; q < r * .78f; q += 3) c.Paint(Ring(V(x, r), q + .7f, q), paint, -1, Join.None);
                c.Paint(Ball(V(x, r), r * .2f), Ramp.Hose, 0, Join.Deep);
            }
        }),
        Live("rs_spools", 12, 0, 44, 14, (c, f) => Stir.Sparks(c, f, V(32, 6))),

        Still("rs_welder", 164, 86, c =>
        {
            c.Paint(Box(-76, 0, 44, 8), Dark, 1, Join.Deep);
            // Its middle is x -54 and its top y 24, which is where the live arm begins.
            c.Paint(Drum(-66, 8, 24, 16), Ramp.Hazard, 0, Join.Deep);
            c.Paint(Box(24, 0, 52, 26), Dark, 0, Join.Deep);
            c.Paint(Box(30, 26, 40, 10), Ramp.Steel, 0, Join.Deep);
            Rust(c, 1581, .22f);
        }),
        Live("rs_welder", -70, 16, 142, 68, (c, f) =>
        {
            // The tip moves one way only, from x 36 in frame 0 to 57 in frame 7, 4 above the part
            // on the bench, and starts afresh when the loop does.
            var tip = V(36 + f * 3, 40);
            // Set directly rather than worked out from limb lengths, so the arm's two halves grow
            // a little as the tip moves away: the upper from about 63 to 67 between frames 0 and
            // 7.
            var knee = V(-18 + f, 76);
            c.Paint(Capsule(V(-54, 24), knee, 6, 5), Ramp.Hazard, 0, Join.Deep);
            c.Paint(Capsule(knee, tip + V(-4, 8), 5, 3), Ramp.Hazard, 0, Join.Deep);
            c.Paint(Ball(knee, 6), Dark, 1, Join.Deep);
            c.Paint(Capsule(tip + V(-4, 8), tip, 1.6f), Ramp.Steel, 0, Join.Deep);
            // Leaves out light and sparks in every fourth frame; the arm is already painted by
            // then.
            if (f % 4 == 3) return;
            c.Light(tip, 2 + f % 2, Ramp.Energy, .9f);
            // Swapping the arguments of Hash gives separate scatter across and upwards, except
            // where i equals f. A hash of .5 puts a spark straight above the tip.
            for (int i = 0; i < 6; i++) c.Dot(tip.X + (Noise.Hash(i, f) - .5f) * 18, tip.Y + Noise.Hash(f, i) * 9, Ramp.Amber, 4);
        }),
    ];
}
