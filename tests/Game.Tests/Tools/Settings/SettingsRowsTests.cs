using Game.Tests.Ui;
using Tarnwel;

namespace Game.Tests.Tools.Settings;

/// <summary>A developer at the settings window, with a keyboard and a mouse.</summary>
public sealed class SettingsRowsTests : IDisposable
{
    readonly MenuDesk desk = new();

    /// <summary>Backspace opens the window, and closes it again.</summary>
    public SettingsRowsTests() => desk.Press(Key.Backspace);

    public void Dispose() => desk.Dispose();

    static UiObject Root => (UiObject)World.I.Menu.Object.Find("root");
    static UiObject Part(string path) => (UiObject)Root.Find("window/" + path);
    static UiObject Page => Part("main/viewport/content");
    static string Title => Part("main/label").Get<Label>().Text;

    [Fact]
    public void EveryPageOpensAndNothingInItsRowsOverlaps()
    {
        // The list begins with the designers of units, sounds and effects, which aren't pages of rows.
        const int DESIGNERS = 3;
        var list = Part("side/sectionsView/sections");
        for (int i = DESIGNERS; i < list.Children.Count; i++)
        {
            var item = (UiObject)list.Children[i];
            string name = item.GetAll<Label>()[^1].Text;
            Click(item);
            Assert.Equal(name, Title);
            Assert.NotEmpty(Page.Children);
            Assert.All(Page.Children.Where(row => row.Find("tint") != null), row => PartsStandApart((UiObject)row));
        }
        desk.AssertCostsNoMemory();
    }

    [Fact]
    public void EveryKindOfRowTakesNewValues()
    {
        var game = GameConfig.I.game;
        var row = Search("Номер сборки: шрифт", "versionFont");
        Type(row.Find("input"), "33,5");
        Assert.Equal(33.5f, game.versionFont);
        // Loading refuses such numbers, so the window does too.
        foreach (string absurd in (string[])[new('9', 60), "99999", "-3"])
        {
            Type(row.Find("input"), absurd);
            Assert.Equal(33.5f, game.versionFont);
            Assert.Equal("33.5", row.Find("input").Get<TextField>().Text);
        }
        // A step starts from the nearest whole number, 34.
        Turn(row.Find("slider"), notches: 1);
        Assert.Equal(35, game.versionFont);
        Click(row.Find("button"));
        Assert.Equal(24, game.versionFont);
        Assert.False(row.Find("button").Active);
        Click(row.Find("slider"), across: 0.99f);
        Assert.InRange(game.versionFont, 60, 64);
        Click(row.Find("slider"), across: 0.5f, times: 2);
        Assert.Equal(24, game.versionFont);
        // More than the slider has.
        Type(row.Find("input"), "100");
        Turn(row.Find("slider"), notches: -1);
        Assert.Equal(99, game.versionFont);

        // With less than 1, the view would shrink to a few pixels at full speed.
        row = Search("Расширение обзора", "wideFactor");
        Type(row.Find("input"), "0");
        Assert.Equal((1, "1"), (GameConfig.I.camera.wideFactor, row.Find("input").Get<TextField>().Text));

        Click(Button(Search("HUD", "hudOn"), "Вкл"));
        Assert.Equal(1, game.hudOn);

        Click(Button(Search("Мелодия меню", "menuMelody"), "Колыбельная  ▾"));
        Click(Button(Root.Find("optShade/list"), "Шаги"));
        Assert.Equal(3, game.menuMelody);

        row = Search("Дорожка ползунка", "trackColor");
        Click(row.Find("color"));
        // The first time, this closes only the palette.
        World.I.Menu.Close();
        Assert.Equal((false, true), (row.Find("palette").Active, World.I.SettingsOpen));
        Click(row.Find("color"));
        Click(row.Find("palette").Children.Last(part => part.Name == "pick"));
        Assert.NotEqual(0, game.trackColor);

        Click(Button(Search("Крупность конфигуратора", "settingsScale"), "▶"));
        Assert.Equal(1.4f, GameConfig.I.mobile.settingsScale, 1e-5f);

        // A side has at most three caves.
        var caves = Search("Пещер на сторону", "caves");
        Type(caves.Find("cell1"), "9");
        Turn(caves.Find("cell0"), notches: 1);
        Assert.Equal([2, 3, 2, 2, 2], GameConfig.I.progress.caves);

        // Both ends of a range share a row, which has the name of the lower one. The upper one is at most 20.
        row = Search("Перестроение: до", "lineShiftMin");
        Type(row.Find("lineShiftMin"), "1.5");
        Type(row.Find("lineShiftMax"), "100");
        Assert.Equal((1.5f, 20), (GameConfig.I.robots.lineShiftMin, GameConfig.I.robots.lineShiftMax));

        desk.Press(Key.Backspace);
        GameConfig.Load();
        Assert.Equal((1, 1.5f, 3), (GameConfig.I.game.hudOn, GameConfig.I.robots.lineShiftMin, GameConfig.I.progress.caves[1]));
    }

    /// <summary>Rows follow an edit by themselves; a page that is built again must show the same.</summary>
    [Fact]
    public void NumbersOfEveryPageAreShownAndTakenBack()
    {
        // Each edit updates the marks of all pages, so not every number gets one.
        const int DESIGNERS = 3, EDITS = 4;
        var list = Part("side/sectionsView/sections");
        for (int i = DESIGNERS; i < list.Children.Count; i++)
        {
            list.Children[i].Get<Button>().Click();
            string[] before = Shown();
            foreach (var slider in Page.GetAll<Slider>().Where(s => s.Usable && s.Object.Parent.Find("tint") != null).Take(EDITS))
                slider.Value = slider.Value > (slider.Min + slider.Max) / 2 ? slider.Min : slider.Max;
            string[] edited = Shown();
            World.I.Menu.Rebuild();
            Assert.Equal(edited, Shown());

            foreach (var undo in Page.GetAll<Button>().Where(b => b.Object.Find("label")?.Get<Label>().Text == "↺")) undo.Click();
            Assert.Equal(before, Shown());
        }

        static string[] Shown() =>
            [.. Page.GetAll<Label>().Where(text => text.Object.Parent.Name != "titlenote").Select(text => $"{text.Text} {text.Color}")];
    }

    /// <summary>One value lies between the slider's steps, the other beyond its end.</summary>
    [Theory]
    [InlineData("33.5")]
    [InlineData("100")]
    public void ADragThatIsTakenBackLeavesTheValueAsItWas(string typed)
    {
        var row = Search("Номер сборки: шрифт", "versionFont");
        Type(row.Find("input"), typed);
        Vector2 from = Middle(row.Find("slider"), across: 0.3f), to = Middle(row.Find("slider"));
        desk.Point(from);
        desk.Point(from, down: true);
        desk.Point(to, down: true);
        Assert.NotEqual(typed, row.Find("input").Get<TextField>().Text);
        desk.Point(to, down: true, right: true);
        desk.Point(to);
        Assert.Equal(typed, row.Find("input").Get<TextField>().Text);
    }

    /// <summary>The wheel and a drag count on from the number that was typed, although Enter wasn't pressed.</summary>
    [Fact]
    public void TheNumberThatIsBeingTypedIsStepped()
    {
        var row = Search("Номер сборки: шрифт", "versionFont");
        Click(row.Find("input"));
        Devices.Type("41");
        Turn(row.Find("slider"), notches: 1);
        Assert.Equal(42, GameConfig.I.game.versionFont);

        var cell = Search("Перестроение: до", "lineShiftMin").Find("lineShiftMax");
        Click(cell);
        Devices.Type("8");
        desk.Party.Seconds(0.5f);   // or it would be a double click
        // Each 12 units to the right are a step of a tenth.
        var at = Middle(cell);
        desk.Point(at, down: true);
        desk.Point(at += new Vector2(13, 0) * cell.WorldScale, down: true);
        desk.Point(at);
        Assert.Equal(8.1f, GameConfig.I.robots.lineShiftMax);
    }

    [Fact]
    public void ANumberThatIsBeingTypedOutlivesAnotherWidthOfTheWindow()
    {
        Click(Search("Номер сборки: шрифт", "versionFont").Find("input"));
        Devices.Type("41");
        desk.Party.Frames(2);
        WindowShapeTests.Resize(2560, 1080);
        desk.Party.Frames(3);
        Assert.Equal((41, "41"), (GameConfig.I.game.versionFont, Page.Find("versionFont").Find("input").Get<TextField>().Text));
    }

    /// <summary>The guest of a network game uses the host's settings, and gets his own ones back when he leaves.</summary>
    [Fact]
    public void AfterANetworkGameTheRowsAreTheDevelopersOwn()
    {
        desk.Press(Key.Backspace);
        GameConfig.I.game.versionFont = 40;
        string host = GameConfig.StoreJson();
        GameConfig.I.game.versionFont = 24;
        GameConfig.Save();
        GameConfig.Adopt(host, guest: true);
        desk.Press(Key.Backspace);
        var row = Search("Номер сборки: шрифт", "versionFont");
        Assert.Equal("40", row.Find("input").Get<TextField>().Text);

        // The host wouldn't hear of a guest's edit. What each player has for himself is his to set.
        Type(row.Find("input"), "35");
        GameConfig.I.sounds.sfx = 0.3f;
        desk.Party.Frames(2);
        string shown = Page.Find("versionFont").Find("input").Get<TextField>().Text;
        Assert.Equal((40, "40", 0.3f), (GameConfig.I.game.versionFont, shown, GameConfig.I.sounds.sfx));

        GameConfig.Unadopt();
        desk.Party.Seconds(5);   // until the note about it is gone
        row = (UiObject)Page.Find("versionFont");
        Type(row.Find("input"), "30");
        Assert.Equal(30, GameConfig.I.game.versionFont);
        Click(row.Find("button"));
        Assert.Equal(24, GameConfig.I.game.versionFont);
    }

    [Fact]
    public void APageIsWholeAlsoAfterACardThatWasStillUnfolding()
    {
        Search("HUD", "hudOn");
        float height = Page.Size.Y;
        Click(Entry("Твари"));
        if (!SettingsMenu.EnemiesUnitsShown) Click(Part("main/tabBar").Find("Индивидуальные"));
        Click(Page.Children.First(card => card.Name.StartsWith("unit_", StringComparison.Ordinal)).Find("head"));
        Click(Entry("Игра"));
        desk.Party.Seconds(0.5f);
        Assert.Equal(height, Page.Size.Y);

        static SceneObject Entry(string title) =>
            Part("side/sectionsView/sections").Children.First(entry => entry.GetAll<Label>().Any(label => label.Text == title));
    }

    [Fact]
    public void ARowFollowsWhatAKeyOrTheCheatBarSwitches()
    {
        Search("Счётчик кадров", "fpsOn");
        desk.Press(Key.Tab);
        Assert.Equal("Выкл", Chosen("fpsOn"));
        Search("Звуки включены", "sfxOn");
        CheatDeck.ToggleSfx();
        desk.Party.Frames(2);
        Assert.Equal("Выкл", Chosen("sfxOn"));

        static string Chosen(string row) =>
            Page.Find(row).GetAll<Button>().First(b => b.TintedGraphic.Color == SettingsMenu.ACCENT).Object.Find("label").Get<Label>().Text;
    }

    [Fact]
    public void TheDrawnKeyboardFollowsTheSwitchOfItsHotkeys()
    {
        Click(Button(Search("Служебные клавиши", "hkOn"), "Вкл"));
        var lit = Key();
        Click(Button(Page.Find("hkOn"), "Выкл"));
        desk.Party.Frames(2);
        Assert.NotEqual(lit, Key());

        static Color Key() => Page.Find("hotkeys/k_K").Get<Image>().Color;
    }

    [Fact]
    public void EscapeEndsThePreviewOfTheLoadingScreenAndNotTheWindowBehindIt()
    {
        LoadScreen.Try();
        desk.Party.Seconds(1);
        desk.Press(Key.Escape);
        desk.Party.Seconds(1);
        Assert.Equal((true, null), (World.I.SettingsOpen, Scenes.Find("LoadScreenTry")));
        desk.Press(Key.Escape);
        Assert.False(World.I.SettingsOpen);
    }

    [Fact]
    public void HeadingsTakeTheirNewSizeAtOnce()
    {
        var row = Search("Категория: кегль", "groupFont");
        Vector2 end = Middle(row.Find("slider"), across: 0.99f);
        desk.Point(end);
        desk.Point(end, down: true);
        Assert.True(row.Lives());
        desk.Point(end);
        desk.Party.Frames(2);
        Assert.Equal(GameConfig.I.game.groupFont, Page.Find("group/label").Get<Label>().FontSize);
    }

    /// <summary>Unless its switch is off, the boss's damage to robots is that to titans.</summary>
    [Fact]
    public void AValueThatFollowsAnotherCannotBeTakenBackAlone()
    {
        Type(Search("Босс — Глаз: урон Титану", "riftTitanDamage").Find("input"), "9");
        Click(Button(Page.Find("riftRobotDamage"), "↺"));
        Assert.Equal((9, 9), (GameConfig.I.bosses.riftTitanDamage, GameConfig.I.bosses.riftRobotDamage));
    }

    [Fact]
    public void AMasterSwitchLocksTheRowsAfterIt()
    {
        Click(Button(Search("3D солнце", "on"), "Выкл"));
        var rays = (UiObject)Page.Find("rays");
        Click(Button(rays, "Выкл"));
        Assert.Equal((0, 1), (GameConfig.I.sun.on, GameConfig.I.sun.rays));
        Assert.InRange(rays.Get<UiGroup>().Alpha, 0, 0.5f);
    }

    [Fact]
    public void ARowsOwnMenuSetsAndRemovesItsMarks()
    {
        var row = Search("HUD", "hudOn");
        Choose(row, "Избранное");
        Assert.Contains("\"GameCfg.hudOn\"", File.ReadAllText(SettingsMenu.FavPath));
        // Another copy of the game adds a mark of its own.
        File.WriteAllText(SettingsMenu.FavPath, """{"keys":["GameCfg.hudOn","GameCfg.vsync"]}""");
        Choose(row, "Отметить как непрочитанное");
        Assert.True(SettingsMenu.IsNew(typeof(GameConfig.GameCfg).GetField("hudOn")));
        desk.Point(Middle(row.Find("new")));
        Assert.False(SettingsMenu.IsNew(typeof(GameConfig.GameCfg).GetField("hudOn")));
        desk.Party.Seconds(1.5f);
        Assert.Null(row.Find("new"));
        Choose(row, "Избранное");
        string kept = File.ReadAllText(SettingsMenu.FavPath);
        Assert.Equal((false, true), (kept.Contains("hudOn"), kept.Contains("vsync")));
    }

    /// <summary>A row that a search has found flashes for almost three seconds.</summary>
    [Fact]
    public void AFoundValueIsMarkedAsChangedAlsoIfItIsEditedAtOnce()
    {
        var row = Search("HUD", "hudOn");
        Click(Button(row, "Вкл"));
        desk.Party.Seconds(3);
        Assert.Equal(SettingsMenu.AMBER, row.Find("label").Get<Label>().Color);
    }

    [Fact]
    public void ALinkOpensTheTabOnWhichItsValueStands()
    {
        Follow(Search("Босс — Глаз: множитель сложности", "bossDefendK"));
        Assert.Equal("Сложность", Title);
        Follow(Page.Find("saltDefendK"));
        Assert.NotEqual("Сложность", Title);
        Assert.NotNull(Page.Find("saltDefendK"));

        void Follow(SceneObject row) =>
            Click(row.GetAll<Label>().First(l => l.Object.Get<MirrorLinkTint>() != null && l.Text.Contains('→')).Object);
    }

    [Fact]
    public void ACommonWordShowsItsFirstRowsAtOnceAndTheOthersSoon()
    {
        // The most rows that a search finds: SettingsMenu.SEARCH_LIMIT.
        const int LIMIT = 80;
        Click(Part("header/input"));
        Devices.Type("ра");
        desk.Party.Frames(2);
        int first = Hits();
        Assert.InRange(first, 8, LIMIT / 2);
        desk.Party.Frames(20);
        Assert.Equal(LIMIT, Hits());

        static int Hits() => Page.Children.Count(row => row.Name == "hit");
    }

    /// <summary>Types a title into the search box, and clicks the value that it finds; returns that value's row.</summary>
    UiObject Search(string title, string name)
    {
        Click(Part("header/input"));
        Devices.Type(title);
        desk.Party.Frames(2);
        Assert.Equal("Поиск", Title);
        Click((UiObject)Page.Find("hit"));
        Assert.NotEqual("Поиск", Title);
        return (UiObject)Page.Find(name);
    }

    void Choose(UiObject row, string line)
    {
        var title = Middle(row.Find("label"));
        desk.Point(title);
        desk.Point(title, right: true);
        desk.Point(title);
        Click(Button(Root.Find("favShade/ctx"), line));
    }

    void Type(SceneObject field, string text)
    {
        Click(field);
        Devices.Type(text);
        desk.Press(Key.Enter);
    }

    void Turn(SceneObject part, float notches)
    {
        desk.Point(Middle(part));
        // The wheel changes a value only once the pointer has rested on it and the page has been still: see WheelStep.
        desk.Party.Seconds(0.7f);
        desk.Point(Middle(part), turn: notches);
    }

    void Click(SceneObject part, float across = 0.5f, int times = 1)
    {
        var at = Middle(part, across);
        desk.Point(at);
        for (int i = 0; i < times; i++)
        {
            desk.Point(at, down: true);
            desk.Point(at);
        }
    }

    static UiObject Button(SceneObject parent, string caption) =>
        (UiObject)parent.GetAll<Button>().First(b => b.Object.Find("label").Get<Label>().Text == caption).Object;

    static Vector2 Middle(SceneObject part, float across = 0.5f)
    {
        Rect rect = ((UiObject)part).Rect;
        return part.ToWorld(new(rect.X + rect.W * across, rect.Y + rect.H / 2));
    }

    /// <summary>A row's texts and controls lie side by side within it.</summary>
    static void PartsStandApart(UiObject row)
    {
        const float MAY_OVERLAP = 3;
        string[] decor = ["tint", "line", "palette", "icon", "heart", "new"];
        var parts = row.Children.Where(part => part.Active && !decor.Contains(part.Name))
            .Select(part => Ink(row, (UiObject)part)).ToList();
        for (int i = 0; i < parts.Count; i++)
        {
            Assert.True(parts[i].Right <= row.Rect.Right + 1, $"{Title}, {row.Name}: {parts[i]} leaves the page");
            foreach (Rect other in parts.Skip(i + 1))
            {
                float across = Math.Min(parts[i].Right, other.Right) - Math.Max(parts[i].X, other.X);
                float down = Math.Min(parts[i].Top, other.Top) - Math.Max(parts[i].Y, other.Y);
                Assert.True(Math.Min(across, down) < MAY_OVERLAP, $"{Title}, {row.Name}: {parts[i]} lies on {other}");
            }
        }
    }

    /// <summary>What a part really takes up, in its row's units: a text is often smaller than its rectangle.</summary>
    static Rect Ink(UiObject row, UiObject part)
    {
        Rect box = part.Rect;
        if (part.Get<Label>() is { } text)
        {
            var size = text.Wraps ? new Vector2(box.W, text.HeightOf(text.Text, box.W)) : new(text.PreferredWidth, text.FontSize);
            var free = box.Size - size;
            // TextAlign counts from left to right, and then from the top row to the bottom one.
            float left = box.X + free.X * ((int)text.Align % 3) / 2;
            float bottom = box.Top - size.Y - free.Y * ((int)text.Align / 3) / 2;
            box = new(left, bottom, size.X, size.Y);
        }
        var corner = row.ToLocal(part.ToWorld(box.Min));
        return new(corner.X, corner.Y, box.W, box.H);
    }
}
