/*
 * Checks the journal that RunLog writes: where it lies, which old ones are kept, how it moves to a
 * party's slot and how it is cut at its cap, and also what GameTrace and an unattended run report.
 * A run starts with a journal in debug_runs; Bind hands it over to a party, and Relocate moves it
 * on with its lines. Starting a Party opens the journal and disposing of it writes the last line.
 */
using System.Text.RegularExpressions;
using Tarnwel;

namespace Game.Tests.Debug;

public class LogTests
{
    /// <summary>The most bytes that a journal may have.</summary>
    const int CAP = 20 << 20;

    static string Runs => Path.Combine(Folders.Persistent, "debug_runs");

    /// <summary>
    /// Flushing comes first, as lines may still be waiting in memory. The share mode is needed
    /// because the game may hold the file open for writing, which File.ReadAllText wouldn't allow
    /// for.
    /// </summary>
    static string Written()
    {
        RunLog.Flush();
        using var reader = new StreamReader(new FileStream(RunLog.Path, FileMode.Open, FileAccess.Read, FileShare.ReadWrite));
        return reader.ReadToEnd();
    }

    [Fact]
    public void TheTenNewestRunsAreKept()
    {
        // Older versions of the game called the folder so; it is renamed at the start.
        for (int day = 10; day < 22; day++)
            SafeFile.Write(Path.Combine(Folders.Persistent, "logs", $"run_2001-01-{day}.log"), "");
        string own;
        // The block ends before the files are read, since the line about leaving the game is
        // written at disposal. The path is taken inside it, while this run's journal is the
        // current one.
        using (new Party("--seed=5"))
        {
            Log.Warn("осторожно");
            own = RunLog.Path;
        }

        var runs = Directory.GetFiles(Runs).Order().ToList();
        // Twelve old runs, days 10 to 21, and this one make thirteen. The three oldest go, so day
        // 13 comes first.
        Assert.Equal((10, "run_2001-01-13.log", own), (runs.Count, Path.GetFileName(runs[0]), runs[^1]));
        Assert.Matches(@"(?s)^Tarnwel .*--seed=5\n.*\d\d:\d\d:\d\d\.\d{3} \[Warning\] осторожно\n.* выход из игры\n$",
            File.ReadAllText(own));
    }

    [Fact]
    public void APartysJournalTakesOverTheRunAndFollowsItsParty()
    {
        using var party = new Party("--seed=5");
        RunLog.Bind("one", "новая партия");
        // The run's own file is gone after Bind, yet the seed line written before it must be in
        // the party's journal.
        Assert.Empty(Directory.GetFiles(Runs));
        Assert.Equal(SaveGame.LogPath("one"), RunLog.Path);
        Assert.Matches(@"(?s)^════════ Tarnwel [^\n]* · новая партия · слот 1\n.*Жребий: зерно 5\n", Written());

        string moved = Path.Combine(SaveGame.SlotDir(2), "one.log");
        RunLog.Relocate("one", moved);
        RunLog.Line("дальше");
        Assert.Equal(moved, RunLog.Path);
        Assert.Matches("(?s)Жребий.* дальше\n$", Written());

        // Another party starts with a clean journal and inherits nothing from the first.
        RunLog.Bind("two", "новая партия");
        Assert.DoesNotContain("Жребий", Written());
    }

    [Fact]
    public void TwoCopiesOfTheGameCanPlayOnePartyWithoutOverwritingEachOthersLines()
    {
        using var party = new Party("--seed=5");
        RunLog.Bind("one", "новая партия");
        // Written past RunLog, as a second copy of the game would do it. The next line must land
        // after it, at the file's present end.
        File.AppendAllText(RunLog.Path, "из другой копии\n");
        RunLog.Line("отсюда");
        Assert.Matches("(?s)^════════ .*\nиз другой копии\n[^\n]* отсюда\n$", Written());
    }

    [Fact]
    public void AJournalThatOutgrowsItsCapKeepsItsEnd()
    {
        using var party = new Party("--seed=5");
        RunLog.Bind("one", "новая партия");
        string filler = new('x', 1000);
        const int LINES = 23_000;
        // 23,000 lines of over 1,000 characters exceed the cap of 20,971,520 bytes, so the start
        // has to be cut.
        for (int i = 0; i < LINES; i++) RunLog.Line($"{i} {filler}");

        string[] lines = Written().Split('\n');
        Assert.InRange(new FileInfo(RunLog.Path).Length, CAP / 2, CAP);
        Assert.Equal("… начало журнала срезано: потолок 20 МБ", lines[0]);
        // The first line is the notice of the cut, and the last is empty, after the final line
        // break. The second word is a line's number; the numbers must run up to 22,999 without a
        // gap.
        var numbers = lines[1..^1].Select(line => int.Parse(line.Split(' ')[1])).ToList();
        Assert.Equal(Enumerable.Range(LINES - numbers.Count, numbers.Count), numbers);
    }

    [Fact]
    public void TheTraceWritesWhatChangesWhileItIsOn()
    {
        using var party = new Party("--seed=5", "--peace");
        party.Seconds(3);
        Assert.Single(Regex.Matches(Written(), "снимок стены"));

        party.World.Walls[0].Order();
        GameTrace.Ev("меню", "слышно");
        party.Seconds(2);
        GameConfig.I.game.traceOn = 0;
        GameTrace.Ev("меню", "не слышно");
        party.Seconds(2);
        // The notice of switching off must be the very last line, so nothing is traced in the two
        // seconds after it.
        Assert.Matches("(?s)ev меню: слышно\n.*снимок · сол 1 день.* стройка.*автор выключил\n$", Written());
        Assert.DoesNotContain("не слышно", Written());
    }

    [Fact]
    public void AnUnattendedRunReportsEveryFiveSecondsEvenWithoutItsSolarBattery()
    {
        using var party = new Party("--seed=5", "--sim", "--simtime=10");
        party.Frames(2);
        party.World.Station.Object.Discard();

        // Such a run plays four times as fast.
        party.Until(() => App.Ending, 5);

        var lines = party.Said.FindAll(line => line.StartsWith("t="));
        // The first five characters hold the time, padded to three places. A run of ten seconds
        // reports at its start, middle and end.
        Assert.Equal(["t=  0", "t=  5", "t= 10"], lines.ConvertAll(line => line[..5]));
        Assert.Matches(@" base=0\.0 .* walls= fired=0 .* ruin=\S+/\S+/0\.00 .* tree=Ruined/L0/D0/e0\.0", lines[^1]);
    }
}
