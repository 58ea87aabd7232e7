namespace Tarnwel;

public partial class GameConfig
{
    /// <summary>The clouds of every biome, in a field that is named after the biome's key.</summary>
    [Serializable]
    public class CloudsBiomes
    {
        public CloudsCfg wastes = new CloudsCfg();
        public CloudsCfg desert = new CloudsCfg { cover = 0.3f };
        public CloudsCfg winter = new CloudsCfg { tint = 0xE8EEF6, tintK = 0.9f };
        public CloudsCfg islands = new CloudsCfg();
        public CloudsCfg megapolis = new CloudsCfg();
    }
}
