namespace Tarnwel;

public sealed partial class World
{
    GunnerDuty GunnerDuty => field ??= new(this);

    /// <summary>Moves a free gunner to the other side if that one has at least two fewer.</summary>
    void BalanceGunners(float dt) => GunnerDuty.BalanceGunners(dt);
    void StrollGunners(float dt) => GunnerDuty.StrollGunners(dt);

    /// <summary>Adds a robot that looks like a worker until it gets parts of its own.</summary>
    /// <param name="side">Side of the base to which the robot belongs: −1 left, 1 right.</param>
    public Robot SpawnRobot(int side, float x, Robot.Role role)
    {
        var robot = new SceneObject("Robot", Stage).Add<Robot>();
        robot.Init(side, x, role);
        Robots.Add(robot);
        return robot;
    }

    /// <summary>Adds a robot that is put together from parts; they decide its role.</summary>
    public Robot SpawnUnit(int side, float x, RobotParts.Head head, RobotParts.Part body, RobotParts.Part chassis)
    {
        var robot = SpawnRobot(side, x, RobotParts.JobOf(head, body));
        robot.Assemble(head, body, chassis);
        return robot;
    }

    /// <summary>Adds a robot with the usual parts for its role.</summary>
    public Robot SpawnFor(Robot.Role role, int side, float x) => role switch
    {
        Robot.Role.Citizen => SpawnRobot(side, x, role),
        Robot.Role.Gunner => SpawnUnit(side, x, RobotParts.SoldierHead, RobotParts.WarBody, RobotParts.WarChassis0),
        Robot.Role.Planter or Robot.Role.Waterer or Robot.Role.Harvester => SpawnGardener(role, side, x, chassis: 0),
        _ => SpawnUnit(side, x, RobotParts.WorkerHead, RobotParts.BodyFor(role), RobotParts.DefaultChassis),
    };

    /// <param name="chassis">Index among the gardeners' chassis; anything above the last one means the last one.</param>
    public Robot SpawnGardener(Robot.Role role, int side, float x, int chassis)
    {
        var head = RobotParts.GardenerHead;
        var legs = head.Chassis[Math.Clamp(chassis, 0, head.Chassis.Count - 1)];
        return SpawnUnit(side, x, head, RobotParts.GardenBodyFor(role), legs);
    }
}
