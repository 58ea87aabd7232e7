using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;
using Tarnwel.Engine;
using Tarnwel.Sound.Clips;
using Tarnwel.Sound.Synth;
using Tarnwel.Tools;

namespace Tarnwel.Sound.Output;

/// <summary>
/// The recordings that developers chose in the sound designer. choices.json names them; their files in Made are rendered from it.
/// </summary>
static class Choices
{
    /// <summary>How the game calls a recording that can be opened whole and cut again.</summary>
    public const string KIND = "sonniss";

    /// <summary>The highest sample of a recording that is shown whole.</summary>
    public const double WHOLE_PEAK = 0.89;

    /// <summary>Maximum seconds over which a looped piece's end fades into its beginning.</summary>
    const double JOINT = 0.25;

    /// <summary>How JSON is written for choices.json and for the designer: without what has its default value.</summary>
    public static readonly JsonSerializerOptions Plain = new()
    {
        PropertyNamingPolicy = JsonNamingPolicy.CamelCase,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingDefault,
    };

    /// <summary>Folder of choices.json and of copied recordings.</summary>
    static readonly string own = Path.Combine(Project.Root, "tools", "sound", "Chosen");
    static readonly string listPath = Path.Combine(own, "choices.json");
    static readonly string sounds = Path.Combine(Project.Made, "Sounds");

    public static List<Choice> All { get; } = File.Exists(listPath)
        ? JsonSerializer.Deserialize<List<Choice>>(File.ReadAllText(listPath), Plain)! : [];

    /// <summary>The recording as it was chosen: cut, and brought to the level of its sound.</summary>
    public static string PathOf(Choice c) => Path.Combine(sounds, "cand", c.File + ".wav");

    /// <summary>The whole recording, from which the designer shows what can be cut.</summary>
    public static string SourceOf(Choice c) => Path.Combine(sounds, "src", c.File + ".wav");

    /// <summary>A copied recording as it came. It has no recipe, so it is kept beside choices.json.</summary>
    public static string CopyOf(Choice c) => Path.Combine(Directory.CreateDirectory(own).FullName, c.File + ".wav");

    /// <summary>Saves a choice in choices.json, in place of the variant's last one.</summary>
    public static void Save(Choice choice)
    {
        All.RemoveAll(c => c.Key == choice.Key);
        All.Add(choice);
        All.Sort((a, b) => string.CompareOrdinal(a.Key, b.Key));
        Directory.CreateDirectory(own);
        Write(listPath, "[\n" + string.Join(",\n", All.Select(c => "  " + JsonSerializer.Serialize(c, Plain))) + "\n]\n");
    }

    /// <summary>Writes a file. The old one stays until the new one is complete.</summary>
    public static void Write(string path, string text)
    {
        File.WriteAllText(path + ".tmp", text);
        File.Move(path + ".tmp", path, overwrite: true);
    }

    /// <summary>Renders the chosen recordings that are missing or out of date, and deletes those that nobody chose.</summary>
    public static void Refresh(Sources sources)
    {
        var ledger = new Ledger(Path.Combine(Project.Made, "choices.made"));
        string HashOf(Choice c) => Sources.Hash(JsonSerializer.Serialize(c, Plain) + Studio.KeyOfSound(c.Id, sources));
        var hashes = All.ToDictionary(c => c, HashOf);
        var changed = All.FindAll(c => !ledger.Has(c.File, hashes[c]) || !File.Exists(PathOf(c)) || !File.Exists(SourceOf(c)));
        if (changed.Count == 0 && !ledger.Names.Except(All.Select(c => c.File)).Any()) return;
        ledger.Delete();
        Parallel.ForEach(changed, Render);
        foreach (string folder in new[] { "cand", "src" }) Sweep(Path.Combine(sounds, folder), All);
        Sweep(own, All.Where(c => c.Copied));
        ledger.Write(hashes.Select(made => (made.Key.File, made.Value)));
    }

    static void Render(Choice choice)
    {
        var (family, clip) = Studio.Recipe(choice.Id, choice.V);
        var whole = Whole(choice);
        var take = Mastering.Master(new(clip.Name, choice.B > 0 ? Piece(whole, choice.A, choice.B) : whole), family.Loudness);
        Directory.CreateDirectory(Path.GetDirectoryName(PathOf(choice))!);
        Directory.CreateDirectory(Path.GetDirectoryName(SourceOf(choice))!);
        Wav.Write(PathOf(choice), take.Channels, Math.Pow(10, clip.GainDb / 20));
        Wav.Write(SourceOf(choice), whole, WHOLE_PEAK / Math.Max(1e-9, whole.Max(c => c.Peak())));
    }

    /// <summary>Seconds of the recording before it was cut.</summary>
    public static double LengthOf(Choice choice)
    {
        using var file = SoundFile.Open(SourceOf(choice));
        return (double)file.Frames / file.Rate;
    }

    /// <summary>The recording before it was cut or levelled.</summary>
    public static Signal[] Whole(Choice choice)
    {
        if (choice.Copied) return Read(CopyOf(choice), Studio.Loops(Studio.Recipe(choice.Id, choice.V).Clip.Name));
        var (_, clip) = Studio.Recipe(choice.Id, choice.V);
        return clip.Make(new Rng(choice.Seed == 0 ? clip.Name : $"{clip.Name} {choice.V} {choice.Seed}"));
    }

    /// <summary>Reads the channels of a file, as loops or not. The file doesn't tell.</summary>
    public static Signal[] Read(string path, bool loop)
    {
        float[] samples = ClipFile.Read(path, out int channels, out int rate);
        if (rate != Signal.Rate) throw new InvalidDataException($"частота записи {rate} Гц, а нужна {Signal.Rate}");
        Signal[] read = [.. Enumerable.Range(0, channels).Select(_ => new Signal(samples.Length / channels, loop))];
        for (int i = 0; i < samples.Length; i++) read[i % channels].Data[i / channels] = samples[i];
        return read;
    }

    /// <summary>The recording from second a to second b; a piece of a loop is a loop again.</summary>
    static Signal[] Piece(Signal[] whole, double a, double b)
    {
        int start = Math.Clamp(Signal.Samples(a), 0, whole[0].Length - 1),
            end = Math.Clamp(Signal.Samples(b), start + 1, whole[0].Length);
        bool all = start == 0 && end == whole[0].Length;
        return all ? whole : [.. whole.Select(c => c.Loop ? Joined(c, start, end) : Part(c, start, end))];
    }

    static Signal Part(Signal from, int start, int end)
    {
        var part = new Signal(end - start);
        Array.Copy(from.Data, start, part.Data, 0, part.Length);
        return part;
    }

    /// <summary>Cuts a piece out of a loop and makes it a loop: its end fades into its beginning.</summary>
    static Signal Joined(Signal from, int start, int end)
    {
        int joint = Math.Min((end - start) / 4, Signal.Samples(JOINT));
        var piece = new Signal(end - start - joint, loop: true);
        Array.Copy(from.Data, start, piece.Data, 0, piece.Length);
        for (int i = 0; i < joint; i++)
        {
            double angle = i * (Math.PI / 2) / joint;
            piece.Data[i] = (float)(Math.Sin(angle) * from.Data[start + i] + Math.Cos(angle) * from.Data[end - joint + i]);
        }
        return piece;
    }

    /// <summary>Deletes the recordings in a folder that belong to none of these choices.</summary>
    static void Sweep(string folder, IEnumerable<Choice> kept)
    {
        if (!Directory.Exists(folder)) return;
        var wanted = kept.Select(c => c.File).ToHashSet();
        foreach (string file in Directory.GetFiles(folder, "*.wav"))
            if (!wanted.Contains(Path.GetFileNameWithoutExtension(file))) File.Delete(file);
    }
}
