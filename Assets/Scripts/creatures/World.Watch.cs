namespace Tarnwel;

// The watch at the walls: what threatens them, and where gunners gather.
public sealed partial class World
{
    /// <summary>The ticks in which the watch last looked, and the gunners last fell in; −1 to do it anew.</summary>
    public int watchTick = -1, rankTick = -1;

    [Unbuilt] public float OuterWallScan(int side) => 0;
    [Unbuilt] public float HqEdge(int side) => 0;

    /// <summary>Looks once in a tick.</summary>
    [Unbuilt] public void Watch() { }
    [Unbuilt] public bool WallThreat(int side) => false;

    /// <summary>The wall that a creature has run into.</summary>
    [Unbuilt] public Wall BlockingWall(Enemy e) => null;

    /// <summary>With no wall outside, gunners stay by the headquarters.</summary>
    [Unbuilt] public bool GunnerAtBase(int side) => false;

    /// <summary>A gunner's place in the row.</summary>
    [Unbuilt] public int GunnerRank(Robot r) => 0;

    /// <summary>How far behind a wall he can still shoot at something outside.</summary>
    [Unbuilt] public static float HoldDepth(Robot r, float foe) => 0;

    [Unbuilt]
    public bool MusterSpot(Robot r, out float spot)
    {
        spot = 0;
        return false;
    }
}
