using static Tarnwel.Art.Form;
using static Tarnwel.Art.NewRolling;
using static Tarnwel.Art.Shapes;
using static Tarnwel.Art.WalkerKit;

namespace Tarnwel.Art;

/// <summary>Robots' chassis that hover, in the second look. The fire below is painted in HoverFlames.</summary>
static class NewHovers
{
    /// <summary>Pixels from the middle of the workers' chassis to its nozzles.</summary>
    public const int JetsAt = 14;

    /// <summary>Pixels from the ground to where the fire begins: at the workers' nozzles, and in the gardeners' flower.</summary>
    public const int JetMouth = 7, BloomMouth = 6;

    public static readonly Sheet[] Sheets =
    [
        .. Family("chassis_worker_hover_new", high: 15, walk: 1, Jets),
        .. Family("chassis_garden_hover_new", high: 20, walk: 1, Bloom),
    ];

    /// <summary>The workers': two round turbines. Parked, a foot comes down between them.</summary>
    static void Jets(Piece p, Look look)
    {
        var view = look.View;
        float apart = view.Frontal ? JetsAt : 6;
        if (look.Turns && !view.Frontal) Pair(-apart);
        if (look.Parked > 0)
        {
            float high = MathF.Round(6 * (1 - look.Parked)) + 1;
            Edged(p, Box(-1, high, 2, 10 - high), Ramp.SteelLight.Brighter(1));
            Edged(p, Chamfer(-5, high, 10, 3, cut: 2), RobotRamps.Boots.Brighter(1));
        }
        NewKit.Hips(p, mount: 15);
        if (view.Frontal) Pair(-apart);
        Pair(apart);

        void Pair(float across)
        {
            foreach (int along in (int[])[-1, 1]) Jet(MathF.Round(view.X(along * JetsAt, across)));
        }

        void Jet(float x)
        {
            Edged(p, Drum(x - 4, JetMouth, 8, 3), Ramp.SteelDark.Brighter(1));
            var ball = Edged(p, Pod(V(x, 13), 6.4f, 5.2f, boxy: 2.2f), RobotRamps.Overall.Brighter(1));
            p.Coat(ball.And(Box(x + 1, 0, 9, 30)), Ramp.Ivory.Brighter(.5f));
            p.Mark(Box(x - 4, 13, 8, 1), Ramp.Rubber);
        }
    }

    /// <summary>The gardeners': a flower that hangs down, with fire in it. Parked, it opens, and its petals are feet.</summary>
    static void Bloom(Piece p, Look look)
    {
        float wide = float.Lerp(7, 18, look.Parked), low = float.Lerp(5, 3, look.Parked);
        NewKit.Hips(p, mount: 20);
        // Six petals, which go round as it turns. Those that are farther from the viewer come first.
        var places = Enumerable.Range(0, 6).Select(i => Toward((2 * i + look.View.Frame + 1) * MathF.PI / 6));
        foreach (var (x, depth) in places.OrderByDescending(at => at.Y).Select(at => (at.X, at.Y)))
        {
            Vector2 root = V(x * 4, 15), tip = V(x * wide, low + depth * 2);
            var petal = Tapered(root, tip, (Share: 0, Half: 2), (.55f, 3.6f), (.8f, 3), (1, .6f));
            Edged(p, petal, Ramp.Ivory.Brighter(1 - depth * .5f));
            p.Brighten(Capsule(Vector2.Lerp(root, tip, .5f), Vector2.Lerp(root, tip, .85f), .5f), by: -1);
        }
        Edged(p, Pod(V(0, 16), 7, 3.5f, 2.5f), Ramp.Leaf.Brighter(1));
    }
}
