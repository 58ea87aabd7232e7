namespace Tarnwel;

/// <summary>
/// Names of settings, as they lie in a file: those that developers have marked, or those that they have already seen.
/// </summary>
[Serializable]
sealed class FavFile
{
    public List<string> keys = [];

    /// <summary>
    /// Adds a file's keys to a set. Returns false if the file can't be read: that is logged, and the file is kept aside before
    /// anything is written over it.
    /// </summary>
    /// <param name="complaint">How the line in the log begins when the file can't be read.</param>
    /// <param name="renamed">Returns today's name of a key; null to take the keys as they are.</param>
    public static bool TryRead(string path, string complaint, HashSet<string> into, Func<string, string> renamed = null)
    {
        try
        {
            if (path == null || !File.Exists(path)) return true;
            var file = Json.Read<FavFile>(File.ReadAllText(path)) ?? throw new FormatException("файл пуст");
            foreach (string key in file.keys)
                if (!string.IsNullOrEmpty(key)) into.Add(renamed?.Invoke(key) ?? key);
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or FormatException)
        {
            PlayerFiles.KeepAtNextWrite(path);
            Log.Error(complaint + e.Message);
            return false;
        }
    }

    public static void Write(string path, string complaint, HashSet<string> set)
    {
        if (path == null) return;
        try
        {
            PlayerFiles.Write(path, Json.Write(new FavFile { keys = [.. set.Order(StringComparer.Ordinal)] }, pretty: true));
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Error(complaint + e.Message);
        }
    }
}
