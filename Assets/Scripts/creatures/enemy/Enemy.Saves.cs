namespace Tarnwel;

// How it gets into a save and back.
public abstract partial class Enemy
{
    /// <summary>Whether its owner saves it, and not the world.</summary>
    public virtual bool OwnerSaves => false;

    /// <summary>Names the variant of its body, for saves.</summary>
    public virtual string PartsKey => "";

    /// <summary>Fixes the variant before it is made.</summary>
    public virtual void ForceParts(string key) { }

    public EnemySave Capture() => new()
    {
        kind = GetType().Name, parts = PartsKey, side = Side, x = X, hp = Hp, flee = State == St.Flee, burn = burning,
    };

    public virtual void Restore(EnemySave s)
    {
        X = s.x;
        if (s.hp > 0) Hp = s.hp;
        if (s.flee) State = St.Flee;
        if (s.burn) Ignite();
        // Saved in its last moments, when nothing could hurt it any more: they begin again.
        if (float.IsPositiveInfinity(s.hp)) Perish();
    }
}
