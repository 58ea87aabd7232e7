using System.Collections.Concurrent;
using System.Reflection;
using Tarnwel.Sound.Synth;
using Tarnwel.Tools;

namespace Tarnwel.Sound.Music;

/// <summary>Records into the folder of made music every piece whose code has changed, and tells what is wrong with it.</summary>
static class MusicStudio
{
    /// <summary>Each piece takes some hundred megabytes while it is played.</summary>
    const int MostAtOnce = 4;

    /// <summary>In dB: the highest peak, and the most that may be lost at a seam, and in a break before the next downbeat.</summary>
    const double Ceiling = -6, SeamLoss = -80, BreakLoss = -46;

    static readonly string Folder = Path.Combine(Project.Made, "Music"), PeaksPath = Path.Combine(Folder, "peaks.json");

    /// <summary>Every piece that a class offers as a static property, with the class.</summary>
    static readonly (Piece Piece, string Owner)[] pieces =
    [
        .. typeof(MusicStudio).Assembly.GetTypes()
            .SelectMany(t => t.GetProperties(BindingFlags.Static | BindingFlags.Public))
            .Where(p => p.PropertyType == typeof(Piece))
            .AsParallel().Select(p => (Piece: (Piece)p.GetValue(null)!, p.DeclaringType!.Name))
            .OrderBy(p => (p.Piece.Pack, p.Piece.Name)),
    ];

    static IEnumerable<Piece> All => pieces.Select(p => p.Piece);

    public static void Work(Sources sources)
    {
        var ledger = new Ledger(Path.Combine(Project.Made, "music.made"));
        var keys = pieces.ToDictionary(p => p.Piece.Name, p => sources.Key(p.Owner, nameof(Excerpt), nameof(Flac), nameof(Peaks)));
        var peaks = Peaks.Read(PeaksPath);
        var changed = All.Where(p => !ledger.Has(p.Name, keys[p.Name]) || !ClipsOf(p).All(c => peaks.ContainsKey(c) && File.Exists(PathOf(c))))
            .ToArray();
        if (changed.Length > 0 || ledger.Names.Except(keys.Keys).Any())
        {
            ledger.Open();
            // The largest first, so that none is left to be waited for at the end.
            var queue = Partitioner.Create(changed.OrderByDescending(p => p.Intro.Length), EnumerablePartitionerOptions.NoBuffering);
            Parallel.ForEach(queue, new() { MaxDegreeOfParallelism = Math.Min(MostAtOnce, Environment.ProcessorCount) }, p => Record(p, peaks));
            string[] clips = [.. All.SelectMany(ClipsOf)];
            foreach (string kind in (string[])["*.flac", "*.wav"])
                foreach (string file in Directory.GetFiles(Folder, kind, SearchOption.AllDirectories).Except(clips.Select(PathOf))) File.Delete(file);
            Peaks.Write(PeaksPath, clips.Select(c => (c, peaks[c])));
            ledger.Close(keys.Select(k => (k.Key, k.Value)));
        }
        Console.WriteLine($"{pieces.Length} pieces of music, {changed.Length} recorded");
    }

    /// <summary>Checks all pieces on paper. False when one has a fault.</summary>
    public static bool Read()
    {
        foreach (var piece in All) Console.WriteLine(ScoreCheck.Describe(piece));
        string[] faults = [.. All.SelectMany(p => ScoreCheck.Faults(p, All).Select(fault => $"Faulty: {p.Name}: {fault}"))];
        foreach (string fault in faults) Console.Error.WriteLine(fault);
        return faults.Length == 0;
    }

    /// <summary>Measures the pieces with this word in their pack or name: each clip, and each instrument against the whole.</summary>
    public static bool Measure(string word)
    {
        static double Loud(Stereo sound) => Loudness.Of([sound.Left, sound.Right]);
        var chosen = All.Where(p => $"{p.Pack}/{p.Name}".Contains(word)).ToArray();
        foreach (var piece in chosen)
        {
            foreach (var clip in Excerpt.Of(piece))
                Console.WriteLine($"{clip.Name,-16}{clip.Sound.Left.Seconds,7:0.0} s {Excerpt.Highest(clip.Sound),6:0.0} dB " +
                    $"{Loud(clip.Sound),6:0.0} LUFS" + (double.IsFinite(clip.Lost) ? $"   lost at its end {clip.Lost:0} dB" : ""));
            double all = Loud(new Ensemble(piece).Play(piece.Whole));
            Console.WriteLine("    " + string.Join(", ", piece.Whole.SelectMany(p => p.Parts.Keys).Distinct().AsParallel().AsOrdered()
                .Select(solo => $"{solo.Name} {Loud(new Ensemble(piece, solo).Play(piece.Whole)) - all:0}")));
        }
        return chosen.Length > 0;
    }

    static void Record(Piece piece, Dictionary<string, string> peaks)
    {
        Directory.CreateDirectory(Path.Combine(Folder, piece.Pack));
        foreach (string fault in ScoreCheck.Faults(piece, All)) Console.Error.WriteLine($"Faulty: {piece.Name}: {fault}");
        foreach (var clip in Excerpt.Of(piece))
        {
            string name = $"{piece.Pack}/{clip.Name}", levels = Peaks.Measure(clip.Sound);
            if (Excerpt.Highest(clip.Sound) > Ceiling) Console.Error.WriteLine($"Faulty: {name}: peak");
            if (clip.Lost > (piece.Intro.Length > 0 ? SeamLoss : BreakLoss)) Console.Error.WriteLine($"Faulty: {name}: seam {clip.Lost:0} dB");
            Flac.Write(PathOf(name), clip.Sound);
            lock (peaks) peaks[name] = levels;
        }
    }

    static IEnumerable<string> ClipsOf(Piece piece) => Excerpt.NamesOf(piece).Select(name => $"{piece.Pack}/{name}");

    static string PathOf(string clip) => Path.GetFullPath(Path.Combine(Folder, clip + ".flac"));
}
