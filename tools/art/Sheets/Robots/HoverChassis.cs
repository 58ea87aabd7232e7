using static Tarnwel.Art.Form;
using static Tarnwel.Art.ParkingChassis;
using static Tarnwel.Art.RobotChassis;
using static Tarnwel.Art.Shapes;
using static Tarnwel.Art.WalkerKit;

namespace Tarnwel.Art;

/// <summary>
/// Robots' chassis that hover, on a single frame. One that stands puts out its feet, and comes down on them for work. The fire
/// below is painted in HoverFlames.
/// </summary>
static class HoverChassis
{
    /// <summary>Pixels from the middle of a chassis to its outer nozzles, and from the ground to their mouths.</summary>
    public const int JetsAt = 9, JetMouth = 6, CushionMouth = 3;

    public static readonly Sheet[] Sheets =
    [
        .. Jets("chassis_worker_hover", Worker, mount: 18),
        .. Cushion("chassis_garden_hover", Gardener, mount: 9),
        .. Jets("chassis_jet", Soldier, mount: 18),
    ];

    /// <summary>Two jets beside the belly.</summary>
    static Sheet[] Jets(string name, Livery livery, int mount) => Family(name, mount, (p, _, down) =>
    {
        Feet(p, livery, down);
        Belly(p, mount, livery, deep: 10);
        foreach (int side in (int[])[-1, 1]) Jet(p, livery, side * JetsAt);
    }, (p, view) =>
    {
        // Near the middle of the turn the jets come to stand one behind the other; the outer ones stay over their flames.
        float apart = view.Frontal ? JetsAt : 6;
        if (!view.Frontal) Pair(-apart);
        TurnedBelly(p, view, mount, livery, deep: 10);
        if (view.Frontal) Pair(-apart);
        Pair(apart);

        void Pair(float across)
        {
            foreach (int along in (int[])[-1, 1]) Jet(p, livery, MathF.Round(view.X(along * JetsAt, across)));
        }
    }, walk: 1);

    /// <summary>The gardeners' chassis, which is lower, has an air cushion.</summary>
    static Sheet[] Cushion(string name, Livery livery, int mount) => Family(name, mount, (p, _, down) =>
    {
        Belly(p, mount, livery, deep: 5);
        Edged(p, Pod(V(0, 5), 16, 2.6f, boxy: 3), livery.Trim.Brighter(.5f));
        Runner(p, down);
    }, (p, view) =>
    {
        TurnedBelly(p, view, mount, livery, deep: 5);
        Edged(p, Pod(V(0, 5), float.Lerp(14, 16, view.Wide), 2.6f, boxy: 3), livery.Trim.Brighter(.5f));
    }, walk: 1);

    static void Jet(Piece p, Livery livery, float x)
    {
        var jet = Edged(p, Tapered(V(x, 16), V(x, JetMouth), (Share: 0, Half: 2), (.3f, 4.4f), (.75f, 4.6f), (1, 3.6f)),
            livery.Trim.Brighter(1));
        p.Coat(jet.And(Rows(JetMouth, 8)), Ramp.SteelLight.Darker(.5f));
        p.Coat(jet.And(Rows(11, 12)), Ramp.Ivory);
    }

    /// <summary>Two feet that swing out of the belly, between the jets.</summary>
    /// <param name="share">How far they are out, 0 to 1.</param>
    static void Feet(Piece p, Livery livery, float share)
    {
        if (share == 0) return;
        float high = MathF.Round(7 * (1 - share)) + 1;
        foreach (int side in (int[])[-1, 1])
        {
            float x = side * (share < .5f ? 2 : 3);
            p.Mark(Box(side * 2.5f - .5f, high, 1, 10 - high), Ramp.SteelLight.Brighter(1));
            Edged(p, Box(x - 2, high, 4, 2), livery.Trim.Brighter(1));
        }
    }

    /// <summary>A sledge's runner below the cushion.</summary>
    /// <param name="share">How far it is out, 0 to 1.</param>
    static void Runner(Piece p, float share)
    {
        if (share == 0) return;
        float high = share < .6f ? 2 : 1;
        foreach (int x in (int[])[-7, 5]) p.Mark(Box(x, high, 2, 3 - high), Ramp.SteelLight.Brighter(1));
        p.Mark(Box(-12, high, 24, 1).Or(Box(-13, high + 1, 1, 1)).Or(Box(12, high + 1, 1, 1)), Ramp.Copper.Brighter(1));
    }
}
