using System.Globalization;

namespace Tarnwel;

// The list of parties: their ids, which of them stay, and what the player does with them.
public static partial class GameStats
{
    /// <summary>
    /// Number of parties that are kept besides the favourites and those with which the slots go on; and of deleted ones whose ids
    /// the file remembers.
    /// </summary>
    const int LIMIT = 50;

    /// <summary>Seconds after a party's beginning that are tried for an id that is still free.</summary>
    const int ID_TRIES = 600;

    /// <summary>Characters of a random id, for the case that no date was free.</summary>
    const int CHANCE_ID = 12;

    /// <summary>Pattern of the dates that serve as ids. Dated and BeganAt rely on the places of its parts.</summary>
    const string ID = "yyyy-MM-dd_HH-mm-ss";

    /// <summary>Whether an id is a date. Such ids sort by age.</summary>
    static bool Dated(string id) => id?.Length == ID.Length && id[4] == '-' && id[10] == '_' && char.IsAsciiDigit(id[0]);

    /// <summary>The moment that a dated id names, as records have it.</summary>
    static string BeganAt(string id) => $"{id[..10]} {id[11..13]}:{id[14..16]}";

    /// <summary>
    /// Gives the copy of a party an id of its own, and a record of what had happened when its file was saved. Returns the id.
    /// </summary>
    /// <param name="id">The id that the copy still shares with the party.</param>
    /// <param name="file">Path of the copy.</param>
    public static string GiveTwinOwnId(string id, string file)
    {
        Load();
        bool dated = DateTime.TryParseExact(id, ID, CultureInfo.InvariantCulture, DateTimeStyles.None, out var began);
        string own = NewId(dated ? began : PlayerClock.Now);
        if (data.sessions.Find(s => s.id == id) is { } first && BriefOf(file) is { } party)
        {
            var twin = Json.Read<Session>(Json.Write(first));
            (twin.id, twin.sol, twin.time) = (own, party.day, party.statsTime);
            twin.events.RemoveAll(e => e.t > twin.time);
            data.sessions.Insert(data.sessions.IndexOf(first) + 1, twin);
            Flush();
        }
        Achievements.Copy(id, own);
        return own;
    }

    internal static string NewId(DateTime at)
    {
        for (int i = 0; i < ID_TRIES; i++)
        {
            string id = PlayerClock.Text(at.AddSeconds(i), ID);
            // The record of a party that bears a deleted one's id would be dropped from the file.
            bool deleted = data.gone.Contains(id) || deletedHere.Contains(id);
            if (!deleted && !data.sessions.Exists(s => s.id == id) && SaveGame.SlotFound(id) == 0) return id;
        }
#pragma warning disable RS0030 // The id only names files: nothing that is simulated depends on it.
        return Guid.NewGuid().ToString("N")[..CHANCE_ID];
#pragma warning restore RS0030
    }

    /// <summary>Deletes the oldest parties when there are too many.</summary>
    public static void TrimAll()
    {
        if (App.Batch || GameConfig.Snapshot) return;
        Load();
        var pinned = SaveGame.SlotParties;
        pinned.UnionWith(data.sessions.Where(static s => s.fav).Select(static s => s.id));
        string[] old = [.. NewestFirst().Where(id => !pinned.Contains(id)).Skip(LIMIT)];
        int before = data.sessions.Count;
        foreach (string id in old)
        {
            if (id == current?.id) continue;
            SaveGame.DropParty(id);
            deletedHere.Add(id);
            data.sessions.RemoveAll(s => s.id == id);
        }
        if (data.sessions.Count < before) Flush();
    }

    /// <summary>
    /// Returns the ids of all parties as they are listed, by their first saves. The ids are dates, too, but wrong ones if the
    /// machine's clock was wrong: only files that aren't on the list are put in by their ids.
    /// </summary>
    static List<string> NewestFirst()
    {
        List<string> ids = [.. data.sessions.Select(static s => s.id)];
        foreach (string id in PartyFiles())
        {
            if (ids.Contains(id)) continue;
            int at = ids.FindIndex(known => string.CompareOrdinal(known, id) < 0);
            ids.Insert(at < 0 ? ids.Count : at, id);
        }
        return ids;
    }

    static List<string> PartyFiles()
    {
        var found = new List<string>();
        try
        {
            for (int n = 1; n <= SaveGame.SLOTS; n++)
            {
                if (!Directory.Exists(SaveGame.SlotDir(n))) continue;
                foreach (string file in Directory.GetFiles(SaveGame.SlotDir(n), "*.json"))
                {
                    string name = Path.GetFileNameWithoutExtension(file);
                    if (Dated(name)) found.Add(name);
                }
            }
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Warn("Статистика: не перечесть записи — " + e.Message);
        }
        return found;
    }

    /// <summary>Deletes a party with its files, unless it is a favourite.</summary>
    public static void Remove(Session s)
    {
        Load();
        if (data.sessions.Contains(s)) Remove([s]);
    }

    /// <summary>Deletes parties with their files. Favourites stay.</summary>
    public static void Remove(ICollection<Session> list)
    {
        Load();
        var removed = data.sessions.FindAll(s => list.Contains(s) && !s.fav);
        foreach (var s in removed) SaveGame.DropParty(s.id);
        deletedHere.UnionWith(removed.Select(static s => s.id));
        if (current is { fav: false } && list.Contains(current)) current = null;
        if (removed.Count == 0) return;
        data.sessions.RemoveAll(removed.Contains);
        Flush();
    }

    public static void SetFav(Session s, bool on)
    {
        Load();
        if (s == null || s.fav == on) return;
        s.fav = on;
        Flush();
    }
}
