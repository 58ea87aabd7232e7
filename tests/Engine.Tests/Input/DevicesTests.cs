/*
 * Drives the input devices from two sides, virtual ones through calls such as SetState and
 * SetTouch and system ones through SDL events given to Devices.Pump, and checks what a game would
 * read from them. Buttons, mouse movement and touches change for the reader only at
 * Devices.BeginFrame, so the tests put news in, begin a frame and then assert. The list in Devices
 * is static and outlives a test: the fields add four virtual devices before each one, and Dispose
 * clears the list after it.
 */
using SDL;

namespace Tarnwel.Engine.Tests;

public sealed class DevicesTests : IDisposable
{
    /// <summary>
    /// xUnit builds a new instance for each test, so these devices are connected before its body
    /// runs, with no button held over from another test.
    /// </summary>
    readonly Keyboard keyboard = Devices.AddVirtualKeyboard("Test keyboard");
    readonly Mouse mouse = Devices.AddVirtualMouse("Test mouse");
    readonly Gamepad pad = Devices.AddVirtualGamepad("Test pad");
    readonly Touchscreen screen = Devices.AddVirtualTouchscreen("Test screen");

    public void Dispose()
    {
        // The loop goes through a copy because Remove changes the list. Devices that a test added
        // itself, or that SDL events brought in, go as well.
        foreach (var device in Devices.All.ToArray()) Devices.Remove(device);
    }

    static (bool Held, bool Down, bool Up) Of(ButtonControl b) => (b.Held, b.Down, b.Up);

    [Fact]
    public void DownAndUpLastOneFrameAndQuickTapsAreSeen()
    {
        keyboard.SetState(Key.Space, Key.A);
        // The new state is still waiting here; only BeginFrame shows it.
        Assert.Equal((false, false, false), Of(keyboard[Key.Space]));
        Devices.BeginFrame();
        Assert.Equal((true, true, false), Of(keyboard[Key.Space]));
        Assert.True(keyboard.AnyDown);
        // SetState names all the keys that are held, so leaving Space out releases it. A stays
        // held without a second Down, which is why AnyDown is false below.
        keyboard.SetState(Key.A);
        Devices.BeginFrame();
        Assert.Equal((false, false, true), Of(keyboard[Key.Space]));
        Assert.Equal((true, false, false), Of(keyboard[Key.A]));
        Assert.False(keyboard.AnyDown);
        // Space goes down and up before the frame begins. Held ends false, but Down and Up are
        // both true for that frame, so a game that checks Down still sees the tap.
        keyboard.SetState(Key.A, Key.Space);
        keyboard.SetState(Key.A);
        Devices.BeginFrame();
        Assert.Equal((false, true, true), Of(keyboard[Key.Space]));
        Devices.BeginFrame();
        Assert.Equal((false, false, false), Of(keyboard[Key.Space]));
    }

    [Fact]
    public void AListenerThatFailsStopsNeitherTheGameNorTheOthers()
    {
        using var errors = new ErrorWatch();
        var heard = new List<string>();
        // Being generic, it fits both events. It is subscribed ahead of the working listeners, so
        // they hear nothing if its exception ends the round.
        void Fail<T>(T news) => throw new InvalidOperationException("bad ear");
        void HearDevice(InputDevice device) => heard.Add(device.Name);
        void HearLetter(char letter) => heard.Add(letter.ToString());
        Devices.Changed += Fail;
        Devices.Changed += HearDevice;
        Devices.Typed += Fail;
        Devices.Typed += HearLetter;
        try
        {
            Devices.Remove(Devices.AddVirtualGamepad("new"));
            Devices.Type("ab");
        }
        finally
        {
            // The events are static: a listener left behind would go on failing in later tests.
            Devices.Changed -= Fail;
            Devices.Changed -= HearDevice;
            Devices.Typed -= Fail;
            Devices.Typed -= HearLetter;
        }
        Assert.Equal(["new", "new", "a", "b"], heard);
        // Fail threw four times: for the pad's coming, for its going and for each of the two
        // letters.
        Assert.Equal(4, errors.Take().Count);
    }

    [Fact]
    public void TheCurrentDeviceIsTheOneUsedLast()
    {
        var second = Devices.AddVirtualGamepad("Second pad");
        // Connecting a pad doesn't make it current, only using it does. A stick at 0.2 is too
        // little to count as use, and 0.6 is enough; this takes effect without a new frame.
        Assert.Same(pad, Gamepad.Current);
        second.SetState(new() { LeftStick = new(0.2f, 0) });
        Assert.Same(pad, Gamepad.Current);
        second.SetState(new() { LeftStick = new(0.6f, 0) });
        Assert.Same(second, Gamepad.Current);
        Assert.Same(second, Devices.LastUsed);
        pad.MakeCurrent();
        // The list keeps the order of places, whichever pad is current.
        Assert.Equal([pad, second], Gamepad.All);

        InputDevice gone = null;
        void Changed(InputDevice device) => gone = device;
        Devices.Changed += Changed;
        // The pad goes while its trigger and its first button, South, are held.
        pad.SetState(new() { RightTrigger = 1, Buttons = 1 });
        Devices.BeginFrame();
        Devices.Remove(pad);
        Devices.Changed -= Changed;
        Assert.Same(pad, gone);
        // Removal clears the buttons at once. No frame has begun since, and there is no Up for the
        // lost press.
        Assert.Equal((false, false, false), Of(pad.South));
        Assert.False(pad.Connected);
        Assert.Same(second, Gamepad.Current);
        // A pad that has slept has its old place again: the game tells the players' pads apart by it.
        Devices.Add(pad);
        Assert.Equal([pad, second], Gamepad.All);
        Devices.Remove(pad);
        Devices.Remove(second);
        Assert.Null(Gamepad.Current);
    }

    [Fact]
    public void SticksAndTriggersHaveTheirThresholds()
    {
        // The buttons are bits in the order of the pad's list, where the cross's lower arm is the sixth.
        pad.SetState(new(new(0.1f, 0), new(0, -0.95f), LeftTrigger: 0.4f, RightTrigger: 0.6f, Buttons: 1u << 5));
        Devices.BeginFrame();
        // A push of 0.1 lies in the dead zone and reads as zero, while the raw value keeps it. At
        // the other end, -0.95 already counts as the full -1.
        Assert.Equal(Vector2.Zero, pad.LeftStick);
        Assert.Equal(new(0.1f, 0), pad.LeftStickRaw);
        Assert.Equal(-1, pad.RightStick.Y, 0.0001f);
        // A trigger is a button with a value: 0.4 isn't yet a press and 0.6 is, but Value tells
        // the amount in both cases.
        Assert.Equal((false, 0.4f), (pad.LeftTrigger.Held, pad.LeftTrigger.Value));
        Assert.Equal((true, 0.6f), (pad.RightTrigger.Down, pad.RightTrigger.Value));
        Assert.Equal([pad.DpadDown, pad.RightTrigger], pad.Buttons.Where(b => b.Held));
    }

    [Fact]
    public void MouseSumsUpWhatCameInBetweenFrames()
    {
        mouse.SetState(new(10, 20), new(0, 1));
        mouse.SetState(new(13, 24), new(0, 0.5f), right: true);
        Devices.BeginFrame();
        // The position is the last one reported. Delta runs from the origin over both reports,
        // (10, 20) + (3, 4) = (13, 24), and the wheel adds up 1 + 0.5.
        Assert.Equal((new(13, 24), new(13, 24), new(0, 1.5f)), Moved());
        Assert.True(mouse.Right.Down);
        Devices.BeginFrame();
        // Without news the position stays, while movement and wheel start again from zero.
        Assert.Equal((new(13, 24), Vector2.Zero, Vector2.Zero), Moved());

        (Vector2 Position, Vector2 Delta, Vector2 Wheel) Moved() => (mouse.Position, mouse.Delta, mouse.Wheel);
    }

    [Fact]
    public void FingersKeepTheirPlaces()
    {
        screen.SetTouch(7, TouchPhase.Began, new(1, 1));
        screen.SetTouch(9, TouchPhase.Began, new(2, 2));
        Devices.BeginFrame();
        // A place that no finger has taken yet reports finger 0.
        Assert.Equal([7, 9, 0], screen.Touches.Take(3).Select(t => t.Finger));
        screen.SetTouch(7, TouchPhase.Ended, new(5, 5));
        screen.SetTouch(8, TouchPhase.Moved, new(9, 9));   // never touched down, so it is ignored
        Devices.BeginFrame();
        var first = screen.Primary;
        // The lifted finger keeps its place and number for the frame that shows Up, with the
        // position where it left.
        Assert.Equal((7, false, true, new Vector2(5, 5)), (first.Finger, first.Held, first.Up, first.Position));
        Assert.True(screen.Touches[1].Held);
        screen.SetTouch(10, TouchPhase.Began, new(3, 3));
        Devices.BeginFrame();
        // Finger 10 takes the first free place, which was 7's. Finger 9 doesn't move up, so code
        // may follow a finger by its index.
        Assert.Equal([10, 9, 0], screen.Touches.Take(3).Select(t => t.Finger));

        // A finger that comes and goes between two frames is held for one.
        screen.SetTouch(11, TouchPhase.Began, new(4, 4));
        screen.SetTouch(11, TouchPhase.Ended, new(4, 4));
        // Places 0 and 1 belong to fingers 10 and 9, so 11 gets place 2. The object is fetched
        // before the frame begins and shows the later states too.
        var tap = screen.Touches[2];
        Devices.BeginFrame();
        // Unlike a key's quick tap, Up is put off to the next frame, so the touch is seen as held
        // once.
        Assert.Equal((11, true, true, false), (tap.Finger, tap.Held, tap.Down, tap.Up));
        Devices.BeginFrame();
        Assert.Equal((11, false, false, true), (tap.Finger, tap.Held, tap.Down, tap.Up));

        // There are places for ten fingers; the others are ignored.
        for (int i = 20; i < 40; i++) screen.SetTouch(i, TouchPhase.Began, default);
        Devices.BeginFrame();
        // Fingers 9 and 10 are still down, so only eight of the twenty new ones find a place.
        Assert.Equal(10, screen.Touches.Count(t => t.Held));
    }

    static void Press(int code, bool down, bool repeat = false)
    {
        var type = down ? SDL_EventType.SDL_EVENT_KEY_DOWN : SDL_EventType.SDL_EVENT_KEY_UP;
        // Passes the event straight to Devices, without SDL's queue, so no window or keyboard is
        // needed.
        Devices.Pump(new SDL_Event { key = new() { type = type, scancode = (SDL_Scancode)code, down = down, repeat = repeat } });
    }

    [Fact]
    public void LosingTheFocusLetsRealKeysGoButNotVirtualOnes()
    {
        keyboard.SetState(Key.W);
        Press((int)SDL_Scancode.SDL_SCANCODE_LEFT, down: true);
        // The system repeats a held key. The repeat must not count as another press or a release.
        Press((int)SDL_Scancode.SDL_SCANCODE_LEFT, down: true, repeat: true);
        Devices.BeginFrame();
        // The SDL event brought in a keyboard of its own, which is current because it was used
        // last.
        var real = Keyboard.Current;
        Assert.False(real.Virtual);
        Assert.Equal((true, true, false), Of(real[Key.Left]));
        Devices.Pump(new SDL_Event { window = new() { type = SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST } });
        Devices.BeginFrame();
        // The key is released by an ordinary Up, though no key-up event came: with the focus gone,
        // that event would go to another window.
        Assert.Equal((false, false, true), Of(real[Key.Left]));
        Assert.True(keyboard[Key.W].Held);
    }

    static void PumpAll()
    {
        // Has SDL turn the changes of its joysticks into events. The loop then empties the queue
        // before the frame begins, so one call shows everything that was set before it.
        SDL3.SDL_UpdateJoysticks();
        unsafe
        {
            SDL_Event e;
            while (SDL3.SDL_PollEvent(&e)) Devices.Pump(e);
        }
        Devices.BeginFrame();
    }

    [Fact]
    public unsafe void ARealGamepadComesWorksAndGoes()
    {
        SDL3.SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_GAMEPAD);
        // The test opens no window that could have the focus, so the pad has to be heard without
        // it.
        Devices.PadsInBackground = true;
        var kind = new SDL_VirtualJoystickDesc
        {
            version = (uint)sizeof(SDL_VirtualJoystickDesc), type = (ushort)SDL_JoystickType.SDL_JOYSTICK_TYPE_GAMEPAD,
            naxes = (ushort)SDL_GamepadAxis.SDL_GAMEPAD_AXIS_COUNT, nbuttons = (ushort)SDL_GamepadButton.SDL_GAMEPAD_BUTTON_COUNT,
        };
        var id = SDL3.SDL_AttachVirtualJoystick(&kind);
        PumpAll();
        // The joystick is virtual to SDL only. It arrives through events like a plugged-in one, so
        // Devices takes it for real.
        var real = Gamepad.All.Single(g => !g.Virtual);
        var stick = SDL3.SDL_OpenJoystick(id);
        SDL3.SDL_SetJoystickVirtualAxis(stick, (int)SDL_GamepadAxis.SDL_GAMEPAD_AXIS_LEFTY, short.MinValue);
        SDL3.SDL_SetJoystickVirtualAxis(stick, (int)SDL_GamepadAxis.SDL_GAMEPAD_AXIS_RIGHT_TRIGGER, short.MaxValue);
        SDL3.SDL_SetJoystickVirtualButton(stick, (int)SDL_GamepadButton.SDL_GAMEPAD_BUTTON_EAST, true);
        PumpAll();
        Assert.Same(real, Gamepad.Current);
        // SDL counts a stick's Y downwards, so the lowest axis value is a full push up and reads
        // as +1.
        Assert.Equal(new(0, 1), real.LeftStick);
        Assert.Equal([real.East, real.RightTrigger], real.Buttons.Where(b => b.Down));
        SDL3.SDL_CloseJoystick(stick);
        SDL3.SDL_DetachVirtualJoystick(id);
        PumpAll();
        // Detaching also releases East, which was never let go, and the current pad falls back to
        // the virtual one.
        Assert.False(real.Connected || real.East.Held);
        Assert.Same(pad, Gamepad.Current);

        // Plugged in again, it is the same object.
        id = SDL3.SDL_AttachVirtualJoystick(&kind);
        PumpAll();
        Assert.True(real.Connected);
        SDL3.SDL_DetachVirtualJoystick(id);
        PumpAll();
    }

    [Fact]
    public void EveryKeyHasItsCode()
    {
        // SDL's scancodes lie below 512. Comparing the distinct results with the whole enum shows
        // that each Key has a code and that no undeclared Key comes out.
        var reached = Enumerable.Range(0, 512).Select(SystemDevices.KeyOf).Distinct().Order();
        Assert.Equal(Enum.GetValues<Key>(), reached);
        (SDL_Scancode, Key)[] some =
        [
            (SDL_Scancode.SDL_SCANCODE_0, Key.Digit0), (SDL_Scancode.SDL_SCANCODE_RETURN, Key.Enter),
            (SDL_Scancode.SDL_SCANCODE_GRAVE, Key.Backquote), (SDL_Scancode.SDL_SCANCODE_F12, Key.F12),
            (SDL_Scancode.SDL_SCANCODE_UP, Key.Up), (SDL_Scancode.SDL_SCANCODE_KP_PERIOD, Key.NumpadPeriod),
            (SDL_Scancode.SDL_SCANCODE_KP_EQUALS, Key.NumpadEquals), (SDL_Scancode.SDL_SCANCODE_RGUI, Key.RightMeta),
            (SDL_Scancode.SDL_SCANCODE_APPLICATION, Key.Menu),
        ];
        // Two swapped keys would pass the comparison above, so some pairs are checked one by one.
        foreach (var (code, key) in some) Assert.Equal(key, SystemDevices.KeyOf((int)code));
    }
}
