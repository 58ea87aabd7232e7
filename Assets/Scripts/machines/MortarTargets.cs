namespace Tarnwel;

/// <summary>The bosses that the titan's rockets may come down on.</summary>
public static class MortarTargets
{
    [Lasting(Because.SCRATCH)] static readonly List<IMortarTarget> now = [];

    /// <summary>Returns the bosses of this map, dead ones included. The list is only good until the next call.</summary>
    public static List<IMortarTarget> Now()
    {
        now.Clear();
        if (RiftBoss.I.Lives()) now.Add(RiftBoss.I);
        if (SaltRock.I.Lives()) now.Add(SaltRock.I);
        return now;
    }
}
