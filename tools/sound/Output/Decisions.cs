using System.Text.Json;
using Tarnwel.Sound.Synth;
using Tarnwel.Tools;

namespace Tarnwel.Sound.Output;

/// <summary>
/// Puts into the game what was decided in the sound designer: which variants it plays, their knobs and loudness, and the bus
/// that all but one group share. Such clips lie in a folder of their own, and the game takes them before those of the recipes.
/// </summary>
static class Decisions
{
    /// <summary>Marks of a variant, as the game's SoundForge writes them.</summary>
    const string ACCEPTED = "ok", DROPPED = "drop";

    /// <summary>The group of sounds that the bus leaves alone.</summary>
    const string SCREEN = "Экран";

    /// <summary>Percent to which a sound can be made louder; VOL_MAX in the game's SoundForge.</summary>
    const int LOUDEST = 200;

    static readonly JsonSerializerOptions fields =
        new(Choices.Plain) { IncludeFields = true, PropertyNameCaseInsensitive = true };

    static readonly string sounds = Path.Combine(Project.Made, "Sounds");
    static readonly string folder = Path.Combine(sounds, "decided");
    static readonly string listPath = Path.Combine(sounds, "decided.json");

    // What is read of the designer's file, and of the game's own list of sounds. In Pulses, Pct is strokes per second times ten.
    sealed record DesignerFile(
        Mark[]? Marks, Amount[]? Volumes, Amount[]? Reaches, Amount[]? Pulses, JsonElement[]? Shapes, int Bus);
    sealed record Mark(string Id, int V, string State);
    sealed record Amount(string Id, int Pct);
    sealed record Catalog(Entry[] Events);
    sealed record Entry(string Id, string Group, bool Loop);

    /// <summary>What the game's clips were last made by.</summary>
    public sealed record Book(int Bus, Decision[] Items);

    /// <summary>Read from the file at each call; empty if there is none.</summary>
    public static Book Made => Read<Book>(listPath) ?? new(0, []);

    static T? Read<T>(string path) => File.Exists(path) ? JsonSerializer.Deserialize<T>(File.ReadAllText(path), fields) : default;

    /// <summary>Makes the clips whose decision or recipe has changed, and deletes those that nobody wants any more.</summary>
    public static void Apply(Sources sources)
    {
        var file = Read<DesignerFile>(Path.Combine(Project.Root, "settings", "sounds.json"));
        var book = file == null ? new(0, []) : Decide(file);
        var shaping = new Sources("Assets/Scripts/tools/sounds/shape");
        string shaper = shaping.Key(nameof(SoundShape), nameof(VolumeFilter));
        string KeyOf(Decision d) => Sources.Hash(JsonSerializer.Serialize(d, fields) + Studio.KeyOfSound(d.Id, sources) + shaper);
        var keys = book.Items.ToDictionary(d => d.Id, KeyOf);
        var ledger = new Ledger(Path.Combine(Project.Made, "decided.made"));
        var changed = book.Items.Where(d => !ledger.Has(d.Id, keys[d.Id]) || !d.Clips.All(c => File.Exists(PathOf(c)))).ToArray();

        ledger.Delete();
        Directory.CreateDirectory(folder);
        Parallel.ForEach(changed, Render);
        var wanted = book.Items.SelectMany(d => d.Clips).Select(PathOf).ToHashSet();
        foreach (string clip in Directory.GetFiles(folder, "*.wav"))
            if (!wanted.Contains(clip)) File.Delete(clip);
        Save(listPath, book);
        Save(Path.Combine(sounds, "reach_decided.json"), new { items = file?.Reaches ?? [] });
        var pulses = (file?.Pulses ?? []).Select(p => new { p.Id, rate = p.Pct / 10.0 });
        Save(Path.Combine(sounds, "pulse_decided.json"), new { items = pulses });
        ledger.Write(keys.Select(k => (k.Key, k.Value)));
    }

    static void Save(string path, object content) => Choices.Write(path, JsonSerializer.Serialize(content, fields) + "\n");
    static string PathOf(string clip) => Path.Combine(folder, clip + ".wav");

    static Book Decide(DesignerFile file)
    {
        var catalog = Read<Catalog>(Path.Combine(Project.Root, "Assets", "Resources", "Sounds", "catalog.json"));
        var states = (file.Marks ?? []).GroupBy(m => (m.Id, m.V)).ToDictionary(m => m.Key, m => m.Last().State);
        var volumes = (file.Volumes ?? []).GroupBy(v => v.Id).ToDictionary(v => v.Key, v => Math.Clamp(v.Last().Pct, 1, LOUDEST));
        var knobs = (file.Shapes ?? []).GroupBy(s => (s.GetProperty("id").GetString()!, s.GetProperty("v").GetInt32()))
            .ToDictionary(s => s.Key, s => s.Last().Deserialize<SoundShape.Knobs>(fields).Mend());
        int bus = Math.Max(0, file.Bus);

        var variations = Studio.Clips.CountBy(Studio.IdOf).ToDictionary();
        var decided = new List<Decision>();
        foreach (var entry in catalog?.Events ?? [])
        {
            // The recipes make the variants 1 to shipped. Takes are recordings that were chosen for a variant instead.
            if (!variations.TryGetValue(entry.Id, out int shipped)) continue;
            var takes = Choices.All.Where(c => c.Id == entry.Id).ToDictionary(c => c.V);
            int[] made = [.. Enumerable.Range(1, shipped).Union(takes.Keys).Order()];
            string? StateOf(int v) => states.GetValueOrDefault((entry.Id, v));
            int[] played = [.. made.Where(v => StateOf(v) == ACCEPTED)];
            if (played.Length == 0) played = [.. made.Where(v => v <= shipped && StateOf(v) != DROPPED)];
            // All variants were dropped, but only a change to the recipes can take the sound out of the game.
            if (played.Length == 0) continue;

            var decision = new Decision(entry.Id, played, [.. played.Select(v => takes.GetValueOrDefault(v)?.Gen ?? 0)],
                [.. played.Select(v => knobs.GetValueOrDefault((entry.Id, v), SoundShape.Knobs.Neutral))],
                entry.Group == SCREEN ? SoundShape.Knobs.Neutral : SoundShape.Bus(bus),
                volumes.GetValueOrDefault(entry.Id, 100), entry.Loop);
            if (!AsRecipesMakeIt(decision, shipped)) decided.Add(decision);
        }
        return new(bus, [.. decided]);
    }

    static bool AsRecipesMakeIt(Decision d, int shipped) => d.Variants.Length == shipped && d.Variants[^1] == shipped
        && d.Gens.All(g => g == 0) && d.Shapes.All(s => s.IsNeutral) && d.Bus.IsNeutral && d.Volume == 100;

    /// <summary>
    /// Makes a sound's clips by the same steps as the designer, so that they sound as they were accepted there.
    /// </summary>
    static void Render(Decision d)
    {
        foreach (var (v, own, clip) in d.Variants.Zip(d.Shapes, d.Clips))
        {
            var take = Choices.All.Find(c => c.Id == d.Id && c.V == v);
            var channels = Choices.Read(take != null ? Choices.PathOf(take) : Studio.PathOf(Studio.NameOf(d.Id, v)), d.Loop);
            if (!own.IsNeutral || !d.Bus.IsNeutral)
            {
                float[] mono = [.. Enumerable.Range(0, channels[0].Length).Select(i => channels.Average(c => c.Data[i]))];
                float[] shaped = SoundShape.Render(mono, Signal.Rate, own, d.Bus, d.Loop);
                channels = [new(shaped.Length, d.Loop)];
                shaped.CopyTo(channels[0].Data, 0);
            }
            if (d.Volume != 100)
                foreach (var channel in channels)
                    foreach (ref float sample in channel.Data.AsSpan()) sample = VolumeFilter.Shape(sample * d.Volume / 100);
            Wav.Write(PathOf(clip), channels);
        }
    }
}
