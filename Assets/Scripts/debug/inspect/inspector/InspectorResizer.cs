namespace Tarnwel;

/// <summary>Pulls the lower edge of the inspector's window.</summary>
public sealed class InspectorResizer : Component, IBeginDrag, IDrag, IEndDrag
{
    /// <summary>The window's height if the pointer stood at the screen's lower edge.</summary>
    float reach;

    public void OnBeginDrag(PointerEvent e) => reach = ((UiObject)Object.Parent).Size.Y + e.PressPosition.Y;
    public void OnDrag(PointerEvent e) => Inspector.ResizeCard(reach - e.Position.Y);
    public void OnEndDrag(PointerEvent e) => Inspector.KeepCardHeight();
}
