/*
 * Plays made-up clips through the static mixer and compares the frames that Pull hands back with
 * values worked out from each frame's index. xUnit makes a new instance for each test, so the
 * constructor's first Pull and the disposal of the stage enclose every test. The clock does not
 * stand at zero when a test begins, so start and stop times are taken relative to Mixer.Clock
 * through After. Many clips hold a ramp or a constant, so a heard value tells which clip frame was
 * played or how loud it was.
 */
namespace Tarnwel.Engine.Tests;

/// <summary>The mixer is judged by the samples that would go to the loudspeakers.</summary>
public sealed class MixerTests : IDisposable
{
    readonly Stage stage = new();
    readonly List<AudioSource> sources = [];

    /// <summary>The first output of a program fades in, however long it is, so each test begins after it.</summary>
    public MixerTests() => Mixer.Pull(new Vector2[1000]);

    public void Dispose() => stage.Dispose();

    AudioSource Source(AudioClip clip)
    {
        var source = new SceneObject().Add<AudioSource>();
        source.Clip = clip;
        sources.Add(source);
        return source;
    }

    /// <summary>
    /// The function gets the frame's index. At the default rate and pitch one clip frame lasts one
    /// output frame, so the two can be compared without conversion.
    /// </summary>
    static AudioClip Clip(int frames, Func<int, float> sample, int rate = Mixer.RATE) =>
        new("test", [.. Enumerable.Range(0, frames).Select(sample)], channels: 1, rate);

    static Vector2[] Pull(int frames)
    {
        var heard = new Vector2[frames];
        Mixer.Pull(heard);
        return heard;
    }

    /// <summary>The mixer's time, in seconds, after this many more frames.</summary>
    static double After(int frames) => (Mixer.Clock + frames) / (double)Mixer.RATE;

    static float[] Left(Vector2[] heard) => [.. heard.Select(f => f.X)];

    [Fact]
    public void ScheduledSoundsBeginAndEndOnTheirSample()
    {
        // Each value names its frame, and even the first differs from silence.
        var clip = Clip(600, i => 0.001f * (i + 1));
        var whole = Source(clip);
        whole.PlayAt(After(300));
        var cut = Source(clip);
        // Panned fully right, this voice leaves the left channel to the other, so X checks one
        // sound alone and Y the sum.
        cut.Pan = 1;
        cut.PlayAt(After(100), offset: 10.0 / Mixer.RATE);
        cut.StopAt(After(250));
        Assert.True(whole.Playing && cut.Playing);

        // Two pulls, so that the long sound, from 300 to 900, runs across a border between blocks.
        var heard = Pull(500).Concat(Pull(500)).ToArray();
        for (int i = 0; i < heard.Length; i++)
        {
            // The offset skips 10 clip frames: output frame 100 gives 0.001 * 11, and 249, the
            // last before the stop, 0.001 * 160.
            float early = i is >= 100 and < 250 ? 0.001f * (i - 100 + 11) : 0;
            float late = i is >= 300 and < 900 ? 0.001f * (i - 300 + 1) : 0;
            Assert.Equal(late, heard[i].X, 1e-6f);
            // What is cut off fades within 2 ms.
            if (i is < 250 or >= 360) Assert.Equal(early + late, heard[i].Y, 1e-6f);
        }
        Assert.False(whole.Playing || cut.Playing);
    }

    [Fact]
    public void PiecesOfMusicJoinWithoutASeam()
    {
        static float Tone(int i) => 0.5f * MathF.Sin(i * 0.06f);
        // 4001 frames at 44100 Hz last about 4354.8 output frames, so the join falls between two
        // output samples.
        const int CUT = 4001, RATE = 44100;
        double start = After(50);
        Source(Clip(CUT, Tone, RATE)).PlayAt(start);
        Source(Clip(4000, i => Tone(i + CUT), RATE)).PlayAt(start + CUT / (double)RATE);
        var heard = Left(Pull(8000));
        // A join one clip frame out would shift the rest of the wave by up to 0.03, far over the
        // tolerance.
        for (int i = 51; i < 8000; i++) Assert.Equal(0.5f * MathF.Sin((i - 50) * 0.06f * RATE / Mixer.RATE), heard[i], 0.004f);
    }

    [Fact]
    public void LoopsComeRoundAndPitchRunsFaster()
    {
        var source = Source(Clip(100, i => i == 0 ? 0.5f : 0));
        source.Loop = true;
        source.Pitch = 2;
        source.Play();
        var heard = Left(Pull(1000));
        // At double pitch a round of 100 frames takes 50 output frames, so the one high sample
        // comes 20 times in 1000.
        Assert.Equal(Enumerable.Range(0, 20).Select(i => i * 50), Enumerable.Range(0, 1000).Where(i => heard[i] > 0.4f));
        Assert.InRange(source.ClipFrame, 0, 99);
        // The round under way may still play out. It needs at most 50 output frames, which the
        // next pull covers.
        source.Loop = false;
        Pull(100);
        Assert.False(source.Playing);
    }

    [Fact]
    public void PausedSoundsGoOnWhereTheyStood()
    {
        var source = Source(Clip(48000, i => i / 100000f));
        source.Play();
        Pull(1000);
        source.Pause();
        Assert.False(source.Playing);
        Pull(1000);
        Assert.Equal(1000, source.ClipFrame);
        source.Resume();
        Assert.True(source.Playing);
        Pull(500);
        Assert.Equal(0.015f, Left(Pull(10))[0], 1e-5f);

        // Unlike Pause on a source, this leaves Playing true, while the place in the clip stands
        // still at 1000 + 500 + 10.
        Mixer.Paused = true;
        var menu = Source(Clip(9000, _ => 0.25f));
        menu.IgnoresPause = true;
        menu.Play();
        Pull(1000);
        Assert.All(Pull(100), f => Assert.Equal(0.25f, f.X, 1e-6f));
        Assert.Equal(1510, source.ClipFrame);
        Assert.True(source.Playing);
    }

    [Fact]
    public void PlacesInAClipCanBeSetBeforeAndWhilePlaying()
    {
        var source = Source(Clip(48000, i => i / 100000f));
        source.Seconds = 0.5f;
        Assert.Equal(0.5f, source.Seconds);
        source.Play();
        // Half a second is clip frame 24000, whose sample is 0.24.
        Assert.Equal(0.24f, Left(Pull(100))[0], 1e-5f);
        source.ClipFrame = 12000;
        Assert.Equal(12000, source.ClipFrame);
        Pull(1000);
        // The mixer's clock is far from its second 1000, so this stop changes nothing yet.
        source.StopAt(1000);
        Assert.Equal(13000, source.ClipFrame);
        // Play on a source that is already playing starts it again from frame 0.
        source.Play();
        Assert.Equal(0, source.ClipFrame);
        Pull(48000);
        Assert.Equal((false, 0), (source.Playing, source.ClipFrame));
        source.Play();
        source.Clip = Clip(10, _ => 0);
        Assert.False(source.Playing);
    }

    /// <param name="end">Frames after which the sound is to end; 0 to stop it at once.</param>
    [Theory]
    [InlineData(0)]
    [InlineData(40)]
    [InlineData(250)]
    public void NothingClicksWhenASoundIsCutOffOrGrowsLouder(int end)
    {
        var source = Source(Clip(48000, _ => 0.8f));
        source.Volume = 0.1f;
        source.Play();
        // All blocks go into one list, so steps across the borders between pulls are measured too.
        var heard = new List<float>(Left(Pull(512))[1..]);
        source.Volume = 1;
        heard.AddRange(Left(Pull(512)));
        source.Pause();
        heard.AddRange(Left(Pull(512)));
        source.Resume();
        heard.AddRange(Left(Pull(512)));
        if (end > 0) source.StopAt(After(end));
        else source.Stop();
        heard.AddRange(Left(Pull(512)));
        Assert.Equal(0, heard[^1]);
        // With this limit, a fall from 0.8 to silence must be spread over at least 80 frames.
        for (int i = 1; i < heard.Count; i++) Assert.InRange(Math.Abs(heard[i] - heard[i - 1]), 0, 0.01f);
    }

    [Fact]
    public void ASoundWhoseTimePassesDuringAPauseIsNotHeardAfterIt()
    {
        var source = Source(Clip(48000, _ => 0.8f));
        source.PlayAt(After(10));
        source.StopAt(After(300));
        source.Pause();
        // Both the start at 10 and the stop at 300 go by in here.
        Pull(1024);
        source.Resume();
        Assert.All(Left(Pull(512)), heard => Assert.Equal(0, heard));
        Assert.False(source.Playing);
    }

    [Fact]
    public void WithoutADeviceTimePassesAllTheSame()
    {
        var once = Source(Clip(1000, _ => 1));
        var loop = Source(Clip(1000, _ => 1));
        loop.Loop = true;
        once.Play();
        loop.Play();
        long before = Mixer.Clock;
        Mixer.Skip(900);
        Assert.True(once.Playing);
        Mixer.Skip(900);
        Assert.False(once.Playing);
        Assert.Equal(800, loop.ClipFrame);
        Assert.Equal(1800, Mixer.Clock - before);
    }

    /// <summary>
    /// Overwrites the samples before it throws, so the buffer is already changed when the mixer
    /// gets the exception.
    /// </summary>
    sealed class Faulty : IAudioFilter
    {
        public void Filter(Span<float> samples, int channels)
        {
            samples.Fill(0.5f);
            throw new InvalidOperationException("on purpose");
        }
    }

    [Fact]
    public void OneBadVoiceSpoilsNothing()
    {
        var good = Source(Clip(9000, _ => 0.25f));
        var bad = Source(Clip(9000, _ => 0.25f));
        good.Play();
        bad.Play();
        (bad.Volume, bad.Pitch, bad.Pan) = (float.NaN, float.NaN, float.NaN);
        bad.Filter = new Faulty();
        Pull(512);
        Assert.Null(bad.Filter);
        // A single NaN added to the mix would make the sum NaN, so 0.25 shows that the bad voice
        // adds nothing.
        Assert.All(Pull(512), f => Assert.Equal(0.25f, f.X, 1e-6f));
        Assert.Contains("on purpose", Assert.Single(stage.TakeErrors()));
    }

    [Fact]
    public void SixtyFourVoicesAllocateNothing()
    {
        var clip = Clip(44100, i => MathF.Sin(i * 0.1f) * 0.01f, rate: 44100);
        for (int i = 0; i < 64; i++)
        {
            var source = Source(clip);
            source.Loop = true;
            source.Pitch = 1 + i * 0.01f;
            source.Play();
        }
        var heard = new Vector2[800];
        void Frame()
        {
            foreach (var source in sources) source.Pan = source.ClipFrame * 1e-5f;
            Mixer.Pull(heard);
        }
        // Does the same work first, so that what is allocated only once is not counted.
        for (int i = 0; i < 100; i++) Frame();
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < 100; i++) Frame();
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
        // A count of zero would mean little if nothing had been played.
        Assert.Contains(heard, f => f.X != 0);
    }
}
