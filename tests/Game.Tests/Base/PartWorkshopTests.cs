using Game.Tests.Hero;
using Tarnwel;
using static Tarnwel.DronePad;

namespace Game.Tests.Base;

/// <summary>The hive and the carousel (class Centrifuge), which each make a part of the rocket.</summary>
public class PartWorkshopTests
{
    /// <summary>More than a workshop's whole show takes, or a drone's way with the part.</summary>
    const float SHOW_SECONDS = 60;

    static World World => World.I;
    static string SaveKey => "--save=" + Path.Combine(Folders.Persistent, "party.json");

    static PartWorkshop Shop(string name) => name == "hive" ? World.RocketHive : World.RocketCarousel;
    static Robot.Role RoleOf(PartWorkshop shop) => shop is Hive ? Robot.Role.Builder : Robot.Role.Repairman;
    static string StageOf(PartWorkshop shop) => shop is Hive hive ? hive.stage.ToString() : ((Centrifuge)shop).stage.ToString();
    static int Crew(PartWorkshop shop) => World.Robots.Count(robot => robot.Job == RoleOf(shop));

    static HivePay[] Masts(PartWorkshop shop) =>
        [.. HivePay.All.Where(mast => mast.Object.Name.StartsWith(shop is Hive ? "hive" : "cent", StringComparison.Ordinal))];

    static SpriteRenderer Part(PartWorkshop shop) => shop.Object.Find(shop is Hive ? "nose" : "cabin").Get<SpriteRenderer>();

    /// <summary>
    /// Lets the rocket's drone fetch the part, if it can. Cargo and clamps have the sorting orders of World.Rocket.
    /// </summary>
    static bool Fetch(PartWorkshop shop, float dropAt, Action<SpriteRenderer> delivered) =>
        shop.Pickup(World.RocketDrone, dropAt, cargoLayer: 3135, groundLayer: 3000, clampLayer: 3149, dropY: 0, delivered);

    /// <summary>Puts a robot of the workshop's trade near each bay.</summary>
    internal static void Staff(PartWorkshop shop)
    {
        var body = RobotParts.BodyFor(RoleOf(shop));
        foreach (var mast in Masts(shop))
            World.SpawnUnit(Math.Sign(shop.X), mast.X + 20, RobotParts.WorkerHead, body, RobotParts.DefaultChassis);
    }

    /// <summary>Pays both bays, and puts their robots near them.</summary>
    internal static void Begin(PartWorkshop shop)
    {
        Staff(shop);
        foreach (var mast in Masts(shop)) mast.Charge(mast.Cost);
    }

    /// <param name="least">Minimum seconds from the start of the show to the finished part.</param>
    /// <param name="most">Maximum seconds from the start of the show to the finished part.</param>
    [Theory]
    [InlineData("hive",     "starship_nose", "Atoms Print Opening Ready",         29.4f, 33)]
    [InlineData("carousel", "starship_cmd",  "Spin Vortex Potter Opening Ready", 31,    31.5f)]
    public void TwoPaidBaysTurnTwoRobotsIntoAPart(string name, string sheet, string stages, float least, float most)
    {
        using var drive = new Drive("--peace");
        var shop = Shop(name);
        float carried = drive.Hero.Energy = drive.Hero.MaxEnergy;
        int crew = Crew(shop);
        foreach (var mast in Masts(shop))
        {
            Assert.False(shop.Started);
            drive.Hero.X = mast.X - 10;
            drive.For(1);
            drive.For(4, beam: true, each: () => drive.Hero.X = mast.X - 10);
        }
        // Each bay costs 3 grams.
        Assert.Equal(carried - 6, drive.Hero.Energy, 0.05f);

        Staff(shop);
        drive.Party.Until(() => shop.Started, 20);
        var (seen, began) = (new List<string>(), WorldTime.Now);
        drive.Party.Until(() => { seen.Add(StageOf(shop)); return shop.Ready; }, SHOW_SECONDS);
        Assert.Equal((stages, crew), (string.Join(' ', seen.Distinct()), Crew(shop)));
        Assert.InRange(WorldTime.Now - began, least, most);
        Assert.True(Part(shop).Enabled);
        Assert.Equal(Tex.Pixels(Tex.One(sheet), out _, out _), Part(shop).Sprite.Texture.Pixels.ToArray());
        Assert.All(Masts(shop), mast => Assert.False(mast.CanAccept()));
    }

    /// <param name="seconds">Time from the beginning of the stage to the save.</param>
    /// <param name="robotsBack">Robots in the bays or used up there. The save has them until their part is finished.</param>
    [Theory]
    [InlineData("hive",     "Waiting", 2, 2)]
    [InlineData("hive",     "Atoms",   5, 2)]
    [InlineData("hive",     "Print",   1, 2)]
    [InlineData("hive",     "Opening", 1, 0)]
    [InlineData("carousel", "Waiting", 2, 2)]
    [InlineData("carousel", "Spin",    9, 2)]
    [InlineData("carousel", "Potter",  1, 2)]
    [InlineData("carousel", "Opening", 1, 0)]
    public void ASaveInTheShowComesToTheSameEnd(string name, string stage, float seconds, int robotsBack)
    {
        int crew;
        using (var party = new Party("--seed=5", "--peace", SaveKey))
        {
            crew = Crew(Shop(name));
            Begin(Shop(name));
            party.Until(() => StageOf(Shop(name)) == stage, SHOW_SECONDS);
            party.Seconds(seconds);
            Assert.True(World.WriteSave());
        }
        using (var party = new Party("--seed=5", "--peace", SaveKey))
        {
            var shop = Shop(name);
            Assert.Equal(crew + robotsBack, Crew(shop));
            party.Until(() => shop.Ready, SHOW_SECONDS);
            Assert.Equal((crew, true, 0f), (Crew(shop), Part(shop).Enabled, Masts(shop).Sum(mast => mast.Energy)));
        }
    }

    [Fact]
    public void PartsSavedWhileTheirWorkshopsOpenAreInTheStatistics()
    {
        string[] keys = ["--seed=5", "--peace", SaveKey];
        using (var window = new Drawn.WindowParty(keys))
        {
            World.RushRocketParts();
            window.Party.Seconds(1);
            Assert.True(World.RocketHive is { Started: true, Ready: false } && World.RocketCarousel is { Started: true, Ready: false });
            Assert.True(World.WriteSave());
        }
        using var resumed = new Drawn.WindowParty(keys);
        Assert.True(World.RocketHive.Ready && World.RocketCarousel.Ready);
        Assert.All(["rocket_dome", "rocket_cabin"], id => Assert.True(GameStats.Has(GameStats.Current, id), id));
    }

    [Theory]
    [InlineData("hive")]
    [InlineData("carousel")]
    public void ADroneTakesThePartAwayAndTheWorkshopClosesForTheNext(string name)
    {
        using var party = new Party("--seed=5", "--peace");
        var (shop, drone) = (Shop(name), World.RocketDrone);
        var roof = shop.Object.Find(shop is Hive ? "lid_l" : "shutter").Get<SpriteRenderer>();
        var closed = (roof.Sprite, roof.Object.Position);
        SpriteRenderer delivered = null;
        float dropAt = shop.X + 400;
        bool Pickup() => Fetch(shop, dropAt, part => delivered = part);

        Assert.False(Pickup());
        shop.Rush();
        party.Until(() => shop.Ready, 10);
        Assert.NotEqual(closed, (roof.Sprite, roof.Object.Position));
        var part = Part(shop);
        drone.Resume(new(shop.X - 300, 260));
        Assert.True(Pickup());
        Assert.True(shop.Capture([]).ready);
        party.Until(() => shop.CargoLifted, SHOW_SECONDS);
        Assert.False(shop.Capture([]).ready);
        party.Until(() => !shop.Started, SHOW_SECONDS);
        party.Seconds(5);
        Assert.Same(part, delivered);
        Assert.Equal(dropAt, part.Object.Position.X, 3f);
        Assert.Equal((closed, false), ((roof.Sprite, roof.Object.Position), Part(shop).Enabled));
        Assert.All(Masts(shop), mast => Assert.True(mast.CanAccept()));
    }

    /// <param name="step">What the drone does when it vanishes.</param>
    /// <param name="atTheWorkshop">Whether the part is at the workshop again. Once set down, it stays where it is.</param>
    [Theory]
    [InlineData("hive",     Pick.Clamp, true)]
    [InlineData("carousel", Pick.Away,  true)]
    [InlineData("carousel", Pick.Reel,  false)]
    public void ADroneThatVanishesLeavesOnePart(string name, Pick step, bool atTheWorkshop)
    {
        using var party = new Party("--seed=5", "--peace");
        var (shop, drone) = (Shop(name), World.RocketDrone);
        shop.Rush();
        party.Until(() => shop.Ready, 10);
        drone.Resume(new(shop.X - 300, 260));
        Assert.True(Fetch(shop, shop.X + 400, delivered: null));
        party.Until(() => shop.pad.pick == step, 2 * SHOW_SECONDS);
        drone.Object.Discard();
        party.Seconds(10);
        Assert.Equal((atTheWorkshop, atTheWorkshop), (shop.Ready, Part(shop).Enabled));
        Assert.Equal(!atTheWorkshop, World.Stage.Find(name == "hive" ? "starship_nose" : "starship_cmd").Lives());
    }

    [Fact]
    public void OnceTheRocketHasItsPartsNoBayTakesGrams()
    {
        using var party = new Party("--seed=5", "--peace");
        World.RushRocketParts();
        World.hero.X = World.Hq.X;
        party.Until(() => World.RocketBuild.IsReady, 900);
        Assert.Equal((false, false), (World.RocketHive.Started, World.RocketCarousel.Started));
        Assert.DoesNotContain(HivePay.All, mast => mast.CanAccept());
    }

    /// <summary>
    /// On ice the robots slide past their bays, and are then sent to each other's. In the desert they sink into the sand while
    /// they turn round, at the end of a stroll.
    /// </summary>
    [Theory]
    [InlineData("winter", 60)]
    [InlineData("desert", 144)]
    public void TwoRobotsOnWheelsComeToTheirBays(string biome, int framesPerSecond)
    {
        using var party = new Party("--seed=5", "--peace", "--biome=" + biome);
        Time.ForcedDelta = 1f / framesPerSecond;
        var shop = World.RocketHive;
        var wheels = RobotParts.WorkChassis.Find(chassis => chassis.Gait == "wheels");
        foreach (var mast in Masts(shop))
        {
            World.SpawnUnit(1, mast.X + 200, RobotParts.WorkerHead, RobotParts.BodyFor(RoleOf(shop)), wheels);
            mast.Charge(mast.Cost);
        }
        // Until counts a second as 60 frames, so this is a minute at any rate.
        party.Until(() => shop.Started, framesPerSecond);
    }

    [Theory]
    [InlineData("hive")]
    [InlineData("carousel")]
    public void AHoveringRobotBlowsNoDustInAWorkshop(string name)
    {
        using var party = new Party("--seed=5", "--peace");
        var shop = Shop(name);
        foreach (var mast in Masts(shop))
            World.SpawnUnit(Math.Sign(shop.X), mast.X + 20, RobotParts.WorkerHead, RobotParts.BodyFor(RoleOf(shop)),
                RobotParts.WorkChassis.Find(chassis => chassis.Gait == "hover"));
        bool Dusty() => World.Robots.Exists(robot =>
            robot.Object.GetAll<SpriteRenderer>().Any(layer => layer.Object.Name == "dust" && layer.Enabled));
        party.Until(Dusty, 5);
        foreach (var mast in Masts(shop)) mast.Charge(mast.Cost);
        party.Until(() => World.Robots.TrueForAll(robot => robot.Sheltered), 20);
        party.Frames(2);
        Assert.False(Dusty());
    }

    /// <summary>With free building every mast is full all the time.</summary>
    [Theory]
    [InlineData("hive")]
    [InlineData("carousel")]
    public void AWorkshopAtWorkTakesNoFurtherRobots(string name)
    {
        using var party = new Party("--seed=5", "--peace", "--free");
        var shop = Shop(name);
        Staff(shop);
        party.Until(() => shop.Started, 20);
        party.Seconds(15);
        Staff(shop);
        party.Until(() => shop.Ready, SHOW_SECONDS);
        Assert.DoesNotContain(World.Robots, robot => robot.Job == RoleOf(shop) && robot.Grabbed);
    }

    /// <summary>The small machinery is painted anew in every frame, also while time stands still.</summary>
    [Theory]
    [InlineData("hive")]
    [InlineData("carousel")]
    public void InAPauseAWorkshopsMachineryStandsStill(string name)
    {
        using var window = new Drawn.WindowParty(["--seed=5", "--peace"]);
        var (party, shop) = (window.Party, Shop(name));
        Begin(shop);
        party.Until(() => shop.Started, 20);
        var layers = shop.Object.GetAll<SpriteRenderer>().Where(layer => layer.Object.Name.Contains("_decor")).ToList();
        uint Picture() => layers.Aggregate(0u, (sum, layer) =>
        {
            foreach (var pixel in layer.Sprite.Texture.Pixels) sum = sum * 31 + (uint)pixel.GetHashCode();
            return sum;
        });
        var seen = new HashSet<uint>();
        while (!shop.Ready)
        {
            World.hero.X = shop.X;
            party.Seconds(0.5f);
            Halt.Paused = true;
            party.Frames(2);
            uint still = Picture();
            party.Frames(2);
            Assert.Equal(still, Picture());
            Halt.Paused = false;
            seen.Add(still);
        }
        Assert.True(seen.Count > 10, "Nothing moved at all.");
    }
}
