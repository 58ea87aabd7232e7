using System.Diagnostics;
using System.Globalization;
using Bench;

// Measures the game's speed and memory on this machine: "dotnet run -c Release --project tools/bench" plays every row of the
// table in Rows.cs, or those named behind it. Each run has a process and a player's folder of its own; a figure is the best of
// the runs, since whatever else the machine does can only spoil it.
if (args is [PLAY, var number])
{
    double[] figures = Rows.All[int.Parse(number, CultureInfo.InvariantCulture)].Play();
    Console.WriteLine(PLAY + string.Join(' ', figures.Select(f => f.ToString(CultureInfo.InvariantCulture))));
    return 0;
}

foreach (string word in args.Except(Rows.All.Select(row => row.Name))) Console.WriteLine($"There is no row \"{word}\".");
foreach (var row in Rows.All.Where(row => args.Length == 0 || args.Contains(row.Name)))
{
    double[][] runs = [.. Enumerable.Range(0, row.Runs).Select(_ => Run(row)).Where(run => run.Length > 0)];
    if (runs.Length == 0) Console.WriteLine($"{row.Name,-8} could not be played");
    for (int i = 0; i < row.Figures.Length && runs.Length > 0; i++)
    {
        var aimed = row.Figures[i];
        var all = runs.Select(run => run[i]);
        double figure = aimed.AtLeast ? all.Max() : all.Min();
        string aim = double.IsNaN(aimed.Aim) ? "" : $"{(aimed.AtLeast ? '>' : '<')} {aimed.Aim}";
        Console.WriteLine($"{row.Name,-8} {figure,10:0.##}  {aim,-6} {aimed.Verdict(figure),-8} {aimed.What}");
    }
}
return 0;

// Plays a row once in a process of its own; returns its figures, none if it has failed.
static double[] Run(Rows.Row row)
{
    string home = Directory.CreateTempSubdirectory("bench").FullName;
    try
    {
        using var process = Process.Start(new ProcessStartInfo(Environment.ProcessPath!, [PLAY, $"{Array.IndexOf(Rows.All, row)}"])
        {
            RedirectStandardOutput = true, Environment = { ["XDG_DATA_HOME"] = home },
        })!;
        string? answer = null;
        while (process.StandardOutput.ReadLine() is { } line)
            if (line.StartsWith(PLAY, StringComparison.Ordinal)) answer = line[PLAY.Length..];
        process.WaitForExit();
        return answer is null ? [] : [.. answer.Split(' ').Select(f => double.Parse(f, CultureInfo.InvariantCulture))];
    }
    finally
    {
        Directory.Delete(home, recursive: true);
    }
}

static partial class Program
{
    /// <summary>The argument with which the program starts itself to play one row. The line with the figures begins with it, too.</summary>
    const string PLAY = "--play";
}
