using static Tarnwel.Art.Form;
using static Tarnwel.Art.Shapes;
using static Tarnwel.Art.WalkerKit;

namespace Tarnwel.Art;

/// <summary>
/// A wide pale shell without a neck, with a dark screen for a face. Each trade has a hat and a pair of eyes of its own;
/// all gardeners share theirs. RobotParts.Heads tells the game where lamps, eyes and the row of pixels that glows in fear are.
/// </summary>
static class RobotHeads
{
    /// <summary>Frames in which a head looks round.</summary>
    const int Looks = 4;

    /// <summary>Half the width of a head's frame, and the frame's height.</summary>
    const int Half = 18;
    public const int High = 27;

    /// <summary>What a head is made of: the shell with its hat, and the lamps that are set on it pixel by pixel.</summary>
    sealed record Kind(Func<HeadPose, Piece> Build, Action<Canvas, HeadPose> Shine);

    /// <summary>What grows out of a gardener's hat.</summary>
    public static readonly string[] Sprout = ["......344", "443..3443", "3443.3432", ".2332322.", "....2....", "....2...."];

    static readonly Dictionary<string, Kind> Kinds = new()
    {
        ["head_worker"] = new(Builder, (c, pose) =>
        {
            SignalLamp(c, V(pose.Cell(1, 0), 18));
            Eyes(c, V(-1 - pose.Eyes, 5), Ramp.Cyan, ".43...43", ".33...33", ".33...33", ".22...22");
        }),
        ["head_worker_miner"] = new(Miner, (c, pose) =>
        {
            SignalLamp(c, V(pose.Cell(-2, 0), 17));
            MinersLamp(c, pose);
            Eyes(c, V(-1 - pose.Eyes, 6), Ramp.Amber, "111..111", "343..343", "232..232");
            Moustache(c, V(-4 - pose.Face, 1));
        }),
        ["head_worker_repair"] = new(Repairman, (c, pose) =>
        {
            SignalLamp(c, V(pose.Cell(-4, 0), 18));
            Eyes(c, V(-2 - pose.Eyes, 5), Ramp.Cyan, ".43....43.", "3333..3333", "3333..3333", ".22....22.");
        }),
        ["head_soldier"] = new(Soldier, (c, pose) =>
            Eyes(c, V(-1 - pose.Eyes, 4), Ramp.Cyan, "43....34", "333..333", ".22..22.")),
        ["head_gardener"] = new(Gardener, (c, pose) =>
        {
            SignalLamp(c, V(pose.Cell(-7, 0), 20));
            c.ToneRows(V(-4, 19), Ramp.Leaf, Sprout);
            Eyes(c, V(-2 - pose.Eyes, 5), Ramp.Green, ".33....33.", "3333..3333", "2..2..2..2");
        }),
    };

    /// <summary>
    /// The heads, and how each looks round when there is nothing to do: in each frame of that, called "look", the face has slid
    /// back by one more pixel.
    /// </summary>
    public static readonly Sheet[] Sheets = [.. Kinds.Keys.SelectMany(name => (Sheet[])
    [
        new(name, 2 * Half, High, frames: 1, foot: (Half, 0), (c, _) => Paint(c, name, default)),
        new(name + "_look", 2 * Half, High, Looks, foot: (Half, 0), (c, look) => Paint(c, name, new(Back: look))),
    ])];

    static void Paint(Canvas c, string name, HeadPose pose)
    {
        Kinds[name].Build(pose).Put(c, relief: 0);
        Kinds[name].Shine(c, pose);
    }

    /// <summary>A head with its outline, in a frame as large as that of its own sheet.</summary>
    public static Canvas Outlined(string name, HeadPose pose)
    {
        var c = new Canvas(2 * Half, High, Half, footY: 0);
        Paint(c, name, pose);
        c.Outline();
        return c;
    }

    public static Piece Builder(HeadPose pose = default)
    {
        var p = Shell(pose, Ramp.Ivory.Brighter(1.5f));
        p.Mark(Ball(V(0, 12), 10.4f, 4.6f).And(Rows(12, 30)), Ramp.Hazard.Brighter(1));
        p.AddSmooth(Pod(V(pose.To(3, 0), 13), pose.To(2, 2.6f), 4, boxy: 4), Ramp.Hazard.Brighter(1.5f));
        p.AddSmooth(Chamfer(pose.To(-12, -13), 11, pose.To(27, 26), 2, cut: 1), Ramp.Hazard.Brighter(1));
        if (pose.Round > 0)
            p.AddSmooth(Pod(V(pose.To(10, 0), 11), pose.To(5, 9), pose.To(1, 2), boxy: 2.6f), Ramp.Hazard.Brighter(1.5f));
        return p;
    }

    public static Piece Miner(HeadPose pose = default)
    {
        var p = Shell(pose, Ramp.Steel.Brighter(.5f));
        p.Mark(Ball(V(0, 11), 11.6f, 5.2f).And(Rows(11, 30)), RobotRamps.Miner.Brighter(.5f));
        p.AddSmooth(Poly(-14, pose.To(9, 11), pose.To(-12, -13), 13, 13, 13, pose.To(13, 14), 11, pose.To(-8, 0), 11),
            RobotRamps.Miner.Brighter(.5f));
        Edged(p, Rod(V(pose.To(4, -3.2f), 16), V(pose.To(10, 3.2f), 16), 3), Ramp.Steel.Brighter(.5f));
        return p;
    }

    /// <summary>A cap worn backwards, and a welder's goggles pushed up on it.</summary>
    public static Piece Repairman(HeadPose pose = default)
    {
        var p = Shell(pose, Ramp.Ivory.Brighter(1.5f));
        p.Mark(Ball(V(-.5f, 11), 11, 5.4f).And(Rows(12, 30)), RobotRamps.Repair.Brighter(1));
        if (pose.Round < 1)
            p.AddSmooth(Poly(pose.To(-17, -12), 10, pose.To(-16, -12), 12, -9, 14, -7, 11), RobotRamps.Repair.Brighter(.5f));
        foreach (int x in (int[])[pose.Cell(10, 4), pose.Cell(4, -4)])
        {
            Edged(p, Ball(V(x, 16), 4).Flat(), Ramp.Copper.Brighter(1), bevel: 1);
            p.Mark(Ball(V(x, 16), 2.4f), Ramp.Teal.Brighter(.5f));
        }
        return p;
    }

    static Piece Gardener(HeadPose pose)
    {
        var p = Shell(pose, Ramp.Ivory.Brighter(1.5f));
        var crown = p.Add(Pod(V(-.5f, 13), 7.6f, 6, boxy: 2.8f).And(Rows(13, 30)), RobotRamps.Straw.Brighter(1));
        p.Coat(crown.And(Rows(14, 16)), Ramp.RedCloth);
        p.Add(Poly(-16, pose.To(9.5f, 11), -11, 14, 11, 14, 16, pose.To(12.5f, 12), 16, pose.To(11.5f, 11), pose.To(-7, 0),
            pose.To(12, 10.5f)), RobotRamps.Straw.Brighter(1.5f));
        return p;
    }

    public static Piece Soldier(HeadPose pose = default)
    {
        var p = Shell(pose, Ramp.Ivory.Brighter(1.5f));
        // The helmet covers the nape and leaves the face free; from the front it covers both cheeks.
        var open = Poly(-15, 4, -15, 20, 15, 20, 15, pose.To(10, 4), pose.To(15, 10), pose.To(10, 4), pose.To(15, 8),
            pose.To(10, 9.5f), pose.To(-3, -8), 9.5f, pose.To(-6, -10), 4);
        var pot = p.Add(Pod(V(0, 9), 12.6f, 9, boxy: 2.5f).And(open), Ramp.Olive.Brighter(1));
        p.Coat(pot.And(Rows(12, 14)), Ramp.RedCloth);
        p.AddSmooth(Box(pose.To(-3, -9), 9, pose.To(17, 18), 2), Ramp.Olive.Brighter(1));
        return p;
    }

    /// <summary>The bare head: its case, the screen, and round ears with a copper bolt.</summary>
    static Piece Shell(HeadPose pose, Toned ramp)
    {
        var p = new Piece(-Half, 0, 2 * Half, High, seed: 4);
        // The other ear comes out behind the case.
        if (pose.Round > .5f) p.AddSmooth(Ball(V(pose.To(10, 12), 6.5f), 2, 2.6f), Ramp.Steel.Brighter(.5f));
        if (pose.Round == 1) p.AddSmooth(Ball(V(-11.5f, 6.5f), 2, 2.6f), Ramp.Steel.Brighter(.5f));
        p.Mark(Pod(V(.5f, 7), 11.6f, 7.4f, boxy: 2.9f), ramp);
        p.Mark(Pod(V(3 - pose.Face, 6.5f), 7, 4.4f, boxy: 2.9f).Flat(), Ramp.Rubber.Darker(.5f));
        if (pose.Round == 1) return p;
        float ear = pose.To(-7.5f, -12.5f);
        p.AddSmooth(Ball(V(ear, 6.5f), pose.To(2.6f, 1.4f), 2.6f), Ramp.Steel.Brighter(.5f));
        p.Dot(ear - .5f, 6, Ramp.Copper, Tone.High);
        return p;
    }

    /// <summary>The glass of the miner's lamp: at rest it is seen from the side.</summary>
    static void MinersLamp(Canvas c, HeadPose pose) => c.ToneRows(V(pose.Cell(10, -2), 13), Ramp.Amber, pose.Round switch
    {
        0 => ["1.", "22", "32", "22", "22", "1."],
        < .5f => [".1.", "122", "232", "222", "122", ".1."],
        _ => [".22.", "2222", "2322", "2222", "2222", ".22."],
    });

    public static void Moustache(Canvas c, Vector2 at) =>
        c.ToneRows(at, Ramp.Ivory, ".....4554554....", "5..44444244444.5", "4444433101334444", ".22210.....0122.");

    static void Eyes(Canvas c, Vector2 at, Ramp glow, params string[] rows)
    {
        c.ToneRows(at, glow, rows);
        c.Lamps.Add(new(at + V(4, 2), glow[Tone.Lit], Scale: .3f, Power: .45f));
    }

    /// <summary>The signal lamp, which is dark: while the robot is called, the game draws a lit one over the glass.</summary>
    /// <param name="at">The middle of the glass.</param>
    public static void SignalLamp(Canvas c, Vector2 at) =>
        c.ToneRows(at - V(3, 3), Ramp.Gunmetal, "..33..", ".3421.", ".3211.", ".2111.", "333332");
}
