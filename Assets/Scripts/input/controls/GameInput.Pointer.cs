namespace Tarnwel;

public static partial class GameInput
{
    /// <summary>Minimum notches in a frame that count as a turn of the wheel; fewer come from a trembling finger.</summary>
    const float LEAST_WHEEL = 0.4f;

    /// <summary>Whether the left button went down for something else than the world, so that holding it doesn't steer.</summary>
    [Lasting(Because.INPUT)] static bool mouseFromUi;

    /// <summary>Whether a developer's tool takes clicks on the world: to kill what is clicked, or to inspect it.</summary>
    static bool ToolTakesClicks => Cheats.Kill || Cheats.Inspect;

    /// <summary>Whether a developer's tool takes clicks on the world or drags across it, as the measuring tape does.</summary>
    public static bool ToolTakesDrags => ToolTakesClicks || Cheats.Tape || Cheats.Move;

    /// <summary>Whether a developer's tool takes the wheel over the world: to move a view, or what was dragged.</summary>
    static bool ToolTakesWheel => Cheats.Inspect || Cheats.Move;

    /// <summary>Whether the mouse drags the walker, and so doesn't steer it.</summary>
    static bool DragsHero => World.I.Alive()?.hero.Alive() is { dragging: true };

    static bool PointerBusy => PointerOnHotspot || OverUi || Tune.MouseOver;

    /// <summary>
    /// Notes what the left button goes down for. A menu or the factory's screen may be gone while it is still held.
    /// </summary>
    static void FollowMouse()
    {
        if (Mouse.Current is { Left.Down: true })
            mouseFromUi = GameMouse == null || PointerBusy || World.I.Alive() is { ScreenSeat: 0 };
    }

    /// <summary>
    /// Direction in which a held left button steers: −1 in the screen's left half, 1 in the right one. 0 if it isn't held, was
    /// pressed for something else than the world, or is over a window or button; always 0 in the players' game (ReleaseMode).
    /// </summary>
    public static float MouseAxis() =>
        GameMouse is { Left.Held: true } mouse && !mouseFromUi && !PointerBusy ? SideOf(mouse) : 0;

    static int SideOf(Mouse mouse) => mouse.Position.X < Display.Width / 2f ? -1 : 1;

    public static ButtonControl MouseButton(Mouse m, int b) => b switch { 0 => m.Left, 1 => m.Right, _ => m.Middle };

    /// <summary>Returns the mouse's place in pixels of the screen; far outside if there is no mouse.</summary>
    public static Vector2 MouseScreen() => AnyMouse?.Position ?? new(-9999, -9999);

    /// <summary>Returns the mouse's place in the world; infinitely far away without a mouse or a camera.</summary>
    public static Vector2 MouseWorld(Camera cam) =>
        AnyMouse is { } mouse && cam.Lives() ? cam.ToWorld(mouse.Position) : new(float.PositiveInfinity, float.PositiveInfinity);

    /// <summary>Whether the world was clicked, and not a window or a button in front of it; never in the players' game.</summary>
    public static bool ClickPressed() => !MenuTakesInput && !OverUi && GameMouse is { Left.Down: true };

    /// <summary>Whether the right button was pressed, wherever the pointer is and whatever menu is open.</summary>
    public static bool UiRightPressed() => Mouse.Current is { Right.Down: true };
    /// <summary>Whether the left button is held, as for <see cref="UiRightPressed"/>.</summary>
    public static bool UiLeftHeld() => Mouse.Current is { Left.Held: true };

    /// <summary>Returns this frame's turn of the wheel in notches, positive for up; always 0 in the players' game.</summary>
    public static float Wheel()
    {
        if (ReleaseMode.On || Tune.MouseOver || AnyMouse is not { } mouse) return 0;
        return MathF.Abs(mouse.Wheel.Y) < LEAST_WHEEL ? 0 : mouse.Wheel.Y;
    }
}
