namespace Tarnwel;

// With two players at one machine, the one who opened a menu steers it.
public static partial class GameInput
{
    /// <summary>The pause menu is open, so the game reads nothing.</summary>
    [Unbuilt] public static bool MenuShut => false;

    /// <summary>Two players at this machine.</summary>
    [Unbuilt] public static bool LocalTwo => false;

    /// <summary>The seat that opened the pause menu; -1 when it doesn't matter.</summary>
    [Unbuilt] public static int MenuOwner => -1;
    [Unbuilt] public static bool MenuHeld(Command c) => false;
    [Unbuilt] public static bool MenuPressed(Command c, bool firm = false) => false;
    [Unbuilt] public static Keyboard MenuKeyboard => null;
    [Unbuilt] public static Gamepad MenuPad => null;
    [Unbuilt] public static Mouse MenuMouse => null;

    /// <summary>How far the stick is pushed up.</summary>
    [Unbuilt] public static float MenuStickY() => 0;
    [Unbuilt] public static bool MenuCtrlHeld() => false;
    [Unbuilt] public static bool MenuEscPressed() => false;
    [Unbuilt] public static bool MenuEnter(bool held) => false;
    [Unbuilt] public static bool MenuBackPressed() => false;
    [Unbuilt] public static bool MenuStartPressed() => false;

    /// <summary>Somebody asks for the pause menu; a seat of -1 when it can't be told who.</summary>
    [Unbuilt]
    public static bool PauseMenuPressed(out int by)
    {
        by = -1;
        return false;
    }

    /// <summary>Somebody asks for a menu.</summary>
    [Unbuilt] public static bool MenuPressed() => false;

    /// <summary>This frame's Escape is used up.</summary>
    [Unbuilt] public static void EatEscape() { }
    [Unbuilt] public static bool CancelPressed() => false;
    [Unbuilt] public static bool PadSouthPressed() => false;
    [Unbuilt] public static int PadSideHeld() => 0;
}
