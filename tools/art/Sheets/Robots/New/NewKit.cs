using static Tarnwel.Art.Form;
using static Tarnwel.Art.WalkerKit;

namespace Tarnwel.Art;

/// <summary>
/// What the robots of the second look share: a trunk pressed from one piece, an arm with a large mitten, and the hips below. They
/// are newer and lower machines than the first, with a lamp where those have rivets.
/// </summary>
static class NewKit
{
    /// <summary>
    /// Steps of a turn: 0 is at rest and looks ahead, to the right, and Front looks at the viewer. The other half of a turn is
    /// this one mirrored, so nobody paints it.
    /// </summary>
    public const int Front = 3;

    /// <summary>Number of pictures in a turn, from the right to the left.</summary>
    public const int Turns = 2 * Front - 1;

    /// <summary>A measure on the way from its value at rest to the one that it has when the robot looks at the viewer.</summary>
    public static float Way(int turn, float rest, float front) => float.Lerp(rest, front, turn / (float)Front);

    /// <summary>
    /// The trunk: a bell in the trade's colour with a pale front, which continues the line between helmet and face, and a dark
    /// belt with a light.
    /// </summary>
    public static Form Trunk(Piece p, Ramp coat, float high, int turn = 0)
    {
        var bell = Edged(p, Pod(V(0, 1), 12, high, boxy: 2.5f).And(Rows(0, high)), coat.Brighter(.5f));
        p.Coat(bell.And(Ball(V(Way(turn, 13, 0), high / 2), Way(turn, 10, 7), high * .85f)), Ramp.Ivory.Brighter(.5f));
        p.Coat(bell.And(Rows(0, 2)), Ramp.SteelDark);
        p.Mark(Box(Way(turn, 2, -3), 0, 6, 1), Ramp.Amber.Brighter(1));
        return bell;
    }

    /// <summary>The hips of a chassis, which go on behind the trunk's belt.</summary>
    /// <param name="mount">Height of the chassis' mount, as in the game's RobotLook.</param>
    /// <param name="ramp">Dark steel if null.</param>
    public static void Hips(Piece p, float mount, Ramp? ramp = null) =>
        Edged(p, Pod(V(0, mount - 1), 9.5f, 6, boxy: 2.6f).And(Rows(0, mount + 2)), (ramp ?? Ramp.SteelDark).Brighter(1));

    /// <summary>
    /// The arm that is nearer to the viewer, with its hand at the tool. When the robot has turned far enough, both show.
    /// </summary>
    /// <param name="shoulder">Height of the shoulders.</param>
    /// <param name="farHand">Place of the other hand; null while the tool hides that arm.</param>
    public static void Arms(Piece p, int turn, float shoulder, Vector2 hand, Vector2? farHand, Ramp coat)
    {
        if (turn > 1 && farHand is { } far) Arm(p, V(Way(turn, 4, 10.5f), shoulder), far, coat, side: 1);
        Arm(p, V(Way(turn, -7, -10.5f), shoulder), hand, coat);
    }

    /// <summary>A sleeve that grows out of the shell, a steel wrist, and a large pale mitten.</summary>
    /// <param name="side">−1 if the elbow points to the left.</param>
    public static void Arm(Piece p, Vector2 shoulder, Vector2 hand, Ramp coat, int side = -1)
    {
        var elbow = Knee(shoulder, hand, thigh: 7, shin: 7, side);
        Edged(p, Capsule(elbow, hand, 1.9f), Ramp.Steel.Brighter(.5f));
        Edged(p, Capsule(shoulder, Vector2.Lerp(shoulder, elbow, .8f), 3.6f, 3), coat.Brighter(1));
        Mitten(p, hand);
    }

    public static void Mitten(Piece p, Vector2 hand) => Edged(p, Pod(hand, 3.7f, 3.7f, boxy: 2.1f), Ramp.Ivory.Brighter(1));

    /// <summary>Paints one of the Turns pictures of a turn. The third shows the very front; the last two are mirrored.</summary>
    /// <param name="paint">Paints a robot that has turned by so many steps.</param>
    public static void Turn(Canvas c, int picture, Action<Canvas, int> paint)
    {
        var half = c.Layer();
        paint(half, Front - Math.Abs(picture + 1 - Front));
        c.Lay(picture >= Front ? half.Mirrored() : half);
    }

    /// <summary>The sheet in which a body turns round, from the right to the left, with its head.</summary>
    /// <param name="neck">Height at which the head sits on the body, as in the game's RobotLook.</param>
    /// <param name="half">Half the width of a frame.</param>
    public static Sheet Turned(string body, int neck, int half, Action<Piece, int> build, Action<Canvas, Vector2, int> head) =>
        new(body + "_turn", 2 * half, neck + 27, Turns, foot: (half, 0), (c, picture) => Turn(c, picture, (trunk, turn) =>
        {
            var (p, top) = (new Piece(-half, 0, 2 * half, neck + 27), trunk.Layer());
            build(p, turn);
            p.Put(trunk, relief: 0);
            trunk.Outline();
            head(top, V(0, neck), turn);
            top.Outline();
            trunk.Lay(top);
        }), outlined: false);
}
