namespace Tarnwel;

// The hit points and the death of the boss that lives in the den: an ooze, which can only be hurt once it is out.
public sealed partial class SaltRock
{
    /// <summary>The statistics' name for the titan's rockets.</summary>
    const string LAST_BY = "rockets";

    /// <summary>The boss's hit points; −1 until it is first hurt, which stands for MaxHp.</summary>
    float hp = -1;

    /// <summary>dead: the boss was killed. statsDue: the window of statistics may still open for that.</summary>
    bool dead, statsDue;

    /// <summary>Seconds since the boss was killed. In a loaded party in which it is dead they begin at UNDER_GONE.</summary>
    float deadT;

    /// <summary>The statistics' name for what hurt the boss last.</summary>
    string lastBy = LAST_BY;

    public float MaxHp => Cfg.saltHp * Bench.BossHp;
    public float HpNow => hp < 0 ? MaxHp : hp;
    public float HpLost => Math.Max(MaxHp - HpNow, 0);

    void Hurt(float dmg, string by)
    {
        if (!(dmg > 0) || MaxHp <= 0) return;
        lastBy = by;
        float before = Math.Min(HpNow, MaxHp);
        SetHp(Math.Max(before - dmg, 0));
        HpView.SaltDamage(this, before - hp);
        if (hp <= 0) Die();
    }

    /// <summary>Sets the hit points, which the ooze shows by its wounds.</summary>
    void SetHp(float left) => (hp, outside.Damage) = (left, left > 0 ? Maths.Clamp01(1 - left / MaxHp) : 1);

    void Die()
    {
        if (dead) return;
        if (World.I.Alive() is { StatsHere: true }) GameStats.Mark("salt_dead", lastBy);
        dead = statsDue = true;
        outside.Die();
        GameTrace.Ev("босс", "Пустынная жижа убита — статуя взрывается");
        Log.Info("Пустынная жижа убита");
    }

    void AfterDeath(float dt)
    {
        deadT += dt;
        if (statsDue && StatsWindow.OpenAfterBoss(deadT)) statsDue = false;
    }
}
