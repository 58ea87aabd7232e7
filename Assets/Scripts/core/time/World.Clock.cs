namespace Tarnwel;

// The world's clock: day, dusk, night, dawn, and what each of them sets going.
public sealed partial class World
{
    /// <summary>Greatest change per second of Daylight, which goes from 0 to 1.</summary>
    const float LIGHT_PACE = 0.2f;

    /// <summary>
    /// True while the clock jumps to another hour instead of running: day and night then change without sounds and banners.
    /// </summary>
    bool quietClock;

    /// <summary>
    /// True while Thaw makes up for a dusk or dawn that was missed while time stood still. Such a dawn begins no new sol (a day
    /// of the planet).
    /// </summary>
    bool sameSol;

    /// <summary>True if what happens here counts for the statistics.</summary>
    public bool StatsHere => NoStandOpen && !ToolWorld;

    /// <summary>
    /// Moves the clock by "delta" seconds. At most one change between day and night happens; what is left of the step then is dropped.
    /// </summary>
    public void UpdateTime(float delta)
    {
        if (RaidRange.Holds || StarsDemo) return;
        CycleT += delta;
        if (!IsNight && CycleT >= DayLength) Nightfall();
        else if (IsNight && CycleT >= NightLength) Dawn();
        UpdateDaylight(delta);
        // Nothing but the night's creatures appears on the raid range.
        if (!NoStandOpen || RaidRange.On) return;
        TickSkyfall();
        using (Dice.Seeded()) TickUnseen(delta);
        TickSpotAtlas();
    }

    /// <summary>Moves an eclipse on to the clock's hour, and lets the light follow.</summary>
    void UpdateDaylight(float delta)
    {
        MoveEclipse();
        Daylight = Maths.Toward(Daylight, DaylightTarget(), LIGHT_PACE * delta);
    }

    void Nightfall()
    {
        (IsNight, CycleT) = (true, 0);
        if (!NoStandOpen) return;
        if (!RaidPlanned) PlanRaid();
        BloodNight = raid.Blood && !ZeroSol;
        if (BloodNight)
        {
            LastBloodSol = DifficultyIndex;
            // A little pollen falls in a red night.
            if (GameConfig.I.rifts.minorOn > 0.5f) MonsterPollen.Ensure(this, settled: false);
        }
        if (StatsHere) GameStats.Dusk();
        Achievements.Dusk();
        LogNight();
        if (fauna.Lives()) fauna.Leave();
        PlanSkyfall();
        if (worldTree.Lives()) worldTree.Nightfall();
        if (Reactor.Lives()) Reactor.FollowClock(this);
        if (!quietClock) AnnounceNight();
    }

    void LogNight()
    {
        var rifts = GameConfig.I.rifts;
        string red = BloodNight ? " (кровавая)" : "";
        string crowd = DifficultyIndex == 1 ? $"{raid.Total} на оба разлома" : $"по {raid.Total / 2} из каждого разлома";
        string window = $"{rifts.firstSpawnDelay:0.#}–{Math.Max(rifts.firstSpawnDelay, rifts.crowdDelayMax):0.#} с";
        string exit = $"выход на {raid.CrowdAt:0.0} с ночи (окно {window})";
        Log.Info($"Ночь {Day} (индекс сложности {DifficultyIndex}){red}: толпа {crowd}, {exit}");
    }

    void AnnounceNight()
    {
        if (!ZeroSol && hud.Lives()) hud.Flash((BloodNight ? "Кровавая ночь " : "Ночь ") + Day);
        Sfx.Sky(BloodNight ? "blood_night" : "dusk");
        if (BloodNight) Sfx.Sky("blood_night_2");
    }

    /// <summary>Dawn on a test stand. Only the clock goes on; the world gets its own hour back later.</summary>
    void StandDawn()
    {
        (IsNight, BloodNight, CycleT) = (false, false, 0);
        Day++;
        SendCreaturesHome();
    }

    /// <summary>Sends the creatures home that fear the sun.</summary>
    public void SendCreaturesHome()
    {
        foreach (var enemy in Enemies.ToArray())
            if (enemy.Lives()) enemy.Dawn();
    }

    void Dawn()
    {
        if (!NoStandOpen)
        {
            StandDawn();
            return;
        }
        bool newSol = !ZeroDawn() && !sameSol;
        if (newSol && StatsHere)
        {
            // A red night counts only if its own raid was red and was fought to the end.
            if (BloodNight && !BloodDecor && !quietClock && !RespawnCalm) GameStats.Mark("red_night");
            GameStats.Dawn();
        }
        IsNight = BloodNight = BloodDecor = false;
        CycleT = 0;
        if (newSol) NextSol();
        // The sol goes on, but its red night is over.
        else if (sameSol) ForeseeBlood();
        PlanRaid();
        if (!quietClock) Sfx.Sky("dawn");
        SendCreaturesHome();
        if (fauna.Lives()) fauna.Dawn();
        if (worldTree.Lives()) worldTree.Daybreak();
        if (newSol && !RaidRange.On) GrowAtDawn();
        MorningSave();
    }

    /// <summary>
    /// Ends the sol before the first one, unless the tutorial still runs: then it repeats. Returns whether it was that sol.
    /// </summary>
    bool ZeroDawn()
    {
        bool was = ZeroSol;
        if (was && !TutorialRunning)
        {
            ZeroSol = false;
            Log.Info("Обучение: утро — время пошло, сол " + Day);
        }
        return was;
    }

    void GrowAtDawn()
    {
        using var dice = Dice.Seeded();
        GrowCocoons(atStart: false);
        DawnIronPiles();
        GrowAcidPlants(atStart: false);
        if (Board.Lives()) Board.Dawn();
    }
}
