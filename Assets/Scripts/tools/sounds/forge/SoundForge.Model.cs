using System.Globalization;

namespace Tarnwel;

// What is known and decided about each sound.
public sealed partial class SoundForge
{
    /// <summary>Separates the levels in a sub-group's name.</summary>
    const string SUB_SEP = " · ";

    /// <summary>Begins the keys of sounds in the playlist.</summary>
    const string PLAYLIST = "playlist#";

    /// <summary>The usual volume and the usual reach, in percent.</summary>
    const int PERCENT = 100;

    /// <summary>Seconds by which an end of a cut must move to count.</summary>
    const float TRIM_STEP = 0.002f;

    Catalog catalog;
    readonly MarkTable marks = new();
    readonly Dictionary<string, int> heard = [];
    readonly Dictionary<string, string> flags = [];
    readonly HashSet<string> likes = [], favs = [], rowCuts = [], collapsed = [], fresh = [], flagFilters = [];
    readonly Dictionary<string, int> volumes = [], reaches = [], pulses = [];
    readonly Dictionary<string, SoundShape.Knobs> shapeSet = [], shapeBaked = [];
    readonly Dictionary<string, PitchWalkCfg> walks = [], walksShipped = [];
    readonly Dictionary<string, TrimItem> trims = [];
    readonly Dictionary<string, (float a, float b)> trimSet = [];
    readonly Color[] colors = [.. COLOR_DEFAULTS];
    string focus;
    bool waves, onlyOpen, onlyNew, onlyUnliked;
    int bus, busBaked;

    /// <summary>The sounds that pass the filters, as they were when a filter last changed.</summary>
    HashSet<string> shown;

    List<Entry> Events => catalog?.events ?? [];
    int VariantCount => catalog?.variants is { Count: > 0 } names ? names.Count : 3;

    public static string Key(string id, int v) => id + "#" + v.ToString(CultureInfo.InvariantCulture);
    static string Key(Entry e, int v) => Key(e.id, v);

    static (string id, int v) Split(string key)
    {
        int mark = key.LastIndexOf('#');
        return (key[..mark], int.Parse(key.AsSpan(mark + 1), CultureInfo.InvariantCulture));
    }

    static string SubKey(string group, string sub) => group + "|" + sub;

    /// <summary>The middle level of a sub-group's name, if it has one.</summary>
    static string MidOf(string sub) => sub?.IndexOf(SUB_SEP, StringComparison.Ordinal) is > 0 and var at ? sub[..at] : null;

    Entry EntryOf(string id) => Events.Find(e => e.id == id);

    int Count(Entry e) => Math.Max(VariantCount, Math.Max(e.alive?.Count ?? 0, e.names?.Count ?? 0));

    /// <summary>Number of a sound's variants, those included that were ordered and don't exist yet.</summary>
    int Span(Entry e) => Math.Max(Count(e), marks.WantTop(e.id, IsWant));

    static T Item<T>(List<T> list, int v, T missing) => v <= (list?.Count ?? 0) ? list[v - 1] : missing;
    static bool Alive(Entry e, int v) => Item(e.alive, v, missing: true);
    static int Gen(Entry e, int v) => Item(e.gens, v, 0);
    static string KindOf(Entry e, int v) => Item(e.kinds, v, "") ?? "";
    static bool InGame(Entry e, int v) => v == e.applied || e.layers?.Contains(v) == true;

    static List<int> Baked(Entry e) => e.layers is { Count: > 0 } ? e.layers : e.applied >= 1 ? [e.applied] : [];

    /// <summary>
    /// The variants that the game should play: the accepted ones, and as long as there are none, the shipped ones that
    /// nobody wants deleted.
    /// </summary>
    List<int> Chosen(Entry e)
    {
        var chosen = new List<int>();
        for (int v = 1; v <= Count(e); v++)
            if (Alive(e, v) && marks[Key(e, v)] == OK) chosen.Add(v);
        return chosen.Count > 0 ? chosen : Baked(e).FindAll(v => Alive(e, v) && marks[Key(e, v)] != DROP);
    }

    /// <summary>Whether the game's clip was made from an older recording.</summary>
    static bool Stale(Entry e, int v)
    {
        if (SoundLive.Clip(Key(e, v)) != null) return true;
        var baked = Baked(e);
        int at = baked.IndexOf(v);
        return at >= 0 && e.bakedGens?.Count == baked.Count && e.bakedGens[at] != Gen(e, v);
    }

    /// <summary>Whether a variant has a recording that nobody has listened to yet.</summary>
    bool IsNew(Entry e, int v) => Gen(e, v) >= 1 && heard.GetValueOrDefault(Key(e, v)) < Gen(e, v);

    static bool IsRegen(string state) => state != null && Array.IndexOf(REGENS, state) >= 0;
    static bool IsWant(string state) => state is WANT or WANT_NEW or WANT_FREE or WANT_SN;
    static bool IsState(string state) => state is OK or DROP || IsRegen(state) || IsWant(state);

    bool HasMark(Entry e) => MarkedVariant(e) > 0;

    /// <summary>Whether the shipped game doesn't yet follow what was decided about a variant.</summary>
    bool IsPending(Entry e, int v)
    {
        string key = Key(e, v), state = marks[key];
        if (Chosen(e).Contains(v) != InGame(e, v) || IsRegen(state) || TrimMoved(key)) return true;
        return state == OK && (ShapeMoved(key) || Stale(e, v));
    }

    bool TrimMoved(string key)
    {
        if (!trimSet.TryGetValue(key, out var now) || !trims.TryGetValue(key, out var item)) return false;
        return Math.Abs(now.a - item.a) > TRIM_STEP || Math.Abs(now.b - item.b) > TRIM_STEP;
    }

    bool ShapeMoved(string key) => !KnobsOf(key).Same(BakedOf(key));
    SoundShape.Knobs BakedOf(string key) => shapeBaked.GetValueOrDefault(key, SoundShape.Knobs.Neutral);

    SoundShape.Knobs KnobsOf(string key)
    {
        if (key.StartsWith(PLAYLIST, StringComparison.Ordinal)) return SoundPlaylist.KnobsOf(Split(key).v);
        return shapeSet.GetValueOrDefault(key, SoundShape.Knobs.Neutral);
    }

    /// <summary>Sets a variant's knobs. Neutral ones need no entry.</summary>
    void SetKnobs(string key, SoundShape.Knobs k)
    {
        if (k.IsNeutral) shapeSet.Remove(key);
        else shapeSet[key] = k;
    }

    // Where nothing is decided, the next making of the sounds goes back to the usual loudness and the game's own tables.
    int VolSet(Entry e) => volumes.GetValueOrDefault(e.id, PERCENT);
    int ReachSet(Entry e) => reaches.GetValueOrDefault(e.id, ReachOwn(e));
    int PulseSet(Entry e) => pulses.GetValueOrDefault(e.id, e.ownPulse);
    static int ReachOwn(Entry e) => e.ownReach < 1 ? PERCENT : e.ownReach;
    static int VolApplied(Entry e) => e.volume < 1 ? PERCENT : e.volume;
    static int ReachApplied(Entry e) => e.reach < 1 ? PERCENT : e.reach;
    static int PulseApplied(Entry e) => Math.Max(0, e.pulse);
    bool VolPending(Entry e) => VolSet(e) != VolApplied(e);
    bool ReachPending(Entry e) => ReachSet(e) != ReachApplied(e);
    bool PulsePending(Entry e) => PulseSet(e) != PulseApplied(e);

    /// <summary>The cut's source: a whole recording that was just opened, or the one that the pack lists.</summary>
    bool TrimOf(string key, out TrimItem item)
    {
        item = snMode && snItem?.key == key ? snItem : trims.GetValueOrDefault(key);
        return item != null;
    }

    (float a, float b) TrimNow(string key) =>
        trimSet.TryGetValue(key, out var now) ? now : trims.TryGetValue(key, out var item) ? (item.a, item.b) : default;

    PitchWalkCfg WalkOf(string id) => walks.GetValueOrDefault(id) ?? walksShipped.GetValueOrDefault(id) ?? new() { id = id };

    void SetWalk(Entry e, PitchWalkCfg c)
    {
        walks[e.id] = c;
        Save();
    }

    /// <summary>Whether the shipped game doesn't yet follow all decisions.</summary>
    public bool Pending => Events.Count > 0 && (bus != busBaked || Events.Exists(RowPending));

    bool RowPending(Entry e)
    {
        if (VolPending(e) || ReachPending(e) || PulsePending(e)) return true;
        for (int v = 1; v <= Count(e); v++)
            if (Alive(e, v) ? IsPending(e, v) : IsWant(marks[Key(e, v)])) return true;
        return false;
    }

    /// <summary>Counts the sounds and their marks in one line.</summary>
    public string Summary()
    {
        if (Events.Count == 0) return "Каталог звуков не найден: запустите tools/sound";
        int alive = Events.Sum(e => Enumerable.Range(1, Count(e)).Count(v => Alive(e, v)));
        int ok = marks.CountOf(s => s == OK), drop = marks.CountOf(s => s == DROP), regen = marks.CountOf(IsRegen);
        int want = marks.CountOf(IsWant), open = alive - ok - drop - regen;
        return $"Принято {ok} · удалить {drop} · заново {regen} · ожидают генерации {want} · без отметки {open}";
    }

    bool AnyFilter => onlyOpen || onlyNew || onlyUnliked || flagFilters.Count > 0;

    /// <summary>
    /// Whether the filters let a sound through. One that is marked meanwhile stays on the page until a filter changes.
    /// </summary>
    bool Passes(Entry e)
    {
        if (!AnyFilter) return true;
        shown ??= [.. Events.Where(FitsFilters).Select(fits => fits.id)];
        return shown.Contains(e.id);
    }

    bool FitsFilters(Entry e)
    {
        if (onlyOpen && HasMark(e) || onlyNew && !HasNew(e) || onlyUnliked && likes.Contains(e.id)) return false;
        return flagFilters.Count == 0 || flags.TryGetValue(e.id, out string flag) && flagFilters.Contains(flag);
    }

    bool HasNew(Entry e)
    {
        for (int v = 1; v <= Count(e); v++)
            if (Alive(e, v) && IsNew(e, v)) return true;
        return false;
    }
}
