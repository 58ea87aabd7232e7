using static Tarnwel.World;

namespace Tarnwel;

/// <summary>
/// Broken robots that a new party finds: builders and miners right beside the base, repairmen in front of the first cave.
/// </summary>
sealed class BaseWrecks(World w)
{
    /// <summary>Minimum pixels from the map's middle to a repairman's wreck.</summary>
    const float REPAIRMAN_FROM = 1250;

    /// <summary>Pixels between two places that are tried.</summary>
    const float WRECK_STEP = 4;

    /// <summary>Half the width of the ground on which pods land.</summary>
    const float POD_HALF = 30;

    /// <summary>Lays the wrecks of repairmen, near the first caves.</summary>
    public void SpawnWrecks()
    {
        LayRepairWreck();
        if (w.simLog)
            Log.Info("wrecks: " + string.Join(", ", w.Wrecks.Where(static wreck => wreck.Lives())
                .Select(static wreck => $"{wreck.Job}@{Whole(wreck.X)}{(Math.Abs(wreck.X) > CAVE_X ? "(за пещерой)" : "")}")));
    }

    /// <summary>Lays all wrecks of repairmen: as far out as the first cave allows, on both sides in turn.</summary>
    void LayRepairWreck()
    {
        int side = SharedRandom.Side;
        for (int toLay = Maths.RoundInt(GameConfig.I.robots.wreckRepairs); toLay > 0; toLay--, side = -side)
        {
            float x = RepairWreckSpot(side);
            if (float.IsNaN(x)) x = RepairWreckSpot(-side);
            if (float.IsNaN(x))
            {
                Log.Error("Разметчик: обломку ремонтника нет места в первой Константе");
                continue;
            }
            w.LayWreck(x, Robot.Role.Repairman);
            Log.Info($"Разметчик: обломок ремонтника@{Whole(x)}");
        }
    }

    float RepairWreckSpot(int side)
    {
        float half = Wreck.HalfFor(Robot.Role.Repairman);
        for (float d = MathF.Floor(CaveAt(1) - CaveRing - half); d >= REPAIRMAN_FROM; d -= WRECK_STEP)
            if (w.GroundFree(d * side, gap: 0, half)) return d * side;
        return float.NaN;
    }

    /// <summary>Lays the wrecks of builders and miners, beside the headquarters.</summary>
    public void LayBaseWrecks()
    {
        var cfg = GameConfig.I.robots;
        if (cfg.wreckBase < 0.5f || !w.Hq.Lives() || Tutorial) return;
        var taken = w.LayoutKeys().ConvertAll(static key => (key.SpanLo, key.SpanHi));
        string line = "Разметчик: обломки у базы:";
        int minerSide = -SharedRandom.Side;
        int builders = Maths.RoundInt(cfg.wreckBuilders), miners = Maths.RoundInt(cfg.wreckMiners);
        for (int i = 0; i < Math.Max(builders, miners); i++, minerSide = -minerSide)
        {
            if (i < builders) line += LayOne(Robot.Role.Builder, -minerSide, taken);
            if (i < miners) line += LayOne(Robot.Role.Miner, minerSide, taken);
        }
        Log.Info(line);
    }

    /// <summary>Lays a wreck beside the base. Returns the text about it for the log.</summary>
    string LayOne(Robot.Role job, int side, List<(float lo, float hi)> taken)
    {
        string name = job == Robot.Role.Builder ? " строитель" : " шахтёр";
        float half = Wreck.HalfFor(job);
        // Wrecks keep out of the way of landing pods and resting camels, unless that would put them on the other side.
        List<(float lo, float hi)> busy = [.. taken, SpanAround(ShuttleDrop.LandingBeside(w, w.Hq.X), POD_HALF)];
        if (w.Caravan.Lives()) busy.Add(w.Caravan.RestSpan);
        float x = SpotOn(side);
        if (float.IsNaN(x)) x = SpotOn(-side);
        if (float.IsNaN(x)) return name + " (не влез)";
        var wreck = w.LayWreck(x, job);
        // On the ground of resting camels it may lie right under the mast of one.
        x = wreck.X = w.ClearOfMasts(wreck);
        taken.Add(SpanAround(x, half));
        return $"{name}@{Whole(x)} {SideWord(x < w.Hq.X ? -1 : 1)}";

        float SpotOn(int way) =>
            BaseWreckSpot(way, half, busy) is var spot and not float.NaN ? spot : BaseWreckSpot(way, half, taken);
    }

    /// <summary>
    /// Finds a place for a wreck from the base outwards, past everything that is in the way; NaN if that leads beyond the base.
    /// </summary>
    float BaseWreckSpot(int side, float half, List<(float lo, float hi)> taken)
    {
        float room = half + Math.Max(0, GameConfig.I.robots.wreckBaseGap), x = w.Hq.X;
        while (true)
        {
            float next = x;
            foreach (var (lo, hi) in taken)
                if (Touches(lo, hi, x, room)) next = side > 0 ? Math.Max(next, hi + room) : Math.Min(next, lo - room);
            if (next == x) break;
            x = next;
        }
        if (Math.Abs(x - w.Hq.X) + half > BaseZoneReach(side)) return float.NaN;
        return side > 0 ? MathF.Ceiling(x) : MathF.Floor(x);
    }

    /// <summary>
    /// Pixels from the headquarters within which wrecks may lie: up to the first wall, or BaseWreckReach if that is more.
    /// </summary>
    float BaseZoneReach(int side)
    {
        float[] walls = WallSlots(side);
        return walls.Length == 0 ? BaseWreckReach
            : Math.Max(BaseWreckReach, Math.Abs(WallSpot(walls[0] * side) - w.Hq.X) - WALL_HALF - CLEARANCE);
    }
}
