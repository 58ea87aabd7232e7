namespace Tarnwel;

/// <summary>Distances along the ground.</summary>
public sealed partial class Ruler : Component
{
    [Unbuilt] public void Init() { }
    [Unbuilt] public void Draw(Camera cam, float camX, float halfW) { }
}
