using System.Diagnostics;
using Tarnwel;

namespace Game.Tests.Save.Strikes;

/// <summary>
/// A game is killed at any moment, in the middle of a save or of a flight. The next start must find the party in what is left in
/// the player's folder: as it was before that save or flight, or as it was after.
/// </summary>
public class KillTests
{
    /// <summary>
    /// How many moments each game is tested at. A start takes long, so the game is only halted at these moments while its folder
    /// is copied: a kill would leave the same files.
    /// </summary>
    const int MOMENTS = 5;

    /// <summary>
    /// Maximum number of lines by which the log grows until the game is struck for the first time, or again: while it saves, and
    /// in a flight. A save writes two lines, a flight about a hundred.
    /// </summary>
    const int SAVING_LINES = 20, FLYING_LINES = 120;

    /// <summary>Maximum milliseconds between the last of these lines and the strike.</summary>
    const int LATER_MS = 300;

    /// <summary>Kills in a usual run of the tests.</summary>
    const int USUAL = 2 * MOMENTS;

    /// <summary>Milliseconds between two looks at the game's log, and lines of it that a failure quotes.</summary>
    const int LOOK_MS = 20, LAST_LINES = 20;

    /// <summary>What a game had said when it was struck, and what was in its folder.</summary>
    sealed record Moment(string[] Said, string Folder)
    {
        /// <summary>Planks in the bank at the last save that was reported: 1 at first, and one more at each later one.</summary>
        public int Planks => Array.FindLast(Said, line => line.StartsWith(Victim.SAVED)) is { } saved
            ? int.Parse(saved[Victim.SAVED.Length..]) : 1;

        /// <summary>The biomes where the game had landed, and the first one.</summary>
        public string[] Biomes =>
            [.. Said.Where(line => line.StartsWith(Victim.IN)).Select(line => line[Victim.IN.Length..]).Append("wastes").Distinct()];
    }

    public static TheoryData<string, int> Cases
    {
        get
        {
            var cases = new TheoryData<string, int>();
            // A flight has many more steps to be struck in than a save.
            for (int i = 0; i < Times.Of("KILLS", USUAL) / MOMENTS; i++) cases.Add(i % 4 == 0 ? Victim.SAVES : Victim.FLIES, i);
            return cases;
        }
    }

    [Theory]
    [MemberData(nameof(Cases))]
    public void AKilledGameLosesNothing(string does, int seed)
    {
        bool saves = does == Victim.SAVES;
        foreach (var moment in Kill(does, new Random(seed), saves ? SAVING_LINES : FLYING_LINES))
        {
            Victim.LiveIn(moment.Folder);
            using var window = Installed.Start();
            var w = window.World;
            string[] biomes = [.. w.VisitOrder().Select(biome => biome.Key)];
            Console.WriteLine($"Killed after “{moment.Said.LastOrDefault()}”: {w.PlankBank} planks, {string.Join(" ", biomes)}");
            Assert.True(w.Resumed, "The party is gone.");
            Assert.InRange(w.PlankBank, moment.Planks, saves ? moment.Planks + 1 : moment.Planks);
            Assert.Empty(moment.Biomes.Except(biomes));
            Assert.All(w.atlas, left => Assert.True(left.Read(out string fault) != null, $"{left.key}: {fault}"));
            Assert.DoesNotContain(window.Party.Said, line => line.Contains("не проч") || line.Contains("отложен"));
        }
    }

    static List<Moment> Kill(string does, Random dice, int mostLines)
    {
        string home = Folders.Persistent, log = home + ".log";
        // The game says all to a file: what is still on its way through a pipe could come too late.
        string[] command = ["dotnet", typeof(KillTests).Assembly.Location, Worker.RUN, typeof(Victim).FullName, home, does];
        using var victim = Process.Start("bash", ["-c", "exec \"$@\" > \"$0\"", log, .. command]);
        string[] Said() => File.Exists(log) ? File.ReadAllLines(log) : [];
        bool Await(Func<string[], bool> done)
        {
            while (!done(Said()))
                if (victim.WaitForExit(LOOK_MS)) return false;
            return true;
        }

        bool lives = Await(said => said.Contains(Victim.READY));
        var moments = new List<Moment>();
        while (lives && moments.Count < MOMENTS)
        {
            int lines = Said().Length + dice.Next(mostLines);
            lives = Await(said => said.Length >= lines) && !victim.WaitForExit(dice.Next(LATER_MS));
            string copy = $"{home}-{moments.Count}";
            // A thread in the middle of a write stops only after it: hence the pause before the copy.
            if (lives) Shell($"kill -STOP {victim.Id}; sleep 0.2; cp -a '{home}' '{copy}'");
            if (lives) moments.Add(new(Said(), copy));
            if (lives && moments.Count < MOMENTS) Shell($"kill -CONT {victim.Id}");
        }
        victim.Kill();
        victim.WaitForExit();
        Assert.True(lives, "The game ended by itself:\n" + string.Join('\n', Said().TakeLast(LAST_LINES)));
        return moments;
    }

    static void Shell(string command)
    {
        using var shell = Process.Start("bash", ["-c", command]);
        shell.WaitForExit();
        Assert.Equal(0, shell.ExitCode);
    }
}
