using static Tarnwel.Art.FlightRamps;
using static Tarnwel.Art.Form;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>The two jacks on the hive (a workshop) that rise to meet the heavy drone, and the clamps that close over its feet.</summary>
static class PadLegs
{
    const int LegFrames = 16, ClampFrames = 8;

    /// <summary>
    /// The top of a leg above its foot, when it is down and when it is up: one less than DronePad.LEG_LOW and LEG_H.
    /// </summary>
    const int Low = 3, Up = 29;

    public static readonly Sheet[] Sheets =
    [
        Leg("hive_leg_l"), Leg("hive_leg_r"),
        Clamp("hive_clamp_li", 1), Clamp("hive_clamp_lo", -1), Clamp("hive_clamp_ri", -1), Clamp("hive_clamp_ro", 1),
    ];

    static Sheet Leg(string name) => new(name, 22, 34, LegFrames, foot: (11, 2), (c, frame) =>
    {
        float top = MathF.Round(float.Lerp(Low, Up, Noise.Ease(frame / (LegFrames - 1f))));
        var p = new Piece(-11, -1, 22, 33);
        p.Mark(Drum(-2, 0, 4, top), Ramp.SteelLight.Brighter(1));
        // Two sleeves around the rod: half their width, and their share of the way that the leg has risen.
        foreach (var (half, share) in ((int, float)[])[(3, .62f), (4, .32f)])
        {
            float high = MathF.Round((top - Low) * share);
            p.AddSmooth(Drum(-half, 0, 2 * half, high), (half == 3 ? BlueSteel : Ramp.Hazard).Brighter(.5f));
            p.AddSmooth(Box(-half - 1, high - 1, 2 * half + 2, 2), BlueSteel.Brighter(1));
        }
        p.HazardStripes(p.Add(Chamfer(-8, top - 3, 16, 3, cut: 0, cutBelow: 1), BlueSteel.Brighter(.5f)), every: 4);
        p.Put(c);
    });

    /// <summary>
    /// A hook that hinges at the sheet's foot point: it lies back when open, and reaches over the drone's foot when shut.
    /// </summary>
    /// <param name="name">Ends with the leg, left or right, and the side of it that faces the other leg (in) or not (out).</param>
    /// <param name="side">The side of its leg on which it stands: −1 left, 1 right.</param>
    static Sheet Clamp(string name, int side) => new(name, 24, 24, ClampFrames, foot: (12, 12), (c, frame) =>
    {
        var p = new Piece(-12, -12, 24, 24);
        var hook = SeedPod.Sided(side, -1, -1, -1, 4, -4, 4, -4, 6, -2, 7, 2, 7, 2, -1);
        p.Add(hook.Turned(default, -side * 1.7f * (1 - Noise.Ease(frame / (ClampFrames - 1f)))), Red.Brighter(.5f), relief: 0);
        p.Mark(Ball(V(0, 0), 2), Ramp.SteelLight.Brighter(.5f));
        p.Put(c, relief: 0);
    });
}
