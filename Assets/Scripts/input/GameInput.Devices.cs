namespace Tarnwel;

// What the game may read of the devices at this moment.
public static partial class GameInput
{
    /// <summary>A text field takes the keys.</summary>
    [Unbuilt] public static bool Typing => false;

    [Unbuilt] public static Keyboard Keys => null;
    [Unbuilt] public static Gamepad Pad => null;
    [Unbuilt] public static Mouse AnyMouse => null;

    /// <summary>For developers' tools.</summary>
    [Unbuilt] public static Mouse DebugMouse => null;

    /// <summary>The mouse that may steer the game.</summary>
    [Unbuilt] public static Mouse GameMouse => null;
    [Unbuilt] public static bool OverUi => false;

    public static bool Blocked => Halt.InputBlocked;
    public static bool Shut => Halt.KeysShut;

    /// <summary>In pixels of the screen; far outside without a mouse.</summary>
    [Unbuilt] public static Vector2 MouseScreen() => new(-9999, -9999);

    /// <summary>Infinitely far away without a mouse or a camera.</summary>
    [Unbuilt] public static Vector2 MouseWorld(Camera cam) => new(float.PositiveInfinity, float.PositiveInfinity);
    [Unbuilt] public static bool ClickPressed() => false;
    [Unbuilt] public static bool UiRightPressed() => false;
    [Unbuilt] public static bool UiLeftHeld() => false;
    [Unbuilt] public static float Wheel() => 0;

    /// <summary>Any key, click or button that means the player is there.</summary>
    [Unbuilt] public static bool AnyPressed() => false;

    /// <summary>The device gave a command this frame.</summary>
    [Unbuilt] public static bool TouchesCommand(InputDevice device) => false;

    /// <summary>Hides the cursor when nobody moves it.</summary>
    [Unbuilt] public static void TickCursor(bool screen) { }
}
