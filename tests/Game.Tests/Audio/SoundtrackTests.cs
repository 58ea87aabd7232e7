using System.Reflection;
using Tarnwel;
using static Game.Tests.Audio.MusicDesk;
using Speakers = Tarnwel.Engine.Audio;

namespace Game.Tests.Audio;

public sealed class SoundtrackTests
{
    /// <summary>Largest difference between equal waves. One that is a sample out of step is farther off.</summary>
    const float SAME = 0.001f;

    [Fact]
    public void ThePlayersGameHasMusicWhateverTheSwitchSays()
    {
        using var music = new MusicDesk();
        Assert.Equal(0, music.Peak(2));
        ReleaseMode.Toggle();
        music.Party.Seconds(3);
        Assert.InRange(music.Peak(3), 0.01f, 0.5f);
        music.Desk.AssertCostsNoMemory();
    }

    [Theory]
    [InlineData("raid", 2, "raid_intro raid_loop raid_loop", true)]
    [InlineData("shift", 2, "shift_loop shift_loop shift", false)]
    [InlineData("callsign", 1, "callsign_loop", true)]
    [InlineData("raid", 0, "raid", false)]
    public void ATrackIsMadeOfItsClipsAndASilenceFollows(string key, int rounds, string clips, bool fades)
    {
        using var music = new MusicDesk();
        Track(key).Rounds = rounds;
        music.Play(key);
        Assert.Contains(Scenes.All<Label>(), line => line.Text.StartsWith($"<size=22>{Track(key).Title}</size>"));
        Assert.Equal(clips.Split(' '), Segments().Select(s => s.name));

        // Two seconds before its end, a track that fades for eight has a quarter of its volume. Then 2.5 seconds are silent.
        Soundtrack.SeekTo(Soundtrack.Length - 15);
        music.Party.Seconds(13 + (float)SEEK_LEAD);
        Assert.Equal(fades ? 0.25f : 1, Speakers.Sounding.Single(s => s.Clip.Streamed).Volume, 0.01f);
        Assert.Equal(clips.Split("_loop").Length - 1, Soundtrack.Round(out _));
        music.Party.Until(() => Playing == null, 2.2f);
        Assert.Equal(0, music.Peak(2.4f));
        music.Party.Until(() => Playing != null, 0.2f);
        Assert.NotEqual(key, Playing);
    }

    /// <summary>One of them fades out with its last round, the other goes over into its full version.</summary>
    [Theory]
    [InlineData("raid")]
    [InlineData("shift")]
    public void ARoundThatIsTakenAwayWhileItIsHeardGoesOn(string key)
    {
        using var music = new MusicDesk();
        music.Play(key);
        Soundtrack.SeekTo(Segments().Last(s => s.name == key + "_loop").start + 8);
        music.Party.Seconds(2);
        Track(key).Rounds--;
        Soundtrack.ReplanCurrent();
        music.Party.Seconds(2);
        var round = Segments().Last(s => s.name == key + "_loop");
        Assert.Equal((key, 2), (Playing, Soundtrack.Round(out int rounds)));
        Assert.Equal(2, rounds);
        Assert.Equal(12, Soundtrack.Elapsed - round.start, 0.5f);
    }

    /// <summary>It is put off, but the listener hears no jump.</summary>
    [Fact]
    public void ARoundThatIsAddedDuringTheEndingDoesNotInterruptIt()
    {
        using var music = new MusicDesk();
        music.Play("shift");
        Soundtrack.SeekTo(Segments()[^1].start + 10);
        music.Party.Seconds(1);
        Track("shift").Rounds++;
        Soundtrack.ReplanCurrent();
        music.Party.Seconds(1);
        var heard = Speakers.Sounding.Single(s => s.Clip.Streamed);
        Assert.Equal(("shift", 12), (heard.Clip.Name, MathF.Round(heard.Seconds)));
        Assert.Equal(12, Soundtrack.Elapsed - Segments()[^1].start, 0.5f);
    }

    /// <summary>The pause comes when the next segment has already been handed to its voice.</summary>
    [Theory]
    [InlineData("dawn", 1, false)]
    [InlineData("strider", 2, true)]
    [InlineData("rivets", 2, false)]
    public void SegmentsJoinToTheSample(string key, int segment, bool pause)
    {
        using var music = new MusicDesk();
        Track(key).Rounds = 2;
        music.Play(key);
        var wave = Wave();
        float from = Segments()[segment].start - 1;
        Soundtrack.SeekTo(from);
        double trackStart = Speakers.Clock + SEEK_LEAD - from;
        music.Party.Seconds(0.4f);
        if (pause) trackStart += PauseAWhile(music);
        music.Party.Frames(2);

        double first = Speakers.Clock - trackStart;
        var heard = Record(() => music.Party.Seconds(1.5f));
        Assert.InRange(first, from, from + 0.9);
        Assert.InRange(heard.Max(f => f.X), 0.01f, 1);
        // The mixer itself fades in when it is first listened to.
        for (int i = Speakers.Rate / 30; i < heard.Count; i++)
            Assert.Equal(wave(first + i / (double)Speakers.Rate), heard[i].X, SAME);
    }

    /// <summary>Pauses the game for a while, and returns for how many seconds the music stood still.</summary>
    static double PauseAWhile(MusicDesk music)
    {
        double behind = Speakers.Clock - Soundtrack.Elapsed;
        music.Desk.Press(Key.Escape);
        float stopped = Soundtrack.Elapsed;
        Assert.Equal(0, music.Peak(3));
        Assert.Equal(stopped, Soundtrack.Elapsed);
        music.Desk.Press(Key.Escape);
        music.Party.Until(() => Soundtrack.Elapsed > stopped, 2);
        return Math.Round((Speakers.Clock - Soundtrack.Elapsed - behind) * Speakers.Rate) / Speakers.Rate;
    }

    [Fact]
    public void ASeekInThePauseWaitsForItsEnd()
    {
        using var music = new MusicDesk();
        music.Play("dawn");
        Soundtrack.TogglePause();
        music.Party.Frames();
        Soundtrack.SeekTo(50);
        Assert.Equal((0, 50), (music.Peak(1), Soundtrack.Elapsed));
        Soundtrack.TogglePause();
        music.Party.Seconds(1);
        Assert.Equal(51, Soundtrack.Elapsed, 0.05f);
        Assert.Equal(51 - Segments()[1].start, Speakers.Sounding.Single(s => s.Clip.Streamed).Seconds, 0.05f);

        Track("dawn").Rounds = 1;
        Soundtrack.ReplanCurrent();
        music.Party.Seconds(1);
        Assert.Equal((2, 52), (Segments().Count, MathF.Round(Soundtrack.Elapsed)));
    }

    /// <summary>The keys ask for the next track, or switch the music off and on again.</summary>
    [Theory]
    [InlineData(Key.RightBracket)]
    [InlineData(Key.Backslash, Key.Backslash)]
    public void NothingOfAPausedTrackIsHeardOnceAnotherIsWanted(params Key[] keys)
    {
        using var music = new MusicDesk();
        music.Play("dawn");
        Soundtrack.SeekTo(60);
        music.Party.Seconds(1);
        Soundtrack.TogglePause();
        music.Party.Frames(2);
        Assert.InRange(Record(() => music.Desk.Press(keys)).Max(both => Math.Abs(both.X)), 0, 0.001f);
        music.Party.Seconds(2);
        Assert.Equal("raid", Playing);
        Assert.InRange(music.Peak(3), 0.01f, 1);
    }

    [Fact]
    public void APausedTrackGoesOnInThePlayersGame()
    {
        using var music = new MusicDesk();
        music.Play("dawn");
        Soundtrack.TogglePause();
        music.Party.Frames();
        ReleaseMode.Toggle();
        Assert.InRange(music.Peak(3), 0.01f, 1);
    }

    [Fact]
    public void WhoeverListensInOnePauseOfTheGameHasSilenceInTheNext()
    {
        using var music = new MusicDesk();
        music.Play("dawn");
        Halt.Paused = true;
        music.Desk.Press(Key.RightBracket);
        music.Party.Seconds(2);
        Assert.InRange(music.Peak(2), 0.01f, 1);
        Halt.Paused = false;
        music.Party.Frames();
        Halt.Paused = true;
        music.Party.Frames(2);
        Assert.Equal(0, music.Peak(2));
    }

    [Fact]
    public void TheKeysStepThroughWhatWasPlayedAndMarkIt()
    {
        using var music = new MusicDesk();
        string After(params ReadOnlySpan<Key> keys)
        {
            music.Desk.Press(keys);
            music.Party.Seconds(2);
            return Playing;
        }
        music.Play("raid");
        music.Play("dawn");
        music.Party.Seconds(3);
        Assert.Equal("dawn", After(Key.LeftBracket));
        Assert.InRange(Soundtrack.Elapsed, 0, 1);
        Assert.Equal("raid", After(Key.LeftBracket));
        Assert.Contains(Scenes.All<Label>(), line =>
            line.Text == "<size=22>Ночной налёт</size>\nОркестр купола" && line.Color.A > 0);
        Assert.Equal("dawn", After(Key.RightBracket));
        Assert.Equal("dawn", After(Key.Minus));
        Assert.Contains("\"mark\": -1", File.ReadAllText(GameConfig.Pick("music.json")));
        Assert.Null(After(Key.Backslash));
        Assert.Equal(0, music.Peak(1));

        // A title that was shown before the music went off is shown again when its track begins.
        After(Key.Backslash);
        After(Key.RightBracket, Key.Backslash);
        music.Party.Seconds(5);
        string next = After(Key.Backslash);
        Assert.Contains(Scenes.All<Label>(), line => line.Text.StartsWith($"<size=22>{Track(next).Title}") && line.Color.A > 0);
    }

    /// <summary>A step comes when the last one's track is planned, but not heard yet.</summary>
    [Fact]
    public void TwoQuickStepsLeadTwoTracksOn()
    {
        using var music = new MusicDesk();
        foreach (string key in new[] { "raid", "dawn", "crown" }) music.Play(key);
        foreach (var (way, end) in new[] { (Key.LeftBracket, "raid"), (Key.RightBracket, "crown") })
        {
            music.Desk.Press(way);
            music.Party.Until(() => Playing == null, 3);
            music.Desk.Press(way);
            music.Party.Seconds(2);
            Assert.Equal(end, Playing);
        }
    }

    /// <summary>The track after "recharge" is one clip with a single round as well as with none, but another one.</summary>
    [Theory]
    [InlineData("raid",     3, 5)]
    [InlineData("recharge", 1, 0)]
    public void RoundsThatAreChangedJustBeforeTheStartCount(string before, int planned, int wanted)
    {
        using var music = new MusicDesk();
        foreach (var track in MusicLibrary.All) track.Rounds = planned;
        music.Play(before);
        Soundtrack.SeekTo(1e4f);
        music.Party.Until(() => Playing == null, 2);
        music.Party.Seconds(2);
        foreach (var track in MusicLibrary.All) track.Rounds = wanted;
        music.Party.Seconds(1);
        Assert.Equal(wanted, Segments().Count(s => s.name.EndsWith("_loop")));
    }

    [Fact]
    public void OnlyWhatIsSwitchedOnAndHasAClipIsPlayed()
    {
        using var music = new MusicDesk();
        // MusicClips remembers the clip that is gone, and doesn't read it again: "crown" has none from now on.
        Assets.Unload(MusicClips.Load("Music/tarnwel/crown"));
        MusicLibrary.Shuffle = true;
        foreach (var track in MusicLibrary.All) track.On = track.Key is "dawn" or "raid" or "crown";
        music.Play("dawn");
        for (int i = 0; i < 6; i++)
        {
            // Far beyond the track's end, so that the next one is chosen.
            Soundtrack.SeekTo(1e4f);
            music.Party.Seconds(3.5f);
            Assert.Equal(i % 2 == 0 ? "raid" : "dawn", Playing);
        }
        Track("dawn").Pack.On = false;
        music.Party.Seconds(1.3f);
        Assert.Equal((null, 0), (Playing, music.Peak(1)));
    }

    /// <summary>As when somebody makes the music anew while the game runs. It was silent to its end.</summary>
    [Fact]
    public void ATrackWhoseFileHasGoneMakesWayForTheNext()
    {
        using var music = new MusicDesk();
        music.Play("shift");
        typeof(AudioClip).GetField("path", BindingFlags.NonPublic | BindingFlags.Instance)
            .SetValue(MusicClips.Load("Music/yard/porter_loop"), "gone.flac");
        Soundtrack.Next();
        Assert.True(music.Peak(5) > 0);
        Assert.Equal("rivets", Playing);
        Assert.InRange(music.Peak(1), 0.01f, 1);

        // The next game looks for the file again.
        Scenes.Reload();
        music.Party.Seconds(1);
        music.Play("porter");
        Assert.Equal("porter_loop", Segments()[0].name);
    }

    /// <summary>The shuffled tracks that were still to come held it too.</summary>
    [Fact]
    public void ATrackThatIsAskedForDoesNotFollowItself()
    {
        using var music = new MusicDesk();
        MusicLibrary.Shuffle = true;
        foreach (var track in MusicLibrary.All) track.On = track.Key is "dawn" or "raid" or "crown";
        foreach (string key in Enumerable.Repeat<string[]>(["dawn", "raid", "crown"], 4).SelectMany(keys => keys))
        {
            music.Play(key);
            Soundtrack.SeekTo(1e4f);
            music.Party.Seconds(3.5f);
            Assert.NotEqual(key, Playing);
        }
    }

    /// <summary>As when one clicks on a grey track of the music board.</summary>
    [Fact]
    public void ATrackThatIsAskedForPlaysAlthoughItIsOff()
    {
        using var music = new MusicDesk();
        foreach (var track in MusicLibrary.All) track.On = track.Key == "dawn";
        music.Play("dawn");
        music.Play("raid");
        music.Party.Seconds(3);
        Assert.Equal("raid", Playing);
        Soundtrack.SeekTo(1e4f);
        music.Party.Seconds(3.5f);
        Assert.Equal("dawn", Playing);

        // Whoever switches it on and off again has heard enough of it.
        music.Play("raid");
        foreach (bool on in new[] { true, false })
        {
            Track("raid").On = on;
            music.Party.Seconds(2);
        }
        Assert.Equal("dawn", Playing);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AFlightTakesTheMusicAlongAndANewGameDoesNot(bool flight)
    {
        using var music = new MusicDesk();
        music.Play("raid");
        music.Party.Seconds(5);
        if (flight) Soundtrack.KeepAcross();
        Scenes.Reload();
        // A run without a window doesn't store the switch.
        music.Party.Frames();
        Soundtrack.SetOn(true);
        music.Party.Seconds(2);
        Assert.False(Assert.Single(Scenes.All<Soundtrack>()).Object.Kept);
        // It had played for eight seconds before: three in Play, and five more. A new game begins with the library's next track.
        Assert.Equal(flight, Soundtrack.Elapsed > 8);
        Assert.Equal(flight ? "raid" : "crown", Playing);
    }
}
