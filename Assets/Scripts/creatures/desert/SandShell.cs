namespace Tarnwel;

/// <summary>A lump of sand that a creature hurls in a high arc.</summary>
public partial class SandShell : Component
{
    [Unbuilt] public void Init(Vector2 start, float targetX, float damage, float theft, Periscope owner, bool fromGround) { }
}
