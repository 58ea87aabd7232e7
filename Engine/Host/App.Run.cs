using System.Runtime.InteropServices;

namespace Tarnwel.Engine;

// The run itself, from the start-up hooks to the last callback. Tests and benchmarks, which want the frames one by one,
// call the three pieces of Run themselves.
public static partial class App
{
    static int? exitCode;

    /// <summary>The system asked for the end, on a thread of its own.</summary>
    static volatile bool told;

    /// <summary>Someone asked for the end.</summary>
    public static bool Ending => told || exitCode != null;

    /// <summary>The exit code if the program ends now.</summary>
    public static int ExitCode => exitCode ?? 0;

    /// <summary>Asks for the end; the running frame goes on. The first code of failure stands, whenever it comes.</summary>
    public static void Quit(int code = 0) => exitCode = exitCode is null or 0 ? code : exitCode;

    /// <summary>
    /// Opens the window (or none, with "-batchmode"), loads scene 0 and runs until the end; returns the exit code.
    /// </summary>
    public static int Run(string[] args)
    {
        PosixSignal[] ends = [PosixSignal.SIGTERM, PosixSignal.SIGINT, PosixSignal.SIGHUP];
        var heard = Array.ConvertAll(ends, signal => PosixSignalRegistration.Create(signal, EndAsTold));
        if (!Begin(args)) return 1;
        while (!Ending) Frame();
        int code = End();
        foreach (var ear in heard) ear.Dispose();
        return code;
    }

    /// <summary>Ctrl+C, a terminal that closes and a system that shuts down end the game as its window's cross does.</summary>
    static void EndAsTold(PosixSignalContext signal)
    {
        // A second one ends a program that no longer comes to its next frame.
        signal.Cancel = !told;
        told = true;
    }

    /// <summary>All that comes before the first frame. False when there is nothing to show the game on.</summary>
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
        WebCall.Deliver();
        Time.NextFrame();
        FrameLoop.Run();
        Host.Current.Present();
        Counters.EndFrame();
        Scenes.LoadWanted();
    }

    /// <summary>Tells everyone, then takes the scene down while files, sound and graphics are still there.</summary>
    public static int End()
    {
        Pass.Quit.Call();
        SafeEvents.Each(Quitting);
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
        SafeEvents.Each(FocusChanged, focused);
    }
}
