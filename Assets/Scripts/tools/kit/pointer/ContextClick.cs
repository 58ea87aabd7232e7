namespace Tarnwel;

/// <summary>A right click that opens a menu.</summary>
public sealed partial class ContextClick : Component
{
    /// <summary>Given the pointer's place on the screen, and the camera that shows it.</summary>
    public Action<Vector2, Camera> act;
}
