namespace Tarnwel;

// How bright a lamp is at a time in seconds. The seed keeps neighbours from blinking in step.
public static partial class Blinker
{
    /// <summary>Length of the SOS signal with its pause, in dots.</summary>
    const int SOS_LEN = 34;

    /// <summary>Seconds of a dot, the shortest sign of the signal.</summary>
    const float SOS_DOT = 0.09f;

    /// <summary>Dots in which the lamp lights up before a sign, and goes out after it.</summary>
    const float SOS_RISE = 0.2f, SOS_FALL = 0.45f;

    /// <summary>The signal's signs, three short, three long, three short: where each starts and ends, in dots.</summary>
    static readonly (int Start, int End)[] SOS_MARKS =
        [(0, 1), (2, 3), (4, 5), (8, 11), (12, 15), (16, 19), (22, 23), (24, 25), (26, 27)];

    /// <summary>A thing's own number from 0 to 3 for the methods below; 0 without a thing.</summary>
    public static float Seed(object thing) => thing is Destroyable m ? m.IdOf() % 97 * 0.031f : 0;

    /// <summary>
    /// How bright the lamp shines to the left and to the right, from 0 to 1. Its ray turns like a lighthouse's: seen from the
    /// side, it flashes to the right, is dark, and flashes to the left.
    /// </summary>
    public static (float Left, float Right) Sides(float time, float seed)
    {
        float c = Maths.Cos(2 * Maths.PI * Cfg.turns * (time + seed));
        return (Maths.Pow(Math.Max(-c, 0), Cfg.snap), Maths.Pow(Math.Max(c, 0), Cfg.snap));
    }

    /// <summary>Brightness of the lamp itself, which is never quite dark while its ray points away.</summary>
    static float LampBrightness(float left, float right) => Cfg.idle + (1 - Cfg.idle) * Math.Max(left, right);

    /// <summary>Brightness of a lamp that pulses slowly as if it breathed: 0 at the out-breath, 1 at the in-breath.</summary>
    public static float Breath(float time, float seed)
    {
        float period = Math.Max(Cfg.breath, 0.1f);
        return (1 - Maths.Cos(2 * Maths.PI * (time + period * seed) / period)) / 2;
    }

    /// <summary>Radius and brightness of the glow around a lamp that doesn't blink.</summary>
    /// <param name="height">Pixels of the lamp itself from its bottom to its top.</param>
    /// <param name="breath">What <see cref="Breath"/> returns.</param>
    public static (float Radius, float Lit) SteadyGlow(int height, float breath)
    {
        float b = Maths.Clamp01(breath), radius = Cfg.glow * height * 0.5f * Maths.Lerp(Cfg.breathMin, Cfg.breathMax, b);
        return (radius, Maths.Lerp(Cfg.breathLitMin, Cfg.breathLitMax, b));
    }

    /// <summary>Brightness of a lamp that sends SOS, 0 to 1.</summary>
    public static float Sos(float time, float seed)
    {
        float dot = Maths.Repeat(time / SOS_DOT + SOS_LEN * seed, SOS_LEN);
        foreach (var (start, end) in SOS_MARKS)
        {
            if (dot < start - SOS_RISE || dot >= end + SOS_FALL) continue;
            if (dot < start) return (1 - Maths.Cos(Maths.PI * (dot - start + SOS_RISE) / SOS_RISE)) / 2;
            float left = 1 - Math.Max(dot - end, 0) / SOS_FALL;
            return left * left;
        }
        return 0;
    }
}
