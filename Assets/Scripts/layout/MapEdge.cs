namespace Tarnwel;

/// <summary>What ends the world on a side.</summary>
public partial class MapEdge
{
    /// <summary>The kinds at both ends.</summary>
    public readonly record struct Map(string Left, string Right);
}
