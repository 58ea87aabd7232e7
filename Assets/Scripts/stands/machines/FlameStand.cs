namespace Tarnwel;

/// <summary>The test stand for drone flames.</summary>
public sealed partial class FlameStand : Component
{
    [Unbuilt] public static void Spawn(World world) { }
}
