namespace Tarnwel.Harness;

/// <summary>What a test process answers the runner when it has run a test.</summary>
sealed class Outcome
{
    /// <summary>Begins the lines that are answers; drivers print others.</summary>
    public const string MARK = "answer: ";

    public sealed record Failure(string Test, string Message, string Stack);

    public int Passed { get; set; }
    public int Skipped { get; set; }
    public List<Failure> Failures { get; init; } = [];
}
