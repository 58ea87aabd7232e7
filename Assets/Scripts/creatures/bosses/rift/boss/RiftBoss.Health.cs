namespace Tarnwel;

// The boss's hit points. For each tenth of them that it loses it strikes back.
public partial class RiftBoss
{
    /// <summary>Seconds for which a hit keeps the boss awake, and for which its eye flashes.</summary>
    const float PROVOKE_T = 8, FLASH_T = 0.1f;

    /// <summary>Hit points that are left; null while the boss is unhurt, whatever the settings make of its full ones.</summary>
    float? hp;

    /// <summary>Seconds for which the last hit still keeps the boss awake, and for which its eye flashes after a hit or a spit.</summary>
    float provokeT, flashT;

    /// <summary>Number of tenths of the hit points for whose loss the boss has already been enraged.</summary>
    int tenthsLost;

    /// <summary>Number of blows with which the boss still has to answer lost hit points.</summary>
    int rage;

    /// <summary>Who dealt the last hit, for the statistics. Until the first one, only a cheat can kill the boss.</summary>
    string lastBy = "cheat_bosskill";

    /// <summary>Full hit points. The benchmark lowers them, to keep its fights short.</summary>
    public float MaxHp => Cfg.riftHp * Bench.BossHp;
    public float HpNow => Math.Min(hp ?? MaxHp, MaxHp);

    /// <summary>Hit points to save; −1 for an unhurt or dead boss.</summary>
    public float HpSaved => Hurt ? HpNow : -1;

    /// <summary>Whether nothing can wound the boss, as the titan that is meant for it is still to be built.</summary>
    public static bool Sheltered => TitanShaft.I.Lives() && !TitanShaft.I.Built && !TitanField.I.Lives();

    bool Hurt => Alive && HpNow < MaxHp;
    int TenthsMissingNow => Maths.FloorInt((MaxHp - HpNow) / (MaxHp * 0.1f) + 0.0001f);

    /// <param name="left">Hit points that the boss still has; the salt den's RestoreHp takes those that are lost.</param>
    public void RestoreHp(float left)
    {
        const float LEAST = 0.01f;
        if (left < 0 || dead || MaxHp <= 0) return;
        hp = Math.Min(Math.Max(left, LEAST), MaxHp);
        tenthsLost = TenthsMissingNow;
        sack.SettleWounds();
    }

    /// <summary>
    /// Takes a hit from somebody, or from one of the titan's weapons. Any hit also brings out the creatures that guard the boss.
    /// </summary>
    public void Hit(float dmg, Entity who = null, bool titan = false, string gun = null)
    {
        if (dmg <= 0 || dead) return;
        lastBy = GameStats.Who(who, titan, gun);
        Sfx.At("rift_hurt", AimX);
        if (titan) ProvokeTitan();
        else Provoke(who);
        (provokeT, flashT) = (PROVOKE_T, FLASH_T);
        Guard.Hit();
        if (MaxHp > 0 && !Sheltered) Lose(dmg);
    }

    void Lose(float dmg)
    {
        float before = HpNow;
        hp = Math.Max(0, before - dmg);
        HpView.BossDamage(this, before - HpNow);
        rage += Math.Max(0, TenthsMissingNow - tenthsLost);
        tenthsLost = Math.Max(tenthsLost, TenthsMissingNow);
        if (hp <= 0) Die();
    }

    /// <summary>Heals the boss by night. A whole night heals it from nothing to full.</summary>
    void Heal(float dt)
    {
        if (!Cfg.RiftHealsAtNight || !Hurt) return;
        float healed = HpNow + dt * MaxHp / Math.Max(World.NightLength, 1);
        hp = healed < MaxHp ? healed : null;
        tenthsLost = Math.Min(tenthsLost, TenthsMissingNow);
    }

    /// <summary>Uses up one of the blows that answer lost hit points; returns false if none is due.</summary>
    bool TakeRage()
    {
        if (rage < 1 || dead) return false;
        rage--;
        return true;
    }
}
