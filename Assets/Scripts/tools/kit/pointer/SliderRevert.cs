namespace Tarnwel;

/// <summary>A right click during a drag puts the slider back, and the drag is over.</summary>
public sealed class SliderRevert : Component, IPointerDown, IPointerUp
{
    public Slider Slider;

    /// <summary>Read and set the edited value; null if it is always the slider's own.</summary>
    Func<float> read;
    Action<float> put;

    /// <summary>The drag under way; null for none.</summary>
    PointerEvent press;

    /// <summary>from: the value to put back after this drag. was: the slider's own in the last frame without a drag.</summary>
    float from, was;

    /// <summary>True from a revert until the left button is let go; the slider can't be moved then.</summary>
    bool locked;

    /// <summary>What the slider's Tinted was before it was locked.</summary>
    bool tinted;

    /// <summary>
    /// For a value that may lie between the slider's steps or beyond its ends: puts back exactly that. This component must have
    /// been added before the slider, to read the value before a press changes it.
    /// </summary>
    public void Exactly(Func<float> now, Action<float> set) => (read, put) = (now, set);

    public void OnPointerDown(PointerEvent e)
    {
        if (e.Button == PointerButton.Left && Slider.Usable) (press, from) = (e, read?.Invoke() ?? was);
    }

    public void OnPointerUp(PointerEvent e)
    {
        if (e == press) press = null;
    }

    protected override void OnLate()
    {
        if (locked)
        {
            if (GameInput.UiLeftHeld()) return;
            Unlock();
        }
        if (press == null) was = Slider.Value;
        else if (GameInput.UiRightPressed()) Revert();
    }

    void Revert()
    {
        (press.PressTarget, press.DragTarget, press.Dragging, press.MayClick) = (null, null, false, false);
        press = null;
        (locked, tinted) = (true, Slider.Tinted);
        (Slider.Tinted, Slider.Interactable) = (false, false);
        if (put == null) Slider.Value = from;
        else put(from);
    }

    void Unlock()
    {
        locked = false;
        (Slider.Interactable, Slider.Tinted) = (true, tinted);
    }

    protected override void OnHide()
    {
        press = null;
        if (locked) Unlock();
    }
}
