namespace Tarnwel.Engine;

/// <summary>
/// The game imports this class everywhere: a burst of sparks draws a dozen numbers, and each wants a short word.
/// </summary>
public static class Variety
{
    /// <summary>A fraction between two numbers from <see cref="SharedRandom"/>, also when both are whole.</summary>
    public static float Vary(float from, float to) => SharedRandom.Range(from, to);

    /// <summary>
    /// Like the other Vary, but from the caller's own random numbers, for things that must look alike each time.
    /// </summary>
    public static float Vary(this Random luck, float from, float to) => from + (to - from) * (float)luck.NextDouble();
}
