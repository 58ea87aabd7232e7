using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Nodes;
using Tarnwel.Sound.Synth;

namespace Tarnwel.Sound.Music;

/// <summary>
/// The levels of all music, from which the game draws its waveforms: a byte for each stretch, 255 for the full height.
/// </summary>
static class Peaks
{
    /// <summary>Stretches in a second.</summary>
    const int Rate = 25;

    /// <summary>The sample that fills the height; music is written far below full scale.</summary>
    const float FullHeight = 0.25f;

    /// <summary>Returns the levels of a clip as Base64 text, as it stands in the file.</summary>
    public static string Measure(Stereo sound)
    {
        const int stretch = Signal.Rate / Rate;
        var peaks = new byte[(sound.Left.Length + stretch - 1) / stretch];
        foreach (var side in (Signal[])[sound.Left, sound.Right])
            for (int i = 0; i < peaks.Length; i++)
            {
                float highest = 0;
                foreach (float x in side.Data.AsSpan(i * stretch, Math.Min(stretch, side.Length - i * stretch)))
                    if (Math.Abs(x) > highest) highest = Math.Abs(x);
                peaks[i] = Math.Max(peaks[i], (byte)Math.Min(255, highest / FullHeight * 255));
            }
        return Convert.ToBase64String(peaks);
    }

    /// <summary>Reads the file: the levels of each clip, by "pack/clip".</summary>
    public static Dictionary<string, string> Read(string path)
    {
        var all = File.Exists(path) ? JsonNode.Parse(File.ReadAllText(path))!.AsObject() : [];
        return all.Where(clip => clip.Value is JsonObject).ToDictionary(clip => clip.Key, clip => (string)clip.Value!["p"]!);
    }

    public static void Write(string path, IEnumerable<(string Clip, string Levels)> clips)
    {
        var all = new JsonObject { ["rate"] = Rate };
        foreach (var (clip, levels) in clips) all[clip] = new JsonObject { ["p"] = levels };
        File.WriteAllText(path + ".tmp",
            all.ToJsonString(new JsonSerializerOptions { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping }));
        File.Move(path + ".tmp", path, overwrite: true);
    }
}
