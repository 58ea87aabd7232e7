namespace Game.Tests.Hero;

public class HeatTests
{
    /// <summary>An overheated walker glows until its boost is free, and then only for new heat.</summary>
    [Fact]
    public void HeatIsSeenUntilTheBoostIsFree()
    {
        using var drive = new Drive();
        var hero = drive.Hero;
        drive.For(9, 1, boost: true);
        Assert.True(hero.BoostLocked);
        Assert.InRange(hero.HeatShown, 0.8f, 1);
        float before = hero.HeatShown;
        drive.For(4);
        Assert.InRange(hero.HeatShown, 0.3f, before - 0.2f);
        for (int i = 0; i < 600 && hero.BoostLocked; i++) drive.For(1 / 60f);
        Assert.InRange(hero.HeatShown, 0, 0.1f);
        Assert.InRange(hero.Heat, 0.6f, 0.7f);

        drive.For(0.3f);
        Assert.Equal(0, hero.HeatShown);
        drive.For(2, 1, boost: true);
        Assert.True(hero.HeatShown > 0.05f);
    }

    [Fact]
    public void AnAcidFruitCoolsAndDrivesTheBoost()
    {
        using var drive = new Drive();
        var hero = drive.Hero;
        drive.For(9, 1, boost: true);
        hero.AcidFruit(10);
        Assert.Equal((1, false), (hero.BoostLeft, hero.BoostLocked));
        drive.For(1 / 60f, 1);
        drive.For(5, 1, boost: true);
        Assert.Equal((1, hero.TopSpeed * 2), (hero.AcidBoost, hero.Vx));
        drive.For(12);
        Assert.Equal(0, hero.AcidBoost);
    }
}
