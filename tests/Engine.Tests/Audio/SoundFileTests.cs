/*
 * Checks that WAV, Ogg and FLAC files give the right samples, and that bad files are refused or
 * fall silent. Write builds WAV files byte by byte in a temporary folder, which each test gets
 * anew and Dispose deletes; the Ogg and FLAC files lie beside the source file. Tests that play a
 * sound make their own Stage and go through PlayStreamed. Expected values come from formulas over
 * the frame's index, so these and the stored files must stay in step.
 */
using System.Runtime.CompilerServices;

namespace Tarnwel.Engine.Tests;

public sealed class SoundFileTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("sounds").FullName;

    public void Dispose() => Directory.Delete(folder, true);

    /// <summary>
    /// The compiler fills in the path of the calling source file, so the source folder must still
    /// be there when the tests run.
    /// </summary>
    static string Beside(string name, [CallerFilePath] string file = "") => Path.Combine(Path.GetDirectoryName(file), name);

    /// <param name="claimed">Bytes of samples that the header claims; −1 for as many as there are.</param>
    string Write(string name, short format, short channels, short bits, byte[] samples, int claimed = -1)
    {
        string path = Path.Combine(folder, name);
        using var to = new BinaryWriter(File.Create(path));
        to.Write("RIFF"u8);
        // The overall size stays 0, so a reader has to go by the chunks.
        to.Write(0);
        to.Write("WAVE"u8);
        // A chunk of odd length in front, with its filling byte.
        to.Write("LIST"u8);
        // Three bytes are announced but four follow. A reader that skipped only three would miss
        // the next chunk's name.
        to.Write(3);
        to.Write(new byte[4]);
        to.Write("fmt "u8);
        to.Write(16);
        to.Write(format);
        to.Write(channels);
        to.Write(8000);
        to.Write(8000 * channels * bits / 8);
        // Without the cast this would be an int and take four bytes instead of two, shifting all
        // that follows.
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
        // The header claims more than the file holds, as after a recording that was broken off.
        var clip = AudioClip.FromFile("x", Write("x.wav", format, channels: 2, bits, samples, claimed: 1 << 30));
        Assert.Equal((2, 8000, 2, ClipState.NotLoaded), (clip.Channels, clip.Rate, clip.Frames, clip.State));
        clip.LoadNow();
        Assert.Equal(ClipState.Loaded, clip.State);
        // For example, 192 in 8 bits is (192 - 128) / 128 = 0.5, and the bytes 0, 64 in 16 bits
        // are 16384 / 32768 = 0.5.
        Assert.Equal([0, 0.5f, -1, 0], clip.Samples);
    }

    [Fact]
    public void OggIsReadWhole()
    {
        var clip = AudioClip.FromFile("tone", Beside("tone.ogg"));
        Assert.Equal((2, 44100, 11025), (clip.Channels, clip.Rate, clip.Frames));
        var samples = clip.Samples;
        // Left and right samples alternate, so i * 2 is the left one.
        for (int i = 1000; i < 10000; i++) Assert.Equal(0.5f * MathF.Sin(i * 0.02f * MathF.PI), samples[i * 2], 0.05f);
    }

    [Fact]
    public void OtherFilesAreNoSounds()
    {
        string text = Path.Combine(folder, "text.ogg");
        File.WriteAllText(text, "no sound at all");
        string[] wrong =
        [
            text, Path.ChangeExtension(text, "wav"), Write("odd.wav", format: 2, channels: 1, bits: 4, new byte[8]),
            Write("none.wav", format: 1, channels: 0, bits: 16, new byte[8]),
            Write("misnamed.flac", format: 1, channels: 1, bits: 16, new byte[8]),
        ];
        // Must come before the loop: a missing file would throw as well, and the test would pass
        // without reading the text.
        File.Copy(text, wrong[1]);
        foreach (string path in wrong) Assert.ThrowsAny<Exception>(() => AudioClip.FromFile("x", path));
    }

    /// <summary>
    /// The frames of ramps.flac: silence, a saw, noise and a swinging wave, which are each packed in another way.
    /// </summary>
    static Vector2 Ramp(int i)
    {
        // Blocks of 1152 frames take turns. At i = 1200, in block 1, left is 200 * 64 = 12800 and
        // right 12800 + 3.
        int left = (i / 1152) switch { 0 => 0, 1 => i % 500 * 64, 2 => i * i % 9973, _ => (int)(9000 * Math.Sin(i * 0.05)) };
        return new Vector2(left, i / 1152 % 2 == 0 ? left / 2 : left + i % 7) / 32768;
    }

    [Fact]
    public void FlacGivesEverySampleBackFromAnyPlace()
    {
        using var file = SoundFile.Open(Beside("ramps.flac"));
        Assert.Equal((2, 8000, 8000), (file.Channels, file.Rate, file.Frames));
        var samples = new float[16000];
        // The start, a jump ahead, a jump back to the last frame of the first block, and the exact
        // start of the fifth.
        foreach (int from in (int[])[0, 7000, 1151, 4608])
        {
            file.Seek(from);
            // Read counts samples, not frames, and ends with the file: from 7000 it gives 1000 *
            // 2.
            Assert.Equal((8000 - from) * 2, file.Read(samples));
            for (int i = from; i < 8000; i++) Assert.Equal(Ramp(i), new(samples.AsSpan((i - from) * 2)));
        }
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ADamagedFlacStreamFallsSilent(bool cut)
    {
        byte[] bytes = File.ReadAllBytes(Beside("ramps.flac"));
        // Flips one bit, or none when the file is to be cut instead.
        bytes[^100] ^= (byte)(cut ? 0 : 4);
        string path = Path.Combine(folder, "damaged.flac");
        File.WriteAllBytes(path, cut ? bytes[..^100] : bytes);
        using var stage = new Stage();
        var source = PlayStreamed(AudioClip.FromFile("damaged", path));
        // The file is shorter than what is read at once, so nothing of it is heard.
        Assert.All(Pull(50000), frame => Assert.Equal(default, frame));
        Assert.Equal((ClipState.Failed, false), (source.Clip.State, source.Playing));
    }

    [Fact]
    public void LongMusicIsReadWhileItPlaysAndLittleOfItIsKept()
    {
        // After a jump the old place fades out over the first frames, which aren't compared.
        const int FRAMES = 8000 * 300, SLOWER = Mixer.RATE / 8000, FADED = 600;
        byte[] samples = [.. Enumerable.Range(0, FRAMES).Select(i => (byte)(128 + i % 101))];
        using var stage = new Stage();
        var source = PlayStreamed(AudioClip.FromFile("long", Write("long.wav", format: 1, channels: 1, bits: 8, samples)));
        source.Loop = true;
        // Made before the count begins, since its 11.5 MB would break the limit at the end.
        var heard = new Vector2[Mixer.RATE * 30];
        long before = GC.GetAllocatedBytesForCurrentThread();
        // 30 seconds are 240,000 clip frames, so the second start runs past the end and checks the
        // loop.
        foreach (int from in (int[])[1_000_003, FRAMES - 100_000, 5])
        {
            source.ClipFrame = from;
            Mixer.Pull(heard.AsSpan(0, FADED));
            Mixer.Pull(heard);
            // Only every sixth output frame falls right on a clip frame. From 5, the first one
            // checked is 105, which holds 105 % 101 / 128 = 4 / 128.
            for (int i = 0; i < heard.Length; i += SLOWER)
                if (Math.Abs((from + (FADED + i) / SLOWER) % FRAMES % 101 / 128f - heard[i].X) > 1e-3f)
                    Assert.Fail($"{i} after {from}");
        }
        // As floats the whole clip would take 9.6 MB. The count covers this thread only.
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 2 << 20);
    }

    static AudioSource PlayStreamed(AudioClip clip)
    {
        clip.Streamed = true;
        var source = new SceneObject().Add<AudioSource>();
        source.Clip = clip;
        source.Play();
        Mixer.Volume = 1;
        return source;
    }

    static Vector2[] Pull(int frames)
    {
        var heard = new Vector2[frames];
        Mixer.Pull(heard);
        return heard;
    }
}
