using System.Collections.Concurrent;
using System.Reflection;
using Tarnwel.Sound.Synth;
using Tarnwel.Tools;

namespace Tarnwel.Sound.Music;

/// <summary>Records into the folder of made music every piece whose code has changed, and tells what is wrong with it.</summary>
static class MusicStudio
{
    /// <summary>Maximum number of pieces played at once: each takes some hundred megabytes.</summary>
    const int MostAtOnce = 4;

    /// <summary>The highest peak that a clip may have, in dB.</summary>
    const double Ceiling = -6;

    /// <summary>
    /// The loudest echo, in dB, that may be cut off at a clip's end: where a loop follows an intro, and where a lone loop repeats.
    /// </summary>
    const double SeamLoss = -80, BreakLoss = -46;

    /// <summary>The folder of made music, and the file in it from which the game draws the clips' waveforms.</summary>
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

    /// <summary>Records the changed pieces, and deletes the clips of those that are gone.</summary>
    public static void MakeChanged(Sources sources)
    {
        var ledger = new Ledger(Path.Combine(Project.Made, "music.made"));
        string KeyOf(string owner) => sources.Key(owner, nameof(Excerpt), nameof(Flac), nameof(Peaks));
        var keys = pieces.ToDictionary(p => p.Piece.Name, p => KeyOf(p.Owner));
        var peaks = Peaks.Read(PeaksPath);
        bool IsThere(string clip) => peaks.ContainsKey(clip) && File.Exists(PathOf(clip));
        var changed = All.Where(p => !ledger.Has(p.Name, keys[p.Name]) || !ClipsOf(p).All(IsThere)).ToArray();
        if (changed.Length > 0 || ledger.Names.Except(keys.Keys).Any())
        {
            ledger.Delete();
            // Pieces with an intro take longest, so they come first: none is left to be waited for at the end.
            var queue = changed.OrderByDescending(p => p.Intro.Length);
            var workers = new ParallelOptions { MaxDegreeOfParallelism = Math.Min(MostAtOnce, Environment.ProcessorCount) };
            Parallel.ForEach(Partitioner.Create(queue, EnumerablePartitionerOptions.NoBuffering), workers, p => Record(p, peaks));
            string[] clips = [.. All.SelectMany(ClipsOf)];
            Sweep(clips);
            Peaks.Write(PeaksPath, clips.Select(c => (c, peaks[c])));
            ledger.Write(keys.Select(k => (k.Key, k.Value)));
        }
        Console.WriteLine($"{pieces.Length} pieces of music, {changed.Length} recorded");
    }

    /// <summary>Prints and checks the scores of all pieces without playing them; returns false when one has a fault.</summary>
    public static bool CheckScores()
    {
        foreach (var piece in All) Console.WriteLine(ScoreCheck.Describe(piece));
        string[] faults = [.. All.SelectMany(p => ScoreCheck.Faults(p, All).Select(fault => $"Faulty: {p.Name}: {fault}"))];
        foreach (string fault in faults) Console.Error.WriteLine(fault);
        return faults.Length == 0;
    }

    /// <summary>
    /// Prints how loud the pieces with this word in their pack or name are: each clip, and each instrument against the whole.
    /// Returns false when there is no such piece.
    /// </summary>
    public static bool Measure(string word)
    {
        static double Loud(Stereo sound) => Loudness.Of([sound.Left, sound.Right]);
        var chosen = All.Where(p => $"{p.Pack}/{p.Name}".Contains(word)).ToArray();
        foreach (var piece in chosen)
        {
            foreach (var (name, sound, lost) in Excerpt.Of(piece))
                Console.WriteLine($"{name,-16}{sound.Left.Seconds,7:0.0} s {Excerpt.PeakDb(sound),6:0.0} dB " +
                    $"{Loud(sound),6:0.0} LUFS" + (double.IsFinite(lost) ? $"   lost at its end {lost:0} dB" : ""));
            double all = Loud(new Ensemble(piece).Play(piece.Whole));
            var shares = piece.Whole.SelectMany(p => p.Parts.Keys).Distinct()
                .Select(solo => $"{solo.Name} {Loud(new Ensemble(piece, solo).Play(piece.Whole)) - all:0}");
            Console.WriteLine("    " + string.Join(", ", shares));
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
            if (Excerpt.PeakDb(clip.Sound) > Ceiling) Console.Error.WriteLine($"Faulty: {name}: peak");
            if (clip.LostPeak > (piece.Intro.Length > 0 ? SeamLoss : BreakLoss))
                Console.Error.WriteLine($"Faulty: {name}: seam {clip.LostPeak:0} dB");
            Flac.Write(PathOf(name), clip.Sound);
            lock (peaks) peaks[name] = levels;
        }
    }

    /// <summary>Deletes the sound files that no piece makes any more. The covers lie here too.</summary>
    static void Sweep(string[] clips)
    {
        var files = Directory.GetFiles(Folder, "*", SearchOption.AllDirectories)
            .Where(f => Path.GetExtension(f) is ".flac" or ".wav");
        foreach (string file in files.Except(clips.Select(PathOf))) File.Delete(file);
    }

    static IEnumerable<string> ClipsOf(Piece piece) => Excerpt.NamesOf(piece).Select(name => $"{piece.Pack}/{name}");

    static string PathOf(string clip) => Path.GetFullPath(Path.Combine(Folder, clip + ".flac"));
}
