using static Tarnwel.SettingsMenu;

namespace Tarnwel;

// The panel and its head. Lengths are in units of a canvas that is 720 units high.
public sealed partial class LauncherMenu
{
    /// <summary>Sorting order of the panel.</summary>
    const int ORDER = 47;

    /// <summary>Width of the panel, its margin, and the height of its head.</summary>
    const float W = 440, PAD = 8, HEAD = 32;

    /// <summary>Side of a tool's button in the head, the first one's place, and the distance to the next.</summary>
    const float TOOL = 22, TOOL_X = 40, TOOL_STEP = 26;

    /// <summary>Place and height of the search line.</summary>
    const float SEARCH_X = 98, SEARCH_H = 20;

    /// <summary>Font sizes of names, of notes beside them, and of marks.</summary>
    const int FONT = 13, SUB_FONT = 11, MARK_FONT = 12;

    /// <summary>Sizes of icons.</summary>
    const int HEAD_ICON = 16, TITLE_ICON = 17;

    /// <summary>Glyphs of the icon font.</summary>
    const string I_PANEL = "\uE21D", I_OPEN_ALL = "\uE173", I_SHUT_ALL = "\uE171", I_SEARCH = "\uE151",
        I_OPEN = "\uE113", I_BACK = "\uE11B", I_DOWN = "\uE06D", I_RIGHT = "\uE06F";

    /// <summary>A colour that can't be seen, yet makes an object catch the pointer.</summary>
    static readonly Color INVISIBLE = new(0, 0, 0, 0.001f);
    static readonly Vector2 TOP_LEFT = new(0, 1), TOP_RIGHT = new(1, 1);

    UiObject panel, view, content, searchLine;
    Label searchText;

    /// <summary>bar: the bright strip behind the chosen row. thumb: shows how far the list is scrolled.</summary>
    UiObject bar, thumb;

    /// <summary>The buttons that open and shut all sections.</summary>
    readonly Image[] tools = new Image[2];

    void Build()
    {
        data = Load();
        EnsureEventSystem();
        var root = (UiObject)Object;
        root.Canvas.Scaling = CanvasScaling.WithScreen;
        Clickable(root, "shade", Close).Stretch();

        panel = Panel(root, "launcher", PANEL.WithAlpha(0.97f));
        (panel.AnchorMin, panel.AnchorMax, panel.Pivot) = (Vector2.Zero, TOP_LEFT, new(0, 0.5f));
        (panel.Size, panel.Place) = (new(W, 0), new(-W, 0));
        SettingsMenu.Fill(Panel(panel, "edge", LINE), Vector2.UnitX, Vector2.One, new(-1, 0), default);
        BuildHead();
        BuildList();
        Fill();
        mouseWas = GameInput.MenuMouse?.Position ?? default;
        Sfx.Ui("ui_open");
    }

    void BuildHead()
    {
        Pin(Glyph(panel, I_PANEL, TITLE_ICON, ACCENT).Box, 10, PAD, 26, SEARCH_H);
        for (int i = 0; i < tools.Length; i++)
        {
            bool opens = i == 0;
            var button = SmallButton(panel, "", () => FoldAll(opens));
            Glyph(button, opens ? I_OPEN_ALL : I_SHUT_ALL, FONT, TEXT).Box.Stretch();
            tools[i] = Pin(button, TOOL_X + i * TOOL_STEP, PAD - 1, TOOL, TOOL).Get<Image>();
        }
        searchLine = Pin(new("search", panel), SEARCH_X, PAD, W - SEARCH_X - PAD, SEARCH_H);
        Pin(Glyph(searchLine, I_SEARCH, MARK_FONT, MUTED).Box, 0, 0, 16, SEARCH_H);
        searchText = PlainText(searchLine, "", FONT, TEXT, TextAlign.Left);
        searchText.Rich = false;
        Pin(searchText.Box, SEARCH_H, 0, W - SEARCH_X - PAD - SEARCH_H, SEARCH_H);
    }

    void BuildList()
    {
        view = new("view", panel);
        view.Add<ClipMask>();
        SettingsMenu.Fill(view, Vector2.Zero, Vector2.One, new(0, PAD), new(-1, -HEAD));
        content = Column(view, "rows", 0, 0);
        bar = Pin(Panel(content, "pick", ACCENT.WithAlpha(0.16f)), 0, 0, W, ROW);
        thumb = Panel(panel, "thumb", TEXT.WithAlpha(0.25f));
        At(thumb, TOP_RIGHT, TOP_RIGHT, default, default);
        thumb.Active = false;
    }

    /// <summary>Places a box by its upper left corner: x to the right of its parent's, and "down" below it.</summary>
    static UiObject Pin(UiObject box, float x, float down, float width, float height)
    {
        At(box, TOP_LEFT, TOP_LEFT, new(x, -down), new(width, height));
        return box;
    }

    static UiObject Clickable(UiObject parent, string name, Action click)
    {
        var box = Panel(parent, name, INVISIBLE);
        var button = box.Add<Button>();
        button.Tinted = false;
        button.Clicked += click;
        return box;
    }
}
