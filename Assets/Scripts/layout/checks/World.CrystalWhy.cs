/*
 * Tests a place against one source of taken ground after another and returns the name of the first
 * that matches, so the order of the tests decides which name wins where several things overlap.
 * CrystalWhy asks WhyFixed and WhyBase about what stays put, then WhyReserved and WhyLoose about
 * what can move; a null from one hands the question to the next. ReasonRuns samples such answers
 * at even steps along one side and merges equal ones into stretches for the map and the log.
 */
namespace Tarnwel;

// Names what takes a piece of ground, for warnings and for the planner's screen.
public sealed partial class World
{
    const string FREE = "свободно", UNKNOWN = "прочее", TURRET_STOP = "стоянка турели";

    /// <summary>Names what takes the ground at x. Layer 0 is what never moves, 1 what may, −1 both.</summary>
    /// <param name="ring">Pixels from a cave within which such things may not lie.</param>
    public string CrystalWhy(float x, float ring, float half, int layer = -1)
    {
        // The clearance is added here once, so the helpers compare lo and hi with the bare spans
        // of things. With x 100, half 20 and a clearance of 10, the range is 70…130.
        float lo = x - half - CLEARANCE, hi = x + half + CLEARANCE;
        if (layer != 1 && (WhyFixed(x, ring, half, lo, hi) ?? WhyBase(lo, hi)) is { } still) return still;
        if (layer == 0) return FREE;
        if ((WhyReserved(x, half, lo, hi) ?? WhyLoose(lo, hi)) is { } loose) return loose;
        // Layer 1 skipped the fixed things, so its FREE only means that nothing movable lies here.
        // With both layers GroundFree has the last word, and its refusal without a known reason
        // becomes UNKNOWN, which InspectorMisses collects.
        return layer == 1 || GroundFree(x, 0, half) ? FREE : UNKNOWN;
    }

    string WhyFixed(float x, float ring, float half, float lo, float hi)
    {
        if (!float.IsNaN(PenLo) && lo < PenHi && hi > PenLo) return "загон обучения";
        if (OnStrait(lo - BIG_GAP, hi + BIG_GAP)) return "пролив";
        // A null from KeyName marks a span whose owner can move; the search goes on, and
        // WhyReserved names that span later.
        foreach (var span in keySpans)
            if (lo < span.hi && hi > span.lo && Holds(span) && KeyName(span.owner, NearShaft(x, half)) is { } name) return name;
        // Must come before the ring test, or ground right at a cave would be reported as the
        // cocoons' ring.
        if (ToCave(x) < OFF_CAVE || TouchesCave(lo, hi)) return "пещера";
        if (ToCave(x) < ring) return "кольцо коконов";
        if (Any(Turrets, lo, hi, STOP_HALF)) return "турель";
        if (Any(Labs, lo, hi, TurretLab.HALF)) return "лаборатория";
        // Slots are distances from the base, so the wall's place needs the sign of side, while
        // TurretStop takes side as an argument.
        for (int side = -1; side <= 1; side += 2)
            foreach (float slot in WallSlots(side))
            {
                if (Touches(lo, hi, WallSpot(slot * side), WALL_HALF)) return "стена";
                if (Touches(lo, hi, TurretStop(slot, side), STOP_HALF)) return TURRET_STOP;
            }
        // Reached only when no wall or stop is touched, so this names just the ground left between
        // them.
        return TouchesWallField(lo, hi) ? "между стеной и турелью" : null;
    }

    string WhyBase(float lo, float hi)
    {
        if (lo < BASE_HI && hi > BASE_LO) return "главная база";
        if (lo < StationHi() && hi > StationLo()) return "станция подзарядки";
        if (lo < FACTORY_X + FACTORY_RIGHT && hi > ConveyorLeft) return "робозавод";
        foreach (var annex in Annexes)
            if (annex.Lives() && lo < annex.SpanRight && hi > annex.SpanLeft) return "пристройка";
        return Plinth is { } plinth && plinth.Lives() && lo < plinth.SpanRight && hi > plinth.SpanLeft ? "постамент" : null;
    }

    /// <summary>
    /// If TitanShaftX is NaN, the comparison is false, and ground reserved by the world is then put
    /// down to the titan's parts.
    /// </summary>
    static bool NearShaft(float x, float half) => Math.Abs(x - TitanShaftX) <= half + SHAFT_HALF + CLEARANCE;

    /// <summary>
    /// Names the owner of reserved ground; null for what can move. That is true of deposits, and of the titan's parts, for which
    /// the world itself reserves ground.
    /// </summary>
    string KeyName(object owner, bool nearShaft) => owner switch
    {
        Rock or OreNode or IronPile or AcidPlant => null,
        World => nearShaft ? "шахта Титана" : null,
        Derelict => "вход в кабину",
        Forest => "вход в лес",
        Glassworks => RIDDLE,
        _ => Layout.Find(owner.GetType())?.Title is { Length: > 0 } title ? title : owner.GetType().Name,
    };

    /// <summary>
    /// Counterpart of KeyName: it names the owners for which that returns null and passes over the
    /// others, which matters for layer 1, where WhyFixed wasn't asked.
    /// </summary>
    string WhyReserved(float x, float half, float lo, float hi)
    {
        foreach (var span in keySpans)
        {
            if (lo >= span.hi || hi <= span.lo || !Holds(span)) continue;
            string name = span.owner switch
            {
                Rock or OreNode => DepositName((Entity)span.owner),
                IronPile pile => pile.Renews ? "большая куча железа" : "ветровая куча",
                AcidPlant => "кислотный плод",
                World when !NearShaft(x, half) => "обломок Титана",
                _ => null,
            };
            if (name != null) return name;
        }
        return null;
    }

    /// <summary>
    /// Goes by the things themselves, not by keySpans, and so finds movable things that hold no
    /// reserved span at this place.
    /// </summary>
    string WhyLoose(float lo, float hi)
    {
        foreach (var rock in Rocks)
            if (rock.Lives() && Touches(lo, hi, rock.X, Rock.HALF)) return DepositName(rock);
        foreach (var ore in OreNodes)
            if (ore.Lives() && Touches(lo, hi, ore.X, OreNode.HALF)) return DepositName(ore);
        foreach (var wreck in Wrecks)
            if (wreck.Lives() && Touches(lo, hi, wreck.X, Wreck.HalfFor(wreck.Job))) return "обломок";
        if (Any(Cocoons, lo, hi, COCOON_HALF)) return "кокон";
        foreach (var orb in Orbs)
            if (orb.Lives() && orb.Afield && Touches(lo, hi, orb.X, ORB_HALF)) return "шар";
        return Any(Satellites, lo, hi, Satellite.HALF) ? "спутник" : null;
    }

    /// <summary>
    /// Whatever isn't a Rock is named as ore, so callers must pass only rocks and ore nodes.
    /// </summary>
    string DepositName(Entity e) => e switch
    {
        Rock { Starter: true } => "жила новичка",
        Rock => "жила кристалла",
        _ => e == FactoryOre ? "залежь новичка" : "залежь железа",
    };

    internal static bool Any<T>(List<T> things, float lo, float hi, float half) where T : Entity => !Off(things, 0, 0, lo, hi, half);

    /// <summary>Text for the log: what takes a side's ground between two distances.</summary>
    string WhyNoCrystal(int side, float lo, float hi, float ring) => string.Join("; ",
        ReasonRuns(lo + Rock.HALF, hi - Rock.HALF, d => CrystalWhy(Maths.Round(d * side), ring, Rock.HALF))
            .Select(run => $"{Whole(run.from * side)}…{Whole(run.to * side)} {run.why}"));

    /// <summary>Joins neighbouring places with one reason into stretches; each ends where the next one begins.</summary>
    static List<(float from, float to, string why)> ReasonRuns(float first, float last, Func<float, string> reason)
    {
        var runs = new List<(float from, float to, string why)>();
        string before = null;
        float start = first;
        // Runs one step past last, where the reason is null, to close the final stretch. With
        // steps of 10 from 0 to 25 and reasons A, A, B, the result is 0…20 A and 20…30 B, so the
        // end can lie beyond last. If first exceeds last, the list stays empty.
        for (float d = first; d <= last + DEPOSIT_STEP; d += DEPOSIT_STEP)
        {
            string why = d <= last ? reason(d) : null;
            if (why == before) continue;
            // At the first sample before is still null, so there is no stretch to close yet.
            if (before != null) runs.Add((start, d, before));
            (before, start) = (why, d);
        }
        return runs;
    }
}
