namespace Tarnwel.Engine;

/// <summary>A vertical list longer than its frame.</summary>
public class ScrollView : Component, IScroll, IBeginDrag, IDrag, IEndDrag
{
    public UiObject Box => (UiObject)Object;
    public UiObject? Viewport { get; set; }
    public UiObject? Content { get; set; }
    public Scrollbar? Bar { get; set; }

    /// <summary>0 at the top, growing downward.</summary>
    public float Offset { get; set; }
    public float Velocity { get; set; }
    public float ViewHeight => 0;
    public float ContentHeight => 0;

    /// <summary>Units a notch of the wheel; 0 switches the wheel off.</summary>
    public float WheelStep { get; set; } = 24;

    public virtual void OnScroll(PointerEvent e) { }
    public virtual void OnBeginDrag(PointerEvent e) { }
    public virtual void OnDrag(PointerEvent e) { }
    public virtual void OnEndDrag(PointerEvent e) { }
}
