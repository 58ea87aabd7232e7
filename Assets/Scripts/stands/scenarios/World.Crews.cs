namespace Tarnwel;

/// <summary>Robots that a launch key brings: a few about the hero, a whole people around the tree, two that beam.</summary>
public partial class World
{
    internal Robot SpawnWorker(int side, float x, Robot.Role role) =>
        SpawnUnit(side, x, RobotParts.WorkerHead, RobotParts.BodyFor(role), RobotParts.DefaultChassis);

    internal void PutHero(float x)
    {
        hero.X = x;
        SnapCamera(x, false);
    }
}
