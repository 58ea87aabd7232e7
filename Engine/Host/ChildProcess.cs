using System.ComponentModel;
using System.Diagnostics;
using System.Text;

namespace Tarnwel.Engine;

/// <summary>A program that this one started.</summary>
public sealed class ChildProcess : IDisposable
{
    static readonly UTF8Encoding utf8 = new(encoderShouldEmitUTF8Identifier: false);

    /// <summary>How long the last lines may take to arrive after the program's end, in milliseconds.</summary>
    const int LAST_LINES_MS = 5000;

    readonly Process process;

    /// <summary>
    /// Counts the outputs that still have lines to come. One more count keeps it from reaching 0 before all is set up.
    /// </summary>
    readonly CountdownEvent reading = new(1);

    ChildProcess(ProcessStartInfo start, Action<string>? output, Action<string>? errors)
    {
        process = new Process { StartInfo = start };
        if (output != null) process.OutputDataReceived += Reader(output);
        if (errors != null) process.ErrorDataReceived += Reader(errors);
    }

    DataReceivedEventHandler Reader(Action<string> listener)
    {
        reading.AddCount();
        return (_, e) =>
        {
            if (e.Data != null) SafeEvents.Raise(listener, e.Data);
            else reading.Signal();
        };
    }

    /// <summary>Starts a program without a shell; null, with a warning in the log, when that fails.</summary>
    internal static ChildProcess? Start(string program, IEnumerable<string> arguments, string? folder,
        IReadOnlyDictionary<string, string>? environment, Action<string>? output, Action<string>? errors, string failure)
    {
        var start = new ProcessStartInfo(program, arguments)
        {
            WorkingDirectory = folder ?? "",
            CreateNoWindow = true,
            RedirectStandardOutput = output != null,
            RedirectStandardError = errors != null,
            StandardOutputEncoding = output != null ? utf8 : null,
            StandardErrorEncoding = errors != null ? utf8 : null,
        };
        foreach (var (name, value) in environment ?? new Dictionary<string, string>()) start.Environment[name] = value;

        var child = new ChildProcess(start, output, errors);
        try
        {
            child.process.Start();
        }
        catch (Exception error) when (error is Win32Exception or InvalidOperationException)
        {
            Log.Warn($"{failure}: {error.Message}");
            child.Dispose();
            return null;
        }
        if (output != null) child.process.BeginOutputReadLine();
        if (errors != null) child.process.BeginErrorReadLine();
        child.reading.Signal();
        return child;
    }

    public int Id => process.Id;
    public bool Ended => process.HasExited;

    /// <summary>Valid only once the program has ended.</summary>
    public int ExitCode => process.ExitCode;

    /// <summary>
    /// Waits until the program has ended and its last lines have come, for the given time at most (−1: for ever). Returns false
    /// if it still runs. A program that it started may keep the output open for longer; that is waited for only a moment.
    /// </summary>
    public bool WaitForEnd(int milliseconds)
    {
        // Asked to wait for ever, the system's own call would also wait until the output closes.
        int most = milliseconds < 0 ? int.MaxValue : milliseconds;
        var watch = Stopwatch.StartNew();
        if (!process.WaitForExit(most)) return false;
        reading.Wait((int)Math.Clamp(most - watch.ElapsedMilliseconds, 0, LAST_LINES_MS));
        return true;
    }

    /// <summary>Ends the program and all that it started.</summary>
    public void Kill()
    {
        if (!Ended) process.Kill(entireProcessTree: true);
    }

    /// <summary>Frees what this object holds; a program that still runs goes on.</summary>
    public void Dispose() => process.Dispose();
}
