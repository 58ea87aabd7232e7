namespace Tarnwel.Engine;

/// <summary>What is printed on a pad's buttons: shapes on a DualShock, letters on others.</summary>
public enum GamepadKind { Other, DualShock }

public sealed class Gamepad : InputDeviceKind<Gamepad>
{
    /// <summary>Push of a stick from which the pad counts as being used.</summary>
    const float USED = 0.3f;

    /// <summary>
    /// A stick pushed less than DEAD_ZONE counts as at rest, and one pushed farther than FULL_PUSH as fully pushed.
    /// </summary>
    public const float DEAD_ZONE = 0.125f, FULL_PUSH = 0.925f;

    /// <summary>How far a trigger must go to count as pressed, from 0 to 1.</summary>
    const float PRESS_POINT = 0.5f;

    /// <summary>
    /// The sticks as the pad has last reported them. The public positions take them over when the next frame begins.
    /// </summary>
    Vector2 left, right;

    internal Gamepad(string name) : base(name)
    {
        // In the order of PadButton.
        buttons =
        [
            South, East, West, North, DpadUp, DpadDown, DpadLeft, DpadRight, LeftShoulder, RightShoulder,
            LeftTrigger, RightTrigger, LeftStickPress, RightStickPress, Start, Select,
        ];
    }

    public GamepadKind Kind { get; internal init; }

    /// <summary>Maker, product and serial number, by which a pad is recognised when it is plugged in again.</summary>
    internal string Identity { get; init; } = "";

    public ButtonControl this[PadButton button] => buttons[(int)button];

    public ButtonControl South { get; } = new();
    public ButtonControl East { get; } = new();
    public ButtonControl West { get; } = new();
    public ButtonControl North { get; } = new();
    public ButtonControl DpadUp { get; } = new();
    public ButtonControl DpadDown { get; } = new();
    public ButtonControl DpadLeft { get; } = new();
    public ButtonControl DpadRight { get; } = new();
    public ButtonControl LeftShoulder { get; } = new();
    public ButtonControl RightShoulder { get; } = new();
    public ButtonControl LeftTrigger { get; } = new();
    public ButtonControl RightTrigger { get; } = new();
    public ButtonControl LeftStickPress { get; } = new();
    public ButtonControl RightStickPress { get; } = new();
    public ButtonControl Start { get; } = new();
    public ButtonControl Select { get; } = new();

    /// <summary>
    /// Positions of the sticks, from −1 to 1 across and up, with the dead zone taken off. The raw ones still have it.
    /// </summary>
    public Vector2 LeftStick { get; private set; }
    public Vector2 RightStick { get; private set; }
    public Vector2 LeftStickRaw { get; private set; }
    public Vector2 RightStickRaw { get; private set; }

    internal void SetSticks(Vector2 newLeft, Vector2 newRight)
    {
        bool moved = newLeft != left || newRight != right;
        (left, right) = (newLeft, newRight);

        // A worn stick trembles beside its middle even if nobody touches it, which doesn't count as using the pad.
        if (moved && Math.Max(left.Length(), right.Length()) > USED) MakeCurrent();
    }

    /// <param name="onRight">Whether this is the right stick.</param>
    /// <param name="upward">Whether this is the axis up and down, and not the one across.</param>
    internal void SetStickAxis(bool onRight, bool upward, float value)
    {
        var stick = onRight ? right : left;
        stick = upward ? stick with { Y = value } : stick with { X = value };
        SetSticks(onRight ? left : stick, onRight ? stick : right);
    }

    internal void SetTrigger(ButtonControl trigger, float value)
    {
        if (trigger.Set(value >= PRESS_POINT, value)) MakeCurrent();
    }

    internal void Set(ButtonControl button, bool held)
    {
        if (button.Set(held)) MakeCurrent();
    }

    /// <summary>The stick without its dead zones: of length 0 at rest, and 1 when fully pushed.</summary>
    static Vector2 Pushed(Vector2 stick)
    {
        float length = stick.Length();
        if (length <= DEAD_ZONE) return default;
        return stick * (Maths.Share(DEAD_ZONE, FULL_PUSH, length) / length);
    }

    internal override void BeginFrame()
    {
        base.BeginFrame();
        (LeftStickRaw, RightStickRaw) = (left, right);
        (LeftStick, RightStick) = (Pushed(left), Pushed(right));
    }

    internal override void LetGo()
    {
        base.LetGo();
        left = right = default;
    }

    /// <summary>Sets the whole state of a virtual gamepad from the next frame on.</summary>
    public void SetState(GamepadState state)
    {
        SetSticks(state.LeftStick, state.RightStick);
        for (int i = 0; i < buttons.Length; i++)
            if (buttons[i] != LeftTrigger && buttons[i] != RightTrigger) Set(buttons[i], (state.Buttons >> i & 1) != 0);
        SetTrigger(LeftTrigger, state.LeftTrigger);
        SetTrigger(RightTrigger, state.RightTrigger);
    }
}

/// <summary>
/// The whole state of a virtual gamepad. Buttons has a bit for each held one, by its place in <see cref="InputDevice.Buttons"/>;
/// the bits of the triggers don't count.
/// </summary>
public record struct GamepadState(Vector2 LeftStick, Vector2 RightStick, float LeftTrigger, float RightTrigger, uint Buttons);
