namespace Tarnwel.Engine;

/// <summary>A vertical list longer than its viewport.</summary>
public class ScrollView : Component, IScroll, IMayDrag, IBeginDrag, IDrag, IEndDrag
{
    /// <summary>Part of the velocity that is left after a second.</summary>
    const float GLIDE = 0.135f;

    /// <summary>Units per second below which the list stops.</summary>
    const float STANDS_STILL = 1;

    bool dragging;

    /// <summary>Where the drag began: the pointer's y in the viewport, and the offset of the content.</summary>
    float dragFrom, offsetFrom;

    /// <summary>The offset in the previous frame of a drag.</summary>
    float lastOffset;

    public UiObject Box => (UiObject)Object;

    /// <summary>The rectangle in which the content is seen; null for this object's own.</summary>
    public UiObject? Viewport { get; set; }
    public UiObject? Content { get; set; }

    public Scrollbar? Bar
    {
        get;
        set
        {
            if (field.Lives() && field.view == this) field.view = null;
            field = value;
            if (value.Lives()) value.view = this;
        }
    }

    /// <summary>
    /// Units by which the content is scrolled: 0 at the top, growing downward. OnLate brings it back within the content.
    /// </summary>
    public float Offset
    {
        get => Content.Lives() ? Content.Place.Y : 0;
        set
        {
            if (Content.Lives()) Content.Place = Content.Place with { Y = value };
        }
    }

    /// <summary>Change of Offset in units per second, measured during a drag; the list glides on with it afterwards.</summary>
    public float Velocity { get; set; }
    public float ViewHeight => (Viewport.Alive() ?? Box).Rect.H;
    public float ContentHeight => Content.Lives() ? Content.Rect.H : 0;
    protected float MostOffset => Math.Max(0, ContentHeight - ViewHeight);

    /// <summary>Units per notch of the wheel; 0 switches the wheel off.</summary>
    public float WheelStep { get; set; } = 24;

    public virtual void OnScroll(PointerEvent e)
    {
        if (WheelStep == 0 || e.Wheel.Y == 0) return;
        Velocity = 0;
        MoveTo(Offset - e.Wheel.Y * WheelStep);
    }

    /// <summary>A press stops a gliding list, so that the pointer is still on the same row when it is released.</summary>
    public void OnMayDrag(PointerEvent e) => Velocity = 0;

    public virtual void OnBeginDrag(PointerEvent e)
    {
        if (e.Button != PointerButton.Left || !Where(e.Position, out dragFrom)) return;
        dragging = true;
        offsetFrom = lastOffset = Offset;
        Velocity = 0;
    }

    public virtual void OnDrag(PointerEvent e)
    {
        if (dragging && Where(e.Position, out float at)) MoveTo(offsetFrom + at - dragFrom);
    }

    public virtual void OnEndDrag(PointerEvent e)
    {
        if (e.Button == PointerButton.Left) dragging = false;
    }

    protected internal override void OnLate()
    {
        if (!Content.Lives()) return;
        float seconds = Time.RealDelta;
        if (dragging) TakeVelocity(seconds);
        else if (Velocity != 0) Glide(seconds);
        float within = Math.Clamp(Offset, 0, MostOffset);
        if (within != Offset) (Offset, Velocity) = (within, 0);
        ShowBar();
    }

    protected internal override void OnHide() => (dragging, Velocity) = (false, 0);

    /// <summary>Scrolls to where the user has moved the bar: 1 is the top, 0 the bottom.</summary>
    internal void FollowBar(float value)
    {
        Velocity = 0;
        Offset = (1 - value) * MostOffset;
    }

    protected void MoveTo(float offset)
    {
        Offset = Math.Clamp(offset, 0, MostOffset);
        ShowBar();
    }

    /// <summary>Measures how fast the content is dragged, smoothed over about a tenth of a second.</summary>
    void TakeVelocity(float seconds)
    {
        const float SMOOTHING = 10;
        if (seconds > 0) Velocity = Maths.Lerp(Velocity, (Offset - lastOffset) / seconds, seconds * SMOOTHING);
        lastOffset = Offset;
    }

    void Glide(float seconds)
    {
        Velocity *= MathF.Pow(GLIDE, seconds);
        if (Math.Abs(Velocity) < STANDS_STILL) Velocity = 0;
        Offset += Velocity * seconds;
    }

    void ShowBar()
    {
        if (!Bar.Lives()) return;
        float most = MostOffset;
        if (Bar.HidesWhenAllFits) Bar.Object.Active = most > 0.01f;
        Bar.Show(most > 0 ? 1 - Offset / most : 1, ContentHeight > 0 ? ViewHeight / ContentHeight : 1);
    }

    /// <summary>Finds the y of a point of the screen within the viewport.</summary>
    bool Where(Vector2 screen, out float y)
    {
        bool found = (Viewport.Alive() ?? Box).TryLocal(screen, out Vector2 at);
        y = at.Y;
        return found;
    }
}
