using System.Collections.Concurrent;

namespace Tarnwel.Runner;

/// <summary>
/// A queue of tests, the longest of a suite first, from which each process takes the next when it is free: so all end at about
/// the same time, whatever the tests are and however busy the machine is.
/// </summary>
sealed class Run(Report report) : IDisposable
{
    /// <summary>Maximum number of processes when only some tests are asked for.</summary>
    const int FEW = 2;

    /// <summary>Seconds of work for which it pays to start one more process.</summary>
    const int SECONDS_A_PROCESS = 10;

    /// <summary>A match starts two more copies of the game, so one in every process would slow all of them down.</summary>
    const string MATCH = "Net.MatchTests.";
    const int MATCHES_AT_ONCE = 5;

    static readonly string[] SUITES = ["Game.Tests", "Engine.Tests"];

    sealed record Test(string Suite, int Number, string Name);

    readonly Durations durations = new();
    readonly List<TestProcess> idle = [];

    /// <summary>Runs the tests that have one of the words in their full name, or all when there are no words.</summary>
    public void Tests(string[] words)
    {
        var tests = List();
        foreach (string word in words)
            if (!tests.Exists(test => Has(test, word))) report.Fail(word, "No test has this in its name.");
        if (words.Length > 0) tests.RemoveAll(test => !words.Any(word => Has(test, word)));

        var order = tests.OrderBy(test => Array.IndexOf(SUITES, test.Suite)).ThenByDescending(test => durations[test.Name])
            .ToLookup(test => Has(test, MATCH));
        ConcurrentQueue<Test> matches = new(order[true]), others = new(order[false]);
        int most = Setting.Of("TEST_PROCESSES", words.Length > 0 ? FEW : Environment.ProcessorCount);
        int count = Math.Min(most, 1 + (int)(tests.Sum(test => durations[test.Name]) / SECONDS_A_PROCESS));
        Task.WaitAll(Enumerable.Range(0, count)
            .Select(lane => Task.Factory.StartNew(() => Lane(lane), TaskCreationOptions.LongRunning)));
        durations.Save();

        void Lane(int number)
        {
            if (number < MATCHES_AT_ONCE) Work(matches);
            Work(others);
        }
    }

    static bool Has(Test test, string word) => test.Name.Contains(word, StringComparison.OrdinalIgnoreCase);

    List<Test> List()
    {
        idle.AddRange(SUITES.Select(suite => new TestProcess(suite)));
        foreach (var process in idle)
            if (process.Names is not { Length: > 0 }) report.Fail(process.Suite, $"It names no tests. {process.Complaint}");
        return [.. idle.SelectMany(process => (process.Names ?? []).Select((name, i) => new Test(process.Suite, i, name)))];
    }

    void Work(ConcurrentQueue<Test> queue)
    {
        while (queue.TryDequeue(out var test))
        {
            var process = Take(test.Suite);
            var outcome = process.Run(test.Number, test.Name, out double seconds);
            durations[test.Name] = seconds;
            report.Add(outcome, process.LogFile);
            if (process.Ended) process.Dispose();
            else lock (idle) idle.Add(process);
        }
    }

    TestProcess Take(string suite)
    {
        lock (idle)
        {
            var process = idle.FindLast(p => p.Suite == suite) ?? new(suite);
            idle.Remove(process);
            return process;
        }
    }

    public void Dispose() => Parallel.ForEach(idle, process => process.Dispose());
}
