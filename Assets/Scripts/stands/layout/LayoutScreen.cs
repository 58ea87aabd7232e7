namespace Tarnwel;

/// <summary>Shows how the planner has laid a world out, one world after another.</summary>
public sealed partial class LayoutScreen : Component
{
    /// <summary>The launch key asked for it, and nobody has left it for the game.</summary>
    [Unbuilt] public static bool Requested => false;

    /// <summary>There is a window to show it in.</summary>
    [Unbuilt] public static bool Windowed => false;

    /// <summary>It is open, and has the world, the view and its keys.</summary>
    [Lasting(Because.STAND)] public static bool Holds;

    [Unbuilt] public static LayoutScreen Raise(World world) => null;
}
