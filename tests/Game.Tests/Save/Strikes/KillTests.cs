using System.Diagnostics;
using Tarnwel;

namespace Game.Tests.Save.Strikes;

/// <summary>A game is killed at some moment. The next start goes on with the party as it was before that step or after.</summary>
public class KillTests
{
    const int USUAL = 2, TO_START_MS = 200_000, SAVING_MS = 3000, FLYING_MS = 30_000, LAST_LINES = 20;

    readonly List<string> said = [];

    public static TheoryData<string, int> Cases
    {
        get
        {
            var cases = new TheoryData<string, int>();
            for (int i = 1; i <= Times.Of("KILLS", USUAL); i++) cases.Add(i % 2 == 0 ? Victim.SAVES : Victim.FLIES, i);
            return cases;
        }
    }

    [Theory]
    [MemberData(nameof(Cases))]
    public void AKilledGameLosesNothing(string does, int seed)
    {
        bool saves = does == Victim.SAVES;
        Kill(does, afterMs: new Random(seed).Next(saves ? SAVING_MS : FLYING_MS));
        string saved = said.FindLast(line => line.StartsWith(Victim.SAVED));
        int planks = saved == null ? 1 : int.Parse(saved[Victim.SAVED.Length..]);

        using var window = Installed.Start();
        var w = window.World;
        Console.WriteLine($"Killed after “{said.FindLast(line => line != "")}”: {w.PlankBank} planks, {w.BiomesVisited} biomes");
        Assert.True(w.Resumed, "The party is gone.");
        Assert.InRange(w.PlankBank, planks, saves ? planks + 1 : planks);
        if (said.Contains(Victim.IN + "desert")) Assert.Equal(2, w.BiomesVisited);
        Assert.DoesNotContain(window.Party.Said, line => line.Contains("не проч") || line.Contains("отложен"));
    }

    /// <summary>Starts a game in the same player's folder, and kills it so long after its first save.</summary>
    void Kill(string does, int afterMs)
    {
        string[] keys = [typeof(KillTests).Assembly.Location, Worker.RUN, typeof(Victim).FullName, Folders.Persistent, does];
        using var ready = new ManualResetEventSlim();
        using var victim = Process.Start(new ProcessStartInfo("dotnet", keys) { RedirectStandardOutput = true });
        victim.OutputDataReceived += (_, line) =>
        {
            said.Add(line.Data ?? "");
            if (line.Data is Victim.READY or null) ready.Set();
        };
        victim.BeginOutputReadLine();
        bool lived = ready.Wait(TO_START_MS) && !victim.WaitForExit(afterMs);
        victim.Kill();
        victim.WaitForExit();
        Assert.True(lived, "The game ended by itself:\n" + string.Join('\n', said.TakeLast(LAST_LINES)));
    }
}
