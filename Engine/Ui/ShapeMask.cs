namespace Tarnwel.Engine;

/// <summary>Shows what lies below this object in the tree only within the shape of the object's own graphic.</summary>
public sealed class ShapeMask : Component
{
    /// <summary>Whether the graphic itself is drawn, too.</summary>
    public bool ShowGraphic
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            Replan();
        }
    } = true;

    void Replan() => (Object as UiObject)?.Replan();
}
