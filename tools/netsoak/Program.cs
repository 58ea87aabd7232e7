using System.Globalization;
using System.Text.Json;

namespace Tarnwel.NetSoak;

/// <summary>Plays one match as the command line says; the exit code tells whether the two worlds stayed the same.</summary>
static class Program
{
    const int DIFFERENCES_SHOWN = 6;

    static int Main(string[] args)
    {
        if (args is [Match.PLAY, var json, var seat, var port, var own])
            return Player.Run(JsonSerializer.Deserialize<Scenario>(json), int.Parse(seat), int.Parse(port), own);

        var scenario = args.Aggregate(new Scenario { Window = Side.Host }, With);
        string folder = Directory.CreateTempSubdirectory("netsoak").FullName;
        Console.WriteLine("Logs are in " + folder);
        var match = Match.Play(scenario, folder, Console.WriteLine);
        if (scenario.DumpEvery > 0)
            foreach (var (host, guest) in match.Differences().Take(DIFFERENCES_SHOWN))
                Console.WriteLine($"host:  {host}\nguest: {guest}");
        Console.WriteLine(match.Errors.Count == 0
            ? "In step." : $"FAILED with {match.Errors.Count} lines of errors; see {folder}");
        return match.Errors.Count == 0 ? 0 : 1;
    }

    static Scenario With(Scenario s, string option) => option.Split('=', 2) switch
    {
        ["--minutes", var n] => s with { Seconds = 60 * Number(n) },
        ["--seed", var n] => s with { Seed = (int)Number(n) },
        ["--window", var who] => s with { Window = Enum.Parse<Side>(who, ignoreCase: true) },
        ["--draw", var n] => s with { DrawEvery = Math.Max((int)Number(n), 1) },
        ["--clean"] => s with { Clean = true },
        ["--armed"] => s with { Armed = true },
        ["--blows", var n] => s with { BlowEvery = Number(n) },
        ["--dump", var n] => s with { DumpEvery = (int)Number(n) },
        _ => s with { Keys = [.. s.Keys, option] },
    };

    static double Number(string text) => double.Parse(text, CultureInfo.InvariantCulture);
}
