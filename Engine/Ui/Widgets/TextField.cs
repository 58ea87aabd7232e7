namespace Tarnwel.Engine;

public enum TextFieldKind { Text, Whole, Decimal }

/// <summary>A text that the player edits. A first press selects it all; later ones place the caret.</summary>
public sealed class TextField : Selectable, IDrag
{
    const double BLINK_SECONDS = 0.5;

    readonly TextEdit edit = new();
    readonly KeyRepeat keys = new();
    readonly FieldView view;
    readonly List<char> typed = [];

    /// <summary>The text that Escape brings back, from when the editing began or Focus was last called.</summary>
    string before = "";

    /// <summary>True once Escape was pressed, or Enter in a field of one line.</summary>
    bool cancelled, finished;

    /// <summary>When the text or the caret last changed. The caret's blinking starts again then.</summary>
    double touched;

    public TextField() => view = new(this);

    public Label? Label { get; set { field = value; Refresh(); } }

    /// <summary>Shown while the text is empty.</summary>
    public Graphic? Placeholder { get; set { field = value; Refresh(); } }

    public string Text
    {
        get => edit.Text;
        set
        {
            if (edit.Text == (value ?? "")) return;
            SetSilently(value);
            Changed?.Invoke(edit.Text);
        }
    }

    public TextFieldKind Kind { get; set; }
    public bool Multiline { get; set; }

    /// <summary>Number of characters up to which the player can type or paste; 0 for no limit. Code may set longer texts.</summary>
    public int MaxLength { get; set; }
    public Color CaretColor { get; set; } = Color.White;
    public Color SelectionColor { get; set; } = new(0.66f, 0.8f, 1, 0.75f);

    /// <summary>Raised when the player or code changes <see cref="Text"/>, but not by <see cref="SetSilently"/>.</summary>
    public event Action<string>? Changed;

    /// <summary>
    /// Raised with the text when the editing ends: after Enter, after Escape, which has put the old text back, when something
    /// else gets the keyboard, or when the field is hidden.
    /// </summary>
    public event Action<string>? Ended;

    public bool Focused { get; private set; }

    public void SetSilently(string? text)
    {
        edit.Set(text ?? "");
        Refresh();
    }

    /// <summary>Begins the editing. If Escape or Enter is about to end it, it goes on instead.</summary>
    public void Focus()
    {
        if (!Usable || !Object.ActiveInTree) return;
        UiEvents.Selected = Object;
        if (!Focused) Begin();
        (before, cancelled, finished) = (edit.Text, false, false);
    }

    public void Unfocus()
    {
        if (UiEvents.Selected == Object) UiEvents.Selected = null;
        else End();
    }

    /// <summary>Hands over what was typed so far, as at the end of the editing, and goes on with that.</summary>
    public void Commit()
    {
        Unfocus();
        Focus();
    }

    public void SelectAll()
    {
        edit.SelectAll();
        Refresh();
    }

    /// <summary>Brings the label up to date; needed only after its rectangle or font changed.</summary>
    public void Refresh()
    {
        view.Show(edit, Focused);
        if (Placeholder.Lives()) Placeholder.Enabled = edit.Text == "";
        touched = Time.RealNow;
        view.Blink(on: true);
    }

    internal override void SelectionChanged(bool selected)
    {
        base.SelectionChanged(selected);
        if (selected && Usable) Begin();
        else if (!selected) End();
    }

    void Begin()
    {
        if (Focused) return;
        Focused = true;
        (before, cancelled, finished) = (edit.Text, false, false);
        typed.Clear();
        Devices.Typed += typed.Add;
        SelectAll();
    }

    void End()
    {
        if (!Focused) return;
        Focused = false;
        Devices.Typed -= typed.Add;
        if (cancelled) Text = before;
        Refresh();
        Ended?.Invoke(edit.Text);
    }

    /// <summary>Handles what was typed in this frame. Called once a frame while this field has the keyboard.</summary>
    internal void Type()
    {
        if (!Usable)
        {
            Unfocus();
            return;
        }
        string old = edit.Text;
        int caret = edit.Caret, from = edit.From, to = edit.To;
        if (typed.Count > 0) Put(string.Concat(typed));
        typed.Clear();
        if (Keyboard.Current is { } keyboard) PressKeys(keyboard);
        if (old != edit.Text || (caret, from, to) != (edit.Caret, edit.From, edit.To)) Refresh();
        view.Blink((Time.RealNow - touched) % (2 * BLINK_SECONDS) < BLINK_SECONDS);
        if (old != edit.Text) Changed?.Invoke(edit.Text);
    }

    void PressKeys(Keyboard keyboard)
    {
        bool shift = keyboard.Shift, control = keyboard.Ctrl || keyboard.Meta;
        if (keyboard[Key.Escape].Down) cancelled = true;
        if (keyboard[Key.Enter].Down || keyboard[Key.NumpadEnter].Down)
        {
            if (Multiline) Put("\n");
            else finished = true;
        }
        if (control) PressWithControl(keyboard);
        if (keys.Struck(keyboard, Key.Backspace)) edit.Erase(forward: false, control);
        if (keys.Struck(keyboard, Key.Delete)) edit.Erase(forward: true, control);
        if (keys.Struck(keyboard, Key.Left)) edit.Step(forward: false, control, shift);
        if (keys.Struck(keyboard, Key.Right)) edit.Step(forward: true, control, shift);
        if (keys.Struck(keyboard, Key.Up)) edit.Move(Multiline ? view.MovedByLines(edit.Caret, -1) : 0, shift);
        if (keys.Struck(keyboard, Key.Down)) edit.Move(Multiline ? view.MovedByLines(edit.Caret, 1) : edit.Text.Length, shift);
        if (keyboard[Key.Home].Down) edit.Move(Multiline && !control ? view.LineAround(edit.Caret).Start : 0, shift);
        if (keyboard[Key.End].Down) edit.Move(Multiline && !control ? view.LineAround(edit.Caret).End : edit.Text.Length, shift);
    }

    void PressWithControl(Keyboard keyboard)
    {
        if (keyboard[Key.A].Down) edit.SelectAll();
        if ((keyboard[Key.C].Down || keyboard[Key.X].Down) && edit.HasSelection) Desktop.Clipboard = edit.Selection;
        if (keyboard[Key.X].Down && edit.HasSelection) edit.Insert("");
        if (keyboard[Key.V].Down) Put(Desktop.Clipboard);
    }

    /// <summary>Inserts those characters of a text that the field allows.</summary>
    void Put(string text)
    {
        if (Kind == TextFieldKind.Text) Insert(string.Concat(text.Where(Allows)));
        else
            // One by one: what a number allows depends on the characters that it already has.
            foreach (char c in text)
                if (Allows(c)) Insert(c.ToString());
    }

    /// <summary>Puts a piece in place of the selection, as much of it as the field has room for.</summary>
    void Insert(string piece)
    {
        int room = MaxLength > 0 ? MaxLength - edit.Text.Length + (edit.To - edit.From) : piece.Length;
        if (room > 0 && piece != "") edit.Insert(piece[..Math.Min(room, piece.Length)]);
    }

    bool Allows(char c)
    {
        if (c == '\n') return Multiline;
        if (char.IsControl(c)) return false;
        if (Kind == TextFieldKind.Text) return true;
        if (char.IsAsciiDigit(c)) return true;
        string rest = edit.Text.Remove(edit.From, edit.To - edit.From);
        if (c == '-') return edit.From == 0 && !rest.Contains('-');
        return Kind == TextFieldKind.Decimal && c is '.' or ',' && !rest.AsSpan().ContainsAny('.', ',');
    }

    public override void OnPointerDown(PointerEvent e)
    {
        bool wasFocused = Focused;
        base.OnPointerDown(e);
        if (e.Button != PointerButton.Left || !Focused || !wasFocused) return;
        if (e.Clicks == 2) edit.SelectWordAt(view.IndexAt(e.Position));
        else edit.Move(view.IndexAt(e.Position), selecting: false);
        Refresh();
    }

    public void OnDrag(PointerEvent e)
    {
        if (!Focused || e.Button != PointerButton.Left) return;
        edit.Move(view.IndexAt(e.Position), selecting: true);
        Refresh();
    }

    /// <summary>
    /// Ends the editing after Escape or Enter. Code that reads these keys in this frame still finds the field focused.
    /// </summary>
    protected internal override void OnLate()
    {
        if (Focused && (cancelled || finished)) Unfocus();
    }

    protected internal override void OnHide()
    {
        base.OnHide();
        End();
    }
}
