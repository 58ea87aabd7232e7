using static Tarnwel.Art.Form;
using static Tarnwel.Art.NewKit;
using static Tarnwel.Art.Shapes;
using static Tarnwel.Art.WalkerKit;

namespace Tarnwel.Art;

/// <summary>The miner's body in the second look. Its drill is made of rings that slide out of each other.</summary>
static class NewMiner
{
    /// <summary>Half the width, and the height, of all sheets but the turn's, and the height at which the head sits.</summary>
    const int Half = 44, High = 30, Neck = 12;

    /// <summary>Pixels from one notch of a ring to the next, and number of drawings in which it turns so far.</summary>
    const int Notch = 4;

    /// <summary>How the drill is.</summary>
    /// <param name="Spin">number of drawings by which its rings have turned</param>
    /// <param name="Slide">pixels from one ring to the next</param>
    /// <param name="At">where it is, in pixels from its place at rest</param>
    /// <param name="Stone">number of the picture of the stone that flies out of it; 0 for none</param>
    readonly record struct Bore(int Spin = 0, float Slide = 3.5f, Vector2 At = default, int Stone = 0);

    static readonly Bore Still = new(Spin: 0);

    /// <summary>A rest: the drill jams. It draws its rings in, holds its breath, and spits out a stone.</summary>
    static readonly Bore[] Jam =
    [
        Still, new(1), new(2), new(3), new(4), new(5), new(5, At: V(0, 1)), new(5), new(5, At: V(0, 1)), new(5), new(5), new(5),
        new(5, 2.5f), new(5, 1.5f), new(5, .6f), new(5, .4f), new(5, .4f, V(-1, 0)), new(5, .4f, V(-2, 0)), new(5, .4f, V(-2, 1)),
        new(5, .4f, V(-2, 0)), new(6, 5.5f, V(1, 0), Stone: 1), new(7, 5, V(1, 0), Stone: 2), new(8, 4.5f, Stone: 3),
        new(9, 4, Stone: 4), new(10, Stone: 5), new(11), new(12), new(13), new(14), new(15), new(16),
    ];

    public static readonly Sheet[] Sheets =
    [
        Tape("body_worker_drill_new", Still),
        Tape("body_worker_drill_new_idle", Jam),
        // Four drawings for each of the game's poses; at work it shows the first and the last pose in turn.
        Tape("body_worker_drill_new_spin", [.. Enumerable.Range(0, 5 * Notch).Select(i =>
            new Bore(i, i < 4 * Notch ? 3.5f : 4.5f, V(i < 4 * Notch ? 0 : 2, 0)))]),
        Turned("body_worker_drill_new", Neck, Half, (p, turn) => Paint(p, Still, turn), NewHeads.Miner),
    ];

    static Sheet Tape(string name, params Bore[] bores) => new(name, 2 * Half, High, bores.Length, foot: (Half, 0), (c, frame) =>
    {
        var p = new Piece(-Half, 0, 2 * Half, High);
        Paint(p, bores[frame], turn: 0);
        p.Put(c, relief: 0);
    });

    static void Paint(Piece p, Bore bore, int turn)
    {
        Trunk(p, RobotRamps.Miner, high: 13, turn);
        var root = V(Way(turn, 11, 0), Way(turn, 6, 5)) + bore.At;
        var hand = V(Way(turn, 5, -8), 6) + bore.At;
        if (turn < 2) Drill(p, root, bore, turn);
        Arms(p, turn, shoulder: 7, hand, turn == Front ? V(8, 6) : null, RobotRamps.Miner);
        // A dark apron and dark gloves keep the white moustache and the drill apart.
        p.Coat(Rows(2, High), Ramp.SteelDark, onlyOn: Ramp.Ivory);
        if (turn > 1) Drill(p, root, bore, turn);
    }

    /// <summary>The drill points to where the robot looks; from the front one sees its rings lie in each other.</summary>
    static void Drill(Piece p, Vector2 root, Bore bore, int turn)
    {
        float along = turn switch { 0 => 1, 1 => .75f, 2 => .4f, _ => 0 };
        Form Disc(float x, float thick, float r) => turn == 0
            ? Rod(V(root.X + x, root.Y), V(root.X + x + thick, root.Y), r)
            : Pod(root + V((x + thick / 2) * along, 0), Way(turn, thick / 2, r), r, boxy: Way(turn, 4, 2));

        if (turn == 0) Edged(p, Disc(-7, 7, 4), Ramp.Steel);
        Edged(p, Disc(-2, 3, 7), Ramp.Hazard.Brighter(.5f));
        for (int i = 0; i < 4; i++)
        {
            int ring = turn == 0 ? 3 - i : i;
            float x = 1 + ring * bore.Slide;
            var form = Edged(p, Disc(x, 4, 6.5f - ring * 1.7f), Ramp.SteelLight.Brighter(1));
            for (int y = -8; y < 9 && turn < Front; y += Notch)
                p.Brighten(form.And(Box(root.X - 9, root.Y + y - (bore.Spin + ring) % Notch, 40, 1)), -1);
        }
        if (turn == 0) Edged(p, Disc(-2, 3, 7), Ramp.Hazard.Brighter(.5f));
        if (bore.Stone > 0) Stone(p, bore.Stone);
    }

    /// <summary>A stone on its way up and ahead. From the fourth picture on it has fallen to crumbs.</summary>
    static void Stone(Piece p, int picture)
    {
        if (picture < 4) Edged(p, Ball(V(27 + picture * 4, 6 + picture * 4), 2), Ramp.Copper.Brighter(1));
        else
            foreach (int i in (int[])[-1, 0, 1])
                p.Dot(41 + i * (picture - 2), 28 - picture * 2 - i * i * 2, Ramp.Copper, Tone.Lit);
    }
}
