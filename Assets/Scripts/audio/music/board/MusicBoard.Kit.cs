namespace Tarnwel;

// What the board is made of. Places count from the parent's upper left corner. Y grows upwards, so it is below 0 for whatever
// lies on the parent; cy is the height of a thing's middle.
public static partial class MusicBoard
{
    static readonly Vector2 TOP_LEFT = new(0, 1);

    /// <summary>Usual width and height of a button.</summary>
    const float ICON_SIDE = 34;

    static void Place(UiObject box, float x, float y, float w, float h) =>
        SettingsMenu.At(box, TOP_LEFT, TOP_LEFT, new(x, y), new(w, h));

    /// <summary>Places a box with its middle at the height cy.</summary>
    static void Mid(UiObject box, float x, float cy, float w, float h) => Place(box, x, cy + h / 2, w, h);

    static UiObject Panel(UiObject parent, string name, Color color)
    {
        var panel = SettingsMenu.Panel(parent, name, color);
        panel.Get<Image>().CatchesPointer = false;
        return panel;
    }

    /// <summary>Makes a box with round corners.</summary>
    static UiObject Box(UiObject parent, string name, Color color, float radius)
    {
        var box = Panel(parent, name, color);
        var image = box.Get<Image>();
        (image.Sprite, image.Kind, image.PixelsPerUnitFactor) = (Rounded, ImageKind.Sliced, CORNER / Math.Max(radius, 1));
        return box;
    }

    /// <summary>Draws a thin line from left to right.</summary>
    static void Rule(UiObject parent, float x, float y, float w) => Place(Panel(parent, "rule", LINE), x, y, w, h: 1);

    /// <summary>A text in the interface font.</summary>
    static Label Caption(UiObject parent, string text, int size, Color color, float x, float cy, float w, float h,
        TextAlign align = TextAlign.Left) =>
        Written(SettingsMenu.PlainText(parent, text, size, color, align), x, cy, w, h);

    /// <summary>A text in the pixel font. A long one grows smaller instead of running under what stands beside it.</summary>
    static Label Title(UiObject parent, string text, int size, Color color, float x, float cy, float w, float h)
    {
        var title = Written(SettingsMenu.Pixel(parent, text, size, color, TextAlign.Left), x, cy, w, h);
        (title.BestFit, title.BestFitMin, title.BestFitMax) = (true, LEAST_PX, title.FontSize);
        return title;
    }

    static Label Written(Label label, float x, float cy, float w, float h)
    {
        label.AlignByGlyphs = true;
        Mid(label.Box, x, cy, w, h);
        return label;
    }

    static Label Glyph(UiObject parent, string icon, int size, Color color, float x, float cy, float w, float h)
    {
        var glyph = SettingsMenu.Glyph(parent, icon, size, color);
        Mid(glyph.Box, x, cy, w, h);
        return glyph;
    }

    /// <summary>Makes a box react to the pointer.</summary>
    /// <param name="paintSelf">Whether the box colours itself; otherwise <see cref="MusicBoardLive"/> does it.</param>
    static RowFeel Clickable(UiObject box, SettingsMenu window, string tip, Action click, bool paintSelf = true)
    {
        var image = box.Get<Image>();
        image.CatchesPointer = true;
        var feel = box.Add<RowFeel>();
        feel.Init(image, click, paintSelf);
        if (!string.IsNullOrEmpty(tip)) box.Add<HoverTip>().Init(tip, window.Hint);
        return feel;
    }

    /// <summary>Makes a round button with its middle at a point; returns its icon.</summary>
    /// <param name="right">What a click of the right button does.</param>
    /// <param name="fill">Name of a filled picture of the icon, which is shown while the button is on; null for none.</param>
    /// <param name="ring">Whether the button has a ring and a glow, which <see cref="PaintPower"/> colours.</param>
    static Label Icon(SettingsMenu window, UiObject parent, string icon, int size, string tip, Action click, float cx, float cy,
        float side = ICON_SIDE, string fill = null, bool ring = false, Action right = null)
    {
        var box = Box(parent, "button", CLEAR, side / 2);
        Mid(box, cx - side / 2, cy, side, side);
        Clickable(box, window, tip, click).Right = right;
        if (ring)
        {
            const float INSET = 3;
            float width = side - 2 * INSET;
            Mid(Box(box, "glow", CLEAR, width / 2), INSET, -side / 2, width, width);
            var round = Panel(box, "ring", CLEAR);
            round.Get<Image>().Sprite = Ring;
            Mid(round, INSET, -side / 2, width, width);
        }
        if (fill != null && Assets.Load<Texture>(fill) is { } picture)
        {
            var filled = new UiObject("fill", box) { Active = false, Size = new(1.05f * size) };
            var art = filled.Add<RawImage>();
            (art.Texture, art.CatchesPointer) = (picture, false);
        }
        var glyph = SettingsMenu.Glyph(box, icon, size, SOFT);
        glyph.Box.Stretch();
        return glyph;
    }

    /// <summary>Makes a switch with its label at x, and moves x on behind it; returns the groove of its knob.</summary>
    static UiObject Switch(SettingsMenu window, UiObject parent, string label, string tip, ref float x, float cy, Action click)
    {
        const float GAP = 28;
        var box = Box(parent, "switch", CLEAR, radius: 8);
        Clickable(box, window, tip, click);
        var groove = Box(box, "track", BLUE, radius: 8);
        Mid(groove, x: 6, cy: -14, w: 32, h: 16);
        Mid(Box(groove, "knob", PAPER, radius: 6), x: 18, cy: -8, w: 12, h: 12);
        var text = Caption(box, label, size: 12, MUTED, x: 46, cy: -14, w: 0, h: 18);
        float width = text.PreferredWidth + 8;
        text.Box.Size = new(width, 18);
        Mid(box, x - 6, cy, width + 48, h: 28);
        x += width + 42 + GAP;
        return groove;
    }

    /// <summary>Makes a bar whose level the pointer can set.</summary>
    static UiObject Bar(UiObject parent, float x, float cy, float w, out UiObject fill, Color color, float thick)
    {
        var bar = Panel(parent, "bar", CLEAR);
        bar.Get<Image>().CatchesPointer = true;
        Mid(bar, x, cy, w, h: 18);
        var line = Box(bar, "line", BAR, thick / 2);
        Mid(line, x: 0, cy: -9, w, thick);
        fill = Box(line, "fill", color, thick / 2);
        SettingsMenu.Fill(fill, Vector2.Zero, TOP_LEFT, Vector2.Zero, Vector2.Zero);
        return bar;
    }

    /// <param name="lines">Whether the text may have several lines.</param>
    static TextField Field(UiObject parent, string value, float x, float y, float w, float h, bool lines = false)
    {
        var field = SettingsMenu.TextInput(parent, value ?? "", size: 12);
        Place((UiObject)field.Object, x, y, w, h);
        if (lines) (field.Multiline, field.Label.Align) = (true, TextAlign.TopLeft);
        field.Refresh();
        return field;
    }
}
