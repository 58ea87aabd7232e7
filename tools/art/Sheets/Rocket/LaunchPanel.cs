using static Tarnwel.Art.FlightRamps;
using static Tarnwel.Art.Form;
using static Tarnwel.RocketHatchData;

namespace Tarnwel.Art;

/// <summary>The panel on the command module that slides open, and the ring behind it that a player fills to launch.</summary>
static class LaunchPanel
{
    /// <summary>The game tells the little rocket from the ring by its brightness: no tone of the ring is near white.</summary>
    static readonly Ramp Charge = Ramp.Lamp(0x14283C, 0x1C5068, 0x3CD078, 0x9CF08C);

    /// <summary>The little rocket in the ring.</summary>
    static readonly string[] Glyph = ["...#...", "..###..", "..###..", "..#.#..", "..###..", ".#####.", "##.#.##"];

    public static readonly Sheet[] Sheets =
    [
        new("rocket_hatch", PanelW, PanelH, ShutFrames, foot: (PanelW / 2, 0), Panel, outlined: false, midPixel: true),
        new("rocket_ring", RingSize, RingSize, RingSteps + 1, foot: (RingSize / 2, 0), Ring, outlined: false, midPixel: true),
    ];

    /// <summary>The lid is painted on the module; this is the dark well that opens in it from the middle.</summary>
    static void Panel(Canvas c, int frame)
    {
        // Pixels that the well is open above its middle, and as many below.
        float gap = MathF.Round(12 * Noise.Ease(frame / (ShutFrames - 1f)));
        var (p, opening) = (new Piece(-PanelW / 2, 0, PanelW, PanelH), Shapes.Chamfer(-11, 1, 23, 24, cut: 4, cutBelow: 4));
        // The edges of the parting lid, then the well between them.
        if (gap < 12) p.Mark(opening.And(Box(-12, 12 - gap, PanelW, 2 * gap + 2)), Enamel.Darker(.5f));
        p.Mark(opening.And(Box(-12, 13 - gap, PanelW, 2 * gap)), BlueSteel.Darker(1.5f));
        p.Put(c, relief: 0);
    }

    /// <summary>A ring that fills clockwise from the top. The frame after the full one is the dark half of the blink.</summary>
    static void Ring(Canvas c, int frame)
    {
        const float Outer = RingSize / 2f, Inner = 7.2f;
        var middle = V(.5f, Outer);
        float filled = frame < RingSteps ? frame / (RingSteps - 1f) : 0;
        foreach (var (x, y) in Piece.Cells(Form.Ring(middle, Outer, Inner)))
        {
            var from = V(x + .5f, y + .5f) - middle;
            // A pixel is lit if the ring is filled up to it, as a share of a turn clockwise from the top.
            bool lit = (MathF.Atan2(from.X, from.Y) / MathF.Tau + 1) % 1 < filled, rim = from.Length() > Outer - 1;
            c.Dot(x, y, Charge, lit ? rim ? Tone.Lit : Tone.High : rim ? Tone.Shadow : Tone.Base);
        }
        foreach (var (x, y) in Piece.Cells(Box(0, 0, Glyph[0].Length, Glyph.Length)))
            if (Glyph[^(y + 1)][x] == '#') c.Dot(x - 3, y + 7, Ramp.Cyan, frame < RingSteps ? Tone.High : Tone.Shadow);
    }
}
