using static Tarnwel.Art.Form;
using static Tarnwel.Art.Joinery;
using static Tarnwel.Art.Relic;
using static Tarnwel.Art.RelicRamps;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>Halls, shafts and doors of heavy industry.</summary>
static class Workings
{
    public static readonly Sheet[] All =
    [
        Still("hangar", 230, 108, Hangar),
        Live("hangar", left: -92, low: 96, wide: 24, high: 12,
            (c, f) => Stir.Flag(c, f, V(-91, 104), wide: 22, high: 6, Red.NoOutline, seed: 1)),
        Still("fans", 130, 112, FanWall),
        Live("fans", left: -51, low: 7, wide: 100, high: 96, (c, f) =>
        {
            Stir.Rotor(c, f, V(-28, 80), r: 19, blades: 5, Ramp.SteelLight, broad: .5f);
            Stir.Rotor(c, 7 - f, V(26, 30), r: 19, blades: 5, Yellow, broad: .5f);
        }),
        Still("tbm", 230, 120, Borer),
        Live("tbm", left: -66, low: 56, wide: 8, high: 8, (c, f) => Stir.Blink(c, f, V(-62, 60), size: 2, Ramp.Amber)),
        Still("vault", 130, 120, Vault),
        Live("vault", left: -12, low: 95, wide: 8, high: 8, (c, f) => Stir.Blink(c, f, V(-8, 99), size: 2.4f, Ramp.Alarm)),
        Still("cables", 112, 60, Reels),
        Live("cables", left: 42, low: 14, wide: 17, high: 13, (c, f) => Stir.Sparks(c, f, V(49, 22))),
    ];

    /// <summary>A hangar with an aeroplane in it.</summary>
    static void Hangar(Canvas c)
    {
        var p = Blank(c, seed: 3);
        // Windsock's pole, ribs of the far end, and the torn roof.
        p.Bar(r: 1, Ramp.SteelLight, -92, 30, -92, 106);
        for (int r = 110; r > 84; r -= 12)
            p.Mark(Dome(0, 0, r, r * .88f).Less(Dome(0, -1, r - 3, r * .88f - 2)), Rusty.Brighter(.5f));
        var torn = new Tiling(TileWide: 12, TileHigh: 16).Touching(Bite(V(84, 56), 30, 30, seed: 4));
        p.Tin(Dome(0, 0, 108, 94).Less(torn).Flat(), Khaki);
        p.Plates(Dome(0, 0, 112, 98).Less(Dome(0, -1, 104, 92)).Less(torn).Flat(), White, brighter: .5f, wide: 18, high: 200);
        p.Stencil("08", -11, 71, size: 3, White.Brighter(1));
        // The aeroplane's wings, struts, body and propeller.
        p.Hollow(Box(-64, 0, 112, 62), () =>
        {
            foreach (int y in (int[])[21, 45]) p.Mark(Pod(V(-8, y), 52, 2.4f, boxy: 3), Yellow);
            p.Cord(Ramp.SteelLight, -48, 22, -48, 44, -22, 22, -22, 44);
            p.Cord(Ramp.SteelLight, 32, 22, 32, 44, 6, 22, 6, 44);
            foreach (int x in (int[])[-22, 6]) p.Bar(r: 1.4f, Ramp.Steel, -8, 24, x, 10, x, 2);
            p.AddSmooth(Ball(V(-8, 30), 11), Red);
            p.AddSmooth(Ball(V(-8, 30), 21, 2.4f).Turned(V(-8, 30), .9f), Board.Brighter(1));
            p.PivotPin(V(-8, 30), 3);
        });
        // The two leaves of the gate, of which one has come off.
        p.Add(Box(-76, 62, 134, 4), Ramp.Steel.Brighter(.5f), relief: 3);
        p.Plates(Box(-90, 0, 30, 62), Blue, brighter: 0, wide: 30, high: 21);
        p.Plates(Box(42, -4, 32, 62).Turned(V(58, 0), -.2f), Blue, brighter: .5f, wide: 200, high: 21);
        p.Keg(92, 0, Red);
        p.PutInSand(c, -84, 56);
    }

    static void FanWall(Canvas c)
    {
        var p = Blank(c, seed: 5);
        p.Pipe(r: 4, Rusty, V(-59, 0), V(-59, 96), V(-50, 96));
        // A wall with four fans; the upper right one has fallen out.
        p.Plates(Poly(-55, 0, -55, 108, 0, 108, 6, 96, 2, 82, 18, 66, 36, 68, 54, 56, 54, 0), Blue, brighter: 0, wide: 27,
            high: 27);
        p.AddSmooth(Ring(V(26, 80), 24, 21).Less(Poly(26, 80, 30, 110, 60, 100)), Rusty.Brighter(.5f), relief: 2);
        foreach (var at in (Vector2[])[V(-28, 80), V(-28, 30), V(26, 30)])
        {
            p.AddSmooth(Ring(at, 25, 20), White.Brighter(.5f), relief: 3);
            p.Hollow(Ball(at, 21).Flat(), () => p.Bar(r: 1, Ramp.Steel, at.X - 22, at.Y, at.X + 22, at.Y));
        }
        // A nest with eggs.
        p.AddSmooth(Dome(-28, 16, 15, 5), HeartRamps.Straw);
        foreach (int x in (int[])[-32, -26]) p.AddSmooth(Ball(V(x, 22), 2.4f, 3), White.Brighter(1));
        p.HazardStripes(Box(-55, 53, 110, 4));
        p.PutInSand(c, 44);
        // The fan above the nest stands still, so it isn't among the moving parts.
        Stir.Rotor(c, frame: 2, V(-28, 32), r: 17, blades: 2, Rusty, broad: .5f);
    }

    /// <summary>A tunnel boring machine that has come up in the wrong place.</summary>
    static void Borer(Canvas c)
    {
        var p = new Piece(-112, -46, 216, 94, seed: 6);
        // The train behind the machine.
        p.Truss(V(-108, 22), V(-40, 22), deep: 12, Yellow);
        p.Plates(Box(-102, -20, 62, 34), Blue);
        p.Pipe(r: 3, Red, V(-104, 6), V(-60, 6), V(-60, 32), V(-40, 32));
        // The shield, with its jacks behind a hole.
        p.Plates(Box(-44, -38, 112, 76).AsRoll(0, 40), White, brighter: .5f, wide: 28, high: 19);
        p.Coat(Box(30, -40, 14, 80), Red.Darker(.5f));
        p.Stencil("3", 4, 2, size: 4, Blue);
        p.Hollow(Bite(V(-36, 14), 17, 20, seed: 2).And(Box(-44, -38, 112, 76)), () =>
        {
            for (int y = 0; y < 36; y += 11) p.Piston(V(-16, y), V(-48, y), barrel: 16, radius: 3, Yellow);
        });
        // The cutting head.
        p.Add(Box(68, -30, 8, 60).AsRoll(0, 32), Ramp.SteelDark);
        for (int y = -36; y < 40; y += 9)
            p.Add(Poly(84, y - 4, 101 - y * y / 170f, y, 84, y + 4), Ramp.SteelLight.Brighter(1), relief: 0);
        p.Plates(Pod(V(82, 0), 10, 43, boxy: 3.4f), Yellow, brighter: .5f, wide: 200, high: 12);
        for (int y = -30; y < 36; y += 15) p.PivotPin(V(82, y), 4.4f);
        p.Weather().Put(c, V(6, 44), turn: .33f);
        var spoil = Blank(c, seed: 2);
        spoil.Stone(Poly(-10, 0, 14, 20, 50, 28, 84, 36, 98, 18, 112, 0), Ramp.Rock);
        spoil.Rubble(-50, 100, size: 15, Ramp.Rock.Brighter(.5f));
        spoil.Put(c);
        HeapSandAt(c, Ramp.Dust, -80, 30);
    }

    /// <summary>A vault's door. The hill around it has slid away.</summary>
    static void Vault(Canvas c)
    {
        var (p, hub) = (Blank(c, seed: 7), V(-8, 48));
        // What is left of the hill, and the frame of the door.
        p.Stone(Poly(-64, 0, -62, 70, -46, 106, -20, 118, 14, 110, 34, 88, 44, 60, 62, 30, 64, 0), Ramp.Rock.Darker(.5f));
        p.PouredConcrete(Chamfer(-56, 0, 96, 96, cut: 18));
        p.HazardStripes(Ring(hub, 45, 40));
        p.Hollow(Ball(hub, 40).Flat());
        // The bolts, a tenth of a turn apart, the door with its pins, a twelfth apart, and its wheel.
        for (int i = 0; i < 10; i++) p.AddSmooth(Rod(hub, OnCircle(hub, 41, i * .628f), 3.4f), Ramp.SteelLight.Brighter(.5f));
        p.Add(Ball(hub, 35).Flat(), Blue.Brighter(.5f), relief: 4, bevel: 3);
        p.Recess(Ball(hub, 24).Flat(), Ramp.Steel.Brighter(.5f));
        for (int i = 0; i < 12; i++) p.PivotPin(OnCircle(hub, 29, i * .524f), 1.8f);
        p.Spoked(hub, 15, Red, spokes: 5, turn: .3f);
        // Hinges and alarm.
        foreach (int y in (int[])[28, 60]) p.Plates(Chamfer(-58, y, 26, 9, cut: 2, cutBelow: 2), Ramp.SteelLight);
        p.Add(Box(-13, 95, 10, 8), Ramp.Rubber.Brighter(1));
        p.Break(Bite(V(46, 80), 17, 18, seed: 2));
        HouseKit.Rebar(p, V(30, 80), V(11, 6), count: 4);
        p.Rubble(30, 62, size: 12, Ramp.Rock);
        p.PutInSand(c, -40, 30);
    }

    static void Reels(Canvas c)
    {
        var p = Blank(c, seed: 8);
        // A copper reel that lies, and a small one on it.
        p.Ribs(p.Add(Drum(10, 4, 32, 20), Ramp.Copper.Brighter(.5f)), every: 3, lying: true);
        foreach (int y in (int[])[0, 23]) p.Boards(Drum(3, y, 44, 4), Board);
        p.Ribs(p.Add(Box(14, 31, 18, 14).AsRoll(38, 8), Blue.Brighter(.5f)), every: 2);
        foreach (int x in (int[])[11, 31]) p.Add(Box(x, 27, 3, 22), Board.Brighter(1));
        // The large one that stands.
        p.Mark(Ball(V(-20, 28), 28), Ramp.Rubber.Brighter(.5f));
        for (int r = 10; r < 28; r += 4) p.Mark(Ring(V(-25, 28), r + 4, r), Red);
        p.Boards(Ball(V(-25, 28), 29).Flat().Less(Poly(-14, 60, -14, 44, -8, 46, -8, 34, 6, 30, 6, 60)), Board, brighter: 1,
            upright: true);
        p.PivotPin(V(-25, 28), 6.4f);
        for (int i = 0; i < 4; i++) p.PivotPin(OnCircle(V(-25, 28), 13, .6f + i * 1.57f), 1.8f);
        // The end of a cable.
        p.Bar(r: 1.8f, Red, -2, 36, 4, 12, 18, 3, 40, 3, 50, 9, 49, 19);
        p.PutInSand(c, -36);
    }
}
