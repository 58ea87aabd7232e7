namespace Tarnwel;

// What the tree waits for, and whether the robots that it waits for get anywhere.
public partial class TreeCore
{
    /// <summary>Distance in pixels that is returned when there is no such robot.</summary>
    const float NOBODY_NEAR = 1_000_000;

    /// <summary>
    /// Progress is counted in pixels that a robot has come nearer. WORK_COUNTS: what a finished work counts. MOVE_COUNTS: what
    /// one whole way of the lift or the portal counts, or a second of watering.
    /// </summary>
    const float WORK_COUNTS = 10_000, MOVE_COUNTS = 100;

    /// <summary>Minimum gain in progress that counts.</summary>
    const float STEP = 0.5f;

    /// <summary>
    /// What the tree waits for. Key: its name, which the report puts into words. Robots: whether robots must come or get on with
    /// it, which makes Progress grow; false where players must pay, or it only takes time. Water: whether it asks for water, too.
    /// </summary>
    readonly record struct Wait(string Key, bool Robots = false, float Progress = 0, bool Water = false);

    Wait wait = new("");

    /// <summary>
    /// waitT: seconds that the tree has waited for the present thing. watchT: seconds without progress. watchBest: the greatest
    /// <see cref="Wait.Progress"/> since it began to wait for this.
    /// </summary>
    float waitT, watchT, watchBest;

    /// <summary>
    /// How much the lift and the portal have moved in all, which counts as progress of a robot that rides on them.
    /// </summary>
    float liftMoved;
    (float Out, float Up, float Cut) liftLast;

    /// <summary>Notes what the tree waits for, how long, and how long there has been no progress.</summary>
    void Watch(float dt)
    {
        liftMoved += Math.Abs(liftOut - liftLast.Out) + Math.Abs(liftUp - liftLast.Up) + Math.Abs(portalCut - liftLast.Cut);
        liftLast = (liftOut, liftUp, portalCut);
        var before = wait;
        wait = WaitNow();
        if ((wait.Key, wait.Water) != (before.Key, before.Water))
        {
            (waitT, watchT, watchBest) = (0, 0, wait.Progress);
            return;
        }
        waitT += dt;
        if (wait.Robots && wait.Progress <= watchBest + STEP) watchT += dt;
        else (watchT, watchBest) = (0, Math.Max(watchBest, wait.Progress));
    }

    Wait WaitNow()
    {
        var now = WaitByStage();
        if (now.Robots || !sideCall || sideT > 0) return now;
        return new(now.Key, Robots: true, Gardening(Robot.Role.Waterer), Water: true);
    }

    Wait WaitByStage() => At switch
    {
        Stage.Ruined => new("pay-fix"),
        Stage.Fixing => new("fix", Robots: true, WORK_COUNTS * Plinth.Fixed - Near(Robot.Role.Repairman, Plinth.WorkX(0))),
        Stage.NeedPlanter => new("planter", Robots: true, Gardening(Robot.Role.Planter)),
        Stage.Planting => new("planting"),
        Stage.NeedDome when Shards => new("sweep", Robots: true,
            WORK_COUNTS * Swept - Near(Robot.Role.Repairman, SweepStandX(SweepSlot))),
        // The plinth asks for the price by itself, a frame later.
        Stage.NeedDome => new(Plinth.Lives() && Plinth.Want > 0 ? "pay-dome" : "ask-dome"),
        Stage.Building => new("dome", Robots: true,
            SideWork + WORK_COUNTS * domeGrow - Near(Robot.Role.Builder, X) + MOVE_COUNTS * liftMoved),
        Stage.NeedWater => new("water", Robots: true, Gardening(Robot.Role.Waterer)),
        Stage.Watering => new("watering"),
        Stage.NeedHarvest => new("harvest", Robots: true, Gardening(Robot.Role.Harvester)),
        Stage.Harvesting => new("harvesting"),
        Stage.Growing => new("growing"),
        Stage.Opening when openGo => new("opening"),
        Stage.Opening when !openPaid => new("pay-open"),
        Stage.Opening when openLeft > 0 => new("noon"),
        Stage.Opening => new("open-guest", Robots: true, MOVE_COUNTS * liftMoved + SideWork),
        Stage.Open => new("free"),
        _ => new("uproot"), // a thief pulls the tree out
    };

    /// <summary>Progress of a watering that goes on while the tree waits for something else.</summary>
    float SideWork => sideT > 0 ? MOVE_COUNTS * (WorkTime - sideT) : 0;

    /// <summary>Progress of the robots of a gardening role, who come to the lift and ride on it.</summary>
    float Gardening(Robot.Role role) => MOVE_COUNTS * liftMoved + SideWork - Near(role, LiftX);

    /// <summary>Returns the pixels from x to the nearest robot of this role.</summary>
    static float Near(Robot.Role role, float x)
    {
        float nearest = NOBODY_NEAR;
        if (!World.I.Lives()) return nearest;
        foreach (var robot in World.I.Robots)
            if (robot.Lives() && robot.Job == role) nearest = Math.Min(nearest, Math.Abs(robot.X - x));
        return nearest;
    }
}
