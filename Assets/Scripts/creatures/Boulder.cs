/*
 * Takes its aim through one of two Init overloads: a turret orb, or a bare x.
 */
namespace Tarnwel;

/// <summary>What a gorilla throws.</summary>
public partial class Boulder : Component
{
    [Unbuilt] public void Init(Vector2 start, TurretOrb target) { }
    [Unbuilt] public void Init(Vector2 start, float targetX) { }
}
