namespace Tarnwel.Engine;

/// <summary>
/// Short names for random numbers. The game imports this class everywhere, since a single burst of sparks draws a dozen of them.
/// </summary>
public static class Variety
{
    /// <summary>
    /// A random fraction between two numbers, from <see cref="SharedRandom"/>; a fraction even if both numbers are whole.
    /// </summary>
    public static float Vary(float from, float to) => SharedRandom.Range(from, to);

    /// <summary>
    /// Like the other Vary, but drawn from the caller's own random numbers, for things that must look alike each time.
    /// </summary>
    public static float Vary(this Random luck, float from, float to) => from + (to - from) * (float)luck.NextDouble();
}
