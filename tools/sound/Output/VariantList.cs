using System.Text.Json;
using Tarnwel.Sound.Synth;

namespace Tarnwel.Sound.Output;

/// <summary>Tells the game's sound designer which variants each sound has, what they look like, and how they were cut.</summary>
static class VariantList
{
    /// <summary>The designer has room for so many variants of every sound.</summary>
    const int LEAST = 3;

    public static bool Exists(string folder) => File.Exists(Path.Combine(folder, "trims.json"));

    public static void Write(string folder)
    {
        var clips = Studio.Clips.GroupBy(c => Studio.IdOf(c)).ToDictionary(g => g.Key, g => g.Count());
        var chosen = Choices.All.ToLookup(c => c.Id);
        var rows = new object[clips.Count];
        Parallel.ForEach(clips.Select((c, i) => (c.Key, c.Value, i)), c => rows[c.i] = Row(c.Key, c.Value, [.. chosen[c.Key]]));
        Save("variants", "events", rows);
        Save("trims", "items", Choices.All.Select(Cut));
        void Save(string name, string list, IEnumerable<object> lines) => Choices.Write(Path.Combine(folder, name + ".json"),
            $"{{\"{list}\": [\n{string.Join(",\n", lines.Select(l => JsonSerializer.Serialize(l, Choices.Plain)))}\n]}}\n");
    }

    static object Row(string id, int shipped, Choice[] chosen)
    {
        int count = Math.Max(Math.Max(LEAST, shipped), chosen.Select(c => c.V).DefaultIfEmpty().Max());
        Choice?[] slots = [.. Enumerable.Range(1, count).Select(v => chosen.FirstOrDefault(c => c.V == v))];
        return new
        {
            id,
            layers = shipped > 1 ? Enumerable.Range(1, shipped) : null,
            turns = shipped > 1,
            bakedGens = new int[shipped],
            gens = slots.Select(c => c?.Gen ?? 0),
            names = slots.Select((c, i) => c?.Name ?? (i < shipped ? "из игры" : "")),
            alive = slots.Select((c, i) => c != null || i < shipped),
            kinds = slots.Select(c => c == null ? "" : Choices.KIND),
            peaks = slots.Select((c, i) => c != null ? WaveText.Of(Choices.PathOf(c), WaveText.SMALL)
                : i < shipped ? WaveText.Of(Studio.PathOf(Studio.NameOf(id, i + 1)), WaveText.SMALL) : ""),
        };
    }

    static object Cut(Choice c)
    {
        double length = Choices.LengthOf(c);
        return new
        {
            key = c.Key, c.Id, c.V, src = c.File, title = c.Name, peaks = WaveText.Of(Choices.SourceOf(c), WaveText.WHOLE),
            c.A, b = c.B > 0 ? c.B : length, dur = length, peak = Choices.FULL,
        };
    }
}
