using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>A wide rubber track around five wheels. A link that touches the ground stays where it is while the machine goes on.</summary>
static class RubberTrack
{
    /// <summary>The length of a link, and how many there are.</summary>
    public const int Link = 16;
    const int Links = 9;

    /// <summary>The middle of the belt, four points for each pixel of its way: along the ground to the rear, up, and back above the wheels.</summary>
    static readonly (Vector2 At, Vector2 Out)[] Belt = Wind([(V(-13, 10), 7), (V(13, 10), 7), (V(25.5f, 13), 6.5f), (V(-25.5f, 13), 6.5f)]);

    /// <summary>A belt drawn tight around wheels.</summary>
    static (Vector2, Vector2)[] Wind((Vector2 At, float R)[] wheels)
    {
        var way = new List<(Vector2 At, Vector2 Out)>();
        for (int i = 0; i <= 720; i++)
        {
            var (sin, cos) = MathF.SinCos(-MathF.PI / 2 - i * MathF.Tau / 720);
            var (at, r) = wheels.MaxBy(w => w.At.X * cos + w.At.Y * sin + w.R);
            var next = at + V(cos, sin) * r;
            if (way.Count > 0)
                for (var from = way[^1].At; (next - from).Length() > .25f; way.Add((from, V(cos, sin)))) from += Vector2.Normalize(next - from) * .25f;
            else way.Add((next, V(cos, sin)));
        }
        return [.. way];
    }

    public static void Paint(Canvas c, Vector2 foot, float planted, int shift)
    {
        c.Paint(Slab([.. Belt.Where((_, i) => i % 8 == 0).Select(b => foot + b.At)]), Ramp.Hose, -1, Join.None);
        foreach (var (x, y) in ((int, int)[])[(-25, 13), (25, 13), (-12, 10), (0, 10), (12, 10)]) Wheel(c, foot + V(x, y), planted, shift);
        for (int i = 0; i < Belt.Length; i++)
        {
            var (at, facing) = Belt[i];
            float on = (i / 4f + planted + Link * Links * 2) % Link;
            int light = (facing.Y > .4f ? 1 : 0) + shift;
            for (int k = on < 9 ? 2 : 0; k >= -2; k--)
                c.Dot(foot.X + at.X + facing.X * (k + .5f), foot.Y + at.Y + facing.Y * (k + .5f), Ramp.SteelDark, k > 0 ? 3 + light : on >= 15 ? 0 : on is > 1 and < 8 && k == -1 ? 3 : 1 + light);
        }
    }

    /// <summary>A road wheel turns once in 32 pixels. Its two bolts are far enough apart to show which way.</summary>
    static void Wheel(Canvas c, Vector2 at, float planted, int shift)
    {
        const float r = 32 / MathF.Tau;
        c.Paint(Ball(at, r), Ramp.SteelDark, shift + 1, Join.Deep);
        c.Paint(Ball(at, r - 1).Flat(), Ramp.Light, shift, Join.None);
        for (int i = 0; i < 2; i++)
        {
            var (sin, cos) = MathF.SinCos(planted / r + i * MathF.PI);
            c.Dot(at.X + cos * 2.7f, at.Y + sin * 2.7f, Ramp.SteelDark, 1);
        }
        c.Paint(Box(at.X - 1, at.Y - 1, 2, 2), WinterRamps.Signal, shift, Join.None);
    }
}
