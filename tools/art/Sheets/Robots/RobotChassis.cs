using static Tarnwel.Art.Form;
using static Tarnwel.Art.Shapes;
using static Tarnwel.Art.WalkerKit;

namespace Tarnwel.Art;

/// <summary>
/// What robots stand on: here the chassis with legs. The belly belongs to the chassis, and every chassis ends in the same belt.
/// Eight frames make a walk, and the ninth is the stance for work. The game's RobotParts repeats the mounts, and tells how many
/// pixels of ground pass in a walk.
/// </summary>
static class RobotChassis
{
    /// <summary>Number of frames in a walk, and so also the index of the frame after them: the stance for work.</summary>
    public const int Walk = 8;

    /// <summary>The colours of a family's bellies, and of its boots and hubs.</summary>
    public sealed record Livery(Ramp Tub, Ramp Trim);

    public static readonly Livery
        Worker = new(RobotRamps.Overall, RobotRamps.Boots), Gardener = new(Ramp.Copper, Ramp.Leaf),
        Soldier = new(Ramp.Olive, Ramp.RedCloth);

    public static readonly Sheet[] Sheets =
    [
        Legs("chassis_biped", Worker, mount: 19, birdlike: false),
        Legs("chassis_garden_legs", Gardener, mount: 20, birdlike: false),
        Legs("chassis_chicken", Soldier, mount: 21, birdlike: true),
        Spider("chassis_hexapod", Worker, mount: 14),
        Spider("chassis_garden_spider", Gardener, mount: 11),
        Spider("chassis_soldier_spider", Soldier, mount: 14),
    ];

    /// <param name="mount">Height at which the game sets the body on it: RobotParts has the same.</param>
    /// <param name="half">Half the picture's width.</param>
    public static Sheet Chassis(string name, int mount, Action<Piece, int> build, int half = 22, int frames = Walk + 1) =>
        new(name, 2 * half, mount + 4, frames, foot: (half, 0), (c, frame) =>
        {
            var p = new Piece(-half, 0, 2 * half, mount + 4);
            build(p, frame);
            p.Put(c, relief: 0);
        });

    /// <summary>The belt reaches into the body, so that no gap opens when that bobs.</summary>
    public static void Belly(Piece p, int top, Livery livery, float deep = 9)
    {
        Edged(p, Pod(V(0, top), 11, deep, boxy: 2.7f).And(Rows(0, top + 1)), livery.Tub.Brighter(1));
        p.AddSmooth(Drum(-11, top - 2, 22, 3), Ramp.SteelDark);
        p.Mark(Box(4, top - 2, 3, 2), Ramp.Hazard.Brighter(1.5f));
    }

    static Sheet Legs(string name, Livery livery, int mount, bool birdlike) => Chassis(name, mount, (p, frame) =>
    {
        int top = mount + Bob(frame);
        Leg(p, V(4, top - 7), frame == Walk ? V(7, 0) : Step(frame + Walk / 2, step: 3) + V(2, 0), livery.Trim, birdlike,
            brighter: -1);
        Belly(p, top, livery);
        Leg(p, V(-4, top - 7), frame == Walk ? V(-7, 0) : Step(frame, step: 3) - V(2, 0), livery.Trim, birdlike, brighter: 0);
        Hub(p, V(-4, top - 6), 3.4f, brighter: .5f);
    });

    /// <summary>A ribbed hose in a heavy boot, or a strut that bends back at a knee.</summary>
    /// <param name="brighter">Tones by which it is brighter than usual.</param>
    static void Leg(Piece p, Vector2 hip, Vector2 foot, Ramp boots, bool birdlike, float brighter)
    {
        var ankle = foot + V(-1, 4);
        var knee = (hip + ankle) / 2 + V(birdlike ? -3.5f : .5f, 0);
        var hose = Edged(p, Capsule(knee, ankle, 2.7f).Or(Capsule(hip, knee, 2.7f)), Ramp.SteelLight.Brighter(brighter + .5f));
        for (float y = ankle.Y + 2; y < hip.Y && !birdlike; y += 2) p.Brighten(hose.And(Rows(y, y + 1)), -1.5f);
        var boot = Edged(p, Pod(foot + V(.5f, 1), 6, 4.8f, boxy: 2.7f).And(Rows(foot.Y, 30)),
            boots.Brighter(brighter * .5f + .5f));
        p.Coat(boot.And(Box(foot.X + 3, foot.Y, 5, 6)), Ramp.SteelLight.Brighter(.5f));
        p.Mark(Box(foot.X - 5, foot.Y, 12, 1), Ramp.Rubber);
    }

    static Sheet Spider(string name, Livery livery, int mount) => Chassis(name, mount, (p, frame) =>
    {
        int top = mount + Bob(frame);
        CrabLegs(p, livery, frame, top, near: false);
        Belly(p, top, livery, mount - 5);
        CrabLegs(p, livery, frame, top, near: true);
    }, half: 28);

    /// <summary>Three armoured legs on each side; neighbours step in turn.</summary>
    static void CrabLegs(Piece p, Livery livery, int frame, int top, bool near)
    {
        foreach (int i in (int[])[-1, 1, 0])
        {
            var step = frame == Walk ? default : Step(frame + ((i == 0) == near ? 0 : Walk / 2), step: 2);
            var foot = V(near ? i * 19 : i * 12 + 2, 0) + step;
            Vector2 hip = V(i * 6, top - 5), knee = V(foot.X * .75f + i, top - (i == 0 ? 5 : 3) + step.Y / 2);
            float brighter = near ? .5f : -1;
            Edged(p, Capsule(hip, knee, 1.8f), Ramp.SteelLight.Brighter(brighter));
            var shin = Edged(p, Tapered(knee, foot, (Share: -.15f, Half: 1.6f), (.2f, 3.2f), (.65f, 2.4f), (1, 1)),
                livery.Trim.Brighter(brighter));
            p.Coat(shin.And(Rows(foot.Y, foot.Y + 3)), Ramp.SteelLight);
            if (near) p.Mark(Ball(knee, 1.6f), Ramp.Steel.Brighter(1));
        }
    }

    /// <summary>Five frames on the ground and three in the air; the step is the ground that passes in one frame.</summary>
    static Vector2 Step(int frame, float step) => Vector2.Round((frame % Walk) switch
    {
        5 => V(-1.6f * step, 2),
        6 => V(0, 3),
        7 => V(1.6f * step, 2),
        var i => V((2 - i) * step, 0),
    });

    static int Bob(int frame) => frame % 4 > 1 ? 1 : 0;
}
