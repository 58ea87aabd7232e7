namespace Tarnwel;

// What is pressed and typed into.
public sealed partial class SettingsMenu
{
    static readonly Tints BUTTON_TINTS = Tints.Standard with
    {
        Selected = Tints.Standard.Normal,
        Highlighted = new(1.15f, 1.15f, 1.2f),
        Pressed = new(1.3f, 1.3f, 1.35f),
        Disabled = new(1, 1, 1, 0.45f),
    };

    public static UiObject PlainButton(UiObject parent, string text, Action onClick)
    {
        var box = Plate(parent, "button");
        var button = box.Add<Button>();
        button.Tints = BUTTON_TINTS;
        if (onClick != null) button.Clicked += onClick;
        Fill(PlainText(box, text, 13, TEXT, TextAlign.Center), Vector2.Zero, Vector2.One, Vector2.Zero, Vector2.Zero);
        return box;
    }

    /// <summary>Calls PlainButton. Most tools use this name.</summary>
    public static UiObject SmallButton(UiObject parent, string text, Action onClick) => PlainButton(parent, text, onClick);

    /// <summary>Makes a button with an icon and a word, as wide as the word needs.</summary>
    public static UiObject DialogButton(UiObject parent, string word, string icon, Color color, Action onClick)
    {
        const float HEIGHT = 32, LEAST_WIDTH = 96, ICON_ROOM = 36, MARGIN = 14;
        // A guess for texts that can't be measured, as their font is still missing.
        const float LETTER_WIDTH = 7;
        var button = SmallButton(parent, word, onClick);
        var caption = Caption(button);
        (caption.FontSize, caption.Color, caption.Align) = (14, color, TextAlign.Left);
        float width = caption.PreferredWidth > 1 ? caption.PreferredWidth : LETTER_WIDTH * word.Length;
        button.Size = new(Math.Max(LEAST_WIDTH, MathF.Ceiling(width + ICON_ROOM + MARGIN)), HEIGHT);
        Fill(caption, Vector2.Zero, Vector2.One, new(ICON_ROOM, 0), new(-8, 0));
        At(Glyph(button, icon, 15, color), new(0, 0.5f), new(0, 0.5f), new(12, 0), new(18, HEIGHT));
        if (!Maths.Near(color, TEXT)) button.Get<Outline>().Color = color.WithAlpha(0.55f);
        return button;
    }

    /// <summary>Makes a button's caption show glyphs of the icon font.</summary>
    public static void IconFace(UiObject button)
    {
        var caption = Caption(button);
        (caption.Font, caption.FontSize, caption.Align) = (Fonts.Icons, 14, TextAlign.Center);
    }

    public static Label Caption(UiObject button) => button.Find("label").Get<Label>();

    /// <summary>Makes a field to type into.</summary>
    /// <param name="size">Size of the font.</param>
    /// <param name="onEndEdit">Called with the text when typing ends; null for nothing.</param>
    public static TextField PlainInput(UiObject parent, string text, int size, TextFieldKind type, Action<string> onEndEdit)
    {
        const float MARGIN = 8;
        var box = Plate(parent, "input");
        var label = PlainText(box, text, size, TEXT, TextAlign.Left);
        (label.Wraps, label.Rich) = (true, false);
        Fill(label, Vector2.Zero, Vector2.One, new(MARGIN, 0), new(-MARGIN, 0));
        var field = box.Add<TextField>();
        (field.Label, field.Kind, field.CaretColor, field.SelectionColor) = (label, type, ACCENT, SELECTED_INK);
        field.SetSilently(text);
        if (onEndEdit != null) field.Ended += onEndEdit;
        return field;
    }

    /// <summary>Another name for PlainInput.</summary>
    public static TextField MakeInput(UiObject parent, string text, int size, TextFieldKind type, Action<string> onEndEdit) =>
        PlainInput(parent, text, size, type, onEndEdit);

    public static TextField TextInput(UiObject parent, string text, int size) =>
        PlainInput(parent, text, size, TextFieldKind.Text, onEndEdit: null);
    public static TextField NumberInput(UiObject parent, string text, int size) =>
        PlainInput(parent, text, size, TextFieldKind.Whole, onEndEdit: null);
    public static TextField DecimalInput(UiObject parent, string text, int size) =>
        PlainInput(parent, text, size, TextFieldKind.Decimal, onEndEdit: null);

    static UiObject Plate(UiObject parent, string name)
    {
        var plate = Panel(parent, name, PANEL2);
        plate.Add<Outline>().Color = LINE;
        return plate;
    }
}
