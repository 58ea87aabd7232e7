using System.Diagnostics;

namespace Tarnwel.Runner;

/// <summary>
/// A screen for a single process. Windows that share one take the focus from each other, and the game pauses then.
/// </summary>
sealed class VirtualScreen : IDisposable
{
    const string OPTIONS = "-displayfd 1 -screen 0 1280x720x24 -nolisten tcp -noreset";

    /// <summary>
    /// Runs the server until this program closes the input or ends, in whatever way. The server is asked to end, not killed: so
    /// it takes its socket away. Nobody else holds the output, which therefore ends if the server can't start.
    /// </summary>
    const string SCRIPT = "trap '' INT HUP; Xvfb \"$@\" & exec >&-; read; kill $!; wait";

    readonly Process server;

    /// <summary>The file with the pixels of the screen, for a <see cref="Photo"/>; null without a folder.</summary>
    public string PixelFile { get; }

    /// <summary>The value of DISPLAY for programs that are to appear here.</summary>
    public string Name { get; }

    /// <param name="folder">The place for the file with the pixels; null if nobody looks at them.</param>
    public VirtualScreen(string folder = null)
    {
        if (folder != null) PixelFile = Path.Combine(folder, "Xvfb_screen0");
        string[] options = folder == null ? [] : ["-fbdir", folder];
        server = Process.Start(new ProcessStartInfo("bash", ["-c", SCRIPT, "Xvfb", .. OPTIONS.Split(' '), .. options])
        {
            RedirectStandardInput = true, RedirectStandardOutput = true, RedirectStandardError = true,
        });
        server.BeginErrorReadLine();
        Name = ":" + (server.StandardOutput.ReadLine() ?? throw new IOException("The virtual screen did not start."));
    }

    public void Dispose()
    {
        server.StandardInput.Close();
        server.WaitForExit();
    }
}
