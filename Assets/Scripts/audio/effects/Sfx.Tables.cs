using System.Collections.Concurrent;
using System.Globalization;

namespace Tarnwel;

// The clips of each sound, and what the sound tables say about it.
public sealed partial class Sfx
{
    /// <summary>Stands in a clip's name before the number of a further clip of one sound.</summary>
    const string LAYER = "__";

    /// <summary>End of the name of a clip that is only tried.</summary>
    internal const string TRIAL = "_try";

    /// <summary>Folders with clips. Those decided on in the sound designer go before those that the recipes make.</summary>
    internal static readonly string[] FOLDERS = ["Sounds/decided", "Sounds/game"];

    /// <summary>The game's own clips of each sound that was asked for; an empty list if it has none.</summary>
    [Lasting(Because.CACHE)] static readonly Dictionary<string, List<AudioClip>> clips = [];

    /// <summary>True once all clips have been found. Some of their samples may not have been read by then.</summary>
    [Lasting(Because.ONCE)] static bool warmed;

    /// <summary>Whether samples are read before anybody plays them, so that no frame of play waits for one.</summary>
    [Lasting(Because.PROGRAM)] internal static bool ReadsAhead = true;

    /// <summary>Sounds and clips whose names were compared already.</summary>
    [Lasting(Because.ONCE)] static readonly HashSet<(string id, string clip)> checkedPairs = [];

    /// <summary>Sounds that beat, each with its strokes per second.</summary>
    [Lasting(Because.CACHE)] static readonly Dictionary<string, float> pulseRate = [];

    /// <summary>Sounds that are heard from farther or less far than usual, each with its factor.</summary>
    readonly Dictionary<string, float> reachOf = [];

    /// <summary>Sounds whose clips play one at a time.</summary>
    readonly HashSet<string> turnIds = [];

    /// <summary>Sounds that somebody wanted to play and that have no clip.</summary>
    internal static IEnumerable<string> Missing =>
        clips.Where(static known => known.Value.Count == 0).Select(static known => known.Key);

    void ReadTables()
    {
        foreach (var row in SoundTables.Reaches)
            if (row.id != null) reachOf[row.id] = Math.Clamp(row.pct, 1, 400) / 100f;
        foreach (var row in SoundTables.Pulses.Where(row => !string.IsNullOrEmpty(row.id)))
            if (row.rate > 0) pulseRate[row.id] = row.rate;
            else pulseRate.Remove(row.id);
        foreach (var row in SoundTables.Read<SoundTables.WalkList>("pitchwalk").items)
            if (!string.IsNullOrEmpty(row.id) && !walks.ContainsKey(row.id)) SetWalk(row.id, row);
        turnIds.UnionWith(SoundTables.Read<SoundTables.TurnList>("turns").items);
    }

    /// <summary>How far a sound is heard, as a factor.</summary>
    public static float Reach(string id) =>
        tryReach.TryGetValue(id, out float k) || I.Lives() && I.reachOf.TryGetValue(id, out k) ? k : 1;

    /// <summary>Whether a sound's clips play one at a time instead of all together.</summary>
    bool Turns(string id) => tryOn.ContainsKey(id) ? tryTurns.Contains(id) : turnIds.Contains(id);

    /// <summary>The clips that a sound is made of now.</summary>
    static List<AudioClip> Layers(string id)
    {
        if (!tryOn.TryGetValue(id, out var trial)) return Shipped(id);
        if (!Dead(trial)) return trial;
        TryOff(id);
        return Shipped(id);
    }

    /// <summary>The game's own clips, whatever is tried on.</summary>
    static List<AudioClip> Shipped(string id)
    {
        if (clips.TryGetValue(id, out var known) && !Dead(known)) return known;

        var found = new List<AudioClip>();
        string folder = FolderOf(id);
        for (int i = 1; folder != null; i++)
        {
            if (Assets.Load<AudioClip>($"{folder}/{id}{(i > 1 ? LAYER + i : "")}") is not { } clip) break;
            found.Add(clip);
        }
        if (warmed && found.Count > 0 && World.CamTrace) Log.Info($"ход: звук «{id}» подгружен на ходу, кадр {Time.Frame}");
        return clips[id] = found;
    }

    /// <summary>Returns the folder that has clips of a sound; null if none has.</summary>
    static string FolderOf(string id) => Array.Find(FOLDERS, folder => Assets.Load<AudioClip>($"{folder}/{id}") != null);

    /// <summary>Whether any of the clips has been unloaded.</summary>
    static bool Dead(List<AudioClip> list)
    {
        foreach (var clip in list)
            if (!clip.Lives()) return true;
        return false;
    }

    /// <summary>Reads all clips before the game needs them.</summary>
    static void Warm()
    {
        if (warmed) return;
        double began = Time.SinceStart;
        foreach (string folder in FOLDERS)
            foreach (var clip in Assets.LoadAll<AudioClip>(folder)) Layers(IdOf(clip.Name));
        // The longest come first: a wind that is needed before it has been read would hold the game up. Without buffering, no thread
        // begins in the middle of the list.
        AudioClip[] all = [.. clips.Values.SelectMany(played => played).OrderByDescending(clip => clip.Frames)];
        // The samples are read while the world is built, which needs most of the processor; without sound nobody needs them.
        var few = new ParallelOptions { MaxDegreeOfParallelism = Math.Max(1, Environment.ProcessorCount / 4) };
        var inOrder = Partitioner.Create(all, EnumerablePartitionerOptions.NoBuffering);
        checkedPairs.EnsureCapacity(all.Length);
        if (ReadsAhead && !App.Batch) Task.Run(() => Parallel.ForEach(inOrder, few, clip => clip.LoadNow()));
        warmed = true;
        Log.Info($"Звуки прогреты: {all.Length} за {Maths.RoundInt((float)(Time.SinceStart - began) * 1000)} мс");
    }

    /// <summary>Returns the sound to which a clip of this name belongs.</summary>
    static string IdOf(string clip)
    {
        int at = clip.LastIndexOf(LAYER, StringComparison.Ordinal);
        return at >= 0 && IsNumber(clip.AsSpan(at + LAYER.Length)) ? clip[..at] : clip;
    }

    static bool IsNumber(ReadOnlySpan<char> text) => int.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out _);

    /// <summary>Logs an error if a clip's name belongs to another sound.</summary>
    static void CheckName(string id, AudioClip clip)
    {
        if (clip.Lives() && checkedPairs.Add((id, clip.Name)) && !IsNamedFor(id, clip.Name))
            Log.Error($"Звук: событие «{id}» играет чужой клип «{clip.Name}»");
    }

    /// <summary>
    /// Whether a clip has its sound's name, or that name with a number ("hit_2", "hit__2") or a remark ("hit#long") behind it.
    /// </summary>
    static bool IsNamedFor(string id, string clip)
    {
        string name = clip.EndsWith(TRIAL, StringComparison.Ordinal) ? clip[..^TRIAL.Length] : clip;
        int last = name.LastIndexOf('_');
        if (last >= 0 && name.AsSpan(0, last).SequenceEqual(id) && IsNumber(name.AsSpan(last + 1))) return true;
        int mark = name.IndexOf('#');
        if (mark > 0) name = name[..mark];
        return name == id || name.StartsWith(id + LAYER, StringComparison.Ordinal);
    }
}
