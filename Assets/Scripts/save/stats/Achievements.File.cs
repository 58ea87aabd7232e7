namespace Tarnwel;

// achievements.json: all that the player has ever got, and how far each party was at its last save.
public static partial class Achievements
{
    /// <summary>Number of parties that are kept; more if more can still be played on.</summary>
    const int LIMIT = 50;

    /// <summary>An achievement that was earned.</summary>
    [Serializable]
    public sealed class Got
    {
        public string id = "";

        /// <summary>When the achievement was earned, by the player's own clock.</summary>
        public string at = "";
    }

    /// <summary>What a party has counted and earned.</summary>
    [Serializable]
    public sealed class Party
    {
        /// <summary>Grams by which a sum of many small parts may fall short of a whole number.</summary>
        const float SHORT = 0.005f;

        public string id = "";

        /// <summary>Creatures killed by anybody.</summary>
        [AnySize] public int kills;

        /// <summary>Grams that the players' beams have put into things.</summary>
        [AnySize] public float grams;

        /// <summary>Planks of memory that were found, and blood nights that the party has lived through.</summary>
        public int planks, redNights;

        /// <summary>True if a robot has been broken since dusk.</summary>
        public bool robotLost;

        /// <summary>Keys of the biomes that the party has been in, and of those whose air it could breathe.</summary>
        public List<string> biomes = [], oxygen = [];

        /// <summary>Numbers, in the bestiary, of the creatures that the party has met.</summary>
        public List<int> kinds = [];
        public List<Got> got = [];

        internal int WholeGrams => Maths.FloorInt(grams + SHORT);

        public Party Copy() => new()
        {
            id = id, kills = kills, grams = grams, planks = planks, redNights = redNights, robotLost = robotLost,
            biomes = [.. biomes], oxygen = [.. oxygen], kinds = [.. kinds], got = [.. got],
        };
    }

    [Serializable]
    public sealed class FileData
    {
        /// <summary>The achievements of all parties, each with the time at which one first earned it.</summary>
        public List<Got> got = [];
        public List<Party> parties = [];

        public FileData Copy() => new() { got = [.. got], parties = parties.ConvertAll(static party => party.Copy()) };
    }

    [Lasting(Because.PROGRAM)] static FileData data;

    public static string FilePath => Path.Combine(Folders.Persistent, "achievements.json");

    static FileData Data => data ??= PlayerFiles.Read<FileData>(FilePath, "Достижения") ?? new();

    /// <summary>Called when a party was saved, or a network guest leaves it: keeps what it has earned.</summary>
    public static void Saved(bool inPlay)
    {
        if (live?.id != GameStats.PartyId) return;
        var parties = Data.parties;
        parties.RemoveAll(static party => party.id == live.id);
        parties.Add(live.Copy());
        Trim(Data, Playable);
        Flush(inPlay);
    }

    /// <summary>Notes for a party with a new id what another one has counted and earned.</summary>
    public static void Copy(string from, string to)
    {
        if (Data.parties.Find(party => party.id == from)?.Copy() is not { } copy) return;
        copy.id = to;
        Data.parties.Add(copy);
        Flush(inPlay: false);
    }

    /// <summary>Writes the file. A developer's run earns the player nothing and writes none.</summary>
    /// <param name="inPlay">true if play goes on, so that nobody waits for the disk</param>
    static void Flush(bool inPlay)
    {
        if (App.Batch || GameConfig.Snapshot || SaveGame.DebugRun) return;
        string path = FilePath, playing = live?.id;
        string[] playable = Playable;
        PlayerFiles.Put(path, Data.Copy(), inPlay, (ours, theirs) => Join(ours, theirs, playing, playable),
            e => Log.Error($"Достижения: не записать {path}: {e.Message}"));
    }

    /// <summary>
    /// Adds what another copy of the game has written. What was once earned stays earned, and this copy changes only the party
    /// that it plays.
    /// </summary>
    static void Join(FileData ours, FileData theirs, string playing, string[] playable)
    {
        ours.got.AddRange(theirs.got.FindAll(got => !Holds(ours.got, got.id)));
        ours.parties.RemoveAll(party => party.id != playing && theirs.parties.Exists(other => other.id == party.id));
        ours.parties.InsertRange(0, theirs.parties.FindAll(party => !ours.parties.Exists(other => other.id == party.id)));
        Trim(ours, playable);
    }

    /// <summary>Ids of the parties that can still be played on: the one in play, and all that the statistics keep.</summary>
    static string[] Playable => [live?.id, .. GameStats.Sessions.Select(static party => party.id)];

    /// <summary>Drops the oldest parties when there are too many, but none that can still be played on.</summary>
    static void Trim(FileData book, string[] playable)
    {
        if (book.parties.Count <= LIMIT) return;

        // An id is the time at which its party began, so ids sort by age.
        var newest = book.parties.OrderByDescending(party => playable.Contains(party.id))
            .ThenByDescending(static party => party.id, StringComparer.Ordinal);
        book.parties = [.. newest.Take(Math.Max(LIMIT, playable.Length))];
    }
}
