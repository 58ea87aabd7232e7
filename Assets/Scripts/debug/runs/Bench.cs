namespace Tarnwel;

/// <summary>A scripted run that measures the game's speed.</summary>
public sealed partial class Bench : Component
{
    /// <summary>The run wants snow everywhere.</summary>
    [Unbuilt] public static bool Snow => false;
}
