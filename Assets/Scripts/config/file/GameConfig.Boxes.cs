namespace Tarnwel;

// Some sections have a box of values for every biome or kind of walker. These return the current biome's, or a walker's.
public partial class GameConfig
{
    public GaitCfg gait => (GaitCfg)BiomeSectionAttribute.Of(gaitBiomes, Biomes.Current);
    public YardCfg yard => (YardCfg)BiomeSectionAttribute.Of(yardBiomes, Biomes.Current);
    public CloudsCfg clouds => (CloudsCfg)BiomeSectionAttribute.Of(cloudsBiomes, Biomes.Current);
    public WeatherCfg weather => (WeatherCfg)BiomeSectionAttribute.Of(weatherBiomes, Biomes.Current);

    public static WalkerCfg WalkerOf(string id) => (WalkerCfg)BiomeSectionAttribute.OfKey(I.walkers, id);
}
