namespace Tarnwel;

/// <summary>Which boss stands at which end of the map.</summary>
public static class SideBosses
{
    /// <summary>Returns the boss of a side, even if it has been beaten; null without one.</summary>
    public static ISideBoss On(int side)
    {
        if (RiftBoss.I.Lives() && RiftBoss.I.Side == side) return RiftBoss.I;
        return SaltRock.I.Lives() && SaltRock.I.Side == side ? SaltRock.I : null;
    }
}
