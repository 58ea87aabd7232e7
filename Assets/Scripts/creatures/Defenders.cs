namespace Tarnwel;

/// <summary>
/// The creatures that besieged caves and lairs have sent out. They come in waves, until they are a crowd. Each remembers its
/// lair, also in a saved party.
/// </summary>
public static class Defenders
{
    /// <summary>
    /// Returns the number of defenders that may come out of a lair in its next wave; 0 or less while there is a crowd of them.
    /// </summary>
    /// <param name="lair">World x of the cave or lair, here and in the methods below.</param>
    public static int WaveSize(World w, float lair)
    {
        var rifts = GameConfig.I.rifts;
        int crowd = 0;
        foreach (var enemy in w.Enemies)
            if (enemy.Lives() && enemy.Hp > 0 && Guards(enemy, lair)) crowd++;
        return Math.Min(Maths.RoundInt(rifts.defendMax), Maths.RoundInt(rifts.defendCrowd) - crowd);
    }

    /// <summary>Sends a lair's defenders home. Those that the sun doesn't drive off go on to the players' base instead.</summary>
    public static void GoHome(World w, float lair)
    {
        for (int i = w.Enemies.Count - 1; i >= 0; i--)
        {
            if (w.Enemies[i].Alive() is not { } enemy || !Guards(enemy, lair)) continue;
            enemy.GuardedX = float.NaN;
            enemy.Dawn();
        }
    }

    /// <summary>Whether a creature came out to defend this lair.</summary>
    static bool Guards(Enemy enemy, float lair) => Math.Abs(enemy.GuardedX - lair) <= World.SAME_SPOT;

    /// <summary>Whether a gunner stands within reach pixels of x.</summary>
    public static bool GunnerNear(World w, float x, float reach)
    {
        foreach (var robot in w.Robots)
            if (robot.Lives() && robot.Hp > 0 && robot.Job == Robot.Role.Gunner && Math.Abs(robot.X - x) <= reach) return true;
        return false;
    }
}
