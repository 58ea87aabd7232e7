namespace Tarnwel.Engine;

/// <summary>A letter at one size: how far it moves the cursor, where its ink lies, and where in the font's texture.</summary>
sealed class Glyph(FontFace face, int index, float advance, RectInt ink)
{
    public readonly FontFace Face = face;

    /// <summary>Number of the letter's picture in the font file.</summary>
    public readonly int Index = index;
    public readonly float Advance = advance;

    /// <summary>Rectangle of the inked pixels, relative to the cursor on the baseline, y up.</summary>
    public readonly RectInt Ink = ink;

    /// <summary>
    /// The letter's rectangle in the font's texture. It is valid while <see cref="DrawnIn"/> is the texture's version, and
    /// never while that is −1.
    /// </summary>
    public RectInt Cell;
    public int DrawnIn = -1;
}
