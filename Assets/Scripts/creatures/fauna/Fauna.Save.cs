namespace Tarnwel;

// The animals in a party's file. Records of kinds that no longer exist are passed over. The file keeps the two lairs in different
// ways: that of the woods in single fields (woodsBeast, woodsLeft …), that of the dunes in a record. Both name the lair's own
// animal by its index in the record's list of beasts, −1 for none.
public sealed partial class Fauna
{
    public HerdSave Capture()
    {
        var live = Beasts.FindAll(static beast => beast.Lives());
        var lair = CaptureLair(woods, live);
        return new()
        {
            seenKeys = [.. seen.Keys.Select(static kind => kind.Key)], seenCounts = [.. seen.Values], metToday = metToday,
            beasts = live.ConvertAll(static beast => beast.Capture()),
            due = due.ConvertAll(static d => new HerdDueSave
            {
                kind = d.Kind.Key, side = d.Side, pasture = d.Pasture, charge = d.Fill, wait = d.Wait, fromWoods = d.FromWoods,
            }),
            woodsBeast = lair.beast, woodsLeft = lair.left, woodsNext = lair.next,
            woodsHidden = lair.hidden, woodsHiddenCharge = lair.hiddenCharge, woodsMet = lair.met,
            dunes = CaptureLair(dunes, live),
        };
    }

    static LairSave CaptureLair(Lair lair, List<Grazer> live) => new()
    {
        // An animal that was chased into its den has no time left to roam.
        beast = live.IndexOf(lair.Beast), left = lair.Beast is { Chased: true } ? 0 : lair.Left, next = lair.Next, met = lair.Met,
        hidden = lair.Hidden?.Key ?? "", hiddenCharge = lair.Hidden != null ? lair.HiddenFill : 0,
    };

    public void Restore(HerdSave s)
    {
        s ??= new();
        Vacate();
        metToday = s.metToday;
        RestoreLair(woods, new()
        {
            left = s.woodsLeft, next = s.woodsNext, hidden = s.woodsHidden, hiddenCharge = s.woodsHiddenCharge, met = s.woodsMet,
        });
        RestoreLair(dunes, s.dunes);
        seen.Clear();
        foreach (var (key, times) in s.seenKeys.Zip(s.seenCounts))
            if (Find(key) is { } kind) seen[kind] = times;
        for (int i = 0; i < s.beasts.Count; i++)
            if (Find(s.beasts[i].kind) is { } kind)
                RestoreBeast(s.beasts[i], kind, ownsLair: i == (kind.Home == Haunt.Woods ? s.woodsBeast : s.dunes.beast));
        foreach (var d in s.due)
            if (Find(d.kind) is { Lone: false } kind) due.Add(new(kind, d.side, d.pasture, d.charge, d.wait, d.fromWoods));
    }

    static void RestoreLair(Lair lair, LairSave s) => (lair.Met, lair.Left, lair.Next, lair.Hidden, lair.HiddenFill) =
        (s.met, s.left, Math.Max(0, s.next), HiddenOf(s.hidden, lair.Home), s.hiddenCharge);

    /// <summary>Returns the kind that a saved lair hides; null for none, or if that kind no longer lives in such a lair.</summary>
    static Kind HiddenOf(string key, Haunt home) => Find(key) is { } kind && kind.Home == home ? kind : null;

    void RestoreBeast(GrazerSave s, Kind kind, bool ownsLair)
    {
        var beast = Spawn(kind, s.side, s.x, s.charge);
        var lair = LairOf(kind.Home);
        if (ownsLair && lair is { Beast: null, Hidden: null }) lair.Beast = beast;
        // An animal that should live in a lair, but that no lair knows, walks off.
        bool stray = lair != null && lair.Beast != beast;
        // Leave sends an animal that stands in its den's mouth straight in. Only one that is coming out counts as standing there,
        // so Come is called first.
        if (s.coming || s.leaving) beast.Come(s.pasture);
        if (s.leaving || stray) beast.Leave();
        // By day a herd goes home only if it is yesterday's, or for a storm, and then a player who is near has met it already.
        if (s.leaving && lair == null && World.I.Alive() is { IsNight: false }) late.Add(beast);
    }
}
