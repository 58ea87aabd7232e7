namespace Tarnwel;

public sealed partial class World
{
    /// <summary>The den of the boss at this biome's end of the map; null without one.</summary>
    public static IBossDen BossDen => RiftBoss.I.Lives() ? RiftBoss.I : SaltRock.I.Lives() ? SaltRock.I.Mouth.Alive() : null;

    /// <summary>Pixels that walls keep from the boss's den: gunners at a nearer one would besiege it forever.</summary>
    public static float BossWallGap => Math.Max(0, GameConfig.I.bosses.bossSiegeHold);

    /// <summary>Whether a wall at x would stand too near to the den.</summary>
    public static bool NearBossDen(float x, IBossDen den) => den.Lives() && Math.Abs(x - den.MouthX) - Wall.HALF_W < BossWallGap;

    /// <summary>Whether no wall stands too near the boss's den.</summary>
    public bool WallsClearOfBossDen()
    {
        var den = BossDen;
        foreach (var wall in Walls)
            if (wall.Lives() && NearBossDen(wall.X, den)) return false;
        return true;
    }
}
