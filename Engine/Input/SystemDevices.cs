/*
 * Turns the system's events into the state of the engine's input devices. The window host calls
 * UpdateTextInput before it polls, then sends each event through Devices.Pump to Pump here, which
 * picks the device and control it concerns. What is set here becomes visible only when
 * Devices.BeginFrame runs after the events. The first event also starts the search for devices.
 * Keyboard, mouse and touchscreen are created on demand, while gamepads are kept by the system's
 * id and move to a list of unplugged ones, from which a returning pad gets its old object back.
 */
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Tarnwel.Engine;

/// <summary>The real devices: all keyboards count as one, all mice as one, and each gamepad by itself.</summary>
static unsafe class SystemDevices
{
    /// <summary>
    /// Holds only pads that are plugged in and could be opened: Connect adds them, Disconnect takes
    /// them out. Button and axis events with an id that isn't here are dropped.
    /// </summary>
    static readonly Dictionary<SDL_JoystickID, Gamepad> pads = [];

    /// <summary>Gamepads that were unplugged.</summary>
    static readonly List<Gamepad> gone = [];

    /// <summary>
    /// Stays set after the keyboard was removed, so being non-null doesn't mean being connected.
    /// TheKeyboard checks that; the same goes for the mouse and the screen below.
    /// </summary>
    static Keyboard? keyboard;
    static Mouse? mouse;
    static Touchscreen? screen;

    /// <summary>Whether <see cref="Look"/> has run.</summary>
    static bool looked;

    /// <summary>Whether the system can show windows at all. <see cref="Window.IsOpen"/> tells whether there is one.</summary>
    internal static bool HasVideo => (SDL_WasInit(SDL_InitFlags.SDL_INIT_VIDEO) & SDL_InitFlags.SDL_INIT_VIDEO) != 0;

    /// <summary>Takes one event of the system.</summary>
    internal static void Pump(in SDL_Event e)
    {
        // Must come before the switch, so that even the first event finds the devices looked for.
        if (!looked) Look();
        switch (e.Type)
        {
            case SDL_EventType.SDL_EVENT_KEYBOARD_ADDED:
            case SDL_EventType.SDL_EVENT_KEYBOARD_REMOVED:
            case SDL_EventType.SDL_EVENT_MOUSE_ADDED:
            case SDL_EventType.SDL_EVENT_MOUSE_REMOVED:
                // The event's own id doesn't matter: as all keyboards count as one, unplugging one
                // of two must not remove the shared object. So the system is asked again whether
                // any is left.
                LookForKeyboardAndMouse();
                break;

            case SDL_EventType.SDL_EVENT_KEY_DOWN:
            case SDL_EventType.SDL_EVENT_KEY_UP:
                // A held key may send further key-down events; ButtonControl.Set ignores them, as
                // the state doesn't change. KeyOf turns code 4 into A and code 40 into A + 36,
                // which is Enter. Codes it doesn't know become None, which the keyboard skips.
                TheKeyboard.Set(KeyOf((int)e.key.scancode), e.key.down);
                break;
            case SDL_EventType.SDL_EVENT_TEXT_INPUT:
                // Devices.Type raises its event per UTF-16 unit, so a character beyond the basic
                // plane arrives as two surrogates.
                Devices.Type(Marshal.PtrToStringUTF8((nint)e.text.text) ?? "");
                break;

            case SDL_EventType.SDL_EVENT_MOUSE_MOTION:
                TheMouse.Move(ToPixels(e.motion.windowID, e.motion.x, e.motion.y));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN:
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP:
                // Moves first, because Mouse.Set remembers the current place as the point of the
                // press.
                TheMouse.Move(ToPixels(e.button.windowID, e.button.x, e.button.y));
                if (ButtonOf(TheMouse, e.button.button) is { } button) TheMouse.Set(button, e.button.down);
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL:
                // A flipped wheel reports its turns with the opposite sign; this turns them back.
                float sign = e.wheel.direction == SDL_MouseWheelDirection.SDL_MOUSEWHEEL_FLIPPED ? -1 : 1;
                TheMouse.TurnWheel(new Vector2(e.wheel.x, e.wheel.y) * sign);
                break;

            case SDL_EventType.SDL_EVENT_FINGER_DOWN: Touch(e.tfinger, TouchPhase.Began); break;
            case SDL_EventType.SDL_EVENT_FINGER_MOTION: Touch(e.tfinger, TouchPhase.Moved); break;
            case SDL_EventType.SDL_EVENT_FINGER_UP:
            case SDL_EventType.SDL_EVENT_FINGER_CANCELED: Touch(e.tfinger, TouchPhase.Ended); break;

            case SDL_EventType.SDL_EVENT_GAMEPAD_ADDED: Connect(e.gdevice.which); break;
            case SDL_EventType.SDL_EVENT_GAMEPAD_REMOVED: Disconnect(e.gdevice.which); break;
            case SDL_EventType.SDL_EVENT_GAMEPAD_BUTTON_DOWN:
            case SDL_EventType.SDL_EVENT_GAMEPAD_BUTTON_UP:
                if (!pads.TryGetValue(e.gbutton.which, out var pressed)) break;
                if (ButtonOf(pressed, (SDL_GamepadButton)e.gbutton.button) is { } control) pressed.Set(control, e.gbutton.down);
                break;
            case SDL_EventType.SDL_EVENT_GAMEPAD_AXIS_MOTION:
                // Raw values go from −32768 to 32767. The lowest would give slightly less than −1,
                // hence the limit. For a trigger, 16384 gives just over 0.5 and counts as pressed,
                // 16383 doesn't.
                if (pads.TryGetValue(e.gaxis.which, out var moved))
                    SetAxis(moved, (SDL_GamepadAxis)e.gaxis.axis, Math.Max(-1, e.gaxis.value / 32767f));
                break;

            // Keys and buttons may be let go while another window gets the events, and would then
            // seem held for ever. The fields are used here, not the properties, so that losing the
            // focus creates no device.
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST:
                keyboard?.LetGo();
                mouse?.LetGo();
                break;
        }
    }

    /// <summary>
    /// Lets the system make characters of keys only while somebody listens to them: it may show a screen keyboard for that, or
    /// keep keys to itself from which it composes letters.
    /// </summary>
    internal static void UpdateTextInput()
    {
        // A phone would show its screen keyboard for the developers' tools.
        if (!Window.IsOpen || App.Android || SDL_TextInputActive(Window.Handle) == Devices.Heard) return;
        // Reached only if the window's state differs from what is wanted, so the system is called
        // just on a change.
        if (Devices.Heard) SDL_StartTextInput(Window.Handle);
        else SDL_StopTextInput(Window.Handle);
    }

    /// <summary>
    /// Reading this may connect a device and raise Devices.Changed. After a removal a new object is
    /// made, unlike for gamepads, so old references stay disconnected.
    /// </summary>
    static Keyboard TheKeyboard => keyboard is { Connected: true } ? keyboard : keyboard = Devices.Add(new Keyboard("Keyboard"));
    static Mouse TheMouse => mouse is { Connected: true } ? mouse : mouse = Devices.Add(new Mouse("Mouse"));
    static Touchscreen TheScreen => screen is { Connected: true } ? screen : screen = Devices.Add(new Touchscreen("Touchscreen"));

    /// <summary>Looks for devices that were there before the first event: the system reports only gamepads by itself.</summary>
    static void Look()
    {
        // Set at once, so the search runs a single time, even if gamepads fail to start.
        looked = true;
        LookForKeyboardAndMouse();
        if (!SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_GAMEPAD)) Log.Warn("No gamepads: " + SDL_GetError());
    }

    static void LookForKeyboardAndMouse()
    {
        // The property is read only for its side effect of connecting the device. Devices.Remove
        // ignores one that is already removed.
        if (SDL_HasKeyboard()) _ = TheKeyboard;
        else if (keyboard is not null) Devices.Remove(keyboard);
        if (SDL_HasMouse()) _ = TheMouse;
        else if (mouse is not null) Devices.Remove(mouse);
    }

    /// <summary>
    /// Converts a point from the window's units, which count from the top left, to whole pixels from the lower left.
    /// </summary>
    static Vector2 ToPixels(SDL_WindowID id, float x, float y)
    {
        // With a density of 2 and a height of 1000 pixels, the point (10.3, 0) becomes (20, 999):
        // the top row is height − 1, the bottom row 0. Without a window, density 1 and the
        // display's height are used.
        var window = SDL_GetWindowFromID(id);
        float density = window == null ? 1 : SDL_GetWindowPixelDensity(window);
        return new(MathF.Floor(x * density), HeightOf(window) - 1 - MathF.Floor(y * density));
    }

    static int HeightOf(SDL_Window* window)
    {
        int width, height;
        return window != null && SDL_GetWindowSizeInPixels(window, &width, &height) ? height : Display.Height;
    }

    /// <summary>
    /// The system counts the middle button before the right one, unlike the order of Mouse.Buttons.
    /// </summary>
    static ButtonControl? ButtonOf(Mouse mouse, int number) => number switch
    {
        1 => mouse.Left,
        2 => mouse.Middle,
        3 => mouse.Right,
        4 => mouse.Back,
        5 => mouse.Forward,
        _ => null,
    };

    static void Touch(in SDL_TouchFingerEvent e, TouchPhase phase)
    {
        // A touchpad moves the mouse; its fingers point at nothing on the screen.
        if (SDL_GetTouchDeviceType(e.touchID) != SDL_TouchDeviceType.SDL_TOUCH_DEVICE_DIRECT) return;
        // Kept if the event names no window that still exists.
        int width = Display.Width, height = Display.Height;
        var window = SDL_GetWindowFromID(e.windowID);
        if (window != null) SDL_GetWindowSizeInPixels(window, &width, &height);
        // Finger ids have 64 bits; the remainder plus one fits them into 1 to int.MaxValue, so 0
        // never occurs. The finger's place is a share of the window from its top: y = 0.25 at a
        // height of 1000 gives 750.
        TheScreen.SetTouch((int)((ulong)e.fingerID % int.MaxValue) + 1, phase, new(e.x * width, (1 - e.y) * height));
    }

    static void Connect(SDL_JoystickID id)
    {
        if (pads.ContainsKey(id)) return;
        var device = SDL_OpenGamepad(id);
        if (device == null)
        {
            Log.Warn("A gamepad can't be read: " + SDL_GetError());
            return;
        }
        string name = SDL_GetGamepadName(device) ?? "Gamepad";
        string identity = $"{SDL_GetGamepadVendor(device)} {SDL_GetGamepadProduct(device)} {SDL_GetGamepadSerial(device)} {name}";
        // A returning pad keeps its earlier name, identity and kind; InputDeviceKind.Join also
        // gives it back its place among the pads.
        pads[id] = Devices.Add(Returning(identity) ?? new Gamepad(name) { Identity = identity, Kind = KindOf(device) });
    }

    /// <summary>Finds the object of a pad that was unplugged and comes back, so that references to it stay valid.</summary>
    static Gamepad? Returning(string identity)
    {
        int i = gone.FindIndex(p => p.Identity == identity);
        if (i < 0) return null;
        var pad = gone[i];
        // Taken out of the list, so that two pads with equal identities never share one object.
        gone.RemoveAt(i);
        return pad;
    }

    static GamepadKind KindOf(SDL_Gamepad* device) =>
        SDL_GetGamepadType(device) is SDL_GamepadType.SDL_GAMEPAD_TYPE_PS3
            or SDL_GamepadType.SDL_GAMEPAD_TYPE_PS4 or SDL_GamepadType.SDL_GAMEPAD_TYPE_PS5
            ? GamepadKind.DualShock : GamepadKind.Other;

    static void Disconnect(SDL_JoystickID id)
    {
        if (!pads.Remove(id, out var pad)) return;
        gone.Add(pad);
        // Also releases all that was held, since the pad can't report it any more.
        Devices.Remove(pad);
        SDL_CloseGamepad(SDL_GetGamepadFromID(id));
    }

    /// <summary>
    /// Triggers are missing here because they arrive as axes. Buttons without a counterpart give
    /// null and are ignored.
    /// </summary>
    static ButtonControl? ButtonOf(Gamepad pad, SDL_GamepadButton button) => button switch
    {
        SDL_GamepadButton.SDL_GAMEPAD_BUTTON_SOUTH => pad.South,
        SDL_GamepadButton.SDL_GAMEPAD_BUTTON_EAST => pad.East,
        SDL_GamepadButton.SDL_GAMEPAD_BUTTON_WEST => pad.West,
        SDL_GamepadButton.SDL_GAMEPAD_BUTTON_NORTH => pad.North,
        SDL_GamepadButton.SDL_GAMEPAD_BUTTON_DPAD_UP => pad.DpadUp,
        SDL_GamepadButton.SDL_GAMEPAD_BUTTON_DPAD_DOWN => pad.DpadDown,
        SDL_GamepadButton.SDL_GAMEPAD_BUTTON_DPAD_LEFT => pad.DpadLeft,
        SDL_GamepadButton.SDL_GAMEPAD_BUTTON_DPAD_RIGHT => pad.DpadRight,
        SDL_GamepadButton.SDL_GAMEPAD_BUTTON_LEFT_SHOULDER => pad.LeftShoulder,
        SDL_GamepadButton.SDL_GAMEPAD_BUTTON_RIGHT_SHOULDER => pad.RightShoulder,
        SDL_GamepadButton.SDL_GAMEPAD_BUTTON_LEFT_STICK => pad.LeftStickPress,
        SDL_GamepadButton.SDL_GAMEPAD_BUTTON_RIGHT_STICK => pad.RightStickPress,
        SDL_GamepadButton.SDL_GAMEPAD_BUTTON_START => pad.Start,
        SDL_GamepadButton.SDL_GAMEPAD_BUTTON_BACK => pad.Select,
        _ => null,
    };

    static void SetAxis(Gamepad pad, SDL_GamepadAxis axis, float value)
    {
        switch (axis)
        {
            // The system's y grows downward.
            case SDL_GamepadAxis.SDL_GAMEPAD_AXIS_LEFTX: pad.SetStickAxis(onRight: false, upward: false, value); break;
            // Each event carries one axis; SetStickAxis joins it with the last value of the other.
            case SDL_GamepadAxis.SDL_GAMEPAD_AXIS_LEFTY: pad.SetStickAxis(onRight: false, upward: true, -value); break;
            case SDL_GamepadAxis.SDL_GAMEPAD_AXIS_RIGHTX: pad.SetStickAxis(onRight: true, upward: false, value); break;
            case SDL_GamepadAxis.SDL_GAMEPAD_AXIS_RIGHTY: pad.SetStickAxis(onRight: true, upward: true, -value); break;
            case SDL_GamepadAxis.SDL_GAMEPAD_AXIS_LEFT_TRIGGER: pad.SetTrigger(pad.LeftTrigger, value); break;
            case SDL_GamepadAxis.SDL_GAMEPAD_AXIS_RIGHT_TRIGGER: pad.SetTrigger(pad.RightTrigger, value); break;
        }
    }

    /// <summary>
    /// Finds a key by the code that keyboards send. <see cref="Key"/> lists its keys in the order of these codes, with few gaps.
    /// </summary>
    internal static Key KeyOf(int code) => code switch
    {
        >= 4 and <= 49 => Key.A + (code - 4),
        50 => Key.Backslash,
        >= 51 and <= 99 => Key.Semicolon + (code - 51),
        101 => Key.Menu,
        103 => Key.NumpadEquals,
        >= 224 and <= 231 => Key.LeftCtrl + (code - 224),
        _ => Key.None,
    };
}
