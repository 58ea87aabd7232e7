namespace Tarnwel;

/// <summary>Runs a step when it is pressed, and repeats it ever faster while it is held.</summary>
public sealed class HoldRepeat : Component, IPointerDown, IPointerUp, IHover
{
    /// <summary>Seconds from the press until the steps repeat.</summary>
    const float DELAY = 0.45f;

    /// <summary>Seconds between two steps: at first, and after RAMP seconds of repeating.</summary>
    const float SLOW = 0.12f, FAST = 0.04f, RAMP = 1.5f;

    public Action step;
    bool held;

    /// <summary>Seconds since the press, and the number of them at which the next step is due.</summary>
    float since, next;

    public void OnPointerDown(PointerEvent e)
    {
        if (e.Button != PointerButton.Left) return;
        (held, since, next) = (true, 0, DELAY);
        step?.Invoke();
    }

    public void OnPointerUp(PointerEvent e) => held = false;
    public void OnEnter(PointerEvent e) { }
    public void OnExit(PointerEvent e) => held = false;
    protected override void OnHide() => held = false;

    protected override void OnFrame()
    {
        if (!held) return;
        since += Time.RealDelta;
        while (held && since >= next)
        {
            next += Maths.Lerp(SLOW, FAST, (since - DELAY) / RAMP);
            step?.Invoke();
        }
    }
}
