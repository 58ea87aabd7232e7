namespace Tarnwel;

/// <summary>Keeps clicks on a panel from what lies behind it: an event goes only to the first object that handles it.</summary>
public sealed class EatClicks : Component, IPointerDown, IPointerUp, IClick
{
    public void OnPointerDown(PointerEvent e) { }
    public void OnPointerUp(PointerEvent e) { }
    public void OnClick(PointerEvent e) { }
}
