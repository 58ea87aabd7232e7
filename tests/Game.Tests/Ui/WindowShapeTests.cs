using System.Reflection;
using Game.Tests.Hero;
using Tarnwel;

namespace Game.Tests.Ui;

/// <summary>A player may drag the window into any shape, also while a menu is open.</summary>
public class WindowShapeTests
{
    /// <summary>Each of the developers' windows is opened by a launch key. The bar of cheats stands above them all.</summary>
    [Theory]
    [InlineData("--inspect")]
    [InlineData("--forge")]
    [InlineData("--skyforge")]
    [InlineData("--polygon=raids")]
    [InlineData("--polygon=двор")]
    public void ANarrowWindowShowsAllButtonsOfADevelopersTool(string key)
    {
        using var desk = new MenuDesk(key);
        Cheats.Pinned = true;
        foreach (var (width, height) in ((int, int)[])[(1112, 700), (800, 600), (600, 1000)])
        {
            Resize(width, height);
            // Canvases hear of it from a real window.
            typeof(Canvas).GetMethod("FollowScreen", BindingFlags.Static | BindingFlags.NonPublic).Invoke(null, null);
            desk.Party.Frames(5);
            var buttons = Scenes.All<Selectable>().Where(part => part.IsOn() && !Scrolls(part)).ToArray();
            Assert.True(buttons.Length > 10);
            foreach (var button in buttons)
            {
                var at = button.Box.ToWorld(button.Box.Rect.Center);
                Assert.True(new Rect(0, 0, width, height).Covers(at), $"{button.Object.Parent.Name}/{button.Object.Name}: {at}");
            }
        }

        static bool Scrolls(Selectable part)
        {
            for (var above = part.Object.Parent; above != null; above = above.Parent)
                if (above.Get<ClipMask>() != null) return true;
            return false;
        }
    }

    /// <summary>Gives the display a size, as otherwise only a real window does.</summary>
    internal static void Resize(int width, int height)
    {
        var window = typeof(Display).Assembly.GetType("Tarnwel.Engine.Window");
        window.GetProperty("Width").SetValue(null, width);
        window.GetProperty("Height").SetValue(null, height);
    }

    [Theory]
    [InlineData(1900, 500)]
    [InlineData(600, 700)]
    [InlineData(1080, 1920)]
    public void InThePauseTheSkyFillsTheWindowAndAllSaveCardsAreSeen(int width, int height)
    {
        using var desk = new MenuDesk("--save=" + Path.Combine(Folders.Persistent, "now.json"));
        desk.Open();
        // The second row of the main page opens the saved games.
        desk.Press(Key.Down, Key.Enter);
        Resize(width, height);
        desk.Party.Frames(3);

        var sky = desk.Party.World.sky.Scale;
        Assert.Equal(width / (float)height, sky.X / sky.Y, 0.05f);
        for (int i = 0; i < SaveGame.SLOTS; i++)
        {
            // Places count from the middle of the screen.
            var card = (UiObject)MenuDesk.Part("saves").Children[i];
            Assert.InRange(2 * Math.Abs(card.Place.X) + card.Size.X, 1, width);
        }
    }

    /// <param name="row">the row of the main page that opens this one</param>
    [Theory]
    [InlineData("coop", 2)]
    [InlineData("settings", 3)]
    public void ALowWindowShowsTheWholePage(string page, int row)
    {
        using var desk = new MenuDesk();
        if (page == "coop") Seat.Join(desk.Party.World.hero, halves: true);
        desk.Open();
        for (int i = 0; i < row; i++) desk.Press(Key.Down);
        desk.Press(Key.Enter);
        Resize(960, 540);
        desk.Party.Frames(3);
        // The paper plane of an invitation isn't a plate, and isn't seen here.
        var plates = MenuDesk.Part(page).Children.Cast<UiObject>().Where(part => part.ActiveInTree && part.Name != "plane").ToArray();
        Assert.True(plates.Length > 3);
        foreach (var plate in plates) Assert.InRange(Math.Abs(plate.Place.Y) + plate.Size.Y / 2, 0, 540 / 2);
    }

    [Theory]
    [InlineData(540)]
    [InlineData(720)]
    public void TheMainPageAndItsLogoAreWhollySeen(int height)
    {
        using var desk = new MenuDesk();
        desk.Open();
        Resize(960, height);
        desk.Party.Frames(3);
        // Places count from the middle of the screen; the logo's is its lower left corner.
        UiObject page = MenuDesk.Part("main"), logo = MenuDesk.Part("main/logo"), last = MenuDesk.Part("main/Exit");
        Assert.InRange(page.Place.Y + logo.Place.Y + logo.Size.Y, 0, height / 2);
        Assert.InRange(page.Place.Y + last.Place.Y - last.Size.Y / 2, -height / 2, 0);
    }

    /// <summary>Its height is worked out from the first frame on, when the view is still on its way to the lift.</summary>
    [Fact]
    public void OnAnUprightScreenTheViewOfTheRobotFactoryWidensNoFurtherThanItStays()
    {
        using var desk = new MenuDesk();
        Resize(1080, 1920);
        var eye = desk.Party.World.cam;
        float usual = eye.HalfHeight, widest = 0;
        desk.Party.World.Shop.Open(seat: 0);
        for (int frame = 0; frame < 180; frame++)
        {
            desk.Party.Frames();
            widest = Math.Max(widest, eye.HalfHeight);
        }
        Assert.True(eye.HalfHeight > usual + 10);
        Assert.Equal(eye.HalfHeight, widest, 1f);
    }

    /// <summary>The room with the capsules is wider than an upright screen, and the first capsule stands at its edge.</summary>
    [Fact]
    public void WhoeverWakesInACapsuleIsSeenOnAnUprightScreen()
    {
        using var drive = new Drive();
        Resize(1080, 1920);
        drive.Hero.DebugHit();
        drive.Until(() => drive.Hero.Status == Protagonist.Life.Crawling);
        drive.Hero.DebugHit();
        drive.Until(() => PlatformVisit.SeatOn(0));
        drive.For(0.1f);
        var eye = drive.Party.World.cam;
        for (float t = 0; t < 5; t += 0.1f, drive.For(0.1f))
            Assert.InRange(Math.Abs(PlatformVisit.Of(0).x - eye.Object.Position.X), 0, eye.HalfWidth - 20);
    }

    /// <summary>The statistics' pixel font can't be read when it is smaller than it was drawn.</summary>
    [Theory]
    [InlineData(640, 360)]
    [InlineData(1080, 1920)]
    public void TheStatisticsStayReadableAndAllOnTheScreen(int width, int height)
    {
        var sessions = Enumerable.Range(0, 40).Select(static n => new GameStats.Session { id = $"2020-01-01_00-00-{n:00}" });
        File.WriteAllText(Path.Combine(Folders.Persistent, "stats.json"),
            Json.Write(new GameStats.FileData { sessions = [.. sessions] }));
        using var desk = new MenuDesk();
        desk.Press(Key.F1);
        Resize(width, height);
        desk.Party.Seconds(1);
        var list = (UiObject)StatsWindow.I.Object.Find("stats");
        float unit = list.Canvas.ScaleFactor;
        Assert.InRange(unit, 1, width / list.Size.X);
        // The list's place is 0 at the top of the screen and negative below, so this is how far down its lower edge lies.
        Assert.InRange(unit * (list.Size.Y - list.Place.Y), 300, height);
        Assert.InRange(unit * ((UiObject)StatsWindow.I.Object.Find("report")).Size.Y, 300, height);
    }

    /// <summary>Whoever moves the list aside on the full screen must still reach its buttons in a small window.</summary>
    [Fact]
    public void TheStatisticsStayOnAScreenThatShrinks()
    {
        using var desk = new MenuDesk();
        Resize(1920, 1080);
        desk.Press(Key.F1);
        var grip = (UiObject)StatsWindow.I.Object.Find("stats/grip");
        var from = grip.ToWorld(grip.Rect.Center);
        foreach (int x in new[] { 0, 10, 1000 }) desk.Point(from + new Vector2(x, 0), down: true);
        desk.Point(from + new Vector2(1000, 0));
        Resize(960, 540);
        desk.Party.Seconds(1);
        var close = (UiObject)StatsWindow.I.Object.Find("stats/close");
        Assert.InRange(close.ToWorld(close.Rect.Max).X, 880, 960);
    }
}
