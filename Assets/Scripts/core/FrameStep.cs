namespace Tarnwel;

/// <summary>
/// One step of the world's frame. The profiler counts time and allocated memory under its name. A step without a name counts with
/// the next one that has one.
/// </summary>
/// <param name="Do">
/// Gets the seconds that Run was given for the whole list. Halts and slow motion change Time.Delta within a list.
/// </param>
readonly record struct FrameStep(string Name, Action<World, float> Do)
{
    /// <param name="phase">What the profiler puts in front of the names.</param>
    public static FrameStep[] List(string phase, params (string Name, Action<World, float> Do)[] steps) =>
        [.. steps.Select(step => new FrameStep(step.Name == null ? null : phase + step.Name, step.Do))];

    public static void Run(FrameStep[] steps, World w, float dt)
    {
        foreach (var step in steps)
        {
            step.Do(w, dt);
            if (step.Name != null) FrameProf.Mem(step.Name);
        }
    }
}
