namespace Tarnwel;

/// <summary>A thing that stands about for the look of it. Those from the rifts bite.</summary>
public sealed partial class Prop : Component
{
    public const int ORDER = -3;

    /// <summary>The name of its kind.</summary>
    public string Kind;
    public float X;

    /// <summary>Bites every second.</summary>
    public bool BiteDemo;

    [Unbuilt] public void Init(string kind, float x, Material material, int order) => (Kind, X) = (kind, Maths.Round(x));
    [Unbuilt] public static Layout.Bulk Silhouette(string kind) => new() { Prop = true };
}
