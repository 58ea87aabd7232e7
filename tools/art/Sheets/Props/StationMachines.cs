/*
 * Paints five machines as pairs of sheets with a shared name: a Still for what stands fixed and a
 * Live for what changes from frame to frame. The painters of the still sheets build one Piece from
 * Blank, mostly from back to front, and end by handing it to PutWellKept. The live painters get
 * the frame number and derive every movement from it, so they keep no state between frames. The
 * two halves are tied only by coordinates, so a display, mast, girder or socket that moves in one
 * has to move in the other.
 */
using static Tarnwel.Art.Form;
using static Tarnwel.Art.Relic;
using static Tarnwel.Art.RelicRamps;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>The machines of the robots' assembly station: all of them still work a little.</summary>
static class StationMachines
{
    public static readonly Sheet[] All =
    [
        Still("rs_charger", 84, 88, Charger),
        Live("rs_charger", left: -32, low: 6, wide: 66, high: 66, (c, f) =>
        {
            // A bar is added every second frame: frames 0 and 1 show one, frames 6 and 7 show
            // four, the last from x -16 to -13. The display recessed in Charger ends at x -11, so
            // a fifth bar, from -12 to -9, would stick out of it.
            for (int i = 0; i <= f / 2; i++) c.Paint(Box(-28 + i * 4, 58, 3, 8), Ramp.Energy, Relief.None);
            c.Light(V(20, 12), radius: 1.6f + Stir.Sway(f) * .5f, Ramp.Cyan, lightScale: .6f);
        }),
        Still("rs_conveyor", 158, 64, Conveyor),
        // Marks on the running belt. Their coordinates count from the point to which PropKitData moves this sheet.
        Live("rs_conveyor", left: -90, low: 8, wide: 146, high: 14, (c, f) =>
        {
            // The marks stand 8 apart and move 1 per frame, so after eight frames each has reached
            // its neighbour's first place and a loop of that length closes without a jump.
            for (int i = 0; i < 17; i++) c.ToneRows(V(-85 + i * 8 + f, 17), Ramp.SteelLight.NoOutline, "33");
        }),
        Still("rs_hoist", 130, 120, Gantry),
        Live("rs_hoist", left: -40, low: 24, wide: 80, high: 86, Load),
        Still("rs_loader", 126, 78, Loader),
        Live("rs_loader", left: 26, low: 4, wide: 38, high: 54, (c, f) =>
        {
            // The fork, which lifts a crate and lowers it again.
            var p = new Piece(26, 0, 38, 24);
            // Fork and crate are built near the ground and raised together by the offset in Put:
            // 22 when Sway gives 0, 30 when it gives 1. The upright starts at x 31, just where the
            // mast in Loader ends (23 + 8).
            p.Add(Box(31, 0, 28, 2).Or(Box(31, 0, 3, 18)), Ramp.SteelLight.Brighter(.5f));
            p.Planks(p.Add(Box(36, 2, 21, 17), Board.Brighter(.5f)), new(TileWide: 40, TileHigh: 6));
            p.Put(c, V(0, 22 + 8 * Stir.Sway(f)));
        }),
        Still("rs_welder", 164, 86, WeldingBench),
        Live("rs_welder", left: -70, low: 16, wide: 142, high: 70, WeldingArm),
    ];

    static void Charger(Canvas c)
    {
        var p = Blank(c, seed: 2);
        // On the left, the charger with its display and its sign, a bolt.
        p.Ribs(p.Add(Drum(-25, 78, 8, 9), Ramp.Copper.Brighter(.5f)), every: 2, lying: true);
        // Goes in before the cabinet and the cell's cap, so that they cover its ends: x -8 is just
        // inside the cabinet's edge at -7, and (18, 36) lies within the cap.
        p.Cable(V(-8, 64), V(18, 36), sag: 16);
        p.Panel(p.Add(Chamfer(-35, 5, 28, 74, cut: 5).AsDrum(-21, 30), White.Brighter(.5f)), new(TileWide: 40, TileHigh: 25));
        p.Recess(Box(-30, 56, 19, 12), Ramp.Deep.Darker(1), deep: 1);
        p.Coat(Box(-35, 22, 28, 27), Blue.Darker(.5f));
        p.Coat(Poly(-19, 46, -26, 34, -22, 34, -24, 25, -16, 38, -20, 38), Yellow.Brighter(1));
        p.Vent(-30, 9, 18, 9);
        // On the right, the cell that it fills.
        p.Ribs(p.Add(Drum(11, 16, 18, 19), Patina.Brighter(.5f)), every: 6, lying: true);
        p.Add(Drum(16, 35, 8, 3), Ramp.Copper.Brighter(.5f));
        // The live sheet sets its cyan light at (20, 12), on the middle of this block, so the two
        // must move together.
        p.Add(Chamfer(6, 5, 28, 12, cut: 3), Ramp.Steel.Brighter(.5f), relief: 2);
        p.HazardStripes(p.Add(Chamfer(-40, 0, 80, 6, cut: 2), Cement, relief: 2));
        PutWellKept(c, p);
    }

    static void Conveyor(Canvas c)
    {
        var p = Blank(c, seed: 6);
        // Legs, and two robots' heads on their way to the machine.
        foreach (int x in (int[])[-58, 0, 58])
            p.Add(Poly(x - 8, 0, x - 2, 20, x + 2, 20, x + 8, 0, x + 4, 0, x, 12, x - 4, 0), Blue.Brighter(.5f));
        StationStores.Head(p, V(-50, 40), White, kind: 0);
        StationStores.Head(p, V(52, 40), Yellow, kind: 1);
        // The belt, and the machine that it runs through.
        p.Add(Pod(V(0, 23), 77, 7, boxy: 8).Flat(), Ramp.Rubber.Brighter(1), relief: 3);
        p.Recess(Pod(V(0, 23), 74, 4.4f, boxy: 8).Flat(), Ramp.Deep, deep: 1);
        // Nine rollers, from -68 to 68, even about the middle. Their radius of 3.8 just fits the
        // recess, which is 4.4 high on either side of y 23.
        for (int x = -68; x < 72; x += 17) p.PivotPin(V(x, 23), 3.8f);
        p.Panel(p.Add(Chamfer(-20, 31, 42, 28, cut: 6), Yellow, relief: 3, bevel: 2), new(TileWide: 21, TileHigh: 40));
        p.Window(Box(-12, 43, 18, 9), Ramp.Glass, paneWidth: 20);
        p.Ribs(p.Add(Box(-18, 31, 38, 7), Ramp.Rubber.Brighter(1)), every: 4);
        p.Light(V(14, 48), radius: 1.4f, Ramp.Green);
        p.Cable(V(22, 50), V(34, 2), sag: 6);
        PutWellKept(c, p);
    }

    static void Gantry(Canvas c)
    {
        var p = Blank(c, seed: 8);
        // Legs, braces and feet.
        foreach (int side in (int[])[-1, 1])
        {
            p.Truss(V(side * 54, 6), V(side * 54, 106), deep: 8, Yellow);
            p.Add(Rod(V(side * 51, 88), V(side * 34, 106), 1.6f), Yellow);
            // A Chamfer is placed by its left edge, so half the width of 20 is taken off to centre
            // the foot under its leg: 44 to 64 on the right, -64 to -44 on the left.
            p.Add(Chamfer(side * 54 - 10, 0, 20, 8, cut: 3), Cement.Brighter(.5f), relief: 2);
        }
        // The girder on which the trolley runs.
        p.Add(Box(-63, 106, 126, 11), Yellow.Brighter(.5f), relief: 3);
        p.Recess(Box(-60, 109, 120, 5), Yellow, deep: 1);
        p.HazardStripes(Box(-60, 109, 24, 5).Or(Box(36, 109, 24, 5)));
        // The trolley's cable, and the control box on the right leg.
        p.Cable(V(10, 104), V(50, 100), sag: 9);
        p.Add(Chamfer(44, 30, 9, 14, cut: 1), Red.Brighter(.5f), relief: 2);
        PutWellKept(c, p);
    }

    /// <summary>A robot's trunk without its limbs swings under the trolley.</summary>
    static void Load(Canvas c, int frame)
    {
        // Two pieces, because the trunk is shifted when it is put on the canvas and the trolley is
        // not.
        Piece trolley = new(-14, 94, 28, 16), trunk = new(-26, 24, 52, 46, seed: 3);
        // Rounded to whole steps, so a Sway of .6 gives 1.2 and then 1. The cables use the same x
        // as the trunk, which keeps their lower ends on it.
        float x = MathF.Round(Stir.Sway(frame) * 2);
        // Painted before both pieces: the trolley then covers the upper ends at y 98, and the
        // trunk, whose top is at 65, the lower ones at 64.
        foreach (int side in (int[])[-1, 1]) c.Line(V(side * 3, 98), V(side * 11 + x, 64), Wire, Tone.Base);
        trolley.Add(Chamfer(-10, 96, 20, 9, cut: 0, cutBelow: 3), Blue.Brighter(.5f));
        foreach (int side in (int[])[-1, 1]) trolley.PivotPin(V(side * 6, 106), 3);
        trolley.Put(c);
        // Added before the body, whose lower edge is at y 36. The ends at 38 vanish behind it and
        // only the loop hangs out.
        trunk.Cable(V(-6, 38), V(6, 38), sag: 9, Ramp.Red);
        trunk.Panel(trunk.Add(Poly(-11, 36, -19, 50, -16, 65, 16, 65, 19, 50, 11, 36).AsDrum(0, 24), White.Brighter(.5f)),
            new(TileWide: 40, TileHigh: 15));
        trunk.Recess(Chamfer(-8, 46, 16, 13, cut: 2, cutBelow: 2), Ramp.Deep, () =>
            trunk.Pipe(r: 1.2f, Ramp.Copper, V(-9, 50), V(3, 50), V(3, 60)));
        foreach (int side in (int[])[-1, 1]) trunk.PivotPin(V(side * 18, 58), 5);
        trunk.Put(c, V(x, 0));
    }

    static void Loader(Canvas c)
    {
        var p = Blank(c, seed: 9);
        // Seat, steering column and roof.
        p.Add(Chamfer(-30, 32, 6, 18, cut: 2).Or(Box(-30, 32, 16, 5)), Red);
        p.Add(Rod(V(9, 29), V(-3, 46), 1).Or(Rod(V(-8, 44), V(1, 49), 1)), Ramp.Rubber.Brighter(1));
        p.Pipe(r: 1.4f, Ramp.Steel, V(-35, 32), V(-33, 65), V(4, 65), V(16, 30));
        p.Ribs(p.Add(Box(-36, 65, 42, 3), Yellow.Brighter(.5f)), every: 4);
        // The body with its engine, and the mast with what lifts the fork.
        var body = p.Add(Poly(-54, 9, -57, 30, -50, 39, -34, 39, -32, 31, -8, 31, -4, 20, 6, 20, 10, 34, 22, 30, 22, 9), Yellow,
            relief: 2, bevel: 2);
        p.Panel(body, new(TileWide: 26, TileHigh: 40));
        p.Vent(-50, 27, 13, 7);
        p.Ribs(p.Add(Box(23, 3, 8, 72), Ramp.Steel.Brighter(.5f), relief: 2), every: 4);
        p.Piston(V(21, 14), V(21, 66), barrel: 26, radius: 2, Blue);
        // The centre is as high as the radius, 11, so the tyres touch the ground at y 0. They come
        // last to stand in front of the body.
        foreach (int x in (int[])[-38, 9]) Tyre(p, x, 11, r: 11, White);
        PutWellKept(c, p);
    }

    static void WeldingBench(Canvas c)
    {
        var p = Blank(c, seed: 3);
        // The socket of the arm, and its cable.
        p.Cable(V(-44, 12), V(24, 10), sag: 7, Ramp.Red);
        // Centred on x -54, the same as the shoulder in WeldingArm, which sits 2 above this drum's
        // top at 26.
        p.Panel(p.Add(Drum(-67, 7, 26, 19), Blue.Brighter(.5f)), new(TileWide: 13, TileHigh: 40, Staggered: false));
        p.HazardStripes(p.Add(Chamfer(-78, 0, 48, 8, cut: 3), Cement, relief: 2));
        // The bench with a part on it, and two gas bottles.
        p.Panel(p.Add(Box(24, 0, 52, 22), Blue), new(TileWide: 26, TileHigh: 22, Staggered: false), hatches: true);
        p.Add(Box(20, 22, 60, 4), Ramp.Steel.Brighter(.5f), relief: 3);
        // The radius of 5 at y 31 rests the part on the bench top at 26. Its own top, at 36, is
        // just below the tip of the live arm at 37.
        p.Add(Rod(V(30, 31), V(64, 31), 5), White.Brighter(.5f));
        p.PivotPin(V(66, 32), 6);
        foreach (var (x, paint) in ((int, Ramp)[])[(2, Red), (13, Patina)])
            p.AddSmooth(Capsule(V(x, 2), V(x, 26), 4.6f).Or(Box(x - 1, 30, 2, 5)), paint.Brighter(.5f), relief: 2);
        PutWellKept(c, p);
    }

    static void WeldingArm(Canvas c, int frame)
    {
        var p = new Piece(-70, 16, 142, 70);
        // The wrist is taken from the tip, so the torch keeps its slant while Sway carries the tip
        // up to 9 to either side of x 45 for values from -1 to 1.
        Vector2 shoulder = V(-54, 28), tip = V(45 + Stir.Sway(frame) * 9, 37), wrist = tip + V(-5, 13);
        // Finds the joint between two fixed lengths, which together reach 116. With Sway at 1 the
        // wrist is at (49, 50), about 105 from the shoulder, so there is little room to move the
        // bench further off.
        var elbow = Knee(shoulder, wrist, thigh: 56, shin: 60);
        p.Cable(shoulder + V(0, 12), elbow + V(16, 0), sag: -8);
        p.AddSmooth(Capsule(elbow, wrist, 5, 3), Yellow);
        p.AddSmooth(Capsule(shoulder, elbow, 7, 5), Yellow, relief: 2);
        p.Piston(shoulder + V(12, -2), Vector2.Lerp(elbow, wrist, .3f), barrel: 24, radius: 2, Ramp.Steel);
        p.AddSmooth(Capsule(wrist, tip, 2.4f, 1), Ramp.Copper.Brighter(.5f));
        foreach (var (at, r) in ((Vector2, float)[])[(shoulder, 7), (elbow, 5.5f), (wrist, 3.6f)]) p.PivotPin(at, r);
        p.Put(c);
        // Frames 3, 7 and so on end here, with the arm already painted but no light or sparks,
        // which makes the welding flicker.
        if (frame % 4 == 3) return;
        c.Light(tip, radius: 2 + frame % 2, Ramp.Energy, lightScale: .9f);
        for (int i = 0; i < 6; i++)
            c.Dot(tip.X + (Noise.Hash(i, frame) - .5f) * 18, tip.Y + Noise.Hash(frame, i) * 9, Ramp.Amber, Tone.High);
    }
}
