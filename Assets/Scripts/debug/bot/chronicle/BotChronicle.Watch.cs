namespace Tarnwel;

// Watches the game in every frame and notes what has changed.
public sealed partial class BotChronicle
{
    /// <summary>Game seconds between two samples of the timeline.</summary>
    const float SAMPLE_GAP = 5;

    // State in the last frame: what differs from it now is noted.
    readonly Dictionary<Wall, int> wallLevels = [];
    Protagonist.Life lastLife;
    bool wasBoosting, wasLocked;

    /// <summary>Game seconds until the next sample.</summary>
    float sampleT;

    /// <summary>The last sol in which Tick wrote the report.</summary>
    int flushedSol;

    /// <summary>Figures of the present night; null by day.</summary>
    NightStat night;

    /// <param name="t">Game seconds since the program's start.</param>
    /// <param name="doing">What the bot does now, in words for the report.</param>
    public void Tick(World w, float t, string doing)
    {
        var hero = w.Protagonist.Alive();
        if (hero != null) CountBoosts(hero);
        CheckGoals(w, t);
        if (hero != null) WatchLife(w, hero);
        WatchWalls(w);
        WatchNight(w, hero?.Energy ?? 0);
        if ((sampleT -= Time.Delta) <= 0) TakeSample(w, t, doing);
        if (w.Day == flushedSol) return;
        flushedSol = w.Day;
        Write();
    }

    void CountBoosts(Protagonist hero)
    {
        if (hero.Boosting && !wasBoosting) R.boostPresses++;
        if (hero.BoostLocked && !wasLocked) R.overheats++;
        (wasBoosting, wasLocked) = (hero.Boosting, hero.BoostLocked);
    }

    void WatchLife(World w, Protagonist hero)
    {
        if (hero.Status == lastLife) return;
        if (hero.Status == Protagonist.Life.Whole)
        {
            if (Respawn.I.Lives() || Respawn.HeroAway || ShuttleDrop.Active)
                Event("respawn", "погиб — новое тело спускается, запасных осталось " + w.SpareBodies, hero.X);
            else Event("hero_back", "база собрала героя заново", hero.X);
        }
        else if (lastLife == Protagonist.Life.Whole && hero.Status == Protagonist.Life.Falling)
        {
            Event("hero_fell", "машина упала: бак пуст и удар", hero.X);
            night?.heroFell = true;
        }
        lastLife = hero.Status;
    }

    void WatchWalls(World w)
    {
        foreach (var wall in w.Walls)
        {
            if (!wall.Lives()) continue;
            int level = wall.Solid ? wall.Level : 0;
            if (wallLevels.TryGetValue(wall, out int was) && was != level)
            {
                string text = $"стена {(wall.Side < 0 ? '−' : '+')}{wall.Slot + 1}: уровень {was} → {level}";
                Event(level < was ? "wall_fell" : "wall_up", text, wall.X);
            }
            wallLevels[wall] = level;
        }
    }

    void WatchNight(World w, float energy)
    {
        if (!w.IsNight)
        {
            night?.wallsAfter = SolidWalls(w);
            night = null;
            return;
        }
        if (night == null)
            R.nights.Add(night = new() { sol = w.Day, blood = w.BloodNight, wallsBefore = SolidWalls(w), energyMin = energy });
        night.peakEnemies = Math.Max(night.peakEnemies, Count(w.Enemies));
        night.energyMin = Math.Min(night.energyMin, energy);
    }

    void TakeSample(World w, float t, string doing)
    {
        sampleT = SAMPLE_GAP;
        R.timeline.Add(new()
        {
            t = t, sol = w.Day, night = w.IsNight, energy = w.Protagonist.Alive()?.Energy ?? 0, x = HeroX,
            walls = SolidWalls(w), wallLevels = w.Walls.Sum(wall => wall.Lives() && wall.Solid ? wall.Level : 0),
            robots = Count(w.Robots), soldiers = Count(w, Robot.Role.Gunner), enemies = Count(w.Enemies),
            turrets = Count(w.Turrets, turret => turret.Armed), tur = TurretStages(w),
            station = w.Station.Alive()?.Energy ?? 0, doing = doing,
        });
    }

    /// <summary>
    /// Describes how far the turrets on the left and right of the headquarters have come, such as "Ready2*|Heap0": the state and
    /// the number of tiers, then "*" if the turret is armed, "o" if it only has its orb. "-" is no turret.
    /// </summary>
    static string TurretStages(World w)
    {
        string left = "-", right = "-";
        foreach (var turret in w.Turrets)
        {
            if (!turret.Lives()) continue;
            string stage = $"{turret.State}{turret.Tiers}{(turret.Armed ? "*" : turret.Orb.Lives() ? "o" : "")}";
            if (turret.X < w.HqX) left = stage;
            else right = stage;
        }
        return left + "|" + right;
    }
}
