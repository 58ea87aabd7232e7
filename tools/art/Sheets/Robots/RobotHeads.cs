using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>
/// A pale shell with a dark visor in which one eye shines. The colour of the eye tells workers apart. Lamps, eyes and the row of
/// pixels that glows with fear are where the game's catalogue says.
/// </summary>
static class RobotHeads
{
    const int Looks = 4;

    public static readonly Sheet[] Sheets =
    [
        .. Worker("head_worker", Trade.Worker),
        .. Worker("head_worker_miner", Trade.Miner),
        .. Worker("head_worker_repair", Trade.Repairman),
        .. Head("head_soldier", (c, look) =>
        {
            Shell(c, V(0, 7), 8.5f);
            Visor(c, -1, 6, 10, 4, Ramp.Alarm, look);
            var helmet = Pod(V(-1, 8), 10, 8, 3).And(Box(-11, 10, 20, 7));
            c.Paint(helmet, Ramp.Cloth, 1, Join.Deep);
            c.Paint(Box(-10, 10, 19, 1), Ramp.Cloth, -1, Join.None);
            c.Paint(Slab(V(-9, 14), V(-6, 19), V(3, 18), V(6, 15)), Ramp.Ivory, 1, Join.Deep);
            c.Paint(Pod(V(-5.5f, 5.5f), 2.5f, 3.4f, 3), Ramp.SteelDark, 1, Join.Deep);
            c.Paint(Box(-5, 1, 9, 3), Ramp.Steel, 0, Join.None);
            c.Seam(V(-2, 1), V(-2, 3));
            c.Seam(V(1, 1), V(1, 3));
        }),
        .. Head("head_gardener", (c, look) =>
        {
            Shell(c, V(0, 7), 9);
            Visor(c, -2, 4, 11, 6, Ramp.Amber, look);
            Ear(c, Ramp.Leaf);
            c.Light(V(-4, 14), 1.6f, Ramp.Amber, .3f, .6f);
            c.Stamp(V(0, 13), Ramp.Leaf, "344...33.", "3444.3443", ".34434432", "..234432.", "....22...", "....1....");
        }),
    ];

    static Sheet[] Worker(string name, Trade trade) => Head(name, (c, look) =>
    {
        Shell(c, V(0, 7), 9);
        Visor(c, -2, 4, 11, 6, trade.Eye, look);
        Ear(c, trade.Plate);
        c.Paint(Ball(V(0, 9), 10, 7).And(Box(-11, 11, 22, 8)), trade.Coat, 1, Join.Deep);
        c.Paint(Box(-10, 11, 22, 1), trade.Coat, 0, Join.None);
        c.Paint(Box(-3, 13, 4, 3), Ramp.Steel, 0, Join.Deep);
        c.Light(V(-.5f, 14.5f), 1.2f, Ramp.Amber, .3f, .6f);
    });

    /// <summary>The head, and how it looks round when there is nothing to do: the glass slides over the face, the eye with it.</summary>
    static Sheet[] Head(string name, Action<Canvas, int> paint) =>
        [new(name, 32, 26, 1, (16, 0), (c, _) => paint(c, 0)), new(name + "_look", 32, 26, Looks, (16, 0), paint)];

    static void Shell(Canvas c, Vector2 at, float wide)
    {
        c.Paint(Box(-4, 0, 8, 2), Ramp.SteelDark, 1);
        c.Paint(Pod(at, wide, 6.6f, 3.4f), Ramp.Ivory, 1, Join.Deep);
    }

    static void Ear(Canvas c, Ramp ramp)
    {
        c.Paint(Ball(V(-6, 6.5f), 2.2f), ramp, 0, Join.Deep);
        c.Dot(-7, 7, ramp, Ramp.High);
    }

    /// <summary>Dark glass that goes round to the front, with the eye near its edge.</summary>
    static void Visor(Canvas c, int left, int low, int wide, int high, Ramp eye, int look)
    {
        left -= look;
        c.Paint(Pod(V(left + wide / 2f, low + high / 2f), wide / 2f, high / 2f, 5), Ramp.Hose, 0, Join.Deep);
        c.Line(V(left + 1, low + high - 1), V(left + 4, low + high - 1), Ramp.Glass, Ramp.Shadow);
        int at = left + wide - 5 - look;
        c.Paint(Box(at, low + 1, 3, high - 2), eye, 1, Join.None);
        c.Paint(Box(at + 1, low + 2, 1, Math.Max(1, high - 4)), eye, 2, Join.None);
        c.Lamps.Add(new(V(at + 2, low + high / 2f), eye[Ramp.Base], .3f, .6f, 7));
    }
}
