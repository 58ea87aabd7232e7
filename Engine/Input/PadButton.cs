namespace Tarnwel.Engine;

/// <summary>Buttons by their place on the pad, in the order of <see cref="InputDevice.Buttons"/>.</summary>
public enum PadButton
{
    South, East, West, North, DpadUp, DpadDown, DpadLeft, DpadRight, LeftShoulder, RightShoulder,
    LeftTrigger, RightTrigger, LeftStickPress, RightStickPress, Start, Select,
}
