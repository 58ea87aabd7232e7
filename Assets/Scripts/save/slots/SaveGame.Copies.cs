namespace Tarnwel;

// Two copies of the game may play the same party, and neither knows how far the other has come.
public static partial class SaveGame
{
    /// <summary>When each party's file was last written, as far as this run knows.</summary>
    [Lasting(Because.PROGRAM)] static readonly Dictionary<string, DateTime> seen = [];

    /// <summary>Notes that this run knows what is in a file now.</summary>
    static void See(string path) => seen[path] = File.GetLastWriteTimeUtc(path);

    /// <summary>
    /// If another copy of the game has written this file, makes the next write keep that state under another name.
    /// </summary>
    static void KeepOthers(string path)
    {
        if (!File.Exists(path) || seen.TryGetValue(path, out var at) && at == File.GetLastWriteTimeUtc(path)) return;
        Log.Warn($"Сохранение: эту партию записала и другая копия игры — её запись откладывается ({path})");
        PlayerFiles.Unread(path);
        See(path);
    }

    static void WriteParty(string path, string text, bool own)
    {
        if (own) KeepOthers(path);
        PlayerFiles.Write(path, text, spare: own);
        See(path);
    }
}
