/*
 * Gives the calls that show hit points and damage empty bodies, so callers such as World.DrawRuler
 * compile but nothing is drawn. The hp folder declares the same members with working bodies; one
 * compilation can't hold both, so change signatures in step.
 */
namespace Tarnwel;

/// <summary>Shows hit points and rising damage numbers.</summary>
public static partial class HpView
{
    /// <summary>Bars over turret orbs in the last frame.</summary>
    [Party, Unbuilt] public static int OrbBars { get; private set; }

    /// <summary>
    /// Ignores its lists, so OrbBars keeps its initial 0.
    /// </summary>
    [Unbuilt]
    public static void Tick(List<Enemy> enemies, List<Wall> walls, List<TurretOrb> orbs, List<Robot> robots) { }

    [Unbuilt] public static void Damage(Enemy e, float dealt) { }
    [Unbuilt] public static void WallDamage(Wall w, float dealt) { }
    [Unbuilt] public static void OrbDamage(TurretOrb o, float dealt) { }
    [Unbuilt] public static void RobotDamage(Robot r, float dealt) { }
    [Unbuilt] public static void CaveDamage(Cave c, float dealt) { }
    [Unbuilt] public static void BossDamage(RiftBoss b, float dealt) { }
    [Unbuilt] public static void SaltDamage(SaltRock r, float dealt) { }
    [Unbuilt] public static void TitanDamage(TitanField t, float dealt) { }
}
