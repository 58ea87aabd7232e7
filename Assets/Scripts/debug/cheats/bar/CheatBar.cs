namespace Tarnwel;

/// <summary>
/// The developers' row of buttons at the top of the screen. It shows while the settings editor is open, and once pinned also
/// without it, but never beside the factory's screen, in the players' mode, over the network or in a replay.
/// </summary>
[NotSaved("панель разработчика")]
public sealed partial class CheatBar : Component
{
    /// <summary>Side of a button, the gap to the next, and both together.</summary>
    const float SIZE = 17, GAP = 4, STEP = SIZE + GAP;

    /// <summary>Height of the bar, and its distance from the screen's upper edge.</summary>
    const float HEIGHT = 29, TOP = 7;

    /// <summary>Distances from the screen's edges: the pin's from the top, the full-screen button's from top and right.</summary>
    const float PIN_TOP = 13, CORNER = 10;

    /// <summary>Gap before the tabs of the test ground.</summary>
    const float TABS_GAP = 17;

    /// <summary>Minimum scale of the bar, whatever the settings say.</summary>
    const float LEAST_SCALE = 0.3f;

    /// <summary>Difference in width that nobody sees.</summary>
    const float HAIR = 0.01f;

    const int ORDER = 30;

    static readonly Vector2 TOP_MIDDLE = new(0.5f, 1), LEFT = new(0, 0.5f);

    /// <summary>
    /// Canvas units from the screen's upper edge down to the bar's end, with the launch keys that stand below its buttons, and
    /// without them; 0 while the bar is hidden. Other panels begin below.
    /// </summary>
    [Party] public static float Bottom { get; private set; }
    [Party] public static float ButtonsBottom { get; private set; }
    [Party] public static bool Shown { get; private set; }

    /// <summary>Functions that repaint the bar's own buttons.</summary>
    readonly List<Action> family = [];

    Canvas canvas;
    Label tip;

    /// <summary>Carries the whole bar; the settings scale and move it. The entries are the <see cref="CheatDeck"/>'s.</summary>
    UiObject deck;

    /// <summary>The row of buttons, a child of the deck.</summary>
    UiObject root;

    /// <summary>The pin in place of a hidden row.</summary>
    UiObject ghostPin;

    /// <summary>Canvas units by which the bar stands to the right of the screen's middle.</summary>
    float aside;

    /// <summary>Captions below the row: the launch keys, and a note that there is a newer build.</summary>
    UiObject keys, fresh;

    public void Init()
    {
        canvas = Object.GetOrAdd<Canvas>();
        (canvas.Order, canvas.Scaling, canvas.Match) = (ORDER, CanvasScaling.WithScreen, 0.5f);
        if (!ReleaseMode.On && !App.Batch) Build();
    }

    /// <summary>
    /// Builds the bar. Its icons take a while, so players never wait for them, nor does a run without a window until somebody
    /// looks.
    /// </summary>
    void Build()
    {
        long from = Time.Ticks;
        deck = new("deck", Object);
        SettingsMenu.At(deck, TOP_MIDDLE, TOP_MIDDLE, Vector2.Zero, Vector2.Zero);
        root = new("bar", deck);
        tip = CheatIcons.TipLabel(root, width: 270);

        float x = 0;
        CheatDeck.Fill(Slot(() => x, () => x += STEP));
        if (World.IsSandbox) x = AddTabs(x + TABS_GAP);
        CheatIcons.Ghost((UiObject)Object, new(-CORNER), SIZE, CheatIcons.Expand, ToggleFullscreen);
        SettingsMenu.At(root, TOP_MIDDLE, TOP_MIDDLE, new(0, -TOP), new(x, HEIGHT));
        AddPin(x);
        BoostBar.Attach(root);
        keys = KeysLabel(root);
        keys?.Index = 0;
        fresh = FreshLabel(deck);
        Log.Info($"Панель читов построена за {(Time.Ticks - from) * 1000.0 / Time.TicksPerSecond:0} мс");
    }

    /// <summary>Returns a function that lays the entries of the <see cref="CheatDeck"/> in a row.</summary>
    CheatDeck.Slot Slot(Func<float> x, Action advance) => (icon, toggle, isOn, text, twice, deep, tint, menu, wheel, labeled) =>
    {
        if (menu != null) AddMenu(x(), icon, isOn, text, tint, menu, labeled);
        else
        {
            var button = CheatIcons.Button(root, new(x(), 0), SIZE, icon, toggle, isOn, text, ShowTip, family, twice, deep, tint);
            if (wheel != null) button.Add<WheelStep>().Init(wheel);
        }
        advance();
    };

    /// <summary>Adds a tab for each test stand; returns the x at which the row ends.</summary>
    float AddTabs(float x)
    {
        foreach (var tab in Sandbox.Tabs)
        {
            CheatIcons.Button(root, new(x, 0), SIZE, tab.Icon, () => World.I.Alive()?.Sandbox.Alive()?.Show(tab.At),
                () => World.I.Alive()?.Sandbox.Alive() is { } ground && ground.Standing(tab.At),
                tab.Tip, ShowTip, family, tint: tab.Tint);
            x += STEP;
        }
        return x;
    }

    /// <summary>Adds a faint pin, shown at the right end of the hidden bar. A click on it brings the bar back.</summary>
    void AddPin(float end)
    {
        ghostPin = new("pin", deck);
        SettingsMenu.At(ghostPin, TOP_MIDDLE, TOP_MIDDLE, new(end / 2 - GAP - SIZE / 2, -PIN_TOP), new(SIZE));
        CheatIcons.Ghost(ghostPin, Vector2.Zero, SIZE, CheatIcons.Pin, () => Cheats.Pinned = true);
    }

    void ShowTip(string text)
    {
        tip.Text = text;
        tip.Object.Parent.Active = text != "";
    }

    /// <summary>
    /// Whether cheats are out of reach. A replay or the other player's machine wouldn't see them, and the two worlds would part.
    /// </summary>
    static bool Away => ReleaseMode.On || GameInput.Feeding;

    protected override void OnFrame()
    {
        canvas.Enabled = !Away;
        if (Away)
        {
            Shown = false;
            Bottom = ButtonsBottom = 0;
            HideRow();
            return;
        }
        CloseMenuOutside();
        ReadHotkeys();
        CheatDeck.WallKey(Time.RealDelta);
        Shown = World.I.Alive() is { InScreen: false } world && (world.MenuOpen || Cheats.Pinned);
        if (deck == null && App.Batch && !Shown) return;
        if (deck == null) Build();
        deck.Scale = new(Math.Max(GameConfig.I.game.cheatScale, LEAST_SCALE) * NarrowK);
        if (Shown) ClearDayLine();
        deck.Place = new(aside, -GameConfig.I.game.cheatDrop);
        ShowParts();
        Measure();
        WatchForUpdate();
    }

    /// <summary>
    /// Share of its chosen size that the bar has in an upright window, where it would lose the buttons at both ends; 1 in others.
    /// </summary>
    float NarrowK => Math.Min(1, (((UiObject)Object).Rect.W - 2 * (CORNER + SIZE + GAP)) / root.Size.X);

    /// <summary>
    /// Moves the bar to the right when the day line has become so long that it would end under it. The bar doesn't come back, so
    /// that no button slips from under the mouse as the line's numbers change, unless it would leave the screen.
    /// </summary>
    void ClearDayLine()
    {
        // Room on either side of the bar in the middle, and how far it can move without covering the full-screen button.
        float free = (((UiObject)Object).Rect.W - root.Size.X * deck.Scale.X) / 2, most = free - CORNER - SIZE - GAP;
        // How far the day line would reach under the bar in the middle.
        float covered = (World.I.Alive()?.hud.Alive()?.DayLineEnd ?? 0) + GAP - free;
        if (covered > aside) aside = MathF.Ceiling(covered / STEP) * STEP;
        aside = Math.Clamp(aside, 0, Math.Max(0, most));
    }

    void HideRow()
    {
        if (root is not { Active: true }) return;
        root.Active = false;
        ShowTip("");
        if (open != null) Close(open);
    }

    void ShowParts()
    {
        if (Shown) root.Active = true;
        else HideRow();
        ghostPin.Active = !Shown && World.I.Alive() is { InScreen: false };
        if (keys == null) return;
        // The settings, the raid range and the gait stand have controls right below the buttons.
        bool room = !World.I.MenuOpen && !RaidRange.On && !World.I.GaitOpen;
        keys.Active = Shown && Cheats.Pinned && !Bot.Requested && room;
        if (keys.Active) FitKeys();
    }

    /// <summary>Measures how far down the bar reaches, in units of its canvas.</summary>
    void Measure()
    {
        float scale = deck.Scale.Y, drop = GameConfig.I.game.cheatDrop, end = Shown ? HEIGHT + TOP : 0;
        ButtonsBottom = Bottom = Shown ? end * scale + drop : 0;
        if (Shown && keys is { Active: true })
        {
            end += keys.Size.Y - keys.Place.Y;
            Bottom = end * scale + drop;
        }
        if (fresh.Active) fresh.Place = new(0, -CAPTION_GAP - end);
    }

    /// <summary>Switches between a window and the whole display, both as large as the display.</summary>
    public static void ToggleFullscreen()
    {
        var display = Display.DesktopMode;
        bool full = ScreenSetup.Full;
        Display.Resize(display.Width, display.Height, full ? WindowMode.Window : WindowMode.Borderless);
        if (full) ScreenSetup.MaximizeSoon();
    }
}
