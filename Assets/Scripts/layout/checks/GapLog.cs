/*
 * Gathers the span of ground that each thing takes, sorts the spans by left edge and measures the
 * gap between each one and the next. TakenGround builds that list anew from the world on each run,
 * LogGaps walks it, and MayTouch excuses pairs that are allowed to stand close. A gap below
 * CLEARANCE that isn't excused gives a warning, and a summary line ends the run. The world is only
 * read, so the result tells of what stands at the time of the call.
 */
using System.Globalization;
using static Tarnwel.World;

namespace Tarnwel;

/// <summary>For simulations: measures the empty ground between the deposits, wrecks, buildings and caves of a new world.</summary>
sealed class GapLog(World w)
{
    const string WALL_NAME = "стена", TURRET_NAME = "турель", WRECK_NAME = "обломок", BASE_NAME = "база";

    /// <param name="Apart">Half the width of a thing that may lie in a heap, where things touch; 0 for others.</param>
    record struct GroundTaken(float Lo, float Hi, string Name, float Apart = 0)
    {
        public readonly float Middle => (Lo + Hi) / 2;
        public readonly bool Is(string name) => Name == name;
    }

    public void LogGaps()
    {
        GroundTaken[] things = [.. TakenGround().OrderBy(static thing => thing.Lo)];
        float narrowest = float.PositiveInfinity;
        string pair = "";
        int violations = 0;
        for (int i = 1; i < things.Length; i++)
        {
            var (a, b) = (things[i - 1], things[i]);
            // Negative when the two overlap: a ending at 120 and b starting at 110 give −10.
            float gap = b.Lo - a.Hi;
            // Excused pairs drop out before the minimum is taken, so the summary tells the
            // narrowest gap among pairs that must keep their distance.
            if (MayTouch(a, b, gap)) continue;
            if (gap < narrowest) (narrowest, pair) = (gap, $"{a.Name} — {b.Name}");
            if (gap >= CLEARANCE) continue;
            violations++;
            Log.Warn(string.Create(CultureInfo.InvariantCulture,
                $"Расстановка: {a.Name} ({a.Hi:F0}) и {b.Name} ({b.Lo:F0}) — просвет {gap:F0} пикс"));
        }
        Log.Info(string.Create(CultureInfo.InvariantCulture,
            $"Расстановка: вещей {things.Length}, самый узкий просвет {narrowest:F0} пикс ({pair}), нарушений {violations}"));
    }

    /// <summary>Whether two neighbours may stand closer to each other than other things.</summary>
    bool MayTouch(GroundTaken a, GroundTaken b, float gap)
    {
        // A turret stands right in front of its wall.
        bool turretAtWall = a.Is(WALL_NAME) && b.Is(TURRET_NAME) || a.Is(TURRET_NAME) && b.Is(WALL_NAME);
        // A turret that touches or overlaps its wall isn't excused: both have an Apart of 0, so
        // the heap test below fails too.
        if (turretAtWall && gap > 0) return true;

        // Wrecks lie close together around the base.
        bool wreckAtBase = a.Is(WRECK_NAME) && (b.Is(WRECK_NAME) || b.Is(BASE_NAME)) || a.Is(BASE_NAME) && b.Is(WRECK_NAME);
        if (wreckAtBase && w.NearBase(a.Middle) && w.NearBase(b.Middle) && gap >= 0) return true;

        // Crystals and ore may lie in a heap.
        return a.Apart > 0 && b.Apart > 0 && b.Middle - a.Middle >= a.Apart + b.Apart;
    }

    List<GroundTaken> TakenGround()
    {
        var things = new List<GroundTaken>();
        // Only rocks and ore pass an Apart, so the heap rule covers these two, also mixed. With 10
        // and 12, middles at least 22 apart are accepted even where the spans overlap.
        Add(w.Rocks, "жила кристалла", static _ => Rock.HALF, ROCK_HEAP_HALF);
        Add(w.OreNodes, "залежь железа", static _ => OreNode.HALF, ORE_HEAP_HALF);
        Add(w.Wrecks, WRECK_NAME, static wreck => Wreck.HalfFor(wreck.Job));
        Add(w.Walls, WALL_NAME, static _ => WALL_HALF);
        Add(w.Satellites, "спутник", static _ => Satellite.HALF);
        Add(w.Cocoons, "кокон", static _ => COCOON_HALF);
        Add(w.Turrets, TURRET_NAME, static _ => TURRET_HALF);
        Add(w.Labs, "лаборатория", static _ => TurretLab.HALF);
        Add(w.Orbs.FindAll(static orb => orb.Lives() && orb.Afield), "шар", static _ => ORB_HALF);
        if (w.Plinth.Lives()) things.Add(new(w.Plinth.SpanLeft, w.Plinth.SpanRight, "постамент"));
        things.Add(new(BASE_LO, BASE_HI, BASE_NAME));
        things.Add(new(STATION_X - STATION_HALF, STATION_X + STATION_HALF, "станция"));
        things.Add(new(ConveyorLeft, FACTORY_X + FACTORY_RIGHT, "завод"));
        // CaveAt gives a distance that side mirrors: 1000 with a half width of 50 takes −1050…−950
        // and 950…1050.
        for (int k = 1; k <= CaveCount; k++)
            for (int side = -1; side <= 1; side += 2)
                things.Add(new(CaveAt(k) * side - CAVE_HALF, CaveAt(k) * side + CAVE_HALF, "пещера"));
        return things;

        void Add<T>(List<T> all, string name, Func<T, float> half, float apart = 0) where T : Entity
        {
            foreach (var thing in all)
                if (thing.Lives()) things.Add(new(thing.X - half(thing), thing.X + half(thing), name, apart));
        }
    }
}
