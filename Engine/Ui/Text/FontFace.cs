using System.Buffers.Binary;
using StbTrueTypeSharp;
using static StbTrueTypeSharp.StbTrueType;

namespace Tarnwel.Engine;

/// <summary>
/// One font file with the outlines of its letters. Measures are fractions of the letter size. A method that takes
/// "pixels" takes that size in pixels.
/// </summary>
sealed unsafe class FontFace
{
    /// <summary>
    /// Greatest change of the letters' height, as a share of it, that makes small letters end on a whole pixel.
    /// </summary>
    const float MOST_STRETCH = 0.09f;

    readonly stbtt_fontinfo info;

    /// <summary>Height of the letter x.</summary>
    readonly float smallLetter;

    public FontFace(byte[] file)
    {
        int start;
        fixed (byte* bytes = file) start = file.Length < 12 ? -1 : stbtt_GetFontOffsetForIndex(bytes, 0);
        var font = start < 0 || !IsWhole(file, start) ? null : CreateFont(file, start);
        info = font ?? throw new InvalidDataException("This is no font that can be read.");
        int ascent, descent, gap;
        stbtt_GetFontVMetrics(info, &ascent, &descent, &gap);
        float em = Scale(1);
        (Ascent, Descent, Gap) = (ascent * em, -descent * em, gap * em);
        int left, bottom, right, top;
        int x = GlyphOf('x');
        if (x > 0 && stbtt_GetGlyphBox(info, x, &left, &bottom, &right, &top) != 0) smallLetter = top * em;
    }

    /// <summary>
    /// Whether the file goes on to the end of each of its tables. The reader trusts them: one that is cut off would end the game.
    /// </summary>
    static bool IsWhole(ReadOnlySpan<byte> file, int start)
    {
        // Bytes of the list's head and of an entry, and where an entry tells its table's place and length.
        const int HEAD = 12, ENTRY = 16, PLACE = 8, LENGTH = 12;
        if (file.Length - HEAD < start) return false;
        int tables = BinaryPrimitives.ReadUInt16BigEndian(file[(start + 4)..]);
        for (int at = start + HEAD; tables > 0; tables--, at += ENTRY)
        {
            if (file.Length - ENTRY < at) return false;
            uint place = BinaryPrimitives.ReadUInt32BigEndian(file[(at + PLACE)..]);
            uint length = BinaryPrimitives.ReadUInt32BigEndian(file[(at + LENGTH)..]);
            if ((long)place + length > file.Length) return false;
        }
        return true;
    }

    /// <summary>Height of letters above the baseline, depth below it, and the room left free between two lines.</summary>
    public float Ascent { get; }
    public float Descent { get; }
    public float Gap { get; }

    /// <summary>Number of the glyph for a character; 0 if the font hasn't got it.</summary>
    public int GlyphOf(int codePoint) => stbtt_FindGlyphIndex(info, codePoint);

    /// <summary>How far a glyph moves the cursor.</summary>
    public float Advance(int glyph)
    {
        int advance, bearing;
        stbtt_GetGlyphHMetrics(info, glyph, &advance, &bearing);
        return advance * Scale(1);
    }

    /// <summary>The rectangle of a glyph's inked pixels, from the start of the baseline, y up; empty for a space.</summary>
    public RectInt Box(int glyph, int pixels)
    {
        int left, top, right, bottom;
        stbtt_GetGlyphBitmapBox(info, glyph, Scale(pixels), ScaleY(pixels), &left, &top, &right, &bottom);
        return new(left, -bottom, right - left, bottom - top);
    }

    /// <summary>Draws a glyph: for each pixel, rows from the top, how much of it is covered (0 to 255).</summary>
    public void Draw(int glyph, int pixels, Span<byte> into, int width, int height)
    {
        fixed (byte* target = into)
            stbtt_MakeGlyphBitmap(info, target, width, height, width, Scale(pixels), ScaleY(pixels), glyph);
    }

    /// <summary>Pixels per unit of the font file, for letters of this size.</summary>
    float Scale(int pixels) => stbtt_ScaleForMappingEmToPixels(info, pixels);

    /// <summary>Vertical scale of the letters. Small letters end on a whole pixel, which keeps their upper edges sharp.</summary>
    float ScaleY(int pixels)
    {
        float wanted = smallLetter * pixels, whole = MathF.Round(wanted);
        float stretch = wanted > 0 ? whole / wanted : 1;
        return Math.Abs(stretch - 1) < MOST_STRETCH ? Scale(pixels) * stretch : Scale(pixels);
    }
}
