namespace Tarnwel.Engine;

/// <summary>A key, a button or a trigger: anything that is pressed and let go.</summary>
public sealed class ButtonControl
{
    // What has come in since the last frame began. A quick tap within one frame is still seen: both edges are set.
    bool held, wentDown, wentUp;
    float value;

    public bool Held { get; private set; }

    /// <summary>True in the frame in which the button was pressed.</summary>
    public bool Down { get; private set; }

    /// <summary>True in the frame in which the button was let go.</summary>
    public bool Up { get; private set; }

    /// <summary>How far the button is pressed, from 0 to 1. Only triggers give values in between.</summary>
    public float Value { get; private set; }

    /// <summary>
    /// Reports a press or a release, which is visible from the next frame on. Returns false if the button was so already.
    /// </summary>
    internal bool Set(bool pressed) => Set(pressed, pressed ? 1 : 0);

    internal bool Set(bool pressed, float newValue)
    {
        value = newValue;
        if (pressed == held) return false;
        held = pressed;
        if (pressed) wentDown = true;
        else wentUp = true;
        return true;
    }

    internal void BeginFrame()
    {
        (Held, Value, Down, Up) = (held, value, wentDown, wentUp);
        wentDown = wentUp = false;
    }

    /// <summary>Replaces what <see cref="Down"/> and <see cref="Up"/> say in this frame.</summary>
    internal void Override(bool down, bool up) => (Down, Up) = (down, up);
}
