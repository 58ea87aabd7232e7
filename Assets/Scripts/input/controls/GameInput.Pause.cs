namespace Tarnwel;

// Requests for menus, and ways to leave them. MenuShut is true while an open pause menu keeps the devices from the game.
public static partial class GameInput
{
    /// <summary>The frame whose Escape, and the pad's Start and east button with it, is used up.</summary>
    [Lasting(Because.INPUT)] static int escEaten = -1;

    // Whether Escape, or this pad's east button, was pressed in this frame and isn't used up.
    static bool EscPressed => Time.Frame != escEaten && Keys is { } keys && keys[Key.Escape].Down;
    static bool EastPressed(Gamepad pad) => Time.Frame != escEaten && pad is { East.Down: true };

    /// <summary>Returns whether somebody asks for the pause menu. "by" is the player; −1 for a lone one, or if it can't be told.</summary>
    public static bool PauseMenuPressed(out int by)
    {
        by = -1;
        if (EscPressed)
        {
            by = LocalTwo ? OnlyKeyboardSeat : -1;
            return true;
        }
        if (TouchPad.PausePressed) return true;
        if (!LocalTwo || MenuShut) return StartOn(Pad);

        var (first, second) = (First.PadOwn, Second.PadOwn);
        // On a shared pad either of them may have pressed Start.
        if (First.PadHalf != KeyPart.All && first == second) return StartOn(first);
        if (StartOn(first)) by = 0;
        else if (StartOn(second)) by = 1;
        return by >= 0 || StartOn(Pad);
    }

    /// <summary>The player who has the keyboard to himself; −1 if both share it or nobody has it.</summary>
    static int OnlyKeyboardSeat => (First.Keys != KeyPart.None, Second.Keys != KeyPart.None) switch
    {
        (true, false) => 0,
        (false, true) => 1,
        _ => -1,
    };

    /// <summary>Whether somebody asks for a menu. MenuPressed(Command) reads what is pressed inside an open one.</summary>
    public static bool MenuPressed() => EscPressed || !MenuShut && WheelClicked() || StartOn(Pad);

    /// <summary>
    /// Whether the player in a building's screen wants to leave it. His partner's buttons count only if he has lost his own
    /// device. On a shared pad the east button is a direction.
    /// </summary>
    public static bool LeavePressed(int seat)
    {
        var player = Seat.All[seat].Input;
        if (!LocalTwo || !player.HasDevice) return MenuPressed() || CancelPressed();
        if (MenuShut) return false;
        var pad = player.PadOwn;
        return player.Keys != KeyPart.None && EscPressed || WheelClicked() || StartOn(pad)
            || player.PadHalf == KeyPart.All && EastPressed(pad);
    }

    /// <summary>Whether one of two players asks for the pause menu while the other is in a building's screen.</summary>
    public static bool PartnerPauses(int screenSeat) =>
        LocalTwo && Seat.All[screenSeat].Input.HasDevice && !LeavePressed(screenSeat) && PauseMenuPressed(out _);

    /// <summary>Uses up this frame's Escape, and the pad's Start and east button.</summary>
    public static void EatEscape() => escEaten = Time.Frame;

    /// <summary>Whether the pad's east button was pressed, by which menus go back.</summary>
    public static bool CancelPressed() => EastPressed(Pad);
    public static bool PadSouthPressed() => Pad is { South.Down: true };

    /// <summary>Returns the side to which the pad's stick or cross is pushed: −1 left, 1 right, else 0.</summary>
    public static int PadSideHeld()
    {
        if (Pad is not { } pad) return 0;
        if (pad.LeftStick.X > 0.5f || pad.DpadRight.Held) return 1;
        return pad.LeftStick.X < -0.5f || pad.DpadLeft.Held ? -1 : 0;
    }
}
