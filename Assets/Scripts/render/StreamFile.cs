namespace Tarnwel;

/// <summary>
/// Files that ship beside the game's data. On a phone they lie packed in the program and are copied out once for each version.
/// </summary>
public static class StreamFile
{
    /// <summary>The paths that were asked for, by the files' names; null for a file that wasn't found.</summary>
    [Lasting(Because.CACHE)] internal static readonly Dictionary<string, string> known = [];

    /// <summary>Path of the file; null if this build doesn't have it, or it couldn't be copied out.</summary>
    public static string Path(string name)
    {
        if (!known.TryGetValue(name, out string path)) known[name] = path = Find(name);
        return path;
    }

    static string Find(string name)
    {
        string source = System.IO.Path.Combine(Folders.Streaming, name);
        if (App.Android) return CopyOut(name, source, App.Version);
        return File.Exists(source) ? source : null;
    }

    /// <summary>
    /// Copies a file out of the program, unless that was done already for this build: a stamp beside the copy names the build.
    /// </summary>
    internal static string CopyOut(string name, string source, string build)
    {
        string copy = System.IO.Path.Combine(Folders.Persistent, "stream", name), stamp = copy + ".build";
        try
        {
            if (File.Exists(copy) && File.Exists(stamp) && File.ReadAllText(stamp) == build) return copy;
            byte[] bytes = File.ReadAllBytes(source);
            SafeFile.Write(copy, bytes);
            SafeFile.Write(stamp, build);
            Log.Info($"Файл сборки {name}: скопирован из APK, {bytes.Length / 1024} КБ");
            return copy;
        }
        catch (Exception e) when (e is FileNotFoundException or DirectoryNotFoundException)
        {
            Log.Info($"Файл сборки {name}: нет в APK ({e.Message})");
        }
        catch (Exception e)
        {
            Log.Warn($"Файл сборки {name}: не скопирован — {e.Message}");
        }
        return null;
    }
}
