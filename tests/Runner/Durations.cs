using System.Collections.Concurrent;
using System.Globalization;

namespace Tarnwel.Runner;

/// <summary>
/// Seconds of processor time that each test took when it last ran on this machine; the file has the slowest first.
/// </summary>
sealed class Durations
{
    const string FILE = "Build/test-seconds.tsv";

    /// <summary>Seconds for a test that hasn't run yet.</summary>
    const double UNKNOWN = 1;

    readonly ConcurrentDictionary<string, double> seconds = new();

    public Durations()
    {
        foreach (string line in File.Exists(FILE) ? File.ReadLines(FILE) : [])
            if (line.Split('\t', 2) is [var number, var name] &&
                double.TryParse(number, CultureInfo.InvariantCulture, out double took))
                seconds[name] = took;
    }

    public double this[string test]
    {
        get => seconds.GetValueOrDefault(test, UNKNOWN);
        set => seconds[test] = value;
    }

    public void Save() =>
        File.WriteAllLines(FILE, seconds.OrderByDescending(test => test.Value).Select(test => $"{test.Value:0.00}\t{test.Key}"));
}
