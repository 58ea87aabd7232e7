using System.Diagnostics;

namespace Tarnwel.Engine.Tests;

/// <summary>What is kept between runs must survive a bad moment.</summary>
public sealed class KeepingTests : IDisposable
{
    readonly string before = Folders.Persistent;
    readonly string folder = Directory.CreateTempSubdirectory("keeping").FullName;

    public KeepingTests() => Folders.Persistent = folder;

    public void Dispose()
    {
        Folders.Persistent = before;
        Directory.Delete(folder, true);
    }

    [Fact]
    public async Task AReaderNeverMissesTheFileNorSeesHalfOfIt()
    {
        string path = Path.Combine(folder, "new", "save.json");
        string[] versions = [new('а', 50_000), new('б', 90_000)];
        SafeFile.Write(path, versions[0]);
        using var stop = new CancellationTokenSource();
        var reader = Task.Run(() =>
        {
            while (!stop.IsCancellationRequested) Assert.Contains(File.ReadAllText(path), versions);
        });
        for (int i = 0; i < 200; i++) SafeFile.Write(path, versions[i % 2]);
        stop.Cancel();
        await reader;
        // The file begins with its first letter, not with a byte order mark.
        Assert.Equal(0xD0, File.ReadAllBytes(path)[0]);
        Assert.Equal([path], Directory.GetFiles(Path.GetDirectoryName(path)));
    }

    /// <summary>Two running games save to the same file.</summary>
    [Fact]
    public void TwoWhoWriteOneFileAtOnceBothGetThrough()
    {
        string path = Path.Combine(folder, "save.json");
        string[] versions = [new('а', 50_000), new('б', 90_000)];
        Parallel.For(0, 100, i =>
        {
            SafeFile.Write(path, versions[i % 2]);
            Assert.Contains(File.ReadAllText(path), versions);
        });
        Assert.Equal([path], Directory.GetFiles(folder));
    }

    [Fact]
    public void AFailedWriteThrowsAndLeavesTheOldFile()
    {
        string path = Path.Combine(folder, "save.json");
        SafeFile.Write(path, "old");
        Directory.CreateDirectory(path + ".tmp");
        Assert.ThrowsAny<Exception>(() => SafeFile.Write(path, "new"));
        Assert.Equal("old", File.ReadAllText(path));
    }

    /// <summary>Whoever runs the tests may write all files, so a link to a folder is what can't be written here.</summary>
    [Fact]
    public void AnUnfinishedFileOfAnotherUserKeepsNobodyFromSaving()
    {
        string path = Path.Combine(folder, "save.json");
        File.CreateSymbolicLink(path + ".tmp", folder);
        SafeFile.Write(path, "new");
        Assert.Equal("new", File.ReadAllText(path));
    }

    /// <summary>On many systems /tmp lies in memory. There the runtime keeps what all programs share, and dies when it is full.</summary>
    [Fact]
    public void AFullTemporaryFolderDoesNotEndAProgramThatSaves()
    {
        const string FULL = """
            mkdir -p /tmp/.dotnet && mount -t tmpfs -o size=4k full /tmp/.dotnet || exit
            head -c 4096 /dev/zero > /tmp/.dotnet/all
            exec "$@"
            """;
        string path = Path.Combine(folder, "save.json");
        string[] saver = ["dotnet", typeof(Saver).Assembly.Location, Worker.RUN, typeof(Saver).FullName, path];
        using var program = Process.Start("unshare", ["--map-root-user", "--mount", "bash", "-c", FULL, "", .. saver]);
        program.WaitForExit();
        Assert.Equal((0, "saved"), (program.ExitCode, File.Exists(path) ? File.ReadAllText(path) : ""));
    }

    /// <summary>A program of its own that writes one file.</summary>
    static class Saver
    {
        public static void Run(string[] args) => SafeFile.Write(args[0], "saved");
    }

    [Fact]
    public void PreferencesComeBackInTheNextRun()
    {
        Prefs.Set("имя", "строка \"в кавычках\"\n");
        Prefs.Set("int", int.MinValue);
        Prefs.Set("float", 0.1f);
        Prefs.Set("gone", 1);
        Prefs.Remove("gone");
        Prefs.Save();
        Prefs.Set("int", 5);

        NextRun();
        Assert.Equal("строка \"в кавычках\"\n", Prefs.Text("имя"));
        Assert.Equal((int.MinValue, 0.1f), (Prefs.Int("int"), Prefs.Float("float")));
        Assert.Equal((7, 7, false), (Prefs.Int("имя", 7), Prefs.Int("gone", 7), Prefs.Has("gone")));

        // What was set but not saved is saved when the program ends.
        using (new Stage()) Prefs.Set("last", 4);
        NextRun();
        Assert.Equal(4, Prefs.Int("last"));

        File.WriteAllText(Path.Combine(folder, "store.json"), "{ \"int\": ");
        NextRun();
        Assert.Equal(3, Prefs.Int("int", 3));
        Prefs.Save();
        Assert.True(File.Exists(Path.Combine(folder, "store.json.broken")));
    }

    /// <summary>On some systems a file can't be read while somebody else holds it.</summary>
    [Fact]
    public void PreferencesThatCannotBeReadJustNowAreMissingButNotLost()
    {
        string store = Path.Combine(folder, "store.json");
        File.WriteAllText(store, """{ "theirs": "2" }""");
        using (File.Open(store, FileMode.Open, FileAccess.ReadWrite, FileShare.None))
        {
            Assert.Equal(3, Prefs.Int("theirs", 3));
            Prefs.Set("ours", 1);
            Prefs.Save();
        }
        Prefs.Save();
        NextRun();
        Assert.Equal((1, 2), (Prefs.Int("ours"), Prefs.Int("theirs")));
    }

    [Fact]
    public void TwoRunsAtOnceKeepWhatEachHasSet()
    {
        Prefs.Set("ours", 1);
        Prefs.Set("gone", 1);
        Prefs.Save();
        // Meanwhile the other run saves.
        File.WriteAllText(Path.Combine(folder, "store.json"), """{ "ours": "2", "gone": "2", "theirs": "2" }""");
        Prefs.Set("mine", 3);
        Prefs.Remove("gone");
        Prefs.Save();

        NextRun();
        Assert.Equal((2, 2, 3, false), (Prefs.Int("ours"), Prefs.Int("theirs"), Prefs.Int("mine"), Prefs.Has("gone")));
    }

    /// <summary>Makes the preferences forget what they hold in memory: they are read again when the folder changes.</summary>
    void NextRun()
    {
        Folders.Persistent = Path.Combine(folder, "elsewhere");
        Prefs.Has("");
        Folders.Persistent = folder;
    }
}
