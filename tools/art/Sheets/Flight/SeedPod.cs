using static Tarnwel.Art.FlightRamps;
using static Tarnwel.Art.Form;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>
/// The drop pod: a seed that falls point first and plants itself up to the sill of its door. Its height, the sill and the nozzles
/// at ±18, 28 are numbers of the game (ShuttleDrop.POD_H, BRAKE_DX and BRAKE_Y; ShuttleBay.SILL).
/// </summary>
static class SeedPod
{
    public const int Sill = 14;
    const int DoorFrames = 10;

    public static readonly RoundBody Shell =
        new((At: 1, Radius: 1.5f), (6, 7.5f), (14, 14), (25, 17.5f), (36, 16.5f), (47, 12), (57, 8));
    public static readonly Form Doorway = Chamfer(-9, Sill, 18, 24, cut: 5);

    public static readonly Sheet Pod = new("shuttle_pod", 60, 64, frames: 1, foot: (30, 0), (c, _) =>
    {
        Hull(burnt: false).Put(c);
        foreach (int side in (int[])[-1, 1])
        {
            Booster(side, burnt: false).Put(c, relief: 1);
            Thruster(side).Put(c, relief: 1);
        }
    });

    /// <summary>
    /// Two leaves that slide apart, each with half of the window. They lie over the open doorway of pod and wreck.
    /// </summary>
    public static readonly Sheet Door = new("shuttle_door", 24, 40, DoorFrames, foot: (12, 0),
        (c, frame) => Leaves(MathF.Round(9 * Noise.Ease(frame / (DoorFrames - 1f)))).Put(c, relief: 0), outlined: false);

    /// <summary>An empty piece as large as the pod.</summary>
    public static Piece Blank() => new(-30, 0, 60, 64, seed: 4);

    public static Piece Hull(bool burnt)
    {
        var p = Blank();
        // The struts that hold the tanks.
        foreach (int side in (int[])[-1, 1]) p.Add(Sided(side, 8, 43, 8, 51, 16, 48, 16, 43), BlueSteel);
        p.AddRound(Shell, Enamel.Brighter(1));
        Crown(p, burnt);
        Shield(p, burnt ? 1 : .2f);
        p.AddSmooth(Chamfer(-10, Sill, 20, 25, cut: 5), BlueSteel.Darker(.5f));
        p.Recess(Doorway, Ramp.WindowLight, () => Inside(p));
        if (burnt) p.Chip(amount: .3f, Soot, Ramp.Teal);
        return p;
    }

    /// <summary>The red tank above a thruster.</summary>
    public static Piece Booster(int side, bool burnt)
    {
        var (p, tank) = (Blank(), new RoundBody((At: 39, Radius: 3.4f), (45, 4.3f), (53, 3.6f), (62, .6f)) { Axis = side * 18 });
        p.AddSmooth(tank.Body, (burnt ? Red.Stained(Soot) : Red).Brighter(burnt ? -.5f : .5f));
        if (burnt) p.Chip(amount: .3f, Soot, Red.Stained(Soot));
        else p.Coat(tank.Part(48, 51), Enamel.Brighter(.5f));
        return p;
    }

    /// <summary>The engine at one side, with which the pod brakes, and its nozzle.</summary>
    public static Piece Thruster(int side)
    {
        var p = Blank();
        p.AddRound(new((28, 3.6f), (32, 2)) { Axis = side * 18 }, Bronze.Brighter(.5f));
        p.AddRound(new((32, 3.2f), (38, 3.4f), (41, 2)) { Axis = side * 18 }, BlueSteel.Brighter(.5f));
        p.Brighten(Box(side * 18 - 3, 34, 6, 1), -1);
        return p;
    }

    /// <summary>A shape on the right side, or its mirror image on the left.</summary>
    /// <param name="xy">x and y of each corner in turn, as they are on the right side.</param>
    public static Form Sided(int side, params float[] xy) => Poly([.. xy.Select((v, i) => i % 2 == 0 ? v * side : v)]);

    /// <summary>The teal top with a seedling as its emblem, and a ribbed collar that bears a lamp.</summary>
    static void Crown(Piece p, bool burnt)
    {
        p.Coat(Shell.Part(42, 58), Ramp.Teal.Darker(1));
        p.Brighten(Shell.Part(41, 42), -1);
        string[] seedling = [".....###", "##..####", "###.###.", ".####...", "...#....", "...#...."];
        foreach (var (x, y) in Piece.Cells(Box(0, 0, 8, 6)))
            if (seedling[5 - y][x] == '#') p.Dot(x - 4, 44 + y, Ramp.Leaf, Tone.High);
        p.Ribs(p.AddSmooth(Shell.Part(53, 57, thicker: 1), BlueSteel.Brighter(.5f)), every: 3);
        p.Mark(Drum(-3, 57, 6, 3), (burnt ? Ramp.Glass : Ramp.Cyan).Brighter(.5f));
        p.Add(Chamfer(-4, 60, 8, 2, cut: 1), BlueSteel.Brighter(1), relief: 0);
    }

    /// <summary>The bronze rim and black cap of the heat shield, and the soot that the fire has drawn up from it.</summary>
    /// <param name="sootHeight">How high the soot reaches, 0 to 1. At 1 it has crashed, and its white is scorched too.</param>
    static void Shield(Piece p, float sootHeight)
    {
        for (int x = -18; x < 18; x++)
            p.Coat(Shell.Body.And(Box(x, 0, 1, 17 + (2 + 16 * sootHeight) * Noise.At(x * .55f, 0, seed: 3))),
                Enamel.Stained(Soot));
        if (sootHeight == 1) Scorch(p);
        foreach (int side in (int[])[-1, 1])
        {
            p.Mark(Shell.Part(0, 22, thicker: .8f).And(Sided(side, 0, 0, 0, 13, 9, 13, 19, 22, 19, 0)), Bronze.Brighter(1));
            p.Coat(Sided(side, 0, 0, 0, 11, 10, 11, 19, 19, 19, 0), Soot);
        }
        foreach (float share in (float[])[-.55f, 0, .55f]) p.Brighten(Shell.Meridian(share, 0, 11), -1);
    }

    /// <summary>After the crash its white is gone, and the fire has blackened it up to the door's lintel.</summary>
    static void Scorch(Piece p)
    {
        p.Coat(Shell.Body, Enamel.Stained(Soot).Darker(.5f), onlyOn: Enamel);
        for (int x = -18; x < 18; x++)
            p.Coat(Shell.Body.And(Box(x, 0, 1, 28 + 14 * Noise.At(x * .4f, 3, seed: 5))), Soot.Brighter(.5f),
                onlyOn: Enamel.Stained(Soot));
    }

    /// <summary>A warm cabin with a seat and a desk.</summary>
    static void Inside(Piece p)
    {
        for (int i = 0; i < 3; i++) p.Brighten(Ball(V(2, 26), 10 - i * 2.5f, 14 - i * 3), .5f);
        p.Mark(Poly(8, 33, 5, 33, 3, 22, -3, 21, -3, 18, 1, 18, 0, 14, 5, 14, 6, 20), Ramp.WindowLight.Darker(1));
        p.Mark(Poly(-5, 25, -9, 29, -9, 22, -5, 22), Ramp.WindowLight.Darker(1));
        p.Mark(Box(-8, 24, 2, 2), Ramp.Cyan.Brighter(.5f));
    }

    /// <param name="gap">Pixels that each leaf has slid.</param>
    static Piece Leaves(float gap)
    {
        var p = Blank();
        foreach (int side in (int[])[-1, 1])
        {
            Form Slid(params float[] xy) => Sided(side, xy).Moved(side * gap, 0).And(Doorway);
            p.Mark(Slid(0, 14, 0, 40, 9, 40, 9, 14), Enamel.Brighter(side < 0 ? 1.5f : 1));
            p.Coat(Slid(0, 17, 0, 20, 9, 20, 9, 17), Red.Darker(.5f));
            if (side > 0) p.Mark(Slid(2, 22, 2, 24, 6, 24, 6, 22), BlueSteel.Brighter(.5f));   // a handle
            p.Mark(Slid(0, 26, 0, 36, 4, 36, 8, 32, 8, 26), BlueSteel.Darker(.5f));
            p.Mark(Slid(0, 27, 0, 35, 3.6f, 35, 7, 31.6f, 7, 27), Ramp.WindowLight.Brighter(.5f));
            for (int y = 29; y < 34; y += 2) p.Brighten(Slid(0, 27, 0, y, 6, y - 1, 7, 27), .5f);
            if (side < 0 || gap > 0) p.Brighten(Slid(0, 14, 0, 26, 1, 26, 1, 14), -1.5f);
        }
        if (gap == 0) p.Wire(V(-5, 31), V(-3, 33), Ramp.Amber, Tone.High);   // a glint on the glass
        return p;
    }
}
