namespace Tarnwel;

/// <summary>Moves the inspector's window by its head.</summary>
public sealed class InspectorGrip : Component, IBeginDrag, IDrag, IEndDrag
{
    /// <summary>Distance from the pointer to the window's place.</summary>
    Vector2 grab;

    UiObject Card => (UiObject)Object.Parent;

    public void OnBeginDrag(PointerEvent e) => grab = Card.Place - e.PressPosition;
    public void OnDrag(PointerEvent e) => Inspector.MoveCard(e.Position + grab);
    public void OnEndDrag(PointerEvent e) => Inspector.SaveCardPos();
}
