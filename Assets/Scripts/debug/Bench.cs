namespace Tarnwel;

/// <summary>A scripted run that measures the game's speed.</summary>
public static partial class Bench
{
    /// <summary>The run wants snow everywhere.</summary>
    [Unbuilt] public static bool Snow => false;
}
