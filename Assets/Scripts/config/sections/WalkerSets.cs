namespace Tarnwel;

public partial class GameConfig
{
    /// <summary>The travel of every kind of walker, in percentages of numbers that hold for all.</summary>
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
