namespace Tarnwel;

/// <summary>The eye in the rock at the end of the wastes.</summary>
[NotSaved("делает край карты; гибель и раны пишет мир (CavesSave)")]
public partial class RiftBoss : Entity, ISideBoss, ISiegeTarget, World.IBossDen, IMortarTarget
{
    public static RiftBoss I;

    /// <summary>Dies at this second of its life; 0 for never.</summary>
    [Lasting(Because.TOOL)]
    public static float DemoKillAt;

    /// <summary>The shield lights up by itself.</summary>
    [Lasting(Because.TOOL)]
    public static bool DemoShield;

    [Unbuilt] public static RiftBoss Spawn(SceneObject stage, int side, float line) => null;

    [Unbuilt] public float MaxHp => 0;
    [Unbuilt] public float HpNow => 0;

    /// <summary>−1 while there is nothing to save.</summary>
    [Unbuilt] public float HpSaved => -1;
    [Unbuilt] public void RestoreHp(float left) { }

    /// <summary>It died long ago and lies under its rocks.</summary>
    [Unbuilt] public void RestoreBuried() { }

    /// <summary>By whom, or by which of the titan's weapons.</summary>
    [Unbuilt] public void Hit(float dmg, Entity who = null, bool titan = false, string gun = null) { }

    /// <summary>The shield takes it.</summary>
    [Unbuilt] public void ShieldHit(Vector2 at, float power) { }
}
