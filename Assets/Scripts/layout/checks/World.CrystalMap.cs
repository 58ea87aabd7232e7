using System.Globalization;

namespace Tarnwel;

// Where crystal lies and why not elsewhere, for the log and the planner's screen.
public sealed partial class World
{
    /// <summary>Pixels from ore within which crystal touches it.</summary>
    const float BESIDE_ORE = 47;

    /// <summary>Width of a vein of crystal in pixels.</summary>
    const float VEIN = 44;

    /// <summary>Divides the whole ground into stretches, each with what takes it. For the layer see CrystalWhy.</summary>
    public List<(float lo, float hi, string why)> CrystalMap(int layer)
    {
        var map = new List<(float lo, float hi, string why)>();
        EachConst((side, lo, hi) =>
        {
            foreach (var (from, to, why) in ReasonRuns(lo, hi, d => CrystalWhy(Maths.Round(d * side), CocoonRing, 0, layer)))
                if (layer == 0 || why != FREE) map.Add((Math.Min(from * side, to * side), Math.Max(from * side, to * side), why));
        });
        return map;
    }

    /// <summary>Ground that refuses crystal although nothing is known to take it.</summary>
    public List<(float lo, float hi)> InspectorMisses()
    {
        var misses = new List<(float lo, float hi)>();
        EachConst((side, lo, hi) =>
        {
            var runs = ReasonRuns(lo + Rock.HALF, hi - Rock.HALF, d => CrystalWhy(Maths.Round(d * side), CocoonRing, Rock.HALF));
            foreach (var (from, to, why) in runs)
                if (why == UNKNOWN) misses.Add((Math.Min(from * side, to * side), Math.Max(from * side, to * side)));
        });
        return misses;
    }

    void EachConst(Action<int, float, float> look)
    {
        for (int side = -1; side <= 1; side += 2)
            for (int k = 0; k <= CaveCount; k++)
            {
                var (lo, hi) = ConstBand(side, k);
                look(side, lo, hi);
            }
    }

    public void LogCrystals(int wanted)
    {
        float[] veins = [.. Veins().Order()];
        int touching = veins.Count(x => OreNodes.Exists(ore => ore.Lives() && Math.Abs(ore.X - x) <= BESIDE_ORE));
        float narrowest = float.PositiveInfinity;
        for (int i = 1; i < veins.Length; i++) narrowest = Math.Min(narrowest, veins[i] - veins[i - 1] - VEIN);
        string gap = float.IsFinite(narrowest) ? Maths.RoundInt(narrowest).ToString(CultureInfo.InvariantCulture) + " пикс" : "—";
        Log.Info($"Разметчик: кристалл — жил {veins.Length} из {wanted}, " +
            $"жила новичка {(StarterRock != null ? "есть" : "НЕТ")}, " +
            $"вплотную к железу {touching}, самый узкий просвет между жилами кристалла {gap}");
    }

    /// <summary>World x of every vein of crystal but a new player's first one.</summary>
    IEnumerable<float> Veins() => Rocks.Where(static rock => rock.Lives() && !rock.Starter).Select(static rock => rock.X);

    /// <summary>Text for the log: how far a new player's first crystal lies from the next one.</summary>
    public string StarterGap()
    {
        if (Rocks.FindLast(static rock => rock.Lives() && rock.Starter) is not { } first) return "";
        float gap = Veins().Select(x => Math.Abs(x - first.X)).DefaultIfEmpty(float.PositiveInfinity).Min();
        return $", жила новичка@{Whole(first.X)} — до жилы кристалла {(float.IsFinite(gap) ? Whole(gap) : "—")}";
    }
}
