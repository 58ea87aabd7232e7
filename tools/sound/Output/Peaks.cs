/*
 * Builds one JSON object that holds the common rate and, under each clip's name, the Base64 of the
 * peaks that Measure takes from its 16-bit WAV file.
 */
using System.Buffers.Binary;
using System.Text.Json;

namespace Tarnwel.Sound.Output;

/// <summary>The levels of all music, from which the game draws its waveforms: a byte for each stretch, 255 for full scale.</summary>
static class Peaks
{
    const int Rate = 25, Header = 44;

    public static void Write(string path, IEnumerable<(string Name, string Wav, double Mix)> clips)
    {
        var all = new Dictionary<string, object> { ["rate"] = Rate };
        // A mix below 0 dB raises the levels: −20 multiplies them by 10.
        foreach (var (name, wav, mix) in clips) all[name] = new { p = Convert.ToBase64String(Measure(File.ReadAllBytes(wav), Math.Pow(10, -mix / 20))) };
        File.WriteAllText(path, JsonSerializer.Serialize(all, new JsonSerializerOptions { Encoder = System.Text.Encodings.Web.JavaScriptEncoder.UnsafeRelaxedJsonEscaping }));
    }

    static byte[] Measure(ReadOnlySpan<byte> file, double gain)
    {
        // Bytes 28 to 31 hold the bytes per second of all channels together: 176400 gives
        // stretches of 7056.
        int stretch = BinaryPrimitives.ReadInt32LittleEndian(file[28..]) / Rate;
        // Rounded up, so that an incomplete last stretch gets its byte too.
        var peaks = new byte[(file.Length - Header + stretch - 1) / stretch];
        for (int at = Header; at < file.Length; at += 2)
        {
            // Widened to int first, as Math.Abs throws on the short −32768.
            double level = Math.Min(255, Math.Abs((int)BinaryPrimitives.ReadInt16LittleEndian(file[at..])) * gain / 32767 * 255);
            ref byte peak = ref peaks[(at - Header) / stretch];
            peak = Math.Max(peak, (byte)level);
        }
        return peaks;
    }
}
