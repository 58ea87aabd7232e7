namespace Tarnwel;

// How the titan shoots by itself: the mortar picks a boss or a creature ahead, the cannon a boss. The pilot only steers and
// boosts.
public partial class TitanField
{
    readonly TitanBoost boost = new();

    /// <summary>Seconds until the mortar and the cannon may fire again.</summary>
    float reload, cannonReload;

    /// <summary>Whether the titan shoots by itself now: if the setting is 1 (on), and only while its pilot is inside.</summary>
    bool Fights => Cfg.autoSalvo >= 0.5f && swap.InTitan;

    /// <summary>
    /// Gets the place of the boss that the cannon may fire at, and where a shot at this height enters it; returns false without a
    /// boss.
    /// </summary>
    /// <param name="entryX">NaN when the shot would miss.</param>
    public static bool CannonBoss(float y, out float aimX, out float entryX)
    {
        (aimX, entryX) = (0, float.NaN);
        if (RiftBoss.I.Alive() is { Alive: true } rift) (aimX, entryX) = (rift.AimX, rift.EntryX(y));
        else if (SaltRock.I.Alive() is { OutStanding: true } salt) (aimX, entryX) = (salt.AimX, salt.CannonEntry(y));
        else return false;
        return true;
    }

    void Boost(float dt) => boost.Tick(rig, swap.InTitan && Input.Boost(), dt);

    void AutoCannon(float dt)
    {
        cannonReload = Math.Max(0, cannonReload - dt);
        if (!Fights || cannonReload > 0 || !CannonBoss(rig.MuzzleY, out float aimX, out float entryX)) return;
        if (Math.Abs(aimX - X) > Cfg.autoRange || rig.Facing != Maths.Side(aimX - X)) return;
        // Not at entryX: the gun bobs while it charges, and the bolt would often burst just in front of the boss.
        if (!float.IsNaN(entryX) && rig.FireCannon(aimX)) cannonReload = Cfg.autoReload;
    }

    void AutoSalvo(float dt)
    {
        reload = rig.Salvoing ? Cfg.autoReload : Math.Max(0, reload - dt);
        if (rig.Salvoing || !Fights || reload > 0) return;
        if (BossAhead() is { } boss) Salvo(boss, boss.AimPoint);
        else if (CreatureAhead() is { } enemy) Salvo(enemy, new(Lead(enemy), 0));
    }

    void Salvo(object target, Vector2 at)
    {
        if (rig.OrderSalvo(at.X, at.Y))
            Log.Info($"Титан в игре: автозалп по {target.GetType().Name} в x={Maths.RoundInt(at.X)}");
    }

    /// <summary>Returns the pixels from the titan forwards to x; less than 0 behind it.</summary>
    float Ahead(float x) => (x - X) * rig.Facing;

    /// <summary>
    /// Returns the boss that the mortar aims at, or null. While a boss is too near to be hit, the mortar doesn't fire at
    /// creatures either.
    /// </summary>
    IMortarTarget BossAhead()
    {
        foreach (var target in MortarTargets.Now())
            if (target.MortarReady && Ahead(target.AimPoint.X) is > 0 and var ahead && ahead <= Cfg.autoRange) return target;
        return null;
    }

    Enemy CreatureAhead()
    {
        Enemy nearest = null;
        foreach (var enemy in w.Enemies)
        {
            if (!TitanVictims.IsThere(enemy) || !enemy.Targetable) continue;
            float ahead = Ahead(enemy.X);
            if (ahead < TitanRig.SalvoNearest || ahead > Cfg.autoRange) continue;
            if (nearest == null || ahead < Ahead(nearest.X)) nearest = enemy;
        }
        return nearest;
    }

    /// <summary>
    /// Returns the place of a creature when the rockets come down, but never one that is too near for the mortar.
    /// </summary>
    float Lead(Enemy enemy)
    {
        // Without this hair, rounding could put the nearest place just too near.
        const float HAIR = 0.01f;
        float x = enemy.X + (TitanRig.RAISE_TIME + TitanFx.FlightTime(Ahead(enemy.X))) * enemy.Vx;
        return X + Math.Max(Ahead(x), TitanRig.SalvoNearest + HAIR) * rig.Facing;
    }
}
