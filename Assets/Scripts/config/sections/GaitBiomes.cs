namespace Tarnwel;

public partial class GameConfig
{
    /// <summary>
    /// How machines move in each biome. Each field has the name of a biome's key. spider, wheels …: factors of speed. sandSlow:
    /// share of its speed that a machine loses at the bottom of soft sand. slick: pixels by which ice lengthens its braking.
    /// </summary>
    [Serializable]
    public class GaitBiomes
    {
        [About("Скорость у всех видов одинаковая — и у шагоходов, и у роботов: на Пустошах хорош любой.")]
        public GaitCfg wastes = new GaitCfg();

        [About("Паук: бафф, не вязнет в песке и идёт на 110%.",
            "Ноги, колёса, гусеницы: дебафф, вставшие тонут в песке и выбираются, буксуя.",
            "Ховер: дебафф, поднимает пыльное облако, видимость плохая.")]
        [Rows("spider", "robotSpider", "sandDepth", "sandSlow", "sandCurve", "sandEdgeSpeed",
            "sandSink", "sandClimb", "hoverDust")]
        public GaitCfg desert = new GaitCfg
        {
            spider = 1.1f, robotSpider = 1.1f, sandDepth = 5f, sandSlow = 0.95f, sandEdgeSpeed = 0.55f, sandSink = 5f,
            sandClimb = 2.5f, hoverDust = 0.5f
        };

        [About("Гусеницы: бафф, расчищают снег грейдером и не скользят.",
            "Ноги, колёса, паук: дебафф, гололёд — страгиваются с пробуксовкой, на остановке их проносит мимо, " +
            "и они буксуют обратно.",
            "Ховер: дебафф, поднимает снежную пыль, видимость плохая.")]
        public GaitCfg winter = new GaitCfg { hoverDust = 0.5f, slick = 50f };

        [About("Ховер: бафф, летает над водой (ещё не сделано).")]
        public GaitCfg islands = new GaitCfg();

        [About("Колёса: бафф, скорость 130%.")]
        public GaitCfg megapolis = new GaitCfg { wheels = 1.3f, robotWheels = 1.3f };
    }
}
