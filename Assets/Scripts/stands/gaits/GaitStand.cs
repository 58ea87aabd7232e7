namespace Tarnwel;

/// <summary>Shows how legs keep step with the ground.</summary>
public sealed partial class GaitStand : Component
{
    [Unbuilt] public bool IsOpen { get; private set; }

    /// <summary>None without a window.</summary>
    [Unbuilt] public static GaitStand Raise(SceneObject parent) => null;
    [Unbuilt] public void Close() { }
}
