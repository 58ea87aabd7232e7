namespace Tarnwel;

/// <summary>Resizes the inspector's window when its lower edge is dragged.</summary>
public sealed class InspectorResizer : Component, IBeginDrag, IDrag, IEndDrag
{
    /// <summary>Height that the window would have if the pointer were at the screen's lower edge.</summary>
    float reach;

    public void OnBeginDrag(PointerEvent e) => reach = ((UiObject)Object.Parent).Size.Y + e.PressPosition.Y;
    public void OnDrag(PointerEvent e) => Inspector.ResizeCard(reach - e.Position.Y);
    public void OnEndDrag(PointerEvent e) => Inspector.SaveCardHeight();
}
