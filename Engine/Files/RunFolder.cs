namespace Tarnwel.Engine;

/// <summary>
/// Makes a temporary folder for one run of the program, in the user's cache. A lock file beside it is held as long as the run
/// lasts. Later runs delete folders whose lock nobody holds: those of runs that were killed.
/// </summary>
static class RunFolder
{
    const string LOCK = ".lock";
    const UnixFileMode OWNER = UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute;

    /// <summary>Returns the folder's path. On a full disk the folder isn't there yet: whoever writes a file creates it.</summary>
    public static string Make()
    {
        string home = Path.Combine(UserCache, App.Product), folder = Path.Combine(home, Path.GetRandomFileName());
        FileStream? held = null;
        try
        {
            MakePrivate(home);
            foreach (string file in Directory.GetFiles(home, "*" + LOCK)) ClearAbandoned(file);
            held = new(folder + LOCK, FileMode.CreateNew, FileAccess.Write, FileShare.None);
            MakePrivate(folder);
            return ForThisRun(folder, held);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return TempInstead(error.Message) is { } temp ? ForThisRun(temp, null) : ForThisRun(folder, held);
        }
    }

    /// <summary>Makes a folder among those of all users. It is private too, and nobody can guess its name. Null if that fails.</summary>
    /// <param name="reason">why the user's cache can't be used</param>
    static string? TempInstead(string reason)
    {
        try
        {
            string folder = Directory.CreateTempSubdirectory(App.Product).FullName;
            Log.Warn($"The user's cache can't be used, {folder} takes its place: {reason}");
            return folder;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warn($"There is no place for temporary files: {reason} {error.Message}");
            return null;
        }
    }

    /// <summary>Sees to it that a folder is deleted when the program ends, and returns its path.</summary>
    /// <param name="held">The folder's open lock file; null if it has none.</param>
    static string ForThisRun(string folder, FileStream? held)
    {
        AppDomain.CurrentDomain.ProcessExit += (_, _) =>
        {
            if (held is null) Clear(folder);
            else ClearLocked(folder, held);
        };
        return folder;
    }

    /// <summary>
    /// The user's own folder for temporary files. On Linux all users share one, so the user's cache takes its place.
    /// </summary>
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

    static void MakePrivate(string folder)
    {
        if (OperatingSystem.IsWindows()) Directory.CreateDirectory(folder);
        else Directory.CreateDirectory(folder, OWNER);
    }

    /// <summary>Deletes the folder that an earlier run left behind, given its lock file. Does nothing while that run goes on.</summary>
    static void ClearAbandoned(string file)
    {
        try
        {
            // Opening it fails while its run goes on.
            ClearLocked(file[..^LOCK.Length], new(file, FileMode.Open, FileAccess.Write, FileShare.None));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException) { }
    }

    /// <summary>Deletes a folder, and then its lock file, which Windows deletes only once it is closed.</summary>
    static void ClearLocked(string folder, FileStream held)
    {
        Clear(folder);
        held.Dispose();
        // A folder that couldn't be deleted keeps its lock file, by which the next run finds it.
        if (!Directory.Exists(folder)) Clear(folder + LOCK);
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
