namespace Tarnwel;

/// <summary>The rocket as it flies.</summary>
public sealed partial class RocketBody
{
    public const int W = 124, H = 256;

    /// <summary>Its axis and its base.</summary>
    public float X, Y;
    public int Order;
    public SceneObject Root;

    /// <summary>0 the engine, 1 the command module, 2 the nose.</summary>
    [Unbuilt] public SpriteRenderer Module(int i) => null;
}
