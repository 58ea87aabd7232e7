using static Tarnwel.Art.Form;
using static Tarnwel.Art.NewHeads;
using static Tarnwel.Art.NewKit;
using static Tarnwel.Art.Shapes;
using static Tarnwel.Art.WalkerKit;

namespace Tarnwel.Art;

/// <summary>
/// The gardeners' heads in the second look. Each wears what it works with: the planter a flowerpot, the waterer a can, and the
/// harvester a basket of apples. The first look has one head for all of them, in RobotHeads, whose lamp is at the same place.
/// </summary>
static class NewGardenHeads
{
    static readonly Ramp Clay = RobotRamps.Miner.Stained(Ramp.Copper);

    /// <summary>Places of the apples in the basket, from the back to the front.</summary>
    static readonly Vector2[] Apples = [V(-5, 21.5f), V(4, 22), V(-9, 19), V(9, 19), V(0, 20)];

    public static readonly Sheet[] Sheets =
    [
        .. Head("head_gardener_planter", Planter),
        .. Head("head_gardener_waterer", Waterer),
        .. Head("head_gardener_harvester", Harvester),
    ];

    /// <summary>A flowerpot, upside down. Something has sprouted through the hole in its bottom.</summary>
    public static void Planter(Canvas c, Vector2 at, int turn)
    {
        var p = Shell(turn, Ramp.Leaf, Ramp.Ivory.Brighter(1));
        p.AddSmooth(Drum(-12, 11, 24, 9).And(Poly(-11, 11, -9, 20, 9, 20, 11, 11)), Clay.Brighter(.5f));
        Edged(p, Drum(-13.5f, 10, 27, 5), Clay.Brighter(1));
        p.Put(c, at, relief: 0);
        c.ToneRows(at + V(-4, 20), Ramp.Leaf, RobotHeads.Sprout);
        Lamp(c, at, turn, V(-7, 23));
        Eyes(c, at, turn, Ramp.Green, ".3.", "333", "2.2");
    }

    /// <summary>A watering can, whose spout is the waterer's trunk.</summary>
    public static void Waterer(Canvas c, Vector2 at, int turn)
    {
        var p = Shell(turn, Ramp.Leaf, Ramp.Ivory.Brighter(1));
        Can(p, turn, form => form);
        CanBrim(p);
        p.Put(c, at, relief: 0);
        Lamp(c, at, turn, V(4, 23));
        Eyes(c, at, turn, Ramp.Green, "343", "333", "232");
    }

    /// <summary>The waterer without its can. A sprout lives below it.</summary>
    /// <param name="grown">rows of the sprout that are seen</param>
    public static void Bareheaded(Canvas c, Vector2 at, int grown)
    {
        var p = Shell(turn: 0, Ramp.Leaf, Ramp.Ivory.Brighter(1));
        CanBrim(p);
        p.Put(c, at, relief: 0);
        c.ToneRows(at + V(-5, 15), Ramp.Leaf, RobotHeads.Sprout[..grown]);
        Eyes(c, at, turn: 0, Ramp.Green, "343", "3.3", "...");
    }

    /// <param name="held">Puts a part of the can to where the can is held.</param>
    public static void Can(Piece p, int turn, Func<Form, Form> held)
    {
        p.AddSmooth(held(Ring(V(Way(turn, -6, 0), 19), 6.5f, 4.5f).And(Rows(17, 30))), Ramp.SteelLight.Brighter(1));
        var can = Edged(p, held(Drum(Way(turn, -13, -10.5f), 10, Way(turn, 19, 21), 10)), Ramp.Glass.Brighter(.5f));
        p.Coat(can.And(held(Rows(16, 18))), Ramp.Ivory.Brighter(.5f));
        if (turn == Front)
        {
            Rose(p, V(0, 16), 4.5f);
            return;
        }
        Vector2 root = V(Way(turn, 5, 0), 13), tip = V(Way(turn, 14.5f, 0), Way(turn, 22, 16));
        Edged(p, held(Tapered(root, tip, (Share: 0, Half: 3), (1, 1.6f))), Ramp.Glass.Brighter(1));
        var rose = held(Ball(tip, 1));
        Rose(p, (rose.Min + rose.Max) / 2, Way(turn, 2.6f, 4.5f));
    }

    /// <summary>The brim on which the can stands.</summary>
    static void CanBrim(Piece p) => p.AddSmooth(Chamfer(-13, 10, 27, 2, cut: 1), Ramp.Glass.Brighter(1.5f));

    /// <summary>The sieve at the end of the spout.</summary>
    static void Rose(Piece p, Vector2 at, float r)
    {
        Edged(p, Ball(at, r), Ramp.Hazard.Brighter(1));
        if (r > 3) foreach (var (x, y) in ((int, int)[])[(-2, 0), (0, 0), (2, 0), (-1, 2), (1, 2), (-1, -2), (1, -2)])
            p.Dot(at.X + x, at.Y + y, Ramp.Rubber, Tone.Lit);
    }

    /// <summary>A basket full of apples.</summary>
    public static void Harvester(Canvas c, Vector2 at, int turn)
    {
        var p = Shell(turn, Ramp.Leaf, Ramp.Ivory.Brighter(1));
        foreach (var apple in Apples) Apple(p, apple + V(turn - 1, 0));
        var basket = Edged(p, Drum(-14, 11, 28, 8).And(Poly(-10, 11, -13, 19, 13, 19, 10, 11)), RobotRamps.Straw.Brighter(.5f));
        for (int y = 12; y < 17; y += 2)
            for (int x = -14 + y / 2 % 2 * 2 - turn; x < 14; x += 4) p.Brighten(basket.And(Box(x, y, 2, 1)), -1.5f);
        Edged(p, Chamfer(-14, 17, 28, 2, cut: 1), RobotRamps.Straw.Brighter(1.5f));
        p.AddSmooth(Chamfer(-12, 10, 26, 2, cut: 1), Ramp.Leaf.Brighter(1));
        p.Put(c, at, relief: 0);
        Lamp(c, at, turn, V(-12, 22));
        Eyes(c, at, turn, Ramp.Green, ".3.", "3.3", "...");
    }

    public static void Apple(Piece p, Vector2 at, float r = 3.6f)
    {
        Edged(p, Ball(at, r), Ramp.RedCloth.Brighter(.5f));
        p.Dot(at.X, at.Y + r, Ramp.Bark, Tone.Shadow);
        p.Dot(at.X + 1, at.Y + r, Ramp.Leaf, Tone.High);
    }

    static Sheet[] Head(string name, Action<Canvas, Vector2, int> paint) =>
    [
        new(name, 36, 27, frames: 1, foot: (18, 0), (c, _) => paint(c, default, 0)),
        new(name + "_look", 36, 27, frames: Front + 1, foot: (18, 0), (c, turn) => paint(c, default, turn)),
    ];
}
