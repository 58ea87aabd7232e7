namespace Tarnwel;

/// <summary>
/// Passes on what the pointer does over a part of the planner's screen. The end of a drag doesn't count as a click.
/// </summary>
public sealed class LayoutPad : Component, IPointerDown, IClick, IBeginDrag, IDrag, IEndDrag, IScroll
{
    public Action<PointerEvent> Down, Drag, EndDrag;

    /// <summary>Called with the event and the pointer's place in this object's own rectangle.</summary>
    public Action<PointerEvent, Vector2> Click, Scroll;

    bool dragged;

    public void OnPointerDown(PointerEvent e)
    {
        dragged = false;
        Down?.Invoke(e);
    }

    public void OnBeginDrag(PointerEvent e) => dragged = true;
    public void OnDrag(PointerEvent e) => Drag?.Invoke(e);
    public void OnEndDrag(PointerEvent e) => EndDrag?.Invoke(e);
    public void OnScroll(PointerEvent e) => Scroll?.Invoke(e, Local(e));

    public void OnClick(PointerEvent e)
    {
        if (!dragged) Click?.Invoke(e, Local(e));
        dragged = false;
    }

    Vector2 Local(PointerEvent e) => ((UiObject)Object).TryLocal(e.Position, out var local) ? local : default;
}
