/*
 * Adds up game time and, every SIM_GAP seconds, logs one line for the whole world, followed by
 * lines for the second walker, drone, factory, turrets, orbs and eclipse where they exist. The run
 * can end only right after such a report.
 */
namespace Tarnwel;

// An unattended run logs the state of its world again and again, and ends by itself.
public partial class World
{
    /// <summary>Game seconds between two reports.</summary>
    const float SIM_GAP = 5;

    /// <summary>Game seconds since the reports began, and at which the next one is due.</summary>
    float simT, simNext;

    void SimReport(float delta)
    {
        simT += delta;
        // Runs on every call, before the early return, so the two-player tests aren't tied to the
        // report's rhythm.
        CoopDieTick(simT);
        if (simT < simNext) return;
        // Adding to the due time, not to simT, keeps the reports from drifting; after one long
        // step, the following calls catch up.
        simNext += SIM_GAP;
        Log.Info(SimLine());
        if (SecondWalker.Alive() is { } second)
            Log.Info($"второй={second.Status}@{second.X:F0}{(TitanField.SeatIn(1) ? " в Титане" : "")}");
        if (Drone.Lives()) Log.Info("drone=" + Drone.Report());
        if (Factory.Lives()) Log.Info("factory=" + Factory.Report());
        foreach (var turret in Turrets.Where(t => t.Lives())) Log.Info(turret.Report());
        foreach (var orb in Orbs.Where(o => o.Lives())) Log.Info(orb.Report());
        if (Eclipse.Lives()) Log.Info(Eclipse.Report(LightCore.GlobalNow));
        // Checked only on a report: with simLength 12, the program ends at about 15 seconds.
        if (simT >= simLength) App.Quit();
    }

    string SimLine()
    {
        var roles = Robots.Where(r => r.Lives()).CountBy(r => (int)r.Job).OrderBy(role => role.Key)
            .Select(r => $"{r.Key}: {r.Value}");
        // Empty, unordered places are left out. The +1 keeps the side's sign for slot 0: a left
        // wall in slot 1 with level 2, 50 hit points and an order reads "-2:2/50+".
        var walls = Walls.Where(w => w.Lives() && (w.Level > 0 || w.Pending || w.Ruined))
            .Select(w => $"{w.Side * (w.Slot + 1)}:{w.Level}/{w.Hp}{(w.Pending ? "+" : "")}{(w.Ruined ? "~" + w.Ruin : "")}");
        float ore = Rocks.Sum(rock => rock.Lives() ? rock.ChargeLeft : 0);
        // Whatever isn't alive becomes null here, so the line below prints 0 or nothing for it
        // instead of failing.
        var (me, station, herds) = (hero.Alive(), Station.Alive(), Fauna.Alive());
        return $"t={(int)simT,3} sol={Day} {(IsNight ? 'N' : 'D')} energy={me?.Energy ?? 0:F1} base={station?.Energy ?? 0:F1} " +
            $"ore={ore:F1} enemies={Enemies.Count} robots={{ {string.Join(", ", roles)} }} walls={string.Join(',', walls)} " +
            $"fired={ShotsFired} hits={Hits} hero={me?.Status}@{me?.X ?? 0:F0} " +
            $"herd={herds?.Report()} forest={herds?.WoodsReport()} dunes={herds?.DunesReport()} " +
            $"ruin={Hq.Alive()?.Ruin ?? 0:F2}/{Factory.Alive()?.Ruin ?? 0:F2}/{station?.Ruin ?? 0:F2} " +
            $"vapor={Vapors}+{VaporSparks} tree={TreeReport()} piles={IronPile.Report(me?.X ?? 0)} {weather.Alive()?.Report()}";
    }

    /// <summary>Describes the tree's state in one line.</summary>
    public string TreeReport()
    {
        if (Tree.Alive() is not { } tree) return "-";
        var plinth = tree.Plinth.Alive();
        // Level 2 with three cracks and shards reads "D2c3!".
        string dome = $"D{tree.DomeLevel}{(tree.Cracks > 0 ? "c" + tree.Cracks : "")}{(tree.Shards ? "!" : "")}";
        // Without a plinth the comparison with null is false, so the payment is left out, as it is
        // when nothing is wanted.
        string pay = plinth?.Want > 0 ? $"/pay{plinth.Paying:F0}of{plinth.Want:F0}" : "";
        return $"{tree.At}/L{tree.Level}/{dome}/e{tree.Energy:F1}{pay}/fix{plinth?.Fixed ?? 0:F2}x{plinth?.Fixers ?? 0}";
    }
}
