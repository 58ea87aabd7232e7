using System.Text.Json;
using Tarnwel.Tools;

namespace Tarnwel.Sound.Output;

/// <summary>Tells the game's sound designer (SoundForge) which variants each sound has, their wave forms, and how they were cut.</summary>
static class VariantList
{
    /// <summary>Places for variants that every sound has in the designer, even if some are empty.</summary>
    const int LEAST = 3;

    static readonly string folder = Path.Combine(Project.Made, "Sounds");

    public static void Write()
    {
        var book = Decisions.Made;
        var decided = book.Items.ToDictionary(d => d.Id);
        var clips = Studio.Clips.GroupBy(c => Studio.IdOf(c)).ToDictionary(g => g.Key, g => g.Count());
        var chosen = Choices.All.ToLookup(c => c.Id);
        var entries = new object[clips.Count];
        Parallel.ForEach(clips.Select((c, i) => (Id: c.Key, Made: c.Value, i)),
            c => entries[c.i] = Entry(c.Id, c.Made, [.. chosen[c.Id]], decided.GetValueOrDefault(c.Id)));
        Save("variants", $"\"bus\": {book.Bus}, \"shapes\": {List(book.Items.SelectMany(Shapes))}, \"events\": {List(entries)}");
        Save("trims", $"\"items\": {List(Choices.All.Select(Cut))}");
    }

    static void Save(string name, string members) => Choices.Write(Path.Combine(folder, name + ".json"), $"{{{members}}}\n");
    static string List(IEnumerable<object> lines) =>
        $"[\n{string.Join(",\n", lines.Select(l => JsonSerializer.Serialize(l, Choices.Plain)))}\n]";

    /// <summary>The knobs with which the game's clips were made.</summary>
    static IEnumerable<object> Shapes(Decision d) => d.Variants.Zip(d.Shapes).Where(s => !s.Second.IsNeutral).Select(object (s) =>
    {
        var (v, k) = s;
        return new { d.Id, v, k.pitch, k.dark, k.thin, k.dirt, k.space, k.fadeIn, k.fadeOut, k.tail, k.head };
    });

    /// <summary>A sound as the game's SoundForge.Entry reads it; what each member holds is told there.</summary>
    /// <param name="made">Number of the clips that its recipe makes.</param>
    static object Entry(string id, int made, Choice[] chosen, Decision? decided)
    {
        int[] played = decided?.Variants ?? [.. Enumerable.Range(1, made)];
        int count = Math.Max(Math.Max(LEAST, made), chosen.Select(c => c.V).DefaultIfEmpty().Max());
        Choice?[] slots = [.. Enumerable.Range(1, count).Select(v => chosen.FirstOrDefault(c => c.V == v))];
        return new
        {
            id,
            applied = played[0],
            layers = played.Length > 1 ? played : null,
            turns = made > 1,
            made,
            volume = decided?.Volume ?? 0,
            bakedGens = decided?.Gens ?? new int[made],
            gens = slots.Select(c => c?.Gen ?? 0),
            names = slots.Select((c, i) => c?.Name ?? (i < made ? "из игры" : "")),
            alive = slots.Select((c, i) => c != null || i < made),
            kinds = slots.Select(c => c == null ? "" : Choices.KIND),
            peaks = slots.Select((c, i) => c != null ? WaveText.Of(Choices.PathOf(c), WaveText.SMALL)
                : i < made ? WaveText.Of(Studio.PathOf(Studio.NameOf(id, i + 1)), WaveText.SMALL) : ""),
        };
    }

    static object Cut(Choice c)
    {
        double length = Choices.LengthOf(c);
        return new
        {
            key = c.Key, c.Id, c.V, src = c.File, title = c.Name, peaks = WaveText.Of(Choices.SourceOf(c), WaveText.WHOLE),
            c.A, b = c.B > 0 ? c.B : length, dur = length, peak = Choices.WHOLE_PEAK,
        };
    }
}
