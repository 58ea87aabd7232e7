namespace Tarnwel;

/// <summary>An old backpack that falls off.</summary>
public sealed partial class PackShed : Component
{
    [Unbuilt] public static void Drop(SceneObject parent, Texture pic, Vector2 corner, int facing, float groundY, int order) { }
}
