namespace Tarnwel;

// The buildings of the base. Each is null until the world is laid out, and where a biome has none.
public sealed partial class World
{
    public Hq Hq;

    /// <summary>The base's own tree, also while a test stand is open and <see cref="Tree"/> is another one or null.</summary>
    public TreeCore worldTree;
    public BaseFence fence;
    public Factory Factory;

    /// <summary>The base's solar battery.</summary>
    public ChargeStation Station;

    /// <summary>The power bank: energy that is paid in comes out with a gain on the next morning.</summary>
    public Reactor Reactor;

    public Caravan Caravan;

    /// <summary>The small hauler, which serves the factory's belt and the turrets.</summary>
    public Drone Drone;

    /// <summary>For every building that can lie in ruins: how ruined it is.</summary>
    public readonly List<Decay> Decays = [];

    public DayBoard Board;

    /// <summary>The tree in play. A test stand may have one of its own, or none.</summary>
    public TreeCore Tree
    {
        get
        {
            if (SandboxOpen && Sandbox.Tree.Lives()) return Sandbox.Tree;
            if (GardenOpen) return Garden.Tree;
            return TurretYardOpen ? null : worldTree;
        }
    }

    public Plinth Plinth => Tree.Lives() ? Tree.Plinth : null;

    /// <summary>World x of the middle of the base: that of the headquarters; 0 without them, and on most test stands.</summary>
    public float HomeX => ParadeOpen || TurretYardOpen || GardenOpen || PolygonOpen || !Hq.Lives() ? 0 : Hq.X;

    /// <summary>World x of the headquarters, also while a test stand has its middle at 0; 0 without headquarters.</summary>
    internal float HqX => Hq.Lives() ? Hq.X : 0;
}
