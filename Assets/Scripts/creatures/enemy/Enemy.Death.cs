namespace Tarnwel;

// The ways in which a creature dies or is removed.
public abstract partial class Enemy
{
    /// <summary>Whether the creature is being removed. Set first, so that nothing more happens to it.</summary>
    bool gone;

    /// <summary>Set by a creature that has just shown its own death, so that it doesn't fall apart like others.</summary>
    protected bool ownDeath;

    /// <summary>Name of the clip; empty for a silent death.</summary>
    public virtual string DeathSound => "die_" + GetType().Name.ToLowerInvariant();

    /// <summary>True for the smallest creatures: their vapour has no sparks, and a burst of theirs is tiny.</summary>
    public virtual bool TinyDeath => false;

    /// <summary>
    /// Takes all the creature's hit points at once. A kind that dies slowly still plays its last act; if it already does, nothing
    /// happens.
    /// </summary>
    public void Slay()
    {
        if (Hp <= 0 || Doomed) return;
        HpView.Damage(this, Hp);
        Hp = 0;
        flash = 1;
        Perish();
    }

    /// <summary>
    /// Called when damage has taken the last hit point. A kind that dies slowly begins its last act here; further hits may
    /// then call this again.
    /// </summary>
    public virtual void Perish() => Die(recycled: true, mark: true);

    /// <summary>Removes the creature in a puff, without counting a kill.</summary>
    public void Vanish() => Die(recycled: false, mark: true);

    /// <summary>Removes the creature without a trace.</summary>
    public void Dismiss() => Die(recycled: false, mark: false);

    /// <param name="recycled">Whether the creature was killed, which is counted and heard, and not just removed.</param>
    /// <param name="mark">Whether to show how the creature bursts or falls apart.</param>
    protected void Die(bool recycled, bool mark)
    {
        // A dying creature can still be hit until the end of its last frame.
        if (gone) return;
        gone = true;
        long from = FreezeTrap.SpotStart();
        if (recycled)
        {
            Achievements.Kill();
            if (DeathSound.Length > 0) Sfx.At(DeathSound, X);
        }
        FreezeTrap.Spot("гибель, звук", from);

        from = FreezeTrap.SpotStart();
        if (recycled) ShowDeath(mark && !ownDeath);
        else if (mark) World.I.CreatureBurst(Chest, this, TinyDeath, AimHeight);
        FreezeTrap.Spot($"гибель, рисунок ({GetType().Name})", from);

        World.I.Enemies.Remove(this);
        Object.Discard();
    }

    /// <summary>Shows the usual death, for kinds that are removed in a way of their own.</summary>
    public void PlayDemise()
    {
        if (World.I.Lives()) ShowDeath(fallsApart: true);
    }

    void ShowDeath(bool fallsApart)
    {
        // Demise wants the creature's place as if the ground were at height 0, and lowers the remains to the real ground itself.
        float floor = Water.Floor(X);
        var toFloor = new Vector2(0, floor);
        if (Flies) Y -= floor;
        else RaiseFromStrait();
        if (fallsApart) Demise.Play(Object, burning ? Harm.Fire : LastHarm, lastHitAt - toFloor ?? AimPoint, floor);
        World.I.CreatureVapor(Chest + toFloor, TinyDeath, AimHeight);
    }

    /// <summary>
    /// Where burst and vapour appear: right above the creature's place. Some kinds have their <see cref="AimPoint"/> beside that.
    /// </summary>
    Vector2 Chest => Pos + new Vector2(0, AimHeight);
}
