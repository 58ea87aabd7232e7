namespace Tarnwel;

/// <summary>A wreck of an old ship with a cabin inside.</summary>
public sealed partial class Derelict : Component
{
    public float X { get; private set; }

    /// <summary>The plan leaves so much room for it, and with it for the backpack workshop that stands before it.</summary>
    [Unbuilt]
    public static Layout.Bulk Silhouette() =>
        Layout.Bulk.Of("остов", new Rect(-PackWorkshopKit.Width / 2, 0, PackWorkshopKit.Width, PackWorkshopKit.Height));

    [Unbuilt] public void Init(float at) => X = at;

    /// <summary>Moves its far layers for a camera at cx.</summary>
    [Unbuilt] public void Place(float cx) { }

    /// <summary>A soft white cloud, or a band of ground fog.</summary>
    [Unbuilt] public static Sprite SoftSprite(int band) => null;
}
