namespace Tarnwel;

/// <summary>
/// What happened in each party, and when. A party is in the file from its first save on; until then only this run knows it.
/// </summary>
public static partial class GameStats
{
    /// <summary>Seconds of play after which the file is written even if nothing has happened.</summary>
    const float FLUSH = 30;

    /// <summary>The file's contents; null until they are needed.</summary>
    [Lasting(Because.PROGRAM)] static FileData data;

    /// <summary>Path of the file that the contents came from.</summary>
    [Lasting(Because.PROGRAM)] static string loaded;
    [Lasting(Because.PROGRAM)] internal static Session current;

    /// <summary>Ids that this run has taken out of the file: of parties that were deleted or renamed.</summary>
    [Lasting(Because.PROGRAM)] static readonly HashSet<string> deletedHere = [];

    /// <summary>Former ids of parties that this run has renamed, with their new ones.</summary>
    [Lasting(Because.PROGRAM)] static readonly Dictionary<string, string> renamed = [];

    /// <summary>Seconds since the file was last written just because time had passed.</summary>
    [Lasting(Because.PROGRAM)] static float flushT;

    /// <summary>True if events are noted. Play time is counted in any case.</summary>
    static bool On => ReleaseMode.On || GameConfig.I.game.statsOn > 0.5f;
    static bool Stored => current != null && data.sessions.Contains(current);
    static string Clock => PlayerClock.Text(PlayerClock.TO_MINUTES);

    public static Session Current => current;
    public static string PartyId => current?.id ?? "";

    /// <summary>Seconds played in the current party; 0 without one.</summary>
    public static float PlayTime => (float)(current?.time ?? 0);

    /// <summary>
    /// All parties, the newest first. The party in play comes before them until it has been saved.
    /// </summary>
    public static IReadOnlyList<Session> Sessions
    {
        get
        {
            Load();
            return current == null || !On || Stored ? data.sessions : [current, .. data.sessions];
        }
    }

    public static void BeginNew()
    {
        if (App.Batch) return;
        Load();
        current = NewSession(NewId(PlayerClock.Now));
        current.last = current.started;
        current.startNight = World.I.Lives() && World.I.IsNight;
        current.bot = Bot.Requested;
    }

    /// <summary>Called when a saved party goes on.</summary>
    /// <param name="time">its play time as its own file has it</param>
    public static void Resume(string id, float time)
    {
        if (App.Batch) return;
        Load();
        if (!SaveGame.IsValidId(id)) id = NewId(PlayerClock.Now);
        // The world's file may have been read just before its party was renamed.
        id = renamed.GetValueOrDefault(id, id);
        current = data.sessions.Find(s => s.id == id) ?? (current?.id == id ? current : NewSession(id));
        current.time = Math.Max(current.time, time);
        current.bot |= Bot.Requested;
        current.last = Clock;
        if (On && Stored) Flush();
    }

    /// <summary>
    /// Gives the party in play a new id and a record of its own, and returns the id. The old record stays with the old party.
    /// </summary>
    /// <param name="time">play time of the old party in its file, which another copy of the game has written</param>
    public static string SplitOff(float time)
    {
        Load();
        var old = current;
        current = Json.Read<Session>(Json.Write(old));
        old.time = time;
        current.id = NewId(PlayerClock.Now);
        Achievements.TakeNewId(current.id);
        RunLog.Bind(current.id, "отделилась от партии другой копии игры");
        return current.id;
    }

    static Session NewSession(string id) => new() { id = id, started = Clock, version = App.Version };

    public static void Tick(float dt, int sol)
    {
        if (dt <= 0 || current == null) return;
        current.sol = Math.Max(current.sol, sol);
        current.time += dt;
        flushT += dt;
        if (flushT < FLUSH || !On || !Stored) return;
        flushT = 0;
        current.last = Clock;
        Flush(inPlay: true);
    }

    /// <summary>Called when the party was written to its file. The first time, it takes its place among the others.</summary>
    /// <param name="inPlay">true if play goes on, so that nobody waits for the disk</param>
    public static void Saved(bool inPlay = false)
    {
        Load();
        if (!On || current == null) return;
        current.last = Clock;
        if (World.I.Lives()) current.spent = World.I.UsedBodies;
        bool first = !Stored;
        if (first) data.sessions.Insert(0, current);
        Flush(inPlay);
        // Not when the player leaves the party: he may be about to load the oldest one, which would be deleted.
        if (first && inPlay) TrimAll();
    }

    /// <summary>Notes when a day began, in seconds of play.</summary>
    public static void Dawn() => current?.dawns.Add(PlayTime);

    /// <summary>Notes when a night began, in seconds of play.</summary>
    public static void Dusk() => current?.dusks.Add(PlayTime);

    /// <summary>Notes that something happened; some things are noted only once.</summary>
    /// <param name="by">Code of who did it (see <see cref="Who"/>); null for nobody.</param>
    public static void Mark(string id, string by = null)
    {
        Achievements.Stat(id);
        if (current == null || !On) return;
        if (KindOf(id) is not { } kind)
        {
            Log.Error($"Статистика: нет события «{id}»");
            return;
        }
        if (kind.Once && Has(current, id)) return;
        var world = World.I;
        current.events.Add(new()
        {
            id = id, t = PlayTime, by = by ?? "",
            sol = world.Lives() ? world.Day : 0, night = world.Lives() && world.IsNight,
        });
        current.last = Clock;
        string who = string.IsNullOrEmpty(by) ? "" : $" ({by})";
        Log.Info($"Статистика: {kind.Title}{who} — {Whole(current.time)} с");
        if (Stored) Flush(inPlay: true);
    }

    /// <summary>Notes the first of these events that hasn't happened yet.</summary>
    public static void MarkNext(params string[] ids)
    {
        if (current == null || !On) return;
        if (Array.Find(ids, id => !Has(current, id)) is { } next) Mark(next);
    }

    public static bool Has(Session s, string id) => s.events.Exists(e => e.id == id);

    /// <summary>Number of spare bodies that a party has used up, also those that a load has brought back.</summary>
    public static int Spent(Session party) => new[] { "death_1", "death_2", "death_3" }.Count(id => Has(party, id));

    /// <summary>Number of spare bodies that are gone for whoever loads a party.</summary>
    public static int SpentWhenLoaded(Session party) => party.spent >= 0 ? party.spent : Spent(party);

    /// <summary>Whether a party is lost: nobody was left who could go on.</summary>
    public static bool Ended(Session party) => Has(party, "death_last");
}
