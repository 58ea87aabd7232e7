namespace Tarnwel;

/// <summary>
/// Keeps clicks on a panel from the objects that it is a child of: an event rises only to the first that handles it.
/// </summary>
public sealed class EatClicks : Component, IPointerDown, IPointerUp, IClick
{
    public void OnPointerDown(PointerEvent e) { }
    public void OnPointerUp(PointerEvent e) { }
    public void OnClick(PointerEvent e) { }
}
