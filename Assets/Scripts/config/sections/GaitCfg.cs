/*
 * Describes how machines move in one biome: speed factors for walkers and for robots, then numbers
 * for sand, hover dust and ice. GaitBiomes makes one object for each biome and sets only what
 * differs, so the defaults must stay neutral: factor 1, no sinking, no dust, no skid. SpeedOf and
 * RobotSpeedOf turn a chassis name into a factor, with 1 for an unknown name and LEAST_SPEED as
 * the floor. SinkOf turns the name into a depth in sand.
 */
namespace Tarnwel;

public partial class GameConfig
{
    /// <summary>How machines move on a biome: the chassis that it favours, quicksand and ice.</summary>
    [Serializable]
    public class GaitCfg
    {
        /// <summary>
        /// SpeedOf picks this by the key "legs" and raises it to at least 0.1. The slider stops at
        /// 0.2, so the floor matters only for a value that came another way: 0 becomes a tenth of
        /// the usual speed.
        /// </summary>
        [Group("Скорость шагоходов")]
        [Param("Ноги", "Во сколько раз быстрее обычного идёт на этом биоме шагоход на ногах.", 0.2f, 2, 0.05f, "×")]
        public float legs = 1f;

        [Param("Паук", "Во сколько раз быстрее обычного идёт на этом биоме шагоход-паук.", 0.2f, 2, 0.05f, "×")]
        public float spider = 1f;

        [Param("Гусеницы", "Во сколько раз быстрее обычного идёт на этом биоме шагоход на гусеницах.", 0.2f, 2, 0.05f, "×")]
        public float tracks = 1f;

        [Param("Ховер", "Во сколько раз быстрее обычного летит на этом биоме шагоход-ховер.", 0.2f, 2, 0.05f, "×")]
        public float hover = 1f;

        [Param("Колёса", "Во сколько раз быстрее обычного едет на этом биоме шагоход на колёсах.", 0.2f, 2, 0.05f, "×")]
        public float wheels = 1f;

        /// <summary>
        /// Robots have factors of their own, so a biome that favours a chassis for both must set
        /// both, as the megapolis does with wheels and robotWheels at 1.3.
        /// </summary>
        [Group("Скорость роботов")]
        [Param("Ноги", "Во сколько раз быстрее скорости из раздела «Роботы» идут здесь роботы на ногах.", 0.2f, 2, 0.05f, "×")]
        public float robotLegs = 1f;

        [Param("Паук", "Во сколько раз быстрее скорости из раздела «Роботы» идут здесь роботы-пауки.", 0.2f, 2, 0.05f, "×")]
        public float robotSpider = 1f;

        [Param("Гусеницы",
            "Во сколько раз быстрее скорости из раздела «Роботы» едут здесь роботы на гусеницах.",
            0.2f, 2, 0.05f, "×")]
        public float robotTracks = 1f;

        [Param("Ховер", "Во сколько раз быстрее скорости из раздела «Роботы» летят здесь роботы-ховеры.", 0.2f, 2, 0.05f, "×")]
        public float robotHover = 1f;

        [Param("Колёса",
            "Во сколько раз быстрее скорости из раздела «Роботы» едут здесь роботы на колёсах.",
            0.2f, 2, 0.05f, "×")]
        public float robotWheels = 1f;

        /// <summary>
        /// SinkOf returns this for any name but "spider" and "hover", an unknown one or null
        /// included. The desert sets 5; the other biomes keep 0.
        /// </summary>
        [Group("Зыбучие пески")]
        [OnlyIn("desert")]
        [Param("Глубина",
            "На сколько уходит в грунт вставшая машина на ногах, колёсах или гусеницах " +
            "— и герой, и роботы. Паук и ховер не тонут. Ноль — грунт твёрдый.",
            0, 12, 0.5f, "пикс")]
        public float sandDepth = 0f;

        /// <summary>
        /// The share lost, not the share kept: the desert's 0.95 leaves a machine 5% of its speed
        /// at the bottom.
        /// </summary>
        [OnlyIn("desert")]
        [Param("Замедление на дне",
            "Какую долю скорости отнимает грунт у машины на самом дне. Ходовая при этом работает в полную силу и буксует.",
            0, 0.95f, 0.05f)]
        public float sandSlow = 0.4f;

        /// <summary>
        /// The desert doesn't set this one, so a new default here changes its sand too.
        /// </summary>
        [OnlyIn("desert")]
        [Param("Влияние глубины",
            "Как возвращается скорость от дна к кромке: 1 — ровно, больше " +
            "— держит у самого дна, меньше — не пускает почти до кромки.",
            0.2f, 5, 0.1f)]
        public float sandCurve = 1f;

        [OnlyIn("desert")]
        [Param("Скорость у кромки",
            "Какая доля крейсерской вернулась у кромки. Выбравшись, машина рывком набирает полную.",
            0, 1, 0.05f)]
        public float sandEdgeSpeed = 0.6f;

        /// <summary>
        /// With the desert's 5 and a depth of 5, sinking takes a second or longer, since it slows
        /// near the bottom.
        /// </summary>
        [OnlyIn("desert")]
        [Param("Скорость погружения", "Как быстро погружается вставшая машина; у дна — медленнее.", 0.1f, 10, 0.1f, "пикс/с")]
        public float sandSink = 1f;

        /// <summary>
        /// The desert's 2.5 is half its sandSink, so getting out takes longer than going in: two
        /// seconds or more from 5 pixels.
        /// </summary>
        [OnlyIn("desert")]
        [Param("Скорость выкапывания",
            "Как быстро выбирается машина, которая едет. Чем глубже, тем дольше.",
            0.1f, 10, 0.1f, "пикс/с")]
        public float sandClimb = 1f;

        [Group("Пыль ховера")]
        [OnlyIn("desert", "winter")]
        [Param("Пыль ховера",
            "Сколько песка или снега поднимает летучее шасси. Пыль стелется у земли всегда, на ходу гуще. Ноль — пыли нет.",
            0, 3, 0.1f, "×")]
        public float hoverDust = 0f;

        /// <summary>
        /// SinkOf spares some chassis by itself, but no method here does so for ice: whoever reads
        /// this must leave out tracks and hover.
        /// </summary>
        [Group("Гололёд")]
        [OnlyIn("winter")]
        [Param("Скользкость",
            "На сколько пикселей проносит мимо при торможении с крейсерской. Настолько же " +
            "хуже сцепление на старте и развороте. Скользят ноги, паук и колёса.",
            0, 300, 5, "пикс")]
        public float slick = 0f;

        /// <summary>
        /// Winter keeps this default, so changing it changes winter. The range starts at 1, where
        /// the running gear turns just at cruising speed.
        /// </summary>
        [OnlyIn("winter")]
        [Param("Пробуксовка",
            "Во сколько раз быстрее крейсерского крутится ходовая на льду, " +
            "когда машина стоит, а хочет ехать, или несётся, а хочет встать.",
            1, 6, 0.1f, "×")]
        public float slickSpin = 1.5f;

        /// <summary>Lowest multiple of a usual speed: with a 0 in the file, a machine would never get anywhere.</summary>
        const float LEAST_SPEED = 0.1f;

        /// <summary>Returns the speed of a kind of walker here, as a multiple of its usual speed.</summary>
        public float SpeedOf(string walker) => Math.Max(LEAST_SPEED, walker switch
        {
            "legs" => legs,
            "spider" => spider,
            "tracks" => tracks,
            "hover" => hover,
            "wheels" => wheels,
            _ => 1,
        });

        /// <summary>Returns the speed of robots on a chassis here, as a multiple of their usual speed.</summary>
        public float RobotSpeedOf(string chassis) => Math.Max(LEAST_SPEED, chassis switch
        {
            "legs" => robotLegs,
            "spider" => robotSpider,
            "tracks" => robotTracks,
            "hover" => robotHover,
            "wheels" => robotWheels,
            _ => 1,
        });

        /// <summary>Returns how many pixels a standing machine on this chassis sinks into quicksand; 0 if it doesn't.</summary>
        public float SinkOf(string chassis) => chassis is "spider" or "hover" ? 0 : sandDepth;
    }
}
