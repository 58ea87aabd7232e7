namespace Tarnwel;

public partial class GameConfig
{
    /// <summary>How each kind of walker moves.</summary>
    [Serializable]
    public class WalkerSets
    {
        public WalkerCfg legs = new WalkerCfg();
        public WalkerCfg spider = new WalkerCfg();
        public WalkerCfg tracks = new WalkerCfg();
        public WalkerCfg hover = new WalkerCfg();
        public WalkerCfg wheels = new WalkerCfg();
    }
}
