namespace Tarnwel;

/// <summary>The drifting clouds, from far puffs to low scuds.</summary>
public sealed partial class Clouds
{
    [Unbuilt] public Clouds(SceneObject parent) { }
    [Unbuilt] public void Tick(float dt) { }
    [Unbuilt] public void Place() { }
}
