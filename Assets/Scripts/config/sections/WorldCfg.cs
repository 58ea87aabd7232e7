/*
 * Keeps the tunable numbers for the day cycle, the sol board and blood nights as one serializable
 * section of GameConfig. Each float starts at its default, and its Param gives the range, step and
 * unit, or the names of two choices. Nothing here clamps or compares the values; the one
 * calculation is MonthBoard, which reads a stored choice as a bool.
 */
namespace Tarnwel;

public partial class GameConfig
{
    /// <summary>Day and night, the board that counts them, and blood nights.</summary>
    [Serializable]
    public class WorldCfg
    {
        /// <summary>
        /// Dusk is taken out of this time, so by default a full sol lasts 170 + 70 = 240 seconds.
        /// </summary>
        [Param("Длина дня", "Сколько секунд светло.", 15, 300, 5, "с")]
        public float dayLength = 170f;

        [Param("Длина ночи", "Сколько секунд темно.", 10, 300, 5, "с")]
        public float nightLength = 70f;

        /// <summary>
        /// By default it starts to darken 170 - 30 = 140 seconds into the day.
        /// </summary>
        [Param("Длина сумерек",
            "За сколько секунд до ночи начинает темнеть. Берётся от конца дня: ночь от этого не длиннее.",
            0, 90, 1, "с")]
        public float duskTime = 30f;

        /// <summary>
        /// Stored as the index of the choice: 0 is the first name, 1 the second. Swapping the names
        /// would contradict MonthBoard.
        /// </summary>
        [Param("Табло солов",
            "Табло у главной базы: лампа за каждый прожитый сол, 30 или 50 на полное табло. " +
            "У пятидесяти — пять рядов по десять и лампа на гребне за каждые полсотни.",
            "50 солов", "30 солов")]
        public float monthBoard = 1f;

        [Group("Лампы месяца на табло")]
        [Param("Сияние ламп", "Яркость мягкого сияния вокруг горящих ламп на гребне; днём чуть слабее.", 0, 1, 0.05f)]
        public float boardHaloAlpha = 0.55f;

        [Param("Размах сияния", "На сколько пикселей сияние выходит за колпак лампы.", 0, 30, 1, "пикс")]
        public float boardHaloReach = 9f;

        [Param("Пульс сияния", "Какую долю яркости сияние теряет на выдохе. Ноль — светит ровно.", 0, 1, 0.05f)]
        public float boardHaloPulse = 0.45f;

        /// <summary>
        /// By default a fresh lamp's first breath takes about 2.6 / 2.5 = 1.04 seconds.
        /// </summary>
        [Param("Период пульса",
            "Сколько секунд длится один вдох и выдох сияния. Свежая лампа дышит чаще — сперва в два с половиной раза.",
            0.5f, 8, 0.1f, "с")]
        public float boardHaloPeriod = 2.6f;

        [Param("Свежая лампа: сколько", "Сколько секунд новая лампа светит ярче обычного, плавно остывая.", 0, 120, 1, "с")]
        public float boardHaloFresh = 25f;

        [Param("Свежая лампа: яркость", "Яркость дополнительного, широкого сияния новой лампы.", 0, 1, 0.05f)]
        public float boardHaloFreshBoost = 0.85f;

        /// <summary>Maximum number of nights from one blood night to the next; 0 if only a fallen cave is to bring any.</summary>
        [Group("Кровавая ночь")]
        [Param("Кровавая ночь раз в (суток)",
            "Самое позднее через столько ночей после кровавой приходит следующая; первая — не " +
            "позже этой ночи биома. Какая именно, решает жребий. Ноль — только те, что приносит павшая пещера.",
            0, 30, 1, "сут")]
        public float bloodDays = 10f;

        /// <summary>
        /// Together with bloodDays, this puts a biome's first drawn blood night between nights 5
        /// and 10.
        /// </summary>
        [Param("Кровавая ночь: с какой ночи",
            "Раньше этой ночи биома кровавая не выпадает, а в первую — никогда. Павшая пещера приносит её в любую ночь.",
            1, 20, 1)]
        public float bloodFrom = 5f;

        /// <summary>
        /// After one on night 10, the next drawn one comes from night 15 to night 20.
        /// </summary>
        [Param("Кровавая ночь: отдых не меньше",
            "Сколько обычных ночей идёт после кровавой, если за это время не падёт пещера.",
            1, 10, 1, "сол")]
        public float bloodRest = 4f;

        /// <summary>
        /// A factor: 20 creatures become 35, and 1 adds none.
        /// </summary>
        [Mirror("hardness", "Ночи")]
        [Param("Кровавая ночь: толпа больше", "Во сколько раз больше толпа в кровавую ночь.", 1, 4, 0.05f, "×")]
        public float bloodWave = 1.75f;

        /// <summary>Whether the board has 30 lamps, and not 50.</summary>
        public bool MonthBoard => monthBoard > 0.5f;
    }
}
