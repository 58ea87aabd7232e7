using static Tarnwel.Art.ChestSheets;
using static Tarnwel.Art.Form;
using static Tarnwel.Art.Landmark;
using static Tarnwel.Art.LandmarkRamps;
using static Tarnwel.Art.Shapes;
using static Tarnwel.Art.Timing;
using static Tarnwel.PlankBellKit;

namespace Tarnwel.Art;

/// <summary>A glass bell on a clockwork stand: the latch drops, the gears tip the bell over, a piston lifts the plank.</summary>
static class BellSheets
{
    /// <summary>Height of the stand on which the bell sits.</summary>
    const int Top = 21;

    static readonly Vector2 Hinge = V(12, Top);

    // The latch moves within 6 frames. The bell has tipped over by frame 54 of Opening, and back by frame 60 of Closing.
    public static readonly Sheet
        Opening = new("plank_bell_open", 100, 66, OpenBottom.Length, foot: (40, 2),
            (c, f) => Paint(c, Eased(f, OPEN_FLIP, OPEN_FLIP + 6), Eased(f, OPEN_GEARS, 54), OpenBottom[f])),
        Closing = new("plank_bell_close", 100, 66, CloseBottom.Length, foot: (40, 2),
            (c, f) => Paint(c, 1 - Eased(f, CLOSE_FLIP, CLOSE_FLIP + 6), 1 - Eased(f, CLOSE_GEARS, 60), CloseBottom[f]));

    /// <param name="latch">How far the latch has dropped, from 0 to 1.</param>
    /// <param name="open">How far the bell has tipped over, from 0 to 1.</param>
    /// <param name="plankAt">Height of the plank's lower end, which stands on the piston.</param>
    static void Paint(Canvas c, float latch, float open, int plankAt)
    {
        // The piston with its plate; the stand, its gears, foot and rim; the red latch.
        var p = new Piece(-24, 0, 48, 32, seed: 2);
        p.Add(Drum(-2, Top - 2, 4, plankAt - Top + 1), Ramp.SteelLight.Brighter(.5f));
        p.Add(Drum(-5, plankAt - 2, 10, 2), Brass.Brighter(.5f));
        p.Add(Poly(-12, 3, -9, Top - 4, 9, Top - 4, 12, 3), Lapis);
        Gear(p, V(-3, 10), 5, open * 7);
        Gear(p, V(6, 12), 3.4f, open * -10);
        p.Add(Drum(-15, 0, 30, 4), Brass);
        p.Add(Drum(-14, Top - 4, 28, 4), Brass.Brighter(.5f), relief: 2);
        p.Add(Rod(V(-14, Top - 2), OnCircle(V(-14, Top - 2), 6, Spindle.Upright + latch * 2.2f), 1.2f), Ramp.Red.Brighter(.5f));
        p.Put(c);

        // The bell: its knob, its foot, the hinge, and the glass with a gleam.
        float turn = -1.5f * open;
        c.Paint(Ball(V(0, Top + 29), 2.5f).Turned(Hinge, turn), Brass.Brighter(1));
        c.Paint(Box(-12, Top, 24, 1.6f).Turned(Hinge, turn), Brass.Brighter(1), Relief.None);
        c.Paint(Ball(Hinge, 2.2f), Brass, Relief.Strong);
        var streak = Box(-8, Top + 6, 2, 13).Turned(Hinge, turn);
        ClearGlass(c, RoundArch(0, Top, half: 11, tall: 27).Turned(Hinge, turn), at => streak.NormalAt(at) != null);
    }

    static void Gear(Piece p, Vector2 at, float r, float turn)
    {
        p.AddSmooth(Ball(at, r + 1).Flat().Only(q => (q - at).Length() < r - .6f || MathF.Sin((Bearing(q - at) - turn) * 6) > 0),
            Brass.Brighter(.5f));
        p.Mark(Ball(at, 1.2f), Gloom);
    }
}
