/*
 * Gathers the settings of energy exchange: tank and flow, beam reach, the thrown beacon, the faint
 * hint before a beam, and the length, width and light cone of the masts. It holds only float
 * fields with defaults, and the attributes on them describe the settings rows. A row that lists
 * words instead of a range stores the index of the chosen word, from 0, so 1 means the second one.
 * Group stands on the first field of a run, so a new field belongs beside its relatives, not at
 * the end.
 */
namespace Tarnwel;

public partial class GameConfig
{
    /// <summary>The exchange of energy: the hero's tank, the beam, beacons and every energy mast.</summary>
    [Serializable]
    public class BeamCfg
    {
        [Param("Бак протагониста", "", 1, 30, 1, "г")]
        public float maxEnergy = 6f;

        /// <summary>
        /// Equals maxEnergy by default, so the hero starts with a full tank. The two are separate
        /// numbers and this row reaches 30 as well, so lowering maxEnergy alone leaves the start
        /// above the tank's size. The row carries a restart mark, as the value concerns the start
        /// of a game.
        /// </summary>
        [Param("Запас на старте", "", 0, 30, 1, "г", restart: true)]
        public float startEnergy = 6f;

        /// <summary>
        /// At 1 g/s, filling an empty 6 g tank takes 6 seconds. The row's lower end of 0.2 g/s
        /// would stretch that to 30.
        /// </summary>
        [Param("Скорость перекачки", "", 0.2f, 6, 0.1f, "г/с")]
        public float flowRate = 1f;

        [Param("Дальность луча", "", 15, 300, 5, "пикс")]
        public float range = 85f;

        /// <summary>
        /// Chooses the point from which range is measured: 0 is the tip of the mast, 1 the middle.
        /// The same 85 pixels therefore cover a different area after a change here, and range may
        /// need retuning with it.
        /// </summary>
        [Param("Замер дальности", "", "От пипки", "От середины")]
        public float rangeFrom = 0f;

        [Param("Запас на переключение", "", 0, 60, 1, "пикс")]
        public float switchMargin = 12f;

        [Param("Неуязвимость после удара", "", 0, 5, 0.1f, "с")]
        public float invulnTime = 0.2f;

        /// <summary>
        /// The default throw of 140 pixels is longer than the beam's range of 85, so a beacon can
        /// land out of the hero's reach. At 300 pixels a second the flight covers it in about 0.47
        /// s.
        /// </summary>
        [Group("Жучок")]
        [Param("Бросок жучка", "", 20, 300, 5, "пикс")]
        public float beaconThrow = 140f;

        [Param("Скорость полёта жучка", "", 30, 600, 10, "пикс/с")]
        public float beaconSpeed = 300f;

        [Group("Намёк луча",
            "Пока мачты героя и цели выдвинуты, а луч не включён, из пипок навстречу тянутся тонкие нити и тают к середине; " +
            "уходя — слетаются, сливаются посередине и рассыпаются «молекулами».")]
        [Param("Намёк луча", "", "Выкл", "Вкл")]
        public float hint = 1f;

        /// <summary>
        /// A strength between 0 and 1, with hintNight as a share for the night: 0.3 at a share of
        /// 0.5 comes to 0.15.
        /// </summary>
        [Param("Заметность", "", 0, 1, 0.01f)]
        public float hintStrength = 0.3f;

        [Param("Ночью", "", 0, 1, 0.05f, "доля")]
        public float hintNight = 0.5f;

        [Param("Длина нити", "", 0.1f, 1, 0.05f, "доля")]
        public float hintLength = 1f;

        [Param("Дыхание", "", 0, 1, 0.05f, "доля")]
        public float hintBreath = 0.7f;

        [Param("Колыхание", "", 0, 3, 0.1f, "пикс")]
        public float hintSwing = 0.7f;

        [Param("Темп", "", 0.2f, 4, 0.05f, "×")]
        public float hintTempo = 1.3f;

        /// <summary>
        /// The fields from here to hintCrumbAlpha shape how the hint leaves, while those above
        /// shape it as long as it is shown.
        /// </summary>
        [Param("Уход: время", "", 0.05f, 2, 0.01f, "с")]
        public float hintOutTime = 0.31f;

        [Param("Уход: бледнеет до", "", 0, 1, 0.05f, "доля")]
        public float hintOutAlpha = 0.75f;

        [Param("Полоска посередине", "", 0, 20, 1, "пикс")]
        public float hintMidStrip = 4f;

        [Param("Молекулы: сколько", "", 0, 30, 1)]
        public float hintCrumbs = 7f;

        [Param("Молекулы: разлёт", "", 0, 60, 1, "пикс")]
        public float hintCrumbFly = 14f;

        [Param("Молекулы: яркость", "", 0, 3, 0.05f, "×")]
        public float hintCrumbAlpha = 1f;

        /// <summary>
        /// The unit is 1/s, a rate and not a duration, so a larger number is quicker: at 3.8 a full
        /// travel of 1 takes about 0.26 s.
        /// </summary>
        [Group("Мачта: ход и вид", level: 2, parent: "Мачта")]
        [Param("Скорость антенны", "", 1, 20, 0.1f, "1/с")]
        public float antennaSpeed = 3.8f;

        [Param("Расцветка мачты", "", "Серая сталь", "Графит")]
        public float mastLook = 1f;

        [Group("Мачта героя", level: 2)]
        [Param("Мачта героя: кивок при смене цели", "", 0, 0.6f, 0.02f)]
        public float mastNodDepth = 0.6f;

        [Param("Мачта героя: длина кивка", "", 0.08f, 1, 0.02f, "с")]
        public float mastNodTime = 0.16f;

        [Param("Мачта героя: бегущие огоньки", "", "Выкл", "Вкл")]
        public float heroMastFlow = 1f;

        /// <summary>
        /// Picks which of the two width sets below counts: 0 stands for mastW1 to mastW4, in pixels
        /// of a 1080p screen, and 1 for mastWorld1 to mastWorld4, in pixels of the world. With the
        /// default of 1, it is the second set that needs tuning.
        /// </summary>
        [Group("Мачта: ширина ярусов", level: 2)]
        [Param("Мачта: мера ширины", "", "Пиксели 1080p", "Пиксели мира")]
        public float mastUnit = 1f;

        [Param("Мачта: ширина яруса 1", "", 1, 18, 1, "пикс")]
        public float mastW1 = 6f;

        [Param("Мачта: ширина яруса 2", "", 1, 18, 1, "пикс")]
        public float mastW2 = 6f;

        [Param("Мачта: ширина яруса 3", "", 1, 18, 1, "пикс")]
        public float mastW3 = 4f;

        [Param("Мачта: ширина яруса 4", "", 1, 18, 1, "пикс")]
        public float mastW4 = 1f;

        [Param("Мачта: ширина яруса 1 в мире", "", 0.05f, 6, 0.05f, "пикс")]
        public float mastWorld1 = 2f;

        [Param("Мачта: ширина яруса 2 в мире", "", 0.05f, 6, 0.05f, "пикс")]
        public float mastWorld2 = 2f;

        [Param("Мачта: ширина яруса 3 в мире", "", 0.05f, 6, 0.05f, "пикс")]
        public float mastWorld3 = 1.5f;

        [Param("Мачта: ширина яруса 4 в мире", "", 0.05f, 6, 0.05f, "пикс")]
        public float mastWorld4 = 0.75f;

        /// <summary>
        /// These lengths run from the base to the tip. The hero's row starts at 12, while the
        /// others start at 0 and move in half pixels.
        /// </summary>
        [Group("Мачты: длина антенны",
            "Длина энергетической мачты у каждого, кто говорит с героем лучом: от основания до пипки. Ярусы делятся по длине " +
            "сами.", level: 2)]
        [Param("Герой", "", 12, 80, 1, "пикс")]
        public float heroMast = 18f;

        /// <summary>
        /// This is the mast of the same beacon that beaconThrow and beaconSpeed describe; only the
        /// field names differ.
        /// </summary>
        [Param("Жучок", "", 0, 80, 0.5f, "пикс")]
        public float bugMast = 25f;

        [Param("Обломок рабочего", "", 0, 80, 0.5f, "пикс")]
        public float wreckMast = 20f;

        [Param("Ползун", "", 0, 80, 0.5f, "пикс")]
        public float crawlerMast = 20f;

        [Param("Лежачий герой", "", 0, 80, 0.5f, "пикс")]
        public float liedMast = 20f;

        [Param("Станция", "", 0, 80, 0.5f, "пикс")]
        public float stationMast = 18f;

        [Param("Пристройка завода", "", 0, 80, 0.5f, "пикс")]
        public float annexMast = 18f;

        /// <summary>
        /// The label calls this one a power bank, though the field says reactor. Search for both
        /// words when looking for its use.
        /// </summary>
        [Param("Повербанк", "", 0, 80, 0.5f, "пикс")]
        public float reactorMast = 18f;

        [Param("Верблюд", "", 0, 80, 0.5f, "пикс")]
        public float camelMast = 25f;

        [Param("Зеркало стеклодувни", "", 0, 80, 0.5f, "пикс")]
        public float glassMast = 30f;

        [Param("Стена", "", 0, 80, 0.5f, "пикс")]
        public float wallMast = 24f;

        [Param("Турель", "", 0, 80, 0.5f, "пикс")]
        public float turretMast = 16f;

        [Param("Лапа постамента", "", 0, 80, 0.5f, "пикс")]
        public float plinthArmMast = 26f;

        [Param("Улей", "", 0, 80, 0.5f, "пикс")]
        public float hiveMast = 16f;

        [Param("Карусель", "", 0, 80, 0.5f, "пикс")]
        public float carouselMast = 21f;

        [Param("Купель", "", 0, 80, 0.5f, "пикс")]
        public float smelterMast = 25f;

        [Param("Обломок Титана", "", 0, 80, 0.5f, "пикс")]
        public float titanWreckMast = 24f;

        [Param("Воевода", "", 0, 80, 0.5f, "пикс")]
        public float warlordMast = 32f;

        [Param("Приёмник аванпоста", "", 0, 80, 0.5f, "пикс")]
        public float outpostMast = 18f;

        /// <summary>
        /// The eight fields of this group have twins under heroCone, in the same order and with the
        /// same ranges. Only the defaults differ, such as a width of 75° here and 68° for the hero,
        /// so a new setting for one cone probably wants its twin.
        /// </summary>
        [Group("Световой конус мачты", level: 2)]
        [Param("Световой конус мачты", "", "Выкл", "Вкл")]
        public float mastConeOn = 1f;

        [Param("Световой конус мачты: сила", "", 0, 4, 0.05f)]
        public float mastConePower = 2f;

        [Param("Световой конус мачты днём", "", 0, 1, 0.05f, "доля")]
        public float mastConeDay = 0.75f;

        [Param("Световой конус мачты: ширина", "", 5, 170, 1, "°")]
        public float mastConeWidth = 75f;

        [Param("Световой конус мачты: мягкость края", "", 0, 1, 0.05f)]
        public float mastConeSoft = 0.85f;

        [Param("Световой конус мачты: ядро", "", 0, 2, 0.05f, "×")]
        public float mastConeCore = 1f;

        [Param("Световой конус мачты: досвет", "", 0.2f, 4, 0.05f, "×")]
        public float mastConeReach = 3f;

        [Param("Световой конус мачты: спад", "", 0, 1, 0.05f)]
        public float mastConeFade = 0.5f;

        [Group("Световой конус мачты героя", level: 2)]
        [Param("Световой конус мачты героя", "", "Выкл", "Вкл")]
        public float heroConeOn = 1f;

        [Param("Световой конус мачты героя: сила", "", 0, 4, 0.05f)]
        public float heroConePower = 2.5f;

        [Param("Световой конус мачты героя днём", "", 0, 1, 0.05f, "доля")]
        public float heroConeDay = 1f;

        [Param("Световой конус мачты героя: ширина", "", 5, 170, 1, "°")]
        public float heroConeWidth = 68f;

        [Param("Световой конус мачты героя: мягкость края", "", 0, 1, 0.05f)]
        public float heroConeSoft = 0.85f;

        [Param("Световой конус мачты героя: ядро", "", 0, 2, 0.05f, "×")]
        public float heroConeCore = 0.8f;

        [Param("Световой конус мачты героя: досвет", "", 0.2f, 4, 0.05f, "×")]
        public float heroConeReach = 1.55f;

        [Param("Световой конус мачты героя: спад", "", 0, 1, 0.05f)]
        public float heroConeFade = 0.5f;
    }
}
