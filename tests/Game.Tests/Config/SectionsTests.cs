using Tarnwel;

namespace Game.Tests.Config;

/// <summary>What the sections' values mean to the game, beginning from the built-in ones.</summary>
public class SectionsTests
{
    public SectionsTests() => GameConfig.Reset();

    /// <param name="level">the difficulty: 0 easy, 1 normal, 2 hard</param>
    /// <param name="growth">how many more come on each later night, before the difficulty's multiplier</param>
    /// <param name="creatures">how many come from each side</param>
    [Theory]
    [InlineData(1, 0.8f, 1, false, 3)]
    [InlineData(1, 0.8f, 2, false, 3)]
    [InlineData(1, 0.8f, 3, false, 4)]
    [InlineData(1, 0.8f, 20, false, 18)]
    [InlineData(1, 0.4f, 6, false, 5)]
    [InlineData(2, 0.8f, 5, false, 7)]
    [InlineData(0, 0.8f, 5, false, 5)]
    [InlineData(1, 0.8f, 5, true, 12)]
    [InlineData(1, -1, 5, false, 3)]
    public void NightsBringMoreCreatures(float level, float growth, int night, bool blood, int creatures)
    {
        var hardness = GameConfig.I.hardness;
        (hardness.difficultyLevel, hardness.enemiesPerNight) = (level, growth);
        GameConfig.I.world.bloodWave = 2;
        Assert.Equal(creatures, hardness.Wave(night, blood));
    }

    /// <summary>A bar is told as night, creatures : fill in percent. The fill shows how late the night is, not its creatures.</summary>
    [Fact]
    public void TheStripOfNightsHasABarEach()
    {
        Assert.Equal("количество тварей — на одну сторону|1 3:5|3 4:15|5 6:25|10 10:50|20 18:100", GameConfig.I.hardness.WaveStrip().Key());
    }

    [Fact]
    public void NotesSayWhatTheNumbersAddUpTo()
    {
        var cfg = GameConfig.I;
        Assert.Equal("(сейчас: индекс сложности 1 — 3 с одной стороны)", cfg.hardness.DifficultyNow());
        Assert.Equal("(легко: 3.9 с  ·  тяжело: 2.1 с)", cfg.rifts.DefendNote());
        Assert.Equal("полный вход 15 г → утром 18 г; реакция — только при полном входе", cfg.resources.ReactorNote());
        Assert.Equal("вклад 6 г → через сутки 9 г у каждого; оазисы в 2400 пикс от стоянки", cfg.resources.CaravanNote());
        Assert.Equal("удар в среднем раз на 5 остановок на чужом фоне (от 0.1 с), с 2-го сола", cfg.enemies.BiteNote());
        cfg.enemies.propBiteChance = 0;
        Assert.Equal("не бьют", cfg.enemies.BiteNote());
    }

    /// <param name="portion">grams that earn one more; below 1 the bank earns nothing</param>
    [Theory]
    [InlineData(15, 5, 3)]
    [InlineData(9.999f, 5, 2)]
    [InlineData(9.99f, 5, 1)]
    [InlineData(4.99f, 5, 0)]
    [InlineData(15, 0.5f, 0)]
    public void ThePowerBankPaysForWholePortions(float stake, float portion, float gain)
    {
        // In the code the power bank is the Reactor.
        GameConfig.I.resources.reactorPer = portion;
        Assert.Equal(gain, GameConfig.I.resources.ReactorGain(stake));
    }

    [Fact]
    public void ValuesOutOfBoundsStayHarmless()
    {
        var cfg = GameConfig.I;
        cfg.protagonist.tank = 0.2f;
        (cfg.walkers.legs.cruiseGrip, cfg.walkers.legs.cruiseSpeed) = (0.01f, 0);
        (cfg.gait.legs, cfg.gait.robotLegs) = (0, 0);
        cfg.rifts.defendEvery = 0.1f;
        cfg.resources.reactorCap = 0.4f;
        cfg.progress.caves = [0, 5];
        cfg.progress.instituteFrom = 0;
        (cfg.outpost.price, cfg.outpost.builders) = (12, 0);
        cfg.camera.baseZoom = 0;
        cfg.beam.flowRate = cfg.beam.range = 0;

        // The tank lasts for half a second of boost at least, so a second uses up two.
        Assert.Equal(2, cfg.protagonist.Drain);
        Assert.Equal((0.02f, 5), (cfg.walkers.legs.Grip, cfg.walkers.legs.Cruise));
        Assert.Equal((0.1f, 0.1f), (cfg.gait.SpeedOf("legs"), cfg.gait.RobotSpeedOf("legs")));
        Assert.Equal(0.5f, cfg.rifts.DefendEveryNow);
        Assert.Equal(1, cfg.resources.ReactorInCap);
        Assert.Equal((1, 3), (cfg.progress.CavesAt(1), cfg.progress.CavesAt(9)));
        Assert.Equal(1, cfg.progress.InstituteFrom);
        Assert.Equal((7, 1), (cfg.outpost.Price, cfg.outpost.Builders));
        Assert.Equal(0.5f, World.BaseZoom);
        Assert.True(cfg.beam.Flow > 0 && cfg.beam.Reach > 0);
    }

    [Fact]
    public void QuicksandSparesSpidersAndHovercraft()
    {
        var desert = GameConfig.I.gaitBiomes.desert;
        Assert.Equal([5, 0, 5, 0, 5], new[] { "legs", "spider", "tracks", "hover", "wheels" }.Select(desert.SinkOf));
        // No machine stands on a "boat": what the settings don't know keeps its usual speed.
        Assert.Equal((1.1f, 1.1f, 1), (desert.SpeedOf("spider"), desert.RobotSpeedOf("spider"), desert.SpeedOf("boat")));
    }

    /// <summary>A slider can't show a value beyond its ends, nor an editor a row without words.</summary>
    [Fact]
    public void EveryRowCanShowItsBuiltInValue()
    {
        var wrong = from section in ConfigFields.Sections
                    from box in BiomeSectionAttribute.Boxes(section, GameConfig.I)
                    from row in ConfigFields.Marked<ParamAttribute>(box.Box.GetType())
                    let value = row.Field.GetValue(box.Box) as float?
                    where value < row.Mark.Min || value > row.Mark.Max || row.Mark.Title == "" || row.Mark.Hint == ""
                    select $"{section.Name} {box.Key} {row.Field.Name}";
        Assert.Empty(wrong);
    }
}
