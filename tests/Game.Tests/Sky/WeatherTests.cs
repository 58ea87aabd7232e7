using Tarnwel;

namespace Game.Tests.Sky;

public class WeatherTests
{
    /// <summary>
    /// Numbers in a save. HURRICANE, SNOW, STORM: kinds of weather. BODY: the stage in which the weather is at its fullest. ACID: what
    /// falls.
    /// </summary>
    const int HURRICANE = (int)Weather.Phase.Hurricane, SNOW = (int)Weather.Phase.Snow, STORM = (int)Weather.Phase.Storm,
        BODY = (int)Weather.Stage.Body, ACID = (int)Weather.RainKind.Acid;

    /// <summary>
    /// The settings name the first sol (day of the planet) for each kind of weather. The weather runs through its stages to an
    /// end.
    /// </summary>
    [Theory]
    [InlineData("rain",      2, "Clear")]
    [InlineData("rain",      3, "Clear Overcast Rain Overcast Clear")]
    [InlineData("storm",     4, "Clear Overcast Storm Overcast Clear")]
    [InlineData("hurricane", 5, "Clear Hurricane Clear")]
    [InlineData("snow",      3, "Clear Overcast Snow Overcast Clear")]
    [InlineData("blizzard",  3, "Clear Blizzard Clear")]
    public void ASolBringsItsWeather(string what, int sol, string phases)
    {
        using var party = new Party("--seed=5");
        party.Frames(2);
        var cfg = GameConfig.I.weather;
        // All other weather is switched off, and this one comes for certain. A hurricane's interval in sols, up to 1.25 times
        // hurricaneEvery, must round to 0; a blizzard's chance is 1 / blizzardEvery.
        (cfg.overcastChance, cfg.rainChance, cfg.hurricaneEvery, cfg.blizzardEvery) = (0, 0, 0, 0);
        (cfg.stormChance, cfg.snowInstead) = (what == "storm" ? 1 : 0, what is "snow" or "blizzard" ? 1 : 0);
        if (what == "hurricane") cfg.hurricaneEvery = 0.4f;
        else if (what == "blizzard") cfg.blizzardEvery = 0.9f;
        else cfg.rainChance = 1.01f;
        cfg.rainMax = cfg.rainMin;

        party.World.Day = sol;
        var weather = party.World.weather;
        var seen = new List<Weather.Phase> { weather.Now };
        for (int i = 0; i < 1200; i++)
        {
            weather.Tick(0.5f);
            if (weather.Now != seen[^1]) seen.Add(weather.Now);
        }
        Assert.Equal(phases, string.Join(' ', seen));
        Assert.True(weather.Calm);
    }

    /// <summary>Each of two machines shows and plays only what its own player sees and hears.</summary>
    [Fact]
    public void AGuestHearsTheRainFarFromHisHost()
    {
        const float OUT_OF_HEARING = 3000;
        using var party = new Party("--seed=5", "--peace", "--coop", "--rain");
        party.Seconds(6);
        Seat.Second.Hero.X = party.World.hero.X + OUT_OF_HEARING;
        Lockstep.LocalSeat = 1;
        Lockstep.On = Lockstep.Pair = true;
        party.Seconds(15);
        Lockstep.On = Lockstep.Pair = false;
        Assert.Contains(Tarnwel.Engine.Audio.Sounding, static source => source.Clip.Name.StartsWith("rain") && source.Volume > 0.1f);
    }

    /// <summary>Streaks are left out: they are put in front of each view that draws.</summary>
    [Fact]
    public void AllDustThatFliesAroundAGuestIsInHisSight()
    {
        const float OUT_OF_SIGHT = 3000, IN_SIGHT = 1200;
        using var party = new Party("--seed=5", "--peace", "--coop", "--net-guestview", "--hurricane", "--wind=1");
        Lockstep.LocalSeat = 1;
        Lockstep.On = Lockstep.Pair = true;
        float x = Seat.Second.Hero.X = party.World.hero.X + OUT_OF_SIGHT;
        party.Seconds(20);
        Lockstep.On = Lockstep.Pair = false;
        var dust = Scenes.All<SpriteRenderer>()
            .Where(static sr => sr.Object.Name == "dust" && !sr.Sprite.Name.StartsWith("dust_streak")).ToList();
        Assert.True(dust.Count > 10);
        Assert.All(dust, sr => Assert.InRange(sr.Object.Position.X, x - IN_SIGHT, x + IN_SIGHT));
    }

    [Fact]
    public void AForcedStormIsFeltButNotSaved()
    {
        using var party = new Party("--seed=5", "--hurricane", "--wind=1");
        party.Frames(2);
        var weather = party.World.weather;
        for (int i = 0; i < 600; i++) weather.Tick(0.1f);

        var cfg = GameConfig.I.weather;
        Assert.Equal((1f, 1f, cfg.hurricaneSpeed), (weather.Dust, weather.Wind, Weather.Slow));
        Assert.Equal((cfg.hurricaneTail, cfg.hurricaneHead), (Weather.WindPace(dir: 1), Weather.WindPace(dir: -1)));
        Assert.True(Weather.Sheltering);
        Assert.True(weather.Strikes > 0);

        var save = weather.Capture();
        Assert.Equal((0, 0, -1f, 0), (save.now, save.stage, save.stageT, save.planned));
        weather.Restore(save);
        for (int i = 0; i < 600; i++) weather.Tick(0.1f);
        Assert.Equal(0, weather.Dust);
    }

    [Fact]
    public void ASavedGaleBlowsOnAndThatOfAnEclipseEndsWithIt()
    {
        using var party = new Party("--seed=5", "--peace");
        party.Frames(2);
        var (weather, day) = (party.World.weather, party.World.Day);
        foreach (float wind in new[] { -0.9f, 0.9f })
        {
            weather.Restore(new()
            {
                now = HURRICANE, planned = HURRICANE, stage = BODY, stageT = 500, drawnDay = day, wind = wind, dust = 1,
            });
            party.Seconds(5);
            // It keeps its side, and the gale brings it up from 0.9 to its full strength, 1.
            Assert.InRange(weather.Wind / wind, 1, 1.2f);
        }

        // The party left this biome during an eclipse, and comes back when there is none.
        weather.Restore(new() { now = HURRICANE, stageT = -1, drawnDay = day, wind = 0.9f, dust = 0.7f });
        party.Frames(2);
        Assert.Equal(Weather.Phase.Clear, weather.Now);
    }

    /// <summary>Such a bolt might crack the tree's dome at every start of the game.</summary>
    [Fact]
    public void NoBoltFallsBecauseAPartyIsLoadedInAStorm()
    {
        string save = "--save=" + Path.Combine(Folders.Persistent, "party.json");
        using (var party = new Party("--seed=5", save))
        {
            var (weather, day) = (party.World.weather, party.World.Day);
            weather.Restore(new() { now = STORM, planned = STORM, stage = BODY, stageT = 500, drawnDay = day, storm = 1 });
            party.Until(() => weather.Strikes > 0, 10);
            Assert.True(party.World.WriteSave());
        }
        using var next = new Party("--seed=5", save);
        next.Seconds(GameConfig.I.weather.lightningGapMin / 2);
        Assert.True(next.World.weather.Striking);
        Assert.Equal(0, next.World.weather.Strikes);
    }

    /// <summary>A slow machine's frame is longer than the brightest part of a flash.</summary>
    [Theory]
    [InlineData(10)]
    [InlineData(60)]
    public void LightningIsEquallyBrightAtAnyNumberOfFrames(int perSecond)
    {
        using var party = new Party("--seed=5", "--peace");
        party.Frames(2);
        Time.ForcedDelta = 1f / perSecond;
        var (weather, brightest) = (party.World.weather, 0f);
        weather.Zap(default, target: null);
        for (int i = 0; i < perSecond; i++)
        {
            party.Frames();
            brightest = Math.Max(brightest, weather.Flash);
        }
        Assert.InRange(brightest, 0.5f, 0.6f);
        Assert.Equal(0, weather.Flash);
    }

    /// <summary>Each computer has a view of its own, and twisters of its own.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void LightningStrikesTheSameOnBothMachines(bool inSpace)
    {
        List<string> Struck(int machine)
        {
            using var party = new Party("--seed=5", "--peace", "--coop", "--storm");
            var (world, struck) = (party.World, new List<string>());
            var cfg = GameConfig.I.weather;
            // A bolt strikes every second, none of them a hero. A walker that a twister touches is thrown very high for a minute.
            (cfg.heroStrike, cfg.lightningGapMin, cfg.lightningGapMax, cfg.twisterHop, cfg.twisterHopTime) = (0, 1, 1, 2000, 60);
            party.Seconds(6);
            foreach (var seat in Seat.All)
                if (inSpace) RocketFlight.ResumeDeck(seat.Index, float.NaN);
                else seat.Hero.X = world.Station.X;
            party.Frames(2);
            if (inSpace) PlatformVisit.Of(seat: 0).x += 200;
            else if (machine == 1) TwisterToss.Sweep(world.Station.X, half: 5);

            world.weather.Strike += (at, target) => struck.Add($"{target?.GetType().Name} {at.X:0}");
            (Lockstep.LocalSeat, Lockstep.On, Lockstep.Pair) = (machine, true, true);
            party.Seconds(15);
            Lockstep.On = Lockstep.Pair = false;
            return struck;
        }

        var struck = Struck(machine: 0);
        Assert.True(struck.Distinct().Count() > 3);
        Assert.Equal(struck, Struck(machine: 1));
    }

    /// <summary>The dice begin anew with each world. Unless a load stirs them, some parties meet a fog every time, others never.</summary>
    [Fact]
    public void APartyDrawsOtherWeatherEachTimeItIsLoaded()
    {
        string save = "--save=" + Path.Combine(Folders.Persistent, "party.json");
        var fogs = new HashSet<float>();
        for (int i = 0; i < 3; i++)
        {
            using var party = new Party("--seed=5", save);
            party.Seconds(2);
            fogs.Add(party.World.weather.FogSol.Height);
            Assert.True(party.World.WriteSave());
        }
        Assert.Equal(3, fogs.Count);
    }

    /// <summary>A network game always loads a party, also at its start.</summary>
    [Fact]
    public void TheWeatherOfALaunchKeyAlsoHoldsInALoadedParty()
    {
        string save = "--save=" + Path.Combine(Folders.Persistent, "party.json");
        using (var party = new Party("--seed=5", save)) Assert.True(party.World.WriteSave());
        using var again = new Party("--seed=5", save, "--storm", "--rime");
        Assert.Equal((true, Weather.Phase.Storm, 1f), (again.World.Resumed, again.World.weather.Now, again.World.weather.Rime));
    }

    /// <summary>Good air turns acid into water and snow into rain, and bad air turns acid back.</summary>
    [Fact]
    public void GoodAirChangesWhatFalls()
    {
        using var party = new Party("--seed=5");
        party.Frames(2);
        var weather = party.World.weather;
        GameConfig.I.weather.snowInstead = 1;
        weather.Restore(new()
        {
            now = SNOW, planned = SNOW, plannedKind = ACID, stage = BODY, stageT = 500, drawnDay = party.World.Day,
        });

        Assert.Equal((Weather.Phase.Snow, Weather.RainKind.Acid), Under(breathable: false));
        Assert.Equal((Weather.Phase.Rain, Weather.RainKind.Water), Under(breathable: true));
        Assert.Equal(ACID, weather.Capture().plannedKind);
        Assert.Equal((Weather.Phase.Rain, Weather.RainKind.Acid), Under(breathable: false));

        (Weather.Phase, Weather.RainKind) Under(bool breathable)
        {
            (party.World.OxyForced, party.World.OxyForcedOn) = (true, breathable);
            weather.Tick(0.1f);
            return (weather.Now, weather.Kind);
        }
    }

    [Fact]
    public void StoneStaysWetAfterTheRain()
    {
        using var party = new Party("--seed=5", "--rain");
        party.Frames(2);
        var weather = party.World.weather;
        weather.Settle();
        // Steady rain has this strength, and wets the ground to 1.2 times as much.
        Assert.Equal(0.75f, weather.Rain, 0.001f);
        Assert.Equal(0.9f, weather.Wet, 0.001f);

        weather.Force(Weather.Phase.Clear, Weather.RainKind.Water);
        weather.Rain = 0;
        // Wet ground dries in 150 seconds, and stone counts as dry from 0.2 on.
        Assert.Equal((0.9f - 0.2f) * 150, Dries(), 1.5f);

        float Dries()
        {
            float t = 0;
            do weather.Tick(0.5f); while (weather.Wetstone && (t += 0.5f) < 1000);
            return t;
        }
    }

    /// <summary>A planned fog comes once a sol; the red one of a blood night drives it away.</summary>
    [Fact]
    public void FogComesAsPlannedAndTurnsRed()
    {
        using var party = new Party("--seed=5");
        party.Frames(2);
        party.World.weather.FogSol = new(party.World.Day, At: party.World.CycleT + 1, Life: 30, Height: 40, Density: 0.7f, Seed: 1);
        var fog = Fog.I;
        party.Frames(2);
        Assert.False(fog.On);
        party.Seconds(1.5f);
        Assert.Equal((true, false), (fog.On, fog.Red));
        party.Seconds(10);
        Assert.InRange(fog.MorningShow, 0.5f, 0.9f);

        (party.World.IsNight, party.World.BloodNight) = (true, true);
        party.Frames(2);
        Assert.Equal((true, true), (fog.On, fog.Red));
        fog.End();
        party.Seconds(GameConfig.I.fog.fadeOut + 0.5f);
        Assert.False(fog.On);
    }

    /// <summary>A hero who is lost in the morning comes back 50 seconds into the night, and finds its fog as if he had been there.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ALostHeroHasMissedTheMorningsFogAndMostOfTheNights(bool redNight)
    {
        using var party = new Party("--seed=5", "--day=3");
        party.Frames(2);
        var w = party.World;
        w.CycleT = 10;
        w.BloodToday = redNight;
        w.PlanRaid();
        w.weather.FogSol = new(w.Day, At: 20, Life: 60, Height: 40, Density: 0.7f, Seed: 1);
        party.Frames(2);
        w.RespawnMorning();
        party.Frames(2);
        w.RespawnDescent();
        party.Frames(2);
        Assert.Equal((redNight, redNight), (w.BloodNight, Fog.I.On));
        party.Seconds(12);
        Assert.Equal((true, false), (w.IsNight, Fog.I.On));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void MorningFogStaysOnTheWaterForWhoeverIsNotInSpace(int seatInSpace)
    {
        using var party = new Party("--seed=5", "--peace", "--coop");
        party.Frames(2);
        Fog.I.Begin(red: false);
        RocketFlight.ResumeDeck(seatInSpace, float.NaN);
        party.Seconds(15);
        Assert.InRange(Fog.I.MorningShow, 0.5f, 1);
    }

    [Fact]
    public void TheFogOfARedNightDoesNotComeAgainAfterALoad()
    {
        const float LIFE = 20;
        string save = "--save=" + Path.Combine(Folders.Persistent, "party.json");
        using (var party = new Party("--seed=5", save))
        {
            (party.World.IsNight, party.World.BloodNight, party.World.CycleT) = (true, true, LIFE + 1);
            Assert.True(party.World.WriteSave());
        }
        using var again = new Party("--seed=5", save);
        // At −1: no other fog is planned. LIFE also holds for the red one, which came at dusk.
        again.World.weather.FogSol = new(again.World.Day, At: -1, LIFE, Height: 40, Density: 0.7f, Seed: 1);
        again.Frames(2);
        Assert.Equal((true, false), (again.World.BloodNight, Fog.I.On));
    }

    [Theory]
    [InlineData("--acid", "--storm")]
    [InlineData("--hurricane", "--wind=1")]
    public void SteadyWeatherTakesNoMemory(params string[] keys)
    {
        using var party = new Party(["--seed=5", "--peace", .. keys]);
        (GameConfig.I.weather.lightningGapMin, GameConfig.I.weather.lightningGapMax) = (1000, 1000);
        party.Seconds(20);

        // Now and then something new flies in and stays.
        long least = long.MaxValue;
        for (int i = 0; i < 20; i++) least = Math.Min(least, Taken(party.World.weather));
        Assert.Equal(0, least);
    }

    static long Taken(Weather weather)
    {
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < 10; i++)
        {
            Painter.I.BeginFrame();
            weather.Tick(1 / 60f);
            Lightning.I.Tick(1 / 60f);
            Duststorm.I.Tick(1 / 60f);
            Rain.I.Tick(1 / 60f);
            Painter.I.EndFrame();
        }
        return GC.GetAllocatedBytesForCurrentThread() - before;
    }
}
