using System.Globalization;

namespace Tarnwel;

// stats.json: read once in a run, mended where older versions have left it otherwise, and written whole.
public static partial class GameStats
{
    const string FILE = "stats.json";

    static string FilePath => Path.Combine(Folders.Persistent, FILE);

    /// <summary>Where developers' runs once kept the file; null in the shipped game and in a mere copy of the project.</summary>
    static string OldPath =>
        GameConfig.Project == null || GameConfig.Snapshot ? null : Path.Combine(GameConfig.Project, "settings", FILE);

    static void Load()
    {
        if (loaded == FilePath) return;
        (loaded, data) = (FilePath, PlayerFiles.Read<FileData>(FilePath, "Статистика") ?? new());
        Absorb();
        Recode();
        RenameOld();
        TakeInFiles();
    }

    /// <summary>
    /// Adds the parties that are on the disk and not in the list: the player has lost stats.json, or brought party files from
    /// elsewhere. They count as favourites, which are never deleted, since nobody knows which of them were before.
    /// </summary>
    static void TakeInFiles()
    {
        if (!On) return;
        // The ids have the list's order, so an id's place here is that of its party in the list.
        var ids = NewestFirst();
        for (int at = 0; at < ids.Count; at++)
        {
            string id = ids[at];
            if (data.sessions.Exists(s => s.id == id)) continue;
            if (data.gone.Contains(id) || BriefOf(SaveGame.PartyPath(id)) is not { } party) ids.RemoveAt(at--);
            else
            {
                Session found = new() { id = id, started = BeganAt(id), fav = true, sol = party.day, time = party.statsTime };
                data.sessions.Insert(at, found);
            }
        }
    }

    static Brief.World BriefOf(string path)
    {
        try
        {
            return Json.Read<Brief>(File.ReadAllText(path))?.world;
        }
        catch (Exception e) when (e is FormatException or IOException or UnauthorizedAccessException)
        {
            return null;
        }
    }

    /// <summary>Seconds for which the party in a file had been played; 0 if the file doesn't tell.</summary>
    internal static float TimeIn(string path) => BriefOf(path)?.statsTime ?? 0;

    static FileData Read(string path) => Json.Read<FileData>(File.ReadAllText(path)) ?? new();

    /// <param name="inPlay">true if play goes on, so that nobody waits for the disk</param>
    static void Flush(bool inPlay = false)
    {
        string path = FilePath;
        string[] deleted = [.. deletedHere];
        string playing = PartyId;
        PlayerFiles.Put(path, data.Copy(), inPlay, (ours, theirs) => Join(ours, theirs, deleted, playing),
            e => Log.Error($"Статистика: не записать {path}: {e.Message}"));
    }

    /// <summary>
    /// Adds the parties that another copy of the game has written. If both know a party, the record that has gone further stays.
    /// A party that either copy has deleted doesn't come back, unless it is played here.
    /// </summary>
    /// <param name="deleted">Ids of the parties that this copy has deleted.</param>
    /// <param name="playing">Id of the party that is played here.</param>
    static void Join(FileData ours, FileData theirs, string[] deleted, string playing)
    {
        ours.gone = [.. theirs.gone.Union(deleted).Where(id => id != playing).TakeLast(LIMIT)];
        ours.sessions.RemoveAll(s => ours.gone.Contains(s.id));
        foreach (var s in theirs.sessions.FindAll(s => !ours.gone.Contains(s.id)))
        {
            int at = ours.sessions.FindIndex(known => known.id == s.id);
            if (at >= 0 && s.time > ours.sessions[at].time) ours.sessions[at] = s;
            if (at >= 0) continue;
            at = ours.sessions.FindIndex(known => string.CompareOrdinal(known.started, s.started) < 0);
            ours.sessions.Insert(at < 0 ? ours.sessions.Count : at, s);
        }
    }

    /// <summary>Moves the parties of the old file to the others, once.</summary>
    static void Absorb()
    {
        string old = OldPath;
        if (App.Batch || !File.Exists(old)) return;
        try
        {
            foreach (var s in Read(old).sessions)
                if (!data.sessions.Exists(known => known.id == s.id)) data.sessions.Add(s);
            data.sessions = [.. data.sessions.OrderByDescending(static s => s.started, StringComparer.Ordinal)];
            PlayerFiles.Write(FilePath, Json.Write(data, pretty: true));
            File.Delete(old);
            Log.Info($"Статистика: партии из {old} влиты в {FilePath}");
        }
        catch (Exception e)
        {
            Log.Error($"Статистика: не влить {old}: {e.Message}");
        }
    }

    /// <summary>
    /// Renames parties of older versions: they were numbered, but now each is called after the moment when it began.
    /// </summary>
    static void RenameOld()
    {
        if (App.Batch || GameConfig.Snapshot) return;
        bool changed = false;
        foreach (var s in data.sessions)
        {
            if (Dated(s.id)) continue;
            string id = NewId(BeginOf(s));
            SaveGame.RenameParty(s.id, id);
            Achievements.Copy(s.id, id);
            renamed[s.id] = id;
            // Or else Join might take the party in again under its old id.
            deletedHere.Add(s.id);
            s.id = id;
            changed = true;
        }
        try
        {
            for (int slot = 1; slot <= SaveGame.SLOTS; slot++) RenameLoose(slot);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Warn("Статистика: не переименовать прежние записи — " + e.Message);
        }
        if (!changed) return;
        Flush();
        Log.Info("Статистика: номера партий — теперь даты начала");
    }

    static DateTime BeginOf(Session s)
    {
        var culture = CultureInfo.InvariantCulture;
        if (DateTime.TryParseExact(s.started, PlayerClock.TO_MINUTES, culture, DateTimeStyles.None, out var began)) return began;
        string party = SaveGame.PartyPath(s.id);
        return File.Exists(party) ? File.GetCreationTime(party) : PlayerClock.Now;
    }

    /// <summary>
    /// Renames party files that aren't called after a date. One that the player has renamed gets its own name back, and a copy
    /// that he has made beside the party a new one.
    /// </summary>
    static void RenameLoose(int slot)
    {
        string folder = SaveGame.SlotDir(slot);
        if (!Directory.Exists(folder)) return;
        foreach (string file in Directory.GetFiles(folder, "*.json"))
        {
            string name = Path.GetFileNameWithoutExtension(file);
            // No party's name has a dot. A developer's second copy of a save has one.
            if (Dated(name) || name.Contains('.')) continue;
            string own = BriefOf(file)?.statsId;
            int ownSlot = SaveGame.SlotFound(own);
            bool missing = Dated(own) && !SaveGame.HasParty(own) && (ownSlot == 0 || ownSlot == slot);
            SaveGame.RenameParty(name, missing ? own : NewId(File.GetCreationTime(file)), inside: own);
        }
    }
}
