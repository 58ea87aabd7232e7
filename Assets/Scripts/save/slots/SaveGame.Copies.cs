namespace Tarnwel;

// Two copies of the game may play the same party, and neither knows how far the other has come.
public static partial class SaveGame
{
    /// <summary>When each party's file was last written, as far as this run knows, and a hash of its text.</summary>
    [Lasting(Because.PROGRAM)] static readonly Dictionary<string, (DateTime At, int Hash)> seen = [];

    /// <summary>The party that another copy of the game plays on, and its file's seconds of play when the two parted.</summary>
    [Lasting(Because.PROGRAM)] static (string Id, float Time) theirs;

    /// <summary>Notes that this run knows what is in a file now.</summary>
    static void RememberContent(string path, string text) => seen[path] = (File.GetLastWriteTimeUtc(path), text.GetHashCode());

    /// <summary>
    /// Makes the party in play one of its own if another copy of the game has written its file: both then go on, and both are in
    /// the list of parties.
    /// </summary>
    static void SplitFromOtherCopies(SaveData data)
    {
        string path = PartyPath(GameStats.PartyId);
        if (!File.Exists(path) || !WrittenByOthers(path)) return;
        theirs = (GameStats.PartyId, GameStats.TimeIn(path));
        data.world.statsId = GameStats.SplitOff(theirs.Time);
        Log.Warn($"Сохранение: партию {theirs.Id} записала и другая копия игры — здешняя идёт дальше как {data.world.statsId}");
    }

    /// <summary>The time alone doesn't tell: on some disks it shifts with daylight saving.</summary>
    static bool WrittenByOthers(string path)
    {
        if (!seen.TryGetValue(path, out var known)) return true;
        return known.At != File.GetLastWriteTimeUtc(path) && ReadPatiently(path).GetHashCode() != known.Hash;
    }

    /// <summary>
    /// Whether a slot that goes on with one party shall go on with another that is being saved. Of two that have parted it keeps
    /// the one that was played for longer.
    /// </summary>
    /// <param name="id">The party that is being saved.</param>
    /// <param name="last">The party with which the slot goes on until now.</param>
    static bool TakesSlot(string id, string last) => last != id && !(last == theirs.Id && GameStats.PlayTime < theirs.Time);

    /// <param name="own">Whether it is the party's own file, of which the last state is kept as a spare.</param>
    static void WriteParty(string path, string text, bool own)
    {
        PlayerFiles.Write(path, text, spare: own);
        RememberContent(path, text);
    }
}
