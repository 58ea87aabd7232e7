namespace Tarnwel;

// What several scenes of the launch keys need.
public partial class World
{
    /// <summary>Adds a worker of this trade.</summary>
    /// <param name="side">Side of the base to which the robot belongs: −1 left, 1 right.</param>
    internal Robot SpawnWorker(int side, float x, Robot.Role role) =>
        SpawnUnit(side, x, RobotParts.WorkerHead, RobotParts.BodyFor(role), RobotParts.DefaultChassis);

    /// <summary>Puts the hero at x, and the camera at once there too.</summary>
    internal void PutHero(float x)
    {
        hero.X = x;
        SnapCamera(x, zoom: false);
    }
}
