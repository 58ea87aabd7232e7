namespace Tarnwel;

/// <summary>Falling and lying snow.</summary>
public sealed partial class SnowCore : Component
{
    /// <summary>The thing takes on rime and snow.</summary>
    [Unbuilt] public static bool Wintry(Entity e) => false;
}
