using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>
/// The game's name above the menu's main page, as a loop of 24 seconds. Energy runs through the letters to the last one, from
/// which a tree grows. All frames are one picture, 24 in a row, since the game cuts them by itself (ReleaseMenu.LOGO_COLS and
/// LOGO_FRAMES).
/// </summary>
static class Logo
{
    /// <summary>Size of a frame, number of frames, and how many of them stand in a row of the picture.</summary>
    const int Wide = 155, High = 23, Frames = 600, Columns = 24;

    /// <summary>
    /// The letters: left edge of the first one, distance from one to the next, and the row on which they stand.
    /// </summary>
    const int Left = 2, Apart = 22, Foot = 3;

    /// <summary>Frames from one bead of energy to the next, and from one run of light over the letters to the next.</summary>
    const int BeadEvery = 75, SheenEvery = 200;

    /// <summary>T, A, R, N, W, E and L, each from its left edge.</summary>
    static readonly Func<float, Form>[] Letters =
    [
        x => Block(x, 11, 18, 5).Or(Block(x + 6, 0, 6, 16)),
        x => Arch(x).Or(Block(x, 0, 5, 12)).Or(Block(x + 13, 0, 5, 12)).Or(Block(x + 4, 4, 10, 4)),
        x => Arch(x).Or(Block(x, 0, 5, 16)).Or(Block(x + 13, 8, 5, 5)).Or(Block(x + 4, 5, 12, 4)).Or(Leg(x + 8, x + 12, 6)),
        x => Block(x, 0, 5, 16).Or(Block(x + 13, 0, 5, 16)).Or(Leg(x, x + 13, 16, 5)),
        x => Block(x, 3, 5, 13).Or(Block(x + 13, 3, 5, 13)).Or(Block(x + 7, 3, 4, 9)).Or(Bowl(x)),
        x => Block(x, 0, 5, 16).Or(Block(x, 0, 18, 4)).Or(Block(x, 6, 15, 4)).Or(Block(x, 12, 18, 4)),
        x => Block(x, 0, 5, 16).Or(Block(x, 0, 18, 4)),
    ];

    public static readonly Sheet Sheet =
        new("menu_logo", Wide * Columns, High * Frames / Columns, frames: 1, foot: (0, 0), PaintAll, outlined: false);

    static void PaintAll(Canvas c, int _)
    {
        var letters = new Canvas(Wide, High, footX: 0, footY: 0);
        for (int i = 0; i < Letters.Length; i++)
            letters.Paint(Letters[i](Left + i * Apart), Ramp.Ivory.Brighter(1), Relief.Strong);
        letters.Outline();
        var edged = Edge(letters);
        Parallel.For(0, Frames, frame => Copy(Paint(letters, edged, frame), c, frame));
    }

    static Form Block(float x, float y, float w, float h) => Box(x, Foot + y, w, h);
    static Form Arch(float x) =>
        Outline(x, 12, x + 4, 16, x + 14, 16, x + 18, 12, x + 18, 11, x, 11);
    static Form Bowl(float x) => Outline(x, 4, x + 3, 0, x + 15, 0, x + 18, 4);

    /// <summary>A slanting bar down to the line on which the letters stand.</summary>
    /// <param name="from">Left edge of its upper end.</param>
    /// <param name="to">Left edge of its lower end.</param>
    /// <param name="high">Height of its upper end.</param>
    static Form Leg(float from, float to, float high, float wide = 6) =>
        Outline(from, high, from + wide, high, to + wide, 0, to, 0);
    static Form Outline(params float[] corners) => Shapes.Poly(corners).Moved(0, Foot);

    /// <summary>
    /// A second line around the first one, and a shadow below, hold the letters off whatever is behind the menu.
    /// </summary>
    static Canvas Edge(Canvas letters)
    {
        var edged = letters.Layer();
        for (int i = 0; i < Wide * High; i++)
        {
            int x = i % Wide, y = i / Wide;
            bool Near(int dx, int dy) => letters.Has(V(x + dx, y + dy));
            if (Near(1, 0) || Near(-1, 0) || Near(0, 1) || Near(0, -1) || Near(0, 2) || Near(-1, 1))
                edged.Dot(x, y, Ramp.Rubber, Tone.Outline);
        }
        edged.Lay(letters);
        return edged;
    }

    static Canvas Paint(Canvas letters, Canvas edged, int frame)
    {
        var c = letters.Layer();
        c.Lay(edged);
        for (int i = 0; i < Wide * High; i++)
        {
            int x = i % Wide, y = i / Wide;
            if (letters.Cell(x, y, out int tone) is not { } ramp || tone == Tone.Outline) continue;
            // Pixels by which the run of light and the bead have passed this pixel.
            float sheen = (frame % SheenEvery) * 3 - x - y * .7f, bead = (frame % BeadEvery) * 2.4f - x;
            if (sheen is > 0 and < 9) c.Dot(x, y, ramp, Math.Min(tone + (sheen is > 2 and < 7 ? 2 : 1), Tone.Edge));
            if (y == Foot + 2 && bead is > 0 and < 14)
                c.Dot(x, y, Ramp.Energy, bead < 3 ? Tone.High : bead < 8 ? Tone.Lit : Tone.Base);
        }
        c.Lay(Grow(letters.Layer(), frame / (float)Frames));
        return c;
    }

    /// <summary>The plant on the foot of the last letter. It grows, and is a seedling again when the loop ends.</summary>
    static Canvas Grow(Canvas c, float t)
    {
        const float seedling = .45f;
        float grown = seedling + (1 - seedling) * Noise.Ease(Math.Clamp(t / .5f, 0, 1))
            * Noise.Ease(Math.Clamp((1 - t) / .05f, 0, 1));
        float sway = MathF.Sin(t * MathF.Tau * 6) * .7f * grown;
        Vector2 root = V(Left + Letters.Length * Apart - 11.5f, Foot + 4), top = root + V(sway, 2 + 9 * grown);
        c.Paint(Capsule(root, top, .5f + .6f * grown, .5f), Ramp.Bark.Brighter(1), Relief.None);
        c.Paint(Ball(top + V(-2.6f * grown, -.8f), 3.4f * grown, 2.6f * grown), Ramp.Leaf, Relief.None);
        c.Paint(Ball(top + V(2.8f * grown, -.4f), 3.2f * grown, 2.6f * grown), Ramp.Leaf, Relief.None);
        c.Paint(Ball(top + V(0, 1.2f * grown), 3.8f * grown, 3 * grown), Ramp.Leaf.Brighter(1), Relief.Soft);
        c.Outline();
        return c;
    }

    static void Copy(Canvas from, Canvas into, int frame)
    {
        int left = frame % Columns * Wide, low = (Frames / Columns - 1 - frame / Columns) * High;
        for (int i = 0; i < Wide * High; i++)
            if (from.Cell(i % Wide, i / Wide, out int tone) is { } ramp) into.Dot(left + i % Wide, low + i / Wide, ramp, tone);
    }
}
