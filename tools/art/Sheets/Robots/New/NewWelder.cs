using static Tarnwel.Art.Form;
using static Tarnwel.Art.NewKit;
using static Tarnwel.Art.Shapes;
using static Tarnwel.Art.WalkerKit;

namespace Tarnwel.Art;

/// <summary>The repairman's body in the second look: a long coat, and a red gas bottle on the back.</summary>
static class NewWelder
{
    /// <summary>Half the width, and the height, of all sheets but the turn's, and the height at which the head sits.</summary>
    const int Half = 34, High = 32, Neck = 18;

    /// <summary>
    /// The torch's tip at rest. The game's PartsBaked has it, too, and how far it moves in each drawing of the work.
    /// </summary>
    static readonly Vector2 Tip = V(20, 8);

    /// <param name="Flame">length of the flame in pixels</param>
    /// <param name="Line">number of pixels of the heart that are drawn</param>
    /// <param name="Filled">how bright the whole heart is, as a tone; 0 while it is an outline</param>
    /// <param name="Gone">how far it has fallen apart: 0 to 3</param>
    readonly record struct Torch(Vector2 Tip, float Flame = 2, int Line = 0, int Filled = 0, int Gone = 0);

    /// <summary>A heart, in the order in which it is drawn.</summary>
    static readonly Vector2[] Heart =
    [
        V(4, 5), V(3, 6), V(2, 7), V(1, 7), V(0, 6), V(0, 5), V(0, 4), V(1, 3), V(2, 2), V(3, 1),
        V(4, 0), V(5, 1), V(6, 2), V(7, 3), V(8, 4), V(8, 5), V(8, 6), V(7, 7), V(6, 7), V(5, 6),
    ];

    /// <summary>Where the heart stands in the air.</summary>
    static readonly Vector2 Air = V(20, 13);

    /// <summary>A rest: the repairman draws a heart into the air with its flame, and watches it fade.</summary>
    static readonly Torch[] Drawing =
    [
        new(Tip), new(Tip - V(1, 2)), new(Tip - V(1, 2), 4), new(Tip + V(0, 2), 4),
        .. Enumerable.Range(1, 10).Select(i => new Torch(Air + Heart[2 * i - 1], 3, 2 * i)),
        new(Tip + V(0, 4), 2, 20), new(Tip + V(0, 1), 2, 20, Tone.Lit), new(Tip, 2, 20, Tone.High), new(Tip, 2, 20, Tone.Lit),
        new(Tip, 2, 20, Tone.Base), new(Tip, 2, 20, Tone.High), new(Tip, 2, 20, Tone.Lit), new(Tip, 2, 20, Tone.Base),
        new(Tip, 2, 20, Tone.Base), new(Tip, 2, 20, Tone.Base), new(Tip, 2, 20, Tone.Base, 1), new(Tip, 2, 20, Tone.Base, 2),
        new(Tip, 2, 20, Tone.Base, 3), new(Tip),
    ];

    /// <summary>A seam, there and back.</summary>
    static readonly Torch[] Seam =
    [
        new(Tip, 4), new(Tip + V(1, -1), 5), new(Tip + V(2, -1), 4), new(Tip + V(3, -2), 5),
        new(Tip + V(3, -3), 4), new(Tip + V(2, -3), 5), new(Tip + V(1, -2), 4), new(Tip + V(0, -1), 5),
    ];

    public static readonly Sheet[] Sheets =
    [
        Tape("body_worker_welder_new", new Torch(Tip)),
        Tape("body_worker_welder_new_work", Seam),
        Tape("body_worker_welder_new_idle", Drawing),
        Turned("body_worker_welder_new", Neck, Half,
            (p, turn) => Paint(p, new(V(Way(turn, Tip.X, 1), Way(turn, Tip.Y, 7))), turn), NewHeads.Repairman),
    ];

    static Sheet Tape(string name, params Torch[] torches) => new(name, 2 * Half, High, torches.Length, foot: (Half, 0),
        (c, frame) =>
        {
            var p = new Piece(-Half, 0, 2 * Half, High);
            var torch = torches[frame];
            Paint(p, torch, turn: 0);
            p.Put(c, relief: 0);
            Glow(c, torch);
        });

    /// <summary>What the flame has drawn. In the end it drifts up and apart.</summary>
    static void Glow(Canvas c, Torch torch)
    {
        for (int i = 0; i < torch.Line; i++)
        {
            var at = Air + Heart[i];
            // The heart is filled from each pixel of its upper rim down to the one below.
            float low = torch.Filled == 0 ? at.Y : Air.Y + MathF.Abs(Heart[i].X - 4);
            for (float y = at.Y; y >= low; y--)
                if (Noise.Roll((int)at.X * 9 + (int)y) > torch.Gone * .27f)
                    c.Dot(at.X, y + torch.Gone, Ramp.Energy, y == at.Y ? Tone.Base : torch.Filled);
        }
    }

    static void Paint(Piece p, Torch torch, int turn)
    {
        // The bottle hangs behind the back, and is hidden while the repairman looks at the viewer.
        if (turn < Front) Bottle(p, V(Way(turn, -13, -6), 2));
        Trunk(p, RobotRamps.Repair, high: 19, turn);
        var shoulder = V(-7, 12);
        var along = Vector2.Normalize(torch.Tip - shoulder + V(12, 4));
        float far = turn == Front ? 1 : Way(turn, 12, 4);
        var (tip, hand) = (torch.Tip, torch.Tip - along * far);
        Edged(p, Rod(hand, tip - along * 2, 1.9f), Ramp.Copper.Brighter(1));
        p.AddSmooth(Rod(tip - along * 4, tip - along, 2.6f), Ramp.Hazard.Brighter(1));
        Arms(p, turn, shoulder.Y, hand, V(Way(turn, 6, 11), 4), RobotRamps.Repair);
        p.Mark(Capsule(tip, tip + along * torch.Flame, 1.4f, .6f), Ramp.Energy.Brighter(torch.Flame > 2 ? 1.5f : .5f));
    }

    /// <summary>The torch's gas. The game lets its gauge glow.</summary>
    static void Bottle(Piece p, Vector2 foot)
    {
        p.AddSmooth(Drum(foot.X - 1, foot.Y + 14, 3, 4), Ramp.Hazard.Brighter(1));
        Edged(p, Pod(foot + V(0, 7), 5, 8, boxy: 3.2f), Ramp.Red.Brighter(1));
        p.Coat(Pod(foot + V(0, 7), 5, 8, boxy: 3.2f).And(Rows(foot.Y + 9, foot.Y + 11)), Ramp.Ivory.Brighter(1));
        p.Mark(Box(foot.X - 2, foot.Y + 2, 2, 4), Ramp.Energy);
    }
}
