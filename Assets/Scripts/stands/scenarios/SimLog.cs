namespace Tarnwel;

/// <summary>An unattended run logs the state of its world again and again, and ends by itself.</summary>
sealed class SimLog(World w)
{
    /// <summary>Game seconds between two reports.</summary>
    const float SIM_GAP = 5;

    /// <summary>Game seconds since the reports began, and at which the next one is due.</summary>
    float simT, simNext;

    public void SimReport(float delta)
    {
        simT += delta;
        if (simT < simNext) return;
        simNext += SIM_GAP;
        Log.Info(Line());
        if (w.SecondWalker.Alive() is { } second)
            Log.Info($"второй={second.Status}@{second.X:F0}{(TitanField.SeatIn(1) ? " в Титане" : "")}");
        if (w.Drone.Lives()) Log.Info("drone=" + w.Drone.Report());
        if (w.Factory.Lives()) Log.Info("factory=" + w.Factory.Report());
        foreach (var turret in w.Turrets.Where(t => t.Lives())) Log.Info(turret.Report());
        foreach (var orb in w.Orbs.Where(o => o.Lives())) Log.Info(orb.Report());
        if (w.Eclipse.Lives()) Log.Info(w.Eclipse.Report(LightCore.GlobalNow));
        if (simT >= w.simLength) App.Quit();
    }

    string Line()
    {
        var roles = w.Robots.Where(r => r.Lives()).CountBy(r => (int)r.Job).OrderBy(role => role.Key)
            .Select(r => $"{r.Key}: {r.Value}");
        // "-2:1/40+" is the second wall on the left: its tier, its hit points, and + while the next tier is ordered; ~ for a ruin.
        var walls = w.Walls.Where(wall => wall.Lives() && (wall.Level > 0 || wall.Pending || wall.Ruined)).Select(wall =>
            $"{wall.Side * (wall.Slot + 1)}:{wall.Level}/{wall.Hp}" +
            $"{(wall.Pending ? "+" : "")}{(wall.Ruined ? "~" + wall.Ruin : "")}");
        // Grams of energy; the report calls them ore.
        float crystal = w.Rocks.Sum(rock => rock.Lives() ? rock.ChargeLeft : 0);
        var (me, station, herds) = (w.hero.Alive(), w.Station.Alive(), w.fauna.Alive());
        return $"t={(int)simT,3} sol={w.Day} {(w.IsNight ? 'N' : 'D')} energy={me?.Energy ?? 0:F1} " +
            $"base={station?.Energy ?? 0:F1} " +
            $"ore={crystal:F1} enemies={w.Enemies.Count} robots={{ {string.Join(", ", roles)} }} walls={string.Join(',', walls)} " +
            $"fired={w.ShotsFired} hits={w.Hits} hero={me?.Status}@{me?.X ?? 0:F0} " +
            $"herd={herds?.Report()} forest={herds?.WoodsReport()} dunes={herds?.DunesReport()} " +
            $"ruin={w.Hq.Alive()?.Ruin ?? 0:F2}/{w.Factory.Alive()?.Ruin ?? 0:F2}/{station?.Ruin ?? 0:F2} " +
            $"vapor={w.Vapors}+{w.VaporSparks} tree={TreeReport()} piles={IronPile.Report(me?.X ?? 0)} " +
            $"{w.weather.Alive()?.Report()}";
    }

    /// <summary>
    /// The tree in short: its stage; L level; D the dome's level, c its cracks, and ! for shards; e energy; what has been paid
    /// of what it asks for; fix: the share of its plinth that is repaired, x the robots at that work.
    /// </summary>
    public string TreeReport()
    {
        if (w.Tree.Alive() is not { } tree) return "-";
        var plinth = tree.Plinth.Alive();
        string dome = $"D{tree.DomeLevel}{(tree.Cracks > 0 ? "c" + tree.Cracks : "")}{(tree.Shards ? "!" : "")}";
        string pay = plinth?.Want > 0 ? $"/pay{plinth.Paying:F0}of{plinth.Want:F0}" : "";
        return $"{tree.At}/L{tree.Level}/{dome}/e{tree.Energy:F1}{pay}/fix{plinth?.Fixed ?? 0:F2}x{plinth?.Fixers ?? 0}";
    }
}
