using Tarnwel;

namespace Game.Tests.Layout;

public class AcidPlantTests
{
    [Theory]
    [InlineData("",        0, "шагом раздавлено 0 (надо 0), с разгона 3 из 3")]
    [InlineData("tender",  1, "шагом раздавлено 1 ")]
    [InlineData("missing", 1, "с разгона 0 из 3")]   // with a plant missing the launch key's test ends before he runs
    public void OnlyARunningWalkerCrushesFruitAndTheLogSaysSo(string trouble, int code, string verdict)
    {
        using var party = new Party("--seed=5", "--acidfruittest");
        party.Frames(3);
        if (trouble == "tender") GameConfig.I.worldMap.acidSquashSpeed = 0;
        // The launch key has planted the last three; this is the one that he walks over first.
        if (trouble == "missing") AcidPlant.All[^3].Object.Discard();
        party.Until(() => App.Ending, 50);
        Assert.Contains(verdict, Assert.Single(party.Said, line => line.StartsWith("acidfruit:", StringComparison.Ordinal)));
        Assert.Equal(code, App.ExitCode);
        Assert.Equal(trouble != "missing", party.World.hero.AcidBoost > 0.9f);
    }

    [Fact]
    public void TheTitanCrushesFruitWithoutABoostAndThePlantWiltsAway()
    {
        using var party = new Party("--seed=5", "--acidfruit", "--titan", "--peace");
        party.Frames(3);
        var (hero, plant) = (party.World.hero, AcidPlant.All[^1]);
        Assert.True(TitanField.I.Lives());
        GameConfig.I.worldMap.acidWiltSols = 0;

        Assert.Equal(1, AcidPlant.FlattenUnder(plant.FruitX - 5, plant.FruitX, dir: 1));
        Assert.Equal(0, AcidPlant.FlattenUnder(plant.FruitX - 5, plant.FruitX, dir: 1));
        // The hero's walker gets no seconds of boost for it.
        Assert.Equal((true, 0, 1), (plant.Crushed, hero.AcidFruitLeft, Scenes.All<AcidSplat>().Count()));
        party.Until(() => !AcidPlant.All.Contains(plant), 10);
        // A pool of acid lasts for half a minute.
        party.Until(() => !Scenes.All<AcidSplat>().Any() && !Scenes.All<AcidHiss>().Any(), 31);
    }
}
