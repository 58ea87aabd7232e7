using static Tarnwel.Art.Form;
using static Tarnwel.Art.HiveRamps;
using static Tarnwel.Art.Shapes;
using static Tarnwel.Art.ShopFittings;

namespace Tarnwel.Art;

// What stands under and beside the dome. The game paints over it: cables, the lights that run along the three hoses and the
// tank's pipe, wheels, needles, the cabinet's lever and lamps (Hive.Plumbing, Hive.Signals), and the bees on their board.
static partial class HiveShell
{
    static void Plinth(Piece p)
    {
        p.Panel(p.Add(Chamfer(-108, 0, 216, Floor, cut: 4), Ramp.SteelDark.Brighter(.5f), relief: 2),
            new(TileWide: 27, TileHigh: 30, Staggered: false));
        p.AddSmooth(Box(-103, Floor - 2, 206, 2), Ramp.SteelLight.Brighter(.5f));
        p.Hatch(-92, 2, 14, 8, Ramp.Steel);
        p.Vent(74, 2, 14, 8);
        // A step below each door, and one in the middle.
        foreach (int side in Sides)
            p.Add(Poly(-9, 12, 9, 12, 12, 7, -12, 7).Moved(side * 62, 0), Ramp.Steel.Brighter(.5f), relief: 2);
        p.Add(Chamfer(-30, 0, 60, 11, cut: 4), Ramp.Steel.Brighter(.5f), relief: 2);
        p.HazardStripes(Box(-25, 3, 50, 5), every: 10);
    }

    static void Cabinet(Piece p)
    {
        // Three hoses that come up and bend over to the hive.
        foreach (var (bend, r, ramp) in ((int, float, Ramp)[])[(16, 2.5f, Ramp.SteelLight), (10, 2, Ramp.Olive), (4, 2, Ramp.Copper)])
            p.AddSmooth(Ring(V(-116, 54), bend + r, bend - r).And(Box(-140, 54, 24, 24)).Or(Drum(-116 - bend - r, 4, 2 * r, 50))
                .Or(Rod(V(-116, 54 + bend), V(-86, 54 + bend), r)), ramp.Brighter(.5f));
        // Their brackets, and a tap.
        foreach (int y in (int[])[12, 40]) p.Add(Box(-136, y, 20, 3), Ramp.SteelDark.Brighter(.5f));
        p.Add(Box(-104, 54, 3, 20), Ramp.SteelDark.Brighter(.5f));
        p.Add(Chamfer(-166, 0, 60, 6, cut: 2), Ramp.SteelDark.Brighter(.5f));
        p.Handwheel(Pixel(Hive.VALVE_L), 3.5f);
        // The cabinet with its drawers and a lamp.
        p.Add(Chamfer(-162, 6, 23, 50, cut: 2), Ramp.Ivory.Brighter(1), relief: 2);
        foreach (int y in (int[])[6, 18, 30])
        {
            // The top drawer is a little out of line.
            p.Add(Box(y == 30 ? -163 : -162, y, 24, 11), (y == 18 ? Ramp.Ivory : Honey).Brighter(.5f));
            p.Recess(Box(-155, y + 5, 8, 2), Ramp.Rubber, deep: 1);
        }
        p.Mark(Box(-157, 49, 14, 3), Ramp.Rubber);
        p.Light(V(-149.5f, 45.5f), radius: 1.5f, Ramp.Amber);
        p.Add(Chamfer(-164, 54, 27, 4, cut: 2), Ramp.SteelDark.Brighter(.5f), relief: 2);
    }

    static void Tank(Piece p)
    {
        // The pipe and its tap.
        p.Pipe(r: 2, Ramp.Copper, V(152, 44), V(152, 59), V(88, 59));
        p.Handwheel(Pixel(Hive.VALVE_R), 3);
        // The pump.
        p.Add(Chamfer(100, 12, 26, 22, cut: 4), Ramp.Ivory.Brighter(.5f));
        p.Coat(Box(100, 27, 26, 3), Honey);
        p.Vent(111, 19, 12, 5);
        p.Add(Chamfer(106, 0, 33, 17, cut: 2), Ramp.SteelLight, relief: 2);
        p.Vent(114, 3, 21, 11);
        // The tank on its legs, striped, with a gauge.
        foreach (int x in (int[])[143, 158]) p.Add(Box(x, 0, 4, 10), Ramp.SteelDark.Brighter(.5f));
        var tank = p.AddSmooth(Capsule(V(152.5f, 17), V(152.5f, 35), 12), Honey.Brighter(.5f), relief: 2);
        foreach (int y in (int[])[12, 22]) p.Coat(tank.And(Box(138, y, 30, 5)), Ramp.Rubber.Brighter(.5f));
        p.Add(Box(157, 43, 3, 4), Ramp.SteelDark.Brighter(.5f));
        p.Dial(Pixel(Hive.TANK_DIAL), 2.8f);
        p.Light(V(122, 29), radius: 1, Ramp.Amber, lightScale: .55f);
    }

    /// <summary>The beacon's mast rises from the board on which the bees rest (HiveBee.NEST), through a small roof.</summary>
    static void Beacon(Piece p)
    {
        p.AddSmooth(Rod(V(88, 71), V(108, 80), 1.2f), Ramp.Steel.Brighter(.5f));
        p.Add(Box(86, 79, 30, 3), Ramp.Ivory.Brighter(1));
        p.AddSmooth(Drum(101, 82, 3, 38), Ramp.SteelLight.Brighter(.5f));
        p.Add(Poly(90, 89, 102.5f, 97, 115, 89, 115, 88, 90, 88), Honey.Brighter(.5f), relief: 2);
        p.Wire(V(78, 108), V(101, 112), Ramp.Steel, Tone.Base);
        p.Add(Box(99, 119, 7, 2), Ramp.SteelDark.Brighter(.5f));
        p.Light(Pixel(Hive.BEACON), radius: 1.5f, Ramp.Alarm, lightScale: .15f);
    }
}
