/*
 * Is given its start point by the caller, in each of three initialisers.
 */
namespace Tarnwel;

/// <summary>What a spitter spits.</summary>
public partial class Spit : Component
{
    [Unbuilt] public void Init(Vector2 start, TurretOrb orb) { }
    [Unbuilt] public void Init(Vector2 start, float targetX) { }
    [Unbuilt] public void InitTitan(Vector2 start) { }
}
