namespace Tarnwel;

/// <summary>Turns fingers on a touchscreen into the first seat's commands.</summary>
public static partial class TouchPad
{
    /// <summary>The game is played by touch.</summary>
    [Unbuilt] public static bool Mobile => false;

    /// <summary>A virtual mouse that fingers move, for menus.</summary>
    [Unbuilt] public static Mouse Twin => null;

    [Unbuilt] public static bool Held(GameInput.Command c) => false;
    [Unbuilt] public static bool Pressed(GameInput.Command c) => false;

    /// <summary>A finger came down on the pause corner.</summary>
    [Unbuilt] public static bool PausePressed => false;

    /// <summary>A carousel is shown this frame, so sideways swipes turn it.</summary>
    [Unbuilt] public static void Carousel() { }

    /// <summary>How many steps the fingers turned the carousel this frame.</summary>
    [Unbuilt] public static int Turns() => 0;
}
