namespace Tarnwel;

/// <summary>
/// The creatures that a titan's stomp, rocket, blast or falling part reaches. They are gathered first and struck afterwards: a
/// blow may take a creature out of the world's roster.
/// </summary>
static class TitanVictims
{
    /// <summary>Damage that kills whatever takes it. A roller's ball takes it instead of the roller.</summary>
    public const float DEADLY = 1_000_000;

    public delegate bool Reaches(Enemy enemy, float x, float reach);

    [Lasting(Because.SCRATCH)] static readonly List<Enemy> found = [];

    /// <summary>Whether the edge of a creature's body is within reach of the place.</summary>
    public static bool Touched(Enemy enemy, float x, float reach) =>
        enemy.Targetable && Math.Abs(enemy.X - x) <= reach + enemy.Width / 2;

    public static bool Any(World w, float x, float reach, Reaches reaches)
    {
        foreach (var enemy in w.Enemies)
            if (IsThere(enemy) && reaches(enemy, x, reach)) return true;
        return false;
    }

    /// <summary>Strikes all creatures that "reaches" accepts; returns how many were struck, and how many of them died.</summary>
    public static (int Struck, int Killed) Strike(World w, float x, float reach, float damage, Reaches reaches)
    {
        foreach (var enemy in w.Enemies)
            if (IsThere(enemy) && reaches(enemy, x, reach)) found.Add(enemy);
        int struck = found.Count, killed = 0;
        foreach (var enemy in found)
        {
            if (enemy.Lives()) enemy.Hit(damage, Harm.Blast, new(x, 0));
            if (!enemy.Lives() || enemy.Hp <= 0) killed++;
        }
        found.Clear();
        return (struck, killed);
    }

    /// <summary>Whether a creature is still in the world that is shown, even if it is dying.</summary>
    public static bool IsThere(Enemy enemy) => enemy.Lives() && enemy.Object.ActiveInTree;
}
