namespace Tarnwel;

// The periscope's post in front of the foremost wall: when the periscope goes there, and at whom it aims from there.
public sealed partial class Periscope
{
    /// <summary>
    /// Values of duty. NO_DUTY: the periscope has never gone to its post. SOME_RAID: it comes from a save, and is no stray: it
    /// had come with a raid.
    /// </summary>
    const int NO_DUTY = int.MinValue, SOME_RAID = 0;

    /// <summary>Seconds to spare between the periscope's arrival at its post and its first shot.</summary>
    const float GO_SPARE = 4;

    /// <summary>Number of nearest robots among which the periscope picks its victim.</summary>
    const int AIM_AMONG = 3;

    /// <summary>The <see cref="World.scheduleDay"/> of the raid for which the periscope last went to its post.</summary>
    int duty = NO_DUTY;

    /// <summary>Seconds for which the periscope still stays where it has hidden its eye.</summary>
    float rest;
    readonly List<Robot> victims = new(AIM_AMONG + 1);

    public override void Restore(EnemySave s)
    {
        base.Restore(s);
        if (!s.stray) duty = SOME_RAID;
    }

    void Crawl(float dt, World w)
    {
        if (rest > 0)
        {
            rest -= dt;
            Brake(dt);
            return;
        }
        float stand = Stand(w);
        if (!w.PolygonOpen && !OnDuty(w)) Roam(dt, w);
        else if (Math.Abs(stand - X) > 1 || Math.Abs(vel) > 3) Glide(stand, speed, feed: 0, dt);
        else if ((w.PolygonOpen || w.RaidClock >= StrikeFrom(w)) && Aim(w, out float x))
        {
            (aimX, dir) = (x, x >= X ? 1 : -1);
            Begin(Act.Charge);
        }
    }

    /// <summary>
    /// Returns when the periscope opens fire, in seconds since dusk: before its side's crowd arrives, or at dusk if none comes.
    /// </summary>
    float StrikeFrom(World w)
    {
        float arrive = w.CrowdArrive(Side);
        return float.IsNaN(arrive) ? 0 : arrive - Cfg.periscopeAhead;
    }

    /// <summary>Whether it is time to go to the post. Once it is, that holds until dawn.</summary>
    bool OnDuty(World w)
    {
        if (duty == w.scheduleDay) return true;
        float travel = Math.Abs(Stand(w) - X) / Math.Max(1, speed);
        if (w.RaidClock + travel + GO_SPARE < StrikeFrom(w)) return false;
        duty = w.scheduleDay;
        return true;
    }

    Wall FrontWall(World w)
    {
        Wall front = null;
        foreach (var wall in w.Walls)
        {
            if (!wall.Lives() || !wall.Solid || wall.Side != Side) continue;
            if (front == null || wall.X * Side > front.X * Side) front = wall;
        }
        return front;
    }

    bool HasBase(World w) => w.Hq.Lives() || FrontWall(w) != null;

    /// <summary>Returns world x of the line from which the periscope keeps its distance.</summary>
    float Edge(World w)
    {
        if (FrontWall(w) is { } wall) return wall.X;
        if (w.Hq.Lives()) return w.HqEdge(Side);
        Robot nearest = null;
        foreach (var robot in w.Robots)
            if (CanTarget(robot) && (nearest == null || DistanceTo(robot.X) < DistanceTo(nearest.X))) nearest = robot;
        return nearest?.X ?? X - Cfg.periscopeStandoff * Side;
    }

    /// <summary>Returns world x of the periscope's post. Without a base it is on the near side of a robot.</summary>
    float Stand(World w)
    {
        float edge = Edge(w);
        int side = HasBase(w) || Math.Abs(X - edge) <= 0.5f ? Side : Maths.Side(X - edge);
        return edge + side * Cfg.periscopeStandoff;
    }

    /// <summary>Whether the periscope is outside the base's foremost wall; always true without a base.</summary>
    bool Outside(World w) => !HasBase(w) || (X - Edge(w)) * Side > 0;

    /// <summary>Chooses a target; false if there is none. A hero near the edge comes before all robots.</summary>
    bool Aim(World w, out float x)
    {
        (x, aimRobot) = (0, null);
        float edge = Edge(w);
        if (w.HeroInSightNear(X) is { } hero && Math.Abs(hero.X - edge) < Cfg.periscopeHeroNear)
        {
            x = hero.X;
            return true;
        }
        victims.Clear();
        foreach (var robot in w.Robots)
            if (CanTarget(robot) && Math.Abs(robot.X - edge) <= Cfg.periscopeRobotNear) Shortlist(robot);
        if (victims.Count == 0) return false;
        aimRobot = victims[Dice.Range(0, victims.Count)];
        x = aimRobot.X;
        return true;
    }

    void Shortlist(Robot robot)
    {
        int place = victims.Count;
        while (place > 0 && DistanceTo(robot.X) < DistanceTo(victims[place - 1].X)) place--;
        victims.Insert(place, robot);
        if (victims.Count > AIM_AMONG) victims.RemoveAt(AIM_AMONG);
    }
}
