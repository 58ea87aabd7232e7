/*
 * Holds one object for each section of the game's tunable numbers, created along with the
 * configuration so that none of these fields starts out null. The attributes describe a section to
 * people: a title, a sentence on its purpose, and either a third string or Inside, which names the
 * section it belongs to. A field's name serves as a key too: Inside takes it through nameof, while
 * SettingsMenu.BAKED_ORDER lists it as plain text. After a rename the compiler reports the first
 * kind of reference but not the second, whose stale entry is passed over.
 */
namespace Tarnwel;

/// <summary>
/// Every number of the game that can be tuned, in sections. Read the field you need from <see cref="I"/> at the moment
/// you need it, and keep no section across frames: loading replaces them all.
/// </summary>
[Serializable]
public partial class GameConfig
{
    /// <summary>
    /// Music belongs to the section of sounds, so Inside stands where others give a third string.
    /// nameof yields "sounds", and a rename of that field stops the build here instead of leaving a
    /// dead name.
    /// </summary>
    [Section("Музыка", "Громкость и порядок музыки.", Inside = nameof(sounds))]
    public MusicCfg music = new();

    /// <summary>
    /// BAKED_ORDER has both "#sounds" and "sounds": the first is a page for designers, the second
    /// is this field.
    /// </summary>
    [Section("Звуки", "Громкость звуков игры и их проверка на слух.", "\uE1AB")]
    public SfxCfg sounds = new();

    /// <summary>
    /// The first section in BAKED_ORDER, though not the first here: that list has an order of its
    /// own, so moving a field doesn't change it.
    /// </summary>
    [Section("Игра", "Экран, масштаб и общие переключатели игры.", "\uE0DF")]
    public GameCfg game = new();

    [Section("Кооператив", "Игра вдвоём: сложность, камеры и помощь друг другу.", "\uE1A4")]
    public CoopCfg coop = new();

    [Section("Протагонист", "Шагоход игрока: поломка, восстановление, щит и форсаж.", "\uE19F")]
    public ProtagonistCfg protagonist = new();

    /// <summary>
    /// Speed, acceleration and turning are set here by kind of walker; what befalls the player's
    /// own, such as breakdown and shield, is in protagonist.
    /// </summary>
    [WalkerSection]
    [Section("Шагоходы", "Ход каждого вида шагохода: скорость, разгон, повороты и накат.", "\uE3B9")]
    public WalkerSets walkers = new();

    /// <summary>
    /// BiomeSection marks the sections with values by biome: this one, yardBiomes, cloudsBiomes and
    /// weatherBiomes.
    /// </summary>
    [BiomeSection]
    [Section("Биомы", "Как машины ходят по грунту каждого биома.", "\uE231")]
    public GaitBiomes gaitBiomes = new();

    [Section("Луч", "Энергетический луч: запас, дальность и скорость передачи.", "\uE1B4")]
    public BeamCfg beam = new();

    [Section("Рюкзак", "Рюкзак шагохода: его запас, отдача и мачта.", "\uE2C8")]
    public PackCfg pack = new();

    /// <summary>
    /// Lengths of day and night, and the blood nights. The size of the world is in worldMap.
    /// </summary>
    [Section("Сутки и волны", "Длина дня и ночи, табло солов и кровавые ночи.", "\uE410")]
    public WorldCfg world = new();

    [Section("Камера", "Приближение камеры и её движение за шагоходом.", "\uE064")]
    public CameraCfg camera = new();

    [Section("Инспектор связей", "Инспектор связей между предметами мира: его камера, рамка и история звуков.", "\uE125")]
    public InspectCfg inspect = new();

    [Section("Стены", "Прочность стен и цена их постройки.", "\uE581")]
    public WallCfg walls = new();

    [Section("Роботы", "Роботы базы: скорость, прочность и работа.", "\uE1BB")]
    public RobotCfg robots = new();

    [Section("Турель", "Турели: урон, дальность и перезарядка.", "\uE0AC")]
    public TurretCfg turret = new();

    [Section("Ресурсы", "Энергия, руда и всё, что их даёт и тратит.", "\uE242")]
    public ResourceCfg resources = new();

    /// <summary>
    /// Strength of the creatures in general, from night to night; the values of each kind are in
    /// enemies.
    /// </summary>
    [Section("Сложность", "Насколько сильны твари от ночи к ночи.", "\uE221")]
    public DifficultyCfg hardness = new();

    [Section("Твари", "Прочность, скорость, урон и ночи появления каждого вида.", "\uE20C")]
    public EnemyCfg enemies = new();

    /// <summary>Settings of the caves. Those of the boss called RiftBoss are in <see cref="bosses"/>.</summary>
    [Section("Пещеры", "Пещеры, из которых выходят твари: выход толпы, осада и защитники.", "\uE5C6")]
    public RiftsCfg rifts = new();

    [BiomeSection]
    [Section("На задворках", "Кто бродит по ночам вдали от базы в каждом биоме.", "\uE20E")]
    public YardBiomes yardBiomes = new();

    /// <summary>
    /// The tab titles are plain text and refer to no member, so the compiler can't tell when they
    /// no longer suit BossCfg.
    /// </summary>
    [SectionTabs("Босс-Глаз", "Пустынная жижа", "Босс Островов", "Босс Зимы", "Босс Мегаполиса")]
    [Section("Боссы", "Логова боссов и сами боссы.", "\uE1D6")]
    public BossCfg bosses = new();

    /// <summary>
    /// Sky is declared further down, which nameof allows. The sections sun, cloudsBiomes and aurora
    /// go inside it too.
    /// </summary>
    [Section("Затмение", "Когда наступает затмение и как темнеет небо.", Inside = nameof(sky))]
    public EclipseCfg eclipse = new();

    [Section("Дерево", "Дерево в сердце базы: рост, трава и листва.", "\uE2F3")]
    public TreeCfg tree = new();

    [Section("Свет и дымка", "Свет суток, дымка и тени.", "\uE178")]
    public LightCfg light = new();

    [Section("Мир", "Размер мира и расстояния между местами.", "\uE110")]
    public WorldMapCfg worldMap = new();

    [Section("3D солнце", "Объёмный свет солнца: лучи, кайма на вещах перед ним и вспышка.", Inside = nameof(sky))]
    public SunCfg sun = new();

    [Section("Небо", "Цвет неба, звёзды и планеты.", "\uE412")]
    public SkyCfg sky = new();

    [BiomeSection]
    [Section("Объёмные облака", "Облака каждого биома: сколько их, как густы и какого цвета.", Inside = nameof(sky))]
    public CloudsBiomes cloudsBiomes = new();

    [Section("Разметчик", "Как разметчик расставляет постройки и пейзаж по миру.", "\uE14B")]
    public LayoutCfg layout = new();

    [BiomeSection]
    [Section("Погода", "Погода каждого биома: дожди, грозы, ураганы и метели.", "\uE08E")]
    public WeatherBiomes weatherBiomes = new();

    [Section("Снег", "Снежный покров: как он ложится, тает и мнётся. Когда и сколько идёт снега, решает погода биома.", "\uE165")]
    public SnowCfg snow = new();

    [Section("Вода", "Вода проливов: волны, блики и отражения.", "\uE283")]
    public WaterCfg water = new();

    [Section("Управление", "Отклик стика и служебные клавиши.", "\uE284")]
    public InputCfg input = new();

    [Section("Мобильная", "Сенсорное управление и кадр на телефоне.", "\uE163")]
    public MobileCfg mobile = new();

    /// <summary>
    /// Titan and colossus are both shown under robots, yet each keeps its own object and isn't part
    /// of RobotCfg.
    /// </summary>
    [Section("Титан", "Титан: ход, прочность и оружие.", Inside = nameof(robots))]
    public TitanCfg titan = new();

    [Section("Колосс", "Колосс: толчки от шагов, лифт, пушка и буст.", Inside = nameof(robots))]
    public ColossusCfg colossus = new();

    [Section("Подсветки", "Подсветка предметов, с которыми можно что-то сделать.", "\uE0F4")]
    public HighlightCfg highlight = new();

    /// <summary>
    /// The text points to a group of the section rifts by its Russian titles, so it has to be
    /// changed by hand when those change. Parts joined with + are still a constant, as an attribute
    /// requires.
    /// </summary>
    [Section("Воевода", "Паук-медуза у дальней стены: как он прибывает, где ждёт и прячется, сколько стоит и кого берёт " +
        "в поход на пещеру. Как пещера держится под огнём отряда — в «Пещерах», группа «Пещера под атакой». " +
        "Смотреть — ключ --warlord.", "\uE2B4")]
    public WarlordCfg warlord = new();

    /// <summary>
    /// The warlord's time on the orbital platform is set here, the rest of him in warlord.
    /// </summary>
    [Section("Космос", "Всё, что не на Земле: ракета и её пуск, орбитальная платформа и воевода на ней, спуск челноком и вход " +
        "в атмосферу. Смотреть — ключи --platform, --intro, --respawn, --liftoff, --touchdown.", "\uE286")]
    public SpaceCfg space = new();

    [Section("Туман", "Когда ложится густой туман и насколько он высок.", "\uE214")]
    public FogCfg fog = new();

    [Section("Северное сияние", "Когда загорается сияние, его цвет и движение.", Inside = nameof(sky))]
    public AuroraCfg aurora = new();

    [Section("Питомцы", "Питомцы: как они ходят за хозяином, что умеет каждый и сколько он стоит.", "\uE4F5")]
    public PetCfg pets = new();

    [Section("Достижения", "Показ полученных достижений.", "\uE373")]
    public AchievementCfg achievements = new();

    [Section("Тайные подсказки", "Голограммы для игрока, который застрял или не освоил управление: когда и как часто.", "\uE1C2")]
    public HintCfg hints = new();

    [Section("Аванпост", "Аванпосты: их постройка, склад и порталы.", "\uE404")]
    public OutpostCfg outpost = new();

    /// <summary>
    /// Covers changes from biome to biome over one playthrough, but has no BiomeSection, unlike the
    /// sections with values for each biome.
    /// </summary>
    [Section("Ход партии", "Что меняется от биома к биому за одну партию.", "\uE298")]
    public ProgressCfg progress = new();
}
