namespace Tarnwel;

public partial class GameConfig
{
    /// <summary>How each kind of walker travels, in a field that is named after its id.</summary>
    [Serializable]
    public class WalkerSets
    {
        public WalkerCfg legs = new WalkerCfg();
        /// <summary>At 130 % a spider above its cruising speed slows down 1.3 times as quickly as the other walkers.</summary>
        public WalkerCfg spider = new WalkerCfg { turnPct = 130f, coastPct = 130f };
        public WalkerCfg tracks = new WalkerCfg();
        public WalkerCfg hover = new WalkerCfg();
        public WalkerCfg wheels = new WalkerCfg();
    }
}
