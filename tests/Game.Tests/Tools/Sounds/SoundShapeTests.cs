using Tarnwel;
using Knobs = Tarnwel.SoundShape.Knobs;

namespace Game.Tests.Tools.Sounds;

public class SoundShapeTests
{
    const int RATE = 44100;

    static readonly Knobs plain = Knobs.Neutral;

    /// <summary>A tone, or a tone whose second half is four times as loud.</summary>
    static float[] Tone(int samples, float hz = 441, bool grows = false)
    {
        var tone = new float[samples];
        for (int i = 0; i < samples; i++)
            tone[i] = 0.5f * (grows && i < samples / 2 ? 0.25f : 1) * (float)Math.Sin(2 * Math.PI * hz * i / RATE);
        return tone;
    }

    static double Level(float[] sound) => Math.Sqrt(sound.Average(x => (double)x * x));

    /// <summary>
    /// What is done, its knobs, whether the sound is a loop, and its samples before and after. Where a loop is cut, a quarter of a
    /// second at its end is blended into its beginning.
    /// </summary>
    public static TheoryData<string, Knobs, bool, int, int> Lengths => new()
    {
        { "as it is",              plain,                       false, 1000,  1000 },
        { "an octave up",          plain with { pitch = 12 },   false, 1000,  500 },
        { "an octave down",        plain with { pitch = -12 },  false, 1000,  1999 },
        { "a loop up",             plain with { pitch = 12 },   true,  1000,  500 },
        { "a loop down",           plain with { pitch = -12 },  true,  1000,  2000 },
        { "the second half",       plain with { head = 50 },    false, 1000,  500 },
        { "never under a tenth",   plain with { tail = 5 },     false, 1000,  100 },
        { "the last tenth",        plain with { head = 90, tail = 10 }, false, 1000, 100 },
        { "half a loop, joined",   plain with { tail = 50 },    true,  4 * RATE, 2 * RATE - RATE / 4 },
    };

    [Theory, MemberData(nameof(Lengths))]
    public void KnobsChangeTheLength(string what, Knobs knobs, bool loop, int samples, int left) =>
        Assert.True(left == SoundShape.Render(Tone(samples), RATE, knobs, loop).Length, what);

    /// <summary>
    /// How much of a tone comes through: 0.7 at the filter's corner, which lies at 1089 Hz with "dark" at 75, and at 857 Hz with
    /// "thin" at 75.
    /// </summary>
    [Theory]
    [InlineData("dark", 60,   0.95, 1.05)]
    [InlineData("dark", 1089, 0.68, 0.73)]
    [InlineData("dark", 9000, 0,    0.02)]
    [InlineData("thin", 60,   0,    0.02)]
    [InlineData("thin", 857,  0.68, 0.73)]
    [InlineData("thin", 9000, 0.95, 1.05)]
    public void CutsTakeAwayTheirEndOfTheSound(string knob, float hz, double least, double most)
    {
        var cut = knob == "dark" ? plain with { dark = 75 } : plain with { thin = 75 };
        double Heard(Knobs k)
        {
            // A second tone, which passes all filters, keeps the overall loudness equal.
            float[] both = [.. Tone(RATE / 2, hz).Select(x => x * 0.2f), .. Tone(RATE / 2, knob == "dark" ? 60 : 9000)];
            return Level(SoundShape.Render(both, RATE, k, loop: false)[..(RATE / 2)]);
        }
        Assert.InRange(Heard(cut) / Heard(plain), least, most);
    }

    [Fact]
    public void CuttingOffTheLoudPartDoesNotRaiseTheRest()
    {
        // The highest sample comes to 0.89, and the quiet half to a quarter of that.
        float[] sound = Tone(RATE, grows: true);
        Assert.Equal(0.89f, SoundShape.Render(sound, RATE, plain, loop: false).Max(), 0.001f);
        Assert.InRange(SoundShape.Render(sound, RATE, plain with { tail = 40 }, loop: false).Max(), 0.2f, 0.23f);
        // Silence stays silent.
        Assert.All(SoundShape.Render(new float[100], RATE, plain with { dirt = 50, space = 50 }, loop: false),
            x => Assert.Equal(0, x));
    }

    [Fact]
    public void ARoomRingsOnAndALoopStillJoinsItself()
    {
        // A room of this size rings on for 0.45 seconds at most, which is 19845 samples.
        var room = plain with { space = 18, dark = 30, dirt = 40 };
        Assert.InRange(SoundShape.Render(Tone(2000), RATE, room, loop: false).Length, 2001, 2000 + 19845);

        float[] loop = SoundShape.Render(Tone(RATE), RATE, room with { tail = 60 }, loop: true);
        float steepest = loop.Skip(1).Zip(loop, (b, a) => Math.Abs(b - a)).Max();
        Assert.InRange(Math.Abs(loop[0] - loop[^1]), 0, steepest * 1.1f);
    }

    [Theory]
    [InlineData(0.8f,  0.8f)]
    [InlineData(1,     0.9523f)]
    [InlineData(-2,    -0.999998f)]
    public void ALoudVoiceBendsInsteadOfClipping(float sample, float heard) =>
        Assert.Equal(heard, VolumeFilter.Shape(sample), 0.0001f);
}
