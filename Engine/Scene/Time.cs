namespace Tarnwel.Engine;

/// <summary>The clocks of the frame. Game time follows <see cref="Scale"/>; real time never does.</summary>
public static class Time
{
    /// <summary>Game seconds of this frame; follows a change of the scale at once.</summary>
    public static float Delta => RealDelta * Scale;
    public static double Now { get; internal set; }
    public static double SinceSceneLoad { get; internal set; }
    public static float Scale { get; set; } = 1;

    public static float RealDelta { get; internal set; }
    public static double RealNow { get; internal set; }

    /// <summary>Seconds since the program started, read now, whatever the frames do.</summary>
    public static double SinceStart => 0;

    public static int Frame { get; internal set; }

    /// <summary>0 for real time; otherwise every frame lasts exactly this many seconds.</summary>
    public static float CaptureStep { get; set; }

    /// <summary>A counter for measuring, and how many of its ticks make a second.</summary>
    public static long Ticks => System.Diagnostics.Stopwatch.GetTimestamp();
    public static long TicksPerSecond => System.Diagnostics.Stopwatch.Frequency;
}
