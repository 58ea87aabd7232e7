namespace Tarnwel;

public partial class GameConfig
{
    /// <summary>How machines move on a biome: the chassis that it favours, quicksand and ice.</summary>
    [Serializable]
    public class GaitCfg
    {
        [Group("Скорость шагоходов")]
        [Param("Ноги", "", 0.2f, 2, 0.05f, "×")]
        public float legs = 1f;

        [Param("Паук", "", 0.2f, 2, 0.05f, "×")]
        public float spider = 1f;

        [Param("Гусеницы", "", 0.2f, 2, 0.05f, "×")]
        public float tracks = 1f;

        [Param("Ховер", "", 0.2f, 2, 0.05f, "×")]
        public float hover = 1f;

        [Param("Колёса", "", 0.2f, 2, 0.05f, "×")]
        public float wheels = 1f;

        [Group("Скорость роботов")]
        [Param("Ноги", "", 0.2f, 2, 0.05f, "×")]
        public float robotLegs = 1f;

        [Param("Паук", "", 0.2f, 2, 0.05f, "×")]
        public float robotSpider = 1f;

        [Param("Гусеницы", "", 0.2f, 2, 0.05f, "×")]
        public float robotTracks = 1f;

        [Param("Ховер", "", 0.2f, 2, 0.05f, "×")]
        public float robotHover = 1f;

        [Param("Колёса", "", 0.2f, 2, 0.05f, "×")]
        public float robotWheels = 1f;

        [Group("Зыбучие пески")]
        [OnlyIn("desert"), Param("Глубина", "", 0, 12, 0.5f, "пикс")]
        public float sandDepth = 0f;

        [OnlyIn("desert"), Param("Замедление на дне", "", 0, 0.95f, 0.05f)]
        public float sandSlow = 0.4f;

        [OnlyIn("desert"), Param("Влияние глубины", "", 0.2f, 5, 0.1f)]
        public float sandCurve = 1f;

        [OnlyIn("desert"), Param("Скорость у кромки", "", 0, 1, 0.05f)]
        public float sandEdgeSpeed = 0.6f;

        [OnlyIn("desert"), Param("Скорость погружения", "", 0.1f, 10, 0.1f, "пикс/с")]
        public float sandSink = 1f;

        [OnlyIn("desert"), Param("Скорость выкапывания", "", 0.1f, 10, 0.1f, "пикс/с")]
        public float sandClimb = 1f;

        [Group("Пыль ховера")]
        [OnlyIn("desert", "winter"), Param("Пыль ховера", "", 0, 3, 0.1f, "×")]
        public float hoverDust = 0f;

        [Group("Гололёд")]
        [OnlyIn("winter"), Param("Скользкость", "", 0, 300, 5, "%")]
        public float slick = 0f;

        [OnlyIn("winter"), Param("Пробуксовка", "", 1, 6, 0.1f, "×")]
        public float slickSpin = 1.5f;
    }
}
