namespace Tarnwel;

public sealed partial class World
{
    public Robot SpawnRobot(int side, float x, Robot.Role role)
    {
        var robot = new SceneObject("Robot", Stage).Add<Robot>();
        robot.Init(side, x, role);
        Robots.Add(robot);
        return robot;
    }

    /// <summary>One put together from parts, which decide what it does.</summary>
    public Robot SpawnUnit(int side, float x, RobotParts.Head head, RobotParts.Part body, RobotParts.Part chassis)
    {
        var robot = SpawnRobot(side, x, RobotParts.JobOf(head, body));
        robot.Assemble(head, body, chassis);
        return robot;
    }
}
