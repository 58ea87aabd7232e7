using System.Globalization;

namespace Tarnwel;

// Draws the paper: a line every 50 pixels of the world, a stronger one every 100, ticks every 10 along them, and their numbers.
// K is the number of the paper's pixels for each of the world's.
public static partial class ScaleSheet
{
    /// <summary>Length of a tick on each side of its line, in the paper's pixels. The constants below are in the world's.</summary>
    const int TICK = 6;

    /// <summary>Distances from tick to tick, from line to line and from strong line to strong line.</summary>
    const int TICK_STEP = 10, LINE = 50, STRONG = 100;

    /// <summary>Gap between a line and its number.</summary>
    const int LABEL_PAD = 2;

    static readonly Color32
        PAPER = new(232, 236, 242, 220), LINE_50 = new(120, 136, 160), LINE_100 = new(62, 76, 100);

    /// <summary>The digits 0 to 9, each three by five pixels of the world, row by row from the top.</summary>
    static readonly string[] DIGITS =
    [
        "###,#.#,#.#,#.#,###",
        ".#.,##.,.#.,.#.,###",
        "###,..#,###,#..,###",
        "###,..#,###,..#,###",
        "#.#,#.#,###,..#,..#",
        "###,#..,###,..#,###",
        "###,#..,###,#.#,###",
        "###,..#,.#.,.#.,.#.",
        "###,#.#,###,#.#,###",
        "###,#.#,###,..#,###",
    ];

    static Sprite Paper => paper = paper.Alive() ?? Sprite.Whole(Painted(), Vector2.Zero, K);

    internal static Texture Painted()
    {
        var texture = new Texture(W * K, H * K, mips: true) { Name = "scale_sheet", Filter = Filtering.SmoothMips };
        var px = texture.Pixels;
        px.Fill(PAPER);
        // The strong lines come last, so that they cover the others.
        for (int pass = 0; pass < 2; pass++)
        {
            for (int x = 0; x <= W; x += LINE)
                if (Strong(x) == (pass == 1)) Column(px, x);
            for (int y = 0; y <= H; y += LINE)
                if (Strong(y) == (pass == 1)) Row(px, y);
        }
        Ticks(px);
        Labels(px);
        texture.Apply();
        return texture;
    }

    static bool Strong(int at) => at % STRONG == 0;
    static Color32 Ink(int at) => Strong(at) ? LINE_100 : LINE_50;

    /// <summary>Thickness of a line, in the paper's pixels.</summary>
    static int Thick(int at) => Strong(at) ? 2 : 1;

    /// <summary>First pixel of a line across. The outermost lines are moved inwards so that they fit on the paper.</summary>
    static int Start(int at, int size) => Math.Clamp(K * at - (Thick(at) - 1), 0, K * size - Thick(at));

    static void Column(Span<Color32> px, int at) => Dot(px, Start(at, W), 0, w: Thick(at), h: H * K, Ink(at));
    static void Row(Span<Color32> px, int at) => Dot(px, 0, Start(at, H), w: W * K, h: Thick(at), Ink(at));

    /// <summary>Draws the ticks along all lines, but none where two lines cross.</summary>
    static void Ticks(Span<Color32> px)
    {
        for (int x = 0; x <= W; x += LINE)
            for (int y = TICK_STEP; y < H; y += TICK_STEP)
                if (y % LINE != 0) Dot(px, K * x - TICK, K * y, 2 * TICK + 1, 1, Ink(x));
        for (int y = 0; y <= H; y += LINE)
            for (int x = TICK_STEP; x < W; x += TICK_STEP)
                if (x % LINE != 0) Dot(px, K * x, K * y - TICK, 1, 2 * TICK + 1, Ink(y));
    }

    /// <summary>Writes the numbers along the ground, up both sides and up the middle.</summary>
    static void Labels(Span<Color32> px)
    {
        for (int x = 0; x < W; x += STRONG) Label(px, x, x + LABEL_PAD, LABEL_PAD);
        for (int y = STRONG; y < H; y += STRONG)
        {
            Label(px, y, LABEL_PAD, y + LABEL_PAD);
            Label(px, y, W / 2 + LABEL_PAD, y + LABEL_PAD);
            Label(px, y, W - LABEL_PAD - Width(y), y + LABEL_PAD);
        }
    }

    static string Digits(int value) => value.ToString(CultureInfo.InvariantCulture);
    static int Width(int value) => 4 * Digits(value).Length - 1;

    /// <summary>Writes a number with its lower left corner at x, y: the world's pixels from the paper's corner.</summary>
    static void Label(Span<Color32> px, int value, int x, int y)
    {
        foreach (char digit in Digits(value))
        {
            string[] rows = DIGITS[digit - '0'].Split(',');
            for (int row = 0; row < rows.Length; row++)
                for (int cell = 0; cell < rows[row].Length; cell++)
                    if (rows[row][cell] == '#') Dot(px, K * (x + cell), K * (y + rows.Length - 1 - row), K, K, LINE_100);
            x += 4;
        }
    }

    /// <summary>Fills a rectangle of the paper's pixels; whatever lies outside the paper is cut off.</summary>
    static void Dot(Span<Color32> px, int x, int y, int w, int h, Color32 color)
    {
        int from = Math.Max(x, 0), to = Math.Min(x + w, W * K);
        for (int row = Math.Max(y, 0); row < Math.Min(y + h, H * K); row++)
            if (to > from) px[(row * W * K + from)..(row * W * K + to)].Fill(color);
    }
}
