namespace Tarnwel;

// With two players at one machine, the one who opened a menu steers it.
public static partial class GameInput
{
    /// <summary>True while a menu reads the devices, which then work even if they are blocked for the game.</summary>
    [Lasting(Because.INPUT)] static bool menuRead;

    /// <summary>True while the open pause menu keeps the devices from the game, except as the menu itself reads them.</summary>
    public static bool MenuShut => ReleaseMenu.TakesInput && !menuRead;

    /// <summary>Whether two players play at this machine.</summary>
    public static bool LocalTwo => Second.On && !Lockstep.Running;

    /// <summary>
    /// The player who opened the pause menu, and who alone may use it; −1 if all may. A player who has lost his pad can't close
    /// it, so then all may.
    /// </summary>
    public static int MenuOwner =>
        LocalTwo && ReleaseMenu.Owner is >= 0 and var seat && Seat.All[seat].Input.HasDevice ? seat : -1;

    static bool Owned => MenuOwner >= 0;

    /// <summary>The controls of the player who opened the menu; only for a menu that is one player's.</summary>
    public static Controls MenuSeat => MenuOwner == 1 ? Second : First;

    public static bool MenuHeld(Command c) => (Owned ? MenuSeat : MenuAll).MenuHeld(c);

    /// <param name="firm">Whether a push of a stick or a turn of the wheel isn't enough.</param>
    public static bool MenuPressed(Command c, bool firm = false) => (Owned ? MenuSeat : MenuAll).MenuPressed(c, firm);

    public static Keyboard MenuKeyboard => Owned && MenuSeat.Keys == KeyPart.None ? null : Keyboard.Current;
    public static Gamepad MenuPad => Owned ? MenuSeat.PadOwn : Gamepad.Current;

    /// <summary>The mouse for menus. On a touchscreen it is TouchPad.Twin, a virtual one that fingers move.</summary>
    public static Mouse MenuMouse
    {
        get
        {
            var twin = TouchPad.Twin;
            if (TouchPad.Mobile && twin != null) return twin;
            // Elsewhere the mouse belongs to whoever has the keyboard. A computer with a touchscreen may have no keyboard at all.
            return MenuKeyboard != null || !Owned && twin != null ? Mouse.Current : null;
        }
    }

    /// <summary>Returns how far the left stick is pushed: from −1, down, to 1, up.</summary>
    public static float MenuStickY()
    {
        const int LEFT_HAND = 0, UP = 0, DOWN = 1;
        return MenuPad is { } pad ? StickPush(pad, LEFT_HAND, UP) - StickPush(pad, LEFT_HAND, DOWN) : 0;
    }

    public static bool MenuCtrlHeld() => MenuKeyboard is { Ctrl: true };
    public static bool MenuEscPressed() => Time.Frame != escEaten && MenuKeyboard is { } keys && keys[Key.Escape].Down;

    /// <summary>Whether Enter was pressed in this frame. The player on the left half of the keyboard has no Enter.</summary>
    /// <param name="held">True to ask instead whether it is held down.</param>
    public static bool MenuEnter(bool held)
    {
        if (MenuKeyboard is not { } keys || Owned && MenuSeat.Keys == KeyPart.Left) return false;
        var (enter, numpad) = (keys[Key.Enter], keys[Key.NumpadEnter]);
        return held ? enter.Held || numpad.Held : enter.Down || numpad.Down;
    }

    public static bool MenuBackPressed() => EastPressed(MenuPad);

    /// <summary>Whether Start was pressed, which leaves the menu. The partner of its owner may do that too.</summary>
    public static bool MenuStartPressed() => Owned ? StartOn(First.PadOwn) || StartOn(Second.PadOwn) : StartOn(Gamepad.Current);
    public static bool StartOn(Gamepad g) => Time.Frame != escEaten && g is { Start.Down: true };
}
