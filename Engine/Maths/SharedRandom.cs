namespace Tarnwel.Engine;

/// <summary>The one shared source of chance outside the game's dice. The layer itself never draws from it.</summary>
public static class SharedRandom
{
    /// <summary>The whole state, as a plain value to keep and put back.</summary>
    public record struct Saved(uint A, uint B, uint C, uint D);

    public static Saved State { get; set; }
    public static void Seed(int seed) { }

    /// <summary>0 to 1.</summary>
    public static float Value => 0;
    public static float Range(float from, float to) => from;

    /// <summary>A whole number, never the upper one.</summary>
    public static int Range(int from, int to) => from;
    public static Vector2 InCircle => default;
    public static Vector2 OnCircle => Vector2.UnitX;
}
