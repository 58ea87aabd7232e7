using SDL;

namespace Tarnwel.Engine;

/// <summary>All input devices that are connected.</summary>
public static class Devices
{
    static readonly List<InputDevice> all = [];

    public static IReadOnlyList<InputDevice> All => all;

    /// <summary>The device that was used last.</summary>
    public static InputDevice? LastUsed { get; internal set; }

    /// <summary>Whether gamepads work while another window has the focus.</summary>
    public static bool PadsInBackground
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            SDL3.SDL_SetHint(SDL3.SDL_HINT_JOYSTICK_ALLOW_BACKGROUND_EVENTS, value ? "1" : "0");
        }
    }

    /// <summary>Raised when a device was connected or removed; <see cref="InputDevice.Connected"/> tells which.</summary>
    public static event Action<InputDevice>? Changed;

    /// <summary>Raised for each typed character.</summary>
    public static event Action<char>? Typed;

    /// <summary>Whether anybody listens to <see cref="Typed"/>.</summary>
    internal static bool Heard => Typed != null;

    // The program operates virtual devices itself: it sets the state of all their buttons at once, which counts from the next
    // frame on, whether the window has the focus or not.
    public static Keyboard AddVirtualKeyboard(string name) => Add(new Keyboard(name) { Virtual = true });
    public static Mouse AddVirtualMouse(string name) => Add(new Mouse(name) { Virtual = true });
    public static Gamepad AddVirtualGamepad(string name) => Add(new Gamepad(name) { Virtual = true });
    public static Touchscreen AddVirtualTouchscreen(string name) => Add(new Touchscreen(name) { Virtual = true });

    public static void Remove(InputDevice device)
    {
        if (!all.Remove(device)) return;
        device.Leave();
        if (LastUsed == device) LastUsed = null;
        SafeEvents.Raise(Changed, device);
    }

    internal static T Add<T>(T device) where T : InputDevice
    {
        all.Add(device);
        device.Join();
        SafeEvents.Raise(Changed, device);
        return device;
    }

    /// <summary>Takes one event of the system. Called by the window host.</summary>
    internal static void Pump(in SDL_Event e) => SystemDevices.Pump(e);

    /// <summary>Begins a frame. Called by the host after all events were taken.</summary>
    internal static void BeginFrame()
    {
        foreach (var device in all) device.BeginFrame();
        LatePresses.BeginFrame();
    }

    /// <summary>Hands out characters as if they were typed now.</summary>
    public static void Type(string text)
    {
        foreach (char c in text) SafeEvents.Raise(Typed, c);
    }
}
