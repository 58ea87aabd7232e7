namespace Tarnwel;

/// <summary>The version in a corner of the screen.</summary>
public sealed partial class VersionTag : Component
{
    [Unbuilt] public static void Create(SceneObject parent) { }
}
