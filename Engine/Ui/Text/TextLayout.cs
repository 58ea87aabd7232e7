namespace Tarnwel.Engine;

/// <summary>A letter to draw. Its color is used only if a tag in the text gave it one.</summary>
record struct LaidGlyph(Glyph Glyph, SizedFont Font, bool Colored, Color32 Color);

/// <summary>
/// A text turned into corners of letters, characters and lines, in pixels relative to the rectangle's pivot, y up.
/// </summary>
public sealed class TextLayout
{
    static readonly TextScan scan = new();
    static readonly LineBreaks breaks = new();

    readonly List<Vector2> corners = [];
    readonly List<LaidCharacter> characters = [];
    readonly List<LaidLine> lines = [];

    /// <summary>Four corners for each letter that has ink: upper left, upper right, lower right, lower left.</summary>
    public IReadOnlyList<Vector2> Corners => corners;

    /// <summary>The characters of the lines that are shown. Spaces and new lines are among them, tags aren't.</summary>
    public IReadOnlyList<LaidCharacter> Characters => characters;
    public IReadOnlyList<LaidLine> Lines => lines;

    internal List<LaidGlyph> Glyphs { get; } = [];

    /// <summary>The width that a text takes when only its own new lines break it, in units.</summary>
    public static float Width(string text, in TextSettings settings)
    {
        if (!settings.Rich || !text.Contains('<')) return PlainWidth(text, settings) / settings.Scale;
        return Break(text, settings, float.PositiveInfinity) ? breaks.Width / settings.Scale : 0;
    }

    /// <summary>The height that a text takes in the box's width, in units.</summary>
    public static float Height(string text, in TextSettings settings) =>
        Break(text, settings, Limit(settings)) ? breaks.Height / settings.Scale : 0;

    /// <summary>Whether a text stays within its box; true if there is no font to measure with.</summary>
    internal static bool Fits(string text, in TextSettings settings) =>
        !Break(text, settings, Limit(settings))
        || breaks.Height <= settings.Box.H * settings.Scale + 0.5f && breaks.Width <= settings.Box.W * settings.Scale + 0.5f;

    public void Lay(string text, in TextSettings settings)
    {
        corners.Clear();
        characters.Clear();
        lines.Clear();
        Glyphs.Clear();
        if (!Break(text, settings, Limit(settings))) return;
        characters.EnsureCapacity(scan.Count);
        Glyphs.EnsureCapacity(scan.Count);
        corners.EnsureCapacity(scan.Count * 4);
        int shown = settings.Overflows ? breaks.Lines.Count : LinesWithin(settings);
        float y = MathF.Round(TopOfText(settings, shown));
        for (int i = 0; i < shown; i++)
        {
            BrokenLine line = breaks.Lines[i];
            lines.Add(new(line.First, y, line.Height));
            LayLine(line, y - line.Ascent, settings);
            y -= MathF.Round(line.Height * settings.LineSpacing);
        }
        if (settings.AlignByGlyphs) AlignInk(settings);
    }

    /// <summary>
    /// Adds the letters to a shape and returns the version of the font's texture that they are valid for.
    /// </summary>
    /// <param name="unit">size of a pixel in the shape's units</param>
    internal int AddTo(UiShape shape, GlyphSheet sheet, Vector4 color, float unit)
    {
        int version;
        // Drawing new letters can rebuild the texture, and then all cells have moved.
        do
        {
            version = sheet.Version;
            foreach (LaidGlyph glyph in Glyphs) sheet.CellOf(glyph.Glyph, glyph.Font);
        } while (version != sheet.Version && sheet.CanGrow);

        shape.Reserve(Glyphs.Count * 4);
        shape.Texture = sheet.Texture;
        Vector2 texel = sheet.Texel;
        for (int i = 0; i < Glyphs.Count; i++)
        {
            LaidGlyph glyph = Glyphs[i];
            RectInt cell = sheet.CellOf(glyph.Glyph, glyph.Font);
            var uv = new Rect(cell.X * texel.X, cell.Y * texel.Y, cell.W * texel.X, cell.H * texel.Y);
            Vector4 ink = glyph.Colored ? Maths.ToLinear((Color)glyph.Color * new Color(1, 1, 1, color.W)) : color;
            int at = i * 4;
            shape.Add(corners[at] * unit, corners[at + 1] * unit, corners[at + 2] * unit, corners[at + 3] * unit, uv, ink);
        }
        return version;
    }

    static float Limit(in TextSettings settings) => settings.Wraps ? settings.Box.W * settings.Scale : float.PositiveInfinity;

    /// <summary>Breaks a text into lines up to limit pixels wide. Returns false if there is no font to measure with.</summary>
    static bool Break(string text, in TextSettings settings, float limit)
    {
        if (!scan.Read(text, settings)) return false;
        breaks.Break(scan, limit, settings.LineSpacing, settings.Letters(settings.Size, settings.Bold)!);
        return true;
    }

    static float PlainWidth(string text, in TextSettings settings)
    {
        if (settings.Letters(settings.Size, settings.Bold) is not { } font) return 0;
        float widest = 0, x = 0, inked = 0;
        foreach (char c in text)
        {
            if (c == '\n')
            {
                widest = Math.Max(widest, inked);
                x = inked = 0;
                continue;
            }
            x += font.Advance(c);
            if (c is not (' ' or '\t')) inked = x;
        }
        return Math.Max(widest, inked);
    }

    /// <summary>
    /// Number of lines that are shown: the first one always, later ones while enough of their height lies inside the box.
    /// </summary>
    static int LinesWithin(in TextSettings settings)
    {
        const float ENOUGH = 0.75f;
        float room = settings.Box.H * settings.Scale;
        float used = 0;
        for (int i = 0; i < breaks.Lines.Count; i++)
        {
            float height = breaks.Lines[i].Height;
            if (i > 0 && used + height * ENOUGH > room) return i;
            used += height * settings.LineSpacing;
        }
        return breaks.Lines.Count;
    }

    static float TopOfText(in TextSettings settings, int shown)
    {
        float top = settings.Box.Top * settings.Scale, room = settings.Box.H * settings.Scale;
        float height = 0;
        for (int i = 0; i < shown; i++) height += breaks.Lines[i].Height * (i < shown - 1 ? settings.LineSpacing : 1);
        return top - (room - height) * ShareAbove(settings.Align);
    }

    void LayLine(BrokenLine line, float baseline, in TextSettings settings)
    {
        float room = settings.Box.W * settings.Scale;
        float x = MathF.Round(settings.Box.X * settings.Scale + (room - line.Width) * ShareAtLeft(settings.Align));
        for (int i = line.First; i < line.End; i++)
        {
            ref ScannedCharacter next = ref scan.Characters[i];
            characters.Add(new(x, next.Advance));
            Glyph glyph = next.Font.Of(next.Letter);
            if (glyph.Ink.W > 0) AddGlyph(glyph, new(x, baseline), next);
            x += next.Advance;
        }
    }

    void AddGlyph(Glyph glyph, Vector2 at, in ScannedCharacter from)
    {
        float left = at.X + glyph.Ink.X, bottom = at.Y + glyph.Ink.Y;
        float right = left + glyph.Ink.W, top = bottom + glyph.Ink.H;
        corners.Add(new(left, top));
        corners.Add(new(right, top));
        corners.Add(new(right, bottom));
        corners.Add(new(left, bottom));
        Glyphs.Add(new(glyph, from.Font, from.Colored, from.Color));
    }

    /// <summary>Aligns the inked letters themselves in the box, not the full height of the lines.</summary>
    void AlignInk(in TextSettings settings)
    {
        if (corners.Count == 0) return;
        float low = float.MaxValue, high = float.MinValue;
        foreach (Vector2 corner in corners) (low, high) = (Math.Min(low, corner.Y), Math.Max(high, corner.Y));
        float bottom = settings.Box.Y * settings.Scale, room = settings.Box.H * settings.Scale;
        float wanted = bottom + (room - (high - low)) * (1 - ShareAbove(settings.Align));
        float shift = MathF.Round(wanted - low);
        for (int i = 0; i < corners.Count; i++) corners[i] += new Vector2(0, shift);
        for (int i = 0; i < lines.Count; i++) lines[i] = lines[i] with { Top = lines[i].Top + shift };
    }

    /// <summary>
    /// Share of a box's free room that lies to the left of what is aligned in it, and above that: 0, ½ or 1.
    /// </summary>
    internal static float ShareAtLeft(TextAlign align) => (int)align % 3 / 2f;
    internal static float ShareAbove(TextAlign align) => (int)align / 3 / 2f;
}
