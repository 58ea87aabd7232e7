namespace Tarnwel;

/// <summary>Plays the game by itself.</summary>
public sealed partial class Bot : Component
{
    /// <summary>The launch key asked for it.</summary>
    [Unbuilt] public static bool Requested => false;

    /// <summary>Before the world is built: the run must not change the developer's settings.</summary>
    [Unbuilt] public static void Prepare() { }
}
