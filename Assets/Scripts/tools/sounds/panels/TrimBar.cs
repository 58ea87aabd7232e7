namespace Tarnwel;

/// <summary>Tells where along a bar the pointer is held, from 0 to 1.</summary>
public sealed class TrimBar : Component, IPointerDown, IMayDrag, IBeginDrag, IDrag
{
    /// <summary>The bar along whose width the place is measured; it may be smaller than what catches the pointer.</summary>
    UiObject area;
    Action<float> moved;

    public void Init(UiObject rect, Action<float> onMoved) => (area, moved) = (rect, onMoved);

    public void OnPointerDown(PointerEvent e) => Tell(e);
    public void OnMayDrag(PointerEvent e) => e.UsesThreshold = false;
    public void OnBeginDrag(PointerEvent e) => Tell(e);
    public void OnDrag(PointerEvent e) => Tell(e);

    void Tell(PointerEvent e)
    {
        if (e.Button == PointerButton.Left && area.Lives() && area.TryLocal(e.Position, out var at))
            moved?.Invoke(Maths.Clamp01((at.X - area.Rect.X) / Math.Max(1, area.Rect.W)));
    }
}
