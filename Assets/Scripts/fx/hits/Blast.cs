namespace Tarnwel;

/// <summary>The big explosion on the ground.</summary>
public sealed partial class Blast : Component
{
    [Unbuilt] public void Init(Vector2 ground, bool nuke = false) { }
}
