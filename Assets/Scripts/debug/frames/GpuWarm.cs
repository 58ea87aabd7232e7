namespace Tarnwel;

/// <summary>Draws everything once behind the loading screen, so that nothing stutters later.</summary>
public static partial class GpuWarm
{
    [Unbuilt] public static void Begin() { }

    /// <summary>Puts one thing of each kind before the camera; false when that was done already.</summary>
    [Unbuilt] public static bool Stage(Camera cam) => false;
    [Unbuilt] public static void Clear() { }

    /// <summary>How much was warmed up, for the log.</summary>
    [Unbuilt] public static string Report => "";
}
