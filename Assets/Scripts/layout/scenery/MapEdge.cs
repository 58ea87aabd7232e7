namespace Tarnwel;

/// <summary>What ends the world on a side.</summary>
public sealed partial class MapEdge : Component
{
    /// <summary>The kinds at both ends.</summary>
    public readonly record struct Map(string Left, string Right);
}
