using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>The pilot in the cabins: the body is part of the cabin's picture, the helmet turns and is a sheet of its own.</summary>
static class Pilot
{
    /// <summary>Where the spider's pilot has the middle of the helmet.</summary>
    public static readonly Vector2 SpiderHead = V(9, 28);

    public static readonly Sheet[] Heads =
    [
        new("hero_walker_pilot", 17, 17, 3, (8, 8), (c, i) => Helmet(c, V(.5f, 0), i), half: true),
        new("spider_walker_pilot", 18, 17, 5, (9 - (int)SpiderHead.X, 8 - (int)SpiderHead.Y), (c, i) => Helmet(c, SpiderHead, i)),
        new("tracks_walker_pilot", 18, 17, 5, (9, 8), (c, i) => Helmet(c, default, i)),
    ];

    /// <summary>From a look ahead over one at the viewer to one over the shoulder.</summary>
    static void Helmet(Canvas c, Vector2 at, int turn)
    {
        float ahead = 3.6f - turn * 1.8f;
        c.Paint(Ball(at, 6.2f, 6), Ramp.Ivory, 1);
        var face = Ball(at, 6.2f, 6).And(Pod(at + V(ahead, -.4f), turn == 2 ? 4.6f : 4, 3.2f, 3));
        c.Paint(face.Flat(), Ramp.Glass, -1, Join.None);
        c.Paint(Ball(at, 5.4f, 6).And(Pod(at + V(ahead, -.4f), turn == 2 ? 3.6f : 3, 2.2f, 3)).Flat(), Ramp.Walker.Pane, 0, Join.None);
        c.Stamp(at + V(MathF.Floor(ahead) - 1, 0), Ramp.Walker.Pane, "44", "4.");
        if (turn != 2) c.Stamp(at + V(turn < 2 ? -4 + turn : 4 - turn % 3, -2), Ramp.Cloth, "33", "32");
    }

    /// <summary>Seat, trunk and the arm that steers. The point is the middle of the helmet.</summary>
    public static void Sit(Canvas c, Form room, Vector2 head, bool empty)
    {
        c.Paint(room.And(Capsule(head + V(-6, -11), head + V(-7, -1), 2.2f)), Ramp.Bark);
        c.Paint(room.And(Capsule(head + V(-5, -11), head + V(3, -11), 2.2f)), Ramp.Bark);
        if (empty) return;
        c.Paint(room.And(Capsule(head + V(-.5f, -11), head + V(-.5f, -6), 4.6f, 3.8f)), Ramp.Cloth, 0, Join.None);
        c.Paint(room.And(Capsule(head + V(0, -7), head + V(6, -8), 1.3f)), Ramp.Cloth, 1);
    }
}
