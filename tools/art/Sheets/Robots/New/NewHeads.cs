using static Tarnwel.Art.Form;
using static Tarnwel.Art.NewKit;
using static Tarnwel.Art.Shapes;
using static Tarnwel.Art.WalkerKit;

namespace Tarnwel.Art;

/// <summary>
/// The workers' heads in the second look: a helmet and a face in one shell, with a dark pane that runs round to the front. When
/// such a robot looks about, it looks at the viewer. The game's RobotLook has the places of eyes and lamps.
/// </summary>
static class NewHeads
{
    public static readonly Sheet[] Sheets =
    [
        .. Head("head_worker_new", Builder),
    ];

    static Sheet[] Head(string name, Action<Canvas, Vector2, int> paint) =>
    [
        new(name, 36, 27, frames: 1, foot: (18, 0), (c, _) => paint(c, default, 0)),
        new(name + "_look", 36, 27, frames: Front + 1, foot: (18, 0), (c, turn) => paint(c, default, turn)),
    ];

    /// <summary>A hard hat that reaches down to the neck.</summary>
    public static void Builder(Canvas c, Vector2 at, int turn)
    {
        var p = Shell(turn, Ramp.Hazard);
        float left = Way(turn, -4, -10), right = Way(turn, 16.5f, 10);
        p.AddSmooth(Horn(V(Way(turn, -8, 0), Way(turn, 13, 15)), V(Way(turn, -2, 0), 18), V(Way(turn, 7, 0), 13), 1.8f, 1.8f),
            Ramp.Hazard.Brighter(1.5f));
        p.AddSmooth(Chamfer(left, 10, right - left, 2, cut: 1), Ramp.Hazard.Brighter(1.5f));
        p.Put(c, at, relief: 0);
        Bead(c, at + V(Way(turn, 2, 0), 12));
        Eyes(c, at, turn, Ramp.Cyan, "343", "443", "333", "232");
    }

    /// <summary>The bare head with its helmet, which is cut away before the face.</summary>
    static Piece Shell(int turn, Ramp coat)
    {
        var p = new Piece(-18, 0, 36, 27, seed: 4);
        var whole = Pod(V(0, 7), 13, 8.6f, boxy: 2.7f).And(Rows(0, 30));
        p.Mark(whole, Ramp.Ivory.Brighter(1));
        p.AddSmooth(whole.And(Poly(-20, 3, Way(turn, -8.5f, -11), 3, Way(turn, -5, -8), 10, Way(turn, 14, 8), 10,
            Way(turn, 16, 11), 3, 20, 3, 20, 30, -20, 30)), coat.Brighter(1));
        p.Mark(Pod(V(Way(turn, 4, 0), 6), Way(turn, 7.8f, 8.4f), 4.4f, boxy: 2.8f).Flat(), Ramp.Rubber.Darker(.5f));
        // A reflection in the pane's far corner.
        p.Brighten(Capsule(V(Way(turn, 9, 6), 8), V(Way(turn, 11, 8), 5), .7f), 1.5f);
        if (turn < 2) Ear(p, V(-8 - turn, 6));
        return p;
    }

    /// <summary>A light behind a slot, in a round plate.</summary>
    static void Ear(Piece p, Vector2 at)
    {
        Edged(p, Ball(at, 2.8f).Flat(), Ramp.Steel.Brighter(.5f));
        p.Mark(Box(at.X - 1, at.Y - 1, 2, 2), Ramp.Amber.Brighter(1));
    }

    /// <summary>The signal lamp, which the game lets blink.</summary>
    static void Bead(Canvas c, Vector2 at) => c.ToneRows(at - V(1, 1), Ramp.Amber, "43", "32");

    /// <summary>The near eye, which the far one follows.</summary>
    static void Eyes(Canvas c, Vector2 at, int turn, Ramp glow, params string[] rows)
    {
        string[] far = turn < 2 ? [.. rows.Select(row => row[..2])] : rows;
        c.ToneRows(at + V(-1 - turn, 5), glow, rows);
        c.ToneRows(at + V(4 - turn, 5), glow, far);
        c.Lamps.Add(new(at + V(3 - turn, 7), glow[Tone.Lit], Scale: .3f, Power: .45f));
    }
}
