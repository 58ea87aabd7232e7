using System.Diagnostics;

namespace Tarnwel.Runner;

/// <summary>
/// A screen for a single process. Windows that share one take the focus from each other, and the game pauses then.
/// </summary>
sealed class VirtualScreen : IDisposable
{
    const string OPTIONS = "-displayfd 1 -screen 0 1280x720x24 -nolisten tcp -noreset";

    readonly Process server;

    /// <summary>The file with the pixels of the screen, for a <see cref="Photo"/>; null without a folder.</summary>
    public string PixelFile { get; }

    /// <summary>The value of DISPLAY for programs that are to appear here.</summary>
    public string Name { get; }

    /// <param name="folder">The place for the file with the pixels; null if nobody looks at them.</param>
    public VirtualScreen(string folder = null)
    {
        if (folder != null) PixelFile = Path.Combine(folder, "Xvfb_screen0");
        server = Process.Start(new ProcessStartInfo("Xvfb", folder == null ? OPTIONS : $"{OPTIONS} -fbdir {folder}")
        {
            RedirectStandardOutput = true, RedirectStandardError = true,
        });
        server.BeginErrorReadLine();
        Name = ":" + (server.StandardOutput.ReadLine() ?? throw new IOException("The virtual screen did not start."));
    }

    public void Dispose()
    {
        // Asked to end, not killed: so it takes its socket away.
        Process.Start("bash", ["-c", $"kill {server.Id}"]).WaitForExit();
        server.WaitForExit();
    }
}
