namespace Tarnwel;

/// <summary>Snow on the ground and on things.</summary>
public static partial class SnowCore
{
    /// <summary>The thing takes on rime and snow.</summary>
    [Unbuilt] public static bool Wintry(Entity e) => false;
}
