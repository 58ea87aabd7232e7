namespace Tarnwel;

/// <summary>The picture that goes with a save.</summary>
public static partial class SaveShot
{
    /// <summary>Takes it now, before a menu covers the world.</summary>
    [Unbuilt] public static void Hold(Action then) => then?.Invoke();
    [Unbuilt] public static void Drop() { }
    [Unbuilt] public static void Write(string path) { }
}
