namespace Tarnwel;

public partial class GameConfig
{
    /// <summary>The two days before a blood night, when the broken planet passes the sun.</summary>
    [Serializable]
    public class EclipseCfg
    {
        [Group("Окно и ход")]
        [Param("Начало затмения", "", 0.1f, 0.5f, 0.01f)]
        public float from = 0.4f;

        [Param("Конец затмения", "", 0.5f, 0.9f, 0.01f)]
        public float to = 0.7f;

        [Param("Скорость в день предупреждения", "", 1.1f, 4, 0.05f, "× солнца")]
        public float omenSpeed = 1.6f;

        [Group("Свет")]
        [Param("Свет в полдень затмения", "", 0, 1.5f, 0.05f, "× ночи")]
        public float dark = 0.2f;

        [Param("Фиолетовое свечение", "", 0, 1, 0.05f)]
        public float glow = 1f;

        [Param("Свет после затмения", "", 0, 1, 0.05f, "× дня")]
        public float after = 0.7f;

        [Group("Планета")]
        [Param("Свечение ядра", "", 0, 1, 0.05f)]
        public float core = 0.8f;

        [Param("Сила просвета", "", 0, 1, 0.05f)]
        public float see = 1f;

        [Param("Зараза на планете", "", 0, 1, 0.05f)]
        public float infect = 1f;

        [Param("Пыльца с планеты", "", 0, 2, 0.05f)]
        public float pollen = 1f;
    }
}
