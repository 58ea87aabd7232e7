namespace Tarnwel;

/// <summary>The dunes where the sand oracle sleeps.</summary>
public sealed partial class OracleDunes : Component
{
    public float x;

    /// <summary>Half the width of their ground, where the grotto's animals roam. To be taken from their picture.</summary>
    [Unbuilt] public float Half => 640;

    [Unbuilt] public static Layout.Bulk Silhouette() => new();
    [Unbuilt] public void Init(float at) => x = at;

    /// <summary>Puts their planes where a camera sees them.</summary>
    [Unbuilt] public void Place(float cx) { }
}
