using SDL;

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

    /// <summary>Called once a frame, before its events: yesterday's "went down" and "went up" end here.</summary>
    internal static void BeginFrame() { }

    /// <summary>Called for every event of the window, before the frame's first phase. Never on the null host.</summary>
    internal static void Pump(in SDL_Event e) { }
}
