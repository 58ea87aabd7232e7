/*
 * Holds the adjustable numbers of the achievement plate: its timing, size, text and effects. There
 * is no logic here; the initial values are the built-in configuration. Field names double as keys
 * in the JSON file, so renaming one without a migration loses the value saved under the old name.
 */
namespace Tarnwel;

public partial class GameConfig
{
    /// <summary>The plate that slides in when an achievement is earned.</summary>
    [Serializable]
    public class AchievementCfg
    {
        /// <summary>
        /// A switch kept as a number: a step of 1 between 0 and 1 leaves only those two settings.
        /// </summary>
        [Group("Окошко")]
        [Param("Показывать окошко", "", 0, 1, 1)]
        public float show = 1f;

        [Param("Размер плашки", "", 25, 400, 5, "%")]
        public float plateScale = 125f;

        [Param("Между плашками", "", 0, 20, 0.5f, "пикс")]
        public float stackGap = 5f;

        /// <summary>
        /// The built-in value is already the top of the range, so the editor can only shorten it.
        /// </summary>
        [Param("Висит", "", 1, 12, 0.5f, "с")]
        public float hold = 12f;

        [Param("Выезд", "", 0.1f, 2, 0.02f, "с")]
        public float slideIn = 0.48f;

        [Param("Уход", "", 0.1f, 2, 0.05f, "с")]
        public float fadeOut = 0.6f;

        [Param("Друг за другом", "", 0, 3, 0.05f, "с")]
        public float gap = 0.3f;

        [Group("Текст")]
        [Param("Ширина плашки", "", 80, 400, 1, "пикс")]
        public float plateWidth = 158f;

        [Param("Название: кегль", "", 2, 24, 0.5f, "пикс")]
        public float titleSize = 10f;

        [Param("Название: межстрочный", "", 0.3f, 2, 0.05f)]
        public float titleLine = 0.8f;

        [Param("Название — пояснение", "", 0, 12, 0.5f, "пикс")]
        public float textGap = 0f;

        [Param("Пояснение: кегль", "", 2, 24, 0.5f, "пикс")]
        public float descSize = 12f;

        [Param("Пояснение: межстрочный", "", 0.3f, 2, 0.05f)]
        public float descLine = 0.6f;

        /// <summary>
        /// Time grows with the length of the text: 20 letters at 0.04 s take 0.8 s.
        /// </summary>
        [Param("Название: на букву", "", 0.005f, 0.2f, 0.002f, "с")]
        public float titleStep = 0.04f;

        [Param("Название: начало", "", 0, 1, 0.02f, "с")]
        public float titleStart = 0.16f;

        [Param("Пояснение: на букву", "", 0.001f, 0.1f, 0.001f, "с")]
        public float descStep = 0.02f;

        [Group("Эффекты")]
        [Param("Вспышка", "", 0, 1, 0.05f)]
        public float flash = 0.75f;

        /// <summary>
        /// A whole number kept as a float, hence the step of 1.
        /// </summary>
        [Param("Искры", "", 0, 80, 1)]
        public float iconSparks = 22f;

        [Param("Скорость искр", "", 10, 400, 5, "пикс/с")]
        public float sparkSpeed = 120f;

        [Param("Сияние: непрозрачность", "", 0, 1, 0.05f)]
        public float glow = 0.6f;

        /// <summary>
        /// May exceed 1, unlike glow, whose range ends there.
        /// </summary>
        [Param("Шлейф: непрозрачность", "", 0, 1.5f, 0.05f)]
        public float trail = 1f;

        [Param("Блик", "", 0, 1, 0.05f)]
        public float shine = 0.35f;
    }
}
