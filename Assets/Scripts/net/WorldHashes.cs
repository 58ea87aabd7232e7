namespace Tarnwel;

/// <summary>
/// The hashes by which two machines compare their worlds: one number for all, and when that differs, a number for each section of
/// the party's record.
/// </summary>
sealed class WorldHashes(World w)
{
    /// <summary>Number of hashes whose sections are kept, in case the other machine turns out to have another world.</summary>
    const int NET_KEEP = 4;

    /// <summary>Maximum number of sections that a report shows, and most characters of each.</summary>
    public const int NET_LOG_PARTS = 6, NET_LOG_CHARS = 6000;

    /// <summary>For each tick the names and the texts of the sections.</summary>
    readonly Dictionary<int, (string[] Names, string[] Texts)> netSections = [];

    /// <summary>Returns a hash of what a save would hold, without wall-clock times and statistics.</summary>
    /// <param name="tick">The tick under which the sections are kept for NetSections; below 0 they aren't kept.</param>
    public uint WorldHash(int tick)
    {
        var sections = PartySection.Of(w);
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

    /// <summary>Returns a hash for each section; null if the tick is too long ago.</summary>
    public uint[] NetSections(int tick) =>
        netSections.TryGetValue(tick, out var kept) ? [.. kept.Texts.Select(Lockstep.Fnv)] : null;

    /// <summary>Logs where the other machine's world differs, and returns the first sections that do.</summary>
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

    /// <summary>Returns the text of a section, cut if it is long; empty if it isn't kept.</summary>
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
