namespace Tarnwel;

/// <summary>
/// A developer may prepare a newer build while he plays the one in "Build/Tarnwel". When the game ends, it leaves a script
/// behind that puts the new one in its place.
/// </summary>
public static class BuildParcel
{
    /// <summary>Whether a newer build is ready.</summary>
    public static bool Waiting => Script(out _, out string ready) != null && File.Exists(ready);

    [OnStart(SceneStart.Before)]
    static void Boot()
    {
        if (!App.Batch && Script(out _, out _) != null) App.Quitting += Send;
    }

    /// <summary>
    /// The script that swaps the builds; null if it is missing, or if this isn't the project's own copy of the game.
    /// </summary>
    /// <param name="ready">The file that says that the newer build is whole.</param>
    public static string Script(out string build, out string ready)
    {
        static string Full(string folder) => Path.TrimEndingDirectorySeparator(Path.GetFullPath(folder));
        build = ready = null;
        if (GameConfig.Project is not { } project) return null;
        build = Path.Combine(project, "Build");
        string running = Full(Path.Combine(Folders.Data, ".."));
        if (!running.Equals(Full(Path.Combine(build, "Tarnwel")), StringComparison.OrdinalIgnoreCase)) return null;
        ready = Path.Combine(build, "Tarnwel_next.ready");
        string script = Path.Combine(project, "tools", "swap_build.sh");
        return File.Exists(script) ? script : null;
    }

    /// <summary>Starts the script that puts a newer build in place once the game has ended; does nothing if none is ready.</summary>
    public static void Send()
    {
        if (Script(out string build, out string ready) is not { } script || !File.Exists(ready)) return;
        using var swap = Desktop.Start("bash", [script, build, $"{Environment.ProcessId}"], build);
        if (swap != null) Log.Info("Посылка сборки: встанет после выхода");
        else Log.Warn("Посылка сборки: скрипт не запустился — " + script);
    }
}
