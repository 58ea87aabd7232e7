namespace Tarnwel.Art;

/// <summary>
/// Not a picture but a map for the game, with a texel for each of the sky's pixels. Red is the brightness of a star there, blue
/// the glow of the Milky Way.
/// </summary>
static class StarMap
{
    const int Wide = 1024, High = 256, Stars = 1800;

    public static readonly Sheet Sheet = new("stars", Wide, High, frames: 1, foot: (0, High), (c, _) => Paint(c), tile: true);

    static void Paint(Canvas c)
    {
        // Brightness of the star at each pixel, 1 to 15; 0 without a star.
        var stars = new int[Wide * High];
        for (int i = 0; i < Stars; i++)
        {
            int x = (int)(Noise.Roll(i, 1) * Wide), y = (int)(Noise.Roll(i, 2) * (.3f + .7f * Noise.Roll(i, 3)) * (High - 8)) + 4;
            stars[x + y * Wide] = Math.Max(1, (int)((1 - y / (High * 1.1f)) * (.3f + .7f * MathF.Pow(Noise.Roll(i, 4), 2)) * 15));
        }
        for (int y = 0; y < High; y++)
            for (int x = 0; x < Wide; x++)
            {
                float river = River(x, y);
                int faintStar = Noise.Hash(x, y, seed: 12) < river * .035f ? 3 : 0;
                c.Dot(x, -1 - y, HeavensRamps.Measures(Math.Max(stars[x + y * Wide], faintStar), green: 0,
                    (int)(Dither.Step(x, y, river, steps: 15) * 15)), Tone.Base);
            }
    }

    /// <summary>Brightness of the Milky Way, which winds across the sky, with dark clouds in it; y counts down from the top.</summary>
    static float River(int x, int y)
    {
        float middle = 108 + 62 * MathF.Sin(x * MathF.Tau / Wide + 1) + Noise.At(x * 10f / Wide, 0, seed: 9, period: 10) * 36;
        float off = (y - middle) / 46,
            dust = Noise.At(x * 30f / Wide, y * .045f, seed: 10, period: 30) * .7f
                + Noise.At(x * 92f / Wide, y * .12f, seed: 11, period: 92) * .3f;
        return Math.Clamp(MathF.Exp(-off * off) * Math.Clamp(dust * 2 - .45f, 0, 1) * (1 - y / (float)High), 0, 1);
    }
}
