namespace Tarnwel;

public partial class GameConfig
{
    /// <summary>
    /// Who comes out of the caves' backs at night, in each biome: nightUnits against the robots behind a cave, nightHero against
    /// a hero there. The lists hold pairs: a creature's number, and the seconds from one of its kind to the next, 0 for never.
    /// Nobody comes where they are empty.
    /// </summary>
    [Serializable]
    public class YardBiomes
    {
        public YardCfg wastes = new YardCfg();
        public YardCfg desert = new YardCfg { nightUnits = new[] { 11f, 20f, 2f, 8f }, nightHero = new[] { 11f, 15f, 2f, 20f } };
        public YardCfg winter = new YardCfg { nightUnits = new float[0], nightHero = new float[0] };
        public YardCfg islands = new YardCfg { nightUnits = new float[0], nightHero = new float[0] };
        public YardCfg megapolis = new YardCfg { nightUnits = new float[0], nightHero = new float[0] };
    }
}
