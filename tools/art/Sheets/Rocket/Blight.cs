using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>
/// What the pollen ribbons leave on the rocket. Frame k is the growth after k + 1 ribbons and holds all that came before. The game
/// lets each patch run down from its highest pixel, so patches are blots with drips below them.
/// </summary>
static class Blight
{
    static readonly Ramp Mould = new(0x5C1450, 0xA82A78, 0xF0559C, 0xFFB4D4);

    /// <summary>For each ribbon its blots: the middle, in the rocket's own coordinates, and half the width.</summary>
    static readonly (int X, int Y, int Half)[][] Blots =
    [
        [(-4, 229, 9), (21, 196, 10), (-24, 143, 8), (19, 70, 9)],
        [(-22, 205, 9), (20, 150, 11), (-27, 66, 8), (50, 46, 4)],
        [(6, 214, 8), (-27, 173, 9), (-5, 109, 10), (-52, 42, 5), (39, 66, 5)],
        [(8, 171, 9), (25, 112, 8), (-25, 100, 7), (-4, 74, 10), (-41, 64, 5)],
    ];

    public static readonly Sheet Sheet = new("rocket_blight", SeedRocket.Wide, SeedRocket.High, Blots.Length, (SeedRocket.Wide / 2, 0),
        (c, frame) =>
        {
            var growth = new Piece(-SeedRocket.Wide / 2, 0, SeedRocket.Wide, SeedRocket.High);
            foreach (var (x, y, half) in Blots.Take(frame + 1).SelectMany(ribbon => ribbon)) Blot(growth, x, y, half);
            growth.Put(c, stands: 0);
            var hull = SeedRocket.Whole[0];
            c.Become((x, y, ramp) => hull.Has(V(x, y)) ? ramp : null);
        }, outlined: false);

    static void Blot(Piece p, int x, int y, int half)
    {
        float Chance(int i, int what) => Noise.Hash(i, what, x * 31 + y);
        var blot = Ball(V(x, y), half, half * .5f);
        for (int i = 0; i < half; i++)
            blot = blot.Or(Ball(V(x + (Chance(i, 1) * 2 - 1) * half, y + (Chance(i, 2) - .5f) * half * .7f), 1.8f + Chance(i, 3) * 2));
        for (int at = 2 - half; at < half - 1; at += 4)
        {
            float fall = half * (.6f + 2.2f * Chance(at, 4) * (1 - MathF.Abs(at) / (half + 2f)));
            blot = blot.Or(Drum(x + at - 1, y - fall, 2, fall)).Or(Ball(V(x + at, y - fall), 1.7f, 2.4f));
        }
        p.Add(blot.Moved(.6f, -1), Mould, -1.5f, 0, 0);
        p.Add(blot, Mould, .5f, 0);
        for (int i = 0; i < half / 3; i++)
        {
            var spore = V(x + (Chance(i, 5) * 1.4f - .7f) * half, y + (Chance(i, 6) - .4f) * half * .5f);
            p.Add(Ball(spore, 1.4f + Chance(i, 7)), BornRamps.Pale, .5f, 1, 0);
        }
    }
}
