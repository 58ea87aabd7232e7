using Game.Tests.Drawn;
using Game.Tests.Save;
using Tarnwel;
using static Tarnwel.GameInput;
using static Tarnwel.PlatformVisit;
using Speakers = Tarnwel.Engine.Audio;

namespace Game.Tests.Space;

public class TravelTests
{
    /// <summary>The miner's number in PetHall.Keys.</summary>
    const int MINER = 0;

    static string SaveFile => Path.Combine(Folders.Persistent, "party.json");

    static Party Start(params string[] keys) => new(["--seed=1000", "--peace", "--save=" + SaveFile, .. keys]);

    [Fact]
    public void TheFirstBiomeWaitsAsItWasLeftAndItsWarlordStillComes()
    {
        using (var built = Start("--walls", "--crew", "--day=3"))
        {
            built.Seconds(20);
            PetHall.Deliver("miner");
            while (PetHall.CanPay(MINER)) PetHall.Pay(MINER, seat: 0);
            built.World.hero.GivePlanks(1);
            (built.World.PlankBank, built.World.RibbonsLeft, built.World.OxyForced, built.World.OxyForcedOn) = (5, 3, true, true);
            TitanKey.Found = true;
            Assert.True(built.World.WriteSave());
        }
        using var party = Start("--holo");
        var journey = new Journey(party);
        journey.Choose("desert");
        var left = party.World.Capture();
        journey.Arrive();
        var w = party.World;
        // Each biome's seed comes from the party's.
        Assert.Equal(("desert", 2, 46839, 3, 1), (Biomes.Current.Key, World.BiomeVisit, World.Seed, w.Day, w.DifficultyIndex));
        Assert.Equal((1, 5, 3, null), (w.hero.Capture().planks, w.PlankBank, w.RibbonsLeft, w.NextBiome));
        // The party knows the titan's code, so nothing here needs to tell it.
        Assert.Equal((true, false), (TitanKey.Found, w.Institute.Lives()));
        // Two machines must store the same text for a biome that waits, so it doesn't say when it was written.
        Assert.Empty(w.atlas.Single().Read(out _).stamp ?? "");
        // The globe shows that only the first biome can be breathed in.
        Assert.Equal([1, 0, 0], PlanetGlobe.Oxygen()[..3]);
        journey.Land();
        party.Seconds(20);
        Assert.Equal((left.world.statsId, 0, true), (GameStats.PartyId, PetHall.Owner(MINER), PetHall.Live(MINER) != null));

        journey.Ascend();
        journey.Choose("wastes");
        journey.Arrive();
        var back = party.World.Capture();
        Assert.Equal(("wastes", 1, "desert"), (back.biome, back.biomeVisit, back.atlas.Single().key));
        Assert.NotEmpty(back.robots);
        string[] carried =
        [
            ".atlas", ".hero.", ".pets.wait", ".world.day", ".world.night", ".world.cycleT", ".world.played",
            ".world.statsTime", ".world.raid.", ".world.workshop.pack",
            ".rocket.above", ".rocket.aloft", ".rocket.warlord", ".weather.hurricaneFrom",
        ];
        string[] changed = [.. RoundTripTests.Differences(left, back, "").Where(line => !carried.Any(line.StartsWith))];
        Assert.True(changed.Length == 0, string.Join('\n', changed));

        journey.Land();
        party.Until(() => Warlord.All.Count > 0, 30);
    }

    /// <summary>A party with an approved rocket comes back to a biome in which it had begun to pay for another one.</summary>
    [Theory]
    [InlineData(false, 0, 2)]
    [InlineData(true, 2, 0)]
    public void WhatWasPaidForARocketThatNobodyNeedsLiesInTheBattery(bool approved, float battery, float shops)
    {
        using var party = Start();
        party.Frames();
        HivePay.All[0].Charge(2);
        party.World.Station.Energy = ChargeStation.Capacity;
        SaveData from = party.World.Capture(), to = party.World.Capture();
        from.rocket.approved = approved;
        World.Carry(from, to);
        Assert.Equal((battery, shops), (to.station - ChargeStation.Capacity, to.rocket.factories.Sum(shop => shop.pay.Sum())));

        // Lightning doesn't spill what a full battery holds beyond its capacity.
        party.World.Station.Restore(to.station, emptying: false);
        party.World.Station.AddEnergy(1);
        Assert.Equal(to.station, party.World.Station.Energy);
    }

    /// <summary>The view draws back from the player, whose pod hangs far from both engines.</summary>
    [Fact]
    public void TheWholeFlightOfTheStationIsHeardInThePod()
    {
        using var party = Start("--holo");
        var (me, journey, loudest) = (new Visitor(party), new Journey(party), new Dictionary<string, float>());
        journey.AwaitGlobe();
        me.Press(Command.Left);
        journey.Confirm(State.Fly);
        party.Until(() =>
        {
            foreach (var source in Speakers.Sounding)
                loudest[source.Clip.Name] = Math.Max(source.Volume, loudest.GetValueOrDefault(source.Clip.Name));
            return journey.Holo.Ready;
        }, 30);
        foreach (string sound in (string[])["engine_out", "fly_start", "thrust", "fly_end", "engine_in"])
            Assert.InRange(loudest.GetValueOrDefault("station_" + sound), 0.2f, 0.7f);
    }

    [Fact]
    public void TheGlobeTurnsBySectorsAndTheStationFliesTheShortWayWhileTheGroundStands()
    {
        using var party = Start("--holo", "--crew");
        var (me, journey, w) = (new Visitor(party), new Journey(party), party.World);
        party.Until(() => me.Visit?.Bay?.Holo.Want == true, 5);
        me.Press(Command.Right);
        journey.AwaitGlobe();
        Assert.True(journey.Holo.SelectedHome);
        var (day, clock, places) = (w.Day, w.ClockCycleT, w.Robots.ConvertAll(robot => robot.X));

        me.Press(Command.Left);
        Assert.Equal("megapolis", journey.Holo.Selected.Key);
        journey.Confirm(State.Fly);
        party.Seconds(5);
        // The engine that pushes the station the short way burns at its full thrust.
        Assert.Equal([0, 0.85f], OrbitalPlatform.Shared.Engines.Power);
        journey.AwaitGlobe();
        Assert.Equal((-1, 0, true), (PlanetGlobe.FlyAt, StationFlight.ViewK, journey.Holo.SelectedHome));
        Assert.Equal(-StationFlight.AirPx, PlanetGlobe.AirShift, 5f);
        // The cheat for the hour turns only the sky, here by more than a sol.
        // Each call puts the clock forward by ten seconds.
        for (int i = 0; i < 30; i++) w.SkipHalfDay();
        Assert.Equal((day, clock), (w.Day, w.Capture().world.cycleT));
        Assert.Equal(places, w.Robots.ConvertAll(robot => robot.X));

        // Back above its own biome, the station lets that go on as soon as the pod rises.
        me.Press(Command.Right);
        party.Frames(2);
        float spin = PlanetGlobe.Spin;
        journey.Confirm(State.Fly);
        Assert.Equal(spin, PlanetGlobe.Spin, 0.01f);
        journey.AwaitGlobe();
        Assert.Equal((0, true), (PlanetGlobe.Spin, World.TimeHeld));
        me.Press(Command.Up);
        party.Frames(2);
        Assert.False(World.TimeHeld);
    }

    [Fact]
    public void AKeyThatIsHeldThroughTheStationsFlightConfirmsNothingMore()
    {
        using var party = new Party("--seed=5");
        var (journey, me) = (new Journey(party), new Visitor(party));
        journey.Ascend();
        journey.AwaitGlobe();
        me.Press(Command.Right);
        me.Hold(Command.Down);
        me.Await(State.Fly);
        me.Await(State.PodDown, 60);
        journey.AwaitGlobe();
        party.Seconds(8);
        Assert.Equal(State.PodDown, me.Visit?.Now);
        me.Lean(side: 0);
        party.Frames();
        journey.Confirm(State.Prep);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheGroundWakesAtTheSkysHourInTheSameSol(bool night)
    {
        using var party = night ? Start("--night") : Start();
        var journey = new Journey(party);
        journey.Ascend();
        journey.AwaitGlobe();
        var w = party.World;
        int day = w.Day;
        // A satellite is to fall as the night ends.
        if (night) (w.satFallX, w.satFallAt) = (3000, World.NightLength);
        w.BloodNight = night;
        w.SettleLight();
        w.CycleT = (night ? World.NightLength : World.DayLength) - 1;
        party.Seconds(3);
        Assert.Equal((!night, night), (w.IsNight, w.ClockNight));
        // A red night on the ground doesn't redden the sky's day.
        Assert.True(LightCore.Blood < 1);
        new Visitor(party).Press(Command.Up);
        party.Frames(2);
        Assert.Equal((false, !night, day), (World.TimeHeld, w.ClockNight, w.Day));
        Assert.Equal(2, w.CycleT, 0.2f);
        // Each nightfall is logged; there was only one.
        Assert.Single(party.Said, line => line.Contains("(индекс сложности"));
        // The satellite that would have fallen meanwhile lies there.
        Assert.Equal(night ? 1 : 0, w.Satellites.Count);
    }

    /// <summary>The ground doesn't stand still while somebody has a look at the station.</summary>
    [Fact]
    public void TheNightGoesOnWhenAPartnerJoinsAVisitorOfTheStationOrLeavesHim()
    {
        using var party = Start("--platform", "--night");
        new Visitor(party).ClimbDown();
        foreach (bool joins in (bool[])[true, false])
        {
            if (joins) party.World.JoinSecond();
            else party.World.LeaveSecond();
            party.Frames(2);
            Assert.Equal((joins, true, false, false),
                (SeatOn(1), party.World.IsNight, World.TimeHeld, party.World.RespawnCalm));
        }
    }

    [Fact]
    public void TheBaseDoesntVanishForAMomentWhenAPartnerLeavesWhosePodWaitsInTheShaft()
    {
        using var party = Start("--coop");
        party.Seconds(1);
        Assert.True(RocketFlight.ResumeDeck(seat: 1, x: float.NaN));
        var partner = new Visitor(party, seat: 1);
        partner.BoardPod();
        partner.Press(Command.Down);
        party.Until(() => party.World.platformHold, 10);
        party.World.LeaveSecond();
        party.Frames();
        // While time is held, all that stands on the ground is hidden.
        Assert.False(World.TimeHeld);
    }

    /// <summary>When a player dies, no more creatures come out in that night.</summary>
    [Fact]
    public void AnOldDeathKeepsNobodyAwayInALaterNight()
    {
        using var party = Start();
        (party.World.IsNight, party.World.CycleT) = (true, 0);
        party.World.RespawnMorning();
        party.World.RespawnDescent();
        Assert.True(party.World.RespawnCalm);
        var journey = new Journey(party);
        journey.Ascend();
        journey.To("desert");
        journey.Ascend();
        journey.Choose("wastes");
        (party.World.IsNight, party.World.CycleT) = (true, 0);
        journey.Arrive();
        Assert.Equal((true, false), (party.World.IsNight, party.World.RespawnCalm));
    }

    /// <summary>A full power bank has waited for a night meanwhile, and a herd for a morning; both begin late.</summary>
    /// <param name="night">Whether the party leaves by night and comes back by day, or else the other way round.</param>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhoWasOutByNightGoesHomeIfThePartyComesBackByDayAndTheHerdTheOtherWayRound(bool night)
    {
        using var party = night ? Start("--night", "--day=3") : Start("--day=3");
        var journey = new Journey(party);
        party.World.Hatch(AlienParts.Gorilla.Make(), side: 1);
        party.World.fauna.Spawn(Fauna.Find("bug"), herdSide: 1, 2000, grams: 0);
        party.World.Reactor.ReadyDeposit();
        party.World.Reactor.In.Charge(1);
        journey.Ascend();
        journey.To("desert");
        journey.Ascend();
        journey.Choose("wastes");
        (party.World.IsNight, party.World.CycleT) = (!night, 5);
        journey.Arrive();
        party.Frames(5);
        var w = party.World;
        var herd = w.fauna.Capture();
        Assert.True(night ? Assert.Single(w.Enemies).State == Enemy.St.Flee
            : herd.beasts.Exists(beast => beast is { kind: "bug", leaving: true }));
        Assert.Equal(night, herd.due.Count > 0);
        Assert.Equal(w.IsNight, w.Reactor.Reacting);
    }

    /// <summary>
    /// A pilot comes down on foot: last time's besiegers would wait for him at the gate, beside tonight's raid. A power bank that was
    /// at work then has its gain by now.
    /// </summary>
    /// <param name="kind">A periscope doesn't fear the sun, and only goes home because its raid is over.</param>
    /// <param name="night">Whether the party leaves and comes back by night. The night in which it leaves is a red one.</param>
    [Theory]
    [InlineData("wastes", typeof(Gorilla),   true,  0, Enemy.St.Walk)]
    [InlineData("wastes", typeof(Gorilla),   true,  2, Enemy.St.Flee)]
    [InlineData("wastes", typeof(Gorilla),   false, 0, Enemy.St.Walk)]
    [InlineData("wastes", typeof(Gorilla),   false, 2, Enemy.St.Flee)]
    [InlineData("desert", typeof(Periscope), true,  2, Enemy.St.Flee)]
    public void ThoseWhoBesiegedTheBaseOnAnEarlierSolHaveGoneHomeAndItsRedNightIsOver(
        string biome, Type kind, bool night, int solsAway, Enemy.St state)
    {
        using var party = Start("--day=12", "--biome=" + biome);
        var journey = new Journey(party);
        var w = party.World;
        (w.IsNight, w.BloodNight, w.LastBloodSol, w.CycleT) = (night, night, night ? 12 : 0, 5);
        w.SpawnEnemy(w.schedule.First(exit => (exit.Breed.Alien ?? (RaidKind)exit.Breed.Beast).Class == kind));
        w.Reactor.Alive()?.ReadyDeposit();
        w.Reactor.Alive()?.In.Charge(1);
        journey.Ascend();
        journey.To(biome == "wastes" ? "desert" : "wastes");
        journey.Ascend();
        journey.Choose(biome);
        (party.World.Day, party.World.IsNight, party.World.CycleT) = (12 + solsAway, night, 5);
        journey.Arrive();
        party.Frames(5);
        w = party.World;
        Assert.Equal((night, night && solsAway == 0, state),
            (w.IsNight, w.BloodNight, w.Enemies.Single(enemy => enemy.GetType() == kind).State));
        if (night) Assert.Equal(w.BloodNight, w.raid.Blood);
        if (w.Reactor.Lives()) Assert.Equal(night && solsAway == 0, w.Reactor.Reacting);
    }

    [Fact]
    public void EachBiomeKeepsToThePartysCalendar()
    {
        using var party = Start("--holo");
        party.World.Day = 30;
        var journey = new Journey(party);
        journey.Choose("desert");
        party.World.CycleT = 100;
        float lot = party.World.weather.Capture().hurricaneLot;
        journey.Arrive();
        party.Frames(5);
        var w = party.World;
        var caravan = w.Caravan.Capture();
        float noonTomorrow = World.SolLength + World.DayLength / 2;
        Assert.Equal(noonTomorrow, Caravan.Clock(w) + caravan.tripLen - caravan.elapsed, 0.1f);
        Assert.InRange(w.weather.Capture().hurricaneFrom, 30, 32);

        journey.Land();
        journey.Ascend();
        party.World.Day = 60;
        journey.To("wastes");
        // There the next hurricane was counted from sol 30. The 30 sols spent elsewhere bring it no nearer: had it come today, it
        // would have drawn a new lot.
        var back = party.World.weather.Capture();
        Assert.Equal((60, lot), (back.hurricaneFrom, back.hurricaneLot));
    }

    [Fact]
    public void AHandoverThatAHoldInterruptsGoesOn()
    {
        using var party = Start("--workshophand");
        var w = party.World;
        party.Until(() => w.hero.InCutscene, 5);
        party.Seconds(2);
        w.HoldTime(true);
        party.Seconds(60);
        Assert.True(w.hero.InCutscene);
        w.HoldTime(false);
        party.Until(() => !w.hero.InCutscene, 60);
    }

    [Theory]
    [InlineData("{\"world\": ")]
    [InlineData("{}")]
    [InlineData("{\"version\": 99, \"biome\": \"desert\"}")]
    public void ABiomeThatCantBeReadCallsTheFlightOffAndIsKept(string json)
    {
        using var party = Start("--holo");
        var (journey, w) = (new Journey(party), party.World);
        w.atlas.Add(new() { key = "desert", visit = 2, json = json });
        journey.Choose("desert");
        journey.Land();
        Assert.Contains("биом не сменился", party.TakeErrors().Single());
        Assert.Equal((w, null, false, json), (party.World, w.NextBiome, World.TimeHeld, w.Capture().atlas.Single().json));
    }

    [Fact]
    public void WithoutAPlaceForItsFileThePartyStillReachesANewBiomeButStaysOutOfAnOldOne()
    {
        using var party = Start("--holo");
        Directory.CreateDirectory(Path.Combine(Folders.Cache, "biome_flight.json.tmp"));
        var journey = new Journey(party);
        party.World.PlankBank = 5;
        journey.To("desert");
        Assert.Equal((5, 2), (party.World.PlankBank, party.World.VisitCount));
        party.TakeErrors();

        journey.Ascend();
        journey.Choose("wastes");
        journey.Land();
        Assert.Contains(party.TakeErrors(), error => error.Contains("Перелёт: не записать"));
        Assert.Equal(("desert", 2), (Biomes.Current.Key, party.World.VisitCount));
    }

    [Fact]
    public void APartyWhoseFileIsLostInFlightGoesOnWithItsLastSave()
    {
        using (var party = Start())
        {
            party.World.PlankBank = 5;
            Assert.True(party.World.WriteSave());
        }
        using var again = Start("--holo");
        string flight = Path.Combine(Folders.Cache, "biome_flight.json");
        bool lost = false;
        Log.Written += Lose;
        new Journey(again).Choose("desert");
        again.Until(() => lost, 30);
        again.Frames();
        Assert.Equal(("wastes", 5), (Biomes.Current.Key, again.World.PlankBank));
        Assert.Contains(again.TakeErrors(), error => error.Contains("не прочесть переданную партию"));

        void Lose(string line, string stack, LogLevel level)
        {
            if (!line.EndsWith(flight)) return;
            Log.Written -= Lose;
            File.Delete(flight);
            lost = true;
        }
    }

    [Fact]
    public void AGameThatEndsInMidFlightGoesOnFromTheDeckWithEveryBiome()
    {
        using (var party = Start("--holo"))
        {
            var journey = new Journey(party);
            journey.To("desert");
            journey.Ascend();
            journey.Choose("winter");
            party.Until(() => World.FreshPass && !World.Departing, 30);
            Assert.False(party.World.WriteSave());
        }
        using var again = Start();
        new Visitor(again).Await(State.Gangway);
        Assert.Equal(["wastes", "desert"], again.World.VisitOrder().Select(card => card.Key));
        Assert.Equal("winter", BiomeHolo.Above.Key);
    }

    /// <param name="key">"--flyto" lists the goals of the descents, by key or number; after the last it begins again.</param>
    /// <param name="biomes">where each descent ends</param>
    [Theory]
    [InlineData("--biomereload",        "wastes wastes")]
    [InlineData("--flyto=winter,1",     "winter wastes winter")]
    public void LaunchKeysSteerADescentToTheBiomeBelow(string key, string biomes)
    {
        using var party = Start("--holo", key);
        var journey = new Journey(party);
        foreach (string biome in biomes.Split(' '))
        {
            journey.AwaitGlobe();
            journey.Confirm(State.Prep);
            journey.Arrive();
            journey.Land();
            Assert.Equal(biome, Biomes.Current.Key);
            journey.Ascend();
        }
    }

    [Fact]
    public void TwoReachANewBiomeUnderThePhotographWithNoLoadingScreen()
    {
        using var window = new WindowParty(["--seed=5", "--peace", "--platform"]);
        var (party, journey) = (window.Party, new Journey(window.Party));
        Visitor[] both = [new(party), new(party, seat: 1)];
        both[0].ClimbDown();
        var (ownPad, friendsPad) = (Devices.AddVirtualGamepad("Own"), Devices.AddVirtualGamepad("Friend's"));
        party.World.JoinSecond(ownPad, friendsPad);
        Seat.Second.Glass = 3;
        both[1].Await(State.Free);
        foreach (var who in both) who.Use(who.Visit.Bay.PodX, State.Pod);
        party.Seconds(1);
        both[1].Press(Command.Down);
        Seat.Second.Hero.Energy = 3;
        Seat.Second.Hero.GivePlanks(2);
        journey.Choose("winter");
        party.Until(() => journey.Holo.Gone, 5);
        party.Frames(15);
        window.Draws = true;
        party.Until(() => FlightCover.Active, 5);
        window.Draws = false;
        var cover = window.Take();
        Assert.False(cover.Blank, cover.Keep("travel cover"));
        party.Until(() =>
        {
            Assert.True(FlightCover.Active && !party.World.LoadVisible);
            // The second player can't wait, and plays with a button.
            friendsPad.SetState(new() { Buttons = (uint)(Time.Frame % 2) << (int)PadButton.West });
            return RocketFlight.Active;
        }, 30);
        friendsPad.SetState(default);
        party.Until(() => !FlightCover.Active, 10);
        journey.Land();
        party.Until(() => Astronaut.Second.IsOut, 5);
        Assert.Equal(("winter", 1), (Biomes.Current.Key, Scenes.All<Soundtrack>().Length));
        Assert.Equal((3, 3, 2), (Seat.Second.Glass, Seat.Second.Hero.Energy, Seat.Second.Hero.PackPlanks));
        Assert.Equal((true, false),
            (GameStats.Has(GameStats.Current, "shuttle_land"), GameStats.Has(GameStats.Current, "shuttle_back")));
    }

    [Fact]
    public void APartyThatHasBreathedInEveryBiomeEarnsBothAchievements()
    {
        // Achievements count only in a window.
        using var window = new WindowParty(["--seed=5", "--peace", "--saving"]);
        var (party, journey) = (window.Party, new Journey(window.Party));
        foreach (var next in Biomes.All[1..])
        {
            party.World.OxygenFreed = true;
            party.Seconds(2);
            Assert.False(Achievements.Has("all_biomes"));
            journey.Ascend();
            journey.To(next.Key);
        }
        Assert.Equal((true, false), (Achievements.Has("all_biomes"), Achievements.Has("all_oxygen")));
        party.World.OxygenFreed = true;
        party.Until(() => Achievements.Has("all_oxygen"), 3);
    }
}
