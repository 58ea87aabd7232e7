namespace Tarnwel;

/// <summary>Steps a value by the wheel, unless the list around it is gliding.</summary>
public sealed class WheelStep : Component, IHover, IPointerDown, IScroll
{
    /// <summary>Seconds for which the pointer must have rested on a control with an owner before the wheel steps it.</summary>
    const double DWELL = 0.3;

    /// <summary>Seconds after the wheel last scrolled a list until it steps a control with an owner.</summary>
    const double AFTER_LIST = 0.6;

    /// <summary>Real time at which the wheel last scrolled a list instead.</summary>
    [Lasting(Because.TOOL)] static double listAt = double.NegativeInfinity;

    Action<int> step;

    /// <summary>Any text makes the wheel wait until the pointer has rested on the control; null lets it step at once.</summary>
    string owner;

    /// <summary>Real time at which the pointer came onto the control.</summary>
    double overSince;

    /// <summary>
    /// The step is 1 for up and −1 for down. With an owner, whatever its name, the pointer must have rested on the control
    /// first, so that scrolling a page doesn't change the fields that slide under the pointer.
    /// </summary>
    public void Init(Action<int> onStep, string owner = null) => (step, this.owner) = (onStep, owner);

    public void OnEnter(PointerEvent e) => overSince = Time.RealNow;
    public void OnExit(PointerEvent e) { }

    /// <summary>A click on the field counts as a long rest.</summary>
    public void OnPointerDown(PointerEvent e) => overSince = double.NegativeInfinity;

    public void OnScroll(PointerEvent e)
    {
        if (Math.Abs(e.Wheel.Y) < 0.01f) return;
        var list = Object.GetAbove<SmoothScroll>();
        bool rested = owner == null || Time.RealNow - overSince >= DWELL && Time.RealNow - listAt >= AFTER_LIST;
        if (rested && list is not { Gliding: true })
        {
            // A number that is being typed must reach its value before that is stepped.
            if (UiEvents.Typing) UiEvents.Selected.Get<TextField>().Commit();
            step?.Invoke(e.Wheel.Y > 0 ? 1 : -1);
            return;
        }
        listAt = Time.RealNow;
        list?.OnScroll(e);
    }
}
