namespace Tarnwel;

/// <summary>Tells the freeze trap, which times frames, when all other scripts of a frame have run.</summary>
[RunOrder(32100), NotSaved("замеряет кадры")]
public sealed class FreezeTrapLate : Component
{
    protected override void OnEarly() => FreezeTrap.I.EarlyDone();
    protected override void OnLate() => FreezeTrap.I.ScriptsDone();
}
