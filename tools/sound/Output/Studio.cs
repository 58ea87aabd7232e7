using System.Collections.Concurrent;
using System.Reflection;
using Tarnwel.Sound.Clips;
using Tarnwel.Sound.Synth;
using Tarnwel.Tools;

namespace Tarnwel.Sound.Output;

/// <summary>Renders clips into the folders of made sounds, a whole family whenever its code has changed.</summary>
static class Studio
{
    /// <summary>Every family that a class offers as a static property, with the class. Music comes first, since it takes longest.</summary>
    static readonly (Family Family, string Owner)[] families =
    [
        .. typeof(Studio).Assembly.GetTypes()
            .SelectMany(t => t.GetProperties(BindingFlags.Static | BindingFlags.Public))
            .Where(p => p.PropertyType == typeof(Family))
            .Select(p => ((Family)p.GetValue(null)!, p.DeclaringType!.Name))
            .OrderBy(f => (f.Item1.Folder != "Music", f.Item1.Name)),
    ];

    /// <summary>Tells the game of every clip: its family, its length, whether it loops, and how loud to play it.</summary>
    static readonly string listPath = Path.Combine(Project.Made, "Sounds", "clips.tsv");

    public static void Work()
    {
        foreach (var (family, _) in families) Directory.CreateDirectory(Path.Combine(Project.Made, family.Folder));
        var sources = new Sources(Path.Combine(Project.Root, "tools", "sound"));
        var ledger = new Ledger(Path.Combine(Project.Made, "sounds.made"));
        var keys = families.ToDictionary(f => f.Family.Name, f => sources.Key(f.Owner, nameof(Mastering), nameof(Wav)));

        var known = (File.Exists(listPath) ? File.ReadLines(listPath).Skip(1) : []).Select(Row.Read).ToLookup(r => r.Family);
        var changed = families.Select(f => f.Family).Where(f => !ledger.Has(f.Name, keys[f.Name]) || !known[f.Name].Any() || !known[f.Name].All(r => File.Exists(PathOf(f, r.Name)))).ToArray();
        if (changed.Length > 0 || ledger.Names.Except(keys.Keys).Any())
        {
            ledger.Open();
            var made = Render(changed.SelectMany(f => f.Clips.Select(c => (f, c)))).ToLookup(r => r.Family.Name, r => r.Row);
            var rows = families.SelectMany(f => changed.Contains(f.Family) ? made[f.Family.Name] : known[f.Family.Name]).ToArray();
            File.WriteAllLines(listPath, rows.Select(r => r.ToString()).Prepend(Row.Titles));
            Sweep(rows);
            ledger.Close(keys.Select(k => (k.Key, k.Value)));
        }
        Console.WriteLine($"{families.Sum(f => f.Family.Clips.Count)} clips, {changed.Sum(f => f.Clips.Count)} rendered");
    }

    /// <summary>Renders the clips with this word in their names, and tells how they measure. False when there are none.</summary>
    public static bool Try(string word)
    {
        var clips = families.SelectMany(f => f.Family.Clips.Select(c => (f.Family, c))).Where(j => j.c.Name.Contains(word)).ToArray();
        foreach (var (family, _) in clips) Directory.CreateDirectory(Path.Combine(Project.Made, family.Folder));
        foreach (var report in Render(clips)) Console.WriteLine(report);
        return clips.Length > 0;
    }

    static Report[] Render(IEnumerable<(Family Family, Clip Clip)> clips)
    {
        var jobs = clips.ToArray();
        var reports = new Report[jobs.Length][];
        Parallel.ForEach(Partitioner.Create(Enumerable.Range(0, jobs.Length), EnumerablePartitionerOptions.NoBuffering), i =>
        {
            var (family, clip) = jobs[i];
            var takes = Mastering.Master(clip.Make(new Rng(clip.Name)), family.Loudness);
            foreach (var take in takes) Wav.Write(PathOf(family, take.Name), take.Channels);
            reports[i] = [.. takes.Select((t, k) => new Report(family, clip, t, k > 0 ? takes[k - 1] : null))];
        });
        foreach (var report in reports.SelectMany(r => r).Where(r => r.Faults().Any())) Console.Error.WriteLine($"Faulty: {report}");
        return [.. reports.SelectMany(r => r)];
    }

    /// <summary>Deletes clips that no family makes any more.</summary>
    static void Sweep(Row[] rows)
    {
        var names = rows.Select(r => r.Name).ToHashSet();
        foreach (string folder in families.Select(f => f.Family.Folder).Distinct())
            foreach (string file in Directory.EnumerateFiles(Path.Combine(Project.Made, folder), "*.wav"))
                if (!names.Contains(Path.GetFileNameWithoutExtension(file))) File.Delete(file);
    }

    static string PathOf(Family family, string name) => Path.Combine(Project.Made, family.Folder, name + ".wav");
}
