using System.Globalization;

namespace Tarnwel;

// What is known and decided about each sound.
public sealed partial class SoundForge
{
    /// <summary>Separates the levels in a sub-group's name.</summary>
    const string SUB_SEP = " · ";

    /// <summary>Begins the keys of sounds in the playlist; the sound's lasting id follows.</summary>
    const string PLAYLIST = "playlist#";

    /// <summary>The usual volume and the usual reach, in percent.</summary>
    const int USUAL_PERCENT = 100;

    /// <summary>Seconds by which an end of a cut must move to count.</summary>
    const float TRIM_STEP = 0.002f;

    Catalog catalog;

    /// <summary>What was decided about each variant, by the variant's key, as are the next tables.</summary>
    readonly MarkTable marks = new();

    /// <summary>Number of the recording that was heard last.</summary>
    readonly Dictionary<string, int> heard = [];

    /// <summary>Knobs as set here, and as shipped.</summary>
    readonly Dictionary<string, SoundShape.Knobs> shapeSet = [], shapeBaked = [];

    /// <summary>The whole recording from which a variant was cut, and the ends of that cut.</summary>
    readonly Dictionary<string, TrimItem> trims = [];

    /// <summary>Ends of a new cut that was chosen here, in seconds of the whole recording.</summary>
    readonly Dictionary<string, (float a, float b)> trimSet = [];

    /// <summary>Keys of favourite variants, and of those that the page shows as new.</summary>
    readonly HashSet<string> favs = [], fresh = [];

    /// <summary>A sound's bookmark, by the sound's id, as are the next tables.</summary>
    readonly Dictionary<string, string> flags = [];

    /// <summary>Loudness and hearing distance, in percent of the usual ones.</summary>
    readonly Dictionary<string, int> volumes = [], reaches = [];

    /// <summary>How often a sound is struck in ten seconds.</summary>
    readonly Dictionary<string, int> pulses = [];

    /// <summary>How a sound's pitch changes from one repeat to the next, as set here and as shipped.</summary>
    readonly Dictionary<string, PitchWalkCfg> walks = [], walksShipped = [];

    /// <summary>Ids of the sounds that are liked, and of those that are crossed out.</summary>
    readonly HashSet<string> likes = [], rowCuts = [];

    /// <summary>Keys of the headings that are folded.</summary>
    readonly HashSet<string> collapsed = [];

    /// <summary>Colours of the focused row and of the three bookmarks.</summary>
    readonly Color[] colors = [.. COLOR_DEFAULTS];

    /// <summary>Id of the focused sound; null for none.</summary>
    string focus;

    /// <summary>Whether the rows show the waves of their variants.</summary>
    bool waves;

    /// <summary>Filters: only sounds without an accepted variant, with an unheard variant, without a like.</summary>
    bool onlyOpen, onlyNew, onlyUnliked;

    /// <summary>Bookmarks of which a shown sound must have one; empty shows all sounds.</summary>
    readonly HashSet<string> flagFilters = [];

    /// <summary>Number of the bus, the treatment of all sounds but the interface's: as chosen here, and as shipped.</summary>
    int bus, busBaked;

    /// <summary>The sounds that pass the filters, as they were when a filter last changed.</summary>
    HashSet<string> shown;

    List<Entry> AllSounds => catalog?.events ?? [];

    /// <summary>The least number of variants that a sound has.</summary>
    int VariantCount => catalog?.variants is { Count: > 0 } names ? names.Count : 3;

    /// <summary>Returns the key under which all that concerns one variant is kept.</summary>
    public static string Key(string id, int variant) => id + "#" + variant.ToString(CultureInfo.InvariantCulture);
    static string Key(Entry sound, int variant) => Key(sound.id, variant);

    static (string id, int variant) Split(string key)
    {
        int at = key.LastIndexOf('#');
        return (key[..at], int.Parse(key.AsSpan(at + 1), CultureInfo.InvariantCulture));
    }

    static string SubKey(string group, string sub) => group + "|" + sub;

    /// <summary>The middle level of a sub-group's name, if it has one.</summary>
    static string MidOf(string sub) => sub?.IndexOf(SUB_SEP, StringComparison.Ordinal) is > 0 and var at ? sub[..at] : null;

    Entry EntryOf(string id) => AllSounds.Find(sound => sound.id == id);

    /// <summary>Number of a sound's variants, those included that were deleted.</summary>
    int Count(Entry sound) => Math.Max(VariantCount, Math.Max(sound.alive?.Count ?? 0, sound.names?.Count ?? 0));

    /// <summary>Number of a sound's variants, those included that were ordered and don't exist yet.</summary>
    int Span(Entry sound) => Math.Max(Count(sound), marks.WantTop(sound.id));

    /// <summary>Returns what a list holds for a variant, which count from 1; "missing" if the list is null or too short.</summary>
    static T Item<T>(List<T> list, int variant, T missing) => variant <= (list?.Count ?? 0) ? list[variant - 1] : missing;

    /// <summary>Whether a variant wasn't deleted.</summary>
    static bool Alive(Entry sound, int variant) => Item(sound.alive, variant, missing: true);

    /// <summary>Number of a variant's newest recording; 0 if it was never made again.</summary>
    static int Gen(Entry sound, int variant) => Item(sound.gens, variant, missing: 0);

    /// <summary>Where a variant comes from: "sonniss" for a recording that can be opened whole and cut again; usually "".</summary>
    static string KindOf(Entry sound, int variant) => Item(sound.kinds, variant, missing: "") ?? "";

    /// <summary>Whether the shipped game plays a variant.</summary>
    static bool InGame(Entry sound, int variant) => variant == sound.applied || sound.layers?.Contains(variant) == true;

    /// <summary>The variants that the shipped game plays.</summary>
    static List<int> Baked(Entry sound)
    {
        if (sound.layers is { Count: > 0 } several) return several;
        return sound.applied >= 1 ? [sound.applied] : [];
    }

    /// <summary>
    /// The variants that the game should play: the accepted ones, and as long as there are none, all of the sound's own that
    /// nobody wants deleted.
    /// </summary>
    List<int> Chosen(Entry sound)
    {
        var chosen = new List<int>();
        for (int variant = 1; variant <= Count(sound); variant++)
            if (Alive(sound, variant) && marks[Key(sound, variant)] == OK) chosen.Add(variant);
        if (chosen.Count > 0) return chosen;
        return [.. All(sound.made).Where(variant => marks[Key(sound, variant)] != DROP)];
    }

    /// <summary>Whether the game's clip was made from an older recording.</summary>
    static bool Stale(Entry sound, int variant)
    {
        // A recording from this run is newer than anything that the game was shipped with.
        if (SoundLive.Clip(Key(sound, variant)) != null) return true;
        var baked = Baked(sound);
        int at = baked.IndexOf(variant);
        return at >= 0 && sound.bakedGens?.Count == baked.Count && sound.bakedGens[at] != Gen(sound, variant);
    }

    /// <summary>Whether a variant has a recording that was ordered here and that nobody has listened to yet.</summary>
    bool IsNew(Entry sound, int variant)
    {
        int newest = Gen(sound, variant);
        return newest >= 1 && heard.GetValueOrDefault(Key(sound, variant)) < newest;
    }

    /// <summary>Whether a mark asks for a new recording of a variant.</summary>
    static bool IsRegen(string state) => state != null && Array.IndexOf(REGENS, state) >= 0;

    /// <summary>Whether a mark asks for one more variant; SN is Sonniss, a library of recordings.</summary>
    static bool IsWant(string state) => state is WANT or WANT_NEW or WANT_FREE or WANT_SN;

    /// <summary>Whether a text from the file of marks is a mark that exists.</summary>
    static bool IsState(string state) => state is OK or DROP || IsRegen(state) || IsWant(state);

    /// <summary>Whether one of the sound's variants is accepted.</summary>
    bool HasMark(Entry sound) => MarkedVariant(sound) > 0;

    /// <summary>Whether the shipped game doesn't yet follow what was decided about a variant.</summary>
    bool IsPending(Entry sound, int variant)
    {
        string key = Key(sound, variant), state = marks[key];
        bool chosen = Chosen(sound).Contains(variant);
        if (chosen != InGame(sound, variant) || IsRegen(state) || TrimMoved(key)) return true;
        return chosen && (ShapeMoved(key) || Stale(sound, variant));
    }

    /// <summary>Whether a recording is to be cut at other places than it is now.</summary>
    bool TrimMoved(string key)
    {
        if (!trimSet.TryGetValue(key, out var now) || !trims.TryGetValue(key, out var item)) return false;
        return Math.Abs(now.a - item.a) > TRIM_STEP || Math.Abs(now.b - item.b) > TRIM_STEP;
    }

    bool ShapeMoved(string key) => !KnobsOf(key).Same(BakedOf(key));
    SoundShape.Knobs BakedOf(string key) => shapeBaked.GetValueOrDefault(key, SoundShape.Knobs.Neutral);

    SoundShape.Knobs KnobsOf(string key)
    {
        if (key.StartsWith(PLAYLIST, StringComparison.Ordinal)) return SoundPlaylist.KnobsOf(Split(key).variant);
        return shapeSet.GetValueOrDefault(key, SoundShape.Knobs.Neutral);
    }

    /// <summary>Sets a variant's knobs. Neutral ones need no entry.</summary>
    void SetKnobs(string key, SoundShape.Knobs k)
    {
        if (k.IsNeutral) shapeSet.Remove(key);
        else shapeSet[key] = k;
    }

    // …Set returns what was decided here, …Applied what the game ships: loudness and reach in percent, pulses in tenths of a
    // stroke per second (0 for none). Where nothing is decided, the next making of the sounds goes back to the usual loudness and
    // the game's own tables.
    int VolSet(Entry sound) => volumes.GetValueOrDefault(sound.id, USUAL_PERCENT);
    int ReachSet(Entry sound) => reaches.GetValueOrDefault(sound.id, DefaultReach(sound));
    int PulseSet(Entry sound) => pulses.GetValueOrDefault(sound.id, sound.ownPulse);
    static int DefaultReach(Entry sound) => sound.ownReach < 1 ? USUAL_PERCENT : sound.ownReach;
    static int VolApplied(Entry sound) => sound.volume < 1 ? USUAL_PERCENT : sound.volume;
    static int ReachApplied(Entry sound) => sound.reach < 1 ? USUAL_PERCENT : sound.reach;
    static int PulseApplied(Entry sound) => Math.Max(0, sound.pulse);
    bool VolPending(Entry sound) => VolSet(sound) != VolApplied(sound);
    bool ReachPending(Entry sound) => ReachSet(sound) != ReachApplied(sound);
    bool PulsePending(Entry sound) => PulseSet(sound) != PulseApplied(sound);

    /// <summary>
    /// The cut's source: a whole recording just opened from the Sonniss library (sn), or the one that Sounds/trims lists.
    /// </summary>
    bool TrimOf(string key, out TrimItem item)
    {
        item = snMode && snItem?.key == key ? snItem : trims.GetValueOrDefault(key);
        return item != null;
    }

    /// <summary>Ends of a variant's cut in the whole recording, in seconds; both 0 if it wasn't cut from one.</summary>
    (float a, float b) TrimNow(string key) =>
        trimSet.TryGetValue(key, out var now) ? now : trims.TryGetValue(key, out var item) ? (item.a, item.b) : default;

    PitchWalkCfg WalkOf(string id) => walks.GetValueOrDefault(id) ?? walksShipped.GetValueOrDefault(id) ?? new() { id = id };

    void SetWalk(Entry sound, PitchWalkCfg c)
    {
        walks[sound.id] = c;
        Save();
    }

    /// <summary>
    /// Whether the shipped game doesn't yet follow all decisions. An ordered variant counts only if it takes the number of a
    /// deleted one.
    /// </summary>
    public bool Pending => AllSounds.Count > 0 && (bus != busBaked || AllSounds.Exists(RowPending));

    bool RowPending(Entry sound)
    {
        if (VolPending(sound) || ReachPending(sound) || PulsePending(sound)) return true;
        for (int variant = 1; variant <= Count(sound); variant++)
            if (Alive(sound, variant) ? IsPending(sound, variant) : IsWant(marks[Key(sound, variant)])) return true;
        return false;
    }

    /// <summary>Counts the variants by their marks, in one line.</summary>
    public string Summary()
    {
        if (AllSounds.Count == 0) return "Каталог звуков не найден: запустите tools/sound";
        int alive = AllSounds.Sum(sound => Enumerable.Range(1, Count(sound)).Count(variant => Alive(sound, variant)));
        int ok = marks.CountOf(s => s == OK), drop = marks.CountOf(s => s == DROP), regen = marks.CountOf(IsRegen);
        int want = marks.CountOf(IsWant), open = alive - ok - drop - regen;
        return $"Принято {ok} · удалить {drop} · заново {regen} · ожидают генерации {want} · без отметки {open}";
    }

    bool AnyFilter => onlyOpen || onlyNew || onlyUnliked || flagFilters.Count > 0;

    /// <summary>
    /// Whether the filters let a sound through. One that is marked meanwhile stays on the page until a filter changes.
    /// </summary>
    bool Passes(Entry sound)
    {
        if (!AnyFilter) return true;
        shown ??= [.. AllSounds.Where(FitsFilters).Select(fits => fits.id)];
        return shown.Contains(sound.id);
    }

    bool FitsFilters(Entry sound)
    {
        if (onlyOpen && HasMark(sound) || onlyNew && !HasNew(sound) || onlyUnliked && likes.Contains(sound.id)) return false;
        return flagFilters.Count == 0 || flags.TryGetValue(sound.id, out string flag) && flagFilters.Contains(flag);
    }

    bool HasNew(Entry sound)
    {
        for (int variant = 1; variant <= Count(sound); variant++)
            if (Alive(sound, variant) && IsNew(sound, variant)) return true;
        return false;
    }
}
