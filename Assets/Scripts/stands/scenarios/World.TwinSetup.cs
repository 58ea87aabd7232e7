namespace Tarnwel;

public partial class World
{
    /// <summary>Fixes the step and the clocks if two copies of the game, or a run and its tape, must run alike.</summary>
    void TwinSetup()
    {
        TwinRun.twin |= InputTape.Kind != InputTape.Mode.Off || Lockstep.Wanted && !string.IsNullOrEmpty(twinDumpPath);
        if (!TwinRun.twin && !Lockstep.Wanted) return;
        if (InputTape.PrintsPath is { } prints) File.Delete(prints);
        Cheats.TimeScale = Time.Scale = 1;
        Time.ForcedDelta = LOCKED_STEP;
        RealClock.Locked = true;
        if (TwinRun.twin) Log.Info($"Близнец: такт {LOCKED_STEP:0.#####} с, отпечаток раз в {TwinRun.twinEvery} тактов");
    }
}
