using Tarnwel;

namespace Game.Tests.Hero;

// Nine seconds of boost empty the gauge and lock the boost: it lasts for ten, but pressing the key costs some of it. Heat is the
// share of the gauge that is used up, HeatShown how strongly the walker glows. The first three layers of a walker are its hull,
// the pilot's helmet and its legs.
public class HeatTests
{
    /// <summary>An overheated walker glows until its boost is free, and then only for new heat.</summary>
    [Fact]
    public void HeatIsSeenUntilTheBoostIsFree()
    {
        using var drive = new Drive();
        var hero = drive.Hero;
        drive.For(9, axis: 1, boost: true);
        Assert.True(hero.BoostLocked);
        Assert.InRange(hero.HeatShown, 0.8f, 1);
        float before = hero.HeatShown;
        drive.For(4);
        Assert.InRange(hero.HeatShown, 0.3f, before - 0.2f);
        for (int i = 0; i < 600 && hero.BoostLocked; i++) drive.For(1 / 60f);
        Assert.InRange(hero.HeatShown, 0, 0.1f);
        Assert.InRange(hero.Heat, 0.6f, 0.7f);   // the boost is free once 0.35 of it is back

        drive.For(0.3f);
        Assert.Equal(0, hero.HeatShown);
        drive.For(2, axis: 1, boost: true);
        Assert.True(hero.HeatShown > 0.05f);
    }

    /// <summary>Neither heat nor the blush of a hit stays on a walker that its player leaves, whether it is seen or not.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AWalkerThatNobodySteersCoolsDownToo(bool hidden)
    {
        using var drive = new Drive();
        var hero = drive.Hero;
        drive.For(9, axis: 1, boost: true);
        Assert.True(hero.HitByEnemy(grams: 1));
        drive.For(1 / 60f);
        List<SpriteRenderer> body = [];
        hero.AllLayers(body);
        Assert.DoesNotContain(body.Take(3), layer => layer.Color == Color.White);

        if (hidden) hero.Vacate();
        else hero.Hold(on: true);
        drive.For(20);
        if (hidden) hero.Board(hero.X, face: 1);
        drive.For(1 / 60f);
        Assert.Equal(0, hero.HeatShown);
        Assert.All(body.Take(3), layer => Assert.Equal(Color.White, layer.Color));
    }

    /// <summary>A new walker must not come out of the base with red legs, smoke and an acid fruit's green flame.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ANewWalkerHasNeitherHeatNorAcidOfTheOldOne(bool acid)
    {
        using var drive = new Drive();
        var hero = drive.Hero;
        hero.X = drive.EmptyGround();
        if (acid) hero.AcidFruit(seconds: 10);
        drive.For(9, axis: -1, boost: true);
        Assert.True(acid ? hero.AcidBoost == 1 : hero.HeatShown > 0.8f);
        hero.Energy = 0;
        Assert.True(hero.HitByEnemy(grams: 1));
        drive.For(3);
        hero.Restore();
        drive.For(1 / 60f);
        Assert.Equal((0, 0), (hero.HeatShown, hero.AcidBoost));
    }

    [Fact]
    public void AnAcidFruitCoolsAndDrivesTheBoost()
    {
        using var drive = new Drive();
        var hero = drive.Hero;
        drive.For(9, axis: 1, boost: true);
        hero.AcidFruit(seconds: 10);
        Assert.Equal((1, false), (hero.BoostLeft, hero.BoostLocked));
        drive.For(1 / 60f, axis: 1);
        drive.For(5, axis: 1, boost: true);
        Assert.Equal((1, hero.TopSpeed * 2), (hero.AcidBoost, hero.Vx));
        drive.For(12);
        Assert.Equal(0, hero.AcidBoost);
    }

    /// <summary>Rain halves what a boost costs, also for the one who stays on the ground while the other is in space.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void RainCoolsWhoeverStandsInIt(bool partnerInSpace)
    {
        using var drive = new Drive("--coop", "--peace");
        // The second player's walker comes out of the base first.
        drive.For(6);
        Weather.I.Force(Weather.Phase.Rain, Weather.RainKind.Water);
        Weather.I.Settle();
        if (partnerInSpace) drive.Party.World.SetSkyLevel(seat: 0, FlightCore.TOP, space: 1, limb: -1, rayAir: 0);
        drive.For(4);
        var second = Seat.Second.Hero;
        GameInput.Second.Fed = new() { Axis = 127, Boost = true };
        drive.For(1);
        float before = second.BoostLeft;
        drive.For(1);
        Assert.Equal(GameConfig.I.protagonist.Drain * GameConfig.I.protagonist.rainHeat, before - second.BoostLeft, 0.02f);
    }
}
