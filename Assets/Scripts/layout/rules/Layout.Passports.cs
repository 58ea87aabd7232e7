namespace Tarnwel;

public static partial class Layout
{
    /// <summary>A turret's place in front of its wall, where no thing stands until the turret comes.</summary>
    [Lasting(Because.CATALOG)] public static readonly Passport TurretStop = Key("стоянка турели", 0, 124);

    /// <summary>
    /// What the planner knows of each class of things, by the name of the class. Key things must be seen, loose ones only keep
    /// their ground, and the others don't count. The numbers are pixels: half the thing's width and its height; for Loose the
    /// height alone. A larger picture counts instead. Some things have a width in KeyWindows.EntityWindow, which comes first.
    /// True marks a building, behind which no props may stand.
    /// </summary>
    [Lasting(Because.CATALOG)]
    public static readonly Dictionary<string, Passport> Passports = new()
    {
        ["Hq"] =               Key("главная база", 0, 216, true),
        ["Annex"] =            Key("пристройка", 0, 46, true),
        ["DayBoard"] =         Key("табло солов", 0, 108, true),
        ["Factory"] =          Key("завод", 0, 168, true),
        ["Conveyor"] =         Key("конвейер", 0, 68, true),
        ["ChargeStation"] =    Key("станция", 0, 108, true),
        ["Reactor"] =          Key("банк: Повербанк", 42, 80, true),
        ["Caravan"] =          Key("банк: караван", 0, 48),
        ["Hive"] =             Key("улей (фабрика обтекателя)", 170, 141, true),
        ["Centrifuge"] =       Key("карусель (фабрика кабины)", 190, 204, true),
        ["Smelter"] =          Key("купель (фабрика двигателя)", 250, 198, true),
        ["LaunchTower"] =      Key("пусковая вышка", 168, 321, true),
        ["TitanWreckPart"] =   Key("обломок Титана", 0, 48),
        ["Wall"] =             Key("стена", 12, 64),
        ["Turret"] =           Key("турель", 0, 124),
        ["Cave"] =             Key("пещера", 0, 90),
        ["RiftBoss"] =         Key("Босс-Глаз", 0, 360),
        ["SaltRock"] =         Key("Пустынная жижа", 0, 250),
        ["Plinth"] =           Key("постамент", 0, 240),
        ["TurretOrb"] =        Key("шар", 31, 32),
        ["TurretLab"] =        Key("лаборатория", 0, 60, true),
        ["TurretPart"] =       Key("деталь турели", 0, 20),
        ["Cocoon"] =           Key("кокон", 0, 64),
        ["Satellite"] =        Key("спутник", 0, 48),
        ["AcidPlant"] =        Key("кислотный плод", 24, 48),
        ["HeroScrap"] =        Key("останки героя", 0, 30),
        ["DuneTrap"] =         Key("бархан питомца", 60, 165),
        ["OutpostDepot"] =     Key("склад запчастей аванпоста", 80, 106, true),
        ["PetLab"] =           Key("лаборатория питомцев", 0, 152, true),
        ["SandOracle"] =       Key("Песочный оракул", 144, SandOracle.Height, true),

        ["OreNode"] =          Loose("залежь железа", 30),
        ["IronPile"] =         Loose("большая куча железа", 36),
        ["Rock"] =             Loose("жила кристалла", 34),
        ["Wreck"] =            Loose("обломок", 28),
        ["Weed"] =             Loose("заражённый сорняк", 64),
        ["Den"] =              new("нора", Role.Loose, Den.Half, Den.Tall, Building: false),
        ["PackWorkshop"] =     Loose("мастерская рюкзаков", 140, true),

        ["Camel"] =            Skip("верблюд каравана"),
        ["GlassMirror"] =      Skip("зеркало стеклодувни"),
        ["Oasis"] =            Skip("оазис каравана"),
        ["HivePay"] =          Skip("плата у ворот фабрики ракеты"),
        ["TitanInstitute"] =   Skip("институт робототехники"),
        ["CaveSign"] =         Skip("знак за пещерой"),
        ["WeedPlot"] =         Skip("место сорняка"),
        ["Outpost"] =          Skip("аванпост"),
        ["OutpostReceiver"] =  Skip("приёмник аванпоста"),
        ["Protagonist"] =      Skip("герой"),
        ["Astronaut"] =        Skip("космонавт"),
        ["TitanPilot"] =       Skip("Титан как тело игрока"),
        ["ColossusPilot"] =    Skip("Колосс как тело игрока"),
        ["HeroWreckMast"] =    Skip("мачта у развалин героя"),
        ["Robot"] =            Skip("робот"),
        ["Pet"] =              Skip("питомец: ходит за хозяином"),
        ["TwinCouriers"] =     Skip("близнецы: роятся над ловушкой питомца и уносят его"),
        ["Warlord"] =          Skip("воевода"),
        ["Crawler"] =          Skip("обломок военного"),
        ["Enemy"] =            Skip("тварь"),
        ["Grazer"] =           Skip("зверь"),
        ["Drone"] =            Skip("дрон"),
        ["ParadeDrone"] =      Skip("дрон парада"),
        ["OreShard"] =         Skip("кусок железа"),
        ["LostPlanks"] =       Skip("потерянные планки памяти"),
        ["LeechSquash"] =      Skip("раздавленная пиявка"),
        ["SandFleaSquash"] =   Skip("раздавленная блоха"),
        ["AcidSplat"] =        Skip("раздавленный кислотный плод"),
        ["PlinthArm"] =        Skip("рука постамента"),
        ["ReactorPort"] =      Skip("приставка реактора"),
    };

    [Lasting(Because.ONCE)] static readonly HashSet<string> reported = [];

    public static Passport Key(string title, float half, float height, bool building = false) =>
        new(title, Role.Key, half, height, building);
    public static Passport Loose(string title, float height, bool building = false) =>
        new(title, Role.Loose, 0, height, building);
    public static Passport Skip(string title) => new(title, Role.Skip, 0, 0, Building: false);

    /// <summary>The passport of a class or of its nearest base class that has one; null if none has.</summary>
    public static Passport Find(Type type)
    {
        for (; type != null && type != typeof(Component); type = type.BaseType)
            if (Find(type.Name) is { } passport) return passport;
        return null;
    }

    public static Passport Find(string type) => Passports.GetValueOrDefault(type);

    /// <summary>Complains once about a class that nobody has told the planner of.</summary>
    public static void Unknown(Type type)
    {
        if (reported.Add(type.Name))
            Log.Error($"Разметчик: у вещи «{type.Name}» нет паспорта. Впиши её строкой в Layout.Passports (LAYOUT.md): " +
                "ключевая ли она, какой ширины след, до какой высоты окно.");
    }
}
