/*
 * Collects the settings for two players: difficulty, reviving, the signal flare, emotes, the
 * network and the split screen. It is data only, but DifficultyCfg reads coopDifficulty from here
 * through the shared GameConfig instance, so that field also changes the size of the nights.
 */
namespace Tarnwel;

public partial class GameConfig
{
    /// <summary>Playing with a friend, at one machine or over the network.</summary>
    [Serializable]
    public class CoopCfg
    {
        /// <summary>
        /// DifficultyK multiplies the chosen difficulty by this when two play. On normal, night 11
        /// adds 1.2 × 0.8 × 10 = 9.6, cut to 9 creatures a side instead of 8. Night 1 stays the
        /// same, as its growth is zero.
        /// </summary>
        [Group("Вдвоём")]
        [Mirror("hardness", "Ночи"), Param("Сложность коопа", "", 1, 3, 0.05f, "×")]
        public float coopDifficulty = 1.2f;

        /// <summary>
        /// Paid in the grams of the hero's tank: 3 is half of the default 6.
        /// </summary>
        [Param("Поднять лежачего", "", 1, 20, 1, "г")]
        public float liftPrice = 3f;

        [Param("Фаер: высота", "", 60, 400, 5, "пикс")]
        public float flareHeight = 230f;

        [Param("Фаер: не чаще", "", 1, 30, 0.5f, "с")]
        public float flareCooldown = 3f;

        [Param("Фаер: ширина свечения у края", "", 0.02f, 0.6f, 0.01f, "доля")]
        public float flareEdgeWidth = 0.4f;

        [Param("Фаер: яркость", "", 0, 1, 0.02f)]
        public float flareBright = 0.4f;

        [Param("Фаер: спад к краям", "", 0, 1, 0.02f, "доля")]
        public float flareSpread = 0.8f;

        [Param("Фаер: спад вниз", "", 0, 1, 0.01f)]
        public float flareDrop = 0.35f;

        [Param("Фаер: яркость сбоку", "", 0, 1, 0.02f)]
        public float flareEdgeBright = 0.8f;

        [Param("Фаер: остывание", "", 0.2f, 10, 0.1f, "с")]
        public float flareFade = 3f;

        [Group("Эмоции")]
        [Param("Эмоции: держать «вверх»", "", 0.15f, 2, 0.05f, "с")]
        public float emoteHold = 0.4f;

        [Param("Эмоции: веер ждёт", "", 1, 15, 0.5f, "с")]
        public float emoteIdle = 4f;

        [Param("Эмоции: держится", "", 0.5f, 10, 0.25f, "с")]
        public float emoteLife = 2f;

        [Param("Эмоции: выскакивает на", "", 0, 300, 5, "пикс")]
        public float emotePopDepth = 110f;

        [Param("Эмоции: рост при выскоке", "", 1, 3, 0.05f, "×")]
        public float emotePopGrow = 1.5f;

        [Param("Эмоции: высота у края", "", 0, 250, 5, "пикс")]
        public float emotePopHeight = 90f;

        [Group("По сети")]
        [Param("Ожидание друга", "", 15, 600, 5, "с")]
        public float inviteWait = 60f;

        [Param("Задержка «позвать ещё раз»", "", 1.8f, 15, 0.1f, "с")]
        public float reinviteCooldown = 5f;

        [Param("Связь пропала через", "", 3, 60, 1, "с")]
        public float netLost = 10f;

        [Param("Знак сети: размер", "", 1, 5, 0.1f, "×")]
        public float netSignScale = 1.2f;

        /// <summary>
        /// Measured in pixels of the screen, not in the plain pixels of other rows.
        /// </summary>
        [Param("Знак сети: отступ", "", 0, 300, 1, "пикс экрана")]
        public float netSignMargin = 100f;

        /// <summary>
        /// A range from 0 to 1 in steps of 1 works as a switch, as in netSignBottom, though the row
        /// is numeric and lists no words.
        /// </summary>
        [Param("Знак сети: плашка", "", 0, 1, 1)]
        public float netSignPlate = 0f;

        [Param("Знак сети: внизу", "", 0, 1, 1)]
        public float netSignBottom = 0f;

        /// <summary>
        /// A share of the usual view for each half: 0.6 of a 2× zoom would be 1.2×, which shows
        /// more of the world in less space.
        /// </summary>
        [Group("Сплитскрин")]
        [Param("Обзор половины в коопе", "", 0.3f, 1, 0.05f, "доля")]
        public float coopZoom = 0.6f;

        [Param("Разъезд на поворот разреза", "", 40, 1500, 10, "пикс")]
        public float coopTurn = 320f;

        [Param("Обзор при входе второго", "", 0.1f, 5, 0.1f, "с")]
        public float coopJoinZoom = 1.2f;
    }
}
