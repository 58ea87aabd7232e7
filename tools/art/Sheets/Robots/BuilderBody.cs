using static Tarnwel.Art.Form;
using static Tarnwel.Art.RobotBodies;
using static Tarnwel.Art.Shapes;
using static Tarnwel.Art.Timing;
using static Tarnwel.Art.WalkerKit;

namespace Tarnwel.Art;

/// <summary>The builder, with a bag of tools on its back and a big hammer.</summary>
static class BuilderBody
{
    /// <summary>A moment of a movement.</summary>
    /// <param name="Hold">Place of the hand, and turn of the hammer in radians to the left of upright.</param>
    /// <param name="Lean">Pixels by which the chest leans forward.</param>
    /// <param name="Bag">Pixels by which the bag of tools has jumped up.</param>
    /// <param name="Thrown">Place of the hammer's middle, and its turn, while it flies; otherwise the hand holds it.</param>
    /// <param name="Swish">Radians of the arc that the hammer has just flown through.</param>
    readonly record struct Act(Vector3 Hold, int Lean = 0, int Bag = 0, Vector3? Thrown = null, float Swish = 0);

    static readonly Vector3 Rest = new(10, 4, -.85f);

    /// <summary>The poses of the body: at rest, three of a swing, and with the hammer held out.</summary>
    static readonly Vector3[] Poses = [Rest, new(16, 11, -.35f), new(14, 9, -.95f), new(9, 8, -1.55f), new(12, 8, -1.4f)];

    /// <summary>
    /// A blow. The game plays it within a third of a second and throws the sparks as the seventh frame comes, from the hammer's
    /// head. Between two blows it shows the first.
    /// </summary>
    static readonly Act[] Blow =
    [
        new(Rest), new(new(13, 7, -.6f)), new(new(16, 12, -.2f), Lean: -1), new(new(17, 14, 0), Lean: -1),
        new(new(17, 15, .1f), Lean: -1), new(new(15, 11, -1), Swish: 1.2f),
        new(new(9, 8, -1.55f), Lean: 1, Swish: 1.3f), new(new(9, 7, -1.6f), Lean: 1, Bag: 1),
        new(new(10, 8, -1.3f), Lean: 1, Bag: 2), new(new(11, 8, -1.1f), Bag: 1), new(new(11, 6, -.9f)), new(new(10, 5, -.85f)),
    ];

    /// <summary>In a turn, from the very front on, where the hammer points at the viewer.</summary>
    /// <param name="Reach">Pixels from the hand to the middle of the hammer's head.</param>
    static readonly (Vector2 Hand, float Turn, float Reach)[] Turning =
        [(V(0, 3), 0, 6), (V(4, 3), -.7f, 9), (V(8, 4), -.85f, 12)];

    public static readonly Sheet[] Sheets =
    [
        Body("body_worker_hammer", high: 35, (p, pose) => Paint(p, new(Poses[pose]))),
        Body("body_worker_hammer_work", high: 42, (p, frame) => Paint(p, Blow[frame]), frames: Blow.Length),
        Body("body_worker_hammer_idle", high: 66, (p, frame) => Paint(p, Juggle(frame)), frames: JuggleFrames, deep: 16),
        BodyTurn.Sheet("body_worker_hammer", "head_worker", neck: 15, (p, turn) =>
        {
            var (hand, lean, reach) = Turning[turn.FromFront];
            p.Aside(turn.Shift(BodyTurn.Back, 16, late: 8), () => Toolbag(p));
            Vest(p);
            if (!turn.Behind(BodyTurn.FarArm)) Arm(p, V(turn.X(BodyTurn.FarArm, 12), 9), hand, Ramp.Hazard);
            Mallet(p, hand, lean, reach, half: 5.4f + turn.FromFront * .7f);
            Arm(p, V(turn.X(BodyTurn.NearArm, 12), 9), hand, Ramp.Hazard);
        }),
    ];

    const int JuggleFrames = 36;

    /// <summary>
    /// It throws its hammer up without looking, and catches it; then higher, for two turns in the air. That one is so heavy when
    /// it comes down that it pulls the arm along.
    /// </summary>
    static Act Juggle(int frame)
    {
        const int Up = 4, Caught = 10, Again = 14, Down = 24;
        var hold = Keyed(frame, (0, Rest), (2, new(9, 2, -1.15f)), (Up, new(15, 12, -.4f)), (Up + 3, new(13, 6, -.4f)),
            (Caught, new(15, 10, -.6f)), (Caught + 2, new(9, 2, -1.25f)), (Again - 1, new(8, 1, -1.3f)),
            (Again, new(16, 14, -.3f)),
            (Again + 4, new(12, 5, -.4f)), (Down - 1, new(15, 11, -.5f)), (Down, new(14, 7, -1)), (Down + 1, new(9, 1, -2.2f)),
            (Down + 2, new(9, 0, -2.4f)), (Down + 3, new(9, 1, -2.1f)), (Down + 4, new(9, 0, -2.3f)),
            (Down + 6, new(9, 0, -2.25f)),
            (Down + 9, new(12, 7, -.65f)), (JuggleFrames - 1, Rest));
        int jolt = (frame - Down) switch { 1 => 3, 2 => 4, 3 => 2, 4 => 1, _ => frame == Caught + 1 ? 1 : 0 };
        return new(hold, Lean: frame is > Down and < Down + 8 ? 1 : 0, Bag: jolt,
            Thrown: frame is > Up and < Caught ? Flight(frame, Up, Caught, high: 13, turns: 1)
                : frame is > Again and < Down ? Flight(frame, Again, Down, high: 28, turns: 2) : null);
    }

    /// <summary>The hammer on its way up and down again, clear of the hat.</summary>
    static Vector3 Flight(int frame, int up, int down, float high, int turns)
    {
        float t = Progress(frame, up, down);
        return new(21 + 3 * Hump(t), 20 + high * 4 * t * (1 - t), -.45f - turns * MathF.Tau * t);
    }

    static void Paint(Piece p, Act act)
    {
        var hand = V(act.Hold.X, act.Hold.Y);
        p.Aside(V(act.Lean, act.Bag), () => Toolbag(p));
        p.Aside(V(act.Lean, 0), () => Vest(p));
        if (act.Swish > 0) Swish(p, hand, act.Hold.Z, act.Swish);
        if (act.Thrown is { } free) Mallet(p, V(free.X, free.Y) - Toward(free.Z + MathF.PI / 2) * 8, free.Z);
        else Mallet(p, hand, act.Hold.Z);
        Arm(p, V(-6 + act.Lean, 9), hand, Ramp.Hazard);
    }

    static void Vest(Piece p) => p.Coat(Chest(p, Ramp.Hazard).And(Rows(9, 11)), Ramp.Ivory.Brighter(1));

    /// <summary>The air behind a blow: a sickle that ends in a point where the hammer came from.</summary>
    static void Swish(Piece p, Vector2 hand, float turn, float arc)
    {
        for (float back = .2f; back < arc; back += .04f)
        {
            float half = 5 * (1 - back / arc);
            var way = Toward(turn + back + MathF.PI / 2);
            p.Mark(Capsule(hand + way * (17 - half), hand + way * (17 + half), .7f).Flat(), Ramp.Shine.Brighter(1));
        }
    }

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
}
