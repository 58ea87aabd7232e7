namespace Tarnwel;

/// <summary>Tells what everything in the world is doing.</summary>
public static partial class Inspector
{
    [Unbuilt] public static void Open() { }
    [Unbuilt] public static void Close() { }
    [Unbuilt] public static void Toggle() { }
    [Unbuilt] public static void Tick(Camera cam, World w) { }

    /// <summary>The box around all that a thing shows.</summary>
    [Unbuilt]
    public static bool Bounds(Component c, out Rect box)
    {
        box = default;
        return false;
    }
}
