using static Tarnwel.SettingsMenu;

namespace Tarnwel;

// The list's panel, and the parts that it shares with the report's. Lengths are units of a canvas 720 high.
public sealed partial class StatsWindow
{
    const int ORDER = 46;
    const int FONT = 16, BUTTON_FONT = 14, TITLE_FONT = 18;

    /// <summary>The window's width, its margin, and its distance from the screen's top.</summary>
    const float W = 616, PAD = 8, BELOW_TOP = 60;

    /// <summary>Heights of the window's head and foot.</summary>
    const float HEAD = 34, FOOT = 12;

    /// <summary>
    /// Screen height at which a unit is a pixel. On lower screens a unit stays a pixel, or the pixel font couldn't be read.
    /// </summary>
    const float UNIT_HEIGHT = 720;

    /// <summary>Largest size of the list, and the width of its scroll bar.</summary>
    const float LIST_W = 588, LIST_H = 480, BAR_W = 8;
    const float BUTTON_W = 24, BUTTON_H = 18;

    /// <summary>Glyphs of the icon font.</summary>
    const string I_STATS = "\uE2A3", I_CLOSE = "\uE1B2", I_PICK = "\uE1D0", I_TRASH = "\uE18E", I_ALL = "\uE38E",
        I_NONE = "\uE240", I_BOX = "\uE167", I_BOXED = "\uE16A", I_LOAD = "\uE4E6", I_VIEW = "\uE0BA", I_COPY = "\uE09E",
        I_DONE = "\uE06C", I_SUN = "\uE178", I_BOT = "\uE1BB", I_SKULL = "\uE221";

    /// <summary>An all but invisible colour for areas that catch the pointer; a wholly clear panel lets it through.</summary>
    static readonly Color INVISIBLE = new(0, 0, 0, 0.001f);

    /// <summary>Red of a trash button while something is chosen, or while its second click would delete.</summary>
    static readonly Color ARMED = new(0.86f, 0.28f, 0.26f);
    static readonly Vector2 TOP_LEFT = new(0, 1), TOP = new(0.5f, 1);

    UiObject list, listContent;

    /// <summary>
    /// Icons of two buttons in the head. selectText: chooses all parties, or none. pickText: begins choosing, then deletes those
    /// chosen.
    /// </summary>
    Label selectText, pickText;
    Smooth listWheel;

    void Build()
    {
        EnsureEventSystem();
        Object.Get<Canvas>().Scaling = CanvasScaling.Factor;
        FitScreen();
        var panel = list = Window("stats", new(W, HEAD + LIST_H + FOOT));
        At(panel, TOP, TOP, new(0, -BELOW_TOP), panel.Size);
        Pin(Sign(panel, I_STATS, ACCENT, TITLE_FONT).Box, new(10, PAD, BUTTON_W, BUTTON_H));
        selectText = IconButton(panel, "all", I_ALL, new(496, PAD, BUTTON_W, BUTTON_H), SelectAll);
        pickText = IconButton(panel, "pick", $"{I_PICK}  {I_TRASH}", new(526, PAD, 52, BUTTON_H), TopTrash);
        IconButton(panel, "close", I_CLOSE, new(584, PAD, BUTTON_W, BUTTON_H), Hide);
        listWheel = Scrolled(panel, "list", new(PAD, HEAD, LIST_W, LIST_H), out listContent);
        BuildReport();
    }

    void PaintHead()
    {
        (ButtonOf(selectText).Active, selectText.Text) = (selecting, AllChosen ? I_NONE : I_ALL);
        pickText.Color = !selecting ? Color.White : chosen.Count > 0 ? ARMED : ACCENT;
    }

    void FitScreen()
    {
        // The list must never be wider than the screen, not even if its font gets less clear.
        float factor = Math.Min(Math.Max(1, Display.Height / UNIT_HEIGHT), Display.Width / W);
        var canvas = Object.Get<Canvas>();
        if (canvas.Factor != factor) canvas.Factor = factor;
    }

    /// <summary>Makes the list as high as its rows and the report as high as VIEW_H, as far as the screen has room for them.</summary>
    void FitRows(int count)
    {
        float screen = Display.Height / Object.Get<Canvas>().Factor, room = screen - BELOW_TOP - HEAD - 2 * FOOT;
        float high = Math.Clamp(ROW_H * count, ROW_H, Math.Clamp(room, ROW_H, LIST_H));
        SetHeight(list, "list", high, around: HEAD + FOOT);
        SetHeight(view, "text", Math.Min(VIEW_H, screen) - VIEW_HEAD - PAD, around: VIEW_HEAD + PAD);
        // Moving the panels by nothing brings them back onto the screen, if it has become smaller since they were dragged.
        Drag.Move(list, default);
        Drag.Move(view, default);
    }

    /// <summary>Sets the height of a panel's scrolled area, and with it those of its bar and of the panel.</summary>
    static void SetHeight(UiObject panel, string area, float high, float around)
    {
        panel.Size = panel.Size with { Y = high + around };
        foreach (string part in (string[])[area, area + "bar"])
            if (panel.Find(part) is UiObject box) box.Size = box.Size with { Y = high };
    }

    /// <summary>Makes a panel that can be dragged by its head.</summary>
    UiObject Window(string name, Vector2 size)
    {
        var panel = Panel((UiObject)Object, name, PANEL);
        panel.Size = size;
        FramedPlate.Dress(panel);
        Pin(Panel(panel, "grip", INVISIBLE), new(0, 0, size.X, HEAD)).Add<Drag>().Win = panel;
        return panel;
    }

    /// <summary>Makes a scrolled area with a bar along the panel's right edge.</summary>
    static Smooth Scrolled(UiObject panel, string name, Rect area, out UiObject content)
    {
        var viewport = Pin(Panel(panel, name, INVISIBLE), area);
        viewport.Add<ClipMask>();
        content = Column(viewport, "rows", top: 0, pad: 0);

        var rail = Pin(Panel(panel, name + "bar", PANEL2), area with { X = panel.Size.X - PAD - BAR_W, W = BAR_W });
        var handle = Panel(rail, "handle", MUTED);
        handle.Stretch();
        var bar = rail.Add<Scrollbar>();
        (bar.Handle, bar.TintedGraphic, bar.HidesWhenAllFits) = (handle, handle.Get<Image>(), true);

        var scroll = viewport.Add<ScrollView>();
        // The wheel is left to Smooth.
        (scroll.Content, scroll.Bar, scroll.WheelStep) = (content, bar, 0);
        return new(scroll);
    }

    /// <summary>Places a box within its parent.</summary>
    /// <param name="area">Counted from the parent's upper left corner, y downwards.</param>
    static UiObject Pin(UiObject box, Rect area)
    {
        At(box, TOP_LEFT, TOP_LEFT, new(area.X, -area.Y), area.Size);
        return box;
    }

    static Label Sign(UiObject parent, string glyph, Color color, int size = FONT)
    {
        var sign = NewText(parent, glyph, color, TextAlign.Center);
        (sign.Font, sign.FontSize, sign.Bold) = (Fonts.Icons, size, true);
        return sign;
    }

    /// <summary>Makes a button with an icon, and returns the label that shows the icon.</summary>
    static Label IconButton(UiObject parent, string name, string glyph, Rect area, Action click)
    {
        var button = Pin(SmallButton(parent, glyph, click), area);
        button.Name = name;
        var sign = button.Find("label").Get<Label>();
        (sign.Font, sign.FontSize, sign.Bold, sign.Color) = (Fonts.Icons, BUTTON_FONT, true, Color.White);
        return sign;
    }

    static SceneObject ButtonOf(Label glyph) => glyph.Object.Parent;
}
