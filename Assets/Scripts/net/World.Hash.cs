namespace Tarnwel;

// Two machines compare their worlds by one number, and when it differs, by a number for each section.
public partial class World
{
    /// <summary>Number of recent hashes whose sections are kept, for the case that the other side's world differs.</summary>
    const int NET_KEEP = 4;

    /// <summary>The most sections that are written to the log, and the most characters of each.</summary>
    public const int NET_LOG_PARTS = 6, NET_LOG_CHARS = 6000;

    readonly Dictionary<int, (string[] Names, string[] Texts)> netSections = [];

    /// <summary>A hash of all that a save would hold.</summary>
    /// <param name="tick">Keeps the sections under this tick; −1 to keep none.</param>
    public uint WorldHash(int tick)
    {
        var sections = Sections();
        string[] texts = [.. sections.Select(static s => s.Text)];
        if (tick >= 0)
        {
            netSections[tick] = ([.. sections.Select(static s => s.Name)], texts);
            netSections.Remove(tick - NET_KEEP * Lockstep.HASH_EVERY);
        }
        uint all = Lockstep.FNV_BASIS;
        foreach (string text in texts) all = Lockstep.FnvStep(all, Lockstep.Fnv(text));
        return all;
    }

    /// <summary>A hash for each section; null if the tick is too long ago.</summary>
    public uint[] NetSections(int tick) =>
        netSections.TryGetValue(tick, out var kept) ? [.. kept.Texts.Select(Lockstep.Fnv)] : null;

    /// <summary>Says where the other side's world differs; returns the first few such sections.</summary>
    public List<int> NetDiverged(int tick, uint[] theirs)
    {
        var told = new List<int>();
        if (NetSections(tick) is not { } ours)
        {
            Log.Error($"Сеть: разделов отпечатка такта {tick} уже нет — что разошлось, не сказать");
            return told;
        }
        int count = 0;
        string names = "";
        for (int i = 0; i < Math.Min(ours.Length, theirs.Length); i++)
        {
            if (ours[i] == theirs[i]) continue;
            count++;
            string name = NetSectionName(tick, i);
            names += " " + name;
            if (told.Count == NET_LOG_PARTS) continue;
            told.Add(i);
            Log.Info($"Сеть: разошлось на такте {tick} — {name} у нас: {NetSectionJson(tick, i)}");
        }
        if (ours.Length != theirs.Length)
            Log.Error($"Сеть: разделов отпечатка у нас {ours.Length}, у собеседника {theirs.Length}");
        Log.Error($"Сеть: на такте {tick} разошлось разделов {count}:{names}");
        return told;
    }

    /// <summary>What the section says, cut when it is long; empty when it isn't kept.</summary>
    public string NetSectionJson(int tick, int index)
    {
        if (!Kept(tick, index, out var kept)) return "";
        string text = kept.Texts[index];
        return text.Length > NET_LOG_CHARS ? text[..NET_LOG_CHARS] + "…" : text;
    }

    public string NetSectionName(int tick, int index) => Kept(tick, index, out var kept) ? kept.Names[index] : "#" + index;

    bool Kept(int tick, int index, out (string[] Names, string[] Texts) kept) =>
        netSections.TryGetValue(tick, out kept) && index >= 0 && index < kept.Texts.Length;
}
