using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>What rain and thunder leave on the screen for a moment: four shapes of lightning, and the crown of a drop.</summary>
static class Storms
{
    const int High = 330, Wide = 264;

    /// <summary>Frames of a bolt.</summary>
    const int Moments = 8;

    public static readonly Sheet[] Bolts = [.. Enumerable.Range(0, 4).Select(shape =>
        new Sheet($"bolt_{shape}", Wide, High, Moments, foot: (Wide / 2, 3), (c, moment) => Strike(c, shape, moment),
            outlined: false))];

    /// <summary>The splash of a raindrop, which opens into a crown and falls back.</summary>
    public static readonly Sheet Splash = new("splash", 13, 8, frames: 5, foot: (6, 1), (c, moment) =>
    {
        string[][] crowns =
        [
            ["....4....", "...343..."],
            ["....4....", "..3.4.3..", "..23432.."],
            [".3.....3.", "..3.4.3..", "..2.3.2..", "..23432.."],
            ["3.......3", ".2..3..2.", ".........", ".2.232.2."],
            ["2.......2", ".........", ".........", "1..2.2..1"],
        ];
        c.ToneRows(V(-4, 0), Ramp.Rain, crowns[moment]);
    }, outlined: false);

    /// <summary>
    /// For each moment the trunk's width in pixels, the share of its branches that glow, and its tone: it strikes, dims, and
    /// strikes again.
    /// </summary>
    static readonly (int Trunk, float Branches, int Tone)[] Life =
    [
        (3, 1, Tone.High), (4, 1, Tone.High), (2, .7f, Tone.Lit), (1, .4f, Tone.Base),
        (3, .8f, Tone.High), (2, .5f, Tone.Lit), (1, .2f, Tone.Base), (1, 0, Tone.Shadow),
    ];

    static void Strike(Canvas c, int shape, int moment)
    {
        var (trunk, branches, tone) = Life[moment];
        var way = Way(V(0, 0), length: High - 8, seed: shape * 31, V((shape - 1.5f) * .16f, 1));
        for (int branch = 0; branch < 7; branch++)
        {
            if (Noise.Hash(branch, shape, seed: 5) >= branches) continue;
            int from = (int)(way.Count * (.22f + .1f * branch));
            float side = Noise.Hash(branch, shape, seed: 6) < .5f ? -1 : 1, length = 22 + 38 * Noise.Hash(branch, shape, seed: 7);
            Draw(c, Way(way[from], length, seed: shape * 31 + branch + 1, V(side * .9f, -.8f)),
                thick: 1, Math.Max(tone - 1, Tone.Shadow));
        }
        Draw(c, way, trunk, tone);
    }

    /// <summary>The points of a bolt: short straight pieces, each leaning another way.</summary>
    /// <param name="length">Pixels from its beginning up or down to its end.</param>
    /// <param name="toward">Direction in which it goes on the whole; Y is above 0 for up.</param>
    static List<Vector2> Way(Vector2 at, float length, int seed, Vector2 toward)
    {
        var way = new List<Vector2> { at };
        for (int i = 0; length > 0; i++)
        {
            float step = 5 + 9 * Noise.Hash(i, seed, seed: 1), lean = 1.7f * (Noise.Hash(i, seed, seed: 2) - .5f);
            // Only the trunk goes up. It comes back to the middle, so that it and its branches stay within the picture.
            if (toward.Y > 0 && Math.Abs(at.X) > 44) lean -= .5f * Math.Sign(at.X);
            at += V(toward.X + lean, toward.Y) * step;
            length -= step * Math.Abs(toward.Y);
            way.Add(at);
        }
        return way;
    }

    /// <summary>A bright core in a darker edge; a line one pixel thick is all core.</summary>
    static void Draw(Canvas c, List<Vector2> way, int thick, int tone)
    {
        for (int pass = thick > 1 ? 0 : 1; pass < 2; pass++)
            for (int i = 1; i < way.Count; i++)
            {
                bool edge = pass == 0;
                int width = edge ? thick : Math.Max(1, thick - 2);
                for (int k = 0; k < width; k++)
                {
                    var aside = V(k - (width - 1) / 2, 0);
                    c.Line(way[i - 1] + aside, way[i] + aside, Ramp.Lightning, edge ? Math.Max(tone - 2, Tone.Shadow) : tone);
                }
            }
    }
}
