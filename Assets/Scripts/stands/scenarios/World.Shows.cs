namespace Tarnwel;

// Scenes of the launch keys that play themselves. Each is a class of its own; Drivers and KeyShows tell when they run.
public sealed partial class World
{
    AcidShow AcidShow => field ??= new(this);
    void AcidFruitSetup() => AcidShow.AcidFruitSetup();
    void AcidFruitTest(float dt) => AcidShow.AcidFruitTest(dt);

    SquashShow SquashShow => field ??= new(this);
    void SquashSetup() => SquashShow.SquashSetup();
    void SquashDemo(float dt) => SquashShow.SquashDemo(dt);

    DroneShow DroneShow => field ??= new(this);
    void DroneDemo(float dt) => DroneShow.DroneDemo(dt);

    BoomShow BoomShow => field ??= new(this);
    void BoomDemo(float dt) => BoomShow.BoomDemo(dt);

    HurtShow HurtShow => field ??= new(this);
    void NukeDemo(float dt) => HurtShow.NukeDemo(dt);
    void HurtLoop(float dt) => HurtShow.HurtLoop(dt);

    CrawlersShow CrawlersShow => field ??= new(this);
    void CrawlersSetup() => CrawlersShow.CrawlersSetup();
    void CrawlersDemo(float dt) => CrawlersShow.CrawlersDemo(dt);

    void BlinkDemo() => BlinkShow.BlinkDemo(blinkSos);

    DemoPilot DemoPilot => field ??= new(this);
    void DemoAutopilot(float dt) => DemoPilot.DemoAutopilot(dt);

    /// <summary>Drives the hero to an x and brakes in time; returns true once he stands there.</summary>
    internal bool DemoDrive(float x) => DemoPilot.DemoDrive(x);
}
