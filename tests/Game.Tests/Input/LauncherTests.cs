/*
 * Launches the game anew from its launcher menu and checks which keys are handed on. With a
 * ProgramPath that leads nowhere, a launch merely says its keys in a line, which Launched cuts out
 * between « and ». Two tests put a shell script in the program's place and read the file that it
 * writes. The others steer the open menu through a MenuDesk and look at its labels, its launches
 * and what it remembers.
 */
using Game.Tests.Ui;
using Tarnwel;

namespace Game.Tests.Input;

public class LauncherTests
{
    /// <summary>Start of the line that names the launch keys if there is no program to start with them.</summary>
    const string NOTHING_TO_START = "Запускалка в игре: перезапуск «";

    /// <summary>
    /// ProgramPath is static, and the tests with scripts change it. The constructor runs before
    /// each test and so takes back what an earlier one has set.
    /// </summary>
    public LauncherTests() => LauncherMenu.ProgramPath = "nowhere";

    /// <summary>
    /// Y opens the launcher, and 0.3 seconds pass before the caller's first key. The caller must
    /// dispose of the desk.
    /// </summary>
    static MenuDesk Opened()
    {
        var desk = new MenuDesk();
        desk.Press(Key.Y);
        desk.Party.Seconds(0.3f);
        return desk;
    }

    static string[] Texts => [.. LauncherMenu.I.Object.GetAll<Label>().Select(static label => label.Text)];

    /// <summary>The keys of the last launch.</summary>
    static string Launched(Party party) =>
        party.Said.LastOrDefault(static line => line.StartsWith(NOTHING_TO_START))?.Split('«', '»')[1];

    /// <summary>The launcher itself drops "--plain" and "--cores=".</summary>
    [Theory]
    [InlineData("--plain --cores=2  --polygon=огород --seed=5", "--polygon=огород --seed=5")]
    [InlineData("--seed=5 -", null)]
    [InlineData("--5seed", null)]
    [InlineData("--seed=5;ls", null)]
    [InlineData("--seed=5 word", null)]
    public void OneBadKeyStopsTheLaunch(string line, string launched)
    {
        using var party = new Party("--seed=5");
        LauncherMenu.Launch(line);
        // A single bad word holds back the good "--seed=5" beside it, too: nothing is said, so
        // Launched returns null. The double space in the first row must not become an empty key.
        Assert.Equal(launched, Launched(party));
    }

    /// <summary>Of the running game's own keys only "--freezes" is handed on.</summary>
    [Fact]
    public void TheProgramIsStartedAnewWithEachKeyAsItIs()
    {
        if (OperatingSystem.IsWindows()) return;
        string heard = Path.Combine(Folders.Persistent, "heard");
        LauncherMenu.ProgramPath = Path.Combine(Folders.Persistent, "any name");
        // The script writes the variable and then every argument with a comma after it. It renames
        // the file when it is complete, so whoever sees "heard" can read all of it.
        File.WriteAllText(LauncherMenu.ProgramPath,
            $"#!/bin/sh\nprintf '%s,' \"$TARNWEL_AS_SHIPPED$@\" > '{heard}.tmp' && mv '{heard}.tmp' '{heard}'");
        using var party = new Party("--seed=5", "--freezes");
        LauncherMenu.Launch("--night");
        // The script may not be executed yet, so the launch fails. The running game must then go
        // on and report one error.
        Assert.False(App.Ending);
        Assert.StartsWith("Запускалка в игре: перезапуск не вышел", Assert.Single(party.TakeErrors()));

        File.SetUnixFileMode(LauncherMenu.ProgramPath, UnixFileMode.UserRead | UnixFileMode.UserExecute);
        // As in the players' game, from which the developers' one is started.
        Environment.SetEnvironmentVariable(GameConfig.AS_SHIPPED, "1");
        LauncherMenu.Launch("--at=$HOME* --night");
        // The variable belongs to the whole process and would otherwise reach later tests.
        Environment.SetEnvironmentVariable(GameConfig.AS_SHIPPED, null);
        // A launch that succeeds ends this game, while the script runs in a process of its own and
        // may need a while.
        Assert.True(App.Ending && SpinWait.SpinUntil(() => File.Exists(heard), 30_000));
        // "$HOME*" arrives unexpanded, so no shell has touched it. No 1 stands in front, so the
        // script found the variable empty although it was set here, and "--seed=5" has been left
        // out.
        Assert.Equal("--at=$HOME*,--night,--freezes,", File.ReadAllText(heard));
    }

    [Fact]
    public void APlainLaunchIsThePlayersGameAndFindsThePartySaved()
    {
        if (OperatingSystem.IsWindows()) return;
        string seen = Path.Combine(Folders.Persistent, "seen"), file = Path.Combine(Folders.Persistent, "party.json");
        using var party = new Party("--seed=5", "--save=" + file);
        LauncherMenu.ProgramPath = Path.Combine(Folders.Persistent, "program");
        // The script writes "saved" if the party's file has content when it starts. Otherwise
        // there is nothing to rename, "seen" doesn't appear, and the wait below fails.
        File.WriteAllText(LauncherMenu.ProgramPath,
            $"#!/bin/sh\n[ -s '{file}' ] && echo saved $TARNWEL_AS_SHIPPED > '{seen}.tmp'; mv '{seen}.tmp' '{seen}'");
        File.SetUnixFileMode(LauncherMenu.ProgramPath, UnixFileMode.UserRead | UnixFileMode.UserExecute);
        LauncherMenu.Launch("--plain");
        Assert.True(SpinWait.SpinUntil(() => File.Exists(seen), 60_000));
        Assert.Equal("saved 1\n", File.ReadAllText(seen));
    }

    /// <summary>The popup's third row is the seed, the fourth the biome. The equals key adds a row to the combination.</summary>
    [Fact]
    public void RowsAreCombinedStartedAndRemembered()
    {
        using var desk = Opened();
        desk.Press(Key.Down, Key.Down, Key.Down, Key.Right, Key.Enter);
        Assert.Equal("--seed=2", Launched(desk.Party));
        // A row that is launched alone isn't remembered as a combination.
        Assert.Empty(LauncherMenu.RecentCombos());

        desk.Press(Key.Equals, Key.Down, Key.Left, Key.Enter, Key.Up, Key.Right, Key.Equals);
        desk.Push(PadButton.Start);
        // The seed went in as 2 and was then changed to 3. It stands in the combination once, with
        // the later value, and still before the biome.
        Assert.Equal("--seed=3 --biome=megapolis", Launched(desk.Party));
        desk.Press(Key.Escape);
        desk.Party.Seconds(0.3f);
        Assert.False(LauncherMenu.IsOpen || ReleaseMenu.IsOpen || Halt.Paused || Halt.InputBlocked);

        desk.Press(Key.Y);
        // The remembered combination is folded away at first; Right unfolds it after Down has
        // picked its row.
        Assert.DoesNotContain("--seed=3 --biome=megapolis", Texts);
        desk.Press(Key.Down, Key.Right);
        Assert.Contains("--seed=3 --biome=megapolis", Texts);
        desk.Push(PadButton.RightShoulder);
        desk.Press(Key.Down, Key.Left);
        // The section that Left has folded is remembered by its title.
        Assert.Equal("Сцены", Prefs.Text("launcher_folds_popup"));
    }

    [Fact]
    public void ACombinationThatAnotherCopyOfTheGameHasLaunchedIsRememberedToo()
    {
        using var desk = Opened();
        const string THEIRS = "--night --rain";
        // The file changes behind the running game's back, as if another process had written it.
        // The launch below must add to this list and not overwrite it with what the game knew
        // before.
        File.WriteAllText(Path.Combine(Folders.Persistent, "store.json"), $$"""{ "launcher_combos": "{{THEIRS}}" }""");
        desk.Press(Key.Down, Key.Down, Key.Down, Key.Equals, Key.Up, Key.Up, Key.Up, Key.Up, Key.Enter);
        Assert.Equal("--seed=1", Launched(desk.Party));
        // The newest combination comes first.
        Assert.Equal(["--seed=1", THEIRS], LauncherMenu.RecentCombos());
    }

    [Fact]
    public void ARowOffersItsPlusAlsoToASlowMouse()
    {
        using var desk = Opened();
        var row = LauncherMenu.I.Object.GetAll<Button>().Last(static button => button.Object.Find("plus") != null).Box;
        var at = row.ToWorld(row.Rect.Center);
        desk.Point(at);
        desk.Press(Key.Down);
        Assert.False(row.Find("plus").ActiveInTree);
        // Four moves of one pixel each: none is large, but together they must bring the mouse's
        // row back after the keys have taken over.
        for (int pixel = 1; pixel < 5; pixel++) desk.Point(at + new Vector2(pixel, 0));
        Assert.True(row.Find("plus").ActiveInTree);

        // The right button, which is Action in the game, doesn't start the row that the keys have picked.
        desk.Press(Key.Down, Key.Down);
        desk.RightClick();
        Assert.Null(Launched(desk.Party));
    }

    [Fact]
    public void TypedLettersSearchTheFullMenuAndAreNoHotkeys()
    {
        using var desk = Opened();
        desk.Press(Key.Enter);
        Assert.DoesNotContain("Туман", Texts);
        // A letter comes both as text and as a key, as from a real keyboard. F, O and Y are
        // hotkeys elsewhere, and here they must do nothing but type. Backspace then takes the y
        // away and leaves "fog".
        foreach (var (letter, key) in new[] { ("F", Key.F), ("o", Key.O), ("g", Key.G), ("y", Key.Y) })
        {
            Devices.Type(letter);
            desk.Press(key);
        }
        desk.Press(Key.Backspace);
        desk.Push(PadButton.RightShoulder, PadButton.LeftShoulder, PadButton.LeftShoulder);
        // Here the pad's shoulder buttons go from section to section. In play the right one switches the frame counter.
        Assert.Equal(1, GameConfig.I.game.fpsOn);
        // The letters "fog" aren't in the label "Туман" but in the row's key, "--fog=", so the
        // search looks beyond the labels.
        Assert.True(Texts.Contains("Туман") && !Texts.Contains("Дождь") && !Texts.Contains("База"));
        Assert.True(Halt.Paused && !ReleaseMode.On);
        desk.Hold(Key.Down, 1);
        desk.Press(Key.Enter);
        Assert.Equal("--fog=red", Launched(desk.Party));
        // The first Escape ends the typing and leaves the menu open.
        desk.Press(Key.Escape);
        Assert.True(LauncherMenu.IsOpen && !LauncherMenu.Typing);

        desk.Press(Key.Right, Key.Down);
        // Now that nobody is typing, the equals key adds to the combination again instead of going
        // into the search.
        Devices.Type("=");
        desk.Press(Key.Equals);
        Assert.Contains("▶", Texts);
    }

    [Fact]
    public void TheShippedMenuOffersOnlyKeysThatTheGameReads()
    {
        // The game's whole source is read as one text, in which each key of the menu is looked up:
        // "--seed=5" is found as "--seed with a quote, = or ? behind it.
        string code = string.Concat(Directory.GetFiles(Project.In("Assets", "Scripts"), "*.cs", SearchOption.AllDirectories)
            .Select(File.ReadAllText));
        var menu = LauncherMenu.Load();
        Assert.All(menu.groups, static group => Assert.True(Fonts.Icons.Has(group.icon[0]) && group.rows.Count > 0));
        Assert.All(menu.groups.Concat(menu.popup).SelectMany(static s => s.rows).SelectMany(static r => r.keys.Split(' ')), key =>
        {
            Assert.Matches(LauncherMenu.KEY_OK, key);
            // In the code a key's name ends with the quote, or with = or ? if a value may follow.
            Assert.True("\"=?".Any(end => code.Contains($"\"{key.Split('=')[0]}{end}")), key);
        });
    }
}
