namespace Tarnwel;

/// <summary>A building's call for a robot of one role, to stand at a place where the building takes it.</summary>
public sealed partial class FactoryCall
{
    /// <summary>How near the robot must stand, and how slow it must be.</summary>
    const float ARRIVE = 4, STILL = 3;

    [Party] public static readonly List<FactoryCall> All = [];

    public readonly Component Owner;
    public readonly Robot.Role Role;

    /// <summary>Where the robot is to stand.</summary>
    public float X;

    /// <summary>The owner waits for a robot.</summary>
    public bool Open;

    public FactoryCall(Component owner, Robot.Role role, float x)
    {
        Owner = owner;
        Role = role;
        X = x;
        All.Add(this);
    }

    /// <summary>Robots may be sent.</summary>
    public bool Live => Open && Owner.IsOn();
    public Crew Slot => Robot.CrewOf(Robot.Claim.Call, this, 1);

    /// <summary>Takes the robot that stands there, none as long as there is none or a creature has it in its jaws.</summary>
    public Robot Take(string where)
    {
        var robot = Slot[0];
        if (!robot.Lives() || robot.Job != Role || robot.Grabbed) return null;
        if (Math.Abs(robot.X - X) >= ARRIVE || Math.Abs(robot.Vx) >= STILL) return null;
        Open = false;
        robot.DropJobs(where);
        robot.Grabbed = robot.Sheltered = true;
        return robot;
    }

    public static void Drop(FactoryCall c)
    {
        if (c == null) return;
        c.Open = false;
        All.Remove(c);
    }
}
