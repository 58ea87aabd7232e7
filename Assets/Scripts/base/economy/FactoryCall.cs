namespace Tarnwel;

/// <summary>A building's call for a robot.</summary>
public sealed partial class FactoryCall
{
    [Party] public static readonly List<FactoryCall> All = [];

    public readonly Component Owner;
    public readonly Robot.Role Role;

    /// <summary>Where the robot is to stand.</summary>
    public float X;

    /// <summary>The owner waits for a robot.</summary>
    public bool Open;

    [Unbuilt]
    public FactoryCall(Component owner, Robot.Role role, float x)
    {
        Owner = owner;
        Role = role;
        X = x;
    }

    /// <summary>Robots may be sent.</summary>
    [Unbuilt] public bool Live => false;
    public Crew Slot => Robot.CrewOf(Robot.Claim.Call, this, 1);

    /// <summary>Takes the robot that stands there, none as long as there is none.</summary>
    [Unbuilt] public Robot Take(string where) => null;
    [Unbuilt] public static void Drop(FactoryCall c) { }
}
