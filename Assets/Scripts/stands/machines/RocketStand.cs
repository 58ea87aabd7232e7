namespace Tarnwel;

/// <summary>
/// The test stand for the rocket: the headquarters with its heavy drone, the launch tower, and the three workshops whose parts
/// are put together there.
/// </summary>
public sealed partial class RocketStand : TestStand
{
    /// <summary>X of the hero, of the launch tower and of the workshops.</summary>
    const float HERO_AT = 240, TOWER_AT = 520, HIVE_AT = 1160, CAROUSEL_AT = 1580, SMELTER_AT = 2260;

    /// <summary>Repairmen who wait at the carousel when the stand opens there.</summary>
    const int CAROUSEL_FIXERS = 2;

    // Sorting orders, from the back to the front.
    const int ARMS_BACK = 4790, TOWER = 4791, HQ = 4792, ROCKET = 4793, CLAMPS = 4796, ARMS = 4797, PART = 4798, CARGO = 4799;
    const int JETS = 4800, DRONE = 4810, PAD_CLAMP = 4813;

    /// <summary>Parts of the rocket that stand there from the start. The drone can land beside them, but not fetch them.</summary>
    static readonly (string Sheet, string Name, float X)[] PARTS = [("starship_eng", "двигатели", 1900)];

    /// <summary>Whether the stand opens at the carousel.</summary>
    [Lasting(Because.LAUNCH_KEY)] public static bool AtCarousel;

    HeavyDrone heavy;
    Hive hive;
    Centrifuge carousel;
    Smelter smelter;
    RocketAssembly assembly;

    public override void Init(World world)
    {
        base.Init(world);
        BuildPanel();
    }

    protected override void SetUp()
    {
        Put("hq", 0, HQ);
        Put("launch_tower", TOWER_AT, TOWER);
        Put("launch_tower_pit", TOWER_AT, TOWER + 1);
        foreach (var (sheet, _, x) in PARTS) Put(sheet, x, PART);
        hive = Hive.Create(root, HIVE_AT);
        carousel = Centrifuge.Create(root, CAROUSEL_AT);
        smelter = Smelter.Create(root, SMELTER_AT);
        heavy = HeavyDrone.Create(root, homeX: 0, groundY: 0, DRONE, JETS);
        var sources = RocketAssembly.Sources(() => smelter, () => carousel, () => hive, CARGO, ROCKET, PAD_CLAMP);
        foreach (var source in sources)
        {
            // The drone first brings what a button has sent it for. Called away, it would leave that workshop waiting forever.
            var pickup = source.Pickup;
            source.Pickup = (drone, x, y, delivered) => !Fetching && pickup(drone, x, y, delivered);
        }
        assembly = new(root, ROCKET, CLAMPS, ARMS, ARMS_BACK, heavy, sources, TOWER_AT, baseX: 0, cargoOrder: 0);

        float at = AtCarousel ? CAROUSEL_AT : HERO_AT;
        w.BringHero(at);
        for (int i = 0; AtCarousel && i < CAROUSEL_FIXERS; i++) SpawnFixer(at);
        w.PlaceCamera(at, World.StandZoom);
        Log.Info("Полигон ракеты: открыт" + (AtCarousel ? ", герой в «Карусели», ремонтников " + CAROUSEL_FIXERS : ""));
    }

    protected override void PackUp()
    {
        // An assembly under way may hold the world in slow motion.
        assembly.Reset();
        (heavy, hive, carousel, smelter, assembly) = (null, null, null, null, null);
    }

    public override void Tick(float dt)
    {
        // The slow motion with which the assembly begins doesn't hold up its drone.
        heavy.Tick(assembly.SlowOwn ? SlowMotion.Unslowed(dt) : dt);
        assembly.Tick(dt, w.HeroOnStand ? w.hero : null);
        // Parts are numbered from the bottom of the rocket to its top.
        (smelter.Shipped, carousel.Shipped, hive.Shipped) = (assembly.Taken(0), assembly.Taken(1), assembly.Taken(2));
        hive.Tick(dt);
        carousel.Tick(dt);
        smelter.Tick(dt);
        w.FollowHero(dt);
    }

    void Put(string sheet, float x, int order)
    {
        if (Tex.Maybe(sheet) is [var picture, ..])
            root.AddSprite(sheet, World.LitMaterial, order, picture, new(Maths.Round(x), 0));
        else Log.Error("Полигон ракеты: нет листа " + sheet);
    }

    /// <summary>Adds a repairman, made of the first parts that give one.</summary>
    void SpawnFixer(float x)
    {
        foreach (var head in RobotParts.Heads)
            if (head.Chassis is [var chassis, ..] &&
                head.Bodies.Find(body => RobotParts.JobOf(head, body) == Robot.Role.Repairman) is { } body)
            {
                w.SpawnUnit(side: 1, x, head, body, chassis);
                return;
            }
        Log.Error("Полигон ракеты: в каталоге нет корпуса ремонтника");
    }
}
