namespace Tarnwel;

/// <summary>The places of walls, the walls that stand in them, and who stands behind.</summary>
public sealed partial class World
{
    /// <summary>How far walls keep from the ore belt, and how far beside it one goes that would stand in its way.</summary>
    const float BELT_GAP = 40, BESIDE_BELT = 100;

    /// <summary>How far gunners stay behind the outermost wall, beside a garden's tree, and from the middle of an empty map.</summary>
    const float BEHIND_WALL = 38, BESIDE_TREE = 120, NO_BASE = 300;

    /// <summary>How far out the outermost wall stands, on the left and on the right, as of this tick.</summary>
    readonly float[] outerX = new float[2];
    int outerTick = -1;

    /// <summary>Distances from the middle, the nearest first.</summary>
    public static float[] WallSlots(int side)
    {
        if ((side < 0 ? slotsLeft : slotsRight) == null) PlanWalls(null, null);
        return (side < 0 ? slotsLeft : slotsRight) ?? [];
    }

    /// <summary>The place itself, or one beside the ore belt when the belt is in the way.</summary>
    public static float WallSpot(float x) =>
        x > ConveyorLeft - BELT_GAP && x < ConveyorRight + BELT_GAP ? ConveyorLeft - BESIDE_BELT : x;

    public Wall WallAt(int side, int slot)
    {
        foreach (var wall in Walls)
            if (wall.Lives() && wall.Side == side && wall.Slot == slot) return wall;
        return null;
    }

    public void RefreshWalls()
    {
        outerTick = -1;
        foreach (var wall in Walls)
            if (wall.Lives()) wall.Refresh();
    }

    /// <summary>How many walls each side has before its first cave, at least.</summary>
    public static int InnerWalls => Math.Min(InnerWallsOf(-1), InnerWallsOf(1));

    /// <summary>How far out the outermost wall of a side stands, 0 for none.</summary>
    public float OuterWallX(int side)
    {
        if (Dice.Tick < 1) return OuterWallScan(side);
        if (outerTick != Dice.Tick)
        {
            outerTick = Dice.Tick;
            outerX[0] = OuterWallScan(-1);
            outerX[1] = OuterWallScan(1);
        }
        return outerX[side < 0 ? 0 : 1];
    }

    /// <summary>The watch looks anew.</summary>
    public void WatchReset() => watchTick = rankTick = outerTick = -1;

    /// <summary>Where a side's gunners wait.</summary>
    public float GunnerPost(int side)
    {
        if (PolygonOpen) return Polygon.Post;
        if (GardenOpen) return side * BESIDE_TREE + (Tree.Lives() ? Tree.X : 0);
        float wall = OuterWallX(side);
        if (wall > 0) return (wall - BEHIND_WALL) * side;
        return Hq.Lives() ? HqEdge(side) + GameConfig.I.robots.gunnerBaseGap * side : side * NO_BASE;
    }
}
