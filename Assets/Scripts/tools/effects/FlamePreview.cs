namespace Tarnwel;

/// <summary>Shows a drone's flame on the effect page.</summary>
public sealed partial class FlamePreview : Component
{
    /// <summary>At a point of the ground, t seconds into the film.</summary>
    [Unbuilt] public static void Show(Vector2 at, float t, int order) { }
}
