namespace Tarnwel;

/// <summary>
/// Two little robots that show that one player waits for the other: "me", who is there already, and "you", who is still missing.
/// </summary>
public static class WaitSign
{
    /// <summary>Both robots: the left half is "me", the right half "you".</summary>
    public static readonly string[] GLYPH =
    [
        ".###...###.",
        "##..#.#..##",
        "#####.#####",
        ".###...###.",
        "####...####",
        "####...####",
        ".###...###.",
        ".#.#...#.#.",
        ".#.#...#.#.",
    ];

    static readonly Color WHITE = new Color32(240, 244, 250);

    /// <summary>Columns of one robot.</summary>
    public const int HALF = 5;

    /// <summary>Seconds of one breath of "me", and its least opacity.</summary>
    const float BREATH = 2, WHITE_LO = 0.7f;

    /// <summary>Seconds of a cycle, in which "You" blinks twice, and seconds between the two blinks.</summary>
    const float CYCLE = 2, BLINK_GAP = 0.12f;

    /// <summary>Seconds in which a blink comes, stays and goes.</summary>
    const float BLINK_IN = 0.12f, BLINK_HOLD = 0.14f, BLINK_OUT = 0.16f;

    /// <summary>
    /// Returns a picture of w × h pixels with one of the robots in white, ox pixels from its left edge and oy from its upper one.
    /// </summary>
    /// <param name="second">True for "you", false for "me".</param>
    public static Color32[] Pixels(bool second, int w, int h, int ox, int oy)
    {
        var pixels = new Color32[w * h];
        for (int row = 0; row < GLYPH.Length; row++)
            for (int column = 0; column < HALF; column++)
            {
                int x = ox + column, y = h - 1 - oy - row;
                bool lit = GLYPH[row][second ? HALF + 1 + column : column] == '#';
                if (lit && x >= 0 && x < w && y >= 0 && y < h) pixels[y * w + x] = new(255, 255, 255);
            }
        return pixels;
    }

    /// <summary>The colours of "me" and "you" after t seconds. a: opacity of the whole sign, 0 to 1.</summary>
    public static Color Me(float t, float a) =>
        WHITE.WithAlpha(Maths.Lerp(WHITE_LO, 1, Maths.Cos(MathF.Tau * t / BREATH) / 2 + 0.5f) * a);

    public static Color You(float t, float a) => ReleaseMenu.MenuRed.WithAlpha((1 - Blink(Maths.Repeat(t, CYCLE))) * a);

    /// <summary>Returns how far "you" is gone at this second of the cycle, 0 to 1.</summary>
    public static float Blink(float t)
    {
        // Seconds from the start of the first blink to that of the second.
        const float NEXT = BLINK_IN + BLINK_HOLD + BLINK_OUT + BLINK_GAP;
        if (t >= NEXT) t -= NEXT;
        return Ease.Smooth(t / BLINK_IN) - Ease.Smooth((t - BLINK_IN - BLINK_HOLD) / BLINK_OUT);
    }
}
