using static Tarnwel.Art.CreatureRamps;
using static Tarnwel.Art.Form;
using static Tarnwel.Art.Mass;
using static Tarnwel.Art.NightKit;

namespace Tarnwel.Art;

/// <summary>
/// A dead tree on four stilts with an owl's mask. Its tail is a crane, hung with moss, that ends in a hook of bone.
/// </summary>
sealed record GrappleBody
{
    static readonly Skin Twig = SkinOf(Driftwood).Lightened(.2f), Bark = Twig.Bark(4.5f);

    /// <summary>Hip, knee and the foot's x of each leg: fore and hind on the far side, then on the near side.</summary>
    static readonly (Vector2 Hip, Vector2 Knee, float Foot)[] Legs =
        [(V(7, 26), V(22, 19), 22), (V(-10, 26), V(-18, 16), -14), (V(5, 29), V(-1, 16), 8), (V(-9, 27), V(-26, 23), -28)];

    /// <summary>Pixels by which the trunk is moved, and radians by which it is tilted back about its hips.</summary>
    public Vector2 Shift;
    public float Tilt;

    /// <summary>
    /// Hook: where the hook joins the tail. Swing: radians by which it is swung up. HookSide: the side to which it reaches, 1 for
    /// right and −1 for left.
    /// </summary>
    public Vector2 Hook = V(9, 69);
    public float Swing, HookSide = 1;

    /// <summary>1 to the right, 0 towards the viewer, −1 to the left.</summary>
    public float Facing = 1;

    /// <summary>How far each foot is from where it rests.</summary>
    public Func<int, Vector2> Foot = _ => default;

    /// <summary>A pose between two others, in trunk and hook. The feet rest, and it faces right.</summary>
    public static GrappleBody Mix(GrappleBody a, GrappleBody b, float k) => new()
    {
        Shift = Vector2.Lerp(a.Shift, b.Shift, k), Tilt = float.Lerp(a.Tilt, b.Tilt, k),
        Hook = Vector2.Lerp(a.Hook, b.Hook, k), Swing = float.Lerp(a.Swing, b.Swing, k),
    };

    public void Paint(Canvas c)
    {
        Stilt(c, leg: 0, Twig.Far(), thick: 2.4f);
        Stilt(c, leg: 1, Twig.Far(), thick: 2.4f);
        var tail = Tail();
        var trunk = Limb(Knot(On(16, 34), 4), Knot(On(7, 31), 6.5f), Knot(On(-4, 28), 7.5f), Knot(tail(0), 6),
            Knot(tail(.2f), 4.2f), Knot(tail(.4f), 3.2f), Knot(tail(.6f), 2.7f), Knot(tail(.8f), 2.4f), Knot(Hook, 2.6f));
        c.Grow(trunk, Bark);
        Growth(c, tail);
        Claw(new(c, Matrix3x2.CreateRotation(Swing) * Matrix3x2.CreateScale(HookSide, 1)
            * Matrix3x2.CreateTranslation(Vector2.Round(Hook))));
        Stilt(c, leg: 3, Twig, thick: 3.8f);
        Stilt(c, leg: 2, Twig, thick: 3.8f);
        // The head is painted for a resting trunk, with its middle near this point, and moves along with that.
        Vector2 rest = V(18, 33), now = On(rest.X, rest.Y);
        Head(((Pose)c).Moved(now.X - rest.X, now.Y - rest.Y));
    }

    /// <summary>Where a point of the resting trunk is now.</summary>
    Vector2 On(float x, float y) =>
        Vector2.Transform(V(x, y), Matrix3x2.CreateRotation(Tilt, V(-10, 27))) * V(Facing, 1) + Vector2.Round(Shift);

    /// <summary>An arch from the rump to the hook.</summary>
    Func<float, Vector2> Tail()
    {
        Vector2 root = On(-16, 32), rise = On(-34 + 22 * Math.Max(0, -HookSide * Facing), 66);
        float span = Math.Clamp(Vector2.Distance(root, Hook) * .62f, 26, 38);
        var lead = Hook - V(HookSide * MathF.Cos(Swing * .8f), MathF.Sin(Swing * .8f)) * span;
        return t => (1 - t) * (1 - t) * ((1 - t) * root + 3 * t * rise) + t * t * (3 * (1 - t) * lead + t * Hook);
    }

    void Stilt(Canvas c, int leg, Skin skin, float thick)
    {
        var (hip, knee, x) = Legs[leg];
        // Seen from the front, the feet stand in other places than from the side.
        float side = float.Lerp(Facing, leg is 0 or 3 ? .5f : -.9f, 1 - Math.Abs(Facing));
        var (top, foot) = (On(hip.X, hip.Y), V(x * side, 0) + Foot(leg));
        // The lower the hip is above the foot, the more the knee sticks out.
        float fold = Math.Clamp(28 / Math.Max(14, top.Y - foot.Y), .6f, 1.5f);
        var bend = (knee - (hip + V(x, 0)) / 2) * V(Facing, 1) * fold;
        c.Grow(Leg(Knot(top, thick), Knot((top + foot) / 2 + bend, thick * .76f), Knot(foot, .8f)), skin,
            seamless: leg < 2 ? Canvas.Unrooted : 2);
    }

    /// <summary>Snags on the outside of the tail, moss under its arch, and the crack through which its heart glows.</summary>
    void Growth(Canvas c, Func<float, Vector2> tail)
    {
        foreach (float t in (float[])[.18f, .42f, .68f])
        {
            Vector2 at = tail(t), along = Vector2.Normalize(tail(t + .02f) - at), off = V(-along.Y, along.X) * HookSide;
            c.Grow(Limb(Knot(at + off * 2, 1.8f), Knot(at + off * 6 + along, 1.1f), Knot(at + off * 9 + along * 5, .5f)), Twig,
                seamless: 2);
        }
        foreach (var (t, hang) in ((float, float)[])[(.55f, 7), (.67f, 11), (.79f, 6)])
            c.Grow(Limb(Knot(tail(t) - V(0, 2), 1.6f), Knot(tail(t) - V(-.5f, 5), 1.1f), Knot(tail(t) - V(0, 3 + hang), .5f)),
                SkinOf(Bog).Lightened(.2f).Fur(length: 3, shag: 1), relief: Relief.Soft);
        var heart = Vector2.Round(tail(.07f));
        c.Face((int)heart.X - 2, (int)heart.Y - 4, ".#...", "#p#..", "#p#..", "#Pp#.", "#pP#.", ".#p#.", ".#pm#", "..#m#",
            "...#.");
    }

    /// <summary>The hook of bone, a thin spur over it, and the knot that holds both on the tail.</summary>
    static void Claw(Pose c)
    {
        c.Grow(Limb((X: 3, Y: 0, Radius: 2), (11, 6, 1.8f), (17, 5, 1.2f), (21, 1, .5f)), SkinOf(Pale).Far());
        c.Grow(Limb((1, 0, 3.2f), (12, -2, 3.4f), (22, -8, 3.2f), (22, -16, 2.4f), (15, -17, 1.6f), (12, -11, .5f)), Mask.Wet());
        c.Grow(Egg(0, 0, 3, 4.4f), Twig.Rings(step: 2.4f));
    }

    /// <summary>A round head with two antlers and the owl's mask.</summary>
    static void Head(Pose c)
    {
        c.Grow(Limb((14, 38, 1.6f), (10, 44, 1), (11, 49, .5f)).Melt(Limb((10, 44, 1), (5, 46, .5f)), over: 1), Twig);
        c.Grow(Limb((23, 38, 1.6f), (27, 42, 1), (27, 46, .5f)), Twig.Far());
        c.Grow(Egg(17.5f, 33, 9, 8.4f), Bark);
        c.Grow(Shape((19.5f, 38), (24, 40), (27, 35), (25, 28), (20, 21), (14, 27), (11, 35), (14, 40)), Mask);
        c.Face(13, 26,
            ".##.......##.",
            "####2...2###.",
            "##*p#...#*p#.",
            "##pp#...#pp#.",
            "2###2...2##2.",
            ".2#2..2..#...",
            "..2...2......",
            "......##.....",
            "......##.....",
            "......2#.....");
    }
}
