namespace Tarnwel;

/// <summary>The gauge above a walker that is dragged with the mouse.</summary>
public sealed partial class DragGauge : Component
{
    [Unbuilt] public static DragGauge Create(SceneObject parent) => null;
}
