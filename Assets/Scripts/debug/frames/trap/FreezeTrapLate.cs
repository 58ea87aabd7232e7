namespace Tarnwel;

/// <summary>
/// Runs after all other scripts, and tells the freeze trap, which times frames, when their early and their late calls are over.
/// </summary>
[RunOrder(32100), NotSaved("замеряет кадры")]
public sealed class FreezeTrapLate : Component
{
    protected override void OnEarly() => FreezeTrap.I.EarlyDone();
    protected override void OnLate() => FreezeTrap.I.ScriptsDone();
}
