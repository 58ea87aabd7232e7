namespace Tarnwel;

/// <summary>What ends the world on a side.</summary>
public sealed partial class MapEdge : Component
{
    /// <summary>The kinds at both ends.</summary>
    public readonly record struct Map(string Left, string Right);

    /// <summary>Rocks, dunes, or a boss's den, which builds itself.</summary>
    public sealed partial record Kind(string Id, string Title);

    /// <summary>None for an unknown name.</summary>
    [Unbuilt] public static Kind Find(string id) => null;
    [Unbuilt] public static void Build(SceneObject stage, Material material) { }

    /// <summary>How far a camera may look past the end of the map.</summary>
    [Unbuilt] public static float ViewPast(int side) => 0;

    /// <summary>How far the end reaches into the map.</summary>
    [Unbuilt] public static float InsetOf(int side) => 0;
}
