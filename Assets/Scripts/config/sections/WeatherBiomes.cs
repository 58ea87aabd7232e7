namespace Tarnwel;

public partial class GameConfig
{
    /// <summary>Each biome's weather.</summary>
    [Serializable]
    public class WeatherBiomes
    {
        public WeatherCfg wastes = new WeatherCfg();
        public WeatherCfg desert = new WeatherCfg();
        public WeatherCfg winter = new WeatherCfg();
        public WeatherCfg islands = new WeatherCfg();
        public WeatherCfg megapolis = new WeatherCfg();
    }
}
