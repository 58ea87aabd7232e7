namespace Tarnwel;

// The places of walls, the walls that stand in them, and who stands behind.
public sealed partial class World
{
    /// <summary>Pixels that walls keep from the ore belt.</summary>
    const float BELT_GAP = 40;

    /// <summary>Pixels to the left of the belt at which a wall is built when the belt takes its place.</summary>
    const float BESIDE_BELT = 100;

    /// <summary>Pixels from the outermost wall to the first gunner of the row behind it.</summary>
    public const float BEHIND_WALL = 38;

    /// <summary>Pixels from the garden stand's tree to its gunners.</summary>
    const float BESIDE_TREE = 120;

    /// <summary>Pixels from the middle of an empty map to its gunners.</summary>
    const float NO_BASE = 300;

    WallWatch WallWatch => field ??= new(this);

    /// <summary>Places for walls on a side, as distances from the middle, the nearest first.</summary>
    public static float[] WallSlots(int side)
    {
        if ((side < 0 ? slotsLeft : slotsRight) == null) PlanWalls(left: null, right: null);
        return (side < 0 ? slotsLeft : slotsRight) ?? [];
    }

    /// <summary>Where a wall that is planned at x stands: there, or to the left of the ore belt if that is in the way.</summary>
    public static float WallSpot(float x) =>
        x > ConveyorLeft - BELT_GAP && x < ConveyorRight + BELT_GAP ? ConveyorLeft - BESIDE_BELT : x;

    /// <summary>Returns a wall's place, even if no wall stands there yet; null if there is no such place.</summary>
    public Wall WallAt(int side, int slot)
    {
        foreach (var wall in Walls)
            if (wall.Lives() && wall.Side == side && wall.Slot == slot) return wall;
        return null;
    }

    public void RefreshWalls()
    {
        WallWatch.WallsChanged();
        foreach (var wall in Walls)
            if (wall.Lives()) wall.Refresh();
    }

    /// <summary>Number of places for walls between the base and the first cave, on the side that has fewer.</summary>
    public static int InnerWalls => Math.Min(InnerWallsOf(side: -1), InnerWallsOf(side: 1));

    /// <summary>Distance from the middle to a side's outermost wall that stops creatures, 0 without one.</summary>
    public float OuterWallX(int side) => WallWatch.OuterWallX(side);

    /// <summary>Whether creatures are near a side's outermost wall.</summary>
    public bool WallThreat(int side) => WallWatch.WallThreat(side);

    /// <summary>The wall that a creature has run into, or null.</summary>
    public Wall BlockingWall(Enemy enemy) => WallWatch.BlockingWall(enemy);

    /// <summary>Whether a side's gunners stay by the headquarters because the side has no wall.</summary>
    public bool GunnerAtBase(int side) => WallWatch.GunnerAtBase(side);

    /// <summary>The index of a gunner's place in the row of his side, 0 for the row's first place.</summary>
    public int GunnerRank(Robot gunner) => WallWatch.GunnerRank(gunner);

    /// <summary>Finds where a gunner stands in an alarm, behind the outermost wall of his side; false without a wall.</summary>
    public bool MusterSpot(Robot gunner, out float spot) => WallWatch.MusterSpot(gunner, out spot);

    /// <summary>Makes the methods above work out their results again in this frame.</summary>
    public void WatchReset() => WallWatch.WatchReset();

    /// <summary>The headquarters' outer edge on a side.</summary>
    public float HqEdge(int side) => side * Hq.HALF_W + Hq.X;

    /// <summary>World x at which the row begins in which a side's gunners wait for an alarm.</summary>
    public float GunnerPost(int side)
    {
        if (PolygonOpen) return Polygon.Post;
        if (GardenOpen) return side * BESIDE_TREE + (Tree.Lives() ? Tree.X : 0);
        float wall = OuterWallX(side);
        if (wall > 0) return (wall - BEHIND_WALL) * side;
        return Hq.Lives() ? HqEdge(side) + GameConfig.I.robots.gunnerBaseGap * side : side * NO_BASE;
    }
}
