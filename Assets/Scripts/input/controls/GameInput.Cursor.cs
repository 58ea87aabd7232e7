namespace Tarnwel;

public static partial class GameInput
{
    /// <summary>Minimum seconds until an unused cursor is hidden.</summary>
    const float LEAST_CURSOR_DELAY = 0.1f;

    /// <summary>Seconds for which the mouse has neither been touched nor needed.</summary>
    [Lasting(Because.INPUT)] static float cursorIdle;
    [Lasting(Because.INPUT)] static Vector2 cursorAt;

    /// <summary>Hides the cursor when nobody moves it; players see it only where they need it.</summary>
    /// <param name="screen">Whether a tool fills the screen.</param>
    public static void TickCursor(bool screen)
    {
        var game = GameConfig.I.game;
        bool touched = Mouse.Current is { } mouse && MouseTouched(mouse);
        bool needed = screen || World.ToolWorld || !game.CursorHideOn || ReleaseMenu.IsOpen || StatsWindow.IsOpen;
        cursorIdle = touched || needed ? 0 : cursorIdle + Time.RealDelta;
        bool visible = ReleaseMode.On
            ? ReleaseMenu.IsOpen || StatsWindow.IsOpen
            : cursorIdle < MathF.Max(game.cursorDelay, LEAST_CURSOR_DELAY);
        if (Mouse.CursorVisible != visible) Mouse.CursorVisible = visible;
    }

    static bool MouseTouched(Mouse mouse)
    {
        bool moved = Vector2.DistanceSquared(mouse.Position, cursorAt) > 0.25f;
        cursorAt = mouse.Position;
        return moved || mouse.Wheel != default ||
            mouse.Left.Held || mouse.Right.Held || mouse.Middle.Held || mouse.Back.Held || mouse.Forward.Held;
    }
}
