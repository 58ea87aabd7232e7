using System.Runtime.CompilerServices;

namespace Tarnwel.Engine.Tests;

public sealed class SoundFileTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("sounds").FullName;

    public void Dispose() => Directory.Delete(folder, true);

    string Write(string name, short format, short channels, short bits, byte[] samples, int claimed = -1)
    {
        string path = Path.Combine(folder, name);
        using var to = new BinaryWriter(File.Create(path));
        to.Write("RIFF"u8);
        to.Write(0);
        // An odd chunk in front, with its filling byte.
        to.Write("WAVELIST"u8);
        to.Write(3);
        to.Write(new byte[4]);
        to.Write("fmt "u8);
        to.Write(16);
        to.Write(format);
        to.Write(channels);
        to.Write(8000);
        to.Write(8000 * channels * bits / 8);
        to.Write((short)(channels * bits / 8));
        to.Write(bits);
        to.Write("data"u8);
        to.Write(claimed < 0 ? samples.Length : claimed);
        to.Write(samples);
        return path;
    }

    [Theory]
    [InlineData(1, 8, new byte[] { 128, 192, 0, 128 })]
    [InlineData(1, 16, new byte[] { 0, 0, 0, 64, 0, 128, 0, 0 })]
    [InlineData(1, 24, new byte[] { 0, 0, 0, 0, 0, 64, 0, 0, 128, 0, 0, 0 })]
    [InlineData(3, 32, new byte[] { 0, 0, 0, 0, 0, 0, 0, 63, 0, 0, 128, 191, 0, 0, 0, 0 })]
    public void EveryKindOfWavGivesTheSameSamples(short format, short bits, byte[] samples)
    {
        var clip = AudioClip.FromFile("x", Write("x.wav", format, 2, bits, samples, claimed: 1 << 30));
        Assert.Equal((2, 8000, 2, ClipState.NotLoaded), (clip.Channels, clip.Rate, clip.Frames, clip.State));
        clip.LoadNow();
        Assert.Equal(ClipState.Loaded, clip.State);
        Assert.Equal([0, 0.5f, -1, 0], clip.Samples);
    }

    [Fact]
    public void OggIsReadWhole()
    {
        static string Here([CallerFilePath] string file = "") => Path.Combine(Path.GetDirectoryName(file), "tone.ogg");
        var clip = AudioClip.FromFile("tone", Here());
        Assert.Equal((2, 44100, 11025), (clip.Channels, clip.Rate, clip.Frames));
        var samples = clip.Samples;
        for (int i = 1000; i < 10000; i++) Assert.Equal(0.5f * MathF.Sin(i * 0.02f * MathF.PI), samples[i * 2], 0.05f);
    }

    [Fact]
    public void OtherFilesAreNoSounds()
    {
        string text = Path.Combine(folder, "text.ogg");
        File.WriteAllText(text, "no sound at all");
        string[] wrong = [text, Path.ChangeExtension(text, "wav"), Write("odd.wav", 2, 1, 4, new byte[8]), Write("none.wav", 1, 0, 16, new byte[8])];
        File.Copy(text, wrong[1]);
        foreach (string path in wrong) Assert.ThrowsAny<Exception>(() => AudioClip.FromFile("x", path));
    }

    [Fact]
    public void LongMusicIsReadWhileItPlays()
    {
        var samples = new byte[8000 * 30];
        Array.Fill(samples, (byte)192);
        var clip = AudioClip.FromFile("long", Write("long.wav", 1, 1, 8, samples));
        using var stage = new Stage();
        var source = new SceneObject().Add<AudioSource>();
        source.Clip = clip;
        source.Play();
        var heard = new Vector2[256];
        Mixer.Volume = 1;
        for (int i = 0; i < 500 && heard[^1].X == 0; i++)
        {
            Thread.Sleep(10);
            Mixer.Pull(heard);
        }
        Assert.Equal(0.5f, heard[^1].X, 1e-5f);
        Assert.InRange(source.Sample, 1, 100);
        source.Seconds = 29.999f;
        Mixer.Pull(heard);
        Assert.False(source.Playing);
        Assert.Equal(samples.Length, clip.Samples.Length);
    }
}
