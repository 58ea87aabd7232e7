namespace Tarnwel;

// Scenes that play by themselves, for launch keys and the benchmark. Each is a class of its own.
public sealed partial class World
{
    AcidShow AcidShow => field ??= new(this);

    /// <summary>Puts three acid plants in front of the hero.</summary>
    void AcidFruitSetup() => AcidShow.AcidFruitSetup();

    /// <summary>Drives the hero through the test of acid fruits, and ends the program.</summary>
    void AcidFruitTest(float dt) => AcidShow.AcidFruitTest(dt);

    SquashShow SquashShow => field ??= new(this);

    /// <summary>Puts a leech, or a swarm of fleas, where the hero will run over it in SquashDemo.</summary>
    void SquashSetup() => SquashShow.SquashSetup();
    void SquashDemo(float dt) => SquashShow.SquashDemo(dt);

    DroneShow DroneShow => field ??= new(this);

    /// <summary>Keeps the ore drone busy, and now and then lets a glider scare it.</summary>
    void DroneDemo(float dt) => DroneShow.DroneDemo(dt);

    BoomShow BoomShow => field ??= new(this);

    /// <summary>Lets a creature and a robot die beside the hero, again and again.</summary>
    void BoomDemo(float dt) => BoomShow.BoomDemo(dt);

    HurtShow HurtShow => field ??= new(this);

    /// <summary>For --nuke: strikes the hero once while he crawls.</summary>
    void NukeDemo(float dt) => HurtShow.NukeDemo(dt);

    /// <summary>Strikes the hero again and again, and refills his pack.</summary>
    void HurtLoop(float dt) => HurtShow.HurtLoop(dt);

    CrawlersShow CrawlersShow => field ??= new(this);

    /// <summary>Puts up gunners, who fall a moment later in CrawlersDemo and crawl home.</summary>
    void CrawlersSetup() => CrawlersShow.CrawlersSetup();
    void CrawlersDemo(float dt) => CrawlersShow.CrawlersDemo(dt);

    /// <summary>Shows the lamps that call robots, in each of their colours and sizes.</summary>
    void BlinkDemo() => BlinkShow.BlinkDemo(blinkSos);

    DemoPilot DemoPilot => field ??= new(this);
    void DemoAutopilot(float dt) => DemoPilot.DemoAutopilot(dt);

    /// <summary>Drives the hero to an x and brakes in time; returns true once he stands there.</summary>
    internal bool DemoDrive(float x) => DemoPilot.DemoDrive(x);

    PileShow PileShow => field ??= new(this);

    /// <summary>Puts an iron heap near the base, with the hero beside it.</summary>
    public void IronPileDemo() => PileShow.IronPileDemo();

    /// <summary>Puts two heaps side by side: an iron heap that grows again, and one that the wind has brought.</summary>
    public void WindPileDemo() => PileShow.WindPileDemo();

    WarlordShow WarlordShow => field ??= new(this);
    void WarlordSetup() => WarlordShow.WarlordSetup();

    CrewShow CrewShow => field ??= new(this);

    /// <summary>Puts gardeners at their dome, a fresh weed by the plinth, and the hero beside it.</summary>
    void WeedSetup() => CrewShow.WeedSetup();

    /// <summary>Puts two builders with lit beams beside the hero.</summary>
    void BeamSetup() => CrewShow.BeamSetup();

    CoopShow CoopShow => field ??= new(this);

    /// <summary>Lets two players join, leave, shop, board the titan, call for help or fall when the launch keys say.</summary>
    /// <param name="simT">Seconds since the launch keys' tests began.</param>
    public void CoopDieTick(float simT) => CoopShow.CoopDieTick(simT);

    BenchScenes BenchScenes => field ??= new(this);

    /// <summary>Puts the hero at the base, and makes it day if asked to.</summary>
    public void BenchHome(bool day) => BenchScenes.BenchHome(day);

    /// <summary>If it is day, moves the clock on so that night falls in one second.</summary>
    public void BenchNight() => BenchScenes.BenchNight();

    /// <summary>Lets the meadow grow at once to the width that the tree allows; returns whether it did.</summary>
    public bool BenchLawn() => BenchScenes.BenchLawn();

    /// <summary>Steers the hero until BenchFree is called.</summary>
    public void BenchDrive(float axis, bool boost) => BenchScenes.BenchDrive(axis, boost);
    public void BenchFree() => BenchScenes.BenchFree();

    /// <summary>Like BenchDrive, but towards the boss of the salt den; the hero stands still if there is none.</summary>
    public void BenchBossDrive() => BenchScenes.BenchBossDrive();

    /// <summary>Sets robots, with the hero among them, against creatures of every kind at the left outer wall.</summary>
    public void BenchBrawl(int foes, int robots) => BenchScenes.BenchBrawl(foes, robots);

    /// <summary>
    /// Sends a titan, a warlord and gunners against the boss of the salt den; returns false if there is none. His claws die after
    /// riseIn seconds, and he rises soon after; at 0 they have to be killed.
    /// </summary>
    public bool BenchBoss(float riseIn) => BenchScenes.BenchBoss(riseIn);

    SimLog SimLog => field ??= new(this);

    /// <summary>
    /// Reports the party's state in the log every few seconds, and ends the program after simLength.
    /// </summary>
    void SimReport(float delta) => SimLog.SimReport(delta);

    /// <summary>Describes the tree's state in one line.</summary>
    public string TreeReport() => SimLog.TreeReport();

    ThawShow ThawShow => field ??= new(this);
    void ThawTestSetup() => ThawShow.ThawTestSetup();

    WorkshopShow WorkshopShow => field ??= new(this);

    /// <summary>
    /// Puts creatures and herds under the workshop's dome and around it, and a leech with its nose at the glass.
    /// </summary>
    public void SpawnDomeGuests() => WorkshopShow.SpawnDomeGuests();
}
