namespace Tarnwel;

/// <summary>
/// Writes the player's files whole. One that couldn't be read may still be worth something, so it is kept under another
/// name before something new takes its place.
/// </summary>
static class PlayerFiles
{
    [Lasting(Because.PROGRAM)] static readonly HashSet<string> unread = [];

    /// <summary>Whatever is in this file outlives the next write to it.</summary>
    public static void Unread(string path)
    {
        lock (unread) unread.Add(path);
    }

    /// <summary>From any thread. Throws when that can't be done; the old file then stays.</summary>
    public static void Write(string path, string text)
    {
        lock (unread)
            if (unread.Contains(path)) Keep(path);
        SafeFile.Write(path, text);
    }

    /// <summary>Gives a file a name that the game never reads or writes, and answers it. Throws when that can't be done.</summary>
    public static string SetAside(string path)
    {
        string kept = FreeName(path);
        File.Move(path, kept);
        return kept;
    }

    static void Keep(string path)
    {
        if (File.Exists(path)) File.Copy(path, FreeName(path));
        unread.Remove(path);
    }

    static string FreeName(string path)
    {
        string kept = path + ".broken";
        for (int i = 2; File.Exists(kept); i++) kept = path + ".broken" + i;
        return kept;
    }
}
