namespace Tarnwel;

public partial class GameConfig
{
    /// <summary>Who prowls far from the base in each biome.</summary>
    [Serializable]
    public class YardBiomes
    {
        public YardCfg wastes = new YardCfg();
        public YardCfg desert = new YardCfg();
        public YardCfg winter = new YardCfg();
        public YardCfg islands = new YardCfg();
        public YardCfg megapolis = new YardCfg();
    }
}
