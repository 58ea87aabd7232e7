namespace Tarnwel;

// The plates, texts and icons that the tools share.
public sealed partial class SettingsMenu
{
    /// <summary>Makes a coloured rectangle. It catches clicks unless it is wholly transparent.</summary>
    public static UiObject Panel(UiObject parent, string name, Color color)
    {
        var panel = new UiObject(name, parent);
        var image = panel.Add<Image>();
        (image.Color, image.CatchesPointer) = (color, color.A > 0);
        return panel;
    }

    /// <summary>Makes a text without a font yet. It may run on beyond its rectangle, and ignores the pointer.</summary>
    public static Label NewText(UiObject parent, string text, Color color, TextAlign anchor)
    {
        var label = new UiObject("label", parent).Add<Label>();
        (label.Color, label.Text, label.Align) = (color, text, anchor);
        (label.Wraps, label.Overflows, label.CatchesPointer) = (false, true, false);
        return label;
    }

    /// <summary>Adds a text in the interface font.</summary>
    public static Label PlainText(UiObject parent, string text, int size, Color color, TextAlign anchor, bool bold = false)
    {
        var label = NewText(parent, text, color, anchor);
        Fonts.Plain(label, size, bold);
        return label;
    }

    /// <summary>Another name for PlainText.</summary>
    public static Label Label(UiObject parent, string text, int size, Color color, TextAlign anchor, bool bold = false) =>
        PlainText(parent, text, size, color, anchor, bold);

    /// <summary>Adds a text in a pixel font at the nearest crisp size; 0 gives the smallest.</summary>
    /// <param name="title">Whether to take the font of the game's menu instead of the small one.</param>
    public static Label Pixel(UiObject parent, string text, int size, Color color, TextAlign anchor, bool title = false)
    {
        var label = NewText(parent, text, color, anchor);
        Fonts.Dress(label, size, title);
        return label;
    }

    /// <summary>Adds a picture. "at" is the middle of its left edge, from the middle of the parent's left edge.</summary>
    public static UiObject Icon(UiObject parent, Sprite sprite, Color color, Vector2 at, Vector2 size)
    {
        var icon = new UiObject("icon", parent);
        var image = icon.Add<Image>();
        (image.Sprite, image.Color, image.KeepAspect, image.CatchesPointer) = (sprite, color, true, false);
        At(icon, new(0, 0.5f), new(0, 0.5f), at, size);
        return icon;
    }

    /// <summary>Adds a glyph of the icon font, in the middle of its rectangle.</summary>
    public static Label Glyph(UiObject parent, string icon, int size, Color color)
    {
        var glyph = NewText(parent, icon, color, TextAlign.Center);
        (glyph.Font, glyph.FontSize) = (Fonts.Icons, size);
        return glyph;
    }

    /// <summary>
    /// Moves a text so that its capitals stand in the middle of its rectangle. Call it only once: it moves the text from where it
    /// is.
    /// </summary>
    public static void CenterCaps(Label text)
    {
        float height = text.Box.Rect.H;
        if (height <= 0 || !text.Font.Lives()) return;
        var capital = new TextLayout();
        capital.Lay("Н", text.Settings);
        if (capital.Corners.Count == 0) return;
        float low = capital.Corners.Min(c => c.Y), high = capital.Corners.Max(c => c.Y);
        float middle = (low + high) / 2 / Math.Max(text.PixelsPerUnit, 0.01f);
        text.Box.Place += new Vector2(0, height * (0.5f - text.Box.Pivot.Y) - middle);
    }

    /// <summary>Makes the interface react to the pointer, and lets a click elsewhere drop the focus.</summary>
    public static void EnsureEventSystem()
    {
        if (UiEvents.Current.Lives()) return;
        var events = new UiObject("EventSystem");
        events.Add<UiEvents>();
        events.Add<DropFocus>();
    }
}
