namespace Tarnwel;

/// <summary>Searches for the nearest robot or creature. If two are equally near, the one that is listed first wins.</summary>
public sealed partial class World
{
    /// <summary>Whether x lies behind a lair, where creatures from outside don't go.</summary>
    public bool Backyard(float x) => !OnStand && !float.IsNaN(DenBehind(x));

    /// <summary>The robot that a creature at x hunts; null if there is none.</summary>
    /// <param name="keep">the robot that it hunts already, which it follows even behind a lair</param>
    public Robot NearestRobot(float x, float maxDist, Robot keep)
    {
        bool behind = Backyard(x);
        Robot best = null;
        foreach (var robot in Robots)
        {
            if (!robot.Lives() || robot.Sheltered) continue;
            float d = Math.Abs(robot.X - x);
            if (d >= maxDist || !behind && robot != keep && Backyard(robot.X)) continue;
            best = robot;
            maxDist = d;
        }
        return best;
    }

    /// <summary>A robot near x that isn't in shelter; null if there is none.</summary>
    public Robot RobotNear(float x, float maxDist)
    {
        foreach (var robot in Robots)
            if (robot.Lives() && !robot.Sheltered && Math.Abs(robot.X - x) < maxDist) return robot;
        return null;
    }

    public Enemy NearestEnemy(float x, float rangePx) => NearestEnemy(x, rangePx, static _ => true);

    public Enemy NearestEnemy(float x, float rangePx, Func<Enemy, bool> ok)
    {
        Enemy best = null;
        foreach (var enemy in Enemies)
        {
            if (!Fair(enemy)) continue;
            float d = Math.Abs(enemy.X - x);
            if (d >= rangePx || !ok(enemy)) continue;
            best = enemy;
            rangePx = d;
        }
        return best;
    }

    /// <summary>
    /// The target of a gunner at x. A creature counts if some part of it is within range; the one whose middle is nearest wins.
    /// </summary>
    public Enemy NearestTarget(float x, float rangePx, Func<Enemy, bool> ok)
    {
        Enemy best = null;
        float nearest = float.MaxValue;
        foreach (var enemy in Enemies)
        {
            if (!Fair(enemy) || enemy.AimGap(x) >= rangePx) continue;
            float d = Math.Abs(enemy.X - x);
            if (d >= nearest || ok != null && !ok(enemy)) continue;
            best = enemy;
            nearest = d;
        }
        return best;
    }

    /// <summary>Whether a creature can be shot at and isn't fleeing.</summary>
    internal static bool Fair(Enemy enemy) => enemy.Lives() && enemy.State != Enemy.St.Flee && enemy.Targetable;
}
