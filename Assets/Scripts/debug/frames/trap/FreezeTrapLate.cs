namespace Tarnwel;

/// <summary>Tells the freeze trap, which times frames, that all other scripts have run in this one.</summary>
[RunOrder(32100), NotSaved("замеряет кадры")]
public sealed class FreezeTrapLate : Component
{
    protected override void OnEarly() => FreezeTrap.I.EarlyDone();
    protected override void OnLate() => FreezeTrap.I.ScriptsDone();
}
