/*
 * Describes the sky of one biome: air, sun, horizon and the cloud layer. CloudsBiomes makes one
 * instance for each biome and overrides just a few fields, cover for the desert and tint with
 * tintK for the winter. A default changed here therefore reaches the biomes that do not set that
 * field themselves. Heights and sizes of clouds are in metres, while the horizon is in pixels.
 */
namespace Tarnwel;

public partial class GameConfig
{
    /// <summary>The clouds and air over a biome.</summary>
    [Serializable]
    public class CloudsCfg
    {
        [Group("Включить")]
        [Param("Объёмные облака", "", "Нет", "Да")]
        public float real = 1f;

        [Group("Вид", "Размытые или пиксельные: размытие, ступени цвета, узор.")]
        [Param("Размер пикселя неба", "", 0.5f, 4, 0.5f, "пикс")]
        public float pixel = 1f;

        [Param("Ступеней цвета", "", 0, 64, 1)]
        public float levels = 0f;

        [Param("Смешение узором", "", 0, 1.5f, 0.05f)]
        public float dither = 1f;

        [Param("Размытие", "", 0, 24, 0.5f, "пикс")]
        public float blur = 0f;

        /// <summary>
        /// The four horizon fields are one curve sampled at different zooms: 100, then 107 at 1.5,
        /// and 113 at both 2 and 4. Change them together, or the horizon will jump as the view
        /// widens.
        /// </summary>
        [Group("Воздух")]
        [Param("Горизонт", "", -120, 260, 1, "пикс")]
        public float horizon = 100f;

        [Param("Горизонт при обзоре 1,5", "", -120, 260, 1, "пикс")]
        public float horizon15 = 107f;

        [Param("Горизонт при обзоре 2", "", -120, 260, 1, "пикс")]
        public float horizon2 = 113f;

        [Param("Горизонт при обзоре 4", "", -120, 260, 1, "пикс")]
        public float horizon4 = 113f;

        [Param("Верх неба прибит", "", "Нет", "Да")]
        public float pinTop = 1f;

        [Param("Угол верхней кромки", "", 10, 85, 1, "°")]
        public float topAngle = 35f;

        [Param("Высота купола", "", 80, 1200, 10, "пикс")]
        public float focal = 160f;

        [Param("Плотность воздуха", "", 0.1f, 4, 0.05f)]
        public float air = 1f;

        [Param("Дымка", "", 0, 5, 0.05f)]
        public float haze = 1f;

        [Param("Сила солнца", "", 1, 80, 1)]
        public float sunPower = 22f;

        [Param("Выдержка", "", 0.1f, 5, 0.05f)]
        public float exposure = 0.85f;

        [Param("Насыщенность", "", 0, 1.5f, 0.05f)]
        public float saturation = 0.65f;

        [Group("Облака")]
        [Param("Облачность в ясную погоду", "", 0, 1, 0.02f)]
        public float cover = 0.45f;

        [Param("Разброс облачности", "", 0, 1, 0.05f)]
        public float spread = 0.8f;

        [Param("Размах пятен", "", 0.5f, 8, 0.25f)]
        public float patch = 2.5f;

        [Param("Нижняя кромка", "", 200, 6000, 50, "м")]
        public float cloudBase = 1600f;

        /// <summary>
        /// Added to cloudBase it gives the top of the layer: 1600 + 4000 = 5600 m.
        /// </summary>
        [Param("Толщина слоя", "", 200, 8000, 50, "м")]
        public float cloudThick = 4000f;

        [Param("Плотность облаков", "", 0.1f, 5, 0.05f)]
        public float cloudDense = 1f;

        [Param("Размер клубов", "", 1000, 40000, 250, "м")]
        public float cloudScale = 7000f;

        /// <summary>
        /// More steps are finer but cost more. Straight up through 4000 m, 28 steps are about 143 m
        /// each, so a thicker layer with the same count gets coarser.
        /// </summary>
        [Param("Шагов сквозь облако", "", 4, 96, 1)]
        public float cloudSteps = 28f;

        [Param("Свой ход", "", 0, 60, 0.5f, "м/с")]
        public float drift = 20f;

        [Param("Ветер", "", 0, 200, 1, "м/с")]
        public float wind = 30f;

        /// <summary>
        /// Turns pixels into metres: at 0.5, a shift of 100 pixels moves the clouds by 50 m.
        /// </summary>
        [Param("Параллакс", "", 0, 10, 0.1f, "м/пикс")]
        public float parallax = 0.5f;

        [Param("Восход на облаках", "", 4, 90, 1, "с")]
        public float sunrise = 30f;

        /// <summary>
        /// White and a strength of 0 both mean no tint. A biome that wants one must set tint and
        /// tintK together, as the winter does.
        /// </summary>
        [Param("Оттенок облаков", "", color: true)]
        public float tint = 0xFFFFFF;

        [Param("Сила оттенка", "", 0, 1, 0.05f)]
        public float tintK = 0f;
    }
}
