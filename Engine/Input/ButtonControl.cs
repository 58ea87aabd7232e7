namespace Tarnwel.Engine;

/// <summary>Anything that is pressed and let go.</summary>
public sealed class ButtonControl
{
    // What has come in since the last frame began. A quick tap within one frame is still seen: both edges are set.
    bool held, wentDown, wentUp;
    float value;

    public bool Held { get; private set; }

    /// <summary>Went down in this frame.</summary>
    public bool Down { get; private set; }

    /// <summary>Was let go in this frame.</summary>
    public bool Up { get; private set; }

    /// <summary>0 to 1; triggers give values in between.</summary>
    public float Value { get; private set; }

    /// <summary>Counts from the next frame on; tells whether anything changed.</summary>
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

    /// <summary>Shows other changes than those of this frame.</summary>
    internal void Show(bool down, bool up) => (Down, Up) = (down, up);
}
