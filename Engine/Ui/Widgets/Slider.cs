namespace Tarnwel.Engine;

public sealed class Slider : Selectable, IMayDrag, IDrag
{
    float value;
    bool dragging;

    public float Min { get; set { field = value; SetSilently(this.value); } }
    public float Max { get; set { field = value; SetSilently(this.value); } } = 1;

    /// <summary>True if the value is always a whole number.</summary>
    public bool WholeNumbers { get; set { field = value; SetSilently(this.value); } }

    public float Value
    {
        get => value;
        set
        {
            if (Take(value)) Changed?.Invoke(this.value);
        }
    }

    /// <summary>Raised when the player or code changes <see cref="Value"/>, but not by <see cref="SetSilently"/>.</summary>
    public event Action<float>? Changed;

    /// <summary>The coloured part and the handle; their anchors follow the value.</summary>
    public UiObject? Fill { get; set { field = value; Place(); } }
    public UiObject? Handle { get; set { field = value; Place(); } }

    public void SetSilently(float value) => Take(value);

    float Share => Maths.Share(Min, Max, value);

    /// <summary>Where the handle or the fill moves.</summary>
    UiObject Track => (Handle.Alive() ?? Fill.Alive())?.Parent as UiObject ?? Box;

    /// <summary>Sets the value, kept within the limits; returns whether it changed.</summary>
    bool Take(float wanted)
    {
        if (float.IsNaN(wanted)) return false;
        wanted = Math.Clamp(WholeNumbers ? Maths.Round(wanted) : wanted, Math.Min(Min, Max), Math.Max(Min, Max));
        bool changed = wanted != value;
        value = wanted;
        Place();
        return changed;
    }

    void Place()
    {
        if (Fill.Lives()) Fill.AnchorMax = Fill.AnchorMax with { X = Share };
        if (!Handle.Lives()) return;
        Handle.AnchorMin = Handle.AnchorMin with { X = Share };
        Handle.AnchorMax = Handle.AnchorMax with { X = Share };
    }

    public override void OnPointerDown(PointerEvent e)
    {
        base.OnPointerDown(e);
        dragging = Pressed;
        if (dragging) Follow(e.Position);
    }

    public override void OnPointerUp(PointerEvent e)
    {
        base.OnPointerUp(e);
        if (e.Button == PointerButton.Left) dragging = false;
    }

    protected internal override void OnHide()
    {
        base.OnHide();
        dragging = false;
    }

    /// <summary>Makes the handle follow the pointer from the first pixel on.</summary>
    public void OnMayDrag(PointerEvent e) => e.UsesThreshold = false;

    public void OnDrag(PointerEvent e)
    {
        dragging &= Usable;
        if (dragging) Follow(e.Position);
    }

    void Follow(Vector2 screen)
    {
        if (!Track.TryLocal(screen, out Vector2 at) || Track.Rect.W <= 0) return;
        Value = Maths.Lerp(Min, Max, (at.X - Track.Rect.X) / Track.Rect.W);
    }
}
