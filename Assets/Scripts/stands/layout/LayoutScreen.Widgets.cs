using static Tarnwel.SettingsMenu;

namespace Tarnwel;

// Builds the buttons, words and lists of the bar over the picture.
public sealed partial class LayoutScreen
{
    /// <summary>Size of a button, and the gap to the next one.</summary>
    const float BTN_H = 24, BTN_W = 24, BTN_GAP = 4;

    /// <summary>Width of a separator with the space around it.</summary>
    const float SEPARATOR = 9;

    const int GLYPH_FONT = 18;
    const string CHEVRON_GLYPH = "\uE06D";

    static readonly Tints BUTTON_TINTS = Tints.Standard with { Highlighted = new(1.25f, 1.25f, 1.3f) };

    /// <summary>Colour of an icon on a button that asks for no other.</summary>
    static Color IconInk => CheatIcons.ZOOM;

    /// <summary>Colour of each label while it is lit.</summary>
    readonly Dictionary<Label, Color> inks = [];

    /// <summary>A row of the bar, with the x at which its next part goes.</summary>
    sealed class Row(UiObject parent, float y)
    {
        public readonly float Y = y;
        public float X = PAD;

        public UiObject Put(UiObject box, float width)
        {
            At(box, TOP_LEFT, TOP_LEFT, new(X, Y), new(width, BTN_H));
            X += width + BTN_GAP;
            return box;
        }

        public void Separate()
        {
            At(Panel(parent, "separator", LINE), TOP_LEFT, TOP_LEFT, new(X + 3, Y), new(1, BTN_H));
            X += SEPARATOR;
        }
    }

    static UiObject Button(UiObject parent, string text, Action click, Color? tone = null)
    {
        var box = Panel(parent, "button", tone ?? PANEL2);
        box.Add<Outline>().Color = LINE;
        var button = box.Add<Button>();
        button.Tints = BUTTON_TINTS;
        button.Clicked += click;
        ((UiObject)Pixel(box, text, FONT, TEXT, TextAlign.Center).Object).Stretch();
        return box;
    }

    UiObject IconButton(UiObject parent, string glyph, Action click, string tip, Color? ink = null)
    {
        var box = Button(parent, glyph, click);
        var label = box.Find("label").Get<Label>();
        (label.Font, label.FontSize, label.Color) = (Fonts.Icons, GLYPH_FONT, ink ?? IconInk);
        return Tipped(box, tip);
    }

    UiObject Tipped(UiObject box, string tip)
    {
        if (tip.Length > 0) box.Add<HoverTip>().Init(tip, ShowTip);
        return box;
    }

    /// <summary>Adds a button with a word on it, as wide as the word needs.</summary>
    void WordButton(Row row, string text, Action click, Color? tone = null)
    {
        var box = Button(root, text, click, tone);
        row.Put(box, MathF.Ceiling(box.Find("label").Get<Label>().PreferredWidth) + 20);
    }

    /// <summary>Adds an icon that says what the buttons after it are for.</summary>
    void AddGroupIcon(Row row, string glyph, string tip, Color? ink = null)
    {
        var mark = Glyph(root, glyph, GLYPH_FONT, ink ?? MUTED);
        mark.CatchesPointer = true;
        row.Put(Tipped(mark.Box, tip), BTN_W);
    }

    /// <summary>Shows whether a button is on: one that is off is dim and grey.</summary>
    void ShowLit(UiObject button, bool on)
    {
        button.Get<Image>().Color = on ? CheatIcons.ON_BG : PANEL2.WithAlpha(0.3f);
        if (button.Get<Outline>() is { } outline) outline.Color = outline.Color.WithAlpha(on ? 1 : 0.2f);
        foreach (var child in button.Children)
        {
            if (child.Get<Label>() is not { } label) continue;
            if (!inks.TryGetValue(label, out var own)) inks[label] = own = label.Color;
            float grey = 0.299f * own.R + 0.587f * own.G + 0.114f * own.B;
            label.Color = on ? own : new(grey, grey, grey, 0.35f);
        }
    }

    sealed record DropDown(UiObject Button, UiObject Panel, List<IconKind> Members);

    readonly List<DropDown> dropDowns = [];

    /// <summary>Adds a button that opens a list of icon kinds to switch. It shows the icon, or the glyph if that is null.</summary>
    void AddDropDown(Row row, string glyph, Sprite icon, string text, Color ink, List<IconKind> members)
    {
        const float TEXT_X = 28, CHEVRON = 16, ROW_H = 28, MARGIN = 10, LEAST_LIST_W = 272, LINE_TEXT_X = 42;
        var panel = Panel(root, "drop", PANEL);
        panel.Add<Outline>().Color = LINE;
        var button = Button(root, "", () => ToggleDropDown(panel));
        button.Find("label").Discard();

        if (icon.Lives()) Icon(button, icon, Color.White, new(4, 0), new(20, 20));
        else At(Glyph(button, glyph, GLYPH_FONT, ink), TOP_LEFT, TOP_LEFT, new(4, 0), new(20, BTN_H));
        var title = Pixel(button, text, FONT, TEXT, TextAlign.Left);
        float width = MathF.Ceiling(title.PreferredWidth);
        At(title, TOP_LEFT, TOP_LEFT, new(TEXT_X, 0), new(width, BTN_H));
        At(Glyph(button, CHEVRON_GLYPH, FONT, MUTED), TOP_LEFT, TOP_LEFT, new(width + TEXT_X + 4, 0), new(CHEVRON, BTN_H));

        float widest = MathF.Ceiling(members.Max(kind => title.WidthOf(KindTip(kind))));
        float listWidth = Math.Max(LEAST_LIST_W, LINE_TEXT_X + widest + MARGIN);
        At(panel, TOP_LEFT, TOP_LEFT, new(row.X, row.Y - BTN_H - 4), new(listWidth, members.Count * ROW_H + 16));
        row.Put(button, width + TEXT_X + 24);
        for (int i = 0; i < members.Count; i++)
        {
            float y = -MARGIN - ROW_H * i;
            var line = Panel(panel, "row", CLEAR);
            line.Get<Image>().CatchesPointer = true;
            var toggle = IconToggle(panel, members[i]);
            line.Add<Button>().Clicked += toggle.Get<Button>().Click;
            At(line, TOP_LEFT, TOP_LEFT, new(MARGIN, y), new(listWidth - 2 * MARGIN, BTN_H));
            At(toggle, TOP_LEFT, TOP_LEFT, new(MARGIN, y), new(BTN_W, BTN_H));
            At(Pixel(panel, KindTip(members[i]), FONT, MUTED, TextAlign.Left), TOP_LEFT, TOP_LEFT,
                new(LINE_TEXT_X, y), new(widest, BTN_H));
        }
        panel.Active = false;
        dropDowns.Add(new(button, panel, members));
    }

    void ToggleDropDown(UiObject panel)
    {
        bool open = !panel.Active;
        foreach (var drop in dropDowns) drop.Panel.Active = drop.Panel == panel && open;
        // In front of everything else.
        panel.Index = int.MaxValue;
    }
}
