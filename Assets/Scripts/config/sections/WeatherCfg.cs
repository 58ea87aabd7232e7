/*
 * Holds the numbers that decide which weather a biome gets, how long it lasts, what it affects and
 * how it is drawn. WeatherBiomes makes one object per biome: the initializers here are the
 * defaults, and a biome overrides just what sets it apart. The groups up to the calm belong to the
 * single biome, while those marked Shared, from the effects down to the sand, hold for all biomes
 * alike, and no biome overrides them. Chances and shares run from 0 to 1 unless a unit says
 * otherwise.
 */
namespace Tarnwel;

public partial class GameConfig
{
    /// <summary>A biome's weather: what a day may bring, what it does, and how it looks.</summary>
    [Serializable]
    public class WeatherCfg
    {
        [Group("Жребий сола")]
        [Param("Облачность за сол", "", 0, 1, 0.05f)]
        public float overcastChance = 0.55f;

        /// <summary>
        /// The first sol on which clouds may come. The range starts at 1, so the default means no
        /// wait; the other "FromSol" fields work the same way.
        /// </summary>
        [Param("Облачность с сола", "", 1, 30, 1, "сол")]
        public float overcastFromSol = 1f;

        [Param("Сила облачности", "", 0, 1, 0.05f)]
        public float cloudPower = 1f;

        [Param("Дождь за сол", "", 0, 1, 0.05f)]
        public float rainChance = 0.5f;

        [Param("Дождь с сола", "", 1, 30, 1, "сол")]
        public float rainFromSol = 3f;

        /// <summary>
        /// A share of the rains, not of the sols: with rainChance at 0.5, acid rain falls on 0.5 ×
        /// 0.3 = 0.15 of the sols. Raising rainChance therefore brings more acid too.
        /// </summary>
        [Param("Едких дождей", "", 0, 1, 0.05f)]
        public float acidChance = 0.3f;

        [Param("Гроза среди дождей", "", 0, 1, 0.05f)]
        public float stormChance = 0.2f;

        /// <summary>
        /// Thunderstorms are drawn from among the rains, so a value below rainFromSol (3) brings
        /// none any sooner.
        /// </summary>
        [Param("Гроза с сола", "", 1, 30, 1, "сол")]
        public float stormFromSol = 4f;

        /// <summary>
        /// A period, not a chance: a larger number makes hurricanes rarer. 0 is no period but means
        /// none, as in winter, which has blizzards in their place.
        /// </summary>
        [Param("Ураган раз в (суток)", "", 0, 60, 1, "сут")]
        public float hurricaneEvery = 20f;

        [Param("Ураган с сола", "", 1, 30, 1, "сол")]
        public float hurricaneFromSol = 5f;

        /// <summary>
        /// A switch stored as a number, 0 for off and 1 for on, which is the order of the two
        /// strings. The desert turns it on, since its rainChance is 0.
        /// </summary>
        [Param("Затмение: ураган вместо дождя", "", "Выкл", "Вкл")]
        public float eclipseStorm = 0f;

        [Group("Сроки и нрав")]
        [Param("Набег туч", "", 5, 180, 5, "с")]
        public float cloudTime = 40f;

        [Param("Разгон спокойного дождя", "", 2, 180, 2, "с")]
        public float rainRamp = 45f;

        [Param("Резких дождей", "", 0, 1, 0.05f)]
        public float rainSharp = 0.2f;

        /// <summary>
        /// The lower end of a pair with rainMax. Both have the same range, so whoever tunes them
        /// has to keep this one at or below the other; the same goes for the other pairs of Min and
        /// Max.
        /// </summary>
        [Param("Дождь, от", "", 10, 600, 5, "с")]
        public float rainMin = 60f;

        [Param("Дождь, до", "", 10, 600, 5, "с")]
        public float rainMax = 150f;

        [Param("Длительность урагана", "", 15, 300, 5, "с")]
        public float hurricaneTime = 75f;

        [Group("Молния")]
        [Param("Гроза в ураган", "", "Выкл", "Вкл")]
        public float hurricaneStorm = 1f;

        [Param("Пауза между молниями, от", "", 1, 60, 0.5f, "с")]
        public float lightningGapMin = 3f;

        [Param("Пауза между молниями, до", "", 1, 120, 1, "с")]
        public float lightningGapMax = 15f;

        [Param("Удар молнии", "", 0, 12, 1, "г")]
        public float strikeEnergy = 3f;

        /// <summary>
        /// In percent, unlike the chances above: 30 here is what 0.3 would be there.
        /// </summary>
        [Param("Молния в героя", "", 0, 100, 1, "%")]
        public float heroStrike = 30f;

        [Param("Молния рядом: урон колбе", "", 0, 25, 0.5f, "ед.")]
        public float boltDomeDamage = 3f;

        [Param("Гроза: урон колбе", "", 0, 25, 0.5f, "ед.")]
        public float stormDomeDamage = 1f;

        /// <summary>
        /// OnlyIn takes a biome's key, the name of its field in WeatherBiomes. Snow, blizzards and
        /// diamond dust default to 0, so they stay off until the winter biome sets them.
        /// </summary>
        [Group("Снег")]
        [OnlyIn("winter"), Param("Снег вместо дождя", "", "Выкл", "Вкл")]
        public float snowInstead = 0f;

        [OnlyIn("winter"), Param("Метель раз в (суток)", "", 0, 60, 1, "сут")]
        public float blizzardEvery = 0f;

        [OnlyIn("winter"), Param("Метель с сола", "", 1, 30, 1, "сол")]
        public float blizzardFromSol = 2f;

        [OnlyIn("winter"), Param("Длительность метели", "", 15, 400, 5, "с")]
        public float blizzardTime = 90f;

        [OnlyIn("winter"), Param("Ветер в метель", "", 0, 1, 0.05f)]
        public float blizzardWind = 0.9f;

        [OnlyIn("winter"), Param("Алмазная пыль за сол", "", 0, 1, 0.05f)]
        public float diamondChance = 0f;

        /// <summary>
        /// Off by default, like the blizzards; the islands set 3, which gives a calm of 180 s once
        /// in three days.
        /// </summary>
        [Group("Штиль")]
        [OnlyIn("islands"), Param("Штиль раз в (суток)", "", 0, 30, 0.5f, "сут")]
        public float lullEvery = 0f;

        [OnlyIn("islands"), Param("Штиль: длится (секунд)", "", 10, 900, 10, "с")]
        public float lullTime = 180f;

        [OnlyIn("islands"), Param("Марево в штиль", "", 0, 1, 0.05f)]
        public float calmHaze = 0.35f;

        [OnlyIn("islands"), Param("Марево в штиль: молочность", "", 0, 1, 0.05f)]
        public float calmMilk = 0.45f;

        /// <summary>
        /// From here on a value is common to all biomes, so tuning it for one changes the others
        /// too.
        /// </summary>
        [Group("На что влияет"), Shared]
        [Param("Срез панелей тучами", "", 0, 1, 0.05f)]
        public float cloudCut = 0.6f;

        [Param("Раскопка по мокрому", "", 1, 4, 0.1f, "×")]
        public float rainDig = 3f;

        [Param("Дымка от дождя", "", 0, 1, 0.05f)]
        public float rainHaze = 0.45f;

        [Param("Ветер в ураган", "", 0, 1, 0.05f)]
        public float hurricaneWind = 0.9f;

        [Param("Скорость в ураган", "", 0.2f, 1, 0.05f, "×")]
        public float hurricaneSpeed = 0.7f;

        /// <summary>
        /// Factors for going with and against the wind, where 1 changes nothing. This range starts
        /// at 1 and that of hurricaneHead ends there, so a tail wind can't slow anyone down and a
        /// head wind can't speed anyone up.
        /// </summary>
        [Param("Ураган: по ветру", "", 1, 2, 0.05f, "×")]
        public float hurricaneTail = 1.3f;

        [Param("Ураган: против ветра", "", 0.2f, 1, 0.05f, "×")]
        public float hurricaneHead = 0.7f;

        [Param("Ремонтников у колбы в ураган", "", 0, 4, 1, "шт")]
        public float hurricaneMenders = 1f;

        [Param("Кислотный дождь: урон колбе", "", 0, 25, 0.5f, "ед.")]
        public float acidDomeDamage = 1f;

        /// <summary>
        /// Three layers make the depth: nearer drops are sparser, longer, faster and more tilted.
        /// Length and speed grow nearly in step, so a drop passes its own length in about 0.05 s in
        /// each layer (12/240, 22/420, 38/680). Change one and the layers drift apart.
        /// </summary>
        [Group("Капли"), Shared]
        [Param("Густота: дальние", "", 0, 1, 0.05f)]
        public float dropDensFar = 0.9f;

        [Param("Густота: средние", "", 0, 1, 0.05f)]
        public float dropDensMid = 0.7f;

        [Param("Густота: ближние", "", 0, 1, 0.05f)]
        public float dropDensNear = 0.55f;

        [Param("Длина: дальние", "", 2, 60, 1, "пикс")]
        public float dropLenFar = 12f;

        [Param("Длина: средние", "", 2, 60, 1, "пикс")]
        public float dropLenMid = 22f;

        [Param("Длина: ближние", "", 2, 60, 1, "пикс")]
        public float dropLenNear = 38f;

        [Param("Скорость: дальние", "", 40, 900, 10, "пикс/с")]
        public float dropSpeedFar = 240f;

        [Param("Скорость: средние", "", 40, 900, 10, "пикс/с")]
        public float dropSpeedMid = 420f;

        [Param("Скорость: ближние", "", 40, 900, 10, "пикс/с")]
        public float dropSpeedNear = 680f;

        [Param("Наклон: дальние", "", 0, 1.2f, 0.05f)]
        public float dropTiltFar = 0.3f;

        [Param("Наклон: средние", "", 0, 1.2f, 0.05f)]
        public float dropTiltMid = 0.45f;

        [Param("Наклон: ближние", "", 0, 1.2f, 0.05f)]
        public float dropTiltNear = 0.6f;

        [Param("Толщина капли", "", 1, 4, 1, "пикс")]
        public float dropWide = 1f;

        [Param("Яркость ночью", "", 0, 1, 0.05f)]
        public float dropNight = 0.55f;

        [Param("Прибавка от огней", "", 0, 4, 0.1f)]
        public float dropLamp = 1.1f;

        [Param("Свечение едкого", "", 0, 1, 0.05f)]
        public float dropGlow = 0.22f;

        [Param("Подсветка в молнию", "", 0, 4, 0.1f)]
        public float dropFlash = 1.2f;

        /// <summary>
        /// A threshold of dust, half that of twisterFrom (0.6), so a storm that thickens brings
        /// murk before it brings twisters.
        /// </summary>
        [Group("Мгла в бурю"), Shared]
        [Param("Мгла: с пыли", "", 0, 1, 0.05f)]
        public float murkFrom = 0.3f;

        [Param("Мгла: пауза, от", "", 0, 60, 0.5f, "с")]
        public float murkGapMin = 2f;

        [Param("Мгла: пауза, до", "", 0, 120, 1, "с")]
        public float murkGapMax = 6f;

        /// <summary>
        /// Waves alternate with the pauses above. With the defaults murk fills from 10/(10 + 6),
        /// about 62 % of the time, to 24/(24 + 2), about 92 %.
        /// </summary>
        [Param("Мгла: волна, от", "", 0.5f, 60, 0.5f, "с")]
        public float murkLenMin = 10f;

        [Param("Мгла: волна, до", "", 0.5f, 60, 0.5f, "с")]
        public float murkLenMax = 24f;

        /// <summary>
        /// The part of a wave in which it rolls in: 3.5 s of a 10 s wave. The range stops short of
        /// 0 and 1, which leaves some time for both the rise and the rest.
        /// </summary>
        [Param("Мгла: накат", "", 0.05f, 0.95f, 0.05f)]
        public float murkRise = 0.35f;

        /// <summary>
        /// Only the lower end can be tuned; there is no matching field for the upper one.
        /// </summary>
        [Param("Мгла: сила, от", "", 0, 1, 0.05f)]
        public float murkPeakMin = 0.75f;

        [Param("Мгла: у земли", "", 0, 3, 0.1f, "×")]
        public float murkVeil = 1.2f;

        [Param("Пелена поверх экрана: плотность", "", 0, 1, 0.05f)]
        public float murkNear = 0.85f;

        [Param("Мгла: полосы", "", 0, 1, 0.05f)]
        public float murkStreaks = 0.8f;

        [Param("Пелена поверх экрана: клочья", "", 0, 1, 0.05f)]
        public float murkSheets = 0.5f;

        /// <summary>
        /// The veil that stays between waves, so the screen doesn't clear fully in a pause unless
        /// this is 0.
        /// </summary>
        [Param("Пелена поверх экрана: без волны", "", 0, 1, 0.05f)]
        public float murkBase = 0.4f;

        [Param("Размытие: сила", "", 0, 8, 0.25f, "пикс")]
        public float murkBlur = 3f;

        [Param("Размытие: пробег", "", 0.3f, 8, 0.1f, "с")]
        public float murkBlurCross = 1.8f;

        [Param("Размытие: пауза", "", 0.5f, 30, 0.5f, "с")]
        public float murkBlurEvery = 4f;

        [Param("Пелена поверх экрана: размер клочьев", "", 40, 600, 10, "пикс")]
        public float murkScale = 170f;

        [Group("Смерчи"), Shared]
        [Param("Смерчи: с пыли", "", 0, 1, 0.05f)]
        public float twisterFrom = 0.6f;

        [Param("Дальний смерч: пауза, от", "", 5, 300, 1, "с")]
        public float twisterFarMin = 20f;

        [Param("Дальний смерч: пауза, до", "", 5, 600, 1, "с")]
        public float twisterFarMax = 50f;

        [Param("Дальний смерч: ширина", "", 2, 60, 1, "пикс")]
        public float twisterFarWide = 7f;

        [Param("Дальний смерч: плотность", "", 0.1f, 1, 0.05f)]
        public float twisterFarCover = 0.8f;

        [Param("Близкий смерч: пауза, от", "", 5, 600, 1, "с")]
        public float twisterNearMin = 60f;

        [Param("Близкий смерч: пауза, до", "", 5, 1200, 1, "с")]
        public float twisterNearMax = 150f;

        /// <summary>
        /// Ten times as wide as a far twister. At 40 px/s it needs 1.75 s to move by its own width.
        /// </summary>
        [Param("Близкий смерч: ширина", "", 8, 200, 1, "пикс")]
        public float twisterNearWide = 70f;

        [Param("Близкий смерч: ход", "", 5, 300, 1, "пикс/с")]
        public float twisterNearSpeed = 40f;

        [Param("Смерч: подскок", "", 0, 40, 1, "пикс")]
        public float twisterHop = 14f;

        [Param("Смерч: время подскока", "", 0.1f, 2, 0.05f, "с")]
        public float twisterHopTime = 0.5f;

        [Param("Близкий смерч: брызги", "", 0, 1000, 10, "в с")]
        public float twisterSpray = 260f;

        [Group("Сухие разряды и наносы"), Shared]
        [Param("Разряды: пауза, от", "", 0.5f, 120, 0.5f, "с")]
        public float sparkMin = 4f;

        [Param("Разряды: пауза, до", "", 1, 240, 0.5f, "с")]
        public float sparkMax = 14f;

        [Param("Разряды: подсветка", "", 0, 2, 0.05f)]
        public float sparkGlow = 1f;

        [Param("Нанос: высота", "", 0, 30, 1, "пикс")]
        public float driftHeight = 8f;

        /// <summary>
        /// Seconds to grow: at 8 px in 60 s, a drift gains a pixel every 7.5 s.
        /// </summary>
        [Param("Нанос: рост", "", 5, 600, 5, "с")]
        public float driftGrow = 60f;

        [Group("Песок сечёт"), Shared]
        [Param("Песок: густота", "", 0, 1, 0.05f)]
        public float sandDensity = 0.45f;

        [Param("Песок: скорость", "", 50, 2000, 10, "пикс/с")]
        public float sandSpeed = 620f;

        [Param("Песок: яркость", "", 0, 1, 0.05f)]
        public float sandBright = 0.7f;

        /// <summary>
        /// An upper limit, so other streaks are shorter. At 620 px/s the longest one passes its own
        /// length in about 0.15 s.
        /// </summary>
        [Param("Песок: самые длинные", "", 4, 120, 1, "пикс")]
        public float sandLong = 90f;

        [Param("Песок: толщина", "", 0.3f, 4, 0.1f, "пикс")]
        public float sandThick = 1.1f;
    }
}
