namespace Tarnwel;

/// <summary>Scenarios that act by themselves, each a step a frame.</summary>
public partial class World
{
    [Unbuilt] public void DemoAutopilot(float delta) { }
    [Unbuilt] public void SquashDemo(float delta) { }
    [Unbuilt] public void AcidFruitTest(float delta) { }
    [Unbuilt] public void DroneDemo(float delta) { }
    [Unbuilt] public void SmashDemo(float delta) { }

    /// <summary>Heroes fall when the launch key says, simT seconds after the play began.</summary>
    [Unbuilt] public void CoopDieTick(float simT) { }

    /// <summary>Writes what everybody does to the log, now and then.</summary>
    [Unbuilt] public void SimReport(float delta) { }

    /// <summary>The tree's state in one line.</summary>
    [Unbuilt] public string TreeReport() => "";
}
