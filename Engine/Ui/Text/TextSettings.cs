namespace Tarnwel.Engine;

/// <summary>
/// All that decides how a text is laid out. The box is in units relative to the pivot; the scale is in pixels per unit.
/// </summary>
/// <param name="Size">Font size in units.</param>
/// <param name="Overflows">Whether lines that the box has no room for are laid out too.</param>
/// <param name="Rich">Whether tags in the text set its colour, size and boldness.</param>
/// <param name="AlignByGlyphs">Whether the ink of the letters is aligned vertically, not the full height of the lines.</param>
public record struct TextSettings(
    Font? Font, int Size, Rect Box, TextAlign Align = TextAlign.TopLeft, bool Bold = false, float LineSpacing = 1,
    bool Wraps = true, bool Overflows = true, bool Rich = true, float Scale = 1, bool AlignByGlyphs = false)
{
    /// <summary>Returns the font's letters for a size in units, as large as the scale makes them; null without any font.</summary>
    internal readonly SizedFont? Letters(int size, bool bold) =>
        (Font.Alive() ?? Font.Standard)?.At(Math.Max(1, Maths.RoundInt(size * Scale)), bold);
}
