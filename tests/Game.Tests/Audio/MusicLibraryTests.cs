using Tarnwel;

namespace Game.Tests.Audio;

public sealed class MusicLibraryTests
{
    static string FilePath => Path.Combine(GameConfig.Folder, "music.json");

    [Theory]
    [InlineData("""{"key": "raid", "rounds": 12, "mark": 5}""", 8, 1, true)]
    [InlineData("""{"key": "raid", "rounds": 0, "loop": true, "mark": -3, "on": false}""", 0, -1, false)]
    [InlineData("""{"key": "raid", "loop": false}""", 0, 0, true)]
    [InlineData("""{"key": "raid"}""", 2, 0, true)]
    [InlineData("""null, {"key": "unknown", "rounds": 1}""", 3, 0, true)]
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
        Assert.Equal((5, false, false), (MusicLibrary.All[2].Rounds, MusicLibrary.TrackOn(4), MusicLibrary.Shuffle));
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
        Assert.Contains("\"rounds\": 3", File.ReadAllText(FilePath));
    }
}
