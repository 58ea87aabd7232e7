using System.Globalization;
using static Tarnwel.World;

namespace Tarnwel;

/// <summary>
/// Where crystal lies and why not elsewhere, for the log and the planner's screen. Some other things, such as pets' traps, also
/// stand only where crystal could lie.
/// </summary>
sealed class CrystalReasons(World w)
{
    /// <summary>Pixels between the middles of crystal and ore up to which they count as touching.</summary>
    const float BESIDE_ORE = Rock.HALF + OreNode.HALF + 1;

    /// <summary>
    /// Width of a vein in pixels, by which the log reckons the gaps between veins. The rock itself is a little wider
    /// (<see cref="Rock.HALF"/>), but neighbours in a heap may overlap.
    /// </summary>
    const float VEIN = 44;

    public const string FREE = "свободно", UNKNOWN = "прочее", TURRET_STOP = "стоянка турели";
    const string TITAN_PART = "обломок Титана";

    /// <summary>
    /// Divides the ground into stretches, each with what takes it. For the layer see CrystalWhy. Only layer 0 lists FREE ground,
    /// on which things that may move can still lie.
    /// </summary>
    public List<(float lo, float hi, string why)> CrystalMap(int layer)
    {
        var map = new List<(float lo, float hi, string why)>();
        EachStretch((side, lo, hi) =>
        {
            string Why(float d) => CrystalWhy(Maths.Round(d * side), CocoonRing, half: 0, layer);
            foreach (var (from, to, why) in ReasonRuns(lo, hi, Why))
                if (layer == 0 || why != FREE) map.Add((Math.Min(from * side, to * side), Math.Max(from * side, to * side), why));
        });
        return map;
    }

    /// <summary>
    /// Returns stretches of the world that refuse crystal although CrystalWhy can't name what takes them: the inspector on the
    /// planner's screen has no text for them.
    /// </summary>
    public List<(float lo, float hi)> InspectorMisses()
    {
        var misses = new List<(float lo, float hi)>();
        EachStretch((side, lo, hi) =>
        {
            var runs = ReasonRuns(lo + Rock.HALF, hi - Rock.HALF, d => CrystalWhy(Maths.Round(d * side), CocoonRing, Rock.HALF));
            foreach (var (from, to, why) in runs)
                if (why == UNKNOWN) misses.Add((Math.Min(from * side, to * side), Math.Max(from * side, to * side)));
        });
        return misses;
    }

    /// <summary>Looks at each stretch between base, caves and the map's ends; lo and hi are distances from the base.</summary>
    void EachStretch(Action<int, float, float> look)
    {
        for (int side = -1; side <= 1; side += 2)
            for (int k = 0; k <= CaveCount; k++)
            {
                var (lo, hi) = w.ConstBand(side, k);
                look(side, lo, hi);
            }
    }

    /// <param name="wanted">Number of veins that the world was to have.</param>
    public void LogCrystals(int wanted)
    {
        float[] veins = [.. Veins().Order()];
        int touching = veins.Count(x => w.OreNodes.Exists(ore => ore.Lives() && Math.Abs(ore.X - x) <= BESIDE_ORE));
        float narrowest = float.PositiveInfinity;
        for (int i = 1; i < veins.Length; i++) narrowest = Math.Min(narrowest, veins[i] - veins[i - 1] - VEIN);
        string gap = float.IsFinite(narrowest) ? Maths.RoundInt(narrowest).ToString(CultureInfo.InvariantCulture) + " пикс" : "—";
        Log.Info($"Разметчик: кристалл — жил {veins.Length} из {wanted}, " +
            $"жила новичка {(w.StarterRock != null ? "есть" : "НЕТ")}, " +
            $"вплотную к железу {touching}, самый узкий просвет между жилами кристалла {gap}");
    }

    /// <summary>World x of every vein of crystal but a new player's first one.</summary>
    IEnumerable<float> Veins() => w.Rocks.Where(static rock => rock.Lives() && !rock.Starter).Select(static rock => rock.X);

    /// <summary>Text for the log: pixels from the middle of a new player's first crystal to that of the next one.</summary>
    public string StarterGap()
    {
        if (w.Rocks.FindLast(static rock => rock.Lives() && rock.Starter) is not { } first) return "";
        float gap = Veins().Select(x => Math.Abs(x - first.X)).DefaultIfEmpty(float.PositiveInfinity).Min();
        return $", жила новичка@{Whole(first.X)} — до жилы кристалла {(float.IsFinite(gap) ? Whole(gap) : "—")}";
    }

    /// <summary>
    /// Names what takes the ground at x; FREE if nothing does, UNKNOWN if the ground is refused for a reason without a name.
    /// Layer 0 counts only what never moves, 1 only what may, −1 both.
    /// </summary>
    /// <param name="ring">Pixels from a cave within which the ground is kept for cocoons.</param>
    /// <param name="half">Half the width of what is to stand at x; 0 for the bare point.</param>
    public string CrystalWhy(float x, float ring, float half, int layer = -1)
    {
        float lo = x - half - CLEARANCE, hi = x + half + CLEARANCE;
        if (layer != 1 && (WhyFixed(x, ring, half, lo, hi) ?? WhyBase(lo, hi)) is { } still) return still;
        if (layer == 0) return FREE;
        if ((WhyReserved(x, half, lo, hi) ?? WhyLoose(lo, hi)) is { } loose) return loose;
        return layer == 1 || w.GroundFree(x, gap: 0, half) ? FREE : UNKNOWN;
    }

    /// <summary>
    /// Names what takes the ground from lo to hi; null if nothing does. WhyFixed and WhyBase know what never moves, WhyReserved
    /// the movable things for which ground is reserved, and WhyLoose those that just lie there.
    /// </summary>
    string WhyFixed(float x, float ring, float half, float lo, float hi)
    {
        if (!float.IsNaN(PenLo) && lo < PenHi && hi > PenLo) return "загон обучения";
        if (OnStrait(lo - BIG_GAP, hi + BIG_GAP)) return "пролив";
        foreach (var span in w.keySpans)
            if (lo < span.hi && hi > span.lo && w.Holds(span) && KeyName(span.owner, NearShaft(x, half)) is { } name) return name;
        if (ToCave(x) < OFF_CAVE || TouchesCave(lo, hi)) return "пещера";
        if (ToCave(x) < ring) return "кольцо коконов";
        if (AnyTouches(w.Turrets, lo, hi, TURRET_HALF)) return "турель";
        if (AnyTouches(w.Labs, lo, hi, TurretLab.HALF)) return "лаборатория";
        for (int side = -1; side <= 1; side += 2)
            foreach (float slot in WallSlots(side))
            {
                if (Touches(lo, hi, WallSpot(slot * side), WALL_HALF)) return "стена";
                if (Touches(lo, hi, TurretStop(slot, side), TURRET_HALF)) return TURRET_STOP;
            }
        return TouchesWallField(lo, hi) ? "между стеной и турелью" : null;
    }

    string WhyBase(float lo, float hi)
    {
        if (lo < BASE_HI && hi > BASE_LO) return "главная база";
        if (lo < w.StationHi() && hi > w.StationLo()) return "станция подзарядки";
        if (w.TouchesCamels(lo, hi)) return "место верблюдов";
        if (lo < FACTORY_X + FACTORY_RIGHT && hi > ConveyorLeft) return "робозавод";
        foreach (var annex in w.Annexes)
            if (annex.Lives() && lo < annex.SpanRight && hi > annex.SpanLeft) return "пристройка";
        return w.Plinth is { } plinth && plinth.Lives() && lo < plinth.SpanRight && hi > plinth.SpanLeft ? "постамент" : null;
    }

    static bool NearShaft(float x, float half) => Math.Abs(x - TitanShaftX) <= half + SHAFT_HALF + CLEARANCE;

    /// <summary>
    /// Names the owner of reserved ground; null for what can move: deposits, acid plants, and the titan's parts, for which the
    /// world itself reserves ground.
    /// </summary>
    string KeyName(object owner, bool nearShaft) => owner switch
    {
        Rock or OreNode or IronPile or AcidPlant => null,
        World => nearShaft ? "шахта Титана" : null,
        Derelict => "вход в кабину",
        Forest => "вход в лес",
        Glassworks => KeyWindows.RIDDLE,
        _ => Layout.Find(owner.GetType())?.Title is { Length: > 0 } title ? title : owner.GetType().Name,
    };

    string WhyReserved(float x, float half, float lo, float hi)
    {
        foreach (var span in w.keySpans)
        {
            if (lo >= span.hi || hi <= span.lo || !w.Holds(span)) continue;
            string name = span.owner switch
            {
                Rock or OreNode => DepositName((Entity)span.owner),
                IronPile pile => pile.Renews ? "большая куча железа" : "ветровая куча",
                AcidPlant => "кислотный плод",
                World when !NearShaft(x, half) => TITAN_PART,
                _ => null,
            };
            if (name != null) return name;
        }
        return null;
    }

    string WhyLoose(float lo, float hi)
    {
        foreach (var rock in w.Rocks)
            if (rock.Lives() && Touches(lo, hi, rock.X, Rock.HALF)) return DepositName(rock);
        foreach (var ore in w.OreNodes)
            if (ore.Lives() && Touches(lo, hi, ore.X, OreNode.HALF)) return DepositName(ore);
        foreach (var wreck in w.Wrecks)
            if (wreck.Lives() && Touches(lo, hi, wreck.X, Wreck.HalfFor(wreck.Job))) return "обломок";
        foreach (var part in TitanWreckPart.All)
            if (part.Lives() && Touches(lo, hi, part.X, part.Half)) return TITAN_PART;
        if (AnyTouches(w.Cocoons, lo, hi, COCOON_HALF)) return "кокон";
        foreach (var orb in w.Orbs)
            if (orb.Lives() && orb.Afield && Touches(lo, hi, orb.X, ORB_HALF)) return "шар";
        return AnyTouches(w.Satellites, lo, hi, Satellite.HALF) ? "спутник" : null;
    }

    string DepositName(Entity e) => e switch
    {
        Rock { Starter: true } => "жила новичка",
        Rock => "жила кристалла",
        _ => e == w.FactoryOre ? "залежь новичка" : "залежь железа",
    };

    /// <summary>Whether one of the things touches the stretch from lo to hi.</summary>
    /// <param name="half">Half the width of a thing.</param>
    public static bool AnyTouches<T>(List<T> things, float lo, float hi, float half) where T : Entity =>
        things.Exists(thing => thing.Lives() && Touches(lo, hi, thing.X, half));

    /// <summary>Text for the log: what takes a side's ground between two distances.</summary>
    public string WhyNoCrystal(int side, float lo, float hi, float ring) => string.Join("; ",
        ReasonRuns(lo + Rock.HALF, hi - Rock.HALF, d => CrystalWhy(Maths.Round(d * side), ring, Rock.HALF))
            .Select(run => $"{Whole(run.from * side)}…{Whole(run.to * side)} {run.why}"));

    /// <summary>Joins neighbouring places with one reason into stretches; each ends where the next one begins.</summary>
    static List<(float from, float to, string why)> ReasonRuns(float first, float last, Func<float, string> reason)
    {
        var runs = new List<(float from, float to, string why)>();
        string before = null;
        float start = first;
        for (float d = first; d <= last + DEPOSIT_STEP; d += DEPOSIT_STEP)
        {
            string why = d <= last ? reason(d) : null;
            if (why == before) continue;
            if (before != null) runs.Add((start, d, before));
            (before, start) = (why, d);
        }
        return runs;
    }
}
