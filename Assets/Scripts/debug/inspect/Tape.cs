namespace Tarnwel;

/// <summary>Measures between two points.</summary>
public sealed partial class Tape : Component
{
    [Unbuilt] public void Init() { }
    [Unbuilt] public void Tick(Camera cam) { }
}
