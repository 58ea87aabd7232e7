namespace Tarnwel;

/// <summary>A control is dim until the pointer is over it.</summary>
public sealed class HoverLight : Component, IHover
{
    /// <summary>Opacity of a dim control, and the real seconds from there to full light.</summary>
    const float IDLE = 0.125f, FADE = 0.12f;

    /// <summary>True to keep the control bright without the pointer. While the pointer is over it, this has no effect.</summary>
    public bool Lit;

    UiGroup group;
    bool over;

    public void OnEnter(PointerEvent e) => over = true;
    public void OnExit(PointerEvent e) => over = false;

    protected override void OnWake()
    {
        group = Object.GetOrAdd<UiGroup>();
        group.Alpha = IDLE;
    }

    protected override void OnHide()
    {
        over = false;
        if (group.Lives()) group.Alpha = IDLE;
    }

    protected override void OnFrame() =>
        group.Alpha = Maths.Toward(group.Alpha, over || Lit ? 1 : IDLE, Time.RealDelta * (1 - IDLE) / FADE);
}
