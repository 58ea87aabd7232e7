/*
 * Tunes the caves from the first crowd of the night to the aftermath of their fall. The first
 * groups cover when creatures come out, how a cave reacts to someone near it and how it defends
 * itself; the rest shape the pollen, its layer on the ground, the red day and the shaking after a
 * cave falls. All of it is plain float data with labels and ranges in the attributes, and no code
 * here checks one field against another. Many fields form pairs of start and end or of rate and
 * limit, which are best changed together.
 */
namespace Tarnwel;

public partial class GameConfig
{
    /// <summary>The caves that creatures come from, their defence, and the pollen after one falls.</summary>
    [Serializable]
    public class RiftsCfg
    {
        /// <summary>
        /// Start of the delay interval that crowdDelayMax ends. With a delay of up to 3 s and
        /// crowdPour at 5 s, a crowd is fully out within 8 s.
        /// </summary>
        [Group("Выход толпы")]
        [Param("Выход толпы, от", "", 0, 30, 0.5f, "с")]
        public float firstSpawnDelay = 0f;

        [Param("Выход толпы, до", "", 0, 30, 0.5f, "с")]
        public float crowdDelayMax = 3f;

        [Param("Толпа вылезает за", "", 0.2f, 10, 0.1f, "с")]
        public float crowdPour = 5f;

        [Param("Разброс толпы", "", 0, 240, 5, "пикс")]
        public float crowdSpread = 80f;

        [Param("Дальние пещеры: прийти к доле ночи", "", 0, 1, 0.05f)]
        public float farArrive = 0.5f;

        [Group("Пещеры (они же разломы)")]
        [Param("Разлом тревожится с", "", 20, 600, 5, "пикс")]
        public float caveWatch = 130f;

        /// <summary>
        /// One of five fields that share the key "caveKind", each tied to a different biome by the
        /// Biome attribute. The float holds a whole creature number, so it is a choice and not an
        /// amount.
        /// </summary>
        [Creature, Biome("wastes", "caveKind"), Param("Тварь у пещеры", "", 0, 99, 1)]
        public float caveKindWastes = 1f;

        [Creature, Biome("desert", "caveKind"), Param("Тварь у пещеры", "", 0, 99, 1)]
        public float caveKindDesert = 11f;

        [Creature, Biome("winter", "caveKind"), Param("Тварь у пещеры", "", 0, 99, 1)]
        public float caveKindWinter = 0f;

        [Creature, Biome("islands", "caveKind"), Param("Тварь у пещеры", "", 0, 99, 1)]
        public float caveKindIslands = 0f;

        [Creature, Biome("megapolis", "caveKind"), Param("Тварь у пещеры", "", 0, 99, 1)]
        public float caveKindMegapolis = 0f;

        /// <summary>
        /// Smaller than caveWatch, so at the defaults a hero passes through a 20 px band where the
        /// cave is alarmed but not yet awake.
        /// </summary>
        [Param("Герой будит пещеру ближе", "", 0, 1000, 10, "пикс")]
        public float caveWake = 110f;

        /// <summary>
        /// An upper limit that is approached over caveRushTime and lost again over caveCalmTime. At
        /// 1 the creatures come no faster.
        /// </summary>
        [Param("Наглость: твари чаще до", "", 1, 8, 0.25f, "×")]
        public float caveRush = 3f;

        [Param("Наглость набирается за", "", 5, 180, 5, "с")]
        public float caveRushTime = 40f;

        [Param("Разлом остывает за", "", 5, 180, 5, "с")]
        public float caveCalmTime = 30f;

        [Param("Разлом днём: первая тварь", "", 0, 10, 0.1f, "с")]
        public float caveFirst = 1f;

        [Group("Пещера под атакой")]
        [Param("Прочность пещеры", "", 20, 20000, 10)]
        public float caveHp = 350f;

        [Param("Медуза у пещеры", "", 40, 400, 5, "пикс")]
        public float siegeStop = 160f;

        /// <summary>
        /// Carries the same Mirror arguments as defendMax, so the two settings belong to one group
        /// there. With one defender every 2.7 s, the crowd limit of 40 is reached after about 108 s
        /// if none are lost.
        /// </summary>
        [TitleNote("DefendNote"), Mirror("hardness", "Защитники пещер")]
        [Param("Защитник раз в (секунд)", "", 0.5f, 30, 0.1f, "с")]
        public float defendEvery = 2.7f;

        [Mirror("hardness", "Защитники пещер"), Param("Защитников за раз (штук)", "", 1, 12, 1)]
        public float defendMax = 1f;

        [Param("Потолок толпы", "", 5, 200, 1)]
        public float defendCrowd = 40f;

        [Param("Пещеры: зона выпуска защитников", "", 50, 2000, 10, "пикс")]
        public float siegeHold = 500f;

        /// <summary>
        /// The full rate, reached after pollenOnset rather than at once. Over the 60 s of
        /// pollenTime it allows at most 1800 grains.
        /// </summary>
        [Group("Выпадение", level: 2, parent: "Пыльца твари")]
        [Param("Густота", "", 0, 800, 10, "шт/с")]
        public float pollenRate = 30f;

        [Param("Нарастание", "", 1, 240, 1, "с")]
        public float pollenOnset = 18f;

        /// <summary>
        /// Shapes the climb from pollenFirst to pollenRate; it changes neither of those two rates.
        /// </summary>
        [Param("Нарастание: крутизна", "", 0.3f, 5, 0.1f)]
        public float pollenCurve = 3f;

        [Param("Нарастание: первые", "", 0, 10, 0.1f, "шт/с")]
        public float pollenFirst = 0.2f;

        [Param("Сыплется", "", 5, 1200, 5, "с")]
        public float pollenTime = 60f;

        [Param("Падение пылинок", "", 4, 80, 1, "пикс/с")]
        public float pollenFall = 20f;

        [Group("Слой на земле", level: 2)]
        [Param("Рост слоя", "", 0, 2, 0.01f, "пикс/с")]
        public float pollenGrow = 1.9f;

        /// <summary>
        /// Limits the even layer, while pollenMax limits the higher drifts. At 1.9 px/s the layer
        /// would reach 11 px in about 5.8 s.
        /// </summary>
        [Param("Слой не толще", "", 1, 38, 1, "пикс")]
        public float pollenLayer = 11f;

        [Param("Нанос не выше", "", 2, 38, 1, "пикс")]
        public float pollenMax = 30f;

        /// <summary>
        /// Far slower than the growth: at 0.08 px/s an 11 px layer needs about 138 s to vanish and
        /// a 30 px drift 375 s. At 0 it stays.
        /// </summary>
        [Param("Угасание", "", 0, 1, 0.01f, "пикс/с")]
        public float pollenFade = 0.08f;

        [Group("Форма наносов", level: 2)]
        [Param("Откос наносов", "", 0.2f, 2, 0.05f)]
        public float pollenRepose = 0.7f;

        [Param("Оплывание", "", 0, 0.1f, 0.005f)]
        public float pollenSmooth = 0.04f;

        [Param("Ссып от вещей", "", 1, 40, 1, "пикс")]
        public float pollenSlide = 6f;

        /// <summary>
        /// Transparency again, so a higher value makes the drifts fainter.
        /// </summary>
        [Group("Свечение", level: 2)]
        [Param("Прозрачность наносов", "", 0, 1, 0.05f)]
        public float pollenSeeThrough = 0.2f;

        [Param("Свечение гребня", "", 0, 3, 0.05f)]
        public float pollenGlowCrest = 1f;

        [Param("Свечение у земли", "", 0, 3, 0.05f)]
        public float pollenGlowGround = 1f;

        [Param("Свечение пылинок", "", 0, 3, 0.05f)]
        public float pollenGlowGrains = 1f;

        [Group("Шаги, ветер, взрывы", level: 2)]
        [Param("Утаптывание", "", 0, 1, 0.05f)]
        public float pollenTread = 0.45f;

        [Param("Позёмка", "", 0, 30, 0.5f, "пикс/с")]
        public float pollenDrift = 3f;

        [Param("Позёмка: с ветра", "", 0, 1, 0.01f)]
        public float pollenDriftFrom = 0.08f;

        [Param("Позёмка: порыв раз в (секунд)", "", 0, 60, 1, "с")]
        public float pollenDriftPuff = 8f;

        [Param("Раздув", "", 0, 3, 0.05f)]
        public float pollenBlow = 1f;

        [Group("Красный день", level: 2)]
        [Param("Наступает за", "", 0, 120, 0.5f, "с")]
        public float redDayIn = 5f;

        [Param("Красное небо", "", 0, 1, 0.05f)]
        public float skyBlood = 0.9f;

        [Param("Красный свет", "", 0, 1, 0.05f)]
        public float pollenTint = 1f;

        /// <summary>
        /// A switch stored as a float: 1 is on and 0 is off.
        /// </summary>
        [Group("Малая пыльца в обычную кровавую ночь", level: 2)]
        [Param("Малая пыльца", "", "Выкл", "Вкл")]
        public float minorOn = 1f;

        [Param("Густота", "", 0, 30, 0.5f, "в с")]
        public float minorRate = 5f;

        [Param("Сыплется до", "", 0.1f, 1, 0.05f)]
        public float minorUntil = 0.5f;

        [Param("Яркость", "", 0, 1, 0.05f)]
        public float minorAlpha = 0.45f;

        /// <summary>
        /// Lower edge of the band where grains melt, with minorMeltHi as the upper. Falling grains
        /// start to fade at 110 px above the ground and are gone by 30 px.
        /// </summary>
        [Param("Тает над землёй от", "", 0, 200, 5, "пикс")]
        public float minorMeltLo = 30f;

        [Param("Тает над землёй до", "", 0, 300, 5, "пикс")]
        public float minorMeltHi = 110f;

        [Group("Рык павшей пещеры")]
        [Param("Тряска: сила", "", 0, 20, 0.5f, "пикс")]
        public float pollenShake = 2f;

        [Param("Тряска: срок", "", 1, 30, 0.5f, "с")]
        public float pollenShakeTime = 9f;

        /// <summary>
        /// A share of pollenShakeTime, not seconds: 0.2 of 9 s puts the strongest shaking at 1.8 s
        /// and leaves 7.2 s to die down.
        /// </summary>
        [Param("Тряска: пик", "", 0.05f, 0.95f, 0.05f)]
        public float pollenShakePeak = 0.2f;

        [Param("Тряска: частота", "", 0.2f, 3, 0.05f)]
        public float pollenShakeFreq = 1f;

        /// <summary>
        /// Relative to pollenShake: 0.8 of 2 px gives 1.6 px of vertical movement.
        /// </summary>
        [Param("Тряска: по вертикали", "", 0, 2, 0.05f)]
        public float pollenShakeVert = 0.8f;
    }
}
