/*
 * Tunes the inspector's hand-moved camera, the frame around the pointed and the chosen thing, and
 * the history of played sounds. Camera distances are in screens, not pixels, so a wheel step of
 * 0.75 moves the view by three quarters of a screen.
 */
namespace Tarnwel;

public partial class GameConfig
{
    /// <summary>The inspector, a developer's tool. Its camera's numbers hold for all views that are moved by hand.</summary>
    [Serializable]
    public class InspectCfg
    {
        [Group("Камера")]
        [Param("Колесо: шаг",
            "На сколько экранов один щелчок колеса двигает камеру инспектора: " +
            "вверх — влево, вниз — вправо. Так же и в разметчике.",
            0.1f, 1.5f, 0.05f, "экрана")]
        public float wheelStep = 0.75f;

        /// <summary>
        /// This is not the length of the whole move. With a step of 0.75 screens, about 0.5 are
        /// covered in the first 0.3 s, and the last 0.25 take longer as the camera slows.
        /// </summary>
        [Param("Колесо: доезд",
            "За сколько секунд камера проходит две трети пути после щелчка; дальше она мягко встаёт.",
            0.02f, 0.6f, 0.01f, "с")]
        public float wheelTime = 0.3f;

        [Param("Бросок: затухание", "За сколько секунд почти останавливается камера, брошенная мышью.", 0.1f, 4, 0.05f, "с")]
        public float throwDecay = 2f;

        [Param("Бросок: предел", "Быстрее стольких экранов в секунду камеру не бросить.", 0.5f, 10, 0.25f, "экр/с")]
        public float throwMax = 4f;

        [Group("Рамка")]
        [Param("Рамка: толщина", "Толщина рамки вокруг вещи под курсором и выбранной вещи.", 1, 4, 1, "пикс")]
        public float frame = 2f;

        [Group("Звуки")]
        [Mirror("sounds", "Инспектор")]
        [Param("Вести историю звуков",
            "Помнить ли последние двадцать сыгранных звуков для столбца в инспекторе; новые сверху.",
            "Выкл", "Вкл")]
        public float soundHistory = 1f;
    }
}
