/*
 * Holds the settings for touch control, for the size of the settings panel and for the rendered
 * frame. Touch sizes are percentages of the screen, so they scale with its resolution.
 */
namespace Tarnwel;

public partial class GameConfig
{
    /// <summary>Touch controls and the frame on phones.</summary>
    [Serializable]
    public class MobileCfg
    {
        [Group("Сенсорное управление")]
        [Param("Сенсорный режим", "", "Выкл", "Вкл")]
        public float touchMouse = 0f;

        /// <summary>
        /// 0 picks zones and 1 the joystick. Fields whose label names the joystick concern the
        /// second scheme.
        /// </summary>
        [Param("Схема", "", "Зоны", "Джойстик")]
        public float touchScheme = 0f;

        [Param("Ширина зоны ходьбы", "", 5, 45, 1, "% экрана")]
        public float touchWalkZone = 25f;

        [Param("Тест зоны", "", "Выкл", "Вкл")]
        public float touchZoneTest = 0f;

        [Param("Высота подсветки", "", 0, 40, 1, "% экрана")]
        public float touchGlowHeight = 10f;

        [Param("Прозрачность подсветки", "", 1, 100, 1, "%")]
        public float touchGlowAlpha = 8f;

        /// <summary>
        /// Walk and run thresholds are parts of the screen's height: on 1080 lines, 3% is about 32
        /// px and 30% is 324 px. Their ranges overlap, so keep this one below touchJoyRun.
        /// </summary>
        [Param("Джойстик: порог хода", "", 0.5f, 20, 0.5f, "% высоты экрана")]
        public float touchJoyWalk = 3f;

        [Param("Джойстик: порог бега", "", 1, 40, 0.5f, "% высоты экрана")]
        public float touchJoyRun = 30f;

        [Param("Джойстик: шаг шевронов", "", 2, 100, 0.5f, "% высоты экрана")]
        public float touchChevStep = 30f;

        [Param("Угол паузы", "", 0, 100, 1, "% высоты экрана")]
        public float touchPauseZone = 15f;

        [Param("Увеличивать робозавод", "", "Выкл", "Вкл")]
        public float touchFactoryZoom = 1f;

        [Group("Конфигуратор")]
        [Stepper, Param("Крупность конфигуратора", "", 1, 3, 0.1f, "раз")]
        public float settingsScale = 1.3f;

        /// <summary>
        /// Moves in steps of 180 lines, which reach 720, 900 and 1080.
        /// </summary>
        [Group("Кадр")]
        [Param("Высота кадра", "", 0, 2160, 180, "строк")]
        public float renderHeight = 900f;

        [Param("Пробовать на ПК", "", "Выкл", "Вкл")]
        public float renderOnPc = 0f;

        [Param("Предел кадров", "", 0, 240, 10, "кадров/с")]
        public float frameCap = 60f;
    }
}
