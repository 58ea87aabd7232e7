using System.Runtime.InteropServices;

namespace Tarnwel.Engine;

// The run itself, from the start-up hooks to the last callback. Tests and benchmarks want the frames one by one, so they call
// Begin, Frame and End themselves.
public static partial class App
{
    static int? exitCode;

    /// <summary>True once the system has asked the program to end, which it does on another thread.</summary>
    static volatile bool told;

    /// <summary>Seconds after the system's first signal for which further ones are taken to belong to it.</summary>
    const double SAME_SIGNAL = 3;

    /// <summary>When the first signal came, in seconds since the program's start.</summary>
    static double toldAt;

    /// <summary>True once the system or the game has asked the program to end.</summary>
    public static bool Ending => told || exitCode != null;

    /// <summary>The exit code if the program ends now.</summary>
    public static int ExitCode => exitCode ?? 0;

    /// <summary>
    /// Ends the program after the present frame. If it is called several times, the first exit code other than 0 counts.
    /// </summary>
    public static void Quit(int code = 0) => exitCode = exitCode is null or 0 ? code : exitCode;

    /// <summary>Ends the program as its window's cross does, unless <see cref="Closing"/> keeps it open.</summary>
    public static void Close()
    {
        if (AskToClose()) Quit();
    }

    /// <summary>Raises <see cref="Closing"/>, in which the game may save. Returns false if the game refuses to close.</summary>
    static bool AskToClose()
    {
        try { return Closing?.Invoke() ?? true; }
        catch (Exception error)
        {
            Log.Exception(error);
            return true;
        }
    }

    /// <summary>
    /// Runs the whole program: opens the window (or none, with "-batchmode"), loads scene 0 and draws frames until someone asks
    /// for the end. Returns the exit code.
    /// </summary>
    public static int Run(string[] args)
    {
        PosixSignal[] ends = [PosixSignal.SIGTERM, PosixSignal.SIGINT, PosixSignal.SIGHUP];
        var listeners = Array.ConvertAll(ends, signal => PosixSignalRegistration.Create(signal, EndAsTold));
        if (!Begin(args)) return 1;
        while (!Ending) Frame();
        // A signal ends the program: the game may still save, but not refuse.
        if (exitCode == null) AskToClose();
        int code = End();
        foreach (var listener in listeners) listener.Dispose();
        return code;
    }

    /// <summary>Lets Ctrl+C, a terminal that closes and a system that shuts down end the game in good order.</summary>
    static void EndAsTold(PosixSignalContext signal)
    {
        // A later signal ends the program at once, in case it hangs. At a logout, or when a terminal closes, two come together.
        if (!told) toldAt = Time.SinceStart;
        told = true;
        signal.Cancel = Time.SinceStart - toldAt < SAME_SIGNAL;
    }

    /// <summary>Starts everything that the first frame needs. Returns false if there is no screen to show the game on.</summary>
    public static bool Begin(string[] args)
    {
        Args = [Environment.GetCommandLineArgs()[0], .. args];
        Batch = args.Contains("-batchmode");
        NoGraphics = Batch;
        exitCode = null;
        Focused = true;
        Time.Restart();
        FrameLoop.Install(FrameLoop.Standard);
        StartHooks.Seek();
        Host.Current = Batch ? new NullHost() : new WindowHost();

        StartHooks.Run(SceneStart.Before);
        if (Ending) return true;
        if (!Host.Current.Open())
        {
            End();
            return false;
        }
        Scenes.Begin();
        StartHooks.Run(SceneStart.After);
        Time.Resume();
        return true;
    }

    /// <summary>One frame, and a scene load if one was asked for in it.</summary>
    public static void Frame()
    {
        Counters.BeginFrame();
        Host.Current.Pump();
        WebCall.RaiseEnded();
        Time.NextFrame();
        FrameLoop.Run();
        Host.Current.Present();
        Counters.EndFrame();
        Scenes.LoadWanted();
    }

    /// <summary>
    /// Saves and tells everyone that the program ends, when the system ends it before this frame is over. The scene stays, as nothing
    /// can be drawn or freed any more.
    /// </summary>
    internal static void EndInFrame()
    {
        if (exitCode == null) AskToClose();
        TellOfEnd();
        Prefs.Finish();
    }

    static void TellOfEnd()
    {
        Pass.Quit.Call();
        SafeEvents.Raise(Quitting);
    }

    /// <summary>
    /// Tells everyone that the program ends, then destroys the scene while files, sound and graphics work. Returns the exit code.
    /// </summary>
    public static int End()
    {
        TellOfEnd();
        Scenes.Clear(keptToo: true);
        Prefs.Finish();
        Host.Current.Close();
        return ExitCode;
    }

    internal static void SetFocus(bool focused)
    {
        if (Focused == focused) return;
        Focused = focused;
        (focused ? Pass.FocusGained : Pass.FocusLost).Call();
    }
}
