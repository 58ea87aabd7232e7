/*
 * Sets how the sun's rays, rim light and edge flare look. The on field is the master switch above
 * separate switches for the three effects. Strength, length, glow and colour come in pairs for
 * noon and for the horizon, giving the two ends between which the look changes with the sun's
 * height. The class stores values and does no blending.
 */
namespace Tarnwel;

public partial class GameConfig
{
    /// <summary>The rays, rim light and flares of the sun.</summary>
    [Serializable]
    public class SunCfg
    {
        /// <summary>
        /// Master marks this as the switch for the whole section; rays, rim and flare keep their
        /// own values while it is off.
        /// </summary>
        [Master, Param("3D солнце", "", "Выкл", "Вкл")]
        public float on = 1f;

        [Group("Что светит")]
        [Param("Лучи", "", "Выкл", "Вкл")]
        public float rays = 1f;

        [Param("Контровой свет", "", "Выкл", "Вкл")]
        public float rim = 1f;

        [Param("Вспышка из-за края", "", "Выкл", "Вкл")]
        public float flare = 1f;

        [Group("Контровой свет")]
        [Param("Контровой: сила", "", 0, 3, 0.05f)]
        public float rimPower = 1f;

        [Param("Контровой: ширина", "", 1, 4, 1, "пикс")]
        public float rimWidth = 2f;

        [Param("Контровой: дальность", "", 40, 600, 10, "пикс")]
        public float rimReach = 220f;

        [Param("Контровой свет: размытие", "", 0, 12, 0.5f, "пикс")]
        public float rimBlur = 2f;

        [Param("Контровой: цвет", "", color: true)]
        public float rimTint = 0xFFDB73;

        [Group("Вспышка")]
        [Param("Вспышка: сила", "", 0, 3, 0.05f)]
        public float flarePower = 1f;

        [Param("Вспышка: размах", "", 10, 300, 5, "пикс")]
        public float flareSize = 80f;

        /// <summary>
        /// A share of the sun's disc: 0.5 is half of it, so raising this changes when the flare
        /// begins, not how strong it is.
        /// </summary>
        [Param("Вспышка: с какой доли диска", "", 0, 1, 0.05f)]
        public float flareFrom = 0.5f;

        [Param("Вспышка: сияние в центре", "", 0, 3, 0.05f)]
        public float flareGlow = 0.6f;

        /// <summary>
        /// Noon end of the strength pair. Halfway between 0.85 and the 1.4 of low, a linear blend
        /// gives 1.125, so rays strengthen towards the horizon.
        /// </summary>
        [Group("Сила")]
        [Param("Сила в полдень", "", 0, 3, 0.05f)]
        public float noon = 0.85f;

        [Param("Сила у горизонта", "", 0, 3, 0.05f)]
        public float low = 1.4f;

        [Param("Сила в затмение", "", 0, 3, 0.05f)]
        public float eclipse = 0.8f;

        [Group("Длина")]
        [Param("Длина в полдень", "", 20, 400, 5, "пикс")]
        public float lenNoon = 200f;

        [Param("Длина у горизонта", "", 20, 400, 5, "пикс")]
        public float lenLow = 300f;

        [Group("Зарево")]
        [Param("Зарево в полдень", "", 16, 200, 1, "пикс")]
        public float glowNoon = 44f;

        [Param("Зарево у горизонта", "", 16, 200, 1, "пикс")]
        public float glowLow = 110f;

        /// <summary>
        /// Equal to haloLow at 0.4, so the glow's strength stays constant by default and only its
        /// radius changes, from 44 to 110 px.
        /// </summary>
        [Param("Сила зарева в полдень", "", 0, 2, 0.05f)]
        public float haloNoon = 0.4f;

        [Param("Сила зарева у горизонта", "", 0, 2, 0.05f)]
        public float haloLow = 0.4f;

        [Group("Цвет")]
        [Param("Цвет днём", "", color: true)]
        public float tintNoon = 0xFFF5E6;

        [Param("Цвет на закате", "", color: true)]
        public float tintLow = 0xFFB873;

        [Group("Края")]
        [Param("Размытие краёв", "", 0, 16, 0.5f, "пикс")]
        public float blur = 0.5f;

        [Param("Мягкость краёв", "", 0, 0.5f, 0.01f)]
        public float soft = 0.03f;

        [Group("Вид")]
        [Param("Пиксельные", "", "Выкл", "Вкл")]
        public float pixel = 0f;

        /// <summary>
        /// With 16 steps, neighbouring brightness levels lie about 0.06 apart; fewer steps make the
        /// bands more visible.
        /// </summary>
        [Param("Ступени яркости", "", 0, 64, 1)]
        public float steps = 16f;
    }
}
