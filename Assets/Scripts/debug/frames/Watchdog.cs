namespace Tarnwel;

/// <summary>Notices that the game hangs, and where.</summary>
public static partial class Watchdog
{
    [Unbuilt] public static void Start() { }

    /// <summary>The main thread has come this far.</summary>
    [Unbuilt] public static void Mark(string at) { }
}
