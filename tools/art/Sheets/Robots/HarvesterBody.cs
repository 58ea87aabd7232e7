using static Tarnwel.Art.Form;
using static Tarnwel.Art.RobotBodies;
using static Tarnwel.Art.Shapes;
using static Tarnwel.Art.WalkerKit;

namespace Tarnwel.Art;

/// <summary>The harvester's body, with a basket of fruit on its back and three soft arms, which never keep still.</summary>
static class HarvesterBody
{
    /// <summary>
    /// Frames in which the arms wave once. A rest has all of them for each of its moments, a walk for each quarter of a step.
    /// </summary>
    const int LoopFrames = 8;

    /// <summary>
    /// Places where the harvester's arms come out. At work the game draws longer arms from there (Tendrils.MOUTH).
    /// </summary>
    static readonly Vector2[] Ports = [V(11, 12), V(8, 8), V(5, 4)];

    /// <summary>Places of the apples in the basket.</summary>
    static readonly Vector2[] Fruit = [V(-16, 17), V(-19, 14), V(-13, 14)];

    /// <summary>Pixels by which arms and apples are thrown up in each quarter of a step.</summary>
    static readonly (float Arms, int Apples)[] Jolts = [(0, 0), (1.5f, 2), (-1.5f, 0), (-.5f, 0)];

    /// <summary>
    /// An apple falls into the basket while the game's long arms pick: its height above its place, how far the one before it has
    /// sunk, and how far the others jump.
    /// </summary>
    static readonly (int Falls, int Sunk, int Jump)[] Catch = [(11, 0, 0), (7, 0, 0), (3, 1, 0), (0, 4, 1), (0, 6, 0)];

    /// <param name="Tips">Where the three arms end.</param>
    /// <param name="Open">Where the claws open: a step of one pixel.</param>
    sealed record Reach(Vector2[] Tips, Vector2 Open, Vector2 Shift = default)
    {
        static readonly Vector2 Ahead = V(1, 0), Up = V(0, 1);

        public static readonly Reach
            Rest = new([V(19, 24), V(25, 14), V(21, 4)], Ahead),
            Tucked = new([V(17, 19), V(20, 11), V(16, 3)], Ahead),
            Basket = new([.. Fruit.Select(at => at + V(0, 5))], -Up),
            Carried = new([V(17, 14), V(23, 9), V(18, 2)], Up),
            Ready = new([V(20, 10), V(35, 11), V(28, 3)], Up),
            Low = new([V(20, 8), V(34, 9), V(28, 2)], Up),
            High = new([V(19, 20), V(37, 19), V(28, 12)], Up);

        public Vector2 Tip(int arm) => Tips[arm] + Shift;

        /// <summary>Place of an apple in the claw.</summary>
        public Vector2 Apple(int arm) => Tip(arm) + Open * 5;
    }

    /// <summary>
    /// Places of an apple that is juggled, in turn: the first claw, three in the air, the second claw, and the third, which hands
    /// it back to the first.
    /// </summary>
    static readonly Vector2[] Circle =
        [Reach.Ready.Apple(0), V(21, 26), V(27, 35), V(34, 28), Reach.Ready.Apple(1), Reach.Ready.Apple(2)];

    static readonly int[] InBasket = [], InClaws = [0, 4, 5];

    /// <summary>
    /// A rest: the arms take the apples out of the basket, juggle them and put them back. Apples: where each is on the Circle.
    /// </summary>
    static readonly (Reach Reach, int[] Apples)[] Scene =
    [
        (Reach.Rest, InBasket), (Reach.Tucked, InBasket), (Reach.Basket, InBasket), (Reach.Basket, InBasket),
        (Reach.Carried, InClaws), (Reach.Ready, InClaws), (Reach.Low, InClaws), (Reach.Ready, [1, 4, 5]),
        (Reach.Ready, [2, 4, 0]), (Reach.Ready, [3, 5, 1]), (Reach.Ready, [4, 0, 2]), (Reach.Ready, [5, 1, 3]),
        (Reach.Ready, [0, 2, 4]), (Reach.Ready, [1, 3, 5]), (Reach.Ready, [2, 4, 0]), (Reach.Ready, [3, 5, 0]),
        (Reach.Low, InClaws), (Reach.High, InClaws), (Reach.High, InClaws), (Reach.Ready, InClaws),
        (Reach.Carried, InClaws), (Reach.Basket, InBasket), (Reach.Tucked, InBasket), (Reach.Rest, InBasket),
    ];

    /// <summary>The arms in a turn, from the very front on.</summary>
    static readonly Reach[] Turning =
    [
        new([V(26, 14), V(-9, 18), V(-10, 5)], V(0, 1)), Reach.Rest with { Tips = [V(20, 17), V(20, 9), V(17, 2)] },
        Reach.Rest with { Tips = [V(19, 21), V(22, 12), V(18, 3)] },
    ];

    public static readonly Sheet[] Sheets =
    [
        Body("body_garden_tentacles", high: 33, (p, pose) =>
            Waving(p, Reach.Rest with { Shift = V(pose == Push ? 3 : 0, 0) }, pose * 1.6f)),
        BodyTurn.Sheet("body_garden_tentacles", "head_gardener", neck: 15, Turn),
        Body("body_garden_tentacles_work", high: 33, (p, pose) =>
        {
            var (falls, sunk, jump) = Catch[pose];
            Harvester(p, [Fruit[0] - V(0, sunk), Fruit[0] + V(-falls / 3, falls), Fruit[1] + V(0, jump), Fruit[2] + V(0, jump)]);
        }),
        Body("body_garden_tentacles_loop", high: 33, (p, frame) => Waving(p, Reach.Rest, Wave(frame)), frames: LoopFrames),
        Body("body_garden_tentacles_loop_walk", high: 33, (p, frame) =>
        {
            var (arms, apples) = Jolts[frame / LoopFrames];
            Waving(p, Reach.Rest with { Shift = V(0, arms) }, Wave(frame), apples);
        }, frames: 4 * LoopFrames),
        Body("body_garden_tentacles_idle", high: 42, (p, frame) =>
        {
            var (reach, apples) = Scene[frame / LoopFrames];
            Juggle(p, reach, apples, Wave(frame));
        }, frames: Scene.Length * LoopFrames),
    ];

    static float Wave(int frame) => MathF.Tau * (frame % LoopFrames) / LoopFrames;

    static void Waving(Piece p, Reach reach, float wave, int applesUp = 0)
    {
        Harvester(p, applesUp);
        for (int arm = 0; arm < Ports.Length; arm++) Tentacle(p, arm, reach, wave, loose: 1);
    }

    static void Juggle(Piece p, Reach reach, int[] apples, float wave)
    {
        Harvester(p, full: apples.Length == 0);
        for (int arm = 0; arm < Ports.Length; arm++) Tentacle(p, arm, reach, wave, loose: reach == Reach.Rest ? 1 : 0);
        foreach (int place in apples)
            Apple(p, place switch { 0 => reach.Apple(0), 4 => reach.Apple(1), 5 => reach.Apple(2), _ => Circle[place] });
    }

    static void Apple(Piece p, Vector2 at) => Edged(p, Ball(at, 3), Ramp.RedCloth.Brighter(.5f));

    static void Turn(Piece p, BodyTurn turn)
    {
        p.Aside(turn.Shift(BodyTurn.Back, 17, late: 8), () => Basket(p, Fruit));
        Chest(p, Ramp.Leaf, 11);
        foreach (float side in (float[])[BodyTurn.FarArm, BodyTurn.NearArm])
            if (!turn.Behind(side)) Shoulder(p, V(turn.X(side, 12), 9), Ramp.Leaf);
        p.Aside(turn.Shift(BodyTurn.Chest, 9), () =>
        {
            Mouths(p);
            for (int arm = 0; arm < Ports.Length; arm++) Tentacle(p, arm, Turning[turn.FromFront], turn.Step, loose: 1);
        });
    }

    /// <param name="applesUp">Pixels by which the apples hop in the basket.</param>
    /// <param name="full">Whether there are any.</param>
    static void Harvester(Piece p, int applesUp = 0, bool full = true) =>
        Harvester(p, full ? [.. Fruit.Select(at => at + V(0, applesUp))] : []);

    static void Harvester(Piece p, Vector2[] apples)
    {
        Basket(p, apples);
        Chest(p, Ramp.Leaf, 11);
        Shoulder(p, V(-6, 9), Ramp.Leaf);
        Mouths(p);
    }

    static void Basket(Piece p, Vector2[] apples)
    {
        foreach (var at in apples) Apple(p, at);
        var basket = p.Add(Poly(-19, 1, -22, 12, -9, 12, -9, 1), RobotRamps.Straw.Brighter(.5f));
        for (int y = 3; y < 11; y += 3) p.Brighten(basket.And(Rows(y, y + 1)), -1.5f);
        p.AddSmooth(Box(-23, 11, 14, 2), Ramp.Bark.Brighter(1));
    }

    /// <summary>The plate out of which the arms come.</summary>
    static void Mouths(Piece p)
    {
        Edged(p, Capsule(Ports[2] - V(1, 0), Ports[0] - V(1, 0), 3.6f), Ramp.Ivory.Brighter(1));
        foreach (var port in Ports) p.Mark(Ball(port, 1.8f), Ramp.Rubber);
    }

    /// <summary>A ribbed hose that waves, with a claw for fruit.</summary>
    /// <param name="wave">How far a wave has run along it, in radians.</param>
    /// <param name="loose">1 if the claw waves, too; 0 if it is held still.</param>
    static void Tentacle(Piece p, int arm, Reach reach, float wave, float loose)
    {
        Vector2 port = Ports[arm], tip = reach.Tip(arm), way = tip - port;
        // An arm that reaches back goes round behind the head, which the game draws over it.
        bool behind = reach == Reach.Basket;
        int rings = behind ? 50 : Math.Max(10, (int)way.Length());
        var line = new Vector2[rings + 1];
        for (int i = 0; i <= rings; i++)
        {
            float t = i / (float)rings, swing = MathF.Sin(t * 5 - wave + arm * 2) * 1.4f;
            line[i] = behind ? Bow(port, port + V(9, 20), tip + V(5, 13), tip, t)
                : port + V(way.X * t, way.Y * t * t + swing * float.Lerp(MathF.Sin(MathF.PI * t) / 2, t, loose));
        }
        p.Brighten(Union([.. line.Select(at => Ball(at, 2.5f))]), -1.5f);
        for (int i = 0; i <= rings; i++) p.Mark(Ball(line[i], 1.5f), Ramp.SteelLight.Brighter(i / 2 % 2 == 0 ? 1.5f : .5f));
        var claw = line[^1] + reach.Open * 3;
        p.Mark(Ring(claw, 3, 1.3f).Less(Ball(claw + reach.Open * 2.4f, 1.4f)), Ramp.Ivory.Brighter(1.5f));
    }

    /// <summary>A point of the curve that leaves "from" towards a and comes to "to" from b.</summary>
    static Vector2 Bow(Vector2 from, Vector2 a, Vector2 b, Vector2 to, float t)
    {
        float left = 1 - t;
        return left * left * left * from + 3 * left * left * t * a + 3 * left * t * t * b + t * t * t * to;
    }
}
