namespace Tarnwel;

// On the day on which the tree's oxygen is released, the base's robots line up on both sides of the tree.
public partial class TreeCore
{
    /// <summary>
    /// Minimum pixels for two settings: LEAST_GAP for the room that each robot has in the line, LEAST_HALF for the line's
    /// greatest reach to each side. ASTRAY: share of its room by which each robot is shifted at random.
    /// </summary>
    const float LEAST_GAP = 4, LEAST_HALF = 200, ASTRAY = 0.3f;

    /// <summary>World x at which each robot stands to watch.</summary>
    readonly Dictionary<Robot, float> gatherSpots = [];

    /// <summary>The robots that come, and whether they have been chosen.</summary>
    readonly HashSet<Robot> parade = [];
    bool paradeCast;

    /// <summary>Whether the base gathers now, and whether that has been worked out since the tree was made or loaded.</summary>
    bool gatherOn, gatherTicked;

    /// <summary>
    /// gatherHold: seconds for which the robots still stay once the oxygen is out, until the bloom is over. gatherSpan: pixels
    /// that the line reaches to each side.
    /// </summary>
    float gatherHold, gatherSpan;

    static float GatherHalf => Math.Max(LEAST_HALF, Cfg.oxyGatherHalf);
    static float GatherGap => Math.Max(LEAST_GAP, Cfg.oxyGatherGap);

    /// <summary>
    /// Seconds until the release, huge while it isn't paid. 0 in any other stage, and once the dome comes down.
    /// </summary>
    public float GatherLeft => openGo || At != Stage.Opening ? 0 : Math.Max(0, openLeft);

    /// <summary>Whether the base's robots gather at the tree now.</summary>
    public bool Gathering => gatherOn;

    /// <summary>Whether Gathering can be trusted: false until the first frame after the tree was made or loaded.</summary>
    public bool GatherReady => gatherTicked;

    /// <summary>Whether a robot is among those that come to watch the release.</summary>
    public bool InParade(Robot robot) => parade.Contains(robot);

    void GatherTick(float dt)
    {
        if (gatherHold > 0) gatherHold -= dt;
        gatherTicked = true;
        var world = World.I.Alive();
        bool day = openGo || world is { IsNight: false } && openDay > 0 && world.Day >= openDay;
        bool on = At == Stage.Opening && day && openPaid || gatherHold > 0;
        if (on != gatherOn)
        {
            gatherOn = on;
            gatherSpots.Clear();
            parade.Clear();
            paradeCast = false;
        }
        if (!on || world == null) return;
        if (!paradeCast) CastParade(world);
        if (world.IsNight) return;
        // Creatures that fear the sun went home at dawn. On this day the others have to leave, too.
        foreach (var enemy in world.Enemies)
            if (enemy.Lives() && !enemy.FearsSun && enemy.State != Enemy.St.Flee) enemy.Flee();
    }

    /// <summary>Chooses the robots that come: all that can be there in time.</summary>
    void CastParade(World world)
    {
        paradeCast = true;
        // Once the dome comes down, nobody is in time any more but those who stood there in a saved party.
        float left = openGo ? -1 : ToOpen(world);
        foreach (var robot in world.Robots)
            if (robot.Lives() && !robot.Sheltered &&
                (robot.GatherKept || robot.GatherDash(Math.Abs(robot.X - X)) <= left)) parade.Add(robot);
        Log.Info($"Выпуск кислорода: на парад идут {parade.Count} из {world.Robots.Count} машин, до выпуска {left:0} с");
    }

    /// <summary>
    /// Gives each robot a place. The left half of the line takes the robots farthest to the left, so that nobody has to cross
    /// over.
    /// </summary>
    void PlanGather(World world)
    {
        var line = world.Robots.Where(parade.Contains).OrderBy(r => r.X).ToList();
        int left = (line.Count + 1) / 2, right = line.Count - left;
        float wideLeft = Math.Min(GatherHalf, GatherGap * left), wideRight = Math.Min(GatherHalf, GatherGap * right);
        gatherSpan = Math.Max(wideLeft, wideRight);
        for (int i = 0; i < line.Count; i++)
        {
            bool onLeft = i < left;
            float step = onLeft ? wideLeft / left : wideRight / right, first = onLeft ? X - wideLeft : X;
            int place = onLeft ? i : i - left;
            gatherSpots[line[i]] = world.ClampToStage(first + step * (place + 0.5f) + step * Dice.Range(-ASTRAY, ASTRAY));
        }
    }

    /// <summary>Returns the world x at which a robot stands to watch. The first call gives all who come their places.</summary>
    public float GatherSpot(Robot robot)
    {
        if (World.I.Alive() is not { } world) return X;
        if (gatherSpots.Count == 0) PlanGather(world);
        if (gatherSpots.TryGetValue(robot, out float known)) return known;
        // A robot that comes without having been chosen stands at the line's end.
        float off = Math.Min(GatherHalf, gatherSpan + Dice.Range(ASTRAY, 1f) * GatherGap);
        return gatherSpots[robot] = world.ClampToStage(X + (robot.X < X ? -off : off));
    }
}
