/*
 * Follows the beetle-like roller through a night: it grows a ball of sand, rams walls and robots
 * with it, hides behind it, fetches a new one when it breaks, and goes home at dawn. The tests
 * wait for one of its acts and then measure ball, place or hit points. Party, wall and bait come
 * from the helpers in Dunes.
 */
using Tarnwel;
using static Game.Tests.Creatures.Dunes;

namespace Game.Tests.Creatures;

public class RollerTests
{
    /// <summary>Radius in pixels of a ball of sand: of a new one, and of one that is fully grown.</summary>
    const int NEW = 3, GROWN = 17;

    [Theory]
    [InlineData(-1)]
    [InlineData(1)]
    public void ItsBallGrowsOnTheWayAndRamsTheWallAgainAndAgain(int side)
    {
        using var party = Open("--night", "--rollerlog");
        var wall = BuildWall(party.World, side);
        var roller = LetOut<Roller>(party.World, BeastParts.Roller, wall.X + side * 160);
        float whole = wall.Hp;
        party.Until(() => roller.Doing == Roller.Act.Ram, 8);
        Assert.Equal(GROWN, roller.BallR);
        // The ball must touch the wall: from the distance between the centres its radius is taken
        // off, which leaves half the wall's width.
        Assert.Equal(Tarnwel.Wall.HALF_W, Math.Abs(roller.AimPoint.X - wall.X) - roller.BallR, 2f);

        // Long enough for three blows.
        party.Seconds(4.2f);
        Assert.Equal(whole - 3 * roller.HitDamage, wall.Hp, 0.01f);
        Assert.Contains(party.Said, line => line.Contains("навозник: удар по Wall, урон 0.5"));
    }

    [Fact]
    public void TheBallShieldsItAndWithoutOneItRunsOffForAnother()
    {
        using var party = Open("--night");
        var roller = LetOut<Roller>(party.World, BeastParts.Roller, 2000);
        party.Until(() => roller.BallR == GROWN, 4);
        roller.Hit(6);
        Assert.InRange(roller.BallR, 8, 10);
        // The ball takes the whole blow, however large: 99 breaks it, and nothing is carried over
        // to the roller's own hit points.
        roller.Hit(99);
        Assert.Equal((roller.MaxHp, false, Roller.Act.Tumble), (roller.Hp, roller.Shielded, roller.Doing));

        float broke = roller.X;
        party.Until(() => roller.Doing == Roller.Act.Mount, 4);
        Assert.InRange(roller.X - broke, 90, 120);
        roller.Hit(1);
        Assert.Equal(roller.MaxHp - 1, roller.Hp);
        party.Until(() => roller.Shielded, 1);
        Assert.Equal(NEW, roller.BallR);
    }

    [Theory]
    [InlineData(0,  9.5f)]
    [InlineData(20, 10f)]
    public void ARobotIsHitUnlessItStepsAwayDuringTheWindUp(float step, float hpLeft)
    {
        using var party = Open("--night");
        var bait = Bait(party.World, 1900, hp: 10);
        var roller = LetOut<Roller>(party.World, BeastParts.Roller, 2000);
        party.Until(() => roller.Doing == Roller.Act.Ram, 4);
        // The step comes once the ram has begun but before the blow of 0.5 lands, so 20 pixels
        // save the bait all of its 10 points.
        bait.X -= step;
        party.Seconds(0.7f);
        Assert.Equal(hpLeft, bait.Hp);
    }

    [Fact]
    public void AtDawnItLeavesItsBallAndRunsHome()
    {
        using var party = Open("--night");
        var roller = LetOut<Roller>(party.World, BeastParts.Roller, World.CAVE_X - 200);
        party.Until(() => party.World.IsNight, 3);
        // Sets the clock to a tenth of a second before dawn, so the half second that follows
        // crosses it.
        party.World.CycleT = World.NightLength - 0.1f;
        party.Seconds(0.5f);
        Assert.False(roller.HasBall);
        party.Until(() => !roller.Lives(), 15);
    }
}
