namespace Tarnwel;

public partial class GameConfig
{
    /// <summary>How each kind of walker travels, in a field that is named after its id.</summary>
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
