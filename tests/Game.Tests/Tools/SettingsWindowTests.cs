/*
 * Drives the settings window as a developer would, with clicks, keys, the wheel and a gamepad, or
 * by calling World.I.Menu directly, and reads the outcome from the scene tree, the preferences,
 * the configuration and the files on the disk. Most tests get a running game from Opened, a few
 * from MenuDesk or WindowParty, and leaving the using scope ends that run. The static helpers hold
 * nothing: they look things up in the current world at each call, so they still work after a page
 * is rebuilt or a scene reloaded. Preferences that decide how the window starts must be set before
 * it opens.
 */
using Game.Tests.Drawn;
using Game.Tests.Ui;
using Tarnwel;

namespace Game.Tests.Tools;

public sealed class SettingsWindowTests
{
    /// <summary>
    /// Both are paths below the window, in the form that Part takes.
    /// </summary>
    const string LIST = "side/sectionsView/sections", PAGE = "main/viewport/content";

    /// <summary>Places of some buttons in the header's row, from 0.</summary>
    const int RESTART = 0, LOAD = 2, SAVE = 3, MUSIC = 4, SOUNDS = 5, QUICK_MENU = 7;

    static bool Open => World.I.SettingsOpen;
    /// <summary>
    /// Reaches only what is below the window itself. The header's menu hangs beside the root, under
    /// SettingsMenu, and has to be searched for from the world.
    /// </summary>
    static UiObject Part(string path) => (UiObject)Scenes.Find("World").Find("SettingsMenu/root/window/" + path);
    /// <summary>
    /// The place counts all children of the row, so a button put in or taken out shifts the
    /// constants above.
    /// </summary>
    static UiObject HeadButton(int place) => (UiObject)Part("header/middle/row").Children[place];
    static string Title => Part("main/label").Get<Label>().Text;

    /// <summary>The first text in a thing that isn't an icon; icons are characters from U+E000 on.</summary>
    static string TextOf(SceneObject o) => o.GetAll<Label>().Select(l => l.Text).Where(t => t != "" && t[0] < '\uE000').FirstOrDefault("");
    /// <summary>
    /// Looks at direct children only and compares the whole of their first text that isn't an icon.
    /// Of several matches the first is taken; without a match, First throws and the test fails.
    /// </summary>
    static UiObject With(string path, string text) => (UiObject)Part(path).Children.First(o => TextOf(o) == text);

    /// <summary>The entries of the list of pages, from the top of the first column to the bottom of the second.</summary>
    static string[] Entries => [.. Part(LIST).Children.Cast<UiObject>().OrderBy(o => o.Place.X).ThenByDescending(o => o.Place.Y).Select(TextOf)];

    /// <summary>
    /// Gives a desk whose window has been open for five frames; the caller disposes it. Backspace
    /// also closes an open window, so it is pressed only if the launch keys haven't opened the
    /// window already.
    /// </summary>
    static MenuDesk Opened(params string[] keys)
    {
        var desk = new MenuDesk(keys);
        if (!Open) desk.Press(Key.Backspace);
        desk.Party.Frames(5);
        Assert.True(Open);
        return desk;
    }

    [Fact]
    public void PageTabFoldsAndPlaceAreFoundAgainInTheNextRun()
    {
        float offset;
        using (var desk = Opened())
        {
            desk.ClickOn(With(LIST, "Погода"));
            desk.ClickOn(With("main/tabBar", "Зима"));
            desk.ClickOn(With(PAGE, "Жребий сола"));
            desk.Wheel(Part("main/label"), -5);
            offset = Part(PAGE).Place.Y;
            // Without a real distance the last check would prove nothing: a list that had
            // forgotten its place would stand at 0 too.
            Assert.True(offset > 50, $"The list stands at {offset}.");
            desk.Press(Key.Backspace);
            Assert.False(Open || Halt.Paused);
        }
        using (Opened())
        {
            Assert.Equal("Погода", Title);
            // The open tab has a bar under it, and right after the heading of a folded group comes the next one.
            Assert.Equal("bar", With("main/tabBar", "Зима").Children[^1].Name);
            Assert.Equal("group", Part(PAGE).Children[1].Name);
            Assert.Equal(offset, Part(PAGE).Place.Y, 1f);
        }
    }

    [Fact]
    public void HeadingsThatAnotherCopyOfTheGameHasFoldedStayFolded()
    {
        using var desk = Opened();
        desk.ClickOn(With(LIST, "Погода"));
        desk.ClickOn(With("main/tabBar", "Зима"));
        desk.ClickOn(With(PAGE, "Жребий сола"));
        string file = Path.Combine(Folders.Persistent, "store.json"), theirs = "game|HUD";
        // Puts the other copy's entry in front of those that this game has stored. The doubled
        // backslash writes the JSON escape for a line break, not a break itself: a stored "X"
        // becomes "game|HUD\nX", two entries.
        File.WriteAllText(file, File.ReadAllText(file).Replace("\"settings.folded\": \"", $"\"settings.folded\": \"{theirs}\\n"));
        // The second click unfolds the heading again. Only its own entry may go, so the game has
        // to join its change with what is in the file by now, instead of writing back the list
        // that it remembers.
        desk.ClickOn(With(PAGE, "Жребий сола"));
        Assert.Equal(theirs, Prefs.Text("settings.folded"));
    }

    /// <summary>F1 opens the statistics, Delete the inspector and Backspace the settings; each stops the game.</summary>
    [Theory]
    [InlineData(Key.F1, Key.Backspace)]
    [InlineData(Key.Delete, Key.Backspace)]
    [InlineData(Key.Backspace, Key.Delete)]
    public void OfTwoWindowsTheLastOneLetsTheGameGoOn(Key first, Key second)
    {
        using var desk = new MenuDesk();
        // Taken before any window opens; the tolerance of 0.1 below leaves room for the frames
        // that pass around the key presses.
        float now = WorldTime.Now;
        // Opens the first window, opens the second, then closes the first. The second is still
        // there, so the clock must stand for the following second.
        desk.Press(first, second, first);
        desk.Party.Seconds(1);
        Assert.Equal(now, WorldTime.Now, 0.1f);
        desk.Press(second);
        desk.Party.Seconds(1);
        // With the last window gone, one second of frames has to move the clock by about one
        // second.
        Assert.InRange(WorldTime.Now - now, 0.9f, 1.2f);
    }

    [Fact]
    public void EveryPageFitsAndCostsNothingWhileItIsOnlyLookedAt()
    {
        using var desk = Opened();
        // The names are read once, before any click, and each entry is then looked up by its name.
        foreach (string page in Entries)
        {
            // Of the buttons in a page's bar, "Аватарки" isn't a tab: it opens a window.
            desk.ClickOn(With(LIST, page));
            // A page without tabs has its bar switched off and is measured as it is. Otherwise the
            // tabs' names are copied into an array before the first of them is clicked.
            if (Part("main/tabBar").Active)
                foreach (string tab in Part("main/tabBar").Children.Select(TextOf).Where(t => t is not ("" or "Аватарки")).ToArray())
                {
                    desk.ClickOn(With("main/tabBar", tab));
                    AssertFits($"{page}, {tab}");
                }
            else AssertFits(page);
        }
        desk.AssertCostsNoMemory();
    }

    /// <summary>The words that a search looks through are gathered in the frames after the window has opened.</summary>
    [Fact]
    public void ASearchFindsAllFromTheFirstFrameOn()
    {
        // Not Opened, which would let five frames pass and so give the gathering of words a start.
        using var desk = new MenuDesk();
        string Found(string text)
        {
            World.I.Menu.OnQuery(text);
            return Part("main").GetAll<Label>().Select(l => l.Text).First(t => t.StartsWith("Найдено", StringComparison.Ordinal));
        }
        World.I.Menu.Open();
        // No frame has run between the opening and this query. Three seconds later the same query
        // must give the same line, whatever it says was found.
        string early = Found("свет");
        desk.Party.Seconds(3);
        Assert.Equal(Found("свет"), early);
    }

    /// <summary>Values that only other biomes have, and a sound, whose row is filled when it comes into view.</summary>
    [Theory]
    [InlineData("Скользкость", "slick")]
    [InlineData("Метель с сола", "blizzardFromSol")]
    [InlineData("Шаг паука", "spider_step")]
    public void AHitLeadsToItsRowWhichFlashes(string title, string name)
    {
        using var desk = Opened();
        World.I.Menu.OnQuery(title);
        desk.Party.Frames(2);
        desk.ClickOn(Part(PAGE + "/hit"));
        var row = Part(PAGE + "/" + name).GetAll<Image>()[0];
        // The colour right after the click is that of the flash. Three seconds later it has to be
        // another, or the row never flashed or never stopped.
        var lit = row.Color;
        desk.Party.Seconds(3);
        Assert.NotEqual(lit, row.Color);
        // Y grows upwards: the row may not lie below the viewport's lower edge, nor above the top
        // of the screen.
        Assert.InRange(row.Box.Position.Y, Part("main/viewport").ToWorld(Part("main/viewport").Rect.Min).Y, Display.Height);
    }

    [Fact]
    public void TheInspectorOpensASoundDespiteAnOldSearch()
    {
        using var desk = Opened();
        // The search is left standing when the window closes, so opening a sound has to replace
        // its results with the designer's page.
        World.I.Menu.OnQuery("свет");
        World.I.Menu.Close();
        World.I.OpenSound("spider_step");
        Assert.Equal("Конструктор звуков", Title);
    }

    /// <summary>The full screen may be much wider than the window was.</summary>
    [Fact]
    public void APageFollowsTheWindowsWidth()
    {
        using var desk = Opened();
        WindowShapeTests.Resize(2560, 1080);
        desk.Party.Frames(3);
        // The page is built while the window is wide. Nothing is clicked after the shrinking, so
        // the page has to adapt by itself.
        desk.ClickOn(With(LIST, "Звуки"));
        WindowShapeTests.Resize(1280, 720);
        desk.Party.Frames(3);
        AssertFits("Звуки");

        // The page is as wide in its own units, but a pixel of the holograms still takes whole pixels of the screen.
        desk.ClickOn(With(LIST, "Тайные подсказки"));
        WindowShapeTests.Resize(700, 500);
        desk.Party.Frames(3);
        var picture = (UiObject)Part(PAGE).Children.First(part => part.Name.StartsWith("holo_"));
        // The picture's width on the screen, divided by 40, must be a whole number. Adding a half
        // before the wrapping and taking it off afterwards puts near misses on both sides close to
        // 0: 2.995 gives -0.005 and 3.005 gives 0.005, which both pass, while 3.25 gives 0.25 and
        // fails.
        Assert.Equal(0, Maths.Repeat(picture.Size.X * picture.WorldScale.X / 40 + 0.5f, 1) - 0.5f, 0.01f);
    }

    /// <param name="title">Size of the title's letters, and "hint" of those below it and of the headings.</param>
    [Theory]
    [InlineData(22, 8)]
    [InlineData(48, 32)]
    public void ThePageBeginsBelowItsTitleAndHint(int title, int hint)
    {
        using var desk = Opened();
        desk.ClickOn(With(LIST, "Космос"));
        (GameConfig.I.game.sectionTitleFont, GameConfig.I.game.sectionHintFont, GameConfig.I.game.groupFont) = (title, hint, hint);
        desk.Party.Frames(3);
        AssertInOrder();
        World.I.Menu.OnQuery("свет");
        // The results are checked without a frame in between, so they have to be laid out with the
        // new sizes at once.
        AssertInOrder();
        var heading = Part(PAGE + "/group/label").Get<Label>();
        // The heading's letters, from where their box is placed, must end within the height of the
        // group's bar.
        Assert.InRange(heading.Box.Place.Y + heading.PreferredHeight, 1, ((UiObject)heading.Object.Parent).Rect.H);

        // Goes down the page: each text must fit its own box, and each box must begin no higher
        // than the one before it ends. Offsets are negative below the top, so if the title's box
        // ends at -40, the hint's may begin between -200 and -40. The viewport comes last, under
        // the same rule.
        static void AssertInOrder()
        {
            float above = float.PositiveInfinity;
            // Parts without a label give null, which OfType drops; the two that remain first are
            // the title and the hint.
            foreach (var text in Part("main").Children.Select(part => part.Get<Label>()).OfType<Label>().Take(2))
            {
                Assert.InRange(text.PreferredHeight, 1, text.Box.Rect.H);
                Assert.InRange(text.Box.OffsetMax.Y, -200, above);
                above = text.Box.OffsetMin.Y;
            }
            Assert.InRange(Part("main/viewport").OffsetMax.Y, -300, above);
        }
    }

    [Fact]
    public void TheFoundRowsStayInPlaceWhenTheWindowChanges()
    {
        using var desk = Opened();
        World.I.Menu.OnQuery("свет");
        desk.Wheel(Part("main/label"), -9);
        float offset = Part(PAGE).Place.Y;
        WindowShapeTests.Resize(1600, 720);
        desk.Party.Frames(3);
        Assert.Equal(offset, Part(PAGE).Place.Y, 1f);
        // Another query begins at the top again: a place is kept for the same results only.
        World.I.Menu.OnQuery("звук");
        Assert.Equal(0, Part(PAGE).Place.Y);
    }

    /// <summary>
    /// Expects the page to be open already; the name serves only the messages. Controls must end
    /// within the viewport's right edge, with half a unit to spare for rounding. Of a text only the
    /// beginning must lie within, as its box may be wider than its letters.
    /// </summary>
    static void AssertFits(string page)
    {
        var view = Part("main/viewport");
        float right = view.ToWorld(view.Rect.Max).X;
        foreach (var control in view.GetAll<Selectable>().Select(s => s.Box))
            Assert.True(control.ToWorld(control.Rect.Max).X <= right + 0.5f, $"{page}: {control.Parent.Name}/{control.Name} is cut off.");
        foreach (var text in view.GetAll<Label>())
            Assert.True(text.Box.ToWorld(text.Box.Rect.Min).X < right, $"{page}: «{text.Text}» can't be seen.");
    }

    [Fact]
    public void EditsReachTheFileSoonAndAtTheLatestWithTheWindowsEnd()
    {
        using var desk = Opened();
        // Reads the file anew at each call, so it tells what is on the disk and not what the game
        // has in memory.
        float InFile() => GameConfig.LoadFile().values.music.on;
        var music = HeadButton(MUSIC);
        float was = GameConfig.I.music.on;

        desk.ClickOn(music);
        desk.Party.Frames(2);
        Assert.NotEqual(was, GameConfig.I.music.on);
        Assert.Equal(GameConfig.I.music.on, InFile());

        desk.ClickOn(music);
        // The game has the old value again, but the file still has that of the first click, since
        // writing waits a little. If the value was 1, the file goes 0 after the first click, stays
        // 0 here, and becomes 1 only when the window closes.
        Assert.NotEqual(was, InFile());
        World.I.Menu.Close();
        Assert.Equal(was, InFile());

        World.I.Menu.ToggleMusic();
        Assert.Equal(was, InFile());
        // This switch was made with the window shut, so no closing will write it. The end of its
        // world has to.
        Scenes.Reload();
        desk.Party.Frames(2);
        Assert.NotEqual(was, InFile());
    }

    /// <summary>The page that opens first may have no rows, as that of the designer of sounds.</summary>
    [Fact]
    public void WhatAButtonInTheHeadHasSwitchedCanBeTakenBackInItsRow()
    {
        // Set before the window opens, so that it begins on the designer's page, where the row of
        // this switch hasn't been built.
        Prefs.Set("settings.page", "#sounds");
        using var desk = Opened();
        desk.ClickOn(HeadButton(SOUNDS));
        Assert.Equal(0, GameConfig.I.sounds.sfxOn);
        desk.ClickOn(With(LIST, "Звуки"));
        // Clicked directly and not with the mouse, so the row needn't be in view. Single also
        // makes sure that the row has just one such button.
        Part(PAGE + "/sfxOn").GetAll<Button>().Single(b => TextOf(b.Object) == "↺").Click();
        Assert.Equal(1, GameConfig.I.sounds.sfxOn);
    }

    /// <summary>A full disk, or a file that belongs to somebody else.</summary>
    [Fact]
    public void FilesThatCannotBeWrittenDontKeepTheWindowOpen()
    {
        using var desk = Opened();
        // Folders in the places of the temporary files make the writing fail.
        string[] blocks = [GameConfig.FilePath + ".tmp", Path.Combine(Folders.Persistent, "store.json.tmp")];
        foreach (string block in blocks) Directory.CreateDirectory(block);
        World.I.Menu.ToggleMusic();
        float on = GameConfig.I.music.on;
        // This switch writes the configuration at once.
        Cheats.ShowBoost = !Cheats.ShowBoost;
        desk.ClickOn(With(LIST, "Погода"));
        desk.Party.Seconds(1);
        Assert.Equal("Погода", Title);
        World.I.Menu.Close();
        Assert.Equal((false, false), (Open, Halt.Paused));
        // Only complaints about the writing are allowed; any other error fails the test.
        Assert.All(desk.Party.TakeErrors(), error => Assert.Contains("не записать", error));

        // Deletes empty folders only, and would throw if something had been put into them.
        foreach (string block in blocks) Directory.Delete(block);
        World.I.Menu.Open();
        World.I.Menu.Close();
        // The change that couldn't be written was kept, and the next opening and closing brings it
        // to the file.
        Assert.Equal(on, GameConfig.LoadFile().values.music.on);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void TheGameGoesOnAsItWasBefore(bool paused)
    {
        using var desk = new MenuDesk();
        Halt.Paused = paused;
        World.I.Menu.Open();
        // The second opening must not take the window's own pause for the state before it. If it
        // did, closing would leave a game paused that had been running.
        World.I.Menu.Open();
        Assert.True(Halt.Paused && Halt.KeysShut);
        World.I.Menu.Notify("Ещё тут", SettingsMenu.Tone.Info);
        // The first time, only the notice closes.
        World.I.Menu.Close();
        Assert.True(Open);
        World.I.Menu.Close();
        Assert.Equal((false, paused, false), (Open, Halt.Paused, Halt.KeysShut));
    }

    [Fact]
    public void PlayersNeverGetToSeeIt()
    {
        using var desk = Opened("--settings");
        // A list of options and a notice lie over the window. A plain Close would take away only
        // the topmost, but the switch to a release has to put away everything.
        World.I.Menu.OptionList(Part("header"), ["один", "два"], current: 0, _ => { });
        World.I.Menu.Notify("Ещё тут", SettingsMenu.Tone.Info);
        GameConfig.I.game.releaseOn = 1;
        desk.Party.Frames(3);
        Assert.False(Open);
        // From here on each way in is tried: the key, the gamepad, a sound from the inspector and
        // the designer of units.
        desk.Press(Key.Backspace);
        desk.Push(PadButton.Start);
        World.I.OpenSound("ui_open");
        World.I.Menu.OpenForge();
        desk.Party.Frames(5);
        Assert.False(Open);
    }

    /// <summary>
    /// "ore" and "station" are former names of one page, the resources. In old lists, which had no "#", "sounds" meant the
    /// designer of sounds and their page.
    /// </summary>
    [Theory]
    [InlineData(null, "Конструктор юнитов", "Конструктор звуков", "Конструктор эффектов", "Игра", "Протагонист", "Рюкзак")]
    [InlineData("", "Конструктор юнитов", "Конструктор звуков", "Конструктор эффектов", "Звуки", "Игра")]
    [InlineData("ore,station,game,game,nonsense,", "Ресурсы", "Игра", "Конструктор юнитов")]
    [InlineData("sounds,forge", "Конструктор звуков", "Звуки", "Конструктор юнитов", "Конструктор эффектов", "Игра")]
    public void TheListKeepsItsOrder(string kept, params string[] first)
    {
        // With null nothing is stored, and the list comes in its built-in order. A stored list is
        // cleaned: in "ore,station,game,game,nonsense," the first two become one entry, the
        // resources, the second "game" and the unknown name are dropped, and the pages not named
        // follow.
        if (kept != null) Prefs.Set("settings.order", kept);
        using var desk = Opened();
        // Only as many entries as the case names are compared; the rest must merely be free of
        // repeats.
        Assert.Equal(first, Entries[..first.Length]);
        Assert.Distinct(Entries);
    }

    /// <param name="finished">whether the pencil is clicked again before the game ends</param>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void EntriesAreDraggedIntoAnotherOrder(bool finished)
    {
        Prefs.Set("settings.order", "");
        using (var desk = Opened())
        {
            // Without the pencil the entries stay where they are.
            Drag(desk, "Игра", "Конструктор звуков");
            Assert.Equal(4, Array.IndexOf(Entries, "Игра"));

            desk.ClickOn(Part("side/pencil"));
            Drag(desk, "Игра", "Конструктор звуков");
            if (finished) desk.ClickOn(Part("side/pencil"));
            Assert.Equal(["Конструктор юнитов", "Игра", "Конструктор звуков"], Entries[..3]);
        }
        // Read after the run has ended. The new order must be stored in both cases, also if the
        // pencil was never clicked again.
        Assert.Contains("\"#forge,game,#sounds,#fx,", File.ReadAllText(Path.Combine(Folders.Persistent, "store.json")));

        static void Drag(MenuDesk desk, string entry, string to)
        {
            // Both places are read before the button goes down, as the entries may move during the
            // drag.
            Vector2 from = With(LIST, entry).Position, end = With(LIST, to).Position;
            desk.Point(from);
            desk.Point(from, down: true);
            desk.Point(Vector2.Lerp(from, end, 0.5f), down: true);
            desk.Point(end, down: true);
            desk.Point(end);
            desk.Party.Seconds(1);
        }
    }

    [Fact]
    public void ValuesAndOrderGoIntoTheSourceAfterTwoQuestions()
    {
        // Paths in the test's own project folder. The sources are copied there, so the rewriting
        // never touches the real ones.
        string Source(params string[] file) => Path.Combine([GameConfig.Root, "Assets", "Scripts", .. file]);
        string real = Project.In("Assets", "Scripts"), orderFile = Source("SettingsOrder.cs"), game = Source("config", "sections", "GameCfg.cs");
        Directory.CreateDirectory(Path.GetDirectoryName(game));
        foreach (string file in Directory.GetFiles(Path.Combine(real, "config", "sections"), "*.cs").Concat(
            Directory.GetFiles(real, "*.cs")).Append(Path.Combine(real, "config", "GameConfig.Sky.cs")))
            File.Copy(file, Source(Path.GetRelativePath(real, file)));
        string before = File.ReadAllText(orderFile), gameBefore = File.ReadAllText(game);
        // An old list without "#". The check of BAKED_ORDER below shows it translated and
        // completed: "fx" becomes "#fx", and the pages that it lacks follow.
        Prefs.Set("settings.order", "fx,input");

        using var desk = Opened();
        GameConfig.I.game.cursorDelay = 0.75f;
        var hitPoints = UnitFit.Body(BeastParts.Kinds.First(static kind => kind.HpField != null));
        hitPoints.Nudge(0, 3);
        var raised = hitPoints.Value;
        // Bake answers two questions. Refusing the second must leave both files as they were.
        Bake("Отмена");
        Assert.Equal((before, gameBefore), (File.ReadAllText(orderFile), File.ReadAllText(game)));

        Bake("Переписать");
        Assert.Contains("cursorDelay = 0.75f;", File.ReadAllText(game));
        Assert.Contains("BAKED_ORDER = \"#fx,input,#forge,#sounds,", File.ReadAllText(orderFile));
        // The unit designer's button that goes back to the source's value.
        hitPoints.Reset();
        Assert.Equal(raised, hitPoints.Value);
        // The entries of pages with values that aren't the built-in ones are amber.
        Assert.DoesNotContain(SettingsMenu.AMBER, With(LIST, "Игра").GetAll<Label>().Select(l => l.Color));

        // Without the line that holds the order there is nothing to replace: the game has to say
        // so and leave the file alone.
        File.WriteAllText(orderFile, before = "nothing here");
        Prefs.Set("settings.order", "mobile");
        World.I.Menu.LoadOrder();
        // Bake clicks in the header next, so the window has to stay. While a notice is up, Close
        // takes away only that.
        World.I.Menu.Close();
        desk.Party.Seconds(1);
        Bake("Переписать");
        Assert.Contains(Scenes.All<Label>(), l => l.Text.Contains("Порядок разделов не записать: в SettingsOrder не нашлось строки порядка."));
        Assert.Equal(before, File.ReadAllText(orderFile));

        GameConfig.Save();
        // The running program was compiled before its source was rewritten, so its own initial
        // values are still the old ones. Even in a new world the entry must not turn amber because
        // of that.
        Scenes.Reload();
        desk.Party.Seconds(2);
        World.I.Menu.Open();
        Assert.DoesNotContain(SettingsMenu.AMBER, With(LIST, "Игра").GetAll<Label>().Select(l => l.Color));

        void Bake(string answer)
        {
            // The menu's fifth command writes into the source.
            desk.ClickOn(HeadButton(QUICK_MENU));
            desk.ClickOn((UiObject)Scenes.Find("World").Find("SettingsMenu/head menu").Children[4]);
            Answer("Записать");
            Answer(answer);
        }

        void Answer(string word)
        {
            desk.Party.Seconds(0.5f);
            // The last button with this word is taken, as others with the same word may stand
            // earlier in the scene. The half seconds let the question appear and its answer take
            // effect.
            desk.ClickOn(Scenes.All<Button>().Last(b => TextOf(b.Object) == word).Box);
            desk.Party.Seconds(0.5f);
        }
    }

    [Theory]
    [InlineData(LOAD)]
    [InlineData(RESTART)]
    public void ARunWithLaunchKeysLoadsThePartyThatItHasSaved(int button)
    {
        // Without a window no party has a name, and so no file.
        using var window = new WindowParty(["--seed=5", "--day=7"]);
        var saved = window.World;
        saved.PlankBank = 5;
        saved.WithSettings(static menu => menu.Open());
        window.Party.Until(static () => Open, 10);
        Click(SAVE);
        window.Party.Until(() => !saved.Veiled, 10);
        // Spoils the value after the save, so that a 5 at the end can only come from the file.
        saved.PlankBank = 0;
        Click(button);
        // Loading asks which party, or whether, before it begins; restarting needs no further
        // click.
        if (button == LOAD) Scenes.All<Button>().Last(static b => TextOf(b.Object) == "Загрузить").Click();
        // A new world alone isn't enough: its start must be over too before its values count.
        window.Party.Until(() => World.I != saved && !BootLoop.Running, 60);
        Assert.Equal(5, World.I.PlankBank);

        void Click(int place)
        {
            HeadButton(place).Get<Button>().Click();
            window.Party.Seconds(0.5f);
        }
    }

    /// <summary>Clicks are handled within a frame, so what such a click builds is drawn before its own first frame.</summary>
    sealed class Clicker : Component
    {
        protected override void OnFrame()
        {
            World.I.Menu.Rebuild();
            // Once is enough. If it rebuilt the page in each frame, the second look would see a
            // fresh page as well, and the two would agree even if both were wrong.
            Enabled = false;
        }
    }

    [Theory]
    [InlineData("Сложность")]
    [InlineData("Твари")]
    public void APageLooksRightFromItsFirstPictureOn(string page)
    {
        using var desk = Opened();
        desk.ClickOn(With(LIST, page));
        desk.Party.Frames(20);
        // Name and size of each enabled image, in the order of the tree, so that a part that is
        // resized, added or hidden a frame late shows up as a difference.
        static string[] Look() => [.. Part("main").GetAll<Image>().Where(i => i.Enabled).Select(i => $"{i.Object.Name} {((UiObject)i.Object).Rect.Size}")];
        new SceneObject("clicker").Add<Clicker>();
        desk.Party.Frames(1);
        var first = Look();
        desk.Party.Frames(1);
        Assert.Equal(Look(), first);
    }

    /// <summary>A note tells of the save meanwhile. The mouse would only close it, but a gamepad reaches the buttons behind.</summary>
    [Fact]
    public void TheTestGroundIsSeenAsSoonAsAGamepadHasLoadedIt()
    {
        using var desk = Opened("--polygon", "--peace");
        HeadButton(SAVE).Get<Button>().Click();
        desk.Party.Until(static () => Scenes.All<Label>().Any(static l => l.Text.StartsWith("Площадка записана")), 10);
        while (HeadButton(LOAD).Get<Image>().Color.A > 0.5f) desk.Push(PadButton.DpadRight);
        desk.Push(PadButton.South);
        Assert.False(Open);
    }

    [Fact]
    public void AScreenSizeIsTriedInASecondCopyOfThisProgram()
    {
        if (OperatingSystem.IsWindows()) return;
        string heard = Path.Combine(Folders.Persistent, "heard");
        LauncherMenu.ProgramPath = Path.Combine(Folders.Persistent, "any name");
        // Writes each argument with a comma after it, first into a temporary file that is then
        // renamed, so the test never reads a half-written one. The program's path has a space in
        // it, which starting it must cope with.
        File.WriteAllText(LauncherMenu.ProgramPath, $"#!/bin/sh\nprintf '%s,' \"$@\" > '{heard}.tmp' && mv '{heard}.tmp' '{heard}'");
        File.SetUnixFileMode(LauncherMenu.ProgramPath, UnixFileMode.UserRead | UnixFileMode.UserExecute);
        using var desk = Opened();
        desk.ClickOn(With(LIST, "Игра"));
        var fullHd = ((UiObject)Part(PAGE + "/screencopies").Children[2]).Get<Button>();
        fullHd.Click();
        Assert.True(SpinWait.SpinUntil(() => File.Exists(heard), 30_000));
        // One comma means one argument: the copy is given the screen's size and nothing else.
        Assert.Equal("--screen=1920x1080,", File.ReadAllText(heard));
        Assert.False(App.Ending);

        // A program that may not be run.
        File.SetUnixFileMode(LauncherMenu.ProgramPath, UnixFileMode.UserRead);
        List<string> log = [];
        Log.Written += (line, _, _) => log.Add(line);
        fullHd.Click();
        Assert.Contains(log, static line => line.StartsWith("Копия игры не запустилась: "));
    }
}
