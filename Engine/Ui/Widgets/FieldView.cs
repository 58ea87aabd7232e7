namespace Tarnwel.Engine;

/// <summary>The part of a field's text that its label shows, and where in it the caret and the pointer are.</summary>
sealed class FieldView(TextField field)
{
    readonly TextLayout layout = new();
    FieldMarks? marks;

    /// <summary>Index of the first character that is shown.</summary>
    int first;
    string shown = "";

    /// <summary>The label's usual font size while it shows a long number in smaller letters; otherwise null.</summary>
    int? usualFont;

    /// <summary>Shows the start of the text, or while it is edited the part around the caret.</summary>
    public void Show(TextEdit edit, bool focused)
    {
        if (field.Label.Alive() is not { } label) return;
        label.Rich = false;
        if (!focused) first = 0;
        if (field.Kind != TextFieldKind.Text) FitNumber(label, edit.Text, focused);
        TextSettings settings = label.Settings;
        shown = field.Multiline ? LinesAround(edit, settings, focused) : PieceAround(edit, settings, focused);
        label.Text = shown;
        // One more space gives the caret a place after the last character.
        layout.Lay(shown + " ", settings with { Overflows = true });
        PlaceMarks(label, edit, focused);
    }

    /// <summary>
    /// Writes a number smaller until it fits, unless it is being edited: without its last digits it would be another one.
    /// </summary>
    void FitNumber(Label label, string text, bool focused)
    {
        const int LEAST_FONT = 8;
        int usual = usualFont ?? label.FontSize;
        (label.FontSize, usualFont) = (usual, null);
        if (focused || label.Settings.Box.W <= 0) return;
        while (label.FontSize > LEAST_FONT && WidthOf(text, label.Settings with { Wraps = false }) > label.Settings.Box.W)
            label.FontSize--;
        if (label.FontSize < usual) usualFont = usual;
    }

    public void Blink(bool on)
    {
        if (marks.Lives()) marks.CaretShown = on;
    }

    /// <summary>The place in the whole text that is nearest to a point of the screen.</summary>
    public int IndexAt(Vector2 screen)
    {
        if (field.Label.Alive() is not { } label || !label.Box.TryLocal(screen, out Vector2 at)) return first;
        at *= label.PixelsPerUnit;
        int line = 0;
        while (line + 1 < layout.Lines.Count && at.Y < layout.Lines[line + 1].Top) line++;
        return first + IndexIn(line, at.X);
    }

    /// <summary>Index of the letter some lines further down (below 0: up), as far from the left as the given one.</summary>
    public int MovedByLines(int index, int lines)
    {
        int from = LineOf(index - first), to = from + lines;
        if (to < 0) return 0;
        if (to >= layout.Lines.Count) return field.Text.Length;
        return first + IndexIn(to, CursorAt(index - first));
    }

    public (int Start, int End) LineAround(int index)
    {
        int line = LineOf(index - first);
        return (first + layout.Lines[line].First, first + LastOf(line));
    }

    /// <summary>The part of the text around the caret that fits into the width.</summary>
    string PieceAround(TextEdit edit, TextSettings settings, bool focused)
    {
        string text = edit.Text;
        float room = settings.Box.W;
        settings.Wraps = false;
        if (room <= 0) return text;
        bool Fits(int from, int to) => WidthOf(text[from..to], settings) <= room;
        first = Math.Min(first, text.Length);
        if (focused)
        {
            first = Least(Math.Min(first, edit.Caret), edit.Caret, from => Fits(from, edit.Caret));
            first = Least(0, first, from => Fits(from, text.Length));
        }
        int cut = Least(0, Math.Max(0, text.Length - first - 1), hidden => Fits(first, text.Length - hidden));
        return text[first..^cut];
    }

    /// <summary>
    /// The least number of a range for which something holds; the greatest if there is none. What holds for a number must hold
    /// for all greater ones. Few numbers are tried, since someone may paste a whole book.
    /// </summary>
    static int Least(int low, int high, Predicate<int> holds)
    {
        while (low < high)
        {
            int middle = (low + high) / 2;
            if (holds(middle)) high = middle;
            else low = middle + 1;
        }
        return low;
    }

    /// <summary>
    /// The text from the highest line that fits into the box together with the caret's line. The label itself leaves out what
    /// lies below the box.
    /// </summary>
    string LinesAround(TextEdit edit, TextSettings settings, bool focused)
    {
        first = 0;
        string text = edit.Text;
        if (!focused || settings.Overflows) return text;
        layout.Lay(text + " ", settings with { Overflows = true });
        float room = settings.Box.H * settings.Scale;
        int line = LineOf(edit.Caret), top = line;
        float bottom = layout.Lines[line].Top - layout.Lines[line].Height;
        while (top > 0 && layout.Lines[top - 1].Top - bottom <= room) top--;
        first = layout.Lines[top].First;
        return text[first..];
    }

    /// <summary>Width of a text. Unlike elsewhere, spaces at its end count, since the caret stands behind them.</summary>
    static float WidthOf(string text, in TextSettings settings) =>
        TextLayout.Width(text.Replace(' ', '\u00a0'), settings);

    void PlaceMarks(Label label, TextEdit edit, bool focused)
    {
        if (!focused)
        {
            if (marks.Lives()) marks.Clear();
            return;
        }
        if (!marks.Lives())
        {
            var box = new UiObject("caret", label.Box);
            box.Stretch();
            marks = box.Add<FieldMarks>();
            marks.CatchesPointer = false;
        }
        marks.Box.Pivot = label.Box.Pivot;
        marks.Clear();
        float unit = 1 / label.PixelsPerUnit;
        int from = Math.Clamp(edit.From - first, 0, shown.Length), to = Math.Clamp(edit.To - first, 0, shown.Length);
        for (int i = 0; i < layout.Lines.Count && from < to; i++)
        {
            LaidLine line = layout.Lines[i];
            int start = Math.Max(from, line.First), end = Math.Min(to, LastOf(i));
            if (start >= end) continue;
            float left = CursorAt(start), right = CursorAt(end);
            marks.Select(new(left * unit, (line.Top - line.Height) * unit, (right - left) * unit, line.Height * unit));
        }
        LaidLine at = layout.Lines[LineOf(edit.Caret - first)];
        float x = CursorAt(edit.Caret - first), bottom = at.Top - at.Height;
        marks.PutCaret(x * unit, bottom * unit, at.Height * unit, field.CaretColor, field.SelectionColor);
    }

    // Below, an index counts from the first character that is shown; in the public methods, from the text's start.

    int LineOf(int index)
    {
        int line = 0;
        while (line + 1 < layout.Lines.Count && layout.Lines[line + 1].First <= index) line++;
        return line;
    }

    /// <summary>The last place of the caret within a line.</summary>
    int LastOf(int line) => line + 1 < layout.Lines.Count ? layout.Lines[line + 1].First - 1 : layout.Characters.Count - 1;

    float CursorAt(int index) =>
        layout.Characters.Count == 0 ? 0 : layout.Characters[Math.Clamp(index, 0, layout.Characters.Count - 1)].X;

    /// <summary>Index of the place in a line that is nearest to x.</summary>
    int IndexIn(int line, float x)
    {
        if (layout.Lines.Count == 0) return 0;
        int index = layout.Lines[line].First, last = LastOf(line);
        while (index < last && x > layout.Characters[index].X + layout.Characters[index].Width / 2) index++;
        return index;
    }
}
