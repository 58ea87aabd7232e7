using static Tarnwel.Art.Form;
using static Tarnwel.Art.Shapes;
using static Tarnwel.Art.ShopFittings;
using static Tarnwel.Art.SmelterRamps;
using static Tarnwel.SmelterHallData;

namespace Tarnwel.Art;

// The housings of the instruments. Needles, spokes and readings are the game's.
static partial class SmelterHall
{
    /// <summary>The pipe under the hall's roof with its valves, thermometers and regulator.</summary>
    static void Mains(Piece p)
    {
        p.Pipe(r: 2, Ramp.SteelLight, V(-104, 163), V(-104, 156), V(-56, 156), V(-53, 159), V(4, 159), V(7, 162), V(52, 162));
        foreach (var at in VALVES) p.Handwheel(Pixel(at), 3.6f);
        foreach (var (x, low, _) in THERMS)
        {
            p.AddSmooth(Chamfer(x - 2, low - 3, 5, 14, cut: 1, cutBelow: 1), Ramp.Ivory.Brighter(1.5f), relief: 2);
            p.Mark(Box(x, low - 1, 1, 10), Ramp.Rubber.Brighter(1));
        }
        p.Dial(Pixel(REGULATOR), 3.4f);
    }

    /// <summary>The coolant's pipe at the left end of the hall, with the glass tubes, the flywheel and the gauges below it.</summary>
    static void Cooler(Piece p)
    {
        p.Recess(Chamfer(-187, 52, 29, 42, cut: 3), Soot.Brighter(.5f), deep: 3);
        foreach (var (a, b) in COOL.Zip(COOL.Skip(1))) p.Mark(Capsule(Pixel(a), Pixel(b), 1.6f), Ramp.Copper.Brighter(1));
        p.Light(Pixel(LAMPS[0]), radius: 1.5f, Ramp.Cyan, lightScale: .14f);
        p.Handwheel(Pixel(RISER_VALVE), 3.6f);
        foreach (var (x, _, _) in TUBES) p.Mark(Box(x, 56, 1, 8), Ramp.Glass.Brighter(.5f));
        p.Add(Chamfer(-187, Floor, 39, 17, cut: 3), Ramp.Steel.Brighter(.5f), relief: 3);
        p.PivotPin(Pixel(FLYWHEEL), 4);
        p.Light(Pixel(POWER_LAMP), radius: 1, Ramp.Cyan, lightScale: .1f);
        foreach (var at in GAUGES) p.Dial(Pixel(at), 2);
    }

    /// <summary>The game draws the bars in its dark window, and its lamp, at these places (Smelter.Dials).</summary>
    static void Pyrometer(Piece p)
    {
        p.Pipe(r: 1.5f, Ramp.SteelLight, V(-147, 60), V(-147, 77), V(-128, 77));
        p.Add(Chamfer(-131, 74, 7, 7, cut: 1, cutBelow: 1), Ramp.Steel.Brighter(.5f));
        p.Add(Chamfer(-157, 46, 14, 22, cut: 2, cutBelow: 2), Ramp.Steel.Brighter(.5f), relief: 2);
        p.Mark(Box(-154, 49, 8, 12), Ramp.Rubber.Darker(.5f));
        p.Light(Pixel(-146, 64), radius: 1, Ramp.Amber, lightScale: .1f);
    }

    static void Tank(Piece p)
    {
        p.AddSmooth(Drum(52, 54, 3, 10), Ramp.Copper.Brighter(.5f));
        p.AddSmooth(Drum(41, Floor, 18, 42).Or(Ball(V(50, 50), 9, 7)), Ramp.SteelLight, relief: 3);
        foreach (int y in (int[])[13, 37]) p.AddSmooth(Drum(40, y, 20, 2), Iron.Brighter(.5f));
        p.Recess(Chamfer(45, 20, 7, 14, cut: 1, cutBelow: 1), Ramp.Glass, deep: 1);
        p.Dial(Pixel(TANK_DIAL), 2.8f);
        // The foot of the watcher, which the game draws: an eye on a long neck.
        p.Add(Chamfer(22, Floor, 11, 3, cut: 2), Ramp.Steel.Brighter(.5f));
    }
}
