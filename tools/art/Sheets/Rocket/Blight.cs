using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>
/// What the pollen ribbons leave on the rocket. Frame k is the growth after k + 1 ribbons and holds all that came before. The
/// game lets each patch run down from its highest pixel, so patches are smears with drips below them.
/// </summary>
static class Blight
{
    static readonly Ramp Mould = new(0x481446, 0x8C2268, 0xD03C88, 0xFF94C0);

    /// <summary>
    /// For each ribbon the smears that it leaves: a middle in the rocket's own coordinates, half a length, a slope.
    /// </summary>
    static readonly (int X, int Y, int Half, float Slope)[][] Smears =
    [
        [(-3, 226, 17, .35f), (27, 166, 10, -.3f), (-22, 72, 20, .2f)],
        [(-26, 198, 11, .5f), (16, 150, 22, -.15f), (52, 46, 6, -.6f)],
        [(22, 203, 12, -.45f), (-24, 126, 15, .3f), (33, 68, 16, -.35f), (-53, 38, 5, .3f)],
        [(-14, 165, 22, .12f), (17, 104, 19, -.25f), (-43, 62, 9, .7f)],
    ];

    public static readonly Sheet Sheet = new("rocket_blight", SeedRocket.Wide, SeedRocket.High, Smears.Length,
        foot: (SeedRocket.Wide / 2, 0), Paint, outlined: false);

    static void Paint(Canvas c, int frame)
    {
        var growth = new Piece(-SeedRocket.Wide / 2, 0, SeedRocket.Wide, SeedRocket.High);
        foreach (var (x, y, half, slope) in Smears.Take(frame + 1).SelectMany(ribbon => ribbon))
            Smear(growth, x, y, half, slope);
        growth.Put(c, relief: 0);
        var hull = SeedRocket.Whole[0];
        c.Repaint((x, y, ramp) => hull.Has(V(x, y)) ? ramp : null);
    }

    /// <summary>A crust, thickest in the middle, with pink blisters on it, a few long runs below and spores around.</summary>
    static void Smear(Piece p, int x, int y, int half, float slope)
    {
        float Chance(int i, int what) => Noise.Hash(i, what, x * 31 + y);
        Vector2 Along(float at) => V(x + at, y + at * slope);
        float Thick(float at) => (1.5f + half * .24f) * (1.1f - MathF.Abs(at) / half);

        // Spores, runs, crust and blisters.
        for (int i = 0; i < half / 4; i++)
            p.Mark(Ball(Along((Chance(i, 1) * 2.4f - 1.2f) * half) + V(0, Chance(i, 2) * 20 - 11), .6f + Chance(i, 3) * .7f),
                Mould);
        for (int at = 3 - half; at < half - 2; at += 3 + (int)(Chance(at, 4) * 6))
        {
            var (top, fall) = (Along(at), 4 + Thick(at) * (1 + 6 * MathF.Pow(Chance(at, 5), 2)));
            p.Mark(Capsule(top, top - V(0, fall), 2.2f, .7f).Or(Ball(top - V(0, fall), 1.3f, 1.9f)), Mould.Darker(.5f));
        }
        for (int at = -half; at <= half; at += 2)
            p.Mark(Ball(Along(at) + V(0, (Chance(at, 6) - .5f) * Thick(at)), 1 + Thick(at) * (.5f + .6f * Chance(at, 7))), Mould);
        for (int at = 4 - half; at < half - 3; at += 5)
            if (Chance(at, 8) < .6f)
                p.AddSmooth(Ball(Along(at) + V(0, Chance(at, 9) * 3 - 1), 1 + Thick(at) * .22f), Ramp.Maw.Brighter(1));
    }
}
