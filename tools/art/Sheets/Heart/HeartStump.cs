using static Tarnwel.Art.Form;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>
/// The last tree as it is found: a stump in the ruined machine, with one living shoot that nods in the wind. Height 0 is the
/// machine's deck. While the machine is repaired, earth is heaped around the stump, until only the shoot looks out.
/// </summary>
static class HeartStump
{
    const int Frames = 12;

    public static readonly Sheet Sheet = new("plinth_stump", 76, 84, Frames, foot: (38, 14), (c, frame) =>
    {
        Stump(c);
        Shoot(c, V(2, 20), nod: MathF.Sin(frame * MathF.Tau / Frames));
    });

    static void Stump(Canvas c)
    {
        // Roots that grip the bed, then the trunk, torn higher on its left.
        foreach (var (x, y) in ((float, float)[])[(-31, 1), (30, 0), (-21, -6), (22, -6)])
            c.Paint(Horn(V(MathF.Sign(x) * 8, 9), V(x * .62f, 8), V(x, y), 6, 2), Ramp.Bark, Relief.Strong);
        c.Paint(Poly(-22, -12, -17, 4, -14, 10, -14, 25, -12, 34, -9, 29, -7, 31, -5, 24, 14, 20, 14, 10, 18, 4, 23, -12)
            .Carved(p => -p.X * p.X / 22), Ramp.Bark);
        for (int x = -14; x < 16; x += 4)
            for (int y = 2 + (int)(Noise.Roll(x, 1, seed: 201) * 5); y < 11 + Noise.Roll(x, 2, seed: 201) * 6; y++)
            {
                int groove = x + (int)(Noise.At(x, y * .16f, seed: 202) * 2.4f) + (y < 7 ? Math.Sign(x) : 0);
                c.Brighten(groove, y, by: -2);
                c.Brighten(groove + 1, y, by: 1);
            }

        // The wood inside is pale, with its rings.
        c.Paint(Poly(-12, 31, -12, 20, -4, 18, -6, 25, -8, 28, -9, 26).Flat(), HeartRamps.Wood, Relief.None);
        c.Paint(Ball(V(1, 20), 13, 4.4f).Flat(), HeartRamps.Wood.Brighter(1), Relief.Soft);
        c.Paint(Ball(V(1, 20), 9.4f, 3).Less(Ball(V(1, 20), 7.6f, 2)).Flat(), HeartRamps.Wood.Darker(1), Relief.None);
    }

    /// <summary>Two broad leaves, as on the sign of the base, and two young ones.</summary>
    static void Shoot(Canvas c, Vector2 foot, float nod)
    {
        float sway = MathF.Round(nod * 1.4f);
        Vector2 knot = foot + V(-1, 9), neck = foot + V(1 + sway * .5f, 19);
        c.Paint(Horn(foot, knot, neck, 2.6f, 1.6f), HeartRamps.Shoot.Darker(1), Relief.None);
        Leaf(c, knot, knot + V(10, 3), half: 2.2f, brighter: 0);
        Leaf(c, neck, neck + V(3 + sway, 12), half: 2.6f, brighter: 1);
        Leaf(c, neck + V(0, -1), neck + V(-17 + sway * .5f, 8 + sway), half: 4.2f, brighter: 1);
        Leaf(c, neck, neck + V(17 + sway * .5f, 5 - sway), half: 4.4f, brighter: 0);
    }

    /// <summary>A pointed blade that is broadest before its middle, with a pale rib.</summary>
    /// <param name="half">Half its width in pixels.</param>
    /// <param name="brighter">Tones by which it is lighter.</param>
    static void Leaf(Canvas c, Vector2 from, Vector2 to, float half, int brighter)
    {
        Vector2 way = to - from, side = Vector2.Normalize(V(-way.Y, way.X)) * half;
        Vector2 At(float t, float aside) => from + way * t + side * aside;
        c.Paint(Slab(from, At(.2f, .75f), At(.45f, 1), At(.75f, .65f), to, At(.8f, -.4f), At(.5f, -.85f), At(.2f, -.6f)),
            HeartRamps.Shoot.Brighter(brighter), Relief.Soft);
        c.Line(At(.12f, 0), At(.8f, 0), HeartRamps.Shoot, Tone.High);
    }
}
