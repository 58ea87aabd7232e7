namespace Tarnwel;

/// <summary>A ruined building of the city behind the ground.</summary>
public sealed partial class Backdrop : Component
{
    public string Kind;
    public float X;
    public int Seed;

    /// <summary>0 stands in front of its block.</summary>
    public int Depth;
    public Layout.Bulk Bulk;

    [Unbuilt] public static bool Known(string kind) => false;
    [Unbuilt] public static Layout.Bulk Silhouette(string kind, int seed) => new() { Building = true };

    /// <summary>Rubble lies only where the test allows its rectangle.</summary>
    [Unbuilt]
    public void Init(string kind, float x, int seed, int depth, Material material, Func<Rect, bool> clear = null) { }
    [Unbuilt] public BackdropSave Capture() => new();
}
