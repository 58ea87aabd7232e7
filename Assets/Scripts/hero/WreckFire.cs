namespace Tarnwel;

/// <summary>The ground burns where a walker blew up, and whatever walks through the fire.</summary>
public sealed partial class WreckFire : Component
{
    [Unbuilt] public static void Spawn(World w, float x) { }
}
