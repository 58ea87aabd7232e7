using static Tarnwel.Art.Form;
using static Tarnwel.Art.RobotChassis;
using static Tarnwel.Art.Shapes;
using static Tarnwel.Art.WalkerKit;

namespace Tarnwel.Art;

/// <summary>
/// What chassis on tracks, on wheels and on jets have in common: each parks when it stops. How it parks, and how it stands then,
/// is drawn for each frame of the walk, so that its wheels stay as they have rolled. Bellies keep their height, as bodies do.
/// </summary>
static class ParkingChassis
{
    /// <summary>Pictures of the parking. The first is the walk itself, the last one the parked chassis.</summary>
    const int Steps = 5;

    /// <summary>Half the distance between the tracks, or the wheels, of both sides, in pixels.</summary>
    public const float Gauge = 9.5f;

    /// <param name="side">Gets the frame of the walk, and how far the chassis is parked, 0 to 1.</param>
    /// <param name="walk">Frames of the walk.</param>
    /// <param name="half">Half the pictures' width.</param>
    public static Sheet[] Family(string name, int mount, Action<Piece, int, float> side, Action<Piece, TurnView> turned,
        int walk = Walk, int half = 22) =>
    [
        // A walk of several frames is followed by one for work, which the game needs only for legs.
        Chassis(name, mount, (p, frame) => side(p, frame, 0), half, walk == 1 ? 1 : walk + 1),
        Chassis(name + "_fold", mount, (p, i) => side(p, i % walk, i / walk / (Steps - 1f)), half, Steps * walk),
        Chassis(name + "_stand", mount, (p, frame) => side(p, frame, 1), half, walk),
        Chassis(name + "_turn", mount, (p, frame) => turned(p, new(frame)), Math.Max(half, 24), TurnView.Frames),
    ];

    /// <summary>The belly of a chassis that turns round, with a buckle on either side of its belt.</summary>
    public static void TurnedBelly(Piece p, TurnView view, int mount, Livery livery, float deep)
    {
        Belly(p, mount, livery, deep);
        p.Mark(Drum(-11, mount - 2, 22, 3), Ramp.SteelDark);
        foreach (int side in (int[])[-1, 1])
        {
            float x = MathF.Round(view.X(5.5f, side * 9.5f));
            if (MathF.Abs(x) < 11) p.Mark(Box(x - 1, mount - 2, 2, 2), Ramp.Hazard.Brighter(1.5f));
        }
    }

    /// <summary>A disc with spokes. It looks as before when it has turned from one of them to the next.</summary>
    /// <param name="roll">eighths of the way from spoke to spoke</param>
    public static void Wheel(Piece p, Vector2 hub, float radius, int roll, Ramp ramp, int spokes = 2)
    {
        var disc = p.Mark(Ball(hub, radius).Flat(), ramp.Brighter(1));
        for (int i = 0; i < spokes; i++)
        {
            var spoke = Box(hub.X, hub.Y - .7f, radius, 1.4f).Turned(hub, MathF.Tau / spokes * (i - roll / 8f));
            p.Brighten(disc.And(spoke), -1.5f);
        }
        if (radius > 3) p.Mark(Box(hub.X - 1, hub.Y - 1, 2, 2), Ramp.Copper.Brighter(1));
    }

    public static void TurnedWheel(Piece p, TurnView view, Vector2 hub, float radius, float near)
    {
        var disc = p.Mark(view.Seen(Ball(hub, radius).Flat(), near), Ramp.Ivory.Brighter(1));
        p.Brighten(disc.And(Rows(hub.Y - 1, hub.Y + 1)), -1.5f);
        p.Mark(view.Seen(Box(hub.X - 1, hub.Y - 1, 2, 2), near), Ramp.Copper.Brighter(1));
    }

    /// <summary>Armour that drops before the wheels, plate by plate.</summary>
    public static void Skirts(Piece p, Livery livery, int from, int to, float top, float parked, int deep)
    {
        const int plates = 3;
        for (int i = 0; i < plates; i++)
        {
            float drop = MathF.Round(deep * Timing.Progress(parked, i * .2f, .6f + i * .2f));
            if (drop < 1) continue;
            float left = MathF.Round(float.Lerp(from, to, i / (float)plates));
            float right = MathF.Round(float.Lerp(from, to, (i + 1f) / plates));
            Edged(p, Box(left, top - drop, right - left - 1, drop), livery.Tub.Brighter(1), bevel: 1);
            if (drop > 3) p.Mark(Box(left + 2, top - drop + 2, right - left - 5, 1), Ramp.Rubber);
        }
    }
}
