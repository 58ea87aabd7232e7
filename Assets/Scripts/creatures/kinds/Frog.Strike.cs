namespace Tarnwel;

// Whom a frog strikes: those it lands on, the wall that stops its hop, and those it runs into as it flees.
public sealed partial class Frog
{
    /// <summary>
    /// Pixels from a robot within which a frog hits it: HIT_RADIUS as it lands, if the pictures don't tell whether its nose
    /// touches, and RUN_HIT_RADIUS as it flees. Players are hit from farther away: see HeroReach.
    /// </summary>
    const float HIT_RADIUS = 22, RUN_HIT_RADIUS = 12;

    /// <summary>Pixels from prey within which the next hop is a step back.</summary>
    const float CLOSE_BY = 33;

    /// <summary>Pixels above a robot's feet at which sparks fly.</summary>
    const float SPARKS_UP = 15;

    /// <summary>Seconds until the frog may strike again while it flees.</summary>
    float runBlowT;

    void Land(World w)
    {
        if (targetWall != null)
        {
            ClawWall(w);
            return;
        }
        bool struck = LandOnRobots(w) | LandOnHero(w);
        if (struck) Recoil();
        retreat |= struck || w.RobotNear(X, CLOSE_BY).Lives() || w.HeroBodyNear(X) is { } hero && Math.Abs(hero.X - X) < CLOSE_BY;
    }

    void ClawWall(World w)
    {
        var wall = targetWall;
        targetWall = null;
        if (!wall.Lives() || !wall.Solid) return;
        ShakeHit(0.6f);
        wall.Claw(HitDamage);
        w.Sparks(new(wall.X, wall.TopY / 2));
    }

    /// <summary>Claws all robots on which the frog lands; returns whether there were any.</summary>
    bool LandOnRobots(World w)
    {
        bool struck = false;
        for (int i = w.Robots.Count - 1; i >= 0; i--)
        {
            var robot = w.Robots[i];
            if (!robot.Lives() || robot.Sheltered || !Touches(robot, HIT_RADIUS)) continue;
            Claw(robot, w);
            struck = true;
        }
        return struck;
    }

    /// <summary>Strikes the hero on whom the frog lands; returns whether the blow landed.</summary>
    bool LandOnHero(World w) =>
        w.HeroBodyNear(X, InTheOpen) is { } hero && Touches(hero, HeroReach(HIT_RADIUS)) && hero.HitByEnemy(Theft);

    /// <summary>Whether the nose touches the target, as the frog looks when it has landed.</summary>
    bool Touches(Entity target, float radius)
    {
        var landed = Pictures is { Length: > (int)Phase.Land } ? Pictures[(int)Phase.Land] : null;
        return NoseTouch(target, landed) ?? Math.Abs(target.X - X) <= radius;
    }

    void Claw(Robot robot, World w)
    {
        w.Sparks(new(robot.X, robot.FeetY + SPARKS_UP));
        robot.Claw(HitDamage);
    }

    protected override void StrikeOnRun(float dt, World w)
    {
        runBlowT -= dt;
        if (runBlowT > 0 || phase == Phase.Air) return;
        if (w.RobotNear(X, RUN_HIT_RADIUS) is { } robot)
        {
            runBlowT = Cfg.attackInterval;
            Swing(robot.X);
            Claw(robot, w);
        }
        else if (w.HeroBodyNear(X, InTheOpen) is { } hero && Math.Abs(hero.X - X) < HeroReach(RUN_HIT_RADIUS))
        {
            runBlowT = Cfg.attackInterval;
            if (hero.HitByEnemy(Theft)) Swing(hero.X);
        }
    }
}
