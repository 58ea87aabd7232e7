using System.Text.Json.Nodes;
using Tarnwel;

namespace Game.Tests.Audio;

public sealed class MusicLibraryTests
{
    static string FilePath => Path.Combine(GameConfig.Folder, "music.json");

    /// <summary>The game's list of tracks and the sound tool's pieces are written separately, so they could differ.</summary>
    [Fact]
    public void EveryListedClipIsMadeAndHasItsWaveform()
    {
        var peaks = JsonNode.Parse(Assets.Load<string>("Music/peaks")).AsObject();
        string[] paths =
            [.. MusicLibrary.All.SelectMany(t => new[] { t.Single, t.Intro, t.Loop }.Select(t.PathOf)).OfType<string>()];
        Assert.Equal(paths.Order(), peaks.Where(p => p.Key != "rate").Select(p => "Music/" + p.Key).Order());
        foreach (string path in paths)
        {
            byte[] levels = Convert.FromBase64String((string)peaks[path["Music/".Length..]]["p"]);
            Assert.Equal(Assets.Load<AudioClip>(path).Seconds, levels.Length / (float)peaks["rate"], 0.05f);
            // The waveform is neither flat nor filled to its edge (255).
            Assert.InRange(levels.Average(level => level), 40, 140);
        }
        Assert.All(MusicLibrary.Packs, pack => Assert.NotNull(Assets.Load<Texture>($"Music/{pack.Id}/cover")));
    }

    /// <param name="rounds">How often the track's loop is played: at most 8; with 0 only its full version is.</param>
    /// <param name="mark">1 for a track that the player likes, −1 for one that he dislikes.</param>
    [Theory]
    [InlineData("""{"key": "raid", "rounds": 12, "mark": 5}""", 8, 1, true)]
    [InlineData("""{"key": "raid", "rounds": 0, "loop": true, "mark": -3, "on": false}""", 0, -1, false)]
    [InlineData("""{"key": "raid", "loop": false}""", 0, 0, true)]     // without a count, the loop's switch decides
    [InlineData("""{"key": "raid"}""", 2, 0, true)]     // the settings' 2.5, rounded to even
    [InlineData("""null, {"key": "unknown", "rounds": 1}""", 3, 0, true)]   // it has no row, and keeps the 3 that are built in
    public void RowsAreBroughtIntoRange(string row, int rounds, int mark, bool on)
    {
        SafeFile.Write(FilePath, $$"""{"packs": [{"id": "tarnwel", "name": "", "author": ""}], "tracks": [{{row}}]}""");
        GameConfig.Load();
        GameConfig.I.music.loops = 2.5f;
        MusicLibrary.Ensure();
        var track = MusicDesk.Track("raid");
        Assert.Equal((rounds, mark, on), (track.Rounds, track.Mark, track.Active));
        Assert.Equal(("Тарнвел", "", true), (track.Pack.Name, track.Pack.Author, MusicLibrary.Shuffle));
        Assert.NotEmpty(track.Pack.Description);
    }

    [Fact]
    public void AnInstalledCopyReadsWhatItWrote()
    {
        GameConfig.project = null;
        using (new Party("--seed=5"))
        {
            (MusicLibrary.All[2].Rounds, MusicLibrary.Packs[1].On, MusicLibrary.Shuffle) = (5, false, false);
            MusicLibrary.Save();
        }
        Assert.True(MusicLibrary.Shuffle);
        MusicLibrary.Ensure();
        // Track 4 belongs to pack 1.
        Assert.Equal((5, false, false), (MusicLibrary.All[2].Rounds, MusicLibrary.TrackOn(4), MusicLibrary.Shuffle));
    }

    /// <summary>As when a developer tries another size of the screen, and marks a track there.</summary>
    [Fact]
    public void TwoCopiesOfTheGameKeepEachOthersChoices()
    {
        MusicLibrary.Ensure();
        MusicDesk.Track("raid").Rounds = 5;
        SafeFile.Write(FilePath, """{"shuffle": false, "tracks": [{"key": "dawn", "mark": 1}, {"key": "raid", "rounds": 1}]}""");
        for (int edit = 1; edit <= 2; edit++)
        {
            MusicLibrary.Save();
            var file = JsonNode.Parse(File.ReadAllText(FilePath));
            var rows = file["tracks"].AsArray().ToDictionary(row => (string)row["key"]);
            Assert.Equal((1, 5, false), ((int)rows["dawn"]["mark"], (int)rows["raid"]["rounds"], (bool)file["shuffle"]));
            MusicDesk.Track("crown").On = false;
        }
    }

    [Fact]
    public void AnUnreadableFileOutlivesTheNextSave()
    {
        const string TORN = """{"tracks": [{"key": "raid", "ma""";
        SafeFile.Write(FilePath, TORN);
        using var party = new Party("--seed=5");
        Assert.Single(party.Said, line => line.StartsWith("music.json не прочитан: "));
        MusicLibrary.Save();
        Assert.Equal(TORN, File.ReadAllText(FilePath + ".broken"));
        // The new file has the built-in number of rounds.
        Assert.Contains("\"rounds\": 3", File.ReadAllText(FilePath));
    }
}
