namespace Tarnwel.Engine.Tests;

/// <summary>Folders in which the processes of one run hand files to each other. No other run or user may reach them.</summary>
public sealed class RunFolderTests : IDisposable
{
    const string VARIABLE = "XDG_CACHE_HOME", TEMP = "TMPDIR";

    readonly string before = Environment.GetEnvironmentVariable(VARIABLE), tempBefore = Environment.GetEnvironmentVariable(TEMP);
    readonly string cache = Directory.CreateTempSubdirectory("cache").FullName;

    /// <summary>The program's folder in the cache, which holds one folder for each run.</summary>
    string Home => Path.Combine(cache, App.Product);

    public RunFolderTests() => Environment.SetEnvironmentVariable(VARIABLE, cache);

    public void Dispose()
    {
        Environment.SetEnvironmentVariable(VARIABLE, before);
        Environment.SetEnvironmentVariable(TEMP, tempBefore);
        Directory.Delete(cache, true);
    }

    [Fact]
    public void EveryRunHasItsOwnFolderAndThatOfAKilledRunIsClearedAway()
    {
        string killed = Path.Combine(Home, "killed");
        SafeFile.Write(Path.Combine(killed, "party.json"), "");
        SafeFile.Write(killed + ".lock", "");   // no process holds it open, unlike those of the next two
        string first = RunFolder.Make(), second = RunFolder.Make();
        Assert.NotEqual(first, second);
        Assert.Equal(new[] { first, second }.Order(), Directory.GetDirectories(Home).Order());
        Assert.Equal(new[] { first + ".lock", second + ".lock" }.Order(), Directory.GetFiles(Home).Order());
        const UnixFileMode OWNER_ONLY = UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute;
        if (!OperatingSystem.IsWindows()) Assert.Equal(OWNER_ONLY, File.GetUnixFileMode(first));
    }

    [Fact]
    public void AUserWithoutAUsableCacheGetsAFolderAllTheSame()
    {
        File.WriteAllText(Home, "a file where the program's folder should be");
        string folder = RunFolder.Make();
        Assert.DoesNotContain(cache, folder);
        SafeFile.Write(Path.Combine(folder, "party.json"), "");
    }

    /// <summary>A flight asks for the folder when there is no way back, so it mustn't fail there.</summary>
    [Fact]
    public void WhereNoFolderCanBeMadeItComesWithTheFirstFileThatFindsRoom()
    {
        File.WriteAllText(Home, "a file where the program's folder should be");
        Environment.SetEnvironmentVariable(TEMP, Path.Combine(Home, "nowhere"));
        string party = Path.Combine(RunFolder.Make(), "party.json");
        Assert.ThrowsAny<IOException>(() => SafeFile.Write(party, ""));
        File.Delete(Home);
        SafeFile.Write(party, "");
    }
}
