namespace Tarnwel;

public partial class GameConfig
{
    /// <summary>The weather of every biome, in a field that is named after the biome's key.</summary>
    [Serializable]
    public class WeatherBiomes
    {
        public WeatherCfg wastes = new WeatherCfg();

        /// <summary>
        /// An eclipse brings a hurricane (eclipseStorm), which is a storm of dust, here without lightning (hurricaneStorm).
        /// </summary>
        public WeatherCfg desert = new WeatherCfg
        {
            cloudPower = 0.35f, rainChance = 0f, acidChance = 0f, stormChance = 0f, hurricaneEvery = 5f,
            hurricaneFromSol = 2f, eclipseStorm = 1f, hurricaneStorm = 0f
        };

        public WeatherCfg winter = new WeatherCfg
        {
            rainChance = 0.6f, acidChance = 0f, hurricaneEvery = 0f, snowInstead = 1f, blizzardEvery = 4f,
            diamondChance = 0.5f
        };

        public WeatherCfg islands = new WeatherCfg { rainChance = 0.8f, hurricaneEvery = 25f, lullEvery = 3f };
        public WeatherCfg megapolis = new WeatherCfg { hurricaneEvery = 25f };
    }
}
