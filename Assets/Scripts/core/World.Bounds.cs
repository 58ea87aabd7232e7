namespace Tarnwel;

// How far the stage reaches, and where the creatures' land begins: at a side's lair, which is its nearest living cave, or else
// where the boss comes from.
public sealed partial class World
{
    /// <summary>Pixels beyond the nearest lair at which a creature has got away for good.</summary>
    const float PAST_LAIR = 80;

    public float StageCenter => 0;

    /// <summary>Returns the nearest x on the map, or on an open test stand that has ends of its own.</summary>
    public float ClampToStage(float x)
    {
        if (TurretYardOpen) return Math.Clamp(x, -TurretYard.HALF, TurretYard.HALF);
        if (GardenOpen) return Math.Clamp(x, -Garden.HALF, Garden.HALF);
        if (PolygonOpen) return ClampMap(x);
        if (ParadeOpen) return Math.Clamp(x, -Parade.Half, Parade.Half);
        return SandboxOpen ? Math.Clamp(x, -Sandbox.HALF, Sandbox.HALF) : ClampMap(x);
    }

    /// <summary>Distance from the middle to where a side's creatures come from (FrontCave); NaN for a side at peace.</summary>
    public float LairDist(int side) => FrontCave(side);

    /// <summary>
    /// Whether x is so far behind its side's nearest lair that a creature there has got away for good. It doesn't tell whether a
    /// lair is gone: on a side where all are, it is false.
    /// </summary>
    public bool LairGone(float x) => Math.Abs(x) > LairDist(SideOf(x)) + PAST_LAIR;

    /// <summary>Like LairGone, but the garden, the yard and the sandbox (test stands) count from their ends, not from lairs.</summary>
    public bool BeyondLair(float x)
    {
        if (GardenOpen) return Math.Abs(x) > Garden.HALF + PAST_LAIR;
        if (TurretYardOpen) return Math.Abs(x) > TurretYard.HALF + PAST_LAIR;
        return SandboxOpen ? Math.Abs(x) > Sandbox.HALF + PAST_LAIR : LairGone(x);
    }

    /// <summary>
    /// Whether a thing is as far out as its side's nearest lair, or farther. Always false on the polygon (a test stand), and once
    /// all lairs on that side are destroyed.
    /// </summary>
    public bool BeyondCave(Entity thing) => !PolygonOpen && LairDist(SideOf(thing.X)) <= Math.Abs(thing.X);
}
