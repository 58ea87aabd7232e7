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
        .. Head("head_worker_miner_new", Miner),
        .. Head("head_worker_repair_new", Repairman),
    ];

    static Sheet[] Head(string name, Action<Canvas, Vector2, int> paint) =>
    [
        new(name, 36, 27, frames: 1, foot: (18, 0), (c, _) => paint(c, default, 0)),
        new(name + "_look", 36, 27, frames: Front + 1, foot: (18, 0), (c, turn) => paint(c, default, turn)),
    ];

    /// <summary>A hard hat with a ridge, which reaches down to the neck.</summary>
    public static void Builder(Canvas c, Vector2 at, int turn)
    {
        var p = Shell(turn, Ramp.Hazard, Ramp.Ivory.Brighter(1));
        p.AddSmooth(Horn(V(Way(turn, -10, 0), Way(turn, 11, 15)), V(Way(turn, -2, 0), Way(turn, 19, 16)), V(Way(turn, 8, 0), 12),
            1.7f, 1.7f), Ramp.Hazard.Brighter(1.5f));
        Brim(p, turn, Ramp.Hazard);
        p.Put(c, at, relief: 0);
        Lamp(c, at, turn, V(-1, 20));
        Eyes(c, at, turn, Ramp.Cyan, "343", "443", "333", "232");
    }

    /// <summary>A round headlamp before the helmet, a steel jaw, and a moustache.</summary>
    public static void Miner(Canvas c, Vector2 at, int turn)
    {
        var p = Shell(turn, RobotRamps.Miner, Ramp.Steel.Brighter(.5f));
        var lamp = V(Way(turn, 5, 0), 12);
        Brim(p, turn, RobotRamps.Miner);
        Edged(p, Ball(lamp, 4.4f), Ramp.Steel.Brighter(1));
        p.Mark(Ball(lamp, 2.9f).Flat(), Ramp.Amber);
        p.Put(c, at, relief: 0);
        Lamp(c, at, turn, V(-3, 19));
        Eyes(c, at, turn, Ramp.Amber, "34", "33", "22");
        c.ToneRows(at + V(-4 - turn, 0), Ramp.Ivory, "....4554554....", "..44444244444..", "444443313344444", "333.........333");
    }

    /// <summary>A welder's mask, pushed up on the helmet.</summary>
    public static void Repairman(Canvas c, Vector2 at, int turn)
    {
        var p = Shell(turn, RobotRamps.Repair, Ramp.Ivory.Brighter(1));
        float left = Way(turn, 1, -9), wide = Way(turn, 14, 18), lean = Way(turn, -.16f, 0);
        float high = turn > 1 ? 7 : 8;
        Form Plate(float inset) => Chamfer(left + inset, 10 + inset, wide - 2 * inset, high - 2 * inset, cut: 3 - inset)
            .Turned(V(left, 10), lean);
        Edged(p, Plate(0), Ramp.Copper.Brighter(1));
        p.Mark(Plate(1), Ramp.Leaf.Stained(Ramp.Rubber));
        p.Brighten(Plate(1).And(Poly(left + wide - 8, 9, left + wide - 5, 9, left + wide - 1, 20, left + wide - 4, 20)), 1.5f);
        p.Put(c, at, relief: 0);
        Lamp(c, at, turn, V(-4, 19));
        Eyes(c, at, turn, Ramp.Cyan, "343", "433", "333");
    }

    /// <summary>The bare head with its helmet, which is cut away before the face.</summary>
    public static Piece Shell(int turn, Ramp coat, Toned jaw)
    {
        var p = new Piece(-18, 0, 36, 27, seed: 4);
        var whole = Pod(V(0, 7), 13, 8.6f, boxy: 2.7f).And(Rows(0, 30));
        p.Mark(whole, jaw);
        p.AddSmooth(whole.And(Poly(-20, 3, Way(turn, -8.5f, -11), 3, Way(turn, -5, -8), 10, Way(turn, 14, 8), 10,
            Way(turn, 16, 11), 3, 20, 3, 20, 30, -20, 30)), coat.Brighter(.5f));
        p.Mark(Pod(V(Way(turn, 4, 0), 6), Way(turn, 7.8f, 8.4f), 4.4f, boxy: 2.8f).Flat(), Ramp.Rubber.Darker(.5f));
        // A reflection in the pane's far corner.
        p.Brighten(Capsule(V(Way(turn, 9, 6), 8), V(Way(turn, 11, 8), 5), .7f), 1.5f);
        if (turn > 1) return p;
        Ear(p, V(-8 - turn, 6));
        // Some enamel has come off at the back.
        foreach (var (x, y) in ((int, int)[])[(-10, 10), (-9, 11), (-9, 10), (-7, 12)]) p.Dot(x - turn, y, Ramp.Steel, Tone.Lit);
        return p;
    }

    static void Brim(Piece p, int turn, Ramp coat)
    {
        float left = Way(turn, -4, -10), right = Way(turn, 15, 10);
        p.AddSmooth(Chamfer(left, 10, right - left, 2, cut: 1), coat.Brighter(1.5f));
    }

    /// <summary>A light behind a slot, in a round plate.</summary>
    static void Ear(Piece p, Vector2 at)
    {
        Edged(p, Ball(at, 2.8f).Flat(), Ramp.Steel.Brighter(.5f));
        p.Mark(Box(at.X - 1, at.Y - 1, 2, 2), Ramp.Amber.Brighter(1));
    }

    /// <summary>The signal lamp. Seen from the front it is in the middle.</summary>
    public static void Lamp(Canvas c, Vector2 at, int turn, Vector2 rest) =>
        RobotHeads.SignalLamp(c, at + V(MathF.Round(Way(turn, rest.X, 0)), rest.Y));

    /// <summary>The near eye, which the far one follows.</summary>
    public static void Eyes(Canvas c, Vector2 at, int turn, Ramp glow, params string[] rows)
    {
        string[] far = turn < 2 ? [.. rows.Select(row => row[..2])] : rows;
        c.ToneRows(at + V(-1 - turn, 5), glow, rows);
        c.ToneRows(at + V(4 - turn, 5), glow, far);
        c.Lamps.Add(new(at + V(3 - turn, 7), glow[Tone.Lit], Scale: .3f, Power: .45f));
    }
}
