/*
 * Gathers the settings for launch, flight, the orbital platform, re-entry and respawning, along
 * with the biome hologram and the blight wave. Unlike the neighbouring sections this is a
 * top-level class, so it is named SpaceCfg and not GameConfig.SpaceCfg. It holds data only;
 * several groups describe stages of one sequence through separate delays, durations and
 * thresholds, and must be tuned as a set.
 */
namespace Tarnwel;

/// <summary>All that happens off the ground: the rocket, the orbital platform, and the way down.</summary>
[Serializable]
public class SpaceCfg
{
    /// <summary>
    /// Time to fill the launch ring, paired with launchDrain. Filling takes 3 s and draining 0.7 s,
    /// so letting go loses progress over four times faster than holding gains it.
    /// </summary>
    [Group("Пуск ракеты")]
    [Param("Налив кольца пуска", "", 0.5f, 6, 0.1f, "с")]
    public float launchFill = 3f;

    [Param("Откат кольца пуска", "", 0.1f, 4, 0.1f, "с")]
    public float launchDrain = 0.7f;

    [Param("Огни лифта: зовут с", "", 0, 300, 5, "пикс")]
    public float liftInvite = 100f;

    /// <summary>
    /// The Mirror attribute also ties this setting to the "coop" key under its own label. There is
    /// still one value, so a change made in either place affects the same field.
    /// </summary>
    [Mirror("coop", "Вдвоём"), Param("Лифт: ждёт второго с", "", 0, 600, 10, "пикс")]
    public float liftFetch = 100f;

    [Group("Пламя ракеты")]
    [Param("Средний: длина", "", 0.2f, 2, 0.05f, "×")]
    public float flameMidLength = 1f;

    [Param("Средний: густота", "", 0.2f, 2, 0.05f, "×")]
    public float flameMidRate = 1f;

    [Param("Боковые: длина", "", 0.2f, 2, 0.05f, "×")]
    public float flameSideLength = 0.4f;

    [Param("Боковые: густота", "", 0.2f, 2, 0.05f, "×")]
    public float flameSideRate = 0.7f;

    /// <summary>
    /// Height where rain starts thinning; rainGone marks where it ends. The defaults leave a 750 px
    /// transition. Keep this lower than rainGone, or a fade computed from their difference would
    /// divide by zero or run backwards.
    /// </summary>
    [Group("Дождь в полёте")]
    [Param("Дождь: начинает редеть с", "", 0, 3000, 50, "пикс")]
    public float rainFadeFrom = 250f;

    [Param("Дождь: пропал на", "", 0, 4000, 50, "пикс")]
    public float rainGone = 1000f;

    [Group("Парад на старте")]
    [Param("Парад: сбор с", "", 0, 2000, 10, "пикс")]
    public float paradeReach = 600f;

    [Param("Парад: отступ от ракеты", "", 40, 800, 5, "пикс")]
    public float paradeNear = 100f;

    [Param("Парад: ширина толпы", "", 0, 400, 5, "пикс")]
    public float paradeSpread = 110f;

    /// <summary>
    /// This literal becomes the float just below 0.2f, so an equality test against 0.2f is false.
    /// </summary>
    [Group("Вход в атмосферу")]
    [Param("Невидимые полосы: скорость", "", 0.01f, 1, 0.01f, "доля")]
    public float shaftSpeed = 0.19999999f;

    [Param("Невидимые лучи: с высоты", "", 0, 9000, 100, "пикс")]
    public float rayFrom = 7500f;

    [Param("Тормозные струи: за", "", 0.5f, 15, 0.1f, "с")]
    public float brakeBefore = 1.5f;

    [Param("Горение: продолжительность", "", 2, 20, 0.5f, "с")]
    public float burnTime = 8f;

    [Param("Полосы скорости: задержка", "", 0, 10, 0.1f, "с")]
    public float streakDelay = 5f;

    /// <summary>
    /// A delay in seconds, while shellOn is a heat level: the shell's start involves both time and
    /// heat. Adding the 2.2 s of shellGrow to 3.5 gives 5.7 s, inside the 8 s burnTime.
    /// </summary>
    [Param("Оболочка: задержка", "", 0, 10, 0.1f, "с")]
    public float shellDelay = 3.5f;

    [Param("Оболочка: зарождается при накале", "", 0.05f, 1, 0.05f, "доля")]
    public float shellOn = 0.45f;

    [Param("Оболочка: рост от носа", "", 0.3f, 6, 0.1f, "с")]
    public float shellGrow = 2.2f;

    /// <summary>
    /// A heat level on the same scale as shellOn. The similarly named shellGone is the length of
    /// the retreat in seconds.
    /// </summary>
    [Param("Оболочка: гаснет при накале", "", 0.1f, 1, 0.05f, "доля")]
    public float shellGoneAt = 0.85f;

    [Param("Оболочка: уход от носа", "", 0.3f, 6, 0.1f, "с")]
    public float shellGone = 2f;

    [Group("Воевода на платформе")]
    [Param("Лента воевод: выпуск, когда космонавт ближе", "", 10, 600, 5, "пикс")]
    public float beltNear = 90f;

    /// <summary>
    /// The near distance must stay below lurkAway. At 36 and 120 px there are 84 px between
    /// creeping up and backing off, so the two behaviours remain distinct.
    /// </summary>
    [Param("Подкрадывается на", "", 10, 200, 2, "пикс")]
    public float lurkNear = 36f;

    [Param("Отходит на", "", 20, 400, 5, "пикс")]
    public float lurkAway = 120f;

    [Param("Замечает взгляд", "", 50, 1000, 10, "пикс")]
    public float lurkSight = 420f;

    /// <summary>
    /// Shortest reaction time, with lurkReactMax as the longest. Equal values give a fixed delay;
    /// keep this one from exceeding the other.
    /// </summary>
    [Param("Реагирует через: от", "", 0, 3, 0.05f, "с")]
    public float lurkReactMin = 0.05f;

    [Param("Реагирует через: до", "", 0, 3, 0.05f, "с")]
    public float lurkReactMax = 0.1f;

    [Group("Космонавты на палубе")]
    [Param("Зазор у края", "", 0, 20, 0.5f, "пикс")]
    public float edgeGap = 1f;

    [Group("Воевода за челноком")]
    [Param("Падает за челноком: дальше", "", 0, 400, 5, "пикс")]
    public float followLand = 75f;

    [Param("Падает за челноком: через", "", 0, 10, 0.1f, "с")]
    public float followDelay = 5f;

    /// <summary>
    /// Counted back from morning: 20 starts the descent 20 s before it, and 0 places it at morning
    /// itself.
    /// </summary>
    [Group("Возрождение")]
    [Param("Спуск после гибели: до утра", "", 0, 120, 1, "с")]
    public float respawnLead = 20f;

    [Group("Голограмма биомов")]
    [Param("Высота атмосферы голограммы", "", 4, 40, 1, "пикс")]
    public float holoAtmoHeight = 19f;

    [Param("Спад до прозрачности", "", 0.3f, 4, 0.05f)]
    public float holoAtmoFall = 1.5f;

    [Param("Зазор над воеводой", "", 0, 60, 1, "пикс")]
    public float holoTopGap = 4f;

    [Param("Масштаб кадра на голограмме", "", 0.5f, 1, 0.01f)]
    public float holoViewScale = 0.9f;

    [Group("Экранчик загрузки")]
    [Param("Экранчик: весь ход", "", 1, 20, 0.25f, "с")]
    public float loaderTime = 7f;

    /// <summary>
    /// Signed offset, with a range that runs from -150 to 40.
    /// </summary>
    [Group("Волна порчи")]
    [Param("Вертикальное положение волн", "", -150, 40, 1, "пикс")]
    public float blightLift = -40f;

    [Param("Густота лент", "", 0.2f, 2, 0.05f)]
    public float blightDensity = 0.3f;

    [Param("Толщина ленты", "", 0.3f, 4, 0.05f)]
    public float blightThickness = 2f;

    [Param("Скорость движения ленты", "", 0, 4, 0.05f)]
    public float blightWaveSpeed = 0.5f;

    [Param("Скорость частиц в ленте", "", 0, 4, 0.05f)]
    public float blightMoteSpeed = 0.5f;

    [Param("Дымка", "", 0, 1.5f, 0.05f)]
    public float blightSmoke = 0.3f;

    /// <summary>
    /// Zero by default, as is blightAurora, so the wave starts with no strength in either effect.
    /// </summary>
    [Param("Свечение волны", "", 0, 2, 0.05f)]
    public float blightGlow = 0f;

    [Param("Сияние", "", 0, 2, 0.05f)]
    public float blightAurora = 0f;

    [Param("Высота сияния волны", "", 20, 400, 5, "пикс")]
    public float blightAuroraHeight = 45f;

    [Group("Цвета", level: 2)]
    [Param("Дымка: розовая", "", color: true)]
    public float blightSmokePink = 0xFF8CC8;

    /// <summary>
    /// The default unpacks to red 101, green 70, blue 92, a dark muted purple rather than white.
    /// Judge it by the value, not the name.
    /// </summary>
    [Param("Дымка: белая", "", color: true)]
    public float blightSmokeWhite = 0x65465C;
}
