using Tarnwel;

namespace Game.Tests.Core;

/// <summary>The world's clock, with days of 30 seconds and nights of 20.</summary>
public class ClockTests
{
    /// <summary>A world by day, t seconds after its dawn.</summary>
    static ViewStage Stage(float t)
    {
        var stage = new ViewStage();
        (GameConfig.I.world.dayLength, GameConfig.I.world.nightLength, GameConfig.I.world.duskTime) = (30, 20, 10);
        (stage.World.CycleT, stage.World.IsNight) = (t, false);
        return stage;
    }

    [Fact]
    public void AStepBringsOneNightfallAtMost()
    {
        using var stage = Stage(0);
        stage.World.UpdateTime(31);
        Assert.Equal((true, 0f, 1), (stage.World.IsNight, stage.World.CycleT, stage.World.Day));
        stage.World.UpdateTime(20);
        Assert.Equal((false, 0f, 2, 2), (stage.World.IsNight, stage.World.CycleT, stage.World.Day, stage.World.DifficultyIndex));
    }

    [Fact]
    public void SkippingAheadPassesThroughNightfall()
    {
        using var stage = Stage(27);
        stage.World.SkipHalfDay();
        Assert.True(stage.World.IsNight);
        // In spite of its name it skips ten seconds. The day has three left, so the other seven pass at night.
        Assert.Equal(7, stage.World.CycleT, 0.001);
    }

    [Fact]
    public void TheTutorialsSolRepeatsAndTheFirstDayFollowsIt()
    {
        using var stage = Stage(0);
        var world = stage.World;
        world.ZeroSol = world.TutorialRunning = true;
        Sol();
        Assert.True(world.ZeroSol);
        world.TutorialRunning = false;
        Sol();
        Assert.Equal((false, 1), (world.ZeroSol, world.Day));
        Sol();
        Assert.Equal(2, world.Day);

        void Sol()
        {
            world.UpdateTime(30);
            world.UpdateTime(20);
        }
    }

    /// <summary>
    /// A phase from 0 to 1 is a share of the day, and one from 1 to 2 of the night; beyond that, both repeat. The clock stays 0.05 s
    /// short of sunset, which would otherwise come at once.
    /// </summary>
    [Theory]
    [InlineData(0,        false, 0)]
    [InlineData(0.99999f, false, 29.95f)]
    [InlineData(1,        true,  0)]
    [InlineData(1.5f,     true,  10)]
    [InlineData(2.5f,     false, 15)]
    [InlineData(-0.5f,    true,  10)]
    public void TheSkysPhaseSetsTheClock(float phase, bool night, float t)
    {
        using var stage = Stage(3);
        stage.World.SkyClock(phase);
        Assert.Equal(night, stage.World.IsNight);
        Assert.Equal(t, stage.World.CycleT, 0.001);
    }

    /// <param name="lasts">Seconds of dusk in the settings; the day has 30.</param>
    /// <param name="t">Seconds since dawn.</param>
    /// <param name="dusk">How near the night then is, from 0 to 1.</param>
    [Theory]
    [InlineData(10,  19, 0)]
    [InlineData(10,  25, 0.5f)]
    [InlineData(100, 15, 0)]        // dusk takes half the day at most: its last 15 seconds
    [InlineData(100, 22.5f, 0.5f)]
    [InlineData(0,   29.9f, 0)]
    public void DuskRisesAtTheEndOfTheDay(float lasts, float t, float dusk)
    {
        using var stage = Stage(t);
        GameConfig.I.world.duskTime = lasts;
        Assert.Equal(dusk, stage.World.Dusk(), 0.001);
    }
}
