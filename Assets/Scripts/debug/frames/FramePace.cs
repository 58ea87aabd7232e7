namespace Tarnwel;

/// <summary>Keeps the game's steps even while the screen keeps its own pace.</summary>
public static partial class FramePace
{
    /// <summary>Steps follow the real time: for the whole run, or as the settings say.</summary>
    [Lasting(Because.LAUNCH_KEY)] public static bool Raw;
    [Lasting(Because.PROGRAM)] public static bool Off;

    /// <summary>What the last frame really took.</summary>
    [Lasting(Because.PROGRAM), Unbuilt] public static float RealDt { get; private set; }

    /// <summary>Each step is a whole number of screen periods.</summary>
    [Lasting(Because.PROGRAM), Unbuilt] public static bool Locked { get; private set; }

    /// <summary>The screen's period, 0 before it is known.</summary>
    [Unbuilt] public static float Period => 0;

    [Unbuilt] public static void Tick() { }
}
