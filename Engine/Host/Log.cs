namespace Tarnwel.Engine;

public enum LogLevel { Info, Warning, Error, Assert, Exception }

/// <summary>Lines for the terminal and for whoever listens. May be called on any thread.</summary>
public static class Log
{
    /// <summary>On the thread that logged: message, stack, level. Listeners may log again.</summary>
    public static event Action<string, string, LogLevel>? Written;

    public static void Info(string message) => Write(message, "", LogLevel.Info);
    public static void Warn(string message) => Write(message, "", LogLevel.Warning);
    public static void Error(string message) => Write(message, "", LogLevel.Error);
    public static void Exception(Exception error) => Write(error.GetType().Name + ": " + error.Message, error.StackTrace ?? "", LogLevel.Exception);

    /// <summary>Whether lines of a level carry the call stack.</summary>
    public static void KeepStacks(LogLevel level, bool keep) { }

    static void Write(string message, string stack, LogLevel level)
    {
        Console.WriteLine(message);
        Written?.Invoke(message, stack, level);
    }
}
