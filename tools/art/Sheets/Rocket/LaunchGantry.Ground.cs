/*
 * Supplies the ground-level parts of two pictures, each painted into a piece that the caller
 * passes in. The tower's picture takes the tank first, so that shaft and lattice cover it, and the
 * bunker last, so that it stands before the posts' feet and the tank's left leg. The pit's picture
 * takes the concrete and then the apron, whose low strip lies over the concrete's lower edge.
 */
using static Tarnwel.Art.Form;
using static Tarnwel.Art.FlightRamps;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

// What stands around the foot of the tower.
static partial class LaunchGantry
{
    /// <summary>Concrete under the rocket, with a sooty grate for its flames, and a floodlight beside it.</summary>
    static void Deflector(Piece p)
    {
        p.Concrete(p.Add(Poly(-104, 0, -96, 10, 44, 10, 44, 0), Ramp.Rock, bevel: 2), new(TileWide: 24, TileHigh: 14));
        // The grate runs from x -62 to 22, so its middle is -20, the rocket's axis.
        p.Recess(Box(-62, 0, 84, 8), Soot.Darker(.5f), () => p.Ribs(Box(-62, 0, 84, 8), every: 4));
        p.Add(Poly(-98, 10, -96, 16, -90, 16, -88, 10), BlueSteel.Brighter(.5f));
        // Lamp head and glass turn by the same angle about the same point, which keeps them
        // together.
        p.Add(Chamfer(-98, 15, 10, 9, cut: 0, cutBelow: 3).Turned(V(-93, 18), -.6f), BlueSteel.Brighter(.5f));
        p.Mark(Box(-98, 23, 10, 2).Turned(V(-93, 18), -.6f), Ramp.Amber.Brighter(2));
    }

    /// <summary>A tank that is a ball on legs.</summary>
    static void FuelBall(Piece p)
    {
        // The outline's knots lie on a half circle.
        (float, float) Knot(int i) => (66 - 27 * MathF.Cos(i * MathF.PI / 12), 27 * MathF.Sin(i * MathF.PI / 12));
        // Each knot is a height and a radius, in steps of 15 degrees: knot 0 is (39, 0), knot 6
        // (66, 27), knot 12 (93, 0).
        var ball = new RoundBody([.. Enumerable.Range(0, 13).Select(Knot)]) { Axis = 136 };
        // Starts at height 90, inside the ball, which is added later and hides the end.
        p.Pipe(r: 2, Bronze, V(136, 90), V(136, 102), V(104, 102), V(104, 116), V(80, 116));
        foreach (int s in (int[])[-1, 1]) p.Wire(V(136 + s * 24, 56), V(136 - s * 24, 10), BlueSteel, Tone.Base);
        p.AddRound(ball, Enamel.Brighter(1));
        p.PlateRing(ball, from: 52, to: 84, -.6f, 0, .6f);
        p.Coat(ball.Part(67, 75), Ramp.Teal.Darker(.5f));
        p.Add(Chamfer(129, 91, 14, 5, cut: 2), BlueSteel.Brighter(1));
        foreach (int x in (int[])[109, 159]) p.AddSmooth(Drum(x, 0, 4, 62), BlueSteel.Brighter(.5f), relief: 2);
        p.Add(Box(106, 60, 60, 3), BlueSteel.Brighter(1), relief: 3);
    }

    static void Bunker(Piece p)
    {
        p.Concrete(p.Add(Poly(44, 0, 47, 34, 112, 34, 124, 0), Ramp.Rock.Stained(Ramp.Ivory).Brighter(.5f), relief: 3, bevel: 2),
            new(TileWide: 26, TileHigh: 17));
        p.Add(Chamfer(43, 32, 73, 5, cut: 2), BlueSteel.Brighter(1), relief: 4);
        p.Recess(Chamfer(56, 3, 16, 23, cut: 3), Ramp.Teal, deep: 3, () => p.Window(Box(61, 16, 6, 4), Ramp.WindowLight));
        p.Window(Box(82, 19, 23, 6), Ramp.WindowLight);
        p.Vent(84, 7, 18, 7);
        // The pipe from the tank, with its valve.
        p.Pipe(r: 3, BlueSteel, V(136, 41), V(136, 14), V(121, 14));
        p.AddSmooth(Ring(V(136, 26), 5, 2.6f), Red.Brighter(.5f), relief: 2);
    }

    static void Apron(Piece p)
    {
        p.Add(Poly(-166, 0, -160, 3, 164, 3, 167, 0), BlueSteel.Brighter(.5f));
        foreach (int x in (int[])[-158, -112]) p.HazardStripes(Box(x, 0, 22, 3));
    }
}
