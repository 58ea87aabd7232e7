using Tarnwel;
using static Tarnwel.SandOracle;

namespace Game.Tests.Explore;

/// <summary>
/// The oracle is an idol in the dunes that rises for a hero, makes a better backpack in the course of three sols, and hands it out
/// in a show under a dome.
/// </summary>
public class SandOracleTests
{
    static void NextSol(Explorer v)
    {
        int day = v.World.Day;
        v.World.CycleT = World.DayLength;
        v.Party.Until(() => v.World.IsNight, 1);
        v.World.CycleT = World.NightLength;
        v.Party.Until(() => v.World.Day > day, 1);
        v.Party.Seconds(2);
    }

    static SandOracle IntoTheShow(Explorer v)
    {
        var oracle = v.World.sandOracle;
        v.Stand(oracle.X - 100);
        v.Party.Until(() => v.Party.Said.Any(line => line.Contains("купол встал")), 15);
        return oracle;
    }

    [Fact]
    public void ItRisesForAHeroCountsThreeSolsAndHandsOutTheNextBackpack()
    {
        using var v = new Explorer("--oracle");
        var (oracle, level) = (v.World.sandOracle, v.Hero.PackShape.Level);
        v.Party.Seconds(1);
        Assert.Equal(Phase.Asleep, oracle.State);
        v.Walk(Math.Sign(oracle.X - v.Hero.X), 2);
        Assert.Equal(Phase.Rising, oracle.State);
        v.Party.Until(() => oracle.State == Phase.Awake, 25);

        v.Stand(oracle.X + 60);
        for (int sol = 0; sol < 3; sol++)
        {
            Assert.Equal(Phase.Awake, oracle.State);
            NextSol(v);
        }
        Assert.Equal((Phase.Handing, true), (oracle.State, v.Hero.InCutscene));
        v.Party.Until(() => !v.Hero.InCutscene, 60);
        Assert.Equal((Phase.Spent, level + 1, false), (oracle.State, v.Hero.PackShape.Level, v.Hero.HidePack));
    }

    /// <summary>The sky over the platform may have gone round to an earlier hour of the same sol.</summary>
    [Fact]
    public void ATurnedGlassStaysSoWhenItsHeroComesBackFromSpaceAtAnEarlierHour()
    {
        using var v = new Explorer("--oracle");
        var (w, oracle) = (v.World, v.World.sandOracle);
        w.CycleT = World.DayLength / 2;
        v.Stand(oracle.X);
        v.Party.Until(() => oracle.State == Phase.Awake, 30);
        v.Party.Seconds(5);
        var glass = oracle.Object.GetAll<SpriteRenderer>(inactiveToo: true).First(layer => layer.Object.Name == "glass");
        var turned = glass.Sprite;
        w.HoldTime(on: true);
        v.Party.Frames(2);
        w.CycleT = World.DayLength / 4;
        w.HoldTime(on: false);
        v.Party.Frames(2);
        Assert.Same(turned, glass.Sprite);
    }

    /// <param name="savedAfter">Seconds of the show until the party is saved: before the old backpack falls, and after.</param>
    [Theory]
    [InlineData(20, Phase.Handing)]
    [InlineData(29, Phase.Spent)]
    public void APartySavedInTheShowGetsExactlyOneBackpack(float savedAfter, Phase resumes)
    {
        int level;
        using (var v = new Explorer("--oracle=ready", Explorer.SaveKey))
        {
            level = v.Hero.PackShape.Level;
            IntoTheShow(v);
            v.Party.Seconds(savedAfter);
            Assert.True(v.World.WriteSave());
        }
        using (var v = new Explorer(Explorer.SaveKey))
        {
            Assert.Equal(resumes, v.World.sandOracle.State);
            v.Party.Until(() => !v.Hero.InCutscene, 60);
            Assert.Equal((Phase.Spent, level + 1), (v.World.sandOracle.State, v.Hero.PackShape.Level));
        }
    }

    /// <param name="apart">Pixels between the oracle and the first player: in the second row he stands under the dome.</param>
    [Theory]
    [InlineData(900)]
    [InlineData(160)]
    public void TheSecondPlayerCollectsItForBoth(float apart)
    {
        using var v = new Explorer("--oracle=ready", "--coop");
        var (oracle, level, second) = (v.World.sandOracle, v.Hero.PackShape.Level, Seat.Second.Hero);
        v.Stand(oracle.X - apart);
        v.Stand(oracle.X + 60, seat: 1);
        v.Party.Until(() => second.InCutscene, 10);
        v.Party.Until(() => oracle.State == Phase.Spent && !second.InCutscene, 70);
        Assert.Equal((level + 1, level + 1), (v.Hero.PackShape.Level, second.PackShape.Level));
        Assert.False(v.Hero.InCutscene || v.Hero.HidePack || second.HidePack);
    }

    /// <summary>The base builds the partner a new walker long before the oracle's show is over.</summary>
    [Fact]
    public void APartnerWhoIsBrokenUnderTheDomeIsFreeInHisNewWalker()
    {
        using var v = new Explorer("--oracle=ready", "--coop");
        var (oracle, second) = (v.World.sandOracle, Seat.Second.Hero);
        v.Party.Seconds(2);
        v.Stand(oracle.X + 130, seat: 1);
        v.Stand(oracle.X - 60);
        v.Party.Until(() => second.InCutscene, 15);
        second.DebugHit();
        v.Party.Until(() => second.Status == Protagonist.Life.Crawling, 8);
        second.X = v.World.Hq.X;
        v.Party.Until(() => second.Steered, 20);
        Assert.Equal(Phase.Handing, oracle.State);
    }

    [Fact]
    public void AShowThatLosesItsHeroIsOfferedAgain()
    {
        using var v = new Explorer("--oracle=ready");
        var (oracle, level) = (IntoTheShow(v), v.Hero.PackShape.Level);
        v.Party.Seconds(25);
        v.Hero.EndCutscene();
        v.Stand(oracle.X - 400);
        Assert.Equal((true, level), (oracle.Ready, v.Hero.PackShape.Level));
        v.Stand(oracle.X - 100);
        v.Party.Until(() => oracle.State == Phase.Spent, 60);
        Assert.Equal(level + 1, v.Hero.PackShape.Level);
    }

    /// <param name="showSeconds">seconds into the show: the new backpack sinks onto his back, and later the oracle already cools</param>
    [Theory]
    [InlineData(29)]
    [InlineData(33)]
    public void WhenTheSecondPlayerLeavesWithItTheFirstIsStillServed(float showSeconds)
    {
        using var v = new Explorer("--oracle=ready", "--coop");
        var (oracle, level) = (v.World.sandOracle, v.Hero.PackShape.Level);
        v.Stand(oracle.X - 900);
        v.Stand(oracle.X + 60, seat: 1);
        v.Party.Until(() => v.Party.Said.Any(line => line.Contains("купол встал")), 15);
        v.Party.Seconds(showSeconds);
        Assert.Equal(level + 1, Seat.Second.Hero.PackShape.Level);
        v.World.LeaveSecond();
        v.Party.Seconds(2);
        v.Stand(oracle.X - 100);
        v.Party.Until(() => v.Hero.PackShape.Level > level && !v.Hero.InCutscene, 70);
        Assert.Equal((Phase.Spent, level + 1), (oracle.State, v.Hero.PackShape.Level));
    }

    /// <summary>For a backpack that touches the glass, Fit writes an error into the log, and that fails the test.</summary>
    [Fact]
    public void EveryBackpackFitsIntoTheLowerBulb()
    {
        using var v = new Explorer("--oracle=awake");
        foreach (var shape in PackShape.Tests)
        {
            var pack = new Backpack(new SceneObject("sample"), shape, sortOrder: 0, seed: 3);
            Scenes.First<OraclePour>().Fit(pack.Picture());
            pack.Destroy();
        }
    }
}
