namespace Tarnwel;

// An alien leaps at what stands in its way: a wall, a robot, the hero.
public abstract partial class Alien
{
    /// <summary>
    /// Attacks for one frame: a wall, a robot or the hero if one is in reach; otherwise walks on towards prey or the base.
    /// </summary>
    protected void Charge(float dt, World w)
    {
        Moved = false;
        if (Leaping || StrikeWall(dt, w) || StrikeRobot(dt, w) || HeroPeck(dt, w, thenFlee: true)) return;
        float heading = Heading(w);
        if (heading != 0) MoveX(heading * speed * dt);
    }

    /// <summary>Closes in on the wall ahead and leaps at it; returns whether the creature is busy with that.</summary>
    protected bool StrikeWall(float dt, World w) =>
        !LuredOut(w) && WallAhead(w) is { } wall && LeapAtWall(dt, wall, static (me, wall) => ((Alien)me).ClawWall((Wall)wall));

    /// <summary>Deals the blow of a leap at a wall.</summary>
    protected virtual void ClawWall(Wall wall)
    {
        StrikePose();
        ShakeHit(1);
        wall.Claw(HitDamage);
    }

    /// <summary>Closes in on a robot nearby and leaps at it; returns whether the creature is busy with that.</summary>
    protected bool StrikeRobot(float dt, World w) =>
        w.RobotNear(X, Cfg.demoteRadius + LeapLen + LEAP_APPROACH) is { } robot &&
        LeapAt(dt, robot.X, Bulk + ROBOT_HALF, static (me, robot) => ((Alien)me).ClawRobot((Robot)robot), robot, MarkOf(robot));

    /// <summary>Deals the blow of a leap at a robot. If that breaks it the creature flees; a gorilla stays.</summary>
    protected virtual void ClawRobot(Robot robot)
    {
        if (robot.Hp <= 0) return;
        StrikePose();
        Recoil();
        robot.Claw(RobotBlow);
        if (!robot.Lives() || robot.Hp <= 0) Flee();
    }

    /// <summary>Closes in on the nearest player and strikes; false when he is out of reach.</summary>
    /// <param name="thenFlee">
    /// Whether the creature runs home after one strike, unless that missed a player who has hidden by then.
    /// </param>
    protected bool HeroPeck(float dt, World w, bool thenFlee)
    {
        if (w.HeroBodyNear(X, Notices) is not { } hero) return false;
        if (Leaping) return true;
        Blow blow = thenFlee
            ? static (me, hero) => ((Alien)me).Rob((PlayerBody)hero, flee: true)
            : static (me, hero) => ((Alien)me).Rob((PlayerBody)hero, flee: false);
        return LeapAt(dt, hero.X, Bulk + HERO_HALF, blow, hero, MarkOf(hero));
    }

    void Rob(PlayerBody hero, bool flee)
    {
        StrikePose();
        bool robbed = hero.HitByEnemy(Theft);
        if (flee && (robbed || !hero.Concealed)) Flee();
    }

    /// <summary>While the creature flees: strikes a robot or the hero in passing.</summary>
    protected override void StrikeOnRun(float dt, World w)
    {
        if (!LeapReady) return;
        if (w.RobotNear(X, Cfg.demoteRadius) is { } robot)
        {
            AttackDone();
            StrikePose();
            robot.Claw(RobotBlow);
        }
        else if (w.HeroBodyNear(X, InTheOpen) is { } hero && Math.Abs(hero.X - X) < HeroReach(Cfg.stealRadius))
        {
            if (!hero.HitByEnemy(Theft)) return;
            AttackDone();
            StrikePose();
        }
    }
}
