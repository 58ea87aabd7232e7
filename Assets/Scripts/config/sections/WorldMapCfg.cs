/*
 * Keeps the tunable numbers for scenery, survivors, finds and animals as plain data, without any
 * method that checks or combines them. Units differ from field to field, among them pixels,
 * seconds, sols, grams, shares and factors, so the Param must be read before a number is changed.
 * Many fields work only as pairs, a lower and an upper end or a near and a far value, and have to
 * be tuned together. Switches and whole counts are floats too. Times in sols stretch with the day
 * and night lengths in WorldCfg, by default 240 seconds to a sol.
 */
namespace Tarnwel;

public partial class GameConfig
{
    /// <summary>What the land holds: special places, survivors, forests, finds and animals.</summary>
    [Serializable]
    public class WorldMapCfg
    {
        /// <summary>
        /// The far layer has twice the factor of the middle one, 0.3 against 0.15; this difference
        /// sets their depths apart.
        /// </summary>
        [Group("Особые локации: слои")]
        [Param("Особые локации: параллакс дальних", "", 0, 1, 0.01f)]
        public float layersFar = 0.3f;

        [Param("Особые локации: параллакс средних", "", 0, 1, 0.01f)]
        public float layersNear = 0.15f;

        /// <summary>
        /// Belongs to the same middle layer as layersNear, in spite of the different name.
        /// </summary>
        [Param("Особые локации: плотность средних", "", 0, 1, 0.05f)]
        public float layersMidAlpha = 0.6f;

        /// <summary>
        /// The range starts at 1, so in spite of the name these never move slower than the ground:
        /// at 1.1, 100 pixels become 110.
        /// </summary>
        [Param("Передники: ход", "", 1, 1.5f, 0.01f, "×")]
        public float apronLag = 1.1f;

        /// <summary>
        /// Holds the index of the choice: 0 is off, 1 is on.
        /// </summary>
        [Group("Выжившие")]
        [Param("Показывать выживших после победы на биоме", "", "Выкл", "Вкл")]
        public float survivorsOn = 1f;

        [Param("Выжившие: перила проступают за", "", 0.1f, 5, 0.1f, "с")]
        public float survivorsRailFade = 1f;

        [Param("Выжившие: выживший проступает за", "", 0.1f, 3, 0.1f, "с")]
        public float survivorsFade = 0.6f;

        /// <summary>
        /// Lower end of a pair with survivorsGapMax. Both have the same range and nothing here
        /// orders them, so move them together.
        /// </summary>
        [Param("Выжившие: между выжившими от", "", 0.2f, 10, 0.1f, "с")]
        public float survivorsGapMin = 1f;

        [Param("Выжившие: между выжившими до", "", 0.2f, 10, 0.1f, "с")]
        public float survivorsGapMax = 2f;

        [Param("Выжившие: стоит и дышит от", "", 0.5f, 30, 0.5f, "с")]
        public float survivorsIdleMin = 4f;

        [Param("Выжившие: стоит и дышит до", "", 0.5f, 30, 0.5f, "с")]
        public float survivorsIdleMax = 9f;

        /// <summary>
        /// A share of the same choice as survivorsDeedChance: 0.5 + 0.28 leaves 0.22 for anything
        /// else, and a sum of 1 leaves nothing.
        /// </summary>
        [Param("Выжившие: доля «постоять»", "", 0, 1, 0.01f, "доля")]
        public float survivorsIdleChance = 0.5f;

        [Param("Выжившие: доля «дело»", "", 0, 1, 0.01f, "доля")]
        public float survivorsDeedChance = 0.28f;

        [Param("Выжившие: к краю перил", "", 0, 1, 0.01f, "доля")]
        public float survivorsEdgeChance = 0.55f;

        [Param("Выжившие: скорость прогулки", "", 1, 30, 0.5f, "пикс/с")]
        public float survivorsSpeed = 7.5f;

        /// <summary>
        /// Seconds per frame, so the smaller number is the faster one: 0.12 is about 8 frames a
        /// second, 0.24 about 4.
        /// </summary>
        [Param("Выжившие: кадр дела от", "", 0.04f, 0.5f, 0.01f, "с")]
        public float survivorsFrameMin = 0.12f;

        [Param("Выжившие: кадр дела до", "", 0.04f, 0.5f, 0.01f, "с")]
        public float survivorsFrameMax = 0.24f;

        [Group("Стеклодувня")]
        [Param("Луч в небо: тает к", "", 200, 3000, 10, "пикс")]
        public float glassRayFar = 1000f;

        [Group("Лес")]
        [Param("Туман за лесом: выше леса на", "", 0, 400, 2, "пикс")]
        public float forestFogAbove = 300f;

        /// <summary>
        /// A factor: 1 leaves the fog's density as it is, 0 removes the fog.
        /// </summary>
        [Param("Туман за лесом: густота", "", 0, 3, 0.05f, "×")]
        public float forestFogDensity = 1f;

        /// <summary>
        /// Whole numbers kept as floats, as the step of 1 shows; the upper end is forestTreesMax.
        /// </summary>
        [Param("Лес: деревьев от", "", 5, 20, 1, "дер.")]
        public float forestTreesMin = 7f;

        [Param("Лес: деревьев до", "", 5, 20, 1, "дер.")]
        public float forestTreesMax = 12f;

        /// <summary>
        /// Chance for a single night, so 0.2 means one night in five on average, once satFromSol
        /// allows it.
        /// </summary>
        [Group("Спутник", level: 2, parent: "Находки")]
        [Param("Спутник: шанс за ночь", "", 0, 1, 0.05f, "доля")]
        public float satChance = 0.2f;

        [Param("Спутник: с какого сола", "", 1, 30, 1, "сол")]
        public float satFromSol = 3f;

        [Param("Спутник: полоса у края", "", 500, 5000, 100, "пикс")]
        public float satEdgeBand = 2500f;

        [Param("Спутник: ближе всего", "", 1000, 5400, 50, "пикс")]
        public float satNear = 2800f;

        /// <summary>
        /// The near charge is below the far one, so that the longer way pays more.
        /// </summary>
        [Param("Спутник: заряд ближнего", "", 1, 14, 1, "г")]
        public float satEnergyNear = 10f;

        [Param("Спутник: заряд дальнего", "", 1, 14, 1, "г")]
        public float satEnergyFar = 14f;

        [Param("Спутник: дым", "", 0.25f, 5, 0.25f, "сол")]
        public float satSmokeSols = 1.5f;

        /// <summary>
        /// In sols, not seconds: by default 5 × 240 = 1200 seconds, or 20 minutes.
        /// </summary>
        [Param("Спутник: живёт", "", 0.5f, 20, 0.5f, "сол")]
        public float satLifeSols = 5f;

        [Param("Спутник: остов", "", 0.5f, 10, 0.5f, "сол")]
        public float satHullSols = 3f;

        [Param("Спутник: хлопок грамма", "", 0.1f, 1, 0.02f, "с")]
        public float satPopTime = 0.32f;

        /// <summary>
        /// Counted per gram, so a charge of 14 grams throws 14 × 6 = 84 splinters in all.
        /// </summary>
        [Param("Спутник: осколков грамма", "", 0, 16, 1)]
        public float satPopSparks = 6f;

        [Param("Спутник: разлёт осколков", "", 5, 150, 5, "пикс/с")]
        public float satPopSpeed = 45f;

        [Param("Спутник: вспышка грамма", "", 0, 20, 0.5f, "пикс")]
        public float satPopFlash = 6f;

        /// <summary>
        /// With cocoonTwo this leaves the chance of exactly one: 1 - 0.25 - 0.15 = 0.6, or 0.9
        /// cocoons a cave on average. Keep the sum of both at 1 or less.
        /// </summary>
        [Group("Кокон", level: 2)]
        [Param("Кокон: у пещеры ни одного", "", 0, 1, 0.05f, "доля")]
        public float cocoonNone = 0.25f;

        [Param("Кокон: у пещеры два", "", 0, 1, 0.05f, "доля")]
        public float cocoonTwo = 0.15f;

        [Param("Кокон: живёт нетронутым", "", 0.25f, 5, 0.25f, "сол")]
        public float cocoonLifeSols = 1f;

        [Param("Кокон: от пещеры не дальше", "", 200, 1000, 10, "пикс")]
        public float cocoonNear = 300f;

        /// <summary>
        /// The reverse of the satellite's rule: here the charge is larger close by, 8 grams at the
        /// cave against 4 at the edge.
        /// </summary>
        [Param("Кокон: заряд на краю", "", 1, 10, 1, "г")]
        public float cocoonEnergyWall = 4f;

        [Param("Кокон: заряд у пещеры", "", 1, 10, 1, "г")]
        public float cocoonEnergyCave = 8f;

        [Param("Кокон: шелуха тает", "", 0.5f, 10, 0.5f, "сол")]
        public float cocoonHuskSols = 3f;

        [Group("Кислотный плод", level: 2)]
        [Param("Кислотный плод: буст", "", 1, 60, 0.5f, "с")]
        public float acidBoostTime = 6f;

        /// <summary>
        /// A share of a speed, not pixels per second; 1 would demand the whole of it.
        /// </summary>
        [Param("Кислотный плод: давить на скорости", "", 0.3f, 1, 0.05f, "доля")]
        public float acidSquashSpeed = 0.9f;

        /// <summary>
        /// By default a quarter of a sol, or 60 seconds.
        /// </summary>
        [Param("Кислотный плод: растение увядает", "", 0.05f, 2, 0.05f, "сол")]
        public float acidWiltSols = 0.25f;

        [Param("Кислотный плод: растений на карте", "", 0, 12, 1, "шт")]
        public float acidCount = 3f;

        /// <summary>
        /// The default 0 is the first choice, so plants are not confined to the land outside the
        /// walls.
        /// </summary>
        [Param("Кислотный плод: только за стенами", "", "Нет", "Да")]
        public float acidOutside = 0f;

        [Group("Стадо")]
        [Param("Голов в стаде", "", 0, 12, 1, "шт")]
        public float count = 5f;

        [Param("Отсрочка стада", "", 0, 10, 1, "сол")]
        public float fromDay = 1f;

        [Param("Знакомство с видом", "", 0, 8, 1, "встреч")]
        public float mixAfter = 2f;

        [Param("Шаг", "", 5, 80, 1, "пикс/с")]
        public float speed = 22f;

        /// <summary>
        /// Multiplies the walking speed: 22 × 3.2 = 70.4 pixels per second in flight.
        /// </summary>
        [Param("Испуг", "", 1, 6, 0.1f, "×")]
        public float fleeK = 3.2f;

        [Param("Накопление", "", 0.01f, 1, 0.01f, "г/с")]
        public float grazeRate = 0.08f;

        /// <summary>
        /// Together with grazeRate this sets the time to fill up: 4 / 0.08 = 50 seconds.
        /// </summary>
        [Param("Ёмкость горба", "", 1, 12, 1, "г")]
        public float hold = 4f;

        [Param("Водопой", "", 100, 900, 50, "пикс")]
        public float beyond = 420f;

        [Group("Испуг", level: 2)]
        [Param("Слух", "", 40, 400, 10, "пикс")]
        public float noiseRange = 170f;

        /// <summary>
        /// Works against alarmCool: path adds up while that many pixels drain each second. At 90
        /// pixels per second the alarm gains 90 - 40 = 50 and is full after one second; at 40 or
        /// less it never fills.
        /// </summary>
        [Param("Испуг: путь героя рядом", "", 5, 300, 5, "пикс")]
        public float alarmPath = 50f;

        [Param("Испуг: остывание", "", 1, 150, 1, "пикс/с")]
        public float alarmCool = 40f;

        /// <summary>
        /// The range starts above 1, so that cruising speed alone doesn't cause instant panic.
        /// </summary>
        [Param("Испуг сразу: быстрее крейсерской", "", 1.05f, 4, 0.05f, "×")]
        public float panicK = 1.2f;

        /// <summary>
        /// Lower end of the distance from the cave, with denTo as the upper. Both are marked
        /// restart, unlike the other fields here.
        /// </summary>
        [Group("Нора", level: 2)]
        [Param("Нора: от пещеры", "", 150, 2000, 10, "пикс", restart: true)]
        public float denFrom = 420f;

        [Param("Нора: до", "", 150, 2400, 10, "пикс", restart: true)]
        public float denTo = 1100f;

        /// <summary>
        /// Counts between two animals, so a herd of five needs four gaps, 10 seconds, to come out.
        /// </summary>
        [Param("Выход из норы: промежуток", "", 0, 10, 0.1f, "с")]
        public float denGap = 2.5f;

        [Group("Лесные звери")]
        [Param("Лесной зверь: гуляет", "", 0.1f, 3, 0.05f, "сол")]
        public float woodsWalk = 1f;

        /// <summary>
        /// Zero lets the next walk follow without a pause; the upper end is woodsPauseTo.
        /// </summary>
        [Param("Лесной зверь: пауза от", "", 0, 3, 0.05f, "сол")]
        public float woodsPauseFrom = 0f;

        [Param("Лесной зверь: пауза до", "", 0, 3, 0.05f, "сол")]
        public float woodsPauseTo = 1f;

        [Param("Древолаз: шаг", "", 0.3f, 3, 0.05f, "×")]
        public float climberPace = 1.5f;

        [Param("Грибоход: шаг", "", 0.2f, 2, 0.05f, "×")]
        public float shroomPace = 0.55f;

        [Param("Палочник: замирает ближе", "", 0, 400, 5, "пикс")]
        public float stickFreeze = 120f;

        /// <summary>
        /// Counterpart of stickFreeze: that is a distance at which it stops, this a time until it
        /// moves again.
        /// </summary>
        [Param("Палочник: оживает через", "", 0, 10, 0.1f, "с")]
        public float stickWake = 1.5f;

        /// <summary>
        /// The dunes have their own walk and pause times, so a change to the forest's doesn't reach
        /// them, though the defaults are equal.
        /// </summary>
        [Group("Звери Дюн")]
        [Param("Зверь Дюн: гуляет", "", 0.1f, 3, 0.05f, "сол")]
        public float dunesWalk = 1f;

        [Param("Зверь Дюн: пауза от", "", 0, 3, 0.05f, "сол")]
        public float dunesPauseFrom = 0f;

        [Param("Зверь Дюн: пауза до", "", 0, 3, 0.05f, "сол")]
        public float dunesPauseTo = 1f;

        [Param("Жалохвост: жало ближе", "", 0, 400, 5, "пикс")]
        public float stingerNear = 110f;

        /// <summary>
        /// A factor below 1 slows the animal: 0.6 gives 60 percent of the pace.
        /// </summary>
        [Param("Ходуль: шаг", "", 0.2f, 2, 0.05f, "×")]
        public float stiltPace = 0.6f;

        [Param("Колючник: врастает за", "", 0.2f, 4, 0.05f, "с")]
        public float cactusRoot = 1.2f;

        [Param("Пескоплав: выныривает за", "", 0.2f, 3, 0.05f, "с")]
        public float sandfishSurface = 0.7f;
    }
}
