namespace Tarnwel;

// What the game may read of the devices at this moment. While the pause menu is open it has none.
public static partial class GameInput
{
    /// <summary>The frame in which the last hold on input went.</summary>
    [Lasting(Because.INPUT)] static int unblockedFrame = -1;

    /// <summary>A text field takes the keys.</summary>
    public static bool Typing => UiEvents.Typing;

    /// <summary>Letters typed into the launcher's search must not work as hotkeys.</summary>
    public static Keyboard Keys => Typing || MenuShut || LauncherMenu.IsOpen && !menuRead ? null : Keyboard.Current;

    /// <summary>The one used last.</summary>
    public static Gamepad Pad => MenuShut ? null : Gamepad.Current;
    public static Mouse AnyMouse => MenuShut ? null : Mouse.Current;

    /// <summary>For developers' tools.</summary>
    public static Mouse DebugMouse => AnyMouse;

    /// <summary>The mouse that may steer the game.</summary>
    public static Mouse GameMouse
    {
        get
        {
            if (ReleaseMode.On || TouchPad.Mobile || World.ToolWorld && !BackdropForge.Walking) return null;
            var mouse = AnyMouse;
            return mouse == TouchPad.Twin ? null : mouse;
        }
    }

    public static bool OverUi => UiEvents.PointerOverUi;
    public static bool Blocked => Halt.InputBlocked;
    public static bool Shut => Halt.KeysShut;

    /// <summary>After a hold on input has gone.</summary>
    public static void Unblocked() => unblockedFrame = Time.Frame;
}
