/*
 * Stores the settings of the program itself, from menus, screen and saving to the log and cheats.
 * It has no logic: fields start at a default, and the attributes on them give the label, range or
 * list of choices. The first few have no attributes and keep what the tools remember between uses.
 * Switches and choices are floats that hold a position in the list of options, counted from 0. The
 * two portrait lists differ in layout: avatars is flat, so the third portrait starts at index 8,
 * while robotAvatars has one text for each.
 */
namespace Tarnwel;

public partial class GameConfig
{
    /// <summary>The game itself: interface, intro, tutorial, pause, graphics, saving, log and cheats.</summary>
    [Serializable]
    public class GameCfg
    {
        // What the developers' tools remember; none of it has a row.
        public float pickerCols = 3f;

        public float pickerByName = 0f;

        /// <summary>
        /// Starts as an empty text and not as null, so a fresh object can be read before a tool has
        /// written to it.
        /// </summary>
        public string pickerPins = "";

        public string pickerPlaces = "";

        public float enemiesByName = 0f;

        // Four numbers a portrait: the creature, its zoom, its shift right and up.
        public float[] avatars = [];

        // A text a portrait: the look, its zoom, its shift right and up, with ";" between.
        public string[] robotAvatars = [];

        /// <summary>
        /// Position in the list of options: 0 is off, 1 is on. The words must stay in this order,
        /// or a stored number would come to mean the opposite.
        /// </summary>
        [Group("Интерфейс")]
        [Param("HUD", "", "Выкл", "Вкл")]
        public float hudOn = 0f;

        [Param("Иконка сохранения", "", "Выкл", "Вкл")]
        public float saveIcon = 1f;

        [Param("Номер сборки: шрифт", "", 6, 64, 1, "пикс")]
        public float versionFont = 24f;

        /// <summary>
        /// Position among six tunes, 0 to 5. Add a new one at the end: in the middle it would shift
        /// what the stored numbers stand for.
        /// </summary>
        [Param("Мелодия меню", "", "Колыбельная", "Плавная", "Морская", "Шаги", "Сумерки", "Звёздная")]
        public float menuMelody = 0f;

        [Param("Дорожка ползунка", "", color: true)]
        public float trackColor = 0x000000;

        /// <summary>
        /// Colours are 0xRRGGBB kept in a float. White is the largest, 16,777,215, and a float
        /// holds whole numbers exactly up to 16,777,216, so no colour loses a digit. Cast to an
        /// integer before taking the bytes apart.
        /// </summary>
        [Param("Подсветка дорожки", "", color: true)]
        public float glowColor = 0xFFFFFF;

        /// <summary>
        /// Counted out of 255, so the default of 1 is less than half a percent.
        /// </summary>
        [Param("Подсветка: сила", "", 0, 255, 1)]
        public float glowStrength = 1f;

        [Param("Плавность прокрутки", "", 0, 0.4f, 0.01f, "с")]
        public float scrollSmooth = 0.15f;

        [Param("Изменённые ползунки — жёлтые", "", "Выкл", "Вкл")]
        public float knobChanged = 1f;

        [Param("Цвет изменённого ползунка", "", color: true)]
        public float knobChangedColor = 0xFFC759;

        [Param("Бегунок прокрутки", "", color: true)]
        public float scrollThumbColor = 0x309AFF;

        [Param("Рельса прокрутки", "", color: true)]
        public float scrollRailColor = 0x0E0E0E;

        [Param("Фон категорий", "", color: true)]
        public float blockColor = 0x12131B;

        [Param("Поиск: кегль", "", 16, 48, 1)]
        public float searchFont = 20f;

        [Param("Заголовок раздела: кегль", "", 10, 48, 1)]
        public float sectionTitleFont = 22f;

        [Param("Описание раздела: кегль", "", 8, 32, 1)]
        public float sectionHintFont = 8f;

        [Param("Категория: кегль", "", 8, 32, 1)]
        public float groupFont = 18f;

        [Param("Подкатегория: кегль", "", 8, 32, 1)]
        public float subGroupFont = 13f;

        /// <summary>
        /// Makes a pair with searchMarkBack, yellow on black by default; change them together to
        /// keep a match readable.
        /// </summary>
        [Param("Поиск: цвет совпадения", "", color: true)]
        public float searchMarkColor = 0xFFD600;

        [Param("Поиск: фон совпадения", "", color: true)]
        public float searchMarkBack = 0x000000;

        [Param("Затемнение окон: цвет", "", color: true)]
        public float veilColor = 0x111111;

        /// <summary>
        /// A share from 0 to 1, while releaseVeilPct counts in percent: 0.95 here is as much as 95
        /// there.
        /// </summary>
        [Param("Затемнение окон: густота", "", 0, 1, 0.01f, "доля")]
        public float veilOpacity = 0.95f;

        /// <summary>
        /// The fields of this block differ by the screen height in their names. They all start at
        /// 4, so a new common default has to be written in each.
        /// </summary>
        [Group("Размер окошек по экрану", level: 2)]
        [Param("Старый ноутбук 1366×768, 768", "", 1, 16, 0.5f, "точек")]
        public float screen768 = 4f;

        [Param("Экран Steam Deck, 800", "", 1, 16, 0.5f, "точек")]
        public float screen800 = 4f;

        [Param("Экран Full HD, 1080", "", 1, 16, 0.5f, "точек")]
        public float screen1080 = 4f;

        [Param("Экран 2,5К, 1440", "", 1, 16, 0.5f, "точек")]
        public float screen1440 = 4f;

        [Param("Экран 4К, 2160", "", 1, 16, 0.5f, "точек")]
        public float screen2160 = 4f;

        [Group("Интро")]
        [Param("Пропустить интро", "", "Нет", "Да")]
        public float skipIntro = 0f;

        [Param("Невидимая стена интро", "", 100, 3000, 50, "пикс")]
        public float introWall = 250f;

        [Param("Пелена в начале: уходит за", "", 1, 40, 0.5f, "с")]
        public float introVeil = 4f;

        [Group("Обучение")]
        [Param("Тайный пропуск: секунд в кучу", "", 0.5f, 10, 0.5f, "с")]
        public float skipTime = 2.5f;

        /// <summary>
        /// A count of whole approaches, though the type is float: the slider moves by 1.
        /// </summary>
        [Param("Знак за пещерой: подходов до огней", "", 1, 10, 1)]
        public float signVisits = 3f;

        [Param("Знак за пещерой: видит пещеру ближе", "", 40, 400, 5, "пикс")]
        public float signSee = 250f;

        [Param("Знак за пещерой: повернул назад дальше", "", 20, 400, 5, "пикс")]
        public float signLeave = 150f;

        [Group("Релизный режим")]
        [Param("Релизный режим", "", "Выкл", "Вкл")]
        public float releaseOn = 0f;

        [Group("Пауза")]
        [Param("Пауза при потере фокуса", "", "Выкл", "Вкл")]
        public float pauseUnfocused = 1f;

        [Group("Графика")]
        [Param("Вертикальная синхронизация", "", "Выкл", "Вкл")]
        public float vsync = 1f;

        /// <summary>
        /// Position in the list: 0 is a window, 1 borderless, 2 full screen.
        /// </summary>
        [Param("Режим экрана", "", "Окно", "Без рамок", "Весь экран")]
        public float screenMode = 0f;

        /// <summary>
        /// The slider has four stops: 0.7, 0.8, 0.9 and 1. Apart from 1, a float can't hold these
        /// exactly, so compare them with a tolerance.
        /// </summary>
        [Param("Масштаб", "", 0.7f, 1, 0.1f)]
        public float viewScale = 1f;

        [Param("Предел кадров", "", 0, 240, 5, "к/с")]
        public float frameCap = 0f;

        [Param("Ровный шаг", "", "Выкл", "Вкл")]
        public float framePace = 1f;

        [Param("Чистый пиксель", "", "Выкл", "Вкл")]
        public float cleanPixel = 0f;

        [Param("Счётчик кадров", "", "Выкл", "Вкл")]
        public float fpsOn = 1f;

        /// <summary>
        /// The length in frames depends on the frame rate: 20 seconds are 1200 frames at 60 a
        /// second, but 4800 at 240.
        /// </summary>
        [Param("Счётчик кадров: секунд на графике", "", 5, 120, 1, "с")]
        public float fpsGraphSeconds = 20f;

        [Group("Статистика")]
        [Param("Статистика ведётся", "", "Выкл", "Вкл")]
        public float statsOn = 1f;

        [Param("Статистика после босса", "", "Выкл", "Вкл")]
        public float statsAfterBoss = 0f;

        /// <summary>
        /// The delay is kept apart from the switch statsAfterBoss, so turning that off and on again
        /// doesn't lose it.
        /// </summary>
        [Param("Статистика после босса: через", "", 0, 120, 1, "с")]
        public float statsAfterBossT = 20f;

        [Group("Сохранение")]
        [Param("Сохранение включено", "", "Выкл", "Вкл")]
        public float saveOn = 1f;

        [Param("Запись по утрам", "", "Выкл", "Вкл")]
        public float saveMorning = 1f;

        [Param("Пробежка на заставке записи", "", 0.4f, 8, 0.1f, "с")]
        public float loadRun = 2f;

        /// <summary>
        /// Timed apart from slotLoadDisk, the other half of a change of slot; by default the two
        /// add up to 4 seconds.
        /// </summary>
        [Param("Смена слота: дискета записи", "", 0, 4, 0.1f, "с")]
        public float slotSaveDisk = 2f;

        [Param("Смена слота: дискета подъёма", "", 0, 4, 0.1f, "с")]
        public float slotLoadDisk = 2f;

        [Group("Главное меню паузы")]
        [Param("Показывать достижения в меню паузы", "", "Выкл", "Вкл")]
        public float achTagOn = 1f;

        [Param("Пелена меню паузы", "", 0, 100, 0.5f, "%")]
        public float releaseVeilPct = 93f;

        [Param("Цвет невыбранного", "", color: true)]
        public float unselectedColor = 0x2D323F;

        [Param("Пиксельный курсор в меню паузы", "", "Нет", "Да")]
        public float menuCursorOn = 1f;

        [Param("Курсор меню пиксельный: размер", "", 8, 256, 1, "пикс")]
        public float menuCursorSize = 192f;

        [Group("Журнал")]
        [Param("Подробный журнал", "", "Выкл", "Вкл")]
        public float traceOn = 1f;

        /// <summary>
        /// A shorter interval makes a longer log: 1 second gives 60 snapshots a minute, 0.25 gives
        /// 240.
        /// </summary>
        [Param("Снимок мира каждые", "", 0.25f, 10, 0.25f, "с")]
        public float traceEvery = 1f;

        [Group("Курсор")]
        [Param("Прятать курсор", "", "Выкл", "Вкл")]
        public float cursorHide = 1f;

        [Param("Курсор гаснет через", "", 0.5f, 20, 0.5f, "с")]
        public float cursorDelay = 0.5f;

        [Group("Читы")]
        [Param("Размер панели читов", "", 0.6f, 2.5f, 0.05f, "×")]
        public float cheatScale = 1f;

        /// <summary>
        /// Can be negative, as the default is, so don't clamp it at 0.
        /// </summary>
        [Param("Панель читов по высоте", "", -120, 600, 1, "пикс")]
        public float cheatDrop = -8f;

        /// <summary>
        /// First of four speeds meant to grow from step to step: 400, 1200, 3200, 6400. Their
        /// sliders share the same lowest value, 60, so only the chosen numbers keep them in order.
        /// </summary>
        [Param("Быстрое перемещение, ступень 1", "", 60, 3000, 10, "пикс/с")]
        public float dragNear = 400f;

        [Param("Быстрое перемещение, ступень 2", "", 60, 6000, 10, "пикс/с")]
        public float dragFar = 1200f;

        [Param("Быстрое перемещение, ступень 3", "", 60, 12000, 50, "пикс/с")]
        public float dragRush = 3200f;

        [Param("Быстрое перемещение, ступень 4", "", 60, 30000, 100, "пикс/с")]
        public float dragWarp = 6400f;

        /// <summary>
        /// The share moved by one step of the wheel: at 0.02 a whole takes 50 steps, at 0.005 it
        /// takes 200.
        /// </summary>
        [Param("Шаг солнца под колесом", "", 0.005f, 0.2f, 0.005f, "доли")]
        public float sunScrub = 0.02f;
    }
}
