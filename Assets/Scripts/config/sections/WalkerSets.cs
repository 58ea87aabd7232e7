namespace Tarnwel;

public partial class GameConfig
{
    /// <summary>How each kind of walker travels. Its numbers are percentages of those that all kinds share.</summary>
    [Serializable]
    public class WalkerSets
    {
        public WalkerCfg legs = new WalkerCfg();
        public WalkerCfg spider = new WalkerCfg { turnPct = 130f, coastPct = 130f };
        public WalkerCfg tracks = new WalkerCfg();
        public WalkerCfg hover = new WalkerCfg();
        public WalkerCfg wheels = new WalkerCfg();
    }
}
