namespace Tarnwel.Engine;

public record struct TextSettings(Font? Font, int Size, Rect Box, TextAlign Align = TextAlign.TopLeft, bool Bold = false,
    float LineSpacing = 1, bool Wraps = true, bool Overflows = true, bool Rich = true, float Scale = 1);

public record struct LaidCharacter(float X, float Width);

/// <summary>First character, upper edge and height.</summary>
public record struct LaidLine(int First, float Top, float Height);

/// <summary>A text turned into glyph corners, characters and lines, in pixels about the rectangle's pivot, y up.</summary>
public sealed class TextLayout
{
    /// <summary>Four corners a glyph.</summary>
    public IReadOnlyList<Vector2> Corners => [];
    public IReadOnlyList<LaidCharacter> Characters => [];
    public IReadOnlyList<LaidLine> Lines => [];
    public void Lay(string text, in TextSettings settings) { }

    public static float Width(string text, in TextSettings settings) => 0;
    public static float Height(string text, in TextSettings settings) => 0;
}
