using System.Diagnostics;

namespace Tarnwel.Engine;

/// <summary>The clocks of the frame. Game time follows <see cref="Scale"/>; real time never does.</summary>
public static class Time
{
    /// <summary>Seconds per frame in a run without a window, unless <see cref="ForcedDelta"/> gives another number.</summary>
    const float BATCH_STEP = 1 / 60f;

    /// <summary>
    /// Maximum seconds in a frame. When the whole program stood still for longer, because the computer slept or the system held
    /// the window, the world must not live through all of it in one step: in a second, creatures get from one side of a wall to
    /// the other.
    /// </summary>
    const float LONGEST_FRAME = 0.5f;

    static readonly long started = Stopwatch.GetTimestamp();
    static long lastFrame;
    static double sceneLoaded;

    /// <summary>Game seconds of this frame; follows a change of the scale at once.</summary>
    public static float Delta => RealDelta * Scale;

    /// <summary>Game seconds since the start of the run; moves between frames only.</summary>
    public static double Now { get; private set; }
    public static double SinceSceneLoad => Now - sceneLoaded;
    public static float Scale { get; set; } = 1;

    /// <summary>
    /// Seconds of this frame, whatever the scale: those since the last one, at most 0.5, or a fixed step (see
    /// <see cref="ForcedDelta"/>).
    /// </summary>
    public static float RealDelta { get; private set; }

    /// <summary>All <see cref="RealDelta"/> so far; falls behind the clock when frames take long.</summary>
    public static double RealNow { get; private set; }

    /// <summary>Seconds since the program started, read now, whatever the frames do.</summary>
    public static double SinceStart => Stopwatch.GetElapsedTime(started).TotalSeconds;

    /// <summary>Number of the frame. Those without scripts count too: while a world loads or waits for another machine.</summary>
    public static int Frame { get; private set; }

    /// <summary>Number of frames so far that ran scripts.</summary>
    public static int ScriptFrame { get; private set; }

    /// <summary>Seconds that each frame counts for; 0 for real time, or for 1/60 in a run without a window.</summary>
    public static float ForcedDelta { get; set; }

    /// <summary>A counter for measuring, and how many of its ticks make a second.</summary>
    public static long Ticks => Stopwatch.GetTimestamp();
    public static long TicksPerSecond => Stopwatch.Frequency;

    /// <summary>Seconds by which <see cref="Now"/> moved for this frame.</summary>
    internal static double Passed { get; private set; }

    internal static void Restart()
    {
        Now = RealNow = Passed = sceneLoaded = 0;
        RealDelta = ForcedDelta = Frame = ScriptFrame = 0;
        Scale = 1;
        Resume();
    }

    /// <summary>Measures the next frame from this moment, so that it doesn't include a pause before it.</summary>
    internal static void Resume() => lastFrame = Stopwatch.GetTimestamp();

    internal static void NextFrame()
    {
        var now = Stopwatch.GetTimestamp();
        var measured = Math.Min((float)Stopwatch.GetElapsedTime(lastFrame, now).TotalSeconds, LONGEST_FRAME);
        lastFrame = now;
        RealDelta = ForcedDelta > 0 ? ForcedDelta : App.Batch ? BATCH_STEP : measured;
        Passed = Delta;
        Now += Passed;
        RealNow += RealDelta;
        Frame++;
    }

    internal static void NextScripts() => ScriptFrame++;
    internal static void SceneLoaded() => sceneLoaded = Now;
}
