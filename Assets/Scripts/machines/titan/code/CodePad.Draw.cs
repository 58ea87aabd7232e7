using static Tarnwel.CodePadData;

namespace Tarnwel;

// How a code pad looks. It unfolds in three beats: the posts shoot up, the casing rides up on them, and the shutters part.
public partial class CodePad
{
    /// <summary>Height in pixels of the posts and of the casing.</summary>
    const float POST_H = 14, CASING_H = 11;

    /// <summary>Length of a foot in pixels.</summary>
    const float FOOT = 4;

    /// <summary>Width of a shutter in pixels.</summary>
    const float SHUTTER_W = 7.5f;

    /// <summary>The pad unfolds in beats: length of a beat, and time from one to the next, as shares of the whole.</summary>
    const float BEAT_LEN = 0.28f, BEAT_STEP = 0.36f;

    /// <summary>The columns of the two posts.</summary>
    const int LEFT_POST = 2, RIGHT_POST = 18;

    /// <summary>Height below which nothing is drawn.</summary>
    float clip;

    static Painter Painter => Painter.I;

    void Draw()
    {
        const float REACH = 40;
        if (Painter == null || phase == Phase.Done || Painter.Unseen(new(x, baseY), REACH, REACH)) return;
        float posts = Beat(0), casing = Beat(1), shutters = Beat(2), high = Maths.Round(POST_H * posts);
        clip = float.NegativeInfinity;
        // The slot in the ground, out of which the posts come.
        Box(1, baseY - 1, 20, 1, GUN[posts > 0 ? 1 : 2]);
        if (posts <= 0) return;
        DrawPosts((int)high, Maths.RoundInt(FOOT * posts));
        if (casing <= 0) return;

        clip = baseY;
        float by = Maths.Round(baseY - CASING_H + (high + CASING_H) * Maths.Clamp01(casing));
        foreach (var (i, j, w, h, tone) in CASING) Box(i, by + j, w, h, GUN[tone]);
        Box(2, by + 2, 17, 7, SCREEN);
        Box(-2, by + 5, 1, 1, LED, above: 1, glows: true);
        foreach (var (i, j) in LOOSE_WIRE) Box(i, by + j, 1, 1, WIRE);
        if (shutters >= 1)
            for (int i = 0; i < TitanKey.LENGTH; i++) DrawGlyph(i, by);
        DrawShutters(Maths.RoundInt(SHUTTER_W * (1 - Maths.Clamp01(shutters))), by);
    }

    /// <summary>Returns how far a beat has come. It goes a little beyond 1 when the pad unfolds, and back evenly.</summary>
    float Beat(int beat)
    {
        float unfolded = phase switch { Phase.Hidden => 0, Phase.Deploy => t / DEPLOY, Phase.Fold => 1 - t / FOLD, _ => 2 };
        float u = Maths.Clamp01((unfolded - beat * BEAT_STEP) / BEAT_LEN);
        return phase == Phase.Fold || u >= 1 ? u : Snap(u);
    }

    /// <summary>Eases a share of a movement: it shoots a little beyond 1 and comes back.</summary>
    static float Snap(float u)
    {
        const float PEAK_AT = 0.6f, OVER = 0.15f;
        if (u < PEAK_AT) return (1 + OVER) * Ease.OutCubic(u / PEAK_AT);
        return 1 + OVER - OVER * Ease.OutQuad((u - PEAK_AT) / (1 - PEAK_AT));
    }

    void DrawPosts(int high, int feet)
    {
        for (int post = LEFT_POST; post <= RIGHT_POST; post += RIGHT_POST - LEFT_POST)
        {
            Box(post, baseY, 1, high, GUN[5]);
            Box(post + 1, baseY, 1, high, GUN[2]);
            Box(post, baseY + high / 2, 1, 1, GUN[6]);
        }
        for (int i = 0; i < feet; i++)
        {
            Box(i - 1, baseY + i, 1, 1, GUN[4]);
            Box(22 - i, baseY + i, 1, 1, GUN[3]);
        }
    }

    /// <param name="place">Number of the glyph, from the left.</param>
    /// <param name="by">Lower edge of the casing.</param>
    void DrawGlyph(int place, float by)
    {
        bool on = phase switch
        {
            Phase.Show => t > RED_BLINK || (int)(t / BLINK) % 2 == 0,
            Phase.Blink => GreenOn(t),
            _ => phase != Phase.Fold,
        };
        bool shines = on && phase is not (Phase.Deploy or Phase.Run);
        var (color, bright) = !shines ? (GREY, GREY) : Red ? (RED, RED_HI) : (GREEN, GREEN_HI);
        string[] glyph = GLYPHS[place < Settled ? code[place] : shown[place]];
        int left = 3 + 4 * place;
        for (int r = 0; r < ROWS; r++)
            for (int c = 0; c < COLUMNS; c++)
            {
                var dot = !on || glyph[r][c] != '#' ? OFF : (place + r + c) % 5 == 0 ? bright : color;
                Box(left + c, by + 7 - r, 1, 1, dot, above: 1, glows: true);
            }
        if (!shines) return;
        var middle = new Vector2(x + left + 1.5f, by + 5.5f);
        Painter.Glow(middle, 9, color.WithAlpha(0.9f), order + 2);
        Painter.Glow(middle, 4, color, order + 2);
    }

    void DrawShutters(int columns, float by)
    {
        const int LOW = 2, TOP = 8;
        for (int side = 0; side < 2; side++)
            for (int j = 0; j < columns; j++)
                for (int row = LOW; row <= TOP; row++)
                {
                    bool edge = j == columns - 1, rivet = j % 4 == 1 && row % 3 == 0, orange = (side + row) % 2 == 1;
                    var color = edge ? (orange ? ORANGE : HAZARD) : GUN[row == TOP ? 4 : rivet ? 5 : 3];
                    Box(side == 0 ? 3 + j : 17 - j, by + row, 1, 1, color, above: 3);
                }
    }

    /// <param name="column">Pixels from the pad's left edge.</param>
    void Box(int column, float y, int w, int h, Color color, int above = 0, bool glows = false)
    {
        float low = Math.Max(y, clip);
        if (low < y + h) Painter.Rect(new(x + column, low), new(w, y + h - low), color, order + above, glows);
    }
}
