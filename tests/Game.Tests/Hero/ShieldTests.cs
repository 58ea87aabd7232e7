using Game.Tests.Creatures;
using Tarnwel;

namespace Game.Tests.Hero;

public class ShieldTests
{
    [Fact]
    public void WhoStrikesAGramOutOfTheHeroIsThrownBack()
    {
        using var drive = new Drive();
        var (world, hero) = (drive.Party.World, drive.Hero);
        (hero.X, hero.Energy) = (2000, 5);
        var gorilla = world.Hatch(AlienParts.Gorilla.Make(), side: 1);
        gorilla.X = hero.X + 70;
        drive.Party.Until(() => hero.Energy < 5, 10);
        float from = gorilla.X;
        drive.For(GameConfig.I.protagonist.shieldPushTime);
        Assert.InRange(Math.Abs(gorilla.X - from), 0.6f * GameConfig.I.protagonist.shieldPush, 200);
        Assert.True(Math.Abs(gorilla.X - hero.X) > Math.Abs(from - hero.X));
    }

    /// <summary>The factory's screen doesn't stop the world of two players: the partner still sees the walker outside.</summary>
    [Fact]
    public void AGramStruckOutOfWhoeverOrdersARobotLeavesHisBackpackAtOnce()
    {
        using var drive = new Drive("--coop", "--peace");
        Cheats.FreeBuilds = true;
        drive.Party.Until(static () => Seat.Second.Hero is { Steered: true }, 10);
        drive.Party.World.Shop.Open(seat: 0);
        drive.For(0.5f);
        float before = drive.Hero.pack.Energy;
        Assert.True(drive.Hero.HitByEnemy(grams: 1));
        drive.For(0.5f);
        Assert.Equal((true, before - 1), (drive.Party.World.InScreen, drive.Hero.pack.Energy));
    }

    /// <summary>A creature of either side is shoved; its wall stands 100 pixels out.</summary>
    [Theory]
    [InlineData(130, -70, -17.5f)]      // inward: it stops 12.5 pixels outside the wall's middle
    [InlineData(130, 70, 70)]
    [InlineData(90, -70, -70)]          // it is inside already
    [InlineData(99, -70, 0)]            // at the wall: it stays where it is
    public void NobodyIsShovedThroughTheWall(float x, float dx, float shoved)
    {
        using var party = new Party("--seed=5");
        party.Frames(5);
        party.World.Walls.Clear();
        foreach (int side in (int[])[-1, 1])
        {
            var wall = new SceneObject("wall").Add<Wall>();
            (wall.X, wall.Side, wall.Level) = (side * 100, side, 1);
            party.World.Walls.Add(wall);
            var beast = new SceneObject("beast").Add<Dummy>();
            (beast.X, beast.Side) = (side * x, side);
            Assert.Equal(side * shoved, Protagonist.ShoveOutside(party.World, beast, side * dx), 0.001f);
            wall.Level = 0;    // not built
            Assert.Equal(side * dx, Protagonist.ShoveOutside(party.World, beast, side * dx), 0.001f);
        }
    }
}
