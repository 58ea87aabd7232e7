/*
 * Builds one wide sheet out of many small animations. A table holds a painter for each kind, some
 * here and the rest in HintControls, and all share one contract: given a canvas and a frame number
 * from 0 to 3, paint that moment. The sheet's own painter runs through the table, lets each
 * painter fill a small canvas of its own, then copies the result into the row and adds the rim.
 * Within a painter, later shapes cover earlier ones, so the order of the Paint calls decides what
 * is in front.
 */
using static Tarnwel.Art.Form;
using static Tarnwel.Art.HintRamps;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>
/// The holograms that teach: four frames of each kind in one long row, in the order of the game's HintHolo.Kind.
/// Each is painted around the middle of its lower edge, with a dark rim that sets it off from a bright sky.
/// </summary>
static class HintSheet
{
    /// <summary>Side of a frame, and frames of each kind.</summary>
    const int Size = 40, Frames = 4;

    /// <summary>
    /// An entry's index sets its place in the row: entry k starts at pixel k * 160, so an insertion
    /// shifts all that follow. The table must stay above All, because static fields are initialised
    /// in textual order and All reads Kinds.Length.
    /// </summary>
    static readonly Action<Canvas, int>[] Kinds =
    [
        Rocket, Spade, Can, Harvest, Tree,
        HintControls.Shift,
        (c, frame) => HintControls.Triggers(c, frame, "LT", "RT"),
        (c, frame) => HintControls.Triggers(c, frame, "L2", "R2"),
        (c, frame) => HintControls.Sideways(c, frame, letters: false),
        (c, frame) => HintControls.Down(c, frame, letter: false),
        HintControls.Stick,
        (c, frame) => HintControls.Buttons(c, frame, ""),
        (c, frame) => HintControls.Buttons(c, frame, "A"),
        (c, frame) => HintControls.Buttons(c, frame, "x"),
        (c, frame) => HintControls.Sideways(c, frame, letters: true),
        (c, frame) => HintControls.Down(c, frame, letter: true),
        (c, frame) => HintControls.Trigger(c, frame, "LT"),
        (c, frame) => HintControls.Trigger(c, frame, "RT"),
        (c, frame) => HintControls.Trigger(c, frame, "L2"),
        (c, frame) => HintControls.Trigger(c, frame, "R2"),
        HintControls.Cross,
        (c, frame) => HintControls.Finger(c, frame, HintControls.Touching.Sides),
        (c, frame) => HintControls.Finger(c, frame, HintControls.Touching.Middle),
        (c, frame) => HintControls.Finger(c, frame, HintControls.Touching.Twice),
    ];

    /// <summary>
    /// For Sheet this is a single frame, 24 * 4 * 40 = 3840 pixels wide; only the painter below
    /// divides it.
    /// </summary>
    public static readonly Sheet All = new("hint_holo", Kinds.Length * Frames * Size, Size, frames: 1, foot: (0, 0), (row, _) =>
    {
        for (int i = 0; i < Kinds.Length * Frames; i++)
        {
            // A canvas for each frame keeps the search for neighbours from finding pixels of the
            // frame beside it.
            var one = new Canvas(Size, Size, footX: Size / 2, footY: 0);
            // For example, i = 6 gives kind 1, the spade, in its frame 2, and lands at x = 240.
            Kinds[i / Frames](one, i % Frames);
            foreach (var (x, y) in Piece.Cells(Box(0, 0, Size, Size)))
            {
                // Cells count x from the frame's left edge, but Has counts from the foot in the
                // middle, hence the shift by half a frame.
                bool Has(int dx, int dy) => one.Has(V(x + dx - Size / 2, y + dy));
                // The rim goes on empty cells that touch paint at a side, not just at a corner.
                // Testing "one" and not "row" keeps it one pixel thick, as rim pixels never count
                // as paint.
                if (one.Cell(x, y, out int tone) is { } ramp) row.Dot(i * Size + x, y, ramp, tone);
                else if (Has(1, 0) || Has(-1, 0) || Has(0, 1) || Has(0, -1)) row.Dot(i * Size + x, y, Ink, Tone.Base);
            }
        }
    }, outlined: false);

    static void Rocket(Canvas c, int frame)
    {
        int shorter = frame % 2 * 3;   // pixels that the flickering flame lacks
        c.Paint(Poly(-4, 13, -4, 8, 0, shorter, 4, 8, 4, 13), Ramp.Amber, Relief.None);
        c.Paint(Poly(-2, 13, 0, 4 + shorter, 2, 13), Ramp.Amber.Brighter(2), Relief.None);
        foreach (int s in (int[])[-1, 1]) c.Paint(Poly(s * 5, 24, s * 11, 16, s * 11, 8, s * 5, 14), Ramp.Red.Brighter(1));
        // The ball would reach down to 4.5; the box cuts it flat at 12, just below the flame's
        // upper edge at 13, which it hides.
        var hull = Ball(V(0, 22), 7, 17.5f).And(Box(-8, 12, 16, 28));
        c.Paint(hull, Ramp.Enamel.Brighter(1));
        c.Paint(hull.And(Box(-8, 32, 16, 8)), Ramp.Red.Brighter(1), Relief.None);
        c.Paint(Ball(V(0, 25), 3.4f), Ramp.Glass, Relief.Strong);
    }

    /// <summary>
    /// Cuts a flat ball off at y = 1, which leaves a mound and keeps row 0 free for the rim.
    /// </summary>
    static void Ground(Canvas c, float high = 6) => c.Paint(Ball(V(0, 0), 17, high).And(Box(-18, 1, 36, 12)), Body.Darker(1));

    static void Spade(Canvas c, int frame)
    {
        // The blade's tip is at 2 + y, so at 8, 4, 2 and 5: above the mound, whose top is at 6,
        // then in it. Ground is painted afterwards to bury the tip.
        int y = ((int[])[6, 2, 0, 3])[frame];
        c.Paint(Box(-1, 14 + y, 3, 13), Body.Brighter(1));
        c.Paint(Chamfer(-4, 26 + y, 9, 7, cut: 1, cutBelow: 2).Less(Box(-2, 28 + y, 5, 3)), Body.Brighter(2));
        c.Paint(Poly(-6, 16, 7, 16, 7, 8, .5f, 2, -6, 8).Moved(0, y), Body.Brighter(1));
        c.Seam(V(0, 8 + y), V(0, 14 + y));
        Ground(c);
        if (frame < 2) return;
        // Clods that fly to both sides.
        foreach (int s in (int[])[-1, 1]) c.Paint(Ball(V(s * (5 + frame * 3), 4 + frame * 3), 1.6f), Body.Brighter(1));
    }

    /// <summary>A watering can, tilted, and the water that falls from it.</summary>
    static void Can(Canvas c, int frame)
    {
        var hinge = V(-6, 24);
        // Turning all parts around one hinge keeps them joined.
        void Part(Form form, int brighter) => c.Paint(form.Turned(hinge, -.35f), Body.Brighter(brighter));
        Part(Ring(V(-11, 27), 7, 4.6f), brighter: 0);
        Part(Poly(0, 19, 11, 30, 9, 32, 0, 25), brighter: 0);
        Part(Drum(-12, 17, 14, 15), brighter: 1);
        Part(Poly(8, 34, 14, 28, 16, 31, 11, 36), brighter: 2);
        // The drops fall 3 pixels a frame: in four frames 12, after which they begin again.
        for (int i = 0; i < 6; i++) c.Paint(Box(10 + i % 3 * 3, 19 - (i * 7 + frame * 3) % 12, 1, 3), Line, Relief.None);
        Ground(c, high: 5);
    }

    /// <summary>A fruit drops from its twig into a basket.</summary>
    static void Harvest(Canvas c, int frame)
    {
        c.Paint(Capsule(V(-16, 33), V(6, 36), 1.4f), Body);
        foreach (var at in (Vector2[])[V(-10, 30), V(11, 35)]) c.Paint(Ball(at, 5, 2.4f).Turned(at, -.5f), Body.Brighter(1));
        // Painted before the basket, so that in the last frame, at 14, its lower edge sinks behind
        // the rim.
        c.Paint(Ball(V(0, ((int[])[29, 28, 21, 14])[frame]), 4.6f), Body.Brighter(2));
        foreach (int x in (int[])[-7, 7]) c.Paint(Ball(V(x, 12), 4), Body.Brighter(1));
        c.Paint(Poly(-13, 11, 13, 11, 10, 1, -10, 1), Body, Relief.Strong);
        for (int x = -8; x <= 8; x += 4) c.Seam(V(x, 2), V(x, 8));
        c.Paint(Box(-14, 9, 28, 3), Body.Brighter(1));
    }

    static void Tree(Canvas c, int frame)
    {
        float size = .55f + .15f * frame;   // 1 in the last frame
        c.Paint(Capsule(V(0, 3), V(0, 28) * size, 2.6f * size, 1), Body);
        // Heights are those of the full-grown tree; size scales them, so the forks climb with the
        // trunk.
        foreach (var (y, angle) in ((int, float)[])[(10, 1.05f), (13, -1.05f), (19, .8f), (21, -.8f), (23, 0)])
        {
            var fork = V(0, y * size);
            // Two balls overlap in a pointed leaf. At full size the top one ends near 39.3, just
            // within the frame.
            var leaf = Ball(fork + V(-4, 10) * size, 7.5f * size).And(Ball(fork + V(4, 10) * size, 7.5f * size));
            c.Paint(Capsule(fork, fork + V(0, 6) * size, 1).Or(leaf.Flat()).Turned(fork, angle), Body.Brighter(1));
        }
        Ground(c, high: 5);
    }
}
