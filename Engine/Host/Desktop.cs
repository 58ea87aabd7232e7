namespace Tarnwel.Engine;

/// <summary>The desktop around the program.</summary>
public static class Desktop
{
    public static string Clipboard { get; set; } = "";

    /// <summary>Opens an http or https address in the browser; others are refused.</summary>
    public static bool OpenUrl(string address) => false;
    public static bool OpenFolder(string path) => false;

    /// <summary>Starts a program without a shell. Its output comes line by line on threads of its own.</summary>
    public static ChildProcess? Start(string program, IEnumerable<string> arguments, string? folder = null,
        IReadOnlyDictionary<string, string>? environment = null, Action<string>? output = null, Action<string>? errors = null) => null;

    /// <summary>A native library by name; false when it isn't there.</summary>
    public static bool TryLoadLibrary(string name, out nint library) => global::System.Runtime.InteropServices.NativeLibrary.TryLoad(name, out library);
}

public sealed class ChildProcess : IDisposable
{
    public int Id => 0;
    public bool Ended => true;
    public int ExitCode => 0;
    public bool WaitForEnd(int milliseconds) => true;
    public void Kill() { }
    public void Dispose() { }
}
