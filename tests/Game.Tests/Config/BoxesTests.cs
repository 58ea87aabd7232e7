using Tarnwel;

namespace Game.Tests.Config;

/// <summary>
/// Values that differ by biome, by kind of walker and by visit. A section of the settings has a box for each biome or walker.
/// </summary>
public class BoxesTests
{
    [Fact]
    public void TheBoxesOfTheCurrentBiomeAreUsed()
    {
        var values = new GameConfig();
        int before = World.Biome;
        try
        {
            // Biome 2 is the desert, whose walker is the spider.
            World.Biome = 2;
            Assert.Same(values.gaitBiomes.desert, values.gait);
            Assert.Equal("spider", BiomeSectionAttribute.Current(typeof(GameConfig).GetField("walkers")));

            // A number that no biome has stands for the first biome.
            World.Biome = 9;
            Assert.Same(values.weatherBiomes.wastes, values.weather);
        }
        finally
        {
            World.Biome = before;
        }
        Assert.Same(values.walkers.spider, BiomeSectionAttribute.OfKey(values.walkers, "spider"));

        // An unknown kind of walker gets the first box.
        Assert.Same(values.walkers.legs, BiomeSectionAttribute.OfKey(values.walkers, "snake"));
    }

    [Fact]
    public void SharedValuesAreTheFirstBoxsEverywhere()
    {
        var values = new GameConfig();
        var shared = typeof(GameConfig.WalkerCfg).GetField("cruiseSpeed");
        values.walkers.spider.cruiseSpeed = 200;
        values.walkers.spider.cruisePct = 120;
        BiomeSectionAttribute.Unify(values);
        Assert.Equal(values.walkers.legs.cruiseSpeed, values.walkers.spider.cruiseSpeed);
        // The percentage is each walker's own.
        Assert.Equal(120, values.walkers.spider.cruisePct);
        BiomeSectionAttribute.Spread(values, shared, 150f);
        Assert.Equal((150, 150), (values.walkers.legs.cruiseSpeed, values.walkers.wheels.cruiseSpeed));
    }

    [Fact]
    public void ABiomesOwnNumberGoesBeforeTheCommonOne()
    {
        var tree = new GameConfig.TreeCfg { grassDry = 1, grassDryDesert = 2 };
        Assert.Equal([1f, 2f, 1f], Biomes.All[..3].Select(b => BiomeAttribute.Value(tree, "grassDry", b)));

        // Without a biome and a common number, the first biome's own counts. A number that doesn't exist is 0.
        var rifts = new GameConfig.RiftsCfg { caveKindWastes = 7 };
        Assert.Equal(7, BiomeAttribute.Value(rifts, "caveKind", biome: null));
        Assert.Equal(0, BiomeAttribute.Value(rifts, "nothing", biome: null));
    }

    [Theory]
    [InlineData(1, 3)]
    [InlineData(3, 5)]
    [InlineData(9, 5)]
    [InlineData(0, 3)]
    public void VisitsClimbALadder(int visit, float value) => Assert.Equal(value, Ladder.At([3, 4, 5], visit));

    [Fact]
    public void LaddersFitTheNumberOfBiomes()
    {
        // factory: the built-in list, which takes the place of an empty one.
        Assert.Equal([2, 3, 3, 3, 3], Ladder.Fit([2, 3], factory: null));
        Assert.Equal([1, 2, 3, 4, 5], Ladder.Fit([], factory: [1, 2, 3, 4, 5]));
        Assert.Equal([1, 2, 3, 4, 5], Ladder.Fit([1, 2, 3, 4, 5, 6], factory: []));
        Assert.Equal(0, Ladder.At(null, visit: 1));
    }
}
