namespace Tarnwel;

/// <summary>The dead forest.</summary>
public sealed partial class Forest : Component
{
    public float x;
    public int Seed { get; private set; }
    [Unbuilt] public float Left { get; private set; }
    [Unbuilt] public float Right { get; private set; }

    [Unbuilt] public static Layout.Bulk Silhouette(int seed) => new();
    [Unbuilt] public void Init(float at, int seed) => (x, Seed) = (at, seed);

    /// <summary>Puts its planes where a camera sees them.</summary>
    [Unbuilt] public void Place(float cx) { }
}
