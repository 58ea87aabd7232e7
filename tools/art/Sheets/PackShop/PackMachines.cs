using static Tarnwel.Art.Form;
using static Tarnwel.Art.PackShopRamps;
using static Tarnwel.Art.Shapes;
using static Tarnwel.Art.Turnery;

namespace Tarnwel.Art;

/// <summary>
/// The backpack workshop's machines: a copper forge, a pale press, and a flask under a bell of glass. What the game moves or
/// lights in them is where PackWorkshopKit has it. Places are pixels from the workshop's foot point.
/// </summary>
static class PackMachines
{
    /// <summary>The press's chamber: its left edge, its width, its floor and its ceiling.</summary>
    const int LEFT = -6, WIDE = 31, FLOOR = 22, CEILING = 54;

    public static void Forge(Piece p)
    {
        // Chimney, body, and the frame of the firebox.
        p.Pipe(r: 3, Ramp.Steel, V(-70, 70), V(-90, 70), V(-90, 93));
        p.AddSmooth(Drum(-95, 92, 10, 3), Ramp.SteelLight.Brighter(.5f));
        var body = Lathed(-54, low: 6, top: 81, widest: 31, y => y < 58 ? 29 : 29 - 21 * Noise.Ease(Math.Min(1, (y - 58) / 22)));
        p.Panel(p.AddSmooth(body, Ramp.Copper.Brighter(.5f), relief: 4), new(TileWide: 200, TileHigh: 31));
        p.AddSmooth(Drum(-67, 73, 26, 3), Brass.Brighter(.5f), relief: 2);
        p.Add(Chamfer(-76, 13, 44, 59, cut: 10), Ramp.Steel.Brighter(.5f), relief: 2);
        foreach (float x in (float[])[-74.5f, -34.5f]) p.Rivets(V(x, 18), V(x, 54), every: 6);
        // A handle, and the foot.
        p.Add(Chamfer(-82, 28, 7, 13, cut: 1, cutBelow: 1), Ramp.Ivory.Brighter(1));
        p.Add(Chamfer(-86, 6, 63, 7, cut: 2), Ramp.SteelDark.Brighter(.5f), relief: 2);
    }

    /// <summary>The inside of the forge, warm and clean, so that a backpack's grey rim shows against it.</summary>
    public static void Firebox(Piece p) => p.Recess(Chamfer(-72, 17, 36, 52, cut: 8), Firebrick.Darker(.5f), deep: 3, () =>
    {
        p.Masonry(Box(-72, 17, 36, 52), new(TileWide: 12, TileHigh: 7));
        p.Add(Box(-72, 65, 36, 2), Ramp.Steel.Brighter(.5f));
        p.Mark(Chamfer(-63, 17, 18, 3, cut: 2), Ramp.SteelDark.Brighter(.5f));
        p.Mark(Box(-56, 19, 5, 1), Ramp.SteelLight.Brighter(1));
    });

    /// <summary>The head on the forge's ceiling that welds a rim below it, with its nozzle.</summary>
    public static void WeldHead(Piece p)
    {
        p.Add(Chamfer(-59, 63, 7, 5, cut: 1, cutBelow: 2), Ramp.Hazard.Brighter(1));
        p.Mark(Box(-56, 56, 1, 7), Ramp.SteelLight.Brighter(.5f));
    }

    /// <summary>The press's back wall. The ram moves between it and the press's frame.</summary>
    public static void PressChamber(Piece p)
    {
        var wall = p.Mark(Box(LEFT - 2, FLOOR - 2, WIDE + 4, CEILING - FLOOR + 4), Soot.Brighter(.5f));
        p.Ribs(wall, every: 5);
    }

    public static void Press(Piece p)
    {
        // Pipe and cylinder.
        p.Pipe(r: 1.5f, Ramp.Copper, V(-4, 76), V(-4, 65), V(12, 65));
        p.AddSmooth(Drum(-6, 74, 5, 3), Brass.Brighter(.5f));
        p.AddSmooth(Drum(9, 58, 18, 8), Ramp.Red, relief: 3);
        p.AddSmooth(Drum(8, 65, 20, 2), Ramp.Steel.Brighter(.5f));
        // Columns, anvil, head and foot.
        foreach (int x in (int[])[LEFT - 5, LEFT + WIDE])
            p.Ribs(p.AddSmooth(Drum(x, 20, 5, 35), Ramp.SteelLight.Brighter(1), relief: 2), every: 3, lying: true);
        p.Add(Poly(-4, 29, 22, 29, 18, 25, 20, FLOOR, -2, FLOOR, 0, 25), Ramp.Steel.Brighter(1));
        p.Add(Poly(-14, CEILING, -14, 57, -3, 57, 4, 61, 31, 61, 34, 58, 34, CEILING), Ramp.Ivory.Brighter(1), relief: 3);
        p.Rivets(V(5, 57), V(31, 57), every: 6);
        p.Add(Poly(-17, 6, -14, FLOOR, 34, FLOOR, 37, 6), Ramp.Ivory.Brighter(1), relief: 3, bevel: 2);
        p.Coat(Box(-17, 6, 54, 6), Ramp.Red.Darker(1));
        // A handle, a vent and a gauge.
        p.Add(Chamfer(30, 32, 7, 11, cut: 1, cutBelow: 1), Ramp.Ivory.Brighter(1));
        p.Vent(-7, 14, 18, 5);
        p.AddSmooth(Ball(V(25, 16), 4.2f), Brass.Brighter(.5f));
        p.Mark(Ball(V(25, 16), 3).Flat(), Ramp.Ivory.Brighter(2));
        p.Wire(V(25, 15), V(26, 17), Ramp.Red, Tone.Shadow);
    }

    /// <summary>The press's ram at rest; it strikes 6 pixels down (PackWorkshop.RAM_DEPTH).</summary>
    public static void Ram(Piece p)
    {
        p.AddSmooth(Drum(15, 52, 6, 22), Ramp.SteelLight.Brighter(1.5f), relief: 3);
        p.Add(Chamfer(12, 72, 12, 3, cut: 1), Brass.Brighter(1), relief: 2);
        p.HazardStripes(p.Add(Box(LEFT + 1, 49, WIDE - 2, 4), Ramp.Steel, relief: 2), every: 6);
    }

    /// <summary>The press's door: a pane in a brass frame, which sinks into the press's foot as it opens.</summary>
    /// <param name="open">From 0, shut, to 1.</param>
    public static void Hatch(Piece p, float open)
    {
        int high = CEILING - FLOOR, top = CEILING - (int)MathF.Round(Noise.Ease(open) * (high - 2));
        var shown = Box(LEFT, FLOOR, WIDE, high);
        var pane = Box(LEFT, top - high, WIDE, high);
        p.Mark(pane.And(shown), Ramp.Pane.Darker(1));
        p.Mark(Rod(V(-4, top - 14), V(2, top - 8), .6f).Flat().And(shown), Ramp.Shine);
        p.Mark(pane.Less(Box(LEFT + 1, top - high + 2, WIDE - 2, high - 4)).And(shown), Brass);
        p.Mark(Box(6, top - 2, 7, 2), Ramp.Red.Brighter(.5f));
    }

    /// <summary>What the flask stands on: a foot, a basin, and an arm that reaches over it.</summary>
    public static void FlaskFoot(Piece p)
    {
        p.Add(Chamfer(52, 6, 48, 10, cut: 3), Ramp.Steel.Brighter(.5f), relief: 3);
        p.Ribs(p.AddSmooth(Drum(54, 16, 44, 8), Ramp.Copper.Brighter(.5f), relief: 2), every: 2, lying: true);
        p.AddSmooth(Drum(53, 24, 46, 4), Ramp.Ivory.Brighter(1), relief: 2);
        // The basin, and the arm beside it.
        p.Mark(Box(57, 28, 38, 7), Basin);
        p.Mark(Box(73, 28, 7, 2), Ramp.SteelLight.Brighter(1));
        p.Add(Box(97, 26, 2, 33), Ramp.Steel.Brighter(.5f));
        p.Add(Box(88, 57, 11, 2), Ramp.Steel.Brighter(.5f));
    }

    /// <summary>The glass bell over the flask.</summary>
    public static void Bell(Piece p)
    {
        static Form Glass(float r) => Capsule(V(76, 20), V(76, 52), r).And(Box(50, 28, 52, 50)).Flat();
        p.Mark(Glass(19), Ramp.Pane.Darker(1));
        p.Mark(Glass(19).Less(Glass(17.7f)), Ramp.Rim.Darker(.5f));
        p.Mark(Drum(56, 27, 40, 2), Brass.Brighter(.5f));
        p.Mark(Glass(16).Less(Glass(13.5f)).And(Box(50, 42, 20, 30)), Ramp.Shine);
        // The knob by which it is lifted.
        p.Add(Chamfer(70, 69, 12, 5, cut: 2), Brass.Brighter(.5f), relief: 0);
        p.Mark(Ball(V(76, 76), 2.6f), Brass.Brighter(1));
        p.Wire(V(76, 63), V(76, 68), Brass, Tone.Lit);
    }
}
