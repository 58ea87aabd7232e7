namespace Tarnwel;

// The developers' stands that can take the world's place.
public partial class World
{
    /// <summary>Whether this run has the developers' stands. They are built together with the world.</summary>
    [Party] public static bool IsSandbox;

    /// <summary>Robots against creatures.</summary>
    public Polygon Polygon;

    /// <summary>An empty test ground, which also opens the other stands.</summary>
    public Sandbox Sandbox;

    /// <summary>The tree and those who tend it.</summary>
    public Garden Garden;

    /// <summary>The turrets.</summary>
    public TurretYard Yard;

    /// <summary>Everything in one row, to be looked at.</summary>
    public Parade Parade;

    /// <summary>How well legs keep step with the ground.</summary>
    public GaitStand gait;

    /// <summary>The stand that is open in the world's place. Sandbox and gait don't count.</summary>
    public TestStand OpenStand;

    public bool PolygonOpen => Polygon.Lives() && Polygon.IsOpen;
    public bool GaitOpen => gait.Lives() && gait.IsOpen;
    public bool SandboxOpen => Sandbox.Lives() && Sandbox.IsOpen;
    public bool GardenOpen => Garden.Lives() && Garden.IsOpen;
    public bool TurretYardOpen => Yard.Lives() && Yard.IsOpen;
    public bool ParadeOpen => Parade.Lives() && Parade.IsOpen;

    /// <summary>True while a developer's tool has the whole world for itself.</summary>
    public static bool ToolWorld => RaidRange.On || BackdropForge.On;
}
