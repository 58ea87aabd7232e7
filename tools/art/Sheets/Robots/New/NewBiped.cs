using static Tarnwel.Art.Form;
using static Tarnwel.Art.NewKit;
using static Tarnwel.Art.WalkerKit;

namespace Tarnwel.Art;

/// <summary>The workers' legs in the second look: short, and nearly all boot.</summary>
static class NewBiped
{
    /// <summary>Number of frames in a walk.</summary>
    const int Cycle = 10;

    public static readonly Sheet[] Sheets =
    [
        new("chassis_biped_new", 44, 18, frames: Cycle, foot: (22, 0), Walk),
        new("chassis_biped_new_stand", 44, 18, frames: 1, foot: (22, 0), (c, _) => Stand(c, V(5.5f, 0), V(-5.5f, 0))),
        new("chassis_biped_new_work", 44, 18, frames: 1, foot: (22, 0), (c, _) => Stand(c, V(7, 0), V(-8, 0))),
    ];

    static void Walk(Canvas c, int frame) => Stand(c, Step(frame + Cycle / 2) + V(2, 0), Step(frame) - V(2, 0));

    static void Stand(Canvas c, Vector2 far, Vector2 near)
    {
        var p = new Piece(-22, 0, 44, 18);
        Leg(p, V(4, 9), far, -1);
        Hips(p, mount: 13);
        Leg(p, V(-4, 9), near, 0);
        p.Put(c, relief: 0);
    }

    /// <summary>Six frames on the ground, in which 2 pixels pass each, and four in the air.</summary>
    static Vector2 Step(int frame) => (frame % Cycle) switch
    {
        < 6 and var i => V(5 - 2 * i, 0),
        6 => V(-5, 2),
        7 => V(-1, 3),
        8 => V(3, 3),
        _ => V(6, 1),
    };

    static void Leg(Piece p, Vector2 hip, Vector2 foot, float brighter)
    {
        Edged(p, Capsule(hip, foot + V(-.5f, 4), 3.2f, 3.4f), RobotRamps.Overall.Brighter(brighter + 1));
        var boot = Edged(p, Pod(foot + V(.5f, 0), 6, 6.2f, boxy: 2.5f).And(Rows(foot.Y, 30)),
            RobotRamps.Boots.Brighter(brighter + .5f));
        p.Coat(boot.And(Rows(foot.Y, foot.Y + 1)), Ramp.Rubber);
    }
}
