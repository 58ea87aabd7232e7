/*
 * Paints the lowest module of the rocket, in pixels with x from the rocket's axis and y up from
 * its base. Engine makes a new Piece on each call and hands it to the helpers, which paint
 * straight onto it, so the order of calls decides what covers what. Both the sheet of the whole
 * rocket and the module's own sheet are made from it.
 */
using static Tarnwel.Art.Form;
using static Tarnwel.Art.FlightRamps;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

// The engine module. Its three nozzles stand where the game lights the flames (RocketBody.NOZ_DX).
static partial class SeedRocket
{
    static Piece Engine()
    {
        var p = new Piece(-62, 0, 124, 89, seed: 3);
        // Painted from back to front: what shows above and below the skirt, then nozzles, skirt, reactor and legs.
        p.Ribs(p.Add(Drum(-29, 78, 58, 10), BlueSteel.Brighter(.5f), relief: 0), every: 4);
        // The fins start at x = 31, inside the skirt's radius of 33 to 37, so the skirt painted
        // later hides their roots.
        foreach (int side in (int[])[-1, 1]) Fin(p, side);
        p.Add(Chamfer(-31, 24, 62, 8, cut: 0, cutBelow: 4), BlueSteel.Darker(.5f));
        // The bells are 13 in radius but stand 20 apart, so neighbours overlap by 6 pixels; the
        // middle one comes last to stand in front.
        foreach (int x in (int[])[-20, 20, 0]) Nozzle(p, x);
        p.AddRound(Skirt, Enamel.Brighter(1), relief: 4);
        p.PlateRing(Skirt, from: 38, to: 62, -.8f, .8f);
        p.PlateRing(Skirt, from: 62, to: 74, -.55f, 0, .55f);
        p.Coat(Skirt.Part(65, 69), Red.Darker(.5f));
        p.Ribs(p.Add(Skirt.Part(30, 37, thicker: 1), BlueSteel.Brighter(.5f), relief: 3), every: 6);
        Reactor(p);
        Collar(p, Skirt, 74);
        // At 53 the pods cover the tips of the fins, which reach 54, so legs must follow fins.
        foreach (int side in (int[])[-1, 1]) Leg(p, side * 53);
        Age(p);
        return p;
    }

    static void Nozzle(Piece p, int x)
    {
        var bell = new RoundBody((At: 1, Radius: 13), (9, 11.6f), (17, 8.6f), (23, 4.5f)) { Axis = x };
        p.Add(Drum(x - 6, 22, 12, 7), Bronze.Brighter(x == 0 ? .5f : 0));
        p.AddRound(bell, BlueSteel.Brighter(x == 0 ? 0 : -.5f), relief: 3);
        p.Coat(bell.Part(4, 11), BlueSteel.Stained(SolarCell));
        p.Brighten(bell.Stripe(-.62f, -.38f), by: 1);
        foreach (float share in (float[])[-.1f, .3f, .7f]) p.Brighten(bell.Meridian(share), -.5f);
        p.Mark(bell.Part(1, 3, thicker: .5f), Bronze.Brighter(1));
        p.AddSmooth(bell.Part(15, 17, thicker: .8f), Bronze.Brighter(.5f));
    }

    static void Fin(Piece p, int side)
    {
        var blade = SeedPod.Sided(side, 31, 79, 37, 76, 45, 67, 51, 55, 54, 42, 54, 19, 48, 23, 42, 29, 31, 33);
        p.Add(blade, Red.Brighter(side < 0 ? .5f : 0), bevel: 2);
        // A seam one pixel high slants across the blade; the next line dims all that lies below
        // it.
        p.Brighten(SeedPod.Sided(side, 31, 60, 48, 38, 48, 37, 31, 59), -1);
        p.Brighten(SeedPod.Sided(side, 31, 59, 48, 37, 48, 23, 42, 29, 31, 33), -.5f);
    }

    static void Leg(Piece p, int x)
    {
        var pod = new RoundBody((At: 12, Radius: 4), (19, 6.3f), (34, 6.8f), (47, 4.5f), (57, .8f)) { Axis = x };
        // The strut spans heights 3 to 13; the foot plate and the pod, painted after it, cover its
        // ends.
        p.Mark(Drum(x - 2, 3, 4, 10), Ramp.SteelLight.Brighter(1));
        p.Add(Chamfer(x - 7, 1, 14, 4, cut: 3), BlueSteel.Brighter(1));
        p.AddRound(pod, Enamel.Brighter(x < 0 ? 1 : .5f));
        p.Coat(pod.Part(44, 60), Red.Darker(.5f));
        p.AddSmooth(pod.Part(12, 18, thicker: .5f), BlueSteel.Brighter(.5f));
        p.Brighten(pod.Part(23, 24), -1);
    }

    static void Reactor(Piece p)
    {
        p.Recess(Chamfer(-25, 37, 47, 22, cut: 6), BlueSteel.Darker(1), deep: 3, () =>
        {
            // Cooling pipes, and a rod that glows.
            for (int x = -20; x < 22; x += 5) p.AddSmooth(Drum(x, 37, 3, 22), Bronze.Brighter(x < 8 ? -.5f : -1));
            p.Pipe(r: 2, Ramp.SteelLight, V(-8, 42), V(16, 42), V(16, 34));
            p.AddSmooth(Rod(V(-6, 50), V(24, 50), 4), BlueSteel.Brighter(.5f), relief: 2);
            p.Mark(Rod(V(0, 50), V(16, 50), 2), Ramp.Energy.Brighter(.5f));
            foreach (int x in (int[])[5, 11]) p.Mark(Box(x, 47, 1, 6), BlueSteel);
        });
        // The porthole into the core.
        p.AddSmooth(Ring(V(-12, 46), 11, 6), BlueSteel.Brighter(1), relief: 3);
        p.Light(V(-12, 46), radius: 6, Ramp.Energy, lightScale: .4f);
        // Taking away a smaller disc shifted up and left leaves a crescent, about 2.8 pixels thick
        // at the lower right and nothing at the upper left.
        p.Brighten(Ball(V(-12, 46), 6).Less(Ball(V(-13, 47), 4.6f)), -1);
    }
}
