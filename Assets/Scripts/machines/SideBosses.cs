namespace Tarnwel;

/// <summary>Which boss stands at which end of the map.</summary>
public static class SideBosses
{
    /// <summary>A dead one too.</summary>
    public static ISideBoss On(int side)
    {
        if (RiftBoss.I.Lives() && RiftBoss.I.Side == side) return RiftBoss.I;
        return SaltRock.I.Lives() && SaltRock.I.Side == side ? SaltRock.I : null;
    }
}
