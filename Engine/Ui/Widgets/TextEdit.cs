namespace Tarnwel.Engine;

/// <summary>A text with a caret and a selection, and what keys do to it.</summary>
sealed class TextEdit
{
    int caret;

    /// <summary>The end of the selection that stays when the caret moves; equal to the caret if nothing is selected.</summary>
    int anchor;

    public string Text { get; private set; } = "";

    /// <summary>Index of the character that follows the caret; the text's length when the caret is at the end.</summary>
    public int Caret => caret;

    /// <summary>Index of the first selected character; the caret if nothing is selected.</summary>
    public int From => Math.Min(caret, anchor);

    /// <summary>Index after the last selected character; the caret if nothing is selected.</summary>
    public int To => Math.Max(caret, anchor);
    public bool HasSelection => caret != anchor;
    public string Selection => Text[From..To];

    /// <summary>Replaces the whole text. Caret and selection stay where they are, as far as the new text reaches.</summary>
    public void Set(string text)
    {
        Text = text;
        (caret, anchor) = (Math.Min(caret, text.Length), Math.Min(anchor, text.Length));
    }

    /// <summary>Replaces the selection, or adds text at the caret. The caret comes after the new text.</summary>
    public void Insert(string piece)
    {
        int from = From;
        Text = string.Concat(Text.AsSpan(0, from), piece, Text.AsSpan(To));
        caret = anchor = from + piece.Length;
    }

    /// <summary>Deletes the selection; if there is none, a character or a word beside the caret.</summary>
    public void Erase(bool forward, bool word)
    {
        // Selects what is to go, and replaces it by nothing.
        if (!HasSelection) anchor = StepTarget(forward, word);
        Insert("");
    }

    /// <summary>Moves the caret to an index in the text.</summary>
    /// <param name="selecting">Whether the text on the way becomes selected; else nothing is selected any more.</param>
    public void Move(int to, bool selecting)
    {
        caret = Math.Clamp(to, 0, Text.Length);
        if (!selecting) anchor = caret;
    }

    /// <summary>
    /// Moves the caret by a character or a word. While something is selected, a step by a character with "selecting" false leads
    /// only to the selection's end, or backwards to its start.
    /// </summary>
    public void Step(bool forward, bool word, bool selecting)
    {
        int to = StepTarget(forward, word);
        if (HasSelection && !selecting && !word) to = forward ? To : From;
        Move(to, selecting);
    }

    public void SelectAll() => (anchor, caret) = (0, Text.Length);

    public void SelectWordAt(int index)
    {
        int from = Math.Clamp(index, 0, Text.Length), to = from;
        while (from > 0 && char.IsLetterOrDigit(Text[from - 1])) from--;
        while (to < Text.Length && char.IsLetterOrDigit(Text[to])) to++;
        (anchor, caret) = (from, to);
    }

    /// <summary>
    /// Returns the index to which a step from the caret leads: past a character, or forward to a word's end or back to its start.
    /// </summary>
    int StepTarget(bool forward, bool word)
    {
        int at = caret;
        if (!word)
        {
            at += forward ? 1 : -1;
            // A character that takes two chars of the string is passed as one.
            if (at > 0 && at < Text.Length && char.IsLowSurrogate(Text[at])) at += forward ? 1 : -1;
            return Math.Clamp(at, 0, Text.Length);
        }
        if (forward)
        {
            while (at < Text.Length && !char.IsLetterOrDigit(Text[at])) at++;
            while (at < Text.Length && char.IsLetterOrDigit(Text[at])) at++;
            return at;
        }
        while (at > 0 && !char.IsLetterOrDigit(Text[at - 1])) at--;
        while (at > 0 && char.IsLetterOrDigit(Text[at - 1])) at--;
        return at;
    }
}
