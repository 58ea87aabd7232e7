namespace Tarnwel;

/// <summary>The developers' stands that can take the world's place.</summary>
public partial class World
{
    /// <summary>This run is for the stands; they are built with the world.</summary>
    [Party] public static bool IsSandbox;

    public Polygon Polygon;
    public Sandbox Sandbox;
    public Garden Garden;
    public TurretYard Yard;
    public Parade Parade;
    public GaitStand gait;

    /// <summary>The one that has the world's place; the empty test ground isn't counted.</summary>
    public TestStand OpenStand;

    public bool PolygonOpen => Polygon.Lives() && Polygon.IsOpen;
    public bool GaitOpen => gait.Lives() && gait.IsOpen;
    public bool SandboxOpen => Sandbox.Lives() && Sandbox.IsOpen;
    public bool GardenOpen => Garden.Lives() && Garden.IsOpen;
    public bool YardOpen => Yard.Lives() && Yard.IsOpen;
    public bool ParadeOpen => Parade.Lives() && Parade.IsOpen;

    /// <summary>A developer's tool has the whole world for itself.</summary>
    public static bool ToolWorld => RaidRange.On || BackdropForge.On;
}
