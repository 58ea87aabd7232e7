namespace Tarnwel;

// Searches for the nearest robot or creature. If two are equally near, the one that is listed first wins.
public sealed partial class World
{
    /// <summary>Whether a living cave stands between the base and x. Creatures on the base's side of the cave don't hunt there.</summary>
    public bool Backyard(float x) => !OnStand && !float.IsNaN(DenBehind(x));

    /// <summary>The robot that a creature at x hunts; null if there is none.</summary>
    /// <param name="keep">the robot that it hunts already; it counts even behind a cave, but a nearer one still wins</param>
    public Robot NearestRobot(float x, float range, Robot keep)
    {
        bool behind = Backyard(x);
        Robot best = null;
        foreach (var robot in Robots)
        {
            if (!robot.Lives() || robot.Sheltered) continue;
            float distance = Math.Abs(robot.X - x);
            if (distance >= range || !behind && robot != keep && Backyard(robot.X)) continue;
            best = robot;
            range = distance;
        }
        return best;
    }

    /// <summary>A robot outside the workshops less than range pixels from x, not always the nearest; null for none.</summary>
    public Robot RobotNear(float x, float range)
    {
        foreach (var robot in Robots)
            if (robot.Lives() && !robot.Sheltered && Math.Abs(robot.X - x) < range) return robot;
        return null;
    }

    public Enemy NearestEnemy(float x, float range) => NearestEnemy(x, range, static _ => true);

    /// <summary>
    /// The nearest creature that may be shot and is "ok", less than range pixels from x; null if there is none.
    /// </summary>
    public Enemy NearestEnemy(float x, float range, Func<Enemy, bool> ok)
    {
        Enemy best = null;
        foreach (var enemy in Enemies)
        {
            if (!Shootable(enemy)) continue;
            float distance = Math.Abs(enemy.X - x);
            if (distance >= range || !ok(enemy)) continue;
            best = enemy;
            range = distance;
        }
        return best;
    }

    /// <summary>
    /// The target of a gunner at x. A creature counts if some part of it is within range; the one whose middle is nearest wins.
    /// </summary>
    public Enemy NearestTarget(float x, float range, Func<Enemy, bool> ok)
    {
        Enemy best = null;
        float nearest = float.MaxValue;
        foreach (var enemy in Enemies)
        {
            if (!Shootable(enemy) || enemy.AimGap(x) >= range) continue;
            float distance = Math.Abs(enemy.X - x);
            if (distance >= nearest || ok != null && !ok(enemy)) continue;
            best = enemy;
            nearest = distance;
        }
        return best;
    }

    /// <summary>Whether a creature can be shot at and isn't fleeing.</summary>
    internal static bool Shootable(Enemy enemy) => enemy.Lives() && enemy.State != Enemy.St.Flee && enemy.Targetable;
}
