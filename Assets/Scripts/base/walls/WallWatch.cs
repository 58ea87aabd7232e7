namespace Tarnwel;

/// <summary>
/// Knows each side's outermost wall and the creatures in front of it, and gives the gunners behind it their places. Creatures
/// and gunners are counted at most once per tick.
/// </summary>
public sealed class WallWatch(World w)
{
    /// <summary>Minimum distance in pixels between a gunner and the middle of his wall, whatever the settings say.</summary>
    const float LEAST_MUSTER = 34;

    /// <summary>Pixels by which a gunner stands nearer to a creature than his weapon reaches.</summary>
    const float HOLD_SPARE = 4;

    /// <summary>The golden ratio; its multiples spread the gunners evenly.</summary>
    const float GOLDEN = 0.618034f;

    /// <summary>Pixels behind the middle of a wall at which a creature has passed it.</summary>
    const float WALL_PASSED = 3;

    /// <summary>Ticks in which the walls, the creatures and the gunners were last looked at; −1 to look again.</summary>
    int outerTick = -1, watchTick = -1, rankTick = -1;

    // The arrays below have an element for each side. At returns its index: 0 for the left side, 1 for the right one.

    /// <summary>
    /// Distance from the world's middle to the outermost wall that stops creatures (Wall.Solid), 0 without one. A wall that falls
    /// changes it at once.
    /// </summary>
    readonly float[] outerX = new float[2];

    /// <summary>The same distance when the creatures were last looked at. The gunners' places follow from it.</summary>
    readonly float[] watchOuter = new float[2];

    /// <summary>Whether creatures are near the outermost wall or break through it. Unnoticed and fleeing ones don't count.</summary>
    readonly bool[] watchThreat = new bool[2];

    /// <summary>Pixels in front of the wall's middle at which the largest of these creatures stops; 0 without creatures.</summary>
    readonly float[] watchStop = new float[2];

    /// <summary>Robot.LineKey of the gunners who aren't strolling, in ascending order. A gunner's rank is his place here.</summary>
    readonly List<float>[] rankKeys = [[], []];

    static int At(int side) => side < 0 ? 0 : 1;

    /// <summary>Lets the watch look again in this tick.</summary>
    public void WatchReset() => watchTick = rankTick = outerTick = -1;

    /// <summary>Lets the watch look again for the outermost walls only.</summary>
    public void WallsChanged() => outerTick = -1;

    /// <summary>
    /// Distance from the world's middle to a side's outermost wall; 0 without one. A wall doesn't count while it gets its next
    /// tier.
    /// </summary>
    public float OuterWallX(int side)
    {
        if (Dice.Tick < 1) return OuterWallScan(side);
        if (outerTick != Dice.Tick)
        {
            outerTick = Dice.Tick;
            outerX[0] = OuterWallScan(side: -1);
            outerX[1] = OuterWallScan(side: 1);
        }
        return outerX[At(side)];
    }

    float OuterWallScan(int side)
    {
        float outer = 0;
        foreach (var wall in w.Walls)
            // Open: no lair cuts the wall off from the base.
            if (wall.Lives() && wall.Side == side && wall.Solid && wall.Open) outer = Math.Max(outer, Math.Abs(wall.X));
        return outer;
    }

    void Watch()
    {
        if (watchTick == Dice.Tick) return;
        watchTick = Dice.Tick;
        for (int side = -1; side <= 1; side += 2)
            (watchOuter[At(side)], watchThreat[At(side)], watchStop[At(side)]) = (OuterWallX(side), false, 0);
        if (w.GardenOpen || watchOuter[0] <= 0 && watchOuter[1] <= 0) return;
        foreach (var enemy in w.Enemies)
        {
            if (!enemy.Lives() || enemy.State == Enemy.St.Flee || !enemy.Noticed) continue;
            Threaten(enemy, side: -1);
            Threaten(enemy, side: 1);
        }
    }

    /// <summary>Notes a creature that is near a side's wall.</summary>
    void Threaten(Enemy enemy, int side)
    {
        int i = At(side);
        float outside = enemy.X * side - watchOuter[i];
        if (watchOuter[i] <= 0 || outside < -Wall.HALF_W || outside > GameConfig.I.robots.musterRange) return;
        watchThreat[i] = true;
        watchStop[i] = Math.Max(watchStop[i], enemy.WallStop);
    }

    /// <summary>Whether creatures are near a side's outermost wall.</summary>
    public bool WallThreat(int side)
    {
        Watch();
        return watchThreat[At(side)];
    }

    /// <summary>Returns the wall that a creature has reached, and that stops it; null if it can go on.</summary>
    public Wall BlockingWall(Enemy e)
    {
        foreach (var wall in w.Walls)
        {
            if (!wall.Lives() || wall.Side != e.Side || !wall.Solid) continue;
            float outside = (e.X - wall.X) * e.Side;
            if (outside >= -WALL_PASSED && outside < e.WallStop) return wall;
        }
        return null;
    }

    /// <summary>Whether the gunners of a side wait at the base, since it has no wall.</summary>
    public bool GunnerAtBase(int side)
    {
        if (w.PolygonOpen || w.GardenOpen || !w.Hq.Lives()) return false;
        Watch();
        return watchOuter[At(side)] <= 0;
    }

    /// <summary>Returns the index of a gunner's place in the row of his side, 0 for the row's first place.</summary>
    public int GunnerRank(Robot r)
    {
        if (rankTick != Dice.Tick) RankGunners();
        int at = rankKeys[At(r.Side)].BinarySearch(r.LineKey);
        return at < 0 ? ~at : at;
    }

    void RankGunners()
    {
        rankTick = Dice.Tick;
        foreach (var keys in rankKeys) keys.Clear();
        foreach (var robot in w.Robots)
            if (robot.Lives() && robot.Job == Robot.Role.Gunner && !robot.Strolling)
                rankKeys[At(robot.Side)].Add(robot.LineKey);
        foreach (var keys in rankKeys) keys.Sort();
    }

    /// <summary>Maximum pixels behind the middle of his wall at which a gunner still reaches the creatures in front of it.</summary>
    /// <param name="foe">Pixels in front of the wall's middle at which the largest creature stops; 0 without creatures.</param>
    static float HoldDepth(Robot r, float foe) => foe > 0 ? Math.Max(0, r.Reach - foe - HOLD_SPARE) : r.WallReach;

    /// <summary>
    /// Gives the world x behind his wall at which a gunner stands in an alarm; false without a wall. The gunners spread out.
    /// </summary>
    public bool MusterSpot(Robot r, out float spot)
    {
        spot = 0;
        Watch();
        int i = At(r.Side);
        if (w.GardenOpen || watchOuter[i] <= 0) return false;
        var robots = GameConfig.I.robots;
        float gap = Math.Max(robots.musterGap, LEAST_MUSTER);
        float depth = Math.Min(Math.Max(0, robots.musterDepth) + Wall.HALF_W, HoldDepth(r, watchStop[i]));
        float share = Maths.Repeat(r.LineKey * GOLDEN, 1);
        spot = (watchOuter[i] - (gap + (Math.Max(gap, depth) - gap) * share)) * r.Side;
        return true;
    }
}
