using System.Diagnostics;
using System.Runtime.CompilerServices;

namespace Tarnwel.Engine;

/// <summary>Writes lines to the terminal and to all listeners. May be called on any thread.</summary>
public static class Log
{
    /// <summary>
    /// The stack is written from the caller on, skipping the logger's own two methods, so these must not be inlined.
    /// </summary>
    const MethodImplOptions OWN_FRAME = MethodImplOptions.NoInlining;

    /// <summary>
    /// Whether listeners get the call stack with a line, for each level; the terminal shows only that of exceptions. Looking it
    /// up takes longer than the line itself, so Info and Warning go without.
    /// </summary>
    static readonly bool[] keepsStack = [false, false, true, true];

    /// <summary>
    /// Raised for every line, on the thread that logged it, with message, stack (empty if not kept) and level. Listeners may log
    /// again.
    /// </summary>
    public static event Action<string, string, LogLevel>? Written;

    [MethodImpl(OWN_FRAME)]
    public static void Info(string message) => Write(message, LogLevel.Info);

    [MethodImpl(OWN_FRAME)]
    public static void Warn(string message) => Write(message, LogLevel.Warning);

    [MethodImpl(OWN_FRAME)]
    public static void Error(string message) => Write(message, LogLevel.Error);

    public static void Exception(Exception error) =>
        Write(
            $"{error.GetType().Name}: {error.Message}",
            keepsStack[(int)LogLevel.Exception] ? StackOf(error) : "", LogLevel.Exception);

    /// <summary>Whether lines of a level carry the call stack. At first only errors and worse do.</summary>
    public static void KeepStacks(LogLevel level, bool keep) => keepsStack[(int)level] = keep;

    static string StackOf(Exception error) =>
        error.InnerException is { } cause
            ? $"{error.StackTrace}\n{cause.GetType().Name}: {cause.Message}\n{StackOf(cause)}"
            : error.StackTrace ?? "";

    [MethodImpl(OWN_FRAME)]
    static void Write(string message, LogLevel level)
    {
        bool keeps = keepsStack[(int)level];
        Write(message, keeps ? new StackTrace(skipFrames: 2, fNeedFileInfo: true).ToString().TrimEnd() : "", level);
    }

    static void Write(string message, string stack, LogLevel level)
    {
        Say(level >= LogLevel.Error ? Console.Error : Console.Out,
            level == LogLevel.Exception && stack != "" ? message + "\n" + stack : message);
        foreach (var listener in Delegate.EnumerateInvocationList(Written))
        {
            try { listener(message, stack, level); }
            catch (Exception error) { Say(Console.Error, error.ToString()); }
        }
    }

    /// <summary>
    /// Writes to the terminal. If that fails, because it was closed or its output fills a disk, the program goes on.
    /// </summary>
    static void Say(TextWriter terminal, string line)
    {
        try { terminal.WriteLine(line); }
        catch (IOException) { }
    }
}
