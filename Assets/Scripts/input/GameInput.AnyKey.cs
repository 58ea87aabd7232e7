namespace Tarnwel;

// "Press any key", and whether a person is at the controls.
public static partial class GameInput
{
    /// <summary>These do something of their own even while a prompt waits.</summary>
    static readonly HashSet<Key> Reserved =
    [
        Key.Enter, Key.NumpadEnter, Key.Tab, Key.Backquote, Key.Escape, Key.Delete, Key.PrintScreen, Key.Menu,
        Key.LeftShift, Key.RightShift, Key.LeftAlt, Key.RightAlt, Key.LeftCtrl, Key.RightCtrl, Key.LeftMeta, Key.RightMeta,
        Key.B, Key.C, Key.F, Key.I, Key.J, Key.K, Key.L, Key.M, Key.P, Key.R, Key.W,
        .. SPEED_ROW, .. SPEED_PAD,
    ];

    /// <summary>Any key, click or button that means the player is there.</summary>
    public static bool AnyPressed() =>
        !Blocked && unblockedFrame != Time.Frame && (AnyKeyWent() || AnyClick() || Pad is { } pad && AnyButtonWent(pad));

    static bool AnyKeyWent()
    {
        if (Keys is not { AnyDown: true } keys || AltHeld || CtrlHeld || MetaHeld) return false;
        for (var key = Key.None + 1; key <= Key.Menu; key++)
            if (keys[key].Down && !Reserved.Contains(key)) return true;
        return false;
    }

    static bool AnyClick() =>
        GameMouse is { } mouse && !OverUi && !Cheats.Kill && !Cheats.Inspect &&
        (mouse.Left.Down || mouse.Right.Down || mouse.Back.Down || mouse.Forward.Down);

    /// <summary>Start and Select have meanings of their own.</summary>
    static bool AnyButtonWent(Gamepad pad)
    {
        for (var button = PadButton.South; button < PadButton.Start; button++)
            if (pad[button].Down) return true;
        return false;
    }

    /// <summary>The device gave a command this frame, whoever's it is.</summary>
    public static bool TouchesCommand(InputDevice device)
    {
        var (keys, pad) = (device as Keyboard, device as Gamepad);
        foreach (var binds in BINDS)
            foreach (var bind in binds)
                if (keys != null ? Gives(keys, bind) : pad != null && Gives(pad, bind)) return true;
        return false;
    }

    static bool Gives(Keyboard keys, in Bind bind) => bind.Kind == Source.Key && keys[bind.Key].Down;

    static bool Gives(Gamepad pad, in Bind bind) => bind.Kind switch
    {
        Source.PadButton => pad[bind.Pad].Down,
        Source.Trigger => Trigger(pad, bind.Hand).Down,
        Source.Stick => StickValue(pad, bind.Hand, bind.Side) > STICK_ON,
        _ => false,
    };
}
