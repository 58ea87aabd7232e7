namespace Tarnwel;

// Wounds, fire and death.
public abstract partial class Enemy
{
    public float Hp = 3, MaxHp = 3;
    public bool burning;

    /// <summary>What hurt it last.</summary>
    public Harm LastHarm { get; private set; } = Harm.Blast;

    /// <summary>The kind shows its death itself.</summary>
    protected bool ownDeath;

    [Unbuilt] public virtual void Hit(float dmg) { }

    /// <summary>By a weapon, at a place.</summary>
    [Unbuilt] public void Hit(float dmg, Harm harm, Vector2 at) { }
    public virtual void Blast(Vector2 at, float dmg) => Hit(dmg, Harm.Blast, at);
    [Unbuilt] public void Ignite() { }

    /// <summary>A walker kills it by running over it.</summary>
    public virtual bool Squashable => false;

    /// <summary>The titan's foot spares it.</summary>
    public virtual bool StompProof => false;

    /// <summary>Dies at once.</summary>
    [Unbuilt] public void Slay() { }

    /// <summary>Is gone, without having been killed.</summary>
    [Unbuilt] public void Vanish() { }

    /// <summary>Is gone without a trace.</summary>
    [Unbuilt] public void Dismiss() { }

    /// <summary>Killed by damage.</summary>
    [Unbuilt] public virtual void Perish() { }

    /// <summary>A counted kill, or one with the marks of its death, or both.</summary>
    [Unbuilt] protected void Die(bool recycled, bool mark) { }
    [Unbuilt] public void PlayDemise() { }

    public virtual string DeathSound => "die_" + GetType().Name.ToLowerInvariant();

    /// <summary>Leaves only a small puff.</summary>
    public virtual bool TinyDeath => false;

    [Unbuilt] public virtual bool FearsSun => false;
    [Unbuilt] public virtual void Dawn() { }
}
