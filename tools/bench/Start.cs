using System.Diagnostics;
using System.Globalization;

namespace Bench;

/// <summary>A start as a player has it: "./play", when all is made already, until the world of a new party is built.</summary>
static class Start
{
    public static readonly Rows.Row Row = new("start", Runs: 3, Play,
        new("seconds from a warm ./play until a new party begins", Aim: 3), new("seconds that its main thread worked"));

    static double[] Play()
    {
        string script = Path.GetFullPath(Path.Combine(AppContext.BaseDirectory, "../../play"));
        Begin(script);    // warms the disk's cache
        return Begin(script);
    }

    /// <summary>The game takes the script's place, so its first thread is the process that was begun.</summary>
    static double[] Begin(string script)
    {
        var clock = Stopwatch.StartNew();
        using var game = Process.Start(new ProcessStartInfo(script) { RedirectStandardOutput = true })!;
        while (game.StandardOutput.ReadLine() is { } line && !line.StartsWith("Запуск: готов", StringComparison.Ordinal)) { }
        double[] figures = [clock.Elapsed.TotalSeconds, ThreadSeconds(game.Id)];
        game.Kill();
        game.WaitForExit();
        return figures;
    }

    /// <summary>Processor seconds of a process's first thread.</summary>
    static double ThreadSeconds(int id)
    {
        // The kernel counts time in the program (13) and in itself (14) in hundredths of a second.
        const double TICKS = 100;
        string[] stat = File.ReadAllText($"/proc/{id}/task/{id}/stat").Split(' ');
        return (double.Parse(stat[13], CultureInfo.InvariantCulture) + double.Parse(stat[14], CultureInfo.InvariantCulture)) / TICKS;
    }
}
