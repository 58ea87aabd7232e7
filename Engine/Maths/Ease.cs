namespace Tarnwel.Engine;

/// <summary>
/// Curves for a movement's progress. Those with a t take a share of the time, kept within 0 to 1, and give a share of the way.
/// </summary>
public static class Ease
{
    /// <summary>Slow at both ends: 3t² − 2t³.</summary>
    public static float Smooth(float t) => Maths.Smooth(0, 1, t);

    /// <summary>Slow at both ends, and without a jerk there: 6t⁵ − 15t⁴ + 10t³.</summary>
    public static float Smoother(float t) => Maths.Fade(Maths.Clamp01(t));

    /// <summary>Starts slowly: t².</summary>
    public static float InQuad(float t)
    {
        t = Maths.Clamp01(t);
        return t * t;
    }

    /// <summary>Starts very slowly: t³.</summary>
    public static float InCubic(float t)
    {
        t = Maths.Clamp01(t);
        return t * t * t;
    }

    /// <summary>Arrives slowly: 1 − (1 − t)².</summary>
    public static float OutQuad(float t)
    {
        float left = 1 - Maths.Clamp01(t);
        return 1 - left * left;
    }

    /// <summary>Arrives very slowly: 1 − (1 − t)³.</summary>
    public static float OutCubic(float t)
    {
        float left = 1 - Maths.Clamp01(t);
        return 1 - left * left * left;
    }

    /// <summary>Swings past the end and comes back; the usual swing goes a tenth too far.</summary>
    public static float OutBack(float t, float swing = 1.70158f)
    {
        float u = Maths.Clamp01(t) - 1;
        return u * u * ((swing + 1) * u + swing) + 1;
    }

    /// <summary>
    /// The share of a gap that a follower closes, 1 − e^−x, alike at any frame rate.
    /// For x give <c>rate * dt</c> or <c>dt / lag</c>; x may be above 1.
    /// </summary>
    public static float Approach(float x) => Maths.Clamp01(1 - Maths.Exp(-x));

    /// <summary>A soft peak, e^−x²: 1 at 0, and next to nothing beyond 2 on either side.</summary>
    public static float Bell(float x) => Maths.Exp(-x * x);

    /// <summary>A wave that swells from 0 to 1 while t goes from 0 to "peak", and dies away to 0 while t goes on to 1.</summary>
    public static float Swell(float t, float peak) => t < peak ? Smooth(t / peak) : 1 - Smooth((t - peak) / (1 - peak));
}
