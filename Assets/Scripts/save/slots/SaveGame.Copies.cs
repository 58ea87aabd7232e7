namespace Tarnwel;

// Two copies of the game may play the same party, and neither knows how far the other has come.
public static partial class SaveGame
{
    /// <summary>When each party's file was written, as far as this run has seen.</summary>
    [Lasting(Because.PROGRAM)] static readonly Dictionary<string, DateTime> seen = [];

    /// <summary>What this run holds, or is about to read, is what lies there.</summary>
    static void See(string path) => seen[path] = File.GetLastWriteTimeUtc(path);

    /// <summary>A state that another copy has saved there outlives the next write.</summary>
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
