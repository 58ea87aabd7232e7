namespace Tarnwel;

/// <summary>The small sign in the corner that shows how playing over the network stands.</summary>
public sealed partial class NetSign : Component
{
    [Unbuilt] public static void Create(SceneObject parent) { }
    [Unbuilt] public static void Wait() { }
    [Unbuilt] public static void Off() { }
}
