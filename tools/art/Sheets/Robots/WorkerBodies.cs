using static Tarnwel.Art.Form;
using static Tarnwel.Art.RobotBodies;
using static Tarnwel.Art.Shapes;
using static Tarnwel.Art.WalkerKit;

namespace Tarnwel.Art;

/// <summary>The builder, the miner and the repairman. Their tools end where the game throws its sparks.</summary>
static class WorkerBodies
{
    /// <summary>
    /// Half the width of the miner's sheet. From column 37 on (Wreck.DRILL_FROM) it shows the drill alone, which the game
    /// cuts out to lay it beside a wreck.
    /// </summary>
    const int DrillHalf = 26;

    static readonly Vector2 Shoulder = V(-6, 9);

    /// <summary>Place of the hand in each pose of the body, and turn of its hammer in radians to the left of upright.</summary>
    static readonly (Vector2 Hand, float Turn)[] Swing =
        [(V(10, 4), -.85f), (V(16, 11), -.35f), (V(14, 9), -.95f), (V(9, 8), -1.55f), (V(12, 8), -1.4f)];

    /// <summary>
    /// The same in a turn, from the very front on, where the hammer points at the viewer. Reach: pixels from the hand to the
    /// hammer's head.
    /// </summary>
    static readonly (Vector2 Hand, float Turn, float Reach)[] HammerTurn =
        [(V(0, 3), 0, 6), (V(4, 3), -.7f, 9), (V(8, 4), -.85f, 12)];

    /// <summary>The tip of the torch in each pose, as in the game's Robot.TORCH_TIP.</summary>
    static readonly Vector2[] TorchTip = [V(19, 5), V(25, 8), V(22, 11), V(19, 8), V(22, 5)];

    public static readonly Sheet[] Sheets =
    [
        Body("body_worker_hammer", high: 35, (p, pose) =>
        {
            Toolbag(p);
            p.Coat(Chest(p, Ramp.Hazard).And(Rows(9, 11)), Ramp.Ivory.Brighter(1));
            Mallet(p, Swing[pose].Hand, Swing[pose].Turn);
            Arm(p, Shoulder, Swing[pose].Hand, Ramp.Hazard);
        }),
        BodyTurn.Sheet("body_worker_hammer", "head_worker", neck: 15, (p, turn) =>
        {
            var (hand, lean, reach) = HammerTurn[turn.FromFront];
            p.Aside(turn.Shift(BodyTurn.Back, 16, late: 8), () => Toolbag(p));
            p.Coat(Chest(p, Ramp.Hazard).And(Rows(9, 11)), Ramp.Ivory.Brighter(1));
            if (!turn.Behind(BodyTurn.FarArm)) Arm(p, V(turn.X(BodyTurn.FarArm, 12), 9), hand, Ramp.Hazard);
            Mallet(p, hand, lean, reach, half: 5.4f + turn.FromFront * .7f);
            Arm(p, V(turn.X(BodyTurn.NearArm, 12), 9), hand, Ramp.Hazard);
        }),
        Body("body_worker_drill", high: 33, (p, pose) =>
        {
            int thrust = pose is Fire or Push ? 1 : 0;
            Hopper(p);
            Chest(p, RobotRamps.Miner, half: 11);
            Drill(p, thrust, pose);
            Arm(p, Shoulder, V(3 + thrust, 5), RobotRamps.Miner);
        }, half: DrillHalf),
        Body("body_worker_welder", high: 33, (p, pose) =>
        {
            var tip = TorchTip[pose];
            p.Coat(Chest(p, RobotRamps.Repair).And(Box(3, 11, 6, 2).Or(Box(5, 9, 2, 6))), Ramp.Ivory.Brighter(1));
            Bottle(p, V(-14, 9));
            p.Wire(V(-11, 2), tip - V(13, 3), Ramp.Red, Tone.Base, sag: 1);
            Torch(p, tip, lit: pose != Rest);
            Arm(p, Shoulder, tip - V(13, 1), RobotRamps.Repair);
        }),
    ];

    static void Toolbag(Piece p)
    {
        p.Add(Rod(V(-13, 6), V(-19, 24), 1.6f).Flat(), Ramp.Bark.Brighter(1));
        p.Add(Rod(V(-12, 6), V(-14.5f, 21), 1.6f), Ramp.Glass);
        p.Add(Chamfer(-18, 1, 9, 11, cut: 1, cutBelow: 2), Ramp.RedCloth);
        p.Add(Box(-18, 9, 9, 3), Ramp.RedCloth.Brighter(.5f));
    }

    /// <param name="reach">Pixels from the hand to the middle of the hammer's head.</param>
    /// <param name="half">Half the length of that head.</param>
    public static void Mallet(Piece p, Vector2 hand, float turn, float reach = 14, float half = 7.4f)
    {
        p.AddSmooth(Drum(hand.X - 1.3f, hand.Y - 5, 2.6f, reach + 2).Turned(hand, turn), Ramp.Bark.Brighter(1));
        var head = p.Add(Pod(hand + V(0, reach), half, 4.6f, boxy: 6).Turned(hand, turn), Ramp.SteelLight.Brighter(.5f));
        p.Coat(head.And(Box(hand.X - 3, hand.Y, 6, 30).Turned(hand, turn)), Ramp.RedCloth);
    }

    /// <summary>The miner's load: a hopper with lumps of ore.</summary>
    static void Hopper(Piece p)
    {
        foreach (var (x, y) in ((int, int)[])[(-16, 20), (-19, 17), (-13, 17)])
            Edged(p, Chamfer(x - 3, y - 3, 6, 6, cut: 1.6f, cutBelow: 1), Ramp.Copper.Brighter(1), bevel: 1);
        p.Add(Poly(-17, 2, -22, 15, -9, 15, -9, 2), Ramp.Steel.Brighter(.5f));
        p.Add(Box(-23, 14, 14, 2), Ramp.SteelLight.Brighter(.5f));
    }

    /// <summary>The miner's drill, which points forward.</summary>
    /// <param name="thrust">Pixels by which it is pushed forward.</param>
    /// <param name="pose">Number of the pose; in each the thread has moved on.</param>
    static void Drill(Piece p, int thrust, int pose)
    {
        var bit = p.AddSmooth(Tapered(V(12 + thrust, 6), V(24 + thrust, 6), (Share: 0, Half: 5.4f), (.4f, 4.2f), (1, .6f)),
            Ramp.SteelLight.Brighter(1));
        for (int x = 9 + pose * 4 / 3 % 4; x < 25; x += 4)
            p.Brighten(bit.And(Poly(x, 0, x + 3, 12, x + 4.3f, 12, x + 1.3f, 0)), -2);
        Edged(p, Rod(V(4, 6), V(11, 6), 4.6f), Ramp.Steel);
        Edged(p, Rod(V(10 + thrust, 6), V(13 + thrust, 6), 6), Ramp.Hazard.Brighter(.5f));
    }

    /// <summary>The torch's gas, with a gauge on top.</summary>
    public static void Bottle(Piece p, Vector2 at)
    {
        p.Add(Box(at.X - 2, at.Y + 8, 3, 4), Ramp.SteelLight.Brighter(1));
        p.Mark(Ball(at + V(-2.5f, 13.5f), 2.6f).Flat(), Ramp.Ivory.Brighter(1.5f));
        p.Wire(at + V(-3, 13), at + V(-2, 14), Ramp.Red, Tone.Shadow);
        var bottle = Edged(p, Pod(at, 5, 9, boxy: 3.2f), Ramp.Red.Brighter(.5f));
        p.Coat(bottle.And(Rows(at.Y + 2, at.Y + 5)), Ramp.Ivory.Brighter(.5f));
    }

    static void Torch(Piece p, Vector2 tip, bool lit)
    {
        p.AddSmooth(Rod(tip + V(-7, 1), tip + V(-1, 0), 1.4f), Ramp.Copper.Brighter(1));
        p.AddSmooth(Rod(tip + V(-3, 0), tip + V(-1, 0), 2.4f), Ramp.Hazard.Brighter(1));
        Edged(p, Pod(tip + V(-9, 1), 4.4f, 3.2f, boxy: 3.4f), Ramp.SteelLight.Brighter(.5f));
        p.Mark(Tapered(tip - V(1, 0), tip + V(lit ? 6 : 2, 0), (Share: 0, Half: 1), (.3f, lit ? 2.2f : 1), (1, .5f)).Flat(),
            Ramp.Energy.Brighter(.5f));
        p.Mark(Box(tip.X - 1, tip.Y - 1, lit ? 3 : 1, 2), Ramp.Energy.Brighter(2));
    }
}
