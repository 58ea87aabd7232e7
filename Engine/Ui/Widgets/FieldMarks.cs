namespace Tarnwel.Engine;

/// <summary>The caret and the selection of a text field, over its label.</summary>
sealed class FieldMarks : Graphic
{
    const float CARET_WIDTH = 1;

    readonly List<Rect> selection = [];
    Rect caret;
    Color caretColor, selectionColor;
    bool caretShown;

    public bool CaretShown { get => caretShown; set => Reshape(ref caretShown, value); }

    public void Clear()
    {
        selection.Clear();
        caret = default;
        Reshape();
    }

    /// <summary>
    /// Adds a rectangle to the selection, in units relative to the pivot. That alone redraws nothing; PutCaret, called next, does.
    /// </summary>
    public void Select(Rect part) => selection.Add(part);

    /// <summary>Places the caret and sets both colours: the caret's, and that of the selection.</summary>
    public void PutCaret(float x, float bottom, float height, Color color, Color selected)
    {
        caret = new(x, bottom, CARET_WIDTH, height);
        (caretColor, selectionColor) = (color, selected);
        Reshape();
    }

    private protected override void Build(UiShape into, Vector4 color)
    {
        into.Texture = Texture.White;
        foreach (Rect part in selection) into.Add(part, new(0, 0, 1, 1), Maths.ToLinear(selectionColor));
        if (caretShown && caret.H > 0) into.Add(caret, new(0, 0, 1, 1), Maths.ToLinear(caretColor));
    }
}
