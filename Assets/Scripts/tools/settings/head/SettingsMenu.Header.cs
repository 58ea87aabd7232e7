namespace Tarnwel;

// The bar along the window's top. From the left: launcher, title, search, then in the middle the buttons, and at the right
// end the one that closes the window.
public sealed partial class SettingsMenu
{
    /// <summary>
    /// Size of a button, the distance to the next, what is added between two groups, and the margin around an icon.
    /// </summary>
    const float HEAD_BTN = 30, HEAD_STEP = 36, HEAD_GAP = 20, HEAD_ICON_PAD = 6;

    /// <summary>
    /// Left edge of the launcher's button, the gaps after it and after the title, and the least width of the search box.
    /// </summary>
    const float TITLE_X = 18, LAUNCHER_GAP = 8, TITLE_GAP = 16, SEARCH_MIN_W = 110;

    /// <summary>Slot of the launcher's button, the only one at the left.</summary>
    const int LAUNCHER_SLOT = 16;

    static readonly Vector2 LEFT = new(0, 0.5f), RIGHT = new(1, 0.5f);

    /// <summary>The buttons by their slots, which count from the right.</summary>
    readonly UiObject[] headButtons = new UiObject[LAUNCHER_SLOT + 1];

    UiObject header, bareButton, musicButton, soundsButton, fpsButton, fxResetButton, headMenuButton;
    Label headTitle, touchTag, searchHint, searchClearInk;
    TextField searchBox;
    UiObject searchClear;

    void BuildHeader()
    {
        const float TAG_GAP = 24, TAG_W = 340;
        header = Panel(winRect, "header", PANEL2);
        Fill(header, TOP_LEFT, TOP_RIGHT, new(0, -HEADER_H), Vector2.Zero);
        Chrome(header);

        float titleX = TITLE_X + HEAD_BTN + LAUNCHER_GAP;
        headTitle = Pixel(header, "Настройки", 16, TEXT, TextAlign.Left, title: true);
        Fill(headTitle, Vector2.Zero, TOP_LEFT, new(titleX, 0), new(240, 0));
        float titleW = headTitle.PreferredWidth > 1 ? headTitle.PreferredWidth : 120;
        sideW = MeasureSide();
        float left = BuildSearch(titleX + titleW + TITLE_GAP, sideW - SIDE_PAD);

        touchTag = Label(header, "СЕНСОРНЫЙ РЕЖИМ!!!", 26, TOUCH_TAG, TextAlign.Left);
        Fill(touchTag, Vector2.Zero, TOP_LEFT, new(left + TAG_GAP, 0), new(left + TAG_GAP + TAG_W, 0));
        touchTag.Object.Active = false;

        BuildHeadButtons();
        // The last slots of the first two groups, as BuildHeadButtons fills them.
        HeadDivider(2);
        HeadDivider(4);
        CenterHeadRow(left);
        PaintAudio();
    }

    void BuildHeadButtons()
    {
        HeaderButton(0, 0, CheatIcons.Close, "Закрыть", Close);
        HeaderButton(1, 0, CheatIcons.Restart, "Перезапустить с записи", Restart);
        bareButton = HeaderButton(2, 0, CheatIcons.EyeOff, "Скрыть фон", ToggleBare);
        HeaderButton(3, 1, CheatIcons.Load, "Загрузить партию из записи", LoadSave);
        HeaderButton(4, 1, CheatIcons.Save, "Сохранить партию", SaveNow);
        musicButton = HeaderButton(5, 2, CheatIcons.Music, "", ToggleMusic);
        soundsButton = HeaderButton(6, 2, CheatIcons.Volume, "", ToggleSfx);
        fpsButton = HeaderButton(7, 2, CheatIcons.Speedometer, "", ToggleFps);
        headMenuButton = HeaderButton(8, 2, CheatIcons.BackToMenu, "Быстрое меню", ToggleHeadMenu);
        fxResetButton = HeaderButton(9, 3, CheatIcons.Eraser, "Сбросить все эффекты по умолчанию", ResetEffects);
        fxResetButton.Active = false;
        var launcher = HeaderButton(LAUNCHER_SLOT, 0, CheatIcons.LauncherPanel, "Запускалка (Y)", LauncherMenu.Toggle);
        At(launcher, LEFT, LEFT, new(TITLE_X, 0), new(HEAD_BTN));
    }

    /// <param name="slot">Number of buttons to its right, but LAUNCHER_SLOT for the one at the left.</param>
    /// <param name="group">Number of gaps between groups to its right.</param>
    UiObject HeaderButton(int slot, int group, Action<UiObject, Color> icon, string tip, Action onClick)
    {
        var button = IconButton(header, icon, onClick);
        At(button, RIGHT, RIGHT, new(HeadX(slot, group), 0), new(HEAD_BTN));
        button.Add<HoverTip>().Init(tip, Hint);
        return headButtons[slot] = button;
    }

    static UiObject IconButton(UiObject parent, Action<UiObject, Color> icon, Action onClick)
    {
        var button = SmallButton(parent, "", onClick);
        button.Find("label").Discard();
        var slot = new UiObject("icon", button);
        slot.Stretch(HEAD_ICON_PAD);
        icon(slot, TEXT);
        return button;
    }

    /// <summary>A button's right edge, from the bar's right end.</summary>
    static float HeadX(int slot, int group)
    {
        const float MARGIN = 14;
        return -MARGIN - HEAD_STEP * slot - HEAD_GAP * group;
    }

    /// <summary>Adds a line between a slot and the next.</summary>
    void HeadDivider(int slot)
    {
        float x = (headButtons[slot].Place.X - HEAD_BTN + headButtons[slot + 1].Place.X) / 2;
        var line = Panel(header, "sep", LINE);
        line.Get<Image>().CatchesPointer = false;
        At(line, RIGHT, MIDDLE, new(x, 0), new(1, 22));
        Chrome(line);
    }

    /// <summary>Centres the buttons between the search box, which ends at "left", and the button that closes the window.</summary>
    void CenterHeadRow(float left)
    {
        var close = headButtons[0];
        float from = float.MaxValue, to = float.MinValue;
        foreach (var button in headButtons[1..LAUNCHER_SLOT])
        {
            if (!button.Lives() || !button.Active) continue;
            from = Math.Min(from, button.Place.X - HEAD_BTN);
            to = Math.Max(to, button.Place.X);
        }

        // What hangs at the right: the buttons, and the lines between them.
        var moved = header.Children.OfType<UiObject>().Where(c => c.AnchorMin == RIGHT && c != close).ToArray();
        var middle = new UiObject("middle", header);
        Fill(middle, Vector2.Zero, Vector2.One, new(left, 0), new(close.Place.X - HEAD_BTN, 0));
        var row = new UiObject("row", middle);
        At(row, MIDDLE, MIDDLE, Vector2.Zero, new(to - from, HEAD_BTN));
        foreach (var part in moved)
        {
            var place = part.Place;
            part.SetParent(row, keepWorld: false);
            part.Place = place - new Vector2(to, 0);
        }
    }

    /// <summary>Adds the search box, which takes half of the room from x to "end"; returns its right edge.</summary>
    float BuildSearch(float x, float end)
    {
        float width = Math.Max(SEARCH_MIN_W, (end - x) * 0.5f);
        searchBox = MakeInput(header, "", SearchFont, TextFieldKind.Text, onEndEdit: null);
        At(searchBox, LEFT, LEFT, new(x, 0), new(width, HEAD_BTN));
        searchHint = Pixel(searchBox.Box, "Поиск", SearchFont, MUTED, TextAlign.Left);
        searchBox.Placeholder = searchHint;

        searchClear = PointerArea(searchBox.Box, "clear");
        var clear = searchClear.Add<Button>();
        clear.Tinted = false;
        clear.Clicked += ClearSearch;
        searchClearInk = Glyph(searchClear, "\uE1B2", 14, CLEAR_INK);
        searchClearInk.Box.Stretch();

        DressSearch();
        searchBox.Changed += OnQuery;
        Font.Rebuilt += OnFontRebuilt;
        return x + width;
    }
}
