namespace Tarnwel;

public partial class GameConfig
{
    /// <summary>Each biome's clouds.</summary>
    [Serializable]
    public class CloudsBiomes
    {
        public CloudsCfg wastes = new CloudsCfg();
        public CloudsCfg desert = new CloudsCfg();
        public CloudsCfg winter = new CloudsCfg();
        public CloudsCfg islands = new CloudsCfg();
        public CloudsCfg megapolis = new CloudsCfg();
    }
}
