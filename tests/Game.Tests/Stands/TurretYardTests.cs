/*
 * Drives the turret yard and the fitting stand through a Party with seed 5, so that chance falls
 * alike in each run. Tests started by a key are judged by exit code and verdict, the others by the
 * state of the world after buttons are pressed through Yard and Fit.
 */
using Tarnwel;

namespace Game.Tests.Stands;

public class TurretYardTests
{
    /// <summary>
    /// Waits for the yard to open, since party.World.Yard is used right after this returns.
    /// </summary>
    static Party Begin(string key = "--polygon=двор")
    {
        var party = new Party(key, "--seed=5");
        party.Until(() => party.World.TurretYardOpen, 5);
        party.Frames(2);
        return party;
    }

    [Theory]
    [InlineData("--orbfixtest", true,  "Проверка починки шара: починен за")]
    [InlineData("--orbfixtest", false, "Проверка починки шара: НЕ починен за 120 с. Итог: плохо")]
    [InlineData("--orbwreck",   true,  "Обломок шара: взорван, заварен и снова в ложе за")]
    [InlineData("--orbwreck",   false, "Обломок шара: за 180 с не вернулся в ложе. Итог: плохо")]
    public void AnOrbIsMendedOrTheTestSaysNot(string key, bool robots, string verdict)
    {
        using var party = Begin(key);
        if (!robots) party.World.Yard.WipeRobots();
        // 200 lies above the 120 and 180 s after which the tests in the yard give up, so their own
        // verdict comes first.
        party.Until(() => App.Ending, 200);
        Assert.Equal(robots ? 0 : 1, App.ExitCode);
        Assert.Contains(party.Said, line => line.StartsWith(verdict));
    }

    /// <summary>The film also ends when its turret is armed by a button meanwhile.</summary>
    /// <param name="armedAt">seconds from the film's start to that press; NaN for none</param>
    [Theory]
    [InlineData(float.NaN)]
    [InlineData(1)]
    [InlineData(60)]
    public void ATurretLivesItsLifeAndDrivesAfterTheNewWall(float armedAt)
    {
        using var party = Begin();
        var (world, yard) = (party.World, party.World.Yard);
        yard.PlayLife();
        if (!float.IsNaN(armedAt))
        {
            party.Seconds(armedAt);
            yard.ArmTurret();
        }
        party.Until(() => !yard.ShowRunning, 600);
        var turret = Assert.Single(world.Turrets);
        Assert.True(turret.Armed);
        Assert.Single(world.Orbs, static orb => orb.Seated);
        Assert.True(turret.X > world.Walls.Max(static wall => wall.X), $"It is at {turret.X}.");
        // This switch is static, so left on it would outlive the film.
        Assert.False(Turret.DebugAutoPay);
        yard.AddFlyer();
        party.Until(() => world.Enemies.Count == 0, 120);
    }

    /// <summary>A hero more than 3200 pixels from the yard's middle is put back at its start, x −170.</summary>
    [Fact]
    public void TheHeroComesHomeToWhereHeWas()
    {
        using var party = new Party("--polygon", "--seed=5");
        party.Seconds(1);
        var world = party.World;
        Vector2 home = world.hero.Pos;
        world.Sandbox.Show(Sandbox.Preset.Yard);
        party.Frames(2);
        // Just beyond the limit of 3200.
        world.hero.X = 3300;
        party.Frames(2);
        Assert.InRange(world.hero.X, -200, 0);
        // A restart must not take the hero's place in the yard for his home, or closing the yard
        // would leave him there.
        world.Yard.Restart();
        party.Frames(2);
        world.Sandbox.Show(Sandbox.Preset.Empty);
        Assert.Equal(home, world.hero.Pos);
    }

    [Fact]
    public void APartIsFittedPixelByPixel()
    {
        using var party = new Party("--polygon=стыковка", "--seed=5");
        party.Seconds(1);
        var fit = party.World.Fit;
        // Nudges add up: 5 to the right, and 12 − 1 = 11 upwards.
        fit.Nudge(5, 0);
        fit.Nudge(0, -1);
        party.Frames(2);
        // The usual seat is 12 pixels above the ground.
        Assert.Equal(new(5, 11), Assert.Single(TurretPart.All, static part => part.Object.ActiveInTree).Pos);
        fit.Reset();
        Assert.Equal(TurretPart.SEAT_DEF, TurretPart.Seat);
    }
}
