namespace Tarnwel;

/// <summary>Reports where in its rectangle the pointer is held, from (0, 0) in the lower left corner to (1, 1).</summary>
public sealed class ColorPad : Component, IPointerDown, IPointerUp, IMayDrag, IDrag
{
    public Action<Vector2> Moved;
    public Action Released;

    public void OnPointerDown(PointerEvent e) => Tell(e);
    public void OnMayDrag(PointerEvent e) => e.UsesThreshold = false;
    public void OnDrag(PointerEvent e) => Tell(e);
    public void OnPointerUp(PointerEvent e) => Released?.Invoke();

    void Tell(PointerEvent e)
    {
        var pad = (UiObject)Object;
        if (!pad.TryLocal(e.Position, out Vector2 at)) return;
        Rect area = pad.Rect;
        Moved?.Invoke(new(Maths.Share(area.X, area.Right, at.X), Maths.Share(area.Y, area.Top, at.Y)));
    }
}
