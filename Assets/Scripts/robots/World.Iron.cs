namespace Tarnwel;

// The factory lets robots out, and the base never stays without iron.
public sealed partial class World
{
    /// <summary>The factory has none, and none is on its way.</summary>
    [Unbuilt] public bool IronOut => false;
    [Unbuilt] public bool CanGetIron() => false;

    /// <summary>The wreck that was laid for that, until it is gone.</summary>
    public Wreck guardWreck;

    /// <summary>Lays a miner's wreck near the factory, for the player to repair.</summary>
    [Unbuilt] public void DropMinerWreck() { }

    [Unbuilt] public void ReleaseRobot(RobotParts.Head head, RobotParts.Part body, RobotParts.Part chassis) { }

    /// <summary>The side with fewer gunners.</summary>
    public int WeakerSide()
    {
        int balance = 0;
        foreach (var robot in Robots)
            if (robot.Lives() && robot.Job == Robot.Role.Gunner) balance += robot.Side < 0 ? -1 : 1;
        return balance > 0 ? -1 : 1;
    }
}
