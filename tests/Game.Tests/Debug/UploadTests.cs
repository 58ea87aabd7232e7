/*
 * Checks sending logs to a server, asking it for a newer version, and swapping in a prepared
 * build. Receiver plays the server: it holds the reply to give and keeps the requests it heard.
 * The tests lay out files under the game's folders with SafeFile, call the game's code, and wait
 * with Receiver.Await where the answer comes later. Lines written to the log gather in one list,
 * which is searched for the secret token and also shows when a version answer has been dealt with.
 */
using System.IO.Compression;
using Tarnwel;

namespace Game.Tests.Debug;

public class UploadTests
{
    readonly List<string> said = [];

    /// <summary>
    /// xUnit builds the class anew for each test, so each starts with an empty list.
    /// </summary>
    public UploadTests() => Log.Written += (line, _, _) => said.Add(line);

    static void Put(string name, string text) => SafeFile.Write(Path.Combine(Folders.Persistent, name), text);

    [Theory]
    [InlineData("https://reports.example:8443/a/b", "https://reports.example:8443/")]
    [InlineData("http://127.0.0.1:81/a",            "http://127.0.0.1:81/")]
    [InlineData("http://reports.example/a",         null)]
    [InlineData("http://127.0.0.1.example/a",       null)]
    [InlineData("file:///tmp/a",                    null)]
    [InlineData("no address",                       null)]
    [InlineData("",                                 null)]
    public void ServerKeysGoOnlyWhereNobodyCanListen(string url, string host)
    {
        Receiver.TellGame(url);
        Assert.Equal(host, Bench.Host);
    }

    [Theory]
    [InlineData("ok\n", true)]
    [InlineData("OK",   false)]
    public void TheLogsArriveWithThePartiesAndNothingElse(string reply, bool accepted)
    {
        // Without a Receiver, Send must return false and leave its callback alone.
        Assert.False(PhoneLogs.Send(_ => Assert.Fail("There is no server.")));
        using var server = new Receiver { Reply = reply };
        // The text names the party, so first.json and first.log belong to it; the line break at
        // its end must not spoil the name.
        Put("save1/continue.txt", "first\n");
        Put("save1/first.json", "{}");
        Put("save1/first.log", "old");
        // Instead of a party this names the file with the server's keys, which mustn't be sent.
        Put("save2/continue.txt", "../bench_upload");
        Put("bench/bench_1.json", "{}");
        Put("bench/work.json", "{}");
        // Too short for a tester's identifier, so the game makes a new one.
        Put("tester.txt", "abc");
        // The newest logs come first in the archive.
        File.SetLastWriteTimeUtc(Path.Combine(Folders.Persistent, "save1/first.log"), new(2020, 1, 1));

        // Null means that no answer has come yet, which a plain bool couldn't tell from a refusal.
        bool? answer = null;
        Assert.True(PhoneLogs.Send(ok => answer = ok));
        Receiver.Await(() => answer != null);
        Assert.Equal(accepted, answer);
        var (head, body) = Assert.Single(server.Heard);
        // The lookahead demands a tester's identifier of exactly six characters from a-z and 2-9
        // before the saved one is compared, so "abc" can't pass.
        Assert.Matches(
            $"(?s)^POST /report.php .*X-Key: {Receiver.TOKEN}\r\nX-Tester: (?=[a-z2-9]{{6}}\r){PhoneLogs.Tester()}", head);
        // The order counts too. save2's continue.txt is sent itself, but not the file it points
        // to, and bench/work.json stays behind.
        Assert.Equal(
            ["phone.txt", "save1/continue.txt", "save1/first.json", "save2/continue.txt",
                "bench/bench_1.json", "save1/first.log"],
            new ZipArchive(new MemoryStream(body)).Entries.Select(entry => entry.FullName));
        Assert.DoesNotContain(said, line => line.Contains(Receiver.TOKEN));
    }

    /// <summary>A guest's run, and the log that it leaves.</summary>
    [Fact]
    public void SentLogsDoNotTellTheTestersNameNorAFriendsAddress()
    {
        const string FRIEND = "127.0.0.77";
        string home = Environment.GetFolderPath(Environment.SpecialFolder.UserProfile);
        using (var party = new Party("--seed=5", $"--net-join={FRIEND}:9", "--net-join", $"{FRIEND}:9"))
        {
            Log.Info($"Файл {home}/games/a.json, диск /media/{Environment.UserName}/b.json");
            party.Frames(5);
            // Proves that the address did reach the log; otherwise its absence from the archive
            // would show nothing.
            Assert.Contains(party.Said, line => line.Contains(FRIEND));
        }
        Put("save1/continue.txt", "first");
        Put("save1/first.json", "{}");
        var zip = new ZipArchive(new MemoryStream(PhoneLogs.Pack(out _)));
        string sent = string.Concat(zip.Entries.Select(static entry => new StreamReader(entry.Open()).ReadToEnd()));
        // For the home /home/u this expects /home/~/games/a.json. TrimEnd matters for a home
        // directly under the root, whose parent is already "/".
        Assert.Contains($"Файл {Path.GetDirectoryName(home)?.TrimEnd('/')}/~/games/a.json, диск /media/~/b.json", sent);
        Assert.Contains("--net-join=…", sent);
        Assert.DoesNotContain(FRIEND, sent);
    }

    [Fact]
    public void ANewerVersionIsRememberedAndNobodyIsAskedUntilItIsInstalled()
    {
        using var server = new Receiver();
        App.Version = "1.9";
        foreach (string same in new[] { "1.9.0", "1.x" }) Assert.False(Answered(same));
        // Parts are compared as numbers: 10 is more than 9, though as text "1.10" sorts before
        // "1.9".
        Assert.True(Answered("1.10"));
        UpdateCheck.Ask();
        Assert.True(UpdateCheck.Available);

        App.Version = "1.10";
        Assert.False(Answered("1.10"));
        // The start with a remembered version has sent nothing.
        Assert.Equal(4, server.Heard.Count);

        // Asks as the game does at its start. Returns whether the answer names a newer version.
        bool Answered(string newest)
        {
            // Old lines would end the wait below before this answer has come.
            said.Clear();
            server.Reply = $$"""{"version": "{{newest}}"}""";
            UpdateCheck.Ask();
            Assert.False(UpdateCheck.Available);
            Receiver.Await(() => said.Count > 0);
            return UpdateCheck.Available;
        }
    }

    [Fact]
    public void APreparedBuildTakesTheOldOnesPlaceOnceTheGameHasEnded()
    {
        string build = Path.Combine(GameConfig.Project, "Build"), game = Path.Combine(build, "Tarnwel", "game");
        SafeFile.Write(Path.Combine(GameConfig.Project, "tools", "swap_build.sh"),
            File.ReadAllText(Project.In("tools", "swap_build.sh")));
        SafeFile.Write(game, "old");
        SafeFile.Write(Path.Combine(build, "Tarnwel_next", "game"), "new");
        SafeFile.Write(Path.Combine(build, "Tarnwel_next.ready"), "");
        Assert.False(BuildParcel.Waiting);
        // A build waits only for a game that runs from the folder to be replaced, so the same
        // files count once this path is set.
        Folders.Data = Path.Combine(build, "Tarnwel", "Tarnwel_Data");
        Assert.True(BuildParcel.Waiting);

        // This process stands in for the running game; the script gets its id and must wait for
        // its end.
        using var running = Desktop.Start("sleep", ["60"]);
        using var swap = Desktop.Start("bash", [BuildParcel.Script(out _, out _), build, $"{running.Id}"]);
        bool early = swap.WaitForEnd(300);
        // Killed before the assertion, so that a failure doesn't leave it running.
        running.Kill();
        Assert.False(early);
        Assert.True(swap.WaitForEnd(30000));
        Assert.Equal(("new", false), (File.ReadAllText(game), BuildParcel.Waiting));
    }
}
