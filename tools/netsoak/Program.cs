using System.Globalization;
using System.Text.Json;

namespace Tarnwel.NetSoak;

/// <summary>Plays the matches that the command line asks for; the exit code is 1 if one of them had errors.</summary>
static class Program
{
    const string PLAN = "--plan=";
    const int DIFFERENCES_SHOWN = 6;

    static int Main(string[] args)
    {
        // A match starts this program once more for each player, with a folder of his own.
        if (args is [Match.PLAY, var json, var seat, var port, var own])
            return Player.Run(JsonSerializer.Deserialize<Scenario>(json), int.Parse(seat), int.Parse(port), own);

        string folder = Directory.CreateTempSubdirectory("netsoak").FullName;
        Console.WriteLine("Logs are in " + folder);
        // Names of the matches to be played, from the plan.
        string[] names = [.. args.Where(static arg => arg.StartsWith(PLAN)).SelectMany(static arg => arg[PLAN.Length..].Split(','))];
        string[] rest = [.. args.Where(static arg => !arg.StartsWith(PLAN))];
        if (names is ["all"]) names = [.. Plan.SCENARIOS.Keys];
        if (names.Length == 0) return Play(new() { Window = Side.Host }, rest, folder) ? 0 : 1;
        var failed = names.Where(name =>
        {
            Console.WriteLine($"— {name}");
            return !Play(Plan.SCENARIOS[name], rest, Directory.CreateDirectory(Path.Combine(folder, name)).FullName);
        }).ToList();
        if (failed.Count > 0) Console.WriteLine("FAILED: " + string.Join(", ", failed));
        return failed.Count == 0 ? 0 : 1;
    }

    /// <summary>Plays a match; returns whether neither side had errors.</summary>
    static bool Play(Scenario scenario, string[] options, string folder)
    {
        scenario = options.Aggregate(scenario, With);
        var match = Match.Play(scenario, folder, Console.WriteLine);
        if (scenario.DumpEvery > 0)
            foreach (var (host, guest) in match.Differences().Take(DIFFERENCES_SHOWN))
                Console.WriteLine($"host:  {host}\nguest: {guest}");
        Console.WriteLine(match.Errors.Count == 0
            ? "In step." : $"FAILED with {match.Errors.Count} lines of errors; see {folder}");
        return match.Errors.Count == 0;
    }

    /// <summary>Returns the scenario with one option of the command line; what isn't known here is a launch key of the game.</summary>
    static Scenario With(Scenario s, string option) => option.Split('=', 2) switch
    {
        ["--minutes", var n] => s with { Seconds = 60 * Number(n) },
        ["--seed", var n] => s with { Seed = (int)Number(n) },
        ["--window", var who] => s with { Window = Enum.Parse<Side>(who, ignoreCase: true) },
        ["--draw", var n] => s with { DrawEvery = Math.Max((int)Number(n), 1) },
        ["--clean"] => s with { GoodNet = true },
        ["--armed"] => s with { Armed = true },
        ["--blows", var n] => s with { BlowEvery = Number(n) },
        ["--stay", var n] => s with { Stay = (int)Number(n) },
        ["--dump", var n] => s with { DumpEvery = (int)Number(n) },
        _ => s with { Keys = [.. s.Keys, option] },
    };

    static double Number(string text) => double.Parse(text, CultureInfo.InvariantCulture);
}
