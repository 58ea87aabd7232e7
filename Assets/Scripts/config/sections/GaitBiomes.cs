namespace Tarnwel;

public partial class GameConfig
{
    /// <summary>How machines walk on each biome's ground.</summary>
    [Serializable]
    public class GaitBiomes
    {
        public GaitCfg wastes = new GaitCfg();
        public GaitCfg desert = new GaitCfg();
        public GaitCfg winter = new GaitCfg();
        public GaitCfg islands = new GaitCfg();
        public GaitCfg megapolis = new GaitCfg();
    }
}
