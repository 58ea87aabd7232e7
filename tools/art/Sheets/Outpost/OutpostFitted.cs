/*
 * Draws five sheets in two ways. Pipe, Lantern and Dish go through OutpostCamp.Layer, so their
 * places count from the portal's foot, and Layer chips and streaks them after their own drawing.
 * Receiver and Drone have foot points of their own and skip that wear: Receiver builds a Piece and
 * puts it on the canvas itself, while Drone writes its pixels straight to the canvas.
 */
using static Tarnwel.Art.FlightRamps;
using static Tarnwel.Art.Form;
using static Tarnwel.Art.OutpostCamp;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>What drones bring to an outpost from the depot besides its portal, and a drone itself.</summary>
static class OutpostFitted
{
    /// <summary>
    /// Bridges the gap from the tower's right leg, near x = −124 at this height, to the left horn's
    /// outer edge, near −66. These are plain numbers, so they don't follow a change of TowerX or of
    /// the horn.
    /// </summary>
    public static readonly Sheet Pipe = Layer("outpost_pipe", left: -128, low: 50, wide: 70, high: 12, frames: 1, (p, _) =>
    {
        p.Add(Drum(-124, 54, 60, 3).Flat(), Bronze.Brighter(.5f), relief: 0);
        foreach (int x in (int[])[-125, -108, -74, -66]) p.AddSmooth(Box(x, 54, 2, 3), BlueSteel.Brighter(1.5f));
        p.Mark(Box(-98, 55, 4, 1), Ramp.Cyan.Brighter(1));
    });

    /// <summary>The lookout's cabin, with a turning light on its roof.</summary>
    public static readonly Sheet Lantern = Layer("outpost_lantern", left: -164, low: 74, wide: 52, high: 40, LoopFrames, (p, f) =>
    {
        const int X = TowerX;
        // Starts at 77, the upper edge of the platform that OutpostCamp.Tower draws from 74, 3
        // high.
        p.Add(Poly(X - 13, 77, X - 16, 98, X + 16, 98, X + 13, 77), Ramp.Teal.Brighter(.5f));
        p.Window(Poly(X - 11, 86, X - 12, 95, X + 12, 95, X + 11, 86), Ramp.WindowLight, paneWidth: 7);
        p.Mark(Box(X - 2, 80, 4, 2), Ramp.Cyan.Brighter(1));
        p.Ribs(p.Add(Poly(X - 21, 97, X - 7, 105, X + 7, 105, X + 21, 97), Red.Brighter(.5f), relief: 3), every: 4);
        p.AddSmooth(Chamfer(X - 3, 105, 6, 4, cut: 1), Ramp.Amber);
        // Whole-number division spreads eight frames over the lamp's six columns: 0, 0, 1, 2, 3,
        // 3, 4, 5. Then the strip jumps back to the left.
        p.Mark(Box(X - 3 + f * 6 / LoopFrames, 105, 1, 3), Ramp.Amber.Brighter(2));
        p.Add(Chamfer(X - 4, 109, 8, 2, cut: 1), BlueSteel.Brighter(1));
    });

    public static readonly Sheet Dish = Layer("outpost_dish", left: 88, low: 72, wide: 48, high: 48, 4 * LoopFrames, (p, f) =>
    {
        // In radians: .55 at frame 0, .69 at frame 8, .41 at frame 24. One full sine fills the 32
        // frames, so the loop closes without a jump.
        float turn = .55f + .14f * MathF.Sin(f * MathF.Tau / (4 * LoopFrames));
        var hub = V(MastX, 93);
        p.Add(Poly(MastX - 7, 76, MastX - 3, 93, MastX + 3, 93, MastX + 7, 76), Ramp.Teal.Brighter(.5f));
        p.Dish(hub, 18, turn);
        // Takes the same turn as the dish, so both swing together; a positive turn puts the ball
        // left of the mast.
        p.Mark(Ball(hub + V(-MathF.Sin(turn), MathF.Cos(turn)) * 21.6f, 2.2f), Ramp.Alarm.Brighter(1));
    });

    /// <summary>
    /// The game paints its gauge into the slot, and its mast above the cap (OutpostReceiver.SCALE_LO, SCALE_HI and MAST_FOOT).
    /// </summary>
    public static readonly Sheet Receiver = new("outpost_receiver", 27, 54, frames: 1, foot: (13, 0), (c, _) =>
    {
        var p = new Piece(-13, 0, 27, 54, seed: 2);
        p.Add(Drum(-2, 40, 5, 10), BlueSteel.Brighter(1));
        foreach (int y in (int[])[42, 46]) p.AddSmooth(Drum(-4, y, 9, 2), Bronze.Brighter(1));
        p.AddSmooth(Drum(-7, 6, 15, 30), Enamel.Brighter(1));
        p.Add(Chamfer(-8, 34, 17, 7, cut: 3), Ramp.Teal.Brighter(.5f), relief: 2);
        p.Mark(Box(-2, 36, 5, 2), Ramp.Cyan.Brighter(1));
        // Spans x −2 to 2 and rows 13 to 32. Moved here alone, it would no longer lie under the
        // gauge.
        p.Recess(Box(-2, 13, 5, 20), Ramp.Rubber.Darker(1), deep: 1);
        p.Mark(Box(-4, 12, 1, 20), PortalRamps.Unlit.Brighter(.5f));
        p.Add(Poly(-10, 0, -8, 9, 9, 9, 11, 0), Ramp.Teal.Brighter(.5f));
        p.HazardStripes(Box(-9, 1, 19, 4), every: 6);
        p.Put(c);
    });

    /// <summary>A flat carrier from the side: rotor, pale hood, two hooks. The game paints its eye into the dark slit.</summary>
    public static readonly Sheet Drone = new("outpost_drone", 13, 12, frames: 1, foot: (6, 0), (c, _) =>
    {
        c.ToneRows(V(-5, 9), Ramp.SteelLight, "44443.33332", ".....2.....");
        c.ToneRows(V(-5, 6), Enamel, "..4444443..", ".444444433.");
        c.ToneRows(V(-5, 4), Ramp.Teal, "33.......21", ".322222221.");
        // Fills exactly the seven dots left open in the upper teal row, x −3 to 3.
        c.ToneRows(V(-3, 5), Ramp.Rubber, "0000000");
        // The strings are mirrored by side, so each hook's lower end points inwards.
        foreach (int x in (int[])[-4, 3]) c.ToneRows(V(x, 2), Ramp.Hazard, x < 0 ? "3." : ".3", x < 0 ? "43" : "34");
    });
}
