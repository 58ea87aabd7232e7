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

    /// <summary>
    /// The pad unfolds in beats: length of a beat, and time from one to the next, as shares of the whole. With three beats, two
    /// steps and a length make 1.
    /// </summary>
    const float BEAT_LEN = 0.28f, BEAT_STEP = 0.36f;

    /// <summary>The columns of the two posts.</summary>
    const int LEFT_POST = 2, RIGHT_POST = 18;

    /// <summary>World y below which nothing is drawn.</summary>
    float clip;

    static Painter Painter => Painter.I;

    void Draw()
    {
        const float REACH = 40;
        if (Painter == null || phase == Phase.Done || Painter.Unseen(new(x, baseY), REACH, REACH)) return;
        float posts = Beat(0), casing = Beat(1), shutters = Beat(2);
        clip = float.NegativeInfinity;
        DrawSlot(open: posts > 0);
        if (posts <= 0) return;
        float postTop = Maths.Round(POST_H * posts);
        DrawPosts((int)postTop, feet: Maths.RoundInt(FOOT * posts));
        if (casing <= 0) return;

        // The casing comes out of the ground, so what is still below the ground line doesn't show.
        clip = baseY;
        float low = Maths.Round(baseY - CASING_H + (postTop + CASING_H) * Maths.Clamp01(casing));
        DrawCasing(low);
        if (shutters >= 1)
            for (int i = 0; i < TitanKey.LENGTH; i++) DrawGlyph(i, low);
        DrawShutters(Maths.RoundInt(SHUTTER_W * (1 - Maths.Clamp01(shutters))), low);
    }

    /// <summary>Returns how far a beat has come. It overshoots 1 a little when the pad unfolds, but not when it folds.</summary>
    float Beat(int beat)
    {
        // 1 is the end of the last beat, and 2 safely beyond it.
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

    /// <summary>Draws the slot in the ground, out of which the posts come.</summary>
    void DrawSlot(bool open) => Box(1, baseY - 1, 20, 1, GUN[open ? 1 : 2]);

    /// <summary>Draws the posts, and the two feet that prop them up.</summary>
    void DrawPosts(int high, int feet)
    {
        foreach (int post in (ReadOnlySpan<int>)[LEFT_POST, RIGHT_POST])
        {
            Box(post, baseY, 1, high, GUN[5]);
            Box(post + 1, baseY, 1, high, GUN[2]);
            Dot(post, baseY + high / 2, GUN[6]);
        }
        for (int i = 0; i < feet; i++)
        {
            Dot(i - 1, baseY + i, GUN[4]);
            Dot(22 - i, baseY + i, GUN[3]);
        }
    }

    /// <summary>Draws the casing with its screen, the lamp at its side, and the loose wire.</summary>
    /// <param name="low">Height of the casing's lower edge.</param>
    void DrawCasing(float low)
    {
        foreach (var (column, row, w, h, tone) in CASING) Box(column, low + row, w, h, GUN[tone]);
        Box(2, low + 2, 17, 7, SCREEN);
        Dot(-2, low + 5, LED, above: 1, glows: true);
        foreach (var (column, row) in LOOSE_WIRE) Dot(column, low + row, WIRE);
    }

    /// <param name="place">Number of the glyph, from the left.</param>
    /// <param name="low">Height of the casing's lower edge.</param>
    void DrawGlyph(int place, float low)
    {
        const int FIRST_COLUMN = 3, TOP_ROW = 7, BRIGHT_EVERY = 5;
        bool on = phase switch
        {
            Phase.Show => t > RED_BLINK || (int)(t / BLINK) % 2 == 0,
            Phase.Blink => GreenOn(t),
            _ => phase != Phase.Fold,
        };
        bool shines = on && phase is not (Phase.Deploy or Phase.Run);
        var (color, bright) = !shines ? (GREY, GREY) : Red ? (RED, RED_HI) : (GREEN, GREEN_HI);
        string[] glyph = GLYPHS[place < Settled ? code[place] : shown[place]];
        int left = FIRST_COLUMN + (COLUMNS + 1) * place;
        for (int row = 0; row < ROWS; row++)
            for (int column = 0; column < COLUMNS; column++)
            {
                bool lit = on && glyph[row][column] == '#', brighter = (place + row + column) % BRIGHT_EVERY == 0;
                var dot = !lit ? OFF : brighter ? bright : color;
                Dot(left + column, low + TOP_ROW - row, dot, above: 1, glows: true);
            }
        if (!shines) return;
        var middle = new Vector2(x + left + COLUMNS / 2f, low + TOP_ROW + 1 - ROWS / 2f);
        Painter.Glow(middle, 9, color.WithAlpha(0.9f), order + 2);
        Painter.Glow(middle, 4, color, order + 2);
    }

    /// <summary>Draws the shutters in front of the screen: riveted plates with striped edges.</summary>
    /// <param name="columns">Pixels of each shutter that still show.</param>
    /// <param name="low">Height of the casing's lower edge.</param>
    void DrawShutters(int columns, float low)
    {
        const int LEFT_END = 3, RIGHT_END = 17, LOW_ROW = 2, TOP_ROW = 8;
        for (int side = 0; side < 2; side++)
            for (int i = 0; i < columns; i++)
                for (int row = LOW_ROW; row <= TOP_ROW; row++)
                {
                    bool edge = i == columns - 1, rivet = i % 4 == 1 && row % 3 == 0, orange = (side + row) % 2 == 1;
                    var color = edge ? (orange ? ORANGE : HAZARD) : GUN[row == TOP_ROW ? 4 : rivet ? 5 : 3];
                    Dot(side == 0 ? LEFT_END + i : RIGHT_END - i, low + row, color, above: 3);
                }
    }

    void Dot(int column, float y, Color color, int above = 0, bool glows = false) => Box(column, y, 1, 1, color, above, glows);

    /// <summary>Draws the part of a box that lies above "clip".</summary>
    /// <param name="column">Pixels from the pad's left edge.</param>
    /// <param name="above">How far above the pad's own sorting order the box is drawn.</param>
    void Box(int column, float y, int w, int h, Color color, int above = 0, bool glows = false)
    {
        float low = Math.Max(y, clip);
        if (low < y + h) Painter.Rect(new(x + column, low), new(w, y + h - low), color, order + above, glows);
    }
}
