namespace Tarnwel;

/// <summary>Frames per second, with the dropped ones, in a corner of the screen.</summary>
public sealed partial class FrameCounter : Component
{
    [Unbuilt] public static bool Shown => false;

    [Unbuilt] public static void Create(SceneObject parent) { }

    /// <summary>Each frame: its key shows and hides it.</summary>
    [Unbuilt] public static void Keys() { }
    [Unbuilt] public static void Toggle() { }
}
