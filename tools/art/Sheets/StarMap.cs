namespace Tarnwel.Art;

/// <summary>
/// Not a picture but a map for the sky's shader, with a texel for each of the sky's pixels. Red is how bright a star stands there.
/// Green leads from the pixels around a large star to it, so that it can flare. Blue is the glow of the great river of far suns.
/// </summary>
static class StarMap
{
    const int Wide = 1024, High = 256, Stars = 1500;

    /// <summary>Where the star is, as the map's green counts from 1.</summary>
    static readonly (int X, int Y)[] ToStar = [(1, 0), (-1, 0), (0, 1), (0, -1), (2, 0), (-2, 0), (0, 2), (0, -2)];

    public static readonly Sheet Sheet = new("stars", Wide, High, 1, (0, High), (c, _) => Paint(c), true);

    static void Paint(Canvas c)
    {
        var (stars, ways) = (new int[Wide * High], new int[Wide * High]);
        for (int i = 0; i < Stars; i++)
        {
            int x = (int)(Noise.Hash(i, 1) * Wide), y = (int)(Noise.Hash(i, 2) * (.3f + .7f * Noise.Hash(i, 3)) * (High - 8)) + 4;
            float bright = (1 - y / (High * 1.1f)) * (.3f + .7f * MathF.Pow(Noise.Hash(i, 4), 2));
            stars[x + y * Wide] = Math.Max(1, (int)(bright * 15));
            if (bright < .6f) continue;
            for (int way = 0; way < ToStar.Length; way++) ways[(x - ToStar[way].X + Wide) % Wide + (y - ToStar[way].Y) * Wide] = way + 1;
        }
        for (int y = 0; y < High; y++)
            for (int x = 0; x < Wide; x++)
            {
                float river = River(x, y);
                int i = x + y * Wide, star = stars[i] == 0 && Noise.Hash(x, y, 12) < river * .035f ? 3 : stars[i];
                c.Dot(x, -1 - y, Ramp.Heavens.Measures(star, star > 0 ? 0 : ways[i], (int)(Dither.Step(x, y, river, 15) * 15)), Ramp.Base);
            }
    }

    /// <summary>It winds across the sky, with dark clouds in it.</summary>
    static float River(int x, int y)
    {
        float way = 108 + 62 * MathF.Sin(x * MathF.Tau / Wide + 1) + Noise.At(x * 10f / Wide, 0, 9, 10) * 36;
        float off = (y - way) / 46, dust = Noise.At(x * 30f / Wide, y * .045f, 10, 30) * .7f + Noise.At(x * 92f / Wide, y * .12f, 11, 92) * .3f;
        return Math.Clamp(MathF.Exp(-off * off) * Math.Clamp(dust * 2 - .45f, 0, 1) * (1 - y / (float)High), 0, 1);
    }
}
