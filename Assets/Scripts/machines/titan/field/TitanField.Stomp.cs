namespace Tarnwel;

// A standing titan stamps on whatever crawls about its feet.
public partial class TitanField
{
    const int STOMP_DUSTS = 6;

    /// <summary>Strength with which a stomp blows pollen and snow aside.</summary>
    const float STOMP_BLOW = 0.8f;

    /// <summary>Minimum radius, in pixels, within which a stomp blows pollen and snow aside.</summary>
    const float LEAST_BLOW = 20;

    /// <summary>Makes the titan lift a foot if creatures are under it, and hurts them once the foot has come down.</summary>
    /// <param name="can">Whether the titan is free to stomp: it stands, is piloted and fires no salvo.</param>
    public static void Stomp(World w, TitanRig rig, float x, bool can)
    {
        float reach = Math.Max(0, Cfg.stompReach);
        rig.StompWanted = can && Cfg.stompDamage > 0 && TitanVictims.Any(w, x, reach, Underfoot);
        if (!rig.Stomped) return;
        rig.Stomped = false;

        MonsterPollen.Blow(new(x, 0), Math.Max(LEAST_BLOW, reach), STOMP_BLOW);
        SnowCore.Blow(new(x, 0), Math.Max(LEAST_BLOW, reach), STOMP_BLOW);
        for (int i = 0; i < STOMP_DUSTS; i++) w.DragDust(new(x + Vary(-reach, reach), 1), i % 2 == 0 ? 1 : -1, strength: 0.9f);

        var (struck, killed) = TitanVictims.Strike(w, x, reach, Cfg.stompDamage, Underfoot);
        Achievements.Stomped(killed);
        if (struck > 0) GameTrace.Ev(TRACE, $"топот: задавлено {struck}");
    }

    void StompFoes(float axis) => Stomp(w, rig, X, can: axis == 0 && swap.InTitan && !rig.Salvoing);

    static bool Underfoot(Enemy enemy, float x, float reach) =>
        !enemy.Flies && !enemy.StompProof && TitanVictims.Touched(enemy, x, reach);
}
