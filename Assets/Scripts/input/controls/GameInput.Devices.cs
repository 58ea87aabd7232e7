namespace Tarnwel;

// The devices that the game may read at this moment: none while the open pause menu keeps them from it (MenuShut).
public static partial class GameInput
{
    /// <summary>Number of the frame in which the last window or scene stopped blocking input; −1 before that.</summary>
    [Lasting(Because.INPUT)] static int unblockedFrame = -1;

    /// <summary>Whether a text field takes the keys.</summary>
    public static bool Typing => UiEvents.Typing;

    /// <summary>Whether the pause menu, the statistics or the launcher is open here, so that commands are meant for it.</summary>
    public static bool MenuTakesInput => ReleaseMenu.TakesInput || StatsWindow.IsOpen || LauncherMenu.IsOpen;

    /// <summary>
    /// Whether the pause menu or the launcher has the keyboard and the pads. Letters typed into the launcher's search must not work
    /// as hotkeys, nor the bumpers that leaf through it.
    /// </summary>
    static bool KeysTaken => MenuShut || LauncherMenu.IsOpen && !menuRead;

    /// <summary>The keyboard, if the game and its tools may read it.</summary>
    public static Keyboard Keys => Typing || KeysTaken ? null : Keyboard.Current;

    /// <summary>The pad that was used last, if the game and its tools may read it.</summary>
    public static Gamepad Pad => KeysTaken ? null : Gamepad.Current;

    /// <summary>The mouse, if the game and its tools may read it.</summary>
    public static Mouse AnyMouse => MenuShut ? null : Mouse.Current;

    /// <summary>The mouse for developers' tools. A click on a menu or a window must not reach what is behind it.</summary>
    public static Mouse DebugMouse => MenuTakesInput ? null : AnyMouse;

    /// <summary>
    /// The mouse where it may steer the game, which is only in the developers' game. Never the virtual one that fingers move, nor
    /// the real one while the system moves it after a finger.
    /// </summary>
    public static Mouse GameMouse
    {
        get
        {
            if (ReleaseMode.On || TouchPad.Mobile || World.ToolWorld && !BackdropForge.Walking) return null;
            if (Touchscreen.Current is { Primary.Held: true }) return null;
            var mouse = AnyMouse;
            return mouse == TouchPad.Twin ? null : mouse;
        }
    }

    public static bool OverUi => UiEvents.PointerOverUi;

    /// <summary>Whether a window or a scene keeps all players' commands from the game.</summary>
    public static bool Blocked => Halt.InputBlocked;

    /// <summary>Whether a window or a scene keeps the developers' keys for speed and zoom from the game.</summary>
    public static bool Shut => Halt.KeysShut;

    /// <summary>Notes that in this frame the last window or scene stopped blocking input.</summary>
    public static void Unblocked() => unblockedFrame = Time.Frame;
}
