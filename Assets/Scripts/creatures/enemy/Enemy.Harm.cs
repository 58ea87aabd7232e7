namespace Tarnwel;

// Wounds and fire.
public abstract partial class Enemy
{
    /// <summary>Seconds between two wounds that the fire makes.</summary>
    const float BURN_TICK = 0.25f;

    /// <summary>Minimum seconds between two hits that throw off splinters.</summary>
    const float SPLINTER_GAP = 0.06f;

    /// <summary>Hit points now and at first. <see cref="Init"/> gives each kind its own.</summary>
    public float Hp = 3, MaxHp = 3;
    public bool burning;

    /// <summary>Seconds until the fire wounds the creature again.</summary>
    float burnTick;

    /// <summary>True during a hit by the creature's own fire, and not by a burning wreck or a flame.</summary>
    protected bool OwnFireHits { get; private set; }

    /// <summary>True for a brooder or a shaker in its last act. Its Hp is infinite then, so that nothing hurts it any more.</summary>
    bool Doomed => float.IsPositiveInfinity(Hp);

    /// <summary>Hit points that the creature can still lose: 0 in its last act.</summary>
    public float HpLeft => Doomed ? 0 : Math.Max(0, Hp);

    /// <summary>Kind of the last hit by a weapon; Blast before the first.</summary>
    public Harm LastHarm { get; private set; } = Harm.Blast;

    /// <summary>Place of the last hit by a weapon; null before the first. The dead creature falls apart from there.</summary>
    internal Vector2? lastHitAt;

    /// <summary>World time of the last hit that threw off splinters.</summary>
    float splinteredAt = float.NegativeInfinity;

    /// <summary>Takes damage from a weapon that hit at this place.</summary>
    public void Hit(float dmg, Harm harm, Vector2 at)
    {
        (lastHitAt, LastHarm) = (at, harm);
        float before = Hp;
        Hit(dmg);
        if (!gone && Hp > 0 && Hp < before) HitFx.Play(this, harm, at, Spr.Lives() ? Spr.Order + 1 : ORDER_SHOT);
    }

    /// <summary>
    /// Takes plain damage. Weapons call the other Hit: if the creature dies, it falls apart by what the last of them did to it.
    /// </summary>
    public virtual void Hit(float dmg)
    {
        if (Doomed) return;
        HpView.Damage(this, Math.Min(dmg, Math.Max(0, Hp)));
        Hp -= dmg;
        flash = 1;
        if (Hp <= 0) Perish();
    }

    public virtual void Blast(Vector2 at, float dmg) => Hit(dmg, Harm.Blast, at);

    /// <summary>
    /// Returns whether this hit throws off splinters; if so, the next ones wait for SPLINTER_GAP. A laser hits in every frame, and
    /// would otherwise leave no motes for anything else.
    /// </summary>
    protected bool TrySplinters()
    {
        float now = WorldTime.Now;
        if (now - splinteredAt < SPLINTER_GAP) return false;
        splinteredAt = now;
        return true;
    }

    /// <summary>Sets the creature on fire. It burns until it dies.</summary>
    public virtual void Ignite()
    {
        if (burning || gone || Hp <= 0) return;
        burning = true;
        burnTick = BURN_TICK;
        Burning.Attach(this);
    }

    public bool OnFire => burning;

    /// <summary>Where a creature that has no pictures burns now; null for the others, whose pictures are shown in flames.</summary>
    internal virtual Rect? FireBox => null;

    /// <summary>Burns for one frame; returns true when the fire has killed the creature.</summary>
    bool Burn(float dt)
    {
        if (!burning) return false;
        burnTick -= dt;
        if (burnTick > 0) return gone;
        burnTick += BURN_TICK;
        OwnFireHits = true;
        if (Hp > 0 && float.IsFinite(Hp)) Hit(Cfg.burnDps * BURN_TICK, Harm.Fire, AimPoint);
        OwnFireHits = false;
        return gone;
    }

    /// <summary>Whether a fast walker kills the creature by running over it. Underfoot does that; this only tells the bot.</summary>
    public virtual bool Squashable => false;

    /// <summary>Whether the titan's foot can't crush the creature.</summary>
    public virtual bool StompProof => false;

    /// <summary>Whether the creature flees home at dawn.</summary>
    public virtual bool FearsSun => !Cfg.SunProof(KindNumber);

    /// <summary>
    /// Sends the creature home, unless it bears the sun. Called at dawn, when northern lights go out, and for the defenders of a
    /// lair when its siege is over.
    /// </summary>
    public virtual void Dawn()
    {
        if (FearsSun) Flee();
    }
}
