using Tarnwel;

namespace Game.Tests.Robots;

/// <summary>A world with the robots that a test puts there, whole buildings, and a plinth that waits for repair.</summary>
sealed class Yard : IDisposable
{
    public readonly Party Party = new("--seed=5", "--pristine");
    public World World => Party.World;
    public TreeCore Tree => World.worldTree;
    public Plinth Plinth => Tree.Plinth;

    public Yard() => Party.Frames(5);

    /// <summary>A worker or a gardener, by its role, on the chassis of this number.</summary>
    public Robot Add(Robot.Role role, float x, int chassis = 0)
    {
        bool gardener = role >= Robot.Role.Planter;
        var head = gardener ? RobotParts.GardenerHead : RobotParts.WorkerHead;
        var body = gardener ? RobotParts.GardenBodyFor(role) : RobotParts.BodyFor(role);
        return World.SpawnUnit(side: 1, x, head, body, head.Chassis[chassis]);
    }

    public void Dispose() => Party.Dispose();
}
