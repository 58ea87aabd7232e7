namespace Tarnwel;

// Starting the program a second time.
public sealed partial class Sandbox
{
    /// <summary>Starts the test ground as a second copy of the game.</summary>
    public static void Launch()
    {
        if (World.IsSandbox) return;
        if (!File.Exists(LauncherMenu.ProgramPath)) Log.Warn($"Полигон: плеера рядом нет — {LauncherMenu.ProgramPath}");
        else if (!Start(["--polygon"])) Log.Warn($"Полигон не запустился: {LauncherMenu.ProgramPath}");
    }

    /// <summary>Starts the program again with the same launch keys, and ends this run.</summary>
    public void RestartWindow()
    {
        if (!File.Exists(LauncherMenu.ProgramPath)) return;
        if (Start(App.Args[1..])) App.Quit();
        else Log.Warn($"Полигон не перезапустился: {LauncherMenu.ProgramPath}");
    }

    static bool Start(string[] keys)
    {
        using var copy = LauncherMenu.StartCopy(keys);
        return copy != null;
    }
}
