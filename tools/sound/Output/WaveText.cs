using Tarnwel.Sound.Synth;

namespace Tarnwel.Sound.Output;

/// <summary>The picture of a recording as text: a letter for each column, from 0 for silence to z for the peak.</summary>
static class WaveText
{
    /// <summary>Number of letters for a variant in the designer's list, and for a recording that is opened to be cut.</summary>
    public const int SMALL = 94, WHOLE = 360;

    const string LETTERS = "0123456789ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz";

    public static string Of(Signal[] channels, int columns) =>
        Of(channels[0].Length, columns, i => channels.Max(c => Math.Abs(c.Data[i])));

    /// <summary>Draws the first channel of a file as text.</summary>
    public static string Of(string path, int columns)
    {
        float[] samples = ClipFile.Read(path, out int channels, out _);
        return Of(samples.Length / channels, columns, i => Math.Abs(samples[i * channels]));
    }

    static string Of(int frames, int columns, Func<int, float> level)
    {
        var highest = new float[columns];
        for (int i = 0; i < frames; i++)
        {
            ref float column = ref highest[(int)((long)i * columns / frames)];
            column = Math.Max(column, level(i));
        }
        float peak = Math.Max(1e-9f, highest.Max());
        return string.Concat(highest.Select(h => LETTERS[(int)Math.Round(h / peak * (LETTERS.Length - 1))]));
    }
}
