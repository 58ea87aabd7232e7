namespace Tarnwel;

/// <summary>
/// A rocket workshop's call for a robot of one role. The robot has to come to a certain place, where the workshop takes it.
/// </summary>
public sealed class FactoryCall
{
    /// <summary>Pixels from the place within which the robot must stand.</summary>
    const float ARRIVE = 4;

    /// <summary>Pixels per second below which a robot counts as standing.</summary>
    const float STILL = 3;

    [Party] public static readonly List<FactoryCall> All = [];

    public readonly Component Owner;
    public readonly Robot.Role Role;

    /// <summary>World x at which the robot is to stand.</summary>
    public readonly float X;

    /// <summary>Whether the owner waits for a robot.</summary>
    public bool Open;

    public FactoryCall(Component owner, Robot.Role role, float x)
    {
        Owner = owner;
        Role = role;
        X = x;
        All.Add(this);
    }

    /// <summary>Whether robots may be sent now.</summary>
    public bool Live => Open && Owner.IsOn();

    /// <summary>The call's crew, whose only seat is that of the robot that has been sent.</summary>
    public Crew Slot => Robot.CrewOf(Robot.Claim.Call, this, seats: 1);

    /// <summary>Takes the robot that stands at the place; null if there is none, or if something holds it.</summary>
    /// <param name="where">The workshop's name, for the log.</param>
    public Robot Take(string where)
    {
        var robot = Slot[0];
        if (!robot.Lives() || robot.Job != Role || robot.Grabbed) return null;
        if (Math.Abs(robot.X - X) >= ARRIVE || Math.Abs(robot.Vx) >= STILL) return null;
        Open = false;
        robot.DropJobs(where);
        robot.GoInside();
        return robot;
    }

    /// <summary>Ends a call for good; null does nothing.</summary>
    public static void Drop(FactoryCall c)
    {
        if (c == null) return;
        c.Open = false;
        All.Remove(c);
    }
}
