/*
 * Keeps the tuning numbers for pets as plain public floats, each with a starting value and a Param
 * attribute that gives its label, lowest and highest value, step and unit. There is no logic here:
 * code that moves the pets or sells them reads the fields directly, so a changed value acts only
 * through those readers. A Group attribute starts a run of related fields that lasts until the
 * next Group: shared behaviour first, then single pets, laboratory prices and the twin drones.
 */
namespace Tarnwel;

public partial class GameConfig
{
    /// <summary>Pets: how they follow, what each does, and their price.</summary>
    [Serializable]
    public class PetCfg
    {
        /// <summary>
        /// Works as a pair with keepGap: a pet starts to catch up at 100 px and stands 50 px behind
        /// its owner. The difference leaves the owner 50 px of movement before the pet has to set
        /// off again.
        /// </summary>
        [Group("Все питомцы")]
        [Param("Отстал — догоняет", "", 10, 400, 5, "пикс")]
        public float followGap = 100f;

        [Param("Встаёт позади хозяина", "", 0, 200, 1, "пикс")]
        public float keepGap = 50f;

        [Param("Ищет дело в радиусе", "", 10, 600, 5, "пикс")]
        public float taskRadius = 150f;

        /// <summary>
        /// Shared by the pets, so a faster one needs longer to reach its top speed: at 240 px/s²
        /// the miner gets to 100 px/s in about 0.42 s, and flameRun's 170 px/s takes about 0.71 s.
        /// </summary>
        [Param("Разгон", "", 20, 1000, 10, "пикс/с²")]
        public float accel = 240f;

        /// <summary>
        /// Lower end of the idle interval, with idleMax as the upper end. The two ranges overlap,
        /// so their order depends on the values entered.
        /// </summary>
        [Param("Безделье: не раньше", "", 0.5f, 60, 0.5f, "с")]
        public float idleMin = 5f;

        [Param("Безделье: не позже", "", 0.5f, 120, 0.5f, "с")]
        public float idleMax = 12f;

        [Param("Радость после разлуки", "", 0, 30, 0.5f, "с")]
        public float joyAfter = 3f;

        [Group("Шахтёрчик")]
        [Param("Бег", "", 20, 200, 5, "пикс/с")]
        public float minerRun = 100f;

        [Param("Шаг", "", 5, 80, 1, "пикс/с")]
        public float minerWalk = 30f;

        /// <summary>
        /// A percentage, not a factor: 130 corresponds to 1.3 and 100 to no change.
        /// </summary>
        [Param("Копает", "", 0, 300, 1, "%")]
        public float minerDig = 130f;

        [Group("Подпалыч")]
        [Param("Полёт быстрый", "", 20, 300, 5, "пикс/с")]
        public float flameRun = 170f;

        [Param("Полёт шагом", "", 5, 120, 1, "пикс/с")]
        public float flameWalk = 40f;

        [Param("Высота парения", "", 0, 160, 1, "пикс")]
        public float flameHover = 70f;

        [Param("Дальше позади хозяина", "", 0, 120, 1, "пикс")]
        public float flameBack = 16f;

        [Param("Дальность струи", "", 10, 200, 1, "пикс")]
        public float flameReach = 90f;

        [Param("Передышка между выстрелами", "", 0, 15, 0.1f, "с")]
        public float flameCooldown = 5f;

        [Param("Поджигает за", "", 0, 3, 0.05f, "с")]
        public float flameIgnite = 0.4f;

        /// <summary>
        /// A rate per second, so the effect on cover grows with the time under flame: 3 s at the
        /// default burns away 6.
        /// </summary>
        [Param("Прожигает прикрытие", "", 0, 20, 0.1f, "в с")]
        public float flameShield = 2f;

        [Group("Сияшка")]
        [Param("Полёт быстрый", "", 20, 300, 5, "пикс/с")]
        public float auroraRun = 150f;

        [Param("Полёт шагом", "", 5, 120, 1, "пикс/с")]
        public float auroraWalk = 40f;

        [Param("Высота парения", "", 0, 160, 1, "пикс")]
        public float auroraHover = 56f;

        [Param("Дальше позади хозяина", "", 0, 120, 1, "пикс")]
        public float auroraBack = 12f;

        /// <summary>
        /// Larger than auroraShot on purpose of range: a creature noticed at 320 px is still 190 px
        /// beyond the 130 px throwing distance.
        /// </summary>
        [Param("Видит тварей", "", 40, 600, 5, "пикс")]
        public float auroraSight = 320f;

        [Param("Бросает облако на", "", 0, 300, 5, "пикс")]
        public float auroraShot = 130f;

        [Param("Ширина облака", "", 40, 300, 5, "пикс")]
        public float auroraWidth = 140f;

        /// <summary>
        /// The label makes this the height of the cloud, in spite of the field's name; auroraWidth
        /// is its other dimension.
        /// </summary>
        [Param("Высота облака", "", 20, 200, 1, "пикс")]
        public float auroraBase = 66f;

        [Param("Облако держится", "", 1, 60, 0.5f, "с")]
        public float auroraLife = 10f;

        [Group("Пилюлька")]
        [Param("Полёт быстрый", "", 20, 300, 5, "пикс/с")]
        public float doctorRun = 160f;

        [Param("Полёт шагом", "", 5, 120, 1, "пикс/с")]
        public float doctorWalk = 40f;

        [Param("Высота парения", "", 0, 160, 1, "пикс")]
        public float doctorHover = 50f;

        [Param("Дальше позади хозяина", "", 0, 120, 1, "пикс")]
        public float doctorBack = 10f;

        [Param("Лечит с", "", 20, 300, 5, "пикс")]
        public float doctorRange = 140f;

        /// <summary>
        /// Units per second: at 0.2, one whole unit takes 5 s, and 0 turns healing off.
        /// </summary>
        [Param("Лечит", "", 0, 3, 0.05f, "ед./с")]
        public float doctorHeal = 0.2f;

        [Param("Поднимает обломок", "", 0, 2, 0.01f, "г/с")]
        public float doctorRaise = 0.2f;

        /// <summary>
        /// Prices are whole bars because the step is 1, though they are stored as floats. At the
        /// defaults the eight pets cost 29 bars together.
        /// </summary>
        [Group("Цены в лаборатории")]
        [Param("Шахтёрчик", "", 1, 10, 1, "планок")]
        public float priceMiner = 2f;

        [Param("Паяшка", "", 1, 10, 1, "планок")]
        public float priceRepair = 3f;

        [Param("Пулька", "", 1, 10, 1, "планок")]
        public float priceRocket = 4f;

        [Param("Жмотик", "", 1, 10, 1, "планок")]
        public float priceBank = 3f;

        [Param("Сияшка", "", 1, 10, 1, "планок")]
        public float priceAurora = 5f;

        [Param("Пилюлька", "", 1, 10, 1, "планок")]
        public float priceDoctor = 4f;

        [Param("Пихалка", "", 1, 10, 1, "планок")]
        public float priceWave = 5f;

        [Param("Подпалыч", "", 1, 10, 1, "планок")]
        public float priceFlame = 3f;

        [Group("Дроны Близнецы")]
        [Param("Размер пламени", "", 30, 200, 5, "%")]
        public float twinFlame = 75f;

        [Param("Снос пламени", "", 0, 100, 5, "%")]
        public float twinFlameDrift = 100f;

        [Param("Крен пламени на развороте", "", 0, 500, 10, "%")]
        public float twinFlameLean = 100f;
    }
}
