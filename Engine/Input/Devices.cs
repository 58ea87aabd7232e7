using SDL;

namespace Tarnwel.Engine;

/// <summary>All input devices. One that isn't there reads as none, never as zero.</summary>
public static class Devices
{
    static readonly List<InputDevice> all = [];

    public static IReadOnlyList<InputDevice> All => all;

    /// <summary>The one used last.</summary>
    public static InputDevice? Last { get; internal set; }

    /// <summary>One came or went: see <see cref="InputDevice.Connected"/>.</summary>
    public static event Action<InputDevice>? Changed;

    /// <summary>Characters as they are typed.</summary>
    public static event Action<char>? Typed;

    // Virtual devices are driven by whole states that count from the next frame on, whether the window has the focus or not.
    public static Keyboard AddVirtualKeyboard(string name) => Add(new Keyboard(name) { Virtual = true });
    public static Mouse AddVirtualMouse(string name) => Add(new Mouse(name) { Virtual = true });
    public static Gamepad AddVirtualGamepad(string name) => Add(new Gamepad(name) { Virtual = true });
    public static Touchscreen AddVirtualTouchscreen(string name) => Add(new Touchscreen(name) { Virtual = true });

    public static void Remove(InputDevice device)
    {
        if (!all.Remove(device)) return;
        device.Leave();
        if (Last == device) Last = null;
        Changed?.Invoke(device);
    }

    internal static T Add<T>(T device) where T : InputDevice
    {
        all.Add(device);
        device.Join();
        Changed?.Invoke(device);
        return device;
    }

    /// <summary>For the window host: every event, as it comes.</summary>
    internal static void Pump(in SDL_Event e) => SystemDevices.Pump(e);

    /// <summary>For both hosts: once before each frame, after the events.</summary>
    internal static void BeginFrame()
    {
        foreach (var device in all) device.BeginFrame();
        LatePresses.BeginFrame();
    }

    /// <summary>Hands out characters as if they were typed now.</summary>
    public static void Type(string text)
    {
        if (Typed is not { } typed) return;
        foreach (char c in text) typed(c);
    }
}
