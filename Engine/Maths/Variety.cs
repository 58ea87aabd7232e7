namespace Tarnwel.Engine;

/// <summary>
/// Short names for what happens at random. The game imports this class everywhere, since a single burst of sparks draws a dozen
/// random numbers.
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

    /// <summary>
    /// Counts down the seconds until something happens again. At 0 it returns true, and starts anew with a random time.
    /// </summary>
    /// <param name="left">Seconds that are left; 0 to begin with makes it happen at once.</param>
    /// <param name="least">Least seconds from one time to the next.</param>
    public static bool Due(ref float left, float dt, float least, float most)
    {
        left -= dt;
        if (left > 0) return false;
        left = Vary(least, most);
        return true;
    }
}
