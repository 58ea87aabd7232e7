namespace Tarnwel;

/// <summary>
/// Small text buttons in a row, at first below the screen's upper edge. Any of them drags the whole row, and the next run finds
/// it there. In a narrow window the row breaks into several lines.
/// </summary>
public sealed class UiRow : Component
{
    /// <summary>Height of a button, and the gap between two.</summary>
    public const float H = 18, GAP = 4;

    /// <summary>PAD: added to the width of a button's widest text. MIN_W: least width of a button.</summary>
    const float PAD = 16, MIN_W = 34;

    public static readonly Color BACK = new(0.05f, 0.06f, 0.08f, 0.85f);
    static readonly Vector2 TOP = new(0.5f, 1), TOP_LEFT = new(0, 1);

    /// <summary>Drags the whole row along with a button.</summary>
    sealed class Handle : Component, IBeginDrag, IDrag, IEndDrag
    {
        public UiRow Row;

        public void OnBeginDrag(PointerEvent e) => e.MayClick = false;
        public void OnDrag(PointerEvent e) => Row.offset += e.Delta / Math.Max(Row.Box.Canvas?.ScaleFactor ?? 1, 0.01f);
        public void OnEndDrag(PointerEvent e) => Row.Save();
    }

    readonly List<UiObject> items = [];
    string key;

    /// <summary>Distance to the right and up by which the row was dragged from its usual place.</summary>
    Vector2 offset;

    /// <summary>Width of the screen for which the lines were broken; no limit at first.</summary>
    float room = float.PositiveInfinity;

    /// <summary>Width of the longest line, and height of all lines together.</summary>
    float width, height;

    UiObject Box => (UiObject)Object;

    /// <param name="key">Name under which the row's place is remembered.</param>
    public static UiRow Make(UiObject parent, string key)
    {
        var row = new UiObject("row", parent).Add<UiRow>();
        // Morrowgate is the game's name in files.
        row.key = "Morrowgate.UiRow." + key;
        row.offset = new(Prefs.Float(row.key + ".x"), Prefs.Float(row.key + ".y"));
        SettingsMenu.At(row, TOP, TOP, Vector2.Zero, Vector2.Zero);
        return row;
    }

    /// <param name="fits">Other texts that the button will show, and has room for.</param>
    public (Image Back, Label Text) Add(string label, Action press, params string[] fits)
    {
        var (back, text) = NewButton(Box, label, press);
        float widest = Math.Max(text.WidthOf(label), fits.Select(text.WidthOf).DefaultIfEmpty().Max());
        SettingsMenu.At(back, TOP, TOP_LEFT, Vector2.Zero, new(Math.Max(MIN_W, MathF.Ceiling(widest + PAD)), H));
        items.Add(back.Box);
        LayOut();
        return (back, text);
    }

    /// <summary>Adds a button that the owner places, counted from its parent's lower left corner. It drags the row too.</summary>
    /// <param name="at">Place of the button's upper left corner.</param>
    public Image AddLoose(UiObject parent, Vector2 at, float width, string label, Action press)
    {
        var (back, _) = NewButton(parent, label, press);
        SettingsMenu.At(back, Vector2.Zero, TOP_LEFT, at, new(width, H));
        return back;
    }

    (Image, Label) NewButton(UiObject parent, string label, Action press)
    {
        var button = SettingsMenu.Panel(parent, "button", BACK);
        button.Add<Button>().Clicked += press;
        button.Add<Handle>().Row = this;
        var text = SettingsMenu.Pixel(button, label, 16, CheatIcons.ACCENT, TextAlign.Center);
        text.Box.Stretch();
        return (button.Get<Image>(), text);
    }

    /// <summary>Centres the buttons in as few lines as the screen's width allows.</summary>
    void LayOut()
    {
        (width, height) = (0, -GAP);
        for (int from = 0, to; from < items.Count; from = to)
        {
            float line = items[from].Size.X;
            for (to = from + 1; to < items.Count && line + GAP + items[to].Size.X <= room; to++) line += GAP + items[to].Size.X;
            float x = -line / 2;
            for (int i = from; i < to; i++)
            {
                items[i].Place = new(Maths.Round(x), -height - GAP);
                x += items[i].Size.X + GAP;
            }
            (width, height) = (Math.Max(width, line), height + GAP + H);
        }
    }

    /// <summary>Puts the row where it was dragged, but keeps it on the screen, which may have been larger then.</summary>
    /// <param name="top">The row's usual height, from the screen's upper edge: below 0.</param>
    public void Place(float top)
    {
        var screen = ((UiObject)Box.Parent).Rect.Size;
        if (screen.X != room)
        {
            room = screen.X;
            LayOut();
        }
        // A button that is wider than the screen can be dragged until either end is seen.
        float aside = Math.Abs(screen.X - width) / 2;
        offset = Vector2.Clamp(offset, new(-aside, height - screen.Y - top), new(aside, -top));
        Box.Place = offset + new Vector2(0, top);
    }

    void Save()
    {
        Prefs.Set(key + ".x", offset.X);
        Prefs.Set(key + ".y", offset.Y);
        Prefs.Save();
    }
}
