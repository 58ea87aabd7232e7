namespace Tarnwel;

/// <summary>Moves the inspector's window by its title bar.</summary>
public sealed class InspectorGrip : Component, IBeginDrag, IDrag, IEndDrag
{
    /// <summary>From the pointer to the window's place, as they were when the drag began.</summary>
    Vector2 grab;

    UiObject Card => (UiObject)Object.Parent;

    public void OnBeginDrag(PointerEvent e) => grab = Card.Place - e.PressPosition;
    public void OnDrag(PointerEvent e) => Inspector.MoveCard(e.Position + grab);
    public void OnEndDrag(PointerEvent e) => Inspector.SaveCardPos();
}
