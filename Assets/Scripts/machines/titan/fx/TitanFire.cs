namespace Tarnwel;

/// <summary>Fire on a hull, pixel by pixel.</summary>
public sealed partial class TitanFire : Component
{
    /// <summary>Low flames.</summary>
    public bool Short;

    /// <summary>Something is still hot.</summary>
    [Unbuilt] public bool Burning => false;

    [Unbuilt] public static TitanFire Make(SceneObject parent, int order, int width, int height) => null;

    /// <summary>Keeps its middle at this place.</summary>
    [Unbuilt] public void Follow(float x) { }
    [Unbuilt] public void Heat(Vector2 at, int half, float k) { }
    [Unbuilt] public void Tick(float dt, bool visible) { }
}
