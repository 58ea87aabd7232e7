namespace Tarnwel;

// The virtual keyboard and gamepad. They are sent their whole state, and only when it has changed.
public sealed partial class BotHands
{
    // Keys and buttons for the taps, in the order of Tap. On the keyboard, the keys for boost and beam follow.
    static readonly Key[] KEYS = [Key.Up, Key.Down, Key.Left, Key.Right, Key.Escape, Key.LeftShift, Key.Space];

    /// <summary>Like KEYS, but from the first player's half of a keyboard that two share.</summary>
    static readonly Key[] LEFT_KEYS = [Key.W, Key.S, Key.A, Key.D, Key.Escape, Key.LeftShift, Key.Space];
    static readonly PadButton[] BUTTONS =
        [PadButton.DpadUp, PadButton.DpadDown, PadButton.DpadLeft, PadButton.DpadRight, PadButton.East];

    /// <summary>Places of the keys for boost and beam in KEYS.</summary>
    const int BOOST_KEY = 5, BEAM_KEY = 6;

    Keyboard kb;
    Gamepad pad;

    /// <summary>The keyboard that was used last beside the bot's own; null for none.</summary>
    Keyboard others;

    /// <summary>Keys that were sent last, one bit for each of KEYS, and whether there were two players then.</summary>
    (int Keys, bool Shared) keysSent;
    GamepadState padSent;

    Tap? TapHeld => tapRelease ? null : tapDown;

    public bool Owns(InputDevice device) => device == kb || device == pad;

    /// <summary>Removes the bot's own keyboard and pad.</summary>
    public void Drop()
    {
        GameInput.First.OwnKeyboard = null;
        if (kb != null) Devices.Remove(kb);
        if (pad != null) Devices.Remove(pad);
        (kb, pad) = (null, null);
    }

    void Send()
    {
        try
        {
            if (kb != null) SendKeys();
            if (pad != null) SendPad();
        }
        catch (Exception error) { Fallback("нажатие не отправилось: " + error.Message); }
    }

    void SendKeys()
    {
        int keys = TapHeld is { } tap ? 1 << (int)tap : 0;
        if (Math.Abs(Axis) > PUSHED) keys |= 1 << (int)(Axis < 0 ? Tap.Left : Tap.Right);
        if (Beam) keys |= 1 << BEAM_KEY;
        if (Boost) keys |= 1 << BOOST_KEY;
        // Else the bot and whoever watches it, or plays beside it, would keep each other's keys from the game.
        GameInput.First.OwnKeyboard = idle ? null : kb;
        if (keysSent == (keys, Seat.Two)) return;
        keysSent = (keys, Seat.Two);
        var map = Seat.Two ? LEFT_KEYS : KEYS;
        Span<Key> held = stackalloc Key[map.Length];
        for (int i = 0; i < map.Length; i++) held[i] = (keys >> i & 1) != 0 ? map[i] : Key.None;
        if (Keyboard.Current != kb) others = Keyboard.Current;
        kb.SetState(held);
        // Menus hear only the keyboard that was used last.
        if (TapHeld != Tap.Cancel) others?.MakeCurrent();
    }

    void SendPad()
    {
        // Otherwise a second player who joins gets the bot's pad, and is steered by it.
        if (Seat.Two) Seat.First.OwnPad = pad;
        uint buttons = Beam ? 1u << (int)PadButton.South : 0;
        if (TapHeld is { } tap) buttons |= 1u << (int)BUTTONS[(int)tap];
        var state = new GamepadState(LeftStick: new(MathF.Round(stick, 2), 0), RightStick: default,
            LeftTrigger: 0, RightTrigger: Boost ? 1 : 0, buttons);
        if (state != default) pad.MakeCurrent();
        if (state != padSent) pad.SetState(padSent = state);
    }
}
