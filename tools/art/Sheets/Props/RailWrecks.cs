/*
 * Draws wrecked rail vehicles side on for a table of named sheets, with small moving patches for
 * sparks, a lamp and a drip. Helpers for wheels, frame, windows and current collector add to a
 * piece that the caller owns. The carriage helper instead makes a piece and hands it back
 * unplaced, so that two drawings can set it at their own spot and tilt. Within a piece later
 * shapes cover earlier ones, so wheels are added before bodies. Sand goes straight onto the
 * canvas, after the vehicles it is to cover.
 */
using static Tarnwel.Art.Form;
using static Tarnwel.Art.Relic;
using static Tarnwel.Art.RelicRamps;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>What stopped on the rails.</summary>
static class RailWrecks
{
    /// <summary>
    /// Two patches depend on numbers in the drawings. The tram's sparks at V(-4, 80) sit just above
    /// its pantograph, which ends at 62 + 16 = 78. The drip starts at V(-2, 13), the mouth of the
    /// cistern's drain, and falls 13 to the ground. Move either part and its patch has to follow.
    /// </summary>
    public static readonly Sheet[] All =
    [
        Still("tram", 180, 84, Tram),
        Live("tram", left: -14, low: 70, wide: 18, high: 14, (c, f) => Stir.Sparks(c, f, V(-4, 80))),
        Still("loco", 214, 90, Locomotive),
        // A red lamp at the right end. Its points count from where PropKitData puts this sheet.
        Live("loco", left: -28, low: -4, wide: 18, high: 16,
            (c, f) => Stir.Blink(c, f, V(-21, 3), size: 2, Ramp.Alarm, "11000000")),
        Still("boxcar", 176, 78, Boxcar),
        Still("cistern", 168, 74, Tanker),
        Live("cistern", left: -8, low: -1, wide: 12, high: 20, (c, f) => Stir.Drip(c, f, V(-2, 13), fall: 13)),
        Still("monorail", 230, 124, Monorail),
        Still("dune_train", 260, 74, DuneTrain),
    ];

    /// <summary>
    /// The wheels have radius 8 and stand 11 to either side of a middle, so a bogie spans x - 19 to
    /// x + 19 and touches y 0. Middles closer than 38 would overlap; the locomotive's -62 and -22
    /// leave a gap of 2.
    /// </summary>
    static void Bogies(Piece p, params int[] middles)
    {
        foreach (int x in middles)
        {
            foreach (int side in (int[])[-1, 1]) p.AddSmooth(Ring(V(x + side * 11, 8), 8, 1), Ramp.Steel);
            p.Add(Poly(x - 17, 7, x - 15, 13, x + 15, 13, x + 17, 7, x + 6, 8, x + 4, 4, x - 4, 4, x - 6, 8), Rusty, relief: 2);
            p.Ribs(p.Add(Box(x - 3, 6, 6, 7), Ramp.Steel), every: 2, lying: true);
        }
    }

    /// <summary>What the body rests on, with a buffer at each end.</summary>
    static void Underframe(Piece p, int half)
    {
        p.Add(Box(-half, 14, 2 * half, 5), Ramp.SteelDark.Brighter(.5f), relief: 3);
        // The buffers reach half + 6 from the middle, so the sheet must be at least twice that
        // wide: 210 for the locomotive's half of 99, which is drawn on 214.
        foreach (int side in (int[])[-1, 1])
            p.Add(Box(side * (half + 2) - 3, 16, 6, 2).Or(Box(side * (half + 5) - 1, 13, 2, 8)), Ramp.Steel.Brighter(.5f));
    }

    /// <summary>A row of windows; through those without glass one sees the land.</summary>
    static void Windows(Piece p, int x, int y, int count, int h)
    {
        const int w = 13;
        // A window and its gap take 13 + 5 = 18. The tram's six, from x -52, end at 51, just short
        // of the door at 57.
        for (int i = 0; i < count; i++, x += w + 5)
        {
            p.Window(Chamfer(x, y, w, h, cut: 2, cutBelow: 1), Ramp.Glass, paneWidth: 40);
            // Since x moves on with each window, the hash differs along the row; shifting the row
            // or changing its count picks other windows to break. The triangle taken from the
            // broken shape leaves a shard in the lower left corner, 6.5 wide and 8.4 high for h
            // 14.
            if (Noise.Hash(x, count) < .5f)
                p.Break(Chamfer(x, y, w, h, cut: 2, cutBelow: 1).Less(Poly(x, y, x, y + h * .6f, x + w * .5f, y)));
        }
    }

    /// <summary>
    /// Two bent arms stand 4 from x at the foot, spread to 13 at the knee and join at the top. The
    /// halving rounds down: with high 19 the knee is 9 up and the upper part rises 10.
    /// </summary>
    static void Pantograph(Piece p, int x, int y, int high)
    {
        foreach (int side in (int[])[-1, 1])
        {
            p.Wire(V(x + side * 4, y), V(x + side * 13, y + high / 2), Ramp.Steel, tone: 1.5f);
            p.Wire(V(x + side * 13, y + high / 2), V(x, y + high), Ramp.Steel, tone: 1.5f);
        }
        p.Mark(Box(x - 7, y + high, 14, 1).Or(Box(x - 9, y, 18, 2)), Ramp.Steel.Brighter(.5f));
    }

    static void Tram(Canvas c)
    {
        var p = Blank(c, seed: 3);
        Bogies(p, -46, 46);
        Pantograph(p, -4, 62, high: 16);
        // The body, red below, with its roof.
        p.Panel(p.Add(Poly(-84, 11, -86, 32, -80, 54, 78, 54, 86, 32, 84, 11).AsRoll(28, 90), White.Brighter(.5f), relief: 3),
            new(TileWide: 34, TileHigh: 21, Staggered: false));
        p.Coat(Box(-90, 0, 180, 31), Red.Darker(.5f));
        p.AddSmooth(Box(-86, 30, 172, 2), Yellow.Brighter(.5f));
        p.Ribs(p.Add(Pod(V(-1, 53), 82, 9, boxy: 4).And(Box(-90, 53, 180, 12)), Ramp.SteelLight.Brighter(.5f), relief: 3),
            every: 12);
        // Windows and two doors; one is shut, the other stands open.
        Windows(p, -52, 35, count: 6, h: 14);
        // The door at negative x is the shut one: its leaf fills all 18 of the opening and gets
        // panes at 2 and 11. The other leaf is 6 wide, has room for the pane at 2 alone, and
        // leaves 12 of dark doorway.
        foreach (int x in (int[])[-77, 57])
            p.Recess(Box(x, 13, 18, 37), Ramp.Deep.Darker(.5f), deep: 3, () =>
            {
                p.Add(Box(x, 13, x < 0 ? 18 : 6, 37), Red.Brighter(.5f), relief: 2);
                for (int leaf = 2; leaf < (x < 0 ? 18 : 6); leaf += 9)
                    p.Recess(Box(x + leaf, 28, 4, 18), Ramp.Glass.Darker(.5f), deep: 1);
            });
        // The number of its line, and a headlamp.
        p.Add(Chamfer(62, 60, 13, 9, cut: 2), White.Brighter(.5f));
        p.Stencil("12", 65, 62, size: 1, Ramp.Rubber.Brighter(1));
        p.Add(Ball(V(85, 23), 2.6f, 3.6f), Ramp.Hazard.Brighter(.5f));
        p.Break(Bite(V(-84, 58), 16, 12, seed: 3), Rusty);
        Age(p, Red, White, Ramp.SteelLight);
        // The tram is drawn level and tilted only here, wheels and all. The sand that follows
        // isn't part of the piece and stays level.
        p.Put(c, V(0, -1), turn: -.025f);
        Piece.Bury(c, Ramp.Dust, (Left: -90, Crest: -70, Right: -30, High: 7), (0, 56, 90, 12));
        TuftsAt(c, seed: 2, -14);
    }

    static void Locomotive(Canvas c)
    {
        var p = Blank(c, seed: 8);
        Bogies(p, -62, -22, 22, 62);
        Pantograph(p, -48, 68, high: 19);
        // Insulators on the roof.
        for (int x = 0; x < 50; x += 16) p.Ribs(p.Add(Drum(x, 66, 5, 9), Ramp.Copper.Brighter(.5f)), every: 2, lying: true);
        // Runs between the middles of the first and last insulators at their top, 66 + 9 = 75. The
        // hull, added next, reaches 68 and hides their feet.
        p.Cable(V(2, 75), V(50, 75), sag: 2, Ramp.Red);
        // The body with its stripe, the cabs' windows, a door and portholes.
        var hull = Poly(-100, 17, -103, 42, -94, 64, -84, 68, 76, 68, 88, 63, 94, 44, 103, 38, 102, 17);
        // Above y 56 the side bends into the roof by the square of the height: 0 at 56, -144 / 12
        // = -12 at the top, 68. Without Max the square would bend the lower wall as well.
        p.Panel(p.Add(hull.Carved(q => -MathF.Pow(Math.Max(0, q.Y - 56), 2) / 12), Khaki.Brighter(.5f), relief: 3),
            new(TileWide: 32, TileHigh: 26, Staggered: false));
        p.Coat(Poly(-104, 27, -104, 33, 60, 33, 104, 42, 104, 20, 60, 27), Yellow);
        p.Window(Poly(66, 46, 66, 60, 84, 60, 89, 46), Ramp.Glass, paneWidth: 9);
        p.Window(Poly(-97, 46, -91, 60, -80, 60, -80, 46), Ramp.Glass, paneWidth: 20);
        p.Hatch(48, 22, 13, 38);
        p.Ladder(51, 6, tall: 16, Ramp.SteelLight);
        foreach (int x in (int[])[-68, -48, 30]) p.Window(Ball(V(x, 50), 5).Flat(), Ramp.Glass, paneWidth: 20);
        // A hole, behind which the transformers stand.
        p.Recess(Bite(V(-10, 45), 29, 18, seed: 4), Ramp.Deep.Darker(.5f), deep: 3, () =>
        {
            // Three transformers, at x -32, -15 and 2. They are drawn in the callback to stand
            // within the hole, whereas the red cable comes after it, so that it can hang out over
            // the hull.
            for (int x = -32; x < 16; x += 17) p.Ribs(p.Add(Drum(x, 28, 12, 23), Ramp.Copper, relief: 2), every: 3, lying: true);
            p.Pipe(r: 1.5f, Ramp.Steel, V(-40, 55), V(20, 55));
        });
        p.Cable(V(-2, 36), V(22, 22), sag: 9, Ramp.Red);
        // Frame and snow plough.
        Underframe(p, half: 99);
        // Added after the frame, so that the plough covers the frame's right end.
        p.Ribs(p.Add(Poly(84, 14, 102, 14, 106, 2, 86, 2), Red, relief: 2), every: 3);
        Age(p, Khaki, Yellow, Red);
        p.Put(c);
        Piece.Bury(c, Ramp.Dust, (Left: -107, Crest: -74, Right: -10, High: 14), (20, 44, 84, 7));
    }

    static void Boxcar(Canvas c)
    {
        var (p, boards) = (Blank(c, seed: 5), new Tiling(TileWide: 38, TileHigh: 5));
        Bogies(p, -50, 50);
        // Walls of boards, and the open door with crates behind it.
        p.Planks(p.Add(Box(-78, 18, 156, 50), Red), boards);
        p.Stencil("408", -70, 52, size: 2, White.Brighter(.5f));
        // Uses the same tiling as the walls, so that whole boards are missing and the gap ends at
        // their joints. The roof is added later and isn't cut; its dent is part of its outline.
        p.Break(boards.Touching(Poly(70, 68, 70, 40, 60, 58)));
        p.Recess(Box(-22, 19, 42, 44), Ramp.Deep.Darker(.5f), deep: 4, () =>
        {
            // The third crate starts at 19 + 14 = 33, on top of the other two, and straddles the
            // gap between them.
            foreach (var (x, y) in ((int, int)[])[(-20, 19), (-4, 19), (-14, 33)])
                p.Planks(p.Add(Box(x, y, 15, 14), Board, relief: 2), new(TileWide: 20, TileHigh: 5));
        });
        // Posts and braces; the sliding door hangs from its rail.
        foreach (int x in (int[])[-79, -42, 44, 76]) p.Add(Box(x, 18, 3, 50), Ramp.Steel, relief: 2);
        foreach (var (a, b) in ((int, int)[])[(-76, -42), (76, 46)])
            p.Add(Rod(V(a, 20), V(b, 49), 1.2f).Flat(), Ramp.Steel, relief: 2);
        // The door turns about V(8, 63), its upper left corner at the rail, so its foot swings
        // aside by about 46 * .07 = 3. The opening stays free from x -22 to 8.
        p.Planks(p.Add(Box(8, 17, 34, 46).Turned(V(8, 63), .07f), Red.Brighter(.5f), relief: 3),
            new(TileWide: 5, TileHigh: 90, Staggered: false));
        p.Add(Box(-26, 63, 72, 2), Ramp.Steel.Brighter(.5f), relief: 2);
        // The roof.
        p.Ribs(p.Add(Poly(-82, 66, -76, 75, 40, 75, 46, 70, 58, 72, 62, 66).AsRoll(66, 12), Ramp.SteelLight, relief: 4),
            every: 10);
        Underframe(p, half: 80);
        p.Chip(amount: .4f, Board, Red);
        Age(p, Ramp.SteelLight, Ramp.Steel);
        p.Put(c);
        Piece.Bury(c, Ramp.Dust, (Left: -88, Crest: -56, Right: 0, High: 11));
        TuftsAt(c, seed: 6, 16, 78);
    }

    static void Tanker(Canvas c)
    {
        var p = Blank(c, seed: 12);
        Bogies(p, -48, 48);
        // The drain, the frame and the filler cap.
        p.Pipe(r: 2, Ramp.Steel, V(-2, 20), V(-2, 13));
        // Comes after the drain pipe and covers it between y 14 and 19, so that little more than
        // its mouth shows below the beam.
        Underframe(p, half: 77);
        // The cap starts at 58, below the tank's top at 41 + 22 = 63. The tank is drawn over it
        // next, which hides the lower edge.
        p.Add(Drum(-11, 58, 22, 10).Or(Drum(-13, 67, 26, 3)), White);
        // The tank with its stripe, bands, a warning sign and the hole.
        p.Panel(p.Add(Pod(V(0, 41), 76, 22, boxy: 5).AsRoll(41, 19), White, relief: 3, bevel: 2),
            new(TileWide: 30, TileHigh: 44));
        p.Coat(Box(-80, 35, 160, 9), Red);
        foreach (int x in (int[])[-50, 48]) p.AddSmooth(Box(x, 19, 3, 44).AsRoll(41, 20), Ramp.Steel.Brighter(.5f), relief: 2);
        p.Add(Poly(-30, 44, -38, 52, -30, 60, -22, 52), Yellow.Brighter(.5f));
        p.Recess(Bite(V(28, 46), 11, 8, seed: 2), Ramp.Deep.Darker(1));
        p.Ladder(6, 14, tall: 52, Ramp.Steel);
        p.Railing(V(-24, 63), V(24, 63), Ramp.Steel, tall: 8);
        Age(p, White, Red);
        p.Streak(amount: .5f, Ramp.Deep, length: 20);
        p.Put(c);
        Piece.Bury(c, Ramp.Dust, (Left: -84, Crest: -62, Right: -20, High: 10), (24, 56, 84, 6));
    }

    /// <summary>A streamlined carriage, with a nose to the right or without.</summary>
    static Piece Carriage(int half, bool nosed, Ramp stripe, int seed)
    {
        var p = new Piece(-half - 6, 0, 2 * half + 12, 44, seed: seed);
        // With a nose, this body is cut off at half - 46 and part of an ellipse takes over from
        // half - 48; the overlap of 2 closes the seam. The ellipse's top, 11 + 28 = 39, meets the
        // body's 19 + 20, and its tip ends at half. A half of 23 or less would leave the body no
        // width.
        var hull = Pod(V(0, 19), half, 20, boxy: 9);
        if (nosed)
            hull = hull.And(Box(-half, 0, 2 * half - 46, 44)).Or(Ball(V(half - 48, 11), 48, 28).And(Box(half - 48, 0, 60, 44)));
        // The bellows towards the next carriage, and the hull.
        p.Ribs(p.Add(Box(-half - 4, 5, 6, 28), Ramp.Rubber.Brighter(1)), every: 2);
        p.Panel(p.Add(hull.AsRoll(20, 30), White.Brighter(.5f)), new(TileWide: 36, TileHigh: 44));
        p.Coat(Box(-half, 8, 2 * half, 6), stripe);
        // A nose keeps 50 free of windows, a plain end 12, and the rest is divided by the 18 a
        // window takes, rounded down. Half 92 with a nose gives 134 / 18 = 7, half 40 without
        // gives 68 / 18 = 3.
        Windows(p, -half + 9, 19, (2 * half - (nosed ? 50 : 12)) / 18, h: 11);
        // The hull moved 2 to the left trims the windscreen, which leaves a white rim along the
        // nose.
        if (nosed) p.Recess(Box(half - 36, 20, 40, 11).And(hull.Moved(-2, 0)), Ramp.Glass, deep: 1);
        Age(p, White, stripe);
        return p;
    }

    static void Monorail(Canvas c)
    {
        var p = Blank(c, seed: 6);
        // Two pillars, the beam, and the length that has broken off.
        foreach (int x in (int[])[-78, 18])
            p.Concrete(p.Add(Poly(x - 10, 0, x - 6, 44, x - 20, 62, x + 20, 62, x + 6, 44, x + 10, 0).AsDrum(x, 30), Cement),
                new(TileWide: 40, TileHigh: 20));
        p.Concrete(p.Add(Box(-113, 62, 176, 14), Cement.Brighter(.5f), relief: 5, bevel: 2), new(TileWide: 48, TileHigh: 40));
        p.Break(Bite(V(64, 66), 12, 16, seed: 2));
        // Has to follow the break, or the bars at the beam's broken end would be cut off with it.
        HouseKit.Rebar(p, V(53, 70), V(12, -4), count: 3);
        p.Concrete(p.Add(Rod(V(54, 0), V(106, 30), 7).Flat(), Cement, relief: 2, bevel: 2), new(TileWide: 48, TileHigh: 90));
        p.Rubble(78, 112, size: 13, Cement);
        HouseKit.Vines(p, -104, 74, wide: 22, longest: 34);
        Age(p);
        p.Put(c);
        // Put after the beam, whose upper edge it covers. The nose reaches about 6 + 92 = 98, well
        // past the beam's end near 63, and so juts out over the gap.
        Carriage(92, nosed: true, Blue, seed: 4).Put(c, V(6, 72), turn: -.04f, relief: 3);
        Piece.Bury(c, Ramp.Dust, (Left: -115, Crest: -84, Right: -30, High: 11), (0, 50, 100, 10));
    }

    static void DuneTrain(Canvas c)
    {
        Carriage(40, nosed: false, Red, seed: 2).Put(c, V(-80, -4), turn: .14f);
        Carriage(38, nosed: false, Red, seed: 9).Put(c, V(-6, 2), turn: -.05f);
        // This dune goes on before the front carriage, so that the carriage lies on its slope. The
        // last call then spreads sand over the foot of the whole train; swapping the two would
        // bury the nose or leave it bare.
        Piece.Bury(c, DesertRamps.Sand, (Left: 20, Crest: 84, Right: 130, High: 30));
        Carriage(48, nosed: true, Red, seed: 5).Put(c, V(84, 16), turn: .3f);
        Piece.Bury(c, DesertRamps.Sand, (Left: -130, Crest: -104, Right: -10, High: 22), (-30, 40, 128, 20));
    }
}
