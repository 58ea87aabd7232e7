using Tarnwel;

namespace Game.Tests.Sky;

public class DuststormTests
{
    static SpriteRenderer[] Shown(string sheet) =>
        Array.FindAll(Duststorm.I.Object.GetAll<SpriteRenderer>(), r => r.Sprite?.Name.StartsWith(sheet) == true);

    /// <summary>Runs the storm alone, in weather that stands still.</summary>
    static void Blow(float dust, float seconds)
    {
        Weather.I.Restore(new() { dust = dust, wind = -0.3f });
        for (int i = 0; i < seconds * 30; i++) Duststorm.I.Tick(1 / 30f);
    }

    [Theory]
    [InlineData(1,     42, 7, 14)]
    [InlineData(0.75f, 32, 4, 7)]
    [InlineData(0.1f,  5,  0, 0)]
    public void DustBringsSoManyThingsAndTakesThemAway(float dust, int streaks, int puffs, int scraps)
    {
        using var party = new Party("--seed=5");
        party.Frames(3);
        GameConfig.I.weather.murkStreaks = 0;
        Blow(dust, 10);
        Assert.Equal((streaks, puffs, scraps), (Shown("dust_streak").Length, Shown("dust_puff").Length, Shown("debris").Length));
        Assert.All(Shown("dust_streak"), streak => Assert.True(streak.FlipX));
        Assert.All(Shown("dust_puff"), puff => Assert.InRange(puff.Object.Position.X - party.World.CameraX, -700, 700));

        Blow(0, 1);
        Assert.Equal(streaks, Shown("dust_streak").Length);
        Blow(0, 4);
        Assert.Empty(Shown("d"));
    }
}
