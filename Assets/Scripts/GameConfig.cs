namespace Tarnwel;

/// <summary>
/// Every number of the game that can be tuned, in sections. Read the field you need from <see cref="I"/> at the moment
/// you need it, and keep no section across frames: loading replaces them all.
/// </summary>
[Serializable]
public partial class GameConfig
{
    [Section("Музыка", "Громкость и порядок музыки.", Inside = nameof(sounds))]
    public MusicCfg music = new();

    [Section("Звуки", "Громкость звуков игры и их проверка на слух.")]
    public SfxCfg sounds = new();

    [Section("Игра", "Экран, масштаб и общие переключатели игры.")]
    public GameCfg game = new();

    [Section("Кооператив", "Игра вдвоём: сложность, камеры и помощь друг другу.")]
    public CoopCfg coop = new();

    [Section("Протагонист", "Шагоход игрока: поломка, восстановление, щит и форсаж.")]
    public ProtagonistCfg protagonist = new();

    [WalkerSection]
    [Section("Шагоходы", "Ход каждого вида шагохода: скорость, разгон, повороты и накат.")]
    public WalkerSets walkers = new();

    [BiomeSection]
    [Section("Биомы", "Как машины ходят по грунту каждого биома.")]
    public GaitBiomes gaitBiomes = new();

    [Section("Луч", "Энергетический луч: запас, дальность и скорость передачи.")]
    public BeamCfg beam = new();

    [Section("Рюкзак", "Рюкзак шагохода: его запас, отдача и мачта.")]
    public PackCfg pack = new();

    [Section("Сутки и волны", "Длина суток и ночные волны тварей.")]
    public WorldCfg world = new();

    [Section("Камера", "Приближение камеры и её движение за шагоходом.")]
    public CameraCfg camera = new();

    [Section("Инспектор связей", "Что показывает инспектор связей между предметами мира.")]
    public InspectCfg inspect = new();

    [Section("Стены", "Прочность стен и цена их постройки.")]
    public WallCfg walls = new();

    [Section("Роботы", "Роботы базы: скорость, прочность и работа.")]
    public RobotCfg robots = new();

    [Section("Турель", "Турели: урон, дальность и перезарядка.")]
    public TurretCfg turret = new();

    [Section("Ресурсы", "Энергия, руда и всё, что их даёт и тратит.")]
    public ResourceCfg resources = new();

    [Section("Сложность", "Насколько сильны твари от ночи к ночи.")]
    public DifficultyCfg hardness = new();

    [Section("Твари", "Прочность, скорость, урон и ночи появления каждого вида.")]
    public EnemyCfg enemies = new();

    [Section("Пещеры", "Пещеры, из которых выходят твари: выход толпы, осада и защитники.")]
    public RiftsCfg rifts = new();

    [BiomeSection]
    [Section("На задворках", "Кто бродит по ночам вдали от базы в каждом биоме.")]
    public YardBiomes yardBiomes = new();

    [SectionTabs("Босс-Глаз", "Пустынная жижа", "Босс Островов", "Босс Зимы", "Босс Мегаполиса")]
    [Section("Боссы", "Логова боссов и сами боссы.")]
    public BossCfg bosses = new();

    [Section("Затмение", "Когда наступает затмение и как темнеет небо.", Inside = nameof(sky))]
    public EclipseCfg eclipse = new();

    [Section("Дерево", "Дерево в сердце базы: рост, трава и листва.")]
    public TreeCfg tree = new();

    [Section("Свет и дымка", "Свет суток, дымка и тени.")]
    public LightCfg light = new();

    [Section("Мир", "Размер мира и расстояния между местами.")]
    public WorldMapCfg worldMap = new();

    [Section("3D солнце", "Объёмное солнце: размер, корона и пятна.", Inside = nameof(sky))]
    public SunCfg sun = new();

    [Section("Небо", "Цвет неба, звёзды и планеты.")]
    public SkyCfg sky = new();

    [BiomeSection]
    [Section("Объёмные облака", "Облака каждого биома: сколько их, как густы и какого цвета.", Inside = nameof(sky))]
    public CloudsBiomes cloudsBiomes = new();

    [Section("Разметчик", "Как разметчик расставляет постройки и пейзаж по миру.")]
    public LayoutCfg layout = new();

    [BiomeSection]
    [Section("Погода", "Погода каждого биома: дожди, грозы, ураганы и метели.")]
    public WeatherBiomes weatherBiomes = new();

    [Section("Снег", "Снежный покров: как он ложится, тает и мнётся. Когда и сколько идёт снега, решает погода биома.")]
    public SnowCfg snow = new();

    [Section("Вода", "Вода проливов: волны, блики и отражения.")]
    public WaterCfg water = new();

    [Section("Управление", "Отклик кнопок, рычагов и касаний.")]
    public InputCfg input = new();

    [Section("Мобильная", "Размеры и места кнопок на телефоне.")]
    public MobileCfg mobile = new();

    [Section("Титан", "Титан: ход, прочность и оружие.", Inside = nameof(robots))]
    public TitanCfg titan = new();

    [Section("Колосс", "Колосс: ход, прочность и оружие.", Inside = nameof(robots))]
    public ColossusCfg colossus = new();

    [Section("Подсветки", "Подсветка предметов, с которыми можно что-то сделать.")]
    public HighlightCfg highlight = new();

    [Section("Воевода", "Паук-медуза у дальней стены (WARLORD.md): как он прибывает, где ждёт и прячется, сколько стоит и кого берёт " +
        "в поход на пещеру. Как пещера держится под огнём отряда — в «Пещерах», группа «Пещера под атакой». " +
        "Смотреть — ключ --warlord.")]
    public WarlordCfg warlord = new();

    [Section("Космос", "Всё, что не на Земле: ракета и её пуск, орбитальная платформа и воевода на ней, спуск челноком и вход " +
        "в атмосферу. Смотреть — ключи --platform, --intro, --respawn, --liftoff, --touchdown.")]
    public SpaceCfg space = new();

    [Section("Туман", "Когда ложится густой туман и насколько он высок.")]
    public FogCfg fog = new();

    [Section("Северное сияние", "Когда загорается сияние, его цвет и движение.", Inside = nameof(sky))]
    public AuroraCfg aurora = new();

    [Section("Питомцы", "Питомцы: где их найти и чем они помогают.")]
    public PetCfg pets = new();

    [Section("Достижения", "Показ полученных достижений.")]
    public AchievementCfg achievements = new();

    [Section("Тайные подсказки", "Подсказки к тайнам мира: когда и как часто.")]
    public HintCfg hints = new();

    [Section("Аванпост", "Аванпосты: их постройка, склад и порталы.")]
    public OutpostCfg outpost = new();

    [Section("Ход партии", "Что меняется от биома к биому за одну партию.")]
    public ProgressCfg progress = new();
}
