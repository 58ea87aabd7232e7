namespace Tarnwel;

/// <summary>Falling and lying snow.</summary>
[NotSaved("снег: покров наметается заново по погоде")]
public sealed partial class SnowCore : Component
{
    public static SnowCore I;

    /// <summary>Makes the snow of a snowy biome.</summary>
    [Unbuilt] public static void Ensure(World world, SceneObject stage) { }
    [Unbuilt] public static void NoWinter() { }

    /// <summary>The thing takes on rime and snow.</summary>
    [Unbuilt] public static bool Wintry(Entity e) => false;

    /// <summary>Blows a crater into the snow.</summary>
    [Unbuilt] public static void Blow(Vector2 at, float radius, float power) { }
}
