using System.Diagnostics;

namespace Tarnwel.Runner;

/// <summary>
/// A screen for one test process. Windows that share one take the focus from each other, and the game pauses then.
/// </summary>
sealed class VirtualScreen : IDisposable
{
    const string KEYS = "-displayfd 1 -screen 0 1280x720x24 -nolisten tcp -noreset";

    readonly Process server = Process.Start(new ProcessStartInfo("Xvfb", KEYS)
    {
        RedirectStandardOutput = true, RedirectStandardError = true,
    });

    /// <summary>What DISPLAY must be.</summary>
    public string Name { get; }

    public VirtualScreen()
    {
        server.BeginErrorReadLine();
        Name = ":" + (server.StandardOutput.ReadLine() ?? throw new IOException("The virtual screen did not start."));
    }

    /// <summary>Asked to end, not killed: so it takes its socket away.</summary>
    public void Dispose()
    {
        Process.Start("bash", ["-c", $"kill {server.Id}"]).WaitForExit();
        server.WaitForExit();
    }
}
