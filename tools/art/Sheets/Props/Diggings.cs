using static Tarnwel.Art.Form;
using static Tarnwel.Art.Relic;
using static Tarnwel.Art.RelicRamps;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>What is left of oil wells and a mine: a pump, a headframe, an oil rig, a boiler and pipes.</summary>
static class Diggings
{
    public static readonly Sheet[] All =
    [
        Still("pumpjack", 170, 110, PumpFrame),
        Live("pumpjack", left: -74, low: 16, wide: 154, high: 94, PumpBeam),
        Still("headframe", 150, 186, Headframe),
        Live("headframe", left: -12, low: 150, wide: 52, high: 38, (c, f) =>
        {
            // The turning wheel over which the rope runs.
            var p = new Piece(-4, 150, 36, 36);
            for (int i = 0; i < 3; i++)
                p.Mark(Box(0, 167, 28, 2).Turned(V(14, 168), (i + f / 8f) * MathF.PI / 3), Red.NoOutline);
            p.AddSmooth(Ring(V(14, 168), 16, 12.5f), Red.Brighter(.5f));
            p.PivotPin(V(14, 168), 3.4f);
            p.Put(c);
        }),
        Still("oilrig", 140, 230, Derrick),
        Live("oilrig", left: -70, low: 56, wide: 30, high: 30, (c, f) => Stir.Flame(c, f, V(-56, 66), size: 8)),
        Still("boiler", 124, 88, Boiler),
        Live("boiler", left: 8, low: 62, wide: 12, high: 12,
            (c, f) => c.Line(V(14, 68), V(14 + Stir.Sway(f) * 3, 71), Ramp.Alarm, Tone.Base)),
        Still("pipes", 150, 60, Pipes),
    ];

    static void PumpFrame(Canvas c)
    {
        var p = Blank(c, seed: 3);
        // The trestle under the beam. Beside it the gearbox and the motor.
        Lookouts.Trestle(p, foot: 20, top: 3, high: 74, fields: 3, Blue);
        p.Panel(p.Add(Poly(-62, 6, -58, 40, -42, 40, -38, 6), Khaki, relief: 2), new(TileWide: 30, TileHigh: 17));
        p.Ribs(p.Add(Rod(V(-82, 14), V(-64, 14), 7), Blue.Brighter(.5f)), every: 3);
        // The pipe from the well.
        p.Pipe(r: 3, Red, V(72, 28), V(72, 12), V(82, 12), V(82, -4));
        p.Add(Drum(68, 0, 8, 14), Ramp.Steel.Brighter(.5f));
        p.Concrete(p.Add(Chamfer(-83, 0, 132, 7, cut: 2), Cement.Brighter(.5f)), new(TileWide: 33, TileHigh: 20));
        Age(p, Blue, Khaki, Red);
        p.Put(c);
        Piece.Bury(c, Ramp.Dust, (Left: -85, Crest: -60, Right: -30, High: 5), (24, 40, 52, 5));
        Spill(c, V(63, 1));
    }

    /// <summary>A puddle of oil under the pump, with one flower beside it.</summary>
    static void Spill(Canvas c, Vector2 at)
    {
        c.Paint(Ball(at, 20, 3.4f).Flat(), Ramp.Rubber.Darker(1), Relief.Soft);
        c.Line(at + V(-13, 1), at + V(-4, 1), Blue, Tone.Lit);
        c.Line(at + V(2, 0), at + V(9, 0), Patina, Tone.Lit);
        c.Line(at + V(-8, 0), at + V(-7, 12), Ramp.Leaf, Tone.Lit);
        c.ToneRows(at + V(-12, 4), Ramp.Leaf, "43...34", ".33.33.", "...3...");
        c.ToneRows(at + V(-10, 11), White, ".44.", "4..4", "4..3", ".33.");
        c.ToneRows(at + V(-9, 12), Yellow, "44", "43");
    }

    static void PumpBeam(Canvas c, int frame)
    {
        Piece beam = new(-66, -18, 144, 36, seed: 2), crank = new(-74, 16, 50, 90);
        // The beam's tilt in radians, and the pin on the crank that moves the beam.
        float tilt = Stir.Sway(frame) * .15f;
        var pin = V(-50, 38) + V(Stir.Sway(frame, phase: .25f), -Stir.Sway(frame)) * 10;
        // The rod into the well, the crank, and the beam with the head that the rod hangs from.
        c.Line(V(72, 72 + MathF.Sin(tilt) * 66), V(72, 30), Ramp.SteelLight.NoOutline, Tone.Base);
        crank.Add(Capsule(V(-50, 38), pin, 3, 8).Flat(), Red.Brighter(.5f));
        crank.Add(Rod(pin, V(-54, 76 - MathF.Sin(tilt) * 54), 1.4f), Ramp.Steel.Brighter(.5f));
        crank.PivotPin(pin, 3);
        crank.Put(c);
        beam.Add(Box(-62, -3, 122, 9), Yellow.Brighter(.5f));
        beam.Recess(Box(-58, -1, 112, 5), Yellow, deep: 1);
        beam.Add(Poly(56, 15, 66, 15, 73, 2, 72, -10, 67, -18, 56, -4), Red.Brighter(.5f), relief: 2, bevel: 2);
        beam.PivotPin(default, 5);
        beam.Chip(amount: .45f, Rusty, Yellow, Red);
        beam.Put(c, V(0, 76), tilt);
    }

    static void Headframe(Canvas c)
    {
        var p = Blank(c, seed: 6);
        // The rope to the drum, the slanting strut, the two upright legs, and what ties them together.
        p.Wire(V(2, 178), V(-52, 34), Ramp.Rubber, Tone.Base);
        p.Truss(V(-34, 0), V(4, 148), deep: 9, Red);
        foreach (int x in (int[])[4, 30]) p.Truss(V(x, 0), V(x - (x - 17) / 4, 150), deep: 6, Red);
        for (int y = 30; y < 150; y += 30) p.Add(Box(4, y, 26, 3), Red.Brighter(.5f));
        // The cage on its rope, and the platform for the wheels.
        p.Wire(V(17, 150), V(17, 84), Ramp.Rubber, Tone.Base);
        p.Ribs(p.Add(Chamfer(10, 64, 15, 21, cut: 3), Yellow), every: 3);
        p.Add(Poly(6, 152, 14, 170, 22, 152), Ramp.Steel);
        p.Add(Box(-8, 148, 48, 4), Ramp.Steel.Brighter(.5f), relief: 3);
        // The engine house.
        p.Masonry(p.Add(Poly(28, 0, 28, 44, 50, 60, 72, 44, 72, 0), Brick.Brighter(.5f), relief: 3),
            new(TileWide: 8, TileHigh: 4));
        p.Window(Chamfer(42, 16, 16, 22, cut: 5), Ramp.Glass, paneWidth: 7,
            () => p.Mark(Bite(V(55, 22), 6, 8), Ramp.Rubber.Darker(1)));
        p.Add(Rod(V(24, 42), V(50, 61), 2).Or(Rod(V(50, 61), V(66, 49), 2)), Ramp.Steel.Brighter(.5f), relief: 3);
        p.Break(new Tiling(TileWide: 8, TileHigh: 4).Touching(Bite(V(74, 42), 7, 9)));
        // The drum that winds the rope.
        p.Add(Ball(V(-56, 20), 15).Flat(), Ramp.Steel, bevel: 2);
        p.Add(Poly(-72, 0, -58, 24, -54, 24, -40, 0), Cement.Brighter(.5f), relief: 2);
        Age(p, Red, Yellow, Ramp.Steel);
        p.Put(c);
        Piece.Bury(c, Ramp.Dust, (Left: -75, Crest: -44, Right: 10, High: 10));
    }

    static void Derrick(Canvas c)
    {
        Piece p = Blank(c, seed: 4), tower = Blank(c, seed: 8);
        // The tower with its stripes, a gallery, and the hook.
        Lookouts.Trestle(tower, foot: 30, top: 7, high: 180, fields: 8, White);
        foreach (int y in (int[])[45, 112, 158]) tower.Coat(Box(-40, y, 80, 22), Red.Darker(.5f), onlyOn: White);
        tower.Add(Chamfer(-12, 180, 24, 12, cut: 4), Red.Brighter(.5f));
        tower.Add(Box(-26, 112, 52, 3), Ramp.Steel.Brighter(.5f), relief: 2);
        tower.Railing(V(-25, 115), V(24, 115), Yellow);
        tower.Wire(V(0, 180), V(0, 0), Ramp.Rubber, Tone.Base);
        tower.Add(Chamfer(-5, 62, 10, 18, cut: 3, cutBelow: 4), Yellow.Brighter(.5f));
        Age(tower, White, Red);
        tower.Put(c, V(-2, 32));
        // The platform on its feet, with a burner and a cabin.
        p.Truss(V(-58, 14), V(58, 14), deep: 14, Rusty);
        foreach (int x in (int[])[-56, -19, 19, 56])
            p.Concrete(p.Add(Drum(x - 5, 0, 10, 26), Cement, relief: 2), new(TileWide: 40, TileHigh: 13));
        p.Pipe(r: 2, Ramp.Steel, V(-56, 32), V(-56, 62));
        p.Ribs(p.Add(Box(32, 33, 34, 24), Blue.Brighter(.5f), relief: 3), every: 4);
        p.Window(Box(42, 43, 16, 8), Ramp.Glass);
        p.Panel(p.Add(Box(-68, 24, 136, 9), Yellow, relief: 5), new(TileWide: 23, TileHigh: 40));
        p.Railing(V(-67, 33), V(20, 33), Yellow);
        Age(p, Yellow, Blue);
        p.Put(c);
        Piece.Bury(c, Ramp.Dust, (Left: -70, Crest: -46, Right: 0, High: 9), (20, 50, 70, 6));
    }

    static void Boiler(Canvas c)
    {
        var p = Blank(c, seed: 5);
        // Chimney and steam dome.
        p.Mark(new RoundBody((At: 50, Radius: 7), (74, 5), (84, 9)) { Axis = -38 }.Body, Ramp.Steel);
        p.Mark(Pod(V(-10, 57), 9, 11, boxy: 2.6f), Yellow);
        // The gauge. Its needle is on the live sheet.
        p.Pipe(r: 1.5f, Ramp.Copper, V(14, 50), V(14, 66));
        p.AddSmooth(Ring(V(14, 68), 6.4f, 4), Yellow.Brighter(.5f));
        p.Mark(Ball(V(14, 68), 4.4f).Flat(), White.Brighter(1.5f));
        // The brickwork, the boiler with its bands, and the fire hole.
        p.Masonry(p.Add(Box(-44, 0, 18, 20).Or(Box(20, 0, 38, 50)), Brick.Brighter(.5f)), new(TileWide: 8, TileHigh: 4));
        p.Panel(p.Add(Pod(V(-12, 35), 46, 20, boxy: 6).AsRoll(35, 18), Patina, relief: 3), new(TileWide: 23, TileHigh: 20));
        foreach (int x in (int[])[-46, -24, 2]) p.AddSmooth(Box(x, 15, 3, 40).AsRoll(35, 18), Ramp.Copper.Brighter(.5f));
        p.Recess(Chamfer(38, 6, 15, 17, cut: 4), Ramp.Deep.Darker(1));
        // A pipe with a valve.
        p.Pipe(r: 2, Ramp.Copper, V(26, 52), V(26, 60), V(48, 60), V(48, 48));
        p.AddSmooth(Ring(V(37, 61), 4.6f, 2.6f), Red.Brighter(.5f));
        Age(p, Patina, Ramp.Steel);
        p.Put(c);
        Piece.Bury(c, Ramp.Dust, (Left: -62, Crest: -40, Right: 10, High: 9));
    }

    static void Pipes(Canvas c)
    {
        var p = Blank(c, seed: 2);
        // One pipe from the side, and five from the end.
        p.Concrete(p.Add(Rod(V(10, 34), V(68, 11), 12), Rusty.Brighter(.5f), relief: 0), new(TileWide: 26, TileHigh: 90));
        foreach (var (x, y) in ((int, int)[])[(-56, 15), (-25, 15), (6, 15), (-40, 42), (-9, 42)])
        {
            p.Add(Ball(V(x, y), 15.5f).Flat(), Cement.Brighter(.5f), relief: 2, bevel: 2);
            p.Recess(Ball(V(x, y), 11).Carved(q => (q - V(x, y)).LengthSquared() / 14), Cement.Darker(1), deep: 3);
            p.Break(Ball(V(x + 1, y - 1), 6));
        }
        p.Break(Bite(V(-52, 54), 9, 8, seed: 2));
        p.Crack(V(8, 30), V(14, 22));
        Age(p);
        p.Put(c);
        Piece.Bury(c, Ramp.Dust, (Left: -75, Crest: -50, Right: 0, High: 8), (10, 52, 75, 11));
    }
}
