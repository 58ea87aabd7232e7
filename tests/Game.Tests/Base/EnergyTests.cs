using Game.Tests.Hero;
using Tarnwel;

namespace Game.Tests.Base;

/// <summary>The charge station and the power bank, as the hero's beam meets them.</summary>
public sealed class EnergyTests
{
    /// <summary>Grams that the power bank wants in the evening, and that it gives back for them in the morning.</summary>
    const int STAKE = 15, RETURN = 18;

    readonly string save = "--save=" + Path.Combine(Folders.Persistent, "bank.json");

    /// <summary>
    /// Stands the hero at a thing's mast and holds the beam. Of the power bank's two masts the beam takes the nearer, so he
    /// stands on the outer side of each.
    /// </summary>
    internal static void BeamAt(Drive drive, Entity thing, float seconds)
    {
        drive.Hero.X = thing.BeamAnchor().X + (thing.AntennaFoot().X > 0 ? 30 : -10);
        drive.For(0.8f);
        drive.For(seconds, beam: true);
        drive.For(0.1f);
    }

    static void SkipTo(Drive drive, bool night)
    {
        var w = drive.Party.World;
        w.CycleT = (night ? World.DayLength : World.NightLength) - 0.1f;
        drive.Party.Until(() => w.IsNight == night, 1);
        drive.Party.Frames();
    }

    [Fact]
    public void TheStationGivesAllOrNothingAndFillsOnlyByDay()
    {
        using var drive = new Drive("--peace");
        var station = drive.Party.World.Station;
        SkipTo(drive, night: true);
        (station.Energy, drive.Hero.Energy) = (2.5f, 0);
        BeamAt(drive, station, seconds: 5);
        Assert.Equal(2.5f, drive.Hero.Energy, 0.02f);
        Assert.Equal(0, station.Energy);

        station.AddEnergy(0.9f);
        BeamAt(drive, station, seconds: 1);
        Assert.Equal(0.9f, station.Energy);

        SkipTo(drive, night: false);
        drive.Party.Until(station.CanSupply, 20);
        station.AddEnergy(100);
        Assert.Equal(ChargeStation.Capacity, station.Energy);
        drive.Party.Until(() => station.SpillK > 0.1f, 20);
    }

    /// <summary>In a single frame the sun adds less than the smallest amount that a hero takes.</summary>
    [Fact]
    public void ABeamHeldOnAnEmptyStationThatGivesAtOnceLosesNoSunlight()
    {
        using var drive = new Drive("--peace");
        var (w, station) = (drive.Party.World, drive.Party.World.Station);
        (GameConfig.I.resources.minGive, w.CycleT, station.Energy, drive.Hero.Energy) = (0, 20, 0.5f, 0);
        BeamAt(drive, station, seconds: 15);
        Assert.InRange(drive.Hero.Energy + station.Energy, 1.5f, 3);
    }

    /// <summary>
    /// The grains come in more slowly than the beam takes them, and those still on their way to a full backpack would be lost.
    /// </summary>
    [Theory]
    [InlineData(1 / 144f)]
    [InlineData(1 / 30f)]
    public void FillingABackpackToTheBrimCostsTheStationNoMoreThanTheHeroGets(float step)
    {
        using var drive = new Drive("--peace");
        var (w, hero, station) = (drive.Party.World, drive.Hero, drive.Party.World.Station);
        SkipTo(drive, night: true);
        Time.ForcedDelta = step;
        foreach (var shape in PackShape.Tests[..3])
        {
            hero.TakePackAs(shape);
            hero.Energy = 0;
            float taken = 0;
            for (int press = 0; press < 40 && !hero.TankFull; press++)
            {
                (w.CycleT, station.Energy) = (1, ChargeStation.Capacity);
                BeamAt(drive, station, seconds: 4);
                taken += ChargeStation.Capacity - station.Energy;
            }
            Assert.True(hero.TankFull);
            Assert.Equal(taken, hero.Energy, 0.1f);
        }
    }

    [Fact]
    public void WhatIsTakenAtTheStationAndBankedIsMoreInTheMorning()
    {
        using var drive = new Drive("--peace", "--bank");
        var (w, bank) = (drive.Party.World, drive.Party.World.Reactor);
        drive.Hero.Energy = 0;
        BeamAt(drive, w.Station, seconds: 3);
        float carried = drive.Hero.Energy;

        // With the key "--bank" a single gram is missing.
        BeamAt(drive, bank.In, seconds: 3);
        Assert.Equal(STAKE, bank.InGrams);
        Assert.Equal(carried - 1, drive.Hero.Energy, 0.011f);

        SkipTo(drive, night: true);
        w.CycleT = World.NightLength * 0.4f;
        drive.Party.Frames();
        // The stake itself comes over evenly in the course of the night, and the gain in the morning.
        Assert.Equal(0.4f * STAKE, bank.OutGrams, 0.05f);
        SkipTo(drive, night: false);
        Assert.False(bank.CanGive || bank.CanTake);
        drive.Party.Until(() => bank.CanGive, 8);
        Assert.Equal((0, RETURN), (bank.InGrams, bank.OutGrams));

        drive.Hero.Energy = 0;
        BeamAt(drive, bank.Out, seconds: 2);
        Assert.InRange(drive.Hero.Energy, 1, 3);
        Assert.Equal((RETURN, false), (Grams.Snap(bank.OutGrams + drive.Hero.Energy), bank.CanTake));
        bank.Out.Drain(100);
        Assert.True(bank.In.CanAccept());

        // The game would log that squares on the bank's screens lie over the frame.
        Assert.DoesNotContain(drive.Party.Said, line => line.Contains("задевают рамку"));
    }

    [Theory]
    [InlineData("--pristine", 14)]    // a gram short
    [InlineData("--peace", 15)]       // a ruin
    public void ABankThatIsNotReadyKeepsItsInput(string key, float input)
    {
        using var drive = new Drive(key);
        var bank = drive.Party.World.Reactor;
        bank.InGrams = input;
        SkipTo(drive, night: true);
        SkipTo(drive, night: false);
        Assert.Equal((input, 0), (bank.InGrams, bank.OutGrams));
    }

    /// <summary>The bank gives only once all of the gain has poured in: a hundredth of a gram left over would keep it shut.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(0.96f)]
    public void NoCrumbOfTheGainIsLostAtAnyPace(float pace)
    {
        using var drive = new Drive("--reactor");
        var bank = drive.Party.World.Reactor;
        SkipTo(drive, night: true);
        SkipTo(drive, night: false);
        for (int i = 0; i < 40; i++)
        {
            Cheats.TimeScale = pace;
            drive.Party.Frames(7);
            Cheats.TimeScale = 1;
            drive.Party.Frames(3);
        }
        drive.Party.Until(() => bank.CanGive, 8);
    }

    [Fact]
    public void NewSizesOfTheTanksLeaveNoEnergyLockedIn()
    {
        using var drive = new Drive("--reactor");
        var (bank, station, sizes) = (drive.Party.World.Reactor, drive.Party.World.Station, GameConfig.I.resources);
        SkipTo(drive, night: true);
        // The bank's input grows after it was filled. The station shrinks below the 6 grams from which on it gives.
        (sizes.reactorCap, sizes.capacity, sizes.minGive) = (20, 2, 6);
        SkipTo(drive, night: false);
        station.AddEnergy(100);
        Assert.True(station.CanSupply());
        drive.Party.Until(() => bank.CanGive, 8);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ANightOfTheBankGoesOnAfterALoad(bool whileTheGainPours)
    {
        using (var drive = new Drive("--peace", "--bank", save))
        {
            drive.Party.World.Reactor.In.Charge(1);
            SkipTo(drive, night: true);
            if (whileTheGainPours) SkipTo(drive, night: false);
            drive.For(2);
            Assert.True(drive.Party.World.WriteSave());
        }
        using var again = new Drive("--peace", save);
        var bank = again.Party.World.Reactor;
        if (!whileTheGainPours) SkipTo(again, night: false);
        again.Party.Until(() => bank.CanGive, 8);
        Assert.Equal((0, RETURN), (bank.InGrams, bank.OutGrams));
    }

    /// <summary>
    /// A hero's death by day sets the clock to the end of the night and stops the biome at once, before the bank's next frame.
    /// </summary>
    [Fact]
    public void AFullBankStillReactsIfItsHeroDiesByDayAndThePartyIsLeft()
    {
        using (var drive = new Drive("--peace", "--bank", save))
        {
            drive.Party.World.Reactor.In.Charge(1);
            drive.Party.World.RespawnMorningOnce();
            Assert.True(drive.Party.World.WriteSave());
        }
        using var again = new Drive("--peace", save);
        var bank = again.Party.World.Reactor;
        SkipTo(again, night: false);
        again.Party.Until(() => bank.CanGive, 8);
        Assert.Equal((0, RETURN), (bank.InGrams, bank.OutGrams));
    }
}
