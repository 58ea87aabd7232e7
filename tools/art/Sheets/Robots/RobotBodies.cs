using static Tarnwel.Art.Form;
using static Tarnwel.Art.WalkerKit;

namespace Tarnwel.Art;

/// <summary>
/// What the bodies of robots share. A body is a round chest with a load on its back and a tool in its hand, in five poses: at
/// rest, three of a swing (the first also shows the robot firing), and with the tool pushed forward; a circling tool takes the
/// last four. At rest nothing hangs below the frame's foot, where the body sits on the chassis. The game sets the head on top, at
/// the body's height in RobotParts.
/// </summary>
static class RobotBodies
{
    /// <summary>Numbers of the poses that painters ask for, and how many poses there are.</summary>
    public const int Rest = 0, Fire = 1, Push = 4, Poses = 5;

    /// <param name="half">Half the width of a frame.</param>
    /// <param name="deep">Rows below the frame's foot, for a tool that hangs down in front of the chassis.</param>
    public static Sheet Body(string name, int high, Action<Piece, int> build, int half = 42, int frames = Poses, int deep = 0) =>
        new(name, 2 * half, high + deep, frames, foot: (half, deep), (c, pose) =>
        {
            var p = new Piece(-half, -deep, 2 * half, high + deep);
            build(p, pose);
            p.Put(c, relief: 0);
            if (deep == 0) return;
            c.Outline();
            OpenWaist(c);
        }, outlined: deep == 0);

    /// <summary>Takes away the outline under the chest, which goes on in the belt. That of a hanging tool stays.</summary>
    static void OpenWaist(Canvas c)
    {
        var line = c.Layer();
        for (int x = -c.Width / 2; x < c.Width / 2; x++)
            if (!c.Has(V(x, -2))) line.Dot(x, -1, Ramp.Steel, Tone.Base);
        c.ClearUnder(line);
    }

    public static Form Chest(Piece p, Ramp coat, float half = 11.4f) =>
        Edged(p, Pod(V(0, 3), half, 13, boxy: 2.9f).And(Rows(0, 16)), coat.Brighter(.5f));

    public static void Arm(Piece p, Vector2 shoulder, Vector2 hand, Ramp coat)
    {
        var elbow = V(shoulder.X + (hand.X - shoulder.X) * .2f, Math.Max(3, (shoulder.Y + hand.Y) / 2 - 3));
        Edged(p, Capsule(shoulder, elbow, 2).Or(Capsule(elbow, hand, 2, 2.4f)), Ramp.Steel.Brighter(.5f));
        Shoulder(p, shoulder, coat);
        Edged(p, Ball(hand, 3.3f), Ramp.Ivory.Brighter(1));
    }

    public static void Shoulder(Piece p, Vector2 at, Ramp coat)
    {
        Edged(p, Ball(at, 4.2f), coat.Brighter(1));
        p.Mark(Box(at.X - 1, at.Y - 1, 2, 2), Ramp.Steel);
    }

    /// <summary>A star on polished metal.</summary>
    public static void Glitter(Piece p, Vector2 at, int size)
    {
        var (x, y) = (MathF.Floor(at.X), MathF.Floor(at.Y));
        p.Mark(Box(x - size, y, 2 * size + 1, 1).Or(Box(x, y - size, 1, 2 * size + 1)), Ramp.Cyan.Brighter(1));
        p.Mark(Box(x - 1, y, 3, 1).Or(Box(x, y - 1, 1, 3)), Ramp.Cyan.Brighter(2));
    }
}
