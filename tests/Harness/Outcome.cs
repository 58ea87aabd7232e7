namespace Tarnwel.Harness;

/// <summary>The result that a test process sends to the runner after each test.</summary>
sealed class Outcome
{
    /// <summary>Prefix of the lines that are for the runner: names of tests and results. Graphics drivers may print others.</summary>
    public const string MARK = "answer: ";

    public sealed record Failure(string Test, string Message, string Stack);

    /// <summary>
    /// Usually 1 or 0, as is Skipped. More are possible if the test is a table whose rows the framework couldn't list beforehand.
    /// </summary>
    public int Passed { get; set; }
    public int Skipped { get; set; }
    public List<Failure> Failures { get; init; } = [];
}
