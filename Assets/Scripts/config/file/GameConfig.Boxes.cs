namespace Tarnwel;

/// <summary>The boxes that hold here and now, out of the sections that have one for every biome or kind of walker.</summary>
public partial class GameConfig
{
    public GaitCfg gait => (GaitCfg)BiomeSectionAttribute.Of(gaitBiomes, Biomes.Current);
    public YardCfg yard => (YardCfg)BiomeSectionAttribute.Of(yardBiomes, Biomes.Current);
    public CloudsCfg clouds => (CloudsCfg)BiomeSectionAttribute.Of(cloudsBiomes, Biomes.Current);
    public WeatherCfg weather => (WeatherCfg)BiomeSectionAttribute.Of(weatherBiomes, Biomes.Current);

    public static WalkerCfg WalkerOf(string id) => (WalkerCfg)BiomeSectionAttribute.OfKey(I.walkers, id);
}
