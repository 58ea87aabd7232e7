using Tarnwel;

namespace Game.Tests.Stands;

public class TurretYardTests
{
    static Party Begin(params string[] keys)
    {
        var party = new Party(["--polygon", "--seed=5", .. keys]);
        party.Seconds(1);
        party.World.Yard.Open();
        party.Seconds(0.5f);
        return party;
    }

    [Theory]
    [InlineData(false, true,  "Проверка починки шара: починен за")]
    [InlineData(false, false, "Проверка починки шара: НЕ починен за 120 с. Итог: плохо")]
    [InlineData(true,  true,  "Обломок шара: взорван, заварен и снова в ложе за")]
    [InlineData(true,  false, "Обломок шара: за 180 с не вернулся в ложе. Итог: плохо")]
    public void AnOrbIsMendedOrTheTestSaysNot(bool wreck, bool robots, string verdict)
    {
        using var party = Begin();
        var yard = party.World.Yard;
        if (!robots) yard.WipeRobots();
        if (wreck) yard.OrbWreckStand();
        else yard.OrbFixTest();
        party.Until(() => App.Ending, 200);
        Assert.Equal(robots ? 0 : 1, App.ExitCode);
        Assert.Contains(party.Said, line => line.StartsWith(verdict));
    }

    [Fact]
    public void ATurretLivesItsLifeAndDrivesAfterTheNewWall()
    {
        using var party = Begin();
        var (world, yard) = (party.World, party.World.Yard);
        yard.PlayLife();
        party.Until(() => !yard.ShowRunning, 600);
        var turret = Assert.Single(world.Turrets);
        Assert.True(turret.Armed);
        Assert.True(turret.X > world.Walls.Max(static wall => wall.X), $"It is at {turret.X}.");
        Assert.False(Turret.DebugAutoPay);
        yard.AddFlyer();
        party.Until(() => world.Enemies.Count == 0, 120);
    }

    /// <summary>The hero may run off, and be taken back.</summary>
    [Fact]
    public void TheHeroComesHomeToWhereHeWas()
    {
        using var party = new Party("--polygon", "--seed=5");
        party.Seconds(1);
        var world = party.World;
        Vector2 home = world.hero.Pos;
        world.Yard.Open();
        party.Frames(2);
        world.hero.X = 3300;
        party.Frames(2);
        Assert.InRange(world.hero.X, -200, 0);
        world.Yard.Restart();
        party.Frames(2);
        world.Yard.Close();
        Assert.Equal(home, world.hero.Pos);
    }

    [Fact]
    public void APartIsFittedPixelByPixel()
    {
        using var party = new Party("--polygon", "--seed=5");
        party.Seconds(1);
        var fit = party.World.Fit;
        fit.Open();
        fit.Nudge(5, 0);
        fit.Nudge(0, -1);
        party.Frames(2);
        Assert.Equal(new(5, 11), Assert.Single(TurretPart.All, static part => part.Object.ActiveInTree).Pos);
        fit.Reset();
        Assert.Equal(TurretPart.SEAT_DEF, TurretPart.Seat);
    }
}
