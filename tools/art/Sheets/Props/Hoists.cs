/*
 * Draws ruined cranes and other machines that lift or carry, with the loads, sparks and ore that
 * move on them. Methods that take a Canvas build a Piece, rear parts first, and then put it in the
 * sand. Bathtub, Grab and Gondola take a Piece instead: live sheets hand them to Stir.Dangle,
 * which hangs what they draw on a rope, so their origin is the rope's end and they lie almost
 * wholly at negative y. The rope's upper end is given in the machine's coordinates, so a jib that
 * moves needs its live sheet changed too.
 */
using static Tarnwel.Art.Form;
using static Tarnwel.Art.Joinery;
using static Tarnwel.Art.Relic;
using static Tarnwel.Art.RelicRamps;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>Machines that lift and carry, each stopped with its last load.</summary>
static class Hoists
{
    public static readonly Sheet[] All =
    [
        Still("crane", 190, 150, TruckCrane),
        Live("crane", left: 53, low: 44, wide: 46, high: 98,
            (c, f) => Stir.Dangle(c, f, V(76, 140), length: 58, swing: 3, Bathtub)),
        Still("portcrane", 230, 230, PortCrane),
        Live("portcrane", left: 83, low: 57, wide: 46, high: 113,
            (c, f) => Stir.Dangle(c, f, V(106, 168), length: 74, swing: 3, Grab)),
        Still("towercrane", 260, 260, TowerCrane),
        Live("towercrane", left: -53, low: 86, wide: 109, high: 175, (c, f) =>
        {
            Stir.Blink(c, f, V(-50, 258), size: 1.6f, Ramp.Alarm);
            // The rope ends at y = 204 - 70 = 134 and the slab reaches 46 below that, to 88, just
            // above the box's low edge of 86. The same box must hold the lamp at 258, which is why
            // it is so tall.
            Stir.Dangle(c, f, V(30, 204), length: 70, swing: 3, p =>
            {
                p.Cord(Ramp.Steel, -16, -18, 0, 0, 16, -18);
                // At 42 by 28 the slab has the size of the notch in TowerCrane's house, x 14 to 56
                // and y 60 to 88. Change one and it no longer fits the other.
                p.PouredConcrete(Box(-21, -46, 42, 28));
                p.Break(Box(-9, -38, 16, 14));
            });
        }),
        Still("robotarm", 130, 132, RobotArm),
        Live("robotarm", left: -51, low: 58, wide: 17, high: 13, (c, f) => Stir.Sparks(c, f, V(-44, 66))),
        Still("scaffold", 130, 150, Scaffold),
        Live("scaffold", left: -57, low: 68, wide: 125, high: 74, (c, f) =>
        {
            // A hanging cloth, and a bucket on a rope.
            Stir.Hang(c, f, V(-54, 108), wide: 20, high: 40, Patina.NoOutline, seed: 2);
            // The rope hangs from the rail that Scaffold runs out to x = 61, past its last pole at
            // 50.
            Stir.Dangle(c, f, V(59, 140), length: 50, swing: 2,
                p => p.Add(Poly(-5, -2, 5, -2, 3, -11, -3, -11).AsDrum(0, 5), Red.Brighter(.5f)));
        }),
        Still("cablecar", 150, 150, Ropeway),
        Live("cablecar", left: -3, low: 54, wide: 50, high: 60,
            (c, f) => Stir.Dangle(c, f, V(22, 112), length: 8, swing: 1.4f, Gondola)),
        Still("dock", 220, 110, RepairDock),
        Live("dock", left: 7, low: 60, wide: 17, high: 13, (c, f) => Stir.Sparks(c, f, V(14, 68))),
        Still("conveyor", 190, 96, Conveyor),
        Live("conveyor", left: 55, low: 37, wide: 10, high: 50, (c, f) =>
        {
            // Ore that falls off the belt.
            for (int i = 0; i < 14; i++)
            {
                // Lumps are .37 of a fall apart, and the remainder sends them back to the belt.
                // With i = 1 and f = 4, t is .5 + .37 = .87. At f = 8 a whole 1 has been added, so
                // the motion closes after eight frames.
                float t = (f / 8f + i * .37f) % 1;
                // Squaring t makes the ore speed up as it falls, from y = 84 to 84 - 46 = 38,
                // which is the height of the heap that Conveyor buries there. Lumps 0, 4, 8 and 12
                // are two rows high, the rest a single dot.
                c.ToneRows(V(56 + t * 5 + i % 3, 84 - t * t * 46), Sandstone.NoOutline, i % 4 == 0 ? ["32", "21"] : ["3"]);
            }
        }),
    ];

    static void TruckCrane(Canvas c)
    {
        var p = Blank(c, seed: 3);
        // Ropes and the mast that holds them.
        p.Cord(Ramp.Steel, -72, 46, -62, 74, 74, 145);
        p.Bar(r: 1.3f, Ramp.Steel, -62, 74, -46, 46);
        // The boom in three parts, pushed out by a piston.
        p.Add(Rod(V(20, 103), V(76, 143), 3.4f).Flat(), White.Brighter(.5f));
        // The parts overlap like a telescope: the tip starts at (20, 103), inside this part, which
        // ends at (42, 119). Going from thin to thick, with radii 3.4, 5 and 7, lets the wider
        // part hide the foot of the thinner one.
        p.Add(Rod(V(-20, 74), V(42, 119), 5).Flat(), Yellow.Brighter(.5f), relief: 2);
        p.Piston(V(-24, 32), V(-12, 76), barrel: 24, radius: 3, Ramp.Steel);
        p.Plates(Rod(V(-58, 46), V(4, 91), 7).Flat(), Yellow, brighter: .5f, wide: 30, high: 200);
        // The wheel covers the end of the boom. The live rope starts just below its centre, at
        // (76, 140).
        p.Spoked(V(74, 143), 5.4f, Red, spokes: 4);
        // Counterweight and the crane's cabin.
        p.HazardStripes(p.Add(Chamfer(-90, 30, 20, 20, cut: 3, cutBelow: 5), Yellow));
        p.Plates(Poly(-72, 28, -72, 54, -44, 58, -32, 44, -32, 28), Yellow);
        p.Window(Poly(-56, 40, -56, 52, -46, 53, -37, 43, -37, 40), Ramp.Glass, paneWidth: 30);
        // The lorry: frame, cabin, wheels and a foot that steadies it.
        p.Plates(Box(-84, 14, 124, 13), Ramp.Steel, brighter: 0);
        p.Plates(Poly(2, 14, 2, 52, 28, 52, 36, 36, 56, 33, 58, 14), Red);
        p.Hollow(Poly(10, 36, 10, 48, 25, 48, 31, 36));
        p.Vent(40, 20, 14, 10);
        foreach (int x in (int[])[-58, -34, 36]) Tyre(p, x, 10, r: 11, Yellow);
        p.Piston(V(-82, 22), V(-88, 2), barrel: 10, radius: 2.4f, Red);
        p.PutInSand(c, -40, 50);
    }

    static void Bathtub(Piece p)
    {
        p.Cord(Ramp.Steel, -13, -20, 0, -5, 13, -18);
        p.HazardStripes(p.Add(Chamfer(-3, -7, 7, 8, cut: 1, cutBelow: 2), Yellow), every: 4);
        foreach (int x in (int[])[-10, 9]) p.Add(Capsule(V(x, -30), V(x * 1.2f, -35), 1.4f), Yellow.Brighter(.5f));
        // The box keeps only the part of the pod below y = -20, which makes a tub with a flat top.
        // The bar that follows covers the cut edge as a rim, and the feet went in earlier so that
        // the tub hides their upper ends.
        p.AddSmooth(Pod(V(0, -20), 16, 12, boxy: 3).And(Box(-20, -40, 40, 20)), White.Brighter(1));
        p.Bar(r: 1.4f, White, -17, -20, 17, -19);
    }

    static void PortCrane(Canvas c)
    {
        var p = Blank(c, seed: 5);
        // Ropes, and the lattice mast.
        p.Cord(Ramp.Steel, -92, 118, -62, 190, 8, 226, 106, 172);
        p.Trestle(-56, low: 120, high: 190, foot: 16, top: 3, Rusty);
        // Counterweight, boom and jib, with their joints.
        p.Add(Rod(V(-96, 166), V(-52, 186), 4).Flat(), Blue.Brighter(.5f));
        p.PouredConcrete(Chamfer(-112, 148, 26, 26, cut: 4, cutBelow: 4));
        p.Truss(V(-26, 108), V(44, 200), deep: 13, Red);
        p.Truss(V(8, 222), V(106, 172), deep: 9, Red);
        p.Bar(r: 1.4f, Red, -56, 186, 8, 222, 44, 200);
        // The pins come after trusses and bars because they cover the places where the ends meet.
        // The live rope starts 3 below the one at (106, 171).
        foreach (var at in (Vector2[])[V(44, 201), V(106, 171), V(-56, 186), V(8, 222)]) p.PivotPin(at, 4.6f);
        // The gantry on its legs.
        p.Bar(r: 1.6f, Rusty, -88, 34, -48, 68, -8, 34);
        p.Plates(Poly(-104, 6, -84, 82, -12, 82, 8, 6, -6, 6, -24, 64, -72, 64, -90, 6), Blue, brighter: .5f, wide: 30, high: 20);
        p.Ladder(-84, 0, tall: 82, Yellow);
        // The house that turns on it, with the engine behind a hole, and the driver's cabin.
        p.Ribs(p.Add(Drum(-72, 82, 48, 9), Ramp.Steel.Brighter(.5f), relief: 2), every: 3);
        p.Plates(Poly(-100, 92, -100, 120, -92, 128, -26, 128, -26, 92), White, brighter: .5f, wide: 25, high: 18);
        p.Stencil("26", -86, 103, size: 3, Red);
        // The tiny box touches one tile of the grid, so the hole is a single missing plate. The
        // grid must keep the 25 by 18 of the wall's plates. The second box holds the hole one unit
        // inside the wall's sides.
        p.Hollow(new Tiling(TileWide: 25, TileHigh: 18).Touching(Box(-40, 115, 2, 2)).And(Box(-99, 93, 72, 33)),
            () => p.Spoked(V(-42, 110), 11, Rusty));
        p.Plates(Poly(-26, 90, -26, 116, 4, 116, -2, 90), Yellow);
        p.Window(Poly(-20, 101, -20, 112, 0, 112, -3, 101), Ramp.Glass);
        p.Add(Box(-104, 88, 84, 4), Ramp.Steel.Brighter(.5f), relief: 5);
        // Its feet, and a container in the sand.
        foreach (int x in (int[])[-111, -13]) p.HazardStripes(p.Add(Chamfer(x, 2, 28, 10, cut: 3), Yellow));
        p.Tin(Box(44, -6, 60, 28).Turned(V(74, 8), .14f), Patina);
        p.PutInSand(c, -50, 56);
    }

    static void Grab(Piece p)
    {
        // One jaw is written for the right, and side mirrors it: side * 15 gives x = 15 and then
        // -15. The pin after the loop hides the place where both meet.
        foreach (int side in (int[])[-1, 1])
        {
            p.Bar(r: 1.2f, Ramp.Steel, 0, -2, side * 13, -17);
            p.Add(Poly(0, -14, side * 15, -15, side * 18, -24, side * 10, -36, side * 6, -26), Rusty.Brighter(.5f));
        }
        p.PivotPin(V(0, -15), 3);
        p.Add(Ball(V(0, -2), 4), Yellow.Brighter(.5f));
    }

    /// <summary>The jib has snapped; the wall on its hook is the one that the house lacks.</summary>
    static void TowerCrane(Canvas c)
    {
        var p = Blank(c, seed: 7);
        // The unfinished house.
        p.PouredConcrete(Poly(-8, 0, -8, 88, 14, 88, 14, 60, 56, 60, 56, 88, 70, 84, 78, 58, 92, 52, 92, 0), brighter: 0);
        // The remainder gives the column and the whole-number quotient the row: i = 5 lands in
        // column 1, row 1, at x = 21, y = 38.
        for (int i = 0; i < 8; i++) p.Hollow(Box(-2 + i % 4 * 23, 10 + i / 4 * 28, 14, 14));
        // Whole-number division makes the lower floor 104 - 9 = 95 wide and the upper one 85. The
        // upper floor thus ends at x = 74, short of the broken wall's corner at 78.
        foreach (int y in (int[])[28, 57]) p.Add(Box(-11, y, 104 - y / 3, 3), White.Brighter(.5f), relief: 3);
        // Ropes, mast and jib.
        p.Cord(Ramp.Steel, -122, 212, -50, 254, 54, 216);
        p.Trestle(-50, low: 0, high: 206, foot: 8, top: 7, Yellow);
        // The foot of 7 equals the top of the mast below, and both meet at y = 206, so the sides
        // run on without a step.
        p.Trestle(-50, low: 206, high: 256, foot: 7, top: 1, Yellow);
        foreach (var (from, to) in ((Vector2, Vector2)[])[(V(-126, 211), V(70, 211)), (V(73, 210), V(122, 130))])
        {
            p.Truss(from, to, deep: 10, Rusty);
            p.AddSmooth(Rod(from - V(0, 5), to - V(0, 5), 1.4f), Yellow.Brighter(.5f));
            p.AddSmooth(Rod(from + V(2, 5), to + V(2, 5), 1.2f), Yellow.Brighter(.5f));
        }
        // Counterweight, winch, trolley and cabin.
        p.Blocks(Box(-126, 188, 28, 26), Cement, brighter: .5f, wide: 7, high: 300);
        // The small box is the trolley, from x = 24 to 37. The live rope comes out of it at (30,
        // 204), so move them together.
        p.Add(Drum(-62, 196, 24, 8).Or(Box(24, 201, 13, 5)), Ramp.Steel.Brighter(.5f), relief: 2);
        p.Plates(Poly(-42, 178, -42, 200, -18, 200, -22, 178), Red);
        p.Window(Poly(-36, 187, -36, 197, -21, 197, -23, 187), Ramp.Glass);
        p.Blocks(Box(-76, 0, 52, 21), Cement, brighter: .5f, wide: 26, high: 7);
        p.PutInSand(c, -70, 70);
    }

    /// <summary>A robot arm built to lift cars, which holds a flower.</summary>
    static void RobotArm(Canvas c)
    {
        var p = Blank(c, seed: 4);
        // Upper arm and forearm.
        p.Cable(V(-38, 20), V(-48, 70), sag: -4);
        p.Piston(V(-12, 24), V(-30, 78), barrel: 28, radius: 3, Ramp.Steel);
        p.Plates(Capsule(V(-24, 32), V(-38, 96), 12, 9), WinterRamps.SignalOrange.Stained(Yellow), brighter: 0, wide: 60,
            high: 24);
        p.Plates(Capsule(V(-48, 96), V(20, 118), 11, 6.4f), WinterRamps.SignalOrange.Stained(Yellow), brighter: .5f, wide: 26,
            high: 200);
        p.Cable(V(-44, 106), V(16, 124), sag: -9);
        // The hand, and the flower in it.
        p.AddSmooth(Capsule(V(22, 117), V(40, 96), 5, 6), Ramp.SteelLight.Brighter(.5f), relief: 2);
        p.Bar(r: 2.2f, Ramp.Steel, 38, 94, 33, 80, 43, 68);
        p.Bar(r: 2.2f, Ramp.Steel, 43, 94, 54, 82, 47, 68);
        p.Bar(r: .8f, Ramp.Leaf, 40, 74, 47, 66, 52, 56);
        // Six steps of 1.05 radians are just over a full turn of 6.28. The petals sit 4.4 apart
        // and are 5.2 across, so they overlap and leave no gaps.
        for (int i = 0; i < 6; i++) p.Mark(Ball(OnCircle(V(54, 52), 4.4f, i * 1.05f), 2.6f), White.Brighter(1));
        p.Add(Ball(V(54, 52), 2.4f), Yellow.Brighter(1));
        // Joints and base.
        foreach (var (x, y, r) in ((int, int, int)[])[(-24, 33, 9), (-38, 98, 8), (21, 118, 6)]) p.PivotPin(V(x, y), r);
        p.Plates(Drum(-44, 8, 42, 16), Blue);
        p.HazardStripes(p.Add(Chamfer(-56, 0, 68, 9, cut: 3), Yellow));
        // Chips are held to the stained orange, so the ramp here must be the one used for both arm
        // parts. The call has to follow them, as it works on paint that is already there.
        p.Chip(amount: .5f, Rusty, WinterRamps.SignalOrange.Stained(Yellow));
        p.Crate(26, 0, size: 18, Board);
        p.PutInSand(c, 14);
    }

    /// <summary>An unfinished bell tower in a scaffold that is taller than it.</summary>
    static void Scaffold(Canvas c)
    {
        var p = Blank(c, seed: 6);
        // The tower with its arches.
        p.Blocks(Poly(-36, 0, -36, 126, -22, 126, -22, 118, -6, 118, -6, 106, 12, 106, 12, 94, 34, 94, 34, 0), Brick,
            brighter: .5f);
        foreach (int y in (int[])[0, 52])
        {
            // The opening cut next is 3 less in both half width and height, which leaves an even
            // white frame around it.
            p.Add(Arch(-2, y, half: 13, high: 35), White.Brighter(.5f), relief: 2);
            p.Hollow(Arch(-2, y, half: 10, high: 32));
        }
        // Braces, poles and planks.
        p.Cord(Board, -56, 2, -22, 38, -56, 74, -22, 110, 18, 74, 50, 38, 18, 2);
        foreach (var (x, top) in ((int, int)[])[(-56, 134), (-24, 148), (20, 144), (50, 142)])
            p.Bar(r: 1.3f, Ramp.SteelLight, x, 0, x, top);
        p.Bar(r: 1.3f, Ramp.SteelLight, -28, 140, 61, 141);
        // The top planks stop at x = 23, just past the pole at 20; the lower ones reach 55, past
        // the pole at 50. The middle ones have slipped: turned about x = -24, their right end
        // drops by about 10 and their left end rises by about 5.
        foreach (var (y, tilt) in ((int, float)[])[(38, 0), (74, -.13f), (108, 0)])
            p.Boards(Box(-61, y, y > 100 ? 84 : 116, 4).Turned(V(-24, y), tilt), Board, brighter: 1.5f);
        p.Ladder(36, 0, tall: 64, Yellow);
        p.Blocks(Box(-18, 112, 16, 8), Brick, brighter: 1);
        // The keg stands on the lowest planks, whose top is 38 + 4 = 42.
        p.Keg(-44, 42, Blue);
        p.PutInSand(c, -40, 30);
    }

    static void Ropeway(Canvas c)
    {
        var p = Blank(c, seed: 8);
        // The tower, its ropes and the wheels that they run over.
        p.Trestle(-40, low: 8, high: 130, foot: 19, top: 5, Blue);
        p.Ladder(-43, 8, tall: 120, Rusty);
        p.Cable(V(-73, 150), V(73, 96), sag: 4, Ramp.Steel);
        p.Cable(V(73, 96), V(66, 6), sag: -2, Ramp.Steel);
        p.Add(Rod(V(-62, 136), V(-16, 120), 3).Flat(), Red.Brighter(.5f), relief: 2);
        // The wheels drop 5.6 for every 14 to the right, close to the slope of the rope, so that
        // their tops stay under it.
        for (int i = 0; i < 4; i++) p.Spoked(V(-60 + i * 14, 140 - i * 5.6f), 4.6f, Yellow, spokes: 4);
        // This short clamp on the rope has its middle at x = 22, where the live sheet hangs the
        // cabin.
        p.Bar(r: 2, Ramp.Steel, 15, 114, 29, 109);
        p.Bar(r: 1.6f, Rusty, 68, 0, 73, 96);
        // The rock on which it stands.
        p.Stone(Poly(-72, 0, -64, 18, -40, 22, -14, 14, 0, 0), Ramp.Rock);
        p.PutInSand(c, 4, 60);
    }

    static void Gondola(Piece p)
    {
        p.Bar(r: 1.4f, Ramp.Steel, 0, 2, 5, -4, 0, -13);
        var cabin = p.Plates(Pod(V(0, -30), 22, 18, boxy: 3.6f), Red, brighter: .5f, wide: 60, high: 60);
        // The box is wider than the cabin, so cutting it with the cabin's shape keeps the white
        // band from running out into the air.
        p.Coat(cabin.And(Box(-30, -39, 60, 3)), White.Brighter(.5f));
        foreach (int x in (int[])[-17, 8]) p.Window(Chamfer(x, -31, 10, 12, cut: 3), Ramp.Glass, paneWidth: 20);
        p.Hollow(Box(-4, -45, 9, 26));
        p.Add(Chamfer(-14, -14, 28, 4, cut: 2), White.Brighter(1), relief: 2);
        p.Chip(amount: .5f, Rusty, Red);
    }

    /// <summary>A tug on the stocks, plated as far as the middle.</summary>
    static void RepairDock(Canvas c)
    {
        var p = Blank(c, seed: 2);
        // The gantry; a winch on it lowers a plate.
        foreach (int x in (int[])[-98, 98]) p.Trestle(x, low: 0, high: 100, foot: 9, top: 5, Yellow);
        p.HazardStripes(p.Add(Box(-107, 98, 214, 8), Yellow), every: 12);
        p.Add(Chamfer(30, 92, 22, 16, cut: 2, cutBelow: 2), Red.Brighter(.5f), relief: 2);
        // The path goes back through (41, 84), so one cord draws the rope and both slings. The
        // plate comes next and covers their ends, as its top is at 77 and they stop at 76.
        p.Cord(Ramp.Steel, 41, 92, 41, 84, 30, 76, 41, 84, 52, 76);
        p.Plates(Box(28, 64, 26, 13), White, brighter: 1);
        // Blocks below the keel.
        for (int x = -60; x < 70; x += 30) p.Blocks(Box(x - 8, 0, 16, 18), Board, brighter: 0, wide: 16, high: 4);
        // The bare ribs of the stern.
        for (int x = 14; x < 80; x += 10)
            p.AddSmooth(Horn(V(x - 6, 16), V(x + 4, 24), V(x + 4, 54 + x * .08f), 2, 1.4f), Rusty.Brighter(.5f));
        p.Bar(r: 2, Rusty, 0, 16, 66, 17, 84, 60, 10, 53);
        // Funnel and bridge.
        p.Coat(p.Add(Drum(-54, 52, 14, 34), Red.Brighter(.5f)).And(Box(-60, 74, 30, 5)), White);
        p.Plates(Poly(-34, 52, -34, 76, -4, 76, 0, 52), White);
        p.Window(Box(-28, 63, 20, 8), Ramp.Glass, paneWidth: 6);
        // The plated half of the hull.
        var hull = Poly(-84, 56, 14, 54, 14, 40, 30, 40, 30, 15, -60, 15, -78, 32).AsRoll(48, 50);
        p.Plates(hull, Blue, brighter: .5f, wide: 22, high: 13);
        // The red underside is the hull's own shape cut off at y = 27, so it ends where the
        // plating ends and leaves the bare ribs of the stern alone.
        p.Coat(hull.And(Box(-90, 10, 130, 17)), Red.Darker(.5f));
        p.Cable(V(8, 98), V(14, 68), sag: -2);
        p.PutInSand(c, -84, 60);
    }

    static void Conveyor(Canvas c)
    {
        var p = Blank(c, seed: 9);
        // The belt on its trestles, with ore on it.
        p.Trestle(18, low: 0, high: 66, foot: 13, top: 3, Rusty);
        p.Bar(r: 1.6f, Rusty, -40, 36, -30, 8, 18, 40);
        p.Truss(V(-78, 14), V(50, 80), deep: 9, Yellow);
        p.Bar(r: 2, Ramp.Rubber, -80, 19, 50, 86);
        // Ore climbs 5.7 for every 11 to the right, which matches the belt's rise of 67 in 130. A
        // change to the belt's slope would leave the lumps hovering or buried.
        for (int i = 0; i < 9; i++) p.Add(Bite(V(-48 + i * 11, 40 + i * 5.7f), 4, 3, seed: i), Sandstone.Brighter(.5f));
        p.Spoked(V(50, 81), 7, Red);
        p.Cable(V(-20, 38), V(40, 70), sag: 12);
        // The hopper that fills it.
        p.Bar(r: 1.6f, Ramp.Steel, -88, 0, -84, 34, -60, 34, -56, 0);
        p.Plates(Poly(-93, 54, -51, 54, -64, 28, -80, 28), Blue);
        p.Add(Box(-94, 52, 44, 3), White.Brighter(.5f), relief: 2);
        Tyre(p, -30, 8, r: 9, Red);
        p.PutInSand(c, -70);
        // The heap goes straight on the canvas after the piece, so it covers the foot of the
        // trestle. Its crest at x = 62, 38 high, lies where the live ore comes down.
        Piece.Bury(c, Sandstone, (Left: 20, Crest: 62, Right: 94, High: 38));
    }
}
