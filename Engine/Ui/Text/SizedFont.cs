namespace Tarnwel.Engine;

/// <summary>A font at one size in pixels, bold or not: its measures and letters, each worked out once.</summary>
sealed class SizedFont
{
    /// <summary>How much wider a font without bold letters of its own draws them, as a share of the size.</summary>
    const float BOLD_SMEAR = 1 / 16f;

    const int TAB_SPACES = 4;

    readonly Font font;
    readonly FontFace main;

    /// <summary>Letters, and how far each moves the cursor, by the upper and the lower byte of the character.</summary>
    readonly Glyph?[]?[] pages = new Glyph?[256][];
    readonly float[]?[] advances = new float[256][];

    public SizedFont(Font font, FontFace main, int pixels, bool smeared)
    {
        this.font = font;
        this.main = main;
        Pixels = pixels;
        Smear = smeared ? Math.Max(1, Maths.RoundInt(pixels * BOLD_SMEAR)) : 0;
        Ascent = MathF.Round(main.Ascent * pixels);
        Height = Ascent + MathF.Round((main.Descent + main.Gap) * pixels);
    }

    public int Pixels { get; }

    /// <summary>Columns of pixels by which letters are thickened; 0 if they aren't.</summary>
    public int Smear { get; }

    /// <summary>Pixels from a line's top to its baseline (Ascent), and to the next line's top (Height).</summary>
    public float Ascent { get; }
    public float Height { get; }

    /// <summary>
    /// Pixels by which a letter moves the cursor. They are kept apart from the glyphs, so that measuring a text reads one array.
    /// </summary>
    public float Advance(char c)
    {
        float[]? page = advances[c >> 8];
        return page != null && page[c & 255] is >= 0 and var known ? known : Of(c).Advance;
    }

    public Glyph Of(char c)
    {
        Glyph?[] page = pages[c >> 8] ??= new Glyph?[256];
        if (page[c & 255] is { } known) return known;
        Glyph made = Make(c);
        page[c & 255] = made;
        if (advances[c >> 8] is not { } row) Array.Fill(advances[c >> 8] = row = new float[256], -1f);
        row[c & 255] = made.Advance;
        return made;
    }

    Glyph Make(char c)
    {
        if (c is '\n' or '\r' || char.IsSurrogate(c)) return new(main, index: 0, advance: 0, ink: default);
        if (c == '\t') return new(main, index: 0, Of(' ').Advance * TAB_SPACES, ink: default);
        FontFace face = font.FaceWith(c, main);
        int index = face.GlyphOf(c);
        RectInt ink = face.Box(index, Pixels);
        if (ink.W > 0 && Smear > 0) ink = ink with { W = ink.W + Smear };
        // Whole pixels, so that a letter's look doesn't depend on its place.
        float advance = MathF.Round(face.Advance(index) * Pixels) + (ink.W > 0 ? Smear : 0);
        return new(face, index, advance, ink);
    }
}
