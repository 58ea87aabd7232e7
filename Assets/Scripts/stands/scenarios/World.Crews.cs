namespace Tarnwel;

// What several scenes of the launch keys need.
public partial class World
{
    internal Robot SpawnWorker(int side, float x, Robot.Role role) =>
        SpawnUnit(side, x, RobotParts.WorkerHead, RobotParts.BodyFor(role), RobotParts.DefaultChassis);

    internal void PutHero(float x)
    {
        hero.X = x;
        SnapCamera(x, zoom: false);
    }
}
