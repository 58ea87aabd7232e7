namespace Tarnwel;

// How a creature is saved and restored.
public abstract partial class Enemy
{
    /// <summary>Whether this is a boss's limb, which the boss saves and not the world. The colossus doesn't crush it.</summary>
    public virtual bool OwnerSaves => false;

    /// <summary>What a save tells of the body: its variant, how much of it is left, or that it is in its last act.</summary>
    public virtual string PartsKey => "";

    /// <summary>Gives the creature the body of a <see cref="PartsKey"/>. Must be called before Init.</summary>
    public virtual void ForceParts(string key) { }

    public EnemySave Capture() => new()
    {
        kind = GetType().Name, parts = PartsKey, side = Side, origin = origin, x = X, outboundTo = OutboundTo,
        guardedX = GuardedX, hp = Hp, flee = State == St.Flee, burn = burning,
    };

    public virtual void Restore(EnemySave s)
    {
        (X, OutboundTo, GuardedX) = (s.x, s.outboundTo, s.guardedX);
        if (s.origin != 0) origin = Maths.Side(s.origin);
        if (s.hp > 0) Hp = s.hp;
        if (s.flee) State = St.Flee;
        if (s.burn) Ignite();
        // A creature that was saved in its last act, when nothing could hurt it any more, begins that act again. A Shaker, whose
        // victim is free by now, dies at once.
        if (float.IsPositiveInfinity(s.hp)) Perish();
    }
}
