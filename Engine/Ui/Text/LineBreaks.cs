namespace Tarnwel.Engine;

/// <summary>
/// A line with the characters from First up to End, which isn't included. The width leaves out spaces at the end.
/// </summary>
record struct BrokenLine(int First, int End, float Width, float Height, float Ascent);

/// <summary>Cuts scanned characters into lines, at new lines and where they would grow too wide.</summary>
sealed class LineBreaks
{
    /// <summary>
    /// Pixels by which a line may be too wide, so that rounding doesn't break a text in its own preferred width.
    /// </summary>
    const float SLACK = 0.05f;

    public readonly List<BrokenLine> Lines = [];

    /// <summary>Width of the widest line, and height from the first line's top to the last one's bottom.</summary>
    public float Width, Height;

    /// <param name="limit">Pixels of width beyond which a line is broken.</param>
    /// <param name="spacing">From one line to the next, as a multiple of the line's height.</param>
    /// <param name="empty">The letters that give a line without characters its height.</param>
    public void Break(TextScan text, float limit, float spacing, SizedFont empty)
    {
        Lines.Clear();
        Width = Height = 0;
        int first = 0;
        do
        {
            int end = EndOfLine(text, first, limit + SLACK, out float width);
            AddLine(text, first, end, width, empty);
            first = end;
        } while (first < text.Count);
        if (text.Count > 0 && text.Characters[text.Count - 1].Letter == '\n') AddLine(text, first, first, width: 0, empty);

        for (int i = 0; i < Lines.Count; i++) Height += i < Lines.Count - 1 ? Lines[i].Height * spacing : Lines[i].Height;
    }

    /// <summary>
    /// Finds the end of a line. A new-line character belongs to the line that it ends, and so do the spaces at a break.
    /// </summary>
    static int EndOfLine(TextScan text, int first, float limit, out float width)
    {
        // trimmed: the width up to here without spaces at the end.
        float x = 0, trimmed = 0, widthAtSpace = 0;
        int afterSpace = -1;
        width = 0;
        for (int i = first; i < text.Count; i++)
        {
            ref ScannedCharacter next = ref text.Characters[i];
            if (next.Letter == '\n') { width = trimmed; return i + 1; }
            x += next.Advance;
            if (next.Letter is ' ' or '\t')
            {
                (afterSpace, widthAtSpace) = (i + 1, trimmed);
                continue;
            }
            if (x > limit && i > first)
            {
                width = afterSpace > 0 ? widthAtSpace : trimmed;
                return afterSpace > 0 ? afterSpace : i;
            }
            trimmed = x;
        }
        width = trimmed;
        return text.Count;
    }

    void AddLine(TextScan text, int first, int end, float width, SizedFont empty)
    {
        float height = 0, ascent = 0;
        SizedFont? font = null;
        for (int i = first; i < end; i++)
        {
            if (text.Characters[i].Font == font) continue;
            font = text.Characters[i].Font;
            height = Math.Max(height, font.Height);
            ascent = Math.Max(ascent, font.Ascent);
        }
        if (font == null) (height, ascent) = (empty.Height, empty.Ascent);
        Lines.Add(new(first, end, width, height, ascent));
        Width = Math.Max(Width, width);
    }
}
