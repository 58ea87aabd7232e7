namespace Tarnwel.Engine;

/// <summary>All input devices. One that isn't there reads as none, never as zero.</summary>
public static class Devices
{
    public static IReadOnlyList<InputDevice> All => [];

    /// <summary>The one used last.</summary>
    public static InputDevice? Last => null;
    public static event Action<InputDevice>? Changed;

    /// <summary>Characters as they are typed.</summary>
    public static event Action<char>? Typed;

    public static Keyboard AddVirtualKeyboard(string name) => throw new NotImplementedException();
    public static Mouse AddVirtualMouse(string name) => throw new NotImplementedException();
    public static Gamepad AddVirtualGamepad(string name) => throw new NotImplementedException();
    public static Touchscreen AddVirtualTouchscreen(string name) => throw new NotImplementedException();
    public static void Remove(InputDevice device) { }
}
