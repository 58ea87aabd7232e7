using System.ComponentModel;
using System.Diagnostics;
using System.Text;

namespace Tarnwel.Engine;

/// <summary>A program that this one started.</summary>
public sealed class ChildProcess : IDisposable
{
    static readonly UTF8Encoding utf8 = new(encoderShouldEmitUTF8Identifier: false);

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

    DataReceivedEventHandler Reader(Action<string> line)
    {
        reading.AddCount();
        return (_, e) =>
        {
            if (e.Data != null) SafeEvents.Each(line, e.Data);
            else reading.Signal();
        };
    }

    internal static ChildProcess? Start(string program, IEnumerable<string> arguments, string? folder,
        IReadOnlyDictionary<string, string>? environment, Action<string>? output, Action<string>? errors)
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
            Log.Warn($"{program}: {error.Message}");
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
    /// if it still runs. If a program that it started keeps the output open, that prolongs nothing.
    /// </summary>
    public bool WaitForEnd(int milliseconds)
    {
        var watch = Stopwatch.StartNew();
        if (!process.WaitForExit(milliseconds)) return false;
        reading.Wait(milliseconds < 0 ? milliseconds : (int)Math.Max(0, milliseconds - watch.ElapsedMilliseconds));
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
