namespace Tarnwel.Engine;

public enum GamepadKind { Other, DualShock }

public sealed class Gamepad : InputDevice
{
    internal Gamepad(string name) : base(name)
    {
        South = new("South", this); East = new("East", this); West = new("West", this); North = new("North", this);
        DpadUp = new("D-Pad Up", this); DpadDown = new("D-Pad Down", this);
        DpadLeft = new("D-Pad Left", this); DpadRight = new("D-Pad Right", this);
        LeftShoulder = new("Left Shoulder", this); RightShoulder = new("Right Shoulder", this);
        LeftTrigger = new("Left Trigger", this); RightTrigger = new("Right Trigger", this);
        LeftStickPress = new("Left Stick Press", this); RightStickPress = new("Right Stick Press", this);
        Start = new("Start", this); Select = new("Select", this);
        Buttons =
        [
            South, East, West, North, DpadUp, DpadDown, DpadLeft, DpadRight, LeftShoulder, RightShoulder,
            LeftTrigger, RightTrigger, LeftStickPress, RightStickPress, Start, Select,
        ];
    }

    public static Gamepad? Current => null;

    /// <summary>In the order of their connection.</summary>
    public static IReadOnlyList<Gamepad> All => [];

    public GamepadKind Kind { get; internal set; }

    public ButtonControl South { get; }
    public ButtonControl East { get; }
    public ButtonControl West { get; }
    public ButtonControl North { get; }
    public ButtonControl DpadUp { get; }
    public ButtonControl DpadDown { get; }
    public ButtonControl DpadLeft { get; }
    public ButtonControl DpadRight { get; }
    public ButtonControl LeftShoulder { get; }
    public ButtonControl RightShoulder { get; }
    public ButtonControl LeftTrigger { get; }
    public ButtonControl RightTrigger { get; }
    public ButtonControl LeftStickPress { get; }
    public ButtonControl RightStickPress { get; }
    public ButtonControl Start { get; }
    public ButtonControl Select { get; }
    public override IReadOnlyList<ButtonControl> Buttons { get; }

    /// <summary>After the dead zone, and as the device gives it.</summary>
    public Vector2 LeftStick { get; internal set; }
    public Vector2 RightStick { get; internal set; }
    public Vector2 LeftStickRaw { get; internal set; }
    public Vector2 RightStickRaw { get; internal set; }

    /// <summary>Beyond this a stick counts as fully pushed.</summary>
    public static float DeadZoneMax { get; set; } = 0.925f;
    public static float DeadZoneMin { get; set; } = 0.125f;

    /// <summary>How far a trigger must go to count as pressed.</summary>
    public static float PressPoint { get; set; } = 0.5f;

    public void Queue(GamepadState state) { }
}

/// <summary>The whole state of a virtual gamepad; buttons by their place in <see cref="Gamepad.Buttons"/>.</summary>
public record struct GamepadState(Vector2 LeftStick, Vector2 RightStick, float LeftTrigger, float RightTrigger, uint Buttons);
