using Game.Tests.Ui;
using Tarnwel;

namespace Game.Tests.Audio;

/// <summary>The music player in the settings window.</summary>
public sealed class MusicBoardTests
{
    static UiObject Board => (UiObject)Scenes.First<MusicBoardLive>().Object;
    static MusicLibrary.Track Track(string key) => MusicDesk.Track(key);

    static UiObject Row(string title) => PartWith("track", title);
    static UiObject PartWith(string name, string text) =>
        (UiObject)Board.Children.First(part => part.Name == name && part.GetAll<Label>().Any(label => label.Text == text));

    static UiObject Button(UiObject part, string icon) =>
        (UiObject)part.GetAll<Label>(inactiveToo: true).First(label => label.Text == icon).Object.Parent;

    [Fact]
    public void ItPlaysMusicAndKeepsTheChoices()
    {
        using (var music = new MusicDesk())
        {
            music.Play("shift");
            Prefs.Set("settings.page", "sounds");
            World.I.Menu.Open();
            var desk = music.Desk;
            music.Party.Frames(2);
            // A click on a track's title plays it.
            desk.Click(Row("Носильщик"), right: 60, up: -16);
            music.Party.Seconds(4);
            Assert.Equal("porter", MusicDesk.Playing);
            Assert.Contains(Board.GetAll<Label>(), label => label.Text == "петля, круг 1 из 3");

            desk.ClickOn(Button(Row("Носильщик"), MusicBoard.I_LIKE));
            desk.ClickOn(Button(Row("Семь заклёпок"), MusicBoard.I_LOOP));
            desk.RightClickOn(Button(Row("Утренняя смена"), MusicBoard.I_LOOP));
            desk.ClickOn(Button(Row("Подзарядка"), MusicBoard.I_POWER));
            music.Party.Frames();
            // The album's card and its head count the tracks that are left.
            Assert.Equal(2, Board.GetAll<Label>().Count(label => label.Text.EndsWith("3 в очереди")));

            // The other album's switch rebuilds the page while a new name is being typed.
            desk.ClickOn(Button(Board, MusicBoard.I_EDIT));
            desk.ClickOn((UiObject)Board.GetAll<TextField>().First().Object);
            Devices.Type("Цех");
            music.Party.Frames();
            desk.ClickOn(Button(PartWith("album", "Маяк"), MusicBoard.I_POWER));
            desk.ClickOn(Button(Board, MusicBoard.I_DONE));

            // The music goes on from where the waveform is let go.
            var wave = (UiObject)Board.Find("wave");
            desk.ClickOn(wave);
            music.Party.Seconds(1);
            Assert.Equal(Soundtrack.Length / 2, Soundtrack.Elapsed, 3f);
            desk.AssertCostsNoMemory();
        }
        using (new MusicDesk())
        {
            // From three rounds, a left click goes up to four, and a right click down to two.
            Assert.Equal((1, 4, 2), (Track("porter").Mark, Track("rivets").Rounds, Track("shift").Rounds));
            // "callsign" is a track of the album that was switched off.
            Assert.False(Track("recharge").On || Track("callsign").Active);
            Assert.Equal("Цех", Track("porter").Pack.Name);
        }
    }

    [Fact]
    public void TheNextTrackBeginsAtItsStartWhileTheWaveformIsHeld()
    {
        using var music = new MusicDesk();
        music.Play("shift");
        Prefs.Set("settings.page", "sounds");
        World.I.Menu.Open();
        music.Party.Frames(2);
        Soundtrack.SeekTo(Soundtrack.Length - 3);
        var wave = (UiObject)Board.Find("wave");
        music.Desk.Point(wave.ToWorld(wave.Rect.Center), down: true);
        music.Party.Seconds(7);
        music.Desk.Point(music.Desk.At);
        music.Party.Seconds(1);
        Assert.Equal("porter", MusicDesk.Playing);
        Assert.InRange(Soundtrack.Elapsed, 1, 5);
    }

    /// <summary>
    /// A click on an album builds the page again. For one picture it had no times and no marks then, and all switches were on.
    /// </summary>
    [Fact]
    public void ItDoesNotFlickerWhenThePageIsBuiltAgain()
    {
        using var music = new MusicDesk();
        music.Play("shift");
        Prefs.Set("settings.page", "sounds");
        World.I.Menu.Open();
        music.Party.Frames(3);
        static string[] Look(UiObject board) => [.. board.GetAll<Label>().Select(label => $"{label.Text} {label.Enabled} {label.Color}")];
        var before = Look(Board);
        World.I.Menu.MusicRebuild();
        // The old board is still there until the end of the frame.
        Assert.Equal(before, Look((UiObject)Scenes.All<MusicBoardLive>()[^1].Object));
    }

    /// <summary>Each step in which the window's edge is dragged needs other pictures.</summary>
    [Fact]
    public void WaveformsForAnotherSizeOfTheWindowTakeNoMemory()
    {
        using var music = new MusicDesk();
        music.Play("shift");
        Prefs.Set("settings.page", "sounds");
        World.I.Menu.Open();
        Texture[] Waves()
        {
            music.Party.Frames(3);
            return [.. Board.GetAll<RawImage>().Where(image => image.Enabled && image.Object.Name == "wave").Select(image => image.Texture)];
        }
        var before = Waves();
        WindowShapeTests.Resize(1920, 1080);
        var now = Waves();
        // The album has four tracks.
        Assert.True(now.Length >= 4 && now.All(picture => picture.Lives()));
        Assert.DoesNotContain(before, picture => picture.Lives());
    }

    /// <summary>It would run across the list of tracks. The album's title, which grows smaller instead, is left out.</summary>
    [Fact]
    public void AnAlbumsLongNameIsCutShort()
    {
        using var music = new MusicDesk();
        music.Play("shift");
        const string NAME = "Музыка";
        Track("shift").Pack.Name = string.Join(' ', Enumerable.Repeat(NAME, 20));
        Prefs.Set("settings.page", "sounds");
        World.I.Menu.Open();
        music.Party.Frames(2);
        Label[] names = [.. Board.GetAll<Label>().Where(label => label.Text.StartsWith(NAME + " " + NAME) && !label.BestFit)];
        Assert.Equal(2, names.Length);
        Assert.All(names, label => Assert.InRange(label.WidthOf(label.Text), 50, label.Box.Rect.W));
    }

    [Theory]
    [InlineData(59.5f, "1:00")]
    [InlineData(-3, "0:00")]
    [InlineData(600, "10:00")]
    [InlineData(float.PositiveInfinity, "0:00")]
    public void TimesAreMinutesAndSeconds(float seconds, string text) => Assert.Equal(text, MusicBoard.Clock(seconds));

    [Theory]
    [InlineData("см. https://a.b/c).", "https://a.b/c")]
    [InlineData("http://a.b…", "http://a.b")]
    [InlineData("https://a.b/x, https://c.d", "https://a.b/x", "https://c.d")]
    [InlineData("file:///etc и просто слова")]
    public void AnAddressEndsBeforeThePunctuation(string plain, params string[] addresses)
    {
        var links = new List<MusicBoard.Link>();
        string shown = MusicBoard.Linkify(plain, links);
        Assert.Equal(addresses, links.Select(link => link.Address));
        Assert.All(links, link => Assert.Equal(link.Address, plain[link.Start..link.End]));
        Assert.Equal(plain, shown.Replace("<color=#4fc3ff>", "").Replace("</color>", ""));
    }

    [Fact]
    public void AnAddressThatIsCutShortStillOpensItsPage()
    {
        var links = new List<MusicBoard.Link>();
        Assert.EndsWith(">https://a.b/c</color> …", MusicBoard.Linkify("см. https://a.b/c …", links, "см. https://a.b/cd/e.html."));
        Assert.Equal("https://a.b/cd/e.html", Assert.Single(links).Address);
    }

    [Fact]
    public void DamagedWaveformsAreLeftOut()
    {
        MusicBoard.ParsePeaks("""{"rate":0,"a/b":{"p":"AP8="},"a/c":{"p":"%"}}""");
        Assert.Equal([0, 255], MusicBoard.PeaksOf("a/b"));
        Assert.Null(MusicBoard.PeaksOf("a/c"));
    }
}
