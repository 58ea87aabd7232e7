namespace Tarnwel;

/// <summary>The achievements. A party earns each of them once, and has it for good from its next save on.</summary>
public static partial class Achievements
{
    /// <summary>
    /// One achievement. Goal is the number to reach; 0 if nothing is counted, or if it takes all biomes or all kinds of
    /// creatures. The icon is the first picture of the sheet "ach_" with the id. Hidden has no effect so far.
    /// </summary>
    public sealed record Kind(string Id, string Title, string Desc, int Goal = 0, bool Hidden = false);

    /// <summary>In place of a seat, for achievements that belong to no single player.</summary>
    public const int ANYBODY = -1;

    /// <summary>What the party in play has counted and earned. The file holds the state of its last save.</summary>
    [Lasting(Because.SET_AT_BOOT)] static Party live;

    /// <summary>Raised when the party in play earns an achievement.</summary>
    [field: Lasting("подписчики отписываются сами")]
    public static event Action<Kind> Unlocked;

    /// <summary>True if achievements count now. They don't in a run without a window, on a test stand or in a tool.</summary>
    public static bool Here => !App.Batch && World.I.Lives() && World.I.StatsHere && GameStats.PartyId != "";

    /// <summary>Achievements of the party in play; null while they don't count.</summary>
    public static Party Live
    {
        get
        {
            if (!Here) return null;
            if (live?.id != GameStats.PartyId) Begin();
            return live;
        }
    }

    /// <summary>
    /// Called when a world begins. A party that was loaded goes on from its last save. A party that has flown here from another
    /// world keeps what it has earned since that save: on a network guest's machine, which saves no party, that is all of it.
    /// </summary>
    public static void Begin()
    {
        string id = GameStats.PartyId;
        if (SaveGame.WasHandedOver && id != "" && live?.id == id) return;
        live = id == "" ? null : Data.parties.Find(party => party.id == id)?.Copy() ?? new() { id = id };
    }

    /// <summary>Called when the party in play gets a new id: it keeps what it has earned.</summary>
    public static void TakeNewId(string id)
    {
        if (live != null) live.id = id;
    }

    public static Kind KindOf(string id)
    {
        foreach (var kind in KINDS)
            if (kind.Id == id) return kind;
        return null;
    }

    /// <param name="seat">
    /// the player who earned it; in a network game it counts only on his machine. ANYBODY if it belongs to no single player
    /// </param>
    public static void Grant(string id, int seat)
    {
        if (!Here || seat >= 0 && Lockstep.On && seat != Lockstep.LocalSeat) return;
        if (KindOf(id) is not { } kind)
        {
            Log.Error($"Достижения: нет достижения «{id}»");
            return;
        }
        if (Has(id)) return;
        var got = new Got { id = id, at = PlayerClock.Text(PlayerClock.TO_MINUTES) };
        live.got.Add(got);
        // The file's own list tells when any party first earned it.
        if (!Holds(Data.got, id))
        {
            Data.got.Add(got);
            Flush(inPlay: true);
        }
        Log.Info($"Достижение: {kind.Title} — {kind.Desc}");
        Unlocked?.Invoke(kind);
    }

    /// <summary>Grants an achievement with a goal once the count has reached it.</summary>
    public static void Reach(string id, int value)
    {
        if (value >= KindOf(id)?.Goal) Grant(id, ANYBODY);
    }

    public static bool Has(string id) => Live is { } party && Holds(party.got, id);

    static bool Holds(List<Got> list, string id)
    {
        foreach (var got in list)
            if (got.id == id) return true;
        return false;
    }

    /// <summary>Fills a list with what the party has earned, in the order of earning.</summary>
    public static void GotList(List<Kind> into)
    {
        into.Clear();
        if (Live is not { } party) return;
        foreach (var got in party.got)
            if (KindOf(got.id) is { } kind) into.Add(kind);
    }

    /// <summary>Gives the count of an achievement and its goal. Returns false if nothing is counted for it.</summary>
    public static bool Progress(string id, out int have, out int need)
    {
        have = need = 0;
        if (Live is not { } party || KindOf(id) is not { } kind) return false;
        (int? count, need) = id switch
        {
            "red_nights_10"               => (party.redNights, kind.Goal),
            "robots_50" or "robots_100"   => (World.I.Robots.Count, kind.Goal),
            "kills_1000" or "kills_10000" => (party.kills, kind.Goal),
            "all_planks"                  => (party.planks, kind.Goal),
            "kilogram"                    => (party.WholeGrams, kind.Goal),
            "all_biomes"                  => (party.biomes.Count, Biomes.All.Length),
            "all_oxygen"                  => (party.oxygen.Count, Biomes.All.Length),
            "all_kinds"                   => (party.kinds.Count, Bestiary.All.Count),
            _                             => ((int?)null, kind.Goal),
        };
        have = count ?? 0;
        return count != null;
    }
}
