namespace Tarnwel;

// The main page and the settings: columns of plates. All sizes here are menu pixels, each of them px pixels of the screen.
public sealed partial class ReleaseMenu
{
    /// <summary>Size of the main page's plates, and the gap between them.</summary>
    const int MAIN_W = 44, MAIN_H = 40, MAIN_GAP = 6;

    /// <summary>Size of the settings' plates and the gap between them, and the width of the button that leads back.</summary>
    const int ROW_W = 93, ROW_H = MAIN_H, ROW_GAP = MAIN_GAP, BACK_W = 44;

    internal const int DIFF_ROW_W = ROW_W;

    /// <summary>The gap to which the settings' plates draw together in a low window before they get smaller.</summary>
    const int LEAST_GAP = 2;

    /// <summary>Number of bars that show a volume, their size, and the distance from bar to bar.</summary>
    const int SQUARES = 10, BAR_W = 2, BAR_H = 10, BAR_STEP = 3;

    /// <summary>Width of the bars that show the size of the view.</summary>
    const int STEP_W = 4;

    /// <summary>
    /// Menu pixels from a plate's middle to its icon, its switch, and the first bar of a volume and of the size of the view.
    /// </summary>
    const float ICON_X = -20.5f, PILL_X = 18, BARS_X = 4.5f, STEPS_X = 5.5f;

    /// <summary>The bars for the view's size: their foot from the plate's middle, and the distance from bar to bar.</summary>
    const float STEPS_FOOT = -7, STEPS_APART = 25 / 3f;

    /// <summary>Heights of the bars that show the size of the view, one for each of ReleaseMode.SCALE_STEPS.</summary>
    static readonly int[] STEP_SIZE = [2, 6, 10, 14];

    /// <summary>Pictures of a switch that is on, of one that is off, and of a single bar (square).</summary>
    Sprite pillOn, pillOff, square;
    DifficultyPlate diffPlate;

    void BuildMain()
    {
        mainPage = NewRect(Root, "main");
        Item Add(Kind kind, string icon)
        {
            var item = NewItem(mainPage, kind, icon, MAIN_W, MAIN_H);
            main.Add(item);
            return item;
        }
        Add(Kind.Play, "ui_menu_play");
        saveItem = Add(Kind.Save, "ui_menu_save");
        coopItem = Add(Kind.Coop, "ui_coop_users");
        settingsItem = Add(Kind.Settings, "ui_menu_gear");
        Add(Kind.Exit, "ui_menu_door");
        schemeItem = NewItem(mainPage, Kind.TouchScheme, "ui_ctrl_zones", MAIN_W, MAIN_H);
    }

    void BuildSettings()
    {
        (pillOn, pillOff, square) = (Pill(on: true), Pill(on: false), PaintBox(BAR_W, BAR_H, WHITE_TEXEL));
        setPage = NewRect(Root, "settings");
        Item Add(Kind kind, string icon, int w = ROW_W)
        {
            var item = NewItem(setPage, kind, icon, w, ROW_H);
            settings.Add(item);
            return item;
        }
        Add(Kind.Screen, "ui_menu_screen");
        Add(Kind.VSync, "ui_menu_vsync");
        Add(Kind.Sound, "ui_menu_sound");
        Add(Kind.Music, "ui_menu_music");
        Add(Kind.Scale, "ui_menu_zoom");
        var difficulty = Add(Kind.Difficulty, DifficultyPlate.SKULL[1]);
        Add(Kind.Back, "ui_menu_back", BACK_W);

        foreach (var item in settings)
            switch (item.Kind)
            {
                case Kind.Screen or Kind.VSync: item.Toggle = NewImage(item.Rect, "toggle", Color.White, pillOff); break;
                case Kind.Sound or Kind.Music: item.Squares = NewBars(item, "sq", SQUARES); break;
                case Kind.Scale: item.Steps = NewBars(item, "step", STEP_SIZE.Length); break;
            }
        diffPlate = new(difficulty.Rect, px, difficulty.Icon);
    }

    Image[] NewBars(Item item, string name, int count)
    {
        var bars = new Image[count];
        for (int i = 0; i < count; i++) bars[i] = NewImage(item.Rect, name, Unselected, square);
        return bars;
    }

    void LayoutMain()
    {
        ShowCoopOrTouchScheme();
        // Lower than the middle, to make room for the logo.
        Place(mainPage, 0, -(LOGO_H + LogoGap) / 2);
        Column(main, MAIN_H, MAIN_GAP);
        foreach (var item in main) Place(item.Icon.Box, 0, 0);
        LayoutLogo();
    }

    /// <summary>
    /// Shows the choice of touch controls on a touch screen, where two can't play, and else the way to the co-op page.
    /// </summary>
    void ShowCoopOrTouchScheme()
    {
        var (shown, hidden) = TouchPad.Mobile ? (schemeItem, coopItem) : (coopItem, schemeItem);
        int row = main.IndexOf(hidden);
        if (row >= 0) main[row] = shown;
        shown.Rect.Active = true;
        hidden.Rect.Active = false;
        schemeItem.Icon.Sprite = Tex.One(TouchPad.Joystick ? "ui_ctrl_joystick" : "ui_ctrl_zones");
    }

    void LayoutSettings()
    {
        Place(setPage, 0, 0);
        int room = Display.Height / px / settings.Count;
        Column(settings, ROW_H, Math.Clamp(room - ROW_H, LEAST_GAP, ROW_GAP));
        foreach (var item in settings) LayoutRow(item);
    }

    void LayoutRow(Item item)
    {
        if (item.Kind == Kind.Difficulty) return;
        Place(item.Icon.Box, item.Kind == Kind.Back ? 0 : ICON_X, 0);
        if (item.Toggle != null) Box(item.Toggle.Box, PILL_X, 0, TOG_W, TOG_H);
        for (int i = 0; i < item.Squares?.Length; i++) Box(item.Squares[i].Box, BARS_X + BAR_STEP * i, 0, BAR_W, BAR_H);
        for (int i = 0; i < item.Steps?.Length; i++)
            Box(item.Steps[i].Box, STEPS_APART * i + STEPS_X, STEPS_FOOT + STEP_SIZE[i] / 2f, STEP_W, STEP_SIZE[i]);
    }
}
