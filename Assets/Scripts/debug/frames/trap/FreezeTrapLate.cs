namespace Tarnwel;

/// <summary>The freeze trap's other end: it comes after every script.</summary>
[RunOrder(32100), NotSaved("замеряет кадры")]
public sealed class FreezeTrapLate : Component
{
    protected override void OnFixed() => FreezeTrap.I.FixedDone();
    protected override void OnLate() => FreezeTrap.I.ScriptsDone();
}
