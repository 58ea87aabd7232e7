using static Tarnwel.Art.Form;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

// The tubes of light on the tower's two posts. They are dark until the rocket is ready.
static partial class LaunchGantry
{
    /// <summary>X of the picture's middle, and height of its foot.</summary>
    const int LightsX = 65, LightsY = 44;

    /// <summary>The first frame is dark. In each of the others another storey is white, from the lowest up.</summary>
    public static readonly Sheet Lights = new("launch_tower_lights", 50, 190, frames: 5, foot: (25, 2), (c, frame) =>
    {
        var p = new Piece(-25, -2, 50, 190, seed: 3);
        for (int storey = 1; storey <= 4; storey++)
            foreach (int post in (int[])[Left, Right])
                Tube(p, post - LightsX, Floors[storey] - LightsY + 14, Floors[storey + 1] - LightsY - 11,
                    lit: frame > 0, white: frame == storey);
        p.Put(c);
    });

    static void Tube(Piece p, int x, int low, int high, bool lit, bool white)
    {
        var casing = Chamfer(x - 5, low - 2, 10, high - low + 4, cut: 2, cutBelow: 2);
        p.Add(casing, Ramp.Rubber);
        // The light also falls on the casing.
        if (lit) p.Mark(casing, Ramp.Energy.Darker(1));
        var glass = Chamfer(x - 3, low, 6, high - low, cut: 1, cutBelow: 1);
        p.Mark(glass, !lit ? FlightRamps.SolarCell : white ? Ramp.Cyan.Brighter(2) : Ramp.Cyan.Brighter(.5f));
        if (lit) p.Mark(Box(x - 2, low + 2, 4, high - low - 4), Ramp.Cyan.Brighter(white ? 3 : 2));
    }
}
