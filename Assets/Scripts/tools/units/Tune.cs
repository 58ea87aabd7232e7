namespace Tarnwel;

/// <summary>
/// A small window that moves the points of one thing by hand. Code that has such points asks here for each, and gets its
/// own value back unless the window is open on that thing.
/// </summary>
public sealed partial class Tune : Component
{
    [Unbuilt] public static bool Active(string target) => false;

    /// <summary>A point and its angle.</summary>
    [Unbuilt] public static Vector3 Get(string target, string key, Vector3 code) => code;
    [Unbuilt] public static Vector2 Size(string target, string key, Vector2 code) => code;
    [Unbuilt] public static bool IsSelected(string key) => false;

    /// <summary>The game ignores the mouse while it is over the window.</summary>
    [Lasting(Because.TOOL), Unbuilt]
    public static bool MouseOver { get; private set; }
}
