using static Tarnwel.Art.Form;
using static Tarnwel.Art.RobotChassis;
using static Tarnwel.Art.Shapes;
using static Tarnwel.Art.WalkerKit;

namespace Tarnwel.Art;

/// <summary>Robots' chassis with tracks and with wheels.</summary>
static class RollingChassis
{
    public static readonly Sheet[] Sheets =
    [
        Tracks("chassis_worker_tracks", Worker, mount: 17, half: 16, tall: 12),
        Tracks("chassis_garden_tracks", Gardener, mount: 13, half: 15, tall: 10),
        Tracks("chassis_tracks", Soldier, mount: 16, half: 19, tall: 12),
        Wheels("chassis_worker_wheels", Worker, mount: 18, radius: 6, axles: [-10, 10]),
        Wheels("chassis_garden_wheels", Gardener, mount: 10, radius: 5, axles: [-10, 10]),
        Wheels("chassis_soldier_wheels", Soldier, mount: 17, radius: 5, axles: [-11, 0, 11]),
    ];

    static Sheet Tracks(string name, Livery livery, int mount, int half, int tall) => Chassis(name, mount, (p, frame) =>
    {
        float r = tall / 2f;
        // Pixels that the track has moved.
        int roll = frame % Walk * 2;
        Belly(p, mount, livery);
        var band = p.AddSmooth(Capsule(V(r - half, r), V(half - r, r), r).Flat(), Ramp.Gunmetal);
        var inside = p.Mark(Capsule(V(r - half, r), V(half - r, r), r - 2).Flat(), Ramp.Rubber.Darker(1));
        for (int x = -40; x < 40; x += 8)
            p.Brighten(band.Less(inside).And(Box(x - roll, 0, 4, r).Or(Box(x + roll, r, 4, r))), by: 1);
        // With three spokes, the rim of a large wheel is as fast as the track.
        foreach (int side in (int[])[-1, 1])
            Wheel(p, V(side * (half - r), r), r - 2.2f, roll, Ramp.Ivory, spokes: tall > 10 ? 3 : 2);
        foreach (int x in half > 16 ? (int[])[-4, 4] : [0]) Wheel(p, V(x, r), 2.4f, roll, livery.Trim);
        p.Mark(Chamfer(2 - half, tall, 2 * half - 4, 2, cut: 1.5f), livery.Trim.Brighter(1));
    });

    static Sheet Wheels(string name, Livery livery, int mount, float radius, int[] axles) => Chassis(name, mount, (p, frame) =>
    {
        p.Add(Chamfer(-14, radius - 1, 28, 4, cut: 1, cutBelow: 1), Ramp.Steel);
        Belly(p, mount, livery, mount - radius);
        foreach (int x in axles)
        {
            var hub = V(x, radius);
            // Mudguards; the gardeners' chassis is too low for them.
            if (mount > 12) p.AddSmooth(Ring(hub, radius + 2.4f, radius).And(Rows(radius + 3, 30)), livery.Trim.Brighter(1));
            p.Add(Ball(hub, radius).Flat(), Ramp.Gunmetal);
            Wheel(p, hub, radius - 1.9f, frame % Walk, Ramp.Ivory);
        }
    });

    /// <summary>A disc with spokes. It looks as before when it has turned from one of them to the next.</summary>
    /// <param name="roll">eighths of the way from spoke to spoke</param>
    static void Wheel(Piece p, Vector2 hub, float radius, int roll, Ramp ramp, int spokes = 2)
    {
        var disc = p.Mark(Ball(hub, radius).Flat(), ramp.Brighter(1));
        for (int i = 0; i < spokes; i++)
        {
            var spoke = Box(hub.X, hub.Y - .7f, radius, 1.4f).Turned(hub, MathF.Tau / spokes * (i - roll / 8f));
            p.Brighten(disc.And(spoke), -1.5f);
        }
        if (radius > 3) p.Mark(Box(hub.X - 1, hub.Y - 1, 2, 2), Ramp.Copper.Brighter(1));
    }
}
