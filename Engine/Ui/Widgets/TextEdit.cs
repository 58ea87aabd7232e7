namespace Tarnwel.Engine;

/// <summary>A text with a caret and a selection, and what keys do to it.</summary>
sealed class TextEdit
{
    int caret, anchor;

    public string Text { get; private set; } = "";

    /// <summary>Position of the caret. The selection lies between it and the anchor, the end that doesn't move.</summary>
    public int Caret => caret;

    /// <summary>Left end of the selection, and To its right end; both are the caret if nothing is selected.</summary>
    public int From => Math.Min(caret, anchor);
    public int To => Math.Max(caret, anchor);
    public bool HasSelection => caret != anchor;
    public string Selection => Text[From..To];

    public void Set(string text)
    {
        Text = text;
        (caret, anchor) = (Math.Min(caret, text.Length), Math.Min(anchor, text.Length));
    }

    public void Insert(string piece)
    {
        int from = From;
        Text = string.Concat(Text.AsSpan(0, from), piece, Text.AsSpan(To));
        caret = anchor = from + piece.Length;
    }

    /// <summary>Deletes the selection; if there is none, a character or a word beside the caret.</summary>
    public void Erase(bool forward, bool word)
    {
        if (!HasSelection) anchor = Beside(forward, word);
        Insert("");
    }

    /// <param name="selecting">Whether the text on the way becomes selected; else nothing is selected any more.</param>
    public void Move(int to, bool selecting)
    {
        caret = Math.Clamp(to, 0, Text.Length);
        if (!selecting) anchor = caret;
    }

    /// <summary>
    /// Moves the caret by a character or a word. A step by a character that isn't selecting only leaves the selection, at its left
    /// or right end.
    /// </summary>
    public void Step(bool forward, bool word, bool selecting) =>
        Move(HasSelection && !selecting && !word ? forward ? To : From : Beside(forward, word), selecting);

    public void SelectAll() => (anchor, caret) = (0, Text.Length);

    public void SelectWordAt(int index)
    {
        int from = Math.Clamp(index, 0, Text.Length), to = from;
        while (from > 0 && char.IsLetterOrDigit(Text[from - 1])) from--;
        while (to < Text.Length && char.IsLetterOrDigit(Text[to])) to++;
        (anchor, caret) = (from, to);
    }

    /// <summary>Returns the position a character or a word after the caret, or before it.</summary>
    int Beside(bool forward, bool word)
    {
        int at = caret;
        if (!word)
        {
            at += forward ? 1 : -1;
            // A character that takes two places is passed as one.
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
