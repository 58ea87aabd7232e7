namespace Tarnwel;

/// <summary>A creature whose body comes with one of several chassis.</summary>
public abstract partial class Beast : Enemy
{
    /// <summary>Set before it is made, it takes the place of a chassis drawn by chance.</summary>
    public BeastParts.Gear Forced;
    public BeastParts.Gear Gear { get; private set; }

    /// <summary>It has moved in this frame.</summary>
    protected bool Moved;

    [Unbuilt] public virtual BeastParts.Kind Kind => null;
    protected virtual float WalkFps => 9;
    protected override bool FacesRight => true;

    /// <summary>What it does just now besides walking, by the name of its sheet.</summary>
    protected string Act { get; private set; }
    protected bool Acting => Act != null;

    /// <summary>How much of that is over, from 0 to 1.</summary>
    [Unbuilt] protected float ActK => 0;

    [Unbuilt] protected void Play(string act, float seconds) { }
    [Unbuilt] protected void StopAct() { }
    protected virtual void ActDone(string act) => StopAct();

    [Unbuilt] protected void StepHome(float dt) { }
}
