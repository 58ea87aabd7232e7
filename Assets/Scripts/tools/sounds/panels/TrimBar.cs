namespace Tarnwel;

/// <summary>
/// Reports where along a bar the left button presses or drags: from 0 at the bar's left end to 1 at its right. Besides trimming
/// sounds, it serves to seek in them and to scroll.
/// </summary>
public sealed class TrimBar : Component, IPointerDown, IMayDrag, IBeginDrag, IDrag
{
    /// <summary>The bar along whose width the place is measured.</summary>
    UiObject area;

    /// <summary>Called with the place, from 0 to 1, at the press and whenever the pointer has moved.</summary>
    Action<float> moved;

    public void Init(UiObject bar, Action<float> onMoved) => (area, moved) = (bar, onMoved);

    public void OnPointerDown(PointerEvent e) => Report(e);

    // Without the threshold a drag begins with the pointer's first pixel.
    public void OnMayDrag(PointerEvent e) => e.UsesThreshold = false;
    public void OnBeginDrag(PointerEvent e) => Report(e);
    public void OnDrag(PointerEvent e) => Report(e);

    void Report(PointerEvent e)
    {
        if (e.Button == PointerButton.Left && area.Lives() && area.TryLocal(e.Position, out var at))
            moved?.Invoke(Maths.Clamp01((at.X - area.Rect.X) / Math.Max(1, area.Rect.W)));
    }
}
