namespace Tarnwel;

public partial class GameConfig
{
    /// <summary>
    /// The broken planet, which foretells each planned blood night: on that very day it covers the sun, and on the day before it
    /// only passes beside the sun.
    /// </summary>
    [Serializable]
    public class EclipseCfg
    {
        [Group("Окно и ход")]
        [Param("Начало затмения",
            "Когда большая планета касается края солнца — в долях дня от восхода до заката.",
            0.1f, 0.5f, 0.01f)]
        public float from = 0.4f;

        [Param("Конец затмения", "Когда планета сходит с солнца. Свет возвращается не весь.", 0.5f, 0.9f, 0.01f)]
        public float to = 0.7f;

        [Param("Скорость в день предупреждения",
            "Во сколько раз маленькая планета быстрее солнца в день предупреждения.",
            1.1f, 4, 0.05f, "× солнца")]
        public float omenSpeed = 1.6f;

        /// <summary>Light that is left when the eclipse is darkest, as a multiple of a usual night's: more is brighter.</summary>
        [Group("Свет")]
        [Param("Свет в полдень затмения",
            "Сколько света в самый тёмный миг затмения — в долях обычной ночи.",
            0, 1.5f, 0.05f, "× ночи")]
        public float dark = 0.2f;

        [Param("Фиолетовое свечение", "Насколько лиловеет свет затмения: солнце просвечивает сквозь планету.", 0, 1, 0.05f)]
        public float glow = 1f;

        [Param("Свет после затмения", "Какая доля дневного света возвращается после затмения, до заката.", 0, 1, 0.05f, "× дня")]
        public float after = 0.7f;

        [Group("Планета")]
        [Param("Свечение ядра", "Яркость умирающего ядра, которое дышит в разломе планеты, — в оба дня.", 0, 1, 0.05f)]
        public float core = 0.8f;

        [Param("Сила просвета", "Насколько планета просвечивает, закрыв солнце.", 0, 1, 0.05f)]
        public float see = 1f;

        [Param("Зараза на планете", "Яркость заразы тварей на разбитой планете — в оба дня.", 0, 1, 0.05f)]
        public float infect = 1f;

        [Param("Пыльца с планеты",
            "Насколько видна пыльца, которая сочится из разлома большой планеты в день затмения.",
            0, 2, 0.05f)]
        public float pollen = 1f;
    }
}
