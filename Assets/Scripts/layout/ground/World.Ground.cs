using System.Runtime.InteropServices;

namespace Tarnwel;

// Free ground: where a small thing may stand, and what keeps its place.
public sealed partial class World
{
    /// <summary>Half widths in pixels of a cocoon, of a turret's orb and of the oracle.</summary>
    internal const float COCOON_HALF = Cocoon.HALF, ORB_HALF = TurretOrb.HALF, ORACLE_HALF = SandOracle.HALF;

    /// <summary>Half widths of crystal and ore in a heap. Things may touch there, so they count as narrower.</summary>
    internal const float ROCK_HEAP_HALF = 22, ORE_HEAP_HALF = 14;

    /// <summary>Pixels between two things of a heap.</summary>
    const float HEAP_GAP = 2;

    /// <summary>Pixels from a cave's middle to the nearest middle of a small thing.</summary>
    internal const float OFF_CAVE = 150;

    /// <summary>World x of the ends of the ground that the headquarters takes.</summary>
    internal const float BASE_LO = -98, BASE_HI = 142;

    /// <summary>Pixels from the middle of the factory to the right end of its ground, on which its annex stands too.</summary>
    internal const float FACTORY_RIGHT = 118;

    /// <summary>Half the width in pixels of the ground that is kept for the charge station.</summary>
    internal const float STATION_HALF = 67;

    /// <summary>Pixels of empty ground between two things, and around large ones.</summary>
    public static float CLEARANCE => Math.Max(GameConfig.I.layout.clearance, 0);

    /// <summary>Pixels of the factory's ore belt that lie inside the factory.</summary>
    const float BELT_INSIDE = 21;

    /// <summary>World x of the left end of the factory's ore belt.</summary>
    public static float ConveyorLeft => ConveyorRight - Conveyor.LENGTH;

    /// <summary>World x of the right end of the factory's ore belt.</summary>
    public static float ConveyorRight => FACTORY_X - FACTORY_DRAWN_HALF + BELT_INSIDE;

    /// <summary>Whether a thing of this half width may stand at x, at least gap pixels from the middles of small things.</summary>
    /// <param name="heapHalf">
    /// 0 or more for a thing in a heap: its own half width there. Rocks and ore may then stand HEAP_GAP away from it.
    /// </param>
    public bool GroundFree(float x, float gap, float half, float heapHalf = -1)
    {
        float lo = x - half - CLEARANCE, hi = x + half + CLEARANCE;
        if (!KeySpansFree(x, half)) return false;
        if (heapHalf < 0)
        {
            if (!Off(Rocks, x, gap, lo, hi, Rock.HALF) || !Off(OreNodes, x, gap, lo, hi, OreNode.HALF)) return false;
        }
        else if (!Off(Rocks, x, heapHalf + HEAP_GAP + ROCK_HEAP_HALF) || !Off(OreNodes, x, heapHalf + HEAP_GAP + ORE_HEAP_HALF))
            return false;
        foreach (var wreck in Wrecks)
            if (wreck.Lives() && !Off(wreck, x, gap, lo, hi, Wreck.HalfFor(wreck.Job))) return false;
        return Off(Satellites, x, gap, lo, hi, Satellite.HALF) && Off(Cocoons, x, gap, lo, hi, COCOON_HALF) &&
            ClearOfBuilt(x, gap, lo, hi, beltGap: gap);
    }

    /// <summary>Like GroundFree, but rocks, ore, wrecks, satellites and cocoons don't count.</summary>
    public bool StaticFree(float x, float half) =>
        KeySpansFree(x, half) && ClearOfBuilt(x, gap: 0, x - half - CLEARANCE, x + half + CLEARANCE, beltGap: CLEARANCE);

    /// <param name="gap">Minimum pixels from x to the middle of a turret, a lab or an orb.</param>
    /// <param name="beltGap">Pixels around the factory's ore belt in which x may not lie.</param>
    bool ClearOfBuilt(float x, float gap, float lo, float hi, float beltGap)
    {
        if (!Off(Turrets, x, gap, lo, hi, TURRET_HALF) || !Off(Labs, x, gap, lo, hi, TurretLab.HALF)) return false;
        foreach (var orb in Orbs)
            if (orb.Lives() && orb.Afield && !Off(orb, x, gap, lo, hi, ORB_HALF)) return false;
        if (!Off(Walls, x, gap: 0, lo, hi, WALL_HALF)) return false;
        foreach (var part in TitanWreckPart.All)
            if (part.Lives() && Touches(lo, hi, part.X, part.Half)) return false;
        foreach (var annex in Annexes)
            if (annex.Lives() && lo < annex.SpanRight && hi > annex.SpanLeft) return false;
        if (Plinth is { } plinth && plinth.Lives() && lo < plinth.SpanRight && hi > plinth.SpanLeft) return false;
        if (TouchesCamels(lo, hi)) return false;
        return !TouchesWall(lo, hi) && !TouchesWallField(lo, hi) && ToCave(x) >= OFF_CAVE && !TouchesCave(lo, hi) &&
            !(lo < BASE_HI && hi > BASE_LO) && !(lo < StationHi() && hi > StationLo()) &&
            !(lo < FACTORY_X + FACTORY_RIGHT && hi > ConveyorLeft) &&
            !(x > ConveyorLeft - beltGap && x < ConveyorRight + beltGap);
    }

    /// <summary>
    /// Whether x keeps at least "gap" pixels off the middle of each thing, and the stretch from lo to hi touches none of them.
    /// </summary>
    /// <param name="half">Half the width of a thing.</param>
    internal static bool Off<T>(List<T> things, float x, float gap, float lo, float hi, float half) where T : Entity
    {
        // The survey of the map asks this for some thousand things a frame, which goes quicker over a span.
        foreach (var thing in CollectionsMarshal.AsSpan(things))
            if (thing.Lives() && !Off(thing, x, gap, lo, hi, half)) return false;
        return true;
    }

    /// <summary>Whether x keeps at least "gap" pixels off the middle of each thing.</summary>
    static bool Off<T>(List<T> things, float x, float gap) where T : Entity
    {
        foreach (var thing in things)
            if (thing.Lives() && Math.Abs(thing.X - x) < gap) return false;
        return true;
    }

    static bool Off(Entity thing, float x, float gap, float lo, float hi, float half)
    {
        float at = thing.X;
        return Math.Abs(at - x) >= gap && !Touches(lo, hi, at, half);
    }

    /// <summary>Whether the stretch from lo to hi touches a thing at x with this half width.</summary>
    public static bool Touches(float lo, float hi, float x, float half) => x - half < hi && lo < x + half;

    /// <summary>Whether a stretch touches the ground on which the caravan's camels rest between two trips.</summary>
    internal bool TouchesCamels(float lo, float hi) =>
        Caravan.Lives() && Caravan.RestSpan is var rest && lo < rest.hi && hi > rest.lo;

    /// <summary>Whether a stretch touches the place planned for a wall or for its turret. They needn't be built yet.</summary>
    static bool TouchesWall(float lo, float hi)
    {
        for (int side = -1; side <= 1; side += 2)
            foreach (float slot in WallSlots(side))
                if (Touches(lo, hi, WallSpot(slot * side), WALL_HALF) || Touches(lo, hi, TurretStop(slot, side), TURRET_HALF))
                    return true;
        return false;
    }

    /// <summary>
    /// Whether a stretch touches a planned wall's ground: layout.wallInside pixels on the side of the base, and all out to the
    /// wall's turret.
    /// </summary>
    internal static bool TouchesWallField(float lo, float hi)
    {
        float inside = Math.Max(GameConfig.I.layout.wallInside, 0) + WALL_HALF;
        for (int side = -1; side <= 1; side += 2)
            foreach (float slot in WallSlots(side))
            {
                float back = WallSpot(slot * side) - inside * side, stop = TurretStop(slot, side);
                if (lo < Math.Max(back, stop + TURRET_HALF) && hi > Math.Min(back, stop - TURRET_HALF)) return true;
            }
        return false;
    }

    internal static bool TouchesCave(float lo, float hi)
    {
        for (int k = 1; k <= CaveCount; k++)
            if (Touches(lo, hi, CaveAt(k), CAVE_HALF) || Touches(lo, hi, -CaveAt(k), CAVE_HALF)) return true;
        return false;
    }
}
