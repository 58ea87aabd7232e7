using Tarnwel;

namespace Game.Tests.Config;

/// <summary>Values that differ by biome, by kind of walker and by visit.</summary>
public class BoxesTests
{
    [Fact]
    public void TheCurrentBiomesBoxesHold()
    {
        var values = new GameConfig();
        int before = World.Biome;
        try
        {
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
        Assert.Equal((values.walkers.legs.cruiseSpeed, 120), (values.walkers.spider.cruiseSpeed, values.walkers.spider.cruisePct));
        BiomeSectionAttribute.Spread(values, shared, 150f);
        Assert.Equal((150, 150), (values.walkers.legs.cruiseSpeed, values.walkers.wheels.cruiseSpeed));
    }

    [Fact]
    public void ABiomesOwnNumberGoesBeforeTheCommonOne()
    {
        var tree = new GameConfig.TreeCfg { grassDry = 1, grassDryDesert = 2 };
        Assert.Equal([1f, 2f, 1f], Biomes.All[..3].Select(b => BiomeAttribute.Value(tree, "grassDry", b)));
        var rifts = new GameConfig.RiftsCfg { caveKindWastes = 7 };
        Assert.Equal((7f, 0f), (BiomeAttribute.Value(rifts, "caveKind", null), BiomeAttribute.Value(rifts, "nothing", null)));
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
        Assert.Equal([2, 3, 3, 3, 3], Ladder.Fit([2, 3], factory: null));
        Assert.Equal([1, 2, 3, 4, 5], Ladder.Fit([], factory: [1, 2, 3, 4, 5]));
        Assert.Equal([1, 2, 3, 4, 5], Ladder.Fit([1, 2, 3, 4, 5, 6], factory: []));
        Assert.Equal(0, Ladder.At(null, 1));
    }
}
