using static Tarnwel.Art.Form;
using static Tarnwel.Art.Relic;
using static Tarnwel.Art.RelicRamps;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>Small vehicles, each left where its last job was.</summary>
static class Runabouts
{
    public static readonly Sheet[] All =
    [
        Still("tractor", 110, 72, Tractor),
        Live("tractor", left: -34, low: 64, wide: 20, high: 14, (c, f) => Stir.Bird(c, V(-24, 67), f)),
        Still("icecream", 120, 80, IceCreamVan),
        Live("icecream", left: -36, low: 32, wide: 40, high: 12, (c, f) =>
        {
            // Two lamps above the counter, of which the left one flickers.
            if (f < 6) c.Light(V(-30, 37), radius: 1.6f, Ramp.Amber, lightScale: .7f);
            c.Light(V(-4, 37), radius: 1.6f, Ramp.Amber, lightScale: .7f);
        }),
        Still("rover", 110, 66, Rover),
        Still("flycar", 120, 52, FlyingCar),
        // The jet sputters.
        Live("flycar", left: -60, low: 14, wide: 16, high: 22,
            (c, f) => c.Paint(Ball(V(-51, 25), 3 - f % 3 * .6f), Ramp.Cyan.Brighter(f is 2 or 5 ? -1 : 0), Relief.None)),
    ];

    static void Tractor(Canvas c)
    {
        var p = Blank(c, seed: 4);
        // Exhaust, engine, bonnet and grille.
        p.Pipe(r: 1.6f, Ramp.Steel, V(26, 38), V(26, 62));
        p.Recess(p.Add(Box(-8, 14, 50, 14), Ramp.Steel), Ramp.Steel.Darker(.5f), () => p.Ribs(Box(0, 14, 34, 14), every: 5));
        p.Panel(p.Add(Chamfer(-8, 26, 56, 16, cut: 4).AsRoll(30, 20), Red.Brighter(.5f), relief: 3),
            new(TileWide: 24, TileHigh: 40));
        p.Ribs(p.Add(Box(43, 18, 6, 20), White.Brighter(.5f)), every: 2, lying: true);
        // The cabin, without one of its panes.
        p.Add(Poly(-42, 24, -40, 64, -10, 64, -5, 40, -5, 24), Red.Brighter(.5f), relief: 2);
        p.Window(Poly(-36, 44, -35, 60, -13, 60, -10, 44), Ramp.Glass, paneWidth: 11);
        p.Break(Box(-23, 46, 11, 14));
        p.Add(Chamfer(-44, 63, 38, 4, cut: 2), White.Brighter(.5f), relief: 3);
        // Mudguard and wheels; the large one has lugs.
        p.AddSmooth(Ring(V(-27, 20), 25, 21).And(Box(-60, 24, 70, 30)), White.Brighter(.5f), relief: 2);
        for (int lug = 0; lug < 16; lug++)
            p.Add(Box(-29, 36, 4, 6).Turned(V(-27, 20), lug * MathF.Tau / 16), Ramp.Rubber.Brighter(1), relief: 0);
        Tyre(p, -27, 20, r: 20, Yellow);
        Tyre(p, 34, 9, r: 12, Yellow);
        Age(p, Red, White, Yellow);
        p.Put(c);
        Piece.Bury(c, Ramp.Dust, (Left: -55, Crest: -36, Right: 0, High: 7), (8, 36, 55, 8));
        TuftsAt(c, seed: 2, 4);
    }

    static void IceCreamVan(Canvas c)
    {
        var p = Blank(c, seed: 7);
        // On the roof: a waffle cone with two scoops.
        p.Masonry(p.Add(Poly(-26, 50, -10, 70, -1, 60), Yellow.Brighter(.5f)), new(TileWide: 3, TileHigh: 3));
        p.AddSmooth(Ball(V(-2, 68), 7.5f), White.Brighter(1), relief: 2);
        p.AddSmooth(Ball(V(5, 73), 5.5f), Red.Brighter(1));
        p.Add(Box(-12, 50, 2, 10), Ramp.Steel);
        // The body, and the counter with its awning.
        p.Panel(
            p.Add(Poly(-54, 8, -55, 44, -49, 52, 24, 52, 36, 32, 52, 28, 56, 20, 55, 8).AsRoll(24, 70), White.Brighter(.5f),
                bevel: 2),
            new(TileWide: 36, TileHigh: 60));
        p.Coat(Box(-60, 0, 120, 21), Patina.Darker(.5f));
        p.Recess(Box(-40, 24, 46, 19), Ramp.Deep.Darker(.5f), deep: 3);
        p.Add(Box(-43, 22, 52, 3), Board.Brighter(1), relief: 3);
        for (int x = -44; x < 8; x += 6)
            p.Add(Chamfer(x, 40, 6, 8, cut: 0, cutBelow: 2), ((x + 44) % 12 == 0 ? Red : White).Brighter(.5f), relief: 3);
        // Windscreen, lamp, bumper and wheels.
        p.Window(Poly(15, 31, 15, 47, 22, 47, 31, 31), Ramp.Glass, paneWidth: 30);
        p.Add(Ball(V(53, 22), 3), Ramp.Hazard.Brighter(.5f));
        p.Add(Box(46, 8, 12, 4), Ramp.SteelLight.Brighter(.5f));
        foreach (int x in (int[])[-32, 32]) Tyre(p, x, 8, r: 10, White);
        Age(p, White, Patina);
        p.Put(c);
        Piece.Bury(c, Ramp.Dust, (Left: -60, Crest: -40, Right: 0, High: 9));
    }

    static void Rover(Canvas c)
    {
        var p = Blank(c, seed: 3);
        // The arm, the camera on its mast, and the dish.
        p.Add(Rod(V(-22, 42), V(-52, 60), 2.4f).Flat(), Blue.Brighter(.5f));
        p.Add(Rod(V(20, 40), V(24, 58), 1.2f), Ramp.SteelLight.Brighter(.5f));
        p.Add(Chamfer(18, 56, 16, 9, cut: 2, cutBelow: 2), White.Brighter(.5f));
        p.Window(Ball(V(30, 60), 2).Flat(), Ramp.Glass);
        RoofStuff.Dish(p, V(-4, 53), 10, way: 1);
        // The body with foil on its rim, a piston in front, and the bar that carries the wheels.
        p.Panel(p.Add(Poly(-24, 18, -36, 40, 34, 40, 22, 18).AsDrum(0, 36), White.Brighter(.5f)),
            new(TileWide: 18, TileHigh: 40, Radius: 36));
        p.Add(Bedrock.Faceted(Drum(-37, 39, 72, 5), 5, seed: 1), Ramp.Hazard, relief: 3);
        p.Piston(V(28, 30), V(50, 22), barrel: 10, radius: 2, Ramp.SteelLight);
        p.Add(Box(-36, 13, 70, 4), Ramp.Steel.Brighter(.5f));
        // The four wheels of wire on this side. Adding x turns the spokes of each another way.
        for (int x = -33; x < 36; x += 22)
        {
            for (int spoke = 0; spoke < 3; spoke++)
                p.Mark(Box(x - 9, 9.5f, 18, 1).Turned(V(x, 10), spoke * 1.05f + x), Ramp.SteelLight.NoOutline);
            p.AddSmooth(Ring(V(x, 10), 10, 7.6f), Ramp.SteelLight);
            p.PivotPin(V(x, 10), 2.6f);
        }
        Age(p, White);
        p.Put(c);
        Piece.Bury(c, Ramp.Dust, (Left: -52, Crest: -30, Right: 0, High: 6), (10, 38, 55, 8));
    }

    static void FlyingCar(Canvas c)
    {
        var p = Blank(c, seed: 6);
        // Tail fin and cabin.
        p.Add(Poly(-50, 44, -42, 20, -12, 22), Red, relief: 0);
        p.Window(Ball(V(6, 24), 24, 17).And(Box(-20, 24, 50, 20)), Ramp.Glass, paneWidth: 30, () =>
            p.Mark(Bite(V(16, 34), 9, 7), Ramp.Deep));
        // The hull with its stripe, the jet and two skids.
        var hull = new RoundBody((At: -46, Radius: 7), (-10, 12), (30, 10), (56, 2)) { Lying = true, Axis = 16 };
        p.Panel(p.AddSmooth(hull.Body, Red.Brighter(.5f), relief: 2), new(TileWide: 26, TileHigh: 40));
        p.Coat(Poly(-30, 14, 50, 18, 50, 12, 0, 8), White.Brighter(.5f));
        p.Ribs(p.Add(Rod(V(-52, 16), V(-44, 16), 6), Ramp.SteelLight.Brighter(.5f)), every: 3);
        foreach (int x in (int[])[-24, 30])
            p.Ribs(p.Add(Pod(V(x, 6), 12, 4.6f, boxy: 3), Ramp.SteelLight.Brighter(.5f), relief: 2), every: 3);
        Age(p, Red, White);
        p.Put(c, V(0, 2), turn: -.14f);
        Piece.Bury(c, Ramp.Dust, (Left: -54, Crest: -24, Right: 10, High: 9), (0, 44, 60, 12));
    }
}
