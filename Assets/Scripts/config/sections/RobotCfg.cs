/*
 * Holds the default tuning for robots, drones, wrecks and the factory as plain public floats,
 * together with the attributes that describe each setting. Nothing is computed here: a field
 * starts at its initializer, and the Param above it carries the label, range, step and unit. The
 * numeric limits live only in those attributes, so an assignment from code is not clamped.
 * Switches and whole-number counts are floats too, which leaves conversion to the reader. Several
 * fields work as pairs (flee and return, from and to, speed and acceleration), so check the
 * partner before changing one.
 */
namespace Tarnwel;

public partial class GameConfig
{
    /// <summary>Robots and drones: work, fighting, idling, wrecks and the factory.</summary>
    [Serializable]
    public class RobotCfg
    {
        [Param("Починка обломка рабочего", "", 1, 12, 1, "г")]
        public float repairCost = 2f;

        /// <summary>
        /// Lower half of a pair with builderReturnRange. At 180 to flee and 360 to return there is
        /// a 180 px band between the two limits; close that gap and a creature hovering near one
        /// distance could flip a robot between fleeing and returning.
        /// </summary>
        [Param("Роботы пугаются тварей с", "", 30, 600, 10, "пикс")]
        public float builderFleeRange = 180f;

        [Param("Роботы возвращаются с", "", 30, 1200, 10, "пикс")]
        public float builderReturnRange = 360f;

        /// <summary>
        /// A duration, so a larger number means slower repair. The minimum of 20 s keeps the panel
        /// from offering an instant repair or a zero that a progress division would trip over.
        /// </summary>
        [Param("Починка здания", "", 20, 600, 5, "с")]
        public float buildingRepairTime = 60f;

        [Param("Скорость робота", "", 8, 225, 1, "пикс/с")]
        public float speed = 48f;

        [Param("Безделье раз в (секунд)", "", 1, 60, 0.5f, "с")]
        public float idleEvery = 3f;

        [Group("Оглядка")]
        [Param("Оглядка раз в (секунд)", "", 1, 60, 0.5f, "с")]
        public float lookEvery = 6f;

        /// <summary>
        /// Read it with bulletSpeed: a pulse at 510 px/s crosses 165 px in about 0.32 s. Raising
        /// the range alone lengthens that flight and gives a moving target more time to leave the
        /// line.
        /// </summary>
        [Param("Дальность стрелка", "", 30, 600, 5, "пикс")]
        public float gunnerRange = 165f;

        /// <summary>
        /// Seconds between shots, so lowering it raises the damage rate. With bulletDamage at 1, an
        /// interval of 0.9 s gives about 1.1 points per second per shooter if every pulse hits.
        /// </summary>
        [Param("Интервал выстрелов", "", 0.1f, 5, 0.05f, "с")]
        public float shootInterval = 0.9f;

        [Param("Скорость импульса", "", 75, 1500, 10, "пикс/с")]
        public float bulletSpeed = 510f;

        [Param("Урон импульса", "", 1, 10, 1, "ед.")]
        public float bulletDamage = 1f;

        /// <summary>
        /// A share from 0 to 1, not a percentage: 0.6 means 60 in 100.
        /// </summary>
        [Param("Меткость ракет", "", 0, 1, 0.05f)]
        public float rocketAccuracy = 0.6f;

        /// <summary>
        /// Inner edge of the rocket zone, set apart from gunnerRange. The default of 100 lies
        /// inside the 165 px gunner range, but this slider reaches 300, beyond that default.
        /// </summary>
        [Param("Ракеты: ближе не бьют", "", 0, 300, 5, "пикс")]
        public float rocketMinRange = 100f;

        [Param("Пулемёт: передышка", "", 0, 3, 0.05f, "с")]
        public float mgPause = 0.5f;

        [Param("Стрелки у базы", "", 0, 200, 2, "пикс")]
        public float gunnerBaseGap = 20f;

        [Group("Ховер")]
        [Param("Плавность ховера", "", 0, 3, 0.05f, "с")]
        public float hoverGlide = 0.6f;

        /// <summary>
        /// Strength in the same points that healDay restores and bulletDamage removes, so rescaling
        /// one changes what the others mean.
        /// </summary>
        [Group("Здоровье")]
        [Param("Прочность", "", 0.5f, 20, 0.5f)]
        public float hp = 3f;

        /// <summary>
        /// The rate is per minute, unlike most rates here, which are per second. At 1.5 points a
        /// minute, a robot with 3 points needs two minutes of daytime to recover its full strength.
        /// </summary>
        [Param("Лечение днём", "", 0, 6, 0.1f, "ед./мин")]
        public float healDay = 1.5f;

        /// <summary>
        /// Lower end of a from-to pair with lineShiftMax. Keep it at or below the upper end: the
        /// two sliders overlap and neither field checks the other.
        /// </summary>
        [Group("Тусовка у стены")]
        [Param("Перестроение: от", "", 0, 10, 0.1f, "с")]
        public float lineShiftMin = 0.3f;

        [Param("Перестроение: до", "", 0, 20, 0.1f, "с")]
        public float lineShiftMax = 5f;

        /// <summary>
        /// Shortest stay in one place, with hangMax as the longest. The defaults span 30 to 70 s;
        /// move both together to shift the rhythm without changing its 40 s spread.
        /// </summary>
        [Group("Тусовка без дела")]
        [Param("Тусовка: на месте, от", "", 5, 300, 5, "с")]
        public float hangMin = 30f;

        [Param("Тусовка: на месте, до", "", 5, 600, 5, "с")]
        public float hangMax = 70f;

        [Param("Тусовка у станции", "", 0, 1, 0.05f)]
        public float hangStation = 0.2f;

        [Param("Тусовка у купола садовников", "", 20, 300, 2, "пикс")]
        public float domeRoam = 90f;

        [Group("Укрытие от урагана")]
        [Param("Укрытие у стены: отступ", "", 12, 120, 1, "пикс")]
        public float shelterWallGap = 20f;

        [Param("Укрытие у стены: разброс кучки", "", 0, 120, 1, "пикс")]
        public float shelterWallSpread = 28f;

        /// <summary>
        /// A count held as a float; the step of 1 keeps the panel on whole wrecks, and 0 asks for
        /// none. The restart flag marks a value that belongs to the start of a game, so changing it
        /// mid-game is not expected to alter wrecks already placed.
        /// </summary>
        [Group("Обломки в начале игры")]
        [Param("Обломков шахтёра", "", 0, 6, 1, "шт", restart: true)]
        public float wreckMiners = 1f;

        [Param("Обломков строителя", "", 0, 6, 1, "шт", restart: true)]
        public float wreckBuilders = 1f;

        /// <summary>
        /// A two-way choice: the last two strings name the states for 0 and 1, in place of a
        /// numeric range.
        /// </summary>
        [Param("Обломки у базы", "", "Нет", "Да")]
        public float wreckBase = 1f;

        [Param("Обломки у базы: отступ", "", 0, 120, 2, "пикс", restart: true)]
        public float wreckBaseGap = 24f;

        [Param("Обломков ремонтника", "", 0, 6, 1, "шт", restart: true)]
        public float wreckRepairs = 1f;

        /// <summary>
        /// An upper bound on distance from the factory, not an exact spot.
        /// </summary>
        [Group("Спасительный обломок шахтёра")]
        [Param("Обломок — от завода не дальше", "", 100, 1500, 10, "пикс")]
        public float rescueDrop = 500f;

        /// <summary>
        /// Starts the alarm by distance, while musterCalm ends it by time. The two use different
        /// units and cannot be traded against each other.
        /// </summary>
        [Group("Тревога у стены")]
        [Param("Тревога: тварь ближе", "", 60, 1200, 10, "пикс")]
        public float musterRange = 400f;

        [Param("Куча: отступ от стены", "", 34, 120, 1, "пикс")]
        public float musterGap = 38f;

        [Param("Куча у стены", "", 10, 150, 1, "пикс")]
        public float musterDepth = 50f;

        /// <summary>
        /// Seconds before the all-clear. A longer delay keeps a creature that steps in and out of
        /// range from toggling the alarm.
        /// </summary>
        [Param("Отбой тревоги", "", 0, 30, 0.5f, "с")]
        public float musterCalm = 5f;

        /// <summary>
        /// Compared in square pixels, so it is an area: 300 matches a box of about 17 by 17 px.
        /// Doubling a creature's width and height multiplies its area by four.
        /// </summary>
        [Group("Крупные твари")]
        [Param("Крупная тварь — рамкой от", "", 0, 5000, 10, "пикс²")]
        public float bigFoeSize = 300f;

        [Param("Крупных видят с", "", 50, 1200, 10, "пикс")]
        public float bigFoeSight = 360f;

        [Group("Робозавод")]
        [Param("Робозавод: инвертированное управление", "", "Выкл", "Вкл")]
        public float shopInverted = 1f;

        [Param("Ворота: красная вспышка", "", 0, 0.15f, 0.005f)]
        public float gateDeny = 0.03f;

        /// <summary>
        /// A multiplier on the arm's pace, where 1 leaves it unchanged and 2 halves the time of a
        /// movement.
        /// </summary>
        [Param("Рука завода: скорость", "", 0.5f, 4, 0.1f, "×")]
        public float armSpeed = 2f;

        /// <summary>
        /// Brightest of three related levels: 1 for active parts, 0.45 for idle ones and 0.4 for
        /// the factory in the background. Keep this above shopLitIdle, or the highlight stops
        /// telling active parts from idle ones.
        /// </summary>
        [Param("Подсветка активных частей", "", 0.1f, 1, 0.01f)]
        public float shopLitActive = 1f;

        [Param("Подсветка неактивных частей", "", 0.1f, 1, 0.01f)]
        public float shopLitIdle = 0.45f;

        [Param("Подсветка робозавода на фоне", "", 0.05f, 1, 0.01f)]
        public float shopLitBack = 0.4f;

        [Param("Части в робозаводе не закольцованы", "", "Выкл", "Вкл")]
        public float shopNoLoop = 1f;

        /// <summary>
        /// Narrowest of three layers, followed by laserHalo at 1.5 and laserGlow at 4 px. The
        /// ranges overlap, so preserve that order by hand when tuning, or the core can cover the
        /// layers around it.
        /// </summary>
        [Group("Луч лазера")]
        [Param("Толщина луча", "", 0.2f, 4, 0.05f, "пикс")]
        public float laserCore = 1f;

        [Param("Ореол луча", "", 0.5f, 8, 0.05f, "пикс")]
        public float laserHalo = 1.5f;

        [Param("Свечение луча", "", 1, 16, 0.1f, "пикс")]
        public float laserGlow = 4f;

        /// <summary>
        /// Already at the top of its range, as is laserHead below; going longer means widening the
        /// Param range as well as the default.
        /// </summary>
        [Param("Длина хвоста", "", 20, 600, 5, "пикс")]
        public float laserTail = 600f;

        [Param("Длина головы", "", 2, 40, 1, "пикс")]
        public float laserHead = 40f;

        /// <summary>
        /// Degrees, limited to 1 through 89 so the angle can be neither zero nor a right angle.
        /// Code using System.Math or Mathf trigonometry must convert to radians first.
        /// </summary>
        [Group("Угол ствола")]
        [Param("Угол ствола: лазер", "", 1, 89, 1, "°")]
        public float laserCone = 35f;

        [Param("Угол ствола: пулемёт", "", 1, 89, 1, "°")]
        public float mgCone = 15f;

        [Param("Запас отхода", "", 0, 30, 1, "°")]
        public float coneMargin = 8f;

        [Param("Запас удержания", "", 0, 20, 1, "°")]
        public float coneHold = 4f;

        [Param("Показать угол ствола", "", "Выкл", "Вкл")]
        public float coneShow = 0f;

        [Group("Прицел")]
        [Param("Полоса прицела", "", 0, 1, 0.01f)]
        public float aimBand = 0.33f;

        [Param("Ракеты по воздуху: промахи", "", 0, 1, 0.05f)]
        public float rocketAirMiss = 0.5f;

        /// <summary>
        /// Priced in grams and separate from repairCost, so changing the price of worker wrecks
        /// leaves this one at 1.
        /// </summary>
        [Group("Обломки военных")]
        [Param("Спасение: цена", "", 1, 6, 1, "г")]
        public float crawlerCost = 1f;

        [Param("Время на спасение", "", 5, 300, 1, "с")]
        public float crawlerRescue = 240f;

        /// <summary>
        /// Spread around crawlerRescue, in the same seconds. It is small beside the 240 s default,
        /// but the time slider goes down to 5 s while this one reaches 30, so check both when
        /// shortening the rescue.
        /// </summary>
        [Param("Время на спасение: разброс", "", 0, 30, 0.5f, "с")]
        public float crawlerRescueSpread = 5f;

        /// <summary>
        /// Measured in days rather than seconds: 0.25 is a quarter of a day, so its real length
        /// follows the length of the day.
        /// </summary>
        [Param("Рассыпается за", "", 0.02f, 1, 0.01f, "дня")]
        public float crawlerCrumble = 0.25f;

        [Param("Скорость рывка", "", 4, 60, 1, "пикс/с")]
        public float crawlerSpeed = 16f;

        [Param("Пауза между рывками", "", 0, 15, 0.5f, "с")]
        public float crawlerPause = 1f;

        [Param("Пауза между рывками: разброс", "", 0, 8, 0.5f, "с")]
        public float crawlerPauseSpread = 1f;

        [Param("Разворот у базы", "", 0, 400, 5, "пикс")]
        public float crawlerTurn = 150f;

        [Param("Отползает от базы", "", 10, 300, 5, "пикс")]
        public float crawlerBack = 70f;

        /// <summary>
        /// Top speed, paired with droneAccel. From rest at 100 px/s², reaching 200 px/s takes 2 s
        /// and uses 200 px, so shorter hops never reach this speed.
        /// </summary>
        [Group("Лёгкий дрон", level: 2, parent: "Дроны")]
        [Param("Скорость дрона", "", 20, 240, 2, "пикс/с")]
        public float droneSpeed = 200f;

        [Param("Разгон дрона", "", 20, 300, 2, "пикс/с²")]
        public float droneAccel = 100f;

        /// <summary>
        /// Slowing from 200 to 32 px/s at 100 px/s² takes about 195 px. Raising droneSpeed
        /// stretches that distance with the square of the speed.
        /// </summary>
        [Param("Скорость на подходе", "", 8, 120, 2, "пикс/с")]
        public float droneSlow = 32f;

        [Param("Прицеливание дрона", "", 0.1f, 4, 0.1f, "с")]
        public float droneAim = 1.1f;

        [Param("Работа клешнями", "", 0.1f, 3, 0.1f, "с")]
        public float droneWork = 0.5f;

        [Param("Дрон боится летунов с", "", 0, 300, 5, "пикс")]
        public float droneShy = 96f;

        [Param("Дрон: марево", "", 0, 4, 0.1f, "пикс")]
        public float droneHaze = 1.6f;

        [Group("Лёгкий дрон: дуга перелёта", level: 2)]
        [Param("Крейсерская высота дрона", "", 40, 300, 5, "пикс")]
        public float droneCruise = 150f;

        /// <summary>
        /// Horizontal run for the climb. Together with droneDescent at 320 it takes 560 px, which
        /// fits within droneArcFull at 700 and leaves 140 px for level flight.
        /// </summary>
        [Param("Дрон: разбег набора высоты", "", 40, 800, 10, "пикс")]
        public float droneClimb = 240f;

        [Param("Дрон: заход на снижение", "", 40, 1000, 10, "пикс")]
        public float droneDescent = 320f;

        [Param("Дрон: полная дуга с перелёта", "", 50, 2000, 10, "пикс")]
        public float droneArcFull = 700f;

        [Param("Дрон: высота зависания", "", 4, 120, 1, "пикс")]
        public float droneHover = 50f;

        /// <summary>
        /// Belongs to the heavy drone although its name carries no prefix. At accel 19 px/s²,
        /// reaching 130 px/s takes about 6.8 s and 445 px.
        /// </summary>
        [Group("Тяжёлый дрон: ход", level: 2)]
        [Param("Крейсерская скорость", "", 10, 1000, 1, "пикс/с")]
        public float cruise = 130f;

        [Param("Разгон вбок", "", 2, 60, 1, "пикс/с²")]
        public float accel = 19f;

        /// <summary>
        /// Vertical speed: 20 px/s reaches the 160 px altitude in 8 s and the 200 px cargoAltitude
        /// in 10 s, before any easing.
        /// </summary>
        [Param("Подъём", "", 4, 60, 1, "пикс/с")]
        public float climb = 20f;

        [Param("Спуск", "", 4, 60, 1, "пикс/с")]
        public float descend = 16f;

        /// <summary>
        /// Speed at ground contact. Keep it below descend, since the drone has to slow from 16 to 3
        /// px/s to land softly.
        /// </summary>
        [Param("Касание", "", 1, 20, 0.5f, "пикс/с")]
        public float touch = 3f;

        [Group("Тяжёлый дрон: путь", level: 2)]
        [Param("Крейсерская высота", "", 60, 400, 1, "пикс")]
        public float altitude = 160f;

        [Param("Высота с грузом", "", 60, 400, 1, "пикс")]
        public float cargoAltitude = 200f;

        [Param("Запас над базой", "", 0, 80, 1, "пикс")]
        public float clearance = 6f;

        [Param("Разбег набора", "", 20, 400, 5, "пикс")]
        public float climbRun = 90f;

        [Param("Длина захода", "", 20, 400, 5, "пикс")]
        public float descentRun = 150f;

        [Param("Место у базы", "", 0, 300, 2, "пикс")]
        public float landGap = 80f;

        [Group("Тяжёлый дрон: тяга", level: 2)]
        [Param("Тяжесть", "", 10, 200, 1, "пикс/с²")]
        public float weight = 60f;

        /// <summary>
        /// Fraction of full thrust gained per second, so higher is quicker: at 0.35, going from
        /// none to full takes about 2.9 s.
        /// </summary>
        [Param("Отклик двигателей", "", 0.05f, 2, 0.05f, "доли/с")]
        public float spool = 0.35f;

        [Param("Пламя с грузом", "", 1, 3, 0.05f, "×")]
        public float cargoFlame = 1.7f;
    }
}
