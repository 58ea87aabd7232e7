namespace Tarnwel.Engine;

/// <summary>A step of the frame. Its kind is a type that only serves as its name, so that anyone can find it again.</summary>
public sealed record LoopStep(Type Kind, Action Run);

/// <summary>An ordered group of steps.</summary>
public sealed record LoopPhase(string Name, LoopStep[] Steps);

/// <summary>
/// The steps of a frame as data: read them, copy them, change the copy and install that. A change holds from the next frame.
/// Devices are read once, before the first phase, so that all steps see equal presses.
/// </summary>
public static class FrameLoop
{
    /// <summary>The engine's own steps. Empty ones keep a place for steps of others.</summary>
    public static LoopPhase[] Standard =>
    [
        new("Early",
        [
            new(typeof(ScriptEarly), Pass.Early.Run),
            new(typeof(RoutinesAfterEarly), static () => { }),
        ]),
        new("Tick",
        [
            new(typeof(ScriptBegin), Pass.Begin.RunUntilEmpty),
            new(typeof(ScriptTick), RunScripts),
            new(typeof(RoutinesAfterTick), Routines.AfterTick),
        ]),
        new("Late",
        [
            new(typeof(ScriptLate), Pass.Late.Run),
            new(typeof(RoutinesAfterLate), static () => { }),
            new(typeof(DestroyStep), Scenes.DestroyDiscarded),
        ]),
        new("Output",
        [
            new(typeof(SoundStep), Audio.Frame),
            new(typeof(RenderStep), static () => Host.Current.Render()),
            new(typeof(FrameEndStep), Routines.AtFrameEnd),
        ]),
    ];

    public static LoopPhase[] Current { get; private set; } = Standard;

    static void RunScripts()
    {
        Time.NextScripts();
        Pass.Frame.Run();
    }

    public static void Install(LoopPhase[] phases) => Current = phases;

    /// <summary>Runs one frame. An error in a step is logged and ends this step only.</summary>
    internal static void Run()
    {
        foreach (var phase in Current)
            foreach (var step in phase.Steps)
            {
                try { step.Run(); }
                catch (Exception error) { Log.Exception(error); }
            }
    }
}
