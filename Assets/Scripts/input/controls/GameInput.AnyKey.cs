namespace Tarnwel;

// "Press any key", and whether a person is at the controls.
public static partial class GameInput
{
    /// <summary>
    /// Whether a key is a modifier, or does something of its own even while a prompt waits. Modifiers end the list of keys, from
    /// LeftCtrl on.
    /// </summary>
    static bool Reserved(Key key) =>
        key is Key.Tab or Key.Escape or Key.PrintScreen or Key.F1 or Key.F or >= Key.LeftCtrl || Developer && OfTools(key);

    /// <summary>Whether a key also serves a developers' tool.</summary>
    static bool OfTools(Key key) => key is
        Key.Enter or Key.NumpadEnter or Key.Backquote or Key.Delete or
        Key.B or Key.C or Key.I or Key.J or Key.K or Key.L or Key.M or Key.P or Key.R or Key.W ||
        Array.IndexOf(SPEED_ROW, key) >= 0 || Array.IndexOf(SPEED_PAD, key) >= 0;

    /// <summary>
    /// Whether any key, click, button or finger was pressed that shows that the player is there. The press by which he has just
    /// closed a window doesn't count.
    /// </summary>
    public static bool AnyPressed() => !Blocked && unblockedFrame != Time.Frame &&
        (AnyKeyPressed() || AnyClick() || Pad is { } pad && AnyButtonPressed(pad) || TouchPad.Tapped);

    static bool AnyKeyPressed()
    {
        if (Keys is not { AnyDown: true } keys || AltHeld || CtrlHeld || MetaHeld) return false;
        for (var key = Key.None + 1; key <= Key.Menu; key++)
            if (keys[key].Down && !Reserved(key)) return true;
        return false;
    }

    static bool AnyClick() =>
        GameMouse is { } mouse && !OverUi && !ToolTakesClicks &&
        (mouse.Left.Down || mouse.Right.Down || mouse.Back.Down || mouse.Forward.Down);

    /// <summary>Whether any button was pressed except Start and Select, which have meanings of their own.</summary>
    static bool AnyButtonPressed(Gamepad pad)
    {
        for (var button = PadButton.South; button < PadButton.Start; button++)
            if (pad[button].Down) return true;
        return false;
    }

    /// <summary>
    /// Whether this device gave a command in this frame. A gamepad counts whichever player has it; of a keyboard, the second
    /// player's keys don't count.
    /// </summary>
    public static bool TouchesCommand(InputDevice device)
    {
        var (keys, pad) = (device as Keyboard, device as Gamepad);
        foreach (var binds in BINDS)
            foreach (var bind in binds)
                if (keys != null ? Gives(keys, bind) : pad != null && Gives(pad, bind)) return true;
        return false;
    }

    /// <summary>Whether the second player has this pad, and the first one doesn't.</summary>
    public static bool IsPartners(Gamepad pad) => Second.On && Second.PadOwn == pad && First.PadOwn != pad;

    /// <summary>Whether a key is the second player's. On half a keyboard he has Enter in place of the space bar.</summary>
    public static bool IsPartners(Key key) =>
        Second.On && (Second.Owns(key) || Second.Keys == KeyPart.Right && key is Key.Enter or Key.NumpadEnter);

    static bool Gives(Keyboard keys, in Bind bind) => bind.Kind == Source.Key && keys[bind.Key].Down && !IsPartners(bind.Key);

    static bool Gives(Gamepad pad, in Bind bind) => bind.Kind switch
    {
        Source.PadButton => pad[bind.Pad].Down,
        Source.Trigger => Trigger(pad, bind.Hand).Down,
        Source.Stick => StickValue(pad, bind.Hand, bind.Side) > STICK_ON,
        _ => false,
    };
}
