using Tarnwel.Engine;
using Tarnwel.Sound.Music;
using Tarnwel.Sound.Synth;

namespace Tarnwel.Sound.Output;

/// <summary>
/// The game's clips on the disk. Long ones are packed without loss, to a third of their size; short ones stay plain, as the
/// game reads those faster.
/// </summary>
static class ClipFile
{
    /// <summary>Maximum number of samples, of all channels together, in a clip that stays plain.</summary>
    const int LONGEST_PLAIN = 50_000;
    const string PLAIN = ".wav", PACKED = ".flac";

    /// <param name="path">Without the ending, which follows from the length.</param>
    public static void Write(string path, Signal[] channels, double gain)
    {
        short[] samples = Wav.Samples(channels, gain);
        bool packed = samples.Length > LONGEST_PLAIN;
        if (packed) Flac.Write(path + PACKED, samples, channels.Length);
        else Wav.Write(path + PLAIN, samples, channels.Length);
        File.Delete(path + (packed ? PLAIN : PACKED));
    }

    /// <summary>The file of a clip, with its ending.</summary>
    public static string Find(string path) => File.Exists(path + PACKED) ? path + PACKED : path + PLAIN;

    /// <summary>All samples of a recording, from −1 to 1; the channels take turns.</summary>
    public static float[] Read(string path, out int channels, out int rate)
    {
        using var file = SoundFile.Open(path);
        (channels, rate) = (file.Channels, file.Rate);
        var samples = new float[file.Frames * channels];
        file.Read(samples);
        return samples;
    }
}
