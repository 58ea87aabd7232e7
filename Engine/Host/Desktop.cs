using static SDL.SDL3;

namespace Tarnwel.Engine;

/// <summary>The desktop around the program, which a run without a window leaves alone; and other programs.</summary>
public static class Desktop
{
    static string ownClipboard = "";

    /// <summary>The text on the clipboard. Without a window it is seen by this program alone.</summary>
    public static string Clipboard
    {
        get => Window.IsOpen ? SDL_GetClipboardText() ?? "" : ownClipboard;
        set
        {
            ownClipboard = value;
            if (Window.IsOpen) SDL_SetClipboardText(value);
        }
    }

    /// <summary>Opens an http or https address in the browser; others are refused.</summary>
    public static bool OpenUrl(string address) =>
        Uri.TryCreate(address, UriKind.Absolute, out var uri)
            && (uri.Scheme == Uri.UriSchemeHttp || uri.Scheme == Uri.UriSchemeHttps) && Open(uri);

    /// <summary>Shows a folder in the system's file browser.</summary>
    public static bool OpenFolder(string path) => Directory.Exists(path) && Open(new Uri(Path.GetFullPath(path)));

    /// <summary>Hands a file to the program that the system opens such files with.</summary>
    public static bool OpenFile(string path) => File.Exists(path) && Open(new Uri(Path.GetFullPath(path)));

    static bool Open(Uri uri) => !App.Batch && SDL_OpenURL(uri.AbsoluteUri);

    /// <summary>
    /// Starts a program without a shell. Its output comes line by line on threads of its own. Null, with a warning in the
    /// log, when it can't be started.
    /// </summary>
    /// <param name="failure">What the warning says in front of the error; null for the program's path.</param>
    public static ChildProcess? Start(string program, IEnumerable<string> arguments, string? folder = null,
        IReadOnlyDictionary<string, string>? environment = null, Action<string>? output = null, Action<string>? errors = null,
        string? failure = null) =>
        ChildProcess.Start(program, arguments, folder, environment, output, errors, failure ?? program);
}
