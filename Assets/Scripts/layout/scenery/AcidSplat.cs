namespace Tarnwel;

/// <summary>A splash of acid.</summary>
public sealed partial class AcidSplat : Entity
{
    [Unbuilt] public static void Spawn(Vector2 at, int dir) { }
}
