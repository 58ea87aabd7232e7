namespace Tarnwel;

/// <summary>A right click during a drag puts the slider back, and the drag is over.</summary>
public sealed class SliderRevert : Component, IPointerDown, IPointerUp
{
    public Slider Slider;

    /// <summary>The drag under way; null for none.</summary>
    PointerEvent press;

    /// <summary>Value of the slider before the drag, and after the last frame without one.</summary>
    float from, was;

    /// <summary>True from a revert until the left button is let go; the slider can't be moved then.</summary>
    bool locked;

    /// <summary>What the slider's Tinted was before it was locked.</summary>
    bool tinted;

    public void OnPointerDown(PointerEvent e)
    {
        if (e.Button == PointerButton.Left && !locked) (press, from) = (e, was);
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
        Slider.Value = from;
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
