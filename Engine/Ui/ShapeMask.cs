namespace Tarnwel.Engine;

/// <summary>Cuts everything below by the shape of this object's graphic.</summary>
public sealed class ShapeMask : Component
{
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
