namespace Tarnwel;

/// <summary>Numbers in the world, painted in tiny squares. Nothing in the game shows any at present.</summary>
public static class Digits
{
    /// <summary>Dots of a digit, across and up.</summary>
    const int W = 3, H = 5;

    /// <summary>Pixels of the world per dot.</summary>
    internal const float PIX = 2.25f;

    /// <summary>The digits from 0 to 9: for each row, from the top, one bit per dot. The left dot is the highest bit.</summary>
    static readonly byte[][] GLYPHS =
    [
        [7, 5, 5, 5, 7],
        [2, 6, 2, 2, 7],
        [7, 1, 7, 4, 7],
        [7, 1, 7, 1, 7],
        [5, 5, 7, 1, 1],
        [7, 4, 7, 1, 7],
        [7, 4, 7, 5, 7],
        [7, 1, 1, 1, 1],
        [7, 5, 7, 5, 7],
        [7, 5, 7, 1, 7],
    ];
    static readonly byte[] MINUS = [0, 0, 7, 0, 0];

    public static float Width(int value) => (GlyphCount(value) * (W + 1) - 1) * PIX;

    /// <summary>Draws a number with its middle at x and its lower edge at y.</summary>
    public static void DrawCentered(int value, float x, float y, Color color, int order) =>
        Draw(value, x - Width(value) / 2, y, color, order);

    /// <summary>Draws a number from its lower left corner.</summary>
    public static void Draw(int value, float x, float y, Color color, int order)
    {
        const float STEP = (W + 1) * PIX;
        if (value < 0) Paint(MINUS, x, y, PIX, color, order);
        int last = GlyphCount(value) - 1;
        long rest = Math.Abs((long)value);
        for (int i = last; i >= (value < 0 ? 1 : 0); i--, rest /= 10)
            Paint(GLYPHS[rest % 10], x + i * STEP, y, PIX, color, order);
    }

    /// <summary>Draws one digit from its lower left corner; nothing unless it is from 0 to 9.</summary>
    /// <param name="pix">Pixels of the world per dot.</param>
    public static void Glyph(int digit, float x, float y, float pix, Color color, int order)
    {
        if (digit is >= 0 and <= 9) Paint(GLYPHS[digit], x, y, pix, color, order);
    }

    static int GlyphCount(int value)
    {
        int n = value < 0 ? 2 : 1;
        for (int rest = value / 10; rest != 0; rest /= 10) n++;
        return n;
    }

    static void Paint(byte[] rows, float x, float y, float pix, Color color, int order)
    {
        if (Painter.I is not { } p) return;
        for (int row = 0; row < H; row++)
            for (int column = 0; column < W; column++)
                if ((rows[row] & 4 >> column) != 0)
                    p.Rect(new(x + column * pix, y + (H - 1 - row) * pix), new(pix, pix), color, order, unlit: true);
    }
}
