using System.Collections;

namespace Tarnwel;

/// <summary>
/// Builds the world step by step while the loading screen moves. Until it is done no script runs, so that
/// nothing half-built ever gets a frame.
/// </summary>
public static class BootLoop
{
    const string WHY = "загрузка игры";

    /// <summary>Seconds for which short steps share a frame: the screen wouldn't show more frames anyway.</summary>
    const double FRAME = 1 / 60.0;

    /// <summary>Marks the boot's own step in the frame.</summary>
    public abstract class BootStep;

    static readonly Type[] SCRIPTED =
    [
        typeof(ScriptTick), typeof(ScriptLate), typeof(ScriptEarly), typeof(ScriptBegin),
        typeof(RoutinesAfterTick), typeof(RoutinesAfterLate), typeof(RoutinesAfterEarly),
    ];

    [Lasting(WHY)] static IEnumerator steps;
    [Lasting(WHY)] static Action<object> onStep;
    [Lasting(WHY)] static Action onDone;
    [Lasting(WHY)] static Action<Exception> onError;

    /// <summary>The frame's steps from before, which come back when the world is built.</summary>
    [Lasting(WHY)] static LoopPhase[] saved;
    [Lasting(WHY)] static bool gated;

    /// <summary>Whether the world is being built, and scripts stand still.</summary>
    public static bool Running => gated;

    /// <summary>
    /// Runs the work from the next frame on. After each step it yields the step's weight on the loading bar as a float. Yielding 0f
    /// ends the frame, so that the screen is drawn before the next step.
    /// </summary>
    /// <param name="step">Called with each weight.</param>
    /// <param name="done">Called when scripts run again. If it, the work or "step" fails, "failed" is called.</param>
    public static void Run(IEnumerator work, Action<object> step, Action done, Action<Exception> failed)
    {
        Restore();
        (steps, onStep, onDone, onError) = (work, step, done, failed);
        saved = FrameLoop.Current;
        FrameLoop.Install(Gate(saved));
        gated = true;
        App.Quitting += Restore;
    }

    /// <summary>Ends the boot's hold on the frame, so that scripts run again.</summary>
    public static void Restore()
    {
        if (!gated) return;
        gated = false;
        App.Quitting -= Restore;
        FrameLoop.Install(saved);
    }

    static LoopPhase[] Gate(LoopPhase[] phases)
    {
        LoopStep boot = new(typeof(BootStep), Tick);
        return [.. phases.Select((phase, i) => phase with { Steps = Strip(phase.Steps, i == 0 ? [boot] : []) })];
    }

    static LoopStep[] Strip(LoopStep[] steps, LoopStep[] first) => [.. first, .. steps.Where(s => !Scripted(s.Kind))];

    /// <summary>Whether a step of the frame runs scripts.</summary>
    public static bool Scripted(Type kind) => SCRIPTED.Contains(kind);

    static void Tick()
    {
        if (!gated || steps == null) return;
        Watchdog.Mark("мир: загрузка");
        if (GameInput.FullscreenPressed()) ScreenSetup.FlipWithoutScripts();
        var (work, step, done, failed) = (steps, onStep, onDone, onError);
        try
        {
            double began = Time.SinceStart;
            while (work.MoveNext())
            {
                step(work.Current);
                // A step without weight is there to have a frame drawn.
                if (work.Current is not > 0f || Time.SinceStart - began > FRAME) return;
            }
            End();
            done();
        }
        catch (Exception error)
        {
            End();
            failed(error);
        }
    }

    static void End()
    {
        Restore();
        (steps, onStep, onDone, onError) = (null, null, null, null);
    }
}
