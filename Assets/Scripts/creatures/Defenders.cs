namespace Tarnwel;

/// <summary>The creatures that a besieged cave or lair has sent out. They come in waves, until they are a crowd.</summary>
public sealed class Defenders
{
    readonly List<Enemy> living = [];

    public void ForgetFallen() => living.RemoveAll(static e => !e.Lives() || e.Hp <= 0);

    /// <summary>Number of defenders that may come in the next wave; 0 or less while there is a crowd of them.</summary>
    public int Wave =>
        Math.Min(Maths.RoundInt(GameConfig.I.rifts.defendMax), Maths.RoundInt(GameConfig.I.rifts.defendCrowd) - living.Count);

    /// <param name="defender">Null if none could come.</param>
    public void Add(Enemy defender)
    {
        if (defender != null) living.Add(defender);
    }

    public void GoHome()
    {
        foreach (var defender in living)
            if (defender.Lives()) defender.Dawn();
        living.Clear();
    }

    /// <summary>Whether a gunner stands within reach pixels of x.</summary>
    public static bool GunnerNear(World w, float x, float reach)
    {
        foreach (var robot in w.Robots)
            if (robot.Lives() && robot.Hp > 0 && robot.Job == Robot.Role.Gunner && Math.Abs(robot.X - x) <= reach) return true;
        return false;
    }
}
