/*
 * Checks the window that lists past parties: its buttons, its scrolling and dragging, and which of
 * the window, the menu and the world gets a key or click. Most tests start from Opened, which
 * writes the list to disk before the game starts, then names the party in play and opens the
 * window by F1. Rows and sessions share their order there, so row n, session n and the digit n in
 * Remaining mean the same party. The last test plays two real parties instead, since it needs true
 * saves.
 */
using Tarnwel;

namespace Game.Tests.Ui;

public class StatsWindowTests
{
    /// <summary>
    /// Id(4) ends in "04". Remaining reads only the last digit, so it tells parties apart only
    /// while there are at most ten.
    /// </summary>
    static string Id(int n) => $"2020-01-01_00-00-{n:00}";

    /// <summary>Row n has party n. The first is in play, the third a favourite.</summary>
    static MenuDesk Opened(int parties = 6, params string[] keys)
    {
        // The time of 3725 seconds is 1 hour, 2 minutes and 5 seconds, which the list shows as
        // 1:02:05.
        var sessions = Enumerable.Range(0, parties).Select(static n => new GameStats.Session
            { id = Id(n), started = $"2020-01-01 00:{n:00}", time = 3725, fav = n == 2 });
        File.WriteAllText(Path.Combine(Folders.Persistent, "stats.json"),
            Json.Write(new GameStats.FileData { sessions = [.. sessions] }));
        var desk = new MenuDesk(keys);
        // This has to come after the start of the game, which loads the sessions, and before F1,
        // so that the window opens with the first row in play.
        GameStats.current = GameStats.Sessions[0];
        desk.Press(Key.F1);
        return desk;
    }

    static UiObject Part(string path) => (UiObject)StatsWindow.I.Object.Find(path);
    static UiObject Row(int k, string part) => (UiObject)Part("stats/list/rows").Children[k].Find(part);

    /// <summary>Clicks a button just inside its upper left corner, which is its pivot.</summary>
    static void Click(MenuDesk desk, UiObject button) => desk.Click(button, right: 5, up: -5);

    /// <summary>The last digit of each party that still exists.</summary>
    static string Remaining => string.Concat(GameStats.Sessions.Select(static s => s.id[^1]));

    [Fact]
    public void APartyIsListedReportedCopiedAndDeletedByTwoQuickClicks()
    {
        using var desk = Opened();
        Assert.Contains("1:02:05", Row(4, "columns").GetAll<Label>().Select(static label => label.Text));
        // The party in play and the favourite can't be deleted, and a party without a save on disk
        // can't be loaded.
        Assert.False(Row(0, "delete").Active || Row(2, "delete").Active || Row(1, "load").Active);
        Click(desk, Row(1, "copy"));
        Assert.Equal(GameStats.Report(GameStats.Sessions[1]), Desktop.Clipboard);
        Click(desk, Row(1, "view"));
        // The clipboard still holds the report of the same party from the copy, so it serves as
        // the expected text.
        Assert.Contains(Desktop.Clipboard, Part("report").GetAll<Label>().Select(static label => label.Text));

        // The second click only counts within two seconds.
        Click(desk, Row(1, "delete"));
        desk.Party.Seconds(2.1f);
        // The earlier click has expired by now, so this one counts as a first click again and all
        // six parties remain. The next follows at once and deletes.
        Click(desk, Row(1, "delete"));
        Assert.Equal("012345", Remaining);
        Click(desk, Row(1, "delete"));
        // The open report was that of the deleted party, so it has to go with it.
        Assert.Equal(("02345", false), (Remaining, Part("report").Active));
    }

    [Fact]
    public void ThePartyInPlayIsSavedBeforeAnotherIsLoaded()
    {
        string inPlay = Path.Combine(Folders.Persistent, "now.json");
        // A file with the party's id in the folder of a slot is what makes its row loadable. Its
        // day, 12, later shows that this party was read.
        SafeFile.Write(Path.Combine(Folders.Persistent, "save1", Id(1) + ".json"), """{"version":5,"world":{"day":12}}""");
        using var desk = Opened(keys: "--save=" + inPlay);
        Click(desk, Row(1, "load"));
        // The first click only arms the button: nothing is saved or loaded yet.
        Assert.False(File.Exists(inPlay));
        Click(desk, Row(1, "load"));
        desk.Party.Frames(3);
        Assert.Equal((12, true), (desk.Party.World.Day, File.Exists(inPlay)));
    }

    [Fact]
    public void EscapeClosesTheReportThenTheWindowAndOnlyThenOpensTheMenu()
    {
        using var desk = Opened();
        GameConfig.I.game.releaseOn = 1;
        desk.Party.Frames(2);
        Click(desk, Row(1, "view"));
        // A report that was left open would tell of an earlier moment when the list is opened again.
        desk.Press(Key.F1, Key.F1);
        Assert.False(Part("report").ActiveInTree);
        Click(desk, Row(1, "view"));
        // Each triple tells whether the report, the window and the menu are open after one more
        // Escape, which may change only one layer.
        foreach (var open in new[] { (false, true, false), (false, false, false), (false, false, true) })
        {
            desk.Press(Key.Escape);
            Assert.Equal(open, (Part("report").ActiveInTree, StatsWindow.IsOpen, ReleaseMenu.IsOpen));
        }
    }

    [Fact]
    public void ThePadClosesItAndOnlyThenTheSettingsBelow()
    {
        using var desk = new MenuDesk();
        // Backspace opens the settings of the world, and F1 then lays the list over them.
        desk.Press(Key.Backspace, Key.F1);
        foreach (bool settings in new[] { true, false })
        {
            desk.Push(PadButton.East);
            Assert.Equal((false, settings), (StatsWindow.IsOpen, World.I.SettingsOpen));
        }
    }

    [Fact]
    public void ItsKeyAloneClosesItAlsoAboveTheMenu()
    {
        using var desk = Opened();
        ReleaseMenu.OpenIfClosed(by: -1);
        // F1 together with Ctrl or Alt is a different shortcut and must leave the window open.
        foreach (var shortcut in new[] { Key.LeftCtrl, Key.RightAlt }) desk.Chord(shortcut, Key.F1, 0.1f);
        Assert.True(StatsWindow.IsOpen);
        desk.Press(Key.F1);
        Assert.Equal((false, true), (StatsWindow.IsOpen, ReleaseMenu.IsOpen));
    }

    [Fact]
    public void ManyAreDeletedAtOnceAndNeverAFavouriteOrThePartyInPlay()
    {
        using var desk = Opened();
        // The trash button ("pick") begins the choosing, and its next click deletes.
        Click(desk, Part("stats/pick"));
        // This marks parties 1, 3, 4 and 5, leaving out the one in play and the favourite. The
        // click on row 4 takes its mark away, so 0, 2 and 4 remain.
        Click(desk, Part("stats/all"));
        Click(desk, Row(4, "check"));
        Assert.Equal("012345", Remaining);
        Click(desk, Part("stats/pick"));
        Assert.Equal(("024", false), (Remaining, Part("stats/all").Active));
    }

    [Fact]
    public void TheWheelScrollsALongListToItsEndAndTheHeadDragsThePanelWithinTheScreen()
    {
        using var desk = Opened(parties: 28);
        var wheel = Devices.AddVirtualMouse("Wheel");
        // A notch scrolls by 60 pixels, and the list ends after 80. Over the world a notch is the command Down.
        foreach (float offset in new[] { 60, 80 })
        {
            wheel.SetState(new(640, 400), wheel: new(0, -1));
            desk.Party.Frames();
            // Looked at in the very frame of the notch, since a press would be gone later.
            Assert.False(GameInput.First.RawPressed(GameInput.Command.Down, firm: false));
            desk.Party.Seconds(1);
            // The second notch would lead to 120 but stops at the end, 80.
            Assert.Equal(offset, Part("stats/list/rows").Place.Y);
        }
        desk.Point(new(640, 645));
        // The button goes down on the head first, and then the pointer drags it 630 pixels to the
        // left, further than the panel has room. The grip must stop at the screen's left edge.
        foreach (float x in new[] { 640, 600, 10 }) desk.Point(new(x, 645), down: true);
        Assert.Equal(0, Part("stats/grip").Position.X, tolerance: 0.5f);
    }

    [Fact]
    public void TheWorldStandsUnderTheWindowEvenWhenTheMenuOfTheReleasedGameCloses()
    {
        using var desk = Opened();
        GameConfig.I.game.releaseOn = 1;
        // The window is already open, so the clock stands at this value, and any later change
        // means that the world ran.
        float now = WorldTime.Now;
        ReleaseMenu.OpenIfClosed(by: -1);
        Assert.True(ReleaseMenu.IsOpen);
        ReleaseMenu.CloseNow();
        desk.Party.Seconds(1);
        // Window and menu each hold the world. The menu's closing may end only its own hold.
        Assert.Equal((false, now), (ReleaseMenu.IsOpen, WorldTime.Now));
        desk.Press(Key.F1);
        Assert.True(!StatsWindow.IsOpen && WorldTime.Now > now);
    }

    /// <summary>The menu opens below this window when the player looks at another program.</summary>
    [Fact]
    public void ClicksAndKeysDontReachTheMenuBelowUntilItIsClosed()
    {
        using var desk = Opened(parties: 28);
        GameConfig.I.game.releaseOn = 1;
        ReleaseMenu.OpenIfClosed(by: -1);
        // The clicks land where the rows of the menu lie below the window. One that came through
        // would open the settings, end the game or close the menu.
        foreach (string row in new[] { "Settings", "Exit", "Play" }) desk.ClickOn(MenuDesk.Part("main/" + row));
        desk.Press(Key.Enter);
        Assert.True(MenuDesk.Part("main").ActiveInTree && ReleaseMenu.IsOpen);
        foreach (bool menu in new[] { true, false })
        {
            desk.Press(Key.Escape);
            Assert.Equal((false, menu), (StatsWindow.IsOpen, ReleaseMenu.IsOpen));
        }
    }

    /// <summary>The past party used up its lives after its last save. Played on from there, it has them all again.</summary>
    [Fact]
    public void TwoClicksLoadAPastPartyAndSaveTheOneInPlay()
    {
        using (var past = new Drawn.WindowParty(["--seed=5", "--saving", "--day=7"]))
        {
            Assert.True(past.World.WriteSave());
            while (past.World.SpareBodies > 0) past.World.UseBody();
            // The list must still be able to load this party afterwards, as the day 7 below shows.
            SaveGame.EraseByPlayer(SaveGame.Slot);
        }
        // Another day than that of the past party, so that the day tells which one is in play.
        using var window = new Drawn.WindowParty(["--seed=6", "--saving", "--day=3"]);
        string left = GameStats.PartyId;
        StatsWindow.Toggle();
        window.Party.Frames(3);
        string id = GameStats.Sessions[1].id;
        // There is no save of this party yet, so the one found after the loading was written by
        // it.
        Assert.False(SaveGame.HasParty(left));
        // No frame passes between the clicks, so the second falls within the time in which it
        // counts.
        for (int click = 0; click < 2; click++) Row(1, "load").Get<Button>().Click();
        window.Party.Until(() => GameStats.PartyId == id && !BootLoop.Running, 60);
        Assert.Equal((7, false, true), (World.I.Day, StatsWindow.IsOpen, SaveGame.HasParty(left)));
        StatsWindow.Toggle();
        window.Party.Frames(3);
        // The row is looked up by the session, since the loaded party needn't be in the first row.
        int played = GameStats.Sessions.ToList().IndexOf(GameStats.Current);
        var lives = Row(played, "columns").GetAll<Image>().TakeLast(Respawn.BODIES);
        Assert.All(lives, static life => Assert.Equal((true, Color.White), (life.Enabled, life.Color)));

        // The party still has all its lives while another one is played.
        Assert.True(World.I.WriteSave());
        // With two sessions, 1 - played is the index of the other. Closing and opening the window
        // then shows the rows anew, with the loaded party no longer in play.
        GameStats.current = GameStats.Sessions[1 - played];
        StatsWindow.Toggle();
        StatsWindow.Toggle();
        Assert.All(lives, static life => Assert.Equal(Color.White, life.Color));
    }
}
