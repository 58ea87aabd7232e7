using static Tarnwel.Art.Form;
using static Tarnwel.Art.NewRolling;
using static Tarnwel.Art.Shapes;
using static Tarnwel.Art.WalkerKit;

namespace Tarnwel.Art;

/// <summary>Robots' chassis with tracks in the second look.</summary>
static class NewTracks
{
    public static readonly Sheet[] Sheets =
    [
        .. Family("chassis_worker_tracks_new", high: 13, walk: 3, Sledge),
        .. Family("chassis_garden_tracks_new", high: 16, walk: 8, Clogs),
    ];

    /// <summary>The workers' belt, which moves on by a pixel in each frame, and the gardeners' two belts, by 2 pixels.</summary>
    static readonly Belt Runner = new(radius: 4, pitch: 3, V(-13, 4), V(13, 4), V(16, 7), V(-16, 7)),
        Heel = Clog(-11), Toe = Clog(11);

    static Belt Clog(int x) => new(radius: 3.6f, pitch: 8, V(x - 5.5f, 3.6f), V(x + 5.5f, 3.6f), V(x * .9f, 9.5f));

    /// <summary>The workers': a low shell over two belts. Parked, it lets its skirt down to the ground.</summary>
    static void Sledge(Piece p, Look look)
    {
        var view = look.View;
        if (look.Turns) Track(p, look, Runner, across: -8, look.Frame);
        Track(p, look, Runner, across: 8, look.Frame);
        NewKit.Hips(p, mount: 13);
        float drop = MathF.Round(4 * look.Parked);
        var skirt = Chamfer(-15, 5 - drop, 30, 5, cut: 0, cutBelow: 2);
        if (drop > 0) Edged(p, view.Thick(skirt, -11, 11), RobotRamps.Boots.Brighter(.5f));
        Shell(p, view, Pod(V(0, 5), 17.5f, 7.4f, boxy: 2.8f).And(Rows(5, 30)), half: 11, RobotRamps.Overall.Brighter(.5f));
        if (!view.Frontal) foreach (int x in (int[])[-12, -9, -6])
            p.Mark(view.Seen(Box(x, 7, 1.5f, 3), 11), RobotRamps.Overall.Darker(1));
        Headlamp(p, view, 13, 8);
    }

    /// <summary>
    /// The gardeners': a pair of triangles on either side, with leaves for mudguards. Parked, it spreads its leaves to the sun.
    /// </summary>
    static void Clogs(Piece p, Look look)
    {
        if (look.Turns) Pair(-8);
        NewKit.Hips(p, mount: 16);
        Pair(8);

        void Pair(float across)
        {
            foreach (var belt in (Belt[])[Heel, Toe])
            {
                Track(p, look, belt, across, 2 * look.Frame);
                if (!look.View.Frontal)
                    p.Mark(look.View.Seen(belt.Inside(2.6f), across + 3.5f), Ramp.Ivory.Brighter(1));
            }
            if (look.View.Frontal) return;
            foreach (int side in (int[])[-1, 1])
                Leaf(p, look.View, V(side * 6, 13), Vector2.Lerp(V(side * 20, 7), V(side * 22, 14), look.Parked), across + 3.5f);
        }
    }

    static void Leaf(Piece p, TurnView view, Vector2 stalk, Vector2 tip, float across)
    {
        var leaf = Tapered(stalk, tip, (Share: 0, Half: 1), (.35f, 3), (.65f, 2.6f), (1, .4f));
        Edged(p, view.Seen(leaf, across), Ramp.Leaf.Brighter(1));
        p.Brighten(view.Seen(Capsule(stalk, Vector2.Lerp(stalk, tip, .8f), .5f), across), by: -1);
    }

    /// <param name="across">Pixels from the chassis' middle to the track's, towards the viewer.</param>
    /// <param name="rolled">Pixels by which the belt has moved on.</param>
    static void Track(Piece p, Look look, Belt belt, float across, int rolled)
    {
        var (view, far, near) = (look.View, across - 3.5f, across + 3.5f);
        var tread = Edged(p, view.Thick(belt.Whole, far, near), Ramp.Gunmetal);
        if (look.Turns) for (int y = 0; y < 16; y += 4) p.Brighten(tread.And(Rows(y, y + 2)), by: 1);
        if (view.Frontal) return;
        p.Mark(view.Seen(belt.Whole, near), Ramp.Gunmetal.Darker(.5f));
        p.Brighten(view.Seen(belt.Lugs(rolled, thick: 2.6f), near), by: 1.5f);
        p.Mark(view.Seen(belt.Inside(2.6f), near), Ramp.Rubber);
    }
}
