using static Tarnwel.Art.Form;
using static Tarnwel.Art.NewRolling;
using static Tarnwel.Art.Shapes;
using static Tarnwel.Art.WalkerKit;

namespace Tarnwel.Art;

/// <summary>
/// Robots' chassis with wheels in the second look. While 60 pixels of ground pass, a large wheel turns round once, a small one
/// twice.
/// </summary>
static class NewWheels
{
    /// <summary>Pixels of ground in a walk, as in the game's RobotLook, and frames of the walk.</summary>
    const int Stride = 60, Cycle = 30;
    const float Large = Stride / MathF.Tau, Small = Large / 2;

    public static readonly Sheet[] Sheets =
    [
        .. Family("chassis_worker_wheels_new", high: 19, Cycle, Balancer),
        .. Family("chassis_garden_wheels_new", high: 21, Cycle, Tractor),
    ];

    /// <summary>The workers': one broad wheel, on which the machine keeps its balance. Parked, it leans on two props.</summary>
    static void Balancer(Piece p, Look look)
    {
        var (view, hub) = (look.View, V(0, Large));
        NewKit.Hips(p, mount: 19);
        Wheel(p, look, hub, Large, across: 0, half: 5);
        var guard = Ball(hub, 13).And(Rows(14, 30));
        if (view.Frontal) Edged(p, Chamfer(-7, 13, 14, 9, cut: 2), RobotRamps.Boots.Brighter(1));
        else Edged(p, view.Thick(look.Turns ? guard : guard.Less(Ball(hub, 10.4f)), -6, 6), RobotRamps.Boots.Brighter(1));
        if (look.Parked == 0) return;
        foreach (int side in (int[])[-1, 1])
        {
            var foot = Vector2.Lerp(V(side * 13, 12), V(side * 14, 1), look.Parked);
            float x = MathF.Round(view.X(foot.X, 0)), y = MathF.Round(foot.Y);
            Edged(p, Capsule(V(view.X(side * 11.5f, 0), 14), V(x, y), 1), Ramp.SteelLight.Brighter(1));
            Edged(p, Chamfer(x - 3, y - 1, 6, 2, cut: 1), RobotRamps.Boots.Brighter(1));
        }
    }

    /// <summary>
    /// The gardeners': a tractor, with large wheels behind and small ones ahead. Parked, its mudguards slide down to the ground.
    /// </summary>
    static void Tractor(Piece p, Look look)
    {
        var view = look.View;
        if (view.Frontal) foreach (int side in (int[])[-1, 1]) Rear(side * 8);
        else if (look.Turns) Row(-8);
        NewKit.Hips(p, mount: 16);
        Shell(p, view, Chamfer(-8, 5, 27, 8, cut: 3, cutBelow: 1), half: 6, Ramp.Copper.Brighter(1));
        Headlamp(p, view, 16, 11);
        if (view.Frontal) foreach (int side in (int[])[-1, 1]) Front(side * 8);
        else Row(8);

        void Row(float across)
        {
            Rear(across);
            Front(across);
        }

        void Front(float across) => Wheel(p, look, V(14, Small), Small, across, half: 2.5f);

        void Rear(float across)
        {
            var hub = V(-12, Large);
            Wheel(p, look, hub, Large, across, half: 3);
            if (!view.Frontal) Edged(p, view.Seen(Guard(hub, 1 + look.Parked * 1.2f), across + 3), Ramp.Leaf.Brighter(1));
        }
    }

    /// <summary>A mudguard over a large wheel.</summary>
    /// <param name="from">Radians at which it begins, counter-clockwise from the right.</param>
    static Form Guard(Vector2 hub, float from) => Ring(hub, Large + 2.2f, Large - .4f).Only(at =>
        (MathF.Atan2(at.Y - hub.Y, at.X - hub.X) - from + 2 * MathF.Tau) % MathF.Tau < 2);

    /// <param name="across">Pixels from the chassis' middle to the wheel's, towards the viewer.</param>
    /// <param name="half">Half the tyre's width.</param>
    static void Wheel(Piece p, Look look, Vector2 hub, float radius, float across, float half)
    {
        var (view, near, tyre) = (look.View, across + half, Ball(hub, radius));
        int turns = radius == Large ? 1 : 2, lugs = 10 / turns;
        float turned = MathF.Tau * turns * look.Frame / Cycle;
        var tread = Edged(p, view.Thick(tyre, across - half, near), Ramp.Gunmetal);
        if (look.Turns) for (int y = 1; y < 2 * radius; y += 4) p.Brighten(tread.And(Rows(y, y + 2)), by: 1);
        if (view.Frontal) return;

        p.Mark(view.Seen(tyre.Flat(), near), Ramp.Gunmetal.Darker(.5f));
        var blocks = tyre.Less(Ball(hub, radius - 1.8f)).Only(at =>
            (MathF.Atan2(at.Y - hub.Y, at.X - hub.X) + turned + 2 * MathF.Tau) * lugs / MathF.Tau % 1 < .5f);
        p.Brighten(view.Seen(blocks, near), 1.5f);

        p.Mark(view.Seen(Ball(hub, radius * .68f).Flat(), near), Ramp.Ivory.Brighter(1));
        if (turns > 1)
        {
            p.Mark(view.Seen(Box(hub.X - 2.4f, hub.Y - .7f, 4.8f, 1.4f).Turned(hub, -turned), near), Ramp.Gunmetal);
            return;
        }
        var spokes = Union([.. Enumerable.Range(0, 3).Select(i =>
            Box(hub.X, hub.Y - 1, radius, 2).Turned(hub, MathF.Tau * i / 3 - turned))]);
        p.Mark(view.Seen(Ball(hub, radius * .54f).Flat().Less(spokes), near), Ramp.Gunmetal);
        p.Mark(view.Seen(Ball(hub, 2).Flat(), near), Ramp.Copper.Brighter(1));
    }
}
