/*
 * Keeps an input field's text and settings as plain properties and passes the text to listeners:
 * Refresh raises Changed and Unfocus raises Ended, both with the current Text, whereas assigning
 * Text raises neither.
 */
namespace Tarnwel.Engine;

public enum TextFieldKind { Text, Whole, Decimal }

public sealed class TextField : Selectable
{
    public Label? Label { get; set; }
    public Graphic? Placeholder { get; set; }
    public string Text { get; set; } = "";
    public void SetSilently(string text) { }
    public TextFieldKind Kind { get; set; }
    public bool Multiline { get; set; }
    public int MaxLength { get; set; }
    public Color CaretColor { get; set; } = Color.White;
    public Color SelectionColor { get; set; } = new(0.66f, 0.8f, 1, 0.75f);

    public event Action<string>? Changed;

    /// <summary>On Enter and when the focus goes.</summary>
    public event Action<string>? Ended;

    public bool Focused => false;
    public void Focus() { }
    public void Unfocus() => Ended?.Invoke(Text);
    public void SelectAll() { }
    /// <summary>
    /// Handlers run before this returns, even if the text is the same as at the last call.
    /// </summary>
    public void Refresh() => Changed?.Invoke(Text);
    public int Caret { get; set; }
}
