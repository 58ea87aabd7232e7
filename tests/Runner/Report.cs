using System.Text.RegularExpressions;

namespace Tarnwel.Runner;

/// <summary>What came of a run: each failure in a few lines, then the count. A file has the failures in full.</summary>
sealed partial class Report
{
    const string FILE = "TestResults/failures.txt";

    /// <summary>Failures that are printed with their messages; of the others only the names.</summary>
    const int MOST_TOLD = 30;

    /// <summary>Maximum number of lines of a message, places in the code, and letters in a line that are printed.</summary>
    const int MESSAGE_LINES = 12, PLACES = 3, WIDTH = 220;

    /// <summary>Log is a path, or null for a failure of the run itself.</summary>
    readonly List<(Outcome.Failure Failure, string Log)> failures = [];
    int passed, skipped;

    /// <param name="log">Path of the log that the tests' process has written.</param>
    public void Add(Outcome outcome, string log)
    {
        lock (failures)
        {
            passed += outcome.Passed;
            skipped += outcome.Skipped;
            failures.AddRange(outcome.Failures.Select(failure => (failure, log)));
            // At once, so that a run that is cut off has still told something.
            if (outcome.Failures.Any()) File.AppendAllLines(FILE, outcome.Failures.Select(InFull));
        }
    }

    public void Fail(string what, string why) => failures.Add((new(what, why, ""), null));

    /// <summary>Prints the failures and the count. True when there is no failure.</summary>
    public bool Print()
    {
        failures.Sort((a, b) => string.CompareOrdinal(a.Failure.Test, b.Failure.Test));
        foreach (var (failure, log) in failures.Take(MOST_TOLD)) Tell(failure, log);
        foreach (var (failure, _) in failures.Skip(MOST_TOLD)) Console.WriteLine(Cut($"FAILED {failure.Test}"));
        if (failures.Count > 0)
        {
            File.WriteAllLines(FILE, failures.Select(f => InFull(f.Failure)));
            Console.WriteLine($"In full: {FILE}");
        }
        Console.WriteLine($"{passed} passed, {failures.Count} failed{(skipped > 0 ? $", {skipped} skipped" : "")}");
        return failures.Count == 0;
    }

    static void Tell(Outcome.Failure failure, string log)
    {
        Console.WriteLine(Cut($"FAILED {failure.Test}"));
        string message = failure.Message.Replace(Environment.CurrentDirectory + "/", "");
        foreach (string line in message.Split('\n', StringSplitOptions.RemoveEmptyEntries).Take(MESSAGE_LINES))
            Console.WriteLine(Cut($"    {line}"));
        var places = Place().Matches(failure.Stack ?? "")
            .Select(place => $"{place.Groups[1]}:{place.Groups[2]}").Distinct().Take(PLACES).ToList();
        if (places.Count > 0) Console.WriteLine($"    at {string.Join(" < ", places)}");
        if (log != null) Console.WriteLine($"    log: {log}");
        Console.WriteLine();
    }

    static string InFull(Outcome.Failure failure) => $"=== {failure.Test}\n{failure.Message}\n{failure.Stack}\n";

    static string Cut(string line) => line.Length <= WIDTH ? line : line[..WIDTH] + "…";

    [GeneratedRegex(@"([^/\s]+\.cs):line (\d+)")]
    private static partial Regex Place();
}
