using static Tarnwel.Art.Form;
using static Tarnwel.Art.FlightRamps;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>Parts that the rocket, the pod, the platform and the outposts have in common.</summary>
static class FlightFittings
{
    /// <summary>A round body. Its shaded side is darkest a little inside the edge, which gets some light back.</summary>
    public static Form AddRound(this Piece p, RoundBody s, Toned ramp, int relief = 2)
    {
        p.AddSmooth(s.Body, ramp, relief: relief);
        p.Brighten(s.Lying ? s.Stripe(-.84f, -.4f) : s.Stripe(.48f, .86f), -.5f);
        return s.Body;
    }

    /// <summary>A body that narrows downwards gets no key light; this rounds it by the shine of the planet.</summary>
    public static void Underlight(this Piece p, RoundBody s)
    {
        foreach (var (left, right) in ((float, float)[])[(-.9f, .2f), (-.66f, -.2f)]) p.Brighten(s.Stripe(left, right), .5f);
    }

    /// <summary>A ring of plates: a joint at its start, and riveted seams that follow the curve.</summary>
    /// <param name="seams">Places of the seams: −1 and 1 are the body's edges.</param>
    public static void PlateRing(this Piece p, RoundBody s, float from, float to, params float[] seams)
    {
        p.Brighten(s.Part(from, from + 1), -.5f);
        foreach (float seam in seams)
        {
            p.Brighten(s.Meridian(seam, from + 1, to), -.5f);
            for (float at = from + 3; at < to - 2; at += 4) p.Brighten(s.Meridian(seam, at, at + 1, beside: 2), -.5f);
        }
    }

    /// <summary>Two rods, thick enough to show light and shade, with a zigzag between them.</summary>
    public static void Girder(this Piece p, Vector2 a, Vector2 b, float deep, Toned ramp)
    {
        var side = Vector2.Normalize(V(a.Y - b.Y, b.X - a.X)) * deep / 2;
        int n = Math.Max(1, (int)((b - a).Length() / deep));
        for (int i = 0, s = 1; i < n; i++, s = -s)
            p.Mark(Rod(Vector2.Lerp(a, b, i / (float)n) + side * s, Vector2.Lerp(a, b, (i + 1f) / n) - side * s, .9f),
                ramp.Ramp.NoOutline.Brighter(ramp.Bright));
        foreach (int s in (int[])[-1, 1]) p.AddSmooth(Rod(a + side * s, b + side * s, 1.5f), ramp.Brighter(.5f));
    }

    /// <summary>A round window of a lit cabin.</summary>
    /// <param name="behind">Paints what is seen through it.</param>
    public static void Porthole(this Piece p, Vector2 at, float r, Action? behind = null)
    {
        bool small = r < 6;
        float rim = small ? 1.6f : 4;
        p.Add(Ball(at, r + rim).Flat(), small ? BlueSteel.Brighter(.5f) : Enamel.Brighter(1), relief: small ? 1 : 3);
        if (!small)
        {
            p.Mark(Ball(at, r + 1).Flat(), BlueSteel.Darker(1));
            // Bolts.
            for (int i = 0; i < 10; i++) p.Brighten(Ball(at + V(0, r + 2), .7f).Turned(at, i * MathF.Tau / 10), -1.5f);
        }
        p.Recess(Ball(at, r).Flat(), Ramp.WindowLight.Brighter(.5f), deep: small ? 1 : 3, () =>
        {
            p.Brighten(Ball(at + V(r * .2f, -r * .45f), r * .85f), .5f);
            p.Brighten(Ball(at + V(r * .2f, -r * .7f), r * .6f), .5f);
            behind?.Invoke();
        });
    }

    /// <summary>Two leaves on a stem, painted on: the mark of home.</summary>
    public static void Seedling(this Piece p, Vector2 root, float size, Toned ramp)
    {
        var fork = root + V(0, size * .42f);
        Form Leaf(float length, float turn) => new RoundBody((At: 0, Radius: .4f), (length * .45f, length * .27f), (length, .2f)).Body
            .Moved(fork.X, fork.Y).Turned(fork, turn);
        p.Coat(Leaf(size * .72f, turn: -.7f).Or(Leaf(size * .56f, turn: .95f)).Or(Box(root.X - 1, root.Y, 2, size * .5f)), ramp);
    }

    /// <summary>A lamp under a hood, looking down.</summary>
    public static void Floodlight(this Piece p, float x, float y, Ramp light, float lightScale = .5f)
    {
        p.Light(V(x, y + 1), radius: 1, light, lightScale: lightScale);
        p.Mark(Box(x - 3, y - 1, 6, 2), light.Brighter(2));
        p.Add(Chamfer(x - 4, y + 1, 8, 3, cut: 2), BlueSteel);
    }

    /// <summary>A dish that looks up, turned to the left by an angle.</summary>
    public static void Dish(this Piece p, Vector2 hub, float r, float turn)
    {
        var mouth = hub + V(0, r * .5f);
        Vector2 There(Vector2 q) => Vector2.Transform(q, Matrix3x2.CreateRotation(turn, hub));
        var bowl = Ball(mouth, r, r * .55f).And(Box(hub.X - r, hub.Y - r, 2 * r, r * 1.5f));
        p.Add(bowl.Turned(hub, turn), Enamel.Brighter(1), relief: 2);
        p.AddSmooth(Ball(mouth, r, r * .2f).Carved(q => MathF.Pow(q.X - hub.X, 2) / r / 2).Turned(hub, turn), Enamel.Brighter(1));
        foreach (int s in (int[])[-1, 0, 1])
            p.Wire(There(mouth + V(s * r * .75f, 0)), There(mouth + V(0, r * .7f)), BlueSteel, Tone.Lit);
        p.Mark(Ball(There(mouth + V(0, r * .7f)), 2), Red.Brighter(1));
        p.PivotPin(hub, 3);
    }
}
