using Tarnwel;

namespace Game.Tests.Core;

/// <summary>The world's clock, with days of 30 seconds and nights of 20.</summary>
public class ClockTests
{
    static ViewStage Stage(float t, bool night = false)
    {
        var stage = new ViewStage();
        (GameConfig.I.world.dayLength, GameConfig.I.world.nightLength, GameConfig.I.world.duskTime) = (30, 20, 10);
        (stage.World.CycleT, stage.World.IsNight) = (t, night);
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
        // It skips ten seconds, of which the day has three left.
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

    /// <summary>A clock that is set by hand stays far enough from dusk and dawn that they don't happen right away.</summary>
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

    [Theory]
    [InlineData(10,  19, 0)]
    [InlineData(10,  25, 0.5f)]
    [InlineData(100, 15, 0)]        // no longer than half the day
    [InlineData(100, 22.5f, 0.5f)]
    [InlineData(0,   29.9f, 0)]
    public void DuskRisesAtTheEndOfTheDay(float lasts, float t, float dusk)
    {
        using var stage = Stage(t);
        GameConfig.I.world.duskTime = lasts;
        Assert.Equal(dusk, stage.World.Dusk(), 0.001);
    }
}
