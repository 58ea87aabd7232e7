using static Tarnwel.SettingsMenu;

namespace Tarnwel;

// Two rows of buttons over the picture: the upper one lays worlds out, the lower one chooses what is shown.
public sealed partial class LayoutScreen
{
    /// <summary>Sorting order of the screen, usually and under an open settings window.</summary>
    const int ORDER = 40, ORDER_UNDER_MENU = 10;

    /// <summary>Pixels of the display's height for each step of the interface's scale: it is doubled from twice this height on.</summary>
    const int UI_UNIT = 540;

    /// <summary>Y of the two rows, from the screen's top; negative is down.</summary>
    const float UPPER_Y = -38, LOWER_Y = -70;

    /// <summary>Width of the tip at the pointer.</summary>
    const float TIP_W = 320;

    /// <summary>Glyphs of the icon font.</summary>
    const string BUILD_GLYPH = "\uE0EC", LOOK_GLYPH = "\uE0BA", VISIT_GLYPH = "\uE3B9", MARKS_GLYPH = "\uE17F",
        FACTORY_GLYPH = "\uE29F", TUTORIAL_GLYPH = "\uE234", CODE_GLYPH = "\uE06C";

    static readonly Color BACK = new(0.05f, 0.055f, 0.07f), BUILD_TONE = new(0.08f, 0.24f, 0.3f);
    static readonly Color FACTORY_INK = new(1, 0.75f, 0.3f), HOME_INK = new(0.4f, 0.95f, 0.5f);
    static readonly (string Glyph, string Tip)[] HOURS =
        [("\uE179", "Утро"), ("\uE178", "Полдень"), ("\uE17A", "Сумерки"), ("\uE11E", "Ночь")];

    UiObject root;
    Label cursorTip;
    float uiScale;

    /// <summary>X at which the longer of the two rows ends.</summary>
    float barEnd;

    /// <summary>The ruler's state and the screen's size at the last refresh. A change of either brings the next one.</summary>
    bool rulerShown;
    Vector2 shownScreen;

    /// <summary>Buttons, each with a function that returns whether it is on.</summary>
    readonly List<(UiObject Button, Func<bool> On)> toggles = [];
    readonly List<(Image Picture, BiomeCard Card)> biomeButtons = [];

    void BuildUi()
    {
        EnsureEventSystem();
        Object.Get<Canvas>().Scaling = CanvasScaling.Factor;
        root = Panel((UiObject)Object, "root", BACK);
        root.Stretch();
        root.Add<LayoutPad>().Click = (e, _) => { if (e.Button == PointerButton.Middle) world.ToggleMenu(); };
        var title = Pixel(root, "Разметчик", FONT, TEXT, TextAlign.TopLeft, title: true);
        At(title, TOP_LEFT, TOP_LEFT, new(PAD, -8), new(420, 20));
        info = Pixel(root, "Раскладываю…", FONT, TEXT, TextAlign.TopLeft);
        info.CatchesPointer = true;
        info.Object.Add<Button>().Clicked += CopySeed;
        At(info, TOP_LEFT, TOP_LEFT, new(PAD + title.PreferredWidth + 16, -8), new(900, 20));
        BuildUpperRow();
        BuildLowerRow();
        cursorTip = CheatIcons.TipLabel(root, TIP_W);
        ShowTip("");
        BuildPicture(root);
        area.Index = 0; // behind the buttons
        FitScale();
        Refresh();
    }

    void BuildUpperRow()
    {
        var row = new Row(root, UPPER_Y);
        AddGroupIcon(row, BUILD_GLYPH, "Строим");
        row.X += 6;
        WordButton(row, "Разметить", static () => Restart(NewSeed), BUILD_TONE);
        WordButton(row, "В игру", ToGame);
        row.Separate();
        foreach (var card in Biomes.All)
        {
            var button = Tipped(new UiObject("biome " + card.Key, root), card.Title);
            biomeButtons.Add((button.Add<Image>(), card));
            button.Add<Button>().Clicked += () => ChooseBiome(card.Number);
            row.Put(button, BTN_W);
        }
        row.Separate();
        AddGroupIcon(row, VISIT_GLYPH, "Посещение");
        for (int i = 1; i <= PICK_VISITS; i++)
        {
            int visit = i;
            Toggle(row, Button(root, $"{visit}", () => ChooseVisit(visit)), () => pickVisit == visit);
        }
        row.Separate();
        if (PickVisit == 1) Toggle(row, IconButton(root, TUTORIAL_GLYPH, FlipTutorial, "Обучение"), static () => World.Tutorial);
        Toggle(row, IconButton(root, CODE_GLYPH, FlipCode, "Зелёный код получен (институт не спавнится)"), static () => pickCode);
        row.Separate();
        AddGroupIcon(row, GLOWS[GLOW_CAVES].Glyph, "Пещер на сторону", GLOWS[GLOW_CAVES].Color);
        for (int i = 1; i <= World.MAX_CAVES; i++)
        {
            int caves = i;
            Toggle(row, Button(root, $"{caves}", () => SetCaves(caves)), () => World.CaveCount == caves);
        }
        upperEnd = row.X;
    }

    void BuildLowerRow()
    {
        var row = new Row(root, LOWER_Y);
        AddGroupIcon(row, LOOK_GLYPH, "Смотрим");
        row.X += 6;
        for (int i = 0; i < GLOWS.Length; i++)
        {
            int at = i;
            Toggle(row, IconButton(root, GLOWS[i].Glyph, () => Flip(ref lit[at]), GLOWS[i].Tip, GLOWS[i].Color), () => lit[at]);
        }
        row.Separate();
        AddIconToggles(row);
        row.Separate();
        MarkToggle("\uE582", "Стены и турели: показать или спрятать", FlipWalls, static () => wallsShown);
        MarkToggle("\uE1C9", "Отображать разломы", () => Flip(ref riftsShown), static () => riftsShown, RIFT_LINE);
        MarkToggle("\uE158", "Зона базы", () => Flip(ref homeShown), static () => homeShown, HOME_INK);
        MarkToggle(ARROW_RIGHT, "Стрелки от базы", () => Flip(ref arrowsShown), static () => arrowsShown, HOME_INK);
        row.Separate();
        MarkToggle("\uE14B", "Линейка расстояний (R)", static () => Cheats.Ruler = !Cheats.Ruler, static () => Cheats.Ruler);
        MarkToggle(MARKS_GLYPH, "Метки", () => Flip(ref marksShown), static () => marksShown);
        row.Separate();
        for (int i = 0; i < HOURS.Length; i++)
        {
            int hour = i;
            Toggle(row, IconButton(root, HOURS[i].Glyph, () => Phase(hour), HOURS[i].Tip), () => phase == hour);
        }
        barEnd = Math.Max(upperEnd, row.X);

        void MarkToggle(string glyph, string tip, Action flip, Func<bool> on, Color? ink = null) =>
            Toggle(row, IconButton(root, glyph, flip, tip, ink), on);
    }

    /// <summary>Adds a button for each kind of icon in this biome. The biome's own places, and the factories, fold into lists.</summary>
    void AddIconToggles(Row row)
    {
        var biome = Biomes.Current;
        List<IconKind> own = [.. ICON_KINDS.Where(kind => kind.Own?.Invoke(biome) == true)];
        if (own.Count > 0) AddDropDown(row, "", Tex.One("biome_" + biome.Key), biome.Title, TEXT, own);
        AddDropDown(row, FACTORY_GLYPH, icon: null, "Фабрики", FACTORY_INK, [.. ICON_KINDS.Where(static kind => kind.Factory)]);
        foreach (var kind in ICON_KINDS)
            if (!kind.Factory && kind.Own == null) row.Put(IconToggle(root, kind), BTN_W);
    }

    UiObject IconToggle(UiObject parent, IconKind kind)
    {
        var button = IconButton(parent, kind.Glyph, Switch, KindTip(kind), kind.Color);
        toggles.Add((button, () => IconOn(kind.Key)));
        return button;

        void Switch()
        {
            if (!iconsOff.Remove(kind.Key)) iconsOff.Add(kind.Key);
            SaveView();
            Refresh();
        }
    }

    void Toggle(Row row, UiObject button, Func<bool> on)
    {
        row.Put(button, BTN_W);
        toggles.Add((button, on));
    }

    void Flip(ref bool shown)
    {
        shown = !shown;
        SaveView();
        Refresh();
    }

    void FlipWalls()
    {
        Flip(ref wallsShown);
        world.LayoutWalls(wallsShown);
        reshoot = RESHOOT;
    }

    void LightToggles()
    {
        foreach (var (button, on) in toggles) ShowLit(button, on());
        foreach (var drop in dropDowns) ShowLit(drop.Button, drop.Panel.Active || drop.Members.Exists(static kind => IconOn(kind.Key)));
        foreach (var (picture, card) in biomeButtons)
            picture.Sprite = Tex.One("biome_" + card.Key + (card.Number == PickBiome ? "_sel" : ""));
    }

    void TickView(float dt)
    {
        var canvas = Object.Get<Canvas>();
        int order = world.SettingsOpen ? ORDER_UNDER_MENU : ORDER;
        // The world may look different after a visit to the settings.
        if (order > canvas.Order) reshoot = RESHOOT;
        canvas.Order = order;
        TickVerdict(dt);
        FitScale();
        EaseZoom(dt);
        ReadKeyboard();
        Glide(dt);
        LightToggles();
        if (rulerShown == Cheats.Ruler && shownScreen == root.Rect.Size) return;
        (rulerShown, shownScreen) = (Cheats.Ruler, root.Rect.Size);
        Refresh();
    }

    void ReadKeyboard()
    {
        if (GameInput.Keys is not { } keys) return;
        if (keys[Key.R].Down && !GameInput.CtrlHeld) Cheats.Ruler = !Cheats.Ruler;
        if (!GameInput.MenuEscPressed()) return;
        if (lensOpen && !world.SettingsOpen) ShowLens(false);
        else world.ToggleMenu();
    }

    /// <summary>
    /// Scales the whole interface by whole pixels, more on larger screens. In a narrow window it shrinks until the rows have room.
    /// </summary>
    void FitScale()
    {
        float scale = Math.Min(Math.Max(Display.Height / UI_UNIT, 1), Display.Width / barEnd);
        if (scale == uiScale) return;
        Object.Get<Canvas>().Factor = uiScale = scale;
        Arrange();
    }
}
