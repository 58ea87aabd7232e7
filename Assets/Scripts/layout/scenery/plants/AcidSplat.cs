/*
 * Keeps acid splashes out of saved parties, since they soak away within seconds.
 */
namespace Tarnwel;

/// <summary>A splash of acid.</summary>
[NotSaved("лужа кислоты: впитывается за секунды")]
public sealed partial class AcidSplat : Entity
{
    [Unbuilt] public static void Spawn(Vector2 at, int dir) { }
}
