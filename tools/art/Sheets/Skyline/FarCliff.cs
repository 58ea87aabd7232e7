namespace Tarnwel.Art;

/// <summary>
/// A cliff among the far hills: pillars of stone side by side, with lower ones leaning against their feet. Hard layers run
/// through all of them.
/// </summary>
/// <param name="Left">Column at which it begins, counted from the canvas's foot point.</param>
/// <param name="Right">Column at which it ends.</param>
/// <param name="Top">Pixels from the ground line up to its top.</param>
sealed record FarCliff(int Left, int Right, int Top, int Seed)
{
    /// <summary>Width of the narrowest and the widest pillar.</summary>
    const int NARROW = 7, WIDE = 38;

    /// <summary>Tones by which it is darker than a rock in the sun.</summary>
    public int Shade { get; init; }

    static Ramp Stone => FarRamps.Sandstone;

    public void Paint(Canvas c)
    {
        // What is seen between the pillars.
        for (int x = Left + 4; x < Right - 4; x++)
            for (int y = 0; y < Top * 0.84f; y++) c.Dot(x, y, Stone, Tone.Outline);
        Row(c, highest: 1, lowest: 0.9f, taken: 1, row: 0);
        Row(c, highest: 0.62f, lowest: 0.35f, taken: 0.6f, row: 1);
        Row(c, highest: 0.3f, lowest: 0.1f, taken: 0.75f, row: 2);
    }

    /// <summary>Pillars whose heights lie between two shares of the cliff's. Not every place in a row is taken.</summary>
    void Row(Canvas c, float highest, float lowest, float taken, int row)
    {
        for (int x = Left - row * 5, i = 0; x < Right + row * 5; i++)
        {
            int wide = NARROW + (int)((WIDE - NARROW) * MathF.Pow(Noise.Hash(i, row, Seed), 1.4f)) / (row + 1);
            wide = Math.Min(wide, Right + row * 5 - x);
            float outer = MathF.Abs((x + wide / 2f - Left) / (Right - Left) * 2 - 1),
                worn = row == 0 ? 0.1f * MathF.Pow(outer, 4) : 0;
            float tall = float.Lerp(lowest, highest, Noise.Hash(i, row + 4, Seed)) - worn;
            if (wide > 3 && Noise.Hash(i, row + 8, Seed) < taken) Pillar(c, x, wide, (int)(Top * tall), i + row * 50);
            x += wide;
        }
    }

    /// <summary>A pillar, lit on the left, with a dark cleft on its right. Its head has broken off aslant.</summary>
    void Pillar(Canvas c, int left, int wide, int tall, int number)
    {
        // The cliff's right end lies in the shade.
        int dark = Shade + (left + wide / 2f > float.Lerp(Left, Right, 0.7f) ? 1 : 0);
        float slant = 0.7f * (Noise.Roll(number, 2, Seed) - 0.35f);
        for (int x = left - 1; x <= left + wide; x++)
        {
            float head = tall - slant * (x - left) - 5 * MathF.Floor(3 * Noise.At(x * 0.13f, number, Seed)) / 2;
            for (int y = 0; y < head; y++)
            {
                float worn = 2.6f * (Noise.At(y * 0.1f, number, Seed) - 0.5f), across = (x - left + worn) / wide;
                if (across is < 0 or >= 1) continue;
                across += 0.3f * (Noise.At(x * 0.22f, y * 0.035f, Seed + number) - 0.5f);
                int tone = x == left ? 4 : across < 0.4f ? 3 : across < 0.76f ? 2 : x >= left + wide - 2 ? 0 : 1;
                c.Dot(x, y, Stone, Math.Clamp(tone + (head - y <= 2 ? 1 : Layer(x, y, number)) - dark, 0, 5));
            }
        }
    }

    /// <summary>Tones that a hard layer adds where it stands out of a pillar: light above, its shadow below.</summary>
    int Layer(int x, int y, int number)
    {
        // There is room for a hard layer every 31 pixels.
        int at = y + (int)(3 * Noise.At(x * 0.08f, 0, Seed) + 12 * Noise.At(y * 0.02f, 1, Seed)), layer = at / 31;
        if (Noise.Hash(layer, number, Seed) < 0.35f) return 0;
        return (at % 31) switch { 0 => 1, 30 or 29 => -1, _ => 0 };
    }
}
