using System.Text.Json;
using System.Text.Json.Nodes;
using Tarnwel.Sound.Music;
using Tarnwel.Sound.Synth;
using Tarnwel.Tools;

namespace Tarnwel.Sound.Output;

/// <summary>
/// Commands by which the game's sound designer, a window for developers (SoundForge), has recordings made. It reads a line of
/// JSON for each answer. FulfilOrders is started by hand.
/// </summary>
static class Designer
{
    static readonly string settings = Path.Combine(Project.Root, "settings"), decidedPath = Path.Combine(settings, "sounds.json");

    /// <summary>
    /// Gives variants new recordings. A variant is named id:number, or id:number=item to copy one from the playlist.
    /// </summary>
    public static void Renew(string[] variants) => Alone(() =>
    {
        foreach (string variant in variants)
        {
            string[] parts = variant.Split('=');
            Try(parts[0], () =>
            {
                var old = Find(parts[0]);
                Answer(Keep(parts.Length > 1 ? Copy(old, int.Parse(parts[1])) : Next(old)));
            });
        }
    });

    /// <summary>
    /// Makes all recordings that are ordered in the designer, and strikes each order out once it is done. An order that fails stays.
    /// </summary>
    public static void FulfilOrders() => Alone(() =>
    {
        foreach (var order in Entries(ReadDecided(), "marks").Where(m => IsOrder((string?)m?["state"])).ToArray())
        {
            string variant = VariantOf(order);
            Try(variant, () =>
            {
                Answer(Keep(Next(Find(variant))));
                StrikeOut(variant, (string)order!["state"]!);
            });
        }
    });

    /// <summary>
    /// Removes a fulfilled order from the designer's file. That is read again for each: a designer may be open and have saved
    /// decisions meanwhile.
    /// </summary>
    static void StrikeOut(string variant, string state)
    {
        if (ReadDecided() is not { } file) return;
        Entries(file, "marks").RemoveAll(m => VariantOf(m) == variant && (string?)m?["state"] == state);
        // The ends of the old recording's cut mean nothing in the new one.
        Entries(file, "trims").RemoveAll(cut => VariantOf(cut) == variant);
        Choices.Write(decidedPath, file.ToJsonString(new(Choices.Plain) { WriteIndented = true }));
    }

    /// <summary>Reads the designer's file; null if there is none.</summary>
    static JsonNode? ReadDecided() => File.Exists(decidedPath) ? JsonNode.Parse(File.ReadAllText(decidedPath)) : null;
    static JsonArray Entries(JsonNode? file, string list) => file?[list] as JsonArray ?? [];
    static string VariantOf(JsonNode? entry) => $"{entry?["id"]}:{entry?["v"]}";

    /// <summary>
    /// info shows a variant's whole recording, apply cuts it down to the piece between two seconds, recut to the piece that the
    /// designer saved.
    /// </summary>
    public static void Trim(string[] command) => Alone(() => Try(command[1], () =>
    {
        var old = Find(command[1]);
        if (command[0] == "info")
        {
            ShowWhole(old);
            return;
        }
        var (a, b) = command[0] == "apply" ? (Seconds(command[2]), Seconds(command[3])) : SavedCut(old);
        Answer(Keep(old with { Gen = old.Gen + 1, Name = old.Name == "" ? "обрезка" : old.Name, A = a, B = b }));
    }));

    /// <summary>Answers with the error if the work fails, as the designer shows it.</summary>
    static void Try(string variant, Action work)
    {
        try
        {
            work();
        }
        catch (Exception error)
        {
            Say(new { key = variant.Replace(':', '#'), error = error.Message });
        }
    }

    static double Seconds(string text) => double.Parse(text, System.Globalization.CultureInfo.InvariantCulture);

    /// <summary>Whether a mark that was set in the designer asks for a new recording.</summary>
    static bool IsOrder(string? state) => state != null && (state.StartsWith("regen") || state.StartsWith("want"));

    static Choice Find(string variant)
    {
        int colon = variant.LastIndexOf(':');
        string id = variant[..colon];
        int v = int.Parse(variant[(colon + 1)..]);
        // Throws if there is no such sound.
        Studio.Recipe(id, v);
        return Choices.All.Find(c => c.Id == id && c.V == v) ?? new(id, v);
    }

    /// <summary>A new recording of the same variant, by its recipe with other random numbers.</summary>
    static Choice Next(Choice old) =>
        new(old.Id, old.V) { Gen = old.Gen + 1, Seed = old.Seed + 1, Name = $"дубль {old.Seed + 1}" };

    /// <summary>Puts a recording of the playlist in the variant's place. item: its number there.</summary>
    static Choice Copy(Choice old, int item)
    {
        var list = JsonNode.Parse(File.ReadAllText(Path.Combine(settings, "playlist.json")))?["items"]?.AsArray();
        var found = list?.FirstOrDefault(i => (int?)i?["id"] == item)
            ?? throw new InvalidDataException($"в плейлисте нет звука {item}");
        string recording = Path.Combine(settings, "playlist", $"pl_{item}.wav");
        // Throws if it can't be used. Once chosen, it would stop each later making of the sounds.
        Choices.Read(recording, loop: false);
        File.Copy(recording, Choices.CopyOf(old), overwrite: true);
        return new(old.Id, old.V) { Gen = old.Gen + 1, Seed = old.Seed, Name = (string?)found["name"] ?? "", Copied = true };
    }

    static (double, double) SavedCut(Choice choice)
    {
        var cut = Entries(ReadDecided(), "trims").FirstOrDefault(t => VariantOf(t) == $"{choice.Id}:{choice.V}");
        return cut == null ? throw new InvalidDataException("границы не сохранены") : ((double)cut["a"]!, (double)cut["b"]!);
    }

    /// <summary>Saves a choice, renders it, and tells the designer of it.</summary>
    static Choice Keep(Choice choice)
    {
        Choices.Save(choice);
        Choices.Refresh(Studio.Sources);
        VariantList.Write();
        return choice;
    }

    static void ShowWhole(Choice choice)
    {
        var whole = Choices.Whole(choice);
        string path = Path.Combine(Path.GetTempPath(), $"tarnwel_{choice.File}.wav");
        Wav.Write(path, whole, Choices.WHOLE_PEAK / Math.Max(1e-9, whole.Max(c => c.Peak())));
        double length = whole[0].Seconds;
        Say(new
        {
            key = choice.Key, name = choice.Name, gen = choice.Gen, wav = path, peaks = WaveText.Of(whole, WaveText.WHOLE),
            dur = length, peak = Choices.WHOLE_PEAK, a = choice.A, b = choice.B > 0 ? choice.B : length,
        });
    }

    static void Answer(Choice choice) => Say(new
    {
        key = choice.Key, name = choice.Name, gen = choice.Gen, wav = Choices.PathOf(choice), kind = Choices.KIND,
        peaks = WaveText.Of(Choices.PathOf(choice), WaveText.SMALL),
    });

    static void Say(object line) => Console.WriteLine(JsonSerializer.Serialize(line, Choices.Plain));

    /// <summary>Does the work once no other command runs, as both would change the same files.</summary>
    static void Alone(Action work)
    {
        using var turn = new Mutex(initiallyOwned: false, "tarnwel-sound-designer");
        try { turn.WaitOne(); }
        catch (AbandonedMutexException) { }
        try { work(); }
        finally { turn.ReleaseMutex(); }
    }
}
