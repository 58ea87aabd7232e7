namespace Tarnwel.Engine;

/// <summary>
/// A folder that one run of the program has for itself, among the user's own passing files. A lock beside it is held as long as
/// the run lasts; a later run that finds it loose clears away what a killed one has left.
/// </summary>
static class RunFolder
{
    const string LOCK = ".lock";
    const UnixFileMode OWNER = UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute;

    public static string Make()
    {
        try
        {
            string home = Path.Combine(UserCache, App.Product), folder = Path.Combine(home, Path.GetRandomFileName());
            MakeOwn(home);
            foreach (string left in Directory.GetFiles(home, "*" + LOCK)) ClearLeft(left);
            var held = new FileStream(folder + LOCK, FileMode.CreateNew, FileAccess.Write, FileShare.None);
            MakeOwn(folder);
            return ForThisRun(folder, held);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // For its owner alone, too, under a name that nobody could guess.
            string folder = Directory.CreateTempSubdirectory(App.Product).FullName;
            Log.Warn($"The user's cache can't be used, {folder} takes its place: {error.Message}");
            return ForThisRun(folder, null);
        }
    }

    static string ForThisRun(string folder, FileStream? held)
    {
        AppDomain.CurrentDomain.ProcessExit += (_, _) =>
        {
            Clear(folder);
            if (held is null) return;
            Clear(held.Name);
            held.Dispose();
        };
        return folder;
    }

    /// <summary>Other systems give every user temporary files of his own.</summary>
    static string UserCache
    {
        get
        {
            if (!OperatingSystem.IsLinux()) return Path.GetTempPath();
            string? named = Environment.GetEnvironmentVariable("XDG_CACHE_HOME");
            return Path.IsPathRooted(named) ? named
                : Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.UserProfile), ".cache");
        }
    }

    static void MakeOwn(string folder)
    {
        if (OperatingSystem.IsWindows()) Directory.CreateDirectory(folder);
        else Directory.CreateDirectory(folder, OWNER);
    }

    static void ClearLeft(string file)
    {
        try
        {
            // Refused while its run goes on.
            using var loose = new FileStream(file, FileMode.Open, FileAccess.Write, FileShare.None);
            Clear(file[..^LOCK.Length]);
            Clear(file);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException) { }
    }

    static void Clear(string path)
    {
        try
        {
            if (Directory.Exists(path)) Directory.Delete(path, recursive: true);
            else File.Delete(path);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException) { /* The next run tries again. */ }
    }
}
