/*
 * Holds the numbers for an outpost's life, from the falling beacon and the drones that build it to
 * the portal's price and the trip below the ground. The groups follow that course: building,
 * drones, the trip, the shapes shown during it, and the screen effect. Speeds, rates and times are
 * separate fields, so a change to one often shifts the length of a stage.
 */
namespace Tarnwel;

public partial class GameConfig
{
    /// <summary>Outposts on fallen caves: their building, the portal, and the trip under the ground.</summary>
    [Serializable]
    public class OutpostCfg
    {
        [Group("Поле портала")]
        [Param("Непрозрачность поля", "", 0.05f, 1, 0.01f, "доля")]
        public float fieldAlpha = 0.8f;

        [Param("Пауза между ударами шипов", "", 0, 2, 0.02f, "с")]
        public float boltPause = 0.2f;

        [Group("Приёмник")]
        [Param("Цена перехода", "", 1, 7, 1, "г")]
        public float price = 3f;

        [Group("Стройка")]
        [Param("Маяк через", "", 0, 5, 0.05f, "сол")]
        public float beaconSols = 1f;

        /// <summary>
        /// Two conditions come before the fall: beaconSols must pass, and the player must be within
        /// this distance. beaconWait then delays the release of the drones.
        /// </summary>
        [Param("Маяк падает, когда игрок ближе", "", 50, 1000, 10, "пикс")]
        public float beaconNear = 250f;

        [Param("Маяк выпускает через", "", 0.3f, 15, 0.1f, "с")]
        public float beaconWait = 3f;

        [Param("Строителей", "", 2, 60, 1, "шт")]
        public float builders = 14f;

        [Param("Скорость дронов", "", 50, 1500, 10, "пикс/с")]
        public float droneSpeed = 300f;

        /// <summary>
        /// The rate is per drone, so the number of builders matters as much: 14 drones at 0.8 lay
        /// 11.2 rows a second, and a frame of 112 rows takes about 10 s. With hurry at 2, that
        /// halves to 5 s.
        /// </summary>
        [Param("Каркас: строк в секунду на дрона", "", 0.05f, 10, 0.05f, "строк/с")]
        public float frameRate = 0.8f;

        [Param("Обшивка: строк в секунду на дрона", "", 0.05f, 10, 0.05f, "строк/с")]
        public float skinRate = 0.8f;

        [Param("Стройка, пока ждут с грузом", "", 1, 5, 0.1f, "раз")]
        public float hurry = 2f;

        /// <summary>
        /// At 600 px/s² a drone reaches its 300 px/s in 0.5 s, over 75 px. On shorter hops it never
        /// gets to full speed.
        /// </summary>
        [Group("Дроны")]
        [Param("Разгон дронов", "", 50, 3000, 10, "пикс/с²")]
        public float droneAccel = 600f;

        /// <summary>
        /// A share of droneSpeed: 0.75 of 300 gives 225 px/s under load.
        /// </summary>
        [Param("Скорость с грузом", "", 0.05f, 1, 0.01f, "доля")]
        public float loadedSpeed = 0.75f;

        [Param("Груз: отставание", "", 0, 1.5f, 0.01f, "доля")]
        public float cargoSway = 0.25f;

        /// <summary>
        /// A rate per second, so a higher value makes the cargo follow faster. Its inverse gives
        /// the time scale: 1/9 s, about 0.11 s.
        /// </summary>
        [Param("Груз: послушность", "", 0.5f, 30, 0.5f, "1/с")]
        public float cargoSettle = 9f;

        [Param("Осваиваются после вылета", "", 0, 10, 0.1f, "с")]
        public float droneSettle = 2.5f;

        [Param("В дело — за", "", 0.05f, 5, 0.05f, "с")]
        public float droneRamp = 1.2f;

        [Param("Без дела: скорость", "", 5, 200, 1, "пикс/с")]
        public float idleSpeed = 38f;

        [Param("Длина пламени", "", 0, 8, 0.1f, "пикс")]
        public float flameLength = 3f;

        [Param("Снос пламени", "", 0, 3, 0.05f, "пикс")]
        public float flameDrift = 2f;

        [Group("Переход")]
        [Param("Время перехода", "", 5, 60, 1, "с")]
        public float tripTime = 13f;

        [Param("Утекание в щель", "", 0, 3, 0.05f, "с")]
        public float seepTime = 1.1f;

        [Param("Предупреждение", "", 0, 0.6f, 0.01f, "доля")]
        public float warnShare = 0.33f;

        [Param("Скорость прицела", "", 100, 2000, 10, "пикс/с")]
        public float aimSpeed = 1000f;

        /// <summary>
        /// Below aimSpeed in number, so the aim needs about 1.7 s and 833 px to reach its top
        /// speed. On short moves this value, not aimSpeed, decides how quick it feels.
        /// </summary>
        [Param("Разгон прицела", "", 100, 6000, 50, "пикс/с²")]
        public float aimAccel = 600f;

        [Param("Подсказка: ждать", "", 0.5f, 10, 0.1f, "с")]
        public float hintWait = 3f;

        [Param("Подсказка: размах", "", 0, 200, 1, "пикс")]
        public float hintSway = 100f;

        /// <summary>
        /// The four times run in turn, walker, creature, walker, creature, and add up to 6.8 s by
        /// default: 1 + 2.3 + 1.25 + 2.25.
        /// </summary>
        [Group("Проявление")]
        [Param("Сначала шагоходом", "", 0, 10, 0.05f, "с")]
        public float heroFirst = 1f;

        [Param("Первая тварь", "", 0, 10, 0.05f, "с")]
        public float creatureFirst = 2.3f;

        [Param("Снова шагоходом", "", 0, 10, 0.05f, "с")]
        public float heroBetween = 1.25f;

        [Param("Вторая тварь", "", 0, 10, 0.05f, "с")]
        public float creatureSecond = 2.25f;

        [Param("Морфинг", "", 0, 2, 0.05f, "с")]
        public float morphTime = 0.5f;

        [Param("Морфинг: разброс", "", 0, 0.8f, 0.01f, "доля")]
        public float morphStagger = 0.35f;

        [Param("Морфинг: дуга", "", 0, 20, 0.5f, "пикс")]
        public float morphArc = 5f;

        [Group("Эффект перехода")]
        [Param("Чистый овал: ширина", "", 0.02f, 0.5f, 0.002f, "доля")]
        public float fxRx = 0.07f;

        [Param("Чистый овал: высота", "", 0.05f, 0.6f, 0.002f, "доля")]
        public float fxRy = 0.15f;

        /// <summary>
        /// A multiple of the clear oval, above 1 since it lies outside it. With a width of 0.07,
        /// the ramp ends at about 0.1, and fxMurkFull at 5 puts the thick murk at 0.35. Keep
        /// fxMurkFull the larger of the two.
        /// </summary>
        [Param("Сход за овалом", "", 1.02f, 4, 0.01f, "×")]
        public float fxRamp = 1.45f;

        [Param("Густая муть с", "", 1.1f, 8, 0.05f, "×")]
        public float fxMurkFull = 5f;

        [Param("Размытие у края", "", 0, 16, 0.5f, "пикс")]
        public float fxBlur = 16f;

        [Param("Помехи", "", 0, 3, 0.05f, "×")]
        public float fxGlitch = 1f;

        [Param("Муть у края", "", 0, 1, 0.01f, "доля")]
        public float fxMurk = 0.85f;

        [Param("Марево сходит", "", 0.5f, 30, 0.5f, "с")]
        public float fxFade = 10f;

        [Param("Тьма в центре", "", 0, 1, 0.01f, "доля")]
        public float darkCentre = 0.7f;

        [Param("Тьма: мигание", "", 0.05f, 0.95f, 0.01f, "доля")]
        public float darkBlinkShare = 0.5f;

        [Param("Тьма сходит", "", 0.1f, 5, 0.05f, "с")]
        public float darkLift = 1.2f;

        [Param("Тьма держится", "", 0, 5, 0.05f, "с")]
        public float darkHold = 2f;

        [Param("Тьма: сила", "", 0, 1, 0.01f, "доля")]
        public float darkStrength = 0.75f;

        [Param("Тьма: глубина пульса", "", 0, 1, 0.01f, "доля")]
        public float darkDepth = 0.45f;

        /// <summary>
        /// The pulse quickens from start to end: 0.8 beats a second is one each 1.25 s, 2.5 is one
        /// each 0.4 s.
        /// </summary>
        [Param("Тьма: пульс в начале", "", 0.2f, 3, 0.05f, "раз/с")]
        public float darkPulseFrom = 0.8f;

        [Param("Тьма: пульс в конце", "", 0.2f, 3, 0.05f, "раз/с")]
        public float darkPulseTo = 2.5f;

        [Param("Сгусток: мерцание", "", 0, 1, 0.01f, "доля")]
        public float clotFlicker = 0.3f;
    }
}
