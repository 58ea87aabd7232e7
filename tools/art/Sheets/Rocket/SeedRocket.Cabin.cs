using static Tarnwel.Art.Form;
using static Tarnwel.Art.FlightRamps;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

// The command module: the hangar with its shutter, the launch panel, and a window with a plant.
static partial class SeedRocket
{
    static Piece Cabin(float gate)
    {
        var p = new Piece(-62, 80, 124, 85, seed: 5);
        p.Ribs(p.Add(Drum(-29, 154, 58, 10), BlueSteel.Brighter(.5f), relief: 0), every: 4);
        p.AddRound(Waist, Enamel.Brighter(1));
        p.Coat(Waist.Part(117, 156), Ramp.Teal.Darker(.5f));
        p.Coat(Waist.Part(113, 115), Ramp.Teal.Darker(.5f));
        p.PlateRing(Waist, from: 84, to: 113, .42f, .85f);
        p.PlateRing(Waist, from: 117, to: 150, .8f);
        Collar(p, Waist, 150);
        p.Porthole(V(3, 133), 11, () => Flowerpot(p));
        Hatch(p);
        // A pipe along the hull.
        p.AddSmooth(Drum(26, 82, 4, 66), Bronze, relief: 2);
        foreach (int y in (int[])[90, 114, 138]) p.Add(Box(25, y, 6, 3), BlueSteel.Brighter(.5f));
        p.Stencil("1", 15, 100, size: 2, BlueSteel.Darker(.5f));
        p.Light(V(18, 92), radius: 1, Ramp.Green, lightScale: .1f);
        Gate(p, gate);
        Age(p);
        return p;
    }

    /// <summary>
    /// The panel behind which the launch ring waits. The game lays the sheets of <see cref="LaunchPanel"/> over it, at the place
    /// in <see cref="RocketHatchData"/>.
    /// </summary>
    static void Hatch(Piece p)
    {
        p.Add(Chamfer(-16, 87, 25, 26, cut: 4, cutBelow: 4), Enamel.Brighter(.5f));
        p.Recess(Chamfer(-14, 89, 21, 22, cut: 3, cutBelow: 3), Enamel.Brighter(1), deep: 1, () =>
        {
            // Two arrows that point up.
            foreach (int y in (int[])[92, 99])
                p.Coat(Poly(-6, 0, 0, 5, 6, 0, 6, 4, 0, 9, -6, 4).Moved(-3.5f, y), Enamel.Darker(1));
        });
    }

    static void Flowerpot(Piece p)
    {
        p.Mark(Poly(0, 122, -1, 128, 9, 128, 8, 122), Ramp.WindowLight.Darker(1));
        p.Seedling(V(4, 128), 12, Greenery.Darker(1));
        // A glint on the window's glass.
        p.Brighten(Ball(V(3, 133), 9).Less(Ball(V(4, 132), 8.6f)).And(Box(-9, 135, 12, 10)), by: 2);
    }

    /// <summary>
    /// The hangar, whose shutter rolls up from 0 to 1. Walkers come in over its floor (RocketGearData.Floor), and the game cuts
    /// them off at its inner wall (RocketGear.NICHE_IN).
    /// </summary>
    static void Gate(Piece p, float open)
    {
        p.HazardStripes(p.Add(Box(-35, 85, 18, 3), BlueSteel.Brighter(.5f)), every: 6);
        p.AddSmooth(Box(-19, 88, 2, 62), BlueSteel.Brighter(1));
        p.Recess(Box(-34, 88, 15, 62), Ramp.WindowLight.Darker(1), deep: 0, () =>
        {
            // The lamp's light on the back wall, the wall's seams, the lamp, a cabinet with a screen, and the inner wall.
            for (int i = 0; i < 4; i++) p.Brighten(Ball(V(-28, 146), 9 + i * 3, 14 + i * 14), .5f);
            for (int y = 96; y < 144; y += 12) p.Brighten(Box(-34, y, 15, 2), -.5f);
            p.Mark(Box(-31, 140, 6, 2), Ramp.Amber.Brighter(2));
            p.Mark(Chamfer(-32, 106, 6, 10, cut: 1), Ramp.WindowLight.Darker(1.5f));
            p.Mark(Box(-31, 111, 4, 3), Ramp.Cyan.Brighter(.5f));
            p.Mark(Box(-22, 88, 3, 62).Or(Box(-34, 88, 15, 2)), BlueSteel.Darker(.5f));
            // Pixels by which the shutter has rolled up.
            float raised = 56 * open;
            var shutter = Waist.Part(88 + raised, 150);
            p.AddSmooth(shutter, Enamel.Brighter(.5f), relief: 2);
            p.Coat(shutter.And(Box(-40, 117 + raised, 30, 60)), Ramp.Teal.Darker(.5f));
            for (float y = 93 + raised; y < 150; y += 6) p.Brighten(Waist.Part(y, y + 1), -1);
        });
    }
}
