namespace Tarnwel;

/// <summary>
/// Names of settings, as they lie in a file: those that developers have marked, or those that they have already seen.
/// </summary>
[Serializable]
sealed class FavFile
{
    public List<string> keys = [];

    /// <summary>The keys in each file when it was last read or written. What differs from them has been changed here.</summary>
    [Lasting(Because.SETTING)] static readonly Dictionary<string, HashSet<string>> known = [];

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
            known[path] = [.. into];
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or FormatException)
        {
            PlayerFiles.KeepAtNextWrite(path);
            Log.Error(complaint + e.Message);
            return false;
        }
    }

    /// <summary>
    /// Writes a set into its file. What another copy of the game has added or removed there meanwhile is first added to the set,
    /// or removed from it.
    /// </summary>
    public static void Write(string path, string complaint, HashSet<string> set, Func<string, string> renamed = null)
    {
        if (path == null) return;
        try
        {
            TakeOthers(path, complaint, set, renamed);
            PlayerFiles.Write(path, Json.Write(new FavFile { keys = [.. set.Order(StringComparer.Ordinal)] }, pretty: true));
            known[path] = [.. set];
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Error(complaint + e.Message);
        }
    }

    static void TakeOthers(string path, string complaint, HashSet<string> set, Func<string, string> renamed)
    {
        if (!known.TryGetValue(path, out var before) || !File.Exists(path)) return;
        HashSet<string> there = [];
        if (!TryRead(path, complaint, there, renamed)) return;
        string[] added = [.. set.Except(before)], removed = [.. before.Except(set)];
        set.Clear();
        set.UnionWith(there.Except(removed).Concat(added));
    }
}
