namespace Tarnwel;

/// <summary>The dunes where the sand oracle sleeps.</summary>
public sealed partial class OracleDunes : Component
{
    public float x;
    [Unbuilt] public float Half { get; private set; }

    [Unbuilt] public static Layout.Bulk Silhouette() => new();
    [Unbuilt] public void Init(float at) => x = at;

    /// <summary>Puts their planes where a camera sees them.</summary>
    [Unbuilt] public void Place(float cx) { }
}
