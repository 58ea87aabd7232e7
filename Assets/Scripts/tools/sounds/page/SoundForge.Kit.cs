namespace Tarnwel;

// Small pieces that the page, its panels and the playlist are made of.
public sealed partial class SoundForge
{
    static readonly Vector2 TOP_LEFT = new(0, 1), TOP_RIGHT = new(1, 1), MIDDLE = new(0.5f, 0.5f), LEFT = new(0, 0.5f),
        RIGHT = new(1, 0.5f);

    /// <summary>Places a thing's top left corner, measured from its parent's: y is negative inside the parent.</summary>
    static T Put<T>(T thing, float x, float y, float w, float h) where T : class => Put(thing, TOP_LEFT, x, y, w, h);

    /// <summary>Places one point of a thing, measured from the same point of its parent. Y grows upwards.</summary>
    static T Put<T>(T thing, Vector2 point, float x, float y, float w, float h) where T : class =>
        SettingsMenu.Put(thing, point, x, y, w, h);

    /// <summary>Stretches a thing over its parent.</summary>
    static T Cover<T>(T thing) where T : class
    {
        (thing as UiObject ?? (UiObject)(thing as Component).Object).Stretch();
        return thing;
    }

    static Label Text(UiObject parent, string text, int size, Color color, TextAlign align, bool bold = false) =>
        SettingsMenu.Label(parent, text, size, color, align, bold);

    static void Shorten(Label label, float width) => ForgeUi.Ellipsize(label, label.Text, width, keepNumber: true);

    static Label AddIcon(UiObject parent, string icon, int size, Color color) => SettingsMenu.Glyph(parent, icon, size, color);
    static Label CaptionOf(UiObject button) => button.Find("label")?.Get<Label>();

    /// <summary>Adds a panel that lets the pointer through, or stops it, whatever its colour.</summary>
    static UiObject Panel(UiObject parent, string name, Color color, bool stops)
    {
        var panel = SettingsMenu.Panel(parent, name, color);
        panel.Get<Image>().CatchesPointer = stops;
        return panel;
    }

    static UiObject IconButton(UiObject parent, string icon, int size, Action click)
    {
        var button = SettingsMenu.SmallButton(parent, icon, click);
        SettingsMenu.IconFace(button);
        CaptionOf(button).FontSize = size;
        return button;
    }

    /// <summary>Makes a thing take clicks without looking like a button.</summary>
    static Button MakeClickable(UiObject thing, Action click)
    {
        var button = thing.GetOrAdd<Button>();
        button.Tinted = false;
        button.Clicked += click;
        return button;
    }

    /// <param name="act">Called with the pointer's place on the screen, usually to open a menu there.</param>
    static void OnRightClick(UiObject thing, Action<Vector2> act) => thing.GetOrAdd<ContextClick>().act = act;

    static void NoClickSound(UiObject button) => button.Add<QuietClick>();

    void Tip(UiObject thing, string tip)
    {
        if (!string.IsNullOrEmpty(tip)) thing.GetOrAdd<HoverTip>().Init(tip, menu.Hint);
    }

    /// <summary>Calls <see cref="CenterInk"/> as soon as the label has a text.</summary>
    static void CenterOnce(Label label) => label.Object.Add<InkCenterOnce>().ink = label;

    static void Frame(UiObject panel)
    {
        var outline = panel.Add<Outline>();
        (outline.Color, outline.Offset) = (SettingsMenu.LINE, new(1, -1));
    }

    static Image Rounded(UiObject plate)
    {
        var image = plate.Get<Image>();
        (image.Sprite, image.Kind) = (HoverPlate.Rounded(), ImageKind.Sliced);
        return image;
    }

    static void ToFront(UiObject thing) => thing.Index = int.MaxValue;

    static void Paint(UiObject button, Color plate, Color ink)
    {
        if (!button.Lives()) return;
        button.Get<Image>().Color = plate;
        CaptionOf(button).Color = ink;
    }

    static void Show(UiObject thing, bool shown)
    {
        if (thing.Lives() && thing.Active != shown) thing.Active = shown;
    }

    /// <summary>
    /// Moves a text up or down, so that the ink of its letters stands halfway up its rectangle. Only for a text that hasn't been
    /// moved so yet: each call moves it again.
    /// </summary>
    public static void CenterInk(Label t)
    {
        var laid = new TextLayout();
        laid.Lay(t.Text, t.Settings);
        // Each letter has four corners, so this text has no ink.
        if (laid.Corners.Count <= 3) return;
        float low = laid.Corners.Min(c => c.Y), high = laid.Corners.Max(c => c.Y);
        float middle = (low + high) / 2 / Math.Max(t.PixelsPerUnit, 0.01f);
        t.Box.Place -= new Vector2(0, middle - (0.5f - t.Box.Pivot.Y) * t.Box.Rect.H);
    }
}
