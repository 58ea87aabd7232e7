/*
 * Supplies the glow strengths for the wall, wreck, titan and walker, and two sets of numbers for a
 * machine's light: one for flashing, one for a steady light that breathes. The class only stores
 * values. Each initializer is the default, and the attributes above it give the label, range, step
 * and unit for editing.
 */
namespace Tarnwel;

public partial class GameConfig
{
    /// <summary>How things brighten when they can be used, and how machines blink.</summary>
    [Serializable]
    public class HighlightCfg
    {
        [Group("Мачта пошла к герою")]
        [Param("Стена", "", 0, 0.5f, 0.001f)]
        public float wall = 0f;

        [Param("Обломок Титана", "", 0, 0.5f, 0.001f)]
        public float wreck = 0.01f;

        [Group("Можно сесть")]
        [Param("Титан", "", 0, 0.5f, 0.001f)]
        public float titan = 0.005f;

        [Param("Шагоход", "", 0, 0.5f, 0.001f)]
        public float walker = 0.01f;

        [Group("Зоны посадки")]
        [Param("Показать зоны посадки", "", "Выкл", "Вкл")]
        public float boardZones = 0f;

        /// <summary>
        /// This is a rate, not a period: at 2 turns a second one turn takes 0.5 s, and at the
        /// lowest setting, 0.1, it takes 10 s.
        /// </summary>
        [Group("Мигает", level: 2, parent: "Мигалка")]
        [Param("Оборотов в секунду", "", 0.1f, 4, 0.05f, "об/с")]
        public float turns = 2f;

        [Param("Резкость вспышки", "", 1, 8, 0.5f)]
        public float snap = 3f;

        [Param("Ширина свечения", "", 0.5f, 8, 0.1f)]
        public float glow = 3.2f;

        [Param("Яркость свечения", "", 0.05f, 1, 0.05f)]
        public float glowLit = 0.8f;

        [Param("Радиус луча", "", 0.3f, 6, 0.1f)]
        public float rayR = 4f;

        [Param("Вылет луча", "", 0.5f, 10, 0.1f)]
        public float rayOut = 4f;

        [Param("Яркость луча", "", 0.05f, 1, 0.05f)]
        public float rayLit = 0.6f;

        [Param("Пятен в луче", "", 1, 6, 1)]
        public float raySteps = 3f;

        [Param("Притушить между вспышками", "", 0, 1, 0.05f)]
        public float idle = 0.35f;

        [Group("Горит", level: 2)]
        [Param("Круг дыхания", "", 0.5f, 6, 0.1f, "с")]
        public float breath = 2f;

        /// <summary>
        /// Size and density each have an exhale and an inhale end: over a breath the cloud goes
        /// from 1.1 to 1.55 and its density from 0.45 to 0.8. The ranges of the two ends overlap,
        /// so keep each Min below its Max.
        /// </summary>
        [Param("Облако на выдохе", "", 0.3f, 3, 0.05f)]
        public float breathMin = 1.1f;

        [Param("Облако на вдохе", "", 0.3f, 4, 0.05f)]
        public float breathMax = 1.55f;

        [Param("Плотность на выдохе", "", 0, 1, 0.05f)]
        public float breathLitMin = 0.45f;

        [Param("Плотность на вдохе", "", 0, 1, 0.05f)]
        public float breathLitMax = 0.8f;
    }
}
