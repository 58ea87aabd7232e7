using static Tarnwel.Art.Form;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>
/// A belt that climbs to a high driving wheel. A link that touches the ground stays where it is while the machine goes on.
/// </summary>
static class RubberTrack
{
    /// <summary>The length of a link; the belt is eight of them long.</summary>
    public const int LinkLength = 16;

    /// <summary>The wheels around which the belt runs, and x of the small ones that stand on its lower half.</summary>
    static readonly (Vector2 At, float R)[] wheels = [(V(-23.5f, 8), 6), (V(-14, 18), 6.5f), (V(17, 9), 7)];
    static readonly int[] rollers = [-11, -3, 5];

    /// <summary>
    /// The middle of the belt, four points for each pixel of its way: from the rear wheel's foot up, forward, down, and back.
    /// </summary>
    static readonly (Vector2 At, Vector2 Out)[] belt = TraceBelt();

    /// <param name="way">Pixels that the machine has moved forward.</param>
    public static void Paint(Canvas c, float way)
    {
        var p = new Piece(-34, 0, 70, 30);
        p.Mark(Slab([.. belt.Where((_, i) => i % 8 == 0).Select(b => b.At)]), Ramp.Rubber.Darker(1));
        p.Add(Poly(-22, 6, -15, 19, 17, 10, 17, 6), Ramp.Steel);
        foreach (int x in rollers) WalkerKit.Hub(p, V(x, 7), 3.6f, brighter: .5f);
        foreach (var (at, r) in wheels) Wheel(p, at, r - 1.2f, way);
        p.Put(c, relief: 0);
        float links = MathF.Round(belt.Length / 4f / LinkLength);
        for (int i = 0; i < belt.Length; i++)
            Cleat(c, belt[i].At, belt[i].Out, i * links * LinkLength / belt.Length - way % LinkLength + LinkLength);
    }

    /// <summary>A wheel with three bolts, which turns once while the track moves by two links.</summary>
    public static void Wheel(Piece p, Vector2 at, float r, float way)
    {
        p.Add(Ball(at, r).Flat(), Ramp.Ivory.Brighter(.5f));
        p.Mark(Ball(at, 2), WinterRamps.SignalOrange);
        for (int i = 0; i < 3; i++)
        {
            var (sin, cos) = MathF.SinCos((i / 3f - way / (2 * LinkLength)) * MathF.Tau);
            p.Dot(at.X + cos * (r - 1.8f), at.Y + sin * (r - 1.8f), Ramp.SteelDark, Tone.Shadow);
        }
    }

    /// <summary>The belt at one point of its way. Every second cleat is pale, so that the eye can follow it at speed.</summary>
    /// <param name="facing">Direction out of the belt.</param>
    /// <param name="along">Pixels along the belt from the start of any link.</param>
    public static void Cleat(Canvas c, Vector2 at, Vector2 facing, float along)
    {
        // A link carries two cleats, one in each half. The first is the pale one.
        const float CleatLength = 4.5f;
        float on = along % LinkLength;
        bool cleat = on % (LinkLength / 2) < CleatLength, pale = on < CleatLength;
        int lit = facing.Y > .3f ? 1 : 0;
        for (int k = cleat ? 1 : 0; k >= -1; k--)
        {
            var dot = at + facing * (k + .5f);
            c.Dot(dot.X, dot.Y, pale && k >= 0 ? Ramp.SteelLight : Ramp.SteelDark, (k < 0 ? 1 : 2) + lit);
        }
    }

    static (Vector2, Vector2)[] TraceBelt()
    {
        var way = new List<(Vector2 At, Vector2 Out)>();
        for (int i = 0; i <= 720; i++)
        {
            var (sin, cos) = MathF.SinCos(-MathF.PI / 2 - i * MathF.Tau / 720);
            var (at, r) = wheels.MaxBy(w => w.At.X * cos + w.At.Y * sin + w.R);
            var next = at + V(cos, sin) * r;
            if (i == 0) way.Add((next, V(cos, sin)));
            while ((next - way[^1].At).Length() > .25f)
                way.Add((way[^1].At + Vector2.Normalize(next - way[^1].At) * .25f, V(cos, sin)));
        }
        return [.. way];
    }
}
