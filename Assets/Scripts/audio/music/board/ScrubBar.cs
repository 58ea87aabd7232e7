namespace Tarnwel;

/// <summary>Turns the pointer's place on a bar into a share from 0 to 1.</summary>
public sealed class ScrubBar : Component, IHover, IPointerMove, IPointerDown, IPointerUp, IMayDrag, IDrag, IScroll
{
    UiObject bar;
    Action<float> apply;

    /// <summary>Whether the owner is told during a drag, and not only at its end.</summary>
    bool live;

    public bool Hovering { get; private set; }
    /// <summary>True from the press to the release, even if the pointer doesn't move, unless the drag is dropped.</summary>
    public bool Dragging { get; private set; }

    /// <summary>Place of the pointer on the bar, 0 to 1.</summary>
    public float HoverValue { get; private set; }

    /// <summary>Place on the bar where the pointer last pressed it or dragged to, 0 to 1.</summary>
    public float Value { get; private set; }

    /// <summary>Called with 1 when the wheel turns up, −1 when it turns down; if it is null, the list around the bar scrolls.</summary>
    public Action<int> OnWheel;

    /// <param name="everyMove">Whether onSet is called during the drag too, and not only at its end.</param>
    public void Init(UiObject box, Action<float> onSet, bool everyMove) => (bar, apply, live) = (box, onSet, everyMove);

    float At(PointerEvent e, float otherwise)
    {
        if (!bar.Lives() || !bar.TryLocal(e.Position, out var at)) return otherwise;
        return Maths.Clamp01((at.X - bar.Rect.X) / Math.Max(bar.Rect.W, 1));
    }

    public void OnEnter(PointerEvent e) => (Hovering, HoverValue) = (true, At(e, HoverValue));
    public void OnExit(PointerEvent e) => Hovering = false;
    public void OnPointerMove(PointerEvent e) => HoverValue = At(e, HoverValue);
    public void OnMayDrag(PointerEvent e) => e.UsesThreshold = false;
    public void OnDrag(PointerEvent e) => Set(e);

    public void OnPointerDown(PointerEvent e)
    {
        Dragging = true;
        Set(e);
    }

    /// <summary>Ends a drag without a result.</summary>
    public void Drop() => Dragging = false;

    public void OnPointerUp(PointerEvent e)
    {
        if (!Dragging) return;
        Set(e);
        Dragging = false;
        if (!live) apply?.Invoke(Value);
    }

    void Set(PointerEvent e)
    {
        Value = At(e, Value);
        if (live) apply?.Invoke(Value);
    }

    public void OnScroll(PointerEvent e)
    {
        if (OnWheel == null) Object.GetAbove<SmoothScroll>()?.OnScroll(e);
        else if (Math.Abs(e.Wheel.Y) > 0.01f) OnWheel(Math.Sign(e.Wheel.Y));
    }
}
