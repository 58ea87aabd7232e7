using System.Collections.Concurrent;
using System.Reflection;
using Tarnwel.Sound.Clips;
using Tarnwel.Sound.Synth;
using Tarnwel.Tools;

namespace Tarnwel.Sound.Output;

/// <summary>Renders clips into the folder of made sounds, a whole family whenever its code has changed.</summary>
static class Studio
{
    /// <summary>Every family that a class offers as a static property, with the class.</summary>
    static readonly (Family Family, string Owner)[] families =
    [
        .. typeof(Studio).Assembly.GetTypes()
            .SelectMany(t => t.GetProperties(BindingFlags.Static | BindingFlags.Public))
            .Where(p => p.PropertyType == typeof(Family))
            .Select(p => ((Family)p.GetValue(null)!, p.DeclaringType!.Name))
            .OrderBy(f => f.Item1.Name),
    ];

    static readonly string folder = Directory.CreateDirectory(Path.Combine(Project.Made, "Sounds", "game")).FullName;

    /// <summary>Every clip: its family, its length, whether it loops, and the gain with which it was written.</summary>
    static readonly string listPath = Path.Combine(Project.Made, "Sounds", "clips.tsv");

    public static Sources Sources => new("tools/sound");

    public static void MakeChanged(Sources sources)
    {
        var ledger = new Ledger(Path.Combine(Project.Made, "sounds.made"));
        var keys = families.ToDictionary(f => f.Family.Name, f => KeyOf(f.Owner, sources));

        var known = (File.Exists(listPath) ? File.ReadLines(listPath).Skip(1) : []).Select(Row.Read).ToLookup(r => r.Family);
        bool IsThere(Family f) => known[f.Name].Any() && known[f.Name].All(r => File.Exists(PathOf(r.Name)));
        var changed = families.Select(f => f.Family).Where(f => !ledger.Has(f.Name, keys[f.Name]) || !IsThere(f)).ToArray();
        if (changed.Length > 0 || ledger.Names.Except(keys.Keys).Any())
        {
            ledger.Delete();
            var made = Render(changed.SelectMany(f => f.Clips.Select(c => (f, c)))).ToLookup(r => r.Family.Name, r => r.Row);
            var rows = families.Select(f => f.Family)
                .SelectMany(f => changed.Contains(f) ? made[f.Name] : known[f.Name]).ToArray();
            Sweep(rows);
            File.WriteAllLines(listPath, rows.Select(r => r.ToString()).Prepend(Row.Titles));
            ledger.Write(keys.Select(k => (k.Key, k.Value)));
        }
        WriteTurns();
        ApplyDecisions(sources);
        Console.WriteLine($"{families.Sum(f => f.Family.Clips.Count)} clips, {changed.Sum(f => f.Clips.Count)} rendered");
    }

    /// <summary>Puts into the game what its sound designer says: chosen recordings, then variants, knobs and loudness.</summary>
    public static void ApplyDecisions(Sources sources)
    {
        Choices.Refresh(sources);
        Decisions.Apply(sources);
        VariantList.Write();
    }

    /// <summary>Renders the clips with this word in their names, and tells how they measure. False when there are none.</summary>
    public static bool RenderMatching(string word)
    {
        var clips = families.SelectMany(f => f.Family.Clips.Select(c => (f.Family, Clip: c)))
            .Where(job => job.Clip.Name.Contains(word)).ToArray();
        foreach (var report in Render(clips)) Console.WriteLine(report);
        return clips.Length > 0;
    }

    static Report[] Render(IEnumerable<(Family Family, Clip Clip)> clips)
    {
        var jobs = clips.ToArray();
        var reports = new Report[jobs.Length];
        Parallel.ForEach(Partitioner.Create(Enumerable.Range(0, jobs.Length), EnumerablePartitionerOptions.NoBuffering), i =>
        {
            var (family, clip) = jobs[i];
            var take = Mastering.Master(new(clip.Name, clip.Make(new Rng(clip.Name))), family.Loudness);
            reports[i] = new(family, clip, take);
            ClipFile.Write(Path.Combine(folder, clip.Name), take.Channels, Math.Pow(10, clip.GainDb / 20));
        });
        foreach (var report in reports.Where(r => r.Faults().Any())) Console.Error.WriteLine($"Faulty: {report}");
        return reports;
    }

    /// <summary>Tells the game which sounds have variations that take turns.</summary>
    static void WriteTurns()
    {
        const string second = "__2";
        var turns = Clips.Where(c => c.EndsWith(second)).Select(c => $"\"{c[..^second.Length]}\"");
        File.WriteAllText(Path.Combine(Project.Made, "Sounds", "turns.json"), $"{{\"items\": [{string.Join(", ", turns)}]}}\n");
    }

    /// <summary>Deletes clips that no family makes any more.</summary>
    static void Sweep(Row[] rows)
    {
        var wanted = rows.Select(r => PathOf(r.Name)).ToHashSet();
        foreach (string file in Directory.GetFiles(folder))
            if (!wanted.Contains(file)) File.Delete(file);
    }

    public static string PathOf(string name) => ClipFile.Find(Path.Combine(folder, name));

    /// <summary>The names of all clips of all families.</summary>
    public static IEnumerable<string> Clips => families.SelectMany(f => f.Family.Clips).Select(c => c.Name);

    /// <summary>The clip of a sound's variation: hero_walk for the first, then hero_walk__2 and so on.</summary>
    public static string NameOf(string id, int variation) => variation > 1 ? $"{id}__{variation}" : id;

    /// <summary>The sound to which a clip belongs.</summary>
    public static string IdOf(string clip)
    {
        int end = clip.LastIndexOf("__");
        return end > 0 && int.TryParse(clip[(end + 2)..], out _) ? clip[..end] : clip;
    }

    /// <summary>How a variation is made; those that the game doesn't ship are made like the first one.</summary>
    public static (Family Family, Clip Clip) Recipe(string id, int variation)
    {
        var all = families.SelectMany(f => f.Family.Clips.Select(c => (f.Family, Clip: c))).ToLookup(job => job.Clip.Name);
        var found = all[NameOf(id, variation)].Concat(all[id]).FirstOrDefault();
        return found.Clip != null ? found : throw new InvalidDataException($"нет звука {id}");
    }

    /// <summary>A hash of the code that makes a sound.</summary>
    public static string KeyOfSound(string id, Sources sources) =>
        KeyOf(families.First(f => f.Family == Recipe(id, 1).Family).Owner, sources);

    static string KeyOf(string owner, Sources sources) => sources.Key(owner, nameof(Mastering), nameof(ClipFile));

    public static bool Loops(string clip) => File.ReadLines(listPath).Skip(1).Select(Row.Read).Any(r => r.Name == clip && r.Loop);
}
