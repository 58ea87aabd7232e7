namespace Tarnwel;

// The watch at the walls: what threatens them, and where gunners gather.
public sealed partial class World
{
    /// <summary>Gunners keep so far from a wall's middle, whatever the settings say.</summary>
    const float LEAST_MUSTER = 34;

    /// <summary>What a gunner's reach leaves over.</summary>
    const float HOLD_SPARE = 4;
    const float GOLDEN = 0.618034f, WALL_PASSED = 3;

    /// <summary>The ticks in which the watch last looked, and the gunners last fell in; −1 to do it anew.</summary>
    public int watchTick = -1, rankTick = -1;

    // On the left and on the right: the outermost wall's distance, whether creatures are at it, and how far off the largest stops.
    readonly float[] watchOuter = new float[2], watchStop = new float[2];
    readonly bool[] watchThreat = new bool[2];
    readonly List<float>[] rankKeys = [[], []];

    static int Slot(int side) => side < 0 ? 0 : 1;

    public float OuterWallScan(int side)
    {
        float outer = 0;
        foreach (var wall in Walls)
            if (wall.Lives() && wall.Side == side && wall.Solid && wall.Open) outer = Math.Max(outer, Math.Abs(wall.X));
        return outer;
    }

    public float HqEdge(int side) => side * Hq.HALF_W + Hq.X;

    /// <summary>Looks once in a tick.</summary>
    public void Watch()
    {
        if (watchTick == Dice.Tick) return;
        watchTick = Dice.Tick;
        for (int side = -1; side <= 1; side += 2)
            (watchOuter[Slot(side)], watchThreat[Slot(side)], watchStop[Slot(side)]) = (OuterWallX(side), false, 0);
        if (GardenOpen || watchOuter[0] <= 0 && watchOuter[1] <= 0) return;
        foreach (var enemy in Enemies)
        {
            if (!Fair(enemy)) continue;
            Threaten(enemy, -1);
            Threaten(enemy, 1);
        }
    }

    void Threaten(Enemy enemy, int side)
    {
        int i = Slot(side);
        float outside = enemy.X * side - watchOuter[i];
        if (watchOuter[i] <= 0 || outside < -Wall.HALF_W || outside > GameConfig.I.robots.musterRange) return;
        watchThreat[i] = true;
        watchStop[i] = Math.Max(watchStop[i], enemy.WallStop);
    }

    public bool WallThreat(int side)
    {
        Watch();
        return watchThreat[Slot(side)];
    }

    /// <summary>The wall that a creature has run into.</summary>
    public Wall BlockingWall(Enemy e)
    {
        foreach (var wall in Walls)
        {
            if (!wall.Lives() || wall.Side != e.Side || wall.Level < 1 || wall.Pending) continue;
            float outside = Math.Abs(e.X) - Math.Abs(wall.X);
            if (outside >= -WALL_PASSED && outside < e.WallStop) return wall;
        }
        return null;
    }

    /// <summary>With no wall outside, gunners stay by the headquarters.</summary>
    public bool GunnerAtBase(int side)
    {
        if (PolygonOpen || GardenOpen || !Hq.Lives()) return false;
        Watch();
        return watchOuter[Slot(side)] <= 0;
    }

    /// <summary>A gunner's place in the row.</summary>
    public int GunnerRank(Robot r)
    {
        if (rankTick != Dice.Tick) RankGunners();
        int at = rankKeys[Slot(r.Side)].BinarySearch(r.LineKey);
        return at < 0 ? ~at : at;
    }

    void RankGunners()
    {
        rankTick = Dice.Tick;
        foreach (var keys in rankKeys) keys.Clear();
        foreach (var robot in Robots)
            if (robot.Lives() && robot.Job == Robot.Role.Gunner && !robot.Strolling) rankKeys[Slot(robot.Side)].Add(robot.LineKey);
        foreach (var keys in rankKeys) keys.Sort();
    }

    /// <summary>How far behind a wall he can still shoot at something outside.</summary>
    public static float HoldDepth(Robot r, float foe) => foe > 0 ? Math.Max(0, r.Reach - foe - HOLD_SPARE) : r.WallReach;

    /// <summary>His place behind the wall; the gunners of a side spread out in depth.</summary>
    public bool MusterSpot(Robot r, out float spot)
    {
        spot = 0;
        Watch();
        int i = Slot(r.Side);
        if (GardenOpen || watchOuter[i] <= 0) return false;
        var robots = GameConfig.I.robots;
        float gap = Math.Max(robots.musterGap, LEAST_MUSTER);
        float depth = Math.Min(Math.Max(0, robots.musterDepth) + Wall.HALF_W, HoldDepth(r, watchStop[i]));
        float share = Maths.Repeat(r.LineKey * GOLDEN, 1);
        spot = (watchOuter[i] - (gap + (Math.Max(gap, depth) - gap) * share)) * r.Side;
        return true;
    }
}
