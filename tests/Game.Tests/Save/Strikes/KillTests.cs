using System.Diagnostics;
using Tarnwel;

namespace Game.Tests.Save.Strikes;

/// <summary>
/// A game is struck down at some moments. From what is then in the player's folder the next start goes on with the party, as it
/// was before that step or after.
/// </summary>
public class KillTests
{
    /// <summary>
    /// A start takes long, so each game is only halted at first, and its folder copied: a kill would leave just the same.
    /// </summary>
    const int MOMENTS = 5;

    const int USUAL = 2 * MOMENTS, TO_START_MS = 200_000, SAVING_MS = 1000, FLYING_MS = 20_000, LAST_LINES = 20;

    readonly List<string> said = [];

    /// <summary>What a game had said when it was struck, and what was in its folder.</summary>
    sealed record Moment(string[] Said, string Folder)
    {
        public int Planks => Array.FindLast(Said, line => line.StartsWith(Victim.SAVED)) is { } saved
            ? int.Parse(saved[Victim.SAVED.Length..]) : 1;
    }

    public static TheoryData<string, int> Cases
    {
        get
        {
            var cases = new TheoryData<string, int>();
            for (int i = 0; i < Times.Of("KILLS", USUAL) / MOMENTS; i++) cases.Add(i % 2 == 0 ? Victim.SAVES : Victim.FLIES, i);
            return cases;
        }
    }

    [Theory]
    [MemberData(nameof(Cases))]
    public void AKilledGameLosesNothing(string does, int seed)
    {
        bool saves = does == Victim.SAVES;
        foreach (var moment in Kill(does, new Random(seed), saves ? SAVING_MS : FLYING_MS))
        {
            Folders.Persistent = moment.Folder;
            using var window = Installed.Start();
            var w = window.World;
            Console.WriteLine($"Killed after “{moment.Said.LastOrDefault()}”: {w.PlankBank} planks, {w.BiomesVisited} biomes");
            Assert.True(w.Resumed, "The party is gone.");
            Assert.InRange(w.PlankBank, moment.Planks, saves ? moment.Planks + 1 : moment.Planks);
            if (moment.Said.Contains(Victim.IN + "desert")) Assert.Equal(2, w.BiomesVisited);
            Assert.DoesNotContain(window.Party.Said, line => line.Contains("не проч") || line.Contains("отложен"));
        }
    }

    List<Moment> Kill(string does, Random dice, int longestMs)
    {
        string[] keys = [typeof(KillTests).Assembly.Location, Worker.RUN, typeof(Victim).FullName, Folders.Persistent, does];
        using var ready = new ManualResetEventSlim();
        using var victim = Process.Start(new ProcessStartInfo("dotnet", keys) { RedirectStandardOutput = true });
        victim.OutputDataReceived += (_, line) =>
        {
            lock (said) said.Add(line.Data ?? "");
            if (line.Data is Victim.READY or null) ready.Set();
        };
        victim.BeginOutputReadLine();
        bool lives = ready.Wait(TO_START_MS);
        var moments = new List<Moment>();
        while (lives && moments.Count < MOMENTS && (lives = !victim.WaitForExit(dice.Next(longestMs))))
        {
            string copy = $"{Folders.Persistent}-{moments.Count}";
            // Its last words take a moment to get here.
            Shell($"kill -STOP {victim.Id}; sleep 0.2; cp -a '{Folders.Persistent}' '{copy}'");
            lock (said) moments.Add(new([.. said], copy));
            if (moments.Count < MOMENTS) Shell($"kill -CONT {victim.Id}");
        }
        victim.Kill();
        victim.WaitForExit();
        Assert.True(lives, "The game ended by itself:\n" + string.Join('\n', said.TakeLast(LAST_LINES)));
        return moments;
    }

    static void Shell(string command)
    {
        using var shell = Process.Start("bash", ["-c", command]);
        shell.WaitForExit();
        Assert.Equal(0, shell.ExitCode);
    }
}
