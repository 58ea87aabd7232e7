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

    static readonly string[] SPROUT = ["......344", "443..3443", "3443.3432", ".2332322.", "....2....", "....2...."];

    public static readonly Sheet[] Sheets =
    [
        .. Head("head_worker", Builder, (c, look) =>
        {
            Bead(c, V(-2, 14));
            Eyes(c, V(-1 - look, 5), Ramp.Cyan, ".43...43", ".33...33", ".33...33", ".22...22");
        }),
        .. Head("head_worker_miner", Miner, (c, look) =>
        {
            Bead(c, V(-2, 14));
            c.ToneRows(V(10, 13), Ramp.Amber, "2.", "33", "44", "44", "33", "2.");
            Eyes(c, V(-1 - look, 6), Ramp.Amber, "111..111", "343..343", "232..232");
            Moustache(c, V(-4 - look, 1));
        }),
        .. Head("head_worker_repair", Repairman, (c, look) =>
        {
            Bead(c, V(-2, 14));
            Eyes(c, V(-2 - look, 5), Ramp.Cyan, ".43....43.", "3333..3333", "3333..3333", ".22....22.");
        }),
        .. Head("head_soldier", Soldier, (c, look) => Eyes(c, V(-1 - look, 4), Ramp.Cyan, "43....34", "333..333", ".22..22.")),
        .. GardenerHead("head_gardener", Ramp.Leaf, SPROUT),
        .. GardenerHead("head_gardener_planter", Ramp.Leaf, SPROUT),
        .. GardenerHead("head_gardener_waterer", RobotRamps.Repair, "....4....", "...343...", "..34432..", "..33332..",
            "...222..."),
        .. GardenerHead("head_gardener_harvester", RobotRamps.Miner, "....2....", "..33234..", ".3344433.", ".2333332.",
            "..22322.."),
    ];

    /// <summary>
    /// A gardener's head. The sign that grows out of its hat tells what this gardener does. The game shows head_gardener for all
    /// of them, and the others only with RobotLook.IsNew.
    /// </summary>
    static Sheet[] GardenerHead(string name, Ramp ramp, params string[] sign) => Head(name, Gardener, (c, look) =>
    {
        Bead(c, V(-4, 15));
        c.ToneRows(V(-4, 19), ramp, sign);
        Eyes(c, V(-2 - look, 5), Ramp.Green, ".33....33.", "3333..3333", "2..2..2..2");
    });

    /// <summary>
    /// The head, and how it looks round when there is nothing to do: in each frame of that, called "look", the screen and the eyes
    /// have slid back by one more pixel.
    /// </summary>
    static Sheet[] Head(string name, Func<int, Piece> build, Action<Canvas, int> face)
    {
        void Paint(Canvas c, int look)
        {
            build(look).Put(c, relief: 0);
            face(c, look);
        }
        return [new(name, 36, 27, frames: 1, foot: (18, 0), Paint), new(name + "_look", 36, 27, Looks, foot: (18, 0), Paint)];
    }

    /// <summary>look, here and below: pixels by which the face has slid back; 0 while the robot looks ahead.</summary>
    public static Piece Builder(int look)
    {
        var p = Shell(look, Ramp.Ivory.Brighter(1.5f));
        p.Mark(Ball(V(0, 12), 10.4f, 7.6f).And(Rows(12, 30)), Ramp.Hazard.Brighter(1));
        p.AddSmooth(Pod(V(3, 16), 2, 4, boxy: 4), Ramp.Hazard.Brighter(1.5f));
        p.AddSmooth(Chamfer(-12, 11, 27, 2, cut: 1), Ramp.Hazard.Brighter(1));
        p.Mark(Ball(V(-2, 14.6f), 2).Flat(), Ramp.Copper);
        return p;
    }

    public static Piece Miner(int look)
    {
        var p = Shell(look, Ramp.Steel.Brighter(.5f));
        p.Mark(Ball(V(0, 11), 11.6f, 7.6f).And(Rows(11, 30)), RobotRamps.Miner.Brighter(.5f));
        p.AddSmooth(Poly(-14, 9, -12, 13, 13, 13, 13, 11, -8, 11), RobotRamps.Miner.Brighter(.5f));
        Edged(p, Rod(V(4, 16), V(10, 16), 3), Ramp.Steel.Brighter(.5f));
        p.Mark(Ball(V(-2, 14.6f), 2).Flat(), Ramp.Copper.Darker(.5f));
        return p;
    }

    /// <summary>A cap worn backwards, and a welder's goggles pushed up on it.</summary>
    public static Piece Repairman(int look)
    {
        var p = Shell(look, Ramp.Ivory.Brighter(1.5f));
        p.Mark(Ball(V(-.5f, 11), 11, 6.4f).And(Rows(12, 30)), RobotRamps.Repair.Brighter(1));
        p.AddSmooth(Poly(-17, 10, -16, 12, -9, 14, -7, 11), RobotRamps.Repair.Brighter(.5f));
        foreach (int x in (int[])[10, 4])
        {
            Edged(p, Ball(V(x, 16), 4).Flat(), Ramp.Copper.Brighter(1), bevel: 1);
            p.Mark(Ball(V(x, 16), 2.4f), Ramp.Teal.Brighter(.5f));
        }
        p.Mark(Ball(V(-2, 14.6f), 2).Flat(), Ramp.Copper);
        return p;
    }

    static Piece Gardener(int look)
    {
        var p = Shell(look, Ramp.Ivory.Brighter(1.5f));
        var crown = p.Add(Pod(V(-.5f, 13), 7.6f, 6, boxy: 2.8f).And(Rows(13, 30)), RobotRamps.Straw.Brighter(1));
        p.Coat(crown.And(Rows(14, 16)), Ramp.RedCloth);
        p.Add(Poly(-16, 9.5f, -11, 14, 11, 14, 16, 12.5f, 16, 11.5f, -7, 12), RobotRamps.Straw.Brighter(1.5f));
        return p;
    }

    public static Piece Soldier(int look)
    {
        var p = Shell(look, Ramp.Ivory.Brighter(1.5f));
        var pot = p.Add(Pod(V(0, 9), 12.6f, 9, boxy: 2.5f).And(Poly(-15, 4, -15, 20, 15, 20, 15, 10, -3, 9.5f, -6, 4)),
            Ramp.Olive.Brighter(1));
        p.Coat(pot.And(Rows(12, 14)), Ramp.RedCloth);
        p.AddSmooth(Box(-3, 9, 17, 2), Ramp.Olive.Brighter(1));
        return p;
    }

    /// <summary>The bare head: its case, the screen, and a round ear with a copper bolt.</summary>
    static Piece Shell(int look, Toned ramp)
    {
        var p = new Piece(-18, 0, 36, 27, seed: 4);
        p.Mark(Pod(V(.5f, 7), 11.6f, 7.4f, boxy: 2.9f), ramp);
        p.Mark(Pod(V(3 - look, 6.5f), 7, 4.4f, boxy: 2.9f).Flat(), Ramp.Rubber.Darker(.5f));
        p.AddSmooth(Ball(V(-7.5f, 6.5f), 2.6f), Ramp.Steel.Brighter(.5f));
        p.Dot(-8, 6, Ramp.Copper, Tone.High);
        return p;
    }

    public static void Moustache(Canvas c, Vector2 at) =>
        c.ToneRows(at, Ramp.Ivory, ".....4554554....", "5..44444244444.5", "4444433101334444", ".22210.....0122.");

    static void Eyes(Canvas c, Vector2 at, Ramp glow, params string[] rows)
    {
        c.ToneRows(at, glow, rows);
        c.Lamps.Add(new(at + V(4, 2), glow[Tone.Lit], Scale: .3f, Power: .45f));
    }

    /// <summary>A small amber lamp on the head.</summary>
    static void Bead(Canvas c, Vector2 at)
    {
        c.ToneRows(at - V(1, 1), Ramp.Amber, "43", "32");
        c.Lamps.Add(new(at, Ramp.Amber[Tone.Lit], Scale: .45f, Power: .7f, Halo: 5));
    }
}
