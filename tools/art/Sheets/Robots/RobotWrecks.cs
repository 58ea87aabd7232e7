using static Tarnwel.Art.Form;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>
/// Broken workers, half in the sand. The eye comes back a little from frame to frame. The game stands its mast on the trunk and
/// writes the price on the dark plate of the chest.
/// </summary>
static class RobotWrecks
{
    const int Frames = 3;

    public static readonly Sheet[] Sheets =
    [
        Wreck("wreck_builder", (c, frame) =>
        {
            Hammer().Put(c, V(13, 1), slant: .25f);
            Leg(Trade.Worker).Put(c, V(11, 3), .1f);
            Trunk(Trade.Worker, 3).Put(c, V(5, 5));
            Head(Trade.Worker, frame).Put(c, V(-15, 6), slant: -.15f);
            Piece.Bury(c, Ramp.Dust, (-25, -19, -6, 3), (6, 15, 25, 3));
        }),
        Wreck("wreck_miner", (c, frame) =>
        {
            Leg(Trade.Miner).Put(c, V(-13, 4), 2.5f);
            Trunk(Trade.Miner, 5).Put(c, V(-9, 6));
            Head(Trade.Miner, frame).Put(c, V(5, 16), slant: .2f);
            c.Paint(Capsule(V(-1, 6), V(4, 3), 2), Ramp.Light, 0, Join.Deep);
            c.Paint(Pod(V(6, 6), 4, 4.4f, 3), Ramp.Copper, 1, Join.Deep);
            Piece.Bury(c, Ramp.Dust, (-25, -17, -4, 3), (-3, 8, 25, 2));
        }),
        Wreck("wreck_repair", (c, frame) =>
        {
            Bottle().Put(c, V(24, 8), -.45f);
            Trunk(Trade.Repairman, 8).Put(c, V(-6, 6));
            Head(Trade.Repairman, frame).Put(c, V(13, 5));
            Torch(c, frame);
            Piece.Bury(c, Ramp.Dust, (-31, -22, -8, 2), (4, 22, 33, 4));
        }),
    ];

    static Sheet Wreck(string name, Action<Canvas, int> paint) => new(name, 72, 34, Frames, (36, 0), paint);

    static Piece Aged(Piece p, Trade trade)
    {
        p.Chip(.3f, HeartRamps.Rust, trade.Coat);
        p.Streak(.35f, Ramp.Copper, 5);
        return p;
    }

    /// <summary>Torn wires stand out of the neck.</summary>
    static Piece Trunk(Trade trade, int seed)
    {
        var p = new Piece(-14, -9, 28, 24, seed);
        p.Wire(V(-3, 7), V(-7, 11), Ramp.Valve, 3, -1);
        p.Wire(V(-2, 7), V(-3, 11), Ramp.Glass, 3);
        p.Add(Box(-5, 5, 9, 3), Ramp.SteelDark, 1);
        p.Add(Pod(V(0, 0), 8.6f, 7, 3.2f), trade.Coat, .5f, 1, 0);
        p.Recess(Chamfer(-5, -3, 10, 6, 1, 1), Ramp.Hose, -.5f, 1);
        p.Crack(V(5, 7), V(7, 0));
        return Aged(p, trade);
    }

    static Piece Head(Trade trade, int frame)
    {
        var p = new Piece(-13, -9, 26, 22, 4);
        p.Add(Pod(V(0, 0), 9, 6.6f, 3.4f), Ramp.Ivory, 1, 1, 0);
        p.Add(Pod(V(3.5f, 0), 5.5f, 3, 5), Ramp.Hose, 0, 0, 0);
        p.Add(Ball(V(-6, -.5f), 2.2f), trade.Plate, 0, 1, 0);
        p.Add(Ball(V(0, 2), 10, 7).And(Box(-11, 4, 22, 8)), trade.Coat, .5f, 1, 0);
        p.Add(Box(-10, 4, 22, 1.6f), trade.Coat, 0, 1, 0);
        p.Add(Box(-3, 6, 4, 3), Ramp.Steel);
        p.Crack(V(5, 10), V(3, 4));
        Aged(p, trade);
        p.Add(Box(3, frame < 2 ? -1 : -2, 4, 1.4f + frame), trade.Eye, frame - 1, 0, 0);
        return p;
    }

    /// <summary>Drawn up at the knee.</summary>
    static Piece Leg(Trade trade)
    {
        var p = new Piece(-4, -6, 20, 18, 6);
        p.Add(Capsule(V(0, 0), V(5, 5), 2.4f, 2), Ramp.Steel, .5f, 1, 0);
        p.Add(Capsule(V(5, 5), V(9, 0), 2.4f, 1.8f), Ramp.Ivory, .5f, 1, 0);
        p.Add(Ball(V(5, 5), 1.8f), Ramp.Light, .5f, 1, 0);
        p.Add(Poly(8, -3, 8, 0, 11, 4, 13, 3, 12, -3), Ramp.SteelDark, 1);
        return Aged(p, trade);
    }

    static Piece Hammer()
    {
        var p = new Piece(-8, 0, 16, 24, 2);
        p.Add(Box(-1, 0, 2, 17), Ramp.Bark, 1, 0, 0);
        p.Add(Pod(V(0, 18), 5.5f, 3, 4), Ramp.Steel, 1, 1, 0);
        p.Coat(Box(-2, 15, 3, 6), Ramp.Cloth, -.5f);
        return p;
    }

    static Piece Bottle()
    {
        var p = new Piece(-6, -9, 12, 22, 9);
        p.Add(Box(-1.5f, 6, 3, 4), Ramp.Light, 1);
        p.Add(Pod(V(0, 0), 3.8f, 7.5f, 3.4f), Ramp.Valve, .5f, 1, 0);
        p.Coat(Box(-4, 1, 8, 2), Ramp.Ivory);
        return p;
    }

    /// <summary>Its nozzle is where the game draws the glow.</summary>
    static void Torch(Canvas c, int frame)
    {
        c.Paint(Capsule(V(-13, 9), V(-15, 3), 1.9f), Ramp.Light, 0, Join.Deep);
        c.Paint(Capsule(V(-15, 2), V(-19.5f, 4.5f), 1.5f), Ramp.Copper, 1, Join.Deep);
        c.Paint(Ball(V(-13, 10), 2.8f), Trade.Repairman.Coat, 1, Join.Deep);
        for (int y = 0; y < 2 + frame; y++) c.Dot(-20, 6 + y, Ramp.Energy, y == 0 ? Ramp.High : y > frame ? Ramp.Base : Ramp.Lit);
    }
}
