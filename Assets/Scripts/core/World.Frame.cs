using System.Diagnostics;

namespace Tarnwel;

// The world is called twice in a frame. Its OnFrame runs before that of the things in it, so they find the frame's clock, weather
// and beam targets. Its OnLate runs when everything has moved.
public partial class World
{
    /// <summary>Seconds of a frame in runs that must repeat exactly.</summary>
    const float LOCKED_STEP = 1f / 60;

    /// <summary>Times UpdateBody, and then LateBody.</summary>
    readonly Stopwatch updWatch = new();

    /// <summary>Milliseconds that the latest UpdateBody and the latest LateBody took.</summary>
    double updMs, lateMs;

    PerfLog PerfLog => field ??= new(this);
    FocusPause FocusPause => field ??= new(this);

    /// <summary>True once the world is built.</summary>
    bool Runs => !BootLoop.Running && Stage.Lives();

    protected override void OnFocus(bool focused) => FocusPause.OnFocus(focused);

    /// <summary>Pauses the game as when its window loses the focus.</summary>
    public void PauseUnfocused() => FocusPause.PauseUnfocused();

    protected override void OnFrame()
    {
        if (!Runs) return;
        FocusPause.Tick();
        ToolKeys();
        GrassDry.Tick();
        CoopEmotes.Step(this);

        // Watchdog.Mark names what begins now. FrameProf.Mem names what has run since the last Mem.
        updWatch.Restart();
        Watchdog.Mark("мир: ход");
        FrameProf.Mem("до хода мира: чужие Update и такты физики");
        UpdateBody();
        FrameProf.Mem("ход: остальное");
        updMs = updWatch.Elapsed.TotalMilliseconds;
        FrameProf.AddMs(FrameProf.WORLD, updMs);

        Watchdog.Mark("мир: отпечаток");
        TwinTick();

        // Lets a pet that is missing appear beside its owner, and removes one whose owner has gone.
        PetHall.Keep(this);
        Watchdog.Mark("мир: кадр сделан");
    }

    protected override void OnLate()
    {
        if (!Runs) return;

        // The probe measures from one late pass to the next, so it gets lateMs of the frame before.
        PerfLog.HitchProbe(updMs, lateMs);
        updWatch.Restart();
        FrameProf.Mem("между ходом и поздним: чужие Update, сопрограммы");
        LateBody();
        FrameProf.Mem("поздний: остальное");
        lateMs = updWatch.Elapsed.TotalMilliseconds;
        FrameProf.AddMs(FrameProf.WORLD_LATE, lateMs);
    }

    /// <summary>
    /// Handles the keys of the statistics, the frame counter and the launcher menu. Developers can also hold a button of the
    /// gamepad: Start opens their settings window, Select the launcher menu. Either closes the players' menu (ReleaseMenu).
    /// </summary>
    void ToolKeys()
    {
        StatsWindow.Keys();
        FrameCounter.Keys();
        LauncherMenu.Keys();
        if (GameInput.StartHeldLong() && !InScreen && !Veiled && !LayoutScreen.Holds && !LauncherMenu.IsOpen)
        {
            ReleaseMenu.CloseNow();
            if (!SettingsOpen) ToggleMenu();
        }
        if (GameInput.SelectHeldLong() && !LauncherMenu.IsOpen)
        {
            ReleaseMenu.CloseNow();
            LauncherMenu.Toggle();
        }
    }

    /// <summary>
    /// Gives all frames the same length in runs that are compared, recorded or shared over the network. Despite its name it is no
    /// step of the frame: it runs once, before the first scene.
    /// </summary>
    [OnStart(SceneStart.Before)]
    static void EarlyTick()
    {
        if (Lockstep.Wanted || Array.Exists(App.Args, LocksStep)) Time.ForcedDelta = LOCKED_STEP;
    }

    static bool LocksStep(string key) =>
        key == "--twin" || key.StartsWith("--record=") || key.StartsWith("--replay=");

    /// <summary>
    /// Limits a walk's pictures per second to the setting stepFpsCap (0 for no limit): pixel figures look best with few.
    /// </summary>
    public static float CapStepFps(float fps)
    {
        float cap = GameConfig.I.camera.stepFpsCap;
        return cap > 0 ? Math.Min(fps, cap) : fps;
    }

    /// <summary>
    /// Like the other CapStepFps, but a walk of more than eight pictures may show more of them per second, in proportion to
    /// their number.
    /// </summary>
    /// <param name="frames">Number of pictures in the walk.</param>
    public static float CapStepFps(float fps, int frames)
    {
        float cap = GameConfig.I.camera.stepFpsCap;
        return cap > 0 ? Math.Min(fps, cap * Math.Max(frames, 8) / 8) : fps;
    }

    internal TwinRun TwinRun => field ??= new(this);

    /// <summary>Logs the world's fingerprint at intervals in runs that are compared.</summary>
    void TwinTick() => TwinRun.TwinTick();
}
