namespace Tarnwel.Engine;

/// <summary>A letter at one size: how far it moves the cursor, where its ink lies, and where in the font's texture.</summary>
sealed class Glyph(FontFace face, int index, float advance, RectInt ink)
{
    public readonly FontFace Face = face;
    public readonly int Index = index;
    public readonly float Advance = advance;

    /// <summary>About the cursor on the baseline, in pixels, y up.</summary>
    public readonly RectInt Ink = ink;

    /// <summary>The texels, once they are drawn in the texture of this version.</summary>
    public RectInt Cell;
    public int DrawnIn = -1;
}
