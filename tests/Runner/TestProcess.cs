using System.Collections.Concurrent;
using System.Diagnostics;
using System.Text.Json;

namespace Tarnwel.Runner;

/// <summary>
/// A running test assembly, with a home, a screen and a log of its own. A test that hangs or crashes ends only this process.
/// </summary>
sealed class TestProcess : IDisposable
{
    /// <summary>
    /// Seconds of processor time after which a test counts as hanging; a busy machine doesn't make that come sooner.
    /// </summary>
    static readonly int LIMIT = Setting.Of("TEST_SECONDS", 400);

    /// <summary>A test that sleeps is given up after this many times the limit, by the clock.</summary>
    const int PATIENCE = 4;

    /// <summary>Milliseconds between two looks at the clock, and until a process that should end is killed.</summary>
    const int LOOK_MS = 500, EXIT_MS = 5000;

    /// <summary>Lines of the process's error output that a failure quotes: the first ones, which name the error.</summary>
    const int QUOTED_LINES = 8;

    static int started;

    readonly Process process;
    readonly VirtualScreen screen = new();
    readonly string home = Directory.CreateTempSubdirectory("tarnwel-tests").FullName;
    readonly BlockingCollection<string> answers = [];
    readonly ConcurrentQueue<string> complaints = [];
    string[] names;

    public string Suite { get; }
    public string LogFile { get; }
    public bool Ended => process.HasExited;

    /// <summary>The first lines of the process's error output since its last test began. A crash is told there.</summary>
    public string Complaint => string.Join('\n', complaints.Take(QUOTED_LINES));

    /// <summary>
    /// Names of the assembly's tests, by their numbers. The first question waits until the process tells them; null if it ended
    /// or hung before that.
    /// </summary>
    public string[] Names => names ??= Answer<string[]>(out _);

    public TestProcess(string suite)
    {
        Suite = suite;
        LogFile = $"TestResults/{suite}-{Interlocked.Increment(ref started)}.log";
        var start = new ProcessStartInfo(Environment.ProcessPath, [$"Build/{suite}/{suite}.dll", LogFile])
        {
            RedirectStandardInput = true, RedirectStandardOutput = true, RedirectStandardError = true,
            Environment = { ["TMPDIR"] = home, ["XDG_DATA_HOME"] = home, ["DISPLAY"] = screen.Name },
        };
        process = Process.Start(start);
        process.OutputDataReceived += (_, line) => Hear(line.Data);
        process.ErrorDataReceived += (_, line) => complaints.Enqueue(line.Data);
        process.BeginOutputReadLine();
        process.BeginErrorReadLine();
    }

    void Hear(string line)
    {
        if (line == null) answers.CompleteAdding();
        else if (line.StartsWith(Outcome.MARK, StringComparison.Ordinal)) answers.Add(line[Outcome.MARK.Length..]);
    }

    /// <param name="seconds">Processor seconds that the test took.</param>
    public Outcome Run(int number, string name, out double seconds)
    {
        seconds = 0;
        if (Names == null) return Failed("Its process did not start.");
        complaints.Clear();
        double before = Worked;
        try { process.StandardInput.WriteLine(number); }
        catch (IOException) { return Failed("Its process had ended before it."); }
        var outcome = Answer<Outcome>(out bool hung);
        seconds = Math.Max(0, Worked - before);
        return outcome ?? Failed(hung ? "It hangs, and was stopped." : $"It ended its process with code {process.ExitCode}.");

        Outcome Failed(string why) => new() { Failures = [new(name, $"{why}\n{Complaint}", "")] };
    }

    /// <summary>
    /// Waits for what the process tells next: the tests' names, or a result. Returns null if it has ended, or hangs and was
    /// stopped for that.
    /// </summary>
    T Answer<T>(out bool hung) where T : class
    {
        var clock = Stopwatch.StartNew();
        double before = Worked;
        hung = false;
        while (!hung && !answers.IsCompleted)
        {
            if (answers.TryTake(out string answer, LOOK_MS)) return JsonSerializer.Deserialize<T>(answer);
            hung = Worked - before > LIMIT || clock.Elapsed.TotalSeconds > LIMIT * PATIENCE;
        }
        End(hung ? 0 : EXIT_MS);
        return null;
    }

    /// <summary>Seconds of processor time that the process has used so far.</summary>
    double Worked
    {
        get
        {
            try { return process.TotalProcessorTime.TotalSeconds; }
            catch (Exception e) when (e is InvalidOperationException or System.ComponentModel.Win32Exception) { return 0; }
        }
    }

    void End(int graceMs)
    {
        if (!process.WaitForExit(graceMs)) process.Kill(entireProcessTree: true);
        process.WaitForExit(TimeSpan.FromMilliseconds(EXIT_MS));
    }

    public void Dispose()
    {
        if (!Ended) process.StandardInput.Close();
        End(EXIT_MS);
        screen.Dispose();
        Directory.Delete(home, recursive: true);
    }
}
