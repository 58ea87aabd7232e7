namespace Tarnwel;

/// <summary>The day clock.</summary>
public sealed partial class World
{
    /// <summary>The number of the day on this biome; nights get harder with it.</summary>
    [Unbuilt] public int DifficultyIndex => 1;
}
