namespace Tarnwel;

/// <summary>Finds the nearest of something. If two are equally near, the one that is listed first.</summary>
public sealed partial class World
{
    /// <summary>Behind a lair, where creatures from outside don't go.</summary>
    public bool Backyard(float x) => !OnStand && !float.IsNaN(DenBehind(x));

    /// <summary>The prey of a creature at x.</summary>
    /// <param name="keep">Whom it chases already, wherever he flees.</param>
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

    /// <summary>Any robot that isn't in shelter.</summary>
    public Robot RobotNear(float x, float dist)
    {
        foreach (var robot in Robots)
            if (robot.Lives() && !robot.Sheltered && Math.Abs(robot.X - x) < dist) return robot;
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

    /// <summary>For a gunner: what he can hit of it must be within range, but the nearest middle wins.</summary>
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

    /// <summary>Can be shot at, and still comes nearer.</summary>
    internal static bool Fair(Enemy enemy) => enemy.Lives() && enemy.State != Enemy.St.Flee && enemy.Targetable;
}
