using System.Text;

namespace Tarnwel;

/// <summary>Two runs with equal keys must stay equal: each regularly writes a fingerprint of its world.</summary>
sealed class TwinRun(World w)
{
    /// <summary>Zoom at which two runs can be watched side by side.</summary>
    const float ZOOM = 1.6f;

    /// <summary>Whether fingerprints are written, and whether the view is zoomed for watching.</summary>
    public bool twin, twinView;

    /// <summary>The last tick for which TwinTick has run.</summary>
    public int twinTick;

    /// <summary>Ticks between two fingerprints.</summary>
    public int twinEvery = 60;

    /// <summary>Tick that ends the run; −1 for none.</summary>
    public int twinQuit = -1;

    // For the leak test: at tick leakAt the run reloads with the saved party in the file leakPath. Static fields that still hold
    // something of the first world would change the second one's fingerprints.
    [Lasting(Because.LAUNCH_KEY)] public static string leakPath;
    [Lasting(Because.LAUNCH_KEY)] public static int leakAt = -1;
    [Lasting(Because.LAUNCH_KEY)] static bool leakUsed;

    public void TwinTick()
    {
        int tick = Dice.Tick;
        if (!twin || tick == twinTick) return;
        twinTick = tick;
        if (leakPath != null && !leakUsed && tick >= leakAt)
        {
            leakUsed = true;
            Log.Info($"Остатки: первый мир прожил {tick} тактов — поднимаем {leakPath}");
            SaveGame.ReadOnce = leakPath;
            Scenes.Reload();
            return;
        }
        if (tick == twinQuit && (leakPath == null || leakUsed)) App.Quit();
        if (twinView && !ZoomCore.IsManual) ZoomCore.SetManual(ZOOM);
        if (twinEvery < 2 || tick % twinEvery == 0) Print(w.Fingerprint(tick));
    }

    static void Print(string line)
    {
        line = "Отпечаток " + line;
        Log.Info(line);
        if (InputTape.PrintsPath is { } path) File.AppendAllText(path, line + "\n", new UTF8Encoding(false));
    }
}
