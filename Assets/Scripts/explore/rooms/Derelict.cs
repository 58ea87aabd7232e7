namespace Tarnwel;

/// <summary>A wreck of an old ship with a cabin inside.</summary>
public sealed partial class Derelict : Component
{
    public float X { get; private set; }

    [Unbuilt] public static Layout.Bulk Silhouette() => new();
    [Unbuilt] public void Init(float at) => X = at;

    /// <summary>Moves its far layers for a camera at cx.</summary>
    [Unbuilt] public void Place(float cx) { }

    /// <summary>A soft white cloud, or a band of ground fog.</summary>
    [Unbuilt] public static Sprite SoftSprite(int band) => null;
}
